/*
 * Holds a character's packages and takes each mission from progress to reward. An item of the
 * event-mission type enters through Open, which builds a package from the table, has PackageGoals
 * credit what already holds, and sends it to the client. After that PackageGoals calls Advance,
 * which turns a mission from DOING to COMPLETED, and Claim mails the reward and sets GOT_REWARD.
 * The package goes through the same states for its bonus once no mission is DOING.
 */
using static Orvane.ResourcePackage.State;

namespace Orvane.Practice;

/// <summary>The packages that a character has bought, and how far it is with their missions.</summary>
sealed class OwnedPackages() : CharacterState("packages")
{
    public List<TPackage> Packages { get; } = [];

    public TPackage? Find(long packageID) => Packages.Find(package => package.packageID == packageID);
}

/// <summary>
/// Opens packages, and hands out what they bring. A package is gained like an item, and each only once. Its rewards come by
/// mail: at once, or on demand if it is tagged <c>PACKAGE_GET_REWARD_SELF</c>.
/// </summary>
static class Packages
{
    /// <summary>
    /// The key that claims the reward for the whole package, where other keys are mission ids.
    /// </summary>
    public const int Bonus = -1;

    /// <summary>Notes how far a mission is, and gives out what that earns.</summary>
    /// <returns>Whether it is done by this.</returns>
    public static bool Advance(Player player, TPackage package, TPackageMission mission, ResourcePackage.Mission data, long count)
    {
        // Progress only rises, so repeated measurements and counts of 0 end here, as does anything
        // for a finished mission.
        if (mission.state != DOING || count <= mission.current)
            return false;
        // Capped at the goal: with complete at 5, a count of 7 is stored as 5. A partial step
        // still returns false below, so callers do not publish it.
        mission.current = (int)Math.Min(count, data.complete);
        mission.updated_at = (long)player.Server.Now;
        if (count < data.complete)
            return false;

        mission.isCompleted = true;
        mission.state = COMPLETED;
        if (package.missions!.missions.TrueForAll(each => each.state != DOING))
            package.state = COMPLETED;
        if (!ResourcePackage.Get(package.packageID)!.ContainsTag(ResourceTag.PACKAGE_GET_REWARD_SELF))
        {
            // Both calls need the states set above. The bonus is tried after each mission; until
            // the package is COMPLETED, that call only returns a status, which is ignored.
            Claim(player, package, data.id);
            Claim(player, package, Bonus);
        }
        return true;
    }

    public static void Publish(Player player, TPackage package) => player.Send(new PackageUpdated { packages = { package } });

    [OnLogin]
    static void List(Player player, LoginResult login) => login.packages.AddRange(player.State<OwnedPackages>().Packages);

    [Grants(ResourceItemType.EVENT_MISSION)]
    static void Open(Player player, TItem item)
    {
        var owned = player.State<OwnedPackages>();
        // The filter runs lazily, one entry at a time, so a package that the item lists twice is
        // found on the second turn and opened once.
        foreach (var data in DataOf(item.data_id).Where(data => owned.Find(data.id) == null))
        {
            var package = new TPackage { id = player.Server.NextID(), packageID = data.id, missions = new() };
            package.missions.missions.AddRange(data.missionMap.Keys.Select(id => new TPackageMission { id = id }));
            owned.Packages.Add(package);
            player.ResetAchievements(data.missionMap.Values.SelectMany(mission => mission.achievementIDs));
            // Needs the mission list filled, and comes before Publish so that goals met at once
            // reach the client in the same message.
            PackageGoals.Begin(player, package);
            Publish(player, package);
        }
    }

    [OnPurchase]
    static void RefuseOwned(Purchase purchase)
    {
        // One package already owned refuses the whole product, since Open would skip it without a
        // word.
        var packages = purchase.Product.addItems.SelectMany(item => DataOf(item.id)).ToList();
        if (packages.Exists(data => purchase.Player.State<OwnedPackages>().Find(data.id) != null))
            purchase.Refuse(StatusCode.ALREADY_HAVING_ITEM);
    }

    [Handles]
    static GetPackageReward.Result Claim(Player player, GetPackageReward request)
    {
        if (player.State<OwnedPackages>().Find(request.packageID) is not { } package)
            return new() { status = StatusCode.BAD_REQUEST };
        int status = Claim(player, package, request.key);
        if (StatusCode.IsSuccess(status))
            Publish(player, package);
        return new() { status = status };
    }

    [Veteran]
    static void GiveFirst(Player player)
    {
        if (ResourceManager.Get().allItems.FirstOrDefault(item => item.type == ResourceItemType.EVENT_MISSION) is { } package)
            new Exchange(player).Give(package.id).Commit();
    }

    static int Claim(Player player, TPackage package, int key)
    {
        if (ResourcePackage.Get(package.packageID) is not { } data)
            return StatusCode.NOT_FOUND_GAME_DATA;
        var mission = package.missions!.missions.Find(mission => mission.id == key);
        if (key != Bonus && mission == null)
            return StatusCode.BAD_REQUEST;
        int state = mission?.state ?? package.state;
        if (state != COMPLETED)
            return state == GOT_REWARD ? StatusCode.ALREADY_GOT_REWARD : StatusCode.NOT_ENOUGH_REWARD_CONDITION;

        // A mission gone from the table, or a package without a bonus, gives an empty list: no
        // mail goes out, yet the claim succeeds.
        var rewards = mission != null ? data.missionMap.GetValueOrDefault(key)?.rewards ?? []
            : data.bonusReward is { } bonus ? [bonus] : [];
        if (rewards.Count > 0)
            Mailbox.Send(player.Character, MailType.EVENT_REWARD, data.NameIn(player.Language), rewards);
        if (mission != null)
            mission.state = GOT_REWARD;
        else
            package.state = GOT_REWARD;
        return StatusCode.SUCCESS_SEND_PACKAGE_REWARD_IN_MAIL;
    }

    /// <summary>
    /// Empty for an unknown item or one of another type; ids without a package in the table drop
    /// out.
    /// </summary>
    static IEnumerable<ResourcePackage> DataOf(long itemID) =>
        ResourceItem.Get(itemID) is { type: ResourceItemType.EVENT_MISSION } item
            ? item.EventMissionIDs.Select(ResourcePackage.Get).OfType<ResourcePackage>()
            : [];
}
