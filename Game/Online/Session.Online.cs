namespace Varnok;

public sealed partial class Session
{
    /// <summary>The way into the shared world.</summary>
    public Login4UserName Login { get; } = new();

    internal Diligence Diligence => Actor.Alive(field) ?? (field = Stage.Add(new Diligence()));

    /// <summary>So many lines of the way above are written down, so many places on it, and so many things that were told of a first time.</summary>
    internal int LinesKept { get; set; }
    internal int PlacesKept { get; set; }
    internal int FirstTimesKept { get; set; }

    /// <summary>Where the player stands among others, and who plays and stands there too.</summary>
    internal WS_FreeCompanyRC? Company
    {
        get;
        set
        {
            field = value;
            foreach (var one in value?.list ?? []) FacesMet.Add(one.face);
        }
    }

    /// <summary>The faces of those beside whom he has stood. They are theirs from then on: nobody changes his when a friend walks by.</summary>
    internal HashSet<string> FacesMet { get; } = [];

    static Room OnlineRoom => new(
        Tables: [],
        Derived: [],
        Menu: () => [new("消息", ReadLetters), new("家族", () => UIManage.GI().ShowJZ_Win()), new("排行", () => UIManage.GI().ShowRankSub())]);

    /// <summary>What children say and ask for.</summary>
    internal ChildMa Children => field ??= new();

    internal static void ReadLetters()
    {
        if (ManageSave.getSDE() == SaveDataE.YueKa_FS) UIManage.GI().ShowChatWin4FS(Current.Screen as Window, null, 0);
        else UIManage.GI().ShowChatWin();
    }
}
