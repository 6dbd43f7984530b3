namespace Orvane;

/// <summary>Covers a long wait, with a tip to read.</summary>
public sealed class Popup_Loading() : LoadingOverlay(fadeOutSeconds: 1)
{
    const float FadeInSeconds = 0.3f;

    readonly Label strTip = null!;

    protected override void OnActivate()
    {
        var tip = ResourceManager.Get().GetRandomUsefulTip();
        strTip.Text = tip.LRaw(tip);
        canvasGroup.FadeIn(FadeInSeconds);
    }
}
