/*
 * Lists the player and his companions as rows to choose from; a row's button passes that person's
 * name on, and the type given to the page decides where.
 */
namespace Varnok;

/// <summary>Who is to learn: the player, or one of those who go with him.</summary>
public sealed class ZM_XueXiSel : TopWinTitleWin<ZM_XueXiSel_One>
{
    public const string Learn = "学习", Comprehend = "天机参悟";

    public ZM_XueXiSel(string type)
    {
        m_oTitleL.Text = type;
        var player = ManagePerson.GI().m_oPlayerPD;
        // Prepend puts the player's own row before those of his companions.
        foreach (var person in player.Companions.Prepend(player)) listP.Add(new(this, person, type));
    }
}

/// <summary>One of them.</summary>
public sealed class ZM_XueXiSel_One : Widget
{
    internal ZM_XueXiSel_One(ZM_XueXiSel page, M_PData person, string type)
    {
        Window = page;
        m_oC.Parent = this;
        string name = person.getName();
        (Portrait.Picture, m_oName.Text, m_oJJ_L.Text) = (person.Face, name, XiuLianJingJie.GI().getColorS4Line(person));
        m_oC.cb = () =>
        {
            // Only 学习 leads to ZM_WuDao; any other type, not just 天机参悟, falls through to
            // ShowCanWuGF.
            if (type == ZM_XueXiSel.Learn) ZM_WuDao.Ask(isLearn: true, name);
            else UIManage.GI().ShowCanWuGF(name, page);
        };
    }

    public Sprite Portrait { get; } = new();
    public Label m_oName { get; } = new();
    public Label m_oJJ_L { get; } = new();
    public BtnC m_oC { get; } = new() { Text = "选择" };
}
