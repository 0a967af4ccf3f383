namespace Varnok;

/// <summary>
/// The card of a fighter whom the player looks at: what the tables tell about him, else what he fights with.
/// </summary>
static class FighterCard
{
    public static void Register() => Session.Current.ObserveFighter = Show;

    static void Show(BattleRoleC fighter)
    {
        if (Manage.IsOnline) return;
        var cards = CharacterManage.GI();
        var data = fighter.getD();
        var card = cards.getDByName(data.name)?.Clone()
            ?? new CharacterOne_D { name = data.getNickName(), explain = Describe(data) };
        var person = fighter.getPerson();
        card.AddMCA(person == null ? ["返回"] : ["详情", "返回"], (answer, _) =>
        {
            if (answer == "详情") NC.DC().Post(NC_Msg.Show_PersonInfoWin, null, person);
            cards.StartRemoveCharacterWin();
        });
        cards.ShowCharacterWin(card, touxiang_sp: person?.m_sTouXiang, menu: card.m_oMCA);
    }

    static string Describe(BattleRoleData data) =>
        $"气血 {data.hp}/{data.max_hp}\n真气 {data.mp}/{data.max_mp}\n{string.Join("、", data.m_oBRDA!.getAllActions().Select(art => art.m_sName))}";
}
