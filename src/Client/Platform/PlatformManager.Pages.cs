/*
 * Hands each page request to the Kivo service, which answers later on the main thread. The two
 * customer service pages send the same description from DescribeCustomer, then call
 * ReadAllKivoReplyToInquiry at once, without waiting for the page to close. The ending banner and
 * the maintenance notice are the two ways from here to Stage.Current.Quit.
 */
namespace Orvane;

// Web pages, notices and customer service, and the two pages that end the game.
public sealed partial class PlatformManager
{
    const int MaintenanceBanners = 9;

    public bool HasPages() => Service.HasPages();

    /// <summary>Only an absolute http or https address is opened.</summary>
    public void ShowWeb(string? title, string? url) => Service.ShowWeb(new(url, string.IsNullOrEmpty(title) ? " " : title), null);

    public void ShowNotice() => Service.ShowNotice(null);

    public void ShowFAQ() => Service.ShowFAQ();

    public void ShowAchievements() => Service.ShowAchievements();

    public void ShowCommunity() =>
        Service.ShowCommunity(null, null, static _ => Shell.ShowFailure("Alert_ShowCommunity_Failed".L()));

    public void ShowServiceCenter(int groupCode)
    {
        // Closing the page reads the push policy again, so a consent changed there reaches the
        // offerwall.
        Service.ShowPlate(groupCode, DescribeCustomer(), _ => ResetOfferwallPushPolicy(), null, null, HandleUnregistered);
        Shell.MyPlayer?.ReadAllKivoReplyToInquiry();
    }

    public void ShowHelpCenter()
    {
        Service.ShowHelpCenter(DescribeCustomer());
        Shell.MyPlayer?.ReadAllKivoReplyToInquiry();
    }

    /// <summary>Asks whether to quit. A platform that cannot ask does not keep the player in.</summary>
    public void ShowEndingBanner() => Service.ShowEndingBanner(null, static _ => Stage.Current.Quit(), null, Stage.Current.Quit);

    public void ShowServerMaintenance()
    {
        // ShowBanner calls its end whether the banner list is empty, the banner fails or it is
        // dismissed, so the last word follows in each case. The placement below is requested
        // without waiting for it.
        ShowBanner(MaintenanceBanners, null, static () => Shell.ShowLastWord("Alert_Maintenance".L(), Stage.Current.Quit));
        ShowPlacement("maintenance");
    }

    static VPCSInfo DescribeCustomer()
    {
        // Stays null until there is player data, and the player's entries are then empty strings.
        // An empty clan name gives the localized "none" text instead.
        var player = Shell.MyPlayer?.gs_tplayer?.@public;
        return new()
        {
            ["gameVersion"] = CurrentBundleVersion.version,
            ["vksn"] = ValueGrammar.Print(Shell.GetVarkelSn()),
            ["server"] = Shell.Server?.groupName ?? "",
            ["player"] = player?.name ?? "",
            ["guid"] = Device.UniqueIdentifier,
            ["job"] = player == null ? "" : GameData.JOB.GetJobName(player.job),
            ["level"] = player == null ? "" : ValueGrammar.Print(player.level),
            ["clan"] = player?.clanName is "" ? "Popup_PlayerInfo_Clan_None".L() : player?.clanName ?? "",
            ["market"] = Constants.MARKET,
        };
    }
}
