/*
 * Turns one schedule entry into a tappable portrait. Binding an entry sets the name, from which
 * the face is then sought. A tap goes to the map's editor first, then to a service found by the
 * entry's tag, then to CheckStopAction; what none takes opens the default card.
 */
namespace Varnok;

/// <summary>Somebody at the present place. A tap turns to him.</summary>
public sealed class NPCButton : BtnC
{
    /// <summary>The face of somebody whom no table knows.</summary>
    readonly string? ownFace;

    public NPCButton(ExploreManage map, ExplorePosC_One_D person, string? ownFace = null)
    {
        // Must precede setD, as must Window: ShowFace runs inside it and reads both.
        this.ownFace = ownFace;
        (Window, m_oLabel.Parent, Portrait.Parent, cb) = (map, this, this, OnClick);
        setD(person);
        BT_Click_StartEnd.Register(this, "人物_" + Name);
    }

    public Label m_oLabel { get; } = new();
    public Sprite Portrait { get; } = new();
    public ExplorePosC_One_D m_oData { get; private set; } = null!;

    public void setD(ExplorePosC_One_D person)
    {
        m_oData = person;
        Name = Text = m_oLabel.Text = person.name ?? "";
        ShowFace();
    }

    /// <summary>
    /// The first match wins: own face, table portrait, plant in a story's soil, the place's name
    /// for looking around, then Likeness.
    /// </summary>
    internal void ShowFace() =>
        Portrait.Picture = ownFace ?? (ManagePerson.GI().Find(Name)?.m_sTouXiang is { Length: > 0 } face ? face
            : Manage.IsStory && m_oData is { cp_tag: ExploreManage.Soil, m_vPos: var bed } && FreeZZ.WS_ZZ_TuRang((int)bed.x, (int)bed.y).Sight() is { } plant ? plant
            : Name == ExploreManage.LookAround && ((ExploreManage)Window!).getPosD_ByPos(m_oData.m_vPos) is { } place ? place.name : HuanJingMa.Likeness(Name));

    void OnClick()
    {
        if (((ExploreManage)Window!).Editor?.TakePerson(m_oData) == true) return;
        if (Session.Current.Keywords.Services.Find(m_oData.cp_tag) is { } service)
        {
            var map = (ExploreManage)Window!;
            // The cell at the tap; a service that asks for a card after a step gets null.
            var place = map.getNowPos();
            service(new(m_oData, (type, about) => map.getNowPos() == place ? ShowCard(type, about) : null)); // on a slow line he may have gone on
            return;
        }
        if (((ExploreManage)Window!).CheckStopAction(Name)) return;
        ShowCard(CW_TypeEnum.Default, null);
    }

    /// <summary>
    /// Null, with an error logged, when Seen finds nobody by this name.
    /// </summary>
    CharacterWin? ShowCard(CW_TypeEnum type, object? about)
    {
        if (HuanJingMa.Seen(Name) is { } shown) return CharacterManage.GI().ShowCharacterWin(shown, _cbd: about, type: type, COD: m_oData);
        GameLog.Current.Error($"Nobody describes {Name}, who stands at {ExploreManage.getPosS(m_oData.m_vPos)}.");
        return null;
    }
}
