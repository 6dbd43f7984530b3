namespace Orvane;

// The keys that stand in for the pads. None of them acts while the player types or something lies over the HUD.
public sealed partial class DpadController
{
    /// <summary>The key of the action was pressed in the world, and has not been let go since.</summary>
    public bool isKeyHeld { get; private set; }

    /// <summary>Left and right win over up and down.</summary>
    static Vector2 ReadSteeringKeys()
    {
        if (!Shell.AreHudKeysFree)
            return Vector2.Zero;
        int sideways = Push(Key.Right, Key.D) - Push(Key.Left, Key.A);
        return sideways != 0 ? new Vector2(sideways, 0) : new Vector2(0, Push(Key.Up, Key.W) - Push(Key.Down, Key.S));
    }

    // While a window shows the keyboard's ring, the arrows move that.
    static int Push(Key arrow, Key letter) => IsDown(letter) || (IsDown(arrow) && !Focus.Current.IsVisible) ? 1 : 0;

    // A tap that is over within one frame still turns the unit.
    static bool IsDown(Key key) => Input.Current.IsHeld(key) || Input.Current.WasPressed(key);

    void ReadActionKeys()
    {
        var input = Input.Current;
        bool isFree = Shell.AreHudKeysFree;
        isKeyHeld &= isFree && input.IsHeld(Key.Space);
        if (Scene_Game.Get() is { panelDpadButtons: var buttons })
        {
            buttons.btnGetDropItem.IsHeldByKey = isFree && input.IsHeld(Key.LeftShift);
            buttons.btnNextTarget.IsHeldByKey = isFree && input.IsHeld(Key.Tab);
        }
        if (!isFree)
            return;
        if (input.WasPressed(Key.Space) && IsAllowed(static pad => pad.dpadR))
        {
            isKeyHeld = true;
            Scene_Game.Get()?.PressActionKey();
        }
        if (input.WasPressed(Key.LeftShift) && IsAllowed(static pad => pad.btnGetDropItem))
            Scene_Game.Get()?.OnGetDropItem();
        if (input.WasPressed(Key.Tab) && (IsAllowed(static pad => pad.btnNextTarget) || IsAllowed(static pad => pad.dpadR)))
            Scene_Game.Get()?.OnNextTarget();
    }

    /// <summary>A tutorial may want something else touched.</summary>
    static bool IsAllowed(Func<Panel_Dpad_Buttons, Component> button) => Panel_Tutorials.Instance is not { } tutorials
        || Panel_Dpad_Buttons.Get() is not { } pad || tutorials.AllowsKey(button(pad).Object);
}
