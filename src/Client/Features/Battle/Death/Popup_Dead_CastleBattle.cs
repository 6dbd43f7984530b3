/*
 * Shows a castle battle death in two stages that share one countdown. ShowDead darkens the screen
 * and then opens the contents panel, where the player can pay. OnWaitRevive clears the screen
 * again and leaves the small waiting panel, which still offers the paid revival. Dim makes both
 * transitions and hides both panels until its fade is over. The window closes on an accepted
 * request, on a respawn event that finds the unit alive, or at the end of the countdown.
 */
using System.Collections;

namespace Orvane;

/// <summary>A player who fell in a castle battle pays to get up at once, or watches until the server revives them.</summary>
public sealed class Popup_Dead_CastleBattle : UIPopup
{
    const float DimmedAlpha = 0.75f, DimSeconds = 0.3f;

    readonly Image imgDimmed = null!;
    readonly SceneObject panelContents = null!;
    readonly Label txtContentsTimer = null!;
    readonly Label txtDeadCause = null!;
    readonly CostButton btContentsRevive = null!;
    readonly SceneObject panelWaiting = null!;
    readonly Label txtWaitingTimer = null!;
    readonly CostButton btWatingRevive = null!;
    Routine? countdown;

    public override PopupKind Kind => PopupKind.ClosesElsewhere | PopupKind.Unsolicited;

    public static void Show(ShowUnitDead death)
    {
        Shell.HideAllPopupByType<Popup_Dead_CastleBattle>();
        Shell.ShowPopup<Popup_Dead_CastleBattle>().ShowDead(death);
    }

    public void ShowDead(ShowUnitDead info)
    {
        Dim(0, DimmedAlpha, () => panelContents.SetActive(true));
        Initialized(info);
    }

    public void Initialized(ShowUnitDead info)
    {
        txtDeadCause.Text = "Popup_Dead_CastleBattle_Attacker_F".L(info.desc);
        // Both buttons ask for rubies even if the player holds respawn scrolls, unlike the button
        // in Popup_Dead.
        btContentsRevive.OfferForRubies("UI_InstantRevive", info);
        btWatingRevive.OfferForRubies("UI_InstantRevive", info);
        // This method can run again on an open window. Without the stop, the older countdown would
        // go on writing to the same labels and could close the window early.
        countdown?.Stop();
        countdown = StartRoutine(CloseWhenOver(info.timer));
    }

    public void OnDirectRevive() => MyPlayer.Get()?.SendRespawn(RespawnType.FIELD_RESPAWN, status =>
    {
        if (Shell.HandleCommonStatus(status) && IsOpen)
            Hide();
    }, showStatusMessage: false);

    public void OnWaitRevive()
    {
        // Set before the fade starts, so input is let through from the moment the player chooses
        // to watch.
        blockRaycasts = false;
        HideDead();
    }

    public void HideDead() => Dim(DimmedAlpha, 0, () =>
    {
        imgDimmed.SetActive(false);
        Get<Backdrop>()!.Enabled = false;
        panelWaiting.SetActive(true);
    });

    [OnEvent(GameEventType.MY_UNIT_RESPAWN)]
    void CloseOnceAlive()
    {
        if (MyPlayerUnitManager.GetTUnit() is { dead: false })
            Hide();
    }

    void Dim(float from, float to, Action then)
    {
        panelContents.SetActive(false);
        panelWaiting.SetActive(false);
        // A fade still running would keep writing the alpha and, on completing, open its own panel
        // over the new one.
        Tween.StopAll(imgDimmed);
        imgDimmed.Alpha = from;
        Tween.To(from, to, DimSeconds, alpha => imgDimmed.Alpha = alpha).On(imgDimmed).OnComplete(then);
    }

    IEnumerator CloseWhenOver(int seconds)
    {
        // Both labels get the same text on each tick, so switching panels never shows an outdated
        // time.
        yield return Utility.CountDown(seconds - 1, 0, left =>
        {
            txtContentsTimer.Text = "Popup_Dead_CastleBattle_Revive_F".L(left);
            txtWaitingTimer.Text = txtContentsTimer.Text;
        });
        Hide();
    }
}
