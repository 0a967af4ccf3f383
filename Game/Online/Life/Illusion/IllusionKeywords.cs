/*
 * Carries out the answers a player can give in the illusion realm: giving up, a quiz, a gift of
 * stones, a box and practice. Requests made from a menu carry the place built by From, and success
 * ends in Pass, which closes the character windows and moves the player to a node. The quiz takes
 * a longer way: Quiz may ask about the cost, AskQuestion opens the question window, and Judge
 * sends the answer and moves on only if one was given and accepted. IsAskedFirst decides, per
 * asker and day, whether a question is free.
 */
namespace Varnok;

/// <summary>The words of the illusion realm above.</summary>
static class IllusionKeywords
{
    static readonly List<string> promises =
    [
        "灵石没落地，路让开了。耳朵边有个声音说：“记下了。明天送到你门口，只多不少。”",
        "灵石刚离手就没了影。路让开了，有人在你耳边打了个嗝：“明天一早，门口。”",
        "听见有人把灵石一颗一颗数完，路才让开：“放心，我比你还怕欠着。明天见。”",
    ];

    public static Keywords All { get; } = new()
    {
        Answers = new()
        {
            { "fs_幻境放弃", "goes on for an action point", call => call.AskFirst(
                "你确定要放弃么？这将会消耗1点行动力。\n这一关先放着，从边上绕过去，接着往里走。",
                () => IllusionMessages.GiveUp.Ask(From(call), done => Pass(done.to_id))) },
            { "fs_幻境答题", "whoever answers may pass", Quiz },
            { "fs_幻境给予", "gives a remnant soul some stones; it has a good memory", call => IllusionMessages.Give.Ask(From(call), done =>
            {
                Pass(done);
                ChatWindow.GI().Narrate(promises);
            }) },
            { "fs_幻境打开木箱", "opens a box", call => IllusionMessages.OpenBox.Ask(From(call), Pass) },
            { "fs_幻境时间修炼", "practises where time stands still", call => IllusionMessages.Practise.Ask(From(call), Pass) },
        },
        Effort = new() { ["fs_幻境放弃"] = 1 },
        InVain = new()
        {
            ["fs_幻境答题"] = card => IsAskedFirst(card.getMCA_OneD()?.id) || ManagePerson.GI().m_oPlayerPD.m_uXingDongLi >= 1 ? null : DungeonKeywords.Tired,
        },
    };

    /// <summary>The first question of a day is free.</summary>
    static bool IsAskedFirst(string? asker) => DoneToday.GI().Of(DoneToday.Question(asker)) == 0;

    /// <summary>
    /// Where the screen has no place, x and y are both 0; missing ids become empty strings, so the
    /// request holds no null there.
    /// </summary>
    static WS_FB_BaseInfo From(AnswerCall call)
    {
        var (x, y) = Session.Current.Screen.Place ?? default;
        return new() { p_id = $"{Manage.GI().m_uChapterPart}", f_id = call.Card.getMCA_OneD()?.id ?? "", to_id = call.Node.id ?? "", x = x, y = y };
    }

    /// <summary>
    /// Here f_id of the answer is the node to go to; giving up uses to_id instead.
    /// </summary>
    static void Pass(WS_HJ_GeiYuRC done) => Pass(done.f_id);

    static void Pass(string node)
    {
        CharacterManage.GI().RemoveAllCharacterWin();
        Manage.RunPosTo([node]);
    }

    static void Quiz(AnswerCall call)
    {
        // Built once, before any question, so the free and the paid way send the same place.
        var menu = From(call);
        void Ask() => IllusionMessages.Quiz.Ask(menu, AskQuestion);
        if (IsAskedFirst(menu.f_id)) Ask();
        else call.AskFirst("今天在这儿答过一回了。再答一题，要花1点行动力。", Ask);
    }

    static void AskQuestion(WS_HJ_DaTiRC question)
    {
        // The menu is cleared away before the question window opens; that window then hands the
        // answer to Judge.
        CharacterManage.GI().RemoveAllCharacterWin();
        Session.Current.Stage.Add(new DaTiWin("", question) { m_oFromGo = Session.Current.Screen as Window, Answered = Judge });
    }

    /// <summary>
    /// An empty answer means that the time ran out. It is handled in the first callback too, so
    /// each step there tests the length, and only a given answer leads on through Pass.
    /// </summary>
    static void Judge(string answer, WS_HJ_DaTiRC question)
    {
        // Taken before the request, while the points are still those the player had when he fell
        // silent. With 5 points it is 1, with 0.4 it is 0.4; at 0 the words about the cost are
        // left out.
        string left = G_Fun.Told(Math.Min(1, ManagePerson.GI().m_oPlayerPD.m_uXingDongLi)); // silence takes no more than there is
        IllusionMessages.Answer.Ask(new() { p_id = question.p_id, f_id = question.f_id, x = question.x, y = question.y, answer = answer }, right =>
        {
            Close();
            UIManage.GI().ShowCenterText(answer.Length > 0 ? "回答正确。" : "回答错误");
            ChatWindow.GI().Narrate(answer.Length > 0 ? "你答对了。" : $"你想得太久，一句也没答上来{(left == "0" ? "" : $"，白站掉{left}点行动力")}。");
            if (answer.Length > 0) Pass(right);
        }, _ =>
        {
            Close();
            // Looked up by the question's id to tell a wrong answer from a right one that came too
            // late, as both end in this callback.
            string right = DaTiManage.GI().getDByID(question.dt_id).Right;
            // A game that nobody sees stands still, and its server waits no longer.
            ChatWindow.GI().Narrate((answer == right ? $"“{right}”没错，只是这一问已经过去了。" : $"你答错了，该是“{right}”。")
                + (IsAskedFirst(question.f_id) ? "今天还没答过，再答一题，不花行动力。" : "再答一题，要花1点行动力。")); // midnight may have passed
        });
    }

    static void Close() => Session.Current.Stage.Find<DaTiWin>()?.Remove();
}
