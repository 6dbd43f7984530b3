/*
 * Draws an owned item, a skill or an empty slot on one Thumb and remembers what was drawn, so that
 * a grid can reuse the cell. A refresh goes through Begin, which drops the previous content, then
 * stores its own, sets the marks and ends in SetStates for selection, disabling and clicks.
 * Refresh and RefreshSkill turn to RefreshEmpty when there is nothing to draw. RefreshCooling is a
 * separate step for the item in the cell, needed after Refresh because that hides the cool-down.
 * The fields cellType, backType and isAvatarCell describe the last drawing and let repeated work
 * be skipped.
 */
using static Orvane.Thumb;

namespace Orvane;

/// <summary>One cell of a <see cref="Panel_Items"/>: an owned item with all its marks, a skill, or an empty slot.</summary>
public partial class Panel_Items_Cell_2 : Component
{
    public enum CellType { NONE, SKILL, ITEM, EMPTY }

    public readonly Thumb thumb = null!;

    /// <summary>Unless it is set, the nearest one around the cell.</summary>
    public Panel_Items? panelItems;

    public int index = 1;

    /// <summary>
    /// The background last set for an item or a skill. Begin compares it to avoid setting the same
    /// one again. Empty slots leave it alone, since going from EMPTY to another kind sets the
    /// background in any case.
    /// </summary>
    BackType backType = BackType.NONE;
    /// <summary>
    /// Tells the two looks of an empty slot apart, and counts only while cellType is EMPTY.
    /// </summary>
    bool isAvatarCell;

    public CellType cellType { get; private set; }

    public TItem? titem { get; private set; }

    public PlayerSkillData? skill { get; private set; }

    public bool Selected { get; private set; }

    public bool Disable { get; private set; }

    public bool Clickable { get; set; } = true;

    public bool Locked { get; private set; }

    public float Alpha => thumb.Alpha;

    public Thumb GetThumb() => thumb;

    /// <summary>The next refresh starts from a bare icon.</summary>
    public virtual void InitClear()
    {
        thumb.InitClear();
        // No refresh passes NONE to Begin, so the next item or skill counts as a change of kind
        // and sets its background even if it equals backType. It also keeps RefreshEmpty from
        // returning early.
        cellType = CellType.NONE;
    }

    public void Refresh(TItem? titem) => Refresh(titem, new());

    public void Refresh(TItem? titem, ItemCellOptions options)
    {
        // An item without data cannot be drawn, and the marks below need the player, so either
        // lack gives an empty slot.
        if (titem?.GetData() is not { } data || MyPlayer.Get() is not { } player)
        {
            RefreshEmpty(emptyActive: true, options.IsAvatar, options.Flag, options.Back);
            return;
        }

        // Avatar items take SLOT_CASH whatever the options ask for. For others the options decide,
        // and NONE there means that the item's data chooses.
        var back = ItemRule.IsAvatarItem(data) ? BackType.SLOT_CASH
            : options.Back == BackType.NONE ? GetBackTypeByData(data)
            : options.Back;
        bool isExpired = ItemRule.IsExpired(titem, GameTime.Get().NowSeconds);
        // Must come before titem is stored, because Begin sets it to null.
        Begin(CellType.ITEM, options.Flag, back);
        this.titem = titem;
        thumb.RefreshItem(titem)
            .SetTrade(ItemRule.CanTrade(titem))
            .SetTradeImg(ItemRule.CanRegisterForExchange(titem))
            .SetNew(player.IsNewBagItemID(titem.id))
            .SetSealed(titem.@sealed)
            .SetText(isExpired, isExpired ? "OutDated".L() : "")
            .HideCoolWaiting();
        ShowKind(player, titem, data, options);
        // Expiry adds to Disable but leaves Clickable alone, so an outdated item still takes
        // clicks when the options allow them.
        SetStates(options with { Disable = options.Disable || isExpired });
    }

    public void RefreshEmpty(
        bool emptyActive = true, bool isAvatar = false, FlagType flag = FlagType.ALL, BackType back = BackType.NONE)
    {
        thumb.SetActive(emptyActive);
        // A slot that is already empty in the same look only has its visibility updated; flag and
        // back count when it is drawn anew.
        if (cellType == CellType.EMPTY && isAvatarCell == isAvatar)
            return;
        Begin(CellType.EMPTY, flag, back);
        isAvatarCell = isAvatar;
        (isAvatar ? thumb.RefreshAvatarEmpty() : thumb.RefreshEmpty()).SetActive(emptyActive);
        if (back != BackType.NONE)
            thumb.SetBackground(back);
        SetStates(new() { Clickable = false });
        // Set after SetStates, so that the cell reports itself as disabled while the thumb was
        // given the value from the options.
        Disable = true;
    }

    /// <param name="options">Only its states and its flag count.</param>
    public void RefreshSkill(PlayerSkillData? skill, ItemCellOptions options, bool locked = false)
    {
        if (skill == null)
        {
            RefreshEmpty(flag: options.Flag);
            return;
        }

        // Clears Locked and the old skill, so both are assigned after it.
        Begin(CellType.SKILL, options.Flag, BackType.SLOT_BG);
        this.skill = skill;
        Locked = locked;
        thumb.RefreshSkill(skill.Data, skill.ZodiacType, skill.Priority)
            .SetLock(locked)
            .SetSkillRemainCount(skill.MaxCount > 1, skill.Count(refresh: true), skill.MaxCount)
            .SetUpdate_Gauge(null);
        SetStates(options);
    }

