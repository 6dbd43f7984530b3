using System.Collections;
using System.Globalization;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Orvane.Tests;

/// <summary>For tests of records: builds one from its children, and shows a field as text.</summary>
public abstract class RecordTest : DataTest
{
    protected static SmartXmlNode Node(string children) => SmartXmlNode.Parse($"<Record ID='7'>{children}</Record>");

    protected static object Build(Type kind, string children) => kind.GetConstructor([typeof(SmartXmlNode)])!
        .Invoke(BindingFlags.DoNotWrapExceptions, null, [Node(children)], null);

    /// <summary>Follows a path of fields such as "rewards.count", into every entry of a list, and writes what it finds.</summary>
    protected static string Show(object? value, string path = "") => value switch
    {
        null => "null",
        string text => text,
        IDictionary map when path == "" => Show(map.Keys.Cast<object>().Select(key => $"{key}={Show(map[key])}")),
        IDictionary map => Show(map.Values, path),
        IEnumerable list => $"[{string.Join(' ', list.Cast<object>().Select(entry => Show(entry, path)))}]",
        _ when path.Split('.', 2) is [{ Length: > 0 } first, .. var rest] => Show(Member(value, first), string.Concat(rest)),
        LazyLoad<Sprite> picture => Show(picture.GetName()),
        ConditionValue<int> numbers => Show(numbers.Get(1)),
        ConditionValue<float> numbers => Show(numbers.Get(1)),
        ConditionValue<Stat> stats => Show(stats.Get(1)),
        ITuple tuple => Show(Enumerable.Range(0, tuple.Length).Select(index => tuple[index])),
        _ => Convert.ToString(value, CultureInfo.InvariantCulture)!,
    };

    static object? Member(object owner, string name) =>
        owner.GetType().GetField(name) is { } field ? field.GetValue(owner) : owner.GetType().GetProperty(name)!.GetValue(owner);
}
