/*
 * Decides which button row the tooltip shows and which of its buttons react. RefreshButtons picks
 * at most one row from toolTipType and hides its siblings; the inventory and pet rows are then
 * filled in by their own methods from the item on show. Buttons inside a folding list are added or
 * removed through Offer, while those outside are switched on and off directly. At most one folding
 * list is meant to be open, which OnListToggled keeps up.
 */
using static Orvane.Formats.ResourceTag;
using static Orvane.ToolTipButton.TYPE;

namespace Orvane;

// Which buttons show, and which of them can be pressed.
public sealed partial class Panel_BagItemToolTip
{
    const int ProposedByPlayer = 1;

    public readonly ToggleListButton listBtManageEquip = null!;
    public readonly Button btSetQuickSlot = null!, btApply = null!, btUse = null!;

    readonly SceneObject panel_Buttons = null!, panel_Buttons_Inventory = null!, panel_Buttons_Pet = null!, placeUpgrade = null!;
    readonly ToggleListButton listBtUpgrade = null!, listBtManagePet = null!;
    readonly Button btCraft = null!, btDrop = null!, btDestroy = null!, btEquip = null!, btUnequip = null!;
    readonly Button btEquipUpgrade = null!, btEquipEnchant = null!, btEquipPromote = null!;
    readonly Button btSummonPet = null!, btDecodeScroll = null!, btMoveTo = null!, btMoveToItemBarter = null!;
    readonly Label txtRegisterPet = null!, txtSpawnPet = null!;
    readonly Button btApplyUpgradeRepairBase = null!, btApplyUpgradeRepairMaterial = null!;
    readonly Button btStoragePut = null!, btStorageTake = null!, btClanDistribute = null!;
    readonly Button btPutInGiveQuestItem = null!, btTakeOutGiveQuestItem = null!;
    readonly Label txtDecodeScrollPrice = null!;
    readonly Image iconGoldDecode = null!;

    ToggleListButton[] FoldingLists => [listBtManageEquip, listBtManagePet, listBtUpgrade];

    bool LeadsToBarter => _resItem.ContainsTag(MOVE_TO_EVENT_TOKEN_EXCHANGE);

    bool LeadsToSkill => _resItem.ContainsTag(MOVE_TO_SKILL) && _resItem.job == Player.GetJob();

    /// <param name="listButton">The one that stays as it is.</param>
    public void OnCloseAllListButton(ToggleListButton? listButton = null)
    {
        // Without an argument nothing equals null, so all the lists fold.
        foreach (var list in FoldingLists.Where(list => list != listButton))
            list.SetTurnOn(false);
    }

    void OnListToggled(ToggleListButton list)
    {
        // Folding the others may report back here as well; leaving early on a closed list keeps
        // that from going round in circles.
        if (!list.IsOn)
            return;
        OnCloseAllListButton(list);
        if (list == listBtManageEquip)
            Shell.DispatchEvent(GameEventType.TOOLTIP_MANAGE_OPEN);
    }

    void RefreshButtons()
    {
        OnCloseAllListButton();
        // An item tooltip for something the player does not own matches no case and gets null,
        // which hides the whole button panel.
        var shown = toolTipType switch
        {
            ITEM when IsOwned => panel_Buttons_Inventory,
            PET => panel_Buttons_Pet,
            APPLY => Checked(btApply),
            APPLY_REPAIR_BASE => Checked(btApplyUpgradeRepairBase),
            APPLY_REPAIR_MATERIAL => Checked(btApplyUpgradeRepairMaterial),
            STORAGE_PUT => btStoragePut.Object,
            STORAGE_TAKE => btStorageTake.Object,
            CLAN_DISTRIBUTE => btClanDistribute.Object,
            GIVE_QUEST_ITEM_PUT_IN => btPutInGiveQuestItem.Object,
            GIVE_QUEST_ITEM_TAKE_OUT => btTakeOutGiveQuestItem.Object,
            _ => null,
        };
        panel_Buttons.SetActive(shown != null);
        // Only the chosen row stays active, so a row left over from the previous item cannot
        // remain visible.
        foreach (var row in panel_Buttons.Children)
            row.SetActive(row == shown);
        if (shown == panel_Buttons_Inventory)
            SetInventoryButtons();
        else if (shown == panel_Buttons_Pet)
            SetPetButtons();

        SceneObject Checked(Button button)
        {
            // Only an explicit false disables the button: without a check the result is null,
            // which counts as allowed.
            button.Interactable = _checkItem?.Invoke(_titem.id) != false;
            return button.Object;
        }
    }

