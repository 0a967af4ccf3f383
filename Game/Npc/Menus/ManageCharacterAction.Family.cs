namespace Varnok;

// Menus of the player's own people, on the free maps of the world above.
public sealed partial class ManageCharacterAction
{
    /// <summary>Companions in the world above, by name.</summary>
    public List<string> DW_Data { get; } = [];

    /// <summary>Those of them who have got their present.</summary>
    public HashSet<string> PaidGuests { get; } = [];

    /// <summary>What guests have said, and who said it.</summary>
    public Dictionary<string, string> GuestWords { get; } = [];

    /// <summary>Remembered at home as long as a child is out in the other realm.</summary>
    public const string ChildAway = CardKeywords.Remembered + "孩子在下头";

    static void init4FreeMap(MC_Action_D d, List<string> companions)
    {
        if (Manage.GI() is not { m_uNowChapter: Manage.OnlineChapter, m_uChapterPart: MapPart.OtherRealm or MapPart.Home }) return;
        foreach (string name in companions)
        {
            Greet(d, name, 0, 89, ["对话", "结交", "游历"], ["200001", "200002", "200003"]);
            Greet(d, name, 89, 100, ["对话", "赠送", "邀请", "游历"], ["200004", "200005", "200006", "200003"]);
        }
        if (IsMarked(ChildAway)) d.data["200200"].speakText!.AddRange(d.data["200203"].speakText!); // he may stay for months, and other things happen, too
        foreach (var wife in ManageSave.GI().getPDByE(PD_SD_E.PD_Wife, HavePreE: false))
            Greet(d, wife.n, 0, 100, ["对话", "同房", "身怀六甲"], ["200200", "200201", "200202"]);
        foreach (var son in ManageSave.GI().getPDByE(PD_SD_E.PD_Son, HavePreE: false))
            Greet(d, son.n, 0, 100, ["对话", "给予", "改名", "属性"], ["200210", "200211", "200212", "100007"]);
        foreach (var brother in ManageSave.GI().Brothers) Greet(d, brother.n, 0, 100, ["对话"], ["200210"]);
    }

    /// <summary>Adds a menu, with the way back, under the next free number from 2000 on.</summary>
    static void Greet(MC_Action_D d, string name, int from, int to, List<string> answers, List<string> targets)
    {
        int id = d.data.Count + 2000;
        while (d.data.ContainsKey($"{id}")) id++;
        Add(d, new() { id = $"{id}", name = name, minFriend = from, maxFriend = to, actionText = [.. answers, "返回"], resultTo = [.. targets, Back] });
    }
}
