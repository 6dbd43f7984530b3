/*
 * Empties the material slots one by one, sends a marble from each to the repaired item, and then
 * plays the result on that item. The launches overlap, since the loop waits only briefly between
 * them while Fly moves each marble by a tween of its own. The finally block clears the stage and
 * then runs the caller's callback.
 */
using System.Collections;

namespace Orvane;

/// <summary>Each material turns into a marble that flies into the item, which then shines or smokes.</summary>
public sealed class Result_RepairUpDurability : Result_Base
{
    const float MaterialSeconds = 0.06f, HoverSeconds = 0.5f, FlightSeconds = 0.5f, PauseSeconds = 1;
    const int OutcomeFrames = 180;

    public sealed class Data : IResultData
    {
        public int status;

        /// <summary>The effects take over its scale.</summary>
        public UIRect? rtSize;

        public Popup_Advance.SelectedItem? repairedItem;
        public List<Popup_Advance.SelectedItem>? materials;
        public Action? onComplete;
    }

    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        // If the repaired item's slot is missing or gone, nothing plays and onComplete is not
        // called. A missing list of materials just means no marbles.
        if (playData is Data { repairedItem: { } slot } data && slot.gameObject.Exists())
            yield return CoPlayRepairUpDurabilityEffect(data.status, data.rtSize, slot, data.materials ?? [], data.onComplete);
    }

    IEnumerator CoPlayRepairUpDurabilityEffect(
        int status, UIRect? rtSize, Popup_Advance.SelectedItem repairedItem, List<Popup_Advance.SelectedItem> materials,
        Action? onComplete)
    {
        var scale = rtSize?.Object.LocalScale ?? default;
        try
        {
            Shell.PlaySE("sfx_ui_repair_feelin");
            RaiseVeil(isDark: false);
            // The filter is lazy and the loop waits between slots, so each slot is checked when
            // its turn comes and may vanish before that.
            foreach (var material in materials.Where(slot => slot.titemID > 0 && slot.gameObject.Exists()))
            {
                // If the effect cannot be played, only the flight is left out; the slot is still
                // emptied.
                if (PlayOn(material, "Repair_Marble", UIEffectManager.Endless)?.EffectObject is { } marble)
                    Fly(marble, repairedItem.thumb.Object);
                yield return Wait.Seconds(MaterialSeconds);
                material.ShowEmpty();
            }
            // A marble needs 0.5 + 0.5 = 1 second to hover and fly. The last one set off 0.06
            // seconds ago, so it lands just before this pause ends.
            yield return Wait.Seconds(PauseSeconds);

            bool isFailure = status == StatusCode.SUCCESS_REPAIR_UP_DURABILITY_FAILED;
            PlayOn(repairedItem, isFailure ? "Repair_Fail" : "Repair_Success", OutcomeFrames);
            // Only the two known results have a sound.
            if (isFailure || status == StatusCode.SUCCESS_REPAIR_UP_DURABILITY)
                Shell.PlaySE(isFailure ? "sfx_ui_repair_fail" : "sfx_ui_repair_success");
            yield return Wait.Seconds(PauseSeconds);
        }
        finally
        {
            ClearStage();
            Guarded.Run(onComplete, "What follows a repair failed");
        }

        UIEffect? PlayOn(Popup_Advance.SelectedItem slot, string name, int frames) => Effects.PlayEffect(
            name, slot.thumb.Object, localScale: scale, framesTotal: frames, alignment: UIEffectManager.EffectAlignment.TOP);
    }

    // The target is looked up in every frame, since the layout may change during the flight.
    static void Fly(SceneObject marble, SceneObject goal)
    {
        // Moves the first child and leaves the effect's root where it started, so the offset is
        // measured from the root. With the root at (10, 0) and the goal at (110, 40), half the way
        // puts the child at (50, 20).
        var body = marble.Children[0];
        // The marble's effect is endless, so its body is hidden on arrival; otherwise it would
        // stay on the item until the stage is cleared.
        Tween.Over(FlightSeconds, share => body.LocalPosition = (Effects.GetTargetPosition(goal) - marble.LocalPosition) * share)
            .Delay(HoverSeconds).Eased(Ease.InQuad).On(body).OnComplete(() => body.SetActive(false));
    }
}
