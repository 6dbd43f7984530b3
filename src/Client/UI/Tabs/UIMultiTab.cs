namespace Orvane;

/// <summary>Holds a tree of named tabs. No screen has tabs within tabs, so nothing is drawn from it.</summary>
[Unused]
public sealed class UIMultiTab : EventBehaviour
{
    public UITabManager? tabManager;

    readonly List<Tab> tabs = [];

    public IReadOnlyList<Tab> Tabs => tabs;

    public void AddTab(Tab? tab)
    {
        if (tab != null)
            tabs.Add(tab);
    }

    public void ClearTabs() => tabs.Clear();

    public void Construct() { }

    public sealed record Tab(string name, int index = -1)
    {
        public readonly List<Tab> tabs = [];
    }
}
