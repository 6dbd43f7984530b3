/*
 * Shows the raid maps open to a party or a clan, with the details of the chosen one, the party's
 * places and the buttons for matching and entry. Initialize sets the mode, then the difficulty
 * tab, then the selected position, and calls Refresh last, because the map list depends on mode
 * and tab, and the position on that list. Refresh redraws the window from this state and the
 * current player. Choosing a raid, changing the tab, shop refreshes and party or player events
 * come back to it, while a change in the bag redraws just the ticket display.
 */
namespace Orvane;

/// <summary>The raids of a party or of a clan: choose one, gather companions in its four places, and go in.</summary>
public sealed partial class Popup_Raid : DungeonPopup
{
    // Tutorials point at these.
    public readonly TicketBar rtTicket = null!;
    public readonly UITabManager difficulty = null!;
    public readonly RewardStrip cells = null!;
    public readonly SceneObject rtPartyView = null!, rtPartyCells = null!;
    public readonly Button btMatch = null!;
    public readonly CostButton btEntry = null!;

    readonly UIHeaderComponent header = null!;
    readonly UITableView bossList = null!;
    readonly Label txtTitle = null!, txtDesc = null!, txtLimit = null!, txtClanLevelLimitValue = null!, txtContentsInfo = null!;
    readonly Label txtResetTimeText = null!, txtFreeTicketCount = null!, txtPenaltyTime = null!;
    readonly SceneObject objClanLevel = null!, objTicketInfo = null!;
    readonly SceneObject objMatchingText = null!, objMatchingPenaltyText = null!;
    readonly Image img_bg = null!, img_monster = null!;
    readonly RaidPartySlot[] cellParties = [];
    /// <summary>
    /// A position in Shown, not a map ID. It carries over between the easy and hard lists, so the
    /// third easy raid leads to the third hard one.
    /// </summary>
    int selectedMapIndex;
    bool _clanRaid;
    /// <summary>
    /// Kept so that OnDestroyed unsubscribes from the same instance that OnCreated subscribed to.
    /// </summary>
    ItemManager? shop;

    static MyPlayer? Me => MyPlayer.Get();

    EntryTicket Ticket => _clanRaid ? EntryTicket.ClanRaid : EntryTicket.PartyRaid;

    /// <summary>
    /// Clan raids have no difficulty, so the state of the hidden tabs is ignored for them.
    /// </summary>
    bool IsHard => !_clanRaid && difficulty.CurrentIndex != 0;

    /// <summary>
    /// Looked up afresh at each read, so a change of tab takes effect without anything else being
    /// stored.
    /// </summary>
    int[] Shown => MapsOf(_clanRaid ? "ClanPartyRaidMaps" : IsHard ? "HardPartyRaidMaps" : "EasyPartyRaidMaps");

    /// <summary>The selected index is kept when the list changes, and so may lie beyond the end of a shorter one.</summary>
    ResourceMap? selectMap => ResourceMap.Get(Shown.GetClamp(selectedMapIndex, 0));

    /// <param name="mapID">Below 0 for the raid that was entered last.</param>
    /// <param name="isHard">Not used: the difficulty follows from the map.</param>
    public static void Show(bool isClanRaid, long mapID, bool isHard, Action? opened) =>
        Shell.ShowPopup<Popup_Raid>(callback: opened).Initialize(isClanRaid, mapID, isHard);

    public void Initialize(bool clanRaid, long initMapID, bool isHardMode)
    {
        // Comes first, because Ticket and Shown below already depend on it.
        _clanRaid = clanRaid;
        // Without a player the ID stays negative, and the search below then falls back to the
        // first raid.
        if (initMapID < 0 && Me is { } player)
            initMapID = player.LastMapID(Ticket.Mode);

        header.SetHeaderText((clanRaid ? "UI_Title_ClanRaid" : "UI_Title_Dungeon_Raid").L());
        txtContentsInfo.Text = (clanRaid ? "PVE_InfoPanel_ClanRaid" : "PVE_InfoPanel_Raid").L();
        difficulty.SetActive(!clanRaid);
        btMatch.SetActive(!clanRaid);
        objMatchingText.SetActive(!clanRaid);
        if (!clanRaid)
        {
            // The callback is held back because selectedMapIndex is not yet set for this list. A
            // map that is not among the hard ones opens the easy tab.
            difficulty.SetCurrentIndex(MapsOf("HardPartyRaidMaps").Contains((int)initMapID) ? 1 : 0, callBack: false);
            RequestMatchingPenalty();
            PlatformManager.Get().ShowPlacement("enterraid", "_1", "_2");
        }
        // IndexOf gives -1 for a map that is not in the list, which becomes 0, the first raid. The
        // third map of the list gives 2.
        selectedMapIndex = Math.Max(0, Array.IndexOf(Shown, (int)initMapID));
        Refresh();
        // Follows Refresh, which gives the list its rows.
        bossList.ScrollToRow(selectedMapIndex);
    }

