namespace Orvane;

/// <summary>A unit on the map: a player, a monster, a pet or a person to talk to.</summary>
/// <remarks>The pool hands it out, its first record binds it, and <see cref="DestroyUnit"/> sends it back.</remarks>
public partial class MovableUnit : Component
{
    /// <summary>How far a mount lifts its rider's head, beyond the mount's own offset.</summary>
    const int RidingLift = 14;

    public bool isLocalPlayer;

    /// <summary>A still picture stands in for the body.</summary>
    public bool isPreview;

    /// <summary>The body's opacity; at 0 or less the unit is not seen at all.</summary>
    public float transparency = 1;

    protected Scene_Game? _scene;

    /// <summary>Whether the present death has been handled.</summary>
    protected bool _checkDead;

    /// <summary>Whether the clothes of the present record are on.</summary>
    protected bool _checkUpdateClothes;

    TUnit? _tunit;
    UnitStarter? m_s;
    InstrumentPlayer? _instrument;
    bool _visible = true;

    public TUnit? gs_tunit
    {
        get => _tunit;
        set
        {
            _tunit = value;
            Shell.DispatchEvent(GameEventType.TUNIT_UPDATED, value);
        }
    }

    /// <summary>The record that the scene's last update replaced.</summary>
    public TUnit? gs_old_tunit { get; set; }

    /// <summary>The record of the body that the unit wears; none until the skin has been refreshed.</summary>
    public ResourceUnit? gs_resUnit { get; set; }

    public TItem? gs_selectedItem { get; set; }

    public UnitSkin? gs_ridePetSkin { get; set; }

    public float gs_petOffsetY => gs_ridePetSkin?.petOffsetY ?? 0;

    public UnitStarter gs_s { get => m_s ??= Get<UnitStarter>()!; set => m_s = value; }

    public bool IsPreview => isPreview;

    public long gs_id => _tunit?.id ?? 0;

    public Vector2 gs_position { get => Object.Position2D; set => Object.Position = value.WithZ(); }

    /// <summary>Whether the player's quests let the unit be seen. The player's own always is.</summary>
    public bool gs_visible
    {
        get => _visible;
        set
        {
            bool wasVisible = _visible;
            _visible = value || isLocalPlayer;
            bool shown = isLocalPlayer || (value && (_tunit == null || IsQuestUnderWay(_tunit)));
            SetActive(shown);
            gs_s.ShowUnitUI(shown);
            if (_visible != wasVisible)
                RefreshMiniMap(null);
        }
    }

    /// <summary>From the feet to the top of the head.</summary>
    public float Height => (gs_resUnit?.height ?? 0) + (IsRiding ? gs_petOffsetY + RidingLift : 0);

    public Rect gs_bounds => GetBoundsFor(gs_position + new Vector2(0, BodySize.Y / 2));

    /// <summary>A box of the body's size, half a tile ahead of it.</summary>
    public Rect gs_frontBounds =>
        gs_bounds.Move(gs_direction * (Vector2.Truncate(BodySize / 2) + new Vector2(Constants.TILE_HALF_SIZE)));

    Vector2 BodySize => gs_resUnit is { } body ? new(body.width, body.height) : Vector2.Zero;

    public Rect GetBoundsFor(Vector2 center) => Engine.Rect.Around(center, BodySize);

    public InstrumentPlayer? GetInstrument(bool createIfNotExist) =>
        _instrument ??= createIfNotExist ? Object.Add<InstrumentPlayer>() : null;

    /// <summary>Makes the unit ready for its first record.</summary>
    public void Init()
    {
        _scene = Scene_Game.Get();
        InitUnitStarter(Get<UnitStarter>()!);
        gs_tunit = null;
        gs_resUnit = null;
        gs_direction = -Vector2.UnitY;
        _showHPForced = false;
        PlaySpriteAnimator("down", AnimatedSprite.Endless);
        SetSpriteAnimatorColor(Color.White);
        castleBattleCapture = null;
        captureColors = null;
        zodiacBattleCapture = null;
        InitPrefabRenderers();
    }

    public void InitUnitStarter(UnitStarter starter)
    {
        m_s = starter;
        starter.Init(this);
        SetWorldCamera(_scene?.WorldCamera);
        SetActiveTouchTrigger(this is MyPlayerUnit);
    }

    /// <summary>Takes a new or changed record from the server.</summary>
    /// <param name="fixPosition">Puts the unit where the record says, at once.</param>
    public virtual void HandleTUnit(TUnit value, bool fixPosition)
    {
        if (!this.Exists())
            return;

        bool isFirst = _tunit == null;
        var record = ToNetwork.GetMergedTUnit(_tunit, value)!;
        gs_tunit = record;
        _checkUpdateClothes = false;
        if (isFirst)
            HandleFirstRecord(record);
        else if (record.dead && !_checkDead)
            HandleDead();
        else if (!record.dead && _checkDead)
            HandleRespawn();

        SetBlockCollider();
        if (fixPosition)
            ClearState(new(record.posX, record.posY), new(record.dirX, record.dirY));
        _UpdateStateAll(record.state);
        UpdatePetSpawnState();
        if (Object.ActiveInTree)
            RefreshSkin(fixPosition, isFirst);
    }

    public virtual void HandleDead()
    {
        ClearPick();
        if (gs_resUnit?.killSound is { Length: > 0 } sound)
            Shell.PlaySE(sound);
        if (_scene?.ContainsAttackedTarget(this) == true)
            MyPlayerUnit.Get()?.RememberKill(this);
        if (!isLocalPlayer)
        {
            _scene?.RemoveAttackedTarget(this);
            castingSkillData = default;
        }
        if (MyPlayerUnitManager.GetPureSelectTarget() == this)
            MyPlayerUnitManager.ClearSelectTarget();
        _checkDead = true;
    }

    public virtual void HandleRespawn()
    {
        SetBlockCollider();
        _checkDead = false;
    }

    public void RefreshVisible()
    {
        if (_tunit is { } record)
            gs_visible = record.type == UnitType.QUEST_NPC ? IsQuestNPCVisible(record) : IsQuestUnderWay(record);
    }

    static bool IsQuestNPCVisible(TUnit record) => MyPlayer.Get()?.quest.IsVisibleQuestNPCByID(record.dataID) == true;

    bool IsQuestUnderWay(TUnit record) => _scene?.IsVisibleState(record) ?? record.questID < 1;

    void HandleFirstRecord(TUnit record)
    {
        AddState(record.state);
        _checkDead = false;
        SetDoingSay(false, ExpressionType.ALL);
        if (isLocalPlayer)
            InitUnitUI();
        else
            _miniMapItem = Panel_MiniMap.Get()?.CreateItem();
        _miniMapItem?.Update(new Vector3(record.posX, record.posY, 0));
    }
}
