/*
 * Plays the slot machine that reveals one pet. Initialize must come first: it builds the strip,
 * whose last entry is the pet to stop on, and puts the cells back in order. The caller then runs
 * either CoDirectResult, or CoPlayRoulette, CoPlayShakeThumb and CoPlayChange in turn. A few cells
 * stand for the whole strip, as Scroll moves those that have left the window to the far end and
 * refills them. StopPlaying sets a flag that running steps poll every frame, and only steps called
 * with canSkip obey it.
 */
using System.Collections;

namespace Orvane;

/// <summary>The slot machine of the pet shows: a few cells that go round behind a window, and stop on one pet.</summary>
public sealed class FxSummonSlot : Component
{
    public const float SLOT_H = 120;

    const int ShortestSpin = 3, VibratoPerSecond = 200;
    const float ShockSeconds = 0.2f, ShockStrength = 2;

    public readonly SceneObject slotRoot = null!;
    public readonly List<PetReelCell> slots = [];

    /// <summary>Lamps that run around the window while the reel spins.</summary>
    readonly SceneObject lamps = null!;

    /// <summary>
    /// The cells in their current order, which Scroll rotates; slots keeps the first order, from
    /// which Initialize restores it.
    /// </summary>
    readonly List<PetReelCell> _slots = [];
    readonly List<ResourceItem> _resItems = [];
    ResourceItem? _resRoulette, _resChange;
    Result_PetSlotUI? _txtObj;
    Ease? _curve;
    bool _stopPlaying;

    /// <summary>The entries in the order of the spin. The last is the one that it stops on.</summary>
    public IReadOnlyList<ResourceItem> Strip => _resItems;

    /// <summary>The cell in the window.</summary>
    public PetReelCell Front => _slots[0];

    static GameDataPet Rules => GameData.PET!;

    Random rnd => Object.Stage.Random;

    int _rouletteCount => _resItems.Count;

    public void Initialize(
        IEnumerable<ResourceItem>? rouletteItems, ResourceItem? resRoulette, ResourceItem? resChange, Result_PetSlotUI? txtObj,
        Ease? curve, bool shuffle = false)
    {
        _resRoulette = resRoulette;
        _resChange = resChange;
        _txtObj = txtObj;
        _curve = curve;
        _stopPlaying = false;
        _resItems.Clear();
        // With no pet the strip stays empty, and CoPlayRoulette shows nothing. Without shuffle all
        // sort keys are 0, and the stable sort keeps the given order.
        if (resRoulette != null)
            FillStrip([.. (rouletteItems ?? []).OrderBy(_ => shuffle ? rnd.Next() : 0)], resRoulette);
        _slots.Clear();
        _slots.AddRange(slots);
        Rewind();
    }

    /// <summary>Ends the steps that may be skipped, also later ones, until the next <see cref="Initialize"/>.</summary>
    public void StopPlaying() => _stopPlaying = true;

    public bool GetIsStopped() => _stopPlaying;

    /// <summary>
    /// Shows the pet of the strip and not resChange, so a caller that wants the real pet at once
    /// must pass it as resRoulette.
    /// </summary>
    public IEnumerator CoDirectResult()
    {
        if (_rouletteCount > 0)
            ShowPet(_resRoulette);
        yield break;
    }

    public IEnumerator CoPlayRoulette(float delay, bool canSkip)
    {
        if (_rouletteCount < 1)
            yield break;
        int seconds = Between(Rules.RESULT_ROULETTE_TIME_MIN, Rules.RESULT_ROULETTE_TIME_MAX);
        if (!IsSkipped(canSkip) && _rouletteCount >= ShortestSpin && seconds >= 1)
        {
            if (delay > 0)
                yield return Wait.Seconds(delay);
            _slots.ForEach(Refill);
            int rounds = Between(Rules.RESULT_ROULETTE_ROLL_COUNT_MIN, Rules.RESULT_ROULETTE_ROLL_COUNT_MAX);
            // The window starts on index 0 and has to end on the last index of the last round.
            // With 2 rounds of 5 entries that is index 9, a way of 1080, and 9 % 5 = 4 is the last
            // entry.
            float distance = (Math.Max(rounds, 1) * _rouletteCount - 1) * SLOT_H;
            yield return Run(Tween.To(0, distance, seconds, Scroll).Eased(_curve ?? Ease.OutExpo), canSkip);
            // The cell in the window goes back to place 0. After a skip it may hold another pet,
            // which ShowPet then replaces.
            Rewind();
        }
        ShowPet(_resRoulette);
    }

