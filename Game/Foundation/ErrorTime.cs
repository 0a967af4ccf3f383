using Newtonsoft.Json;

namespace Varnok;

/// <summary>How often something has failed on one day of the year.</summary>
public sealed class ErrorTime
{
    public int day, t;

    /// <summary>None when nothing has failed yet, or nobody can read it.</summary>
    public static ErrorTime? Read(string text)
    {
        try { return G_Fun.getObFromJosn<ErrorTime>(text); }
        catch (JsonException) { return null; }
    }
}
