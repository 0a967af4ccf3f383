namespace Varnok;

public sealed partial class Session
{
    public LiveRecords LiveRecords { get; } = new();
    public ManagePerson Persons { get; } = new();
}
