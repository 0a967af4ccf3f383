using Newtonsoft.Json;

namespace Varnok;

/// <summary>One position of the sect: what a new holder starts with, the yearly pay, the way up.</summary>
public sealed partial class VK_JobOneD
{
    public string id = "";
    /// <summary>Name of the position; persons carry it in m_oJob.</summary>
    public string name = "";
    /// <summary>"男" or "女": only persons of that sex get it in a new world.</summary>
    public string? limit_sex;
    /// <summary>The position that winning the contest leads to.</summary>
    [Names(Named.Job)] public string? up_next;
    /// <summary>Body experience of a new holder: from, up to but without.</summary>
    public int b_exp_f, b_exp_to;
    /// <summary>Cultivation experience of a new holder.</summary>
    public int x_exp_f, x_exp_to;
    /// <summary>Spirit stones of a new holder.</summary>
    public int ls_f, ls_to;
    /// <summary>Most holders in a new world, 0 for any number.</summary>
    public int limit_num;
    /// <summary>Age of a new holder (the protagonist keeps his own).</summary>
    public int age_f, age_to;
    /// <summary>Spirit stones paid every year.</summary>
    public int round_add_ls;
    /// <summary>Fee of the sect contest.</summary>
    public int up_rank_ls;
    /// <summary>Rank: a higher position has the higher number.</summary>
    public int job_lv;
    /// <summary>A holder never becomes the protagonist's master (师徒 ShiTu).</summary>
    public bool un_shitu;

    /// <summary>Refuses a row with a reversed range.</summary>
    public void init()
    {
        Check(nameof(x_exp_f), x_exp_f, x_exp_to);
        Check(nameof(b_exp_f), b_exp_f, b_exp_to);
        Check(nameof(ls_f), ls_f, ls_to);
        Check(nameof(age_f), age_f, age_to);
    }

    /// <summary>One value of a range, drawn anew: 修真, 炼体, 灵石 or 年龄.</summary>
    public int getNum(string type) => type switch
    {
        "修真" => Manage.Next(x_exp_f, x_exp_to),
        "炼体" => Manage.Next(b_exp_f, b_exp_to),
        "灵石" => Manage.Next(ls_f, ls_to),
        "年龄" => Manage.Next(age_f, age_to),
        _ => 0,
    };

    public VK_JobOneD Clone() => (VK_JobOneD)MemberwiseClone();

    void Check(string field, int from, int to)
    {
        if (from > to)
            throw new TableException(VK_Job.File, $"{id} ({name})", field, $"{from} is above its upper end {to}. Swap the two, or correct the wrong one.");
    }
}

/// <summary>The job table as it stands in its file.</summary>
public sealed class VK_JobD
{
    public OrderedDictionary<string, VK_JobOneD> data = [];
    [JsonIgnore] public OrderedDictionary<string, VK_JobOneD> name_data = [];
}
