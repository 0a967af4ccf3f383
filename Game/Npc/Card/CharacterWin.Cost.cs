namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>
    /// Asks for what a node costs and takes it when everything is there. True when something is missing.
    /// </summary>
    bool CheckCost(MC_ActionOne_D d)
    {
        var call = new PriceCall(d, this);
        foreach (var (what, amount) in d.Prices)
        {
            if (call.IsOver) break;
            if (call.Run(Session.Current.Keywords.Prices, what, amount)) continue;
            if (Keywords.IsGoods(what)) AskForGoods(call, what, amount);
            else Keywords.Report(d, nameof(d.costName), what);
        }
        if (!call.IsRefused) foreach (var pay in call.Payments) pay();
        else if (!call.IsTold) TellShortage(d, call.Missing);
        return call.IsRefused;
    }

    /// <summary>
    /// The words of an answer that somebody would take now, at a place of the map if he stands at one. Null when he doesn't offer it, when
    /// it is done for today, or when the player can't pay for it or is too weak.
    /// </summary>
    public static string? Offered(string name, string answer, ExplorePosC_One_D? place)
    {
        var menus = ManageCharacterAction.GI();
        var menu = menus.Menu(name, place);
        int at = menu?.resultTo?.IndexOf(answer) ?? -1;
        return at >= 0 && menus.getActionByID(answer, isAllowNull: true) is { } target
            && IsSpokenOf(target) && ActionBtnClick.IsOpen(target) && CanPay(target) && !IsTooWeakFor(target)
            ? menu!.actionText![at] : null;
    }

    const string Coins = "铜钱";

    internal static bool CanPay(MC_ActionOne_D target) => target.Prices.All(price => Has(price.What) >= price.Amount);

    static double Has(string what) => ManagePerson.GI().m_oPlayerPD is var player && what == Coins ? player.getTongQian()
        : Keywords.IsGoods(what) ? player.getGoodNum(what) : double.MaxValue;

    static void AskForGoods(PriceCall call, string name, int amount)
    {
        if (KV.isAbove) return; // its server has taken them already
        var player = ManagePerson.GI().m_oPlayerPD;
        if (player.getGoodNum(name) is var has && has < amount) call.Lack($"{name} x{amount - (int)has}");
        call.Pay(() =>
        {
            player.subGoods4Bags(name, amount);
            ChatWindow.GI().Lose($"你失去了{name}。");
        });
    }

    /// <summary>Who has words of his own for it says them; the others name what is missing.</summary>
    void TellShortage(MC_ActionOne_D d, List<string> missing)
    {
        if (d.costTo is not { Count: > 1 } && m_oC_D.isAnimal) ChatWindow.GI().Narrate($"还差{string.Join('、', missing)}。"); // a stall doesn't speak
        else if (d.costTo is not { Count: > 1 }) ChatWindow.GI().Say(getCharacterName(), ChatWindow.getNoEnoughS(missing));
        else if (ManageCharacterAction.GI().getActionByID($"{d.costTo[1]}", isAllowNull: false)?.getShowText(getCharacterName()) is { Length: > 0 } text)
            ChatWindow.GI().Narrate(d.costName is [Coins] ? $"{text}（还差{string.Concat(missing)}）" : text);
    }
}
