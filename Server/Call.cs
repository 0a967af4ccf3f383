namespace Varnok.Server;

/// <summary>One request while it is answered: who asks, what changes, and who hears of it besides the answer.</summary>
sealed class Call(Rules rules, Player? asker)
{
    readonly List<(int Account, WS_Msg News)> news = [];
    readonly HashSet<Character> changed = [];
    readonly List<Action> after = [];

    /// <summary>Who asks. Nobody does when something happens by itself.</summary>
    public Player Player => asker ?? throw new InvalidOperationException("Nobody has asked.");

    public int Account => asker?.Account ?? 0;

    /// <summary>The character whom he plays.</summary>
    public Character Me => rules.Characters.Find(Player.Character) ?? throw new Refused("请重新登录。");

    /// <summary>It was tried in earnest and went wrong: what it cost stays paid, and this is why.</summary>
    public string? Failure { get; set; }

    /// <summary>Does his game show him, and not another one of his family?</summary>
    public bool IsPlayed(Character who) => rules.Characters.Here(who.Id) != null;

    /// <summary>Somebody has changed, and is written down with the rest of the request.</summary>
    public void Keep(Character who) => changed.Add(who);

    /// <summary>Changes somebody, and tells him everything that it brings him or costs him.</summary>
    public void Change(Character who, Action<M_PData> change, bool isSaidElsewhere = false)
    {
        var before = new Ledger(who) { IsSaidElsewhere = isSaidElsewhere };
        using (rules.AsHimself(who)) change(who.Person);
        before.Tell(this);
        Keep(who);
    }

    /// <summary>Gives somebody goods or stones, or takes them.</summary>
    /// <param name="who">Who gets them.</param>
    /// <param name="goods">What.</param>
    /// <param name="number">How many; below 0 he loses them.</param>
    /// <param name="isSaidElsewhere">He is told of it in words of their own.</param>
    public void Give(Character who, string goods, double number, bool isSaidElsewhere = false) => Change(who, person =>
    {
        if (number > 0) person.addGoods4Bag(goods, number);
        else person.subGoods4Bags(goods, -number);
    }, isSaidElsewhere);

    public void Pay(Character who, double stones)
    {
        if (who.Person.getLS_Num() < stones) throw rules.Words.No("灵石不足");
        Give(who, Character.Stones, -stones);
    }

    /// <summary>
    /// Tells somebody something, if he is here once the request has been kept. The asker hears it before his answer.
    /// </summary>
    public void Tell<TNews>(int account, Push<TNews> push, TNews record) where TNews : class => Tell([account], push, record);

    /// <summary>Tells several the same.</summary>
    public void Tell<TNews>(IEnumerable<int> accounts, Push<TNews> push, TNews record) where TNews : class
    {
        var one = News(push, record);
        news.AddRange(accounts.Select(account => (account, one)));
    }

    /// <summary>Tells the asker something that must come after his answer.</summary>
    public void TellLater<TNews>(Push<TNews> push, TNews record) where TNews : class =>
        After(() => asker?.Line.Say([News(push, record)]));

    public void TellLater(Sign sign) => After(() => asker?.Line.Say([News(sign)]));

    /// <summary>Tells everybody of somebody's camp who is here.</summary>
    public void TellCamp(Character who, Sign sign) => After(() =>
    {
        foreach (var player in rules.Here)
            if (rules.Characters.Here(player.Character) is { } one && (one.World, one.Camp) == (who.World, who.Camp))
                player.Line.Say([News(sign)]);
    });

    /// <summary>Does something that needs the request to be kept.</summary>
    public void After(Action action) => after.Add(action);

    /// <summary>Writes everybody down who has changed. Growing may earn somebody a gift: he comes after them.</summary>
    public void Write()
    {
        List<Character> first = [.. changed];
        changed.Clear();
        foreach (var who in first)
            if (who.Keep(rules.Data) is { } realm) rules.Friends.HasGrown(this, who, realm);
        foreach (var thanked in changed) thanked.Keep(rules.Data);
    }

    /// <summary>Tells the asker what he was not to know before.</summary>
    public void TellHeld()
    {
        news.AddRange(Player.Held.Select(one => (Account, one)));
        Player.Held.Clear();
    }

    /// <summary>What came of it gives the end of a fight away: whoever sees that fight hears it afterwards.</summary>
    public bool IsSecret { get; set; }

    /// <summary>What the asker hears before his answer.</summary>
    /// <param name="isSeeing">He has the fight before his eyes, or will have it with the answer.</param>
    public List<WS_Msg> TakeOwn(bool isSeeing = true)
    {
        List<WS_Msg> own = [.. from one in news where one.Account == Account select one.News];
        if (own.Count == 0) return own;
        if (!IsSecret || !isSeeing) return Player.Hear(own);
        Player.Hold(own);
        return [];
    }

    /// <summary>Lets everybody else hear of it.</summary>
    public void Spread()
    {
        foreach (var others in news.Where(one => one.Account != Account).ToLookup(one => one.Account, one => one.News))
            if (rules.Find(others.Key) is not { } other) continue;
            else if (IsSecret && other.IsWatching) other.Hold(others);
            else if (other.Hear(others) is { Count: > 0 } heard) other.Line.Say(heard);
        foreach (var action in after) action();
    }

    public static WS_Msg News(Sign sign) => new() { tag = -1, eTag = sign.Code, data = "\"\"" };

    public static WS_Msg News<TNews>(Push<TNews> push, TNews record) where TNews : class =>
        new() { tag = -1, eTag = push.Code, data = G_Fun.getObToJosn(record) };
}
