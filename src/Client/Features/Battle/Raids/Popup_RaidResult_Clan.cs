/*
 * Runs the party result with the clan flag set, which changes the ticket and the length of the
 * countdown, and then replaces title and goods with the clan's.
 */
namespace Orvane;

/// <summary>How a clan raid ended, with what the clan gets.</summary>
public sealed class Popup_RaidResult_Clan : Popup_RaidResult
{
    protected override bool _isClanRaid => true;

    public static new void Show(long mapID, DungeonResult result) =>
        Shell.ShowPopup<Popup_RaidResult_Clan>().Initialize(mapID, result);

    public override void Initialize(long currentMapID, DungeonResult result)
    {
        base.Initialize(currentMapID, result);
        // Follows the base call, which sets the party title. A defeat passes an empty list, not
        // null, so the grade is still hidden.
        view.ShowKind("Result_ClanRaid_Title".L(), !result.is_success ? []
            : result.clan_rewards.FindAll(static item => item.data_id is not (ItemIDs.GOLD or ItemIDs.EXP)));
    }
}
