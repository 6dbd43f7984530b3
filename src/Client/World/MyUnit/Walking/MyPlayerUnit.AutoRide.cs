/*
 * Adds up the unit's displacement from StartAutoRide on, once per fixed step, and tries to summon
 * the registered mount when the sum reaches 160.
 */
namespace Orvane;

// A walk that turns out long calls the mount.
public sealed partial class MyPlayerUnit
{
    const float WalkBeforeRide = 160;

    AutoRiding _autoRiding;
    Vector2 _lastPos, _moved;

    public enum AutoRiding { READY, START }

    public void StartAutoRide()
    {
        _autoRiding = AutoRiding.START;
        _lastPos = gs_position;
        _moved = Vector2.Zero;
    }

    public void ClearAutoRide() => _autoRiding = AutoRiding.READY;

    void FixedStepAutoRiding()
    {
        if (_autoRiding != AutoRiding.START || Scene_Game.IsAutoOn || HasState(UnitState.ATTACKING))
            return;

        var stride = gs_position - _lastPos;
        // Updated before the leap is tested, so a leap costs only its own step and the next stride
        // starts from the new place.
        _lastPos = gs_position;
        // More than a tile is a leap or a change of map, and no walking.
        if (stride.Length() > Tile)
            return;
        // A sum of vectors, not of lengths: 100 to the right and 100 back make 0.
        _moved += stride;
        if (_moved.Length() < WalkBeforeRide)
            return;

        // Disarmed before the mount is checked, so a refused mount is not tried again until the
        // next StartAutoRide.
        ClearAutoRide();
        if (MyPlayer.Get() is { } player && player.gs_registeredPets[(int)ItemPetType.RIDE] is { } mount
            && gs_tunit is { dead: false } && CheckPetAvailable(mount.PetID, verbose: false) && !mount.IsLowSummonEnergy()
            && !player.IsPetSummoned(ItemPetType.RIDE) && !player.IsPetSummoned(ItemPetType.TRANSFORM))
            player.pet.SpawnPet(mount.ResPet.id, null, spawn: true);
    }
}
