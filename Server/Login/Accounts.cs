using System.Buffers.Text;
using System.Net;
using System.Net.Sockets;
using System.Security.Cryptography;
using System.Text;

namespace Varnok.Server;

/// <summary>Who comes in: accounts, passwords, tickets. Nothing here is worth stealing: passwords are hashed, tickets signed.</summary>
sealed class Accounts
{
    const int ShortestText = 6, LongestName = 32;

    /// <summary>A key is 32 bytes as Base64.</summary>
    const int LengthOfKey = 43;

    /// <summary>
    /// So many wrong passwords for one name, and for all names together, are enough from one house. Friends may share one: what
    /// somebody does to his own name leaves theirs alone, and whose key is remembered always comes in.
    /// </summary>
    const int MostMistakes = 10, MostMistakesOfHouse = 60, MistakesCount = 15 * 60;

    /// <summary>
    /// So many new accounts may come from a house at once, and then one more each day: what newcomers are given to begin with
    /// could be handed on, and is not to become anybody's income.
    /// </summary>
    const int MostNew = 20;

    /// <summary>What many read who come at once.</summary>
    public const string Queue = "门口排着长队。歇口气，过一会儿再来。";

    static readonly string ThisComputer = $"{IPAddress.Loopback}";

    const string TooManyNew = "今天从你们那儿来的新人够多了，明天再添。来过的人随时能进。";

    readonly Rules rules;
    readonly byte[] secret;

    /// <summary>Counted by the house that asks: the owner of a name is not to suffer for those who guess elsewhere.</summary>
    readonly Recent mistakes;

    /// <summary>Two passwords are compared at a time. Whoever waits holds nobody up.</summary>
    static readonly SemaphoreSlim desks = new(2);

    /// <summary>Then he is told that there is a queue, before his game takes the server for gone.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(8);

    public Accounts(Rules rules, Answers answers)
    {
        this.rules = rules;
        mistakes = new(rules.Clock, MistakesCount);
        secret = Data.First($"SELECT secret FROM house", row => row.GetBytes(0)) ?? MakeHouse();
        answers.On(LoginMessages.Verify, Verify);
        answers.On(LoginMessages.Ping, _ => new() { now = Now });
    }

    Database Data => rules.Data;

    int Now => rules.Clock.Now;

    sealed record Account(int Id, string? Hash);

    /// <summary>Name and password for a ticket; from any thread, since a password takes its time.</summary>
    /// <param name="ask">Who he says he is.</param>
    /// <param name="from">The address that asks.</param>
    /// <param name="gone">Nobody waits for the answer any more.</param>
    public async Task<WS_Login4UserNameRC> Login(WS_Login4UserNameC ask, IPAddress? from, CancellationToken gone)
    {
        if (ask is not { UserName: { Length: >= ShortestText and <= LongestName } name, Pwd: { Length: >= ShortestText } password })
            return new() { tips = "账号或密码需大于6个字符。" };
        var known = await rules.Do(() => Find(name)).ConfigureAwait(false);
        if (known == null && await rules.Do(() => Meant(name)).ConfigureAwait(false) is var meant && meant != name)
        {
            ask.UserName = meant;
            return await Login(ask, from, gone).ConfigureAwait(false);
        }
        if (known != null && IsPass(known, password)) return await rules.Do(() => Admit(known, name, isNew: false)).ConfigureAwait(false);
        if (IsKey(password)) return new() { tips = "这台电脑记着的钥匙打不开了，请重新输入密码。" };

        if (!await desks.WaitAsync(patience, gone).ConfigureAwait(false)) return new() { tips = Queue };
        try { return await Task.Run(() => Compare(name, password, HouseOf(from)), CancellationToken.None).ConfigureAwait(false); }
        finally { desks.Release(); }
    }

