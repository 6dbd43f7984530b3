/*
 * Carries an item from the tap to the server request. UseItem checks first, and UseItemDo then
 * plays the sound, asks about a seal and hands over to UseGameItemSend, which chooses the request
 * by the item's kind. Most kinds end in SendUse, which starts the cool-down and then asks the
 * server; equipment, pet eggs and couple rings go their own ways. Replies to potions and group
 * items come back to KeepUpPotionSlot, which keeps the two potion buttons in step with the bag.
 */
using static Orvane.Formats.ResourceItemType;

namespace Orvane;

// The one way to use an item: its sound, its questions, and the request that its kind needs.
public sealed partial class MyPlayerUnit
{
    /// <summary>Play goes on meanwhile, and two potions in a row are two uses.</summary>
    const AskOptions InPlay = AskOptions.NoOverlay | AskOptions.EveryReply;

    /// <param name="showAlert">A sealed item leads to the question whether to unseal it.</param>
    /// <param name="isWithCenterMessage">A refusal says why.</param>
    public bool UseItem(TItem? item, bool showAlert, bool forced, bool isWithCenterMessage)
    {
        var resItem = item.GetData();
        if (!CanUseItem(resItem, item, forced, isWithCenterMessage))
            return false;
        UseItemDo(resItem, item, showAlert);
        return true;
    }

    /// <summary>
    /// Tests nothing but null and the seal, so a caller that skips UseItem must ask CanUseItem
    /// first.
    /// </summary>
    public void UseItemDo(ResourceItem? resItem, TItem? item, bool showAlert)
    {
        if (resItem == null || item == null)
            return;
        // The popup takes over from here: no sound, no cool-down and no request come from this
        // method.
        if (resItem.ContainsTag(ResourceTag.CHANGE_NAME))
        {
            Shell.ShowPopup<Popup_ChangeName>().Initialize(resItem);
            return;
        }

        PlayUse(resItem, item);
        if (resItem.ContainsTag(ResourceTag.PORTAL))
            NavigationManager.Get().StopAll(verbose: true);
        // The question ends this use. Unsealing does not use the item afterwards, so the player
        // has to tap again.
        if (item.@sealed && showAlert)
        {
            AskToUnseal(item);
            return;
        }

        UseGameItemSend(resItem, item);
        // The name is one above the grade: grade 1 asks for EquipGrade2Item, and grade 0 asks for
        // nothing.
        if (ItemRule.GetGrade(item) is > 0 and var grade)
            PlatformManager.Get().ShowPlacement($"EquipGrade{grade + 1}Item");
        MarkQuestObject(resItem);
    }

    /// <summary>The sound, and for what is eaten the gesture that others see.</summary>
    static void PlayUse(ResourceItem resItem, TItem item)
    {
        if (ItemRule.IsEatable(resItem))
        {
            Shell.PlaySE(string.IsNullOrEmpty(resItem.useSound) ? "fx_eat" : resItem.useSound);
            if (resItem.eatAnimation)
                WorldClient.Get().SendPacket(new Say { text = "/eat", chat_message_type = ChatMessageType.LOCAL });
        }
        else if (ItemRule.IsEquippable(resItem.type))
        {
            // Read before the request goes out, while the worn state still tells which way the
            // toggle will go.
            Shell.PlaySE(MyPlayer.Get()?.IsWorn(item.id) == true ? "fx_item_unequip" : "fx_item_equip");
        }
        else
        {
            Shell.PlaySE(resItem.useSound);
        }
    }

    /// <summary>It runs from the sending on, whatever the reply, so that a second tap is refused here.</summary>
    static void StartCooling(TItem item, ResourceItem resItem)
    {
        // Two cool-downs may start: one for the item's type, with a length that depends on its
        // level, and one for its group if it has one.
        MyPlayer.Get()?.StartItemCooling(resItem.type, resItem.coolTime.Get(item.level));
        if (UseRule.GetGroup(resItem) is { } group)
            MyPlayer.Get()?.StartItemCooling(resItem.groupCoolTimeID, group.second);
    }

    void MarkQuestObject(ResourceItem resItem)
    {
        // CanUseQuestItem is true only with a touched trigger, and that is what allows the
        // null-forgiving call below.
        if (resItem.ContainsTag(ResourceTag.USE_ONLY_QUEST) && CanUseQuestItem(resItem))
            touchedQuestObjectTrigger!.HandleMark(QuestObjectTrigger.HandleMarkType.USEITEM, resItem.id);
    }

