/*
 * Opens and saves the tables of a node: lines, answers, rewards and opponents. Each opener first
 * checks whether the node may have such a table, then shows it through EM_UIMa with a callback.
 * The callback checks the written rows, refuses with a reason and false, or hands a change to
 * SaveMCA, which works on a copy of the map and shows the node anew. An answer's node gets its id
 * from the parent's id, the joint and the answer's text, so new words mean a renamed node.
 */
using System.Globalization;

namespace Varnok;

// What is written in tables: lines, answers, rewards and opponents.
public sealed partial class EM_PersonAction
{
    /// <summary>
    /// These texts are the headings of the columns and also the keys by which the callbacks read
    /// the rows back.
    /// </summary>
    const string Lines = "对话", Answers = "行动", Enemies = "敌方角色", Rewards = "奖励名称", Amounts = "数量", Chances = "概率", Kinds = "类型";

    /// <summary>More doesn't fit on a button.</summary>
    const int LongestAnswer = 16;

    /// <summary>What a node can bring besides goods.</summary>
    static readonly OrderedDictionary<string, string> rewardList = new()
    {
        [MapTables.Close] = "话说完了。",
        ["铜钱"] = "给玩家的钱。多少文，数量里写。",
        [CardKeywords.Friendship] = "往后亲近些。数量写负的就生分些，最多生分到初见的20。",
        [Battle] = "话不投机，动手。",
    };

    /// <summary>
    /// Shows a table of one column; save gets just the rows of that column, and its result is
    /// passed back to the table.
    /// </summary>
    void Ask(string title, string column, List<string>? texts, string hint, Func<List<string>, bool> save,
        string about = "", Func<IEnumerable<(string, string)>>? choices = null)
    {
        int width = choices == null ? 400 : 350;
        EM_UIMa.GI()!.ShowChangeData(title, this, new() { [column] = new(width, texts, new() { hint = hint, choices = choices }) },
            dic => save(dic[column]), new() { isShowLimit = false, about = about });
    }

    /// <summary>The answer above its tables, without its full stop.</summary>
    string Head => m_oA_InfoTitleL.Text.TrimEnd('。', '？', '！', '，', '…');

    /// <summary>
    /// True means that there was a reason and it was shown, so a caller leaves at once; null lets
    /// him go on. The callers chain their checks, so the first that fails is the one told.
    /// </summary>
    static bool Refuse(string? reason)
    {
        if (reason != null) UIManage.GI().Refuse(reason);
        return reason != null;
    }

    void Speak() => Ask($"{Head}：对话", Lines, m_oSaveMCA.speakText, "这时说的话，几句里随便说一句", SpeakCB,
        "直接写，就是说出来的话。没有出声，只看得见的，整句放进括号里：（阿飞没听见。）又有看见的，又有说的，用名字开头，话放进引号里：阿飞让开锅：“你先。”");

    /// <summary>
    /// An emptied table is kept as null, not as an empty list.
    /// </summary>
    bool SpeakCB(List<string> lines) => SaveMCA((_, node) => node.speakText = lines.Count > 0 ? lines : null);

    /// <summary>
    /// Nodes after a fight take no answers, nor does a later node that brings more than the end of
    /// the talk. The first node is spared the second check.
    /// </summary>
    void M_Action()
    {
        if (!Refuse(IsAfterBattle(m_oSaveMCA.id!) ? "打完人就散了，接不上话。"
            : !IsFirst && Brings(m_oSaveMCA) ? "东西一给，话就说完了。还想往下说，先把奖励去掉。" : null)) AskForAnswers();
    }

    void AskForAnswers() => Ask($"{Head}：行动", Answers, m_oSaveMCA.actionText, "玩家可以选的一句", texts => M_ActionCB(texts),
        $"玩家能选的话，一行一句，{LongestAnswer}个字以内。保存以后，每句底下再写选了会怎样。");

