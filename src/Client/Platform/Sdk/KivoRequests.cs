namespace Orvane;

/// <summary>A page for the platform to show.</summary>
public sealed record VKPWebInfo(string? url, string title);

/// <summary>A notice that the device is to show later.</summary>
public sealed record VPNotificationData(int notificationID, string message, string meta, VPNotificationTime time, int pushType)
{
    /// <summary>The time is a date.</summary>
    public const int LOCAL_PUSH_TYPE_ON = 0;

    /// <summary>The time is a span from now.</summary>
    public const int LOCAL_PUSH_TYPE_AFTER = 1;
}

public readonly record struct VPNotificationTime(int year, int month, int day, int hour, int minute, int sec);
