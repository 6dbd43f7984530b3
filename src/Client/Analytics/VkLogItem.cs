using System.Runtime.CompilerServices;

namespace Orvane.vka;

/// <summary>A list entry or nested object of a record. The record keeps its map, so later changes show there too.</summary>
public abstract class VkLogItem
{
    internal readonly OrderedDictionary<string, object?> m_data = [];

    protected void Set(object? value, [CallerMemberName] string property = "") => m_data[property[1..]] = value;
}
