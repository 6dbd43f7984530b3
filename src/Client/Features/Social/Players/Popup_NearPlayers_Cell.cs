/*
 * Shows one nearby player and carries out what the row's buttons offer. Initialize stores the
 * player and the list that owns the cell, and the handlers act on these. Some handlers close the
 * list through Close, while a friend request refreshes it and an invitation leaves it alone.
 */
namespace Orvane;

/// <summary>A player nearby: how far and how strong, and what one can do with them.</summary>
public sealed class Popup_NearPlayers_Cell : Widget
{
    readonly Image imgIcon = null!;
    readonly Label txtLevel = null!, txtName = null!, txtDistance = null!;
    readonly Label txtHP = null!, txtMP = null!, txtTotalAttackPower = null!;
    readonly Button btAddFriend = null!, btInviteParty = null!;
    Popup_NearPlayers? _parent;
    TPlayer _tplayer = null!;

    static MyPlayer Me => MyPlayer.Get()!;

    /// <summary>
    /// Needs a player with a public part; Popup_NearPlayers leaves out those without one.
    /// </summary>
    TPlayerPublic Known => _tplayer.@public!;

    public void Initialize(Popup_NearPlayers? parent, (int Distance, TPlayer Player) tplayerPair)
    {
        _parent = parent;
        _tplayer = tplayerPair.Player;
        // The unit may be gone although the player was listed. The cell then shows 0 for distance,
        // HP and MP instead of the distance it was given.
        var unit = Scene_Game.Get()?.GetUnitByPlayerID(_tplayer.id)?.gs_tunit;
        imgIcon.Sprite = GlobalData.Get().GetJobIcon(Known.job, Known.jobLevel);
        txtLevel.Text = "PlayerLevel_F".L(Known.level);
        txtName.Text = Known.name;
        txtDistance.Text = $"({(unit == null ? 0 : tplayerPair.Distance)} m)";
        txtHP.Text = "Popup_NearPlayers_Cell_HP".L((unit?.maxHP ?? 0).ToMoneyNum());
        txtMP.Text = "Popup_NearPlayers_Cell_MP".L((unit?.maxMP ?? 0).ToMoneyNum());
        txtTotalAttackPower.Text = "Popup_NearPlayers_Cell_Power".L(Known.totalAttackPower.ToMoneyNum());
        btAddFriend.Interactable = Me.friend.CanRequestFriend(_tplayer.id);
        btInviteParty.Interactable = !Me.HasParty() || Me.IsPartyMaster();
    }

    public void OnBattle()
    {
        Shell.PlayClick();
        // Close is passed on as the action after success, so a challenge that fails leaves the
        // list open.
        if (Room.Get()?.ResMap?.ContainsTag(ResourceTag.FIELD_ARENA) == true)
            PlayerActions.Challenge(_tplayer.id, Known.name, Close);
        else
            Shell.ShowCenterLabel(StatusCode.FIELD_ARENA_CANNOT_START_THIS_FIELD);
    }

    public void OnWhisper()
    {
        Shell.PlayClick();
        PlayerActions.Whisper(_tplayer);
        Close();
    }

    public void OnAddFriend()
    {
        Shell.PlayClick();
        Me.friend.SendRequestFriend(_tplayer, () =>
        {
            Shell.ShowAlert(Popup_Alert.Type.OK, "Friends_RequestSent".L());
            // Refilling the cells reads CanRequestFriend again, which updates this player's
            // button.
            _parent?.Refresh();
        }, AskOptions.Alert);
    }

    public void OnInviteParty()
    {
        Shell.PlayClick();
        // The button's state dates from the last filling and the party may have changed since, so
        // the same condition is tested again.
        if (PlayerActions.CheckMayInvite() && (!Me.HasParty() || Me.IsPartyMaster()))
            PlayerActions.Invite(_tplayer.id, Known.job);
    }

    public void OnPlayerInfo()
    {
        Shell.PlayClick();
        // An id of 0 or less opens no profile, but the list closes all the same.
        if (_tplayer.id > 0)
            Popup_PlayerInfo.Show(_tplayer.id);
        Close();
    }

    void Close() => _parent?.Hide();
}
