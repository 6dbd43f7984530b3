/*
 * Plays the breaking of the crystal, shows the item in a slot, and then opens the panel with the
 * outcome. The stage, the list of effects and the panel come from Result_ItemReveal, whose Begin
 * has to precede the effects and whose End closes them. The item is returned to the bag only at
 * the end.
 */
using System.Collections;

namespace Orvane;

/// <summary>A crystal gathers light until it cracks, and bursts or crumbles. Then the item goes into the bag.</summary>
public sealed class Result_ItemPromote : Result_ItemReveal
{
    const int BreakFrames = 210, SlotFrames = 90;

    public sealed class Data : IResultData
    {
        public ResourceItem? resItem;

        /// <summary>Before and after.</summary>
        public TItem? titem_0, titem_1;

        public int status;
    }

    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        if (playData is Data data)
            yield return CoPlayPromoteEffect(data.resItem, data.titem_0, data.titem_1, data.status);
    }

    IEnumerator CoPlayPromoteEffect(ResourceItem? resItem, TItem? titem_0, TItem? titem_1, int status)
    {
        try
        {
            // Leaving here still runs the finally block, which then skips the bag and the event.
            if (titem_1 == null)
                yield break;
            Begin();
            PlayEffect(status == StatusCode.SUCCESS_PROMOTED ? "Break_success" : "Break_fail");
            yield return WaitFrame(BreakFrames, canSkip: false);

            PlaySlot("Break_Slot", titem_1);
            yield return WaitFrame(SlotFrames, canSkip: true);

            // Filled while the panel is still hidden, since ShowPanel makes it visible.
            outcome.ShowPromotion(titem_0, titem_1, status, resItem);
            yield return ShowPanel();
        }
        finally
        {
            End();
            Shell.SetDelayMessage(false);
            if (titem_1 != null)
            {
                // Goes before the event, so that its listeners find the item already returned.
                MyPlayer.Get()?.ReturnToBag(titem_1);
                Shell.DispatchEvent(GameEventType.PROMOTE_END);
            }
        }
    }
}
