/*
 * Holds the options that a character has drawn for its costume slots and turns them into stats.
 * IDsOf lays the drawn ids over the standard ones, and the stats, the client's list and the draw
 * all read the result. Draw takes a ticket, stores the new id in Drawn and refreshes the stats,
 * which brings AddBonuses the new id.
 */
namespace Orvane.Practice;

/// <summary>The bonus that each costume slot gives, which a ticket draws again.</summary>
sealed class SlotBonuses() : CharacterState("costume-bonuses")
{
    const int VeteransTickets = 5;

    /// <summary>The option's id by slot, for the slots that were drawn again.</summary>
    public Dictionary<int, int> Drawn { get; } = [];

    /// <summary>
    /// A position here is the slot's number and the key in Drawn, so reordering the entries would
    /// move bonuses between slots.
    /// </summary>
    static int[] Standard =>
    [
        GameData.PLAYER.BASE_AVATAR_OPTION_ID_HAT, GameData.PLAYER.BASE_AVATAR_OPTION_ID_WEAPON,
        GameData.PLAYER.BASE_AVATAR_OPTION_ID_SHIELD, GameData.PLAYER.BASE_AVATAR_OPTION_ID_SHIRT,
        GameData.PLAYER.BASE_AVATAR_OPTION_ID_FACE_DECORATION, GameData.PLAYER.BASE_AVATAR_OPTION_ID_CAPE,
    ];

    /// <summary>
    /// With only slot 2 drawn again, index 2 gives the drawn id and the other positions keep their
    /// standard ones.
    /// </summary>
    static int[] IDsOf(Character character) =>
        [.. Standard.Select((id, slot) => character.State<SlotBonuses>().Drawn.GetValueOrDefault(slot, id))];

    [AddsStats]
    static void AddBonuses(Character character, StatSources sources) =>
        sources.AvatarOptionIDs = Array.ConvertAll(IDsOf(character), id => (long)id);

    [Handles]
    static GetAvatarOptionIDs.Result List(Player player, GetAvatarOptionIDs _)
    {
        var reply = new GetAvatarOptionIDs.Result();
        reply.option_ids.AddRange(IDsOf(player.Character));
        return reply;
    }

    /// <summary>The draw never gives the stat that the slot has.</summary>
    [Handles]
    static ChangeAvatarOption.Result Draw(Player player, ChangeAvatarOption request)
    {
        int slot = request.slot_index;
        // The slot indexes the result of IDsOf below, so WornSlot.Costumes must not grow longer
        // than Standard.
        if (slot < 0 || slot >= WornSlot.Costumes.Length)
            return new() { status = StatusCode.BAD_REQUEST };
        var present = ResourceManager.Get().GetAvatarOption(IDsOf(player.Character)[slot])?.stat;
        // Options are compared by stat and not by id, so another option with the same stat is left
        // out too.
        var others = ResourceManager.Get().allAvatarOptions
            .Where(option => option.type == AvatarOptionType.STAT && option.stat != present).ToList();
        if (others.Count == 0)
            return new() { status = StatusCode.NOT_FOUND_GAME_DATA };

        // The ticket is paid only once there is something to draw, and a refused payment returns
        // before Drawn is touched.
        int status = new Exchange(player).Pay(GameData.ITEM.AVATAR_OPTION_GACHA_TICKET_ID, 1).Commit();
        if (!StatusCode.IsSuccess(status))
            return new() { status = status };
        int drawn = (int)others[player.Server.Luck.Next(others.Count)].id;
        player.State<SlotBonuses>().Drawn[slot] = drawn;
        player.RefreshStats();
        return new() { option_id = drawn };
    }

    [Veteran]
    static void GiveTickets(Player player) => new Exchange(player)
        .Give(GameData.ITEM.AVATAR_OPTION_GACHA_TICKET_ID, VeteransTickets)
        .Give(GameData.ITEM.AVATAR_EXCHANGEABLE_TICKET_ID, VeteransTickets)
        .Commit();
}
