namespace Orvane;

/// <summary>A scroll view that says whether the player is holding it; coasting does not count.</summary>
[Unused]
public class UIScrollRectEx2 : ScrollView
{
    public bool dragging => IsDragging;
}
