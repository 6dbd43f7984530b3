namespace Orvane;

/// <summary>
/// A set of goals (items to register, monsters to hunt, collections to finish) that earns a lasting stat bonus.
/// </summary>
public sealed class ResourceCollection(SmartXmlNode e) : ResourceBase(e, "Collection")
{
    public readonly CollectionType.Category category =
        e.RequireChild("Category").GetAttributeEnum("Type1", CollectionType.Category.None);

    public readonly CollectionType.DetailCategory detailCategory =
        e.RequireChild("Category").GetAttributeEnum("Type2", CollectionType.DetailCategory.None);

    public readonly int order = e.GetChildInt("Order");
    public readonly int group = e.GetChildInt("Group");

    /// <summary>Whether the collection heads the list of its detail category.</summary>
    public readonly bool groupLeader = e.GetChildBoolean("GroupLeader");

    /// <summary>The chain within the group that is taken one <see cref="step"/> at a time, from 1; below 1 for none.</summary>
    public readonly int stepGroup = e.GetChildInt("StepGroup");

    public readonly int step = e.GetChildInt("Step");
    public readonly List<Objective> objectives = [.. e.GetChildren("Object", goal => new Objective(goal))];
    public readonly Reward? reward = e.GetChild("Reward", bonus => new Reward(bonus));

    /// <summary>0 for every job.</summary>
    public readonly int job = Job.FromString(e.GetChildText("Job"));

    /// <summary>True for male characters only, false for female ones only.</summary>
    public readonly bool? gender = Constants.Gender.FromString(e.GetChildText("Gender"));

    public readonly int location = e.GetChildInt("Location", -1);
    public readonly int hometown = e.GetChildInt("Hometown", -1);

    /// <summary>The maps on which the goals are found.</summary>
    public readonly List<long> places = e.GetWellFormed<long>("Place");

    public readonly LazyLoad<Sprite> iconSprite = e.GetSprite("Icon");
    public readonly bool visible = e.GetChildBoolean("Visible", true);

    public static ResourceCollection? Get(long id) => ResourceManager.Get().GetCollectionByID(id);

    /// <summary>Sorts those whose reward is waiting first and those in progress last.</summary>
    public static int GetSortType(int state) => state switch
    {
        State.COMPLETED => -1,
        State.DOING => 1,
        _ => 0,
    };

    /// <summary>The progress that the server reports for a collection.</summary>
    public static class State
    {
        public const int DOING = 0;
        public const int COMPLETED = 100;
        public const int GOT_REWARD = 101;
    }

    /// <summary>One goal; what it does not name is -1.</summary>
    public sealed class Objective(TXMLElement e)
    {
        public readonly int itemID = e.GetAttributeInt("ID", -1);
        public readonly int unitID = e.GetAttributeInt("UnitID", -1);
        public readonly int collectionID = e.GetAttributeInt("CollectionID", -1);
        public readonly int count = e.GetAttributeInt("Count", -1);
    }

    /// <summary>The stat bonus, whose stat is given by name or by number.</summary>
    public sealed class Reward(TXMLElement e)
    {
        public readonly Stat statType =
            e.GetAttributeText("Type") is { Length: > 0 } stat ? e.Parse<Stat>("Type", stat) : (Stat)e.GetAttributeInt("ID");

        public readonly float value = e.GetAttributeFloat("Value");
    }
}
