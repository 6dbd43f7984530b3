/*
 * Runs the compose mode of the costume page, where chosen costumes are sent to the server and the
 * new one is shown. StartCompose opens the mode with an empty choice, AddMaterial and
 * RemoveMaterial change _composeMatIDs, and RefreshCompose draws the cells from it.
 * OnClickConfirmCompose checks gold, materials and ticket; after the player agrees, SendCompose
 * sends the request and ShowComposed stores the new item. While _composedItem is set, the screen
 * shows a result instead of the selection.
 */
namespace Orvane;

// Two costumes of one grade are combined into a new one.
public sealed partial class Popup_PlayerInfo
{
    const float FlashOpacity = 0.6f, FlashSeconds = 0.2f;

    readonly SceneObject panelCompose = null!, panel_avatarButtons = null!, composeScreen = null!;
    readonly Thumb thumbResult = null!;
    readonly Label textResult = null!, textTitle = null!, txtTicket = null!;
    readonly List<Thumb> thumbMats = [];
    readonly List<Label> thumbText = [];
    readonly List<Button> thumbBtnCancels = [];
    readonly Button btAvatarCompose = null!, btnResetCompose = null!;
    readonly CostButton btnCompose = null!;
    readonly Image imgTicket = null!;
    readonly Toggle tglTicket = null!;

    /// <summary>
    /// Item ids in the order of choice. The position is the cell that shows the costume, and the
    /// first one sets the grade for the rest.
    /// </summary>
    readonly List<long> _composeMatIDs = [];
    TItem? _composedItem;
    bool _showAvatarCompose, _InitShowAvatarCompose;

    static int ComposeCost => GameData.ITEM.AVATAR_COMPOSE_COST;

    static bool CanPayCompose => Me.GetCurrency(Currency.GOLD) >= ComposeCost;

    static int ComposeTickets => Me.CountHeld(GameData.ITEM.AVATAR_EXCHANGEABLE_TICKET_ID);

    /// <summary>For the opener: the window starts in this mode once the profile has come.</summary>
    public void ShowAvatarCompose() => _InitShowAvatarCompose = true;

    public void OnClickAvatarCompose()
    {
        PlayClick();
        StartCompose();
    }

    public void OnClickCancelCompose()
    {
        PlayClick();
        _showAvatarCompose = false;
        RefreshWithBag();
    }

    /// <summary>
    /// The materials were already cleared when the result came, so this leads back to an empty
    /// selection.
    /// </summary>
    public void OnClickResetCompose()
    {
        _composedItem = null;
        RefreshInfo();
    }

