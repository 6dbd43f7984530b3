/*
 * Handles the bag's buttons and decides which of them a tab shows. UpdateUIButton derives
 * visibility from the current tab and the unlocking mode, and must be called after either changes.
 * The less used actions come from FurtherActions, which OnMore offers in a drop-down. Many
 * handlers close the tooltips before they open another screen.
 */
namespace Orvane;

// The foot. The tab's main action has a button, and the rest unfold from the one beside it.
public sealed partial class Panel_Items_Bag_2
{
    readonly Button btAutoEquip = null!, btDetail = null!, btMore = null!, btEndLocker = null!;

    /// <summary>
    /// While unlocking is on, the button that ends it replaces both main actions. Otherwise
    /// carried-item tabs offer auto equip, and pets and costumes offer details. The pet list and
    /// its sort button swap with the cell list and its own.
    /// </summary>
    public void UpdateUIButton()
    {
        btEndLocker.SetActive(_enableLocker);
        btAutoEquip.SetActive(!_enableLocker && IsGameBagTab);
        btDetail.SetActive(!_enableLocker && !IsGameBagTab);
        sort!.SetActive(!IsPetTab);
        petSort.SetActive(IsPetTab);
        recyclingList.SetActive(!IsPetTab);
        petItems.SetActive(IsPetTab);
        txtEmpty!.Text = $"Bag_Empty_{CurrentTab}".L();
    }

    public void OnClose()
    {
        Shell.PlayClick();
        MyPlayer.Get()?.ClearNewPetDataIDs();
        Show(false);
    }

    /// <summary>
    /// A callback set from outside replaces the inherited action entirely, and then the click sound
    /// is played here.
    /// </summary>
    public override void OnClickPlus()
    {
        if (onClickPlus == null)
        {
            base.OnClickPlus();
            return;
        }
        Shell.PlayClick();
        onClickPlus();
    }

    public void OnClickAutoEquip()
    {
        Shell.PlayClick();
        MyPlayer.Get()?.AutoEquip();
    }

    /// <summary>
    /// The button is hidden on carried-item tabs, so whatever is not costumes here is pets.
    /// </summary>
    public void OnClickDetail()
    {
        if (IsCostumeTab)
            ShowCostumes();
        else
            Popup_Pet.Show();
    }

    public void OnShowDecompose() => Popup_Decompose.Show();

    /// <summary>
    /// Starts from the pet last chosen in the list, which stays selected after its description
    /// closes.
    /// </summary>
    public void OnPetCompose() => Popup_Pet.Show()?.ShowPetCompose(SelectedID);

    public void OnExterior() => ShowCostumes().ShowAvatarCompose();

    public void OnPets()
    {
        HideTooltips();
        Popup_Pet.Show();
    }

    public void OnCraft()
    {
        HideTooltips();
        Popup_Craft.Show();
    }

    public void OnCashShop()
    {
        HideTooltips();
        Popup_CashShop.Show();
    }

    public void OnSwitchQuickSlot() => Panel_Items_QuickSlots.Get()?.OnSwitchQuickSlot();

    public void ClickQuickSlot(int idx, bool isEnable) => Panel_Items_QuickSlots.Get()?.ClickItem(idx, isEnable, null);

    static Popup_PlayerInfo ShowCostumes()
    {
        HideTooltips();
        return Popup_PlayerInfo.Show(MyPlayer.Get()!.gs_id, Popup_PlayerInfo.MainTab.AVATAR, isInventoryView: true);
    }

    void OnMore()
    {
        // Kept as a list so that the index picked later still means the action whose label was
        // shown, even if the tab or mode has changed since.
        var actions = FurtherActions().ToList();
        Popup_DropDown.Show(btMore, actions.Select(action => action.Key.L()), chosen: -1, upward: true, pick: index =>
        {
            Shell.HideAllPopupByType<Popup_DropDown>();
            Shell.PlayClick();
            actions[index].Run();
        });
    }

    /// <summary>
    /// On the costume tab with composing allowed and unlocking off, this gives decompose, compose
    /// costumes, unlock, pets, craft and cash shop. Unlock is left out while the mode is on, since
    /// the foot has its own button to end it.
    /// </summary>
    IEnumerable<(string Key, Action Run)> FurtherActions()
    {
        yield return IsPetTab ? ("Bag_ComposePets", OnPetCompose) : ("Bag_Decompose", OnShowDecompose);
        if (IsCostumeTab && !Shell.IsRestriction(RestrictionType.AVATAR_COMPOSE))
            yield return ("Bag_ComposeCostumes", OnExterior);
        if (!IsPetTab && !_enableLocker)
            yield return ("Bag_Unlock", ToggleLocker);
        yield return ("Bag_Pets", OnPets);
        yield return ("Bag_Craft", OnCraft);
        yield return ("Bag_CashShop", OnCashShop);
    }
}
