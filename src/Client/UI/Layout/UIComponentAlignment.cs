namespace Orvane;

/// <summary>Lines objects up by their measured bounds when asked to, for those that no row or column owns.</summary>
[Unused]
public sealed class UIComponentAlignment : Component
{
    public enum Alignment { HORIZONTAL, VERTICAL }

    public enum PIVOT { LEFT, RIGHT, CENTER, TOP, BOTTOM }

    public Alignment type;

    /// <summary>Matters only to a row, and only whether it is the centre.</summary>
    public PIVOT pivot = PIVOT.CENTER;

    public float Spacing;
    public List<SceneObject> alignmentElements = [];

    public void set(float delayTime = 0)
    {
        if (delayTime > 0)
            After(delayTime, InvokeSet);
        else
            InvokeSet();
    }

    public void InvokeSet()
    {
        int axis = type == Alignment.HORIZONTAL ? 0 : 1;
        var shown = alignmentElements.FindAll(element => element.ActiveSelf);
        var lengths = shown.ConvertAll(element => BoundsOf(element).Size[axis] / Math.Abs(element.Scale[axis]) + Spacing);
        float place = type == Alignment.HORIZONTAL && pivot == PIVOT.CENTER ? -lengths.Sum() / 2 : 0;
        for (int i = 0; i < shown.Count; i++)
        {
            shown[i].LocalPosition = shown[i].LocalPosition.WithElement(axis, place);
            place += lengths[i];
        }
    }

    static Rect BoundsOf(SceneObject element)
    {
        var bounds = element.Rect.World;
        foreach (var child in element.Children)
        {
            if (child is { ActiveSelf: true, HasRect: true })
                bounds = bounds.Union(BoundsOf(child));
        }
        return bounds;
    }
}
