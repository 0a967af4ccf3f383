namespace Varnok.Tests;

// How a test plays: it walks to people, taps them and answers, like a finger.
public abstract partial class StoryFixture
{
    /// <summary>Wakes up on a day of a chapter.</summary>
    protected void WakeUpOn(int day)
    {
        var date = TimeManage.NumToTD(day);
        Action4Priority.GI().DayEnd();
        TimeManage.GI().SetTime(date.m_uY, date.m_uM, date.m_uD);
        Manage.GI().UpdateChapter(isFlush: true);
        ManageSave.GI().DayStart();
        TimeManage.GI().DayStart();
        Session.Stage.Settle();
    }

    protected void Enter(int chapter, int part)
    {
        Manage.GI().m_uNowChapter = chapter;
        Manage.GI().SetNowC_Part(new() { toPart = part });
        Session.Stage.Settle();
    }

    /// <summary>Goes to somebody of this part, turns to him and gives these answers, one after the other.</summary>
    protected void Meet(string name, params string[] answers)
    {
        var place = Map.getDicC_D().First(place => place.Value.Exists(person => person.name == name)).Key;
        Map.goToPos(ExploreManage.getVecFromS(place), isCheckMoveTo: false, isAni: false, isCheckStop: false);
        Tap(name);
        Answer(answers);
    }

    protected void Tap(string name)
    {
        Map.m_ListNPCBtn.Single(person => person.Name == name).Click();
        Session.Stage.Settle();
    }

    protected void Answer(params string[] answers)
    {
        foreach (string answer in answers)
        {
            Session.Cards.getTopWin()!.Buttons.Single(button => button.Text == answer).Click();
            Session.Stage.Settle();
            Listen();
        }
    }

    /// <summary>What the last answer or fight was followed by.</summary>
    protected string Heard { get; set; } = "";

    /// <summary>Reads what was caused, and taps it away.</summary>
    protected void Listen()
    {
        while (Session.Cards.getTopWin() is { IsReply: true } reply)
        {
            Heard = UI_Fun.StripMarkup(reply.m_oLabel.Text);
            reply.Back();
            Session.Stage.Settle();
        }
    }

    /// <summary>Fights the open battle to its end without a hand in it.</summary>
    protected bool Fight()
    {
        var fight = ManagerBattle.GI().getFirstIA()!;
        fight.IsAutomatic = true;
        fight.Finish();
        bool isWon = fight.getRecData().isLeftWin;
        ManagerBattle.GI().BattleEndClick();
        Session.Stage.Settle();
        Listen();
        return isWon;
    }

    protected static void MakeStrong(string name)
    {
        const int plenty = 60000;
        var person = ManagePerson.GI().getPDByName(name)!;
        (person.BodyExp, person.XiuZhenExp) = (plenty, plenty);
    }

    /// <summary>What was told today.</summary>
    protected static string[] Log
    {
        get
        {
            var kept = ManageSave.GI().getSaveData().m_oListAddText;
            return [.. kept.Skip(kept.FindLastIndex(line => LogLine.Read(line).Kind == LineKind.Year) + 1).Select(UI_Fun.StripMarkup)];
        }
    }

    protected static bool Remembers(string what) => ManageCharacterAction.IsMarked("副本_" + what);
}
