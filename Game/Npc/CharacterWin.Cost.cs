/*
 * Takes the price of an answer's node from the player before ClickAction runs that node. CheckCost
 * walks costName and costNum side by side: coins go through PayCoins as their entry comes up,
 * while goods wait in a list until the whole price has been checked. On true, ClickAction closes
 * the card without a reward; TellShortage picks what the chat log says.
 */
namespace Varnok;

public sealed partial class CharacterWin
{
    const string Coins = "铜钱";

    /// <summary>Charges what a node costs: coins at once, goods only when everything is there. True when something is missing.</summary>
    bool CheckCost(MC_ActionOne_D d)
    {
        if (d.costName == null) return false;
        var player = ManagePerson.GI().m_oPlayerPD;
        bool isEnough = true;
        List<(string Name, int Amount)> goods = [];
        for (int i = 0; i < d.costName.Length; i++)
        {
            string what = d.costName[i];
            // Where costNum is null or shorter than costName the amount is 1, since a comparison
            // with a null length is false.
            int amount = i < d.costNum?.Length ? d.costNum[i] : 1;
            if (what == Coins) isEnough &= PayCoins(player, amount);
            else if (ManageExplains.GI().getExplainByName(what) != null)
            {
                isEnough &= player.getGoodNum(what) >= amount;
                goods.Add((what, amount));
            }
        }
        if (!isEnough) TellShortage(d);
        else foreach (var (name, amount) in goods)
        {
            player.subGoods4Bags(name, amount);
            ChatWindow.GI().addText(ChatWindow.GI().getCostS($"你失去了{name}。"));
        }
        return !isEnough;
    }

    /// <summary>The coins go to the person of the card, if it shows one.</summary>
    bool PayCoins(M_PData player, int amount)
    {
        if (player.getTongQian() < amount) return false;
        string told = $"你失去了{amount}铜钱。";
        ChatWindow.GI().addText(ChatWindow.GI().getCostS(told));
        UIManage.GI().ShowCenterText(told);
        player.setTongQian(player.getTongQian() - amount);
        // The payee is looked up by the card's title; where nobody is found, the coins just leave
        // the player.
        if (ManagePerson.GI().getPDByName(getCharacterName(), isCheck: false, isCheckSon: true) is { } paid) paid.setTongQian(paid.getTongQian() + amount);
        return true;
    }

    void TellShortage(MC_ActionOne_D d)
    {
        var log = ChatWindow.GI();
        // With two or more entries in costTo, the second is the id of a node whose showText
        // replaces the stock words; if that text is empty, nothing is logged.
        string? told = d.costTo is not { Count: > 1 } ? log.getNoEnoughS()
            : ManageCharacterAction.GI().getActionByID($"{d.costTo[1]}", isAllowNull: false)?.showText is { Length: > 0 } text ? log.getEnterPlaceS(text) : null;
        if (told != null) log.addText(told);
    }
}
