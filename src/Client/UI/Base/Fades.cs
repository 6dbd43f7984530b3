namespace Orvane;

/// <summary>Fading a group in and out.</summary>
public static class Fades
{
    /// <summary>Takes the place of any fade that runs on the group.</summary>
    public static Tween FadeTo(this CanvasGroup group, float opacity, float seconds)
    {
        Tween.StopAll(group);
        return Tween.To(() => group.Opacity, opacity, seconds, value => group.Opacity = value).On(group);
    }

    /// <summary>From unseen, whatever the group showed before.</summary>
    public static Tween FadeIn(this CanvasGroup group, float seconds, float opacity = 1)
    {
        group.Opacity = 0;
        return group.FadeTo(opacity, seconds);
    }

    /// <summary>Pointer and keyboard pass the group by.</summary>
    public static void LetInputThrough(this CanvasGroup group) => group.Interactable = group.BlocksPointer = false;
}