    public void OnToggleTicket(bool isOn)
    {
        PlayClick();
        // Turning the toggle off needs no check; turning it on without a ticket is refused and
        // undone.
        if (!isOn || ComposeTickets > 0)
            return;
        Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_ITEM);
        tglTicket.SetSilently(false);
    }

    public void OnClickConfirmCompose()
    {
        PlayClick();
        // Gold comes first. The ticket is counted again, because the number may have dropped since
        // the toggle was set.
        if (!CanPayCompose)
            Shell.HandleCommonStatusAsPopup(StatusCode.NOT_ENOUGH_GAME_MONEY);
        else if (_composeMatIDs.Count < thumbMats.Count || (tglTicket.On && ComposeTickets < 1))
            Shell.HandleCommonStatus(StatusCode.NOT_ENOUGH_ITEM);
        else
            Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Alert_Popup_PlayerInfo_Compose".L(), SendCompose)
                .SetDeed("UI_Compose").AsWarning();
    }

    static TItem? CostumeOf(long itemID) => Me.GetBagItem(ItemIDs.AVATAR_BAG, itemID);

    void SetUpCompose()
    {
        // Each pass has its own index variable, so each button keeps the number of its own cell.
        foreach (var (index, button) in thumbBtnCancels.Index())
            button.Click = () => RemoveMaterial(index);
    }

    void StartCompose()
    {
        _showAvatarCompose = true;
        _composedItem = null;
        _composeMatIDs.Clear();
        RefreshWithBag();
        // The tab of sets has no costumes to pick.
        if (bagTab.CurrentIndex == TabBag.AVATAR_SET)
            bagTab.SetCurrentIndex(TabBag.ARMOR);
    }

    /// <summary>Whether the costume could join those that are chosen.</summary>
    bool IsMaterial(TItem item) =>
        !Me.IsEquippedAvatar(item.id) && !ItemRule.IsTimeLimitedItem(item) && !_composeMatIDs.Contains(item.id)
        && (_composeMatIDs is not [var first, ..] || ItemRule.GetGrade(CostumeOf(first)) == ItemRule.GetGrade(item));

    /// <summary>
    /// Checks the costume again, because the choice may have changed while the tooltip was open.
    /// One that no longer fits, such as one of another grade than the first, is dropped without a
    /// message.
    /// </summary>
    [OnEvent(GameEventType.BAG_ITEM_TOOLTIP_APPLY_ITEM)]
    void AddMaterial(long itemID)
    {
        if (!_showAvatarCompose || _composeMatIDs.Count >= thumbMats.Count
            || CostumeOf(itemID) is not { } item || !IsMaterial(item))
            return;
        _composeMatIDs.Add(item.id);
        _composedItem = null;
        RefreshWithBag();
    }

    void RemoveMaterial(int index)
    {
        PlayClick();
        // A cell beyond the chosen materials has nothing to remove.
        if (index >= _composeMatIDs.Count)
            return;
        // Later materials move up one cell. If the first is removed, the next one sets the grade.
        _composeMatIDs.RemoveAt(index);
        RefreshWithBag();
    }

    void SendCompose()
    {
        var request = new ComposeAvatarItem { use_ticket = tglTicket.On };
        // The ids are copied into the request, so the later clearing of the choice does not touch
        // it.
        request.item_ids.AddRange(_composeMatIDs);
        Ask(request, reply =>
        {
            composeScreen.SetActive(true);
            // The result waits until the flash has faded in; ShowComposed then hides the flash and
            // redraws.
            composeScreen.GetOrAdd<CanvasGroup>().FadeIn(FlashSeconds, FlashOpacity).OnComplete(() => ShowComposed(reply.item));
        });
    }

    void ShowComposed(TItem? item)
    {
        composeScreen.SetActive(false);
        _composedItem = item;
        _composeMatIDs.Clear();
        RefreshWithBag();
    }

    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    void ShowComposeTickets() => txtTicket.Text = ComposeTickets.ToMoneyNum();

    void RefreshCompose()
    {
        panelCompose.SetActive(_showAvatarCompose);
        panel_avatarButtons.SetActive(IsMe && IsOnAvatars);
        btAvatarCompose.SetActive(!Shell.IsRestriction(RestrictionType.AVATAR_COMPOSE));
        if (!_showAvatarCompose)
            return;

        // A chosen costume may have left the bag since. Its id must go before the cells are drawn,
        // or the count below would let the button work with a missing material.
        _composeMatIDs.RemoveAll(static id => CostumeOf(id) == null);
        foreach (var (index, thumb) in thumbMats.Index())
        {
            // With one material chosen and two cells, cell 0 shows the costume, and cell 1 gets
            // null and shows an empty thumb without a cancel button.
            var item = index < _composeMatIDs.Count ? CostumeOf(_composeMatIDs[index]) : null;
            ShowCostume(thumb, item);
            thumbText[index].Text = item.GetData()?.name ?? "UI_Material".L();
            thumbBtnCancels[index].SetActive(item != null);
        }

        bool hasResult = _composedItem != null;
        ShowCostume(thumbResult, _composedItem);
        if (!hasResult)
            thumbResult.RefreshItem_Custom(GlobalData.Get().spriteUnknown, ResourceItemType.AVATAR_HAT, default);
        textResult.Text = _composedItem.GetData()?.name ?? "";
        textTitle.Text = (hasResult ? "Popup_PlayerInfo_Compose_Result" : "Popup_PlayerInfo_Compose_Select").L();
        btnResetCompose.SetActive(hasResult);
        btnCompose.SetActive(!hasResult);
        // Only the number of materials locks the button. Missing gold leaves it clickable, so that
        // the click can tell the player.
        btnCompose.SetName("UI_Compose".L()).SetPrice(Currency.GOLD, ComposeCost).SetShowCost(ComposeCost > 0)
            .SetInteractable(_composeMatIDs.Count == thumbMats.Count);
        imgTicket.Sprite = ResourceItem.Get(GameData.ITEM.AVATAR_EXCHANGEABLE_TICKET_ID)?.sprite.Get();
        ShowComposeTickets();

        static void ShowCostume(Thumb thumb, TItem? item) =>
            (item == null ? thumb.RefreshAvatarEmpty() : thumb.RefreshItem(item)).SetBackground(Thumb.BackType.SLOT_CASH);
    }
}
