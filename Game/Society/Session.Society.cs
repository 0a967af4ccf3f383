namespace Varnok;

public sealed partial class Session
{
    /// <summary>Where the player reads a channel; none while no window shows one.</summary>
    internal IReadsChat? ReadsChat { get => field is Actor { IsDestroyed: true } ? null : field; set; }
    /// <summary>What a player has begun to write, or nobody has heard yet, by who he is and whom it is for; 0 for everybody.</summary>
    internal Dictionary<(string Writer, int Reader), string> Drafts { get; }

    public CityMa CityIncome { get; } = new();

    internal Dictionary<string, ExplorePosC_One_D> Attackers { get; } = [];
    internal Dictionary<string, MC_ActionOne_D> AttackMenus { get; } = [];
    /// <summary>How sieges have been found to end, by the strength of both sides, the number of guards and the best of them, the element of the day, and whose the walls are.</summary>
    internal Dictionary<(int Team, int City, int Guards, int Strongest, string Element, bool IsAtHome), (int Won, double Hurt)> SiegeTrials { get; } = [];
    internal string LastMet { get; set; } = "";
    /// <summary>Where factions belong to camps, those come first.</summary>
    internal Action? OpenCamps { get; set; }
    /// <summary>A friend has written, or there is a new one.</summary>
    internal Action? HearOfFriends { get; set; }
    /// <summary>Where a link leads that is about the world above.</summary>
    internal Action<ChatClickContent, Widget?>? FollowAbove { get; set; }

    static Room SocietyRoom => new(
        Tables: [],
        Derived: [],
        Menu: () => [new("势力", OpenFaction)]);

    /// <summary>Who hasn't beaten anybody yet leads nobody either.</summary>
    static void OpenFaction()
    {
        bool isLeader = Manage.IsOnline || TimeManage.GI().getTimeVerion() > 1;
        if (isLeader && Current.OpenCamps is { } openCamps) openCamps();
        else if (isLeader) UIManage.GI().ShowShiLiGo("");
        else UIManage.GI().Refuse("你还没有自己的势力。");
    }
}
