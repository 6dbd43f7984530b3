/*
 * Loads the real starter content and follows the IDs that its records hold into the other tables.
 * The constructor loads the content for each test, since xUnit creates a new instance every time.
 * The tests gather IDs from the built records and pass them with the matching lookup to AllExist.
 * Two more check the source texts of the point history and that quest lines come in the chosen
 * language.
 */
namespace Orvane.Tests;

/// <summary>The starter world's settings, quests, achievements, collections and events agree with its other tables.</summary>
public sealed class StarterProgressTests : StoreTest
{
    public StarterProgressTests() => GameContent.Load();

    /// <summary>
    /// Reflection picks up the public properties, so a new section is covered without a change
    /// here. They are static, hence the null target.
    /// </summary>
    [Fact]
    public void EverySectionOfTheSettingsIsBuilt() =>
        Assert.All(typeof(GameData).GetProperties(), section => Assert.NotNull(section.GetValue(null)));

    [Fact]
    public void QuestsNameOnlyWhatExists() => Assert.All(Store.allQuests, quest =>
    {
        // A quest may lack any of these patterns, and a missing one counts as an empty list of
        // steps.
        var steps = new[] { quest.startPattern, quest.acceptPattern, quest.denyPattern, quest.completePattern,
            quest.afterRewardedPattern }
            .SelectMany(list => list?.Get() ?? []);
        // A lookup returns an empty sequence for a type that the quest does not use, where a
        // dictionary would throw.
        var objectives = quest.objectives.Get()!.ToLookup(objective => objective.type, objective => objective.id);
        var earlier = quest.conditionList.Get()!.SelectMany(group => group.subconditionList)
            .Where(condition => condition.type == QuestConditionType.PROCEDING_QUEST_ID);

        AllExist(Store.GetUnitByID, [quest.npcID, quest.completeNpcID, .. steps.Select(step => step.npcID)]);
        AllExist(Store.GetUnitByID, objectives[QuestObjectiveType.HUNTING]);
        AllExist(Store.GetMapByID, [quest.mapID, .. objectives[QuestObjectiveType.MOVE_TO_MAP]]);
        AllExist(Store.GetItemByID,
            [.. objectives[QuestObjectiveType.COLLECT_ITEM], .. objectives[QuestObjectiveType.GIVE_ITEM_TO_NPC]]);
        AllExist(Store.GetItemByID, quest.rewards.Get()!.Select(reward => reward.itemID));
        // For this type of condition param1 holds the ID of the earlier quest.
        AllExist(Store.GetQuestByID, earlier.Select(condition => condition.param1));
    });

    [Fact]
    public void AchievementsCollectionsAndEventsNameOnlyWhatExists()
    {
        var goals = Store.allCollections.SelectMany(collection => collection.objectives).ToList();
        var rewards =
            Store.allAchievements.SelectMany(one => one.conditionalRewards.Get()!).SelectMany(reward => reward.rewardItems);

        AllExist(Store.GetItemByID, [.. rewards.Select(item => item.id), .. goals.Select(goal => goal.itemID)]);
        // The itemIDs of an advertising event are IDs of shop items, those of other events are
        // plain items, so the two groups go to different lookups.
        var adverts = Store.allEvents.ToLookup(one => one.type == PlayEventType.ADVERTISE_ITEM, one => one.itemIDs);
        AllExist(Store.GetItemByID, adverts[false].SelectMany(ids => ids));
        AllExist(Store.GetShopItemByID, adverts[true].SelectMany(ids => ids));
        AllExist(
            Store.GetUnitByID, [.. Store.allAchievements.SelectMany(one => one.unitIDs), .. goals.Select(goal => goal.unitID)]);
        AllExist(Store.GetCollectionByID, [.. goals.Select(goal => goal.collectionID)]);
        AllExist(Store.GetAchievementByID,
            [.. Store.allEvents.SelectMany(one => one.achievementIDs), .. GameData.PLAYER.ACHIEVEMENT_DAILY_REWARD_IDS]);
        // This works both ways: a title needs options, and nothing but a title may have them.
        Assert.All(Store.allAchievements, one => Assert.Equal(one.type == AchievementType.TITLE, one.options.Get()!.Count > 0));
    }

    [Fact]
    public void ThePointHistoryNamesItsSourceIfItStillExists()
    {
        // A source that is found gives its name after the prefix. Event -5 has no record and
        // leaves the bare prefix, and a trade gives no text at all.
        Assert.Equal(
            "Quest: A Roof for the Night", EventPointHistorySource.Get.GetString(EventPointHistorySource.Get.FROM_QUEST, 1));
        Assert.Equal("Event: ", EventPointHistorySource.Get.GetString(EventPointHistorySource.Get.FROM_EVENT, -5));
        Assert.Equal("", EventPointHistorySource.Get.GetString(EventPointHistorySource.Get.TRADE, 1));
    }

    [Fact]
    public void QuestLinesFollowTheLanguage()
    {
        // The language has to be set before the load, because the records take their texts from
        // it.
        Stage.Preferences.Set(Localizer.LanguagePreference, "Korean");
        GameContent.Load();
        // ToList collects the lines while Korean is still in force. The language is put back
        // before the assertions, so that a failure cannot leave it changed.
        var lines = Store.allQuests.SelectMany(quest => quest.acceptPattern?.Get() ?? []).Select(step => step.text)
            .OfType<string>().ToList();
        Stage.Preferences.Delete(Localizer.LanguagePreference);
        Localizer.Get().Initialize();

        // Assert.All passes on an empty list, so this makes sure that there was something to
        // check.
        Assert.NotEmpty(lines);
        Assert.All(lines, line => Assert.Matches(@"\p{IsHangulSyllables}", line));
    }

    /// <summary>
    /// An ID of 0 or less means that nothing is named, and is skipped.
    /// </summary>
    static void AllExist(Func<long, object?> find, IEnumerable<long> ids) =>
        Assert.DoesNotContain(ids, id => id > 0 && find(id) == null);
}
