using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Varnok.Server;

/// <summary>
/// Makes the maps that no table holds: small dungeons with one opponent, the realms of the elements, the clouds of the
/// tribulations. What they say is in the table of texts.
/// </summary>
sealed partial class LifeMapMaker(Words words, Clock clock)
{
    public const int FirstElement = 1100;
    const string Lost = "61005", Close = "100001", Breaks = "突破瓶颈";

    sealed record Spot(int X, int Y, string Name, string Text);

    /// <summary>The map of a part, or null for one that the tables have.</summary>
    /// <param name="part">Its number.</param>
    /// <param name="isKnown">It is for somebody who has been at its end before.</param>
    public GenMapSaveGo? Make(int part, bool isKnown = false)
    {
        if (part >= MapPart.FirstTribulation) return part == MapPart.FirstTribulation ? null : Tribulation(part);
        if (FuBenD_Ma.GI().getD4ID(Text(part)) is not { } dungeon) return null;
        if (dungeon.id == FuBenD_Ma.IllusionRealm) return Illusion(part);
        if (part >= FirstElement) return Element(dungeon, isKnown);
        return words.生成副本.GetValueOrDefault(dungeon.id) is { } plan ? Small(dungeon, plan, isKnown) : null;
    }

    static string Text(int number) => number.ToString(CultureInfo.InvariantCulture);

    static GenMapSaveGo Small(FuBenOne_D dungeon, DungeonPlan plan, bool isKnown)
    {
        var (x, y) = (plan.对手在[0], plan.对手在[1]);
        var spots = plan.地点.Select(place => new Spot(place.格[0], place.格[1], place.名, place.话)).ToList();
        var map = Draw(dungeon, spots, dungeon.guard, (x, y), Greetings(plan.开口, plan.再开口, isKnown), [plan.胜后, .. plan.再胜后], Rewards(dungeon), plan.说明);
        if (dungeon.isPD_FB()) AddCushion(map, dungeon, spots[0]);
        foreach (var guest in plan.来客) AddGuest(map, guest);
        return map;
    }

    /// <summary>Somebody who is himself at an earlier time can practise and rest there, and go on to what came later, or back.</summary>
    static void AddCushion(GenMapSaveGo map, FuBenOne_D dungeon, Spot at)
    {
        const string name = "蒲团";
        const int first = 10012;
        List<(string Text, string Keyword)> answers = [("修真", "副本-修真"), ("炼体", "副本-炼体"), ("歇一歇", "副本-休息")];
        if (FuBenD_Ma.GI().getD().Values.FirstOrDefault(
                later => later.pre_id == dungeon.CPart && later.pd_fb_n == dungeon.pd_fb_n) is { } next)
            answers.Add(($"睡到【{next.name}】", "副本-进入_" + next.id));
        if (FuBenD_Ma.GI().getD4ID(Text(dungeon.pre_id)) is { } before) answers.Add(($"倒着睡回【{before.name}】", "副本-离开"));
        Put(map.mca_d, "10011", new
        {
            name,
            id = "10011",
            maxFriend = 100,
            actionText = (string[])[.. answers.Select(answer => answer.Text), "返回"],
            resultTo = (string[])[.. answers.Select((_, i) => Text(first + i)), Close]
        });
        for (int i = 0; i < answers.Count; i++)
            Put(map.mca_d, Text(first + i), new { id = Text(first + i), rewardName = (string[])[answers[i].Keyword, "关闭对话框"] });
        Put(map.exp_d, "12", new { _id = 12, id = "12", name, pos = (int[])[at.X, at.Y] });
        Put(map.c_d, "2", new { id = "2", name, explain = "坐上去还是热的。有人刚起来，大概就是你自己。" });
    }

