/*
 * Manages the offers kept in a character's pet record. Offer writes nominees there and sends the
 * same ones to the client. ChangePet swaps the pet within a nominee for rubies, as often as its
 * count allows, and DecidePet turns the nominee into an owned item and drops it from the list.
 * Both find it by the ID it was given when offered.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>A drawn pet of a high grade is only offered: it may be changed for a day, and accepted at any time.</summary>
static class Nominees
{
    public static bool Includes(ResourceItem kind) =>
        ItemRule.IsPet(kind) && kind.minGrade >= GameData.PET!.PET_CHANGE_GRADE_MIN;

    public static void Offer(Player player, ResourceItem kind, int count = 1)
    {
        var notice = new GotPetItem();
        // Each nominee gets its own ID and its own full number of changes, even when several of
        // one kind are offered together.
        notice.nominees.AddRange(Enumerable.Range(0, count).Select(_ => new TPetNominee
        {
            id = player.Server.NextID(),
            pet_data_id = kind.id,
            count = GameData.PET!.PET_CHANGE_COUNT_MAX,
            until_at = player.Server.NowMilliseconds + TimeSpan.MillisecondsPerDay,
        }));
        Of(player).AddRange(notice.nominees);
        player.Send(notice);
    }

    /// <summary>Offers a pet of the lowest grade that is offered at all.</summary>
    public static void OfferAny(Player player)
    {
        if (DrawOther(player, ItemPetType.PET, GameData.PET!.PET_CHANGE_GRADE_MIN, but: null) is { } kind)
            Offer(player, kind);
    }

    [Handles]
    static ChangePet.Result Change(Player player, ChangePet request)
    {
        if (Find(player, request.nomineeID) is not { } nominee || ResourceItem.Get(nominee.pet_data_id) is not { } kind)
            return new() { status = NOT_FOUND_ITEM };
        // The very millisecond of until_at already counts as too late.
        if (nominee.until_at <= player.Server.NowMilliseconds)
            return new() { status = PASSED_ITEM_UNTIL_AT };
        if (nominee.count < 1)
            return new() { status = BAD_REQUEST };
        // The draw comes before the payment, so a table with nothing else to give costs the player
        // no rubies.
        if (DrawOther(player, kind.petType, kind.minGrade, but: kind) is not { } other)
            return new() { status = NOT_FOUND_GAME_DATA };

        // The price depends on the changes still left, so it is looked up before count goes down.
        // A negative table value is taken as free.
        int price = Math.Max(0, GameData.PET!.Get_PET_CHANGE_RUBY_COSTS(kind.minGrade, nominee.count));
        if (new Exchange(player).Pay(ItemIDs.RUBY, price).Commit() is var status and not SUCCESS)
            return new() { status = status };
        // The nominee is altered in place: it keeps its ID and its until_at, so a change does not
        // prolong the day.
        nominee.pet_data_id = other.id;
        nominee.count--;
        return new() { nominee = nominee };
    }

    [Handles]
    static DecidePet.Result Decide(Player player, DecidePet request)
    {
        if (Find(player, request.nomineeID) is not { } nominee)
            return new() { status = NOT_FOUND_ITEM };
        // Check runs before the nominee is removed, so an offer whose pet cannot be given now
        // stays open for another try.
        var exchange = new Exchange(player).Give(nominee.pet_data_id);
        if (exchange.Check() is var status and not SUCCESS)
            return new() { status = status };

        Of(player).Remove(nominee);
        exchange.Commit();
        if (ResourceItem.Get(nominee.pet_data_id) is { } kind)
            ChatNews.Announce(player, kind.id, kind.minGrade, level: 0);
        return new() { pet_data_id = nominee.pet_data_id };
    }

    static List<TPetNominee> Of(Player player) => player.Character.Record.pets!.nominees;

    static TPetNominee? Find(Player player, long id) => Of(player).Find(nominee => nominee.id == id);

    static ResourceItem? DrawOther(Player player, ItemPetType type, int grade, ResourceItem? but)
    {
        // The chances come from the draw item for this type and grade. The pet in but is struck
        // out before drawing, so a change never returns the same one, and null comes back if
        // nothing can be drawn.
        var outcomes = DrawRule.ChancesOf(ResourceItem.Get(GameData.PET!.Get_CHANGE_GACHA_IDS(type, grade)));
        return Boxes.Draw(outcomes.FindAll(outcome => outcome.Item != but), outcome => outcome.Chance, player.Server.Luck)?.Item;
    }
}
