using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>A board of places, ten to a page, with the player's own place at its foot.</summary>
public abstract partial class RankBoard : TopWinTitleWin<PlaceRow>
{
    const int MostShown = 999;

    protected RankBoard() => Own(m_oFT_Head, m_oJJ_Head);

    /// <summary>Heads of the second and the third column.</summary>
    public Label m_oFT_Head { get; } = new() { Text = "战力" };
    public Label m_oJJ_Head { get; } = new();

    /// <summary>Boards of one kind stand side by side.</summary>
    public virtual IReadOnlyList<BtnC> Tabs => [];

    /// <summary>Name of the one that is seen.</summary>
    [ObservableProperty]
    public partial string Chosen { get; protected set; } = "";

    /// <summary>What else can be done here: beside the pages, and at the end.</summary>
    public virtual BtnC? First => null;
    public virtual BtnC? Last => null;

    /// <summary>Nobody looks further down than this.</summary>
    protected virtual int LastPage => 100;

    protected abstract void Ask(int page);

    protected void Show(int page, IEnumerable<PlaceRow> rows)
    {
        m_uPageNow = page;
        ClearSV();
        foreach (var row in rows) listP.Add(row);
        FlushPage(LastPage, listP.Count);
    }

    public override void Next(bool isNext)
    {
        int page = m_uPageNow + (isNext ? 1 : -1);
        if (page < 1) UIManage.GI().Refuse("你已经到达第一页。");
        else if (page > LastPage) UIManage.GI().Refuse("无法查询太后面的排名。");
        else Ask(page);
    }

    protected static string PlaceText(int rank) => rank > MostShown ? $"{MostShown}+" : $"{rank}";
}

/// <summary>Somebody's place on a board.</summary>
public class PlaceRow : Widget
{
    /// <param name="board">Where it stands.</param>
    /// <param name="place">1 is the first.</param>
    /// <param name="name">Who, as he calls himself.</param>
    /// <param name="second">What stands in the two columns.</param>
    /// <param name="third">The same.</param>
    /// <param name="look">Shows more about him.</param>
    public PlaceRow(RankBoard board, int place, string name, string second, string third, Action look)
    {
        (Window, Place) = (board, place);
        (m_oNameL.Text, m_oFT_L.Text, m_oJJ_L.Text) = (UI_Fun.Quote(name), second, third);
        (c.Parent, c.cb) = (this, look);
    }

    public int Place { get; }
    public Label m_oNameL { get; } = new();
    public Label m_oFT_L { get; } = new();
    public Label m_oJJ_L { get; } = new();
    /// <summary>The whole row.</summary>
    public BtnC c { get; } = new();
}
