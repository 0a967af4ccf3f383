/*
 * Reads the bag's best books for Himself at one tap, once the player has confirmed. Where
 * IsBookedAbove holds, BagL_Click.UseAll does the reading and GoBackTo switches arts; elsewhere
 * Calculate.UseBestWG does it on the spot. Both ways end in TellRead, which sets the strength from
 * before against the strength now.
 */
namespace Varnok;

public sealed partial class BattleStateMenu
{
    /// <summary>The page 功法.</summary>
    public BattleStateMenuWG Arts { get; }

    public SheetElements Elements { get; } = new();
    public SheetTalents Talents { get; } = new();

    /// <summary>Learns the best books of the bag.</summary>
    public BtnC m_oOneKeyGF_Learn { get; } = new() { Text = "一键学习" };

    void OneKeyGF_Learn()
    {
        var books = Calculate.BestBooks(Himself);
        if (books.Count == 0)
        {
            UIManage.GI().Refuse(WhyNoBook());
            return;
        }
        UIManage.GI().ShowConfirmWin($"一键学习仅供参考，更详细的功法配置还需手动设定。你确定要自动一键学习吗？\n要读的：{string.Concat(books.Select(book => $"《{book.n}》"))}", () =>
        {
            // Chosen afresh on confirmation, not taken from the list in the question, so it fits
            // the bag as it is now.
            List<string> best = [.. Calculate.BestBooks(Himself).Select(book => book.n)];
            // Has to be taken before anything is read, or TellRead could not notice a loss.
            int before = Calculate.getFT(Himself);
            if (IsBookedAbove)
            {
                BagL_Click.UseAll(SWBPOneClickType.学习, best, GoBackTo, read => TellRead(read, before));
                return;
            }
            int change = Calculate.UseBestWG(Himself);
            TellRead(best, before);
            StrengthNews.Tell(Himself, change);
            BagL_Click.ShowChange();
        });
    }

    /// <param name="read">The books.</param>
    /// <param name="before">How strong he was without them: what teaches faster, or leads further, may be worth less at first.</param>
    void TellRead(IReadOnlyCollection<string> read, int before)
    {
        // Leftovers count only if a piece is there, their strength is above 0, they were not read
        // just now and they are not mastered.
        bool hasOthers = Himself.m_dicGoodsNum.Any(goods => goods.Value.num >= 1 && ManageWuGong.GI().getFT(goods.Key) > 0
            && !read.Contains(goods.Key) && !Books.IsMastered(Himself, goods.Key));
        var atHand = Himself.ArtsAtHand().ConvertAll(art => art.lsName);
        // Read, but not among the arts at hand. Books with a BR_NG row are left out; one without
        // data still counts as waiting.
        string waiting = string.Concat(read.Where(book => Himself.getWGData(book)?.Row is not BR_NG && !atHand.Contains(book)).Select(book => $"《{book}》"));
        string places = B_S_WG_Change.IsSpare(M_PData.ChosenSlots) ? "前两格" : "一格";
        bool isWeaker = Calculate.getFT(Himself) < before;
        UIManage.GI().ShowCenterText("学习完成。" + (waiting.Length > 0 ? $"{waiting}先备着，想用它动手，点{places}换上"
            : isWeaker ? "新的已经摆上，手还生，打起来先差一点，练熟就补回来" : "更管用的已经摆上，想换哪一格，点它"));
        // The message above speaks either of waiting books or of weakness; when both apply, the
        // weakness is told here.
        if (isWeaker && waiting.Length > 0) UIManage.GI().ShowCenterText("换上的那门手还生，打起来先差一点，练熟就补回来");
        // Asked again after the reading: a book that is still useful goes before any word about
        // leftovers.
        string rest = Calculate.BestBooks(Himself).Count > 0 ? "包袱里还有用得上的，再点一回。" : hasOthers ? "包袱里剩下的，读了也顶不上，先放着。" : "";
        UIManage.GI().ShowCenterText($"这回读的是{string.Concat(read.Select(book => $"《{book}》"))}。{rest}");
    }

    /// <summary>
    /// Runs then on success and on refusal alike, so the caller goes on either way; only success
    /// changes Himself.
    /// </summary>
    void GoBackTo(PDWuGongData art, Action then) =>
        ArtMessages.Learn.Ask(new() { n = art.lsName, _type = SWBPOneClickType.切换, m_sPD_Name = Himself.getName() }, _ =>
        {
            Himself.learnNewWG(isWG: false, art.lsName, -1, art.lsLV);
            then();
        }, refused: _ => then());

    /// <summary>A book that he hasn't read yet may look better than the art he uses.</summary>
    string WhyNoBook()
    {
        // Names the first unread book that has strength, is not too deep and has a rival in use.
        foreach (var (name, book) in Himself.m_dicGoodsNum)
            if (book.num >= 1 && Himself.getWGData(name) == null && ManageExplains.GI().getExplainByName(name) is { IsTooDeep: false }
                && ManageWuGong.GI().getFT(name) > 0 && Calculate.RivalOf(name, Himself) is { } used)
                return $"《{name}》没有你使着的《{used.lsName}》管用，不替你学。想学，去背包里点它。";
        return "包袱里没有更好的秘籍可学。";
    }
}
