namespace Varnok;

public sealed partial class MC_ActionOne_D
{
    /// <summary>Tells when rewards and their amounts do not match.</summary>
    public void init()
    {
        if (rewardName != null && rewardNum != null && rewardName.Count != rewardNum.Count)
            GameLog.Current.Error($"rewardName.Length != rewardNum.Length {id} {name}");
    }

    /// <summary>For grown-ups only; worked out when somebody asks for the first time.</summary>
    public bool isRomance => romance ??= Romance.WordIn(this) != null;
    bool? romance;

    /// <summary>It says something else now.</summary>
    internal void ReadAgain() => romance = null;

    /// <summary>Nothing happens there but that the card closes.</summary>
    public bool IsWayBack =>
        costName == null && speakText is not { Count: > 0 } && string.IsNullOrEmpty(showText)
            && (rewardName ?? []).All(word => word == CardKeywords.Close);

    /// <summary>Somebody speaks there, or something is told.</summary>
    public bool IsTold => speakText is { Count: > 0 } || showText is { Length: > 0 };

    /// <summary>What its own card tells. Of several tales each turn has the next.</summary>
    public string? Tale => speakText is { Count: > 0 } tales ? NextThing.Tell(TrueNow(tales[Math.Max(0, TimeManage.GI().Turn + talks) % tales.Count])) : null;

    /// <summary>What somebody may say there now. Lines may ask for memories like those of a tale.</summary>
    public List<string> Spoken => [.. (speakText ?? []).Select(TrueNow).Where(words => words.Length > 0)];

    /// <summary>The painting above it, as things stand now.</summary>
    public string? Painting => scene == null ? null : TrueNow(scene);

    /// <summary>Where no turn passes, each talk has the next tale.</summary>
    internal void BeginTalk() => talks++;
    int talks;

    const string Has = "[", Lacks = "[没有";

    /// <summary>
    /// A line of a tale that begins with a condition, as in [副本_桥通] or [渡劫_1], is for whoever meets it; one that begins with
    /// [没有副本_桥通] for whoever doesn't. Of several conditions all must hold.
    /// </summary>
    public static string TrueNow(string tale) => string.Join('\n', tale.Split('\n').Select(Meant).OfType<string>());

    /// <summary>The words of a line, unless they aren't for him.</summary>
    static string? Meant(string line) => ConditionOf(line) is not { } condition ? line
        : ManageCharacterAction.IsTrue(condition) != line.StartsWith(Lacks, StringComparison.Ordinal) ? Meant(AfterMark(line)) : null;

    /// <summary>What such a line says to whoever reads it.</summary>
    public static string WordsOf(string line) => ConditionOf(line) == null ? line : WordsOf(AfterMark(line));

    static string AfterMark(string line) => line[(line.IndexOf(']') + 1)..];

    /// <summary>What such a line asks for, as a greeting would; null for a line that everybody reads.</summary>
    public static string? ConditionOf(string line)
    {
        if (!line.StartsWith(Has, StringComparison.Ordinal) || line.IndexOf(']') is not (> 0 and var end)) return null;
        string condition = line[(line.StartsWith(Lacks, StringComparison.Ordinal) ? Lacks : Has).Length..end];
        return Session.Current.Keywords.Greetings.Contains(condition) ? condition : null;
    }

    /// <summary>All that such a line asks for.</summary>
    public static IEnumerable<string> ConditionsOf(string line)
    {
        for (; ConditionOf(line) is { } condition; line = AfterMark(line)) yield return condition;
    }

    /// <summary>Not everybody reads the same in it.</summary>
    public bool Remembers => speakText?.Exists(tale => tale.Split('\n').Any(line => ConditionOf(line) != null)) == true;

    /// <summary>What it costs, and how much of each; where the table has no number it is one.</summary>
    public IEnumerable<(string What, int Amount)> Prices => (costName ?? []).Select((what, i) => (what, i < costNum?.Length ? costNum[i] : 1));

    /// <summary>All that it brings for its price is cultivation: whoever can't grow would pay for nothing.</summary>
    public bool SellsCultivation => costName != null && rewardName?.FindAll(what => what != "关闭对话框") is ["修真增加"];

    /// <summary>It happens once a day, and has.</summary>
    public bool IsTakenToday => isUnRepeatReward && ManageSave.GI().isExistP(ManageSave.Rewarded, id ?? "");

    public int getGiveType() => giveType;

    /// <summary>Whoever was given something (好友给予) and is a friend already gives something back.</summary>
    public static bool GivesBack(double friendship) => friendship >= 20;

    /// <summary>How much closer he feels then.</summary>
    public int ThanksFor(double friendship) => GivesBack(friendship) && giveType != 1 ? 0 : 10;

    /// <summary>The first personality entry of a kind, for instance what somebody likes to be given.</summary>
    public MCA_XG_OneD? getXG_One(string s)
    {
        int i = xg_type?.IndexOf(s) ?? -1;
        return i < 0 ? null : new MCA_XG_OneD { type = s, key = xg_k![i], num = xg_v![i] };
    }

    /// <summary>What is told when the node is reached. A search tells what the person carries.</summary>
    public string? getShowText(string t_name)
    {
        if (m_oMCA_E == MCA_E.Default) return showText == null ? null : TrueNow(showText);
        string they = CharacterManage.GI().They(t_name);
        List<string> found = [];
        for (int i = 0; i < rewardName?.Count; i++)
        {
            string thing = rewardName[i];
            if (FuBenD_Ma.GI().getOneTagDic().ContainsKey(thing)) continue;
            if (ManageExplains.GI().getExplainByName(thing) == null && !thing.Contains('-')) continue;
            float num = G_Fun.getListOne4Idx(rewardNum, i);
            found.Add(num == 1 ? thing : $"{num}个{thing}");
        }
        var pieces = found.Select((piece, i) => UI_Fun.getUILabelString(new Rgba(0, 1, 1), piece + (i == found.Count - 1 ? "。" : "，")));
        return showText = $"你观察{they}身上有" + string.Concat(pieces);
    }

    /// <summary>A copy that shares its lists.</summary>
    public MC_ActionOne_D memberClone() => (MC_ActionOne_D)MemberwiseClone();

    /// <summary>A copy with lists of its own, so that one card may take buttons away.</summary>
    public MC_ActionOne_D Clone()
    {
        var copy = memberClone();
        copy.CopyLists();
        return copy;
    }

    void CopyLists()
    {
        (actionText, resultTo, posTo) = (Copy(actionText), Copy(resultTo), Copy(posTo));
        (speakText, moreText) = (Copy(speakText), Copy(moreText));
        (priorityName, priorityNum) = (Copy(priorityName), Copy(priorityNum));
        (costName, costNum, costTo) = (Copy(costName), Copy(costNum), Copy(costTo));
        (rewardName, rewardNum, rewardRand, rewardType) = (Copy(rewardName), Copy(rewardNum), Copy(rewardRand), Copy(rewardType));
        (battleEndTo, roleNames, joinNames) = (Copy(battleEndTo), Copy(roleNames), Copy(joinNames));
        (copyPos, copySpeak, win_id_text) = (Copy(copyPos), Copy(copySpeak), Copy(win_id_text));
        (xg_type, xg_k, xg_v) = (Copy(xg_type), Copy(xg_k), Copy(xg_v));
    }

    static List<T>? Copy<T>(List<T>? list) => list == null ? null : [.. list];

    static T[]? Copy<T>(T[]? list) => list == null ? null : [.. list];
}
