namespace Orvane;

/// <summary>The version that the client gives at login and shows in its settings.</summary>
public static class CurrentBundleVersion
{
    public const string version = "1.1.7";
}
