/*
 * Ties the words on a character's card to what they do for wives, children and guests. Answers
 * holds the handlers; InVain gives a short reason why a word can do nothing now, or null if it
 * can. Handlers that take only a name are wrapped by Add, which closes the card afterwards, while
 * those that take the whole call close it themselves or leave it open.
 */
namespace Varnok;

/// <summary>The words of the family, and of the guests in the hall.</summary>
static class FamilyKeywords
{
    /// <summary>
    /// The first reason that applies is the one told, so order matters. For 同房 a pregnancy comes
    /// before a full house, and that before the year: a night noted for year 12 blocks year 12, and
    /// year 13 is free again. 加入队伍 looks at age only for those with a BirthT.
    /// </summary>
    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "同房", "a night with one's wife", JiaZuMa.TongFang },
            { "身怀六甲", "when is the child due?", JiaZuMa.HuaiYun },
            { "隐居", "a grown child leaves for a life of his own", call => InTime(call, JiaZuMa.YinJu) },
            { "传承", "the player goes on as his child", call => InTime(call, JiaZuMa.ChuanCheng) },
            { "儿子对话", "a child speaks, or tells of an opportunity", JiaZuMa.SonSpeek },
            { "儿子给予", "pays for it", JiaZuMa.SonGeiYu },
            { "儿子改名", "asks for another name", AskForName },
            { "确定改名", "the child is called so from now on", Rename },
            { "开始结交", "begins to befriend a guest", ManageWS4DW.WS_FreeGetDW_JieJiao },
            { "邀请赠送", "gives him what he asked for", ManageWS4DW.WS_FreeGetDW_ZengSong },
            { "聚义厅-邀请", "asks him to stay", ManageWS4DW.WS_FreeGetDW_YaoQing },
            { "游历", "when will he leave?", ShiLiMa.YouLiPD },
            { "邀请花费", "what would he like?", ManageWS4DW.Speak },
        },
        Effort = new() { ["同房"] = 1 },
        InVain = new()
        {
            ["同房"] = card => ManageSave.GI().getPD_SD(card.getCharacterName()) is { HuaiYunT: not 0 } ? "有喜了" : JiaZuMa.IsHouseFull ? "子嗣满了"
                : DoneToday.GI().Of(DoneToday.Night + card.getCharacterName()) >= TimeManage.GI().m_oD.m_uY ? "过了年再说" : null,
            ["儿子改名"] = card => ManageSave.GI().getPD_SD(card.getCharacterName()) is { } child && child.borthN != child.n ? "改过了" : null,
            ["传承"] = card => ManageSave.IsAncestor ? TooYoung(card, JiaZuMa.AgeOfHeirs) : "上界才行",
            ["隐居"] = card => TooYoung(card, Romance.AdultAge),
            ["邀请赠送"] = card => ManageWS4DW.WhyNothing(card.getCharacterName()),
            ["聚义厅-邀请"] = card => ManageWS4DW.HasPaid(card.getCharacterName()) ? null : "先送礼",
            ["儿子给予"] = card => ManageSave.GI().getPD_SD(card.getCharacterName()) is { } child ? JiaZuMa.WhyNothing(child) : null,
            ["加入队伍"] = card => KV.isAbove && !DW_Ma.HasPlace ? "队伍满了"
                : ManageSave.GI().getPD_SD(card.getCharacterName()) is { BirthT: not 0 } ? TooYoung(card, JiaZuMa.AgeOfHeirs) : null,
        },
    };

    /// <summary>
    /// Somebody who isn't found has no age, and comparing null yields false, so he gets no reason.
    /// The age itself suffices: for a limit of 16, 15 must wait and 16 needn't.
    /// </summary>
    static string? TooYoung(CharacterWin card, int age) =>
        ManagePerson.GI().getPDByName(card.getCharacterName(), isCheckSon: true)?.m_uAge < age ? $"满{Numerals.Whole(age)}岁再说" : null;

    /// <summary>Nobody is asked whether he is sure of what can't be done yet.</summary>
    static void InTime(AnswerCall call, Action<string> ask)
    {
        // Leaves before asking, so the card stays open.
        if (call.IsInVain()) return;
        ask(call.Name);
        CharacterManage.GI().Close(call.Card);
    }

    /// <summary>
    /// The initializer of Answers finds this overload for entries whose method takes a string;
    /// without it they wouldn't compile.
    /// </summary>
    static void Add(this KeywordTable<Action<AnswerCall>> table, string word, string meaning, Action<string> does) => table.Add(word, meaning, call =>
    {
        does(call.Name);
        CharacterManage.GI().Close(call.Card);
    });

    static void AskForName(AnswerCall call)
    {
        if (ManageSave.GI().getPD_SD(call.Name) is not { } child) return;
        // A name that differs from the one at birth has been changed already. InVain tests the
        // same for 儿子改名, so change both together.
        if (child.borthN != child.n)
        {
            UIManage.GI().Refuse("一个角色只能修改一次名字。");
            return;
        }
        call.AskInWriting(CW_TypeEnum.改名);
        // Limits the window on top once the question is asked, hence between asking and closing
        // the old card.
        CharacterManage.GI().getTopWin()?.m_oInput.SetLen(Login4UserName.LongestNick);
        CharacterManage.GI().Close(call.Card);
    }

    static void Rename(AnswerCall call)
    {
        string name = call.Card.getInputS();
        // Each refusal leaves the card open, so that he can type another name.
        if (name.Length == 0) UIManage.GI().Refuse("新的名字不能为空。");
        else if (ManagePerson.GI().Find(name) != null || CharacterManage.GI().getDByName(name) != null) UIManage.GI().Refuse("该名字已经存在。");
        else
        {
            JiaZuMa.Rename(call.Name, name);
            CharacterManage.GI().Close(call.Card);
        }
    }
}
