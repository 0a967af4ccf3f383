namespace Varnok;

/// <summary>
/// The lines heard last, by channel. They are kept with the settings, so that a game only asks for newer ones. Each world has
/// a book of its own, and in it those who live above another one than those in the other realm.
/// </summary>
public static class ChatCache
{
    const int Most = 20, MostOfSystem = 30;

    static readonly ChatMode[] above = [ChatMode.World, ChatMode.YueZhan, ChatMode.SystemE, ChatMode.JiaZu, ChatMode.ShiTu, ChatMode.ZongMen];
    static readonly ChatMode[] below = [ChatMode.SystemE, ChatMode.World, ChatMode.ZhengYi, ChatMode.XieE, ChatMode.JiaZu];

    /// <summary>What a friend's world adds to its keys; one's own adds nothing.</summary>
    internal static string Elsewhere => KV.GI().Server is { IsWhole: true } server ? server.KnownBy + "_" : "";

    /// <summary>The key under which the world is remembered whose lines these are.</summary>
    public static string World => "StartUpNum" + Elsewhere;

    /// <summary>What stands before the channel's name in the key of its lines.</summary>
    public static string getSavePre() => getSavePre(ManageSave.getSDE());

    static string getSavePre(SaveDataE kind) =>
        $"Chat_{Elsewhere}{Manage.GI().m_sID}_{(ManageSave.IsOfAncestor(kind) ? "FS" : "Room")}_{kind}_";

    /// <summary>What is known of a channel. Lines that can't be read any more are asked for anew.</summary>
    public static ChatSaveMsg GetChatMsg(ChatMode e)
    {
        try { return G_Fun.getObFromJosn<ChatSaveMsg>(ManageSetting.GI().GetString(getSavePre() + e)) is { m_oList: not null } kept ? kept : new(); }
        catch (Newtonsoft.Json.JsonException) { return new(); }
    }

    /// <summary>The newest line that is known; 0 without any.</summary>
    public static int GetChatMaxID(ChatMode e) =>
        GetChatMsg(e).m_oList.Select(line => line.c_id).DefaultIfEmpty().Max();

    /// <summary>Keeps lines that are new, and how many more nobody here has read.</summary>
    public static void SaveChatMsg(ChatMode e, IEnumerable<WS_FreeGetChatListRC_One> lines, int un_num)
    {
        var kept = GetChatMsg(e);
        kept.un_num = un_num;
        foreach (var line in lines)
            if (!kept.m_oList.Exists(known => known.c_id == line.c_id)) kept.m_oList.Add(line);
        kept.m_oList = Latest(kept.m_oList, ManageSave.IsAncestor && e == ChatMode.SystemE ? MostOfSystem : Most);
        ManageSetting.GI().SetString(getSavePre() + e, G_Fun.getObToJosn(kept));
    }

    /// <summary>
    /// The last lines, oldest first. Those who always talk leave half of the room to players: what a friend has said today is
    /// still there tomorrow.
    /// </summary>
    public static List<WS_FreeGetChatListRC_One> Latest(IEnumerable<WS_FreeGetChatListRC_One> lines, int most)
    {
        var all = lines.OrderByDescending(line => line.c_id).ToList();
        var players = all.Where(line => line.pd_id != 0).Take(most / 2).ToList();
        return [.. players.Concat(all.Except(players).Take(most - players.Count)).OrderBy(line => line.c_id)];
    }

    /// <summary>Unread lines of all channels together that can be read here: on the summit it is one.</summary>
    public static int Unread() => (SeverInfo.GI().isRank_YJ() ? [ChatMode.World] : ManageSave.IsAncestor ? above : below).Sum(channel => GetChatMsg(channel).un_num);

    /// <summary>The lines of one channel.</summary>
    public static void Forget(ChatMode e) => ManageSetting.GI().DeleteKey(getSavePre() + e);

    /// <summary>These lines were spoken in another world.</summary>
    public static void Clear()
    {
        foreach (var channel in ManageSave.IsAncestor ? above : below)
            ManageSetting.GI().DeleteKey(getSavePre() + channel);
    }

    /// <summary>The lines of the other realm, when its player goes to another one.</summary>
    public static void RemoveSave()
    {
        foreach (var channel in below) ManageSetting.GI().DeleteKey(getSavePre(SaveDataE.YueKa_Son) + channel);
    }
}

/// <summary>What is kept of one channel.</summary>
public sealed class ChatSaveMsg
{
    public ChatMode m_oE;
    /// <summary>Lines that nobody here has read.</summary>
    public int un_num;
    public List<WS_FreeGetChatListRC_One> m_oList = [];
}
