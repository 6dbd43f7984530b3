namespace Orvane;

/// <summary>The effect that announces a skill over its caster: it pops up, stays a moment and goes.</summary>
public sealed class SkillBalloon : Component
{
    const float PopSeconds = 0.15f, StaySeconds = 0.9f, FadeSeconds = 0.3f, SmallestScale = 0.6f;

    protected override void OnFirstActivate()
    {
        var group = Object.GetOrAdd<CanvasGroup>();
        Tween.Sequence()
            .Then(Tween.To(SmallestScale, 1, PopSeconds, scale => Object.LocalScale = new Vector2(scale)).Eased(Ease.OutBack))
            .Wait(StaySeconds)
            .Then(Tween.To(1, 0, FadeSeconds, opacity => group.Opacity = opacity))
            .On(this).OnComplete(() => Object.Destroy());
    }
}
