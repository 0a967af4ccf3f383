namespace Varnok;

// Battles that begin on a card.
public sealed partial class CharacterWin
{
    /// <summary>The battle this card is about, when it shows who takes part.</summary>
    public PostCB_Data? m_oPCBD => m_oPostData as PostCB_Data;

    /// <summary>The battle is to be fought at once, without its screen: so the answer said, or the player wants it for all.</summary>
    bool isFastBattle;

    bool IsFast(MC_ActionOne_D d) => isFastBattle || d.isFastBattle || AreAllFast;

    /// <summary>The settings say so. Whoever lives a day of his own again fights it out himself.</summary>
    static bool AreAllFast => ManageSetting.GI().IsOn(ManageSetting.FastBattle) && !FuBenD_Ma.isPD_FB();

    /// <summary>Begins a battle with whom the card shows. Where several take part, a card names them first.</summary>
    /// <param name="name">战斗, or 请教 for a friendly bout, which nobody joins.</param>
    public void GetReward4Battle(int idx, MC_ActionOne_D d, string name)
    {
        CharacterManage.GI().BorrowedFace = "";
        if (m_oPCBD is { } battle) StartBattle(battle.listCBD, d, name, battle.from_id);
        else if (getBattleData(d, IsJoined(name)) is { Count: > 1 } fighters && !IsFast(d)) ShowFighters(fighters, idx);
        else StartBattle(getBattleData(d, IsJoined(name)), d, name, m_MCA_One_D?.id ?? "");
    }

    /// <summary>In a trial everybody is alone.</summary>
    static bool IsJoined(string type) => type == "战斗" && !Manage.IsInTrial;

    /// <summary>He can hardly stand any more.</summary>
    internal static bool IsTooWeak => ManagePerson.GI().m_oPlayerPD.IsWornOut && !KV.GI().isTest;

    /// <summary>A fight, a friendly one too, is nothing for him now.</summary>
    internal static bool IsTooWeakFor(MC_ActionOne_D target) => IsFight(target) && IsTooWeak;

    /// <summary>What helps him then, in a word.</summary>
    internal static string Rest => KV.isEditMode ? "先回满气血" : FuBenD_Ma.Cure == FuBenD_Ma.Leaving ? "离开就养好" : "先养伤";

    /// <summary>Who is too weak must rest first, and is told where.</summary>
    internal static bool MustRest()
    {
        if (!IsTooWeak) return false;
        UIManage.GI().Refuse(FuBenD_Ma.Cure is { } cure ? $"{FightMessages.MustRest}。{cure}。" : FightMessages.MustRest);
        return true;
    }

    /// <summary>The opponent first, then who stands by him and who stands by the player.</summary>
    List<CharacterBattleData> getBattleData(MC_ActionOne_D d, bool isAdd)
    {
        List<CharacterBattleData> fighters = [new() { m_oData = d, name = getCharacterName(), isEqual = Manage.IsInTrial }];
        if (!isAdd) return fighters;
        fighters.AddRange((m_MCA_One_D?.roleNames ?? []).Select(one => new CharacterBattleData { name = one }));
        fighters.AddRange((m_MCA_One_D?.joinNames ?? []).Select(one => new CharacterBattleData { name = one, isPlayerTeam = true }));
        return fighters;
    }

    void ShowFighters(List<CharacterBattleData> fighters, int idx)
    {
        var battle = new PostCB_Data { listCBD = fighters, resultTo = m_MCA_One_D!.resultTo![idx], from_id = m_MCA_One_D.id ?? "" };
        CharacterManage.GI().StartRemoveCharacterWin();
        CharacterManage.GI().ShowCharacterWin(m_oC_D, isAdd: true, battle, type: CW_TypeEnum.队友, COD: m_oCOD);
    }

    /// <summary>The card makes room for the battle.</summary>
    internal void StartBattle(List<CharacterBattleData> fighters, MC_ActionOne_D d, string type, string from)
    {
        ManageSave.GI().AddSaveP(ManageSave.Rewarded, d.id ?? "");
        CharacterManage.GI().LeaveForFight();
        string place = m_oCOD == null ? "" : PlaceKey.Of(m_oCOD.m_vPos);
        bool isFast = IsFast(d);
        CharacterManage.GI().WhenRead(() => Manage.GI().ShowBattle(fighters, type, place, from, d.id ?? "", isFast));
    }

    /// <summary>
    /// The names of those who take part, each leading to his own card, and the way into the battle.
    /// Before a city above one may still turn round.
    /// </summary>
    static MC_ActionOne_D getMoreRoleBattle(PostCB_Data battle, bool isOpponentKnown)
    {
        var names = battle.Names.Skip(isOpponentKnown ? 1 : 0).ToList();
        var toCards = names.Select(_ => "");
        return isOpponentKnown || !Manage.IsOnline
            ? new() { actionText = [.. names, "战斗"], resultTo = [.. toCards, battle.resultTo] }
            : new() { actionText = [.. names, "返回", "战斗"], resultTo = [.. toCards, ManageCharacterAction.Back, battle.resultTo] };
    }

    /// <summary>Answers that are the names of fighters show their cards.</summary>
    bool Check4RoleName(int idx)
    {
        if (m_oPCBD == null || m_MCA_One_D is not { actionText: { } names, resultTo: { } targets } || targets[idx].Length > 0) return false;
        if (m_oPCBD.Look is { } look) look(idx);
        else if (CharacterManage.GI().getDByName(names[idx]) is { } fighter)
            CharacterManage.GI().ShowCharacterWin(fighter, isAdd: true, type: CW_TypeEnum.仅返回);
        return true;
    }

    /// <summary>No companion raises his hand against himself, nor lets the player do it.</summary>
    bool CheckDW(MC_ActionOne_D target)
    {
        if (Manage.IsInTrial || Manage.IsOnline || target.battleEndTo == null) return false;
        string[] aimedAt = [getCharacterName(), .. m_MCA_One_D!.roleNames ?? []];
        var against = ManagePerson.GI().m_oPlayerPD.Companions.Select(one => one.getName()).FirstOrDefault(aimedAt.Contains);
        if (against == null) return false;
        UIManage.GI().Refuse($"同伴{against}不同意你的做法。");
        return true;
    }
}
