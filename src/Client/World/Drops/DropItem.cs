using static Orvane.GameEventType;

namespace Orvane;

/// <summary>An item on the ground: it bounces, can be picked up after a second, and asks the server for itself. Pooled.</summary>
public sealed class DropItem : EventBehaviour
{
    const float ArmingSeconds = 1, SortingLift = 16;

    /// <summary>After so many seconds without an answer the item may be asked for again.</summary>
    const float AnswerSeconds = 5;

    static readonly Vector3 MarkerPlace = new(0, 32, 0);

    public readonly SpriteRenderer spriteRenderer = null!;

    /// <summary>When the player last reached for it.</summary>
    public double lastGotAt = double.NegativeInfinity;

    /// <summary>Where it lies, or will once it has landed.</summary>
    public Vector2 restingPlace;

    readonly SceneObject rtSpriteRenderer = null!;
    readonly SpriteRenderer shadow = null!;
    readonly SceneObject namePlate = null!;
    readonly Label itemName = null!;
    readonly CircleCollider circleCollider = null!;
    readonly DropItemFX effectGrade = null!;
    SceneObject? objQuestDropItemUI;

    /// <summary>Until then a request for it counts as under way.</summary>
    double awaitedUntil;

    /// <summary>Null once it has been picked up.</summary>
    public TDropItem? tdropItem { get; private set; }

    public DropItemType Type => DropItemTypeExtension.Of(tdropItem?.type ?? 0);

    /// <summary>It lies there and has come to rest.</summary>
    public bool CanBePickedUp => IsActive && tdropItem != null && circleCollider.Enabled;

    bool _isGetting => Time.Now < awaitedUntil;

    public void HandleTDropItem(TDropItem tdropItem)
    {
        ForgetLastUse();
        this.tdropItem = tdropItem;
        Object.Position2D = restingPlace = new Vector2(tdropItem.pos_x, tdropItem.pos_y);
        bool isInOwnHouse = Type == DropItemType.HOUSING && (Room.Get()?.troom.creator_id ?? -1) == MyPlayer.Get()?.gs_id;
        if (tdropItem.item is not { } item || item.GetData() is not { } data || isInOwnHouse)
        {
            Clear();
            return;
        }

        itemName.Text = ItemRule.GetNameByCanTrade(item);
        spriteRenderer.Sprite = SpriteOf(data);
        spriteRenderer.SortingOrder = Terrain2D.SortingOrderAt(tdropItem.pos_y + SortingLift);
        shadow.SortingOrder = spriteRenderer.SortingOrder - 2;
        if (Type is DropItemType.FIELD_ITEM or DropItemType.FAKE or DropItemType.FAKE_MAIL)
        {
            objQuestDropItemUI ??= GlobalData.Get().prefQuestDropItem?.Create(Object, active: false);
            objQuestDropItemUI?.LocalPosition = MarkerPlace;
        }

        SetActive(true);
        After(ArmingSeconds, Arm);
        Tween.Sequence().Then(Bounce(38, 0.4f)).Then(Bounce(15, 0.2f)).On(Object);
    }

    /// <summary>The picture of an item as it lies on the ground.</summary>
    public static Sprite? SpriteOf(ResourceItem item) => item.spriteDrop?.Get() ?? item.sprite.Get();

    /// <summary>The player's unit steps on it or off it. On what the followed quest collects, the unit stops.</summary>
    public void TriggerDropItem(bool active)
    {
        if (MyPlayerUnit.Get() is not { } unit || MyPlayer.Get() is not { } player || Type != DropItemType.FIELD_ITEM
            || tdropItem?.item is not { } item || !player.GetQuestDropItemID().Contains(item.data_id))
            return;

        objQuestDropItemUI?.SetActive(active);
        var navigation = NavigationManager.Get();
        if (active && navigation.HasTargetQuestAndObjective()
            && navigation.CheckTargetQuestObjectiveDataID(QuestObjectiveType.GET_FIELD_DROP_ITEM, item.data_id))
        {
            unit.StopMoveTo();
            player.pet.DespawnCurrentPet2();
            navigation.PauseFindQuestObject(Object);
        }
    }

