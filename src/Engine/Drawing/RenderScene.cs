using System.Runtime.InteropServices;

namespace Orvane.Engine;

/// <summary>The active views and drawables of a stage, and the order in which they are painted.</summary>
sealed class RenderScene
{
    readonly List<Drawable> drawables = [];
    readonly List<View> inOrder = [];
    readonly SortingList roots = new();

    /// <summary>In the order of their coming.</summary>
    public List<View> Views { get; } = [];

    public void Add(Drawable drawable)
    {
        drawable.Place = drawables.Count;
        drawables.Add(drawable);
    }

    public void Remove(Drawable drawable)
    {
        var last = drawables[^1];
        drawables[drawable.Place] = last;
        last.Place = drawable.Place;
        drawables.RemoveAt(drawables.Count - 1);
    }

    /// <summary>From the lowest to the highest; of equals, the later lies on top.</summary>
    public ReadOnlySpan<View> ViewsInOrder()
    {
        inOrder.Clear();
        foreach (var view in Views)
        {
            int place = inOrder.Count;
            while (place > 0 && inOrder[place - 1].Order > view.Order)
                place--;
            inOrder.Insert(place, view);
        }

        return CollectionsMarshal.AsSpan(inOrder);
    }

    public void Paint(Painter painter, in ViewVolume sight)
    {
        foreach (var drawable in CollectionsMarshal.AsSpan(drawables))
        {
            if (sight.Takes(drawable))
                Enter(drawable, drawable.Object);
        }

        roots.PaintAndClear(painter);
    }

    /// <summary>
    /// Lists the member in the nearest group from <paramref name="holder"/> upwards, and that group in the next.
    /// </summary>
    /// <returns>False when it lies in an overlay.</returns>
    bool Enter(Sortable member, SceneObject? holder)
    {
        for (; holder != null; holder = holder.Parent)
        {
            if (holder.IsOverlay)
                return false;
            if (holder.SortingGroup is not { } group)
                continue;
            if (group.Members.IsEmpty && !Enter(group, holder.Parent))
                return false;

            group.Members.Add(member);
            return true;
        }

        roots.Add(member);
        return true;
    }
}
