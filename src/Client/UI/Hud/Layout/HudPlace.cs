namespace Orvane;

/// <summary>
/// Reserves the place and size of a HUD panel that is not built yet. It is hidden in the game and outlined by
/// <c>look Hud_Places</c>. The class goes when its last use does.
/// </summary>
public sealed class HudPlace : Component
{
    readonly Label caption = null!;

    /// <summary>The class of the panel that is to take the place.</summary>
    public string For { get; set; } = "";

    /// <summary>False for a panel that lies over the others, or that shows only in place of another.</summary>
    public bool Outlined { get; set; } = true;

    public void Outline()
    {
        caption.Text = For.Replace("Panel_", "").Replace('_', ' ');
        SetActive(Outlined);
    }

    protected override void OnCreated() => SetActive(false);
}
