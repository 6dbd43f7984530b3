/*
 * Shows the result of the last arena season when a new one starts, and leads from there to the new
 * season's reward list. Initialize hides the body for a second while an effect plays, but fills
 * the texts and both match-size cells at once. Show fills one cell, tells whether the player
 * fought at that size, and stores the season to claim in prevSeasonID. That answer decides whether
 * the button claims a reward or just closes. Both ways end in Cancel, which hides this popup and
 * opens the next one with currSeasonID.
 */
using System.Globalization;

namespace Orvane;

/// <summary>A new season has begun: how the player did in the last one, and what it pays.</summary>
public sealed class Popup_InfiniteArenaNewSeason : UIPopup
{
    const float SecondsUntilShown = 1;
    const int EffectFrames = 120;

    readonly CanvasGroup body = null!;
    readonly Label currSeasonTitleText = null!, currSeasonTermText = null!;
    readonly MultiPurposeCell prev1vs1 = null!, prev3vs3 = null!;
    readonly Button getRewardButton = null!;

    int prevSeasonID = -1, currSeasonID = -1;

    public override PopupKind Kind => PopupKind.Unsolicited;

    /// <param name="previousSeason">Null when the current one is the first.</param>
    public void Initialize(ResourceArenaSeason currentSeason, ResourceArenaSeason? previousSeason)
    {
        Play("Endless_Season_Open");
        body.Opacity = 0;
        // Neither the body nor cancelling works until the callback below turns both on again, so
        // the popup can't be dismissed while it is still invisible.
        body.Interactable = cancelable = false;
        After(SecondsUntilShown, () =>
        {
            body.Opacity = 1;
            body.Interactable = cancelable = true;
            BecomeNew();
            Play("Endless_Season_Open_Fade");
        });

        currSeasonID = currentSeason.Key;
        currSeasonTitleText.Text = currentSeason.GetTitle();
        // Day divides the digits and pads nothing: 20310405000000 becomes 2031.4.5.
        currSeasonTermText.Text = $"{Day(currentSeason.GetStartLongDateTime())} - {Day(currentSeason.GetEndLongDateTime())}";
        bool hasFoughtAlone = Show(prev1vs1, previousSeason, ArenaSubType.ONE_VS_ONE);
        bool hasFoughtInTeam = Show(prev3vs3, previousSeason, ArenaSubType.THREE_VS_THREE);
        // Both results are taken before they are joined. With the two calls written around ||
        // directly, a true first one would skip the second and leave its cell unfilled.
        bool hasFought = hasFoughtAlone || hasFoughtInTeam;
        getRewardButton.Text = (hasFought ? "GetReward" : "OK").L();
        getRewardButton.Click = hasFought ? GetReward : OnCancel;
    }

    public void GetReward()
    {
        PlayClick();
        // prevSeasonID is set by then, because the button gets this handler only if Show found a
        // row with matches.
        Ask(new GetArenaSeasonReward { season_id = prevSeasonID }, _ =>
        {
            Shell.ShowCenterLabel("Arena_Got_PrevSeason_Reward".L());
            // Cancel rather than OnCancel, as the click has already been played.
            Cancel();
        }, AskOptions.OneAtATime);
    }

    public override void OnCancel()
    {
        PlayClick();
        Cancel();
    }

    /// <summary>Goes on to what the new season pays.</summary>
    public void Cancel()
    {
        Hide();
        Shell.ShowPopup<Popup_InfiniteArenaSeasonRewardInfo>().Initialize(currSeasonID);
    }

    /// <summary>Year, month and day of the digits yyyyMMddHHmmss.</summary>
    static string Day(long digits) => string.Create(
        CultureInfo.InvariantCulture, $"{digits / 1_00_00_00_00_00}.{digits / 1_00_00_00_00 % 100}.{digits / 1_00_00_00 % 100}");

    static void Play(string effect) => UIEffectManager.Get().PlayEffect(
        effect, framesTotal: EffectFrames, alignment: UIEffectManager.EffectAlignment.TOP);

    /// <returns>Whether the player has fought in matches of that size.</returns>
    bool Show(MultiPurposeCell side, ResourceArenaSeason? season, ArenaSubType size)
    {
        var row = season == null ? null : MyPlayer.Get()?.GetTPlayerRating(season.Key, size);
        // A missing season, player or row makes the comparison with null false, so it counts as
        // not having fought.
        bool hasFought = row?.count > 0;
        side.Get<Label>("Size")!.Text = ArenaWaitPanel.NameOf(size);
        side.Get<SceneObject>("Attended")!.SetActive(hasFought);
        side.Get<SceneObject>("NotAttend")!.SetActive(!hasFought);
        if (!hasFought)
            return false;

        // Both sizes write this one field. They are asked about the same season, so one claim
        // serves for both.
        prevSeasonID = row!.season_ID;
        side.Get<Image>("Tier")!.ShowTier(row.tier);
        side.Get<Label>("TierName")!.Text = ArenaTiers.NameOf(row.tier);
        side.Get<Label>("Rank")!.Text = $"{"Arena_Rank".L(row.rank)} ({row.rating})";
        side.Get<RewardStrip>("Rewards")!.Show(
            season!.GetRewardPackItemList(ResourceArenaSeason.RewardType.TOTAL, size, row));
        return true;
    }
}
