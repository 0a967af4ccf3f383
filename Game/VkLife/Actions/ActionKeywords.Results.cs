/*
 * Applies one result line to the persons and the save. ResultOf turns a bare word into a handler:
 * an entry of the table wins, then the form "[事件-X]" leads to RecordEvent, then a name known to
 * ManageExplains leads to ChangeBag, and anything else gives null. The handler runs on a
 * ResultLine, which carries the two persons, the one affected, a signed amount and the save.
 * Handlers write straight to that state, so a line applied later works on what an earlier one
 * left.
 */
namespace Varnok;

public static partial class ActionKeywords
{
    /// <summary>
    /// Words of r_name that change something. "[事件-X]" records event X; any other word names an item.
    /// "Person" is the receiver, or the initiator with r_isFrom.
    /// </summary>
    public static KeywordTable<Action<ResultLine>> Results { get; } = new()
    {
        { "灵石", "stones for the person, or from the person when below 0", ChangeBag },
        { "魅力", "charm", line => Rules.AddOne("魅力", line.Amount, line.Person) },
        { "修真资质", "cultivation aptitude", AddAttribute },
        { "炼体资质", "body aptitude", AddAttribute },
        { "炼金资质", "alchemy aptitude", AddAttribute },
        { "金属性资质", "metal aptitude", AddElement },
        { "木属性资质", "wood aptitude", AddElement },
        { "水属性资质", "water aptitude", AddElement },
        { "火属性资质", "fire aptitude", AddElement },
        { "土属性资质", "earth aptitude", AddElement },
        { "修真经验", "cultivation experience, up to the next tribulation",
            line => AddExperience(line, (person, amount) => person.AddXiuZhenExp(amount), person => person.m_uXiuZhenExp) },
        { "炼体经验", "body experience, up to the next tribulation",
            line => AddExperience(line, (person, amount) => person.AddBodyExp(amount), person => person.m_uBodyExp) },
        { "心情", "mood", AddAttribute },
        { "好友度", "how much the two like each other", line => Engine.AddF(line.Initiator, line.Receiver, line.Amount, line.Save) },
        { "关系", "the same as 好友度", line => Engine.AddF(line.Initiator, line.Receiver, line.Amount, line.Save) },
        { "[相识]", "the two get acquainted", line => Relate(line, "相识") },
        { "[宿敌]", "the two become sworn enemies", line => Relate(line, "宿敌") },
        { "[夫妻]", "the two marry", line => Relate(line, "夫妻") },
        { "[收徒]", "a child of the place becomes the person's pupil", line => Rules.TakePupil(line.Person, line.Save) },
        { "[断交]", "the two forget each other", line =>
            {
                // The one who isn't the player, whichever side began it.
                var other = line.Initiator.m_bIsPlayer ? line.Receiver : line.Initiator;
                VK_Game.ForgetPupil(other, line.Save);
                Engine.RemoveRel(line.Initiator, line.Receiver);
                LifeSum.Part(line.Save, other.getName());
            } },
        { "[和离]", "the two are no longer married, and remain what they were to each other", line =>
            Engine.Divorce(line.Initiator, line.Receiver, line.Save) },
        { "[追求者]", "the receiver courts the person", line =>
            {
                // The name is kept on the person who is courted, where the limit "[没有追求者]" looks
                // for it; a later suitor replaces an earlier one.
                if (Romance.IsAllowed(line.Person, line.Receiver))
                    line.Person.m_oRelation_D.m_sZhuiQiu = line.Receiver.getName();
            } },
        { "[渡劫]", "the initiator has passed the tribulation and may grow further", line =>
            line.Initiator.m_uJJ_Idx += XiuLianJingJie.BetweenThunders },
        { "[高升]", "the person takes the next place in the sect, where there is one", line =>
            line.Person.m_oJob = VK_Job.GI().Row(line.Person.m_oJob)?.up_next ?? line.Person.m_oJob },
        { "[贬降]", "the person falls back to the place before, where there is one", line =>
            line.Person.m_oJob = VK_Job.GI().m_oData.data.Values.FirstOrDefault(job => job.up_next == line.Person.m_oJob)?.name ?? line.Person.m_oJob },
        { "[恢复]", "all wounds are healed", line => line.Person.flushHPMP() },
        { "[受伤]", "a third of HP and MP is lost", Wound },
        { "[拍卖会]", "the auction opens with new offers", line => MainBaseWin.GI()?.FlushPM() },
        { "[人物死亡]", "the person dies", Die },
        { "[游戏结束]", "the life ends", line => line.Save.isGameEnd = true },
    };

    /// <summary>What a name of r_name does when it is applied; null when nobody knows it.</summary>
    internal static Action<ResultLine>? ResultOf(string baseName) =>
        Results.Find(baseName)
        ?? (EventOf(baseName) != null ? RecordEvent
            : ManageExplains.GI().getExplainByName(baseName) != null ? ChangeBag : null);

