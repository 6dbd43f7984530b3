/*
 * Presents the outcome of a finished clan battle with an effect, a verdict and the rewards. Show
 * opens the window and passes the room to Initialize, which compares the winning team with the
 * player's own. RewardsOf then turns the bare counts of the result into items that the strip can
 * draw.
 */
namespace Orvane;

/// <summary>How a clan battle ended, and what it has brought.</summary>
public sealed class Popup_ClanBattleResult : RoomResultPopup
{
    const float EffectSeconds = 3;
    const int Draw = -1;

    readonly RunVerdict verdict = null!;
    readonly SceneObject panelRewards = null!;
    readonly RewardStrip itemTable = null!;

    public static void Show(TRoom room) => Shell.ShowPopup<Popup_ClanBattleResult>().Initialize(room);

    public void Initialize(TRoom troom)
    {
        // False as well when the player has no unit, since a missing team equals no winTeam.
        bool isWon = troom.winTeam == MyPlayerUnitManager.GetTUnit()?.teamTag;
        var shared = GlobalData.Get();
        var middle = Object.Stage.Window.Size / 2;
        Scene_Game.Get()?.PlayFX(
            isWon ? shared.fxWin : troom.winTeam == Draw ? shared.fxDraw : shared.fxLose, middle, null, EffectSeconds);
        verdict.Show(isWon, (isWon ? "System_Win" : "System_Lose").L(), "Popup_ClanBattleResult_Title".L());
        // A room without a clan battle result hides the whole panel, and the strip is then left
        // unfilled.
        panelRewards.SetActive(troom.clanBattleResult != null);
        if (troom.clanBattleResult is { } result)
            itemTable.Show(RewardsOf(result));
    }

    public override void OnOK() => OnCancel();

    /// <summary>The item, the contribution, the medals and the bonus, each if there is any.</summary>
    static IEnumerable<TItem> RewardsOf(TRoomClanBattleResult result)
    {
        // An item id without a record adds nothing to the strip.
        if (ResourceItem.Get(result.itemDataID) is { } item)
            yield return ToNetwork.GetFakeTItem(item.id, result.itemLevel, result.itemCount);
        // Contribution stands here twice so that the bonus gets its own entry: 30 contribution, 3
        // medals and a bonus of 20 give three entries, a bonus of 0 just two.
        foreach (var (id, count) in new[]
        {
            (ItemIDs.CLAN_CONTRIBUTION, result.clanContribution),
            (ItemIDs.CLAN_GOLDEN_MEDAL, result.clanGoldenMedal),
            (ItemIDs.CLAN_CONTRIBUTION, result.bonusContribution),
        })
        {
            if (count > 0)
                yield return ToNetwork.GetFakeTItem(id, 0, count);
        }
    }
}
