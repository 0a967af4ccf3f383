namespace Varnok;

// One row may stand for a whole menu of its kind; here the menus are written out.
public sealed partial class ManageCharacterAction
{
    /// <summary>Closes the card.</summary>
    internal const string Back = "100001";

    /// <summary>Gives a remnant soul the stones that it asks for.</summary>
    internal const string GiveStones = "200502";

    const string GiveUp = "200500", Answer = "200501", LostDuel = "61004", LostFight = "61005";

    /// <summary>The table whose templates have been written out; that can be done once.</summary>
    MC_Action_D? writtenOut;

    /// <summary>
    /// Writes out every template of the table, once the map knows its places, and files the menus anew.
    /// </summary>
    /// <param name="placeOf">The entry of the map's schedule by its id.</param>
    public void initOver(Func<string, ExplorePosC_One_D?> placeOf)
    {
        if (m_oData == writtenOut) return;
        writtenOut = m_oData;
        init_ID(m_oData, placeOf);
        m_oData.name_data.Clear();
        foreach (var node in m_oData.data.Values)
        {
            node.ReadAgain();
            if (!string.IsNullOrEmpty(node.name)) G_Fun.getAddListT4Dic(m_oData.name_data, node.name, node);
        }
    }

    /// <summary>
    /// Writes out the templates that stand in the table now; each is of the first kind whose mark it carries.
    /// </summary>
    public static void init_ID(MC_Action_D d, Func<string, ExplorePosC_One_D?> placeOf)
    {
        foreach (var node in d.data.Values.ToList())
        {
            if (node.special_type is { Length: > 0 } kind)
            {
                if (IsErrand(kind)) initSpecial_ZM(d, node);
            }
            else if (!string.IsNullOrEmpty(node.pk_id)) initPK_ID(d, node);
            else if (!string.IsNullOrEmpty(node.dt_id)) initDT_ID(node);
            else if (node.yq_num != 0) initYQ_Num(d, node);
            else if (!string.IsNullOrEmpty(node.xg_id)) ManageCharacterActionGX.initXG_ID(d, node);
            else if (!string.IsNullOrEmpty(node.cost_id)) ManageCharacterActionMini.initCost_ID(d, node);
            else if (node.copyPos != null && (node.copySpeak != null || !string.IsNullOrEmpty(node.ft_id))) PlaceCopies(d, node, placeOf);
        }
    }

    /// <summary>Is there somebody of a sect with such errands?</summary>
    public static bool IsErrand(string kind) => kind is "宗门" or "宗门-普通" || kind.Contains("宗门-神兵");

    /// <summary>Somebody of a sect: an errand, and what he takes for it.</summary>
    static void initSpecial_ZM(MC_Action_D d, MC_ActionOne_D tmp)
    {
        int first = int.Parse(tmp.id!) * 100;
        string talk = $"{first + 1}", give = $"{first + 2}", errand = $"{first + 3}", leave = $"{first + 4}";
        Offer(tmp, ["谈话", "任务", "给予", "放弃", "返回"], [talk, errand, give, leave, Back]);
        Add(d, getTanHua(tmp, talk));
        Add(d, new()
        {
            id = give,
            name = tmp.name,
            special_type = tmp.special_type,
            costName = tmp.costName,
            costNum = tmp.costNum,
            DiaoLuoID = first + 3,
            rewardName = [CardKeywords.Close, "宗门给予"],
            rewardNum = [-1, first + 3],
            rewardType = [0, 0],
        });
        Add(d, WithRewards(tmp, new()
        {
            id = errand,
            name = tmp.name,
            special_type = tmp.special_type,
            isCostNet = tmp.isCostNet,
            costName = tmp.costName,
            costNum = tmp.costNum,
        }));
        Add(d, new() { id = leave, name = tmp.name, special_type = tmp.special_type, isFangQi = true, rewardNum = [first + 3] });
        Clear(tmp);
    }

