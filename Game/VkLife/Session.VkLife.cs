namespace Varnok;

public sealed partial class Session
{
    /// <summary>The rules of the yearly life.</summary>
    public VK_Game Rules { get; } = new();

    public VK_Job Jobs { get; } = new();
    public VK_TouXiang Portraits { get; } = new();
    public VK_HuoDong Activities { get; } = new();
    public VK_Relation RelationKinds { get; } = new();
    public VK_JiuGuan Tavern { get; } = new();
    public LifeMoments Moments { get; } = new();

    /// <summary>The life's main screen, while it is in charge.</summary>
    public MainBaseWin? MainBase => Screen as MainBaseWin;

    /// <summary>Every full name given out so far.</summary>
    public Dictionary<string, int> GivenNames { get; } = [];

    static Room VkLifeRoom => new(
        Tables: [],
        Derived: [
            VK_Gen.GI().init,
            VK_TouXiang.GI().init,
            VK_HuoDong.GI().init,
            VK_Relation.GI().init,
            .. Session.Current.World == World.Life ? YearlyActions : [], // two thirds of a start, and only years draw from them
            VK_Job.GI().init,
            VK_JiuGuan.GI().init,
            LifeMoments.GI().Init,
        ]);

    static Action[] YearlyActions => [VK_Relation_Action.GI().init, VK_Relation.GI().initOver];
}
