namespace Orvane;

/// <summary>What a limited-time event offers. Whether and when it runs is the server's to say.</summary>
public class ResourceEvent(SmartXmlNode e) : ResourceBase(e)
{
    public readonly PlayEventType type = TypeOf(e);
    public readonly ConditionValue<LazyLoad<Sprite>> tabSprite = e.GetLeveledSprite("TabSprite");
    public readonly ConditionValue<LazyLoad<Sprite>> backGroundSprite = e.GetLeveledSprite("BackGroundSprite");

    /// <summary>The items that the event deals in; the first is its currency, if it has one.</summary>
    public readonly IReadOnlyList<long> itemIDs = e.GetEach<long>("ItemID");

    public readonly IReadOnlyList<long> achievementIDs = e.GetEach<long>("AchievementID");
    public readonly List<ConditionalRewards> bonusReward = ReadRewards(e.GetChild("BonusReward"));

    /// <summary>How many of each item are to be collected.</summary>
    public readonly Dictionary<long, int> collectItems =
        e.GetMap("Collect", entry => entry.GetAttributeLong("ItemID"), entry => entry.GetAttributeInt("Count"));

    public readonly List<long> connectedEvents = [.. e.GetWellFormed<int>("ConnectedEvent")];

    /// <summary>As the table writes it; whoever opens it checks that it is a web address.</summary>
    public readonly string connectedWeb = e.GetChild("ConnectedWeb")?.text.Trim() ?? "";

    /// <summary>How often the board may be reset; below 1 for no limit.</summary>
    public readonly int maxResetCount = e.GetChildInt("MaxResetCount", 1);

    /// <summary>Given again after every interval of progress; an interval below 1 for none.</summary>
    public readonly (int Interval, List<ConditionalRewards> Rewards) repeatReward =
        (e.GetChild("RepeatReward")?.GetAttributeInt("Interval") ?? 0, ReadRewards(e.GetChild("RepeatReward")));

    /// <summary>The key of a text that takes year, month and day of the start, then of the end.</summary>
    public readonly string periodString = e.GetChildText("PeriodString", "");

    public readonly int order = e.GetChildInt("Order", -1);

    readonly Dictionary<string, string>? translatedDescs = TranslationsOf(e, "Desc_");

    public static ResourceEvent? Get(long id) => ResourceManager.Get().GetEventByID(id);

    public static T? Get<T>(long id) where T : ResourceEvent => ResourceManager.Get().GetEventByID<T>(id);

    /// <summary>The item of the first entry that fits the player.</summary>
    public static PackItem? GetConditionalRewardItem(IPlayerState? player, List<ConditionalRewards>? rewards) =>
        GetConditionalRewardItems(player, rewards)?.FirstOrDefault();

    /// <summary>The items of all entries that fit the player; null without one.</summary>
    public static List<PackItem>? GetConditionalRewardItems(IPlayerState? player, List<ConditionalRewards>? rewards) =>
        rewards == null || RewardReceiver.Of(player) is not { } receiver
            ? null
            : [.. rewards.Where(reward => reward.Fits(receiver)).Select(reward => reward.rewardItem)];

    /// <summary>The server's way to the description.</summary>
    public string DescIn(string language) => translatedDescs?.GetValueOrDefault(language) ?? desc;

    /// <summary>The rewards of each step, by the threshold that one of the step's attributes gives.</summary>
    protected static SortedDictionary<int, List<ConditionalRewards>> Ladder(SmartXmlNode e, string step, string threshold) =>
        new(e.GetMap(step, entry => entry.GetAttributeInt(threshold), ReadRewards));

    protected static List<ConditionalRewards> ReadRewards(TXMLElement? step) =>
        [.. step?.GetChildren("Reward", reward => new ConditionalRewards(reward)) ?? []];

    internal static PlayEventType TypeOf(SmartXmlNode e) => e.GetChildEnum("Type", PlayEventType.UNKNOWN_TYPE);

    /// <summary>The progress that the server reports for an event.</summary>
    public static class State
    {
        public const int DOING = 0;
        public const int COMPLETED = 100;
        public const int GOT_REWARD = 101;
        public const int GOT_VIP_REWARD = 102;
        public const int CHECK_TITLE = 105;
    }

    /// <summary>One item of a reward, and who receives it.</summary>
    public sealed class ConditionalRewards(TXMLElement e) : ConditionalReward(
        Constants.Gender.FromString(e.GetAttributeText("Gender")),
        ReadNation(e.GetAttributeText("Nation")),
        e.GetAttributeInt("Job"),
        e.GetAttributeInt("MinLevel"),
        e.GetAttributeInt("MaxLevel", e.GetAttributeInt("MinLevel")))
    {
        public readonly PackItem rewardItem = new(e);
    }
}
