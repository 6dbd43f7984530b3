namespace Orvane;

/// <summary>
/// The scene in which the game is played. One file per topic, each with its own fields and its own handlers; this one has the
/// parts of the world, and says what a start and a frame consist of.
/// </summary>
public sealed partial class Scene_Game : Scene_Base
{
    public static readonly Layer layerTerrain = Terrain2D.SolidLayer;
    public static readonly Layer layerTerrainTrigger = Terrain2D.TriggerLayer;
    public static readonly Layer layerUnit = Layer.Named("Unit");
    public static readonly Layer layerEnemy = Layer.Named("Enemy");
    public static readonly Layer layerNPC = Layer.Named("NPC");
    public static readonly Layer layerItemTile = Layer.Named("ItemTile");
    public static readonly Layer layerDropItem = Layer.Named("DropItem");
    public static readonly Layer layerSkill = Layer.Named("Skill");

    public readonly Terrain2D terrain = null!;
    public readonly CameraManager cameraManager = null!;
    public readonly UnitObjectPooling unitObjectPooling = null!;
    public readonly Panel_UnitUI panel_UnitUI = null!;

    /// <summary>The parent of all that skills put on the map.</summary>
    public readonly SceneObject trans_SkillObjects = null!;

    /// <summary>Gathers the player model's changes, which go out as one event in the next frame.</summary>
    public readonly DispatchEventMergedManager dispatchEventMergedManager = new(Shell);

    const int LandscapeBanners = 7;
    const int PortraitBanners = 8;

    double nextSecondAt;

    static MyPlayerUnit? MyUnit => MyPlayerUnit.Get();

    /// <summary>Null in every other scene.</summary>
    public static Scene_Game? Get() => Shell.scene as Scene_Game;

    /// <summary>Reads the player and the room into the HUD again.</summary>
    public override void Refresh()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        if (MyUnit is { } me)
            followCamera.target = gs_isEditing ? null : me.Object;
        RefreshHud(player);
        Shell.DispatchEvent(GameEventType.GAME_SCENE_REFRESHED);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        WorldClient.Get().UnitMoves.AddListener(this);
        PlatformManager.Get().ShowBanner(LandscapeBanners, PortraitBanners, null, null);
        GameSettingsWithPlayer.Get().Init();
        unitObjectPooling.Init(UnitTemplate);
        SetUpPads();
        followCamera.viewport = freeView;
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        if (gatheringPackets || MyPlayer.Get() == null)
            return;
        RefreshCameraVisible();
        Shell.SendGetFriends(null);
        Shell.RequestBlockList();
        RefreshExchangeBargainSale();
        StartHud();
    }

    // Before the unit's own step, so that it moves in the very frame that brings the key.
    protected override void OnFixedStep() => dpadController.DOUpdate();

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Time.Unscaled > nextSecondAt)
        {
            nextSecondAt = Time.Unscaled + 1;
            CheckAllUnitOutOfScreen();
            UpdateExchangeBargainSaleNotice();
            RestWeatherCamera();
        }
        CheckUnitsIfViewHasMoved();
        OpenChatOnEnter();
        dispatchEventMergedManager.CallsDispatchEvent();
        dpadR.DOUpdate();
        dpadController.DOUpdate();
        HandleDpadR();
        UpdateScreenSaver();
    }

    protected override void OnDestroyed()
    {
        WorldClient.Get().UnitMoves.RemoveListener(this);
        SoundRain(false, fadeSeconds: 0);
        if (toggleScreenSaver)
            RestoreSoundAndFrameRate();
        base.OnDestroyed();
        UnloadSkillResources();
    }

    [OnEvent(GameEventType.MY_ROOM_UPDATED, GameEventType.MY_ROOM_STATE_CHANGED)]
    void FollowRoom() => Refresh();
}
