/*
 * Expands one person's node tmp into a small tree in d: tmp offers three attitudes, each leads to
 * a submenu, and each answer there leads to a node of its own. Ids are tmp.id plus the answer's
 * word, so the word alone links one node to the next. The wish is handled last because it fills in
 * a node that the menus have added.
 */
namespace Varnok;

/// <summary>
/// Writes out the menus of persons with a character of their own (性格 XingGe): kind, friendly or hostile.
/// </summary>
public static class ManageCharacterActionGX
{
    const string Usual = "普通行为", Kind = "示好", Hostile = "敌对";

    public static void initXG_ID(MC_Action_D d, MC_ActionOne_D tmp)
    {
        // A mismatch is only logged; the menus are built all the same.
        if (!G_Fun.CompareListNum(tmp.xg_k, tmp.xg_type) || !G_Fun.CompareListNum(tmp.xg_k, tmp.xg_v))
            GameLog.Current.Error($"CheckBase4XG {tmp.id} {tmp.name}");
        string IdOf(string answer) => $"{tmp.id}_{answer}";
        MC_ActionOne_D Menu(string name, params string[] answers)
        {
            var menu = new MC_ActionOne_D { id = IdOf(name), rewardName = ["子窗口"] };
            ManageCharacterAction.Offer(menu, [.. answers], [.. answers.Select(IdOf)]);
            ManageCharacterAction.Add(d, menu);
            // 谈话 is left out because its node, added below, speaks. The others close the card and
            // name their deed, such as 性格_偷窃.
            foreach (string answer in answers.Where(answer => answer != "谈话"))
                ManageCharacterAction.Add(d, new() { id = IdOf(answer), rewardName = [CardKeywords.Close, "性格_" + answer] });
            return menu;
        }
        ManageCharacterAction.Offer(tmp, [Usual, Kind, Hostile, "返回"], [IdOf(Usual), IdOf(Kind), IdOf(Hostile), ManageCharacterAction.Back]);
        var usual = Menu(Usual, "谈话", "赠送", "求助", "邀请");
        Menu(Kind, "给予", "感化", "请教");
        Menu(Hostile, "挑衅", "偷窃", "索取", "夺舍");
        ManageCharacterAction.Add(d, new() { id = IdOf("谈话"), speakText = tmp.speakText, rewardName = [CardKeywords.Close] });
        tmp.isFirstShow = true;

        string about = "";
        if (tmp.getXG_One("赠送物品") is { } wish)
        {
            about = $"该人物喜好：{wish.key}{(wish.num == 1 ? "" : $"({wish.num}个)")}。\n";
            var gift = d.data[IdOf("赠送")];
            (gift.xg_type, gift.xg_k, gift.xg_v) = (tmp.xg_type, tmp.xg_k, tmp.xg_v);
            ManageCharacterAction.Add(d, new()
            {
                id = IdOf("赠送") + CharacterWin4XG.Thanks,
                name = tmp.name,
                isRepeat4Free = true,
                rewardName = [CardKeywords.Friendship],
                rewardNum = [10],
                costName = [wish.key!],
                costNum = [wish.num],
            });
        }
        if (tmp.getXG_One("身上物品") == null) about += "该人物身上并没有特殊物品。\n";
        // Without a wish and with 身上物品 present, about is empty and speakText stays unset.
        if (about.Length > 0) usual.speakText = [about];
    }
}
