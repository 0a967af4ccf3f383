namespace Varnok;

public sealed partial class Session
{
    public LiveRecords LiveRecords { get; } = new();
    public ManagePerson Persons { get; } = new();
    public XiuLianManage Cultivation { get; } = new();
    public XiuLianJingJie Realms { get; } = new();
    public XiuLianZhiZi Aptitudes { get; } = new();
    public XiuLianWuGong ArtLevels { get; } = new();
    public WuXingData Elements { get; } = new();
    public TianFuData Talents { get; } = new();
    public XingGeData Personalities { get; } = new();
    public LiChangData Alignments { get; } = new();
    public ChengHaoData Titles { get; } = new();

    static Room PersonRoom => new(
        Tables: [
            XingGeData.GI().Init,
            WuXingData.GI().Init,
            TianFuData.GI().Init,
            LiChangData.GI().Init,
        ],
        Derived: [
            ManagePerson.GI().onStart,
            ChengHaoData.GI().Init,
            XiuLianManage.InitData,
        ]);
}
