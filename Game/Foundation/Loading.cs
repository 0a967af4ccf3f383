using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// Asks the server for the newest version before the game is entered. Without a server, which is how the game is
/// delivered, there is nothing to ask.
/// </summary>
public sealed class Loading(Action enter) : Window
{
    /// <summary>This version's number, which grows with each one.</summary>
    public const int nowV = 1;

    /// <summary>One's own life shouldn't wait long for a friend who sleeps.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(4);

    /// <summary>What the player waits for.</summary>
    public Label m_oProgressL { get; } = new() { Text = "正在对比版本。" };

    /// <summary>What he waits for before that, while a game reads its tables.</summary>
    public static string Progress(float loaded) => $"正在加载：{(int)(loaded * 100)}%";

    public override Layer Layer => Layer.Main;

    protected override void OnStart()
    {
        var kv = KV.GI();
        if (kv.m_sURL.Length == 0) kv.isUnShowAds = true;
        if (kv.m_sURL.Length == 0 || (kv.hasAskedServer && !KV.isAbove)) // whoever goes from his life to a story has heard the answer
        {
            Enter();
            return;
        }
        kv.hasAskedServer = true;
        if (kv.Server.AddressOf($"/kiv_version?v={nowV}&uid={Uri.EscapeDataString(kv.LoginID)}&iosAppStore=0&ios=0&game={kv.game_name}") is not { } url)
        {
            GameLog.Current.Error($"server.json: \"{kv.m_sURL}\" is no host. Write its name or address alone.");
            Answer(null);
            return;
        }
        var session = Session.Current;
        Task.Run(async () =>
        {
            string? reply = await G_Fun.GetHttpWebRequest(kv.Server, url, patience).ConfigureAwait(false);
            session.Loom.Queue(() => { if (!IsDestroyed) Answer(reply); });
        });
    }

    /// <summary>Enters the game, offers the new version, or tells that nobody answers.</summary>
    public void Answer(string? reply)
    {
        if (Read(reply) is not { } newest)
        {
            string? distrust = KV.GI().Server.Distrust;
            string help = KV.GI().qun_name is { Length: > 0 } group ? $"有问题可以加群{group}咨询。"
                : distrust != null ? ""
                : KV.GI().Server.AddressOf("/") is { IsLoopback: true } ? "server.json 里写的是这台电脑，它的服务器还没开。要去朋友那里，host 得写他的地址。"
                : "也可能是开服务器的朋友还没开门。";
            Ask((distrust ?? "服务器连接失败，请查看是否连接网络。") + help, Enter); // one's own life needs no server
            return;
        }
        (KV.GI().isShowPingJia, KV.GI().isUnShowAds) = (newest.isShowPingJia, newest.isUnShowAds);
        KV.GI().isOutdated = newest.version > nowV;
        if (!KV.GI().isOutdated) Enter();
        else Ask(newest.title is { Length: > 0 } title ? title : Outdated, () =>
        {
            if (newest.url is { Length: > 0 } address) OpenAddress(address);
            Enter(); // a server decides over its own world, not over the others
        });
    }

    /// <summary>Only the world that a newer server keeps stays closed.</summary>
    public const string Outdated = "朋友的服务器比这个游戏新。换上新版本之前，自由进不去，别的照旧。";

    /// <summary>Opens a web address that came from outside; anything else stays closed.</summary>
    public static void OpenAddress(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https")
            Session.Current.Computer.Addresses.Open(uri);
        else GameLog.Current.Error("This is no web address and was not opened: " + address);
    }

    void Enter()
    {
        Destroy();
        enter();
    }

    static void Ask(string text, Action ok) => UIManage.GI().ShowConfirmWin(text, ok, OnlyOk: true);

    static KivVersionData? Read(string? reply)
    {
        try { return reply == null ? null : G_Fun.getObFromJosn<KivVersionData>(reply); }
        catch (JsonException) { return null; }
    }
}
