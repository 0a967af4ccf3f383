namespace Varnok;

public static partial class Calculate
{
    /// <summary>Adds what worn gear and its sets give.</summary>
    public static BattleRoleData genBRD4Equipment(BattleRoleData _brd, M_PData _data)
    {
        _brd.m_dicREE = [];
        foreach (var (_, slot) in _data.m_dicPDED)
        {
            if (slot.getGID(_data) is not { } piece || IsBroken(piece) || piece.toED(slot.lsName) is not { } kind)
                continue;
            var effects = new roleEquipEffect();
            AddPiece(_brd, effects, piece, kind);
            _brd.m_dicREE[kind.name] = effects;
        }
        addTZ_EquipEffect(_brd, _data);
        return _brd;
    }

    /// <summary>What a piece adds to somebody's strength at least, fresh from the forge and in place of the one he wears.</summary>
    public static int GainFrom(LianQiOne_D recipe, M_PData person)
    {
        var model = person.clone(); // only the slots differ
        model.m_dicPDED = new(person.m_dicPDED) { [recipe.type] = new(recipe.name) { m_oGid = LianQi_Ma.GI().Least(recipe) } };
        return getBRD_ByPData(model, true).getFT() - getBRD_ByPData(person, true).getFT();
    }

    static void AddPiece(BattleRoleData fighter, roleEquipEffect effects, GoodsInfoData piece, explainsData kind)
    {
        if (kind.N_AddK == null)
        {
            if (!string.IsNullOrEmpty(kind.AddKey))
                addEquipEffect(fighter, effects, kind.AddKey, piece.getSumAddV(kind.name)[0]);
            return;
        }
        var values = piece.getSumAddV("");
        for (var i = 0; i < kind.N_AddK.Count && i < values.Count; i++) addEquipEffect(fighter, effects, kind.N_AddK[i], values[i]);
    }

    static bool IsBroken(GoodsInfoData piece) => piece.IsForged && piece.NaiJiu == 0;

    /// <summary>Adds what complete sets (套装 TaoZhuang) give, in the order of their names.</summary>
    public static void addTZ_EquipEffect(BattleRoleData _brd, M_PData _data)
    {
        SortedSet<string>? sets = null;
        foreach (var (_, slot) in _data.m_dicPDED)
            if (slot.getGID(_data) is { TZ_N: { Length: > 0 } set } piece && !IsBroken(piece))
                (sets ??= new(StringComparer.Ordinal)).Add(set);
        if (sets == null) return;

        foreach (var name in sets)
        {
            if (TaoZhuang_Ma.GI().getDByName(name) is not { } set || set.getAddKV(_data.getTZNum(name)) is not { } values) continue;
            var effects = new roleEquipEffect();
            for (var i = 0; i < values.Count; i++) addEquipEffect(_brd, effects, set.AddK[i], (int)values[i]);
            _brd.m_dicREE[name] = effects;
        }
    }

    /// <summary>Applies one value of gear, and notes it for the panels.</summary>
    public static void addEquipEffect(BattleRoleData _brd, roleEquipEffect ree, string key, int value)
    {
        switch (key)
        {
            case "气血": _brd.max_hp = _brd.hp += value; break;
            case "真气": _brd.max_mp = _brd.mp += value; break;
            case "物伤": _brd.body_atk += value; break;
            case "物防": _brd.body_def += value; break;
            case "魔伤": _brd.mofa_atk += value; break;
            case "魔防": _brd.mofa_def += value; break;
            case "速度": _brd.m_fSpeed += value / 10000f; break;
            case "神识攻击": _brd.ShenShiQD += value; break;
            case "神识防御": _brd.ShenShiQD_FY += value; break;
            case "气血加成": _brd.max_hp = _brd.hp = AddPercent(_brd.hp, value); break;
            case "真气加成": _brd.max_mp = _brd.mp = AddPercent(_brd.mp, value); break;
            case "物伤加成": _brd.body_atk = AddPercent(_brd.body_atk, value); break;
            case "物防加成": _brd.body_def = AddPercent(_brd.body_def, value); break;
            case "魔伤加成": _brd.mofa_atk = AddPercent(_brd.mofa_atk, value); break;
            case "魔防加成": _brd.mofa_def = AddPercent(_brd.mofa_def, value); break;
            case "速度加成": _brd.m_fSpeed *= (value + 100) / 100f; break;
        }
        ree.listREEO.Add(new roleEquipEffectOne { key = key, value = value });
    }

    // In whole numbers of 64 bits: a strong fighter's HP times a hundred is more than 32 bits hold.
    static int AddPercent(int stat, int percent) => (int)((long)stat * (percent + 100) / 100);

    /// <summary>Adds what talents in use give to the fighter itself.</summary>
    public static void genBRD4TianFu(BattleRoleData _brd, M_PData _data)
    {
        _brd.max_mp = _brd.mp += TianFuData.GI().AddTo("真气", _data);
        _brd.m_uMoFaBaoJiRate += TianFuData.GI().AddTo("法暴几率", _data);
    }
}
