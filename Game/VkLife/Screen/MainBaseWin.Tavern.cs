namespace Varnok;

public sealed partial class MainBaseWin
{
    const int TavernAge = 10;

    /// <summary>The tavern (酒馆 JiuGuan): three drinks, each followed by an event.</summary>
    public void ShowJiuGuan(string s)
    {
        if (getPD().m_uAge < TavernAge)
        {
            UIManage.GI().Refuse("至少10岁才可以去酒馆");
            return;
        }
        var offer = Romance.IsGrownUp(getPD())
            ? "今日有下列美酒出售，你可以选择一种酒饮用。"
            : "掌柜看了看你的个头，把各样酒都换成了甜米汤，名字照旧，酒钱也照旧。贵的那几碗里化着灵石，长修为还是长底子，由酒挑。要哪一碗？";
        var text = $"你进入到酒馆中，{offer}(你携带着{getPD_LS()}个灵石)\n\n"
            + "便宜的解闷，贵的多半还长修为、养资质。哪一杯都要听完一桩事才喝得完。牌子每回只挂三块，挂哪三块，看掌柜顺手。";
        List<VK_JiuGuanOneD> drinks = [.. VK_JiuGuan.GI().getRandList().OrderBy(drink => drink.ls)];
        var card = Card(s, text, [.. drinks.Select(drink => $"{drink.name}({drink.ls}灵石)"), BackText], JiuGuanEnter);
        int payable = drinks.FindIndex(drink => drink.ls <= getPD().getLS_Num());
        card.outOfReach = [.. drinks.Index().Where(drink => drink.Item.ls > getPD().getLS_Num()).Select(drink => drink.Index)];
        card.mainAnswer = payable >= 0 ? payable : drinks.Count;
        ShowCard(card);
    }

    public void JiuGuanEnter(string a_n, CharacterWin win)
    {
        if (a_n == BackText)
        {
            CharacterManage.GI().StartRemoveCharacterWin();
            return;
        }
        if (VK_JiuGuan.GI().getD(a_n.Split('(')[0]) is not { } drink) return;
        if (getPD().getLS_Num() < drink.ls)
        {
            UIManage.GI().Refuse("灵石不足");
            return;
        }
        getPD().subGoods4Bags("灵石", drink.ls);
        CharacterManage.GI().RemoveAllCharacterWin();
        VK_Game.GI().RunVK4Event(getSD(), drink.e_list, isShowWin: true);
        Session.Current.AskForSave(); // the drink is paid, whatever its event still asks
    }

    /// <summary>The clinic (医馆 YiGuan) is a row of the relation-action table.</summary>
    public void ShowYiGuan(string s)
    {
        // By the row, not by its name: a run by name would first heal the wounds that the clinic is paid for.
        if (VK_Relation_Action.GI().getD4Name(Doctor) is { } row)
            VK_Game.GI().RunVK_R_D(row, getPD(), getPD(), getSD(), new() { showWin = true, isPlayerMsg = true, isCanCloseWin = true });
    }
}
