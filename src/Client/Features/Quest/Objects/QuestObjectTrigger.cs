/*
 * Turns the player's contact with a quest object into a request to the server, and shows progress
 * through effects, a guide and an animator. Initialize has to run first: it stores the object's
 * data and adds the areas that its type needs. HandlePlayerEnter and HandlePlayerExit then pick
 * the action by the collider that was crossed. Taps, finished captures and steps all end in
 * HandleMark, which lets one request run at a time, and Complete sets Mark when the answer
 * arrives.
 */
using static Orvane.QuestObjectType;

namespace Orvane;

/// <summary>Something on the map that a quest has the player tap, capture, step on or use an item at.</summary>
public sealed class QuestObjectTrigger : Component
{
    const float Tile = Terrain2D.TileSize, StopRange = 2 * Tile, NearRange = 6 * Tile, EndEffectSeconds = 3;

    static readonly AnimatorKey NoneKey = "None", MarkKey = "Mark";

    /// <summary>Replaces the sprite's height where the guide is placed and the object sorted; below 1 it is not used.</summary>
    public int _newHeight = -1;

    readonly SpriteRenderer? sprite = null;
    readonly Animator? animator = null;

    /// <summary>The object's own area, and the one in which its guide shows.</summary>
    BoxCollider? collider2D, collider2D_near;

    long _questID;
    QuestObject _resObject = null!;
    /// <summary>
    /// Initialize adds this area for the clicked and captured types; elsewhere it stays null unless
    /// CreateColliderStopRange is called, and Rearm skips null.
    /// </summary>
    BoxCollider? _collider2D_StopRange;
    SceneObject? _objCommonEffect, _objCaptureDoingEffect, _objGuide;
    CaptureGauge? capture;
    /// <summary>
    /// True while a request is under way, so that a second tap or step sends nothing. Both the
    /// answer and a failure clear it.
    /// </summary>
    bool _waitTouched;

    /// <summary>The server has counted it.</summary>
    public bool Mark
    {
        get;
        set
        {
            field = value;
            animator?.Set(NoneKey, !value);
            animator?.Set(MarkKey, value);
            if (!value)
                return;
            // The value is already stored here, so a later ShowGuide(true) is refused as well.
            // Setting false returns before this and leaves guide and effects as they are.
            ShowGuide(false);
            ShowEffects(isIdle: false, isCapturing: false);
        }
    }

    static NavigationManager Navigation => NavigationManager.Get();

    /// <summary>
    /// Stepping into an AREA_USEITEM area arrives as TOUCHED, which has no pair with that type, so
    /// only USEITEM can mark it.
    /// </summary>
    public static bool IsTypeMark(int handleType, int objectType) => (handleType, objectType) is
        (HandleMarkType.CLICKED, CLICKED) or (HandleMarkType.CAPTURE, CAPTURE)
        or (HandleMarkType.TOUCHED, AREA_POINT or AREA_POINT_SEQUENCE) or (HandleMarkType.USEITEM, AREA_USEITEM);

    /// <param name="isNormal">The effect that loops; otherwise the one that plays when the object is marked.</param>
    public static Template? GetCommonEffect(int objType, bool isNormal)
    {
        var shared = GlobalData.Get();
        return objType switch
        {
            CAPTURE => isNormal ? shared.fxQuestObjCapture : shared.fxQuestObjCapture_End,
            AREA_POINT => isNormal ? shared.fxQuestObjAreaPoint : shared.fxQuestObjAreaPoint_End,
            AREA_POINT_SEQUENCE => isNormal ? shared.fxQuestObjAreaPointSequence : shared.fxQuestObjAreaPointSequence_End,
            AREA_USEITEM => isNormal ? shared.fxQuestObjAreaUseItem : shared.fxQuestObjAreaUseItem_End,
            _ => null,
        };
    }

