/*
 * Plays an upgrade in stages: an intro, a pause until the player taps, the blow that shows success
 * or failure, the item in its slot, and the panel with the outcome. The outcome is known from the
 * status before the first frame; the tap only sets the pace. Result_ItemReveal supplies the stage
 * and the panel, and the finally block tidies up and runs the caller's callback.
 */
using System.Collections;

namespace Orvane;

/// <summary>Three blows on the anvil, a raised hammer that waits for the player, and the last blow, which decides.</summary>
public sealed class Result_ItemUpgrade : Result_ItemReveal
{
    const int IntroFrames = 80, OpenFrames = 60, SlotFrames = 60;

    readonly Label txtStrike = null!;

    public sealed class Data : IResultData
    {
        public int status;
        public ResourceItem? resItem;
        public TItem? beforeItem, afterItem;
        public Action? onComplete;
    }

    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        if (playData is Data data)
            yield return CoPlayUpgradeEffect(data.status, data.resItem, data.beforeItem, data.afterItem, data.onComplete);
    }

    IEnumerator CoPlayUpgradeEffect(int status, ResourceItem? resItem, TItem? before, TItem? titem, Action? onComplete)
    {
        // Worked out before the try, because the last line needs it too.
        bool isSuccess = status == StatusCode.SUCCESS_UPGRADED;
        try
        {
            if (titem == null)
                yield break;
            Begin();
            PlayEffect("Smith_start");
            Shell.PlaySE("sfx_ui_upgrade_intro");
            yield return WaitFrame(IntroFrames, canSkip: false);

            PlayEffect("Smith_Idle");
            txtStrike.SetActive(true);
            yield return WaitTouch();

            txtStrike.SetActive(false);
            // Takes away the idle effect, which would otherwise remain beneath the final blow.
            Effects.DestroyEffectAll();
            PlayEffect(isSuccess ? "Smith_Open_success" : "Smith_Open_Fail");
            Shell.PlaySE(isSuccess ? "sfx_ui_upgrade_success_2" : "sfx_ui_upgrade_fail_2");
            yield return WaitFrame(OpenFrames, canSkip: false);

            PlaySlot("Smith_SLot", titem);
            yield return WaitFrame(SlotFrames, canSkip: true);

            outcome.ShowUpgrade(before, titem, status, resItem);
            yield return ShowPanel();
        }
        finally
        {
            // The prompt may still be on if the routine ends during the wait, and the label itself
            // may be gone.
            txtStrike.OrNull()?.SetActive(false);
            End();
            // Runs without an item too, so the caller always gets its callback once the routine
            // has begun. The stage is cleared by then.
            Guarded.Run(onComplete, "What follows an upgrade failed");
            Shell.SetDelayMessage(false);
        }
        // Reached only after a full run: leaving early for want of an item ends the routine right
        // after the finally block.
        PlatformManager.Get().ShowPlacement(isSuccess ? "EnhancementSuccess" : "EnhancementFail");
    }
}
