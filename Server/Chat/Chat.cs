using System.Globalization;

namespace Varnok.Server;

/// <summary>What is said in the worlds: who may read it, and who hears that there is news.</summary>
sealed partial class Chat
{
    const int Longest = 100, Kept = 200, Shown = 20, ShownOfSystem = 30, MostADay = 60, MostCounted = 99, Pause = 2;
    const string Talk = "世界";
    const char Family = 'c';

    readonly Rules rules;
    readonly int drawn;
    readonly Dictionary<(ChatMode, string), List<WS_FreeGetChatListRC_One>> newest = [];
    int newestAt;

    /// <summary>When somebody last said something: whoever comes in anew has no more to say for it.</summary>
    readonly Dictionary<int, int> spokeAt = [];

    public Chat(Rules rules, Answers answers)
    {
        this.rules = rules;
        drawn = Data.Number($"SELECT drawn FROM house");
        answers.On(ChatMessages.Lines, Lines);
        answers.On(ChatMessages.Unread, Unread);
        answers.On(ChatMessages.Say, Say);
        answers.On(ChatMessages.Report, Report);
        LetPeopleTalk();
    }

    Database Data => rules.Data;

    /// <summary>How often he may still speak to everybody today.</summary>
    public int Left(Character who) => MostADay - rules.Limits.Today(who, Talk);

    /// <summary>News in plain words for a whole world.</summary>
    public void Announce(Call call, int world, string text) => Write(call, ChatMode.World, ScopeOf(world), "系统", text);

    /// <summary>The same for everybody of somebody's camp.</summary>
    public void AnnounceCamp(Call call, Character who, string text) =>
        Write(call, who.Camp == 1 ? ChatMode.ZhengYi : ChatMode.XieE, ScopeOf(who.World), "系统", text);

    /// <summary>The same for the members of a sect.</summary>
    public void AnnounceSect(Call call, int sect, string text) => Write(call, ChatMode.ZongMen, ScopeOfSect(sect), "系统", text);

    /// <summary>The same for one house.</summary>
    public void AnnounceFamily(Call call, Character who, string text) => Write(call, ChatMode.JiaZu, ScopeOfFamily(who), "家族", text);

    /// <summary>What becomes of a child in the other realm is read at home, too.</summary>
    public void TellHome(Call call, Character child, string what, string about)
    {
        if (child.Kind != SaveDataE.YueKa_FS && rules.Characters.Find(rules.Homes.ParentOf(child.Account)) is { } parent)
            AnnounceFamily(call, parent, rules.Words.News(what, child.Name, about));
    }

    /// <summary>News that concern one person alone, as a record that his game words.</summary>
    public void Tell(Call call, Character who, ChatRC_OneEnum kind, object news) =>
        Write(call, ChatMode.SystemE, ScopeOfFamily(who), "系统", G_Fun.getObToJosn(news), kind: kind);

    /// <summary>The same in plain words.</summary>
    public void Note(Call call, Character who, string news) => Write(call, ChatMode.SystemE, ScopeOfFamily(who), "系统", news);

    /// <summary>Says it to somebody who is here; whoever isn't reads it when he comes back. What is over in a moment can be read later, too.</summary>
    public void Inform(Call call, Character who, string news, bool isOverPage = false)
    {
        if (call.IsPlayed(who)) call.Tell(who.Account, TextMessages.Said, new() { text = news, type = isOverPage ? 1 : 0 });
        if (isOverPage || !call.IsPlayed(who)) Note(call, who, news);
    }

    /// <summary>Somebody waits for a duel, or has fought one: he may have done that while he waits for another.</summary>
    public void TellDuel(Call call, Character who, ChatRC_One4YueZhan news)
    {
        if (news.b_id == 0) ForgetDuel(call, who);
        Write(call, ChatMode.YueZhan, ScopeOf(who.World), who.Name, G_Fun.getObToJosn(news), who, ChatRC_OneEnum.YueZhan);
    }

    /// <summary>A city was taken: the world reads it, and the family that has lost it.</summary>
    public void TellCity(Call call, int world, ChatRC_One4AtkCity news, Character? loser)
    {
        string text = G_Fun.getObToJosn(news);
        Write(call, ChatMode.SystemE, ScopeOf(world), "系统", text, kind: ChatRC_OneEnum.AtkCity);
        if (loser != null) Write(call, ChatMode.JiaZu, ScopeOfFamily(loser), "家族", text, kind: ChatRC_OneEnum.AtkCity);
    }

    /// <summary>A gift, or a pupil's first bow, lies with a line among what the two say to each other: whoever isn't here finds it later.</summary>
    public void Enclose(Call call, Character giver, Character friend, string text) =>
        Write(call, ChatMode.ShiTu, Between(giver.Id, friend.Id), giver.Name, text, giver);

