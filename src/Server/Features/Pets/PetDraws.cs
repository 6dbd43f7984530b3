/*
 * Gives out pets by using up a drawing item, or by combining spare copies of held pets for gold.
 * Draw leaves the item, its materials and the pets to one Exchange. Compose checks the copies
 * itself, rolls the result and checks the exchange, and only then lowers the copies and commits.
 * Stock uses the same outcome lists as Compose to give veterans something to combine.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>Pets were drawn with items from the bag.</summary>
sealed record PetsDrawn(int Count) : ProgressEvent;

/// <summary>
/// Reported once for each composition; ItemID is the pet that came out, not one that went in.
/// </summary>
sealed record PetComposed(int ItemID) : ProgressEvent;

/// <summary>The two ways to a random pet: an item that draws one, and combining spare ones.</summary>
static class PetDraws
{
    /// <summary>
    /// MaxAtOnce limits a single draw and is also the number of whistles a veteran gets, so a
    /// change affects both.
    /// </summary>
    const int MaxAtOnce = 12, Whistle = 911102, VeteranSpares = 4;

    [Handles]
    static UseGachaPetItem.Result Draw(Player player, UseGachaPetItem request)
    {
        if (player.Character.ItemOf(request.item_id) is not { } stack)
            return new() { status = NOT_FOUND_ITEM };
        if (ResourceItem.Get(stack.data_id) is not { type: ResourceItemType.GACHA_PET_ITEM } kind
            || request.count is < 1 or > MaxAtOnce)
            return new() { status = BAD_REQUEST };

        var exchange = new Exchange(player).Take(stack.id, request.count, despite: Protection.Locked);
        // The drawing item was already taken from the chosen stack above, so it is left out here
        // if it is listed among its own materials; otherwise it would be charged twice. The cast
        // to long comes before the multiplication, so that a large product does not overflow an
        // int.
        foreach (var material in kind.Materials.Where(material => material.itemID != kind.id))
            exchange.Pay(material.itemID, (long)material.count * request.count, NOT_ENOUGH_MATERIAL);
        var reply = new UseGachaPetItem.Result { status = exchange.GiveContents(kind, request.count).Commit() };
        if (reply.status != SUCCESS)
            return reply;

        // The reply wants one entry per pet: a received stack of 3 becomes its ID three times.
        reply.pet_data_ids.AddRange(exchange.Received.SelectMany(pet => Enumerable.Repeat((long)pet.data_id, pet.count)));
        player.Report(new Used(kind.id, request.count));
        player.Report(new PetsDrawn(request.count));
        return reply;
    }

    [Handles]
    static ComposePet.Result Compose(Player player, ComposePet request)
    {
        if (CheckMaterials(player, request) is var refusal and not SUCCESS)
            return new() { status = refusal };
        // Rolled before anything is paid, so a box without outcomes costs the player nothing.
        if (DrawResult(player.Server, request) is not { } result)
            return new() { status = NOT_FOUND_GAME_DATA };
        // The exchange covers only the gold and the new pet; the copies used up are lowered by
        // hand below. A negative cost counts as 0.
        var exchange = new Exchange(player)
            .Pay(ItemIDs.GOLD, Math.Max(0, GameData.PET!.Get_COMPOSE_COSTS(request.compose_grade)))
            .Give(result.id);
        // The copies are lowered before Commit, so a shortage has to be found here, while nothing
        // has changed yet.
        if (exchange.Check() is var shortage and not SUCCESS)
            return new() { status = shortage };

        // The client takes the materials off its own records at the reply, so the lowered ones must come after it.
        player.ReplyFirst();
        // Each entry stands for one copy, so an ID listed twice lowers the same pet by 2.
        // CheckMaterials has made sure that the pet exists and keeps at least one copy.
        request.pet_ids.ForEach(id => player.Character.PetOf(id)!.count--);
        exchange.Commit();
        player.Report(new PetComposed(result.id));
        if (Nominees.Includes(result))
            ChatNews.Announce(player, result.id, result.minGrade, level: 0);
        return new() { pet_data_id = result.id };
    }

    [Veteran]
    static void Stock(Player player)
    {
        var exchange = new Exchange(player).MailOverflow().Give(Whistle, MaxAtOnce);
        foreach (int type in (int[])[PetComposeType.NORMAL, PetComposeType.TRANSFORM])
        {
            // Takes the first outcome of the list, and passes over a type whose list is empty.
            if (OutcomesOf(type, ItemGrade.NORMAL) is [var commonest, ..])
                exchange.Give(commonest.Item.id, VeteranSpares);
        }
        exchange.Commit();
        Nominees.OfferAny(player);
    }

    static int CheckMaterials(Player player, ComposePet request)
    {
        var rules = GameData.PET!;
        if (request.pet_ids.Count < rules.COMPOSE_CONSUME_COUNT_MIN)
            return NOT_ENOUGH_MATERIAL;
        if (request.pet_ids.Count > rules.COMPOSE_CONSUME_COUNT_MAX || request.compose_grade > rules.COMPOSE_GRADE_MAX_MATERIAL)
            return BAD_REQUEST;
        // The same pet may be named several times, so the request is grouped into distinct pets
        // with the number of copies asked of each.
        foreach (var (id, copies) in request.pet_ids.CountBy(id => id))
        {
            if (player.CheckPet(id, out var pet) is var status and not SUCCESS)
                return status;
            if (pet.Kind.minGrade != request.compose_grade || !PetComposeRule.Takes(request.compose_type, pet.Kind.petType))
                return BAD_REQUEST;
            // One copy must stay with the player: of 3 held, 2 may be used, but not 3.
            if (copies >= pet.count)
                return NOT_ENOUGH_MATERIAL;
        }
        return SUCCESS;
    }

    /// <summary>The bonuses for more materials and for the hour are added to the box's own chance of a higher grade.</summary>
    static ResourceItem? DrawResult(PracticeServer server, ComposePet request)
    {
        var outcomes = OutcomesOf(request.compose_type, request.compose_grade);
        var higher = outcomes.FindAll(outcome => outcome.Item.minGrade > request.compose_grade);
        // Chances are fractions of 1 and the added percents are divided to match: 0.10 from the
        // box, 0.05 for the hour and 5 percent for materials make 0.20.
        double chance = higher.Sum(outcome => outcome.Chance) + BonusPeriods.PetComposeBonus(server)
            + GameData.PET!.Get_COMPOSE_GRADE_UP_ADD_PERCENTS(request.compose_grade, request.pet_ids.Count) / 100.0;
        // One roll decides between the higher grades and all the rest. Without any higher outcome
        // the rest is used, whatever the bonuses are.
        var pool = higher.Count > 0 && server.Luck.NextDouble() < chance ? higher : [.. outcomes.Except(higher)];
        // The box's own chances serve as weights within the chosen group, so the bonuses shift the
        // odds between the groups but not inside them.
        return Boxes.Draw(pool, outcome => outcome.Chance, server.Luck)?.Item;
    }

    static List<DrawRule.Outcome> OutcomesOf(int composeType, int grade) =>
        DrawRule.ChancesOf(ResourceItem.Get(PetComposeRule.GetBoxID(composeType, grade)));
}
