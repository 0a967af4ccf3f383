namespace Varnok;

/// <summary>A skill that a sect teaches (宗门技能).</summary>
public sealed partial class ZM_SkillOneD
{
    public string name = "";
    public string id = "";
    public string explain = "";
    /// <summary>生活, 战斗, 修炼, or the type of the martial art that it teaches.</summary>
    public string type = "";
    /// <summary>What a cultivation skill strengthens: 物攻, 物防, 魔攻, 魔防 or 速度.</summary>
    public string xl_key = "";
    /// <summary>Highest level at each stage of the sect's hall.</summary>
    public List<int> max_lv = [];
    /// <summary>Realm index that each stage asks for.</summary>
    public List<int> jj_idx = [];
    /// <summary>Difficulty of each stage.</summary>
    public List<int> hard = [];
    /// <summary>Learning it takes fragments (碎片 SuiPian) too.</summary>
    public bool is_zm_sp;
    public float xdl_rate;
    /// <summary>Part by which a level of a cultivation skill strengthens.</summary>
    public float xl_add;

    public ZM_SkillOneD Clone()
    {
        var copy = (ZM_SkillOneD)MemberwiseClone();
        (copy.max_lv, copy.jj_idx, copy.hard) = ([.. max_lv], [.. jj_idx], [.. hard]);
        return copy;
    }

    /// <summary>Stage (from 0) that a level belongs to.</summary>
    public int getIdx(int lv)
    {
        var stage = StageOf(lv);
        return stage < 0 ? max_lv.Count - 1 : stage;
    }

    /// <summary>Realm that it takes to go on from a level; null where none is asked for.</summary>
    public int? RealmFor(int lv) => jj_idx.Count > 0 ? jj_idx[Math.Clamp(getIdx(lv), 0, jj_idx.Count - 1)] : null;

    /// <summary>Difficulty of a level; that of the first stage for levels beyond the last.</summary>
    public int getHard(int lv)
    {
        var stage = StageOf(lv);
        return hard[stage < 0 || stage >= hard.Count ? 0 : stage];
    }

    int StageOf(int lv) => max_lv.FindIndex(cap => cap >= lv);

    /// <summary>Highest level of a stage, counted from 1.</summary>
    public int getMaxLV(int stage) => max_lv[Math.Clamp(stage, 1, max_lv.Count) - 1];

    public int getMaxExp(int lv) => getHard(lv) * (10 * lv + 10);

    public string getMaxExpString(int lv, int propress, int stage) => WayOn(lv, propress, getMaxLV(stage));

    /// <summary>The same where somebody else has set the highest level.</summary>
    public string WayOn(int lv, int propress, int cap) => cap > 0 && lv >= cap ? "已满级" : $"{propress}/{getMaxExp(lv)}";

    public string getMaxString(int lv, int stage) => $"{lv}/{getMaxLV(stage)}";

    /// <summary>Gives all twenty stages the same highest level.</summary>
    public void setMaxLV(int v) => max_lv = [.. Enumerable.Repeat(v, 20)];
}
