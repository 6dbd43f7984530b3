/*
 * Holds one quest as read from its XML node. The constructor reads the single values at once, but
 * wraps most lists in lazy elements whose readers, such as QuestPattern.ReadList, run later. Many
 * children count as absent when they are switched off, which Enabled and EachEnabled check; the
 * other reads in the constructor make no such check themselves. Fields are readonly, so each
 * fallback has to be settled during construction.
 */
namespace Orvane;

/// <summary>A quest or tutorial. Its lists are built when first asked for, so a fault in one shows only then.</summary>
public sealed class ResourceQuest : ResourceBase
{
    /// <summary>
    /// Counts enabled objectives, since switched-off ones are filtered out before the cut: of five
    /// with the second switched off, the first, third and fourth remain.
    /// </summary>
    const int MaxObjectives = 3;
    const long DefaultCastleID = 1001;

    // The steps of each moment of the quest; null without a conversation
    public readonly LazyTXMLElement<List<QuestPattern>>? startPattern;
    public readonly LazyTXMLElement<List<QuestPattern>>? acceptPattern;
    public readonly LazyTXMLElement<List<QuestPattern>>? denyPattern;
    public readonly LazyTXMLElement<List<QuestPattern>>? completePattern;
    public readonly LazyTXMLElement<List<QuestPattern>>? afterRewardedPattern;

    public readonly LazyTXMLElement<List<QuestObjective>> objectives;
    public readonly LazyTXMLElement<List<QuestReward>> rewards;
    public readonly LazyTXMLElement<List<QuestCondition>> conditionList;

    /// <summary>What helps whoever takes the quest, from then on.</summary>
    public readonly IReadOnlyList<ResourceAddBuff> addBuffs;

    public readonly LazyTXMLElement<List<QuestMapObject>> mapObjects;
    public readonly LazyTXMLElement<List<QuestObject>> questObjects;

    // What analytics is told
    public readonly LazyTXMLElement<List<string>> startFunnelIDs;
    public readonly LazyTXMLElement<List<string>> completeFunnelIDs;
    public readonly LazyTXMLElement<List<string>> skipFunnelIDs;
    public readonly LazyTXMLElement<List<string>> startAdjustEvents;
    public readonly LazyTXMLElement<List<string>> completeAdjustEvents;

    /// <summary>The NPCs that show the quest's marker, from the state <see cref="showQuestNPCStart"/> on.</summary>
    public readonly List<long> showQuestNPCIDs;

    public readonly int showQuestNPCStart;
    public readonly QuestStartPointObject? startPointObject;
    public readonly bool visible;
    public readonly int npcID;
    public readonly int completeNpcID;

    /// <summary>-1 for none.</summary>
    public readonly long mapID;

    /// <summary>The name of the object on that map to walk to.</summary>
    public readonly string? moveAt;

    public readonly long castleID;
    public readonly QuestType type;
    public readonly int time;
    public readonly long acceptGroupID;

