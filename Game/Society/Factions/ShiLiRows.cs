namespace Varnok;

/// <summary>A city of the faction.</summary>
public sealed class ShiLiCityOne : Widget
{
    public ShiLiCityOne(ShiLiMa page, ExploreCityPosD_One city, int money, string people)
    {
        (Window, Name) = (page, city.name);
        (m_oNameL.Text, m_oMoneyL.Text, m_oPersonL.Text) = (city.name, $"{money}两", people);
        (m_oSend.Parent, m_oSend.IsShown, m_oSend.cb) = (this, Manage.IsOnline, () => page.InitSend(city.getPosS()));
        Description = $"人口{city.GetPopulation()} 繁荣{city.GetProsperity()}";
    }

    public Label m_oNameL { get; } = new();
    /// <summary>Every city has the same walls.</summary>
    public Label m_oZhenFaQiangDuL { get; } = new() { Text = $"{Manage4Battle.Walls}" };
    public Label m_oMoneyL { get; } = new();
    /// <summary>Who is stationed there.</summary>
    public Label m_oPersonL { get; } = new();
    /// <summary>To those who could hold it: a city of the shared world doesn't ask for them on its card.</summary>
    public BtnC m_oSend { get; } = new() { Text = "派遣" };
    public string Description { get; }
}

/// <summary>
/// A member of the faction: who he is and where he serves. A tap opens his card; the button sends him to the city in
/// question.
/// </summary>
public sealed class ShiLiPersonOneP : Widget
{
    readonly ShiLiMa page;
    readonly string place;

    public ShiLiPersonOneP(ShiLiMa page, string name, string place)
    {
        (this.page, this.place, Window, Name, m_oName.Text) = (page, place, page, name, name);
        m_oName.Parent = m_oPaiQianOneC.Parent = this;
        if (ManagePerson.GI().Find(name) is { } person)
        {
            (Portrait.Picture, m_oName.Text) = (person.Face, person.getName());
            m_oXiuLian.Text = XiuLianJingJie.GI().getColorS4Line(person);
            m_oPaiQianOneC.IsOutOfReach = Manage.IsOnline && person.m_uAge < Romance.AdultAge; // its server sends no children to a wall
        }
        FlushPlace();
        (m_oName.Tapped, m_oPaiQianOneC.cb) = (ShowCard, Send);
    }

    public Sprite Portrait { get; } = new();
    public Label m_oName { get; } = new();
    public Label m_oXiuLian { get; } = new();
    public Label m_oInPlace { get; } = new();
    /// <summary>Where the hero of the story can meet him.</summary>
    public Label m_oStreetL { get; } = new();
    public BtnC m_oPaiQianOneC { get; } = new() { Text = "派遣" };

    /// <summary>He may have come along since, or gone home.</summary>
    internal void FlushPlace()
    {
        m_oInPlace.Text = ShiLiMa.WhereIs(Name, place);
        if (Manage.IsStory && Name != ManagePerson.GI().m_oPlayerPD.getName())
            m_oStreetL.Text = DW_Ma.IsCompanion(Name) ? "同你一路" : ShiLiMa.Map?.StreetOf(Name) is { } street ? $"人在{street}" : "";
    }

    void ShowCard()
    {
        if (CharacterManage.GI().getDByName(Name) is not { } known) return;
        bool isNeverAsked = Name == ManagePerson.GI().m_oPlayerPD.getName() || ShiLiMa.StaysHome(Name);
        CharacterManage.GI().ShowCharacterWin(known, type: isNeverAsked ? CW_TypeEnum.仅返回 : CW_TypeEnum.仅遣散);
    }

    /// <summary>In the shared world its server decides.</summary>
    void Send()
    {
        if (!Manage.IsOnline) page.OnClickPaiQiang(Name, page.m_sPaiQ_CityS);
        else FactionMessages.Send.Ask(new() { n = Name, to = page.m_sPaiQ_CityS }, sent => ShiLiMa.GI()?.OnClickPaiQiang(sent.n, sent.to));
    }
}