    /// <summary>
    /// The name as its owner wrote it first. On another computer a blank slips in behind it, a capital begins it, or its letters come
    /// out wide: that makes nobody a stranger.
    /// </summary>
    string Meant(string typed)
    {
        const int fromWideToPlain = '！' - '!';
        string plain = string.Concat(typed.Select(sign => sign is >= '！' and <= '～' ? (char)(sign - fromWideToPlain) : sign == '　' ? ' ' : sign)).Trim();
        return Data.First(
            $"SELECT name FROM account WHERE name = {plain} COLLATE NOCASE AND hash IS NOT NULL ORDER BY name <> {plain} LIMIT 1", row => row.GetString(0))
            ?? plain;
    }

    async Task<WS_Login4UserNameRC> Compare(string name, string password, string from)
    {
        if (await rules.Do(() => IsSlowed(name, from)).ConfigureAwait(false)) return new() { tips = "错得太多了，过一刻钟再来。" };
        var known = await rules.Do(() => Find(name)).ConfigureAwait(false);
        if (known == null)
        {
            if (await rules.Do(() => IsFull(from)).ConfigureAwait(false)) return new() { tips = TooManyNew };
            string hash = Password.Hash(password);
            // Somebody else may have taken the name meanwhile; then this is a login like any other.
            if (await rules.Do(() => Make(name, hash, from)).ConfigureAwait(false) is { } made) return made;
            known = await rules.Do(() => Find(name)).ConfigureAwait(false);
        }
        bool isRight = Password.IsRight(password, known?.Hash);
        return await rules.Do(() => isRight ? Admit(known!, name, isNew: false) : Deny(name, from)).ConfigureAwait(false);
    }

    /// <summary>A ticket for somebody whom the caller knows by himself: whoever plays in a world of his own.</summary>
    public WS_Login4VerifyC TicketOf(string name)
    {
        int id = Find(name)?.Id ?? Add(name, null);
        return Issue(id);
    }

    /// <summary>Who speaks on a new line? Only a ticket tells; without a good one there is nobody.</summary>
    public Player? Welcome(Line line, WS_Msg msg)
    {
        if (msg.eTag != WS_Enum.WS_Login4Verify || G_Fun.getObFromJosn<WS_Login4VerifyC>(msg.data ?? "") is not { key: { } key } ticket)
            return null;
        if (!CryptographicOperations.FixedTimeEquals(Encoding.ASCII.GetBytes(key), Encoding.ASCII.GetBytes(Sign(ticket.id, ticket.t))))
            return null;
        int? lastTag = Data.First($"SELECT ticket, tag FROM account WHERE id = {ticket.id} AND ticket <= {ticket.t}",
            row => new { Tag = row.GetInt32(0) == ticket.t ? row.GetInt32(1) : -1 })?.Tag;
        return lastTag is { } tag ? new Player(ticket, line, line.Half, tag) : null;
    }

    /// <summary>Requests up to here have been done, whatever happens to the server.</summary>
    public void KeepTag(Player player) => Data.Change($"UPDATE account SET tag = {player.LastTag} WHERE id = {player.Account}");

    WS_Login4VerifyRC Verify(Call call, WS_Login4VerifyC ticket)
    {
        if (ticket.id != call.Account || ticket.t != call.Player.Ticket.t) throw new Refused("请重新登录。"); // whoever is in has shown another one
        Data.Change($"UPDATE account SET ticket = {ticket.t} WHERE id = {call.Account}");
        if (rules.Areas.Contains(call.Player.Half)) Data.Change($"UPDATE account SET area = {call.Player.Half} WHERE id = {call.Account}");
        string? nick = rules.Names.Of(call.Account), wish = ticket.wish;
        ticket.wish = null;
        return new()
        {
            id = call.Account,
            nick = nick,
            offer = nick == null && wish != null ? rules.Names.Offer(call.Account, wish) : null,
            baseC = new() { xy = Data.Number($"SELECT jade FROM account WHERE id = {call.Account}") },
            loginVC = ticket,
        };
    }

