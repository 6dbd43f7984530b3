namespace Orvane;

/// <summary>Lets the player aim a skill at a place.</summary>
public sealed partial class Panel_AreaSelector : Component
{
    // Not built yet: the panel.
    public static Panel_AreaSelector? Get() => null;

    public void Show(long skillDataID) { }

    public void Close(bool endTargeting) { }
}
