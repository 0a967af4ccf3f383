using System.Buffers;
using System.Globalization;
using System.Reflection;
using System.Reflection.Emit;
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
    public static string getObToJosn(object? o, Formatting format = Formatting.None) => WriteJson(writer => json.Serialize(writer, o), format);

    /// <summary>Most texts are short and soon forgotten: each thread writes them on the same paper.</summary>
    internal static string WriteJson(Action<JsonWriter> write, Formatting format = Formatting.None)
    {
        var known = paper;
        paper = null; // a record may write another one while it is written
        using var text = new StringWriter(known?.Clear() ?? new(), CultureInfo.InvariantCulture) { NewLine = "\n" };
        using (var writer = new JsonTextWriter(text) { Formatting = format, ArrayPool = CharPool.Shared }) write(writer);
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

        protected override IValueProvider CreateMemberValueProvider(MemberInfo member) => new Accustomed(member, base.CreateMemberValueProvider(member));

        protected override JsonContract CreateContract(Type objectType)
        {
            var contract = base.CreateContract(objectType);
            if (contract.DefaultCreator != null) contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType, nonPublic: true)!;
            return contract;
        }

        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            if (member is FieldInfo { DeclaringType.IsValueType: false } field && field.FieldType is { IsPrimitive: true } or { IsEnum: true }
                && property is { ShouldSerialize: null, DefaultValue: null, DefaultValueHandling: null })
                property.ShouldSerialize = new Filled(field).IsIn;
            return property;
        }
    }

    /// <summary>
    /// A program that reads a thousand fields once shouldn't compile a method for each of them. Whoever comes again and again should.
    /// </summary>
    sealed class Accustomed(MemberInfo member, IValueProvider compiled) : IValueProvider
    {
        const int Often = 300;

        IValueProvider reading = new ReflectionValueProvider(member), writing = new ReflectionValueProvider(member);
        int read, written;

        public object? GetValue(object target)
        {
            if (++read == Often) reading = compiled;
            return reading.GetValue(target);
        }

        public void SetValue(object target, object? value)
        {
            if (++written == Often) writing = compiled;
            writing.SetValue(target, value);
        }
    }

    /// <summary>
    /// Most fields of most records are 0 and aren't written. To see that costs nothing as long as the number isn't packed into an
    /// object first.
    /// </summary>
    sealed class Filled(FieldInfo field)
    {
        Predicate<object>? isFilled;

        public bool IsIn(object record) => (isFilled ??= Look())(record);

        Predicate<object> Look()
        {
            var look = new DynamicMethod("", typeof(bool), [typeof(object)], field.DeclaringType!, skipVisibility: true);
            var code = look.GetILGenerator();
            code.Emit(OpCodes.Ldarg_0);
            code.Emit(OpCodes.Castclass, field.DeclaringType!);
            code.Emit(OpCodes.Ldfld, field);
            if (field.FieldType == typeof(double)) code.Emit(OpCodes.Ldc_R8, 0.0);
            else if (field.FieldType == typeof(float)) code.Emit(OpCodes.Ldc_R4, 0f);
            else
            {
                code.Emit(OpCodes.Conv_I8);
                code.Emit(OpCodes.Ldc_I8, 0L);
            }
            code.Emit(OpCodes.Ceq);
            code.Emit(OpCodes.Ldc_I4_0);
            code.Emit(OpCodes.Ceq);
            code.Emit(OpCodes.Ret);
            return look.CreateDelegate<Predicate<object>>();
        }
    }
}
