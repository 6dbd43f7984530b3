/*
 * Switches one window between three panels (main, join type, removal) and sends the clan changes
 * chosen there. Initialize stores the clan and the parent window and shows the main panel; the
 * panels read the stored _clan, which Refresh renews on join requests and clan updates. Change
 * carries the join type, the reserved ending and its cancelling: once answered, it closes the
 * window, runs a follow-up and has the parent load fresh data. Immediate destruction calls Ask
 * itself, because it must close the parent as well.
 */
using ProtoBuf;

namespace Orvane;

/// <summary>Where master and sub-master run the clan: applications, how players may join, and the clan's end.</summary>
public sealed class Popup_Clan_Admin : ClanPopup
{
    readonly SceneObject panelMain = null!, panelAdminJoinType = null!, panelRemoveClan = null!, objNewJoinRequest = null!;
    readonly Button btModifyJoinType = null!, btRemoveClan = null!, btShowJoinRequests = null!, btDestroyImmediate = null!;
    readonly Button btCancelDestroyReserved = null!, btDestroy = null!;
    readonly Image imgRemove = null!, imgCancel = null!;
    readonly Label clanDestroyButtonText = null!, txtDesc = null!;
    readonly ToggleGroup tGroup = null!;
    Popup_Clan? _parent;
    TClan _clan = new();

    protected override int NeededRole => ClanRole.SUB_MASTER;

    public void Initialize(TClan clan, Popup_Clan? parent)
    {
        _clan = clan;
        _parent = parent;
        OnShowMain();
    }

    [OnEvent(GameEventType.MY_CLAN_REQUEST_JOIN, GameEventType.MY_CLAN_UPDATED)]
    public override void Refresh()
    {
        // Keeps the last known clan while Clan is null, so the panels still have something to
        // read.
        _clan = Clan ?? _clan;
        bool isMaster = Role == ClanRole.MASTER;
        bool isEnding = _clan.destroy_reserved;
        btModifyJoinType.SetActive(isMaster);
        btRemoveClan.SetActive(isMaster);
        // Destroying at once needs both the master's role and a reservation that already stands.
        btDestroyImmediate.SetActive(isMaster && isEnding);
        btShowJoinRequests.SetActive(Role >= ClanRole.SUB_MASTER);
        objNewJoinRequest.SetActive(Popup_Clan.HasNewJoinRequests());
        imgRemove.SetActive(!isEnding);
        imgCancel.SetActive(isEnding);
        clanDestroyButtonText.Text = (isEnding ? "Popup_Clan_CancelDestroy" : "Popup_Clan_Destroy").L();
    }

    public void OnShowMain()
    {
        Show(panelMain);
        Refresh();
    }

    public void OnShowJoinRequests() => Shell.ShowPopup<Popup_Clan_JoinRequests>().Initialize();

    public void OnShowModify()
    {
        Show(panelAdminJoinType);
        // Preselects the present type. The toggles' order must match the join_type values, since
        // OnModify compares and sends the bare index.
        tGroup.Index = _clan.join_type;
    }

    public void OnModify()
    {
        if (tGroup.Index == _clan.join_type)
            Shell.ShowCenterLabel("Popup_Clan_Alert_Join_Condition_Not_Changed".L());
        else
            Change(new ChangeClanJoinType { joinType = tGroup.Index });
    }

    public void OnShowRemoveClan()
    {
        Show(panelRemoveClan);
        // One panel serves both directions: a standing reservation shows the cancel button and the
        // end time, otherwise the destroy button and the warning with the clan's name.
        btCancelDestroyReserved.SetActive(_clan.destroy_reserved);
        btDestroy.SetActive(!_clan.destroy_reserved);
        txtDesc.Text = _clan.destroy_reserved
            ? "Popup_Clan_CancelDestroyClanReservation".L(GameTime.FromSeconds(_clan.disable_at))
            : "Alert_Clan_Destroy_Desc_F".L(_clan.name);
    }

    /// <summary>
    /// The flags of DestroyClan choose the deed: reserve books the end, cancel withdraws it, and
    /// with neither set, as in OnDestroyClanImmediate, the clan is destroyed at once.
    /// </summary>
    public void OnDestroyClan() => Change(new DestroyClan { reserve = true });

    public void OnCancelDestroyClan() => Change(new DestroyClan { cancel = true }, static () =>
        Shell.ShowCenterLabel(
            "Center_DestroyClan_Canceled_F".L(GameTime.Get().NowLocal, GameDataClan.DESTROY_AGAIN_MINUTES)));

    public void OnDestroyClanImmediate() =>
        Shell.ShowAlert(Popup_Alert.Type.OK_CANCEL, "Popup_Clan_DestroyClanImmediate".L(), () => Ask(new DestroyClan(), _ =>
        {
            _parent?.Hide();
            Hide();
        })).SetDeed("Clan_Destroy_Confirm", isFinal: true);

    void Show(SceneObject shown) =>
        Array.ForEach([panelMain, panelAdminJoinType, panelRemoveClan], panel => panel.SetActive(panel == shown));

    void Change<TReply>(IRequest<TReply> request, Action? then = null) where TReply : class, IExtensible => Ask(request, _ =>
    {
        Hide();
        then?.Invoke();
        // The parent can be missing, or closed by the time the reply arrives, so it is asked to
        // update only while open.
        if (_parent is { IsOpen: true })
            _parent.RequestUpdate();
    });
}
