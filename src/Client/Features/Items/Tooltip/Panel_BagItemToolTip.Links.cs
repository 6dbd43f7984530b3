namespace Orvane;

// The buttons that lead to other screens.
public sealed partial class Panel_BagItemToolTip
{
    const int UpgradeTab = 0, EnchantTab = 1, PromoteTab = 2;

    public void OnHelpHowToGet() => Act(() => Popup_ItemAcquisition.Show(_titem.data_id));

    public void OnWiki()
    {
        OnClose();
        Shell.HideAllPopups();
        Popup_StatCalculator.Show().FocusItem(_resItem.id);
    }

    public void OnUpgradeItem() => OpenAdvance(UpgradeTab);

    public void OnEnchantItem() => OpenAdvance(EnchantTab);

    public void OnPromoteItem() => OpenAdvance(PromoteTab);

    public void OnCraft()
    {
        Shell.PlayClick();
        if (!Panel_MainMenu.IsOpenedContentsWithAlert(ContentIDs.Craft)
            || ResourceManager.Get().AllCraftMaterialData.GetValueOrDefault(_resItem.id) is not [var recipe, ..])
            return;
        Popup_Craft.Show().FocusCraft(recipe);
        Close();
    }

    public void OnSetQuickSlot() => Act(() => Shell.ShowPopup<Popup_QuickSlot>().SetItem(_titem.id));

    // Not built yet: PlayerPetManager.ToggleRegisterPet(_resItem.GetMyPet(), onSuccess: Close).
    public void OnSummonRegist()
    {
        Shell.PlayClick();
        NotYet.Say();
    }

    public void OnSpawnPet() => Act(() =>
    {
        NotYet.Say(); // Not built yet: PlayerPetManager.ToggleSpawnPet(_resItem.id).
        Shell.HideAllPopupByType("Popup_Pet");
        Scene_Game.Get()?.panelItemsBag.Show(false);
    });

    // Not built yet: Popup_Pet with ShowPetSummon, ShowPetInfo, ShowPetCompose and ShowPetFriendly of _resItem.id.
    public void OnSummonPet() => Act(NotYet.Say);

    public void OnSummonInfo() => Act(NotYet.Say);

    public void OnSummonCompose() => Act(NotYet.Say);

    public void OnSummonFriendly() => Act(NotYet.Say);

    // Not built yet: Popup_Clan.
    public void OnDonate() => Act(NotYet.Say);

    public void OnDistributeClanStorageItem()
    {
        Shell.PlayClick();
        if (Player.gs_tClan == null)
            return;
        Close();
        NotYet.Say(); // Not built yet: Popup_ClanDistribute with Initialize(clan, _titem).
    }

    public void OnPutInGiveQuestItem() => Act(() => Shell.GetPopup<Popup_NPC_GiveQuestBagItem>()?.SelectItem(_titem));

    public void OnTakeOutGiveQuestItem() => Act(() => Shell.GetPopup<Popup_NPC_GiveQuestBagItem>()?.UnSelectItem(_titem.id));

    void OpenAdvance(int tab)
    {
        if (!Panel_MainMenu.IsOpenedContentsWithAlert(ContentIDs.Advance))
            return;
        Act(() =>
        {
            Popup_Advance.Show(tab);
            Shell.DispatchEvent(GameEventType.BAG_ITEM_TOOLTIP_APPLY_ITEM, _titem.id, false);
        });
    }
}
