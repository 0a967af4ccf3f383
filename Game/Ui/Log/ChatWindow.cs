namespace Varnok;

/// <summary>
/// Words the lines of the year's log, so that the same event always reads the same, and adds them to it.
/// </summary>
public sealed partial class ChatWindow
{
    const int InSight = 5;

    static readonly Rgba NearWhite = new(0.98f, 1, 1);

    public static ChatWindow GI() => Session.Current.LogLines;

    /// <summary>The colour of ordinary lines.</summary>
    public Rgba getDefaltCol() => KV.GI().isNewUI
        ? new(0.7921569f, 0.78431374f, 0.7137255f) : new(0.39215687f, 0.39215687f, 0.39215687f);

    public string getAddXingDongLiS(int num) => Default("你获得了 ") + num + In(Rgba.Magenta, " 行动力。");

    public string getSubXingDongLiS(double num) => Default("你消耗了 ")
        + G_Fun.Told(num) + In(Rgba.Magenta, " 行动力。");

    public string getXiuXiS() => Default("经过一阵调息，你感觉回到了最佳状态。");

    public string getLianTiS(int add, string name, bool hasPill = false) => Practice(add, name, "炼体", "内功", hasPill);

    public string getYaoQingMaS(int addTongQian) => In(Rgba.Cyan, $"你获得了{VerUI_Ma.GI().Exactly(addTongQian)}。");

    public string getXiuZhenS(int add, string name, bool hasPill = false) => Practice(add, name, "修真", "心法", hasPill);

    /// <summary>What a friendly bout taught.</summary>
    public string getQingJiaoS(int body, int cultivation) => Default("你获得了 ") + In(NearWhite, $"{body}") + Default(" 炼体经验，")
        + In(NearWhite, $"{cultivation}") + Default(" 修真经验。切磋越激烈，境界相差越大，效果会更好。");

    public string getCostS(string s) => In(Rgba.Red, s);

    /// <summary>What somebody says who doesn't get what he needs.</summary>
    /// <param name="missing">With how much of it: "灵草 x2", "30铜钱".</param>
    public static string getNoEnoughS(params IEnumerable<string> missing) =>
        string.Join('、', missing) is { Length: > 0 } all ? $"你没有我需要的所有物品，还差 {all}。" : "你没有我需要的所有物品。";

    /// <summary>One of the lines somebody may say.</summary>
    public string getRoleSayS(string name, List<string> text) => getRoleSayS(name, text[Manage.Next(0, text.Count)]);

    public string getRoleSayS(string name, string text) => In(Rgba.Yellow, $"{name}：{text}");

    public string getEnterShowS(string s) => In(Rgba.Cyan, s);

    public string getDayEndS(string s) => In(Rgba.Magenta, s);

    public string getEnterPlaceS(string s) => Default(s);

    public string getJoinS(string name) => In(Rgba.Yellow, name + "加入了队伍。");

    public string getLeftS(string name) => In(Rgba.Yellow, name + "离开了队伍");

    public string getEquipS(string name) => Default(name);

    public string getAddFriendS(int f, string s) => In(Rgba.Cyan, $"{s} 好友度 {(f >= 0 ? "+" : "")}{f}。");

    public string getChuanWenS(string s) => In(Rgba.Cyan, s);

    /// <summary>Whoever wants to hear what is told.</summary>
    public event Action<Told>? Told;

    /// <summary>Adds a line to the log, and to the save with it.</summary>
    public void addText(string s) => Add(s, new(s));

    /// <summary>Somebody speaks. What stands between brackets, or has quotation marks of its own, is told.</summary>
    public void Say(string name, string words)
    {
        if (Seen(name, words) is { } seen) Narrate(seen);
        else Add(getRoleSayS(name, words), new(words, name, IsTale: true));
    }

    static string? Seen(string name, string words) =>
        words is ['（', .. var seen, '）'] && !seen.Contains('）') ? seen : TellsItself(name, words) ? words : null;

    /// <summary>“早！”秋大鼓说完，自己吓得蹲下了。 He isn't named in front once more.</summary>
    static bool TellsItself(string name, string words) =>
        name.Length > 0 && (words.StartsWith(name, StringComparison.Ordinal) && words.Contains('“') || words.Contains(name + "：“", StringComparison.Ordinal))
        || words.StartsWith('“') && words.IndexOf('”') is > 0 and var end && "。！？…，".Contains(words[end - 1]);

    /// <summary>
    /// One of the lines that somebody may say: a new one, or the one that was heard longest ago. What his neighbour has just said he
    /// leaves to him.
    /// </summary>
    public void Say(string name, List<string> lines)
    {
        if (lines.FindAll(line => !IsInSight(line)) is { Count: > 0 } others) lines = others;
        if (lines.Count > 1) lines = Freshest(lines, line => Written(name, line));
        Say(name, lines[Manage.Next(0, lines.Count)]);
    }