    /// <summary>Somebody comes on a day and stays. He has something to say on each of his first days, and later the last of it.</summary>
    static void AddGuest(GenMapSaveGo map, PlannedGuest guest)
    {
        string place = Text(20 + guest.日);
        Put(map.exp_d, place, new { _id = 20 + guest.日, id = place, name = guest.名, pos = guest.格, isRunShow = true });
        Put(map.c_d, place, new { id = place, name = guest.名, explain = guest.说明 });
        for (int i = 0; i <= guest.话.Count; i++)
        {
            string id = Text(10100 + (guest.日 * 10) + i);
            bool isLater = i == guest.话.Count;
            Put(map.mca_d, id, new
            {
                id,
                name = guest.名,
                maxFriend = 100,
                speakText = (string[])[guest.话[isLater ? i - 1 : i]],
                actionText = (string[])["返回"],
                resultTo = (string[])[Close],
                priority = isLater ? 0 : 1,
                priorityName = isLater ? null : (string[])[$"Day{guest.日 + i}"],
                posTo = i == 0 ? (string[])[place] : null,
            });
        }
    }

    GenMapSaveGo Element(FuBenOne_D dungeon, bool isKnown)
    {
        string element = dungeon.name[..1];
        var plan = words.五行之境[element];
        var spots = plan.地点.Select((place, i) => new Spot(0, -6 + i, place.Key, place.Value)).ToList();
        return Draw(
            dungeon,
            spots,
            dungeon.guard,
            (0, spots[^1].Y),
            Greetings(plan.开口, plan.再开口, isKnown),
            [plan.胜后, .. plan.再胜后],
            Rewards(dungeon),
            $"它是{element}之境中的首领，看起来凶恶无比。");
    }

    /// <summary>What he first said may be settled: whoever has been there before hears something else.</summary>
    static List<string> Greetings(string first, List<string> later, bool isKnown) => isKnown && later.Count > 0 ? later : [first];

    /// <summary>What waits at the end. Whoever was somebody else there is rewarded when he is himself again.</summary>
    static List<(string Name, string Number, int Chance)> Rewards(FuBenOne_D dungeon) => dungeon.isPD_FB() || dungeon.rewardS == null
        ? []
        : [.. dungeon.rewardS.Select((name, i) => (name, G_Fun.getListOne4Idx(dungeon.rewardNum, i) ?? "1", G_Fun.getListOne4Idx(dungeon.rewardRand, i)))];

    static GenMapSaveGo Draw(
        FuBenOne_D dungeon, List<Spot> spots, string opponent, (int X, int Y) at, List<string> greetings, List<string> endings,
        List<(string Name, string Number, int Chance)> rewards, string? look = null)
    {
        string end = dungeon.isPD_FB() ? "副本-通过" : "副本结束";
        var map = new GenMapSaveGo { fb_id = dungeon.CPart };
        foreach (var row in spots.GroupBy(spot => spot.Y))
            Put(map.place_d, Text(row.Key), new JObject(row.Select(spot => new JProperty(
                spot.X < 0 ? $"X_{-spot.X}" : $"X{spot.X}",
                spot.Text.Length > 0 ? $"{spot.Name}\n{spot.Text}" : spot.Name)))
            {
                ["id"] = Text(row.Key)
            });
        Put(map.exp_d, "11", new { _id = 11, id = "11", name = opponent, pos = (int[])[at.X, at.Y], isRemove = true });
        Put(map.mca_d, "10001", new
        {
            id = "10001",
            name = opponent,
            maxFriend = 100,
            speakText = greetings,
            actionText = (string[])["动手", "快速战斗", "返回"],
            resultTo = (string[])["10002", "10004", Close]
        });
        foreach (string fight in (string[])["10002", "10004"])
            Put(map.mca_d, fight, new
            {
                id = fight,
                rewardName = (string[])["战斗", "关闭对话框"],
                battleEndTo = (string[])["10003", Lost],
                isFastBattle = fight == "10004"
            });
        Put(map.mca_d, "10003", new
        {
            id = "10003",
            name = opponent,
            posTo = (string[])["11"],
            showText = endings[0],
            moreText = endings[1..],
            rewardName = (string[])[.. rewards.Select(one => one.Name), end],
            rewardNum = (float[])[.. rewards.Select(one => G_Fun.String2Float(one.Number)), 1],
            rewardRand = (int[])[.. rewards.Select(one => one.Chance), 100],
            rewardType = (int[])[.. rewards.Select(_ => 1), 0],
        });
        var known = CharacterManage.GI().getDByName(opponent);
        Put(map.c_d, "1", new { id = "1", name = opponent, explain = look ?? known?.explain ?? "它在这儿很久了。", known?.zhangxiang });
        return map;
    }