    /// <summary>
    /// New answers get a node each, those that are gone lose theirs, and the others keep it, also in other words.
    /// </summary>
    /// <param name="answers">What can be answered.</param>
    /// <param name="isSure">What was written behind those that are gone may go as well.</param>
    bool M_ActionCB(List<string> answers, bool isSure = false)
    {
        // The joint separates the parts of an id, so it can't stand in an answer, and two equal
        // answers would share one id. A text of 17 characters is refused when new, but passes if
        // the node has it already.
        if (Refuse(answers.Find(text => text.Contains(EM_Control.Joint, StringComparison.Ordinal)) is { } wrong ? $"“{wrong}”里不能有“{EM_Control.Joint}”"
            : answers.Find(text => text.Length > LongestAnswer && m_oSaveMCA.actionText?.Contains(text) != true) is { } endless
                ? $"“{endless[..LongestAnswer]}……”写不下，{LongestAnswer}个字以内。"
            : answers.GroupBy(text => text).FirstOrDefault(same => same.Count() > 1) is { } twice ? twice.Key + " 重复添加" : null)) return false;
        var old = m_oSaveMCA.actionText ?? [];
        // A row counts as reworded if its earlier text was an answer, is gone now, and the new
        // text is no old answer. With A and B before, writing C over A gives A → C; swapping A and
        // B gives nothing, as both keep their nodes.
        List<(string Was, string Text)> reworded = [.. answers.Select((text, row) => (Was: EM_ChangeData.GI()!.Was(row), Text: text))
            .Where(one => old.Contains(one.Was) && !answers.Contains(one.Was) && !old.Contains(one.Text))];
        // Asks just about answers that vanish with something written behind them. Consent calls
        // this method again with isSure, and the checks above run once more.
        if (!isSure && old.Except(answers).Except(reworded.Select(one => one.Was)).Where(HasTale).ToList() is { Count: > 0 } gone)
            return EM_UIMa.AskToLose($"{string.Concat(gone.Select(text => $"“{text}”"))}后头的话", () => M_ActionCB(answers, isSure: true));
        return SaveMCA((map, node) =>
        {
            // Must come before the pairing below: with the old words still in actionText, a
            // reworded answer would count as gone and its node would be removed.
            foreach (var (was, text) in reworded)
            {
                map.Rename(node.id + EM_Control.Joint + was, node.id + EM_Control.Joint + text);
                node.actionText![node.actionText.IndexOf(was)] = text;
            }
            // Pairs each answer with its target by position. An answer that stands twice in older
            // data keeps its first target, since a repeated key would throw.
            var before = (node.actionText ?? []).Zip(node.resultTo ?? []).DistinctBy(answer => answer.First).ToDictionary(answer => answer.First, answer => answer.Second);
            foreach (string text in before.Keys.Except(answers)) map.Remove(node.id + EM_Control.Joint + text);
            (node.actionText, node.resultTo) = (answers, answers.ConvertAll(text => before.GetValueOrDefault(text, node.id + EM_Control.Joint + text)));
            // TryAdd makes empty nodes for new answers and leaves existing ones as they are.
            foreach (string id in node.resultTo) map.Actions.TryAdd(id, new() { id = id });
        });
    }

    /// <summary>Something follows that answer.</summary>
    bool HasTale(string answer) => Tools.Files.IsWritten(m_oSaveMCA.id + EM_Control.Joint + answer);

    /// <summary>Does the node bring more than the end of the talk?</summary>
    internal static bool Brings(MC_ActionOne_D node) => node.rewardName?.Exists(name => name != MapTables.Close) == true;

    void Reward()
    {
        // Gifts thus belong to a later node without answers, where the talk ends.
        if (Refuse(m_oSaveMCA.actionText is { Count: > 0 } ? (IsFirst ? "打个招呼，还不到给东西的时候。" : "话还没说完，先不给东西。") + "退一页，点进哪句话，在那句后头给。"
            : IsFirst ? "打个招呼，还不到给东西的时候。先写玩家能选的话，写在哪句后头都行。" : null)) return;
        var number = new EM_CD_SLO_Setting { m_oType = EM_CD_ShowOneType.Int, init_v = "0" };
        EM_UIMa.GI()!.ShowChangeData($"{Head}：奖励", this, new()
        {
            [Rewards] = new(150, Given(m_oSaveMCA.rewardName), new() { hint = "如：灵石", choices = Brought }),
            [Amounts] = new(80, Given(m_oSaveMCA.rewardNum?.ConvertAll(amount => amount.ToString(CultureInfo.InvariantCulture))
                ?? m_oSaveMCA.rewardName?.ConvertAll(_ => "-1")), new() { init_v = "1" }),
            [Chances] = new(50, Given(G_Fun.List_Int2String(m_oSaveMCA.rewardRand)), number),
            [Kinds] = new(50, Given(G_Fun.List_Int2String(m_oSaveMCA.rewardType)), number),
        }, RewardCB, new() { isShowLimit = false, about = "都是给玩家的，拿不走他的。概率写1到100，0是一定给。类型留着0就行。后头没有能选的话，说完就散，不用写“关闭对话框”。每样给一回；试玩时想再领，去“副本事件”删掉那一行。" });
    }

    /// <summary>A column of the gifts; that the talk is over then is none.</summary>
    List<string>? Given(List<string>? column) => column?.Where((_, row) => m_oSaveMCA.rewardName?.ElementAtOrDefault(row) != MapTables.Close).ToList();

    /// <summary>Whatever can be given, and what else can happen.</summary>
    static IEnumerable<(string Name, string Told)> Brought() =>
        rewardList.Select(word => (word.Key, word.Value))
            .Concat(ManageExplains.GI().getDicExplains().Values.Where(goods => goods.IsThing).Select(goods => (goods.name, goods.explain)));