    [OnEvent(GameEventType.MY_PARTY_UPDATED, GameEventType.PARTY_MATCHING_UPDATED, GameEventType.MY_PLAYER_UPDATED)]
    public override void Refresh()
    {
        if (Me is not { } player)
            return;
        // Index 5 in a list of three marks row 2, while selectedMapIndex itself stays 5 for a
        // return to the longer list. The inner Max keeps the upper bound at 0 for an empty list,
        // as Math.Clamp throws when the upper bound lies below the lower one.
        bossList.Chosen = Math.Clamp(selectedMapIndex, 0, Math.Max(0, Shown.Length - 1));
        bossList.Show(Shown, FillRaid, Choose);
        RefreshInfo();
        RefreshTicketInfo();

        // False in an arena or clan battle room whatever the level. With no selected map the
        // comparison is against null and also false, so both buttons are disabled.
        bool isHighEnough = Room.Get() is not ({ IsArenaMode: true } or { mode: Room.Mode.CLAN_BATTLE or Room.Mode.CLAN_BATTLE_TOURNAMENT })
            && player.GetPlayerLevel() >= selectMap?.minLevel;
        // A player without a party decides alone and so counts as master.
        bool isMaster = !player.HasParty() || player.IsPartyMaster();
        ShowParty(player, isMaster);
        // Matching looks for more companions and so needs a free place; entry below works with a
        // full party too.
        btMatch.Interactable = isHighEnough && isMaster && !hasMatchingPenalty && HasRoom(player.gs_tparty);
        btEntry.Interactable = isHighEnough && isMaster && !player.IsWaitMatching()
            && (!_clanRaid || player.gs_tplayer?.@public?.clanID > 0);
    }

    public void RefreshInfo()
    {
        // Without a map record the details shown before stay as they are.
        if (Me is not { } player || selectMap is not { } map)
            return;
        if (objClanLevel.SetActiveReturn(_clanRaid))
        {
            txtClanLevelLimitValue.Text = "PlayerLevel_F".L(map.minClanLevel);
            // A player without a clan gets the same colour as one whose clan's level is too low.
            txtClanLevelLimitValue.Ink = player.gs_tClan is { } clan && clan.level >= map.minClanLevel ? "text" : "bad";
        }
        txtTitle.Text = map.name;
        txtDesc.Text = map.desc;
        txtLimit.ShowNeededLevel(map);
        img_bg.Sprite = map.sprite.Get();
        img_monster.Sprite = map.mobSprite.Get();
        RefreshAutoSkipCutsceneToggle();
        if (objTicketInfo.SetActiveReturn(_clanRaid))
        {
            txtResetTimeText.Text = "Popup_Dungeon_GiveTime_Info".L();
            txtFreeTicketCount.Text = "PVE_UI_Clan_Raid_Alert".L(ResourceItem.Get(ItemIDs.FREE_CLANRAID_TICKET)?.resetMaxCount ?? 0);
        }
        else
        {
            HandleDifficulty();
        }
        // Just the first reward pack is previewed. For a clan raid the basic pack is put in front
        // of it.
        var rewards = GameData.Get().GetPackItems(map.rewardPackIDs.FirstOrDefault());
        cells.Show(_clanRaid ? GameData.Get().GetPackItems(map.rewardPackID_Basic).Concat(rewards) : rewards);
    }

