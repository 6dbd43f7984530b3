namespace Orvane.Engine;

/// <summary>
/// A control that a click, Enter or Space sets off. It may carry a symbol and words; further children follow them.
/// </summary>
public abstract class Pressable : Control, IPointerClickHandler
{
    Image? icon;

    /// <summary>The child named "Text", once there are words.</summary>
    public Label? Caption { get; private set; }

    public string Text
    {
        get => Caption?.Text ?? "";
        set
        {
            Caption ??= AddPart(
                "Text", new Label { Style = Style, Wrap = Style == TextStyle.Body, Overflow = TextOverflow.Shrink });
            Caption.Text = value;
            Caption.SetActive(!string.IsNullOrEmpty(value));
        }
    }

    public Symbol? Icon
    {
        get => icon?.Icon;
        set
        {
            if (icon == null && value != null)
                (icon = AddPart("Icon", new Image())).Object.MoveToFirst();
            icon?.Icon = value;
            icon?.SetActive(value != null);
        }
    }

    public TextStyle Style
    {
        get;
        set
        {
            field = value;
            Caption?.Style = value;
        }
    } = TextStyle.Parse("label");

    /// <summary>Takes no quick tap or key press that was meant for what had been there before. For whatever costs or decides.</summary>
    public bool Deliberate { get; set; }

    /// <summary>Takes quick taps too, but not the second half of the double click that has brought it up.</summary>
    public bool SeenOnly { get; set; }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (Deliberate ? pointer.IsHasty : SeenOnly && pointer.IsUnseen)
            return;
        if (Deliberate)
            pointer.Haste.EndRhythm();
        Press();
    }

    /// <summary>Does what a click does, if the control can be used.</summary>
    public void Press()
    {
        if (!IsUsable)
            return;
        Object.GetInParents<IPressListener>()?.OnPressing();
        OnPressed();
    }

    protected abstract void OnPressed();

    protected internal override bool OnKey(KeyStroke stroke)
    {
        if (stroke is not { Key: Key.Enter or Key.Space } || !Focus.Current.IsVisible)
            return false;
        if (!stroke.IsRepeat)
            Focus.Current.Press(this);
        return true;
    }

    T AddPart<T>(string name, T part) where T : Component
    {
        var child = new SceneObject(name, Object);
        child.Add(new Box { IsPlaced = true });
        return child.Add(part);
    }
}
