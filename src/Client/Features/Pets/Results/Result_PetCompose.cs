/*
 * Plays the show that follows a combination of pets, up to the tap that closes it. CoPlayResult
 * hands its data to CoPlayComposeEffect, which runs the intro, then CoPlayComposeSlot for egg,
 * slot machine and last light, and then waits for closing. The pet is fixed by tpet from the
 * start; PetReel decides by chance what the machine rolls through and whether it first stops on a
 * lesser pet.
 */
using System.Collections;

namespace Orvane;

/// <summary>The lights of the materials run together into an egg, from which the combined pet comes.</summary>
public sealed class Result_PetCompose : Result_PetReveal
{
    const int IntroFrames = 111, LastFrames = 140;

    public sealed class Data : IResultData
    {
        public int composeType;
        public int composeGrade;
        public TPet? tpet;
        public Action? onClick;
    }

    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        if (playData is Data data)
            yield return CoPlayComposeEffect(data.composeType, data.composeGrade, data.tpet, data.onClick);
    }

    IEnumerator CoPlayComposeEffect(int composeType, int composeGrade, TPet? tpet, Action? onClick)
    {
        try
        {
            if (tpet?.GetData() is not { type: ResourceItemType.PET } result)
                yield break;
            ResetParts();
            RaiseVeil();
            Result.Set_RaycasterEnable(true);
            var start = PlayEffect("Compose_Start", textObject);
            PlayBackground("Compose_Background");
            Shell.PlaySE("sfx_ui_pet_compose_1");
            yield return WaitFrame(IntroFrames, canSkip: false);

            Effects.DestroyEffect(start);
            yield return CoPlayComposeSlot(composeType, composeGrade, result, textObject);
            yield return WaitForClosing();
        }
        finally
        {
            // Runs however the try is left, also when tpet holds no pet and nothing was shown, so
            // onClick and the end event still follow.
            ClearStage();
            ResetParts();
            Guarded.Run(onClick, "What follows the combining of pets failed");
            Shell.DispatchEvent(GameEventType.PET_COMPOSE_EFFECT_END);
            Shell.SetDelayMessage(false);
        }
    }

    IEnumerator CoPlayComposeSlot(int composeType, int composeGrade, ResourceItem resResult, Result_PetSlotUI txtObj)
    {
        var candidates = ListCandidates(composeType, composeGrade);
        var reel = PetReel.ForCompose(candidates, resResult, composeType, composeGrade, Rules, rnd);
        yield return WaitForHatching("Compose_Idle_Good");

        Shell.PlaySE("sfx_ui_gacha_pet_result_4");
        var machine = PlayMachine(reel, txtObj);
        // Asked only after the wait, as the button for the direct result is offered while the egg
        // waits for its tap.
        if (_isDirectResult)
        {
            yield return machine.CoDirectResult();
        }
        else
        {
            yield return machine.CoPlayRoulette(0, canSkip: true);
            // A reel that will change is sure to shake. Others shake by chance, so a shake alone
            // does not give the change away.
            if (reel.Change != null || PetReel.Passes(Rules.RESULT_SHAKE_PERCENT, rnd))
                yield return machine.CoPlayShakeThumb(TeaseDelay, canSkip: false);
            yield return machine.CoPlayChange(TeaseDelay, canSkip: false);
        }

        PlayLastEffect(resResult, txtObj);
        yield return WaitFrame(LastFrames, canSkip: false);
    }

    /// <summary>What this grade and the next may give; the likelier a pet, the likelier it stands in front.</summary>
    IEnumerable<ResourceItem> ListCandidates(int composeType, int grade)
    {
        long own = PetComposeRule.GetBoxID(composeType, grade);
        long next = PetComposeRule.GetBoxID(composeType, grade + 1);
        List<ResourceItemRatio>? entries = null;
        if (GetGachaItems(ref entries, own, null, 1) && next != own)
            GetGachaItems(ref entries, next, null, 1);
        // With ratios 0.9 and 0.1, the rarer pet comes first only if its random number is more
        // than nine times the other. The order is drawn when the list is read, so a second reading
        // would give another one.
        return (entries ?? []).OrderByDescending(entry => entry._fRatio * rnd.Next()).Select(entry => entry._tItem);
    }
}
