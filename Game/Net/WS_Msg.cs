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
    public string toJsonS() => G_Fun.WriteJson(json =>
    {
        json.WriteStartObject();
        json.WritePropertyName(nameof(tag));
        json.WriteValue(tag);
        json.WritePropertyName(nameof(data));
        json.WriteValue(data);
        json.WritePropertyName(nameof(eTag));
        json.WriteValue((int)eTag);
        json.WriteEndObject();
    });
}