    public IEnumerator CoPlayShakeThumb(float delay, bool canSkip)
    {
        if (IsSkipped(canSkip))
            yield break;
        if (delay > 0)
            yield return Wait.Seconds(delay);
        yield return Shake(Front.thumb.Object, Rules.RESULT_SHAKE_STRENGTH, Rules.RESULT_SHAKE_TIME, canSkip);
    }

    /// <summary>The picture drops out of the window, and comes back as the real pet.</summary>
    public IEnumerator CoPlayChange(float delay, bool canSkip)
    {
        if (_resChange == null)
            yield break;
        if (IsSkipped(canSkip) || Rules.RESULT_CHANGE_TIME < 1)
        {
            ShowPet(_resChange);
            yield break;
        }

        if (delay > 0)
            yield return Wait.Seconds(delay);
        var picture = Front.thumb.Object;
        var rest = picture.LocalPosition;
        // Both legs and the shock together fill RESULT_CHANGE_TIME: 2 seconds give 0.9 + 0.9 +
        // 0.2. The check for less than 1 above keeps each leg at 0.4 or more.
        float leg = (Rules.RESULT_CHANGE_TIME - ShockSeconds) / 2;
        yield return Run(Tween.To(0, SLOT_H, leg, Lower).Eased(Ease.OutQuint), canSkip);
        Front.RefreshThumb(_resChange);
        yield return Run(Tween.To(SLOT_H, 0, leg, Lower).Eased(Ease.InQuint), canSkip);
        // A skip can leave the picture halfway down.
        Lower(0);
        ShowPet(_resChange);
        yield return Shake(Front.Object, ShockStrength, ShockSeconds, canSkip);

        void Lower(float depth) => picture.LocalPosition = rest with { Y = rest.Y - depth };
    }

    /// <summary>
    /// Shown goes behind the other candidates, so it turns up early only if they are too few. Its
    /// last copy is taken out before it is added at the end: with an item count of 5, the
    /// candidates A, B and shown give A, B, shown, A, and then A, B, A, shown.
    /// </summary>
    void FillStrip(List<ResourceItem> candidates, ResourceItem shown)
    {
        if (candidates.Remove(shown))
            candidates.Add(shown);
        for (int i = 0; i < Rules.RESULT_ROULETTE_ITEM_COUNT - 1 && candidates.Count > 0; i++)
            _resItems.Add(candidates[i % candidates.Count]);
        if (_resItems.LastIndexOf(shown) is >= 0 and var twin)
            _resItems.RemoveAt(twin);
        _resItems.Add(shown);
    }

    void Scroll(float distance)
    {
        slotRoot.Rect.AnchoredPosition = new(0, -distance);
        // One frame may pass several cells. With 3 cells, the one at index 0 leaves at distance
        // 120 and returns as index 3, behind index 2. Cells are not moved back, so distance must
        // not fall.
        while ((Front.Index + 1) * SLOT_H <= distance)
        {
            var passed = Front;
            _slots.RemoveAt(0);
            _slots.Add(passed);
            passed.Index += _slots.Count;
            Refill(passed);
        }
    }

    void Refill(PetReelCell cell) => cell.RefreshAll(_resItems[cell.Index % _rouletteCount]);

    void Rewind()
    {
        slotRoot.Rect.AnchoredPosition = default;
        foreach (var (index, cell) in _slots.Index())
            cell.Index = index;
    }

    void ShowPet(ResourceItem? pet)
    {
        Front.RefreshAll(pet);
        _txtObj?.SetText(pet);
    }

    IEnumerator Shake(SceneObject target, float strength, float seconds, bool canSkip)
    {
        var rest = target.LocalPosition;
        yield return Run(target.TweenShake(strength, seconds, VibratoPerSecond, fadeOut: false), canSkip);
        target.LocalPosition = rest;
    }

    /// <summary>
    /// Lights the lamps during shakes and changes too, not just during the spin.
    /// </summary>
    IEnumerator Run(Tween tween, bool canSkip)
    {
        tween.On(this);
        lamps.SetActive(true);
        while (!tween.IsDone && !IsSkipped(canSkip))
            yield return Wait.Frame;
        tween.Stop();
        lamps.SetActive(false);
    }

    bool IsSkipped(bool canSkip) => canSkip && _stopPlaying;

    /// <summary>The upper bound is exclusive.</summary>
    int Between(int min, int max) => max > min ? rnd.Next(min, max) : min;
}
