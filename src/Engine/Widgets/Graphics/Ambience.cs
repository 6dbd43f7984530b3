namespace Orvane.Engine;

/// <summary>What the panels around a graphic hand down to it.</summary>
/// <param name="Ink">For words and symbols that name no colour of their own.</param>
/// <param name="Sink">How far below its place it is drawn, as on a pressed button.</param>
/// <param name="IsFaded">It lies on a control that cannot be used.</param>
public readonly record struct Ambience(Tone Tone, Color Ink, float Sink = 0, bool IsFaded = false)
{
    public static Ambience Plain => new(Theme.Current.PlainTone, Theme.Current.PlainTone.Text);

    /// <summary>What an object gets from its own panel and those above it.</summary>
    public static Ambience At(SceneObject? target) =>
        target == null ? Plain : target.Get<Panel>()?.HandDown(At(target.Parent)) ?? At(target.Parent);
}
