/*
 * Keeps an on/off state whose writes, from presses, code and the group alike, go through Set,
 * which tells listeners only when the state has changed.
 */
namespace Orvane.Engine;

/// <summary>Is on or off. Under a <see cref="ToggleGroup"/> only one is on.</summary>
public class Toggle : Pressable
{
    bool isOn;

    public Action<bool>? Changed { get; set; }

    /// <summary>Setting it tells the listeners.</summary>
    public bool On { get => isOn; set => Set(value, tell: true); }

    public ToggleGroup? Group => Object?.Parent?.GetInParents<ToggleGroup>();

    protected override SkinState OwnState => isOn ? SkinState.On : SkinState.Normal;

    public void SetSilently(bool on) => Set(on, tell: false);

    internal void Set(bool on, bool tell)
    {
        if (on == isOn)
            return;
        // The state is stored first, so a neighbour switched off below finds the group's Index at
        // 0 or more and leaves telling the group to this toggle.
        isOn = on;
        var group = Group;
        if (on)
            group?.SwitchOthersOff(this, tell);
        if (!tell)
            return;
        Changed?.Invoke(on);
        if (group != null && (on || group.Index < 0))
            group.Changed?.Invoke(group.Index);
    }

    protected override void OnPressed() => On = !isOn || Group is { AllowsNone: false };
}
