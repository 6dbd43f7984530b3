using System.Runtime.CompilerServices;
using System.Text;

namespace Orvane.vka;

/// <summary>One event for the publisher's analytics log. Its keys are written in the order of their first store.</summary>
public abstract class VkLogBase : IKeyed
{
    readonly OrderedDictionary<string, object?> m_log = [];

    public string getTypeName() => GetType().Name;

    /// <summary>Appends the record as JSON.</summary>
    public void getLog(StringBuilder jsonStr) => Utility.ConvertToJson(m_log, jsonStr);

    void IKeyed.Set(object? value, string property) => Set(value, property);

    protected void Set(object? value, [CallerMemberName] string property = "") =>
        m_log[property[1..]] = value is VkLogItem nested ? nested.m_data : value;

    /// <summary>Appends to the list that the calling <c>insert_</c> method is named after.</summary>
    protected bool Insert(VkLogItem item, [CallerMemberName] string method = "")
    {
        string key = method["insert_".Length..];
        m_log.TryAdd(key, new List<object>());
        ((List<object>)m_log[key]!).Add(item.m_data);
        return true;
    }
}
