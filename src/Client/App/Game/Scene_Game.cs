namespace Orvane;

/// <summary>
/// The scene in which the game is played. One file per topic, each with its own fields and its own handlers; this one makes the
/// world, and says what a frame consists of.
/// </summary>
public sealed partial class Scene_Game : Scene_Base
{
    public static readonly Layer layerTerrain = Layer.Named("Terrain");
    public static readonly Layer layerTerrainTrigger = Layer.Named("Terrain_Trigger");
    public static readonly Layer layerUnit = Layer.Named("Unit");
    public static readonly Layer layerEnemy = Layer.Named("Enemy");
    public static readonly Layer layerNPC = Layer.Named("NPC");
    public static readonly Layer layerItemTile = Layer.Named("ItemTile");
    public static readonly Layer layerDropItem = Layer.Named("DropItem");
    public static readonly Layer layerSkill = Layer.Named("Skill");

    /// <summary>Gathers the player model's changes, which go out as one event in the next frame.</summary>
    public readonly DispatchEventMergedManager dispatchEventMergedManager = new(Shell);

    public readonly Panel_UnitUI panel_UnitUI = null!;
    public readonly DpadController dpadController = null!;
    public readonly DpadController dpadR = null!;

    public Terrain2D terrain { get; private set; } = null!;

    public CameraManager cameraManager { get; private set; } = null!;

    public FollowCamera followCamera { get; private set; } = null!;

    public Camera? WorldCamera { get; private set; }

    public UnitObjectPooling unitObjectPooling { get; private set; } = null!;

    /// <summary>The parent of all that skills put on the map.</summary>
    public SceneObject trans_SkillObjects { get; private set; } = null!;

    public UIRect rtCanvas => Rect;

    // Not built yet: the pad.
    public Vector2 gs_controllerDir => Vector2.Zero;

    // Not built yet: housing.
    public bool gs_isEditing { get => false; set { } }

    /// <summary>Null in every other scene.</summary>
    public static Scene_Game? Get() => Shell.scene as Scene_Game;

    // Not built yet: all below.
    public static bool skipCutScene { get; set; }

    public void CheckChangeRunningCutScene(TRoom? troom) { }

    public void RefreshCameraVisible() { }

    public void RefreshDayNight() { }

    public void RefreshAllUnitNightGlowAndLight() { }

    public Rect GetRectForOutOfScreen() => default;

    public void CheckUnitOutOfScreen(MovableUnit? unit, Rect viewportRect) { }

    public Vector2? BoxCast(Vector2 origin, Vector2 size, Vector2 dir, float dist, LayerMask layerMask, bool withObjectCollider) => null;

    public bool IsCollideWith(Vector2 pos, int layerMask) => false;

    public void SetChangeServer(bool change, Action? onCompleted) { }

    public void UpdateTUnit(TUnit? tunit, bool fixPostion, bool IsHandleEvent, bool UseDelay) { }

    public bool IsVisibleState(TUnit unit) => unit.questID < 1;

    public bool IsEmptyWaitingPackets(long unitId) => true;

    public void HandleWaitingPackets(long unitId) { }

    public bool IsPVP() => false;

    public bool IsPVPClanTeam() => false;

    public bool IsPVPPartyTeam() => false;
}
