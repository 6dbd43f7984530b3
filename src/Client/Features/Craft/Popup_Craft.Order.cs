/*
 * Holds the count and the catalyst of the next craft and decides whether it may start. The buttons
 * and the text field lead to SetCount, which accepts 1 to _maximumCount as the last RefreshInfo
 * left it, and then refreshes, since price and time depend on the count. SetCatalystID refreshes
 * in the same way. OnStartCraft runs CheckStart, looks for unpicked equipment, and hands this
 * window to Popup_CraftStart, which reads the values from it.
 */
using static Orvane.GameEventType;

namespace Orvane;

// How many to make, with which catalyst, and the start.
public sealed partial class Popup_Craft
{
    public readonly Button catalysts = null!, countPlus = null!;

    readonly SceneObject CountSet = null!;
    readonly InputField inputCount = null!;
    readonly Thumb thumbCatalyst = null!;
    readonly Label txtCatalyst = null!;
    readonly SceneObject imgAddCatalyst = null!, imgRemoveCatalyst = null!;

    public int CraftCount { get; private set; } = 1;

    /// <summary>0 for none.</summary>
    public long CatalystID { get; private set; }

    /// <summary>One craft without a catalyst. It redraws nothing else.</summary>
    public void InitializeCount()
    {
        CatalystID = 0;
        CraftCount = 1;
        inputCount.SetSilently("1");
    }

    /// <summary>A count that the materials do not allow is ignored.</summary>
    public void SetCount(int value)
    {
        if (value < 1 || value > _maximumCount)
            return;
        CraftCount = value;
        inputCount.SetSilently(ValueGrammar.Print(value));
        // In a tutorial the event goes out only when the count reaches the value that the current
        // step expects.
        if (Panel_Tutorials.IsRunning && value == Panel_Tutorials.Instance?.GetCurrentPatternValue())
            Shell.DispatchEvent(SET_CRAFT_ADD);
        RefreshInfo(refreshSelectedMaterial: false);
    }

    public void AddCount(int delta)
    {
        // If materials have been lost meanwhile, minus jumps to the highest count that is still possible.
        int count = delta < 0 ? Math.Min(CraftCount + delta, _maximumCount) : CraftCount + delta;
        // One catalyst is needed per craft: with 3 held, going from 3 to 4 asks first, and
        // agreeing drops the catalyst. Counts outside the limits are left to SetCount to ignore,
        // such as the 0 that minus gives at 1.
        if (CatalystID < 1 || MyPlayer.Get().CountHeld(CatalystID) >= count)
        {
            SetCount(count);
            return;
        }
        Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Popup_Craft".L(), "Alert_Not_Enough_Craft_Catalyst".L(), () =>
        {
            CatalystID = 0;
            SetCount(count);
            // SetCount redraws nothing when it ignores the count, but the catalyst is gone in
            // either case.
            RefreshInfo(refreshSelectedMaterial: false);
        }).SetDeed("UI_Continue");
    }

    public void OnCountAdd() => OnCountButton(() => AddCount(1));

    public void OnCountRemove() => OnCountButton(() => AddCount(-1));

    public void OnCountAll() => OnCountButton(() => SetCount(_maximumCount));

    public void OnCountEndEdit(string text)
    {
        // With a limit of 20, "500" becomes 20. Clamp throws if its upper bound is below 1, which
        // the floor of _maximumCount rules out.
        if (!Panel_Tutorials.IsRunning)
            SetCount(Math.Clamp(ValueGrammar.ParseOr(text, 1), 1, _maximumCount));
    }

    public void SetCatalystID(long id)
    {
        CatalystID = id;
        RefreshInfo(refreshSelectedMaterial: false);
        Shell.DispatchEvent(CATALYST_APPLY);
    }

    public void OnStartCraft()
    {
        PlayClick();
        if (!Shell.HandleCommonStatus(CheckStart()))
            return;
        if (SelectedMaterials.Exists(IsUnpicked))
            Shell.ShowRefusal("Popup_Craft_PickFirst".L());
        else
            Shell.ShowPopup<Popup_CraftStart>().Initialize(this);
    }

    /// <summary>
    /// Only equipment needs a particular piece; stacked materials and unknown kinds pass.
    /// </summary>
    static bool IsUnpicked(TCraftMaterial chosen) =>
        ResourceItem.Get(chosen.item_data_id) is { } kind && ItemRule.IsEquipment(kind) && PieceOf(chosen) == null;

    /// <summary>
    /// The first match decides, and the recipe must be checked first because the payment is read
    /// from it. The count can exceed the limit when holdings shrink: 5 chosen, then materials for
    /// only 3 left, gives BAD_REQUEST.
    /// </summary>
    int CheckStart() =>
        ResCraft is not { } recipe || _availableCount < 1 ? StatusCode.NOT_ENOUGH_MATERIAL
        : CraftCount > _maximumCount ? StatusCode.BAD_REQUEST
        : recipe.payment.GetMyCount() < Price ? recipe.payment.Shortage
        : StatusCode.SUCCESS;

    void OnCountButton(Action change)
    {
        // Blocks only the buttons in a tutorial; direct calls of AddCount and SetCount still work.
        if (Panel_Tutorials.IsRunning)
            return;
        PlayClick();
        change();
    }

    void OnCatalyst()
    {
        PlayClick();
        if (CatalystID > 0)
            SetCatalystID(0);
        else
            Shell.ShowPopup<Popup_Craft_Catalyst>().Initialized(this);
    }

    void ShowCatalyst()
    {
        bool isChosen = CatalystID > 0;
        thumbCatalyst.InitClear().SetFlag(Thumb.FlagType.NONE).RefreshItem(CatalystID).SetActive(isChosen);
        imgAddCatalyst.SetActive(!isChosen);
        imgRemoveCatalyst.SetActive(isChosen);
        txtCatalyst.Text = isChosen ? ItemRule.GetName(CatalystID) : "Popup_Craft_Add_Catalyst".L();
    }
}
