using System.Collections;
using System.Text.Json.Nodes;

namespace Orvane;

// Whether the player has done what missions ask for in the publisher's other games. A web service knows, and the server settles it.
public sealed partial class Popup_Events
{
    Routine? crossPromotionCheck;

    partial void RequestCrossPromotionEvents()
    {
        crossPromotionCheck?.Stop();
        crossPromotionCheck = StartRoutine(CheckOtherGames());
    }

    /// <summary>The rules of the missions that are not done, by the service's name of their event.</summary>
    internal static IEnumerable<IGrouping<string, string>> RulesToAskFor(ResourceEvent data) => data.achievementIDs
        .Select(ResourceManager.Get().GetAchievementByID).OfType<ResourceAchievement>()
        .Where(static mission => !mission.ContainsTag(ResourceTag.CROSS_PROMOTION_REWARD)
            && mission.crossPromotionEventID != "" && EventTexts.StateOf(mission.id) < AchievementState.COMPLETED)
        .GroupBy(static mission => mission.crossPromotionEventID, static mission => mission.crossPromotionRuleID);

    static bool IsCrossPromotion(TEvent e) => e.type == (int)PlayEventType.EVENT_ACHIEVEMENT
        && ResourceEvent.Get(e.param_1)?.ContainsTag(ResourceTag.CROSS_PROMOTION) == true;

    IEnumerator CheckOtherGames()
    {
        // The request names the account.
        if (PlatformManager.Get().IsGuestLoginKivo() || Shell.GetVarkelSn() <= 0 || !Config.IsConfidential(Config.eventScoresURL)
            || Login.events.Find(IsCrossPromotion) is not { } promotion)
            yield break;

        foreach (var rules in RulesToAskFor(ResourceEvent.Get(promotion.param_1)!).ToList())
        {
            var question = new JsonObject { ["varkelsn"] = ValueGrammar.Print(Shell.GetVarkelSn()), ["eventID"] = rules.Key };
            var request = HttpExchange.PostJson(Config.eventScoresURL, question.ToJsonString());
            yield return request.Wait();
            if (LobbyReply.Of(request)?.Objects("scores") is not { } scores)
                yield break;
            if (!scores.Exists(score => score.Number<int>("score") >= 1 && rules.Contains(score.Text("ruleId"))))
                continue;
            Ask(new GetRequestCrossPromotionEvents(), null, AskOptions.Background, onFailed: Hide);
            yield break;
        }
    }
}
