/*
 * Opens menus and profiles from the HUD's buttons, readies and refreshes its panels, and closes
 * its windows. StartHud calls PreparePanels and RefreshHud calls RefreshPanels. Each closing
 * method acts first and then tells whether there was something to close; CloseHudPanel chains them
 * with ||, so one press of the back key stops at the first that says yes.
 */
namespace Orvane;

// The panels and buttons of the HUD.
public sealed partial class Scene_Game
{
    public readonly Panel_Items_Bag_2 panelItemsBag = null!;
    public readonly Panel_ToolTip panel_ToolTip = null!;

    public readonly Panel_Player panelPlayer = null!;
    public readonly Panel_MainMenu panelMainMenu = null!;

    /// <summary>The menu of the player who is the target.</summary>
    public void OnShowPlayerInfo()
    {
        Shell.PlayClick();
        // With no target, or one that is not a player, only the click is heard.
        if (MyPlayerUnitManager.GetSelectTarget()?.gs_tunit is { type: UnitType.PLAYER } target)
            Popup_PlayerMenu.Show()
                .Initialize(target.playerID, target.name, 0, Input.Current.MousePosition, showRequestPVP: true);
    }

    public void OnShowProfile() => ShowProfileOf(MyPlayer.Get()?.gs_tplayer);

    /// <param name="index">Among the other members.</param>
    [Unused]
    public void OnPartyMemberProfile(int index) =>
        ShowProfileOf(MyPlayer.Get()?.gs_tparty?.players.FindAll(member => member.id != MyPlayer.Get()!.gs_id).GetSafe(index));

    [Unused]
    public void OnShowPartyProfile() => Panel_Party.Get()?.OnSettings();

    [Unused]
    public void OnEvents() => Panel_Menu_Buttons.Get()?.OnShowEvent();

    /// <summary>
    /// The click sounds even when there is no record to show.
    /// </summary>
    static void ShowProfileOf(TPlayer? record)
    {
        Shell.PlayClick();
        if (record != null)
            Popup_PlayerInfo.Show(record.id);
    }

    /// <summary>
    /// Each Clear has to precede the Get after it, or it would drop what was just set up.
    /// </summary>
    void PreparePanels()
    {
        ItemManager.Clear();
        ItemManager.Get().InitShopItems();
        ChatMacroSettings.Clear();
        ChatMacroSettings.Get();
        Panel_Menu_Buttons.Get()?.Refresh();
    }

    void RefreshPanels(MyPlayer player)
    {
        panelPlayer.HandleTPlayer(player.gs_tplayer);
        if (Room.Get() is not { } room || Panel_SideMenu.GetStagePanel<Panel_AbyssTowerBoard>() is not { } board)
            return;
        // The board is refreshed only while shown, that is, in an ABYSS_TOWER room that is being
        // played.
        board.SetActive(room is { state: Room.State.PLAYING, mode: Room.Mode.ABYSS_TOWER });
        if (board.Object.ActiveSelf)
            board.Refresh(room.troom);
    }

    /// <summary>
    /// Closes these whatever was open, ignoring the answers, where CloseHudPanel would stop at the
    /// first.
    /// </summary>
    public void CloseHudWindows()
    {
        CloseMainMenu();
        CloseBag();
        panelEmoticons.Hide();
    }

    /// <summary>The back key takes back one step of furnishing, or closes one of the HUD's windows, in this order.</summary>
    bool CloseHudPanel() => TakeFurnishingBack() || GiveUpAiming() || CloseMainMenu() || CloseChat() || CloseBag()
        || CloseSmallMenu();

    bool TakeFurnishingBack()
    {
        // Read before OnBack, which may itself end the editing; the press counts as used either
        // way.
        bool wasEditing = gs_isEditing;
        if (wasEditing)
            panelHousing.OnBack();
        return wasEditing;
    }

    bool GiveUpAiming()
    {
        // Close runs even when nothing is aimed, so the answer has to come from the state before
        // it.
        bool wasAiming = TargetingType == SkillTargeting.AREA;
        Panel_AreaSelector.Get()?.Close(endTargeting: true);
        return wasAiming;
    }

    bool CloseMainMenu()
    {
        bool wasShown = panelMainMenu.IsActive;
        panelMainMenu.Hide();
        return wasShown;
    }

    bool CloseBag()
    {
        bool wasOpen = panelItemsBag.isOpen;
        panelItemsBag.Show(false);
        return wasOpen;
    }

    /// <summary>The party's, a potion's list, or what waits behind "more".</summary>
    bool CloseSmallMenu()
    {
        var party = Panel_Party.Get()!.toggle_quickJoin;
        // Taken before the toggle and the lists are reset below, or it would always be false for
        // them.
        bool wasOpen = party.On || panelDpadButtons.potionHP.IsListOpen || panelDpadButtons.potionMP.IsListOpen;
        party.On = false;
        panelDpadButtons.HideAllPotionList();
        // |= calls Fold on each shelf even when wasOpen is already true; || would leave the later
        // shelves unfolded.
        foreach (var shelf in rtCanvas.Object.GetAllInChildren<ButtonShelf>())
            wasOpen |= shelf.Fold();
        return wasOpen;
    }
}
