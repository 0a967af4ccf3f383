/*
 * Decides what happens when a cell is tapped, and carries the choice made in the popup onwards.
 * OnTap gives way to a callback or to melting, and otherwise ShowItem builds the popup from
 * ActionsFor, the possible actions, and StatusOf, the lines of text. The choice comes back through
 * ClickType, which passes it to AskAbove or to Click. WhyNot serves both the fading of actions and
 * the text, so the two agree on what can't be done.
 */
namespace Varnok;

/// <summary>What a tap on a cell offers.</summary>
public partial class BagL_Click
{
    /// <summary>
    /// A callback set on the cell replaces everything else. In melting mode only that one action is
    /// offered, faded while the item is worn. An entry that yields no item opens nothing.
    /// </summary>
    void OnTap()
    {
        var player = ManagePerson.GI().m_oPlayerPD;
        if (m_oCB != null) m_oCB(m_sName2, this);
        else if (isRH) GoodsInfoData.ClickShow(this, m_oGID, player, [SWBPOneClickType.融合], ClickType, isRH: true).Fade(_ => player.getPDEDByName(Key) != null);
        else if (m_oGID.toED(Key) is { } item) ShowItem(item, isOwner: player.getName() == TagName);
    }

    /// <summary>Bag key of the entry.</summary>
    string Key => m_oGID.Name ?? m_sName2;

    void ShowItem(explainsData item, bool isOwner) => UIManage.GI().ShowExplain(this, ActionsFor(item, isOwner), item.getNameLV(m_uLV),
        item.getExplain(m_uLV), item.type, ClickType, m_oGID.getAddKeyV_S(Key), StatusOf(item),
        string.IsNullOrEmpty(m_oGID.TZ_N) ? null : TaoZhuang_Ma.GI().getTZShowD(m_oGID.TZ_N, Companion?.toPD(Player)))
            .Fade(action => WhyNot(action, item) != null);

    /// <summary>What can be done with an item, each thing once. To others it can only be given, and that above.</summary>
    List<SWBPOneClickType> ActionsFor(explainsData item, bool isOwner)
    {
        List<SWBPOneClickType> actions = [];
        void Add(bool holds, SWBPOneClickType action)
        {
            // Several rules can ask for the same action: an item of type 道具 that is also a special
            // pill gets 使用 from two of them, and it must appear once.
            if (holds && !actions.Contains(action)) actions.Add(action);
        }
        var isAbove = KV.isAbove;
        Add((item.IsOfArt || item.IsGear) && !isOwner && isAbove, SWBPOneClickType.赠送);
        Add(item.IsBook && isOwner, SWBPOneClickType.学习);
        Add(item.IsOfArt && isAbove, SWBPOneClickType.参悟);
        // For somebody else's bag the list ends here, with at most giving and pondering in it.
        // Rules added below this line hold for the player's own bag only.
        if (!isOwner) return actions;
        Add(item.IsBook && isAbove, SWBPOneClickType.分解);
        // Wearing is looked up by bag key, so exactly one of putting on and taking off is offered.
        Add(item.IsGear, ManagePerson.GI().m_oPlayerPD.getPDEDByName(Key) != null ? SWBPOneClickType.卸下 : SWBPOneClickType.装备);
        Add(item.IsGear && isAbove, SWBPOneClickType.修复);
        Add(item.type is "道具" or "商城", SWBPOneClickType.使用);
        Add(item.type == "种子" && Session.Current.Screen.Place != null, SWBPOneClickType.种植);
        Add(item.name == explainsData.Salve || (item.type == "食物" && !item.IsFoodOfTheStory) || ManageExplains.GI().isTeShuDanYao(item.name), SWBPOneClickType.使用);
        Add(item.name.Contains(explainsData.BookHalf, StringComparison.Ordinal) || item.type == "五行",
            SWBPOneClickType.合成);
        Add(item.type == "五行", SWBPOneClickType.分解);
        Add(item.type == "天赋", SWBPOneClickType.学习);
        Add(item.type == "天赋", SWBPOneClickType.分解);
        Add(item.type == "精魄", SWBPOneClickType.升级);
        return actions;
    }

    /// <summary>What the answers below a book mean, each of which uses it up, or why they are in vain.</summary>
    const string Pondered = "拆开来想，多一样能加的属性点。", ToKnowBetter = "想把这门功法练熟：去“技能”里点它，再点“学习”。",
        ToKnowFirst = "这门功法你还不会。先学会，碎片才练得熟它。", NothingLeft = "这门功法你已练到顶，碎片添不上什么了。",
        WhatToDoAtHome = "去集市上点它，“领悟”，看出来了就是整本。";

