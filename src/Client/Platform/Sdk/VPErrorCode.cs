namespace Orvane;

/// <summary>The result codes of the platform.</summary>
public static class VPErrorCode
{
    public const int Success = 0;

    /// <summary>The service has no such thing.</summary>
    public const int NotOffered = -1;

    public const int NotLoggedIn = -2;

    /// <summary>The account or a choice could not be written to the device.</summary>
    public const int NotStored = -3;

    /// <summary>The player closed the platform's screen without a choice.</summary>
    public const int Cancelled = -4;

    public const int CODE_KIVOSERVER_CONSOLE_MAINTENANCE = -9;
    public const int CODE_USING_VPSN_USER_NEED_RESOLVE = 1202;
    public const int CODE_WITHDRAWAL_PROCESSING_BY_THE_USER = 1301;
}
