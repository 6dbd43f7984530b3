/*
 * Loads the list of characters, builds a cell for each slot and leads on to login or creation.
 * RequestUpdate asks the server, OnList judges the reply, and Show rebuilds the cells. Joining
 * runs through Join, both from a cell and after a signup packet, and needs _selectedSlot set
 * beforehand. The list, the selection and the managing mode are shared with the deletion half of
 * the class, which reloads through RequestUpdate. One idle timer covers the time in which the list
 * is waited for or shown.
 */
using System.Runtime.InteropServices;

namespace Orvane;

/// <summary>The account's characters on one server group: to join one, make one, delete one or take a deletion back.</summary>
public sealed partial class Popup_Accounts : UIPopup
{
    /// <summary>An idle list is closed, so that the next player in the queue can connect.</summary>
    const float IdleSeconds = 60;

    readonly CharacterCell characterCell = null!;
    readonly Button emptyCell = null!;
    readonly SceneObject slots = null!;
    readonly Label txtServerGroupName = null!;
    readonly Button btAdminMode = null!;
    readonly List<CharacterCell> _cells = [];
    /// <summary>
    /// Free slots only; locked ones are left out, so Refresh cannot enable them.
    /// </summary>
    readonly List<Button> _createCell = [];

    /// <summary>By slot, the empty ones included.</summary>
    List<TPlayer> _tplayers = [];

    TServer server = new();
    /// <summary>
    /// Negative while no slot is chosen; Join then does nothing but click.
    /// </summary>
    int _selectedSlot = -1;
    bool _deleteMode;
    Routine? _coCancel;

    static PlatformManager Platform => PlatformManager.Get();

    bool IsCreationClosed => ServerRule.IsLimitCreateCharacter(server.limit_creation_players, server.created_players);

    /// <summary>
    /// Hides the old list and forgets the selection, as the slots may hold others afterwards. The
    /// idle time already runs while the reply is awaited.
    /// </summary>
    public void RequestUpdate()
    {
        _selectedSlot = -1;
        contents!.SetActive(false);
        RestartIdleTimer();
        Platform.GetAdvertisingID(advertisingId =>
        {
            // The advertising ID arrives by callback, and the popup may have been closed by then.
            if (IsOpen)
                Ask(DescribeAccount(advertisingId), OnList, AskOptions.AnyStatus | AskOptions.Alert, onFailed: OnCancel);
        });
    }

    /// <summary>
    /// Applies the managing mode to the existing cells without asking the server. While managing,
    /// free slots cannot be pressed.
    /// </summary>
    public override void Refresh()
    {
        btAdminMode.Text = (_deleteMode ? "UI_Cancel" : "UI_Management").L();
        btAdminMode.SetActive(_cells.Count > 0);
        _cells.ForEach(cell => cell.SetManaging(_deleteMode));
        _createCell.ForEach(cell => cell.Interactable = !_deleteMode);
    }

    public void OnJoin() => Join(_tplayers.GetSafe(_selectedSlot)?.id ?? 0);

    public void OnSelectServer()
    {
        PlayClick();
        Hide();
        Shell.ShowPopup<Popup_Servers>();
    }

    public void OnLogout()
    {
        PlayClick();
        Scene_Base.DisconnectSilently();
        Shell.LogoutSNS();
        GoScene(Scene_Base.SplashScene, forced: true);
    }

    public override void OnCancel()
    {
        base.OnCancel();
        Scene_Login.Get()?.StartOver();
    }

    public override void Hide()
    {
        // An open question refers to a slot of this list, so it goes with it.
        CloseQuestion();
        base.Hide();
    }

    /// <summary>
    /// The server and the players are stored first, because the cells, the creation check and the
    /// answers to questions read them.
    /// </summary>
    void Show(GetAccounts.Result list)
    {
        server = list.server ?? new();
        _tplayers = list.players;
        contents!.SetActive(true);
        txtServerGroupName.Text = "Popup_Login_ServerName_F".L(server.groupName);
        // Copied to an array first, since destroying a child changes the collection. Inactive
        // children stay.
        foreach (var old in slots.Children.ToArray().Where(static cell => cell.ActiveSelf))
            old.DestroyNow();
        _cells.Clear();
        _createCell.Clear();
        // The position in the reply is the slot number that later requests send, so entries must
        // be neither sorted nor skipped.
        foreach (var (slot, entry) in _tplayers.Index())
        {
            if (entry.id > 0)
                AddCharacter(slot, entry);
            else
                AddEmptySlot(slot, entry.account?.locked == true);
        }
        // With no character at all, the first free slot becomes the default button; otherwise
        // AddCharacter has picked one.
        _createCell.FirstOrDefault()?.Default = _cells.Count == 0;

        // Without a character there is no button to leave that mode, and nothing could be made in it.
        _deleteMode &= _cells.Count > 0;
        Refresh();
        if (list.alert_text.Length > 0)
            Shell.ShowFailure(list.alert_text);
    }

