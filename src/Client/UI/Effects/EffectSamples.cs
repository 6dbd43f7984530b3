/*
 * Fills a sample effect layer with everything showing at once: a veil at 0.7 opacity, a captioned
 * button and a sparkle.
 */
namespace Orvane;

sealed class UIEffectLayerSample : Sample<UIEffectLayer>
{
    public override float Seconds => 0.3f;

    protected override void Fill(UIEffectLayer screen)
    {
        screen.blocker.SetActive(true);
        screen.button.SetActive(true);
        screen.blocker.Alpha = 0.7f;
        screen.button.Text = "Skip";
        GameUtility.GetEffectPrefab("UI_Effect_Sparkle")!.Create(screen.effects);
    }
}
