/*
 * Chooses, by event type, the entry that will later build the right record class for an event.
 * LazyResourceEventFactory.Create maps a PlayEventType to a subclass of LazyResourceEvent, the
 * subclass passes down a delegate that constructs its record, and LazyResourceNode runs the
 * delegate at first access and stores the result as a ResourceEvent. A new kind with a record
 * class of its own needs both a subclass and an arm in the switch, because a type without an arm
 * gets the plain entry.
 */
namespace Orvane;

/// <summary>An entry of the events table. Each kind that has a record class of its own has an entry class too.</summary>
public class LazyResourceEvent(SmartXmlNode node, Func<SmartXmlNode, ResourceEvent>? build = null)
    : LazyResourceNode<ResourceEvent>(node, build ?? (e => new(e)));

/// <summary>
/// The type comes in beside the node and is not compared with it, so the caller must pass the type
/// that belongs to the same record.
/// </summary>
public static class LazyResourceEventFactory
{
    /// <summary>
    /// Creating an entry parses nothing, so a malformed event is noticed at GetNode or TryGetNode,
    /// not here. A type that is not listed ends in the last arm, where the build delegate is left
    /// null and LazyResourceEvent falls back to constructing a plain ResourceEvent.
    /// </summary>
    public static LazyResourceEvent Create(PlayEventType type, SmartXmlNode e) => type switch
    {
        PlayEventType.ATTENDANCE or PlayEventType.ATTENDANCE_WELCOME_BACK or PlayEventType.ATTENDANCE_NEW_ACCOUNT =>
            new LazyResourceEventAttendance(e),
        PlayEventType.CONNECTING_TIME => new LazyResourceEventConnectingTime(e),
        PlayEventType.GET_REWARD_BY_BUY_ITEM_N => new LazyResourceEventByBuyItem(e),
        PlayEventType.GET_REWARD_BY_USE_ITEM_N => new LazyResourceEventByUseItem(e),
        PlayEventType.ACHIEVE_ATTACK_POWER => new LazyResourceEventAchievePower(e),
        PlayEventType.ACHIEVE_LEVEL => new LazyResourceEventAchieveLevel(e),
        PlayEventType.EVENT_ACHIEVEMENT => new LazyResourceEventAchievement(e),
        PlayEventType.EVENT_QUEST => new LazyResourceEventQuest(e),
        PlayEventType.EVENT_GET_POINT => new LazyResourceEventGetPoint(e),
        PlayEventType.EVENT_WELCOME_BACK => new LazyResourceEventWelcomeback(e),
        PlayEventType.EVENT_SPAWN_PET_MILEAGE => new LazyResourceEventPetMileage(e),
        PlayEventType.ADVERTISE_ITEM or PlayEventType.ITEM_UPGRADE_FESTIVAL => new LazyResourceEventAdvanceItem(e),
        PlayEventType.POINT_SHOP => new LazyResourceEventPointShop(e),
        PlayEventType.TICKET_GACHA => new LazyResourceEventTicketGacha(e),
        PlayEventType.SEQUENCE_ACHIEVEMENT => new LazyResourceEventSequenceAchievement(e),
        PlayEventType.LINK_WEB => new LazyResourceEventLinkWeb(e),
        PlayEventType.SEASON_AVATAR_SET => new LazyResourceEventAvatarSet(e),
        PlayEventType.WORLD_USE_RUBY => new LazyResourceEventWorldUseRuby(e),
        PlayEventType.WORLD_ACCUMULATED_PAYMENT => new LazyResourceEventWorldAccumPayment(e),
        PlayEventType.WORLD_PURCHASE_COUNT or PlayEventType.WORLD_USE_RUBY_COUNT =>
            new LazyResourceEventWorldPurchaseCount(e),
        PlayEventType.SEASONPASS_EVENT_0 => new LazyResourceEventSeasonPass(e),
        _ => new LazyResourceEvent(e),
    };
}

/// <summary>
/// Serves three attendance types, so code that must tell them apart has to look at the event's type
/// and not at the class of the entry. The lambda names the record class because a bare new(e) would
/// follow the delegate's return type and build a plain ResourceEvent.
/// </summary>
public sealed class LazyResourceEventAttendance(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventAttendance(e));

public sealed class LazyResourceEventConnectingTime(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventConnectingTime(e));

public sealed class LazyResourceEventByBuyItem(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventByBuyItem(e));

public sealed class LazyResourceEventByUseItem(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventByUseItem(e));

/// <summary>
/// The record is kept under the static type ResourceEvent, so a caller that wants the members of
/// ResourceEventAchievePower has to cast what GetNode returns.
/// </summary>
public sealed class LazyResourceEventAchievePower(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventAchievePower(e));

public sealed class LazyResourceEventAchieveLevel(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventAchieveLevel(e));

public sealed class LazyResourceEventAchievement(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventAchievement(e));

public sealed class LazyResourceEventQuest(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventQuest(e));

public sealed class LazyResourceEventGetPoint(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventGetPoint(e));

public sealed class LazyResourceEventWelcomeback(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventWelcomeback(e));

public sealed class LazyResourceEventPetMileage(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventPetMileage(e));

/// <summary>
/// Both ADVERTISE_ITEM and ITEM_UPGRADE_FESTIVAL lead here, so a change to ResourceEventAdvanceItem
/// touches the two of them.
/// </summary>
public sealed class LazyResourceEventAdvanceItem(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventAdvanceItem(e));

public sealed class LazyResourceEventPointShop(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventPointShop(e));

public sealed class LazyResourceEventTicketGacha(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventTicketGacha(e));

public sealed class LazyResourceEventSequenceAchievement(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventSequenceAchievement(e));

public sealed class LazyResourceEventLinkWeb(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventLinkWeb(e));

public sealed class LazyResourceEventAvatarSet(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventAvatarSet(e));

public sealed class LazyResourceEventWorldUseRuby(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventWorldUseRuby(e));

public sealed class LazyResourceEventWorldAccumPayment(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventWorldAccumPayment(e));

/// <summary>
/// Shared by WORLD_PURCHASE_COUNT and WORLD_USE_RUBY_COUNT, while WORLD_USE_RUBY without the count
/// has a separate entry and record.
/// </summary>
public sealed class LazyResourceEventWorldPurchaseCount(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventWorldPurchaseCount(e));

/// <summary>
/// Reached through SEASONPASS_EVENT_0 alone; another season pass type would come out as a plain
/// entry until Create lists it.
/// </summary>
public sealed class LazyResourceEventSeasonPass(SmartXmlNode node)
    : LazyResourceEvent(node, e => new ResourceEventSeasonPass(e));
