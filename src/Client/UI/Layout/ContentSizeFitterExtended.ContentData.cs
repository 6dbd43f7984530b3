namespace Orvane;

public sealed partial class ContentSizeFitterExtended
{
    /// <summary>A child whose size the fitter follows, and how far its corners lie from the fitter's.</summary>
    public struct ContentData
    {
        public UIRect? target;
        public Vector2 offsetMin, offsetMax;

        Vector2 size;

        /// <summary>True once after each change of the child's size.</summary>
        public bool HasChanged
        {
            get
            {
                var before = size;
                size = target?.Size ?? size;
                return size != before;
            }
        }

        /// <summary>Measures the offsets in the world. A child that has left the parent is forgotten.</summary>
        public void SetOffset(UIRect parent)
        {
            if (target?.Object.IsWithin(parent.Object) != true)
                this = default;
            else
            {
                size = target.Size;
                offsetMin = target.World.Min - parent.World.Min;
                offsetMax = parent.World.Max - target.World.Max;
            }
        }
    }
}