    public void Initialize(QuestObject obj, long questID, Vector2 pos, bool isMarked)
    {
        _questID = questID;
        _resObject = obj;
        Object.Position2D = pos;
        // With _newHeight at 40 the object sorts as if 20 below its position and the guide sits 20
        // above it. At -1 the sprite's height counts, or one tile if there is no sprite.
        float height = _newHeight >= 1 ? _newHeight : sprite?.Sprite?.Size.Y ?? Tile;
        sprite?.SortingLayer = SortingLayer.Default;
        sprite?.SortingOrder = Terrain2D.SortingOrderAt(pos.Y - height / 2);
        collider2D ??= Get<BoxCollider>() ?? AddArea(Tile);

        // Created only once, like the areas, so that a repeated Initialize does not stack children
        // on the object.
        _objCommonEffect ??= GetCommonEffect(obj.type, isNormal: true)?.Create(Object);
        if (obj.type == AREA_USEITEM)
            _objCommonEffect?.Get<Label>("Use_Text")?.Text = "UseQuestItem".L(ItemRule.GetName(obj.itemIDs.FirstOrDefault()));
        else if (obj.type == AREA_POINT_SEQUENCE)
            _objCommonEffect?.Get<Label>("Text")?.Text = ValueGrammar.Print(obj.sequenceIdx);
        else if (obj.type == CLICKED)
            AddGuide(height);
        else if (obj.type == CAPTURE)
            AddCapture();
        // Comes last because the setter hides the guide and effects, which must exist by then for
        // an object that is already marked.
        Mark = isMarked;
    }

    public void ShowGuide(bool show) => _objGuide?.SetActive(show && !Mark);

    /// <summary>
    /// For an item-use area, param1 has to be one of the listed item ids; other types accept any
    /// value.
    /// </summary>
    public bool CheckCanMark(long param1) => _resObject.type != AREA_USEITEM || _resObject.itemIDs.Contains(param1);

    public void CreateColliderStopRange() => _collider2D_StopRange ??= AddArea(StopRange);

    /// <summary>The guide keeps its size on the screen, whatever the zoom.</summary>
    public void Refresh() => _objGuide?.LocalScale =
        new Vector2(Math.Min(GameData.PLAYER.GAMESETTING_ZOOM_MAX, GameSettingsWithPlayer.Get().realZoom));

    public void StartCpature()
    {
        if (capture == null)
            return;
        ShowEffects(isIdle: false, isCapturing: true);
        // A perToSec of 25 passes 4 to the gauge, and 50 passes 2: the higher the rate, the
        // shorter the capture.
        capture.Start(100f / _resObject.perToSec, () => EndCapture(isDone: true));
    }

    public void EndCapture(bool isDone)
    {
        // The gauge must still report itself as running when it calls back, or a finished capture
        // would be dropped here. The same test makes leaving the area harmless when no capture
        // runs.
        if (Mark || capture is not { IsRunning: true })
            return;
        capture.End(isDone);
        ShowEffects(isIdle: !isDone, isCapturing: false);
        if (isDone)
            HandleMark(HandleMarkType.CAPTURE, 0);
    }

    /// <summary>Asks the server to count the object.</summary>
    /// <param name="type">A <see cref="HandleMarkType"/>; one that does not fit the object does nothing.</param>
    public void HandleMark(int type, long param)
    {
        // A missing player unit fails the last pattern just as a dead one does, so neither sends a
        // request.
        if (Mark || _waitTouched || !IsTypeMark(type, _resObject.type) || MyPlayerUnit.Get() is not { gs_tunit.dead: false })
            return;

        Shell.PlaySE("button_2");
        _waitTouched = true;
        this.Ask(new QuestObject_Touched { quest_id = _questID, object_id = _resObject.id, param = param }, _ => Complete(),
            AskOptions.NoOverlay, onFailed: () =>
            {
                _waitTouched = false;
                // A finished capture has already hidden both effects, so the idle one is brought
                // back to show that the object is still open.
                ShowEffects(isIdle: true, isCapturing: false);
            });
    }

    public void ResetCollider()
    {
        ShowGuide(false);
        Rearm(collider2D_near);
        // The running capture is ended before its area is rearmed, so that entering again starts
        // the gauge afresh.
        EndCapture(isDone: false);
        Rearm(capture?.area);
    }

    public void ResetStopRangeCollider() => Rearm(_collider2D_StopRange);

    public void ResetUseItemCollider()
    {
        if (_resObject.type == AREA_USEITEM)
            Rearm(collider2D);
    }

    /// <summary>The walk that a quest leads ends before the object, not in it.</summary>
    public void MyPlayerTriggerStopRange()
    {
        // Only the object that the current navigation leads to may stop the walk; passing another
        // quest's object leaves the movement alone.
        if (Navigation.GetTargetQuest()?.data_id != _questID || !Navigation.IsTargetQuestObject(Object))
            return;
        Navigation.PauseFindQuestObject(Object);
        MyPlayerUnitManager.StopMoveTo();
    }

