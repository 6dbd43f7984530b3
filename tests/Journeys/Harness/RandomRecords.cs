/*
 * Builds messages from nothing but their types, for tests that send senseless contents. Make
 * starts a record, Record walks the properties marked ProtoMember, and Value picks what goes into
 * them, calling Record again for nested messages. The choices come from the given Random, so one
 * seeded alike makes the same records when the calls are the same.
 */
using System.Collections;
using System.Reflection;
using ProtoBuf;

namespace Orvane.Tests;

/// <summary>Makes well-formed records with senseless contents: the edges of each type, and ids that mean something.</summary>
/// <param name="ids">Favoured wherever a long is wanted, so that the messages hit units and maps that exist.</param>
public sealed class RandomRecords(Random random, long[] ids)
{
    const int Deepest = 3;

    static readonly int[] Integers = [0, 0, 1, 1, 2, 3, -1, 100, 700, 100_000, int.MaxValue, int.MinValue];
    static readonly double[] Fractions = [0, 0, 0.5, 1, -1, 300, 700, 1e6, 1e30, -1e30, double.NaN, double.PositiveInfinity];
    static readonly string[] Texts = ["", "Ann", "{0}{9}", "<size=9999>", "../x", new('w', 3000)];

    public IExtensible Make(Type record) => (IExtensible)Record(record, 0);

    static bool IsOnWire(PropertyInfo member) => member.IsDefined(typeof(ProtoMemberAttribute));

    /// <summary>The number that stands in for a checked enumeration takes only its members.</summary>
    static PropertyInfo Declared(PropertyInfo member) =>
        member.Name == nameof(Say.WireType) ? member.DeclaringType!.GetProperty(nameof(Say.type))! : member;

    T Any<T>(T[] choices) => choices[random.Next(choices.Length)];

    object Record(Type type, int depth)
    {
        object record = Activator.CreateInstance(type)!;
        foreach (var member in type.GetProperties().Where(IsOnWire).Select(Declared))
        {
            // One member in five keeps its default. Enumerations are exempt and get one of their
            // declared values.
            if (random.Next(5) == 0 && !member.PropertyType.IsEnum)
                continue;
            // An array is an IList too, but its Add throws, so only growing lists are filled in
            // place.
            if (member.GetValue(record) is IList list and not Array)
                Fill(list, member.PropertyType.GenericTypeArguments[0], depth);
            else if (member.SetMethod is { IsPublic: true } && Value(member.PropertyType, depth) is { } value)
                member.SetValue(record, value);
        }
        return record;
    }

    void Fill(IList list, Type entry, int depth)
    {
        for (int left = random.Next(3); left > 0 && Value(entry, depth) is { } value; left--)
            list.Add(value);
    }

    /// <summary>
    /// Nullable and enumeration come first because GetTypeCode reports a nullable as Object and an
    /// enumeration as its underlying number. Null means that no value can be made, and nesting ends
    /// there: the outermost record has depth 0, the innermost depth 3.
    /// </summary>
    object? Value(Type type, int depth) => Type.GetTypeCode(type) switch
    {
        _ when Nullable.GetUnderlyingType(type) is { } plain => Value(plain, depth),
        _ when type.IsEnum => Any([.. Enum.GetValues(type).Cast<object>()]),
        TypeCode.Boolean => random.Next(2) == 0,
        TypeCode.Int32 => Any(Integers),
        TypeCode.Int64 => random.Next(4) > 0 ? Any(ids) : (long)Any(Integers),
        TypeCode.Single => (float)Any(Fractions),
        TypeCode.Double => Any(Fractions),
        TypeCode.String => Any(Texts),
        _ => type.IsAssignableTo(typeof(IExtensible)) && depth < Deepest ? Record(type, depth + 1) : null,
    };
}
