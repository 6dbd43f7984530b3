namespace Orvane;

/// <summary>
/// The field of the chats and of a character's name. A desktop has no keyboard on the screen, so it edits in place.
/// </summary>
public sealed class InputFieldNativeKeyboard : InputField
{
    /// <summary>Enter submits and keeps the keyboard here for the next line.</summary>
    public bool m_ContinueIfReturn { get => KeepsFocus; set => KeepsFocus = value; }

    public bool isFocused => HasFocus;

    public TextBlock textComponent => Block;

    public void ForceUpdateLabel() => Show();

    /// <summary>Takes the keyboard in the next frame, so that the key which asked for it is not typed.</summary>
    public void ActivateInputField() => this.WaitForFrame(TakeFocus);

    public void DeactivateInputField()
    {
        StopAllRoutines();
        EndEditing();
    }

    /// <summary>A line that was begun goes on, where another field offers its text to be replaced.</summary>
    protected override void OnFocusMoved(bool isHere)
    {
        base.OnFocusMoved(isHere);
        if (isHere)
            Caret = Text.Length;
    }

    protected override void OnPauseChanged(bool paused)
    {
        if (paused)
            DeactivateInputField();
    }
}