    /// <summary>The account of somebody whom nobody will ever play: its name is longer than any with which one can log in.</summary>
    public int AddNative(int area) => Data.Add($"INSERT INTO account (name, area, made) VALUES ({$"{Guid.NewGuid()}"}, {area}, {Now})");

    Account? Find(string name) =>
        Data.First($"SELECT id, hash FROM account WHERE name = {name}", row => new Account(row.GetInt32(0), row.Text(1)));

    WS_Login4UserNameRC? Make(string name, string hash, string from)
    {
        if (Find(name) != null) return null;
        Data.Change($"INSERT OR REPLACE INTO arrival (house, until) VALUES ({Hide(from)}, {ArrivedUntil(from) + Clock.Day})");
        Data.Change($"DELETE FROM arrival WHERE until <= {Now}");
        return Admit(new(Add(name, hash), hash), name, isNew: true);
    }

    bool IsFull(string house) => house != ThisComputer && ArrivedUntil(house) > Now + ((MostNew - 1) * Clock.Day);

    int ArrivedUntil(string house) => Math.Clamp(
        Data.Number($"SELECT until FROM arrival WHERE house = {Hide(house)}"), Now, Now + (MostNew * Clock.Day));

    int Add(string name, string? hash) => Data.Add($"INSERT INTO account (name, hash, made) VALUES ({name}, {hash}, {Now})");

    /// <summary>Lets him in. What he gets as his password opens the account from now on, and tells nobody the one that he has typed.</summary>
    WS_Login4UserNameRC Admit(Account who, string name, bool isNew) =>
        new()
        {
            isSuc = true,
            id = who.Id,
            user_name = name,
            pwd = PassOf(who),
            isCreate = isNew,
            m_oVC = Issue(who.Id),
            homes = rules.Homes.Open()
        };

    /// <summary>Nobody types one; it was kept by a game. What somebody has thought of may be as long, but has blanks or other signs.</summary>
    static bool IsKey(string password) => password.Length == LengthOfKey && password.All(sign => char.IsAsciiLetterOrDigit(sign) || sign is '-' or '_');

    string PassOf(Account who) => Hide($"pass.{who.Id}.{who.Hash}");

    bool IsPass(Account who, string password) =>
        who.Hash != null && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(PassOf(who)), Encoding.UTF8.GetBytes(password));

    WS_Login4UserNameRC Deny(string name, string from)
    {
        mistakes.Add(from);
        mistakes.Add(For(name, from));
        return new() { tips = "账号或密码不对。" };
    }

    bool IsSlowed(string name, string from) =>
        mistakes.Times(For(name, from)) >= MostMistakes || mistakes.Times(from) >= MostMistakesOfHouse;

    static string For(string name, string from) => $"{from} {name}";

    /// <summary>One house has one address, or as many nets of them as it likes that begin alike.</summary>
    public static string HouseOf(IPAddress? address) =>
        address != null && IPAddress.IsLoopback(address) ? ThisComputer
            : address is { AddressFamily: AddressFamily.InterNetworkV6, IsIPv4MappedToIPv6: false }
            ? Convert.ToHexString(address.GetAddressBytes(), 0, 6)
            : $"{address?.MapToIPv4()}";

    WS_Login4VerifyC Issue(int id)
    {
        int t = Math.Max(Now, Data.Number($"SELECT issued FROM account WHERE id = {id}") + 1);
        Data.Change($"UPDATE account SET issued = {t} WHERE id = {id}");
        return new() { id = id, t = t, key = Sign(id, t) };
    }

    string Sign(int id, int t) => Hide($"{id}.{t}");

    /// <summary>What only this server makes of a text, and nobody can turn back.</summary>
    public string Hide(string text) => Base64Url.EncodeToString(HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(text)));

    byte[] MakeHouse()
    {
        byte[] made = RandomNumberGenerator.GetBytes(32);
        Data.Change($"INSERT INTO house (secret, drawn) VALUES ({made}, {RandomNumberGenerator.GetInt32(1, int.MaxValue)})");
        return made;
    }
}
