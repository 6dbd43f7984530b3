namespace Orvane;

/// <summary>On a body's template: moves the whole unit forward or back in the order of drawing.</summary>
public sealed class SortingGroupOffset : Component
{
    public int offset;
}
