namespace Varnok.Tools;

/// <summary>Something that looks ready to be tapped.</summary>
readonly record struct Choice(string Told, Action Tap)
{
    /// <summary>Pages may have hundreds of rows that are all the same.</summary>
    const int MostOfAPage = 25;

    /// <summary>Wherever one can walk to on a map.</summary>
    public static IEnumerable<Choice> Places(ExploreManage map) =>
        from place in WithinReach(map)
        select new Choice($"{map.getKuang()[place].m_sName} {place}", () => map.goToPos(PlaceKey.Cell(place), isCheckMoveTo: false, isCheckStop: false));

    /// <summary>Whatever a window offers.</summary>
    public static IEnumerable<Choice> In(Window? window) => window switch
    {
        ExploreManage map => Of(map.m_ListNPCBtn),
        CharacterWin card => Of(card.Buttons.Where(answer => StoryHands.Behind(card, answer)?.DiaoLuoID is not > 0)), // only a server knows what is wanted today
        ConfirmWin question => [new(question.m_oOk.Text, () => SayYes(question))],
        SimpleSelWin list => from row in list.getList() where !row.IsFaded select new Choice(row.getN(), row.m_oChange.Click),
        null => [],
        _ => Of(WidgetFinder.Of(window).OfType<BtnC>()).DistinctBy(choice => choice.Told).Take(MostOfAPage),
    };

    /// <summary>He takes as much as he is offered.</summary>
    static void SayYes(ConfirmWin question)
    {
        if (question.m_oSlider.IsShown) question.m_oSlider.sli.Value = 1;
        question.m_oOk.Click();
    }

    static HashSet<string> WithinReach(ExploreManage map)
    {
        HashSet<string> reached = [map.getNowPosS()];
        Queue<string> ends = new(reached);
        while (ends.TryDequeue(out string? end))
        {
            var cell = PlaceKey.Cell(end);
            var next = from to in ExploreManage.getRoundPos(cell)
                       where map.isHaveLine(cell, to) && !map.getStopPosC_D().ContainsKey(ExploreManage.getStopPosS(cell, to))
                       select PlaceKey.Of(to);
            if (map.getPosD_ByPos(end)?.over_to_pos is { Length: > 0 } further) next = next.Append(further);
            foreach (string to in next) if (reached.Add(to)) ends.Enqueue(to);
        }
        return reached;
    }

    static IEnumerable<Choice> Of(IEnumerable<BtnC> buttons) =>
        from button in buttons
        where button is { IsOfUse: true, IsInReach: true }
        select new Choice(button.Text is { Length: > 0 } text ? text : button.Name, button.Click);
}
