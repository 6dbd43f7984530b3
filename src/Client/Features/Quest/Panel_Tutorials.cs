/*
 * Answers as if no tutorial were running: Instance is null, the queries return constants that
 * leave movement and the bag free, and the remaining methods have empty bodies.
 */
namespace Orvane;

/// <summary>Directs the tutorials.</summary>
public sealed partial class Panel_Tutorials : EventBehaviour
{
    // Not built yet: tutorials.
    public static Panel_Tutorials? Instance => null;

    public bool IsTutorialPopup(UIPopup popup) => false;

    public void SkipTutorial(Action? onSkipped, bool forced = false) { }

    public bool GetBackSkip() => false;

    public void RefreshTutorial() { }

    public bool IsBlockUnitMove() => false;

    public bool IsTutorialDoing() => false;

    public int GetCurrentPatternValue() => 0;

    public bool CanBagOpen() => true;
}
