using System.Globalization;

namespace Varnok.Server;

/// <summary>Masters and pupils find each other by a code on a slip of paper, and may become friends.</summary>
sealed class Friends
{
    const int Page = 10, MostGifts = 5, GiftOfStones = 3, ReadyAt = 3, ThanksOfStones = 20;
    const string Luck = LifeEncounters.Luck, Books = "赠书 ", Welcomed = "拜师 ", Parted = "断交 ", Left = "走开 ";

    const string HousesMet = "你们两家已经有人认得了。";

    readonly Rules rules;

    public Friends(Rules rules, Answers answers)
    {
        this.rules = rules;
        answers.On(FriendMessages.Guide, Guide);
        answers.On(FriendMessages.Friends, List);
        answers.On(FriendMessages.Part, Part);
        answers.On(FriendMessages.Give, Give);
    }

    Database Data => rules.Data;

    /// <summary>The friend whom somebody means by an account's number.</summary>
    public int? Find(Character who, int account) =>
        Data.Number(
            $"SELECT other FROM friend JOIN character ON character.id = other WHERE c = {who.Id} AND account = {account}") is > 0 and var id
            ? id
            : null;

    /// <summary>Lines of friends that he has not read.</summary>
    public int Unread(Character who) =>
        Data.All($"SELECT other, read FROM friend WHERE c = {who.Id}", row => (Other: row.GetInt32(0), Read: row.GetInt32(1)))
            .Sum(friend => Unread(who, friend.Other, friend.Read));

    public void HasRead(Character who, int account, int line)
    {
        if (Find(who, account) is { } friend)
            Data.Change($"UPDATE friend SET read = {line} WHERE c = {who.Id} AND other = {friend} AND read < {line}");
    }

    /// <summary>His friends who play just now, in the same world.</summary>
    public IEnumerable<Character> Around(Character who) =>
        from id in Data.All($"SELECT other FROM friend WHERE c = {who.Id}", row => row.GetInt32(0))
        let friend = rules.Characters.Here(id)
        where friend?.World == who.World
        select friend;

    /// <summary>All his friends hear it; whoever isn't here reads it when he comes back.</summary>
    /// <param name="call">The call in which it happened.</param>
    /// <param name="who">Whose friends.</param>
    /// <param name="news">What they read.</param>
    /// <param name="informed">One who hears it otherwise.</param>
    public void Tell(Call call, Character who, string news, int informed = 0)
    {
        foreach (int id in Data.All($"SELECT other FROM friend WHERE c = {who.Id} AND other <> {informed}", row => row.GetInt32(0)))
            if (rules.Characters.Find(id) is { } friend) rules.Chat.Inform(call, friend, news);
    }

    /// <summary>
    /// Whoever writes somebody's invitation down is his friend, and both hear of it, at once or when they come back; a master stays a master. Answers whether it is news.
    /// </summary>
    public bool Befriend(Call call, Character one, Character other)
    {
        if (KnowAnother(one, other)) return false;
        int now = rules.Clock.Now;
        if (Data.Change($"""
            INSERT OR IGNORE INTO friend (c, other, master, done, since)
            VALUES ({one.Id}, {other.Id}, 0, 1, {now}), ({other.Id}, {one.Id}, 0, 1, {now})
            """) == 0) return false;
        MakeUp(one, other.Account);
        foreach (var (who, friend) in new[] { (one, other), (other, one) })
        {
            string news = rules.Words.News(rules.Limits.Ever(who, Parted + friend.Account) > 0 ? "和好" : "结友", friend.Name);
            if (rules.Find(who.Account) == null) rules.Chat.Note(call, who, news);
            else call.Tell(who.Account, TextMessages.Said, new() { text = ReadsLetters(who) ? news : rules.Words.News("结友-在外", friend.Name) });
            call.After(() => rules.Find(who.Account)?.News.Add(ChatMode.ShiTu, now));
        }
        return true;
    }

    /// <summary>Whoever has parted from somebody isn't won back with a slip that he once wrote: he has to take the step himself.</summary>
    public void CheckParted(Character writer, Character other)
    {
        if (rules.Limits.Ever(other, Left + writer.Account) > 0) throw new Refused($"{other.Name}和你断了交。想和好，得等{other.Person.They}来写你的码。");
    }

    /// <summary>He has parted from somebody, and would be his friend again.</summary>
    public void MakeUp(Character one, int other)
    {
        if (rules.Limits.Ever(one, Left + other) is > 0 and var times) rules.Limits.UseUp(one, Left + other, -times);
    }

