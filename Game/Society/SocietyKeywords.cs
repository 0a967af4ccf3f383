namespace Varnok;

/// <summary>The words about factions and the cities they hold.</summary>
static class SocietyKeywords
{
    public static Keywords All { get; } = new()
    {
        Greetings = new()
        {
            // What was asked before no longer counts; what follows does.
            { "压制叶知秋", "the city in the middle of the map has an owner", call => call.Holds = !string.IsNullOrEmpty(ManageSave.GI().GetAppertain("x_0_y_0")) },
        },
    };
}
