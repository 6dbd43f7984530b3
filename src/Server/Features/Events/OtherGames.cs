using System.Globalization;

namespace Orvane.Practice;

/// <summary>
/// Stands in for the publisher's web service, which scores what a player does in its other games. There are none here, so
/// everybody meets one rule of such an event a day, the first at once.
/// </summary>
static class OtherGames
{
    [Serves("api/vexel/events")]
    static WebReply Score(WebRequest request, PracticeServer server)
    {
        var account = server.Accounts.Find(request.Text("varkelsn"));
        string eventID = request.Text("eventID");
        var rules = ResourceManager.Get().allAchievements.Where(mission => mission.crossPromotionEventID == eventID);
        return WebReply.Json(new
        {
            scores = rules.Select(rule => new { score = IsMet(account, rule) ? 1 : 0, ruleId = rule.crossPromotionRuleID }),
        });
    }

    [Handles]
    static GetRequestCrossPromotionEvents.Result Settle(Player player, GetRequestCrossPromotionEvents _)
    {
        player.CompleteAchievements(player.Events().SelectMany(live => live.Data.achievementIDs)
            .Where(id => Achievements.Get(id) is { } mission && IsMet(player.Character.Account, mission)));
        return new();
    }

    static bool IsMet(Account? account, ResourceAchievement mission)
    {
        if (account == null || mission.crossPromotionEventID == "")
            return false;
        long days = (EventTerm.Today(account.Server) - account.State<Presence>().FirstDay) / EventTerm.Day;
        return PlaceOf(mission) <= days;
    }

    static int PlaceOf(ResourceAchievement mission) => ResourceManager.Get().allAchievements
        .Where(other => other.crossPromotionEventID == mission.crossPromotionEventID).TakeWhile(other => other != mission).Count();
}
