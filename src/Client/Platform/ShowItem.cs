/*
 * Ties something to display to the callback that ends it. Show passes endCallback on to
 * PlatformManager, and running it clears the current entry and informs whoever queued it; the base
 * Show does nothing.
 */
namespace Orvane;

/// <summary>An entry of the platform's show queue.</summary>
public class ShowItem(ShowItem.ShowItemType type, Action? end)
{
    public enum ShowItemType { BANNER, PLACEMENT_OFFERWALL, PLACEMENT_KIVO }

    public readonly ShowItemType type = type;

    /// <summary>Frees the queue for the next entry, then tells whoever queued this one.</summary>
    public readonly Action endCallback = () =>
    {
        // Clearing goes first, so that end already runs with this entry gone, and an exception in
        // it can't leave the entry current.
        PlatformManager.Get().ClearCurrentShowItem();
        end?.Invoke();
    };

    public Action GetEndCallback() => endCallback;

    public virtual void Show() { }
}

[Unused]
public sealed class ShowItemBanner(int groupCode_h, int groupCode_v, Action<string>? onClickCallback, Action? end)
    : ShowItem(ShowItemType.BANNER, end)
{
    public override void Show() => PlatformManager.Get().ShowBanner(groupCode_h, groupCode_v, onClickCallback, endCallback);
}

[Unused]
public sealed class ShowItemPlacement(ShowItem.ShowItemType source, string? placementName, string? h, string? v, Action? end)
    : ShowItem(source, end)
{
    public override void Show() => PlatformManager.Get().ShowPlacement(type, placementName, h, v, endCallback);
}
