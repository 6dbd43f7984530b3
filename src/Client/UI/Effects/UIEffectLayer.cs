namespace Orvane;

/// <summary>
/// One of the two sheets over the screens that shows play on: a veil, the effects, a catcher for any tap and one button.
/// </summary>
public sealed class UIEffectLayer : Component
{
    /// <summary>For so long one can read what a show led to before one can press: under a clear veil, or while a dark one fades.</summary>
    const double SecondsClear = 0.35, SecondsFading = 0.2;

    public readonly Image blocker = null!;
    public readonly SceneObject effects = null!;
    public readonly Button trigger = null!;
    public readonly Button button = null!;

    public bool IsBlocking => blocker is { IsActive: true, Solid: true } || trigger.IsActive;

    // What the pointer cannot reach, the keyboard must not reach either; but whoever types goes on.
    protected override void OnLateFrame()
    {
        var veil = Get<Backdrop>()!;
        bool hasEnded = veil.Enabled && !IsBlocking;
        veil.Enabled = IsBlocking && !Focus.IsTyping;
        if (hasEnded)
            Pointers.DistrustHaste(veil.Passing ? SecondsClear : SecondsFading);
        // The show plays on a screen that stays in sight, and so does the button that began it.
        veil.Passing = blocker.Alpha == 0 && !trigger.IsActive;
    }
}
