/*
 * Shows one other member of the party and follows how near they are. FindMember sorts them into
 * elsewhere, far or near, and RefreshMemberLocation draws the result and keeps it in shown.
 * OnFrame compares that with the present state and redraws only on a change. The kick button has
 * its own timer and goes when the frame passes to another member or is switched off.
 */
namespace Orvane;

/// <summary>Another member's frame. Under the name it says where they are, unless they are near.</summary>
public sealed class Panel_PartyPlayer : Panel_Player
{
    const float TooFar = 320, KickSeconds = 10;

    readonly SceneObject objCurrentPosState = null!, tooFar = null!, buffPlace = null!, imgLeader = null!, btKick = null!;
    readonly Label txtCurrentPosState = null!;
    readonly SceneObject objMana = null!;
    readonly Button btOpenProfile = null!;
    Routine? _coCheckSleeping;
    Presence shown;

    enum Presence { Elsewhere, Far, Near }

    public bool IsSamePlayer(long id) => _tplayer?.id == id;

    public override void HandleTPlayer(TPlayer? player)
    {
        // Compared before the base call, while _tplayer is still the member shown so far.
        // Otherwise the button could stay and point at the next one.
        if (player?.id != _tplayer?.id)
            HideKickButton();
        base.HandleTPlayer(player);
    }

    public override void Refresh()
    {
        base.Refresh();
        // The button holds only for a party inside a room in instant mode.
        if (MyPlayer.Get()?.HasParty() != true || Room.Get()?.IsInstantMode != true)
            HideKickButton();
    }

    /// <summary>
    /// Only a member who is elsewhere gets a text: the map's name, or that they are offline. An
    /// unknown map leaves it blank, and a blank text hides its box.
    /// </summary>
    public void RefreshMemberLocation()
    {
        shown = FindMember();
        txtCurrentPosState.Text = shown switch
        {
            Presence.Elsewhere when _tplayer?.party is { } state => state.isOnline
                ? ResourceMap.Get(_tplayer.location?.map_id ?? 0)?.name ?? ""
                : "UI_Offline".L(),
            _ => "",
        };
        objCurrentPosState.SetActive(txtCurrentPosState.Text != "");
        tooFar.SetActive(shown == Presence.Far);
        buffPlace.SetActive(shown != Presence.Elsewhere);
    }

    /// <summary>Without mana, so that a large party fits in.</summary>
    public void SetLow(bool isLow)
    {
        Object.Box.Height = SuperLayoutElement.landscape ? isLow ? 32 : 44 : isLow ? 24 : 40;
        objMana.SetActive(!isLow);
    }

    /// <summary>Offers for a while to remove a member who takes no part.</summary>
    public void ShowKickButton()
    {
        // Stops the timer of an earlier offer, which would otherwise cut this one short.
        HideKickButton();
        btKick.SetActive(true);
        btOpenProfile.Interactable = false;
        _coCheckSleeping = After(KickSeconds, HideKickButton);
    }

    protected override void OnFrame()
    {
        // Kept before the base call so that a record replaced there is noticed.
        var record = _tunit;
        base.OnFrame();
        if (_tunit != record || FindMember() != shown)
            base.Refresh();
    }

    protected override void Redraw(TPlayerPublic character)
    {
        RefreshMemberLocation();
        imgLeader.SetActive(MyPlayer.Get()?.gs_tparty?.master_player_id == _tplayer!.id);
        base.Redraw(character);
    }

    protected override void OnDeactivate()
    {
        HideKickButton();
        _unit = null;
        _tunit = null;
        _tplayer = null;
    }

    Presence FindMember()
    {
        // A unit counts only if it carries this member's ID and the scene still knows it under its
        // own. One that has left or been replaced means elsewhere.
        if (MyPlayerUnit.Get() is not { } me || _unit.OrNull() is not { } unit || unit.gs_tunit?.playerID != _tplayer?.id
            || Scene_Game.Get()?.GetUnitByID(unit.gs_id) != unit)
            return Presence.Elsewhere;
        // Compares squares, which saves the root. Exactly 320 is already far: offsets of 192 and
        // 256 give 102400 on both sides. In a 3 vs 3 arena a member who is found is near at any
        // distance.
        return Vector2.DistanceSquared(me.gs_position, unit.gs_position) >= TooFar * TooFar
            && !Room.Mode.IsArena3VS3(Room.Get()?.mode ?? 0) ? Presence.Far : Presence.Near;
    }

    void HideKickButton()
    {
        _coCheckSleeping?.Stop();
        btKick.SetActive(false);
        btOpenProfile.Interactable = true;
    }

    void OnKick()
    {
        if (MyPlayer.Get()?.gs_tparty is { } party)
            PartyRule.KickPlayer(party, _tplayer);
    }

    void OnMenu() => Popup_PartyMenu.Show(_tplayer);
}
