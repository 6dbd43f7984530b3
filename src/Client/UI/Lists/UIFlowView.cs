namespace Orvane;

/// <summary>
/// A scrolling column of the children written in it, each as high as it needs. What is out of view is not drawn.
/// </summary>
[Unused]
public sealed class UIFlowView : ScrollView
{
    /// <summary>The height that it asks for; 0 for that of its children.</summary>
    public int preferredHeight;

    /// <summary>Shows all children and lays them out now.</summary>
    public void ReloadData()
    {
        foreach (var child in Content!.Object.Children)
            child.SetActive(true);
        OnScrollUpdated();
    }

    /// <summary>Settles what is in view now; the canvas leaves out the rest as it draws.</summary>
    public void OnScrollUpdated() => Object.LayOutNow();

    public override Extent MeasureHeight(float width) =>
        preferredHeight > 0 ? GiveWay(preferredHeight, scrolls: true) : base.MeasureHeight(width);

    protected override void OnCreated()
    {
        var children = Object.Children.ToArray();
        var column = Template.Of("<Column />").Create(Object);
        column.Box.Gap = Object.Box.Gap;
        foreach (var child in children)
            child.SetParent(column);
        base.OnCreated();
    }
}
