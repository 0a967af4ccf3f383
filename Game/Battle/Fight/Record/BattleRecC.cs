namespace Varnok;

/// <summary>One battle in a ranking list (Rec = record): who fought whom, and where its record lies.</summary>
public sealed class BattleRecC
{
    public int l_id, r_id;
    /// <summary>Strength of each side.</summary>
    public int l_ft, r_ft;
    public string l_name = "", r_name = "";
    /// <summary>Sects of both.</summary>
    public string l_zm_name = "", r_zm_name = "";
    public int save_id, save_idx;
    public bool l_win;

    public BattleRecC clone() => (BattleRecC)MemberwiseClone();
}
