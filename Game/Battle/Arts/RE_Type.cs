namespace Varnok;

/// <summary>Kinds of effect that an action can have (RE = role effect). Battle records keep the numbers.</summary>
public enum RE_Type
{
    /// <summary>HP lost to spells, and to blows.</summary>
    hp_sub_mofa = 0, hp_sub_body = 1,
    /// <summary>HP and MP drained by the attacker.</summary>
    absorb_hp_add = 2, absorb_mp_add = 3,
    /// <summary>Damage absorbed by an inner art.</summary>
    absorb_mofaAtk = 4, absorb_bodyAtk = 5,
    SubNG_LV = 6,
    hp_add = 7,
    mp_add = 8,
    /// <summary>MP that inner arts spent on absorbing.</summary>
    mp_sub4NG = 9,
    /// <summary>Damage absorbed by the shield of the side.</summary>
    buff_t_absorb_Body = 10, buff_t_absorb_Mofa = 11,
    buff_晕眩 = 101,
    buff_减速 = 102,
    暴击 = 201,
    保护 = 202,
    聚灵 = 203,
}
