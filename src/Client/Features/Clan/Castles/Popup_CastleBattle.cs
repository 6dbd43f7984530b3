/*
 * Requests one castle's details and hands them to two panes: panelLocal with the description and
 * panelBid with the bid. Initialized asks for the castle and switches the reserved updates to it;
 * Hide switches them back. Once the reply has set _castle and _init, Follow passes each later
 * change of this castle to both panes.
 */
namespace Orvane;

/// <summary>One castle: what it gives, whose it is, and the bid of the player's clan. It follows every change.</summary>
public sealed class Popup_CastleBattle : UIPopup
{
    readonly Panel_CastleBattle_LocalInfo panelLocal = null!;
    readonly Panel_CastleBattle_Bid panelBid = null!;
    ResourceCastle? _castleMap;
    TCastle? _castle;
    bool _onReserve, _init;

    /// <param name="onReserve">False if the opener follows all castles: their updates resume when this window closes.</param>
    public static void Show(int castleID, bool onReserve) =>
        Shell.ShowPopup<Popup_CastleBattle>().Initialized(castleID, onReserve);

    public void Initialized(int castleID, bool onReserve)
    {
        _onReserve = onReserve;
        _castleMap = ResourceManager.Get().GetCastle(castleID);
        if (_castleMap == null)
        {
            Shell.ShowCenterLabel("Popup_CastleBattle_NoCastle".L());
            Hide();
            return;
        }
        RequestUpdate();
        // The opener's updates of all castles stop before those of this one start. Hide undoes
        // this in the reverse order.
        if (!onReserve)
            Shell.StopReserveUpdateCastle();
        Shell.StartReserveUpdateCastle(castleID);
    }

    public void RequestUpdate() => Ask(new RequestCastle { castle_id = (int)_castleMap!.id, with_detail = true }, reply =>
    {
        _castle = reply.castle;
        panelLocal.Initialized(this, _castleMap, _castle);
        // Only from here on may Follow rely on _castle not being null.
        _init = _castle != null;
    }, onFailed: Hide);

    public void ShowBid(bool active)
    {
        // The bid pane is filled anew at each showing, so it starts from the latest record. A
        // positive bid of the clan selects the withdrawal.
        if (active && _castle != null)
            panelBid.Initialized(this, _castleMap!, _castle, MyPlayer.Get()?.gs_tClan, _castle.bid is { clan_capital: > 0 });
        panelBid.SetActive(active);
        panelLocal.ShowFoot(!active);
    }

    public void TogglePanelBid() => ShowBid(!panelBid.Object.ActiveSelf);

    public override void Hide()
    {
        // Several paths may call Hide; this keeps a repeated call from restarting the updates
        // again.
        if (!IsOpen)
            return;
        Shell.StopReserveUpdateCastle();
        if (!_onReserve)
            Shell.StartReserveUpdateAllCastles();
        base.Hide();
    }

    protected override void OnOpening()
    {
        // Updates that arrive before this opening's reply are ignored.
        _init = false;
        ShowBid(false);
        panelLocal.InitContents();
    }

    [OnEvent(GameEventType.CASTLE_BATTLE_UPDATED)]
    void Follow(TCastle? castle)
    {
        if (!_init || castle == null || castle.castle_id != _castle!.castle_id)
            return;
        _castle = castle;
        panelLocal.RefreshHandleUpdate(castle);
        panelBid.RefreshHandleEvent(castle);
    }
}
