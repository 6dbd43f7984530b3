/*
 * Carries out what the tooltip's buttons ask for. Most handlers go through Act, which plays the
 * click, runs the action and then closes the tooltip; those that may stay open or must close
 * earlier do these steps themselves. Actions that belong to another screen are only announced as
 * an event with the item's id. The shared state is _titem and _resItem, the item on show, which
 * handlers copy to a local before a question or popup that answers later.
 */
using static Orvane.GameEventType;
using static Orvane.Popup_Alert.TargetButton;

namespace Orvane;

// What the buttons do. A question that is answered later holds on to its item, since the tooltip may show another by then.
public sealed partial class Panel_BagItemToolTip
{
    const string NoQuestionDay = Constants.Key.CANNOT_ASK_TODAY_CONFIRM_DECODE_SCROLL;

    public static void TakeStorageItem(TItem tItem, int count) => Popup_Storage.TakeItem(tItem.id, count);

    public void OnEquipItem() => Act(() =>
    {
        MyPlayerUnit.Get()?.UseItem(_titem, showAlert: true, forced: false, isWithCenterMessage: true);
        Shell.DispatchEvent(SHOW_BAG_ITEM_TOOLTIP_POPUP_EQUIP_CLICKED);
    });

    public void OnUseItem()
    {
        // The item is kept before OnClose, because Use may run at once or only after the player
        // has answered the warning.
        var item = _titem;
        OnClose();
        // An item that can be bartered is lost by using it, so only this case asks first.
        if (LeadsToBarter)
            Shell.ShowQuestionOnTop("Alert_WarningRemovedWhenUsed".L(), Use).SetDeed("Tooltip_Use").AsWarning();
        else
            Use();

        void Use() => MyPlayerUnit.Get()?.UseItem(item, showAlert: false, forced: false, isWithCenterMessage: true);
    }

    public void OnApplyItem() => Announce(BAG_ITEM_TOOLTIP_APPLY_ITEM);

    public void OnPutStorage() => Announce(BAG_ITEM_TOOLTIP_PUT_STORAGE_ITEM);

    public void OnApply_UpgradeRepairBase() => Announce(BAG_ITEM_TOOLTIP_APPLY_UPGRADE_REPAIR_ITEM);

    public void OnApply_UpgradeRepairMaterial() => Announce(BAG_ITEM_TOOLTIP_APPLY_UPGRADE_REPAIR_MATERIAL);

    /// <summary>
    /// The lock is toggled: the request carries the opposite of the present state. The bag must be
    /// named too, and an item shown for taking out lies in the storage, not in the bag its kind
    /// would suggest.
    /// </summary>
    public void OnLockItem() => Player.LockItemSend(
        toolTipType == ToolTipButton.TYPE.STORAGE_TAKE ? ItemIDs.STORAGE : ItemRule.GetBagID(_resItem), _titem, !_titem.locked);

    public void OnSeal()
    {
        var item = _titem;
        Shell.PlayClick();
        // A locked item is refused before anything else, and the tooltip stays open so that it can
        // be unlocked there.
        if (item.locked)
        {
            Shell.ShowRefusal(StatusCode.ITEM_LOCKED);
            return;
        }
        // The same button works both ways: a sealed item leads to the unsealing question, an
        // unsealed one to the sealing popup, which hands back the item to seal.
        if (item.@sealed)
            MyPlayerUnit.AskToUnseal(item);
        else
            Shell.ShowPopup<Popup_Alert_Seal>().Initialize(item, static chosen => MyPlayerUnit.Get()?.SealItemSend(chosen));
        Close();
    }

    public void OnDrop() => Act(() => Panel_DropArea.OnDropItem(_titem));

    public void OnDestroyItem()
    {
        Shell.PlayClick();
        // The tooltip closes only if the destroy popup did open; otherwise the player keeps
        // looking at the item.
        if (Player.OpenPopupDestroyBagItem(_titem))
            Close();
    }

