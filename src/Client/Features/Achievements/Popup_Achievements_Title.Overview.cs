/*
 * Fills the overview from the player's records and from the lists per tab that Initialize builds,
 * so Initialize must have run first. RefreshOverview splits the records into earned and unearned
 * titles for the teasers, then counts the three kinds for the total and for one gauge each.
 */
using static Orvane.AchievementTexts;

namespace Orvane;

// The first page: how many titles are earned, the latest one, and those that are nearest.
public sealed partial class Popup_Achievements_Title
{
    public Ink fillProgressSummary_Dia0, fillProgressSummary_Dia50, fillProgressSummary_Dia100;

    readonly List<TitleTeaser> nearByAchieve = [];
    readonly TitleTeaser recentAchieve = null!;
    readonly Label txtNoRecent = null!, txtNoneNear = null!, txtTotal = null!, txtTotalShare = null!;
    readonly Gauge gaugeTotal = null!;
    readonly List<SceneObject> infos = [];

    /// <summary>
    /// Rounds to whole percents, so a share of 0.996 already reads 100% while ShowKind still gives
    /// it the ink below Dia100.
    /// </summary>
    static string Percent(float share) => $"{share * 100:0}%";

    /// <summary>
    /// Needs a record with data, which the filter in RefreshOverview ensures.
    /// </summary>
    static float ShareOf(TAchievement record) => Share(record.param1, record.GetData()!.completeParam1);

    void RefreshOverview()
    {
        var records = (MyPlayer.Get()?.Achievements.Values ?? [])
            .Where(static record => record.GetData() is { type: AchievementType.TITLE, visible: true })
            .ToLookup(static record => record.state >= AchievementState.COMPLETED);

        // With no earned title this is null, which hides the teaser and shows the text in its
        // place.
        var latest = records[true].MaxBy(static record => record.updated_at);
        recentAchieve.Show(latest, MoveTo, showsProgress: false);
        txtNoRecent.SetActive(latest == null);

        // Unearned steps of one chain share a mark key, so only the furthest stands for the chain:
        // shares of 0.2 and 0.6 give one teaser, at 0.6.
        var nearest = records[false].GroupBy(record => MarkKeyOf(record.GetData()!))
            .Select(static chain => chain.MaxBy(ShareOf)!).OrderByDescending(ShareOf).Take(nearByAchieve.Count).ToList();
        foreach (var (place, teaser) in nearByAchieve.Index())
            teaser.Show(nearest.GetSafe(place), MoveTo, showsProgress: true);
        txtNoneNear.SetActive(nearest.Count == 0);

        // Only the three kinds are summed; a title of none of them can appear in the teasers but
        // not in this total.
        int completed = Kinds.Sum(kind => CountCompleted(kind.Tab));
        float share = Share(completed, Kinds.Sum(kind => resAchievements[kind.Tab].Count));
        txtTotal.Text = $"{completed}";
        txtTotalShare.Text = Percent(share);
        gaugeTotal.Value = share;
        // Paired by position, so infos must be in the order of Kinds.
        foreach (var ((tab, key), info) in Kinds.Zip(infos))
            ShowKind(info, $"{key}_V_F", CountCompleted(tab), resAchievements[tab].Count);
    }

    void ShowKind(SceneObject info, string key, int completed, int total)
    {
        float share = Share(completed, total);
        var gauge = info.Get<Gauge>("gauge")!;
        gauge.Value = share;
        gauge.Get<Panel>()!.Ink =
            share >= 1 ? fillProgressSummary_Dia100 : share > 0.5f ? fillProgressSummary_Dia50 : fillProgressSummary_Dia0;
        info.Get<Label>("title")!.Text = key.L(completed, total);
        info.Get<Label>("gaugeText")!.Text = Percent(share);
    }
}
