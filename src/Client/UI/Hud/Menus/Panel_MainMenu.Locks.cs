using System.Globalization;

namespace Orvane;

// Which features the player's level and job have opened. Screens ask here before they let the player in; see ContentIDs.
public sealed partial class Panel_MainMenu
{
    const string LockedJobsKey = "LockedContents_Job";

    /// <summary>A content without a level in the settings is closed for everybody.</summary>
    public static bool CheckOpenContents(string id) =>
        MyPlayer.Get() is { } player && ContentRule.IsOpenAt(id, player.GetPlayerLevel());

    public static bool CheckContentsAvailableJob(string id) =>
        MyPlayer.Get() is { } player && (GameData.Get().GetDict(LockedJobsKey).GetValueOrDefault(id) is not { } jobs
            || !jobs.Split(',').Any(job => ToNumber(job) == player.GetJob()));

    public static int GetLevelUnlockContents(string id) =>
        MyPlayer.Get() == null ? int.MaxValue : ContentRule.UnlockLevelOf(id) ?? 0;

    public static bool IsOpenedContents(string id) => CheckOpenContents(id) && CheckContentsAvailableJob(id);

    /// <summary>Tells the player why, if it is closed.</summary>
    public static bool IsOpenedContentsWithAlert(string id)
    {
        if (IsOpenedContents(id))
            return true;
        string reason = CheckOpenContents(id)
            ? "Panel_MainMenu_Limit_Job".L()
            : "Panel_MainMenu_Limit_Level_F".L(GetLevelUnlockContents(id));
        Shell.ShowRefusal(reason);
        return false;
    }

    static int? ToNumber(string? text) => int.TryParse(text, CultureInfo.InvariantCulture, out int number) ? number : null;
}