    public bool IsMarkerAt(Vector2 point) =>
        tdropItem != null && objQuestDropItemUI is { ActiveInTree: true } marker
        && marker.Get<BoxCollider>()?.Contains(point) == true;

    public void Acquire()
    {
        if (tdropItem == null)
        {
            Shell.HandleCommonStatus(StatusCode.BAD_REQUEST);
            return;
        }
        if (_isGetting)
            return;

        awaitedUntil = Time.Now + AnswerSeconds;
        WorldClient.Get().SendPacket(new RequestGetDropItem { dropItemID = tdropItem.id });
    }

    /// <summary>Makes a unit that stands on it step on it again.</summary>
    public void Reset()
    {
        if (!CanBePickedUp)
            return;
        circleCollider.Enabled = false;
        After(0, () => circleCollider.Enabled = true);
    }

    /// <summary>Takes it off the map and back to the scene's pool.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        if (NavigationManager.Get().IsPausedOn(Object))
            NavigationManager.Get().ClearTargetQuestObject();
        Clear();
        if (Scene_Game.Get() is { } scene)
            scene.ReturnDropItemObject(this);
        else
            Object.Destroy();
    }

    public void Clear() => SetActive(false);

    public void ShowName(bool show) => namePlate.SetActive(show);

    public void PlayGetDropItem()
    {
        circleCollider.Enabled = false;
        Destroy();
    }

    [OnEvent(SETTINGS_CHANGED)]
    public override void Refresh() => ShowName(GameSettingsWithPlayer.Get().showItemName);

    // The night darkens the item, but not its name.
    protected override void OnCreated()
    {
        base.OnCreated();
        namePlate.SetLayerDeep(UnitUI.OverheadLayer);
    }

    void ForgetLastUse()
    {
        StopAllRoutines();
        Tween.StopAll(Object);
        rtSpriteRenderer.LocalPosition = Vector3.Zero;
        spriteRenderer.Sprite = null;
        circleCollider.Enabled = false;
        effectGrade.SetActive(false);
        objQuestDropItemUI?.SetActive(false);
        awaitedUntil = 0;
        lastGotAt = double.NegativeInfinity;
    }

    Tween Bounce(float height, float seconds) =>
        Tween.Over(seconds, t => rtSpriteRenderer.LocalPosition = new Vector3(0, 4 * height * t * (1 - t), 0)).Eased(Ease.Linear);

    void Arm()
    {
        circleCollider.Enabled = true;
        if (ItemRule.GetGrade(tdropItem?.item) is > 0 and var grade)
        {
            effectGrade.Initialize(spriteRenderer.SortingOrder, grade);
            effectGrade.SetActive(true);
        }
    }

    [OnEvent(GOT_DROP_ITEM)]
    void HandleAnswer(int status, TDropItem? answered)
    {
        awaitedUntil = 0;
        if (answered == null || answered.id != tdropItem?.id || !IsActive)
            return;

        if (StatusCode.IsSuccess(status))
        {
            if (Type == DropItemType.FIELD_ITEM)
                NavigationManager.Get().ClearTargetQuestObject();
            Scene_Game.Get()?.PlayDropItemAquireFX(tdropItem);
            tdropItem = null;
            Clear();
        }
        else if (status == StatusCode.LOCKED_DROP_ITEM && answered.lock_until_at >= 0)
        {
            long seconds = Math.Max(1, answered.lock_until_at - (long)GameTime.Get().NowSeconds);
            Shell.ShowRefusal("System_DropItem_UnlockAfter_F".L(seconds.ToMoneyNum()));
        }
        else
        {
            Shell.HandleCommonStatus(status);
        }
    }
}