    /// <summary>He is at home, where letters lie. In the other realm and on the summit he would look for them in vain.</summary>
    bool ReadsLetters(Character who) => rules.Find(who.Account) is { } player && player.Half != rules.OtherRealm;

    /// <summary>Somebody has got a letter where he can't read it. He hears of it, and not of every other one that follows soon.</summary>
    public void CallHome(Call call, Character writer, int account)
    {
        const int soon = 60 * 60;
        if (rules.Find(account)?.Half != rules.OtherRealm || Find(writer, account) is not { } reader) return;
        if (Data.Number($"""
            SELECT count(*) FROM line WHERE channel = {(int)ChatMode.ShiTu} AND scope = {Chat.Between(writer.Id, reader)} AND account = {writer.Account}
              AND t > {rules.Clock.Now - soon} AND id > (SELECT read FROM friend WHERE c = {reader} AND other = {writer.Id})
            """) == 1)
            call.Tell(account, TextMessages.Said, new() { text = rules.Words.News("来信-在外", writer.Name) });
    }

    /// <summary>Why an invitation makes no friends of these two.</summary>
    public Refused HaveMet(Character one, Character other) => Find(one, other.Account) == other.Id ? rules.Words.No("早认得") : new(HousesMet);

    /// <summary>One of them knows somebody else of the other's house. Letters name the house: nobody could tell those two apart.</summary>
    bool KnowAnother(Character one, Character other) => Data.Number($"""
        SELECT count(*) FROM friend JOIN character ON character.id = other
        WHERE (c = {one.Id} AND account = {other.Account} AND other <> {other.Id}) OR (c = {other.Id} AND account = {one.Account} AND other <> {one.Id})
        """) > 0;

    /// <summary>
    /// Somebody lives on as another one: those whom he knew know that one now, with all their letters. His master has nothing left
    /// to teach.
    /// </summary>
    public void ComeAlong(Character from, Character to)
    {
        foreach (var (friend, isPupil) in Data.All($"SELECT other, master FROM friend WHERE c = {from.Id}", row => (row.GetInt32(0), row.GetInt32(1))))
        {
            if (Data.Change($"UPDATE OR IGNORE friend SET c = {to.Id}, done = max(done, {isPupil}) WHERE c = {from.Id} AND other = {friend}") == 0) continue;
            Data.Change($"UPDATE friend SET other = {to.Id}, done = max(done, {isPupil}) WHERE c = {friend} AND other = {from.Id}");
            Data.Change(
                $"UPDATE line SET scope = {Chat.Between(to.Id, friend)} WHERE channel = {(int)ChatMode.ShiTu} AND scope = {Chat.Between(from.Id, friend)}");
        }
    }

    /// <summary>Somebody has reached a new realm: his friends hear of it, and his master is proud, and at last lets him go.</summary>
    public void HasGrown(Call call, Character pupil, int realm)
    {
        int id = Data.Number($"SELECT other FROM friend WHERE c = {pupil.Id} AND master = 1 AND done = 0");
        Tell(call, pupil, rules.Words.News("好友破境", pupil.Name), informed: id);
        if (id == 0 || rules.Characters.Find(id) is not { } master) return;
        call.Give(master, Character.Stones, ThanksOfStones, isSaidElsewhere: true);
        bool isReady = realm >= ReadyAt;
        rules.Chat.Inform(call, master, rules.Words.News(isReady ? "出师" : "谢师", pupil.Name, ThanksOfStones));
        if (!isReady) return;
        Data.Change($"UPDATE friend SET done = 1 WHERE (c = {pupil.Id} AND other = {id}) OR (c = {id} AND other = {pupil.Id})");
        rules.Chat.Inform(call, pupil, rules.Words.News("学成", master.Name));
    }

    int Unread(Character who, int friend, int read) =>
        Data.Number(
            $"SELECT count(*) FROM line WHERE channel = {(int)ChatMode.ShiTu} AND scope = {Chat.Between(who.Id, friend)} AND id > {read} AND account <> {who.Account}");

