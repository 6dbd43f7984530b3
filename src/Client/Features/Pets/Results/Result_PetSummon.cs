/*
 * Plays the summoning of pets for a queue of draws, one after another, in a single coroutine.
 * CoPlayResult takes the draw at the head, and CoPlaySummonEffect sends it either to the large
 * slot or, in rounds, to the grid. Both ways start with CoPlayIntro and bring each egg to
 * CoPlaySummonSlot, where the reel spins. Draws that come in meanwhile join the queue through
 * TryEnqueue. The cleanup at the end of CoPlayResult also finishes the draws that were not played
 * to their end.
 */
using System.Collections;

namespace Orvane;

/// <summary>A star falls and leaves an egg for each pet of a draw: one large, or a grid of small ones.</summary>
public sealed partial class Result_PetSummon : Result_PetReveal
{
    /// <summary>
    /// The start effect is given 180 frames while the intro waits for only 40 + 20 = 60, so the
    /// eggs come before those frames are over.
    /// </summary>
    const int StartFrames = 180, FallFrames = 40, SettleFrames = 20;
    const float HoldSeconds = 2, SoundFadeSeconds = 1;
    const string Ambience = "sfx_ui_gacha_pet_amb_loop", ShakeSound = "sfx_ui_gacha_pet_roll";
    const string ChangeSound = "sfx_ui_gacha_pet_roll_sweep";

    /// <summary>Two grades to each.</summary>
    static readonly string[] StartEffects = ["Summon_Start_Normal", "Summon_Start_Legend", "Summon_Start_Best"];

    static readonly string[] IntroSounds = ["sfx_ui_gacha_pet_intro", "sfx_ui_gacha_pet_intro_2", "sfx_ui_gacha_pet_intro_3"];

    static readonly string[] SpinSounds =
        ["sfx_ui_gacha_pet_break_0", "sfx_ui_gacha_pet_break_2", "sfx_ui_gacha_pet_many_roulette"];

    readonly Queue<Data> waiting = [];

    public sealed class Data : IResultData
    {
        public long gachaID;
        public List<TPet>? tpets;
        public Action? onClick;
        public bool playShake;
    }

