namespace Varnok;

/// <summary>The words about persons, their arts and their goods. Those rooms lie below the cards and don't know them.</summary>
static class PersonKeywords
{
    const string Coins = "铜钱";

    public static Keywords All { get; } = new()
    {
        Prices = new()
        {
            { Coins, "so many coins, which go to the person of the card", PayCoins },
        },
        Greetings = new()
        {
            { "拥有武功_*", "the player knows the art; that is enough by itself", call => Enough(call, Player.getWGData(call.Rest) != null) },
            { "拥有物品_*", "the player has the thing; that is enough by itself", call => Enough(call, Player.m_dicGoodsNum.ContainsKey(call.Rest)) },
            { "立场_*", "a good stance at least so good, a bad one at least so bad", call => call.Holds &= Reaches(Player.m_uLiChang, G_Fun.String2Int(call.Rest)) },
        },
    };

    static M_PData Player => ManagePerson.GI().m_oPlayerPD;

    static void PayCoins(PriceCall call)
    {
        int amount = (int)call.Amount;
        if (Player.getTongQian() < amount)
        {
            call.Refuse();
            return;
        }
        string told = $"你失去了{amount}铜钱。";
        ChatWindow.GI().addText(ChatWindow.GI().getCostS(told));
        UIManage.GI().ShowCenterText(told);
        Player.setTongQian(Player.getTongQian() - amount);
        if (ManagePerson.GI().getPDByName(call.Card.getCharacterName(), isCheck: false, isCheckSon: true) is { } paid)
            paid.setTongQian(paid.getTongQian() + amount);
    }

    /// <summary>Having it opens the menu whatever else is asked; what was asked before no longer matters.</summary>
    static void Enough(GreetingCall call, bool has)
    {
        call.Holds = has;
        if (has) call.End();
    }

    /// <summary>Nobody is asked to have no stance.</summary>
    static bool Reaches(int stance, int asked) => asked > 0 ? stance >= asked : asked < 0 && stance <= asked;
}
