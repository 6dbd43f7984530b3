using System.Globalization;

namespace Orvane;

// Which features the player's level and job have opened. Screens ask here before they let the player in; see ContentIDs.
public sealed partial class Panel_MainMenu
{
    const string LevelsKey = "UnlockContents_Level", LockedJobsKey = "LockedContents_Job";

    /// <summary>A content without a level in the settings is closed for everybody.</summary>
    public static bool CheckOpenContents(string id) =>
        MyPlayer.Get() is { } player && UnlockLevelOf(id) is >= 0 and var level && player.GetPlayerLevel() >= level;

    public static bool CheckContentsAvailableJob(string id) =>
        MyPlayer.Get() is { } player && (GameData.Get().GetDict(LockedJobsKey).GetValueOrDefault(id) is not { } jobs
            || !jobs.Split(',').Any(job => ToNumber(job) == player.GetJob()));

    public static int GetLevelUnlockContents(string id) => MyPlayer.Get() == null ? int.MaxValue : UnlockLevelOf(id) ?? 0;

    public static bool IsOpenedContents(string id) => CheckOpenContents(id) && CheckContentsAvailableJob(id);

    /// <summary>Tells the player why, if it is closed.</summary>
    public static bool IsOpenedContentsWithAlert(string id)
    {
        if (IsOpenedContents(id))
            return true;
        var reason = CheckOpenContents(id)
            ? "Panel_MainMenu_Limit_Job".L()
            : "Panel_MainMenu_Limit_Level_F".L(GetLevelUnlockContents(id));
        Shell.ShowCenterLabel(reason, Color.Red);
        return false;
    }

    static int? UnlockLevelOf(string id) => ToNumber(GameData.Get().GetDict(LevelsKey).GetValueOrDefault(id));

    static int? ToNumber(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : null;
}
