namespace Varnok;

/// <summary>What a field of a table can name.</summary>
public enum Named { Goods, Person, Personality, Element, Job, Action, Card, Gain, Icon, Portrait, Scene, Cutscene, Woodcut, Memory, Deed }

/// <summary>
/// Marks a field whose texts are names of something else. check-data finds every one that leads nowhere.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NamesAttribute(Named what) : System.Attribute
{
    public Named What => what;
}
