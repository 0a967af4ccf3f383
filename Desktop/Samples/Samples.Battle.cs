/*
 * Starts fights and runs them to a chosen moment. Trial begins an ordinary one, while the entries
 * of Fights go through FightUntil, which sets up FiveAgainstFive and steps it until a condition
 * holds. GrowUp and Teach make the fighters ready first. Fights and their windows are reached
 * through the managers' current instance, so one fight has to be closed before the next begins.
 */
namespace Varnok.Desktop;

// Fights: the one that --battle begins, and five against five at moments that are hard to meet.
static partial class Samples
{
    const int FighterAge = 30, Learned = 30_000;

    /// <summary>A grown player with his arts and his blade meets two strangers.</summary>
    public static void Trial()
    {
        GrowUp();
        Manage.GI().ShowBattle(null, "战斗", "", "", "", isFastBattle: false);
    }

    static void GrowUp()
    {
        LiveTo(FighterAge);
        var player = Main.getPD();
        Teach(player, "青钢剑");
        // The first art in the list that is a spell and costs mana; First throws if there is none.
        player.learnNewWG(true, ManageWuGong.GI().getRunWGList().First(art => art is { isMoFaAction: true, m_uSubMp: > 0 }).m_sName, 1, isAddBag: true, ForceIdx: true);
        (player.m_uPD_NowHP, player.m_uPD_NowMP) = (-1, -1);
    }

    static void Teach(M_PData person, string weapon)
    {
        (person.m_uXiuZhenExp, person.m_uBodyExp) = (Learned, Learned);
        // The experience is set before this call, so that the learning goes by the new values.
        VK_Game.GI().NPC_LearnWG(person);
        // An empty weapon name means that the arts are taught and the equipment is left alone.
        if (weapon.Length == 0) return;
        person.addGoods4Bag(weapon, 1);
        Calculate.EquipBest(person);
    }

    /// <summary>The player with four of his sect against five of the wild.</summary>
    static MB_InitAction FiveAgainstFive()
    {
        GrowUp();
        var record = new MB_RecData { sRecBattleName = "Sample", bIsBattleHaveView = true, bIsLoadRecData = false, m_sFengShui = "火" };
        // The four grown people with the most body experience, without the player. ToArray fixes
        // the choice: Teach changes that experience, and a query left open would sort again by the
        // changed values.
        var people = Main.getSD().m_dicPD.Values.Where(person => !person.m_bIsPlayer && person.m_uAge >= VK_Game.AdultAge)
            .OrderByDescending(person => person.m_uBodyExp).Take(4).ToArray();
        // The third weapon is empty, so the third person is taught without being given one.
        foreach (var (person, weapon) in people.Zip(new[] { "记仇刀", "云根剑", "", "船家篙" })) Teach(person, weapon);
        // The player is placed second, behind the strongest of the four, and the other three
        // follow.
        foreach (var person in people.Take(1).Append(Main.getPD()).Concat(people.Skip(1)))
            Lineup.Add(record, person, isLeft: true);
        // The strangers are drawn by the player's strength, so this has to come after GrowUp.
        foreach (var being in Strangers.GI().Draw(MB_InitAction.Slots, Calculate.getFT(Main.getPD()), ""))
            Lineup.Add(record, being, isLeft: false);
        ManagerBattle.GI().Begin(record);
        Session.Current.Stage.Step();
        return ManagerBattle.GI().getFirstIA()!;
    }

    static void EndFight()
    {
        if (ManagerBattle.GI().getFirstIA() is not { } fight) return;
        fight.Finish();
        ManagerBattle.GI().BattleEndClick();
    }

    /// <summary>Fights until the moment has come, and again if a fight ended without it.</summary>
    static void FightUntil(Func<MB_InitAction, bool> isTime)
    {
        const int MostFights = 20;
        for (int i = 0; i < MostFights; i++)
        {
            var fight = FiveAgainstFive();
            // Turns are decided in the loop below, which can thus look at the fight before each
            // decision.
            fight.IsAutomatic = false;
            while (!isTime(fight) && !fight.IsOver)
            {
                Session.Current.Stage.Step();
                // The condition is asked again because the step may have brought the moment about;
                // that turn must then stay undecided.
                if (fight.Turn is { } turn && !isTime(fight)) turn.DecideAlone();
            }
            // Asked once more, as a fight can end in the very step that brings the moment.
            if (isTime(fight)) return;
            Close();
        }
        throw new InvalidOperationException("The moment never came.");
    }

    /// <summary>After a while the other side has had enough.</summary>
    static void End(bool isWon)
    {
        // More than one winner must still stand, and more than eight steps have passed, before the
        // losers are struck down.
        FightUntil(fight => fight.StepsDone > 8 && fight.getRoles(isWon, true).Count > 1);
        var fight = ManagerBattle.GI().getFirstIA()!;
        foreach (var loser in fight.getRoles(!isWon, true)) loser.getD().SetHP(0);
        // The end of the fight is played out over these steps.
        for (int i = 0; i < 260; i++) Session.Current.Stage.Step();
    }

    /// <summary>A fight is seen at the very moment that its name promises.</summary>
    public static bool IsMoment(string? name) => name != null && Fights.ContainsKey(name);

    static readonly Dictionary<string, Action> Fights = new()
    {
        ["Battle"] = () => FightUntil(fight => fight.Turn != null),
        ["BattleTarget"] = () => { FightUntil(fight => fight.Turn != null); PlayerControl.GI()!.dicBtns[^1].Click(); for (int i = 0; i < 10; i++) Session.Current.Stage.Step(); },
        ["BattleSpell"] = () => FightUntil(_ => BattleWin.GI()!.Effects.OfType<MoFaShow>().Any(spell => spell.Seconds > 0.73f && spell.From.IsLeft != spell.On.IsLeft)),
        ["BattleCircle"] = () =>
        {
            FightUntil(fight => fight.Turn is { Technique.isBR_BaoJi: true });
            var battle = BattleWin.GI()!;
            // The first target is chosen for the waiting technique, and the steps that follow
            // carry the circle part of the way.
            battle.Panel.SelRoleV(battle.Of(battle.Fight!.Turn!.Targets[0]));
            for (int i = 0; i < 44; i++) Session.Current.Stage.Step();
        },
        ["BattleLogWin"] = () => { FightUntil(fight => fight.StepsDone > 16 && fight.Turn != null); BattleWin.GI()!.m_oLog.Click(); },
        ["BattleWon"] = () => End(isWon: true),
        ["BattleLost"] = () => End(isWon: false),
    };
}
