/*
 * Prints one person line by line, or with 所有 everybody, the strongest first. `Run` opens a session
 * on the players' folder and starts the game before it looks anybody up. `Everybody` then lays the
 * people of the automatic save over the persons table, and `Describe` turns one of them into text.
 * It yields its lines lazily, so they must be read while the session is open. The exit code is 0,
 * or 2 for wrong usage and 1 for an unknown name.
 */
namespace Varnok.Tools;

/// <summary>
/// Describes a person of the player's last game, or of the persons table: realm, attributes, arts, gear, strength.
/// </summary>
public static class ShowPerson
{
    /// <summary>
    /// Each name is both the label printed and the key given to `JD_getPD`; the order here is the
    /// order of printing.
    /// </summary>
    static readonly string[] Attributes = ["体质", "耐力", "力量", "灵力", "神识", "敏捷"];

    public static int Run(string[] args)
    {
        if (args.Length != 1)
        {
            Console.Error.WriteLine("Usage: Tools show-person NAME    (everybody: Tools show-person 所有)");
            return 2;
        }
        using var session = Session.Open(new Computer { DataFolder = Computer.PlayersFolder });
        session.StartGame();
        var people = Everybody();
        if (args[0] == "所有")
        {
            foreach (var one in people.Values.OrderByDescending(Calculate.getFT))
                Console.WriteLine($"{Calculate.getFT(one),9}  {one.getName()}  {one.m_oJob}");
            return 0;
        }
        if (!people.TryGetValue(args[0], out var person))
        {
            Console.Error.WriteLine($"Nobody is called {args[0]}. Tools show-person 所有 lists everybody.");
            return 1;
        }
        foreach (var line in Describe(person)) Console.WriteLine(line);
        return 0;
    }

    /// <summary>
    /// Works on a copy, so the manager's own table gains no entries. Without an automatic save, or
    /// with one that has no player, the table alone is the answer. Where both know a name, the
    /// person from the save wins.
    /// </summary>
    static Dictionary<string, M_PData> Everybody()
    {
        var people = new Dictionary<string, M_PData>(ManagePerson.GI().m_dicName4PD);
        if (!File.Exists(SaveData.PathOf(SaveData.AutomaticSlot!))) return people;
        var life = SaveData.Load();
        if (life.m_oPlayer == null) return people;
        ManagePerson.GI().SetSD(life);
        foreach (var person in life.m_dicPD.Values) people[person.getName()] = person;
        return people;
    }

    /// <summary>Everything that makes somebody strong, in lines to read.</summary>
    public static IEnumerable<string> Describe(M_PData person)
    {
        // The flag `true` counts the gear. The last line subtracts the strength computed with
        // `false`: 1500 with gear and 1100 without would show 400 for the gear.
        var fighter = Calculate.getBRD_ByPData(person, true);
        yield return $"{person.getName()}  {(person.isFeMale ? "女" : "男")}  {person.m_uAge}岁  {person.m_oJob}".TrimEnd();
        yield return "境界  " + Plain(XiuLianJingJie.GI().getColorS(person, false)) + $"（炼体 {person.m_uBodyExp:0}，修真 {person.m_uXiuZhenExp:0}，渡劫 {person.m_uJJ_Idx}）";
        yield return $"资质  炼体 {Aptitude(person.m_uB_ZhiZi, JJEnum.炼体)}，修真 {Aptitude(person.m_uX_ZhiZi, JJEnum.修真)}，魅力 {person.GetMeiLi()}";
        yield return "属性  " + string.Join("，", Attributes.Select(name => $"{name} {person.JD_getPD(name)}"));
        foreach (var (type, arts) in person.m_dicPD_BagWG) yield return $"{type}  {InUse(arts)}";
        // A slot without a piece gives no line. The piece's effects may span several lines and are
        // joined into one with commas.
        foreach (var (slot, worn) in person.m_dicPDED)
            if (worn.getGID(person) is { } piece)
                yield return $"装备  {slot} {piece.toED(worn.lsName)?.name}{Set(piece)}  {Plain(piece.getAddKeyV_S(worn.lsName ?? "") ?? "").ReplaceLineEndings("，")}";
        yield return $"战斗  气血 {fighter.hp}/{fighter.max_hp}，真气 {fighter.mp}/{fighter.max_mp}，物伤 {fighter.body_atk}，物防 {fighter.body_def}，"
            + $"魔伤 {fighter.mofa_atk}，魔防 {fighter.mofa_def}，速度 {fighter.getSpeed4Show()}";
        yield return $"战力  {fighter.getFT()}，其中装备 {fighter.getFT() - Calculate.getBRD_ByPData(person, false).getFT()}";
    }

    /// <summary>The arts of a type: first those in use, then the ones that rest.</summary>
    static string InUse(List<PDWuGongData> arts)
    {
        // With A in use and B at rest this gives A（未用 B）; with nothing at rest the bracket is left
        // out.
        var text = string.Join("，", arts.Where(art => art.isEquip).Select(art => art.getWG_S()));
        var others = string.Join("，", arts.Where(art => !art.isEquip).Select(art => art.getWG_S()));
        return others == "" ? text : $"{text}（未用 {others}）";
    }

    /// <summary>
    /// Zero is shown as unknown. When no grade is found for the value, `TrimEnd` takes away the
    /// blank that the missing name leaves.
    /// </summary>
    static string Aptitude(int value, JJEnum type) =>
        value == 0 ? "未知" : $"{value} {XiuLianZhiZi.GI().getD(value, type)?.name}".TrimEnd();

    static string Set(GoodsInfoData piece) => string.IsNullOrEmpty(piece.TZ_N) ? "" : $"【{piece.TZ_N}】";

    static string Plain(string text) => UI_Fun.StripMarkup(text);
}
