using Newtonsoft.Json;

namespace Varnok.Server;

// Who is here, and how something happens: all of it or nothing.
sealed partial class Rules
{
    /// <summary>The half of the server that takes reports of troubles and nothing else.</summary>
    public const int Reports = 5999;

    readonly Dictionary<int, Player> here = [];

    /// <summary>Everybody who is here.</summary>
    public IReadOnlyCollection<Player> Here => here.Values;

    public Player? Find(int account) => here.GetValueOrDefault(account);

    /// <summary>
    /// Something that happens without being asked for, between two requests: all of it stays or nothing, and only then
    /// somebody hears of it. Answers whether it did.
    /// </summary>
    /// <param name="deed">What happens.</param>
    /// <param name="who">To whom; null when it concerns nobody more than others.</param>
    public bool Happen(Action<Call> deed, Player? who = null)
    {
        var call = new Call(this, who);
        try
        {
            using var _ = As(who);
            deed(call);
            call.Write();
            Data.Commit();
            Characters.Settle();
            if (call.TakeOwn(isSeeing: who?.Sees != null) is { Count: > 0 } own) who!.Line.Say(own);
            call.Spread();
            return true;
        }
        catch (Refused) { Undo(); }
        catch (Exception problem)
        {
            Undo();
            Complain("Time brought trouble.", problem);
        }
        return false;
    }

    /// <summary>Takes one request, if it comes from somebody who may ask.</summary>
    public void Take(Line line, WS_Msg msg)
    {
        if (line.Half == Reports) ShowOut(line, msg, ReportBox.Take(msg, line.From));
        else if ((line.Player ?? Accounts.Welcome(line, msg)) is not { } player)
            ShowOut(line, msg, new() { tips = "请重新登录。" });
        // he may have come in by another door, and speaks there
        else if (line.Player != null && here.GetValueOrDefault(player.Account) != player) return;
        else if (player.IsNew(msg.tag)) Grant(line, player, msg);
    }

    /// <summary>Answers a question of one of those who have always lived here, and forgets it.</summary>
    public void Rehearse(Request question, string ask)
    {
        var native = Characters.Find(Natives.Everywhere()[0])!;
        var player = new Player(new() { id = native.Account }, Rehearsal.Nowhere(this), half: 0, lastTag: 0) { Character = native.Id };
        var call = new Call(this, player);
        try
        {
            using var _ = As(player);
            answers.Give(call, new() { eTag = question.Code, data = ask });
            call.Write();
        }
        catch (Refused) { }
        finally
        {
            Undo();
            Characters.Leave(native.Id);
        }
    }

    static void ShowOut(Line line, WS_Msg msg, WS_NormalRC reply)
    {
        line.Say([Answer(msg, reply)]);
        line.Leave();
    }

    /// <summary>Does what is asked. Everything of it stays or nothing, and only then somebody hears of it.</summary>
    void Grant(Line line, Player player, WS_Msg msg)
    {
        var call = new Call(this, player);
        int before = player.Character;
        bool isKept = false;
        try
        {
            using var _ = As(player);
            string reply = answers.Give(call, msg);
            call.Write();
            if (Data.IsChanging) Accounts.KeepTag(player);
            Data.Commit();
            isKept = true;
            Characters.Settle();
            if (line.Player == null) Enter(player);
            line.Say([.. call.TakeOwn(), new() { tag = msg.tag, eTag = msg.eTag, data = reply }]);
            call.Spread();
            Session.Current.Stage.Step(); // whatever the game's rules left for later
        }
        catch (Refused no)
        {
            Undo(isWhole: true);
            GoBack();
            line.Say([Answer(msg, no.Reply)]);
        }
        catch (Exception problem) when (problem is not JsonException)
        {
            Undo();
            GoBack();
            Complain($"{msg.eTag} failed.", problem);
            line.Say([Answer(msg, new WS_NormalRC { tips = Troubles.Unwritten(problem) ?? Request.NoReason })]); // without a word some questions would seem granted
        }
        catch
        {
            Undo(); // he sent what is no record, and is shown out
            throw;
        }

        // Whom he was about to play may never have been written down, and his number will be somebody else's.
        void GoBack()
        {
            if (isKept || before == player.Character) return;
            Characters.Play(before, player.Character);
            player.Character = before;
        }
    }

    /// <summary>Puts a present into somebody's bag. Whoever isn't here reads of it when he comes back.</summary>
    public bool Give(string name, string goods, double number)
    {
        if (number is not (> 0 and <= int.MaxValue) || ManageExplains.GI().getExplainByName(goods) is not { IsThing: true }) return false;
        int id = Data.Number($"SELECT id FROM character WHERE kind = 1 AND name = {name}");
        if (Characters.Find(id) is not { } owner) return false;
        return Happen(call =>
        {
            var before = new Ledger(owner);
            // forged pieces are numbered in the save of whoever gets them
            using (AsHimself(owner)) owner.Person.addGoods4Bag(goods, number);
            call.Keep(owner);
            if (LianQi_Ma.GI().getDByName(goods) != null) before.Tell(call); // no two are alike: he must hear of these
            else if (Characters.Here(id) is { Role: null }) call.Tell(owner.Account, NewsMessages.Gift, new() { name = goods, num = number });
            Chat.Note(call, owner, Words.News("送来", ManageExplains.Called(goods), number));
        });
    }

    /// <summary>Until it is disposed of, the game's rules mean this character when they speak of the player.</summary>
    public InCharge As(Character who) => new(who.Playing, who.Place);

    /// <summary>The same for somebody who may be somebody else just now: what is his own comes to him.</summary>
    public InCharge AsHimself(Character who) => new(who.Save, who.Place);

    InCharge? As(Player? player) =>
        player is { Character: not 0 } && Characters.Find(player.Character) is { } played ? As(played) : null;

    /// <param name="isWhole">A rule has refused, and nothing has gone wrong.</param>
    void Undo(bool isWhole = false)
    {
        Data.Rollback();
        Characters.Forget(isWhole);
    }

    static WS_Msg Answer(WS_Msg to, WS_NormalRC reply) =>
        new() { tag = to.tag, eTag = to.eTag, data = G_Fun.getObToJosn(reply) };

    /// <summary>Somebody has shown his ticket. Where he was before, he is no longer.</summary>
    public void Enter(Player player)
    {
        if (here.TryGetValue(player.Account, out var before))
        {
            before.Line.Say([Call.News(LoginMessages.Elsewhere)]);
            before.Line.Leave();
            Characters.Leave(before.Character);
        }
        here[player.Account] = player;
        player.Line.Player = player;
        if (before != null) SeeOff(before);
    }

    public void Leave(Player player)
    {
        if (here.GetValueOrDefault(player.Account) != player) return;
        here.Remove(player.Account);
        Characters.Leave(player.Character);
        SeeOff(player);
    }

    void SeeOff(Player player) => Happen(call =>
    {
        People.HasGone(call, player);
        Fights.SeeOff(call, player);
        Chat.Remember(player);
    });
}