    void SetPetButtons()
    {
        var pet = _resItem.GetMyPet();
        // A pet the player does not have gives null, and the labels then offer registering and
        // spawning.
        bool isRegistered = pet != null && Player.gs_registeredPets.Contains(pet);
        txtRegisterPet.Text = (isRegistered ? "Popup_Pet_Main_Button_UnResister" : "Popup_Pet_Main_Button_Resister").L();
        txtSpawnPet.Text = (pet?.IsSpawned == true ? "UI_DeSpawn_Pet" : "UI_Spawn_Pet").L();
    }

    void SetInventoryButtons()
    {
        var kind = _resItem;
        bool isEquipment = ItemRule.IsEquipment(kind);
        bool isCostume = ItemRule.IsAvatarItem(kind);
        // Goods are whatever is neither equipment nor costume. The flags below build on this
        // split, so using and wearing exclude each other.
        bool isGoods = !isEquipment && !isCostume;
        bool isUsable = isGoods && (ItemRule.IsConsumable(kind) || ItemRule.IsNotConsumedUsable(kind));
        // A couple ring is left out of wearing, because it gets the use button below instead of
        // equip and unequip.
        bool isWearable = !isGoods && !ItemRule.IsCoupleRing(kind);
        // A worn piece and any costume are not spare, which rules out crafting, dropping and
        // destroying them.
        bool isSpare = !isCostume && !_isEquiped;

        Offer(listBtManageEquip, btCraft, isSpare && kind.Craftable);
        Offer(listBtManageEquip, btSetQuickSlot, isUsable && !kind.ContainsTag(CAN_NOT_SET_QUICKSLOT));
        btDrop.Interactable = isSpare && kind.canDrop;
        // A lock or seal prevents destroying only for equipment; other items depend on their kind
        // alone.
        btDestroy.Interactable = isSpare && kind.canDestroy && !(isEquipment && (_titem.locked || _titem.@sealed));

        // The upgrade buttons are hidden as a group for goods, costumes and time-limited
        // equipment. Their own state is set all the same and shows once the group does.
        placeUpgrade.SetActive(isEquipment && !ItemRule.IsTimeLimitedItem(_titem));
        Offer(listBtUpgrade, btEquipPromote, isOffered: false);
        btEquipPromote.Interactable = ItemRule.CanPromote(_titem, kind);
        btEquipEnchant.Interactable = ItemRule.CanEnchant(_titem, kind);
        btEquipUpgrade.Interactable = ItemRule.CanUpgrade(_titem, kind);

        // At most one of the two shows, and neither for goods or couple rings.
        btEquip.SetActive(isWearable && !_isEquiped);
        btUnequip.SetActive(isWearable && _isEquiped);
        btUse.SetActive(isUsable || (ItemRule.IsCoupleRing(kind) && CanUseCoupleRing()));
        btSummonPet.SetActive(isGoods && kind.ContainsTag(MATERIAL_PET_SUMMON));
        // A scroll that can be used directly has the use button already, so decoding is offered
        // only for goods that are not usable, and only while the feature is open.
        btDecodeScroll.SetActive(isGoods && !isUsable && kind.ContainsTag(UNKNOWN_MATERIAL_ENCHANT)
            && Shell.IsOpen(RestrictionType.UNKNOWN_MATERIAL_ENCHANT));
        txtDecodeScrollPrice.Text = GameData.ITEM.ENCHANT_DECODE_PRICE.ToMoneyNum();
        // Barter takes precedence, so the two ways of moving on never show together. OnMoveTo
        // decides in the same order.
        btMoveToItemBarter.SetActive(LeadsToBarter);
        btMoveTo.SetActive(!LeadsToBarter && LeadsToSkill);

        // With nothing beside it, the button of the list takes the row and says what it is.
        bool isAlone = panel_Buttons_Inventory.Children.ToArray().Count(part => part.ActiveSelf) == 1;
        listBtManageEquip.Text = isAlone ? "Tooltip_Manage".L() : "";
    }

    /// <summary>
    /// With no marriage record or a single state the ring can be used. Otherwise the player must be
    /// the one who proposed and must not be wearing the ring.
    /// </summary>
    bool CanUseCoupleRing() => Player.gs_tMarriage is not { } marriage || MaritalState.IsSingle(marriage.marital_state)
        || (marriage.propose_type == ProposedByPlayer && !_isEquiped);

    /// <summary>A list shows all of its buttons when it opens, so one that is not offered has to leave it.</summary>
    void Offer(ToggleListButton list, Button button, bool isOffered)
    {
        // Adding puts the button at position 0 of the list; removing hands it over to the
        // tooltip's own object, so it is kept for the next item.
        if (isOffered)
            list.AddButton(button.Object, 0);
        else
            list.RemoveButton(button.Object, Object);
    }
}