    /// <summary>Nobody waits any longer, and nobody who hasn't read it yet is called to see. Duels that were fought are remembered.</summary>
    public void ForgetDuel(Call call, Character who)
    {
        string scope = ScopeOf(who.World);
        newest.Clear();
        if (Data.Change(
                $"DELETE FROM line WHERE channel = {(int)ChatMode.YueZhan} AND account = {who.Account} AND scope = {scope} AND ifnull(text ->> 'b_id', 0) = 0") > 0)
            call.After(() => Spread(ChatMode.YueZhan, scope)); // he may sit before the page and wait
    }

    /// <summary>What only one house hears, in whatever channel.</summary>
    static string ScopeOfFamily(Character who) => $"{Family}{who.Id}";

    static bool IsOfFamily(string scope) => scope[0] == Family;

    static string ScopeOfSect(int sect) => "s" + sect;

    /// <summary>What two say to each other, from either side.</summary>
    public static string Between(int one, int other) => $"{Math.Min(one, other)}-{Math.Max(one, other)}";

    static string ScopeOf(int world) => "w" + world;

    /// <summary>The lines that somebody may read in a channel; none where he has no part in it.</summary>
    string? ScopeFor(Character who, ChatMode channel, int with) => channel switch
    {
        ChatMode.World or ChatMode.SystemE or ChatMode.YueZhan => ScopeOf(who.World),
        ChatMode.ZhengYi when who.Camp == 1 => ScopeOf(who.World),
        ChatMode.XieE when who.Camp == -1 => ScopeOf(who.World),
        ChatMode.JiaZu => ScopeOfFamily(who),
        ChatMode.ZongMen when rules.Sects.Of(who) is > 0 and var sect => ScopeOfSect(sect),
        ChatMode.ShiTu when rules.Friends.Find(who, with) is { } friend => Between(who.Id, friend),
        _ => null,
    };

    WS_FreeGetChatListRC Lines(Call call, WS_FreeGetChatListC ask)
    {
        var me = call.Me;
        if (ScopeFor(me, ask.m_oE, ask.to_id) is not { } scope) return new() { m_oE = ask.m_oE };
        call.Player.News.Reads(ask.m_oE, rules.Clock.Now);
        var latest = ask.m_oE == ChatMode.SystemE
            ? ChatCache.Latest(Newest(ask.m_oE, scope).Concat(Newest(ask.m_oE, ScopeOfFamily(me))), ShownOfSystem)
            : Newest(ask.m_oE, scope);
        var lines = latest.FindAll(line => line.c_id > ask.startNum);
        if (lines is not [.., var last]) return new() { m_oE = ask.m_oE };
        if (ask.m_oE == ChatMode.ShiTu) rules.Friends.HasRead(me, ask.to_id, last.c_id);
        else call.Player.HasRead[(me.Id, ask.m_oE)] = last.c_id;
        return new() { m_oE = ask.m_oE, list_h = lines };
    }

    /// <summary>What somebody has read stays read when he comes in from another computer, whose game doesn't know of it.</summary>
    public void Remember(Player gone)
    {
        foreach (var ((who, channel), line) in gone.HasRead)
            Data.Change($"""
                INSERT INTO reader (c, channel, line) SELECT id, {(int)channel}, {line} FROM character WHERE id = {who}
                ON CONFLICT DO UPDATE SET line = excluded.line
                """);
    }

    /// <summary>What was said last. Hundreds may read it within the same second.</summary>
    List<WS_FreeGetChatListRC_One> Newest(ChatMode channel, string scope)
    {
        if (newestAt != rules.Clock.Now) newest.Clear();
        newestAt = rules.Clock.Now;
        if (newest.TryGetValue((channel, scope), out var known)) return known;
        return newest[(channel, scope)] = ChatCache.Latest(Data.All($"""
            SELECT id, account, name, title, camp, kind, text, t, (SELECT area FROM account WHERE account.id = line.account) FROM line
            WHERE id IN (SELECT id FROM line WHERE channel = {(int)channel} AND scope = {scope} ORDER BY id DESC LIMIT {ShownOfSystem})
              OR id IN (SELECT id FROM line WHERE channel = {(int)channel} AND scope = {scope} AND account <> 0 ORDER BY id DESC LIMIT {Shown})
            """, Read), channel == ChatMode.SystemE ? ShownOfSystem : Shown);
    }

    WS_FreeGetChatListRC_One Read(Statement row) => new()
    {
        c_id = row.GetInt32(0),
        pd_id = row.GetInt32(1),
        n = row.GetString(2),
        chenghao = row.Text(3),
        ZY = row.GetInt32(4),
        e = (ChatRC_OneEnum)row.GetInt32(5),
        c = row.GetString(6),
        t = row.GetInt32(7),
        fs_dq = row.IsDBNull(8) ? null : SeverInfo.GI().getD().Values.FirstOrDefault(half => half.port == row.GetInt32(8))?.id,
    };

