/*
 * Lets a player wear, mark and favorite titles, working on the same achievement records that
 * counting and claiming use. A title's record moves from GOT_REWARD to CHECK_TITLE once the player
 * has seen it. The records are also handed to the stats as a source, so a change of ownership
 * calls for a refresh.
 */
namespace Orvane.Practice;

/// <summary>Wearing and marking titles, and what the owned ones add to the stats.</summary>
static class Titles
{
    static readonly int[] VeteransTitles = [501, 502];

    /// <summary>
    /// Passes the live list of records, not a copy.
    /// </summary>
    [AddsStats]
    static void AddBonuses(Character character, StatSources sources) =>
        sources.Achievements = character.State<AchievementProgress>().Records;

    [Handles]
    static SetTitle.Result Wear(Player player, SetTitle request)
    {
        var progress = player.State<AchievementProgress>().Find(request.titleID);
        // Zero takes the title off and needs no record.
        if (request.titleID != 0 && !(ProfileRule.IsOwned(progress) && ProfileRule.IsTitle(progress.GetData())))
            return new() { status = StatusCode.BAD_REQUEST };
        player.Character.Public.titleID = request.titleID;
        player.SendRecord(RecordParts.Public);
        player.Announce();
        return new();
    }

    [Handles]
    static void MarkSeen(Player player, CheckNewTitle _)
    {
        // Seen titles are no longer in GOT_REWARD, so a repeated request finds none and sends
        // nothing.
        var unseen = player.State<AchievementProgress>().Records
            .FindAll(record => record.state == AchievementState.GOT_REWARD && ProfileRule.IsTitle(record.GetData()));
        unseen.ForEach(record => record.state = AchievementState.CHECK_TITLE);
        player.SendAchievements(unseen);
    }

    [Handles]
    static void MarkFavorite(Player player, SetAchievementFavorite request)
    {
        // A title not yet earned can be marked too; it gets a record in its starting state.
        if (Achievements.Get(request.achievementID) is { type: AchievementType.TITLE } title)
            player.State<AchievementProgress>().FindOrAdd(title.id).favorited = request.favorited;
    }

    [Veteran]
    static void GrantFirst(Player player)
    {
        // Sets the records directly, so no reward is given and no completion is reported.
        var records = Array.ConvertAll(VeteransTitles, player.State<AchievementProgress>().FindOrAdd);
        foreach (var record in records)
        {
            record.state = AchievementState.GOT_REWARD;
            record.param1 = record.GetData()!.completeParam1;
            record.updated_at = (long)player.Server.Now;
        }
        player.SendAchievements(records);
        player.RefreshStats();
    }
}
