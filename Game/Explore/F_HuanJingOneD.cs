namespace Varnok;

/// <summary>One cell of the illusion realm (幻境 HuanJing).</summary>
public sealed class F_HuanJingOneD
{
    /// <summary>Name and description of the place.</summary>
    public string pos = "";
    /// <summary>What happens there: 答题, 运气, 入口, 密室, 时间, 战斗, or nothing.</summary>
    public string type = "";
}