    public void HandlePlayerEnter(Collider collider)
    {
        if (collider == _collider2D_StopRange)
            MyPlayerTriggerStopRange();
        else if (collider == collider2D_near)
            ShowGuide(true);
        else if (collider == capture?.area)
            StartCpature();
        else if (collider == collider2D)
            StepOn();
    }

    public void HandlePlayerExit(Collider collider)
    {
        if (collider == collider2D_near)
            ShowGuide(false);
        else if (collider == capture?.area)
            EndCapture(isDone: false);
        else if (collider == collider2D)
            StepOff();
    }

    /// <param name="point">In the world.</param>
    /// <returns>Whether the tap was meant for this object.</returns>
    public bool HandleClickedByScreenPosition(Vector2 point)
    {
        // The guide's own collider counts only while the guide is shown, so a hidden guide takes
        // no taps.
        if (collider2D?.Contains(point) != true
            && !(_objGuide is { ActiveSelf: true } guide && guide.Get<BoxCollider>()?.Contains(point) == true))
            return false;
        // The tap counts as taken even if HandleMark refuses it, for instance on a marked object,
        // and CheckQuestObjectTouch then asks no further triggers.
        HandleMark(HandleMarkType.CLICKED, 0);
        return true;
    }

    BoxCollider AddArea(float size) => new SceneObject("Area", Object) { Layer = Scene_Game.layerTerrainTrigger }
        .Add(new BoxCollider { Size = new(size), IsTrigger = true });

    void AddGuide(float height)
    {
        CreateColliderStopRange();
        collider2D_near ??= AddArea(NearRange);
        // Starts hidden, and appears when the player enters the near area, which is six tiles
        // wide.
        _objGuide ??= GlobalData.Get().prefQuestObjectGuide?.Create(Object, active: false);
        _objGuide?.LocalPosition = new Vector3(0, height / 2, 0);
        Refresh();
    }

    void AddCapture()
    {
        CreateColliderStopRange();
        capture ??= GlobalData.Get().prefQuestObjCaptureUI?.Create<CaptureGauge>(Object);
        _objCaptureDoingEffect ??= GlobalData.Get().fxQuestObjCapture_Current?.Create(Object, active: false);
    }

    void ShowEffects(bool isIdle, bool isCapturing)
    {
        _objCommonEffect?.SetActive(isIdle);
        _objCaptureDoingEffect?.SetActive(isCapturing);
    }

    void StepOn()
    {
        MyPlayerUnit.Get()?.touchedQuestObjectTrigger = this;
        // The list pattern needs at least one item id and offers the first; an empty list shows no
        // tooltip.
        if (_resObject is { type: AREA_USEITEM, itemIDs: [var itemID, ..] } && !Shell.IsBlockControl)
            Panel_ToolTip.Get()?.ShowUse(itemID);
        // Takes effect for the two area-point types only; for the others IsTypeMark rejects it.
        HandleMark(HandleMarkType.TOUCHED, 0);
    }

    void StepOff()
    {
        // If areas overlap, the player may have entered another trigger before leaving this one,
        // and that newer reference must survive.
        if (MyPlayerUnit.Get() is { } me && me.touchedQuestObjectTrigger == this)
            me.touchedQuestObjectTrigger = null;
        if (_resObject.type == AREA_USEITEM && !Mark)
            Panel_ToolTip.Get()?.HideAll();
    }

    void Complete()
    {
        _waitTouched = false;
        // Set before the navigation restarts, so that GetQuestObjectsByQuestID no longer lists
        // this object by then.
        Mark = true;

        // The item may have been used from a quick slot, and leaves its offer behind.
        if (MyPlayerUnit.Get()?.touchedQuestObjectTrigger == this && Panel_ToolTip.Get() is { tooltip_use.IsActive: true } offer)
            offer.HideAll();
        Navigation.ClearTargetQuestObject();
        Scene_Game.Get()?.PlayFX(GetCommonEffect(_resObject.type, isNormal: false), null, Object.Position2D, EndEffectSeconds);
        Navigation.StartNavigationToQuest();
    }

    /// <summary>A unit that stands in the area enters it again.</summary>
    void Rearm(Collider? area)
    {
        if (area == null)
            return;
        // Enabling is put off through WaitForFrame, since switching off and on in one go could
        // pass unnoticed by the collision check.
        area.Enabled = false;
        this.WaitForFrame(() => area.Enabled = true);
    }

    /// <summary>The ways in which a mark is attempted.</summary>
    public static class HandleMarkType
    {
        public const int CLICKED = 1, CAPTURE = 2, TOUCHED = 3, USEITEM = 4;
    }
}
