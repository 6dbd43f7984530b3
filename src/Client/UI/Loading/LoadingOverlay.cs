namespace Orvane;

/// <summary>What both loading overlays do: they let input through the moment they are hidden, and then fade away.</summary>
public abstract class LoadingOverlay(float fadeOutSeconds) : UIPopup
{
    public override PopupKind Kind => PopupKind.Notice | PopupKind.Hud;

    public override void Hide()
    {
        if (!this.Exists())
            return;
        Shell.HandlePopupRemoved(this);
        canvasGroup.LetInputThrough();
        Get<Backdrop>()?.Enabled = false;
        Tween.StopAll(canvasGroup);
        canvasGroup.FadeTo(0, fadeOutSeconds).OnComplete(() => Object.Destroy());
    }
}
