namespace Varnok;

public sealed partial class SettingMa
{
    /// <summary>Lists other games; choosing one opens its page in the browser.</summary>
    void MoreGameCB()
    {
        var games = MoreGame.GI().getDic4QuDao(KV.GI().qu_dao);
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "更多游戏",
            colName = ["名称"],
            ClickText = "选择",
            sel_listD = [.. games.Select(game => new List<string> { game.name })],
            ClickCB = name => OpenPage(games.Find(game => game.name == name)?.url),
        }, Window);
    }

    /// <summary>Only pages of the web are opened, whatever a table says.</summary>
    static void OpenPage(string? url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https") Session.Current.Computer.Addresses.Open(address);
        else GameLog.Current.Error($"\"{url}\" is no page of the web. Write it with https:// in front.");
    }
}