    /// <summary>A duel (PK): what he looks for, what he carries, and the fight for it.</summary>
    static void initPK_ID(MC_Action_D d, MC_ActionOne_D tmp)
    {
        int first = int.Parse(tmp.pk_id!);
        string talk = $"{first + 1}", give = $"{first + 2}", drops = $"{first + 3}", duel = $"{first + 4}", won = $"{first + 5}";
        Offer(tmp, ["谈话", "给予", "掉落", "决斗", "返回"], [talk, give, drops, duel, Back]);
        bool isPaidAbove = tmp.isCostNet;
        Add(d, new()
        {
            id = duel,
            rewardName = ["战斗", CardKeywords.Close],
            battleEndTo = [won, LostDuel],
            costName = ["决斗许可"],
            costNum = [1],
            roleNames = tmp.roleNames?.ToArray(),
            isUnRepeatReward = tmp.isUnRepeatReward,
        });
        Add(d, WithRewards(tmp, new()
        {
            id = drops,
            name = tmp.name,
            m_oMCA_E = MCA_E.DiaoLuo,
            showText = "你观察他身上有",
            speakText = [$"我在寻找{tmp.costNum![0]}个{tmp.costName![0]}。"],
            isCostNet = isPaidAbove,
            costName = isPaidAbove ? tmp.costName : null,
            costNum = isPaidAbove ? tmp.costNum : null,
        }));
        tmp.isCostNet = tmp.isUnRepeatReward = false;
        Add(d, getTanHua(tmp, talk));
        Add(d, new()
        {
            id = give,
            name = tmp.name,
            giveType = tmp.giveType,
            giveLC = tmp.giveLC,
            costName = tmp.costName,
            costNum = tmp.costNum,
            rewardName = ["好友给予"],
            rewardNum = [first + 3],
            rewardType = [0],
            DiaoLuoID = isPaidAbove ? first + 3 : 0,
        });
        Add(d, new()
        {
            id = won,
            name = tmp.name,
            f_pk_id = tmp.id,
            speakText = ["呵呵，下次你就没那么好运气了。", "少侠饶命，我不是你的对手。"],
            rewardName = [.. tmp.rewardName!, CardKeywords.Friendship, "free_立场"],
            rewardNum = [.. tmp.rewardNum!, -20, -1],
            rewardRand = [.. tmp.rewardRand!, 0, 0],
            rewardType = [.. tmp.rewardType!, 0, 0],
        });
        Clear(tmp);
    }

    /// <summary>Somebody with a question (答题 DaTi).</summary>
    static void initDT_ID(MC_ActionOne_D tmp)
    {
        Offer(tmp, ["解惑"], [Answer]);
        OfferToGiveUp(tmp);
        Clear(tmp);
    }

    /// <summary>A remnant soul that asks for stones.</summary>
    static void initYQ_Num(MC_Action_D d, MC_ActionOne_D tmp)
    {
        string talk = $"{int.Parse(tmp.id!) * 100 + 1}";
        Offer(tmp, ["谈话", "给予"], [talk, GiveStones]);
        Add(d, new()
        {
            id = talk,
            showText = tmp.showText,
            rewardName = [CardKeywords.Close],
            speakText = [$"吾纵横四海，这是吾之一缕残魂，如果你若给予{tmp.yq_num}灵石，吾恢复一定实力后定当有所回报。"],
        });
        OfferToGiveUp(tmp);
        Clear(tmp);
    }

    /// <summary>The same person or fight at several places of the map; each victory tells its own, as far as there is more than one.</summary>
    static void PlaceCopies(MC_Action_D d, MC_ActionOne_D tmp, Func<string, ExplorePosC_One_D?> placeOf)
    {
        int at = d.data.IndexOf(tmp.id!);
        d.data.Remove(tmp.id!);
        var written = new MC_Action_D();
        List<MC_ActionOne_D> copies = [];
        var won = tmp.win_id_text;
        for (int k = 0; k < tmp.copyPos!.Count; k++)
        {
            var copy = k == 0 ? tmp : tmp.memberClone();
            if (string.IsNullOrEmpty(tmp.ft_id)) copy.id = tmp.copyPos[k];
            else if (k > 0) copy.ft_id = copy.id = $"{int.Parse(tmp.ft_id) + 10 * k}";
            if (won is [var said, .. { Count: > 0 } told]) copy.win_id_text = [said, told[k % told.Count]];
            string pos = tmp.copyPos[k].Replace("\n", "");
            initFT_ID(written, copy, pos, placeOf(pos), tmp.copySpeak?[k]);
            copies.Add(copy);
        }
        // The first node that is written takes the template's place, which decides who greets when several could.
        if (written.data.Count > 0) d.data.Insert(at, written.data.GetAt(0).Key, written.data.GetAt(0).Value);
        foreach (var node in written.data.Values.Skip(1).Concat(copies)) Add(d, node);
        Clear(tmp);
    }

