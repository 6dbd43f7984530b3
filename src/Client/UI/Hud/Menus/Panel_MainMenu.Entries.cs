/*
 * Handlers for the menu's entries, which pass a delegate that shows their screen to one of three
 * helpers. Open checks an optional content lock and goes on to OpenIf, which closes the popups,
 * plays the click, asks a condition, shows the screen and hides the menu. OpenOnTop has the same
 * lock and ending but leaves the popups alone. OnPVP and OnPartyMatching go their own way, and
 * OnClan and OnQuests test more before they call Open. Locks are decided by
 * IsOpenedContentsWithAlert, which also shows the refusal.
 */
namespace Orvane;

// What the entries open.
public sealed partial class Panel_MainMenu
{
    /// <summary>
    /// Its MinLevel is both the threshold in OnTempTower and the number in the refusal.
    /// </summary>
    readonly MenuEntry objTower = null!;

    public void OnProfile() => Open(static () => Popup_PlayerInfo.Show(MyPlayer.Get()!.gs_id));

    public void OnSkills() => Open(static () => Shell.ShowPopup<Popup_Skills>(), ContentIDs.Skill);

    public void OnShowExtraSkill() => OpenOnTop(static () => Popup_ExtraSkill.Show(), ContentIDs.ExtraSkill);

    public void OnStatCalculator() => Open(static () => Popup_StatCalculator.Show());

    public void OnPets() => Open(static () => Popup_Pet.Show(), ContentIDs.Pet);

    public void OnShowHousingPopup() => OpenOnTop(static () => Shell.Reopen<Popup_Housing>().Initialize());

    public void OnShop() => OpenOnTop(static () => Popup_CashShop.Show());

    public void OnItemExchange() => Open(Popup_ItemExchange.Show, ContentIDs.ItemExchange);

    public void OnCraft() => Open(static () => Popup_Craft.Show(), ContentIDs.Craft);

    public void OnAdvance() => Open(() => Popup_Advance.Show(Popup_Advance.TAB_UPGRADE), ContentIDs.Advance);

    public void OnCollection() => Open(static () => Popup_Collection.Show().MoveCompletedHuntCollectionTargetCell());

    public void OnAchievements() => OnAchievements(0, 0);

    public void OnAchievements(int selectTab, int selectSubTab) =>
        Open(() => Shell.Reopen<Popup_Achievements>().Initialize(selectTab, selectSubTab));

    public void OnQuests()
    {
        // Tested before Open, because Open closes all popups and would take the conversation away.
        // Without a scene the comparison with true fails, so the quests still open.
        if (Shell.GetPopup<Popup_NPCSay>() == null && Scene_Game.Get()?.IsActivePanelNPCSayQuest() != true)
            Open(static () => Popup_Quests.Show());
    }

    /// <summary>
    /// A true from the scene keeps the travel popup shut and the menu open. No scene counts as
    /// permission.
    /// </summary>
    public void OnDungeon() => OpenIf(static () => Scene_Game.Get()?.CheckCurrentInstantRoom(true) != true, Popup_Travel.Show);

    /// <summary>
    /// The level is tested inside the delegate, so a player below it also has the popups closed and
    /// the menu hidden, and sees only the label. Without a player the comparison is false and leads
    /// to the label too.
    /// </summary>
    public void OnTempTower() => Open(() =>
    {
        if (MyPlayer.Get()?.GetPlayerLevel() >= objTower.MinLevel)
            Popup_AbyssTower.Show();
        else
            Shell.ShowCenterLabel("Center_NotEnoughLevel_AbyssTower".L(objTower.MinLevel));
    });

    /// <summary>The menu closes only once the server has let the player in.</summary>
    public void OnPVP()
    {
        if (!IsOpenedContentsWithAlert(ContentIDs.RankedArena))
            return;
        Shell.PlayClick();
        // Hide goes along as a callback, so nothing here closes the menu directly.
        Scene_Game.Get()?.ShowArenaPopup(Hide);
    }

    public void OnParty() => OpenIf(CanOpenParty, PartyScreens.Show);

    public void OnPartyMatching()
    {
        if (Room.Get() is { } room)
            Popup_PartyMatching.Show(room.mode, room.troom.mapID);
    }

    public void OnFriends() => Open(static () => Popup_Friends.Show());

    public void OnClan()
    {
        if (!IsOpenedContentsWithAlert(ContentIDs.Clan) || Room.Get() is not { } room)
            return;
        // Decided before Open, so that a refusal during a raid leaves the menu and the other
        // popups as they are.
        if (room.mode == Room.Mode.CLAN_RAID)
        {
            Shell.PlayClick();
            Shell.ShowRefusal("Center_CanNotShow_PopupClan_OnRaid".L());
            return;
        }
        Open(Popup_Clan.ShowOwnOrFinder);
    }

    public void OnMailbox() => Open(static () => Shell.Reopen<Popup_Mailbox>());

    public void OnRanking() => Open(static () => Shell.Reopen<Popup_Ranking>());

    public void OnAnnouncements() => Open(PlatformManager.Get().ShowNotice);

    public void OnSettings() => Open(Popup_Settings.Show);

    public void OnOrientationToggle() => Open(() =>
    {
        // Auto rotation is switched off if it is on, and on from any fixed orientation. Refresh
        // then rewrites the entry's text from the new setting.
        GameSettings.Get().SetAutoOrientation(GameSettings.orientation != ScreenOrientation.AutoRotation);
        Refresh();
        GameSettings.Save();
    });

    /// <summary>
    /// The room's mode must allow the party screen at all. After that a player with a party passes,
    /// and one without needs a mode that allows joining. No room means no.
    /// </summary>
    static bool CanOpenParty() => Room.Get() is { mode: var mode } && Room.CanOpenPartyUI(mode)
        && (MyPlayer.Get()?.gs_tparty != null || Room.CanOpenPartyJoin(mode));

    /// <summary>Closes the other screens and the menu, unless the content is still locked.</summary>
    void Open(Action show, string? content = null)
    {
        // The lock is asked first, so a closed content leaves the popups open and plays no click.
        if (content == null || IsOpenedContentsWithAlert(content))
            OpenIf(static () => true, show);
    }

    /// <param name="isAllowed">Tells the player itself why not; the menu then stays.</param>
    void OpenIf(Func<bool> isAllowed, Action show)
    {
        // Popups must go before show runs, or the screen just opened would be closed with them. It
        // also means that they are gone even when isAllowed refuses.
        Shell.HideAllPopups();
        Shell.PlayClick();
        if (!isAllowed())
            return;
        show();
        Hide();
    }

    /// <summary>Like <see cref="Open"/>, but the other screens stay.</summary>
    void OpenOnTop(Action show, string? content = null)
    {
        if (content != null && !IsOpenedContentsWithAlert(content))
            return;
        Shell.PlayClick();
        show();
        Hide();
    }
}
