/*
 * Adds three notices in one go, so the first slides up two lines, to 84.
 */
namespace Orvane;

sealed class EventTextStackSample : Sample<EventTextStack>
{
    /// <summary>
    /// Longer than the 0.3-second slide, shorter than the 1-second hold before the fade.
    /// </summary>
    public override float Seconds => 0.5f;

    protected override void Fill(EventTextStack stack)
    {
        foreach (int itemID in (int[])[40001, 30001, ItemIDs.TELEPORT_TICKET])
            stack.Add(itemID, ItemRule.GetName(itemID));
    }
}