    /// <summary>An item waits for the buff that stands for its cool-down, or else for the cool-down itself.</summary>
    public void RefreshCooling()
    {
        // Without a unit or item data, the overlay stays as it is.
        if (MyPlayerUnit.Get() is not { } unit || titem.GetData() is not { } data)
            return;
        // The thumb gets the full time and the time left: a buff of 30 seconds with 12 to go
        // passes 30 and 12, and one that has run out passes 0 rather than a negative number.
        if (data.coolingBuffID > 0 && unit.GetBuff(data.coolingBuffID) is { } buff)
            thumb.UpdateCoolWaiting(
                buff.time, (float)GameTimeUtility.SpanFromNowSeconds(buff.untilAt, noNegative: true).TotalSeconds);
        else
            ShowCooling(ItemRule.IsPet(data) ? data.GetMyPet()?.CoolTime : MyPlayer.Get()?.GetItemCoolTime(data));
    }

    /// <summary>
    /// Only the sign of the change counts: +15 gives UPPER, -3 gives LOWER and 0 gives NONE.
    /// </summary>
    static Power ComparePower(MyPlayer player, TItem item) =>
        player.GetPowerChange(item) switch { > 0 => Power.UPPER, < 0 => Power.LOWER, _ => Power.NONE };

    /// <summary>Worn, on a potion button or on a quick slot.</summary>
    static bool IsInUse(MyPlayer player, TItem item, ResourceItem data, bool notEquip) =>
        ItemRule.IsEquippable(data.type) ? player.IsWorn(item.id)
        : notEquip ? false
        : ItemRule.IsPet(data) ? player.IsPetInQuickSlot(item.id)
        : ItemRule.IsPotion(data) ? item.data_id == player.potion_1 || item.data_id == player.potion_2
        : item.id > 0 && !data.ContainsTag(ResourceTag.CAN_NOT_SET_QUICKSLOT) && player.IsItemInQuickSlot(item.id);

    /// <summary>
    /// The common start of every drawing. It forgets the last item, skill and lock, so callers
    /// store their own afterwards.
    /// </summary>
    void Begin(CellType type, FlagType flag, BackType back)
    {
        thumb.SetActive(true).SetFlag(flag);
        // Compares with the last drawing, so cellType may be overwritten only below. An item after
        // an item on the same background skips the call; an item after a skill does not.
        if (type != CellType.EMPTY && (type != cellType || back != backType))
        {
            backType = back;
            thumb.SetBackground(back);
        }
        cellType = type;
        titem = null;
        skill = null;
        Locked = false;
    }

    // Every mark is set for every kind, so that nothing of the last item stays.
    void ShowKind(MyPlayer player, TItem item, ResourceItem data, ItemCellOptions options)
    {
        bool isInUse = IsInUse(player, item, data, options.NotEquip);
        // A worn piece is not compared, as it would be measured against itself.
        bool isCompared = ItemRule.IsEquipment(data) && !isInUse && options.ShowPowerChange;
        thumb.SetEquip(isInUse).SetPetSpawn(false).ShowComparePower(isCompared ? ComparePower(player, item) : Power.NONE);
        if (ItemRule.IsEquippable(data.type))
            ShowWearable(player, item, data);
        else if (ItemRule.IsPet(data))
            ShowPet(player, item, data);
        else
            thumb.SetItemCount(data.maxCount > 1 ? item.count : -1)
                .SetNoUse(ItemRule.IsConsumable(data) && UseRule.CheckLevel(data, player.GetPlayerLevel()) != StatusCode.SUCCESS);
    }

    void ShowWearable(MyPlayer player, TItem item, ResourceItem data)
    {
        // Wearable things that are not equipment show level 0 and get no durability gauge here.
        bool isEquipment = ItemRule.IsEquipment(data);
        thumb.SetItemLevel(isEquipment ? item.level : 0, item.up_durability > 0)
            .SetNoUse(!player.CanWear(item));
        if (isEquipment && item.durability_max > 0)
            thumb.SetUpdate_Gauge(() => (float)item.durability / item.durability_max);
    }

    void ShowPet(MyPlayer player, TItem item, ResourceItem data)
    {
        // Can be null, in which case the pet counts as not spawned and gets no gauge.
        var pet = player.GetMyPet(item.id);
        thumb.SetPetSpawn(pet?.IsSpawned == true).SetNoUse(false).SetUpdate_Gauge(null);
        if (pet == null || data.petSummonEnergy < 1)
            return;
        // Energy changes without a refresh of the cell, so the no-use mark is renewed whenever the
        // gauge is read: at 0 energy it is on, at 1 it is off.
        thumb.SetUpdate_Gauge(() =>
        {
            thumb.SetNoUse(pet.GetSummonEnergy() < 1);
            return pet.GetSummonEnergyRatio();
        });
    }

    void ShowCooling(CoolTimeData? coolTime)
    {
        // A missing cool-down is treated like a finished one and hides the overlay.
        if (coolTime is { IsCooling: true })
            thumb.UpdateCoolWaiting(coolTime.TotalSec, coolTime.CurrentSec);
        else
            thumb.HideCoolWaiting();
    }

    void SetStates(ItemCellOptions options)
    {
        Selected = options.Selected;
        Disable = options.Disable;
        Clickable = options.Clickable;

        // Skills take clicks and drags even when the options say otherwise; Clickable itself keeps
        // the value from the options.
        bool takesClicks = Clickable || cellType == CellType.SKILL;
        if (takesClicks)
            thumb.Drag().cell_2 = this;
        thumb.SetOnClick(takesClicks ? OnClick : null).SetDisable(Disable, interactable: takesClicks).SetSelect(Selected);
    }
}
