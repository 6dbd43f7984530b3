/*
 * Shows the ladder of arena tiers with the details of one chosen tier, separately for each match
 * size. Initialize stores the player's tiers, builds one cell per tier and calls Refresh, which
 * passes the remembered choice for the open tab to TierButtonPressed. That method draws the
 * details and the marks on the cells, and a click on a cell leads to it as well. It reads the
 * cells and both dictionaries, so Initialize has to run before it.
 */
namespace Orvane;

/// <summary>The ladder of tiers: what each asks for, and what it brings.</summary>
public sealed class Popup_InfiniteArenaTierInfo : ArenaScreen
{
    // Tutorials point at these.
    public readonly SceneObject panel_Tiers = null!, panel_Info = null!, panel_DailyMaxRewards = null!;

    readonly UITabManager tab = null!;
    readonly ObjectPoolManager pool = null!;
    readonly Label txtTierTitle = null!, txtTierScore = null!, txtRewardGold = null!, txtDesc = null!;
    readonly Image imgTier = null!;

    /// <summary>By tier.</summary>
    readonly MultiPurposeCell[] cells = new MultiPurposeCell[ArenaTiers.Highest + 1];

    /// <summary>
    /// Both are kept by match size, so switching tabs brings back the tier last looked at there.
    /// </summary>
    readonly Dictionary<ArenaSubType, int> playerTierDict = [], lastSelectedTierDict = [];
    int currentSeasonID = -1;

    /// <summary>
    /// The tab's index is cast directly, so the order of the tabs has to follow the values of
    /// ArenaSubType.
    /// </summary>
    ArenaSubType Size => (ArenaSubType)tab.CurrentIndex;

    ResourceArenaSeason? Season => ResourceManager.Get().GetArenaSeason(currentSeasonID);

    public void Initialize(int currentSeasonID, int tier1vs1, int tier3vs3)
    {
        this.currentSeasonID = currentSeasonID;
        // Without a valid season, that is with an ID below 1, the player is shown at tier 0.
        playerTierDict[ArenaSubType.ONE_VS_ONE] = currentSeasonID < 1 ? 0 : tier1vs1;
        playerTierDict[ArenaSubType.THREE_VS_THREE] = currentSeasonID < 1 ? 0 : tier3vs3;
        foreach (var (size, tier) in playerTierDict)
            lastSelectedTierDict[size] = tier;

        pool.Clear();
        // Going down from the highest tier creates the top cell first, while the array stays
        // indexed by tier. The minimum score does not depend on match size, so a change of tab
        // needs no new cells.
        for (int tier = ArenaTiers.Highest; tier >= 0; tier--)
        {
            // The click handler needs its own copy: the loop variable is shared by the handlers
            // and is -1 once the loop has ended.
            int own = tier;
            var cell = cells[tier] = pool.CloneCell().Get<MultiPurposeCell>()!;
            cell.Get<Image>("Tier")!.ShowTier(tier);
            cell.Get<Label>("TierName")!.Text = ArenaTiers.NameOf(tier);
            cell.Get<Label>("MinScore")!.Text = (Season?.GetTierUpgradeRating(tier) ?? -1).ToMoneyNum();
            cell.Get<Button>("Cell")!.Click = () =>
            {
                PlayClick();
                TierButtonPressed(own);
            };
        }
        Refresh();
    }

    public void TierButtonPressed(int tier)
    {
        var size = Size;
        lastSelectedTierDict[size] = tier;
        bool isOwn = playerTierDict[size] == tier;
        txtTierTitle.Text = isOwn ? $"{ArenaTiers.NameOf(tier)} {"ArenaTierInfo_MyTier".L()}" : ArenaTiers.NameOf(tier);
        imgTier.ShowTier(tier);
        // Without a season the score falls back to -1, and the gold below to 0.
        txtTierScore.Text = (Season?.GetTierUpgradeRating(tier) ?? -1).ToMoneyNum();
        txtRewardGold.Text = "Arena_Popup_Info_Price_F".L((Season?.GetMaxGoldGain(size, tier) ?? 0).ToMoneyNum());
        txtDesc.Text = $"LadderRankDesc_{tier}".L();
        foreach (var (index, cell) in cells.Index())
        {
            cell.Get<Button>("Cell")!.Chosen = index == tier;
            cell.Get<SceneObject>("MyTier")!.SetActive(index == playerTierDict[size]);
        }
    }

    public override void Refresh()
    {
        // Before Initialize nothing is remembered, so an early refresh draws nothing.
        if (lastSelectedTierDict.TryGetValue(Size, out int tier))
            TierButtonPressed(tier);
    }

    public void OnShowMyTierInfo()
    {
        PlayClick();
        Shell.ShowPopup<Popup_InfiniteArenaMyTier>().Initialize(
            currentSeasonID, playerTierDict[ArenaSubType.ONE_VS_ONE], playerTierDict[ArenaSubType.THREE_VS_THREE]);
        Hide();
    }

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        Shell.DispatchEvent(GameEventType.SHOW_PVP_POPUP);
    }

    void ShowTab() => Refresh();
}
