/*
 * Lets the player rearrange quick slots on the copy _tclones, one array that spans all pages. A
 * click runs through Click to SetSlotTemp, which reloads the copy from the live slots, applies the
 * change and redraws, and then to the callback from SetOnClick. Pages in clearedPages are left out
 * of that reload, so changes on them add up. Save is what writes to the player: first the slot
 * emptied as a duplicate, then the target into the selected slot, then the cleared pages.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>
/// A page of the quick slots, for the screens that change them. It works on a copy until <see cref="Save"/>. While it places,
/// a click puts the target into a slot; otherwise each filled slot has a button that empties it.
/// </summary>
public sealed class Panel_Edit_QuickSlots : Component
{
    public enum Type { ITEM, PET, SKILL, ALL }

    /// <summary>
    /// Index 0 is a real slot, so "none" needs a negative value.
    /// </summary>
    const int NoSlot = -1;
    const float PulseSeconds = 0.5f, PalestFrame = 0.35f;

    public readonly List<QuickSlotEditorCell> slotObjects = [];

    readonly Label txtPage = null!;
    readonly List<Image> pageDots = [];
    readonly TQuickSlot[] _tclones = new TQuickSlot[QuickSlot.PerPage * QuickSlot.Pages];
    readonly HashSet<int> clearedPages = [];

    TQuickSlot _tslot = new();
    Type _targetType = Type.ALL;
    Action<int, TQuickSlot>? _onClick;
    /// <summary>
    /// _idxSelected is the slot clicked last, and _idxFlushed the one on its page that held the
    /// same thing and was emptied for it.
    /// </summary>
    int _idxFlushed = NoSlot, _idxSelected = NoSlot, quickSlotPage;
    bool _isSlotActive;

    public int GetEditQuickSlotPage() => quickSlotPage;

    /// <summary>
    /// Searches the copy on all pages, so a placement that is not saved yet counts too.
    /// </summary>
    public bool HasSlotItemByItem(long itemID) => Array.Exists(_tclones, slot => slot.item_id == itemID);

    public void SetOnClick(Action<int, TQuickSlot>? onClickSlot) => _onClick = onClickSlot;

    /// <param name="setType">Of the filled slots, only those with the same kind of thing are offered.</param>
    public void SetTarget(TQuickSlot? tslot, bool setType)
    {
        _tslot = tslot.Copy();
        // An empty target has the type ALL, so it restricts nothing even with setType.
        _targetType = setType ? TypeOf(_tslot) : Type.ALL;
        Refresh();
    }

    public void SetSlotActive(bool isOn)
    {
        _isSlotActive = isOn;
        Refresh();
    }

    public void Refresh()
    {
        RefreshCloneData();
        RefreshView();
    }

    /// <summary>Only the last of several calls counts.</summary>
    public void SetSlotTemp(int index, TQuickSlot tslot)
    {
        // The reload takes back the previous unsaved placement, except on a cleared page.
        RefreshCloneData();
        _idxFlushed = NoSlot;
        // Has to run before the new content is written, or the slot at index would match itself
        // and be emptied. Only the page of index is searched, so the same thing may stay on
        // another page.
        foreach (int other in IndicesOf(index / QuickSlot.PerPage).Where(other => _tclones[other].HoldsSameAs(tslot)))
        {
            _tclones[other] = new();
            _idxFlushed = other;
        }
        _idxSelected = index;
        _tclones[index] = tslot.Copy();
        RefreshView();
        Shell.DispatchEvent(SELECT_QUICKSLOT);
    }

    public void ClearCurrentPage()
    {
        // Remembering the page keeps the next reload from bringing its slots back. The player's
        // own slots stay as they are until Save.
        clearedPages.Add(quickSlotPage);
        foreach (int index in IndicesOf(quickSlotPage))
            _tclones[index] = new();
        RefreshView();
    }

    public void Save()
    {
        if (MyPlayer.Get() is not { } player)
            return;
        // The emptying comes before the placing because both may name the same slot: a thing put
        // where it already lies is found as its own duplicate. In the reverse order that slot
        // would end up empty.
        if (_idxFlushed != NoSlot)
            player.SetQuickSlot(_idxFlushed, null);
        if (_idxSelected != NoSlot)
            player.SetQuickSlot(_idxSelected, _tslot.Copy());
        // Written last and from the copy: a page cleared after a placement ends up empty, and
        // things placed on it after the clearing are all kept.
        foreach (int index in clearedPages.SelectMany(IndicesOf))
            player.SetQuickSlot(index, _tclones[index].Copy());
        clearedPages.Clear();
        Shell.DispatchEvent(SAVE_QUICKSLOT);
    }

    public void ChangeSlotPage()
    {
        // Wraps round, so with two pages it goes 0, 1, 0.
        quickSlotPage = (quickSlotPage + 1) % QuickSlot.Pages;
        Shell.DispatchEvent(MY_QUICKSLOTS_UPDATED);
        Refresh();
    }

    public void OnClickChangeSlotPage()
    {
        Shell.PlayClick();
        ChangeSlotPage();
    }

    protected override void OnCreated()
    {
        // The lambdas read _tslot when the click comes, so a later SetTarget takes effect without
        // binding the cells again.
        foreach (var (position, cell) in slotObjects.Index())
            cell.Initialize(position, place: () => Click(position, _tslot.Copy()), empty: () => Click(position, new()));
        // One tween drives all cells, so they glow in step, from 0.35 to 1 and back with half a
        // second each way.
        Tween.To(PalestFrame, 1, PulseSeconds, Pulse).Eased(Ease.InOutCirc).Loop(backAndForth: true).On(this);
        Refresh();
        Shell.DispatchEvent(SHOW_QUICKSLOT);
    }

    static Type TypeOf(TQuickSlot slot) =>
        slot.item_id > 0 ? Type.ITEM : slot.pet_id > 0 ? Type.PET : slot.skill_data_id > 0 ? Type.SKILL : Type.ALL;

    static IEnumerable<int> IndicesOf(int page) => Enumerable.Range(page * QuickSlot.PerPage, QuickSlot.PerPage);

    void Pulse(float alpha)
    {
        foreach (var cell in slotObjects)
            cell.GlowAlpha = alpha;
    }

    void Click(int position, TQuickSlot content)
    {
        // The cells know only their place on the page; the copy and the player's slots count
        // through all pages, so place 3 on page 1 is PerPage + 3.
        int index = quickSlotPage * QuickSlot.PerPage + position;
        Shell.PlayClick();
        // The copy changes before the callback runs, so a callback that asks HasSlotItemByItem
        // sees the new state.
        SetSlotTemp(index, content);
        _onClick?.Invoke(index, content);
    }

    /// <summary>Pages that the player has cleared are left empty until they are saved.</summary>
    void RefreshCloneData()
    {
        for (int index = 0; index < _tclones.Length; index++)
        {
            if (!clearedPages.Contains(index / QuickSlot.PerPage))
                _tclones[index] = Panel_Items_QuickSlots.GetByIndex(index).Copy();
        }
    }

    void RefreshView()
    {
        foreach (var (cell, index) in slotObjects.Zip(IndicesOf(quickSlotPage)))
        {
            var slot = _tclones[index];
            // While placing, an empty slot accepts anything, and a filled one only a target of its
            // own kind unless the type is ALL.
            if (_isSlotActive)
                cell.ShowPlacing(slot, accepts: slot.IsEmpty() || _targetType == Type.ALL || _targetType == TypeOf(slot));
            else
                cell.ShowViewing(slot, isSelected: index == _idxSelected);
        }
        foreach (var (page, dot) in pageDots.Index())
            dot.Ink = page == quickSlotPage ? "accent-edge" : "faint";
        txtPage.Text = ValueGrammar.Print(quickSlotPage + 1);
    }
}
