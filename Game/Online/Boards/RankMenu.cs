/*
 * Lists the boards as rows, each opening its board at a tap. A board is one entry of the static
 * table, a name and an action, and the constructor adds the text that the config file holds for
 * that name.
 */
namespace Varnok;

/// <summary>Every board there is, each with a word about it.</summary>
public sealed class RankMenu : TopWinTitleWin<RankMenuOne>
{
    /// <summary>The boards, in the order in which they hang there.</summary>
    static readonly (string Name, Action Open)[] boards =
    [
        ("战力", () => F_Rank_Ma.WS_FreeRK_FT_List(1, isInit: true)),
        ("灵石", () => LS_Rank_Ma.WS_Free_GetLS_Rank(1, isInit: true)),
        ("日常", DayRankUI_Ma.Open),
        ("宗门", () => F_Rank_Ma.WS_Free_GetZM_Rank(1)),
    ];

    public RankMenu()
    {
        m_oTitleL.Text = "排行";
        var names = Manage.getTable<TextsD>("100/config_texts.json").data.榜名;
        // The name is also the key into 榜名, so the two must match exactly; a name without a text
        // gets an empty one.
        foreach (var (name, open) in boards) listP.Add(new(this, name, names.GetValueOrDefault(name) ?? "", open));
    }

    /// <summary>What people call the boards.</summary>
    sealed class TextsD
    {
        public Texts data = new();
        public sealed class Texts { public Dictionary<string, string> 榜名 = []; }
    }
}

public sealed class RankMenuOne : Widget
{
    /// <summary>
    /// The row adds 榜 itself: 战力 is shown as 战力榜, while Name keeps the bare word.
    /// </summary>
    internal RankMenuOne(RankMenu menu, string name, string about, Action open)
    {
        (Window, Name, m_oNameL.Text, m_oAboutL.Text) = (menu, name, name + "榜", about);
        (c.Parent, c.cb) = (this, open);
    }

    public Label m_oNameL { get; } = new();
    public Label m_oAboutL { get; } = new();
    public BtnC c { get; } = new();
}

public sealed partial class UIManage
{
    public bool ShowRankSub()
    {
        // The cast gives null when the current screen isn't a Window.
        Stage.Add(new RankMenu { m_oFromGo = Session.Current.Screen as Window });
        return true;
    }
}
