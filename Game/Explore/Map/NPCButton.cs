namespace Varnok;

/// <summary>Somebody at the present place. A tap turns to him.</summary>
public sealed class NPCButton : BtnC
{
    /// <summary>Stands where the illusion realm shows somebody else's face.</summary>
    const string Monster = "幻境怪物";

    public NPCButton(ExploreManage map, ExplorePosC_One_D person)
    {
        (Window, m_oLabel.Parent, Portrait.Parent, cb) = (map, this, this, OnClick);
        setD(person);
    }

    public Label m_oLabel { get; } = new();
    public Sprite Portrait { get; } = new();
    public ExplorePosC_One_D m_oData { get; private set; } = null!;

    public void setD(ExplorePosC_One_D person)
    {
        m_oData = person;
        Name = Text = m_oLabel.Text = person.name ?? "";
    }

    void OnClick()
    {
        if (m_oData.cp_tag is { Length: > 0 } tag && TagLogic(tag)) return;
        if (((ExploreManage)Window!).CheckStopAction(Name)) return;
        if (CharacterManage.GI().getDByName(Name) is { } shown) CharacterManage.GI().ShowCharacterWin(shown, COD: m_oData);
        else GameLog.Current.Error($"Nobody describes {Name}, who stands at {ExploreManage.getPosS(m_oData.m_vPos)}.");
    }

    /// <summary>Some entries open something else than a card.</summary>
    static bool TagLogic(string tag)
    {
        G_Fun.Log(tag);
        return false;
    }
}
