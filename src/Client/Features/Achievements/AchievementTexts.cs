/*
 * Builds the strings that achievement screens show: headings, progress and tooltips. The methods
 * fill localised formats from the achievement data; StepTip also reads the player's record, and
 * the tips take their names from the NameOf overloads.
 */
using static Orvane.NotationRule;

namespace Orvane;

/// <summary>How achievements are put into words.</summary>
static class AchievementTexts
{
    /// <summary>
    /// A chain's step counts as at least 1, so step 0 reads as grade 1; achievements outside a
    /// chain have no grade.
    /// </summary>
    public static string GradeAndName(ResourceAchievement data) =>
        data.group < 1 ? data.name : $"{"Popup_Achievements_Cell_Grade_F".L(Math.Max(1, data.step))} {data.name}";

    public static string Heading(ResourceAchievement data) =>
        data.descReward == "" ? GradeAndName(data) : $"{GradeAndName(data)}\n{data.descReward}";

    public static string Progress(long current, long target) => $"{NumberNotation(current)} / {NumberNotation(target)}";

    /// <summary>Nothing out of nothing is 0.</summary>
    public static float Share(long current, long target) => target < 1 ? 0 : (float)((double)current / target);

    /// <summary>
    /// Bonuses with an unknown stat type are left out, and missing options give an empty list.
    /// </summary>
    public static string TitleTip(ResourceAchievement data) => "Popup_Achievements_ToolTip_Title_CName_F".L(
        data.titleName,
        string.Join('\n', (data.options.Get() ?? []).Where(static bonus => ResourceOption.Get(bonus.statType) != null)
            .Select(static bonus => "Popup_Achievements_ToolTip_Title_CDesc_F".L(NameOf(bonus), bonus.value))));

    public static string StepTip(ResourceAchievement step)
    {
        var record = MyPlayer.Get()?.GetAchievement(step.id);
        List<string> lines =
        [
            record?.IsCompleted() == true
                ? "Popup_Achievements_Cell_State_Complete_F".L(DateTimeNotation(GameTime.FromSeconds(record.updated_at)))
                : "Popup_Achievements_Cell_State_Doing".L(),
            step.desc.InNight("warn"),
        ];
        if (step.GetConditionalRewardItems() is { Count: > 0 } rewards)
            lines.AddRange(["UI_Reward".L(), .. rewards.Select(NameOf)]);
        // Names just the first bonus of a title; the list pattern also fails on null or an empty
        // list.
        if (!string.IsNullOrEmpty(step.titleName) && step.options.Get() is [var bonus, ..])
            lines.Add("Popup_Achievements_ToolTip_Title_Desc_F".L(step.titleName, NameOf(bonus), bonus.value));
        return string.Join('\n', lines);
    }

    static string NameOf(AchievementOption bonus) => ResourceOption.GetName(bonus.statType);

    /// <summary>
    /// Equipment, and an id with no item data, is named through its TItem without the count; other
    /// items are written with it.
    /// </summary>
    static string NameOf(PackItem reward) => ResourceItem.Get(reward.id) is { } item && !ItemRule.IsEquipment(item)
        ? ItemNotation(reward.id, reward.count)
        : reward.GetTItem().GetName(withGrade: false, withColor: true);
}
