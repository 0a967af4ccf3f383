/*
 * Shows the player's learned arts of one type at a time. A tapped tab goes through SelClick, which
 * stores the type and has Flush build the rows anew from the player's data. Init has to run before
 * GI can return this page, because it registers the page in the session.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The arts (武功 WuGong) that the player has learned, by type: a page of the player's menu.</summary>
public sealed partial class WuGongWinManage : Widget
{
    public WuGongWinManage()
    {
        foreach (var tab in m_listWG_Type_Click)
        {
            tab.Parent = this;
            tab.cb = () => SelClick(tab.Name);
        }
    }

    public IReadOnlyList<BtnC> m_listWG_Type_Click { get; } =
        [.. new[] { "武技", "法术", "内功", "心法" }.Select(type => new BtnC { Name = type, Text = type })];

    [ObservableProperty]
    public partial List<WuGongOneClick> m_listWuGongC { get; private set; } = [];

    [ObservableProperty]
    public partial string m_sNowType { get; private set; } = "武技";

    /// <summary>The page of the open menu, or null.</summary>
    public static WuGongWinManage? GI() => Session.Current.OpenArts is { Window.IsDestroyed: false } page ? page : null;

    public void Init()
    {
        Session.Current.OpenArts = this;
        Flush();
    }

    public void SelClick(string s)
    {
        m_sNowType = s;
        Flush();
    }

    public string getNowType() => m_sNowType;

    public void Flush()
    {
        // Without a player the rows already shown stay.
        if (ManagePerson.GI().m_oPlayerPD is not { } player) return;
        // A null list counts as empty. Assigning a new list, not changing the old one, raises the
        // change notice.
        m_listWuGongC = (player.GetWuGong4Bag(m_sNowType) ?? []).ConvertAll(art =>
        {
            var row = new WuGongOneClick { Parent = this };
            row.setD(art, player, null);
            return row;
        });
    }
}
