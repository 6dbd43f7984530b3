namespace Orvane;

/// <summary>The animated mood over a unit's head.</summary>
public sealed class UnitEmoticon : Component
{
    const float Opacity = 0.9f;

    readonly WorldCanvas canvas = null!;
    readonly AnimatedSprite animatedBalloon = null!;

    /// <summary>Holds an action for each emoticon.</summary>
    public static ResourceSprite? Sheet => ResourceManager.Get().resBalloon.Get();

    /// <summary>The length of one cycle in seconds.</summary>
    public float Length => animatedBalloon.animationLength;

    public void Play(string emotionID)
    {
        canvas.Alpha = Opacity;
        animatedBalloon.resSprite = Sheet;
        animatedBalloon.Play(emotionID, AnimatedSprite.Endless);
        animatedBalloon.Reset();
    }

    public Tween FadeOut(float seconds) => Tween.To(Opacity, 0, seconds, alpha => canvas.Alpha = alpha).On(this);

    protected override void OnLateFrame()
    {
        canvas.SortingOrder = UnitUI.SpeechOrderAt(Object.Position2D.Y);
        SpeechRoom.Get().Take(this, animatedBalloon.Rect.World);
    }
}