    /// <summary>Whether somebody has said it before, as far back as the log goes.</summary>
    public bool IsHeard(string name, string words) => IsTold(Written(name, words));

    /// <summary>Whether that still stands before the player's eyes.</summary>
    public bool IsJustSaid(string name, string words) => IsInSight(Written(name, words));

    /// <summary>Whether these words stand there.</summary>
    public bool IsInSight(string words) =>
        ManageSave.GI().Playing?.m_oListAddText.TakeLast(InSight).Any(line => line.Contains(words, StringComparison.Ordinal)) == true;

    /// <summary>Whether the log speaks of somebody.</summary>
    public bool HasNamed(string name) => ManageSave.GI().Playing?.m_oListAddText.Exists(line => line.Contains(name, StringComparison.Ordinal)) == true;

    /// <summary>Whether the log has this line already.</summary>
    public bool IsTold(string line) => ManageSave.GI().Playing?.m_oListAddText.Contains(line) == true;

    string Written(string name, string words) => Seen(name, words) is { } seen ? getEnterPlaceS(seen) : getRoleSayS(name, words);

    static List<string> Freshest(List<string> lines, Func<string, string> written)
    {
        var log = ManageSave.GI().Playing?.m_oListAddText ?? [];
        return [.. lines.GroupBy(line => log.LastIndexOf(written(line))).MinBy(when => when.Key)!];
    }

    /// <summary>What meets the eye of whoever arrives.</summary>
    public void Show(string text) => Add(getEnterShowS(text), new(text, IsTale: true));

    /// <summary>What happened, in plain words.</summary>
    public void Narrate(string text) => Add(getEnterPlaceS(text), new(text, IsTale: true));

    /// <summary>
    /// The same in the words that were read longest ago. The first ones may speak of a first time: they are told once.
    /// </summary>
    public void Narrate(List<string> texts)
    {
        const int enough = 3;
        if (texts.Count >= enough && !Learns(texts[0])) texts = texts[1..];
        Narrate(texts.Count == 1 ? texts[0] : Freshest(texts, getEnterPlaceS)[0]);
    }

    /// <summary>Texts that may speak of a first time, and were told: the log forgets them sooner than the player.</summary>
    internal const string FirstTimes = "头一回";

    /// <summary>Remembers that this was told; false if the player knew it before.</summary>
    internal bool Learns(string text)
    {
        var saves = ManageSave.GI();
        if (!saves.HasGame) return true;
        bool isKnown = IsKnown(text);
        saves.AddSaveP(FirstTimes, text);
        return !isKnown;
    }

    /// <summary>Whether that was told, even if the log has forgotten it.</summary>
    internal bool IsKnown(string text) => ManageSave.GI().isExistP(FirstTimes, text) || IsTold(getEnterPlaceS(text));

    /// <summary>Something happened, told in the ordinary colour.</summary>
    public void Report(string text) => addText(Default(text));

    /// <summary>Something is gone.</summary>
    public void Lose(string text) => addText(getCostS(text));

    /// <summary>What the player decided: only the log needs it, he knows.</summary>
    public void Choose(string answer) => Note(getEnterPlaceS($"〔{answer}〕"));

    /// <summary>A line for the log alone: no card repeats it.</summary>
    public void Note(string line) => Session.Current.Screen.Tell(line);

    /// <summary>The short of it for the card alone: the log has it already.</summary>
    public void Repeat(string line) => Told?.Invoke(new(line));

    bool isAside;

    /// <summary>
    /// Tells what has nothing to do with the player's deed: the log keeps it, and a card only if there is no time left to read the
    /// log.
    /// </summary>
    public void Aside(Action tell)
    {
        bool was = isAside;
        isAside = true;
        try { tell(); }
        finally { isAside = was; }
    }

    void Add(string line, Told told)
    {
        Session.Current.Screen.Tell(line);
        Told?.Invoke(isAside ? told with { IsAside = true } : told);
    }

    public void addText(Rgba c, string s) => addText(In(c, s));

    string Practice(int add, string name, string kind, string art, bool hasPill) => Default($"你运起【{name}】") + Default("获得了 ")
        + In(NearWhite, $"{add}") + In(Rgba.Cyan, $" {kind}经验。") + Default($"若能有{(hasPill ? "" : "相关丹药或")}更强{art}，将会事半功倍。");

    string Default(string s) => In(getDefaltCol(), s);

    static string In(Rgba colour, string s) => UI_Fun.getUILabelString(colour, s);
}