    /// <summary>One copy: somebody to talk to, or to fight as well.</summary>
    static void initFT_ID(MC_Action_D d, MC_ActionOne_D tmp, string pos, ExplorePosC_One_D? place, string? speech)
    {
        if (place != null) tmp.priorityName = [$"pos_{place.m_vPos.x}_{place.m_vPos.y}"];
        tmp.isFirstShow = true;
        if (string.IsNullOrEmpty(tmp.ft_id))
        {
            Offer(tmp, ["谈话"], [tmp.id + "_谈话"]);
            Add(d, getTanHua(tmp, tmp.id + "_谈话", speech));
            return;
        }
        int first = int.Parse(tmp.ft_id);
        string talk = $"{first + 1}", fight = $"{first + 2}", won = $"{first + 3}", quick = $"{first + 4}";
        Offer(tmp, ["谈话", "战斗", "快速战斗", "返回"], [talk, fight, quick, Back]);
        OfferToGiveUp(tmp);
        Add(d, getTanHua(tmp, talk, speech));
        var victory = WithRewards(tmp, new() { id = won, f_pk_id = tmp.id, isPassDayDel = tmp.isPassDayDel, posSave = tmp.posSave });
        if (tmp.win_id_text is [var said, ..]) victory.speakText = [said];
        if (tmp.win_id_text is [_, var told, ..]) victory.showText = told;
        victory.posTo = [.. new[] { pos }.Union(tmp.posTo ?? [])];
        Add(d, victory);
        Add(d, getZhanDou(fight, won, isFast: false));
        Add(d, getZhanDou(quick, won, isFast: true));
    }

    internal static MC_ActionOne_D getTanHua(MC_ActionOne_D tmp, string id, string? speech = null) =>
        new() { id = id, speakText = string.IsNullOrEmpty(speech) ? tmp.speakText : [speech], showText = tmp.showText, rewardName = [CardKeywords.Close] };

    static MC_ActionOne_D getZhanDou(string id, string won, bool isFast) =>
        new() { id = id, rewardName = ["战斗", CardKeywords.Close], battleEndTo = [won, LostFight], isFastBattle = isFast };

    /// <summary>Gives a node what the template brings.</summary>
    internal static MC_ActionOne_D WithRewards(MC_ActionOne_D tmp, MC_ActionOne_D node)
    {
        (node.rewardName, node.rewardNum, node.rewardRand, node.rewardType) = (tmp.rewardName, tmp.rewardNum, tmp.rewardRand, tmp.rewardType);
        return node;
    }

    internal static void Add(MC_Action_D d, MC_ActionOne_D node)
    {
        if (!d.data.TryAdd(node.id!, node)) GameLog.Current.Error($"{node.id} 重复: a template of {node.name} needs this number. Take another one for the row.");
    }

    internal static void Offer(MC_ActionOne_D node, List<string> answers, List<string> targets) =>
        (node.actionText, node.resultTo) = (answers, targets);

    /// <summary>In the illusion realm everything can be given up.</summary>
    static void OfferToGiveUp(MC_ActionOne_D node)
    {
        if (!node.isHuanJing) return;
        node.actionText!.Add("放弃");
        node.resultTo!.Add(GiveUp);
    }

    /// <summary>What the template said and brought has moved to the nodes behind its answers.</summary>
    static void Clear(MC_ActionOne_D tmp)
    {
        (tmp.speakText, tmp.costName, tmp.costNum) = (null, null, null);
        (tmp.rewardName, tmp.rewardNum, tmp.rewardRand, tmp.rewardType) = (null, null, null, null);
    }
}
