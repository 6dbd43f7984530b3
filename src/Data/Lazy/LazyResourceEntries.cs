/*
 * Gives the record classes of the large tables their own entry types, so that a table can hold a
 * light entry for a row and put off reading the row's record. The classes add no behaviour: they
 * hand the base a node and a delegate that calls the record's constructor. LazyResourceNode runs
 * that delegate under the build lock at the first access, keeps the record and lets go of the
 * node. A malformed row therefore shows up at that access, not when its entry is created.
 */
namespace Orvane;

// The entries of the large tables.

public sealed class LazyResourceAchievement(SmartXmlNode node) : LazyResourceNode<ResourceAchievement>(node, e => new(e));

public sealed class LazyResourceBuff(SmartXmlNode node) : LazyResourceNode<ResourceBuff>(node, e => new(e));

public sealed class LazyResourceCollection(SmartXmlNode node) : LazyResourceNode<ResourceCollection>(node, e => new(e));

public sealed class LazyResourceItem(SmartXmlNode node) : LazyResourceNode<ResourceItem>(node, e => new(e));

public sealed class LazyResourceItemCache(SmartXmlNode node) : LazyResourceNode<ResourceItemCache>(node, e => new(e));

public sealed class LazyResourceItemSet(SmartXmlNode node) : LazyResourceNode<ResourceItemSet>(node, e => new(e));

public sealed class LazyResourceOption(SmartXmlNode node) : LazyResourceNode<ResourceOption>(node, e => new(e));

public sealed class LazyResourcePackage(SmartXmlNode node) : LazyResourceNode<ResourcePackage>(node, e => new(e));

public sealed class LazyResourceQuest(SmartXmlNode node) : LazyResourceNode<ResourceQuest>(node, e => new(e));

public sealed class LazyResourceShopProduct(SmartXmlNode node) : LazyResourceNode<ResourceShopProduct>(node, e => new(e));

public sealed class LazyResourceSkill(SmartXmlNode node) : LazyResourceNode<ResourceSkill>(node, e => new(e));

public sealed class LazyResourceUnit(SmartXmlNode node) : LazyResourceNode<ResourceUnit>(node, e => new(e));

public sealed class LazyResourceUnitCache(SmartXmlNode node) : LazyResourceNode<ResourceUnitCache>(node, e => new(e));
