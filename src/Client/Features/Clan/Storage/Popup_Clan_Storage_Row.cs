namespace Orvane;

/// <summary>Six slots of the clan's storage, or the button with which its master opens them.</summary>
public sealed class Popup_Clan_Storage_Row : Widget
{
    public const int SLOTS = 6;

    readonly Button btUnlock = null!;
    readonly SceneObject panelUnlocked = null!;
    readonly List<Thumb> thumbs = [];
    int _bagID, _index;

    /// <param name="index">How many rows the bag has open, which is the row that the button opens.</param>
    public void Initialize(
        Popup_Clan_Storage parent, int bagID, List<TClanBagItem> items, bool isUnlocked, bool canUnlock, int index)
    {
        _bagID = bagID;
        _index = index;
        btUnlock.SetActive(!isUnlocked);
        btUnlock.Interactable = canUnlock;
        panelUnlocked.SetActive(isUnlocked);
        foreach (var (slot, thumb) in thumbs.Index())
            Show(thumb, items.ElementAtOrDefault(slot));
    }

    public void OnUnlockClanStorage()
    {
        if (MyPlayer.Get()?.gs_tClan is { } clan)
            Shell.ShowPopup<Popup_ClanStorage_Unlock>().Initialize(clan, _index, _ => Unlock());
    }

    public static void RequestUpdate() => MyPlayer.Get()?.RequestClan();

    static void Show(Thumb thumb, TClanBagItem? entry)
    {
        if (entry?.item is not { data_id: > 0 } item)
        {
            thumb.RefreshEmpty().SetOnClick(null);
            return;
        }

        // Whatever is done with the item from here on names the storage's entry.
        item.id = entry.uid;
        bool isMaster = MyPlayer.Get()?.gs_clanRole == ClanRole.MASTER;
        thumb.SetFlag(Thumb.FlagType.ALL).RefreshItem(item).SetOnClick(_ => Popup_Clan_Storage.ShowTip(item, isMaster));
    }

    void Unlock() => this.Ask(new ClanUnlockStorage { bag_id = _bagID }, static _ => RequestUpdate(), AskOptions.OneAtATime);
}
