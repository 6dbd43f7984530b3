/*
 * Keeps a trial outfit in _tclothesToCompare and shows its stats, power and looks beside the
 * player's own power. OnSetMyClothes fills the outfit from the player's clothes; TryOn, TakeOff
 * and EditLevel then change it through Put. Every such change ends in RefreshInfo, which only
 * marks the window stale. The next RefreshList calls ShowFittingRoom, which computes the stats
 * afresh from the outfit.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane;

// The fitting room. It shares items with the character's own clothes, and so never changes one.
public sealed partial class Popup_StatCalculator
{
    /// <summary>
    /// Face decorations and couple rings are neither copied into the trial outfit nor given a row.
    /// </summary>
    static readonly WornSlot[] TriedSlots =
        Array.FindAll(WornSlot.Equipment, static slot => slot.Type is not (FACE_DECORATION or COUPLE_RING));

    /// <summary>
    /// Zodiac accessories are still copied from the player's clothes, but get no row in the table.
    /// </summary>
    static readonly WornSlot[] ListedSlots = Array.FindAll(TriedSlots, static slot => slot.Type != ZODIAC_SUB_ACC);

    readonly UITableView table_Equipped = null!;
    readonly CharacterFigure playerPreview = null!;
    readonly Label fakeTotalPower = null!, currentTotalPower = null!;
    readonly ChangeMark powerChange = null!;
    readonly List<MultiPurposeCell> objPages = [];

    TUnitClothes _tclothesToCompare = new();

    public void OnSetMyClothes()
    {
        // Clearing has to come first: it replaces the outfit object, so anything copied before it
        // would be lost.
        OnClearClothes();
        foreach (var slot in TriedSlots)
            slot.Set(_tclothesToCompare, slot.Get(_tplayer?.clothes));
    }

    /// <summary>Costumes, pet and hair stay.</summary>
    public void OnClearClothes()
    {
        var own = _tplayer?.clothes ?? new();
        _tclothesToCompare = new()
        {
            pet = own.pet,
            head = own.head,
            hair = own.hair,
            hair_color_item_id = own.hair_color_item_id,
            equip_slot = new(),
        };
        foreach (var slot in WornSlot.Costumes.Where(static slot => slot.Type != AVATAR_FACE_DECORATION))
            slot.Set(_tclothesToCompare, slot.Get(own));
        RefreshInfo();
    }

    public void OnTurnLeft() => playerPreview.TurnLeft();

    public void OnTurnRight() => playerPreview.TurnRight();

    static float PowerOf(List<float>? stats) => MathF.Round(stats?.ElementAtOrDefault((int)Stat.TOTAL_ATTACK_POWER) ?? 0);

    /// <summary>
    /// The first failing check decides the answer: gender, then job, then job level. An item
    /// without a gender fits both, and one whose job is not above NOVICE fits every job.
    /// </summary>
    int? RefusalOf(ResourceItem item) =>
        item.gender is { } gender && gender != Wearer.gender ? StatusCode.NOT_ITEM_MATCH_GENDER
        : item.job > Job.NOVICE && item.job != Wearer.job ? StatusCode.NOT_ITEM_MATCH_JOB
        : Wearer.jobLevel < item.jobLevel ? StatusCode.NOT_MATCHED_JOB_LEVEL
        : null;

    void TryOn(ResourceItem item)
    {
        int? refusal = RefusalOf(item);
        // A reason already found by RefusalOf is kept, so the missing hand is reported only when
        // nothing else stands in the way.
        if (!EquipRule.HasHandFor(item, _tclothesToCompare))
            refusal ??= StatusCode.NOT_EQUIPPED_WITH_SHIELD;
        if (refusal is { } status)
        {
            Shell.HandleCommonStatus(status);
            return;
        }

        // The shield goes before the weapon is put on, so that a two-handed weapon and a shield
        // are not worn together.
        if (item.type == WEAPON && EquipRule.TakesBothHands(item))
            _tclothesToCompare.equip_slot!.shield = null;
        var slot = EquipRule.SlotFor(_tclothesToCompare, item.type, MyPlayer.Get()!.CompareEquipItems);
        Put(slot!, ToNetwork.GetFakeTItem(item, 0, 0));
    }

    void TakeOff(ResourceItem item)
    {
        // Only the first slot that holds this item is emptied; an equal item in a second slot
        // stays on.
        if (Array.Find(WornSlot.Of(item.type), slot => slot.Get(_tclothesToCompare)?.data_id == item.id) is { } holder)
            Put(holder, null);
    }

    void Put(WornSlot slot, TItem? item)
    {
        slot.Set(_tclothesToCompare, item);
        RefreshInfo();
    }

    void ShowFittingRoom(TPlayer player)
    {
        table_Equipped.Show(ListedSlots, EquippedDelegate);
        var stats = StatRule.calculate(_tclothesToCompare);
        fakeTotalPower.Text = PowerOf(stats).ToMoneyNum();
        currentTotalPower.Text = PowerOf(player.stats?.stats).ToMoneyNum();
        // Both powers are rounded before the subtraction, so the mark agrees with the two labels:
        // 100.6 against 100.4 shows as 101 and 100, and the change as 1 rather than 0.2.
        powerChange.Show(PowerOf(stats) - PowerOf(player.stats?.stats));
        foreach (var (index, page) in objPages.Index())
            new StatPage(page, index, useColor: false).Refresh(player, stats, Wearer.job);
        // Borrows the player's public and private records and swaps only the clothes, so the
        // preview shows the outfit while the player's own record keeps its clothes.
        var looks = new TPlayer { @public = Wearer, @private = player.@private, clothes = _tclothesToCompare };
        playerPreview.Show(looks, showsCostumes: false);
    }

    void EquippedDelegate(WornSlot slot, SceneObject row)
    {
        var item = slot.Get(_tclothesToCompare);
        var data = item.GetData();
        var thumb = row.Get<Thumb>("Thumb")!.SetFlag(Thumb.FlagType.TOOL_TIP);
        var icon = row.Get<Image>("EmptyIcon")!;
        icon.Sprite = Panel_Items_PlayerInfo.IconOf(slot);
        icon.SetActive(data == null);
        Bind(row, "btSetting", () => EditLevel(slot)).Interactable = data != null;
        Bind(row, "btUnequip", () => Put(slot, null)).Interactable = data != null;
        row.Get<Label>("txtName")!.Text = data == null ? "" : item!.level > 0 ? $"{data.name} +{item.level}" : data.name;
        if (data == null)
            thumb.RefreshEmpty().SetOnClick(null);
        else
            thumb.RefreshItem(item).SetItemLevel(item!.level, hasUpgradeDurability: true)
                .SetOnClick(_ => ShowTooltip(data, item.level, ToolTipButton.TYPE.NONE));
    }

    /// <summary>
    /// The popup edits a copy, and Put stores that copy in the slot the item came from.
    /// </summary>
    void EditLevel(WornSlot slot) => Shell.ShowPopup<Popup_StatCalculator_ItemSettings>()
        .Initialize(slot.Get(_tclothesToCompare), edited => Put(slot, edited));
}
