using Newtonsoft.Json;

namespace Varnok;

/// <summary>
/// Reads the record of a message. What is no number, or has no end, would pass every comparison of a rule: it isn't let
/// in.
/// </summary>
/// <param name="text">The record, as JSON.</param>
/// <param name="isAsked">It comes from a game, which counts things and never halves them.</param>
sealed class MessageReader(string text, bool isAsked) : JsonTextReader(new StringReader(text))
{
    public override double? ReadAsDouble() => Check(base.ReadAsDouble());

    public override bool Read()
    {
        bool isRead = base.Read();
        if (TokenType == JsonToken.Float) Check(Value as double?);
        return isRead;
    }

    double? Check(double? number) =>
        number is { } value && (!double.IsFinite(value) || isAsked && value != Math.Truncate(value))
            ? throw new JsonReaderException($"{Path}: {number} is no number of a message.")
            : number;
}
