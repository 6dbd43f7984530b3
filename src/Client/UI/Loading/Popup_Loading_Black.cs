namespace Orvane;

/// <summary>Holds the player's hands for a short wait. It blocks at once, but shows only if the wait lasts.</summary>
public sealed class Popup_Loading_Black() : LoadingOverlay(fadeOutSeconds: 0.5f)
{
    const float UnseenSeconds = 0.25f, FadeInSeconds = 0.15f;

    protected override void OnActivate() => canvasGroup.FadeIn(FadeInSeconds).Delay(UnseenSeconds);
}
