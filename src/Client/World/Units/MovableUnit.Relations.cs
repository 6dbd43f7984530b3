namespace Orvane;

// How the unit stands to others, to its pets and to the screen.
public partial class MovableUnit
{
    /// <summary>The opponent of a duel in the field.</summary>
    public long arenaTargetID = Constants.FIELD_PVP_TARGET_NONE;

    public bool isOutOfScreen;

    /// <summary>Whether <see cref="isOutOfScreen"/> has been worked out since the unit was bound.</summary>
    public bool checkedOutOfScreen;

    public bool IsAccompanying { get; set; }

    public bool IsTransforming { get; set; }

    public bool IsRiding { get; set; }

    /// <summary>Somebody to talk to, who is there for this player.</summary>
    internal bool IsPersonInSight => _tunit?.type == UnitType.NPC || (_tunit?.type == UnitType.QUEST_NPC && gs_visible);

    public bool CanAttackTo(MovableUnit? to) => UnitRule.CanAttackTo(this, to);

    public bool IsFriendlyWith(MovableUnit? target, bool includeNPC) => UnitRule.IsFriendlyWith(this, target, includeNPC);

    /// <summary>Whether players may fight this unit here, for whatever reason.</summary>
    public bool IsAllPVP() => Scene_Game.Get() is { } scene && Room.Get() is { } room
        && (scene.IsPVP() || scene.IsPVPClanTeam() || scene.IsPVPPartyTeam() || IsFieldPVP() || Room.Mode.IsArena(room.mode));

    public bool IsFieldPVP() => arenaTargetID >= 0;

    public bool IsFieldPVPTarget(long targetID) => targetID == arenaTargetID;

    public void SetFieldPVPTarget(long targetID) => arenaTargetID = targetID;

    public void ClearFieldPVPTarget() => arenaTargetID = Constants.FIELD_PVP_TARGET_NONE;

    /// <summary>Missing units first, then the nearest.</summary>
    public int CompareUnitsByDistanceFromMe(MovableUnit? a, MovableUnit? b) =>
        SquaredDistanceTo(a).CompareTo(SquaredDistanceTo(b));

    public void UpdatePetSpawnState()
    {
        IsAccompanying = KindOf(_tunit?.pet1) == ItemPetType.PET;
        IsTransforming = KindOf(_tunit?.pet2) == ItemPetType.TRANSFORM;
        IsRiding = KindOf(_tunit?.pet2) == ItemPetType.RIDE;
        SetCollider(isRiding: false);

        static ItemPetType? KindOf(TPet? pet) => pet.GetData() is { type: ResourceItemType.PET } item ? item.petType : null;
    }

    public bool IsOutOfScreen(Rect viewportRect) => !viewportRect.Contains(Object.Position2D);

    /// <summary>Beyond the world camera's view and its margin.</summary>
    public bool IsOutOfScreen() => Scene_Game.Get()?.WorldCamera is not { } camera
        || IsOutOfScreen(camera.ViewRect.Grow(new Vector2(Constants.OUT_OF_SCREEN_PADDING)));

    /// <returns>Whether the unit has come into the rectangle or left it.</returns>
    public virtual bool CheckOutOfScreen(Rect viewportRect)
    {
        if (!Object.ActiveInTree || gs_resUnit == null)
            return false;

        bool isOut = IsOutOfScreen(viewportRect);
        if (checkedOutOfScreen && isOut == isOutOfScreen)
            return false;
        isOutOfScreen = isOut;
        checkedOutOfScreen = true;
        SetEnableUnitSkin(!isOut);
        return true;
    }

    float SquaredDistanceTo(MovableUnit? unit) => unit.Exists() ? Vector2.DistanceSquared(gs_position, unit.gs_position) : -1;
}
