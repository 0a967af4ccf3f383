using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// Asks the server for the newest version before the game is entered. Without a server, which is how the game is
/// delivered, there is nothing to ask.
/// </summary>
public sealed class Loading(Action enter) : Actor
{
    /// <summary>This version's number, which grows with each one.</summary>
    public const int nowV = 1;

    static readonly TimeSpan patience = TimeSpan.FromSeconds(10);

    /// <summary>How far it is.</summary>
    public Label m_oProgressL { get; } = new();

    protected override void OnStart()
    {
        var kv = KV.GI();
        if (kv.m_sURL.Length == 0)
        {
            Enter();
            return;
        }
        m_oProgressL.Text = "正在对比版本。";
        var session = Session.Current;
        var url = new Uri($"http://{kv.m_sURL}/kiv_version?v={nowV}&uid={Uri.EscapeDataString(kv.LoginID)}&iosAppStore=0&ios=0&game={kv.game_name}");
        Task.Run(async () =>
        {
            string? reply = await G_Fun.GetHttpWebRequest(url, patience).ConfigureAwait(false);
            session.Loom.Queue(() => { if (!IsDestroyed) Answer(reply); });
        });
    }

    /// <summary>Enters the game, offers the new version, or tells that nobody answers.</summary>
    public void Answer(string? reply)
    {
        if (Read(reply) is not { } newest)
        {
            Ask($"服务器连接失败，请查看是否连接网络。有问题可以加群{KV.GI().qun_name}咨询。", () => Session.Current.Left?.Invoke());
            return;
        }
        if (newest.version <= nowV) Enter();
        else Ask(newest.title, () => OpenAddress(newest.url));
    }

    /// <summary>Opens a web address that came from outside; anything else stays closed.</summary>
    public static void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https") Session.Current.Computer.Addresses.Open(uri);
        else GameLog.Current.Error("This is no web address and was not opened: " + address);
    }

    void Enter()
    {
        m_oProgressL.Text = "正在加载：100%";
        Destroy();
        enter();
    }

    static void Ask(string text, Action ok) => UIManage.GI().ShowConfirmWin(text, ok, OnlyOk: true);

    static KivVersionData? Read(string? reply)
    {
        try { return reply == null ? null : G_Fun.getObFromJosn<KivVersionData>(reply, "kiv_version"); }
        catch (JsonException) { return null; }
    }
}
