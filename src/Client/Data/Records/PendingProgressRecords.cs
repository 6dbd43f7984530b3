namespace Orvane;

// Not built yet: each line goes when its record is written.
public class ResourceAchievement(SmartXmlNode e) : ResourceBase(e);
public class ResourceCollection(SmartXmlNode e) : ResourceBase(e);
public class ResourceCollectionReward(SmartXmlNode e) : ResourceBase(e);
public class ResourceEvent(SmartXmlNode e) : ResourceBase(e);
public class ResourceQuest(SmartXmlNode e) : ResourceBase(e);
