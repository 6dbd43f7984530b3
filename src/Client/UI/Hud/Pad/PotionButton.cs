/*
 * Shows the potion in the player's health or mana slot with its count and cooldown, and drinks it
 * on a click. The kind decides which slot, bag list and scene handler are used, so the same code
 * serves both buttons. Refresh reads the slot from MyPlayer each time, and ShowList fills the
 * pooled PotionCell rows on opening. A cell reports a click to Choose, which writes the slots,
 * closes the list and dispatches MY_POTIONSLOTS_UPDATED; Panel_Dpad_Buttons answers that by
 * closing both lists and asking for a redraw.
 */
using System.Globalization;
using static Orvane.GameEventType;
using CriterionType = Orvane.ResourceItem.Criterion.Type;

namespace Orvane;

/// <summary>The button of the chosen health or mana potion, with the list from which another is chosen.</summary>
public sealed class PotionButton : Component, IDragHandler
{
    public readonly Button btnPotion = null!, btnOpenPotion = null!;
    public readonly SceneObject objList = null!;

    // What a template sets.
    readonly ResourceItemType kind = ResourceItemType.HP_POTION;
    readonly Key shortcut = Key.Q;

    readonly Thumb thumbPotion = null!;
    readonly Label txtPotion = null!;
    readonly Image imgCoolPotion = null!, imgNo = null!, imgUnchosen = null!, imgArrow = null!;
    readonly ObjectPoolManager rows = null!;
    readonly SceneObject whenEmpty = null!, markOutgrown = null!;
    /// <summary>
    /// The rows as last filled. FillList clears them, closing does not, so GetCellByItemID still
    /// finds a cell after the list has closed.
    /// </summary>
    readonly List<PotionCell> cells = [];

    /// <summary>
    /// What the last Refresh drew. The thumb is redrawn only when the slot's item differs from it,
    /// and OnLateFrame reads the cooldown of this item.
    /// </summary>
    ResourceItem? potion;

    public bool IsListOpen => objList.ActiveSelf;

    bool IsHealth => kind == ResourceItemType.HP_POTION;

    /// <summary>How events name this button.</summary>
    string EventName => IsHealth ? "HP" : "MP";

    /// <param name="showPotionInfo">Also checks whether the player has outgrown the potion.</param>
    public void Refresh(bool showPotionInfo)
    {
        if (MyPlayer.Get() is not { } player || MyPlayerUnit.Get() == null)
            return;
        var chosen = ResourceItem.Get(IsHealth ? player.potion_1 : player.potion_2);
        if (chosen != potion)
            thumbPotion.RefreshItem(chosen);
        potion = chosen;

        // WriteCount fills the label as well as returning the count. A count of 0, which is also
        // the answer without a potion, greys the thumb.
        thumbPotion.SetGray(WriteCount(txtPotion, potion) > 0 ? 0 : 1);
        imgUnchosen.SetActive(potion == null);
        imgNo.SetActive(potion != null && !player.IsAutoPotion(potion));
        if (IsListOpen)
            cells.ForEach(static cell => cell.Refresh());
        if (showPotionInfo)
            ShowCriteria(potion);
    }

    public void ShowList(bool isOpen)
    {
        // Only a real change gets through, so closing a closed list dispatches no event and
        // opening an open one does not refill it.
        if (isOpen == IsListOpen)
            return;
        objList.SetActive(isOpen);
        if (isOpen)
            FillList();
        imgArrow.Object.LocalScale = new Vector2(1, isOpen ? -1 : 1);
        Shell.DispatchEvent(TOGGLE_DPAD_BUTTON_POTION, EventName);
    }

    public SceneObject? GetCellByItemID(long itemID) => cells.Find(cell => cell.Potion.id == itemID)?.Object;

    /// <summary>Shows the hint and the mark if the player has outgrown the potion, and takes them away if not.</summary>
    public void ShowCriteria(ResourceItem? data)
    {
        if (data == null || MyPlayer.Get() is not { } player || MyPlayerUnitManager.GetTUnit() is not { } unit)
            return;
        // A room with a clean UI forces isHinted to false, so the calls below also take away a
        // hint that already shows.
        bool isCleanRoom = Room.Get() is { } room && Room.Mode.IsCleanUIMode(room.mode);
        bool isHinted = !isCleanRoom && IsOutgrown(data, player.GetJob(), unit);
        Panel_PotionWarning.Get()?.Show(kind, isHinted);
        markOutgrown.SetActive(isHinted);
    }

    /// <summary>Closes the list if it is open, and otherwise drinks.</summary>
    public void OnClickPotion()
    {
        Shell.PlayClick();
        if (MyPlayer.Get() is not { } player || MyPlayerUnit.Get() is not { } unit)
            return;
        if (IsListOpen)
        {
            ShowList(false);
            return;
        }

        int id = IsHealth ? player.potion_1 : player.potion_2;
        // The event follows only if the bag holds the potion, an item is found for it and UseItem
        // succeeds.
        if (player.CountHeld(id) > 0 && player.GetBagItemByDataID(ItemIDs.GAME_BAG, id, withSealed: true) is { } item
            && unit.UseItem(item, showAlert: false, forced: false, isWithCenterMessage: true))
            Shell.DispatchEvent(TOUCH_DPAD_BUTTON_POTION, EventName);
    }