    /// <summary>
    /// The kind is stored as the relation's text, and the limits compare with the same words, so a
    /// changed spelling here would make tags such as "[只是相识]" or "[非宿敌]" judge wrongly.
    /// </summary>
    static void Relate(ResultLine line, string kind) =>
        Engine.SetRelation(line.Initiator, line.Receiver, kind, line.Save);

    /// <summary>
    /// The word of the table is itself the attribute's name, so a key can't be renamed without the
    /// attribute.
    /// </summary>
    static void AddAttribute(ResultLine line) => Rules.AddOne(line.BaseName, line.Amount, line.Person);

    /// <summary>
    /// Element words are first translated by getWH_Pre; a new element word needs a translation
    /// there, because null isn't handled here.
    /// </summary>
    static void AddElement(ResultLine line) => Rules.AddOne(Rules.getWH_Pre(line.BaseName)!, line.Amount, line.Person);

    /// <summary>
    /// Serves the stones and, through ResultOf, any item that ManageExplains knows.
    /// </summary>
    static void ChangeBag(ResultLine line)
    {
        // The sign picks the direction: 3 adds three, -3 takes three away. The level comes from
        // the full name, so "丹+2" goes in at level 3 and a name without "+" at level 1.
        if (line.Amount > 0) line.Person.addGoods4Bag(line.Name, line.Amount, lv: LevelOf(line.Name));
        else line.Person.subGoods4Bags(line.Name, -line.Amount);
        G_Fun.Print($"{line.Person.getName()}获得了{line.Amount}个{line.BaseName}");
    }

    /// <summary>"丹+2" is of level 3.</summary>
    static int LevelOf(string item) =>
        item.IndexOf('+') is >= 0 and var mark ? G_Fun.String2Int(item[(mark + 1)..]) + 1 : 1;

    /// <summary>
    /// Reached only through ResultOf, which has already found that EventOf gives a key for this
    /// word; that is why null isn't expected here.
    /// </summary>
    static void RecordEvent(ResultLine line)
    {
        // "[事件-X]" is stored under "[X]", the same key that the event limits ask for.
        var key = EventOf(line.BaseName)!;
        var other = line.Initiator.m_bIsPlayer ? line.Receiver : line.Initiator;
        // TryAdd keeps the first record: when the event happens again, its year and companion stay
        // those of the first time. The companion is empty only when the player is on both sides.
        line.Save.m_dicEvent.TryAdd(key, new SaveDataEvent(key, "默认", line.IsPassDel) { year = line.Save.m_uYear, with = other.m_bIsPlayer ? "" : other.getName() });
    }

    // A cap stops growth; it takes nothing away from somebody who is above it already. Others came into the world that way,
    // with tribulations behind them that nobody counted: they grow to the end of their present realm.
    static void AddExperience(ResultLine line, Action<M_PData, double> add, Func<M_PData, double> read)
    {
        var person = line.Person;
        // Both are read before anything is added, as the limit and the message below depend on the
        // value from before.
        var (now, cap) = (read(person), XiuLianJingJie.GI().getCanToJJ(person.m_uJJ_Idx).to);
        if (!person.m_bIsPlayer && now > cap) cap = Math.Max(cap, XiuLianJingJie.GI().EndOfRealm(now));
        // With 90 of 100, a gain of 30 adds only 10, and a loss of 200 takes only 90, down to
        // zero. A player at 120 of 100 gains nothing, since the room left is held at 0; without
        // that, the room of -20 would turn a gain into a loss.
        add(person, Math.Clamp(line.Amount, -now, Math.Max(0, cap - now)));
        // True only for the line that carries the player from below the cap onto it; the next one
        // starts at the cap and stays silent.
        if (person.m_bIsPlayer && now < cap && read(person) == cap) // said once; the seal beside the realm stays
            UIManage.GI().Refuse($"{line.BaseName}已到上限，{(XiuLianJingJie.GI().IsLast(person) ? "再往上没有路了" : "需渡劫才可提升")}");
    }

    /// <summary>
    /// A wound never kills: both values stop at 1. With a maximum of 300, 250 HP become 150, and 80
    /// HP become 1.
    /// </summary>
    static void Wound(ResultLine line)
    {
        // Current and maximum values come from the fighter built from the person, while the result
        // is written back to the person.
        var fighter = Calculate.getBRD_ByPData(line.Person, true);
        line.Person.m_uPD_NowHP = Math.Max(1, fighter.hp - fighter.max_hp / 3);
        line.Person.m_uPD_NowMP = Math.Max(1, fighter.mp - fighter.max_mp / 3);
    }

    static void Die(ResultLine line)
    {
        // The player's death is the end of the life: nobody could go on without a player in the world.
        if (line.Person.m_bIsPlayer) line.Save.isGameEnd = true;
        else
        {
            LifeSum.Mourn(line.Save, line.Person);
            // The save keys its persons by name; once removed, lookups through m_dicPD no longer
            // find this one.
            line.Save.m_dicPD.Remove(line.Person.getName());
        }
        // Done for the player's death too, and only for the two persons of this line.
        Engine.RemoveRel(line.Initiator, line.Receiver);
    }
}
