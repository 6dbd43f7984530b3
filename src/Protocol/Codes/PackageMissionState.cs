namespace Orvane.Wire;

/// <summary>The values of <see cref="TPackageMission.state"/>.</summary>
public static class PackageMissionState
{
    public const int DOING = 0;
    public const int COMPLETED = 100;
    public const int GOT_REWARD = 101;
}
