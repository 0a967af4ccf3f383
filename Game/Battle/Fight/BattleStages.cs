namespace Varnok;

/// <summary>On which stage a fight is seen.</summary>
public sealed class BattleStages
{
    /// <summary>A stage, and what is fought there.</summary>
    public sealed class FightingGround
    {
        /// <summary>Its picture of 景.</summary>
        [Names(Named.Scene)] public string name = "";
        /// <summary>Its picture while snow lies, if that is another one.</summary>
        [Names(Named.Scene)] public string inWinter = "";
        /// <summary>Single fights, as the map and the node that begins them: 1:9101.</summary>
        public List<string> fights = [];
        /// <summary>Single places, whatever is fought there: a village has no walls.</summary>
        public List<string> places = [];
        /// <summary>Kinds of battle: 进攻据点, or how a server names them.</summary>
        public List<string> kinds = [];
        /// <summary>Maps, as chapter and part: 2_41.</summary>
        public List<string> maps = [];
        /// <summary>What the names of such places hold.</summary>
        public List<string> words = [];
        /// <summary>Maps on which it stands for every other place: whoever walks there does so by day.</summary>
        public List<string> elsewhere = [];
    }

    public sealed class StageD { public OrderedDictionary<string, FightingGround> data = []; }

    public const string Usual = "夜谷";

    StageD table = new();

    public static BattleStages GI() => Session.Current.BattleStages;

    public void Init() => table = Manage.getTable<StageD>("Battle/config_stages.json");

    /// <summary>The fight's own stage, else that of the place, of its kind, of the map, of places with such a name, or of all others there.</summary>
    public string Of(string map, string node, string kind, string place)
    {
        var ground = Find(stage => stage.fights.Contains($"{map}:{node}")) ?? Find(stage => stage.places.Contains(place)) ?? Find(stage => stage.kinds.Contains(kind))
            ?? Find(stage => stage.maps.Contains(map)) ?? Find(stage => stage.words.Exists(place.Contains)) ?? Find(stage => stage.elsewhere.Contains(map));
        return ground is { inWinter.Length: > 0 } && TimeManage.Season == TimeManage.Winter ? ground.inWinter : ground?.name ?? Usual;
    }

    FightingGround? Find(Func<FightingGround, bool> isIt) => table.data.Values.FirstOrDefault(isIt);
}
