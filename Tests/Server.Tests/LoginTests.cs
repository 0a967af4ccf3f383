/*
 * Checks how people get into a test world: accounts and passwords, tickets, names, limits on
 * guessing and on newcomers, and reports of trouble. Most tests drive a Visitor: Login obtains a
 * ticket, Come enters with it, Ask sends a request and waits for its answer, and Gone completes
 * once the line has ended. Where the sender's address matters, the tests call the account rules
 * directly instead. The shared world comes from the base class, and tests restart it or let time
 * pass in it to see what lasts.
 */
using Varnok.Tools;

namespace Varnok.Server.Tests;

public sealed class LoginTests : WorldTests
{
    /// <summary>
    /// Come gives this tip for forged tickets and for outdated ones alike.
    /// </summary>
    const string Unwelcome = "请重新登录。";

    [Fact]
    public async Task An_unknown_name_becomes_an_account_and_its_password_opens_it_again()
    {
        using var visitor = new Visitor(world.Settings);
        var first = await visitor.Login("闻小舟的账号", "secret1");
        Assert.True(first is { isSuc: true, isCreate: true });
        // Coming in twice gives the same id and no nick both times: an account exists from the
        // first login, but a name has to be registered separately.
        Assert.Equal((first.id, null), ((await visitor.Come()).id, (await visitor.Come()).nick));

        var again = await visitor.Login("闻小舟的账号", "secret1");
        Assert.True(again.isSuc && !again.isCreate && again.id == first.id);
        Assert.Equal("账号或密码不对。", (await visitor.Login("闻小舟的账号", "secret2")).tips);
        // The password has seven characters, so it is the name of five that is refused.
        Assert.Equal("账号或密码需大于6个字符。", (await visitor.Login("short", "secret1")).tips);

        Assert.DoesNotContain("secret1", first.pwd); // a key for this computer, and for this account alone
        // The key has to open the account after a restart too, and for a Visitor that never typed
        // the password.
        await world.Restart();
        using var back = new Visitor(world.Settings);
        Assert.Equal(first.id, (await back.Login("闻小舟的账号", first.pwd!)).id);
        Assert.False((await back.Login("somebody else", first.pwd!)).isSuc);
    }

    [Theory]
    [InlineData("wang xiao ")]
    [InlineData("\u3000wang xiao")]
    [InlineData("Wang Xiao")]
    [InlineData("ｗａｎｇ　ｘｉａｏ")]
    public async Task Nobody_is_a_stranger_because_another_keyboard_writes_his_name_otherwise(string typed)
    {
        // Outer spaces, capitals and full-width signs all lead to the account "wang xiao", and
        // user_name returns that plain form. The space inside the name stays.
        using var visitor = new Visitor(world.Settings);
        var first = await visitor.Login("wang xiao", "secret1");
        var again = await visitor.Login(typed, "secret1");
        Assert.Equal((first.id, false, "wang xiao"), (again.id, again.isCreate, again.user_name));
        // Seven characters are typed, but four remain once the spaces at the end are gone.
        Assert.False((await visitor.Login("wang   ", "secret1")).isSuc); // too short without them
    }

    [Theory]
    [InlineData(64)]
    [InlineData(43)] // as long as a key
    public async Task A_password_may_be_as_long_as_its_field(int length)
    {
        using var visitor = new Visitor(world.Settings);
        // For 64 this makes 62 times x, a space and y. With 43 the password is as long as a key
        // and must still be treated as a password, both when the account is made and when it is
        // opened again.
        string password = new string('x', length - 2) + " y";
        Assert.True((await visitor.Login("somebody", password)).isCreate);
        Assert.True((await visitor.Login("somebody", password)).isSuc);
    }

    [Fact]
    public async Task A_friends_world_hides_no_other_games_that_an_edition_offers()
    {
        var list = world.Settings.AddressOf("/MoreGame?qu_dao=here")!;
        Assert.Null(await G_Fun.GetHttpWebRequest(world.Settings, list, TimeSpan.FromSeconds(10))); // an empty list would take the place of theirs
    }

