/*
 * Fills one participant's cell in the raid result and switches it between a face with the person
 * and one with the figures. Initialize needs the parent's total damage to be set already, and
 * keeps parent and player for the friend button. A friend request that succeeds asks the parent
 * for a new list of friends, whose arrival brings the view back to RefreshButton in every cell.
 */
namespace Orvane;

/// <summary>A participant with two faces: who they are, and what they did. A tap turns it round.</summary>
public sealed class Popup_RaidResult_PlayerCell : Button
{
    readonly SceneObject objInfo = null!, objStatistics = null!;
    readonly PlayerBust preview = null!;
    readonly List<Image> img_Job = [];
    readonly List<Label> txt_Level = [], txt_Name = [];
    readonly Button bt_AddFriend = null!;
    readonly Label txt_ClearTime = null!, txt_RespawnCount = null!, txt_MonsterKill = null!, txt_BossDamage = null!;
    Popup_RaidResult? _parent;
    TPlayer? _tplayer;

    /// <param name="place">From 0.</param>
    /// <param name="info">Null leaves the place empty.</param>
    public void Initialize(Popup_RaidResult parent, int place, TPlayerRaidInfo? info, DungeonResult result)
    {
        _parent = parent;
        _tplayer = info?.player;
        // Hides the whole cell when there is no participant for it.
        Object.SetActive(_tplayer != null);
        if (info == null || _tplayer?.@public is not { } known)
            return;

        SetVisibleInfoBtn(true);
        preview.Show(_tplayer, result.is_success ? Mood.Glad : Mood.Worried);
        img_Job.ForEach(icon => icon.Sprite = GlobalData.Get().GetJobIcon(known.job, known.jobLevel));
        txt_Level.ForEach(label => label.Text = "PlayerLevel_F".L(known.level));
        txt_Name.ForEach(label => label.Text = known.name);
        RefreshButton();

        // The time arrives in milliseconds: 143,000 is shown as 143 seconds.
        txt_ClearTime.Text = Utility.BeautyTime(result.clear_time / TimeSpan.MillisecondsPerSecond);
        txt_RespawnCount.Text = $"{info.dead_count}";
        txt_MonsterKill.Text = $"{info.monster_kill_count}";
        // 21,000 of a total of 42,000 gives "50.0%". A total below 1 is caught first, as it would
        // lead to a division by zero.
        txt_BossDamage.Text = parent._bossAllDamage < 1 ? "0%" : $"{info.boss_damage * 100d / parent._bossAllDamage:f1}%";
    }

    /// <summary>Only strangers can be befriended, and each is asked once.</summary>
    public void RefreshButton()
    {
        // Hidden for the player's own cell and for friends, and also before a parent is set, since
        // null does not equal false.
        bt_AddFriend.SetActive(_tplayer?.id != MyPlayer.Get()?.gs_id && _parent?.IsFriend(_tplayer) == false);
        bt_AddFriend.Interactable = _tplayer != null && MyPlayer.Get()?.friend.CanRequestFriend(_tplayer.id) == true;
    }

    /// <summary>
    /// Keeps exactly one of the two faces visible.
    /// </summary>
    public void SetVisibleInfoBtn(bool isVisible)
    {
        objInfo.SetActive(isVisible);
        objStatistics.SetActive(!isVisible);
    }

    public void OnStatistics() => SetVisibleInfoBtn(false);

    public void OnPlayerInfo() => SetVisibleInfoBtn(true);

    protected override void OnPressed()
    {
        base.OnPressed();
        // The visible face is itself the state, so the buttons and a tap on the cell cannot get
        // out of step.
        SetVisibleInfoBtn(!objInfo.ActiveSelf);
    }

    void OnAddFriend()
    {
        if (_tplayer is not { } player || !Popup_Friends.CanAddFriend(player.id))
            return;
        MyPlayer.Get()?.friend.SendRequestFriend(player, () =>
        {
            Popup_Friends.HandleAddedFriend(player.id);
            _parent?.RequestUpdate();
        }, AskOptions.Alert | AskOptions.ShowSuccess);
    }
}
