namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>
    /// Asks for what a node costs and takes it when everything is there. True when something is missing.
    /// </summary>
    bool CheckCost(MC_ActionOne_D d)
    {
        if (d.costName == null) return false;
        var call = new PriceCall(d, this);
        for (int i = 0; i < d.costName.Length && !call.IsOver; i++)
        {
            int amount = i < d.costNum?.Length ? d.costNum[i] : 1;
            if (call.Run(Session.Current.Keywords.Prices, d.costName[i], amount)) continue;
            if (Keywords.IsGoods(d.costName[i])) AskForGoods(call, d.costName[i], amount);
            else Keywords.Report(d, nameof(d.costName), d.costName[i]);
        }
        if (!call.IsRefused) foreach (var pay in call.Payments) pay();
        else if (!call.IsTold) TellShortage(d, call.Missing);
        return call.IsRefused;
    }

    static void AskForGoods(PriceCall call, string name, int amount)
    {
        if (KV.isAbove) return; // its server has taken them already
        var player = ManagePerson.GI().m_oPlayerPD;
        if (player.getGoodNum(name) is var has && has < amount) call.Lack($"{name} x{amount - (int)has}");
        call.Pay(() =>
        {
            player.subGoods4Bags(name, amount);
            ChatWindow.GI().addText(ChatWindow.GI().getCostS($"你失去了{name}。"));
        });
    }

    /// <summary>Who has words of his own for it says them; the others name what is missing.</summary>
    void TellShortage(MC_ActionOne_D d, List<string> missing)
    {
        if (d.costTo is not { Count: > 1 }) ChatWindow.GI().Say(getCharacterName(), ChatWindow.getNoEnoughS(missing));
        else if (ManageCharacterAction.GI().getActionByID($"{d.costTo[1]}", isAllowNull: false)?.getShowText(getCharacterName()) is { Length: > 0 } text) ChatWindow.GI().Narrate(text);
    }
}