    /// <summary>
    /// The answer is true for null or another kind of result too, which is then dropped and not
    /// queued.
    /// </summary>
    protected override bool TryEnqueue(IResultData? data)
    {
        if (data is Data draw)
            waiting.Enqueue(draw);
        return true;
    }

    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        if (playData is not Data first)
            yield break;
        waiting.Enqueue(first);
        try
        {
            // The draw is only peeked at, so it stays in the queue while it plays. If the
            // animation is cut short, the cleanup below still finds it and finishes it. Dequeuing
            // it before Finish keeps it from being finished twice.
            while (waiting.TryPeek(out var draw))
            {
                yield return CoPlaySummonEffect(draw);
                Finish(waiting.Dequeue());
            }
        }
        finally
        {
            StopMusic();
            StopSounds([.. SpinSounds, ShakeSound, ChangeSound]);
            ResetCells();
            // The stage is cleared before the remaining draws are finished, so their callbacks run
            // after the cells have been reset.
            ClearStage();
            while (waiting.TryDequeue(out var draw))
                Finish(draw);
            Shell.SetDelayMessage(false);
        }
    }

    static void Finish(Data draw)
    {
        Guarded.Run(draw.onClick, "What follows a draw of pets failed");
        Shell.DispatchEvent(GameEventType.END_PET_SUMMON);
    }

    static void StopMusic()
    {
        StopSounds(IntroSounds);
        Shell.StopSE(Ambience);
    }

    static void StopSounds(string[] names) => Array.ForEach(names, static name => Shell.StopSE(name, SoundFadeSeconds));

    static void AnnounceNominee(ResourceItem pet)
    {
        if (pet.minGrade >= Rules.PET_CHANGE_GRADE_MIN)
            Shell.ShowCenterLabel(
                "Center_ResultPetSummon_GotNewNominee".L(pet.name.G(pet.minGrade)), Color.White, UIPopup.ORDER.UI_OVER_RESULT);
    }

    IEnumerator CoPlaySummonEffect(Data draw)
    {
        // Entries without data are dropped here, but the choice below goes by the count in the
        // draw: two pets of which one is unknown still use the grid, with one cell. A draw without
        // pets plays nothing and is finished at once.
        var pets = (draw.tpets ?? []).Select(static pet => pet?.GetData()).OfType<ResourceItem>().ToList();
        if (draw.tpets is { Count: > 1 })
        {
            // Each round fills at most the cells there are: with 10 cells, 11 pets would make
            // rounds of 10 and 1.
            foreach (var round in pets.Chunk(textObjects.Count))
                yield return CoPlaySummonManyEffect(draw, round);
        }
        else if (pets is [var pet])
        {
            // ResetCells switches the large slot off together with the grid, so the slot must be
            // enabled after it.
            ResetCells();
            textObject.SetSlotEnable(true);
            yield return CoPlayIntro(pet.minGrade);
            Shell.PlaySE("sfx_ui_gacha_pet_marble");
            yield return WaitForHatching("Summon_Idle_Good");
            Shell.PlaySE("sfx_ui_gacha_pet_break_0");
            yield return CoPlaySummonSlot(draw, pet, textObject);
            yield return WaitForClosing();
            StopMusic();
            AnnounceNominee(pet);
        }
    }

    IEnumerator CoPlayIntro(int grade)
    {
        // After an earlier round the screen is dark already.
        if (!IsVeiled)
            RaiseVeil();
        Effects.DestroyEffectAll();
        Effects.SetTrigger(false, alignment: UIEffectManager.EffectAlignment.TOP);
        Result.Set_RaycasterEnable(true);
        // Grades 2 and 3 both give index 1, the second effect and the second sound. A grid passes
        // the highest grade of its round.
        PlayEffect(StartEffects.GetClamp(grade / 2)!, frames: StartFrames);
        Shell.PlaySE(IntroSounds.GetClamp(grade / 2));
        yield return WaitFrame(FallFrames, canSkip: false);

        PlayBackground("Summon_Background");
        Shell.PlaySE(Ambience);
        yield return WaitFrame(SettleFrames, canSkip: false);
    }

    /// <summary>From the opened egg to the pet in the light of its grade.</summary>
    IEnumerator CoPlaySummonSlot(Data draw, ResourceItem resResult, Result_PetSlotUI slotUI)
    {
        List<ResourceItemRatio>? entries = null;
        GetGachaItems(ref entries, draw.gachaID, null, 1);
        entries!.Shuffle();
        // The shuffled entries are what the reel is made from, while resResult is the pet already
        // drawn. A reel with a Change makes CoTease play that change after the spin.
        var reel = PetReel.ForSummon(entries!.Select(static entry => entry._tItem), resResult, Rules, rnd);
        var machine = PlayMachine(reel, slotUI);
        if (_isDirectResult)
        {
            // The direct way also stops the intro's sounds and leaves out the teasing, but the
            // result sound, the last effect and the hold of two seconds follow in both cases.
            StopSounds([.. IntroSounds, .. SpinSounds]);
            yield return machine.CoDirectResult();
        }
        else
        {
            yield return machine.CoPlayRoulette(0, canSkip: true);
            StopSounds(SpinSounds);
            yield return CoTease(machine, reel.Change != null, draw.playShake);
        }

        // Grades outside the range from NORMAL to LEGENDARY take the sound of the nearest end.
        Shell.PlaySE($"sfx_ui_gacha_pet_result_{Math.Clamp(resResult.minGrade, ItemGrade.NORMAL, ItemGrade.LEGENDARY)}");
        PlayLastEffect(resResult, slotUI);
        yield return Wait.Seconds(HoldSeconds);
    }

    IEnumerator CoTease(FxSummonSlot machine, bool changes, bool playShake)
    {
        // Without playShake there is no shake, though a change still plays. A reel that changes
        // shakes without a roll of chance; the percentage only decides for one that does not.
        if ((changes || PetReel.Passes(Rules.RESULT_SHAKE_PERCENT, rnd)) && playShake)
        {
            Shell.PlaySE(ShakeSound);
            yield return machine.CoPlayShakeThumb(TeaseDelay, canSkip: false);
        }
        if (!changes)
            yield break;
        Shell.PlaySE(ChangeSound);
        yield return machine.CoPlayChange(TeaseDelay, canSkip: false);
        StopSounds([ShakeSound, ChangeSound]);
    }
}
