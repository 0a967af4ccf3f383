namespace Varnok;

public sealed partial class MainBaseWin
{
    const int PersonsOfAWorld = 80;
    internal const int EndAge = 100;

    /// <summary>Load the automatic save when there is one.</summary>
    public bool isLoadData { get; set; } = true;

    protected override void OnStart()
    {
        Session.Current.Screen = this;
        BindButtons();
        initData();
        initPD();
        flushPD();
    }

    void BindButtons()
    {
        foreach (var bar in dicSlider.Values) bar.Button.g_cb = ClickBase;
        foreach (var button in (BtnC[])[m_oNextYearC, m_oFuBenC, m_oVarnokC, m_oXiuLianC, m_oHuoDongC])
            button.g_cb = ClickHuoDong;
        m_oState.cb = TouXiang;
        m_oTouXiangC.cb = Me;
    }

    static void initData()
    {
        ManageWuGong.GI().initWG4FT();
        new ManageCharacterAction().init("Varnok/config_varnok_action.json");
    }

    /// <summary>Goes on with the saved life, or begins a new one in a new world.</summary>
    public void initPD()
    {
        string? year = Session.Current.FirstSlot;
        var sd = ManageSave.GI().Load(isOnlyLoad: true, year);
        var isNew = !isLoadData || sd.m_uYear == -1;
        if (isNew) VK_Game.GI().MeetFriends(sd = VK_Game.GI().GenSD(PersonsOfAWorld));
        m_oPD = sd.m_oPlayer;
        if (isTest) FillBagForTests(sd);
        ManagePerson.GI().SetSD(sd);
        if (isNew) BeginLife();
        else GoOn();
        if (year != null) Save(true); // from now on it is the life that goes on by itself
    }

    void GoOn()
    {
        LifeSum.TakeOver(getSD());
        VK_Game.GI().TakeOverFriends(getSD());
        initText();
        if (!KnowsHowItBegan) ShowInit();
        if (m_oPD!.m_uAge >= EndAge) StartLastRound();
        else AskAgain();
        if (m_oPD.m_uAge is > LastYearAge and < EndAge && PastLife.Written(getSD()) is { } book) ShowItsBook(book);
    }

    void BeginLife()
    {
        ShowInit();
        RoundEnd(isInit: true);
        GiveGiftsAgain();
    }

    /// <summary>Gifts claimed once in the settings come again with every new life. Whoever hasn't claimed any is told where they are.</summary>
    void GiveGiftsAgain()
    {
        var claimed = new[] { SettingMa.Gift, SettingMa.GameGift }.Count(ManageSetting.GI().IsOn);
        if (claimed == 0) Tell("点击状态-设置可领取灵石礼包奖励。状态是右上角那枚阴阳鱼。", LineKind.Notice);
        Save(true);
        if (claimed > 0) SettingMa.AddLiBao4Save(SettingMa.Gift, claimed * SettingMa.StonesOfAGift, false);
    }

    /// <summary>One of everything, fifty pills and a full spirit pool.</summary>
    static void FillBagForTests(SaveData sd)
    {
        var player = sd.m_oPlayer!;
        foreach (var element in player.m_oWH_D.m_oZZ_Dic.Keys) player.m_oLC_D.AddD(element, 1000);
        player.addGoods4Bag("造化丹", 50);
        foreach (var name in VK_Gen.GI().getGenDic().Keys)
        {
            if (LianQi_Ma.GI().getDByName(name) is null) player.addGoods4Bag(name, 1);
            else
            {
                sd.m_oLQ_Num++;
                var forged = LianQi_Ma.GI().getLQD(name, 1, sd.m_oLQ_Num, sd.sd_type);
                DB_Free4Normal.GI().FlushPD_Bag(name, 1, 0, player, isShowCenter: false, lq_d: forged);
            }
        }
    }
}
