/*
 * Loads a player's profile from the server and shows it on main tabs for facts, equipment,
 * costumes and marriage, with inner tabs for stats, titles, history and guest book. Initialize
 * stores the opener's wishes in onOpened and sends the request; ReceiveProfile stores the reply,
 * runs onOpened to pick the tabs, then draws with RefreshInfo. Later updates take the same path
 * without onOpened. While onOpened is set, RefreshInfo draws nothing, and a failed load closes the
 * window.
 */
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The profile of a player, one's own or another's. This part loads it and switches between its pages.</summary>
public sealed partial class Popup_PlayerInfo : UIPopup
{
    readonly UIHeaderComponent header = null!;
    /// <summary>
    /// mainTab takes the indices of MainTab, tab those of Tab.
    /// </summary>
    readonly UITabManager mainTab = null!, tab = null!;
    readonly SceneObject contentsPage = null!, equipPage = null!, panelEquip = null!;
    readonly ScrollView infoPage = null!;
    readonly Panel_Items_PlayerInfo panel_slots = null!;
    readonly Popup_PlayerInfo_Story history = null!;
    readonly Popup_Stats_History statsHistory = null!;
    readonly Popup_Playerinfo_GuestBook guestbook = null!;
    readonly Popup_PlayerInfo_Marriage panelMarriage = null!;

    /// <summary>
    /// Both are null until the first usable reply and are then replaced together.
    /// </summary>
    TPlayer? _tplayer;
    TUnitClothes? _tclothes;
    /// <summary>
    /// _canRefreshCharacter marks the preview as out of date; RefreshPreview draws only when it is
    /// set, and clears it.
    /// </summary>
    bool _canRefreshCharacter = true, _isInventoryView;

    /// <summary>What the opener asked for, until the profile has come. Nothing is drawn before.</summary>
    Action? onOpened;

    /// <summary>
    /// The player last asked for. Until the reply comes, _tplayer may still be the one before.
    /// </summary>
    public long gs_playerID { get; private set; }

    public bool HideHat { get; private set; }

    /// <summary>
    /// Speaks of the loaded profile, not the requested one, and is false before the first reply.
    /// </summary>
    public bool IsMe => _tplayer != null && _tplayer.id == MyPlayer.Get()?.gs_id;

    static MyPlayer Me => MyPlayer.Get()!;

    /// <summary>Whether a change in a bag is about equipment or a costume.</summary>
    public static bool IsAboutWearable(int bagID, int dataID) => bagID != ItemIDs.CABINET_BAG
        && ResourceItem.Get(dataID) is { } data && ItemRule.IsEquippable(data.type);

    /// <summary>Opens a player's profile in place of any that is open.</summary>
    public static Popup_PlayerInfo Show(
        long playerID, int mainTab = MainTab.CONTENTS_INFO, bool isInventoryView = false, int contentsTab = Tab.STATS)
    {
        var window = Shell.Reopen<Popup_PlayerInfo>();
        window.Initialize(playerID, mainTab, isInventoryView, contentsTab, initPreview: false);
        return window;
    }

    public void Initialize(int infoView) => Initialize(Me.gs_id, infoView, isInventoryView: false, Tab.STATS, initPreview: false);

    public void Initialize(TPlayer tplayer, int mainView, bool isInventoryView, bool initPreview) =>
        Initialize(tplayer.id, mainView, isInventoryView, Tab.STATS, initPreview);

    /// <summary>An open window may be sent on to another player.</summary>
    public void Initialize(long playerID, int mainTab, bool isInventoryView, int contentsTab, bool initPreview)
    {
        gs_playerID = playerID;
        header.SetHeaderText("UI_Title_PlayerInfo_Main".L()).ClearCurrency();
        // Compares the id because IsMe would still describe the profile loaded before.
        if (playerID == Me.gs_id)
            header.SetCurrency(Currency.RUBY).SetCurrency(Currency.GOLD);
        // Must be set before RequestUpdate, which takes it as the sign of a first load. It runs
        // after the reply is stored, so IsMe then speaks of the new player.
        onOpened = () =>
        {
            _isInventoryView = isInventoryView && IsMe;
            // Can only ask for a redraw; false doesn't cancel one already due.
            _canRefreshCharacter |= initPreview;
            OpenOn(mainTab, contentsTab);
        };
        RequestUpdate(showLoading: true);
    }

    /// <summary>Only a first load that fails closes the window.</summary>
    public void RequestUpdate(bool showLoading, Action? callback = null) => Ask(
        new GetPlayerInfo { playerID = gs_playerID },
        reply => ReceiveProfile(reply, callback),
        showLoading || onOpened != null ? AskOptions.None : AskOptions.Background,
        onFailed: CloseIfEmpty);

