/*
 * Runs the window a fallen player sees, from the death packet to the event that reports its end.
 * Show hides any earlier copy, then Initialize keeps the packet, fills the labels and buttons, and
 * starts a countdown if the packet carries one. An accepted respawn request, a living unit or a
 * joined field closes the window through Hide, while the end of the countdown goes through
 * OnCancel. Hide then sends CLOSE_POPUP_DEAD with _packet and _secondsLeft, so both must stay
 * current for as long as the window is open.
 */
using System.Collections;
using static Orvane.Constants;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>Offers a fallen player to get up on the spot. Once it closes, <see cref="Panel_DeadSpawn"/> takes over.</summary>
public sealed class Popup_Dead : UIPopup
{
    const float FadeSeconds = 2;

    readonly Label text_SelectRevive = null!;
    readonly Label text_tip = null!;
    readonly SceneObject clock = null!;
    readonly Label txtTimer = null!;
    readonly SceneObject reviveCounts = null!;
    readonly Label txtRespawnCount = null!;
    readonly Label txtRespawnCount_Ruby = null!;
    readonly Button btCancel = null!;
    readonly CostButton btRespawnNow = null!;
    ShowUnitDead _packet = new();
    float _secondsLeft;

    /// <summary>
    /// Decides three things together: whether the revive counts show, which rule governs the revive
    /// button, and which respawn type is sent.
    /// </summary>
    bool IsInDungeon => _packet.type == DeadType.DAILY_DUNGEON_DEAD;

    public override PopupKind Kind => PopupKind.Unsolicited;

    public static void Show(ShowUnitDead death)
    {
        Shell.HideAllPopupByType<Popup_Dead>();
        Shell.ShowPopup<Popup_Dead>().Initialize(death);
    }

    public void Initialize(ShowUnitDead l)
    {
        _packet = l;
        Shell.DispatchEvent(GAME_SCENE_PANEL_SIDE_DEAD_ACTIVATE, false);
        Shell.PlaySE("sfx_ui_dead");

        text_tip.Text = Localizer.Get().GetRandom("DeadTip") ?? "";
        text_SelectRevive.ShowUnlessEmpty(l.text);
        // Changes only the caption of the cancel button. An arena death counts regardless of
        // canNaturalRevive, which is read for the daily dungeon alone.
        bool getsUpAlone = l.type == DeadType.ARENA_DEAD || (IsInDungeon && l.canNaturalRevive);
        btCancel.Text = (getsUpAlone ? "Popup_Dead_Cancel_WaitRespawn" : "Popup_Dead_Cancel").L();
        reviveCounts.SetActive(IsInDungeon);
        txtRespawnCount.Text = l.descRespawn;
        txtRespawnCount_Ruby.Text = l.descRubyRespawn;
        // In the daily dungeon the packet decides. Elsewhere the button shows unless the death was
        // in an arena or a castle battle.
        btRespawnNow.SetActive(
            IsInDungeon ? l.showReviveNow : l.type is not (DeadType.ARENA_DEAD or DeadType.CASTLE_BATTLE_DEAD));
        OfferRevival();

        // Set before the countdown starts, so that a window closed before the first tick still
        // reports the full time.
        _secondsLeft = l.timer;
        // With a timer below 1 no countdown runs, and the window waits for the player or for an
        // event.
        if (clock.SetActiveReturn(l.timer >= 1))
            StartRoutine(CloseWhenOver(l.timer));
        Tween.To(0f, 1f, FadeSeconds, alpha => canvasGroup.Opacity = alpha).Eased(Ease.OutCubic).On(this);
        LeaveMatching();
    }

    /// <param name="type">A <see cref="RespawnType"/>.</param>
    public void OnRespawn(int type) => MyPlayer.Get()?.SendRespawn(type, status =>
    {
        // A refused request leaves the window open for another try. The reply can also come after
        // the window has closed, and then nothing is left to do.
        if (!Shell.HandleCommonStatus(status) || !IsOpen)
            return;
        Shell.DispatchEvent(GAME_SCENE_PANEL_SIDE_DEAD_ACTIVATE, false);
        Hide();
    }, showStatusMessage: false);

    public override void OnCancel()
    {
        base.OnCancel();
        // The countdown ends here too, so letting the time run out in a quest field leaves the
        // instance just as cancelling does.
        if (Room.Get()?.mode == Room.Mode.QUEST_FIELD)
            MyPlayer.Get()?.LeaveInstance();
    }

    public override void Hide()
    {
        // Several routes can lead here for one death; this check keeps the closing event from
        // going out twice.
        if (!IsOpen)
            return;
        StopAllRoutines();
        base.Hide();
        Shell.DispatchEvent(CLOSE_POPUP_DEAD, _packet, _secondsLeft);
    }

    protected override void OnOpening() => PlatformManager.Get().ShowPlacement("CharacterDeath", "_v1", "_v2");

    static void LeaveMatching()
    {
        if (MyPlayer.Get() is not { } player || !player.IsWaitMatching())
            return;
        // The search is cancelled through the side panel that shows it. If that panel is not
        // active, this method does nothing.
        if (Room.Mode.IsArenaRank(player.GetMatchingMode()))
        {
            if (Panel_SideMenu.IsActive<Panel_WaitInfiniteArenaRank>())
                Panel_SideMenu.GetStagePanel<Panel_WaitInfiniteArenaRank>()!.OnCancel(0);
        }
        else if (Panel_SideMenu.IsActive<Panel_PartyMatching>())
        {
            Panel_SideMenu.GetStagePanel<Panel_PartyMatching>()!.OnCancel(null);
        }
    }

    void OnRespawnNow()
    {
        PlayClick();
        OnRespawn(IsInDungeon ? RespawnType.INSTANT_RESPAWN : RespawnType.FIELD_RESPAWN);
    }

    /// <summary>
    /// Runs again whenever the bag changes, because gaining or spending a scroll switches the
    /// button between scrolls and rubies.
    /// </summary>
    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void OfferRevival() => btRespawnNow.OfferRevival(_packet);

    [OnEvent(MY_UNIT_RESPAWN, FIELD_JOINED)]
    void CloseOnceOver(GameEvent e)
    {
        // Joining a field closes the window whatever state the unit is in. A respawn event closes
        // it only if the unit exists and is alive.
        if (e.type == FIELD_JOINED || MyPlayerUnitManager.GetTUnit() is { dead: false })
            Hide();
    }

    IEnumerator CloseWhenOver(int seconds)
    {
        // A timer of 10 counts from 9 down to 0. Each tick updates _secondsLeft, which Hide
        // reports.
        yield return Utility.CountDown(seconds - 1, 0, left =>
        {
            _secondsLeft = left;
            txtTimer.Text = ValueGrammar.Print(left);
        });
        OnCancel();
    }
}