    WS_FR_JieYinMaRC Guide(Call call, WS_FR_JieYinMaC ask)
    {
        var me = call.Me;
        if (me.Kind != SaveDataE.YueKa_FS) throw new Refused(LifeRoom.OnlyAbove); // whoever is out in the other realm may be another one tomorrow
        if (ask.isGet) return new() { isGet = true, jym = CodeOf(me), nick = me.Name };
        string code = (ask.jym ?? "").Trim().ToUpper(CultureInfo.InvariantCulture);
        var master = rules.Characters.Find(Data.Number($"SELECT c FROM guide WHERE code = {code}"))
            ?? throw new Refused(rules.Words.接引码["错码"]);
        if (master.Account == me.Account) throw new Refused(rules.Words.接引码["拜自己"]);
        if (!MayLearnFrom(me, master)) throw new Refused(HasMaster(me) ? "你已经有师父了。"
            : IsCircle(me, master) ? $"论起来，{master.Person.They}是你门下的。"
            : $"{master.Person.They}会的都教给你了。想学新的，换个人拜。");
        if (KnowAnother(me, master)) throw new Refused(HousesMet);
        CheckParted(me, master);
        string welcome = $"{Welcomed}{master.Account}";
        int luck = rules.Limits.Ever(me, welcome) == 0 ? GiftOfStones : 0; // whoever comes back to him knows the house
        if (!ask.isPre)
        {
            Data.Change($"""
                INSERT INTO friend (c, other, master, since)
                VALUES ({me.Id}, {master.Id}, 1, {rules.Clock.Now}), ({master.Id}, {me.Id}, 0, {rules.Clock.Now})
                ON CONFLICT (c, other) DO UPDATE SET master = excluded.master, done = 0
                """);
            MakeUp(me, master.Account);
            if (luck > 0) call.Give(me, Luck, luck);
            rules.Limits.UseUp(me, welcome);
            rules.Chat.Enclose(call, me, master, rules.Words.News("拜帖"));
            if (ReadsLetters(master)) call.Tell(master.Account, TextMessages.Said, new() { text = rules.Words.News("收徒", me.Name) });
        }
        return new() { isPre = ask.isPre, jym = code, nick = master.Name, luck = luck };
    }

    /// <summary>One master at a time, and none of them twice.</summary>
    public bool MayLearnFrom(Character me, Character master) => !(HasMaster(me)
        || Data.Number($"SELECT count(*) FROM friend WHERE c = {me.Id} AND other = {master.Id} AND master = 1") > 0
        || IsCircle(me, master));

    /// <summary>Nobody becomes the pupil of his pupil's pupil.</summary>
    bool IsCircle(Character pupil, Character master) => Data.Number($"""
        WITH RECURSIVE above(id) AS (VALUES ({master.Id}) UNION SELECT other FROM friend JOIN above ON c = above.id WHERE master = 1)
        SELECT count(*) FROM above WHERE id = {pupil.Id}
        """) > 0;

    /// <summary>Whoever has learned all that his master knew is free to learn from somebody else.</summary>
    public bool HasMaster(Character who) =>
        Data.Number($"SELECT count(*) FROM friend WHERE c = {who.Id} AND master = 1 AND done = 0") > 0;

    /// <summary>The slip that a master has written.</summary>
    public string? SlipOf(Character master) => Data.First($"SELECT code FROM guide WHERE c = {master.Id}", row => row.GetString(0));

    string CodeOf(Character who)
    {
        string? Known() => Data.First($"SELECT code FROM guide WHERE c = {who.Id}", row => row.GetString(0));
        while (Known() == null) Data.Change($"INSERT OR IGNORE INTO guide (c, code) VALUES ({who.Id}, {Bindings.NewCode(FriendMessages.SlipLength)})");
        return Known()!;
    }

    WS_FR_GetListRC List(Call call, WS_FR_GetListC ask)
    {
        var me = call.Me;
        int page = Math.Max(1, ask.page);
        if (ask.isAgain) page = Math.Clamp((Data.Number($"SELECT count(*) FROM friend WHERE c = {me.Id}") + Page - 1) / Page, 1, page);
        call.Player.News.Reads(ChatMode.ShiTu, rules.Clock.Now);
        var friends = Data.All($"""
            SELECT other, account, name, master, done, read, max(since, coalesce((SELECT t FROM line WHERE channel = {(int)ChatMode.ShiTu}
              AND scope = min(c, other) || '-' || max(c, other) ORDER BY line.id DESC LIMIT 1), 0)) AS last
            FROM friend JOIN character ON character.id = other WHERE c = {me.Id} ORDER BY last DESC, other
            LIMIT {Page} OFFSET {(page - 1) * Page}
            """, row => (Id: row.GetInt32(0), Read: row.GetInt32(5), One: new WS_FR_GetListRC_One
        {
            nick = row.GetString(2),
            msgC = new() { id = row.GetInt32(1), isShiFu = row.GetInt32(3) == 1, isChuShi = row.GetInt32(4) == 1, lastT = row.GetInt32(6) },
        }));
        if (page > 1 && friends.Count == 0) throw new Refused("后面没有人了。");
        foreach (var friend in friends) friend.One.msgC.unReadNum = Unread(me, friend.Id, friend.Read);
        return new() { page = page, list = friends.ConvertAll(friend => friend.One) };
    }

