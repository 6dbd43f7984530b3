/*
 * Searches the lists of the current gs_tplayer on each call, so an answer follows the latest
 * update with no cache to refresh. Bag queries go through ItemsOf, which turns an unknown bag or a
 * missing part into an empty list.
 */
namespace Orvane;

// What the records ask about the player's possessions, answered straight from the server's record.
public sealed partial class MyPlayer
{
    readonly Dictionary<long, TEventCurrency> _teventCurrencies = [];

    /// <summary>
    /// Null means an id below 1; a valid id without a match gives an empty list.
    /// </summary>
    public IReadOnlyList<TItem>? GetBagItemsByDataID(int bagID, long dataID, Predicate<TItem>? filter) =>
        bagID < 1 || dataID < 1 ? null : ItemsOf(bagID).FindAll(item => item.data_id == dataID && (filter?.Invoke(item) ?? true));

    // Not built yet: equipment, so nothing counts as worn.
    public int GetCountBagItemsByDataID(int bagID, long dataID, bool withEquiped, bool checkUntilAt) => ItemsOf(bagID)
        .Where(item => item.data_id == dataID)
        .Where(item => !(checkUntilAt && item.until_at > 0 && GameTime.Get().IsBeforeNow(item.until_at)))
        .Sum(item => item.count);

    public long GetEventCurrencyCount(long event_point_id) => _teventCurrencies.GetValueOrDefault(event_point_id)?.amount ?? 0;

    /// <summary>
    /// Wraps the pet anew on each call, so compare the TPet and not the wrapper.
    /// </summary>
    public MyPet? GetMyPet(long petID) =>
        gs_tplayer?.pets?.pets.Find(pet => pet.pet_data_id == petID) is { } owned ? new(owned) : null;

    List<TItem> ItemsOf(int bagID) => bagID switch
    {
        ItemIDs.GAME_BAG => gs_tplayer?.gameBag?.items,
        ItemIDs.AVATAR_BAG => gs_tplayer?.avatarBag?.items,
        ItemIDs.CABINET_BAG => gs_tplayer?.cabinetBag?.items,
        _ => null,
    } ?? [];
}
