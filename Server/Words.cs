using Newtonsoft.Json.Linq;

namespace Varnok.Server;

/// <summary>What people say above: refusals, news, and those who always talk. The names are those of the table.</summary>
sealed class Words
{
    public Dictionary<string, string> 回绝 = [], 接引码 = [], 石板 = [], 悟道 = [];
    public Dictionary<string, JToken> 系统消息 = [];
    /// <summary>What lies in the shops that change by the day.</summary>
    public Dictionary<string, OrderedDictionary<string, ShelfGoods>> 货架 = [];
    public Dictionary<string, DungeonPlan> 生成副本 = [];
    public Dictionary<string, ElementPlan> 五行之境 = [];
    public Dictionary<string, MoreOfIt> 奇遇加码 = [];
    public IllusionPlan 幻境样图 = new();
    public Suitors 相遇 = new();
    public AtTheRiver 林巧儿 = new();
    public ThunderPlan 雷劫图 = new();
    /// <summary>Who says it, and what.</summary>
    public List<string[]> 路人闲话 = [];
    /// <summary>What they live through afterwards, by the day, and once.</summary>
    public OrderedDictionary<string, List<string[]>> 路人日子 = [];
    /// <summary>The days that come then, again and again.</summary>
    public OrderedDictionary<string, List<string[]>> 路人平日 = [];
    /// <summary>The same between the two camps of the other realm.</summary>
    public OrderedDictionary<string, List<string[]>> 底下平日 = [];

    sealed class File { public Words data = new(); }

    public static Words Read(string tables) =>
        G_Fun.getObFromJosn<File>(SaveFiles.Read(Path.Combine(tables, "100", "config_texts.json")))!.data;

    /// <summary>Refuses in the words of the world.</summary>
    public Refused No(string reason, params object[] numbers) =>
        new(numbers.Length == 0 ? 回绝[reason] : string.Format(System.Globalization.CultureInfo.InvariantCulture, 回绝[reason], numbers));

    /// <summary>A piece of news; where there are several wordings, one of them.</summary>
    public string News(string what, params object[] names)
    {
        var wording = 系统消息[what] is JArray several ? Another(what, several) : 系统消息[what];
        return string.Format(System.Globalization.CultureInfo.InvariantCulture, (string)wording!, names);
    }

    /// <summary>One wording after the other, for whoever hears them all.</summary>
    public string InTurn(string what, int turn) => (string)系统消息[what][turn % ((JArray)系统消息[what]).Count]!;

    /// <summary>The world's file, which knows the last wording of each piece of news.</summary>
    public Database Data { private get; set; } = null!;

    /// <summary>The day on which the world was opened: new worlds don't all begin with the same wording.</summary>
    public int Day { private get; set; }

    /// <summary>The wording after the last one: nobody reads one twice before he has read them all, also when the world was closed in between.</summary>
    JToken Another(string what, JArray several)
    {
        Data.Change($"INSERT INTO wording (what, turn) VALUES ({what}, {Day}) ON CONFLICT (what) DO UPDATE SET turn = turn + 1");
        return several[Data.Number($"SELECT turn FROM wording WHERE what = {what}") % several.Count];
    }
}
