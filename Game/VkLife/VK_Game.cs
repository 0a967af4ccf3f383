namespace Varnok;

/// <summary>The rule engine of the yearly life. Each of its files holds one of its tasks.</summary>
public sealed partial class VK_Game
{
    /// <summary>Only persons of this age and older have a part in romance, whatever the tables say.</summary>
    public const int AdultAge = Romance.AdultAge;

    public static VK_Game GI() => Session.Current.Rules;
}
