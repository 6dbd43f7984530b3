namespace Orvane.vka;

/// <summary>Facts about the set of records.</summary>
[Unused]
public static class Info
{
    public const string version = "1.0.0";
}
