namespace Varnok;

/// <summary>What a link in a text carries: a good to explain, a battle to replay, somebody to look at.</summary>
public class ChatClickContent
{
    public string? battleID;
    /// <summary>A title (称号) to explain.</summary>
    public string? chenghao;
    public string? ed_name;
    /// <summary>"说明" explains the good <see cref="ed_name"/>.</summary>
    public string? type;
    /// <summary>An invitation (邀请码 YaoQingMa): whoever takes it is the other one's friend.</summary>
    public string? yqm;
    public int yz_id;
    public int ls;
    public int pm_id;
    public int jb_id;

    /// <summary>The link itself, as a text carries it.</summary>
    public string On(string label) => $"[url={G_Fun.getObToJosn(this)}][u]{label}[/u][/url]";

    /// <summary>
    /// A link in a text was tapped. Goods are explained, and above there is more to see; what is no link of the game does nothing.
    /// </summary>
    public static void Follow(string link, Widget? tapped)
    {
        const string explanation = "说明", stones = "灵石"; // everybody knows stones
        ChatClickContent? content = null;
        try { content = G_Fun.getObFromJosn<ChatClickContent>(link); }
        catch (Newtonsoft.Json.JsonException problem) { GameLog.Current.Error($"The link {link} cannot be read. {problem.Message}"); }
        if (content is { type: null } && Session.Current.FollowAbove is { } above) above(content, tapped);
        if (content is not { type: explanation, ed_name: { } good } || good == stones) return;
        if (ManageExplains.GI().getExplainByName(good) == null) return;
        GoodsInfoData.ClickShow(tapped, new GoodsInfoData { baseN = good, lv = 1 }, ManagePerson.GI().m_oPlayerPD,
            isRH: true);
    }
}
