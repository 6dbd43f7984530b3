/*
 * Handles the taps on the tooltip's buttons, using the item that Initialize stored. Most handlers
 * wrap their work in an action for Act. Those that can still refuse, or that leave closing to a
 * callback, play the click themselves, so that a refusal leaves the tooltip open.
 */
namespace Orvane;

// The buttons that lead to other screens.
public sealed partial class Panel_BagItemToolTip
{
    public void OnHelpHowToGet() => Act(() => Popup_ItemAcquisition.Show(_titem.data_id));

    public void OnWiki()
    {
        // The order matters: the calculator opens last, since HideAllPopups would otherwise hide
        // it too. _resItem is still set after closing.
        OnClose();
        Shell.HideAllPopups();
        Popup_StatCalculator.Show().FocusItem(_resItem.id);
    }

    public void OnUpgradeItem() => OpenAdvance(Popup_Advance.TAB_UPGRADE);

    public void OnEnchantItem() => OpenAdvance(Popup_Advance.TAB_ENCHANT);

    public void OnPromoteItem() => OpenAdvance(Popup_Advance.TAB_PROMOTE);

    public void OnCraft()
    {
        Shell.PlayClick();
        // The alert check comes first. Then the list pattern takes the first recipe for this item;
        // a missing or empty list does not match and ends here.
        if (!Panel_MainMenu.IsOpenedContentsWithAlert(ContentIDs.Craft)
            || ResourceManager.Get().AllCraftMaterialData.GetValueOrDefault(_resItem.id) is not [var recipe, ..])
            return;
        Popup_Craft.Show().FocusCraft(recipe);
        Close();
    }

    public void OnSetQuickSlot() => Act(() => Shell.ShowPopup<Popup_QuickSlot>().SetItem(_titem.id));

    public void OnSummonRegist()
    {
        Shell.PlayClick();
        // Close goes along as a callback, so ToggleRegisterPet determines when the tooltip closes.
        Player.pet.ToggleRegisterPet(_resItem.GetMyPet(), Close);
    }

    public void OnSpawnPet() => Act(() =>
    {
        Player.pet.ToggleSpawnPet(_resItem.id, null);
        Shell.HideAllPopupByType<Popup_Pet>();
        Scene_Game.Get()?.panelItemsBag.Show(false);
    });

    public void OnSummonPet() => Act(() => Popup_Pet.Show()?.ShowPetSummon(_resItem.id));

    public void OnSummonInfo() => Act(() => Popup_Pet.Show()?.ShowPetInfo(_resItem.id));

    public void OnSummonCompose() => Act(() => Popup_Pet.Show()?.ShowPetCompose(_resItem.id));

    public void OnSummonFriendly() => Act(() => Popup_Pet.Show()?.ShowPetFriendly(_resItem.id));

    public void OnDonate() => Act(Popup_Clan.ShowOwnOrFinder);

    public void OnDistributeClanStorageItem()
    {
        Shell.PlayClick();
        if (Player.gs_tClan is not { } clan)
            return;
        Close();
        Shell.ShowPopup<Popup_ClanDistribute>().Initialize(clan, _titem);
    }

    public void OnPutInGiveQuestItem() => Act(() => Shell.GetPopup<Popup_NPC_GiveQuestBagItem>()?.SelectItem(_titem));

    public void OnTakeOutGiveQuestItem() => Act(() => Shell.GetPopup<Popup_NPC_GiveQuestBagItem>()?.UnSelectItem(_titem.id));

    void OpenAdvance(int tab)
    {
        // Checked outside Act, so a refused tap never starts the action.
        if (!Panel_MainMenu.IsOpenedContentsWithAlert(ContentIDs.Advance))
            return;
        Act(() =>
        {
            // The popup opens before the event carries the item's id; the other way round, the
            // event would go out with no popup open yet.
            Popup_Advance.Show(tab);
            Shell.DispatchEvent(GameEventType.BAG_ITEM_TOOLTIP_APPLY_ITEM, _titem.id, false);
        });
    }
}
