/*
 * Opens the storage screen and moves items between the main bag and the storage. Open notes the
 * player's field in a transient Visit, and Check later compares that with the field where the
 * player is now. Get, Put and Take each pass through Check first, which also accepts a field where
 * a keeper resides, even if Open was never called.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The storage, which is at hand in a keeper's house, or wherever a courier has brought it.</summary>
static class StorageKeeper
{
    const string Script = "storage";

    /// <summary>The command that opens the screen. The storage stays at hand on the field where it was given.</summary>
    public static TNPCCommand Open(Player player)
    {
        // This is what lets a courier give access on a field without a keeper. Nothing clears it
        // on leaving, so it holds again on return to the same field, until Open notes another.
        player.Transient<Visit>().Field = player.Field;
        return new() { type = NPCCommandType.STORAGE, storage_item_id = ItemIDs.STORAGE };
    }

    [OnTalk]
    static void Offer(Talk talk, Player player)
    {
        if (IsKeeper(talk.Person))
            talk.Offer(new(player.Translate("Talk_Storage"), () => talk.Open(Open(player))));
    }

    [Handles]
    static GetBag.Result Get(Player player, GetBag request) => Check(player, request.bag_id) is var status and not SUCCESS
        ? new() { status = status }
        : new() { bag = player.Character.Bag(ItemIDs.STORAGE) };

    [Handles]
    static PutStorageItem.Result Put(Player player, PutStorageItem request)
    {
        // The kind is read before the move, because the report needs it afterwards. If it is null,
        // the tag test lets the request pass and the Exchange decides.
        var kind = player.Character.ItemOf(request.titem_id).GetData();
        int status = Check(player, request.bag_id) is var refusal and not SUCCESS ? refusal
            : kind?.ContainsTag(ResourceTag.NO_STORAGE) == true ? CANNOT_PUT_STORAGE
            : new Exchange(player).Move(request.titem_id, request.count, ItemIDs.GAME_BAG, ItemIDs.STORAGE).Commit();
        if (status == SUCCESS && kind != null)
            player.Report(new Stored(kind.id, request.count));
        return new() { status = status };
    }

    /// <summary>
    /// The tag that bars an item from the storage is not tested on the way out.
    /// </summary>
    [Handles]
    static TakeStorageItem.Result Take(Player player, TakeStorageItem request) => new()
    {
        status = Check(player, request.bag_id) is var status and not SUCCESS ? status
            : new Exchange(player).Move(request.titem_id, request.count, ItemIDs.STORAGE, ItemIDs.GAME_BAG).Commit(),
    };

    static bool IsKeeper(Resident person) => person.Kind.startScript == Script;

    /// <summary>
    /// A wrong bag is refused before the place is looked at, so callers can use the storage's ID
    /// from here on.
    /// </summary>
    static int Check(Player player, int bagID) =>
        bagID != ItemIDs.STORAGE ? BAD_REQUEST
        : player.Transient<Visit>().Field == player.Field || player.Field.Residents.Any(IsKeeper) ? SUCCESS
        : CANNOT_USE_HERE;

    sealed class Visit
    {
        public Field? Field { get; set; }
    }
}
