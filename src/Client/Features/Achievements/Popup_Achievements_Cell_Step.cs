/*
 * Draws one step's picture, number and marks, and keeps the step so that a later tap can open a
 * tooltip about it; a cell that was never given a step answers a tap with a fixed text.
 */
namespace Orvane;

/// <summary>One step of a chain of achievements. A tap tells what it asks and gives.</summary>
public sealed class Popup_Achievements_Cell_Step : Widget, ICell<ResourceAchievement>
{
    readonly Image icon = null!, show_IsReward = null!, show_Complete = null!;
    readonly Label show_Step = null!;
    ResourceAchievement? shown;

    public void Show(ResourceAchievement step)
    {
        shown = step;
        // Without a record the comparison with COMPLETED is false, and a state of exactly
        // COMPLETED does not bring up the mark either.
        InitUI(
            step.sprite.Get(), step.step < 1 ? "" : $"{step.step}",
            MyPlayer.Get()?.GetAchievement(step.id)?.state > AchievementState.COMPLETED, !string.IsNullOrEmpty(step.titleName));
    }

    public void InitUI(Sprite? picture, string step, bool isComplete, bool isGetTitle)
    {
        icon.Sprite = picture;
        icon.SetActive(picture != null);
        show_Step.Text = step;
        show_Complete.SetActive(isComplete);
        show_IsReward.SetActive(isGetTitle);
    }

    public Vector2 GetStepPos() => Rect.World.Center;

    public void OnClick()
    {
        if (shown == null)
            Object.ShowTextTip("Popup_Achievements_ToolTip_Empty_Info".L());
        else
            Shell.ShowPopup<Popup_MiniToolTip>().Initialize("", AchievementTexts.StepTip(shown), Object.TipPixel());
    }
}
