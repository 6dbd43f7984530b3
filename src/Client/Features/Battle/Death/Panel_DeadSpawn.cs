using System.Collections;
using static Orvane.Constants;
using static Orvane.GameEventType;

namespace Orvane;

/// <summary>The ways back into play, while the player lies dead and the death window is closed.</summary>
public sealed class Panel_DeadSpawn : SideBase
{
    static readonly ResourceTag[] HidingTags = [ResourceTag.HIDE_DEAD_PANEL, ResourceTag.DEAD_TEMPLE, ResourceTag.PVP_ARENA_DEAD];

    readonly SceneObject objNormalPanel = null!;
    readonly Label txtName = null!;
    readonly Label txtDesc = null!;
    readonly Label txtTimer = null!;
    readonly CostButton btnRespawn = null!;
    readonly Button _cell_single = null!;
    readonly Button _cell_left = null!;
    readonly Button _cell_right = null!;

    /// <summary>The death that is being shown.</summary>
    ShowUnitDead? _result;

    /// <summary>It goes on while only the HUD around the panel is hidden, as in a cut scene.</summary>
    long _coTimerID = CoroutineManager.None;

    /// <summary>The quick slots are of no use to the dead.</summary>
    protected override string PortraitPlace => "overSlots";

    static bool HasJob => MyPlayer.Get()?.GetJob() is not (null or Job.NOVICE);

    public Button GetLeftCell() => HasJob ? _cell_left : _cell_single;

    public Button GetRightCell() => HasJob ? _cell_right : _cell_single;

    /// <summary>The inn for a novice, the temples and revival on the spot for the others.</summary>
    public void Show()
    {
        if (Room.Get() is not { ResMap: { } map, IsInstantMode: false, IsBattleMode: false, IsArenaMode: false }
            || HidingTags.Any(tag => map.ContainsTag(tag)))
            return;

        Open("Panel_DeadSpawn_Name", HasJob ? "Popup_DeadSpawn_NotNovice" : "Popup_DeadSpawn_Novice", hasWarps: true);
        _cell_single.SetActive(!HasJob);
        _cell_left.SetActive(HasJob);
        _cell_right.SetActive(HasJob);
        _result = HasJob ? MyPlayer.Get()?.GetShowUnitDead() : null;
        ShowRespawnButton(GameData.PLAYER.USE_DEAD_RESPAWN_BUTTON && _result is not
            (null or { type: DeadType.ARENA_DEAD } or { type: DeadType.DAILY_DUNGEON_DEAD, showReviveNow: false }));
        Shell.DispatchEvent(PANEL_DEADSPAWN_OPEN);
    }

    /// <param name="timer">The seconds until the server revives or removes the player; the panel ends with them.</param>
    public void Show_InstantDungeon(ShowUnitDead? result, float timer)
    {
        if (result == null)
            return;

        if (result.canNaturalRevive)
            Open("Panel_DeadSpawn_Name_WaitRevive", null, hasWarps: false);
        else
            Open("Panel_DeadSpawn_Name", "Popup_DeadSpawn_UseCash", hasWarps: false);
        _result = result;
        txtTimer.SetActive(timer > 0);
        ShowRespawnButton(result.showReviveNow);
        Shell.DispatchEvent(PANEL_DEADSPAWN_OPEN);
        _coTimerID = CoroutineManager.StartGetID(CoWaitTimer((int)timer));
    }

    public void Hide()
    {
        if (!Object.ActiveSelf)
            return;
        _coTimerID = CoroutineManager.Stop(_coTimerID);
        _result = null;
        SetActive(false);
        Shell.DispatchEvent(PANEL_DEADSPAWN_CLOSED);
    }

    /// <summary>Whoever falls in a duel gets up by themselves. If it was not the opponent's doing, the death window comes.</summary>
    [OnEvent(MY_UNIT_DEAD, MY_UNIT_RESPAWN, FIELD_JOINED)]
    public void Refresh()
    {
        if (MyPlayerUnitManager.GetTUnit() is not { } own)
            return;
        if (!own.dead)
            Hide();
        else if (Shell.GetPopup<Popup_Dead>() == null && MyPlayerUnit.Get()?.IsFieldPVP() != true)
            Show();
    }

    protected override void OnDestroyed()
    {
        CoroutineManager.Stop(_coTimerID);
        base.OnDestroyed();
    }

    void Open(string titleKey, string? descKey, bool hasWarps)
    {
        _coTimerID = CoroutineManager.Stop(_coTimerID);
        SetActive(true);
        txtName.Text = titleKey.L();
        txtDesc.Text = descKey?.L() ?? "";
        txtDesc.SetActive(descKey != null);
        txtTimer.SetActive(false);
        objNormalPanel.SetActive(hasWarps);
    }

    void ShowRespawnButton(bool isOffered)
    {
        btnRespawn.SetActive(isOffered);
        OfferRevival();
    }

    [OnEvent(MY_PLAYER_BAG_ITEM_UPDATED)]
    void OfferRevival()
    {
        if (_result != null)
            btnRespawn.OfferRevival(_result);
    }

    void OnInn() => Warp(ResourceTag.INN_MAIN);

    void OnLeftTemple() => Warp(ResourceTag.DEAD_TEMPLE_LEFT);

    void OnRightTemple() => Warp(ResourceTag.DEAD_TEMPLE_RIGHT);

    void Warp(ResourceTag shelter)
    {
        bool isGranted = false;
        Shell.PlayClick();
        NavigationManager.Get().StopAll(verbose: false, forceKeepFollow: true);
        MyPlayer.Get()?.JoinRoomByTag(shelter, () => isGranted = true, forced: false);
        Shell.DispatchEvent(TOUCH_DEADSPAWN_WARP);
        Hide();
        if (shelter != ResourceTag.INN_MAIN)
            PlatformManager.Get().ShowPlacement("enterdeadtemple", "_1", "_2");
        Scene_Game.Get()?.StartRoutine(ReturnIfStillDead());

        // Shows the buttons again if the request fails or the player declines a question before it.
        IEnumerator ReturnIfStillDead()
        {
            do
                yield return Wait.Frame;
            while (!isGranted && (Shell.IsBlockControl || Shell.GetPopup<LoadingOverlay>() != null));
            if (!isGranted)
                Refresh();
        }
    }

    void OnClickRespawn()
    {
        Shell.PlayClick();
        NavigationManager.Get().StopAll(verbose: false);
        if (_result == null)
            return;
        MyPlayer.Get()?.SendRespawn(_result.type, status =>
        {
            if (Shell.HandleCommonStatus(status) && !IsDestroyed)
                Hide();
        }, showStatusMessage: false);
    }

    /// <summary>The server acts at 0, so that is shown for another second.</summary>
    IEnumerator CoWaitTimer(int timer)
    {
        if (timer > 0)
            yield return Utility.CountDown(timer - 1, -1, left => txtTimer.Text = ValueGrammar.Print(Math.Max(0, left)));
        Hide();
    }
}
