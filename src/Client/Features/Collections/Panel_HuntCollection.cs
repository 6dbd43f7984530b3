namespace Orvane;

/// <summary>The side summary's hunt tab.</summary>
public sealed partial class Panel_HuntCollection : EventBehaviour
{
    // Not built yet: the panel.
    public void RefreshData() { }

    public float GetTotalProgress() => 0;
}
