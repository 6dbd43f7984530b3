/*
 * Shows the player's registered pets as thumbs, one slot per pet type, and runs their shared
 * cool-down. Refresh rebuilds the thumbs and then folds them into one when a portrait screen has
 * several. PlayCoolWaiting starts the countdown, which OnLateFrame carries on and ends with a
 * Refresh. A press either unfolds the thumbs or toggles the pet, depending on whether they are
 * folded.
 */
namespace Orvane;

/// <summary>The three registered pets on the HUD, each with its energy. A click summons or dismisses one.</summary>
public sealed class Panel_RegisteredPets : EventBehaviour
{
    /// <summary>Seconds between two drawings of the cool-down.</summary>
    const float GAP = 0.05f;

    public readonly Thumb petThumb = null!, rideThumb = null!, transformThumb = null!;

    readonly SceneObject objMore = null!;

    /// <summary>By <see cref="ItemPetType"/>.</summary>
    Thumb[] _objs = [];

    /// <summary>
    /// _updateTime is the time since the last drawing, _remainTime the seconds left of the
    /// cool-down.
    /// </summary>
    float _updateTime, _remainTime;
    bool _playingCooling;

    /// <summary>In portrait, after a press on the one pet that stands for all.</summary>
    bool isUnfolded;

    static int CoolSeconds => GameData.PET?.SPAWN_COOL_TIME ?? 0;

    public static Panel_RegisteredPets? Get() => Scene_Game.FindPanel<Panel_RegisteredPets>();

    [OnEvent(GameEventType.MY_REGISTERED_PETS_UPDATED, GameEventType.SCREEN_ORIENTATION_CHANGED)]
    public override void Refresh()
    {
        foreach (var (slot, thumb) in _objs.Index())
        {
            thumb.InitClear().RefreshEmpty();
            var pet = MyPlayer.Get()?.gs_registeredPets[slot];
            // A thumb stays hidden when its slot is empty or holds a pet of another type.
            if (thumb.SetActiveReturn(pet?.ResPet.petType == (ItemPetType)slot))
            {
                thumb.RefreshItem(pet!.ResPet).SetPetSpawn(pet.IsSpawned).SetUpdate_Gauge(pet.GetSummonEnergyRatio)
                    .SetOnClick(_ => Press(pet));
            }
        }
        // Has to follow the loop, because Fold counts the thumbs that are active.
        Fold();
    }

    public void PlayCoolWaiting()
    {
        _updateTime = 0;
        _playingCooling = true;
        _remainTime = CoolSeconds;
        // Drawn at once, so the wait shows before the first GAP has passed.
        DrawCooling();
    }

    protected override void OnCreated()
    {
        // The index doubles as ItemPetType and as the slot in gs_registeredPets, so this order
        // must match both.
        _objs = [petThumb, rideThumb, transformThumb];
        Array.ForEach(_objs, static thumb => thumb.SetFlag(Thumb.FlagType.QUICK_SLOT));
        base.OnCreated();
    }

    protected override void OnLateFrame()
    {
        // The condition itself adds up the frame time. With frames of 0.016 s, the fourth reaches
        // 0.064 and draws.
        if (!_playingCooling || CoolSeconds <= 0 || (_updateTime += Time.Delta) < GAP)
            return;
        // Takes off the time that really passed, 0.064 and not GAP, so the countdown does not lag
        // behind.
        _remainTime -= _updateTime;
        _updateTime = 0;
        _playingCooling = _remainTime > 0;
        DrawCooling();
        if (!_playingCooling)
            Refresh();
    }

    /// <summary>Where there is room for one only, it is the one that is out.</summary>
    void Fold()
    {
        var shown = Array.FindAll(_objs, static thumb => thumb.Object.ActiveSelf);
        // Folding needs at least two visible thumbs, a portrait screen and no unfolding press
        // before.
        bool isFolded = shown.Length > 1 && !SuperLayoutElement.landscape && !isUnfolded;
        objMore.SetActive(isFolded);
        if (!isFolded)
            return;
        // FindIndex gives -1 when no visible pet is out. That becomes 0, and the IsOut test below
        // then falls back to the first visible thumb.
        int first = Math.Max(0, Array.FindIndex(_objs, thumb => thumb.Object.ActiveSelf && IsOut(Array.IndexOf(_objs, thumb))));
        foreach (var thumb in shown)
            thumb.SetActive(thumb == (IsOut(first) ? _objs[first] : shown[0]));
    }

    void Press(MyPet pet)
    {
        // Read before Refresh, which folds again and changes objMore. The first press on a folded
        // panel only unfolds it; the next one toggles its pet and folds the panel back.
        bool unfolds = objMore.ActiveSelf;
        isUnfolded = unfolds;
        if (unfolds)
            Shell.PlayClick();
        else
            Toggle(pet);
        Refresh();
    }

    static bool IsOut(int slot) => MyPlayer.Get()?.gs_registeredPets[slot]?.IsSpawned == true;

    static void Toggle(MyPet pet)
    {
        Shell.PlayClick();
        // The reply handler runs for any status: it passes it to SayIfCooling and then sends the
        // event.
        MyPlayer.Get()?.pet.ToggleSpawnPet(pet.PetID, status =>
        {
            PetTexts.SayIfCooling(pet, status);
            Shell.DispatchEvent(GameEventType.TOUCH_PET_SPAWN);
        });
    }

    // The server dismisses pets too, and an expired one can be deleted.
    [OnEvent(GameEventType.MY_PET_UPDATED)]
    void FollowPets()
    {
        foreach (var (slot, thumb) in _objs.Index())
        {
            // Only the summoned mark is updated here; a slot that has lost its pet is hidden.
            if (MyPlayer.Get()?.gs_registeredPets[slot] is { } pet)
                thumb.SetPetSpawn(pet.IsSpawned);
            else
                thumb.SetActive(false);
        }
    }

    void DrawCooling()
    {
        // All thumbs get the same countdown, whichever pet started it.
        foreach (var thumb in _objs)
            thumb.UpdateCoolWaiting(CoolSeconds, _remainTime);
    }
}
