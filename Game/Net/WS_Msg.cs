using Newtonsoft.Json;

namespace Varnok;

/// <summary>The envelope in which every request and reply travels.</summary>
public sealed class WS_Msg
{
    /// <summary>The request's number; its reply carries the same.</summary>
    public int tag;
    /// <summary>The record, as JSON.</summary>
    public string? data;
    public WS_Enum eTag;

    /// <summary>Unlike our own files, it names every field, also those that are 0.</summary>
    public string toJsonS() => JsonConvert.SerializeObject(this);
}
