namespace Orvane.Engine;

// What a camera asks of every ancestor of everything that it sees, kept at hand so that it need not search the components.
public sealed partial class SceneObject
{
    internal SortingGroup? SortingGroup { get; set; }

    internal bool IsOverlay { get; set; }
}
