namespace Orvane;

// Banners and placements. Where two variants are given, the first is for landscape and the second for portrait.
public sealed partial class PlatformManager
{
    public void ShowBanner(int groupCode, Action<string>? onClick, Action? end) => ShowBanner(groupCode, groupCode, onClick, end);

    public void ShowBanner(int groupCode_h, int groupCode_v, Action<string>? onClick, Action? end)
    {
        int group = SuperLayoutElement.landscape ? groupCode_h : groupCode_v;
        Service.GetBanner(group, found =>
        {
            if (found.bannerList is { Count: > 0 })
                Service.ShowBanner(group, onClick, _ => end?.Invoke(), end);
            else
                end?.Invoke();
        });
    }

    /// <summary>Shows the platform's placement and then the offerwall's. An empty name does not end.</summary>
    public void ShowPlacement(string? placementName, string? h = null, string? v = null, Action? end = null)
    {
        if (string.IsNullOrEmpty(placementName))
            return;
        string name = WithSuffix(placementName, h, v);
        ShowKivoPlacement(name, () => ShowOfferwallPlacement(name, end));
    }

    /// <summary>Shows the placement of one source only. Here an empty name ends at once.</summary>
    public void ShowPlacement(ShowItem.ShowItemType type, string? placementName, string? h, string? v, Action? end)
    {
        if (string.IsNullOrEmpty(placementName))
            end?.Invoke();
        else if (type == ShowItem.ShowItemType.PLACEMENT_KIVO)
            ShowKivoPlacement(WithSuffix(placementName, h, v), end);
        else if (type == ShowItem.ShowItemType.PLACEMENT_OFFERWALL)
            ShowOfferwallPlacement(WithSuffix(placementName, h, v), end);
    }

    public void ShowPlacementArray(string[]? placementNames, string? h = null, string? v = null, Action? callback = null) =>
        ShowPlacementArray(placementNames, 0, h, v, callback);

    /// <summary>One after the other from the index on. An empty name stops the row, and it is not called back.</summary>
    public void ShowPlacementArray(string[]? placementNames, int index, string? h, string? v, Action? callback)
    {
        if (placementNames == null || index < 0 || index >= placementNames.Length)
            return;
        bool isLast = index + 1 == placementNames.Length;
        ShowPlacement(
            placementNames[index], h, v, isLast ? callback : () => ShowPlacementArray(placementNames, index + 1, h, v, callback));
    }

    public void ShowKivoPlacement(string name, Action? end) => Service.GetPromotion(name, found =>
    {
        if (found.errorCode == VPErrorCode.Success)
            Service.ShowPromotion(name, _ => end?.Invoke());
        else
            end?.Invoke();
    });

    public void ShowOfferwallPlacement(string name, Action? end) => Offerwall.Instance.ShowPlacement(name, end);

    public bool IsAvailableOfferwall() => Service.IsAvailableOfferwall();

    public void ShowOfferwall() => Service.ShowOfferwall(null);

    static string WithSuffix(string name, string? h, string? v) =>
        string.IsNullOrEmpty(h) || string.IsNullOrEmpty(v) ? name : name + (SuperLayoutElement.landscape ? h : v);
}