    /// <summary>
    /// All tribulations are like the first, with another thunder, other words and another end. Whoever grew up between two of them meets the later
    /// one.
    /// </summary>
    GenMapSaveGo? Tribulation(int part)
    {
        int index = XiuLianJingJie.ThunderFor(part - MapPart.FirstTribulation);
        if (words.雷劫图.对手.GetValueOrDefault(Text(index)) is not { } thunder) return null;
        const int chapter = Manage.OnlineChapter;
        var (first, own) = (words.雷劫图.各道["0"], words.雷劫图.各道[Text(index)]);
        (string, string)[] differences = [(words.雷劫图.对手["0"], thunder), (first.样子, own.样子), (first.答话, own.答话), (first.胜后, own.胜后)];
        JObject Like(string file) =>
            JObject.Parse(differences.Aggregate(Manage.getFile(file)!, (table, other) => table.Replace(other.Item1, other.Item2, StringComparison.Ordinal)));
        var map = new GenMapSaveGo
        {
            fb_id = part,
            mca_d = Like(Manage.getActionFileName(chapter, MapPart.FirstTribulation)),
            place_d = Like(Manage.getPlaceFileName(chapter, MapPart.FirstTribulation)),
            exp_d = Like(Manage.getPosFileName(chapter, MapPart.FirstTribulation)),
            c_d = Like(Manage.getPersonFileName(chapter, MapPart.FirstTribulation)),
        };
        foreach (var node in map.mca_d["data"]!.Children<JProperty>().Select(node => node.Value))
            if (node["rewardName"]?.Values<string>().ToList().IndexOf(Breaks) is >= 0 and var at)
                node["rewardNum"]![at] = index + XiuLianJingJie.BetweenThunders;
        return map;
    }

    static void Put(JObject table, string id, object row) => (table["data"] ??= new JObject())[id] = JToken.FromObject(row);
}

/// <summary>A small dungeon: its places, and who waits there.</summary>
sealed class DungeonPlan
{
    public List<PlannedPlace> 地点 = [];
    public string 说明 = "", 开口 = "", 胜后 = "";
    /// <summary>What he says on other days, and how it ends for whoever has been there before.</summary>
    public List<string> 再开口 = [], 再胜后 = [];
    public List<int> 对手在 = [];
    public List<PlannedGuest> 来客 = [];
}

/// <summary>Somebody who comes to a dungeon on one of its days, and what he says from then on, day by day.</summary>
sealed class PlannedGuest
{
    public int 日;
    public List<int> 格 = [];
    public string 名 = "", 说明 = "";
    public List<string> 话 = [];
}

sealed class PlannedPlace
{
    public List<int> 格 = [];
    public string 名 = "", 话 = "";
}

/// <summary>The realm of an element.</summary>
sealed class ElementPlan
{
    /// <summary>The places by their names, from the gate to the leader's own, and what one sees there.</summary>
    public OrderedDictionary<string, string> 地点 = [];
    public string 开口 = "", 胜后 = "";
    /// <summary>The same on other days.</summary>
    public List<string> 再开口 = [], 再胜后 = [];
}

/// <summary>Which thunder comes with which tribulation.</summary>
sealed class ThunderPlan
{
    public Dictionary<string, string> 对手 = [];
    /// <summary>What is said of each. The words of the first stand in the tables of its map, and make way for those of the others.</summary>
    public Dictionary<string, ThunderWords> 各道 = [];
}

/// <summary>How a thunder looks, what it answers, and how it leaves whoever has withstood it.</summary>
sealed class ThunderWords
{
    public string 样子 = "", 答话 = "", 胜后 = "";
}
