namespace Orvane;

/// <summary>Covers a long wait, with a tip to read.</summary>
public sealed class Popup_Loading() : LoadingOverlay(fadeOutSeconds: 1)
{
    const float FadeInSeconds = 0.3f;

    readonly SceneObject words = null!;
    readonly Label strTip = null!;

    // Only the dark fades: the words would lie over the player for a second behind every door.
    public override void Hide()
    {
        words.OrNull()?.SetActive(false);
        base.Hide();
    }

    protected override void OnActivate()
    {
        string tip = ResourceManager.Get().GetRandomUsefulTip();
        strTip.Text = tip.LRaw(tip);
        canvasGroup.FadeIn(FadeInSeconds);
    }
}
