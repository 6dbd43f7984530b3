/*
 * Keeps a character's achievement records and lets the player wear the titles among them. The same
 * list is sent at login, feeds the stats and decides which titles may be worn. A title starts as
 * GOT_REWARD and becomes CHECK_TITLE once MarkSeen has handled it. Code that adds or removes
 * records must refresh the stats afterwards, as GrantFirst does.
 */
namespace Orvane.Practice;

/// <summary>How far a character is with each achievement.</summary>
sealed class AchievementProgress() : CharacterState("achievements")
{
    public List<TAchievement> Records { get; } = [];
}

/// <summary>Wearing titles, and what the owned ones add to the stats.</summary>
// Not built yet: earning and claiming them, which is the achievements' part.
static class Titles
{
    const int VeteransTitles = 2;

    [OnLogin]
    static void List(Player player, LoginResult login) => login.achievements.AddRange(RecordsOf(player));

    [AddsStats]
    static void AddBonuses(Character character, StatSources sources) =>
        sources.Achievements = character.State<AchievementProgress>().Records;

    [Handles]
    static SetTitle.Result Wear(Player player, SetTitle request)
    {
        var progress = RecordsOf(player).Find(record => record.id == request.titleID);
        // A titleID of 0 takes the title off and needs no record. Ownership is tested first, so
        // GetData is reached only for a record that is owned.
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
        var update = new AchievementUpdated();
        // Gathered before the states change, as the filter would find nothing afterwards. The
        // update holds the kept records themselves, so the next step changes them in the
        // character's list too.
        update.achievements.AddRange(RecordsOf(player)
            .Where(record => record.state == AchievementState.GOT_REWARD && ProfileRule.IsTitle(record.GetData())));
        update.achievements.ForEach(record => record.state = AchievementState.CHECK_TITLE);
        player.Send(update);
    }

    [Veteran]
    static void GrantFirst(Player player)
    {
        var update = new AchievementUpdated();
        // Takes the first titles in the order of the game data and fills param1 with the value
        // that completes each.
        update.achievements.AddRange(ResourceManager.Get().allAchievements.Where(ProfileRule.IsTitle).Take(VeteransTitles)
            .Select(title => new TAchievement
            {
                id = (int)title.id,
                state = AchievementState.GOT_REWARD,
                param1 = title.completeParam1,
            }));
        // Older records of the same titles go first; otherwise an ID would be there twice, and
        // Find in Wear would meet the old one.
        RecordsOf(player).RemoveAll(record => update.achievements.Exists(granted => granted.id == record.id));
        RecordsOf(player).AddRange(update.achievements);
        player.Send(update);
        // Comes after the list has changed, because AddBonuses reads the bonuses from it.
        player.RefreshStats();
    }

    static List<TAchievement> RecordsOf(Player player) => player.State<AchievementProgress>().Records;
}
