using Newtonsoft.Json;

namespace Varnok;

// Other games, and a gift for who looks at the first of them. Both are shown only where there are any.
public sealed partial class SettingMa
{
    const string HasLooked = "isGame4LB";

    static readonly TimeSpan patience = TimeSpan.FromMilliseconds(500);

    public BtnC m_oMoreGame { get; } = new() { Text = "更多游戏" };
    public BtnC m_oGameLB { get; } = new() { Text = "游戏礼包" };

    /// <summary>The games listed last, by name.</summary>
    public OrderedDictionary<string, MoreGameOneD> dic_game { get; } = [];

    /// <summary>The games that this edition of the game knows of.</summary>
    static List<MoreGameOneD> OwnList => MoreGame.GI().getDic4QuDao(KV.GI().qu_dao);

    /// <summary>The game that earns the gift.</summary>
    static string? Promoted => OwnList.FirstOrDefault()?.name;

    /// <summary>Lists them as the server knows them, or else as the table does.</summary>
    public void MoreGameCB()
    {
        if (KV.GI().Server.AddressOf("/MoreGame?qu_dao=" + Uri.EscapeDataString(KV.GI().qu_dao)) is not { } url)
        {
            Answer(null);
            return;
        }
        m_oMoreGame.IsEnabled = false;
        var session = Session.Current;
        Task.Run(async () =>
        {
            string? reply = await G_Fun.GetHttpWebRequest(session.KV.Server, url, patience).ConfigureAwait(false);
            session.Loom.Queue(() =>
            {
                m_oMoreGame.IsEnabled = true;
                if (m_oMoreGame.IsInReach) Answer(reply);
            });
        });
    }

    /// <summary>One was chosen: its page opens.</summary>
    public void MoreGameCB(string s)
    {
        if (s == Promoted) ManageSetting.GI().SetInt(HasLooked, 1);
        Loading.OpenAddress(dic_game[s].url);
    }

    void LiBao4Game()
    {
        if (ManageSetting.GI().IsOn(HasLooked))
        {
            AddLiBao4Save(GameGift, StonesOfAGift, true);
            StateMenu.GI()?.FlushUI();
            return;
        }
        UIManage.GI().ShowCenterText("在更多游戏按钮中");
        UIManage.GI().ShowCenterText($"下载并试玩《{Promoted}》，即可领取该礼包");
    }

    /// <summary>Opens the list that the server sent; without a whole one, our own.</summary>
    internal void Answer(string? reply)
    {
        dic_game.Clear();
        foreach (var game in Read(reply) ?? OwnList)
            if (game is { name.Length: > 0 }) dic_game.TryAdd(game.name, game);
        UIManage.GI().ShowSimpleWin(new SimpleSelWinD
        {
            title = "更多游戏",
            colName = ["名称"],
            sel_listD = [.. dic_game.Keys.Select(name => new List<string> { name })],
            ClickText = "选择",
            ClickCB = MoreGameCB,
        }, Window);
    }

    static List<MoreGameOneD>? Read(string? reply)
    {
        try { return reply == null ? null : G_Fun.getObFromJosn<List<MoreGameOneD>>(reply); }
        catch (JsonException) { return null; }
    }
}
