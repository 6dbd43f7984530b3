namespace Orvane;

// Banners and placements that wait for one another. Whoever adds an entry checks the queue, and again when the entry has ended.
public sealed partial class PlatformManager
{
    public Queue<ShowItem> showItemQueue { get; } = [];

    public ShowItem? currentShowItem { get; private set; }

    public void InitShowItemQueue()
    {
        showItemQueue.Clear();
        ClearCurrentShowItem();
    }

    public void ClearCurrentShowItem() => currentShowItem = null;

    /// <summary>Without the offerwall, everything but the platform's own placements ends unseen.</summary>
    public void CheckShowItemQueue()
    {
        if (currentShowItem != null || !showItemQueue.TryDequeue(out var next))
            return;
        currentShowItem = next;
        if (next.type == ShowItem.ShowItemType.PLACEMENT_KIVO || Offerwall.Instance.IsConnected)
            next.Show();
        else
            next.endCallback();
    }
}