    /// <summary>
    /// Stays hidden until Show has a list to fill it with.
    /// </summary>
    protected override void OnOpening() => contents!.SetActive(false);

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        RequestUpdate();
        Platform.SendFunnel("FTUE_10_Character_Create");
    }

    static GetAccounts DescribeAccount(string? advertisingId) => new()
    {
        snsID = Shell.GetSNSID(),
        deviceOS = Utility.GetOS(),
        deviceOSDetail = RuntimeInformation.OSDescription,
        market = Constants.MARKET,
        language = Localizer.Get().GetLanguage(),
        country = Platform.GetCountry(),
        locale = Platform.GetLocale(),
        adid = advertisingId ?? "",
        vpsn = Shell.GetVPSN(),
        varkel_sn = Shell.GetVarkelSn(),
    };

    /// <summary>
    /// A refused request ends the popup. A banned account gets the server's own text only if the
    /// alert type says so as well; other failures get the text of their status.
    /// </summary>
    void OnList(GetAccounts.Result list)
    {
        if (!StatusCode.IsSuccess(list.status))
        {
            OnCancel();
            bool isBanned = list is { status: StatusCode.LOGIN_BANNED, alert_type: Constants.Alert.BANNED };
            Shell.ShowFailure(isBanned ? list.alert_text : StatusCode.L(list.status));
            return;
        }

        Show(list);
        // Checked after Show, which sets the server and the cells that this reads. With creation
        // closed and no character, the list would offer nothing to do. An account that has a
        // character keeps its list.
        if (IsCreationClosed && _cells.Count == 0)
        {
            OnCancel();
            ServerRule.ShowCreationClosed(server.groupName);
            return;
        }
        Shell.PlaySE("ui_queue_end");
        // Presses the first joinable cell's button, which takes the same path as a press by the
        // player.
        if (Config.autoConnect)
            _cells.Find(static cell => cell.CanJoin)?.btJoin.Press();
    }

    void AddCharacter(int slot, TPlayer character)
    {
        var cell = characterCell.Clone();
        cell.Show(character);
        // Runs before the cell is added, so the search sees only earlier ones: of three cells
        // where the second and third can be joined, the second becomes the default.
        cell.btJoin.Default = cell.CanJoin && !_cells.Exists(static other => other.CanJoin);
        cell.btJoin.Click = () =>
        {
            // OnJoin looks up the player ID by this slot.
            _selectedSlot = slot;
            OnJoin();
        };
        cell.btDelete.Click = () => AskToDelete(slot, character);
        cell.btRecover.Click = () => AskToRecover(slot, character);
        _cells.Add(cell);
    }

    void AddEmptySlot(int slot, bool isLocked)
    {
        var cell = emptyCell.Clone();
        if (isLocked)
        {
            cell.Interactable = false;
            cell.Get<Image>("Mark")!.Icon = Theme.Current.Symbols["lock"];
            cell.Get<Label>("ButtonText")!.Text = "Popup_Account_Locked_Slot".L();
            return;
        }
        cell.Click = () => Create(slot);
        _createCell.Add(cell);
    }

    /// <summary>
    /// Checked on each press, since a player with characters still sees the free slots when
    /// creation is closed.
    /// </summary>
    void Create(int slot)
    {
        PlayClick();
        if (IsCreationClosed)
        {
            ServerRule.ShowCreationClosed(server.groupName);
            return;
        }
        // Stops the idle timer as well, so that making a character has no time limit here.
        // ShowAfterCreation starts it again when the creation popup closes.
        HideContents();
        Shell.ShowPopup<Popup_CreateAccount>().SetServerGroupName(server.groupName).SetSlot(slot).SetOnClose(ShowAfterCreation);
    }

    /// <summary>
    /// Hides the list, stores the account ID and the chosen slot, then starts the login. If that
    /// fails, RequestUpdate brings back a fresh list with no selection.
    /// </summary>
    void Join(long playerID)
    {
        PlayClick();
        if (_selectedSlot < 0)
            return;
        HideContents();
        Preferences.Current.Set(Constants.Key.SNS_ID, Shell.GetSNSID());
        Preferences.Current.Save();
        LoginState.OnLogin(_selectedSlot, playerID);
        // Asked for again: a character that was made a moment ago is not in the list yet.
        Shell.scene?.Login(onFailed: RequestUpdate);
        Platform.SendFunnel("FTUE_11_Character_Complete");
        Platform.SendVKAdsTrackingEvent("04_Character Complete");
    }

    void HideContents()
    {
        _coCancel?.Stop();
        contents!.SetActive(false);
    }

    void ShowAfterCreation()
    {
        contents!.SetActive(true);
        RestartIdleTimer();
    }

    /// <summary>
    /// Stops the running timer first, so there is one at most. The 60 seconds count from the last
    /// reload or return from creation.
    /// </summary>
    void RestartIdleTimer()
    {
        _coCancel?.Stop();
        _coCancel = After(IdleSeconds, () =>
        {
            OnCancel();
            Shell.ShowAlert(Popup_Alert.Type.OK, "Popup_Accounts_Idle".L());
        });
    }

    [OnPacket]
    void JoinNewCharacter(SignupResult result)
    {
        // A failed signup leaves the creation popup open and the selection as it was.
        if (!StatusCode.IsSuccess(result.status))
            return;
        // Closing this popup calls ShowAfterCreation, so it comes ahead of Join, whose
        // HideContents hides the list and stops the timer.
        Shell.HideAllPopupByType<Popup_CreateAccount>();
        // Join refuses a negative slot, and the login state needs the one just filled.
        _selectedSlot = result.slot;
        Join(result.player?.id ?? 0);
    }

    /// <summary>
    /// With the connection gone there is no place in the queue to free, and the idle alert would
    /// only add to the player's messages.
    /// </summary>
    [OnEvent(GameEventType.SOCKET_DISCONNECTED)]
    void StopWaiting() => _coCancel?.Stop();
}
