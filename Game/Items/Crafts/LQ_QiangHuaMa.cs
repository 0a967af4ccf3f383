/*
 * Lists the forged gear in the player's bag by kind and asks for a piece to be raised one level.
 * The bag is the source of truth: rows are built from its entries and refer back to them by bag
 * key, so each Flush shows the levels as they are now. Choosing, listing and the button's state
 * come from CraftWin, which calls RowsOf, Renew and Describe. init has to run while there is gear
 * to show.
 */
namespace Varnok;

/// <summary>Strengthening forged gear with materials (强化 QiangHua), up to the tenth level.</summary>
public sealed class LQ_QiangHuaMa() : CraftWin("强化", "开始强化")
{
    /// <summary>
    /// Levels count from 1 while names show one less, so a finished piece reads +9.
    /// </summary>
    public const int Peak = 10;
    /// <summary>
    /// Up to level 3 success is certain; level 4 gives 90 percent, and level 9 gives 40, the
    /// lowest.
    /// </summary>
    const int SureLevels = 3, Harder = 10, Least = 40;

    /// <summary>Chance in percent that a piece of this level becomes better.</summary>
    public static int RateOf(int lv) => Math.Clamp(100 - ((lv - SureLevels) * Harder), Least, 100);

    public static LQ_QiangHuaMa? GI() => Session.Current.Stage.Find<LQ_QiangHuaMa>();

    /// <summary>Is there anything to work on?</summary>
    public static bool HasGear => Pieces().Any();

    static IEnumerable<(string Key, GoodsInfoData Piece, explainsData Item)> Pieces() =>
        from entry in Player.m_dicGoodsNum
        where entry.Value.IsForged && entry.Value.toED(entry.Key) is { } item && item.IsGear
        select (entry.Key, entry.Value, entry.Value.toED(entry.Key)!);

    /// <summary>
    /// First throws when the bag holds no forged gear, so HasGear must be true before this is
    /// called.
    /// </summary>
    public void init()
    {
        var types = Pieces().Select(one => one.Item.type).ToHashSet();
        SetTabs(ManageExplains.GearTypes.Where(types.Contains));
        SetUIType(ManageExplains.GearTypes.First(types.Contains));
    }

    protected override IEnumerable<CraftRow> RowsOf(string type)
    {
        List<GoodsInfoData> pieces = [];
        foreach (var (key, piece, item) in Pieces())
        {
            // Every piece gets its key, not just those of this kind: RowOf needs Name, and Renew
            // may pass it a chosen piece of another kind.
            piece.Name = key;
            if (item.type == type) pieces.Add(piece);
        }
        BagManage.SortList(pieces);
        return pieces.Select(RowOf);
    }

    protected override CraftRow Renew(CraftRow chosen) =>
        Player.m_dicGoodsNum.TryGetValue(chosen.m_sName, out var piece) ? RowOf(piece) : chosen;

    static CraftRow RowOf(GoodsInfoData piece) => new(piece.Name!, piece.toED(piece.Name)!, piece.lv < Peak ? RateOf(piece.lv) : -1)
    {
        lv = piece.lv,
        m_oTypeL = piece.getSubTZ() ?? "",
        IsWorn = piece.isInBag(),
    };

    /// <summary>Whoever forged it knew how.</summary>
    protected override bool IsTooHard(explainsData item) => false;

    protected override bool NeedsRoom => false;

    protected override void Describe(explainsData item)
    {
        if (!Player.m_dicGoodsNum.TryGetValue(Chosen!.m_sName, out var piece)) return;
        bool isDone = piece.lv >= Peak;
        m_oGongXiao_L.Text = isDone ? $"{piece.getAddKeyV_S("")}\n已经满级！" : NextAffixes(piece);
        m_oJJ_L.Text = "";
        // The amounts grow with the level: 2 of a material become 6 for a piece at level 3.
        // ShowNeeds resets the button, so a finished piece can only block it afterwards.
        ShowNeeds(isDone ? null : item.QH_K, item.QH_V, piece.lv);
        Act.IsOutOfReach |= isDone;
        ShowGifts(("手上灵石", Math.Floor(Player.getLS_Num())));
    }

    /// <summary>物伤+20 → 22, line by line. A small number grows only after some levels, and the first of them is told.</summary>
    static string NextAffixes(GoodsInfoData piece)
    {
        var now = piece.getSumAddV("");
        var next = At(piece.lv + 1);
        var affixes = string.Join('\n', piece.addKey!.Zip(now, next)
            .Select(affix => $"{affix.First}+{affix.Second}{(affix.Third > affix.Second ? $" → {affix.Third}" : "")}"));
        // Looks past the next level only if no affix grows there. At level 2 it searches 4 to 10;
        // a first change at 5 is told as +4. The piece must be below Peak, or the range's count
        // turns negative.
        return next.SequenceEqual(now) && Enumerable.Range(piece.lv + 2, Peak - piece.lv - 1).FirstOrDefault(lv => !At(lv).SequenceEqual(now)) is > 0 and var grown
            ? $"{affixes}\n强化到+{grown - 1}才长"
            : affixes;

        List<int> At(int lv)
        {
            var better = piece.Clone();
            better.lv = lv;
            return better.getSumAddV("");
        }
    }

    protected override void Make()
    {
        if (Chosen is not { } piece) return;
        CraftMessages.Strengthen.Ask(new() { n = piece.m_sName }, reply =>
        {
            // The level is raised before Flush, which builds the new row from it.
            if (Player.m_dicGoodsNum.TryGetValue(reply.n, out var better)) better.lv++;
            UIManage.GI().ShowCenterText("强化成功。");
            Flush();
        }, _ => Flush());
    }
}