    /// <summary>
    /// The order of the tests decides. A potion with a group id above 0 takes the group path and
    /// never reaches the potion branch, and a portal tag counts only if no earlier kind matches. A
    /// new kind belongs above the last branch, which sends a plain UseGameItem for whatever is
    /// left.
    /// </summary>
    void UseGameItemSend(ResourceItem resItem, TItem item)
    {
        if (resItem.groupCoolTimeID > 0)
            UseGroupCoolTimeItem(item, resItem);
        else if (ItemRule.IsPotion(resItem))
            UsePotionItemSend(item, resItem, 1);
        else if (ItemRule.IsCoupleRing(resItem))
            UseCoupleRing(item, resItem);
        else if (ItemRule.IsEquippable(resItem.type))
            EquipGameItemSend(resItem, item);
        else if (resItem.type is PERMANENT_STAT_ITEM)
            SendUse(item, resItem, new UsePermanentStatItem { item_id = item.id, use_count = 1 });
        else if (resItem.type is GACHA_BAG_ITEM or SET_BAG_ITEM)
            OpenBox(item, resItem);
        else if (resItem.type is GACHA_PET_ITEM)
            UseGacahPetItemSend(item, resItem);
        else if (resItem.ContainsTag(ResourceTag.PORTAL))
            SendUse(item, resItem, new UsePortalItem { item_id = item.id, use_count = 1 });
        else if (resItem.type is MARRIAGE_CARVING_MATERIAL)
            UseMarriageCarvingMaterial(item, resItem);
        else if (resItem.type is MARRIAGE_BEEPER)
            UseMarriageBeeper(item, resItem);
        else if (resItem.type is QUEST_SCROLL)
            SendUse(item, resItem, new UseQuestScrollItem { data_id = item.data_id }, options: AskOptions.None);
        else if (resItem.type is TELEPORT_SCROLL)
            SendUse(item, resItem, new UseTeleportScrollItem { data_id = item.data_id }, options: AskOptions.None);
        else
            SendUse(item, resItem, new UseGameItem { itemID = item.id }, _ => Shell.DispatchEvent(GameEventType.ITEM_USED, item));
    }

    /// <summary>
    /// The default options suit uses during play. Callers that pass None give up both NoOverlay and
    /// EveryReply.
    /// </summary>
    void SendUse<TReply>(
        TItem item, ResourceItem resItem, IRequest<TReply> request, Action<TReply>? onReply = null, AskOptions options = InPlay)
        where TReply : class, ProtoBuf.IExtensible
    {
        StartCooling(item, resItem);
        this.Ask(request, onReply, options);
    }

    void UsePotionItemSend(TItem item, ResourceItem resItem, int count) =>
        SendUse(item, resItem, new UsePotionItem { item_id = item.id, use_count = count }, _ => KeepUpPotionSlot(resItem));

    /// <summary>A refusal brings the group's true cool-down too.</summary>
    void UseGroupCoolTimeItem(TItem item, ResourceItem resItem)
    {
        // Without a known group nothing is sent and no cool-down starts.
        if (UseRule.GetGroup(resItem) == null)
            return;
        SendUse(item, resItem, new GroupCoolTimeItemUse { item_tid = item.id, item_data_id = item.data_id }, reply =>
        {
            if (reply.cool_time is { cool_time_id: > 0 })
                MyPlayer.Get()?.StartItemCooling(reply.cool_time);
            // The request is made with AnyStatus, so this callback has to sort out refusals
            // itself. Only a success may show contents or touch the potion slot.
            if (!StatusCode.IsSuccess(reply.status))
                Shell.HandleCommonStatus(reply.status);
            else if (reply.result_items.Count > 0)
                ShowContents(resItem, 1, reply.result_items);
            else
                KeepUpPotionSlot(resItem);
        }, InPlay | AskOptions.AnyStatus);
    }

    /// <summary>Redraws the potion's button. After the last of its kind the strongest other one takes its place.</summary>
    static void KeepUpPotionSlot(ResourceItem potion)
    {
        // A potion that is in neither slot has no button to redraw.
        if (MyPlayer.Get() is not { } player || (potion.id != player.potion_1 && potion.id != player.potion_2))
            return;

        // If both slots held the same potion, it would count as the health one.
        bool isHealth = potion.id == player.potion_1;
        bool showsInfo = Room.Get() is { } room && !Room.Mode.IsNormalFieldMode(room.mode);
        var pad = Panel_Dpad_Buttons.Get();
        if (isHealth)
            pad?.RefreshHPPotion(showsInfo);
        else
            pad?.RefreshMPPotion(showsInfo);

        // Sealed potions count as well, so the slot changes only when not even a sealed one is
        // left.
        if (player.GetBagItemByDataID(ItemIDs.GAME_BAG, potion.id, withSealed: true) == null)
        {
            // With no other potion of this sort the slot keeps the id of the one used up.
            if ((isHealth ? player.GetPotionItems_HP() : player.GetPotionItems_MP()) is not [var next, ..])
                return;
            // Both slots are set together, so the other one is passed back unchanged: with slots
            // 11 and 22, a next health potion 15 gives 15 and 22.
            player.SetPotionSlot(isHealth ? next.id : player.potion_1, isHealth ? player.potion_2 : next.id);
            // The hint that the last one was too weak must not stay for a strong one.
            ShowCriteria(next);
        }
        else if (showsInfo)
        {
            ShowCriteria(potion);
        }

        void ShowCriteria(ResourceItem onButton)
        {
            if (isHealth)
                pad?.ShowPotionCriteriaHP(onButton);
            else
                pad?.ShowPotionCriteriaMP(onButton);
        }
    }
}
