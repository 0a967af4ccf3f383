namespace Varnok.Server;

/// <summary>
/// Which channels have news for one player. A thousand people who talk would otherwise cause a million messages: whoever
/// reads a channel hears of it every other second, everybody else twice a minute.
/// </summary>
sealed class News(Line line)
{
    const int WhileReading = 2, Otherwise = 30, ReadsFor = 60;

    /// <summary>The same for everybody.</summary>
    static readonly Dictionary<ChatMode, WS_Msg> words = Enum.GetValues<ChatMode>()
        .ToDictionary(channel => channel, channel => Call.News(ChatMessages.News, new() { m_oE = channel }));

    readonly Dictionary<ChatMode, Channel> channels = [];

    sealed class Channel
    {
        public int Told, Read;
        public bool IsWaiting;
    }

    /// <summary>He looks at the channel, so everything said up to now is no news.</summary>
    public void Reads(ChatMode channel, int now)
    {
        var one = Of(channel);
        (one.Read, one.IsWaiting) = (now, false);
    }

    public void Add(ChatMode channel, int now)
    {
        Of(channel).IsWaiting = true;
        Tell(now);
    }

    /// <summary>He will hear in his time that there is something.</summary>
    public bool IsWaiting(ChatMode channel) => channels.GetValueOrDefault(channel) is { IsWaiting: true };

    /// <summary>Tells what is due.</summary>
    public void Tell(int now)
    {
        foreach (var (channel, one) in channels)
        {
            if (!one.IsWaiting || now - one.Told < (now - one.Read < ReadsFor ? WhileReading : Otherwise)) continue;
            (one.IsWaiting, one.Told) = (false, now);
            line.Say([words[channel]]);
        }
    }

    Channel Of(ChatMode channel) => channels.TryGetValue(channel, out var one) ? one : channels[channel] = new();
}
