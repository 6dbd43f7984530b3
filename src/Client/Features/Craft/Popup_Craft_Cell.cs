/*
 * Shows one recipe as a list row and reports its selection. Clicking the row or its icon ends in
 * Choose, which sets the recipe on the craft window and then announces it by event; the icon also
 * opens the description. The window marks the selected row by passing a recipe ID to SetSelected.
 */
namespace Orvane;

/// <summary>A recipe in the list, and whether it can be made now.</summary>
public sealed class Popup_Craft_Cell : Component
{
    const float DimmedGrey = 0.7f;

    readonly Thumb thumbResultIcon = null!;
    readonly Button Select = null!;
    readonly Label txtResultName = null!, txtCanCraft = null!;
    readonly SceneObject active = null!;

    Popup_Craft? parent;
    ResourceCraft? _resCraft;

    public Popup_Craft_Cell Initialized(Popup_Craft window, ResourceCraft recipe)
    {
        parent = window;
        _resCraft = recipe;
        // Judged once and used for the grey icon, the text and its ink, so a change in materials
        // shows only after Initialized runs again.
        bool canCraft = recipe.CheckCraftableTotal();
        thumbResultIcon.InitClear().SetFlag(Thumb.FlagType.BASIC).RefreshItem(recipe.resultID).SetGray(canCraft ? 0 : DimmedGrey)
            .SetOnClick(_ =>
            {
                Choose();
                Popup_Craft.Describe(recipe.resultID);
            });
        txtResultName.Text = ItemRule.GetName(recipe.resultID);
        txtCanCraft.Text = (canCraft ? "Popup_Craft_CanCraft" : "Popup_Craft_CanNotCraft").L();
        txtCanCraft.Ink = canCraft ? "good" : "quiet";
        return this;
    }

    public void SetSelected(long id) => Select.Chosen = active.SetActiveReturn(_resCraft?.id == id);

    void OnSelect()
    {
        Shell.PlayClick();
        Choose();
    }

    void Choose()
    {
        if (_resCraft is not { } recipe)
            return;
        parent?.SetResCraft(recipe);
        Shell.DispatchEvent(GameEventType.SELECT_CRAFT_CELL, recipe);
    }
}
