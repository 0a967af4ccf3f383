namespace Varnok;

/// <summary>Tells the player what a change of gear or arts was worth.</summary>
static class StrengthNews
{
    /// <param name="whose">Whose strength it is; on a sheet, that of whoever it shows.</param>
    public static void Tell(int change, string whose = "该人物")
    {
        if (change != 0) UIManage.GI().ShowCenterText($"{whose}战斗力{(change > 0 ? "增加" : "减少")}了{Math.Abs(change)}");
    }

    /// <summary>Does something to a person and tells what it was worth.</summary>
    public static void Watch(M_PData person, Action deed)
    {
        var before = Calculate.getFT(person);
        deed();
        Tell(Calculate.getFT(person) - before, person.m_bIsPlayer ? "你的" : "该人物");
    }
}
