using System.Buffers;
using System.Globalization;
using System.Reflection;
using System.Text;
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
        using var reader = new JsonTextReader(from) { CloseInput = false, ArrayPool = CharPool.Shared };
        return ReadJson<T>(reader);
    }

    internal static T? ReadJson<T>(JsonReader from) => json.Deserialize<T>(from);

    /// <summary>Writes a record: compact, or indented for files that people may open.</summary>
    public static string getObToJosn(object? o, Formatting format = Formatting.None)
    {
        // Most texts are short and soon forgotten: each thread writes them on the same paper.
        var known = paper;
        paper = null; // a record may write another one while it is written
        using var text = new StringWriter(known?.Clear() ?? new(), CultureInfo.InvariantCulture) { NewLine = "\n" };
        using (var writer = new JsonTextWriter(text) { Formatting = format, ArrayPool = CharPool.Shared }) json.Serialize(writer, o);
        string written = text.ToString();
        if (written.Length <= MostPaper) paper = text.GetStringBuilder();
        return written;
    }

    const int MostPaper = 16 << 10;

    [ThreadStatic] static StringBuilder? paper;

    /// <summary>Lends the room in which texts are read and written.</summary>
    internal sealed class CharPool : IArrayPool<char>
    {
        public static readonly CharPool Shared = new();
        public char[] Rent(int minimumLength) => ArrayPool<char>.Shared.Rent(minimumLength);
        public void Return(char[]? array) { if (array != null) ArrayPool<char>.Shared.Return(array); }
    }

    /// <summary>Public fields, and whatever a record marks as a part of its text form.</summary>
    sealed class FieldsOnly : DefaultContractResolver
    {
        protected override List<MemberInfo> GetSerializableMembers(Type objectType) =>
            [.. base.GetSerializableMembers(objectType).Where(member => member is FieldInfo || member.IsDefined(typeof(JsonPropertyAttribute)))];
    }
}
