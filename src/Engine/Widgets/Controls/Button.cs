namespace Orvane.Engine;

/// <summary>Does something when it is clicked.</summary>
public class Button : Pressable
{
    /// <summary>Add a listener with +=, replace them all with =.</summary>
    public Action? Click { get; set; }

    /// <summary>Shows the button as the chosen one of its kind: the open tab, the selected row.</summary>
    public bool Chosen { get; set; }

    /// <summary>In a modal screen, Enter presses it while the keyboard is nowhere else.</summary>
    public bool Default { get; set; }

    /// <summary>Of several quick clicks at one place only the first counts. For what moves, or takes back, when it is clicked.</summary>
    public bool FirstClickOnly { get; set; }

    protected override SkinState OwnState => Chosen ? SkinState.On : SkinState.Normal;

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!FirstClickOnly || pointer.ClickCount == 1)
            base.OnPointerClick(pointer);
    }

    protected override void OnPressed() => Click?.Invoke();
}
