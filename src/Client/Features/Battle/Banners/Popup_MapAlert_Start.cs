/*
 * Shows the opening title of a match for a span measured on the game's clock. Initialize clears
 * what an earlier call left and starts Run, which waits for the start, calls ShowStartTitle and
 * hides the popup when the time is up. The title is either an effect kept in fxTimer or the
 * popup's own zodiac banner, depending on the mode.
 */
using System.Collections;

namespace Orvane;

/// <summary>The banner that opens a match or a battle. It comes and goes by the server's clock.</summary>
public sealed class Popup_MapAlert_Start : UIPopup
{
    const int EffectFrames = 240;
    const float SecondsBetweenLooks = 0.5f;

    readonly SceneObject zodiacBanner = null!;
    int roomMode;
    string roomName = "";
    UIEffect? fxTimer;

    public static void Show(int mode, ResourceMap? map, double startedAt, float delay, float seconds) =>
        Shell.ShowPopup<Popup_MapAlert_Start>().Initialize(mode, map, startedAt, delay, seconds);

    public void Initialize(int roomMode, ResourceMap? resMap, double startedAt, float delayTime, float showTime)
    {
        this.roomMode = roomMode;
        roomName = resMap?.name ?? "";
        // The popup may be initialized again while it is up. An old Run left going would hide the
        // new title at the old time.
        StopAllRoutines();
        RemoveTitle();
        PlayClick();
        // Other modes leave blockRaycasts as it was.
        if (roomMode is Room.Mode.ABYSS_TOWER or Room.Mode.ZODIAC_BATTLE || Room.Mode.IsArena(roomMode))
            blockRaycasts = roomMode == Room.Mode.ABYSS_TOWER;
        // With a start at 100, a delay of 2 and 4 seconds to show, the title is due at 102 and its
        // end at 106.
        StartRoutine(Run(startedAt + delayTime, showTime));
    }

    public void ShowStartTitle()
    {
        if (roomMode == Room.Mode.ABYSS_TOWER)
        {
            fxTimer = PlayOverScreens("Abyss_Start");
            fxTimer?.EffectObject?.GetInChildren<Label>()?.Text = roomName;
        }
        else if (roomMode == Room.Mode.CASTLE_BATTLE || Room.Mode.IsArena(roomMode))
        {
            PlayClick();
            fxTimer = PlayOverScreens("Endless_Start");
        }
        else if (roomMode == Room.Mode.ZODIAC_BATTLE)
        {
            PlayClick();
            zodiacBanner.SetActive(true);
        }
    }

    public void HideAnimated() => Hide();

    /// <summary>
    /// Popup_MapAlert_Boss plays its effect through this too, so a change here reaches both
    /// banners.
    /// </summary>
    internal static UIEffect? PlayOverScreens(string effect) => UIEffectManager.Get().PlayEffect(
        effect, Shell.scene?.GetPopupParent(), framesTotal: EffectFrames, alignment: UIEffectManager.EffectAlignment.TOP);

    protected override void OnDestroyed()
    {
        UIEffectManager.Existing?.DestroyEffect(fxTimer);
        base.OnDestroyed();
    }

    void RemoveTitle()
    {
        UIEffectManager.Existing?.DestroyEffect(fxTimer);
        zodiacBanner.SetActive(false);
    }

    IEnumerator Run(double shownAt, float seconds)
    {
        // The clock is looked at every half second, so the title can come about that much late.
        // Each loop tests before it waits: if the whole span is already past, the title is shown
        // and hidden without a pause.
        while (GameTime.Get().IsAfterNow(shownAt))
            yield return Wait.Seconds(SecondsBetweenLooks);
        ShowStartTitle();
        while (GameTime.Get().IsAfterNow(shownAt + seconds))
            yield return Wait.Seconds(SecondsBetweenLooks);
        HideAnimated();
    }
}
