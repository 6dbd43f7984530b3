/*
 * Keeps the player's packages, premium services and timed events in step with the server. Packages
 * and events live in the lists of gs_loginResult, which the packet handlers change in place before
 * they publish. Premium services have their own list, loaded on request and then updated singly,
 * with the menu buttons refreshed directly.
 */
namespace Orvane;

// Packages, premium services and the events that run. An event that the login did not bring is not taken up later.
public sealed partial class MyPlayer
{
    List<TPremiumService> _premiumServices = [];

    public bool HasPackageByPackageID(long packageID) =>
        gs_loginResult.packages.FindBy(packageID, static held => held.packageID) != null;

    public List<TPremiumService> GetPremiumServices() => _premiumServices;

    public TPremiumService? GetPremiumServiceByDataID(long dataID) =>
        _premiumServices.FindBy(dataID, static held => held.service_id);

    public bool HasService(long dataID) =>
        GetPremiumServiceByDataID(dataID) is { } held && GameTime.Get().IsAfterNow(held.until_at);

    /// <summary>
    /// Any service that has not run out will do, whichever it is; an until_at of 0 does not count.
    /// </summary>
    public bool HasPremiumService() =>
        _premiumServices.Exists(static service => service.until_at > 0 && !GameTime.Get().IsBeforeNow(service.until_at));

    public void RequestPremiumService() => Ask(new PremiumServiceLoad(), reply =>
    {
        // The reply replaces the whole list, so a service it does not name is gone afterwards.
        _premiumServices = reply.services;
        Panel_Menu_Buttons.Get()?.RefreshPremium();
    }, AskOptions.Background);

    static void MergeTimeEvents<T>(List<T> running, List<T> changed, List<long> ended, Func<T, long> idOf) where T : class
    {
        running.ReplaceKnown(changed, idOf);
        // Removal comes last, so an entry that is both changed and ended is gone. With 1, 2 and 3
        // running, 2 changed and 3 ended, 1 and the new 2 remain.
        running.RemoveAll(entry => ended.Contains(idOf(entry)));
        Publish(GameEventType.MY_TIME_EVENT_UPDATED);
    }

    [OnPacket]
    void HandlePacket_PremiumServiceUpdated(PremiumServiceUpdated update)
    {
        // An update without a service leaves the list as it is, but the buttons are still
        // refreshed.
        if (update.services is { } service)
            _premiumServices.ReplaceOrAdd(service, static held => held.service_id);
        Panel_Menu_Buttons.Get()?.RefreshPremium();
    }

    [OnPacket]
    void HandlePacket_PackageUpdated(PackageUpdated update)
    {
        // The new packages are picked out while the list holds only the old ones; after AddRange
        // they would count as held.
        var added = update.packages.FindAll(package => !HasPackageByPackageID(package.packageID));
        gs_loginResult.packages.ReplaceKnown([.. Enumerable.Reverse(update.packages)], static package => package.packageID);
        gs_loginResult.packages.AddRange(added);
        Publish(GameEventType.MY_PACKAGE_UPDATED);
    }

    [OnPacket]
    void HandlePacket_EventUpdated(EventUpdated update)
    {
        gs_loginResult.events.ReplaceKnown(update.events, static entry => entry.id);
        // Listeners are handed the entries of this update, not the merged list.
        Publish(GameEventType.MY_EVENT_UPDATED, update.events);
    }

    [OnPacket]
    void HandlePacket_HottimeUpdated(HottimeUpdated update) =>
        MergeTimeEvents(gs_loginResult.hottimes, update.addedEvents, update.removeEvents, static entry => entry.id);

    [OnPacket]
    void HandlePacket_OntimeUpdated(OntimeUpdated update) =>
        MergeTimeEvents(gs_loginResult.ontimes, update.addedEvents, update.removeEvents, static entry => entry.id);
}
