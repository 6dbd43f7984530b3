namespace Orvane;

/// <summary>A button that goes on to its next caption with every press.</summary>
[Unused]
public sealed class UIMultiToggle : Button
{
    /// <summary>The keys of the captions.</summary>
    public string[] texts = [];

    /// <summary>Told whenever <see cref="selected"/> is set, also to what it was.</summary>
    public Action? onChanged;

    public int count => texts.Length;

    public int selected
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, Math.Max(count - 1, 0));
            onChanged?.Invoke();
            Redraw();
        }
    }

    protected override void OnFirstActivate() => Redraw();

    protected override void OnPressed()
    {
        Shell.PlayClick();
        selected = (selected + 1) % Math.Max(count, 1);
        base.OnPressed();
    }

    void Redraw() => Text = texts.ElementAtOrDefault(selected)?.L() ?? "";
}
