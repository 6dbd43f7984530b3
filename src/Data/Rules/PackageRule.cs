using static Orvane.ResourcePackage.State;

namespace Orvane;

/// <summary>What the state of a package, or of one of its missions, means to the player.</summary>
public static class PackageRule
{
    public static bool CanGetReward(TPackage package) => ResourcePackage.Get(package.packageID) is { } data
        && ((package.state == COMPLETED && data.bonusReward != null)
            || package.missions?.missions.Exists(static mission => mission.state == COMPLETED) == true);

    public static string GetButtonStringByState(int state) => state switch
    {
        DOING => "UI_State_Doing".L(),
        COMPLETED => "UI_State_Reward".L(),
        GOT_REWARD => "UI_State_Complete".L(),
        _ => "",
    };
}
