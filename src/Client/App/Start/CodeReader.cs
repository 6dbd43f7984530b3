/*
 * Walks the bytes of a compiled method body and yields the methods its instructions name. CallsIn
 * takes one instruction at a time: it reads the opcode, looks up its operand kind in a table built
 * once by reflection, resolves the operand if it is a method token, and uses the kind to step to
 * the next instruction. It is an iterator, so the walk advances only as the caller enumerates.
 */
using System.Buffers.Binary;
using System.Reflection;
using System.Reflection.Emit;

namespace Orvane;

/// <summary>Reads compiled code.</summary>
static class CodeReader
{
    /// <summary>The first byte of the instructions that have two.</summary>
    const byte Prefix = 0xFE;

    /// <summary>
    /// Opcode values are signed shorts, so two-byte ones are negative; the ushort cast makes the
    /// keys match what CallsIn assembles, such as 0xFE01 for ceq.
    /// </summary>
    static readonly Dictionary<int, OperandType> operands = typeof(OpCodes).GetFields()
        .Select(static field => (OpCode)field.GetValue(null)!)
        .ToDictionary(static code => (int)(ushort)code.Value, static code => code.OperandType);

    /// <summary>The methods that a method calls, or hands on to be called.</summary>
    public static IEnumerable<MethodBase> CallsIn(MethodBase method, MethodBody body)
    {
        byte[] code = body.GetILAsByteArray() ?? [];
        // A token inside generic code may refer to type parameters, and these arguments tell
        // ResolveMethod what they stand for.
        var ofClass = method.DeclaringType?.GenericTypeArguments;
        var ofMethod = method.IsGenericMethod ? method.GetGenericArguments() : null;
        int at = 0;
        while (at < code.Length)
        {
            int instruction = code[at++];
            if (instruction == Prefix)
                instruction = Prefix << 8 | code[at++];
            var operand = operands[instruction];
            if (operand == OperandType.InlineMethod && method.Module.ResolveMethod(IntegerAt(at), ofClass, ofMethod) is { } called)
                yield return called;
            // One wrong size would make operand bytes read as opcodes from there on. A switch
            // holds a count and then that many four-byte targets: three targets take 4 * (1 + 3) =
            // 16 bytes.
            at += operand switch
            {
                OperandType.InlineNone => 0,
                OperandType.ShortInlineBrTarget or OperandType.ShortInlineI or OperandType.ShortInlineVar => sizeof(byte),
                OperandType.InlineVar => sizeof(short),
                OperandType.InlineI8 or OperandType.InlineR => sizeof(long),
                OperandType.InlineSwitch => sizeof(int) * (1 + IntegerAt(at)),
                _ => sizeof(int),
            };
        }

        int IntegerAt(int place) => BinaryPrimitives.ReadInt32LittleEndian(code.AsSpan(place));
    }
}