    WS_FreeGetChatNumRC Unread(Call call, WS_FreeGetChatNumC ask)
    {
        var me = call.Me;
        int came = Math.Max(Data.Number($"SELECT made FROM account WHERE id = {me.Account}"), me.Kind == SaveDataE.YueKa_Son ? me.Arrived : 0); // what was said before was for others
        bool isOther = me.Kind != SaveDataE.YueKa_Son && ask.startNum != drawn // a game in the other realm never names the world that it knows
            || Math.Max(ask.w, ask.s) > Data.Number($"SELECT max(id) FROM line"); // an older copy of this one was put back
        return new()
        {
            w = Count(ChatMode.World, ask.w),
            s = Count(ChatMode.SystemE, ask.s),
            JZ = Count(ChatMode.JiaZu, ask.JZ),
            yz = Count(ChatMode.YueZhan, ask.yz),
            st = Math.Min(MostCounted, rules.Friends.Unread(me)),
            zm = Count(ChatMode.ZongMen, ask.zm),
            startNum = drawn,
            needClearFS = isOther,
        };

        int Count(ChatMode channel, int known) => ScopeFor(me, channel, 0) is not { } scope ? 0
            : channel != ChatMode.SystemE ? CountIn(scope, channel, known)
            : Math.Min(MostCounted, CountIn(scope, channel, known) + CountIn(ScopeOfFamily(me), channel, known));

        // However much those talk who always talk, it is one thing to read: a friend's word would be lost among fifty.
        int CountIn(string scope, ChatMode channel, int known) => Data.Number($"""
            SELECT min(sum(NOT is_idle) + max(is_idle), {MostCounted}) FROM (
              SELECT channel = {(int)ChatMode.World} AND account = 0 AND name <> '系统' AS is_idle FROM line
              WHERE channel = {(int)channel} AND scope = {scope} AND account <> {me.Account}
                AND id > max({(isOther ? 0 : known)}, ifnull((SELECT line FROM reader WHERE c = {me.Id} AND reader.channel = {(int)channel}), 0))
                AND t >= {(channel == ChatMode.ZongMen ? rules.Sects.Since(me) : came)})
            """);
    }

    WS_FreeSendChatMsgRC Say(Call call, WS_FreeSendChatMsgC ask)
    {
        var me = call.Me;
        if (ask.m_oE is not (ChatMode.World or ChatMode.ShiTu or ChatMode.ZongMen)) throw new Refused("请切换到世界频道再发送。");
        string text = Clean(ask.c);
        if (text.Length is 0 or > Longest) throw new Refused("发送内容不能为空。");
        if (Data.Number(
                $"SELECT max(silenced, coalesce((SELECT until FROM hush WHERE account = id), 0)) FROM account WHERE id = {me.Account}") > rules.Clock.Now)
            throw rules.Words.No("禁言");
        if (spokeAt.GetValueOrDefault(me.Account) + Pause > rules.Clock.Now) throw rules.Words.No("说太快");
        if (ask.m_oE == ChatMode.World && Left(me) <= 0) throw new Refused("发送次数已经用完。");
        if (ScopeFor(me, ask.m_oE, ask.to_id) is not { } scope)
            throw rules.Words.No(ask.m_oE switch { ChatMode.ZongMen => "没有宗门", ChatMode.ShiTu => "信折回来", _ => "找不到人" });
        if (ask.m_oE == ChatMode.World) rules.Limits.Use(me, Talk);
        spokeAt[me.Account] = rules.Clock.Now;
        int id = Write(call, ask.m_oE, scope, me.Name, text, me);
        if (ask.m_oE == ChatMode.ShiTu) rules.Friends.CallHome(call, me, ask.to_id);
        return new()
        {
            m_oE = ask.m_oE,
            one = Data.First(
                $"SELECT id, account, name, title, camp, kind, text, t, (SELECT area FROM account WHERE account.id = line.account) FROM line WHERE id = {id}",
                Read),
        };
    }

    /// <summary>A player's words carry no colours, links or lines of their own.</summary>
    static string Clean(string? text) =>
        string.Concat((text ?? "").Replace('[', '［').Replace(']', '］').Where(IsSeen)).Trim();

    /// <summary>Some signs are no words: they break a line, so that its second half could be anybody's, or turn it round. One of them joins pictures.</summary>
    static bool IsSeen(char sign) => sign == '\u200D' || char.GetUnicodeCategory(sign) is not
        (UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.LineSeparator or UnicodeCategory.ParagraphSeparator);

