namespace Varnok.Tools;

/// <summary>Something that looks ready to be tapped.</summary>
readonly record struct Choice(string Told, Action Tap)
{
    /// <summary>Pages may have hundreds of rows that are all the same.</summary>
    const int MostOfAPage = 25;

    /// <summary>Everywhere on a map where somebody stands.</summary>
    public static IEnumerable<Choice> Places(ExploreManage map) =>
        from place in map.getDicC_D().Keys
        where map.getKuang().ContainsKey(place)
        select new Choice($"{map.getKuang()[place].m_sName} {place}", () => map.goToPos(PlaceKey.Cell(place), isCheckMoveTo: false, isCheckStop: false));

    /// <summary>Whatever a window offers.</summary>
    public static IEnumerable<Choice> In(Window? window) => window switch
    {
        ExploreManage map => Of(map.m_ListNPCBtn),
        CharacterWin card => Of(card.Buttons),
        ConfirmWin question => Of([question.m_oOk]),
        SimpleSelWin list => from row in list.getList() where !row.IsFaded select new Choice(row.getN(), row.m_oChange.Click),
        null => [],
        _ => Of(WidgetFinder.Of(window).OfType<BtnC>()).DistinctBy(choice => choice.Told).Take(MostOfAPage),
    };

    static IEnumerable<Choice> Of(IEnumerable<BtnC> buttons) =>
        from button in buttons
        where button is { IsOfUse: true, IsInReach: true }
        select new Choice(button.Text is { Length: > 0 } text ? text : button.Name, button.Click);
}
