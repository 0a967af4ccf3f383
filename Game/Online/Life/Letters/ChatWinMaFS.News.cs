/*
 * Turns the records of challenges and auctions into coloured sentences that end in a link.
 * Sentence picks the builder by the kind of line; each builder reads its record from JSON and
 * falls back to an empty one if that yields null. A record that cannot be parsed throws, and
 * getMsgS in the base class then shows the raw words.
 */
namespace Varnok;

// News that only those above hear.
public sealed partial class ChatWinMaFS
{
    static readonly Rgba Goods = new(0.4745098f, 0.77254903f, 0.44705883f, 0.69803923f);

    /// <summary>
    /// The base class goes first and keeps the news of cities. A null from both makes getMsgS treat
    /// the line as ordinary speech.
    /// </summary>
    protected override string? Sentence(string s, int zy, ChatMode e, ChatRC_OneEnum c_e) => base.Sentence(s, zy, e, c_e) ?? c_e switch
    {
        ChatRC_OneEnum.YueZhan => getYueZhanS(s),
        ChatRC_OneEnum.PaiMai => getPaiMaiS(s),
        ChatRC_OneEnum.PaiMaiEnd => getPaiMaiEndS(s),
        _ => null,
    };

    /// <summary>Somebody waits for a fight.</summary>
    public static string getYueZhanS(string s)
    {
        var offer = G_Fun.getObFromJosn<ChatRC_One4YueZhan>(s) ?? new();
        // A fight that has a battle number gets a replay link and returns here, so it can no
        // longer be accepted or cancelled.
        if (offer.b_id != 0) return Default(UI_Fun.Quote(offer.preS) + Replay($"{offer.b_id}"));
        string label = $"{offer.id}" == Manage.GI().m_sID ? "取消约战" : "点击挑战"; // nobody fights himself
        // Both labels carry the same yz_id. ChatL_Click.Open compares it with the player's number
        // again to choose between cancelling and accepting.
        return Default($"{UI_Fun.Quote(offer.preS)}欢迎道友前来挑战！{new ChatClickContent { yz_id = offer.id, ls = offer.ls }.On(label)}");
    }

    /// <summary>Somebody has bid more than the player.</summary>
    public static string getPaiMaiS(string s)
    {
        var bid = G_Fun.getObFromJosn<ChatRC_One4PaiMaiJP>(s) ?? new();
        return Pieces(
            Plain(At(bid.t)), new(UI_Fun.Quote(bid.nick), Rgba.Yellow), Plain(" 以"), new($" {bid.ls} ", Rgba.Red), Plain("灵石为最高价竞拍了"),
            new(UI_Fun.Quote(bid.gid_n), Goods), Plain("，你竞拍的灵石已返回。"), LookAt(bid.pm_id));
    }

    /// <summary>An auction is over.</summary>
    public static string getPaiMaiEndS(string s)
    {
        var end = G_Fun.getObFromJosn<ChatRC_One4PaiMaiEnd>(s) ?? new();
        string goods = UI_Fun.Quote(end.gid_n);
        // With no bids there is no winner or price to name. With pm_count 3 the sentence has
        // "经过3轮竞拍，", then the winner and the price.
        return end.pm_count == 0
            ? Pieces(Plain(At(end.t)), Plain("很遗憾无道友来竞拍 "), new(goods, Goods), Plain("，"), Plain("该物品已返回。"), LookAt(end.pm_id))
            : Pieces(Plain(At(end.t)), Plain($"经过{end.pm_count}轮竞拍，"), Plain(end.isAddSave ? "所获灵石暂存于会长灵石仓库处。" : ""),
                new(UI_Fun.Quote(end.nick), Rgba.Yellow), Plain(" 以"), new($" {end.ls} ", Rgba.Red), Plain("灵石最高价竞拍 "), new(goods + "。", Goods), LookAt(end.pm_id));
    }

    /// <summary>When it was; the day too, if it isn't today any more.</summary>
    static string At(int t) => DayOf(t) + G_Fun.getDT_ByInt(t).ToString("HH点mm分，", global::System.Globalization.CultureInfo.InvariantCulture);

    static ColorTextC LookAt(int lot) => Plain(new ChatClickContent { pm_id = lot }.On("点击查看"));

    static ColorTextC Plain(string s) => new(s, ChatWindow.GI().getDefaltCol());

    /// <summary>
    /// Empty pieces are dropped, so a caller may pass "" for a part that doesn't apply, as with
    /// isAddSave.
    /// </summary>
    static string Pieces(params IEnumerable<ColorTextC> pieces) =>
        ColorTextC.getColorListS(pieces.Where(piece => piece.s.Length > 0));
}
