using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>The page 队伍 of the state menu: who goes along with the player.</summary>
public sealed partial class DuiWuMenu : Widget
{
    [ObservableProperty]
    public partial IReadOnlyList<DuiWuPDClick> Rows { get; private set; } = [];

    /// <summary>Whether anybody else could come along.</summary>
    [ObservableProperty]
    public partial string Room { get; private set; } = "";

    internal void Flush()
    {
        Rows = [.. ManagePerson.GI().m_oPlayerPD.Companions.Select(person => new DuiWuPDClick(person, this))];
        int free = DW_Ma.Most - Rows.Count;
        Room = free <= 0 ? "队伍满了，再来一位就得换。" : $"还空着{Numerals.Count(free)}个位子。谁肯一道走，当面问他。";
    }
}

/// <summary>
/// A companion. A tap on the name talks with him: about parting, above also about presents. The button opens the
/// character sheet.
/// </summary>
public sealed class DuiWuPDClick : Widget
{
    public DuiWuPDClick(M_PData person, Widget page)
    {
        Parent = page;
        Face = TablePersonInfo.Portrait4(() => person);
        m_oNameL.Parent = b_c.Parent = Leave.Parent = Face.Parent = this;
        (Portrait.Picture, m_oNameL.Text) = (person.Face, person.getName());
        m_oJingJieL.Text = XiuLianJingJie.GI().getColorS4Line(person);
        Power.Set(Calculate.getFT(person));
        b_c.cb = () => UIManage.GI().ShowPD_FT_Win(Window, person);
        Leave.cb = () => DW_Ma.GI().AskToLeave(person.getName());
        m_oNameL.Tapped = () =>
        {
            if (CharacterManage.GI().getDByName(person.getName()) is { } known)
                CharacterManage.GI().ShowCharacterWin(known, touxiang_sp: person.Face, type: KV.isAbove ? CW_TypeEnum.free_me_队友 : CW_TypeEnum.仅遣散);
        };
    }

    public Sprite Portrait { get; } = new();
    /// <summary>A tap on the portrait.</summary>
    public BtnC Face { get; }
    public Label m_oNameL { get; } = new();
    public Label m_oJingJieL { get; } = new();
    public ValueLabel Power { get; } = new("战斗力");
    public BtnC b_c { get; } = new() { Text = "详情" };
    /// <summary>Sends him home.</summary>
    public BtnC Leave { get; } = new() { Text = "退出队伍" };
}
