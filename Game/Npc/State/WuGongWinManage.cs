/*
 * Lists the player's arts of one type at a time: a type button leads through SelClick to Flush,
 * which the menu also calls when it turns to this page.
 */
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The page 技能 of the state menu: what the player has learned, type by type.</summary>
public sealed partial class WuGongWinManage : Widget
{
    public WuGongWinManage()
    {
        Own(m_listWG_Type_Click, SelClick);
    }

    public IReadOnlyList<BtnC> m_listWG_Type_Click { get; } = [.. ManageExplains.ArtTypes.Select(type => new BtnC { Name = type, Text = type })];

    [ObservableProperty]
    public partial string m_sNowType { get; private set; } = ManageExplains.ArtTypes[0];

    [ObservableProperty]
    public partial IReadOnlyList<WuGongOneClick> m_listWuGongC { get; private set; } = [];

    public void SelClick(string s)
    {
        m_sNowType = s;
        Flush();
    }

    public void Flush()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        // Each row reads its art once, on creation, so changes show only after another Flush; null
        // gives an empty list.
        m_listWuGongC = (player.GetWuGong4Bag(m_sNowType) ?? []).ConvertAll(art => new WuGongOneClick(art, player, this));
    }
}
