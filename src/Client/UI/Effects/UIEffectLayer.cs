namespace Orvane;

/// <summary>
/// One of the two sheets over the screens that shows play on: a veil, the effects, a catcher for any tap and one button.
/// </summary>
public sealed class UIEffectLayer : Component
{
    public readonly Image blocker = null!;
    public readonly SceneObject effects = null!;
    public readonly Button trigger = null!;
    public readonly Button button = null!;

    public bool IsBlocking => blocker is { IsActive: true, Solid: true } || trigger.IsActive;

    // What the pointer cannot reach, the keyboard must not reach either; but whoever types goes on.
    protected override void OnLateFrame()
    {
        var veil = Get<Backdrop>()!;
        if (veil is { Enabled: true, Passing: true } && !IsBlocking)
            Pointers.DistrustHaste();
        veil.Enabled = IsBlocking && !Focus.IsTyping;
        // The show plays on a screen that stays in sight, and so does the button that began it.
        veil.Passing = blocker.Alpha == 0 && !trigger.IsActive;
    }
}
