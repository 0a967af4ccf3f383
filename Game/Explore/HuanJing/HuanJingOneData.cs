namespace Varnok;

/// <summary>One trial of the illusion realm (幻境 HuanJing).</summary>
public sealed class HuanJingOneData
{
    const string Chance = "概率";

    public string id = "", name = "";
    /// <summary>What there is to see at the bottom of the well.</summary>
    public string entered = "";
    /// <summary>The same for whoever has passed it, and left what it guards.</summary>
    public string again = "";
    /// <summary>What there is to see when it has been passed.</summary>
    public string passed = "";
    /// <summary>Its map part, 41 to 47.</summary>
    public int part;
    /// <summary>
    /// Choices that pass it: each entry is enough by itself, names joined by "_" belong together; "概率" leaves it to
    /// chance.
    /// </summary>
    public List<string>? needCondi;

    /// <summary>Does only the lot decide?</summary>
    public bool isRand() => needCondi is [Chance, ..];

    /// <summary>Are these the choices that it asks for?</summary>
    public bool isPass(List<string> choices) =>
        needCondi is not { Count: > 0 } || isRand() || needCondi.Exists(way => way.Split('_').All(choices.Contains));

    /// <summary>Something was begun that takes two steps.</summary>
    public bool IsHalfDone(List<string> choices) => !isPass(choices)
        && needCondi!.Exists(way => way.Split('_') is { Length: > 1 } steps && steps.Any(choices.Contains));
}