    /// <summary>The mood that an art suits; maker, realm and durability of forged gear.</summary>
    string StatusOf(explainsData item)
    {
        // The first two characters of the key name the activity, so 修真速度 gives 修真.
        if (Manage.IsLife && item is { type: "丹药", AddKey: "修真速度" or "炼体速度" }) return $"{item.AddKey[..2]}的时候服。";
        // Things that belong to no art leave here. Essences and seeds also say why they can't be
        // used, but only in the world above.
        if (!item.IsOfArt) return UI_Fun.Lines(m_oGID.MakerLines, PurposeOf(item), !KV.isAbove ? null : item.type switch
        {
            "精魄" => WhyNot(SWBPOneClickType.升级, item),
            "种子" => WhyNot(SWBPOneClickType.种植, item),
            _ => null,
        });
        if (Manage.IsStory && item.type == explainsData.Pieces) return WhatToDoAtHome;
        var mood = ManageWuGong.GI().getBRByName(item.name) is { } art
            ? GoodsInfoData.MoodOf(art.AbsorbHPBodyRate, art.AbsorbMPMofaRate)
            : "";
        var player = ManagePerson.GI().m_oPlayerPD;
        string? known = Books.OneMore(player, item.name);
        if (!KV.isAbove) return UI_Fun.Lines(known, mood);
        // When no companion goes by the bag owner's name, the reader is null and GF speaks of the
        // player instead.
        string realm = GF(item, isOnlyJJ: false, Companion?.toPD(player));
        if (TagName != player.getName()) return UI_Fun.Lines(mood, realm);
        // Each line gives the reason against an action if there is one and its benefit otherwise,
        // so a null from WhyNot means that it can be done.
        return UI_Fun.Lines(mood, realm, item.type == explainsData.Pieces
            ? $"参悟：{WhyNot(SWBPOneClickType.参悟, item) ?? "20个" + Pondered}\n{UseOfPieces(item)}"
            : $"学习：{(item.IsTooDeep ? explainsData.TooDeep : known ?? "学会它。")}\n参悟：{WhyNot(SWBPOneClickType.参悟, item) ?? Pondered}\n分解：撕成20个碎片。");
    }

    /// <summary>What pieces of an art do for the player's knowledge of it.</summary>
    internal static string UseOfPieces(explainsData pieces) =>
        Player.getWGData(pieces.ArtName) == null ? ToKnowFirst : Books.IsMastered(Player, pieces.ArtName) ? NothingLeft : ToKnowBetter;

    /// <summary>
    /// Counts the player's own stock under this key and keeps only the wording of the refusal; null
    /// still means that nothing stands in the way.
    /// </summary>
    string? WhyNot(SWBPOneClickType action, explainsData item) => WhyNot(action, item, (int)Player.getGoodNum(Key))?.Why;

    /// <summary>An action of the popup was chosen.</summary>
    public void ClickType(SWBPOneClickType type, WinClickShow popup)
    {
        // Melting is sorted out first because it goes the same way in both worlds. The other
        // actions become a request above and are carried out at once below.
        if (type == SWBPOneClickType.融合) AskHowManyToMelt();
        else if (KV.isAbove && m_oGID.toED(Key) is { } item) AskAbove(type, item);
        else Click(type, Key, TagName, 1, m_oGID);
        popup.Close();
    }

    void AskHowManyToMelt()
    {
        var held = (int)ManagePerson.GI().m_oPlayerPD.getGoodsNum(Key);
        // IsInUse tells the player about it by itself, so there is nothing left to say here.
        if (held < 1 || IsInUse(Key)) return;
        // At most 99 are melted at a time, and the work is left to whoever listens to Melt;
        // without a listener the answer has no effect.
        UIManage.GI().AskHowMany($"你拥有{held}个{m_oGID.toED(Key)!.name}，请选择要融合的数量", Math.Min(held, 99),
            count => Melt?.Invoke(Key, count), use: "融合");
    }

    /// <summary>Does the player wear it? Then he is told so, before he is asked whether he gives it away.</summary>
    internal static bool IsInUse(string key)
    {
        // More than a test: when the item is worn, the refusal is shown before true is returned,
        // so callers should stop without a message of their own.
        if (Player.getPDEDByName(key) == null) return false;
        UIManage.GI().Refuse(Refusal.InUse);
        return true;
    }
}
