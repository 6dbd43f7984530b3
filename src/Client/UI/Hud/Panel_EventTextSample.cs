/*
 * Queues two sample lines about received items, each with a full text and a short amount such as
 * ×2.
 */
namespace Orvane;

sealed class Panel_EventTextSample : Sample<Panel_EventText>, IHudSample
{
    protected override void Fill(Panel_EventText panel)
    {
        foreach (var (itemID, count) in new[] { (40001, 2), (30001, 1) })
            panel.Add(itemID, "Center_GotItem_Count".L(ItemRule.GetName(itemID), count), $"×{count}");
    }
}
