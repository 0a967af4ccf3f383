/*
 * Opens real servers on a temporary folder and checks what becomes of the world in it: older
 * files, broken or blocked ones, logs left behind, and failed writes. A test usually prepares the
 * folder, runs Start, awaits Ready, and then looks in two ways: as a player through a Visitor, or
 * straight into the SQLite file through Ask. What Unpack or a test puts into the folder must be
 * there before Start. Where a test compares the file or a copy, it matters whether the server
 * still runs, because the newest changes may still stand in the log beside the file.
 */
using System.IO.Compression;
using System.Net;
using System.Net.Sockets;
using System.Text;
using Microsoft.Data.Sqlite;
using Varnok.Tools;

namespace Varnok.Server.Tests;

/// <summary>What the world stands on: files of yesterday, full disks, taken ports.</summary>
public sealed class GroundTests : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test case, rows of a theory included, so no case meets
    /// the folder of another.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory("varnok-ground").FullName;

    string WorldFile => Path.Combine(folder, "world.db");

    /// <summary>
    /// The servers and connections of a test are closed before this runs; a file still held open
    /// could make the deletion fail on Windows.
    /// </summary>
    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// A world as an older program has left it. Its people have goods, a sect, a family, and a lot with a bid.
    /// </summary>
    void Unpack(string sample)
    {
        // Both streams close at the end of the method, the written file first, so the world is
        // complete and unlocked when a server or Ask opens it next.
        using var packed = new GZipStream(File.OpenRead(Path.Combine(AppContext.BaseDirectory, "Samples", sample + ".db.gz")), CompressionMode.Decompress);
        using var file = File.Create(WorldFile);
        packed.CopyTo(file);
    }

    static List<string> Ask(string file, string sql)
    {
        using var world = new SqliteConnection(new SqliteConnectionStringBuilder { DataSource = file, Pooling = false }.ToString());
        world.Open();
        using var question = world.CreateCommand();
        question.CommandText = sql;
        using var row = question.ExecuteReader();
        List<string> all = [];
        while (row.Read()) all.Add(string.Join('|', Enumerable.Range(0, row.FieldCount).Select(row.GetValue)));
        return all;
    }

    /// <summary>
    /// Port 0 lets the system choose a free one, which visitors learn from the server's Settings.
    /// The task may end before the world is open, hence the separate wait for Ready.
    /// </summary>
    Task<GameServer> Start(int port = 0) => GameServer.Start(folder, port, IPAddress.Loopback);

    [Fact]
    public async Task A_world_of_an_older_program_opens_with_everything_in_it_and_a_copy_stays()
    {
        Unpack("world-0");
        // Bag and people are folded into one text per character, so a lost or altered item shows
        // as a difference in that character's row.
        const string holdings = "SELECT name, coins, stones, (SELECT group_concat(key || data) FROM bag WHERE c = id), (SELECT group_concat(name) FROM person WHERE c = id) "
            + "FROM character ORDER BY id";
        // Must be read before the start, while the file is still as the older program left it; the
        // copy is held against it below.
        var before = Ask(WorldFile, holdings);
        await using (var server = await Start())
        {
            await server.Ready;
            using var friend = new Visitor(server.Settings);
            Assert.False((await friend.Login("linyuan-account", "secret1")).isCreate);
            Assert.Equal("林远", (await friend.Come()).nick);
            string own = await friend.Enter();
            Assert.All((string[])["林巧儿", "猫耳青"], known => Assert.Contains(known, own));
            Assert.Equal("青竹门", (await friend.Ask(SectMessages.Look, new())).zm_rc.zm_name);
            var lot = Assert.Single((await friend.Ask(AuctionMessages.Watched, new())).list);
            Assert.Equal(("猫耳青", 5, 100), (lot.pm_c.name, lot.pm_c.num, lot.pm_c.max_m));
        }
        Assert.Equal(before, Ask(Path.Combine(folder, "world.v0.db"), holdings));

        // Lies beside the folder, not in it, so that the next start finds no world.db and makes a
        // new one. Dispose doesn't reach it there, hence the deletion in the finally.
        string carried = folder + "-carried.db";
        File.Move(WorldFile, carried);
        try
        {
            await using (var server = await Start()) await server.Ready;
            // The first half lists tables, indexes and the like by type and name, the second a row
            // for each field. A field declared "id INTEGER PRIMARY KEY" reads INTEGER, 0, nothing,
            // 1, thus "INTEGER01". Without ifnull a missing default would turn the whole text into
            // NULL. Sorting makes the order of fields irrelevant; of an index or trigger just the
            // name is compared, not its SQL.
            const string shape = """
                SELECT type, entry.name, '' FROM sqlite_master entry UNION ALL
                SELECT entry.name, field.name, field.type || field."notnull" || ifnull(field.dflt_value, '') || field.pk
                FROM sqlite_master entry, pragma_table_xinfo(entry.name) field ORDER BY 1, 2, 3
                """;
            Assert.Equal(Ask(WorldFile, shape), Ask(carried, shape)); // a table that changes needs a step, too
        }
        finally { File.Delete(carried); }
    }

    [Theory]
    [InlineData("json_remove(data, '$.e', '$.preE')", true)]
    [InlineData("data", false)] // he is married to her himself
    public async Task An_heir_in_a_world_of_an_older_program_is_known_to_his_fathers_widow(string data, bool isKnown)
    {
        Unpack("world-0");
        // The text is spliced in as an SQL expression, so "data" leaves the column as it is, while
        // json_remove takes two entries out of it. The flag goes to the character to whom 林巧儿
        // belongs, and both must stand in the file before the server opens it.
        Ask(WorldFile, $"UPDATE person SET data = {data} WHERE name = '林巧儿'; INSERT INTO flag SELECT c, '副本_巧儿邻居' FROM person WHERE name = '林巧儿'");
        await using (var server = await Start()) await server.Ready;
        Assert.Equal(isKnown, Ask(WorldFile, "SELECT text FROM flag").Contains(FamilyMessages.Elder));
    }

    /// <summary>
    /// Each row makes one trouble, expects its reason in a ClosedWorldException, takes the trouble
    /// away, and opens the same folder once more.
    /// </summary>
    [Theory]
    [InlineData("a newer program", "更新的程序")]
    [InlineData("another server", "另一个程序开着")]
    [InlineData("a taken port", "已经被别的程序占着")]
    [InlineData("no database", "坏了")]
    [InlineData("no settings", "读不懂")]
    [InlineData("no certificate", "坏了")]
    [InlineData("no folder", "写不进")]
    public async Task A_world_that_cannot_open_says_why_changes_nothing_and_opens_once_it_can(string trouble,
        string why)
    {
        int port = 0;
        // The file to be filled with nonsense. It stays null where the trouble is of another kind;
        // "no folder" sets it further down, to a directory standing in the place of world.db.
        string? broken = trouble switch
        {
            "no database" => WorldFile,
            "no settings" => Path.Combine(folder, "server.json"),
            "no certificate" => Path.Combine(folder, "server.pfx"),
            _ => null,
        };
        using var other = new TcpListener(IPAddress.Loopback, 0);
        GameServer? first = null;
        if (broken != null) File.WriteAllText(broken, "not at all what belongs here");
        else if (trouble == "another server") first = await Start();
        else if (trouble == "no folder") Directory.CreateDirectory(broken = WorldFile);
        else if (trouble == "a newer program")
        {
            Unpack("world-0");
            Ask(WorldFile, "PRAGMA user_version = 1000");
        }
        else
        {
            other.Start();
            // The number is known after Start, when the system has chosen it. The listener keeps
            // it taken until Stop, and the last Open then uses the same port.
            port = ((IPEndPoint)other.LocalEndpoint).Port;
        }

        // Waits for the start and for Ready, so a refusal counts wherever it comes up, and a
        // server that did open is closed again.
        async Task Open()
        {
            await using var server = await Start(port);
            await server.Ready;
        }
        Assert.Contains(why, (await Assert.ThrowsAsync<ClosedWorldException>(Open)).Message);

        // The directory must be asked about before broken, which is set for it too but can't be
        // read as a file. Deleting it without recursion fails if something was put inside, so this
        // also proves that nothing was written there. For the nonsense files the unchanged text
        // proves the same.
        if (trouble == "a newer program") Ask(WorldFile, "PRAGMA user_version = 0");
        else if (trouble == "no folder") Directory.Delete(WorldFile);
        else if (broken != null)
        {
            Assert.Equal("not at all what belongs here", File.ReadAllText(broken));
            File.Delete(broken);
        }
        other.Stop();
        if (first != null) await first.DisposeAsync();
        await Open();
    }

    [Fact]
    public async Task After_a_full_disk_the_log_gives_back_its_room_first()
    {
        string copy = Path.Combine(folder, "copy.db");
        using (var reader = new SqliteConnection($"Data Source={WorldFile};Pooling=False")) // whoever closes the file last carries over its log
        {
            await using (var server = await Start())
            {
                await server.Ready;
                // Opened while the server runs and kept open past its end, so that closing the
                // server isn't the last close, which would carry over the log by itself. SQLite
                // joins the log at the first read, hence the query; it is finished at once and
                // holds back no later carrying over.
                reader.Open();
                using var look = reader.CreateCommand();
                look.CommandText = "SELECT count(*) FROM clock";
                look.ExecuteScalar();
                var rules = server.Rules;
                await rules.Do(() => rules.Data.Change($"INSERT INTO clock (id, ahead) VALUES (1, 0)"));
                // Plays the full disk: from here on an insert into clock rolls back its whole
                // transaction and throws. Being TEMP, the trigger belongs to the server's
                // connection and never gets into the file. Row 1 has to be written before it.
                await rules.Do(() => rules.Data.Change($"CREATE TEMP TRIGGER full BEFORE INSERT ON clock BEGIN SELECT raise(ROLLBACK, 'full'); END"));
                await Assert.ThrowsAsync<SqliteException>(() => rules.Do(() => rules.Data.Change($"INSERT INTO clock (id, ahead) VALUES (2, 0)")));
                // Gives the rules one more turn after the failure, without writing anything new.
                await rules.Do(() => rules.Data.Number($"SELECT 1"));
            }
            // Copied without its log, so row 1 is in the copy only if the server itself has
            // carried it into the file. Row 2 was refused and must be missing.
            File.Copy(WorldFile, copy);
        }
        Assert.Equal(["1"], Ask(copy, "SELECT id FROM clock"));
    }

    [Fact]
    public async Task A_world_doesn_t_fit_into_a_file()
    {
        string file = Path.Combine(folder, "notes.txt");
        File.WriteAllText(file, "");
        // Here Start itself must refuse, for Ready isn't awaited.
        Assert.Contains("写不进", (await Assert.ThrowsAsync<ClosedWorldException>(() => GameServer.Start(file, 0))).Message);
    }

    [Theory]
    [InlineData("127.0.0.1")]
    [InlineData("::1")] // as a computer names itself: many homes can only be reached by such an address
    [InlineData("[::1]")]
    public async Task Friends_come_by_addresses_of_both_kinds(string host)
    {
        Assert.SkipUnless(host == "127.0.0.1" || HasNewAddress(), "This computer has no address of the newer kind.");
        // Listens on more than the loopback address of the other tests, since two of the rows come
        // by the newer kind. The host is set before the Visitor is made from the settings.
        await using var server = await GameServer.Start(folder, 0, GameServer.Everywhere);
        server.Settings.host = host;
        using var friend = new Visitor(server.Settings);
        Assert.True((await friend.Login("somebody", "secret1")).isSuc);
        Assert.NotNull((await friend.Come()).loginVC);

        static bool HasNewAddress()
        {
            using var door = new TcpListener(IPAddress.IPv6Loopback, 0);
            try { door.Start(); }
            catch (SocketException) { return false; }
            return true;
        }
    }

    [Fact]
    public async Task What_an_ended_program_left_in_its_log_is_in_the_file_when_the_world_opens_again()
    {
        await using (var ended = await TestWorld.Open())
        {
            using var guest = await ended.Guest("林远");
            // Copied while that world is still open, as a program that died would leave its files:
            // the guest may stand in the log alone. A proper close would carry him over and leave
            // nothing to test.
            foreach (string file in (string[])["world.db", "world.db-wal"]) File.Copy(Path.Combine(ended.Folder, file), Path.Combine(folder, file));
        }
        await using var server = await Start();
        await server.Ready;
        string alone = Path.Combine(folder, "copy.db");
        // The server is still running, so it can't have been its closing that brought the log into
        // the file.
        File.Copy(WorldFile, alone);
        Assert.Equal(["1"], Ask(alone, "SELECT count(*) FROM character WHERE name = '林远'"));
    }

    /// <summary>
    /// A Tap stands between friend and server and keeps the bytes that pass. With the right
    /// fingerprint the talk succeeds and stays unreadable; with a wrong one the visitor must break
    /// off before a name, password or ticket goes out in the clear.
    /// </summary>
    [Fact]
    public async Task Friends_speak_with_their_own_server_and_no_other_unheard()
    {
        await using var server = await Start();
        await using var tap = new Tap(server.Settings.port);
        using var friend = new Visitor(Copied());
        Assert.True((await friend.Login("somebody", "secret1")).isSuc);
        Assert.NotNull((await friend.Come()).loginVC);
        AssertNothingHeard();

        foreach (var (mistaken, why) in new[] { (Copied(fingerprint: new('0', 64)), "答话的不是"), (Copied(fingerprint: ""), "是旧的") })
        {
            // Carries the ticket of the true friend, so that Come has a real secret to betray; it
            // is among the words looked for below.
            using var deceived = new Visitor(mistaken) { Ticket = friend.Ticket };
            await Assert.ThrowsAsync<IOException>(() => deceived.Login("somebody", "secret1"));
            Assert.Contains(why, mistaken.Distrust);
            Assert.True(Connection.IsLoss((await Record.ExceptionAsync(() => deceived.Come()))!));
            using var game = Session.Open();
            (game.KV.bIsLoadData, game.KV.bIsSaveData, game.KV.Server) = (false, false, mistaken);
            game.Run(() => Manage.ConnectIP(Rules.Reports));
            Playing.Until(game, () => game.Ui.LastCenterText.Contains(why)); // whoever reports a trouble doesn't try again in vain
            AssertNothingHeard();
        }

        // The file as a friend has it, who comes from another computer.
        ServerSettings Copied(string? fingerprint = null)
        {
            // Read from disk anew for each call, so a change here doesn't touch the server's own
            // settings. Null keeps the fingerprint of the file, while an empty text replaces it.
            var copy = G_Fun.getObFromJosn<ServerSettings>(File.ReadAllText(Path.Combine(folder, "server.json")))!;
            (copy.host, copy.port, copy.fingerprint) = (Dns.GetHostName(), tap.Port, fingerprint ?? copy.fingerprint);
            return copy;
        }

        // Every friend has the key of the envelopes: whoever listens must not even hear these.
        void AssertNothingHeard()
        {
            const byte tlsHandshake = 22;
            byte[] heard = tap.Heard;
            Assert.Equal(tlsHandshake, heard[0]);
            // Latin-1 makes one character of each byte, so encrypted bytes can't spoil the search,
            // and a word sent in the clear would be found as it stands.
            string text = Encoding.Latin1.GetString(heard), ticket = friend.Ticket!.key!;
            Assert.All((string[])["somebody", "secret1", "POST", "HTTP/1.1", ticket], secret => Assert.DoesNotContain(secret, text, StringComparison.Ordinal));
        }
    }

    [Fact]
    public async Task A_disk_that_is_full_for_a_moment_costs_nobody_anything()
    {
        await using var server = await Start();
        await server.Ready;
        using var player = await Visitor.Arrive(server.Settings, "白案板");
        var rules = server.Rules;
        using var other = await Visitor.Arrive(server.Settings, "沈舟");
        string save = await player.Enter();
        await rules.Do(() =>
        {
            // SQLite doesn't go below the present size, so asking for 1 freezes the file at the
            // pages it has.
            rules.Data.Number($"PRAGMA max_page_count = 1"); // no more than there are
            // Fills the room left in those pages, from coarse to fine: lines of 2000 letters until
            // one fails, then 200, then 1. After that not even the shortest line fits.
            foreach (int size in (int[])[2000, 200, 1])
                while (rules.Happen(_ => rules.Data.Change(
                    $"INSERT INTO line (channel, scope, account, name, camp, kind, text, t) VALUES (99, '', 0, '', 0, 0, {new string('x', size)}, 0)"))) { }
        });
        static Task<WS_FreeSendChatMsgRC> Say(Visitor who) =>
            who.Ask(ChatMessages.Say, new() { m_oE = ChatMode.World, c = "有人在吗？" });

        Assert.Contains("磁盘满了", (await Say(player)).tips);
        Assert.True((await player.Ask(LoginMessages.Ping)).isSuc);
        // The refused chat has cost him nothing: he is still answered, and his save is the same
        // text as before.
        Assert.Equal(save, await player.Enter());
        await rules.Do(() => rules.Data.Number($"PRAGMA max_page_count = 1000000"));
        Assert.True((await Say(other)).isSuc);
    }

    [Fact]
    public async Task Whoever_knocks_while_nothing_can_be_written_is_told_why()
    {
        await using var server = await Start();
        await server.Ready;
        var rules = server.Rules;
        using var player = new Visitor(server.Settings);
        // SQLite now refuses writes on the server's connection but still reads, so a new visitor
        // can be answered though not entered. The same login must succeed once this is lifted.
        await rules.Do(() => rules.Data.Number($"PRAGMA query_only = 1"));
        Assert.Contains("写不进磁盘", (await player.Login("visitor", "secret")).tips);
        await rules.Do(() => rules.Data.Number($"PRAGMA query_only = 0"));
        Assert.True((await player.Login("visitor", "secret")).isSuc);
    }

    [Fact]
    public async Task What_fails_halfway_between_two_requests_leaves_nothing()
    {
        await using var server = await Start();
        await server.Ready;
        var rules = server.Rules;
        await Assert.ThrowsAsync<TimeoutException>(() => rules.Do(() =>
        {
            // The change and the exception share one Do, which must undo the first and hand the
            // second to its caller. A Do of its own reads the value afterwards.
            rules.Data.Change($"UPDATE house SET drawn = 7");
            throw new TimeoutException();
        }));
        Assert.NotEqual(7, await rules.Do(() => rules.Data.Number($"SELECT drawn FROM house")));
    }
}
