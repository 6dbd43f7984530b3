/*
 * Keeps a character's services as end times, so holding one is a comparison with the server's
 * clock. Grant turns a gained item into a new or longer service and tells the client. Ended
 * services stay in the list until List removes them, so ServiceEnd can return a time that has
 * passed.
 */
namespace Orvane.Practice;

/// <summary>Services that are held for a time. One is gained like an item, and more of the same add their days.</summary>
static class PremiumServices
{
    const int UsualDays = 30;

    public static bool HasService(this Player player, long serviceID) => player.ServiceEnd(serviceID) > player.Server.Now;

    /// <summary>In Unix seconds; 0 for a service that is not held.</summary>
    public static long ServiceEnd(this Player player, long serviceID) =>
        player.State<HeldServices>().Services.Find(held => held.service_id == serviceID)?.until_at ?? 0;

    [Grants(ResourceItemType.PREMIUM_SERVICE)]
    static void Grant(Player player, TItem item)
    {
        var services = player.State<HeldServices>().Services;
        long now = (long)player.Server.Now;
        // A new entry starts with no end time; the lines below set it just as they do for an
        // extension.
        if (services.Find(held => held.service_id == item.data_id) is not { } service)
            services.Add(service = new TPremiumService { service_id = item.data_id, created_at = now });
        // The time one item is worth: what is left until its own end, or the usual days if it has
        // no end in the future.
        long each = item.until_at > now ? item.until_at - now : UsualDays * TimeSpan.SecondsPerDay;
        service.serviced_at = now;
        // Time still left is kept, while a lapsed service counts from now. With 3 days left, two
        // items of 7 days each give 17 days.
        service.until_at = Math.Max(service.until_at, now) + each * item.count;
        player.Send(new PremiumServiceUpdated { services = service });
        if (item.data_id == GameData.PREMIUM.CRAFT_SLOT_SERVICE_ID)
            Workbench.AnnouncePremium(player);
    }

    [Handles]
    static PremiumServiceLoad.Result List(Player player, PremiumServiceLoad _)
    {
        var services = player.State<HeldServices>().Services;
        // The exact opposite of the test in HasService, so a service listed here is one that
        // counts as held.
        services.RemoveAll(held => held.until_at <= player.Server.Now);
        var result = new PremiumServiceLoad.Result();
        result.services.AddRange(services);
        return result;
    }

    [Veteran]
    static void GiveServices(Player player) =>
        new Exchange(player).Give(GameData.PREMIUM.SHOP_NPC_SERVICE_ID).Give(GameData.PREMIUM.OFFLINE_BATTLE_SERVICE_ID).Commit();

    sealed class HeldServices() : CharacterState("premiumServices")
    {
        public List<TPremiumService> Services { get; } = [];
    }
}
