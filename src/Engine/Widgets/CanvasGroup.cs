namespace Orvane.Engine;

/// <summary>Fades an object with all below it, or takes it out of the player's reach.</summary>
public sealed class CanvasGroup : Widget
{
    public float Opacity { get; set; } = 1;

    /// <summary>When off, every control below is disabled.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>When off, the pointer goes through to what lies behind.</summary>
    public bool BlocksPointer { get; set; } = true;

    /// <summary>The groups above this one have no say.</summary>
    public bool IgnoresParents { get; set; }

    internal static bool AllowsUse(SceneObject target) => target.GetInParents<CanvasGroup>() is not { } group
        || ((group.Interactable || !group.Enabled)
            && (group.IgnoresParents || group.Object.Parent is not { } above || AllowsUse(above)));
}