    public ResourceQuest(SmartXmlNode e) : base(e, "Quest")
    {
        // A switched-off MapID acts like a missing one: mapID becomes -1 and moveAt null, even if
        // the element still carries a value.
        var map = Enabled(e, "MapID");
        mapID = map == null ? -1 : e.GetChildLong("MapID");
        moveAt = map?.GetAttributeText("At");
        // The default is needed twice, once for an element that is missing or off and once as the
        // fallback of the read itself.
        castleID = Enabled(e, "CastleID") == null ? DefaultCastleID : e.GetChildLong("CastleID", DefaultCastleID);
        npcID = Enabled(e, "NPC") == null ? 0 : e.GetChildInt("NPC");
        // Falls back to npcID, so npcID must be assigned first: a quest with NPC 12 and no
        // CompleteNPC is also completed at 12.
        completeNpcID = Enabled(e, "CompleteNPC") == null ? npcID : e.GetChildInt("CompleteNPC", npcID);
        // Switching the Visible element off does not hide the quest; it discards the setting,
        // which leaves the quest visible. Hiding takes an enabled element with a false value.
        visible = Enabled(e, "Visible") == null || e.GetChildBoolean("Visible", true);
        type = e.GetChildEnum("Type", QuestType.MAIN);
        time = e.GetChildInt("Time", -1);
        acceptGroupID = e.GetChildLong("AcceptGroupID", -1);

        // Without an enabled Conversation the five fields themselves stay null. With one they are
        // set, but ReadList still gives null for a moment whose own element is switched off, so
        // readers have both cases to handle.
        if (Enabled(e, "Conversation") is { } conversation)
        {
            startPattern = new(conversation.GetChild("Start"), QuestPattern.ReadList);
            acceptPattern = new(conversation.GetChild("Accept"), QuestPattern.ReadList);
            denyPattern = new(conversation.GetChild("Deny"), QuestPattern.ReadList);
            completePattern = new(conversation.GetChild("Complete"), QuestPattern.ReadList);
            afterRewardedPattern = new(conversation.GetChild("AfterRewarded"), QuestPattern.ReadList);
        }

        // Take runs when the lazy list is built, on the children that EachEnabled has already
        // filtered.
        objectives = EachEnabled(e, "Objective", all => all.Take(MaxObjectives).Select(QuestObjective.Read));
        rewards = EachEnabled(e, "Reward", all => all.Select(reward => new QuestReward(reward)));
        // Built right here rather than lazily, so a fault in a buff surfaces while the quest is
        // being constructed.
        addBuffs = e.GetChildren("AddBuff", buff => new ResourceAddBuff(buff));
        // A missing Condition is replaced by an element without children, so conditionList is set
        // for every quest, unlike the conversation fields.
        conditionList = new(e.GetChild("Condition") ?? new([]), QuestCondition.ReadList);
        mapObjects = EachEnabled(e, "MapObject", all => all.Select(placed => new QuestMapObject(placed)));
        questObjects = EachEnabled(e, "QuestObject", all => all.Select(placed => new QuestObject(placed)));

        var markers = Enabled(e, "ShowQuestNPC");
        // Ids of zero or below and repeats are dropped: "5,0,5,7" leaves 5 and 7.
        showQuestNPCIDs = [.. CommaList.Readable<long>(markers?.text).Where(id => id > 0).Distinct()];
        // DOING stands in for a missing Start attribute, not for a misspelled one:
        // QuestState.FromString turns an unknown name into NOT_AVAILABLE, which is -1.
        showQuestNPCStart = markers?.GetAttributeText("Start") is { } state ? QuestState.FromString(state) : QuestState.DOING;
        startPointObject = Enabled(e, "StartPoint") is { } startPoint ? new(startPoint) : null;

        startFunnelIDs = Texts(e, "StartFunnelID");
        completeFunnelIDs = Texts(e, "CompleteFunnelID");
        skipFunnelIDs = Texts(e, "SkipFunnelID");
        startAdjustEvents = Texts(e, "StartAdjustEvent");
        completeAdjustEvents = Texts(e, "CompleteAdjustEvent");
    }

    static TXMLElement? Enabled(SmartXmlNode e, string key) => e.GetChild(key) is { IsEnabled: true } child ? child : null;

    /// <summary>
    /// Gathers all children of one name under a new parent element, so that one lazy reader can
    /// cover them. The delegate gets the enabled children in sequence and may shorten that
    /// sequence, as the objectives do.
    /// </summary>
    static LazyTXMLElement<List<T>> EachEnabled<T>(
        SmartXmlNode e, string key, Func<IEnumerable<TXMLElement>, IEnumerable<T>> read) =>
        new(new TXMLElement(e.GetChildren(key)), all => [.. read(all.children.Where(child => child.IsEnabled))]);

    /// <summary>
    /// Unlike EachEnabled, this keeps the text of switched-off children too.
    /// </summary>
    static LazyTXMLElement<List<string>> Texts(SmartXmlNode e, string key) =>
        new(new TXMLElement(e.GetChildren(key)), all => [.. all.children.Select(child => child.text)]);
}
