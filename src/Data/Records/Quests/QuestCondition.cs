namespace Orvane;

/// <summary>One group of the conditions under which a quest can be started.</summary>
public sealed class QuestCondition
{
    public List<QuestSubCondition> subconditionList { get; init; } = [];

    public static List<QuestCondition> ReadList(TXMLElement e) =>
        [.. e.GetChildren("SubCondition").Where(group => group.IsEnabled).Select(Read)];

    static QuestCondition Read(TXMLElement group) =>
        new() { subconditionList = [.. group.GetChildren("Param", QuestSubCondition.Read)] };
}
