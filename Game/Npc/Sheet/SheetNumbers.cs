namespace Varnok;

/// <summary>The numbers of a fighter on the character sheet.</summary>
public sealed class SheetNumbers : Widget
{
    public ValueLabel m_oHp { get; } = new("气血");
    public ValueLabel m_oMp { get; } = new("真气");
    public ValueLabel m_oFT_L { get; } = new("战斗力");
    public ValueLabel m_oWuAtkL { get; } = new("物伤");
    public ValueLabel m_oWuDefL { get; } = new("物防");
    public ValueLabel m_oMoAtkL { get; } = new("魔伤");
    public ValueLabel m_oMoDefL { get; } = new("魔防");
    public ValueLabel m_oSpeedL { get; } = new("速度");
    public ValueLabel m_oHP_Per_Add { get; } = new("每回合回血");
    public ValueLabel m_oMP_Per_Add { get; } = new("每回合回气");
    public ValueLabel m_oWuBaoRate { get; } = new("物理暴击");
    public ValueLabel m_oFaBaoRate { get; } = new("法术暴击");
    public ValueLabel m_oWuBaoSH { get; } = new("物理暴伤");
    public ValueLabel m_oFaBaoSH { get; } = new("法术暴伤");
    public ValueLabel m_oShenShi_GJ { get; } = new("神识攻击");
    public ValueLabel m_oShenShi_FY { get; } = new("神识防御");
    /// <summary>Chance to step in for a companion (挡攻).</summary>
    public ValueLabel m_oBodyDG { get; } = new("护卫");

    public ValueLabel m_oWuJiL { get; } = new("技能一");
    public ValueLabel m_oFaShuL { get; } = new("技能二");
    public ValueLabel m_oNG1_L { get; } = new("内功");
    public ValueLabel m_oNG2_L { get; } = new("心法");

    /// <summary>The six that every page with numbers shows, after health and mana.</summary>
    public IReadOnlyList<ValueLabel> Six => [m_oFT_L, m_oWuAtkL, m_oMoAtkL, m_oSpeedL, m_oWuDefL, m_oMoDefL];

    /// <summary>What attribute points change: it stands beside them where they can be spent.</summary>
    public IReadOnlyList<ValueLabel> OfPoints => [.. Six, m_oShenShi_GJ, m_oShenShi_FY];

    /// <summary>What only the page of the battle shows.</summary>
    public IReadOnlyList<ValueLabel> Battle =>
    [
        m_oHP_Per_Add, m_oMP_Per_Add, m_oWuBaoRate, m_oFaBaoRate, m_oWuBaoSH, m_oFaBaoSH, m_oShenShi_GJ, m_oShenShi_FY, m_oBodyDG,
    ];

    /// <summary>The first arts of the battle and those of practice, with level and experience. A tap explains one.</summary>
    public IReadOnlyList<ValueLabel> Arts => [m_oWuJiL, m_oFaShuL, m_oNG1_L, m_oNG2_L];

    internal void Show(M_PData person, BattleRoleData fighter)
    {
        var shown = Instinct.Shown(person);
        ShowArt(m_oWuJiL, shown.OuterArtIn(0));
        ShowArt(m_oFaShuL, shown.OuterArtIn(1));
        ShowArt(m_oNG1_L, shown.GetEquipWuGong4Bag("内功"));
        ShowArt(m_oNG2_L, shown.GetEquipWuGong4Bag("心法"));
        m_oHp.Set(fighter.hp, fighter.max_hp);
        m_oMp.Set(fighter.mp, fighter.max_mp);
        m_oFT_L.Set(fighter.getFT());
        m_oWuAtkL.Set(fighter.body_atk);
        m_oWuDefL.Set(fighter.body_def);
        m_oMoAtkL.Set(fighter.mofa_atk);
        m_oMoDefL.Set(fighter.mofa_def);
        m_oSpeedL.Set(fighter.getSpeed4Show());
        m_oHP_Per_Add.Set(fighter.per_hp_add);
        m_oMP_Per_Add.Set(fighter.per_mp_add);
        // Everybody has a base that the fighter's record leaves out. Whoever leads his side strikes home more often still.
        m_oWuBaoRate.V.Text = fighter.m_uBaoJiRate + Lineup.Usual + "%";
        m_oFaBaoRate.V.Text = fighter.m_uMoFaBaoJiRate + Lineup.Usual + "%";
        m_oWuBaoSH.V.Text = fighter.m_uBaoJiAddRate + 120 + "%";
        m_oFaBaoSH.V.Text = fighter.m_uMofaBaoJiAddRate + 120 + "%";
        m_oBodyDG.V.Text = fighter.m_uProtectRate + Lineup.Usual + "%";
        m_oShenShi_GJ.Set(fighter.ShenShiQD);
        m_oShenShi_FY.Set(fighter.ShenShiQD_FY);

        void ShowArt(ValueLabel row, PDWuGongData? art)
        {
            art = person.getWGData(art?.lsName ?? "") ?? art; // with what he has practised
            row.Parent = this;
            row.V.Text = art?.getWG_S() ?? "无";
            row.Tapped = art == null || ManageExplains.GI().getExplainByName(art.lsName) == null ? null
                : () => GoodsInfoData.ClickShow(row, art, person, null, null);
        }
    }
}