    public void OnBeginDrag(PointerEvent pointer)
    {
        // Cancels the hold, so that a press which turns into a drag does not count as one.
        btnPotion.Get<HoldAction>()!.Cancel();
        Scene_Game.Get()?.OnBeginDragPotion(pointer);
    }

    /// <summary>
    /// Empty because IDragHandler asks for it: only the start and the end of a drag matter here.
    /// </summary>
    public void OnDrag(PointerEvent pointer) { }

    public void OnEndDrag(PointerEvent pointer)
    {
        // A thumb that strays after it has opened the list does not close it.
        if (btnPotion.Get<HoldAction>()!.HasRun)
            return;
        if (IsHealth)
            Scene_Game.Get()?.OnEndDragPotionHP(pointer);
        else
            Scene_Game.Get()?.OnEndDragPotionMP(pointer);
    }

    /// <returns>How many the bag holds.</returns>
    internal static int WriteCount(Label label, ResourceItem? data)
    {
        int count = data == null ? 0 : MyPlayer.Get().CountHeld(data.id);
        // Twelve characters hold any int, as the longest, -2147483648, takes eleven. TryFormat
        // therefore cannot run out of room, and its result needs no check.
        Span<char> digits = stackalloc char[12];
        count.TryFormat(digits, out int length, provider: CultureInfo.InvariantCulture);
        label.SetText(digits[..length]);
        return count;
    }

    /// <summary>A potion that ran out while the list was open cannot be chosen.</summary>
    internal void Choose(ResourceItem choice)
    {
        // With none left, the click is treated as one on the button itself, which closes the open
        // list. OnClickPotion plays the click sound, so this method plays it only after the
        // branch.
        if (MyPlayer.Get().CountHeld(choice.id) < 1 || MyPlayer.Get() is not { } player)
        {
            OnClickPotion();
            return;
        }
        Shell.PlayClick();
        // Both slots are written together, so the other one is passed on unchanged: choosing item
        // 7 for health while mana holds 9 sends (7, 9). This comes before the event, so that its
        // listeners read the new slots.
        player.SetPotionSlot(IsHealth ? choice.id : player.potion_1, IsHealth ? player.potion_2 : choice.id);
        ShowList(false);
        ShowCriteria(choice);
        Shell.DispatchEvent(MY_POTIONSLOTS_UPDATED);
    }

    internal void ToggleAutomaticUse(ResourceItem choice)
    {
        Shell.PlayClick();
        MyPlayer.Get()?.SetNoUsePotionID((int)choice.id);
        // Reads IsAutoPotion again, so that imgNo and the cells of an open list follow the new
        // setting.
        Refresh(showPotionInfo: false);
        if (Panel_Tutorials.IsRunning)
            Shell.DispatchEvent(CHANGE_DPAD_POTION_SETTING);
    }

    protected override void OnCreated()
    {
        thumbPotion.SetFlag(Thumb.FlagType.NONE);
        imgUnchosen.Ink = IsHealth ? "health" : "mana";
        btnPotion.Object.Add(new Hotkey { Key = shortcut });
    }

    /// <summary>
    /// Runs each frame, since the cooldown moves on without any event. Without a potion or a
    /// player, the fill is 0.
    /// </summary>
    protected override void OnLateFrame() =>
        imgCoolPotion.FillAmount = potion == null ? 0 : MyPlayer.Get()?.GetItemCoolTime(potion).CurrentRatio ?? 0;

    /// <summary>
    /// One criterion that fits the job and is met is enough. The limit is inclusive: with an Lv
    /// criterion of 30, level 30 has outgrown the potion and level 29 has not. HP criteria count
    /// only for the health button, MP criteria only for the mana button.
    /// </summary>
    bool IsOutgrown(ResourceItem data, int job, TUnit unit) => data.Criteria.Any(criterion =>
        Job.IsMatchingJob(job, criterion.job, novicepass: false) && criterion.type switch
        {
            CriterionType.Lv => unit.level >= criterion.value,
            CriterionType.HP => IsHealth && unit.maxHP >= criterion.value,
            CriterionType.MP => !IsHealth && unit.maxMP >= criterion.value,
            _ => false,
        });

    void FillList()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        cells.Clear();
        rows.Show(IsHealth ? player.GetPotionItems_HP() : player.GetPotionItems_MP(), (usable, row) =>
        {
            var cell = row.Get<PotionCell>()!;
            cell.Show(this, usable);
            cells.Add(cell);
        });
        // Reads the cells that the callback has just added, so the callback has to run before
        // rows.Show returns.
        whenEmpty.SetActive(cells is []);
    }

    void OnToggle()
    {
        if (IsHealth)
            Scene_Game.Get()?.OnClickToggleHP();
        else
            Scene_Game.Get()?.OnClickToggleMP();
    }
}
