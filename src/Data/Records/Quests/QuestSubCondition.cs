/*
 * Turns one XML element into a start condition of a quest. Read picks by the element's Type which
 * attributes fill the shared number and text slots, then adds the type and the tags. Lists of
 * jobs, zodiac signs or nations go through Mask, which folds them into one number.
 */
namespace Orvane;

/// <summary>A single start condition of a quest; its type says what the values mean.</summary>
public sealed class QuestSubCondition
{
    /// <summary>One of <see cref="QuestConditionType"/>.</summary>
    public string type = "";

    /// <summary>An id, a count, a level, a bit mask or a zodiac sign.</summary>
    public long param1;

    /// <summary>
    /// The required level for the level types and the second number for types without an arm of
    /// their own; otherwise it stays 0.
    /// </summary>
    public long param2;
    public long param3;
    public HashSet<ResourceTag> tags = [];

    /// <summary>The name of a screen, a panel or an event.</summary>
    public string strParam1 = "";

    public static QuestSubCondition Read(TXMLElement e)
    {
        string type = e.GetAttributeText("Type", "");
        // A type without an arm of its own is not rejected here: it takes the last arm, where a
        // missing Param1 gives no 1 as it does for the level types.
        var condition = type switch
        {
            QuestConditionType.LEVEL or QuestConditionType.JOB_LEVEL or QuestConditionType.ZODIAC_TOTAL_LEVEL =>
                new() { param1 = e.GetAttributeLong("Param1", 1), param2 = e.GetAttributeLong("Level") },
            QuestConditionType.JOB => Mask(e, "Job", name => Job.ToMask(Job.FromString(name))),
            QuestConditionType.ZODIAC => Mask(e, "Zodiac", name => Zodiac.ToMask(Zodiac.FromString(name))),
            QuestConditionType.NATION => Mask(e, "Nation", name => Constants.Nation.ToMask(Constants.Nation.FromString(name))),
            QuestConditionType.ZODIAC_LEVEL =>
                new() { param1 = (long)Zodiac.FromString(e.RequireAttribute("Zodiac")), param2 = e.GetAttributeLong("Level") },
            QuestConditionType.OPEN_POPUP =>
                new() { strParam1 = e.GetAttributeText("Name", ""), param1 = e.GetAttributeLong("TabIndex", -1) },
            QuestConditionType.ACTIVE_PANEL or QuestConditionType.DISPATCH_EVENT =>
                new() { strParam1 = e.GetAttributeText("Name", "") },
            _ => new() { param1 = e.GetAttributeLong("Param1"), param2 = e.GetAttributeLong("Param2") },
        };
        condition.type = type;
        // Empty pieces are dropped and repeats collapse in the set, so "A,,A" adds one tag.
        foreach (string tag in e.GetAttributeText("Tag", "").Split(',', StringSplitOptions.RemoveEmptyEntries))
            condition.tags.Add(ValueGrammar.ParseEnum(tag, ResourceTag.UNKNOWN));
        return condition;
    }

    /// <summary>
    /// Ors one bit per listed name, so order and repeats do not matter: bits 2 and 8 give 10.
    /// </summary>
    static QuestSubCondition Mask(TXMLElement e, string key, Func<string, int> bitOf) =>
        new() { param1 = e.RequireAttribute(key).Split(',').Aggregate(0, (mask, name) => mask | bitOf(name)) };
}
