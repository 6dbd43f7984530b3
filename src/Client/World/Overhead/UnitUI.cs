namespace Orvane;

/// <summary>What follows a unit over its head: names, gauges, icons and marks.</summary>
public partial class UnitUI : Component
{
    /// <summary>Drawn after the night has darkened the world, so that names stay readable.</summary>
    public static readonly Layer OverheadLayer = Layer.Named("Overhead");

    /// <summary>World units to a point of the display, where that is large enough to read.</summary>
    const float NaturalScale = 0.7f;

    /// <summary>Between names side by side, and from one line to the next, in points.</summary>
    const float NameGap = 4, NameLine = 14;

    const float MinPixelsPerPoint = 1.3f, PlainDpi = 96;

    /// <summary>Where the display of an invisible unit waits.</summary>
    static readonly Vector2 Nowhere = new(-100_000);

    readonly SceneObject trStats = null!, iconQuestTarget = null!, iconAutoMoving = null!, iconAutoAttacking = null!;
    readonly WorldCanvas canvas = null!;
    readonly Panel imgPickBg = null!;
    readonly Label txtPickNumber = null!;
    readonly SpriteRenderer rendererAura = null!;

    /// <summary>By the skill's id: whether its selector marks the unit.</summary>
    readonly Dictionary<int, bool> pickFlags = [];

    MovableUnit? unit;

    /// <summary>Units are reused, so the id is that of the time of binding.</summary>
    long unitID = -1;

    /// <summary>The words grow with the world, but do not shrink with it in a small window or a wide view.</summary>
    public static float ReadableScale
    {
        get
        {
            if (CameraManager.Get()?.followCamera is not { orthoHeight: > 0 and var unitsInView })
                return NaturalScale;
            var window = Stage.Current.Window;
            float minPixels = Math.Max(MinPixelsPerPoint * window.Dpi / PlainDpi, Canvas.ScaleFor(window.Size));
            return Math.Max(NaturalScale, minPixels * unitsInView / window.Size.Y);
        }
    }

    public virtual bool IsAblePools() => true;

    public bool IsInFrame() => unit.Exists();

    public long GetUnitID() => unitID;

    public string GetUnitName() => unit?.gs_tunit?.name ?? "NULL";

    public Vector2 GetUnitPosition() => unit.OrNull()?.gs_position ?? Vector2.Zero;

    public void SetInfo(MovableUnit unit)
    {
        if (this.unit != unit)
            Release();
        this.unit = unit;
        unitID = unit.gs_id;
        SetActive(true);
        Follow();
    }

    /// <summary>Empties and hides every element.</summary>
    public void Init()
    {
        SetStatUIActive(unit is null or { IsInPhoto: true, HasAppeared: true });
        ClearPick();
        RefreshAutoAttackIcon(false);
        RefreshAutoMovingIcon(false);
        ClearIconQuestTarget();
        ClearEmoticon();
        ClearNames();
        ClearGauges();
        ClearDamage();
        SetAura(0, active: false);
    }

    public void Clear()
    {
        Release();
        Init();
    }

    public void SetStatUIPosition(Vector2 position) => trStats.Rect.AnchoredPosition = position;

    public bool GetStatUIActive() => trStats.ActiveSelf;

    public void SetStatUIActive(bool active) => trStats.SetActive(active);

    public void RefreshAutoAttackIcon(bool isOn) => iconAutoAttacking.SetActive(isOn);

    public void RefreshAutoMovingIcon(bool isOn) => iconAutoMoving.SetActive(isOn);

    public void ShowIconQuestTarget(Template? template)
    {
        ClearIconQuestTarget();
        if (template == null)
            return;
        iconQuestTarget.SetActive(true);
        var icon = TemplatePool.Shared.Take(template, iconQuestTarget);
        icon.LocalPosition = Vector3.Zero;
        icon.SetLayerDeep(Object.Layer);
    }

    public void ClearIconQuestTarget()
    {
        iconQuestTarget.PoolDestroyAllChildren();
        iconQuestTarget.SetActive(false);
    }

    public void ShowPick(int skillID, int number, bool canPick, Color color)
    {
        pickFlags[skillID] = true;
        RefreshPick();
        imgPickBg.Color = color;
        txtPickNumber.Text = NotationRule.NumberNotation(number);
        imgPickBg.Alpha = txtPickNumber.Alpha = canPick ? 1 : 0.5f;
    }

    public void HidePick(int skillID)
    {
        pickFlags[skillID] = false;
        RefreshPick();
    }

    public void RemovePickFlag(int skillID)
    {
        pickFlags.Remove(skillID);
        RefreshPick();
    }

    public void ClearPick()
    {
        pickFlags.Clear();
        RefreshPick();
    }

    public void RefreshPick() => imgPickBg.SetActive(pickFlags.ContainsValue(true));

    public void SetAura(int grade, bool active)
    {
        UnitStarter.ShowMark(rendererAura, "mark_aura.png", active);
        rendererAura.Color = GlobalData.Get().GetColorAura(grade);
    }

    protected override void OnCreated()
    {
        Object.SetLayerDeep(OverheadLayer);
        rendererAura.Object.Layer = Scene_Game.layerUnit;
    }

    // Late, because units are moved by tweens too.
    protected override void OnLateFrame()
    {
        Follow();
        KeepReadable();
        RelayoutSayTyping();
    }

    void KeepReadable()
    {
        float scale = ReadableScale;
        if (scale == trStats.LocalScale.X)
            return;
        trStats.LocalScale = new Vector2(scale);
        unit.OrNull()?.RelayoutHP();
    }

    void Follow()
    {
        var shown = unit is { IsDestroyed: false, transparency: not 0 } ? unit : null;
        Object.Position2D = shown?.gs_position ?? Nowhere;

        // In a crowd the names overlap as their bearers do.
        canvas.SortingOrder = shown?.LineOrder ?? 0;
        canvas.Object.LocalPosition = new Vector3(0, HeightBelow(shown), 0);
        rendererAura.SortingOrder = canvas.SortingOrder - 1;
    }

    /// <summary>Names that would cover the player's own find their place above them.</summary>
    float HeightBelow(MovableUnit? shown)
    {
        if (shown is not { isLocalPlayer: false, gs_tunit.type: UnitType.PLAYER or UnitType.NPC or UnitType.QUEST_NPC }
            || MyPlayerUnit.Get() is not { gs_s.unitUI: { } own } me)
            return 0;
        float scale = own.trStats.LocalScale.X;
        var aside = me.gs_position - shown.gs_position;
        var points = Vector2.Abs(aside) / scale;
        bool wouldCover = points.Y < NameLine && points.X < (NamesWidth + own.NamesWidth) / 2 + NameGap;
        return wouldCover ? aside.Y + own.trStats.Rect.Size.Y * scale : 0;
    }

    void Release()
    {
        ClearSpeech();
        if (unit.Exists() && unit.gs_s.unitUI == this)
        {
            unit.checkedOutOfScreen = false;
            unit.gs_s.InitUnitUI(null);
        }

        unit = null;
        unitID = -1;
    }
}
