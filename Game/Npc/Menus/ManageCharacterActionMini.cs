namespace Varnok;

/// <summary>
/// Writes out the menus of persons who talk and take one kind of thing. What becomes of it is told in the words of win_id_text, in others
/// each time.
/// </summary>
public static class ManageCharacterActionMini
{
    public static void initCost_ID(MC_Action_D d, MC_ActionOne_D tmp)
    {
        string talk = tmp.id + "_谈话", give = tmp.id + "_给予";
        ManageCharacterAction.Offer(tmp, ["谈话", "给予", "返回"], [talk, give, ManageCharacterAction.Back]);
        ManageCharacterAction.Add(d, ManageCharacterAction.getTanHua(tmp, talk));
        ManageCharacterAction.Add(d, ManageCharacterAction.WithRewards(tmp, new()
        {
            id = give,
            name = tmp.name,
            costName = tmp.costName,
            costNum = tmp.costNum,
            giveType = tmp.giveType,
            giveLC = tmp.giveLC,
            showText = tmp.win_id_text?[0],
            moreText = tmp.win_id_text?[1..],
        }));
        tmp.speakText = null;
    }
}