    WS_NormalRC Part(Call call, WS_FR_DuanJiaoC ask)
    {
        var me = call.Me;
        int friend = Find(me, ask.id) ?? throw rules.Words.No("信折回来");
        call.Pay(me, FriendMessages.PriceOfParting);
        var other = rules.Characters.Find(friend);
        if (other != null)
            foreach (var (giver, reader) in new[] { (me, other), (other, me) }) rules.Limits.UseUp(giver, Books + reader.Account, BooksGiven(giver.Id, reader.Id));
        Data.Change($"DELETE FROM friend WHERE (c = {me.Id} AND other = {friend}) OR (c = {friend} AND other = {me.Id})");
        Data.Change($"DELETE FROM line WHERE channel = {(int)ChatMode.ShiTu} AND scope = {Chat.Between(me.Id, friend)}");
        if (other != null)
        {
            rules.Limits.UseUp(me, Parted + other.Account);
            rules.Limits.UseUp(other, Parted + me.Account);
            rules.Limits.UseUp(me, Left + other.Account);
            call.Tell(me.Account, TextMessages.Said, new() { text = rules.Words.News("断交了", other.Name) });
            rules.Chat.Inform(call, other, rules.Words.News("断交", me.Name));
        }
        call.After(() => rules.Here.FirstOrDefault(player => player.Character == friend)?.News.Add(ChatMode.ShiTu, rules.Clock.Now));
        return new();
    }

    /// <summary>Since the two know each other. Whoever parts and comes back has given what he gave before, too.</summary>
    int BooksGiven(int from, int to) => Data.Number($"SELECT gifts FROM friend WHERE c = {from} AND other = {to}");

    /// <summary>The accounts of those who have had all the books that he may give them.</summary>
    public List<int> GivenAllBooks(Character who) => Data.All($"""
        SELECT account FROM friend JOIN character ON character.id = other
        WHERE friend.c = {who.Id} AND gifts + ifnull((SELECT n FROM daily WHERE daily.c = {who.Id} AND day = 0 AND key = {Books} || account), 0) >= {MostGifts}
        """, row => row.GetInt32(0));

    /// <summary>
    /// Friends hand each other books of arts that aren't too high, a few in all; and once a day something of what may be
    /// traded.
    /// </summary>
    WS_NormalRC Give(Call call, WS_FR_GeiYuC ask)
    {
        var me = call.Me;
        int id = Find(me, ask.o_id) ?? throw rules.Words.No("信折回来");
        string name = ask.n ?? "";
        if (rules.Runs.Own(me, name) < 1 || me.Person.m_dicGoodsNum.GetValueOrDefault(name) is not { } goods) throw new Refused(Refusal.NotOwned);
        var friend = rules.Characters.Find(id)!;
        if (ChatWinMaFS.IsSmallGift(goods))
        {
            string gift = DoneToday.GiftTo(friend.Account);
            if (rules.Limits.Today(me, gift) > 0) throw rules.Words.No("送过了");
            rules.Limits.Use(me, gift);
        }
        else
        {
            if (!ChatWinMaFS.IsBook(goods)) throw new Refused("这件东西不能送人。");
            if (GivenAllBooks(me).Contains(friend.Account)) throw new Refused(FriendMessages.MostBooks);
            Data.Change($"UPDATE friend SET gifts = gifts + 1 WHERE c = {me.Id} AND other = {id}");
            rules.Limits.Renew(me.Id);
        }
        rules.Limits.Tell(call, me);
        call.Give(me, name, -1);
        call.Change(friend, person => person.addGoods4Bag(name, 1, goods.lv), isSaidElsewhere: true); // else it would lie among the loot of his fight
        rules.Chat.Enclose(call, me, friend, rules.Words.News("附礼", name));
        if (call.IsPlayed(friend)) call.Tell(friend.Account, TextMessages.Said, new() { text = rules.Words.News("收礼", me.Name, name) });
        else CallHome(call, me, friend.Account); // down in the other realm he would look for it in vain
        return new();
    }
}