    public void InitPreview()
    {
        _canRefreshCharacter = true;
        RefreshInfo();
    }

    public void OnTurnLeftPreview() => panel_slots.playerPreview.TurnLeft();

    public void OnTurnRightPreview() => panel_slots.playerPreview.TurnRight();

    public void OnMyInfo()
    {
        PlayClick();
        Initialize(Me.gs_id, MainTab.CONTENTS_INFO, isInventoryView: false, Tab.STATS, initPreview: true);
    }

    public void RefreshTab() => Panel_ToolTip.Get()?.HideAll();

    public override void OnCancel()
    {
        // Sent only on this path; Hide by itself doesn't acknowledge.
        AcknowledgeTitles();
        base.OnCancel();
    }

    public override void Hide()
    {
        RefreshTab();
        base.Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        options |= OPTION.UNLOAD_UNUSEDASSET;
        mainTab.onChanged = OnChangeMainTab;
        tab.onChanged = OnChangedTab;
        // Added with +=, so handlers already on the buttons stay.
        tab.buttons.ForEach(button => button.Click += RevealContents);
        SetUpBag();
        SetUpCompose();
    }

    void CloseIfEmpty()
    {
        // Still set means that the requested profile was never shown. After a failed background
        // refresh it is null, and the window stays open with the old data.
        if (onOpened != null)
            Hide();
    }

    void ReceiveProfile(GetPlayerInfoResult reply, Action? callback)
    {
        // Requires the public part too, which lets RefreshInfo use it without a check. Otherwise
        // neither the callback nor a redraw runs.
        if (reply.player is not { @public: { } known } player)
        {
            CloseIfEmpty();
            return;
        }

        var clothes = reply.clothes ?? new();
        // Has to compare before the fields below are overwritten. The encoded bytes are compared
        // because each reply brings new objects, even when the clothes are the same.
        _canRefreshCharacter |= _tclothes == null || HideHat != reply.hideHat
            || !WireCodec.Encode(clothes).SequenceEqual(WireCodec.Encode(_tclothes));
        _tplayer = player;
        _tclothes = clothes;
        HideHat = reply.hideHat;
        contentsPage.SetActive(true);
        if (!IsMe)
            header.SetHeaderText(RichText.Escape(known.name));

        // Goes before RefreshInfo, since OpenOn clears onOpened and so lets the drawing through.
        onOpened?.Invoke();
        callback?.Invoke();
        RefreshInfo();
    }

    void OpenOn(int mainIndex, int contentsIndex)
    {
        bool showsMarriage = IsMe && !Shell.IsRestriction(RestrictionType.WEDDING);
        mainTab.SetButtonActive(MainTab.MARRIAGE, showsMarriage);
        tab.SetButtonActive(Tab.TITLES, IsMe);
        InitAvatarSetTabButtons(callback: false);
        // Pages the player may not see fall back: MARRIAGE asked for on another's profile opens
        // CONTENTS_INFO, and TITLES opens STATS.
        mainTab.SetCurrentIndex(mainIndex == MainTab.MARRIAGE && !showsMarriage ? MainTab.CONTENTS_INFO : mainIndex);
        tab.SetCurrentIndex(contentsIndex == Tab.TITLES && !IsMe ? Tab.STATS : contentsIndex);
        // Cleared only after both tabs are chosen, so that RefreshInfo calls made by the tab
        // handlers return early and ReceiveProfile draws once.
        onOpened = null;
        // RevealContents measures positions on screen, so it waits for a frame.
        if (tab.CurrentIndex != Tab.STATS)
            this.WaitForFrame(RevealContents);
        if (_InitShowAvatarCompose && IsMe)
            StartCompose();
        // The wish to compose counts for one opening, even if that showed another player.
        _InitShowAvatarCompose = false;
    }

    void OnChangeMainTab()
    {
        RefreshTab();
        // The preview shows costumes on every main tab but equipment, so a switch makes it stale.
        _canRefreshCharacter = true;
        _isInventoryView = MainTab.IsTabInventoryView(mainTab.CurrentIndex);
        _canRefreshBag = _isInventoryView;
        _showAvatarCompose = false;
        panelItemsBag.SetBagItemID(IsOnEquipment ? ItemIDs.GAME_BAG : ItemIDs.AVATAR_BAG);
        if (IsOnAvatars)
            panel_slots.OnAvatarArrange();
        else
            panel_slots.OnEquipArrange();
        // Last, because it reads the flags and the bag set above.
        RefreshInfo();
    }