    [Fact]
    public async Task Ones_own_world_is_reached_whatever_proxy_the_computer_uses()
    {
        // DefaultProxy belongs to the whole process, so the old one is put back in the finally
        // block even when an assertion fails.
        var usual = HttpClient.DefaultProxy;
        HttpClient.DefaultProxy = new SwitchedOffProxy();
        try
        {
            using var visitor = new Visitor(world.Settings);
            Assert.True((await visitor.Login("somebody", "secret1")).isCreate);
            Assert.True((await visitor.Come()).isSuc);
        }
        finally { HttpClient.DefaultProxy = usual; }
    }

    /// <summary>Only whoever has made it gets it to see: other tests run at the same time.</summary>
    sealed class SwitchedOffProxy : System.Net.IWebProxy
    {
        /// <summary>
        /// The value flows along with the async calls of the test that creates the proxy. Elsewhere
        /// it reads as false, so IsBypassed is true there and other tests connect directly. Within
        /// this test, a request that does use the proxy is sent to a local port where no proxy is
        /// expected to answer, and fails.
        /// </summary>
        readonly AsyncLocal<bool> isMine = new() { Value = true };

        public System.Net.ICredentials? Credentials { get; set; }
        public Uri GetProxy(Uri destination) => new("http://127.0.0.1:9");
        public bool IsBypassed(Uri host) => !isMine.Value;
    }

    [Fact]
    public async Task Who_guesses_too_often_waits()
    {
        using var visitor = new Visitor(world.Settings);
        await visitor.Login("somebody", "secret1");
        // The key is fetched before the wrong guesses, because afterwards the password no longer
        // yields one.
        string key = (await visitor.Login("somebody", "secret1")).pwd!;
        for (int i = 0; i < 10; i++) await visitor.Login("somebody", "guess" + i);
        Assert.Equal("错得太多了，过一刻钟再来。", (await visitor.Login("somebody", "secret1")).tips);
        Assert.True((await visitor.Login("somebody", key)).isSuc); // whoever was here before comes in
        // The visitor cannot change its own address, so the rules are called directly with another
        // one. Together with the next login this shows that the block holds for one name from one
        // place: the same name gets in from elsewhere, and another name gets in from here.
        var elsewhere = System.Net.IPAddress.Parse("192.0.2.7");
        Assert.True((await world.Rules.Accounts.Login(new() { UserName = "somebody", Pwd = "secret1" }, elsewhere, TestContext.Current.CancellationToken)).isSuc);
        Assert.True((await visitor.Login("a friend next door", "secret1")).isSuc);
        // Sixteen minutes is just more than the quarter of an hour that the tip names.
        world.Pass(TimeSpan.FromMinutes(16));
        Assert.True((await visitor.Login("somebody", "secret1")).isSuc);
    }

    [Fact]
    public async Task One_house_brings_only_so_many_new_people_a_day()
    {
        // The house is the third group of the address, while the fourth and the last are random.
        // Newcomers must therefore be counted by the front part that a house shares, not by the
        // full address.
        async Task<WS_Login4UserNameRC> Come(int house, string name, string password = "secret1") =>
            await world.Rules.Accounts.Login(
                new() { UserName = name, Pwd = password },
                System.Net.IPAddress.Parse($"2001:db8:{house}:{Random.Shared.Next(1, 9999)}::{Random.Shared.Next(1, 9999)}"),
                TestContext.Current.CancellationToken);

        for (int i = 0; i < 20; i++) Assert.True((await Come(1, $"friend {i}")).isCreate);
        Assert.Contains("明天", (await Come(1, "one too many")).tips);
        Assert.True((await Come(1, "friend 7")).isSuc); // whoever has been here comes in
        // isCreate also shows that the refused attempt from house 1 left no account behind under
        // this name.
        Assert.True((await Come(2, "one too many")).isCreate);
        world.Pass(TimeSpan.FromDays(1));
        // The loop ended with friend 19, so friend 20 is new and uses the next day's allowance.
        Assert.True((await Come(1, "friend 20")).isCreate);
    }

