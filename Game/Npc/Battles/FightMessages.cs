namespace Varnok;

/// <summary>Fights in the world above. Its server fights them out, and the game shows how it went.</summary>
public static class FightMessages
{
    /// <summary>What whoever is worn out is told, by his game or by its server.</summary>
    public const string MustRest = "你需要休息才能继续战斗";

    public static readonly Request<WS_FreeFB_StartBattleC, WS_FreeFB_StartBattleRC> Fight = new(WS_Enum.WS_FreeFB_StartBattle);

    /// <summary>Attacks a city (进攻据点) or besieges the home of a family (围攻据点).</summary>
    public static readonly Request<WS_BattleAtkCityC, WS_BattleAtkCityRC> AttackCity = new(WS_Enum.WS_BattleAtkCity);

    /// <summary>The player has seen a fight to its end, and may hear what it brought.</summary>
    public static readonly Request<WS_GetBattleStateC, WS_NormalRC> Seen = new(WS_Enum.WS_GetBattleState);
}

/// <summary>Something that is done in a dungeon.</summary>
public class WS_FB_BaseInfo : GameQuestion
{
    /// <summary>The node whose answer was chosen, and that answer's own.</summary>
    public string f_id = "", to_id = "";
    /// <summary>The dungeon, and where the player stands.</summary>
    public string p_id = "";
    public int x, y;
}

public sealed class WS_FreeFB_StartBattleC : WS_FB_BaseInfo
{
    /// <summary>With pills that make a tribulation easier.</summary>
    public bool isUseDJD;
    public bool isFastBattle;
}

public sealed class WS_FreeFB_StartBattleRC : WS_NormalRC
{
    /// <summary>The record, as JSON.</summary>
    public string recData = "";
    public string to_id = "";
}

public sealed class WS_GetBattleStateC : GameQuestion
{
    public string m_sRecName = "";
}

public sealed class WS_BattleAtkCityC
{
    /// <summary>Where it lies, and 进攻据点 or 围攻据点.</summary>
    public string pos = "", type = "";
}

public sealed class WS_BattleAtkCityRC : WS_NormalRC
{
    /// <summary>The record, as JSON.</summary>
    public string recData = "";
}
