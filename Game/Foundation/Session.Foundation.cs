namespace Varnok;

public sealed partial class Session
{
    public GameLog Log { get; } = new();
    public FileWriter Files { get; } = new();
    public KV KV { get; } = new();
    public NC Bus { get; } = new();
    public Loom Loom { get; } = new();
    public ThreadRandoms Randoms { get; } = new();
    public ManageColor Colours { get; } = new();
    public ManageSetting Settings { get; } = new();
    public DB_Msg LocalAnswers { get; } = new();
    public Manage Manage { get; } = new();
}
