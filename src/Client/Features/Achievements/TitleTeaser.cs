/*
 * Shows a title's picture, name and progress from the player's record, and sets the button's
 * action anew each time, so that a tap opens the title shown last.
 */
namespace Orvane;

/// <summary>A title on the overview. A tap leads to its row.</summary>
public sealed class TitleTeaser : Widget
{
    readonly Image picture = null!;
    readonly Label title = null!, progressText = null!;
    readonly Gauge gauge = null!;

    /// <param name="record">Null hides it.</param>
    public void Show(TAchievement? record, Action<ResourceAchievement> open, bool showsProgress)
    {
        SetActive(record != null);
        // Past this check the record is taken as present, which the code below relies on.
        if (record.GetData() is not { } data)
            return;
        picture.Sprite = data.sprite.Get();
        title.Text = AchievementTexts.GradeAndName(data);
        gauge.SetActive(showsProgress);
        gauge.Value = AchievementTexts.Share(record!.param1, data.completeParam1);
        progressText.Text = showsProgress ? AchievementTexts.Progress(record.param1, data.completeParam1) : "";
        Get<Button>()!.Click = () => open(data);
    }
}
