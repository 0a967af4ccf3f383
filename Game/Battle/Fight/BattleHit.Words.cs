namespace Varnok;

/// <summary>What is said and written about it.</summary>
public sealed partial class BattleHit
{
    internal static readonly Rgba Cyan = new(0, 1, 1);
    static readonly Rgba PlainColour = new(204 / 255f, 200 / 255f, 182 / 255f);

    const string Shout = "给你点颜色瞧瞧！";
    static readonly string[] ProtectorsWords = ["可以别打脸么？", "你居然打我朋友。", "你等着。必将加倍报还。"];

    /// <summary>Who has said something about it.</summary>
    internal List<BattleRoleC> Speakers { get; } = [];

    bool IsBasicAttack => Action.fA_ID == BattleRoleData_A.BasicAttack;

    /// <summary>A critical hit is announced to whom it hurts, and whoever steps in for another has a word to say.</summary>
    internal void Speak()
    {
        // The words are no part of the fight, so they take none of its lots.
        if (IsCritical && Action.IsStrike) Say(Attacker, OwnWords(Attacker, Shout, Body + Defender.m_oBRD.hp) ?? (IsBasicAttack ? Shout : $"让你见识下{Action.m_sName}的厉害！"));
        foreach (var (place, one) in Protectors.Index())
        {
            int lot = Defender.m_oBRD.hp + place; // the same for all, so that no two say the same
            Say(one.m_oDef, OwnWords(one.m_oDef, ProtectorsWords[0], lot) ?? ProtectorsWords[lot % ProtectorsWords.Length]);
        }
    }

    /// <summary>Whom the story knows well says it as only he would.</summary>
    static string? OwnWords(BattleRoleC speaker, string plain, int lot) =>
        Bearing.GI().IsKnown(speaker.m_oBRD.name, plain) ? Bearing.GI().Of("", plain, speaker.m_oBRD.name, lot) : null;

    /// <summary>Whoever strikes several at once says it once.</summary>
    void Say(BattleRoleC speaker, string words)
    {
        if (Attacker.m_oInitMB.IsSpeaking(speaker)) return;
        Speakers.Add(speaker);
        var watcher = Attacker.m_oInitMB.Watcher!;
        watcher.Tells(UI_Fun.getUILabelString(new(1, 0.6f, 0), $"{speaker.m_oBRD.getNickName()}：{words}"));
        watcher.Says(speaker, words);
    }

    IEnumerable<string> Lines()
    {
        if (Absorbed != 0) yield return Plain($"{(ByTeamShield != 0 ? Defender.m_oBRD.getTeamBuff()?.name + "和" : "")}{Whose(Defender)}真气抵消了 ") + $"{Absorbed} 点伤害。";
        foreach (var one in Protectors) yield return ProtectorLine(one);
        if (MainLine() is { } line) yield return line;
        foreach (var fighter in Protectors.Select(one => one.m_oDef).Prepend(Defender))
            if (fighter.IsNewlyFallen()) yield return Plain(Name(fighter) + "失去了战斗力。");
    }

    string? MainLine()
    {
        var opening = Plain(Name(Attacker) + "使用 ") + Coloured(Rgba.Yellow, Action.uLV > 1 ? $"{Action.m_sName} LV{Action.uLV}" : Action.m_sName);
        if (Action.isTargetSameTeam || Action.isTargetSelf)
        {
            if (Body <= 0 && AddMP <= 0) return null;
            return opening + Plain($"，帮助{Name(Defender)}恢复了") + Amount(Math.Max(Body, 0), Rgba.Green, "气血") + Amount(AddMP, Cyan, "真气");
        }
        var drained = DrainedHP != 0 || DrainedMP != 0
            ? Plain(" 并吸收了") + Amount(DrainedHP, Rgba.Green, "气血") + Amount(DrainedMP, Cyan, "真气")
            : "";
        return opening + Plain($"，对{Name(Defender)}造成")
            + (Mofa == 0 ? $" {Math.Abs(Body)}{Coloured(Rgba.Red, " 物理伤害")}" : Amount(Body, Rgba.Red, "物理伤害"))
            + Amount(Mofa, Rgba.Magenta, "魔法伤害") + drained;
    }

    string ProtectorLine(BRC_Protect one) =>
        Plain(Name(one.m_oDef) + "为保护同伴受到了 ") + one.m_uBody + Coloured(Rgba.Red, " 物理伤害")
        + (Mofa != 0 ? $" {one.m_uMofa}{Coloured(Rgba.Magenta, " 魔法伤害")}" : "")
        + (one.m_oSubMP != 0 ? Plain("，并消耗了 ") + one.m_oSubMP + Coloured(Cyan, " 真气") : "");

    static string Amount(int value, Rgba colour, string of) =>
        value == 0 ? "" : $" {Math.Abs(value)}{Coloured(colour, " " + of)}";

    static string Name(BattleRoleC fighter) => fighter.m_oBRD.getNickName();

    /// <summary>Many are only called by what they do, and 挑盐的 says already that something is his.</summary>
    static string Whose(BattleRoleC fighter) => Name(fighter).TrimEnd('的') + "的";

    internal static string Plain(string text) => Coloured(PlainColour, text);

    internal static string Coloured(Rgba colour, string text) => UI_Fun.getUILabelString(colour, text);
}
