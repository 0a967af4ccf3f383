using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// Comprehending (参悟 CanWu): some arts, known well enough, lead to pieces of a higher one. Ten a page.
/// </summary>
public sealed partial class CanWuGongFa : TopWinTitleWin<CWGF_One>, IShowsPerson
{
    const int pageNum = 10;

    /// <summary>Whose arts they are; null for the player.</summary>
    string? pd_name;
    List<PDWuGongData> listBR = [];

    /// <summary>They fill more than one page.</summary>
    [ObservableProperty]
    public partial bool HasPages { get; private set; }

    public static CanWuGongFa? GI() => Session.Current.Stage.Find<CanWuGongFa>();

    internal static int Purse => (int)ManagePerson.GI().m_oPlayerPD.getLS_Num();

    int Pages => (listBR.Count + pageNum - 1) / pageNum;

    public void Init(string name)
    {
        m_oTitleL.Text = name + "参悟";
        var player = ManagePerson.GI().m_oPlayerPD;
        pd_name = name == player.getName() ? null : name;
        var person = pd_name == null ? player : ManagePerson.GI().getPDByName(pd_name, isCheckSon: true);
        listBR = [.. (person?.getDicPD_BagWG() ?? []).SelectMany(type => type.Value).Where(art => YieldOf(art.lsName) != null)];
        HasPages = Pages > 1;
        Show(1);
    }

    /// <summary>The art whose pieces comprehending gives.</summary>
    public static string? YieldOf(string art) =>
        ManageWuGong.GI().getBRByName(art)?.CanWuGF is { Length: > 0 } higher ? higher : null;

    /// <summary>The pieces that comprehending an art of a level gives, and the spirit stones that it takes.</summary>
    public static (int Pieces, int Stones) YieldAt(int level, string yield)
    {
        int pieces = 2 * level;
        return (pieces, ((ManageExplains.GI().getExplainByName(yield)?.JJ_Idx ?? 1) * (pieces - 1) * 100) + 1000);
    }

    public override void Next(bool isNext)
    {
        var page = m_uPageNow + (isNext ? 1 : -1);
        if (page >= 1 && page <= Pages) Show(page);
        else UIManage.GI().Refuse("已经无法翻页");
    }

    void Show(int page)
    {
        m_uPageNow = page;
        FlushPage(Pages);
        m_oRightTopL.Text = $"灵石：{Purse}";
        ClearSV();
        foreach (var art in listBR.Skip((page - 1) * pageNum).Take(pageNum)) listP.Add(new(this, art, pd_name));
    }

    /// <summary>One of them has led on, and won't again.</summary>
    public override void HearOfToday() => Flush();

    /// <summary>His purse is another one, and may suffice now.</summary>
    public void Flush() => Show(m_uPageNow);
}

/// <summary>An art that leads on.</summary>
public sealed class CWGF_One : Widget
{
    public CWGF_One(CanWuGongFa page, PDWuGongData art, string? person)
    {
        Window = page;
        m_oC.Parent = m_oN.Parent = m_oCW.Parent = this;
        (m_oN.Text, m_oLV.Text, m_oCW.Text) = (art.lsName, $"{art.lsLV}", CanWuGongFa.YieldOf(art.lsName)!);
        GoodsInfoData.ExplainOnTap(m_oN, m_oN.Text);
        GoodsInfoData.ExplainOnTap(m_oCW, m_oCW.Text);
        int price = CanWuGongFa.YieldAt(art.lsLV, m_oCW.Text).Stones;
        Price.Text = $"{price}灵石悟出";
        (m_oC.cb, m_oC.IsOutOfReach) = (() => Ask(art, person), CanWuGongFa.Purse < price);
        if (DoneToday.GI().IsOver(DoneToday.Comprehended(art.lsName, person == null ? null : ManageSave.GI().getPD_SD(person)?.FirstName)))
            (m_oC.Text, m_oC.IsEnabled) = ("悟过了", false);
    }

    public Label m_oN { get; } = new();
    public Label m_oLV { get; } = new();
    /// <summary>What it leads to.</summary>
    public Label m_oCW { get; } = new();
    public Label Price { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "参悟" };

    void Ask(PDWuGongData art, string? person)
    {
        string yield = m_oCW.Text;
        var (pieces, cost) = CanWuGongFa.YieldAt(art.lsLV, yield);
        string more = art.lsLV < Books.PeakLevel ? $"\n功法练得越深，悟得越多：到{Books.PeakLevel}级再悟，能得{CanWuGongFa.YieldAt(Books.PeakLevel, yield).Pieces}个。" : "";
        if (CanWuGongFa.Purse < cost) UIManage.GI().Refuse($"参悟{yield}要{cost}灵石，你有{CanWuGongFa.Purse}。");
        else UIManage.GI().ShowConfirmWin($"该人物确定要参悟{yield}吗？该操作将花费 {cost}灵石，参悟完成后可以获得{pieces}个{yield}碎片，并且该功法只可参悟一次。{more}{WhyInVain(yield)}",
            () => CanWuMessages.Comprehend.Ask(new() { n = art.lsName, pd_n = person }));
    }

    /// <summary>Pieces teach nobody an art that he doesn't know, nor more of one that he has mastered. Empty while somebody can use them.</summary>
    static string WhyInVain(string yield)
    {
        List<PDWuGongData> known =
        [
            .. ManageSave.GI().getPD_SD().Values.Select(friend => friend.Known(yield)).Append(ManagePerson.GI().m_oPlayerPD.getWGData(yield)).OfType<PDWuGongData>(),
        ];
        return known.Count == 0 ? $"\n《{yield}》你还不会。碎片教不会它，先得有整本的秘籍。"
            : known.TrueForAll(art => Books.PiecesFor(art) == 0) ? $"\n《{yield}》已练到顶，碎片添不上什么了。" : "";
    }
}

/// <summary>What comprehending asks. Payment and pieces are the world's above.</summary>
public static class CanWuMessages
{
    public static readonly Request<WS_MI_CanWuGF_C, WS_NormalRC> Comprehend = new(WS_Enum.WS_MI_CanWuGF);
}

public sealed class WS_MI_CanWuGF_C
{
    /// <summary>The art that is known.</summary>
    public string n = "";
    /// <summary>Who knows it; null is the player.</summary>
    public string? pd_n;
}

public sealed partial class UIManage
{
    /// <summary>Shows which of somebody's arts lead on.</summary>
    public void ShowCanWuGF(string pd_name, Window? from = null) =>
        Stage.Add(new CanWuGongFa { m_oFromGo = from }).Init(pd_name);
}
