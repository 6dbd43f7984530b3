/*
 * Sends reward claims, works out which packages an advert still offers, opens links that carry the
 * player's token, and reminds a leaving player of unclaimed rewards. The static OnGetEventReward
 * opens the window anew after its claim, while handleGetRewardAll keeps the window and requests
 * its data again. The package checks combine _packageList, which says what the player has, with
 * ItemsOnSale, which says what a product still sells.
 */
namespace Orvane;

// Claims, advertised packages, links, and the reminder on leaving.
public sealed partial class Popup_Events
{
    /// <summary>
    /// Put in both id and state of the package that GetFakePackageData builds, whose packageID
    /// alone is real.
    /// </summary>
    const int NotBought = -1;

    /// <summary>Claims from outside the window, and then opens it again on the event.</summary>
    public static void OnGetEventReward(long eventID, int key) =>
        Shell.Ask(new GetEventReward { eventID = eventID, key = key }, reply =>
        {
            Shell.GetPopup<Popup_Events>()?.Hide();
            Show().SetOutsideOpenedEventID(eventID);
            // The reply may carry a failure, so the window opens again after a refused claim too,
            // and the outcome is reported once it is there.
            ReportClaim(reply.status);
        }, AskOptions.AnyStatus | AskOptions.OneAtATime);

    /// <summary>
    /// The data is looked up first, so an event without resource data does not count as waiting,
    /// whatever its badge says.
    /// </summary>
    public static bool CanGetReward(TEvent tevent) =>
        ResourceEvent.Get(tevent.param_1) != null && EventRule.CheckShowBadgeEvent(tevent);

    public void handleGetRewardAll(long eventId, List<int> rewardKeys)
    {
        var request = new GetEventRewardAll { event_id = eventId };
        request.reward_keys.AddRange(rewardKeys);
        Ask(request, reply =>
        {
            // Anything but plain SUCCESS is reported, which includes the success code for rewards
            // sent by mail.
            if (reply.status != StatusCode.SUCCESS)
                Shell.HandleCommonStatus(reply.status);
            // Runs after a failure as well, so the window shows the server's state whatever came
            // of the claim.
            RequestUpdate();
        }, AskOptions.AnyStatus | AskOptions.OneAtATime);
    }

    /// <summary>
    /// Compares packageID, the ID in the resource data, and not the package's own id.
    /// </summary>
    public bool ExistPackageByID(long packageID) => _packageList.Exists(package => package.packageID == packageID);

    /// <summary>Whether the advert still offers a package that the player lacks.</summary>
    public bool CheckEnableAdvertise(TEvent? tEvent) => tEvent != null && ResourceEvent.Get(tEvent.param_1) is { } data
        && data.itemIDs.SelectMany(ItemsOnSale).SelectMany(static item => item.EventMissionIDs).Any(id => !ExistPackageByID(id));

    /// <summary>A stand-in for the first package of the product that the player lacks and may still buy.</summary>
    public TPackage? GetFakePackageData(long shopItemDataId) => MyPlayer.Get() == null ? null : ItemsOnSale(shopItemDataId)
        .Where(static item => item.type == ResourceItemType.EVENT_MISSION)
        .SelectMany(static item => item.EventMissionIDs)
        .Where(id => !ExistPackageByID(id) && ResourcePackage.Get(id) != null)
        .Select(static id => new TPackage { id = NotBought, packageID = (int)id, state = NotBought })
        .FirstOrDefault();

    public void ConnectedWeb(TEvent? tevent)
    {
        // An event without link data is passed over silently; the refusal below is for a link
        // whose address was turned down.
        if (tevent == null || ResourceEvent.Get<ResourceEventLinkWeb>(tevent.param_1) is not { } link)
            return;
        if (LinkAddress(link.url, Shell.GetVPSN(), Shell.GetVPToken(), link.evtno) is { } address)
            PlatformManager.Get().ShowWeb("", address);
        else
            Shell.ShowRefusal("Popup_Events_UnsafeLink".L());
    }

    public override void OnCancel()
    {
        // Only claimable events hold the player back. Claimable packages are handed to the
        // reminder as well, but do not bring it up by themselves.
        if (!hasList || Login.events.FindAll(CanGetReward) is not { Count: > 0 } waiting)
        {
            base.OnCancel();
            return;
        }
        PlayClick();
        Shell.ShowPopup<Popup_EventCanGetReward>().Initialize(waiting, Login.packages.FindAll(PackageRule.CanGetReward));
    }

    /// <summary>Null for an address that the token must not be sent to.</summary>
    internal static string? LinkAddress(string? url, long vpsn, string? token, int evtno)
    {
        if (!Config.IsConfidential(url))
            return null;
        var address = new UriBuilder(url!);
        // Invariant formatting keeps the numbers the same in every culture. Escaping keeps the
        // token a single value: "a&b" is sent as "a%26b" and does not start a new parameter.
        string query = FormattableString.Invariant($"vpsn={vpsn}&token={Uri.EscapeDataString(token ?? "")}&evtno={evtno}");
        // Query reads back with its leading question mark, so a longer one already has parameters
        // and must be kept: "?lang=en" becomes "?lang=en&vpsn=..." and so on.
        address.Query = address.Query.Length > 1 ? $"{address.Query}&{query}" : query;
        return address.Uri.AbsoluteUri;
    }

    internal static void ReportClaim(int status)
    {
        // Failures open a popup, a reward sent by mail gets the ordinary notice, and other
        // successes pass without a message.
        if (!StatusCode.IsSuccess(status))
            Shell.HandleCommonStatusAsPopup(status);
        else if (status == StatusCode.SUCCESS_SEND_EVENT_REWARD_IN_MAIL)
            Shell.HandleCommonStatus(status);
    }

    /// <summary>What a product holds, unless it has been bought up to its limit.</summary>
    static IEnumerable<ResourceItem> ItemsOnSale(long productID) =>
        ResourceManager.Get().GetShopItemByID(productID) is not { } product
        || (ItemManager.Get().GetShopItemLimit(productID) is { } receipt && receipt.buy_count >= receipt.buylimit_count)
            ? []
            : product.totalAddItems.Select(static pack => pack.Data).OfType<ResourceItem>();
}