    void OnChangedTab()
    {
        ShowTitleRewards(false);
        RefreshInfo();
        _openedTitleTab |= tab.CurrentIndex == Tab.TITLES;
        // While a profile opens, _tplayer is already stored, so a window opened on HISTORY loads
        // at once.
        if (tab.CurrentIndex == Tab.HISTORY && _tplayer != null)
        {
            history.Initialize(_tplayer.id);
            statsHistory.Load(_tplayer.id);
        }
        if (tab.CurrentIndex == Tab.GUESTBOOK)
            guestbook.Initialize(_tplayer, _tclothes, HideHat);
        panelItemsBag.ScrollToTop();
    }

    /// <summary>In portrait the pages lie below the facts, out of sight.</summary>
    void RevealContents()
    {
        // How far the tabs' upper edge lies below the top of the view. With the top at 400 and the
        // edge at -200 it is 600; from position 0 the page glides to 600, or to 450 if Range ends
        // there.
        float above = infoPage.Rect.Local.Top - infoPage.Object.ToLocal(tab.Rect.World.Max).Y;
        infoPage.GlideTo(Vector2.Min(infoPage.Position + new Vector2(0, above), infoPage.Range));
    }

    void RefreshInfo()
    {
        if (_tplayer == null || _tclothes == null || onOpened != null)
            return;
        bool isOnMarriage = mainTab.CurrentIndex == MainTab.MARRIAGE;
        // On another player's equipment tab _isInventoryView is true but IsMe isn't, so the facts
        // stay and the bag is hidden.
        bool showsBag = IsMe && _isInventoryView;
        infoPage.SetActive(!showsBag && !isOnMarriage);
        equipPage.SetActive(showsBag);
        mainTab.SetActive(!_showAvatarCompose);
        panelEquip.SetActive(!_showAvatarCompose && !isOnMarriage);
        panelMarriage.SetActive(isOnMarriage && IsMe);
        RefreshCompose();
        // Leaves before the preview is drawn, so a pending redraw waits for the next tab that
        // shows it.
        if (isOnMarriage)
        {
            panelMarriage.Refresh();
            return;
        }

        ShowFacts(_tplayer);
        ShowStats(_tplayer);
        panel_slots.Refresh(_tplayer, _tclothes, IsOnAvatars);
        RefreshPreview(_tplayer.@public!, _tclothes);
        if (showsBag && _canRefreshBag)
            RebuildBag();
        RefreshFame();
        RefreshTitle();
    }

    void RefreshPreview(TPlayerPublic known, TUnitClothes clothes)
    {
        const int DisguiseFlag = 2, DisguiseUnitID = 102;
        if (!_canRefreshCharacter)
            return;
        _canRefreshCharacter = false;
        // Tests one bit: levels 2, 3 and 6 have it, 1 and 4 don't. The first test shuts out
        // negative numbers, whose bits could match.
        bool isDisguised = known.gm_level >= 1 && (known.gm_level & DisguiseFlag) != 0;
        // A fresh record holds only what the preview needs, so the disguise never alters the
        // loaded profile.
        var looks = new TPlayer
        {
            @public = new() { avatarUnitID = isDisguised ? DisguiseUnitID : known.avatarUnitID },
            @private = new() { hide_hat = HideHat },
            clothes = isDisguised ? WeaponsOf(clothes) : clothes,
        };
        panel_slots.playerPreview.Show(looks, showsCostumes: !IsOnEquipment);
    }

    /// <summary>
    /// Keeps weapon and shield from both sets and drops the rest; a missing set gives empty slots.
    /// </summary>
    static TUnitClothes WeaponsOf(TUnitClothes clothes) => new()
    {
        equip_slot = new() { weapon = clothes.equip_slot?.weapon, shield = clothes.equip_slot?.shield },
        avatar_slot = new() { weapon = clothes.avatar_slot?.weapon, shield = clothes.avatar_slot?.shield },
    };

    [OnEvent(MY_PLAYER_UPDATED, MY_ROOM_PLAYER_UPDATED)]
    void FollowPlayer()
    {
        // IsMe ensures that _tplayer exists. The second test skips the refresh while the window is
        // on its way to another player, whose request is already out.
        if (IsMe && gs_playerID == _tplayer!.id)
            RequestUpdate(showLoading: false);
    }

    public static class MainTab
    {
        public const int CONTENTS_INFO = 0, EQUIPMENT = 1, AVATAR = 2, MARRIAGE = 3;

        public static bool IsTabInventoryView(int tabIndex) => tabIndex is EQUIPMENT or AVATAR;
    }

    public static class Tab
    {
        public const int STATS = 0, TITLES = 1, HISTORY = 2, GUESTBOOK = 3;
    }
}
