namespace Orvane;

/// <summary>Lays out stand-ins for the controls of the HUD: drag one to move it, and size it with the slider.</summary>
[Unused]
public sealed class Popup_KeySettings : UIPopup
{
    public delegate void CallbackOK();

    public const int PadLeft = 0, PadRight = 2;

    const string XKey = "Key_X_", YKey = "Key_Y_", ScaleKey = "Key_Scale_";

    readonly List<UIRect> buttons = [];
    readonly UIRect board = null!;
    readonly Slider size = null!;
    UIRect? _touchingButton;
    bool _changed;
    CallbackOK? _onOk;

    static Preferences Store => Preferences.Current;

    /// <summary>
    /// Gives the default place for PadLeft and negates X for PadRight: Dpad is at (-130, 174) on
    /// the left and (130, 174) on the right. An unknown name or another align gives zero.
    /// </summary>
    public static Vector2 GetKeyPos(int align, string name)
    {
        Vector2 place = name switch
        {
            "Dpad" => new(-130, 174),
            "Right" => new(172, 153),
            "GetDropItem" => new(11, 144),
            "PlayerInfo" => new(-131, 144),
            "NextTarget" => new(-67, 144),
            _ => default,
        };
        return align == PadLeft ? place : align == PadRight ? place with { X = -place.X } : default;
    }

    /// <param name="load">Takes the stored place and size, if there are any.</param>
    public static void ResetKey(int align, UIRect bt, bool load)
    {
        string name = bt.Object.Name;
        // Save writes the three keys together, so the X key alone tells whether a layout is
        // stored.
        bool isStored = load && Store.Has(XKey + name);
        bt.AnchoredPosition = isStored ? new(Read(XKey), Read(YKey)) : GetKeyPos(align, name);
        bt.Object.LocalScale = new Vector2(isStored ? Read(ScaleKey, 1) : 1);

        float Read(string key, float otherwise = 0) => (float)Utility.GetDouble(key + name, otherwise);
    }

    public void Init(bool reset, int type, CallbackOK? onOk)
    {
        if (reset)
        {
            buttons.ForEach(button => ResetKey(type, button, load: false));
            _onOk = onOk;
            Save();
        }
        // Runs after a reset too and reads the align and the places back from the store, so
        // OnReset has to set the align before Init, and Save has to come first.
        buttons.ForEach(static button => ResetKey(Store.GetInt(Constants.Key.KEY_SETTINGS_ALIGN), button, load: true));
    }

    public void OnReset(int type)
    {
        Hide();
        Store.Set(Constants.Key.KEY_SETTINGS_ALIGN, type);
        // Init overwrites _onOk on a reset, so the callback is handed on here or it would be lost.
        Shell.ShowPopup<Popup_KeySettings>().Init(reset: true, type, _onOk);
    }

    public override void OnOK()
    {
        if (_changed)
            Save();
        Shell.DispatchEvent(GameEventType.KEY_SETTINGS_CHANGED);
        base.OnOK();
        _onOk?.Invoke();
    }

    public override void Refresh()
    {
        buttons.ForEach(button => button.Object.Get<Button>()!.Chosen = button == _touchingButton);
        size.Interactable = _touchingButton != null;
        size.SetSilently(_touchingButton?.Object.LocalScale.X ?? 1);
    }

    internal void Pick(UIRect button)
    {
        _touchingButton = button;
        Refresh();
    }

    /// <summary>Its middle stays on the board.</summary>
    internal void Move(UIRect button, Vector2 pixels)
    {
        Pick(button);
        var middle = button.Object.Position2D + pixels;
        // Each axis is clamped by itself: a control held at the right edge can still slide up and
        // down.
        button.Object.Position2D = Vector2.Clamp(middle, board.World.Min, board.World.Max);
        _changed = true;
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Init(reset: false, PadLeft, onOk: null);
    }

    void OnPadLeft() => OnReset(PadLeft);

    void OnPadRight() => OnReset(PadRight);

    void OnSizeChosen(float scale)
    {
        _touchingButton?.Object.LocalScale = new Vector2(scale);
        _changed = true;
    }

    void Save()
    {
        foreach (var button in buttons)
        {
            Utility.SetDouble(XKey + button.Object.Name, button.AnchoredPosition.X);
            Utility.SetDouble(YKey + button.Object.Name, button.AnchoredPosition.Y);
            // X is enough, as the scale is set alike on both axes.
            Utility.SetDouble(ScaleKey + button.Object.Name, button.Object.LocalScale.X);
        }
        Store.Save();
        _changed = false;
    }
}
