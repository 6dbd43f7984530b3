namespace Orvane.Engine;

// The way from an object to its layout.
public sealed partial class SceneObject
{
    /// <summary>How this object is sized and how it places its children; asking for it gives the object one.</summary>
    public Box Box => OwnBox ?? GetOrAdd<Box>();

    internal Box? OwnBox { get; set; }

    /// <summary>Does now the layout that would otherwise wait for the end of the frame, also if this object is hidden.</summary>
    public void LayOutNow()
    {
        Parent?.LayOutAncestors();
        LayOutBelow();
    }

    void LayOutAncestors()
    {
        Parent?.LayOutAncestors();
        OwnBox?.LayOut();
    }

    void LayOutBelow()
    {
        OwnBox?.LayOut();
        for (int i = 0; i < children.Count; i++)
        {
            if (children[i].ActiveSelf)
                children[i].LayOutBelow();
        }
    }
}
