using System.Globalization;
using System.Reflection;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Varnok;

/// <summary>The one JSON form of saves, settings, tables and requests.</summary>
public sealed partial class G_Fun
{
    static readonly JsonSerializer json = JsonSerializer.Create(new JsonSerializerSettings
    {
        DefaultValueHandling = DefaultValueHandling.Ignore,
        NullValueHandling = NullValueHandling.Ignore,
        DateParseHandling = DateParseHandling.None,
        MetadataPropertyHandling = MetadataPropertyHandling.Ignore,
        Culture = CultureInfo.InvariantCulture,
        CheckAdditionalContent = true,
        ContractResolver = new FieldsOnly(),
    });

    /// <summary>
    /// Reads a record. Members that the text lacks, or gives as 0, false or null, keep what the constructor gave them;
    /// lists and dictionaries of the constructor are added to. An empty text gives none, a malformed one an error.
    /// </summary>
    public static T? getObFromJosn<T>(string _data)
    {
        ArgumentNullException.ThrowIfNull(_data);
        return ReadJson<T>(new StringReader(_data));
    }

    /// <summary>Reads a record straight from a file or stream.</summary>
    public static T? ReadJson<T>(TextReader from)
    {
        using var reader = new JsonTextReader(from) { CloseInput = false };
        return ReadJson<T>(reader);
    }

    internal static T? ReadJson<T>(JsonReader from) => json.Deserialize<T>(from);

    /// <summary>Writes a record: compact, or indented for files that people may open.</summary>
    public static string getObToJosn(object? o, Formatting format = Formatting.None)
    {
        using var text = new StringWriter(CultureInfo.InvariantCulture) { NewLine = "\n" };
        using (var writer = new JsonTextWriter(text) { Formatting = format }) json.Serialize(writer, o);
        return text.ToString();
    }

    /// <summary>Public fields, and whatever a record marks as a part of its text form.</summary>
    sealed class FieldsOnly : DefaultContractResolver
    {
        protected override List<MemberInfo> GetSerializableMembers(Type objectType) =>
            [.. base.GetSerializableMembers(objectType).Where(member => member is FieldInfo || member.IsDefined(typeof(JsonPropertyAttribute)))];
    }
}