    /// <summary>
    /// Gives the first reason against the rows, or null. The columns must be equally long, because
    /// an amount is judged by the name in its row.
    /// </summary>
    string? WhyNoGifts(List<string> names, List<string> amounts, List<string> chances, List<string> kinds)
    {
        if (names.Find(name => !rewardList.ContainsKey(name) && ManageExplains.GI().getExplainByName(name) is not { IsThing: true }) is { } strange)
            return strange + " 填写错误，无效的物品。点“挑”，从里头选一样。";
        // Finds the first bad cell; an empty one comes back as "", not null, and is refused too.
        // Amount 0 fails for goods, while -5 passes for friendship.
        string? wrong = amounts.Where((text, i) => !IsAmount(text, names[i])).FirstOrDefault()
            ?? chances.Find(text => !IsNumber(text, least: 0, most: 100))
            ?? kinds.Find(text => !IsNumber(text, int.MinValue, int.MaxValue));
        if (wrong != null) return wrong + " 填写错误，无效的参数：数量从1写起，概率写0到100，类型写整数。";
        if (m_oSaveMCA.actionText is { Count: > 0 } && names.Exists(name => name != MapTables.Close)) return "已经有行动，不能再加奖励或战斗";
        // A fight may stand beside the end of the talk, but with coins, goods or friendship it is
        // refused.
        return names.Contains(Battle) && names.Exists(name => name is not (Battle or MapTables.Close))
            ? "还没动手，先不给东西。先存战斗，奖励写进“战斗胜利”。" : null;
    }

    bool RewardCB(Dictionary<string, List<string>> dic)
    {
        var (names, amounts) = (dic[Rewards], dic[Amounts]);
        if (Refuse(WhyNoGifts(names, amounts, dic[Chances], dic[Kinds]))) return false;
        // The four lists are replaced together, since one gift is spread over the same row of
        // each.
        return SaveMCA((map, node) =>
        {
            (node.rewardName, node.rewardNum, node.isNet) = (names, amounts.ConvertAll(G_Fun.String2Float), true);
            (node.rewardRand, node.rewardType) = (G_Fun.List_String2Int(dic[Chances]), G_Fun.List_String2Int(dic[Kinds]));
            node.battleEndTo = null; // what was told of an earlier fight waits for the next one
            if (!IsBattle(node)) return;
            // The order matters: BattleWin opens entry 0 and BattleLose entry 1.
            node.battleEndTo = [getBattleID(node.id!, isWin: true), getBattleID(node.id!, isWin: false)];
            // What was written earlier for either outcome stays, as TryAdd adds only missing
            // nodes.
            foreach (string id in node.battleEndTo) map.Actions.TryAdd(id, new() { id = id });
        });
    }

    /// <summary>
    /// Both bounds are included; fractions and empty text fail.
    /// </summary>
    static bool IsNumber(string text, int least, int most) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) && number >= least && number <= most;

    /// <summary>Nobody can be given less than one thing, or less than one coin.</summary>
    static bool IsAmount(string text, string reward) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float amount)
            && float.IsFinite(amount) && Math.Abs(amount) < int.MaxValue
            && (amount >= 1 || reward is MapTables.Close or CardKeywords.Friendship or Battle);

    /// <summary>Whoever fights beside the person stands in the node that offers the fight.</summary>
    void DF()
    {
        // The helpers are kept in the node whose answer led here, so without one there is nowhere
        // to write them.
        if (m_oFromMCA is not { } from) return;
        Ask($"{Head}：敌方角色", Enemies, from.roleNames?.ToList(), "一起动手的人",
            names => DF_CB(from.id!, names), $"{m_oBaseMCA.name}自己总在场。这里只写和{they}一起动手的人，没有就空着。",
            choices: () => EM_Control.Known().Where(one => one.Name != m_oBaseMCA.name && CanFight(one.Name)));
    }

    /// <summary>More don't find room beside him.</summary>
    const int MostHelpers = MB_InitAction.Slots - 1;

    /// <summary>
    /// Serves the list of choices and the check on saving alike, so a typed name meets the same
    /// rule as a picked one.
    /// </summary>
    static bool CanFight(string name) => !EM_Control.IsPlayer(name) && ManagePerson.GI().Find(name) != null;

    bool DF_CB(string from, List<string> names)
    {
        // The person takes one of the slots himself, which is why he can't be listed and the
        // helpers are one fewer than the slots.
        if (Refuse(names.Find(name => !CanFight(name)) is { } strange ? $"并没有{strange}这个角色"
            : names.Contains(m_oBaseMCA.name!) ? $"{m_oBaseMCA.name}已经在对面了，这里写帮{they}的人。"
            : names.GroupBy(name => name).FirstOrDefault(same => same.Count() > 1) is { } twice ? twice.Key + " 重复添加"
            : names.Count > MostHelpers ? $"{they}身边只站得下{Numerals.Count(MostHelpers)}个人。" : null)) return false;
        // Changes the earlier node in the copy, not the shown one, which is therefore ignored
        // here; no names are kept as null.
        return SaveMCA((map, _) => map.Actions[from].roleNames = names.Count > 0 ? [.. names] : null);
    }
}