    public void OnTakeStorage() => Act(() =>
    {
        var item = _titem;
        // A kind with a maximum of 1 has no count to choose, so a plain question takes one; others
        // go to the count popup, which calls TakeStorageItem with the chosen number.
        if (_resItem.maxCount == 1)
            Shell.ShowQuestionOnTop("Popup_Alert_Item_Take".L(_resItem.name), () => TakeStorageItem(item, 1))
                .SetDeed("Tooltip_StorageTake")
                .SetTitle("Popup_ItemCount_Title_TakeItem".L());
        else
            Popup_ItemCount.Show(Popup_ItemCount.Type.TAKE_ITEM, item, TakeStorageItem);
    });

    public void OnDecodeUnknownMaterialEnchant() => Act(() =>
    {
        // The request is built now with the id of this item, so a late confirmation still decodes
        // the scroll that was asked about.
        var request = new DecodeUnknownScroll { titem_id = _titem.id };
        int today = GameTime.Get().NowLocal.GetYmd();
        // The preference holds the day on which the player asked for no more questions. It
        // silences the question only while it equals today's local date, so the next day asks
        // again.
        if (Preferences.Current.GetInt(NoQuestionDay) == today)
            Send();
        else
            Shell.ShowQuestionOnTop("Popup_Alert_Decode_Echant_F".L(GameData.ITEM.ENCHANT_DECODE_PRICE), Send)
                .SetDeed("Tooltip_Decode")
                .SetCheckBox("Popup_Alert_Not_Ask_Today".L(), StopAsking);

        void Send() => Shell.Ask(request, options: AskOptions.NoOverlay);

        void StopAsking()
        {
            Preferences.Current.Set(NoQuestionDay, today);
            Preferences.Current.Save();
        }
    });

    public void OnMoveTo()
    {
        // Both answers depend on the item on show, so they are read before Close can change it.
        bool leadsToBarter = LeadsToBarter;
        bool leadsToSkill = LeadsToSkill;
        Shell.PlayClick();
        Scene_Game.Get()?.panelItemsBag.Show(false);
        Close();
        // Barter goes first when an item could lead to both, in step with the buttons, which show
        // the skill one only without barter.
        if (leadsToBarter)
            AskHowToReachBarter();
        else if (leadsToSkill)
            Shell.ShowPopup<Popup_Skills>().ShowSkill((int)_resItem.param1.Get());
    }

    static void AskHowToReachBarter()
    {
        // Without exchange data there is no trader to go to, and nothing is asked.
        if (GameData.EXCHANGE is not { EVENT_TOKEN_TRADER_ID: var traderID } exchange)
            return;
        // The map depends on the player's home nation; a nation without an entry gives -1.
        int mapID = exchange.EVENT_TOKEN_MAP_ID_BY_NATION.GetValueOrDefault(Player.gs_tplayer?.@public?.hometownID ?? 0, -1);
        string question = "Alert_MoveToItemBarter".L(ResourceUnit.GetName(traderID), ResourceMap.GetName(mapID));
        // The cancel button serves as a second choice, walking, so the close button is switched on
        // as the way to do neither.
        Shell.ShowQuestionOnTop(question, Teleport)
            .SetButtonText(BtOK, "UI_MoveToItemBarter_Teleport".L())
            .SetButtonText(BtCancel, "UI_MoveToItemBarter_Walk".L())
            .SetButtonCallback(BtCancel, Walk)
            .SetCloseButtonActive(true);

        // Teleporting only reaches the map; once that has succeeded, Walk leads the player on to
        // the trader.
        void Teleport() => Player.JoinRoomByMapID(mapID, onSuccess: Walk, npcID: traderID);

        void Walk() => NavigationManager.Get().StartNavigationToNPC(traderID, filterMapID: mapID);
    }

    /// <summary>Leaves the item to the screen that opened the tooltip.</summary>
    void Announce(GameEventType type) => Act(() => Shell.DispatchEvent(type, _titem.id));

    /// <summary>
    /// The action runs before Close, so it can still read _titem and _resItem directly.
    /// </summary>
    void Act(Action action)
    {
        Shell.PlayClick();
        action();
        Close();
    }
}
