namespace Orvane;

/// <summary>A gauge that food fills: the gain rises from it in words, and it flashes when it has run up.</summary>
public sealed class FeedGauge : Component
{
    const float Rise = 30, RiseSeconds = 0.5f, FadeSeconds = 0.3f, GainLingers = 0.3f, FlashLingers = 0.2f, Faint = 0.2f;

    readonly Label txtTitle = null!, txtValue = null!, txtAdd = null!;
    readonly UIGauge gauge = null!;
    readonly Image imgGaugePlayEnd = null!;

    long shownPetID;
    float ratio;

    /// <summary>An animation that is running for this pet is not interrupted.</summary>
    public void Show(long petID, string title, int value, int max)
    {
        bool wasRunning = gauge.isPlaying;
        txtTitle.Text = title;
        txtValue.Text = PetTexts.Share(value, max);
        ratio = max > 0 ? (float)value / max : 0;
        if (!wasRunning || petID != shownPetID)
            gauge.Stop(ratio);
        shownPetID = petID;
    }

    /// <summary>Animates from an earlier value to the current one.</summary>
    public void ShowGain(string text, float fromRatio)
    {
        gauge.Stop(fromRatio);
        gauge.Play(ratio);

        // Each gain has a label of its own, so that quick feeding shows them all.
        var label = txtAdd.Object.Clone();
        label.SetActive(true);
        label.Get<Label>()!.Text = text;
        var fade = label.GetOrAdd<CanvasGroup>();
        Tween.To(0, 1, RiseSeconds, done =>
        {
            label.Box.Offset = new Vector2(0, Rise * done);
            fade.Opacity = Faded(done * RiseSeconds - GainLingers);
            if (done >= 1)
                label.Destroy();
        }).On(fade);
    }

    protected override void OnCreated() => gauge.OnPlayEnded += Flash;

    static float Faded(float seconds) => float.Lerp(1, Faint, Math.Clamp(seconds / FadeSeconds, 0, 1));

    void Flash()
    {
        const float Seconds = FlashLingers + FadeSeconds;
        Tween.StopAll(imgGaugePlayEnd);
        imgGaugePlayEnd.SetActive(true);
        Tween.To(0, 1, Seconds, done =>
        {
            imgGaugePlayEnd.Alpha = Faded(done * Seconds - FlashLingers);
            imgGaugePlayEnd.SetActive(done < 1);
        }).On(imgGaugePlayEnd);
    }
}
