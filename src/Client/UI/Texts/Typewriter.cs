namespace Orvane;

/// <summary>
/// Types out the text of the label that it is on: <c>with="Typewriter"</c>. The whole text is laid out from the start, so no word
/// jumps to the next line and no tag is ever half shown.
/// </summary>
public sealed class Typewriter : Component
{
    float lettersPerSecond, typed;
    Action? onTyped;

    public bool IsTyping { get; private set; }

    Label Label => field ??= Get<Label>()!;

    public void Type(string? text, float secondsPerLetter, Action? onTyped = null)
    {
        Label.Text = text ?? "";
        Label.Block.ShownCharacters = 0;
        typed = 0;
        SetPace(secondsPerLetter);
        this.onTyped = onTyped;
        IsTyping = true;
    }

    public void SetPace(float secondsPerLetter) => lettersPerSecond = 1 / secondsPerLetter;

    /// <summary>Shows the rest at once.</summary>
    public void Finish()
    {
        var then = onTyped;
        Stop();
        Label.Block.ShownCharacters = int.MaxValue;
        then?.Invoke();
    }

    /// <summary>Leaves the text as far as it has come, and tells nobody.</summary>
    public void Stop()
    {
        IsTyping = false;
        onTyped = null;
    }

    protected override void OnFrame()
    {
        if (!IsTyping)
            return;
        typed += Time.Delta * lettersPerSecond;
        Label.Block.ShownCharacters = (int)typed;
        if (typed >= Label.Block.CharacterCount)
            Finish();
    }
}