    /// <summary>Locks the tabs whose raid at the chosen place is too hard.</summary>
    public void HandleDifficulty()
    {
        // Zip pairs the tabs with the keys by position, so the first button must be the easy one.
        foreach (var (button, key) in difficulty.buttons.Zip((string[])["EasyPartyRaidMaps", "HardPartyRaidMaps"]))
        {
            var map = ResourceMap.Get(MapsOf(key).ElementAtOrDefault(selectedMapIndex));
            // A player of level 40 sees the lock on a raid from level 50. A missing player or map
            // makes the comparison false, which hides the lock.
            button.Object.Find("Lock")?.SetActive(Me?.GetPlayerLevel() < map?.minLevel);
        }
    }

    [OnEvent(GameEventType.MY_PLAYER_BAG_ITEM_UPDATED)]
    public void RefreshTicketInfo()
    {
        // Has its own event, so a change in the bag does not rebuild the raid list and the party.
        rtTicket.Show(Ticket);
        Ticket.ShowCost(btEntry, selectMap?.ticketCount ?? 1, "UI_Entry", "UI_Free");
    }

    /// <summary>Leads to the matching of a map.</summary>
    public void OnPlayDungeon(long mapid)
    {
        Popup_PartyMatching.Show(Room.Mode.PARTY_RAID, mapid);
        OnAllCancel();
    }

    /// <summary>
    /// Joining a field also ends here, so the window does not stay open over the map just entered.
    /// </summary>
    [OnEvent(GameEventType.FIELD_JOINED)]
    public override void OnAllCancel()
    {
        Shell.HideAllPopups();
        CloseHubs();
        Hide();
    }

    public override void OnDungeonBack()
    {
        if (_clanRaid)
            OnCancel();
        else
            base.OnDungeonBack();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        shop = ItemManager.Get();
        shop.OnRefresh += Refresh;
    }

    protected override void OnDestroyed()
    {
        // Without this the shop would go on calling Refresh on a destroyed popup.
        shop?.OnRefresh -= Refresh;
        base.OnDestroyed();
    }

    static int[] MapsOf(string key) => GameData.Get().GetIntArray(key);

    /// <summary>
    /// The party's own limit and the number of places on screen both count: with a limit of 4 and
    /// four places, a party of three has room and one of four has none. No party at all has room.
    /// </summary>
    bool HasRoom(TParty? party) =>
        party == null || (party.players.Count < party.max_player_count && party.players.Count < cellParties.Length);

    void ShowParty(MyPlayer player, bool isMaster)
    {
        // Without a party the player stands alone in the first place.
        var members = player.gs_tparty?.players ?? [player.gs_tplayer!];
        // Runs over the places and not the members, so places without a member are reset to free
        // ones.
        foreach (var (place, slot) in cellParties.Index())
        {
            var member = members.GetSafe(place);
            bool leads = member != null && (!player.HasParty() || member.id == player.gs_tparty!.master_player_id);
            // The member is null for a free place, but RaidPartySlot.Show uses this action just
            // for a member whose public data is known.
            slot.Show(member, leads, isMaster ? OnInvitePlayer : null, () => OpenMember(member!, isMaster));
        }
    }

    void OpenMember(TPlayer member, bool isMaster)
    {
        PlayClick();
        if (!isMaster)
        {
            Popup_PlayerInfo.Show(member.id);
            return;
        }
        // Closes a menu still open for another member before the new one appears at the pointer.
        Shell.HideAllPopupByType<Popup_PlayerMenu>();
        Shell.ShowPopup<Popup_PlayerMenu>().InitializeParty(member, Input.Current.MousePosition);
    }

    void FillRaid(int mapID, SceneObject cell)
    {
        if (ResourceMap.Get(mapID) is { } map)
            cell.Get<Popup_Raid_Cell>()!.Initialize(map);
    }

    void Choose(int mapID)
    {
        selectedMapIndex = Array.IndexOf(Shown, mapID);
        Refresh();
    }

    /// <summary>
    /// The tab is read through IsHard, so a redraw is enough to switch lists.
    /// </summary>
    void OnDifficulty() => Refresh();

    void OnHeaderClose()
    {
        if (_clanRaid)
            OnAllCancel();
        else
            OnCancel();
    }
}
