/*
 * Fills one companion's row in the constructor only, so a changed name, realm or strength shows
 * once the page builds new rows; the two buttons do their lookup or post when tapped.
 */
namespace Varnok;

/// <summary>A companion on the party's page: his card behind his name, his numbers behind his strength.</summary>
public sealed class DuiWuPDClick : Widget
{
    public DuiWuPDClick(M_PData companion, Widget page)
    {
        Parent = page;
        (m_oNameL.Parent, m_oJingJieL.Parent, b_c.Parent) = (this, this, this);
        (Portrait.Picture, m_oNameL.Text) = (companion.m_sTouXiang, companion.getName());
        m_oJingJieL.Text = XiuLianJingJie.GI().getZhiZiColorS(companion, JJEnum.修真, true);
        b_c.Text = $"战力 {companion.getSumFT(true)}";
        Card.cb = () => ShowCard(companion.getName());
        // Window is read at the tap, not while the row is being built.
        b_c.cb = () => NC.DC().Post(NC_Msg.Show_PersonInfoWin, Window, companion);
        Card.Parent = this;
    }

    public Sprite Portrait { get; } = new();
    public Label m_oNameL { get; } = new();
    public Label m_oJingJieL { get; } = new();
    public BtnC Card { get; } = new() { Text = "看看" };
    public BtnC b_c { get; } = new();

    static void ShowCard(string name)
    {
        // A name without a character entry opens nothing.
        if (CharacterManage.GI().getDByName(name) is { } known) CharacterManage.GI().ShowCharacterWin(known, type: CW_TypeEnum.仅遣散);
    }
}
