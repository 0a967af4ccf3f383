namespace Varnok;

/// <summary>
/// The next tribulation above, as it would go today with the pills for it, and what would turn it: nobody should buy one pill
/// after the other for a thunder that he can't stand.
/// </summary>
public sealed class ThunderAhead
{
    /// <summary>What pills leave of a thunder.</summary>
    public const float WithPills = 0.7f;

    const int Fights = 20, ManyFights = 60, BodySteps = 12;
    const string Shop = "三界商人";

    /// <summary>Who goes along with anybody who has asked them nicely: half of the blows fall on them.</summary>
    static readonly string[] Helpers = ["孟添茶", "韩不挪"];

    /// <summary>Of his spare arts only the strongest are tried: the map would stand still for whoever knows forty.</summary>
    const int MostSpare = 6;

    /// <summary>A book that turns less than this isn't worth his stones.</summary>
    const double Much = 0.2;

    /// <summary>Whoever stands so many of them isn't sent to a shop.</summary>
    const double Sure = 0.8;

    Fitness known;

    /// <summary>More often than not he would stand it as he is.</summary>
    public bool IsStood { get; private set; }

    /// <summary>He would, but not today: the element of the day is on the thunder's side.</summary>
    public bool IsBadDay { get; private set; }

    /// <summary>An art that he knows and hasn't at hand, and the one in whose place it would help him; null when that turns nothing.</summary>
    public (string Art, string Other)? Change { get; private set; }

    /// <summary>The book on the shelf that would help him most for its price; null when none helps much.</summary>
    public explainsData? Book => Books is [var first, ..] ? first : null;

    /// <summary>That one, and those that he needs after it: he should know the price of the whole.</summary>
    public List<explainsData> Books { get; } = [];

    /// <summary>What he needs for it besides the first book, as part of a sentence; empty when that is all.</summary>
    public string Besides => Book == null ? ""
        : string.Concat(Books.Skip(1).Select(book => $"{book.name}也学了，")) + (Body > 0 ? $"炼体也练到{Body}，" : "");

    /// <summary>He would stand it more often than not; with this book more often still. Null when none helps much.</summary>
    explainsData? steadier;

    /// <summary>Where to ask the friend, and how; empty without one.</summary>
    public string WhereFriendIs => Friend == null ? "" : TownWords.GI().下一件[NextThing.WithFriend + Friend].要;

    /// <summary>What would make a thunder surer that he stands as he is; empty when there is nothing to say.</summary>
    public string Steadier => steadier is { } book ? $"要更稳，学一门{book.name}，三界铺有，{book.buyLS}灵石。"
        : IsStood && Friend is { } friend ? $"要更稳，叫上{friend}一起挨：{WhereFriendIs}。" : "";

    /// <summary>Who would turn it, or make it much surer, by standing beside him, where no single book does; null when that turns nothing.</summary>
    public string? Friend { get; private set; }

    /// <summary>With so much experience of the body he would stand it, or come as near to it as he can; 0 when that isn't what he lacks.</summary>
    public int Body { get; private set; }

    /// <summary>With that he would stand it, and doesn't only come nearer to it.</summary>
    public bool IsBodyEnough { get; private set; }

    /// <summary>What lies before somebody who can't learn any more without it; null for everybody else.</summary>
    public static ThunderAhead? Of(M_PData person)
    {
        if (XiuLianJingJie.GI().NextThunder(person) is not { } cap || person.XiuZhenExp < cap.to) return null;
        var ahead = Session.Current.Thunder ??= new();
        var now = Fitness.Of(person);
        bool isHardened = ahead.Body > 0 && person.BodyExp >= ahead.Body; // he may be hardly stronger for it
        if (ahead.known != now || isHardened) ahead.LookAt(person, cap);
        ahead.known = now;
        return ahead;
    }

    /// <summary>The same while he still learns, as it will be when he can't any more: whoever knows early what it takes can divide his days.</summary>
    public static ThunderAhead? Later(M_PData person)
    {
        if (XiuLianJingJie.GI().NextThunder(person) is not { } cap) return null;
        var then = person.clone();
        then.XiuZhenExp = Math.Max(person.XiuZhenExp, cap.to);
        return Of(then);
    }

    /// <summary>How many of ten such thunders he would stand today as he is.</summary>
    public static int OfTen(M_PData person, bool hasPills) =>
        (int)(10 * Try(person, hasPills ? WithPills : 1, ManyFights, Manage.GI().m_sFengShui).Won); // ten of ten are all of them

