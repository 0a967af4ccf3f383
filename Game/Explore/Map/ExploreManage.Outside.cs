namespace Varnok;

// From inside a city: the land around it, and the way there through the gate.
public sealed partial class ExploreManage
{
    static readonly string ToLand = $"{ExploreKeywords.Leads}{MapPart.Cities}_";

    /// <summary>Somebody who lets the player out of the city, the answer by which he does it, and where one comes out.</summary>
    sealed record Gate(ExplorePosC_One_D Keeper, string Answer, (int x, int y) Outside);

    /// <summary>Where the player really is, if this map is only looked at, and the gate before which it shows him.</summary>
    readonly (ExploreManage Map, Gate Gate)? inside;

    /// <summary>Where he wants to go as soon as he is through the gate.</summary>
    (Gate Gate, (int x, int y) Goal)? errand;

    ExploreManage(ExploreManage city, Gate gate)
    {
        (m_oKuangParent, inside, m_oECD) = (new() { Window = this }, (city, gate), city.m_oECD);
        m_oPlaceMapD = ManageExploreData.loadPlaceData(getFileName("config_place_pos", Manage.GI().m_uNowChapter, MapPart.Cities));
        LayOut(m_oPlaceMapD);
        UpdataCharacterPosD();
        Select(m_dicKuang[getPosS(gate.Outside)]);
        m_oKuangParent.LookAtGo(m_oSelKuang!, isAni: false);
        m_vNowPos = gate.Outside;
    }

    /// <summary>The part of the chapter that it shows.</summary>
    public int Part => inside == null ? Manage.GI().m_uChapterPart : MapPart.Cities;

    /// <summary>It shows the whole land, with its cities from outside.</summary>
    public bool IsLand => Part == MapPart.Cities;

    /// <summary>The player sees it from inside a city.</summary>
    public bool IsSeenFromInside => inside != null;

    /// <summary>He is in a city, and knows the way out of it.</summary>
    public bool HasGate => NearestGate() != null;

    /// <summary>The land around the city, with the player before its gate; null where no gate leads there.</summary>
    public ExploreManage? Outside() => NearestGate() is { } gate ? new(this, gate) : null;

    Gate? NearestGate()
    {
        if (m_oECD?.PosData.Values.Any(city => city.ToPart == Part) != true) return null;
        var gates = Gates().ToList();
        return Nearest(isFree: true) ?? Nearest(isFree: false);

        Gate? Nearest(bool isFree) => gates.Where(gate => Way(gate.Keeper.m_vPos, isFree) != null).MinBy(gate => Way(gate.Keeper.m_vPos, isFree)!.Count);
    }

    /// <summary>Answers that do nothing else: some throw one out of the city, but nobody chooses them for that.</summary>
    IEnumerable<Gate> Gates()
    {
        var menus = ManageCharacterAction.GI();
        return from keeper in m_dicPosC_D.Values.SelectMany(people => people)
               from answer in menus.Menu(keeper.name ?? "", keeper)?.resultTo ?? []
               let word = menus.getActionByID(answer, isAllowNull: true) is { rewardName: [var only], IsTold: false } ? only : ""
               where word.StartsWith(ToLand, StringComparison.Ordinal) && CharacterWin.Offered(keeper.name ?? "", answer, keeper) != null
               select new Gate(keeper, answer, getVecFromS(word[ToLand.Length..]));
    }

    /// <summary>He stands at the gate: whoever keeps it is asked as by a finger, and outside the journey goes on.</summary>
    void GoThrough(Gate gate, (int x, int y) goal)
    {
        StopTravelling();
        m_ListNPCBtn.FirstOrDefault(person => person.m_oData == gate.Keeper)?.Click();
        if (CharacterManage.GI().getTopWin() is not { } card || card.getPosD() != gate.Keeper) return;
        card.ClickAction(card.getMCA_OneD()?.resultTo?.IndexOf(gate.Answer) ?? -1, isCheck: false);
        if (IsLand) TravelTo(goal);
    }
}