    /// <summary>Writes a line, forgets the oldest of its channel, and lets those know who may read it.</summary>
    int Write(
        Call? call, ChatMode channel, string scope, string name, string text,
        Character? speaker = null, ChatRC_OneEnum kind = ChatRC_OneEnum.Default, int t = 0)
    {
        newest.Remove((channel, scope));
        int id = Data.Add($"""
            INSERT INTO line (channel, scope, account, name, title, camp, kind, text, t)
            VALUES ({(int)channel}, {scope}, {speaker?.Account ?? 0}, {name}, {speaker?.Person.m_oCH_D.m_sNow}, {speaker?.Camp ?? 0},
              {(int)kind}, {text}, {(t == 0 ? rules.Clock.Now : t)})
            """);
        Data.Change($"""
            DELETE FROM line WHERE channel = {(int)channel} AND scope = {scope}
              AND id <= (SELECT id FROM line WHERE channel = {(int)channel} AND scope = {scope} ORDER BY id DESC LIMIT 1 OFFSET {Kept})
            """);
        call?.After(() => Spread(channel, scope, speaker));
        return id;
    }

    void Spread(ChatMode channel, string scope, Character? speaker = null)
    {
        int now = rules.Clock.Now;
        foreach (var listener in channel == ChatMode.ShiTu || IsOfFamily(scope) ? Named(scope) : Everybody(channel, scope))
            if (listener != speaker && rules.Find(listener.Account) is { } player) player.News.Add(channel, now);
    }

    /// <summary>Whoever may read it, but for those who will soon hear anyway that there is something new.</summary>
    IEnumerable<Character> Everybody(ChatMode channel, string scope) =>
        from player in rules.Here
        where !player.News.IsWaiting(channel)
        let listener = rules.Characters.Here(player.Character)
        where listener != null && ScopeFor(listener, channel, 0) == scope
        select listener;

    /// <summary>The one or two whose numbers stand in the scope. Most news concern one house, and nobody else is asked.</summary>
    IEnumerable<Character> Named(string scope) =>
        from number in scope.TrimStart(Family).Split('-')
        let listener = rules.Characters.Here(int.Parse(number, CultureInfo.InvariantCulture))
        where listener != null
        select listener;

    /// <summary>Five who agree within a week silence somebody for a day; the second time it is for good.</summary>
    public WS_NormalRC Report(Call call, WS_FreeJuBaoC ask)
    {
        const int week = 7 * Clock.Day, enough = 5;
        int now = rules.Clock.Now;
        if (ask.id == call.Account || Data.Number($"SELECT count(*) FROM account WHERE id = {ask.id}") == 0) throw rules.Words.No("找不到人");
        if (Data.Number($"SELECT count(*) FROM report WHERE account = {call.Account} AND on_whom = {ask.id} AND t > {now - week}") > 0)
            throw rules.Words.No("说过了");
        if (Data.Number($"SELECT made FROM account WHERE id = {call.Account}") > now - Clock.Day) throw rules.Words.No("刚来");
        if (call.Player.Line.IsElsewhere) // five accounts are soon made
        {
            string house = rules.Accounts.Hide(call.Player.Line.From);
            if (Data.Number($"SELECT t FROM voice WHERE house = {house} AND on_whom = {ask.id}") > now - week) throw rules.Words.No("家里说过了");
            Data.Change($"INSERT OR REPLACE INTO voice (house, on_whom, t) VALUES ({house}, {ask.id}, {now})");
        }
        Data.Change($"INSERT INTO report (account, on_whom, t) VALUES ({call.Account}, {ask.id}, {now})");
        if (Data.Number($"SELECT count(*) FROM report WHERE on_whom = {ask.id} AND t > {now - week}") >= enough)
        {
            Data.Change(
                $"UPDATE account SET silenced = CASE silenced WHEN 0 THEN {now + Clock.Day} ELSE {int.MaxValue} END WHERE id = {ask.id} AND silenced <= {now}");
            Data.Change($"DELETE FROM report WHERE on_whom = {ask.id}");
        }
        HushVain(call.Account, now - week, now + Clock.Day);
        return new();
    }

    /// <summary>Whoever reports many within a month with whom nobody else finds fault is silent himself for a day.</summary>
    void HushVain(int account, int decided, int until)
    {
        const int month = 30 * Clock.Day, enough = 10;
        Data.Change($"DELETE FROM report WHERE t < {rules.Clock.Now - month}");
        Data.Change($"DELETE FROM voice WHERE t < {rules.Clock.Now - month}");
        if (Data.Number($"SELECT count(*) FROM report WHERE account = {account} AND t < {decided}") < enough) return;
        Data.Change($"INSERT OR REPLACE INTO hush (account, until) VALUES ({account}, {until})");
        Data.Change($"DELETE FROM report WHERE account = {account} AND t < {decided}");
    }
}
