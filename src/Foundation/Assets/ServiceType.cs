namespace Orvane;

/// <summary>The kinds of service that a build can be made for.</summary>
public static class ServiceType
{
    public const string DEV = "dev", STAGE = "stage", STAGE2 = "stage2", CBT = "cbt", LIVE = "live";
}

public static class CurrentServiceType
{
    /// <summary>The only known server is the practice one.</summary>
    public const string TYPE = ServiceType.DEV;
}
