namespace Varnok;

/// <summary>One dungeon (副本 FuBen) of the online world.</summary>
public sealed class FuBenOne_D
{
    public string name = "", id = "", detail = "";
    /// <summary>The group under which it is listed.</summary>
    public string parent = "";
    /// <summary>Whose own dungeon it is, if somebody's.</summary>
    public string pd_fb_n = "";
    /// <summary>What a day's end there takes: 天 (<see cref="passV"/> days) or 月.</summary>
    public string passK = "";
    public int passV;
    /// <summary>The dungeon before this one; 0 for none.</summary>
    public int pre_id;
    /// <summary>Action points at each day's beginning.</summary>
    public int init_xdl;
    public string fb_target_pd = "";
    /// <summary>Experience that one should bring along.</summary>
    public int jingjie;
    /// <summary>Its number on the world's map, unique.</summary>
    public int CPart;
    public int showID;
    public bool loop, isCity, isUnShow, isAuoReward, isSetTarget, is_pd_mini, is1StepMap, is_pd_base, isRandMap, isDayOne;
    public List<int>? pos, left_pos;
    public List<string>? rewardS, rewardNum;
    /// <summary>Chance of each reward in percent, and its kind.</summary>
    public List<int>? rewardRand, rewardType;
    public List<string>? costName;
    public List<double>? costNum;
    public List<int>? costType;
    public string ft_r_name = "", ft_ly_r_name = "", fb_target = "";
    public int ft_r_num, ft_ly_r_num, ft_rate;

    public bool isPD_FB() => pd_fb_n.Length > 0;

    public bool isFT_RateFB() => isPD_FB() && ft_r_name.Length > 0;

    public int getType(int index) => rewardType != null && index < rewardType.Count ? rewardType[index] : -1;

    public FuBenOne_D Clone() => G_Fun.Copy(this);
}
