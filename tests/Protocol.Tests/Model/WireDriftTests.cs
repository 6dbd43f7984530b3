using System.Reflection;
using ProtoBuf.Meta;

namespace Orvane.Tests;

/// <summary>
/// Client and practice server share the records, so a number that moves breaks neither, but it breaks every other peer and every save.
/// </summary>
public class WireDriftTests
{
    [Fact]
    public void EveryFieldAndCodeKeepsItsNumberNameAndType() => Approved.AssertLines("wire.txt",
        [.. TypeRegistry.Types.Where(type => type.IsClass).SelectMany(FieldsOf), .. CodeTypes().SelectMany(CodesOf)]);

    /// <summary>As the library reads them, so that whatever else decides how a field is written is seen, too.</summary>
    static IEnumerable<string> FieldsOf(Type record) => RuntimeTypeModel.Default[record].GetFields().Select(field =>
    {
        string line = $"{NameOf(record)}.{field.Name} = {field.FieldNumber} {NameOf(field.MemberType)}";
        if (field.IsRequired)
            line += " always";
        if (field.DefaultValue?.ToString() is { } value and not ("" or "0" or "False"))
            line += $" unless {value}";
        if (field.DataFormat != DataFormat.Default)
            line += $" {field.DataFormat}";
        return field.IsPacked ? line + " packed" : line;
    });

    static IEnumerable<Type> CodeTypes() => typeof(Packet).Assembly.GetExportedTypes()
        .Where(type => type.IsEnum || type is { IsAbstract: true, IsSealed: true })
        .OrderBy(type => type.FullName, StringComparer.Ordinal);

    static IEnumerable<string> CodesOf(Type type) => type.GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(field => field.IsLiteral)
        .Select(field => $"{NameOf(type)}.{field.Name} = {field.GetRawConstantValue()}");

    static string NameOf(Type type) => type.IsGenericType
        ? $"{type.Name.Split('`')[0]}<{string.Join(", ", type.GetGenericArguments().Select(NameOf))}>"
        : type.FullName!.Split('.')[^1].Replace('+', '.');
}