    [Theory]
    [InlineData("a stranger's key")]
    [InlineData("another account")]
    [InlineData("a later hour")]
    public async Task Only_the_server_writes_tickets(string forged)
    {
        await world.Guest("甲");
        var thief = await world.Visitor("乙");
        // Each case changes one field of a ticket that was valid, so the key must be bound to both
        // id and t. The false key has the usual 43 characters, so its length does not give it
        // away.
        if (forged == "another account") thief.Ticket!.id--;
        else if (forged == "a later hour") thief.Ticket!.t++;
        else thief.Ticket!.key = new string('A', 43);
        Assert.Equal(Unwelcome, (await thief.Come()).tips);
        await thief.Gone;
    }

    [Fact]
    public async Task The_newest_ticket_wins_and_an_older_one_is_worth_nothing()
    {
        var before = await world.Guest("甲");
        var after = await world.Visitor("甲");
        Assert.Equal("甲", (await after.Come()).nick);
        // The older line ends once the newer ticket has come in, so Gone is awaited before the old
        // ticket is tried again.
        await before.Gone;
        Assert.Equal(Unwelcome, (await before.Come()).tips);
    }

    [Fact]
    public async Task A_lost_line_is_taken_up_again_and_no_request_counts_twice()
    {
        var visitor = await world.Visitor("甲");
        await visitor.Come();
        var register = new WS_Msg { tag = 7, eTag = WS_Enum.WS_Register, data = """{"nickName":"甲"}""" };
        Assert.Contains("甲", await visitor.Ask(register));
        var repeated = visitor.Ask(register);
        // The repeat of tag 7 gets no answer, which cannot be awaited. The ping sent after it can:
        // once that is answered, the repeat has had its turn and is still open.
        await visitor.Ask(new WS_Msg { tag = 8, eTag = WS_Enum.WS_Ping, data = "\"\"" });
        Assert.False(repeated.IsCompleted);

        await world.Restart();
        using var back = new Visitor(world.Settings) { Ticket = visitor.Ticket };
        // A new Visitor counts its tags afresh, so eight are used up first to move it on towards
        // the tags 7 and 8 of the earlier line.
        for (int tag = 0; tag < 8; tag++) back.NextTag();
        Assert.Equal("甲", (await back.Come()).nick);
    }

    [Fact]
    public async Task Friends_who_come_one_after_the_other_are_announced_in_different_words()
    {
        // ToList has to stay inside Do, because Select is lazy and would otherwise call News after
        // Do had ended.
        var told = await world.Rules.Do(() => Enumerable.Range(0, 30).Select(_ => world.Rules.Words.News("新人", "甲")).ToList());
        // The 30 texts make 29 neighbouring pairs. Only neighbours must differ, so a wording may
        // return later.
        Assert.DoesNotContain(told.Zip(told.Skip(1)), pair => pair.First == pair.Second);
    }

    [Theory]
    [InlineData("褚笑旋", "褚笑旋")]
    [InlineData("迎新使者", "小者")]
    [InlineData("甲", "小甲")]
    [InlineData("a very long name", "avery")]
    public async Task A_newcomer_is_offered_a_name_that_he_can_have(string wish, string offer)
    {
        // This guest occupies 甲, which is why that wish leads to 小甲. The long wish loses its
        // spaces and is cut to five characters: "avery".
        await world.Guest("甲");
        var visitor = await world.Visitor("乙");
        visitor.Ticket!.wish = wish;
        Assert.Equal(offer, (await visitor.Come()).offer);
        // An offer has to pass registration as it stands, so whatever makes offers must keep to
        // the rules for names.
        Assert.True((await visitor.Ask(LoginMessages.Register, new() { nickName = offer })).isSuc);
    }

