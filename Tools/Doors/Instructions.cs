/*
 * Turns the bytes of a method body into a lazy sequence of Instruction records, with tokens
 * resolved to the members and texts they stand for. Instructions.Of looks each opcode up in a
 * table, reads its operand and works out where the next step starts. Paths and HiddenButtons look
 * at About, while Choices also follows At and To.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Varnok.Tools;

/// <summary>One step of a compiled method.</summary>
/// <param name="At">Its place, and with <paramref name="To"/> the place to which it may jump.</param>
/// <param name="About">What it speaks of: a method, a field, a type, a text or a whole number; null for anything else.</param>
readonly record struct Instruction(int At, OpCode Code, object? About, int? To);

/// <summary>Reads what a compiled method does, one step after another.</summary>
static class Instructions
{
    /// <summary>
    /// Opcodes of two bytes have negative keys: ceq is FE 01, as a short -511, which is why the
    /// cast in Of is unchecked.
    /// </summary>
    static readonly Dictionary<short, OpCode> codes = typeof(OpCodes).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Select(field => (OpCode)field.GetValue(null)!).ToDictionary(code => code.Value);

    public static IEnumerable<Instruction> Of(MethodBase method)
    {
        if (method.GetMethodBody()?.GetILAsByteArray() is not { } body) yield break;
        // Tokens in generic code may name type parameters, which resolve only with these
        // arguments.
        var ofType = method.DeclaringType is { IsGenericType: true } type ? type.GetGenericArguments() : null;
        // IsGenericMethod is false for constructors, on which GetGenericArguments would throw.
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        for (int at = 0; at < body.Length;)
        {
            int start = at;
            short value = body[at++];
            if (value == 0xFE) value = unchecked((short)(0xFE00 | body[at++]));
            var code = codes[value];
            object? about = code.OperandType switch
            {
                OperandType.InlineMethod or OperandType.InlineField or OperandType.InlineTok or OperandType.InlineType =>
                    method.Module.ResolveMember(Int(body, at), ofType, ofMethod),
                OperandType.InlineString => method.Module.ResolveString(Int(body, at)),
                OperandType.InlineI => Int(body, at),
                OperandType.ShortInlineI => (int)(sbyte)body[at],
                _ when code.Value >= OpCodes.Ldc_I4_0.Value && code.Value <= OpCodes.Ldc_I4_8.Value => code.Value - OpCodes.Ldc_I4_0.Value,
                _ => null,
            };
            // Jumps count from the step after: br.s at 10 has its operand at 11 and ends at 12, so
            // an offset of 5 leads to 17.
            int end = at + Length(code.OperandType, body, at);
            yield return new(start, code, about, code.OperandType switch
            {
                OperandType.InlineBrTarget => end + Int(body, at),
                OperandType.ShortInlineBrTarget => end + (sbyte)body[at],
                _ => null,
            });
            at = end;
        }
    }

    static int Int(byte[] body, int at) => BinaryPrimitives.ReadInt32LittleEndian(body.AsSpan(at));

    /// <summary>
    /// A switch holds a count and that many offsets of 4 bytes: 3 targets take 16.
    /// </summary>
    static int Length(OperandType operand, byte[] body, int at) => operand switch
    {
        OperandType.InlineNone => 0,
        OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => 1,
        OperandType.InlineVar => 2,
        OperandType.InlineI8 or OperandType.InlineR => 8,
        OperandType.InlineSwitch => 4 + 4 * Int(body, at),
        _ => 4,
    };
}
