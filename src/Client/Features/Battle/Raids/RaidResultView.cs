/*
 * Draws the parts common to the party and clan results and holds the buttons that the popup wires
 * up. Show comes first and fills verdict, grade, participants and rewards; ShowKind then sets the
 * title and the clan's goods, and may hide the grade that Show has just made visible.
 * RefreshFriends can follow at any time to update the friend buttons.
 */
namespace Orvane;

/// <summary>What both raid results show: the raid, the grade, who was there, and what it has brought; and the buttons.</summary>
public sealed class RaidResultView : Widget
{
    /// <summary>
    /// Indexed by score grade, from the lowest to the highest.
    /// </summary>
    static readonly string[] scoreColors = ["quiet", "text", "good", "heirloom"];

    public readonly Label txt_Exit = null!;
    public readonly Button bt_Boast = null!, bt_Exit = null!;
    public readonly CostButton bt_Retry = null!;

    readonly Popup_RaidResult_PlayerCell[] player_Cells = [];
    readonly SceneObject obj_ScoreGrade = null!, obj_Fail = null!, rewards = null!, AddRewardImg = null!, clanRewards = null!;
    readonly Label txt_ScoreGrade = null!, txt_Result = null!, txt_rewardType = null!;
    readonly RunVerdict verdict = null!;
    readonly RewardStrip rewardthumbList = null!, addRewards = null!, clanRewardThumbList = null!;

    /// <param name="mine">Null if the own player is not in the result.</param>
    public void Show(Popup_RaidResult popup, ResourceMap map, DungeonResult result, TPlayerRaidInfo? mine)
    {
        verdict.Show(result.is_success, (result.is_success ? "DungeonResult_Success" : "Raid_ScoreGrade_Fail").L(), map.name ?? "",
            map.mobSprite.Get());
        obj_ScoreGrade.SetActive(result.is_success);
        txt_ScoreGrade.Text = $"Raid_ScoreGrade_{result.score_grade}".L();
        // Grades outside the table take the nearest end: 7 is drawn like 3, and -1 like 0.
        txt_ScoreGrade.Ink = scoreColors[Math.Clamp(result.score_grade, 0, scoreColors.Length - 1)];

        // The player's own entry goes first and the rest keep their order: if it is third of four,
        // the cells show the third, first, second and fourth. If it is null nobody is filtered
        // out, and the others start at the second cell.
        var others = result.players.FindAll(info => info != mine);
        foreach (var (place, cell) in player_Cells.Index())
            cell.Initialize(popup, place, place == 0 ? mine : others.GetSafe(place - 1), result);

        obj_Fail.SetActive(!result.is_success);
        rewards.SetActive(result.is_success);
        txt_rewardType.Text = (!result.is_success ? "Popup_RaidResult_rewardType_Failed"
            : mine?.useTicket == true ? "Popup_RaidResult_rewardType_useTicket"
            : "Popup_RaidResult_rewardType_nonUseTicket").L();
        // An empty list in place of null clears the rewards of an earlier result.
        rewardthumbList.Show(mine?.rewards ?? []);
        addRewards.Show(mine?.add_rewards ?? []);
        AddRewardImg.SetActive(mine?.add_rewards.Count > 0);
    }

    /// <param name="goods">Null for a raid without a clan. A clan's has no grade.</param>
    public void ShowKind(string title, List<TItem>? goods)
    {
        txt_Result.Text = title;
        // Has to follow Show, which turns the grade on after a win.
        if (goods != null)
            obj_ScoreGrade.SetActive(false);
        clanRewards.SetActive(goods?.Count > 0);
        clanRewardThumbList.Show(goods ?? []);
    }

    public void RefreshFriends()
    {
        foreach (var cell in player_Cells)
            cell.RefreshButton();
    }
}