    [Theory]
    [InlineData("", false)]
    [InlineData("六个字的名字", false)]
    [InlineData("系统", false)]
    [InlineData("[FF]", false)]
    [InlineData("a b", false)]
    [InlineData("ABC", false)]
    [InlineData("家族", false)]
    [InlineData("abc\u3164", false)] // nobody sees the last sign
    [InlineData("аbc", false)] // the first letter is Cyrillic
    [InlineData("温小满", false)] // a friend may marry her
    [InlineData("守营的老兵", false)]
    [InlineData("白案板2", true)]
    public async Task Names_are_short_clean_and_free(string name, bool isTaken)
    {
        // Because of this guest "ABC" is refused: names that differ only in capitals count as the
        // same.
        await world.Guest("abc");
        var visitor = await world.Visitor("乙");
        await visitor.Come();
        // isTaken means that the server accepts the name, not that somebody already has it.
        Assert.Equal(isTaken, (await visitor.Ask(LoginMessages.Register, new() { nickName = name })).isSuc);
    }

    [Fact]
    public async Task Whoever_is_in_cannot_lock_his_account_for_good()
    {
        var visitor = await world.Guest("甲");
        // Were this t accepted as the newest, no later ticket could outdo it and the account would
        // stay shut.
        Assert.False((await visitor.Ask(LoginMessages.Verify, new() { id = visitor.Ticket!.id, t = int.MaxValue, key = visitor.Ticket.key })).isSuc);
        await visitor.Ask(new WS_Msg { tag = int.MaxValue, eTag = WS_Enum.WS_Ping, data = "\"\"" });
        // The same highest tag again counts as a repeat and may never be answered, so it is not
        // awaited. The next login has to work regardless of the tags used here.
        _ = visitor.Ask(new WS_Msg { tag = int.MaxValue, eTag = WS_Enum.WS_Ping, data = "\"\"" });
        Assert.Equal("甲", (await (await world.Visitor("甲")).Come()).nick);
        await visitor.Gone;
    }

    [Fact]
    public async Task Nobody_pushes_out_what_others_report()
    {
        var visitor = await world.Guest("甲");
        for (int i = 0; i < 3; i++) Assert.True((await visitor.Ask(ReportMessages.Report, new())).isSuc);
        Assert.False((await visitor.Ask(ReportMessages.Report, new())).isSuc);
    }

    [Fact]
    public async Task A_report_of_troubles_needs_no_account_and_becomes_a_file()
    {
        using var visitor = new Visitor(world.Settings);
        // Knock replaces Login and Come here, so the report is sent without a ticket.
        await visitor.Knock(5999);
        // Half a million characters must pass here, although a guest who sends 70,000 is shown
        // out.
        Assert.True((await visitor.Ask(ReportMessages.Report, new() { game = "varnok", jq_sd = new string('史', 500_000) })).isSuc);
        await visitor.Gone;
        Assert.Single(Directory.GetFiles(Path.Combine(world.Folder, "reports")));
    }

    [Theory]
    [InlineData(5999, true)]
    [InlineData(5964, false)]
    public async Task Whoever_reports_a_trouble_may_take_a_minute_and_nobody_else(int half, bool isHeard)
    {
        using var visitor = new Visitor(world.Settings);
        world.Impatience = TimeSpan.FromMinutes(1);
        await visitor.Knock(half);
        if (isHeard) Assert.True((await visitor.Ask(ReportMessages.Report, new())).isSuc);
        // The line ends in both cases. With 5999 the report is the single answer before that; with
        // 5964 nothing is asked and nothing is answered.
        await visitor.Gone;
        Assert.Equal(isHeard ? 1 : 0, visitor.Answers);
    }

    [Theory]
    [InlineData("no Base64!")]
    [InlineData("too long")]
    [InlineData("a broken record")]
    public async Task Whoever_speaks_nonsense_is_shown_out_and_the_others_stay(string what)
    {
        var good = await world.Guest("甲");
        var bad = await world.Guest("乙");
        // The broken record is a proper message whose data is cut-off JSON; its answer may never
        // come, so it is not awaited. The others are sent as raw text. 70,000 times A is still
        // valid Base64, being a multiple of four, so that case tests the length alone.
        if (what == "a broken record") _ = bad.Ask(new WS_Msg { tag = 99, eTag = WS_Enum.WS_Register, data = "{" });
        else await bad.Say(what == "too long" ? new string('A', 70_000) : what);
        await bad.Gone;
        Assert.True((await good.Ask(LoginMessages.Ping)).isSuc);
    }
}
