/*
 * Claims completed collections and milestones, and plays the stamp for a collection. Both public
 * methods give Send a request and a follow-up; Send raises waitCollectionCompleted, and EndWaiting
 * lowers it after a failure, a milestone's reply or the end of the stamp. FollowUpdate skips
 * updates while the flag is up, which is why EndWaiting redraws the whole book.
 */
using System.Collections;
using static Orvane.UIEffectManager.EffectAlignment;

namespace Orvane;

// Completing a collection, with its stamp, and claiming a milestone.
public sealed partial class Popup_Collection
{
    const float EffectSeconds = 1.25f, BlockerSeconds = 0.2f, StampSeconds = 0.25f, StampScale = 2.5f;

    readonly Template fxCompleteMark = null!, fxCompleteGroupMark = null!;

    /// <summary>From a request to the end of its effect. Meanwhile updates are not drawn, and nothing else is claimed.</summary>
    bool waitCollectionCompleted;

    /// <param name="effectTarget">Where the stamp comes down.</param>
    public void SendCompletePacket(int collection_ID, SceneObject? effectTarget)
    {
        if (waitCollectionCompleted)
            return;
        Send(new() { collectionID = collection_ID }, () =>
        {
            // The target may be gone by the time of the reply. No routine would then lower the
            // flag, so it is done here.
            if (effectTarget.Exists())
                StartRoutine(CoBombCompleteFx(effectTarget, ResourceCollection.Get(collection_ID)?.groupLeader == true));
            else
                EndWaiting();
        });
        Shell.DispatchEvent(GameEventType.COMPLETE_COLLECTION);
    }

    public void SendCompleteRewardPacket(int collection_reward_ID)
    {
        if (waitCollectionCompleted)
            return;
        Send(new() { collectionRewardID = collection_reward_ID }, () =>
        {
            // Must be set before EndWaiting, whose redraw has RefreshGains find this milestone,
            // celebrate it and clear the id.
            CompleteRewardID = collection_reward_ID;
            Shell.ShowToast("Popup_Collection_Reward_Mailed".L());
            EndWaiting();
        });
    }

    void Send(CompleteCollection request, Action then)
    {
        PlayClick();
        waitCollectionCompleted = true;
        // The apply step is static and writes only to the player's records; drawing is left to the
        // follow-up.
        Ask(request, _ => then(), AskOptions.Silent, onFailed: EndWaiting, apply: static reply =>
        {
            if (reply.collection != null)
                MyPlayer.Get()?.UpdateCollection(reply.collection);
            if (reply.collectionReward != null)
            {
                MyPlayer.Get()?.UpdateCollectionReward(reply.collectionReward);
                MyPlayer.Get()?.RequestMailBoxUpdate();
            }
        });
    }

    /// <summary>Draws what has arrived meanwhile.</summary>
    void EndWaiting()
    {
        waitCollectionCompleted = false;
        if (IsOpen)
            RefreshAll();
    }

    IEnumerator CoBombCompleteFx(SceneObject target, bool isGroup)
    {
        var effects = UIEffectManager.Get();
        effects.PlayBlocker(default, 0, 0, BlockerSeconds, alignment: TOP);
        var mark = (isGroup ? fxCompleteGroupMark : fxCompleteMark).Create(target);
        var burst = effects.PlayEffect(MilestoneCell.Sparkle, target, alignment: TOP);
        // The stamp shrinks from 2.5 times its size to normal in 0.25 seconds, then rests for the
        // remaining second of the effect.
        Tween.To(StampScale, 1, StampSeconds, scale => mark.LocalScale = new Vector2(scale)).On(mark);
        Shell.PlaySE("sfx_ui_collection_done");
        yield return Wait.Seconds(EffectSeconds);

        effects.DestroyEffect(burst);
        effects.SetBlocker(false, TOP);
        mark.Destroy();
        // With the choice dropped, the redraw in EndWaiting selects the first item of the newly
        // sorted grid.
        _select_data = null;
        EndWaiting();
        // A completed hunt moves the list on to the next one that is waiting to be claimed; a
        // group's leader does not.
        if (!isGroup && CurrentTab == Tab.EXPLORATION)
            MoveCompletedHuntCollectionTargetCell();
    }
}
