namespace Orvane;

/// <summary>
/// A key that presses the HUD button it is on: <c>hotkey="1"</c> in a template. It is written in the button's corner; with
/// <c>hotkey="F cap"</c> or <c>"G tab"</c> on a cap at its edge, and with <c>"B hint"</c> only while the pointer is over the button.
/// It is silent while the button is hidden or disabled, the player types, or something lies over the HUD. A window's own button has
/// its key for as long as it can be pressed.
/// </summary>
public sealed class Hotkey : Component
{
    const string DigitPrefix = "Digit", HintLook = "keyhint";

    Label? cap;

    /// <summary>Until the key is let go.</summary>
    Pressable? held;

    string look = "hotkey";

    public Key Key
    {
        get;
        set
        {
            field = value;
            cap?.Text = Caption;
        }
    }

    /// <summary>Without one, the key is shown elsewhere.</summary>
    public bool HasCap { get; set; } = true;

    /// <summary>Runs instead of the button's click, or where the object is no button.</summary>
    public Action? Pressed { get; set; }

    string Caption => Key.ToString().Replace(DigitPrefix, "");

    bool IsSilenced => Shell.isLoading || Focus.IsTyping || !(Shell.AreHudKeysFree || IsWithinReachInWindow);

    bool IsWithinReachInWindow => Object.GetInParents<UIPopup>() != null
        && Pointers.AllAt(Object.Rect.World.Center).FirstOrDefault()?.IsWithin(Object) == true;

    /// <summary>A letter, a digit, or the name of a key.</summary>
    public static Key Parse(string name) =>
        Enum.TryParse<Key>(name is [>= '0' and <= '9'] ? DigitPrefix + name : name, ignoreCase: true, out var key)
            ? key
            : throw new FormatException($"There is no key \"{name}\".");

    /// <param name="text">The key's name, and after a blank how it shows.</param>
    public static Hotkey From(string text) => text.Split(' ') is [var name, var form]
        ? new Hotkey { Key = Parse(name), look = "key" + form }
        : new Hotkey { Key = Parse(text) };

    // Not at creation: the cap has to come after the button's other children to be drawn over them.
    protected override void OnFirstActivate()
    {
        if (!HasCap)
            return;
        cap = Template.Of($"""<Label look="{look}" />""").Create<Label>(Object);
        cap.Text = Caption;
    }

    protected override void OnFrame()
    {
        if (look == HintLook)
            cap!.SetActive(Get<Pressable>() is { IsHovered: true });
        if (held != null && !Input.Current.IsHeld(Key))
        {
            held.IsHeldByKey = false;
            held = null;
        }
        if (!Input.Current.WasPressed(Key) || IsSilenced)
            return;
        Panel_Tutorials.Instance?.GiveWayTo(Caption);
        if (Panel_Tutorials.Instance?.AllowsKey(Object) == false)
            return;
        var button = Get<Pressable>();
        if ((button ?? Object.GetInChildren<Pressable>()) is { IsUsable: true } pressed)
        {
            held = pressed;
            held.IsHeldByKey = true;
        }
        if (Pressed == null)
            button?.Press();
        else if (button?.IsUsable != false)
            Pressed();
    }
}