    void LookAt(M_PData person, JingJieOneData cap)
    {
        var (won, worth) = Try(person, WithPills); // what he learns for it is for more than a day
        Books.Clear();
        (Change, Friend, Body, steadier) = (null, null, 0, null);
        if (IsDecided(person, won))
        {
            if (won < Sure && (steadier = BestBook(person, worth, Much / 2)) == null) Friend = FriendFor(person, won + Much); // he comes along for nothing
            IsBadDay &= Friend == null; // with him another day may be none
            return;
        }
        var (names, then, more) = Changes(person).Select(change => (change.Names, change.Then, More: Try(change.Then, WithPills).Worth - worth))
            .OrderByDescending(one => one.More).FirstOrDefault();
        if (more > Much) // it costs nothing; what else is missing is looked for as if he had done it
        {
            (Change, person) = (names, then);
            (won, worth) = Try(person, WithPills);
            if (IsDecided(person, won)) return;
        }
        bool hasBeenStruck = person.m_uJJ_Idx > 0; // before the first one everybody learns to strike
        while (BestBook(person, worth, Much) is { } book)
        {
            var learned = Knowing(person, book.name);
            (won, worth) = Try(learned, WithPills);
            if (won <= 0.5 && hasBeenStruck && FriendFor(person) != null) break; // and he comes along for nothing
            Books.Add(book);
            if (won > 0.5) return;
            person = learned; // he is told at once what else he lacks
        }
        Friend = FriendFor(person);
        if (Friend != null || person.BodyExp >= cap.to) return;
        Body = BodyFor(person, cap.to);
        IsBodyEnough = Try(Hardened(person, Body), WithPills).Won > 0.5;
    }

    /// <summary>Somebody who isn't with him yet, and for whom there is room.</summary>
    static string? FriendFor(M_PData person, double least = 0.5)
    {
        if (!ManageSave.IsAncestor || person.getDW().Count >= M_PData.MostCompanions) return null;
        string? name = Array.Find(Helpers, one => person.getAryDW().TrueForAll(companion => companion.n != one));
        if (name == null || ManagePerson.GI().getPDByName(name) is not { } known) return null;
        var friend = (ManageSave.GI().getPD_SD(name) ?? PD_SD.CreatePD_MPD(known)).toPD(person);
        friend.XiuZhenExp = Math.Min(friend.XiuZhenExp, XiuLianManage.MostBeside(person, Discipline.Cultivation));
        friend.BodyExp = Math.Min(friend.BodyExp, XiuLianManage.MostBeside(person, Discipline.Body));
        return Try(person, WithPills, friend: friend).Won > least ? name : null;
    }

    /// <summary>The book on the shelf that turns most for its price.</summary>
    static explainsData? BestBook(M_PData person, double worth, double least) => Shelf.Where(book => person.getWGData(book.name) == null)
        .Select(book => (Book: book, More: Try(Knowing(person, book.name), WithPills).Worth - worth))
        .Where(one => one.More > least)
        .OrderByDescending(one => one.More / one.Book.buyLS).Select(one => one.Book).FirstOrDefault();

    /// <summary>The least that would do; all that he can have if nothing does.</summary>
    static int BodyFor(M_PData person, int most)
    {
        int step = most / BodySteps, low = (int)person.BodyExp / step, high = BodySteps;
        while (high - low > 1)
        {
            int middle = (low + high) / 2;
            if (Try(Hardened(person, middle * step), WithPills).Won > 0.5) high = middle;
            else low = middle;
        }
        return high == BodySteps ? most : high * step;
    }

    /// <summary>More often than not he would stand it. Whether today is the day for it is another question.</summary>
    bool IsDecided(M_PData person, double won)
    {
        IsStood = won > 0.5;
        IsBadDay = IsStood && Try(person, WithPills, ManyFights, Manage.GI().m_sFengShui).Won <= 0.5; // he reads the same number before he steps up
        return IsStood;
    }

    /// <summary>What he could buy. Nobody sells them to a child in the other realm.</summary>
    static List<explainsData> Shelf => ManageSave.GI().HasGame && !ManageSave.IsAncestor ? [] : ManageExplains.GI().getExplainBySellerName(Shop) ?? [];

    /// <summary>Which part of the fights he would win, and how near he comes to it in all.</summary>
    static (double Won, double Worth) Try(M_PData person, float strength, int fights = Fights, string element = "", M_PData? friend = null)
    {
        if (ManagePerson.GI().getPDByName(XiuLianJingJie.GI().ThunderNamed(XiuLianJingJie.ThunderFor(person.m_uJJ_Idx)))?.clone() is not { } thunder) return (1, 2);
        thunder.m_fPD_FT_Rate *= strength;
        var (won, hurt) = Rehearsal.Try(friend == null ? [person, .. person.Companions] : [person, .. person.Companions, friend], [thunder], fights, element);
        return ((double)won / fights, (double)won / fights + hurt);
    }

    static IEnumerable<((string Art, string Other) Names, M_PData Then)> Changes(M_PData person) =>
        from art in (person.GetWuGong4Bag("武技") ?? []).Concat(person.GetWuGong4Bag("法术") ?? [])
            .Where(art => art is { Row: not null, IsChoice: false }).OrderByDescending(art => ManageWuGong.GI().getFT(art.lsName)).Take(MostSpare)
        from slot in Enumerable.Range(0, M_PData.ChosenSlots)
        let other = person.OuterArtIn(slot)
        where other != null
        select ((art.lsName, other.lsName), Changed(person, art.lsName, slot));

    static M_PData Changed(M_PData person, string art, int slot)
    {
        var changed = person.DeepClone();
        changed.Exchange(art, slot);
        return changed;
    }

    static M_PData Knowing(M_PData person, string art)
    {
        var learned = person.DeepClone();
        learned.TakeUp(ManageWuGong.GI().getBRByName(art)!);
        return learned;
    }

    static M_PData Hardened(M_PData person, double body)
    {
        var hardened = person.clone();
        hardened.BodyExp = body;
        return hardened;
    }
}
