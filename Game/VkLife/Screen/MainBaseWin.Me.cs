namespace Varnok;

public sealed partial class MainBaseWin
{
    const string BackText = "返回";

    /// <summary>The protagonist's own card.</summary>
    public void Me()
    {
        var player = getPD();
        var card = Card(player.getName(), $"这是你自己，今年{player.m_uAge}岁。{StandingAndRealms(player)}", [BackText], ME_CB);
        ShowCard(card, portrait: player.m_sTouXiang, layout: new() { slider_list = PersonBars(player) });
    }

    public void ME_CB(string a_n, CharacterWin win)
    {
        if (a_n == BackText) CharacterManage.GI().StartRemoveCharacterWin();
    }

    /// <summary>The state menu.</summary>
    public void TouXiang()
    {
        if (isClickSave) Save(false);
        Manage.GI().playerMusic("菜单1");
        CStateManage.GI().Show(this);
    }

    /// <summary>Save whenever the state button is tapped.</summary>
    public bool isClickSave { get; set; }

    /// <summary>Power, wealth and charm as a card shows them.</summary>
    static List<C_WinSliderD> PersonBars(M_PData person) =>
    [
        new("战力", VK_Game.GI().getPD_SliderRate("参考战斗力", Calculate.getFT(person))),
        new("财富", VK_Game.GI().getPD_SliderRate("参考灵石", (int)person.getLS_Num())),
        new("魅力", VK_Game.GI().getPD_SliderRate("魅力", person.m_uMeiLi)),
    ];

    /// <summary>Place in the sect, body realm and cultivation realm.</summary>
    static string StandingAndRealms(M_PData person)
    {
        var who = Pronoun(person);
        var standing = string.IsNullOrEmpty(person.m_oZM_Name) || string.IsNullOrEmpty(person.m_oJob)
            ? "" : $"\n{who}是{person.m_oZM_Name}的{person.m_oJob}。";
        var body = XiuLianJingJie.GI().getZhiZiColorS(person, JJEnum.炼体, false);
        var cultivation = XiuLianJingJie.GI().getZhiZiColorS(person, JJEnum.修真, false);
        return $"{standing}\n\n{who}炼体造诣在{body}\n{who}修真境界在{cultivation}";
    }

    static string Pronoun(M_PData person) => person.isFeMale ? "她" : "他";
}
