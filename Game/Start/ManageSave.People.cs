namespace Varnok;

// Friends, companions and family.
public sealed partial class ManageSave
{
    /// <summary>Friendship of a person with the player; -1 for the player.</summary>
    public double getFriend(string name)
    {
        var sd = getSaveData();
        return name == sd.m_oPlayer?.getName() ? -1 : sd.getFriend(CharacterManage.GI().WhoIs(name));
    }

    public void SaveFriend(string name, double value) => getSaveData().SaveFriend(name, value);

    /// <summary>Changes a friendship within its bounds and tells how much it grew.</summary>
    public double AddFriend(string name, double change) => getSaveData().AddFriend(CharacterManage.GI().WhoIs(name), change);

    /// <summary>Somebody's coins, in the save and in his hands.</summary>
    public void SaveTongQian(string name, double amount)
    {
        getSaveData().m_dicTongQian[name] = amount;
        if (ManagePerson.GI().getPDByName(name, isCheck: false) is { } person) person.m_uTongQian = amount;
    }

    /// <summary>Companions, spouses and children by name.</summary>
    public OrderedDictionary<string, PD_SD> getPD_SD() => getSaveData().m_dicPD_SD;

    public PD_SD? getPD_SD(string name) => SD?.m_dicPD_SD.GetValueOrDefault(name);

    /// <summary>Those of one kind, or who once were of it. The eldest comes first, whatever they are called.</summary>
    public List<PD_SD> getPDByE(PD_SD_E kind, bool HavePreE) =>
        [.. getPD_SD().Values.Where(person => person.e == kind || HavePreE && person.preE == kind).OrderBy(person => person.BirthT)];

    /// <summary>Those whose elder brother, the player, has taken over the house.</summary>
    public List<PD_SD> Brothers => getPDByE(PD_SD_E.PD_DW, HavePreE: false).FindAll(one => one is { BirthT: not 0, dad.Length: > 0 });

    public void SavePD_SD(PD_SD person)
    {
        if (SD != null) SD.m_dicPD_SD[person.n] = person;
    }

    /// <summary>Notes what somebody is to the player now, and since when she is with child.</summary>
    public void AddPD_SD(string name, PD_SD_E kind, int pregnantSince)
    {
        if (!getPD_SD().TryGetValue(name, out var person)) getPD_SD()[name] = person = new PD_SD { n = name };
        (person.e, person.HuaiYunT) = (kind, pregnantSince);
    }

    /// <summary>Gives one of them a new name.</summary>
    public void ChangePD_SD(string old, string now) => getSaveData().Rename(old, now);

    /// <summary>Notes somebody's experience in body or cultivation.</summary>
    public void SaveXiuLian(string name, JJEnum kind, double value)
    {
        if (!getPD_SD().TryGetValue(name, out var person))
        {
            if (ManagePerson.GI().getPDByName(name) is not { } living) return;
            getPD_SD()[name] = person = PD_SD.CreatePD_MPD(living);
        }
        if (kind == JJEnum.炼体) person.m_body = value;
        else if (kind == JJEnum.修真) person.m_uXiuZhen = value;
    }
}
