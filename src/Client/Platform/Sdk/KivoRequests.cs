namespace Orvane;

/// <summary>A page for the platform to show.</summary>
public sealed record VKPWebInfo(string? url, string title)
{
    public bool fullScreen { get; init; }

    public bool eventWeb { get; init; }

    public string? postData { get; init; }

    public Dictionary<string, string> headers { get; init; } = [];

    /// <summary>What the game does when the page leads to an address of one of its own schemes.</summary>
    public List<VKPSchemeAction> schemeActions { get; init; } = [];

    /// <returns>False if no action has that scheme. Of several, the first runs.</returns>
    public bool RunSchemeAction(string scheme, string data)
    {
        var found = schemeActions.Find(entry => entry.scheme == scheme);
        found?.action(scheme, data);
        return found != null;
    }
}

public sealed record VKPSchemeAction(string scheme, Action<string, string> action);

/// <summary>Who is asking customer service, for those who will answer.</summary>
public sealed class VPCSInfo : Dictionary<string, string>
{
    public List<string> questionInfos { get; } = [];
}

/// <summary>A notice that the device is to show later. The push types are those of <see cref="VPAccount"/>.</summary>
public sealed record VPNotificationData(int notificationID, string message, string meta, VPNotificationTime time, int pushType)
{
    public string title { get; init; } = "";

    public int badgeNumber { get; init; }

    public string groupID { get; init; } = "";
}

public readonly record struct VPNotificationTime(int year, int month, int day, int hour, int minute, int sec);
