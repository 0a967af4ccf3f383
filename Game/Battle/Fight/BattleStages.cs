namespace Varnok;

/// <summary>On which stage a fight is seen.</summary>
public sealed class BattleStages
{
    /// <summary>A stage, and what is fought there.</summary>
    public sealed class FightingGround
    {
        /// <summary>Its picture of 景.</summary>
        [Names(Named.Scene)] public string name = "";
        /// <summary>Single fights, as the map and the node that begins them: 1:9101.</summary>
        public List<string> fights = [];
        /// <summary>Kinds of battle: 进攻据点, or how a server names them.</summary>
        public List<string> kinds = [];
        /// <summary>Maps, as chapter and part: 2_41.</summary>
        public List<string> maps = [];
        /// <summary>What the names of such places hold.</summary>
        public List<string> words = [];
    }

    public sealed class StageD { public OrderedDictionary<string, FightingGround> data = []; }

    public const string Usual = "夜谷";

    StageD table = new();

    public static BattleStages GI() => Session.Current.BattleStages;

    public void Init() => table = Manage.getTable<StageD>("Battle/config_stages.json");

    /// <summary>The fight's own stage, else that of its kind, of the map, or of a place with such a name.</summary>
    public string Of(string map, string node, string kind, string place) =>
        (Find(stage => stage.fights.Contains($"{map}:{node}")) ?? Find(stage => stage.kinds.Contains(kind))
            ?? Find(stage => stage.maps.Contains(map)) ?? Find(stage => stage.words.Exists(place.Contains)))?.name ?? Usual;

    FightingGround? Find(Func<FightingGround, bool> isIt) => table.data.Values.FirstOrDefault(isIt);
}
