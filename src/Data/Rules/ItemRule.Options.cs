/*
 * Works out what stats an item grants at a given level and grade, and writes them as rich text.
 * GetOptions does the sums, and the description methods call it again with a level or grade one
 * higher to show what an upgrade or promotion brings. The two comparison methods share Changes,
 * which decides the rows and writes the names, while they fill the value columns. The caller owns
 * the three builders, and each row adds one line to each, which keeps the columns aligned.
 */
using System.Text;

namespace Orvane;

// The stats that an item grants, and their texts.
public static partial class ItemRule
{
    /// <summary>Summed stat by stat, in the order of first appearance.</summary>
    public static EnumDictionary<Stat, float> GetOptions(
        ResourceItem item, int level, int grade, ResourceBase.Options? opts = null)
    {
        EnumDictionary<Stat, float> sums = [];
        // Without opts the BASE slots are read and none of them is skipped.
        var slots = item.OptionDataMap[opts?.type ?? ResourceBase.OptionDataType.BASE];
        // The lists options, optionOptionals and optionStats run in parallel: the same index means
        // the same slot in each.
        for (int i = 0; i < slots.options.Count; i++)
        {
            // onlyRequireds leaves out the optional slots and onlyOptions leaves out the required
            // ones, so setting both yields an empty result.
            bool isSkipped = (slots.optionOptionals[i] ? opts?.onlyRequireds : opts?.onlyOptions) == true;
            // A slot's stat may itself depend on level and grade. Slots with the same stat add up:
            // 5 and 3 give 8.
            if (!isSkipped && slots.options[i].Get(level, grade) is var stat and not Stat.UNKNOWN)
                sums[stat] = AmountOf(sums, stat, 0) + slots.optionStats[i].Get(level, grade);
        }
        return sums;
    }

    public static EnumDictionary<Stat, float> GetOptions(ResourceAvatarOption option, int grade) =>
        option.GetOptionsByGrade(grade);

    /// <summary>The amounts of the slot that has this stat at level 0, else those of the first slot.</summary>
    public static ConditionValue<float>? GetStat(ResourceItem? item, ResourceBase.OptionDataType type, Stat statID, int grade) =>
        item?.OptionDataMap.GetValueOrDefault(type) is { options.Count: > 0 } slots
            ? slots.optionStats[Math.Max(0, slots.options.FindIndex(stat => stat.Get(0, grade) == statID))]
            : null;

    public static string GetStaticOptionsDesc(ResourceItem data, TItem item, bool showNext)
    {
        var text = new StringBuilder();
        // Without showNext this stays empty, and AmountOf below falls back to the current amount.
        var next = showNext ? GetOptions(data, item.level + 1, GetGrade(item)) : [];
        foreach (var (stat, now) in GetOptions(data, item.level, GetGrade(item)))
        {
            // Stats without an option record and amounts of zero or less get no line.
            if (ResourceOption.Get(stat) is { } option && AmountOf(next, stat, now) is > 0 and var shown)
                text.AppendFormat(option.GetLineFormat(option.desc), shown).Append('\n');
        }
        return text.ToString();
    }

    /// <summary>Appends three columns: the stats' names, and their values before and after the next upgrade.</summary>
    public static void GetStaticOptionsNextLevel(
        ResourceItem data, TItem item, StringBuilder names, StringBuilder before, StringBuilder after)
    {
        var bases = GetOptions(data, 0, GetGrade(item));
        // Changes runs lazily and appends a name as each row is reached, so it must be walked
        // exactly once.
        foreach (var (stat, now, next) in Changes(data, item, GetOptions(data, item.level + 1, GetGrade(item)), names))
        {
            // A stat that is absent at level 0 takes its current amount as the start, so its first
            // bonus reads +0. With 10 at level 0, 14 now and 16 next, the columns read 10 +4 and
            // 10 +6.
            float start = AmountOf(bases, stat, now);
            before.Append(WithBonus(start, now, "#0FF"));
            after.Append(WithBonus(start, next, "#0F0"));
        }
    }

    /// <summary>Appends three columns: the stats' names, and their values before and after a promotion.</summary>
    public static void GetStaticOptionsNextGrade(
        ResourceItem data, TItem item, StringBuilder names, StringBuilder before, StringBuilder after)
    {
        int grade = GetGrade(item);
        var bases = GetOptions(data, 0, grade);
        var nextBases = GetOptions(data, 0, grade + 1);
        foreach (var (stat, now, next) in Changes(data, item, GetOptions(data, item.level, grade + 1), names))
        {
            // Each side is measured from the level 0 amount of its own grade. With 10 and 14 now,
            // and 15 and 20 a grade higher, the columns read 10 +4 and 15 +5. A stat with nothing
            // at level 0 shows a bare 0 before.
            before.Append(AmountOf(bases, stat, 0) is > 0 and var start ? WithBonus(start, now, "#0FF") : "0\n");
            after.Append(WithBonus(AmountOf(nextBases, stat, 0), next, "#0F0"));
        }
    }

    /// <summary>
    /// Each empty or unknown option adds nothing, so the text may be empty.
    /// </summary>
    public static string GetOptionsDesc(ResourceItem? data, TItem item) =>
        LineOf(item.option1) + LineOf(item.option2) + LineOf(item.option3) + LineOf(item.option4);

    public static string GetSpecialOptionsDesc(ResourceItem? data, TItem item) => LineOf(item.special_option);

    static float AmountOf(EnumDictionary<Stat, float> sums, Stat stat, float fallback) =>
        sums.TryGetValue(stat, out float amount) ? amount : fallback;

    /// <summary>The rows of a comparison. Each one's name is appended as it is reached.</summary>
    static IEnumerable<(Stat Stat, float Now, float Next)> Changes(
        ResourceItem data, TItem item, EnumDictionary<Stat, float> nexts, StringBuilder names)
    {
        // Rows come from the current stats, so one that first appears at the next step is not
        // listed.
        foreach (var (stat, now) in GetOptions(data, item.level, GetGrade(item)))
        {
            if (ResourceOption.Get(stat) == null || AmountOf(nexts, stat, now) is not (> 0 and var next))
                continue;
            // Written only after the row has passed the check above, or the names would outnumber
            // the values.
            names.Append(ResourceOption.GetName(stat, Job.NONE)).Append('\n');
            yield return (stat, now, next);
        }
    }

    /// <summary>
    /// The bonus is held at 0 or more, so a total below the start never prints as +-2.
    /// </summary>
    static string WithBonus(float start, float total, string color) =>
        $"{start} <color={color}>+{Math.Max(0, total - start)}</color>\n";

    static string LineOf(TItemOption? rolled) => rolled != null && ResourceOption.Get(rolled.data_id) is { } option
        ? $"<color=#0F0>{string.Format(option.GetLineFormat(option.desc.LRaw(option.desc)), rolled.value)}</color>\n"
        : "";
}
