/*
 * Drives pets through a test server as the player Ada and checks both the statuses she gets back
 * and the state the server then holds. The constructor gives her the pets and food that the tests
 * start from. Refusals are kept as data: a table pairs a status with a function that brings the
 * situation about and returns the request, and one theory runs through it. The helpers at the end
 * build a request, or change the state and hand the request on, so that they nest in one
 * expression.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class PetTests : ItemHolderTest
{
    /// <summary>
    /// The constructor does not give 911004 to Ada, which makes it another's pet in the refusals; a
    /// later test gives her the same id under the name Whelp.
    /// </summary>
    const int Duckling = 911001, Kitten = 911002, Pony = 911011, Boar = 60002, Hired = 911015, Fox = 911023, Unowned = 911004;
    const int Biscuit = 911201, Bowl = 911202, Carrot = 911203, Inn = 1201;

    /// <summary>
    /// The functions take the test as an argument because the table is static while the helpers
    /// that change state are instance methods. Some entries first remove another ground for
    /// refusal: the Duckling is tired to 10 before the Bowl is offered, since a full pet is
    /// answered with ALREADY_FULL_CHARGED. With friendly at 60 one Carrot is too few and present 2
    /// can be fetched; at 90 a treat is refused outright.
    /// </summary>
    static readonly Dictionary<string, (int, Func<PetTests, IExtensible>)> refusals = new()
    {
        ["summoning another's pet"] = (NOT_FOUND_ITEM, _ => Call(Unowned)),
        ["summoning a tired pet"] = (NOT_ENOUGH_ENERGY, test => test.After("//tire 0", Call(Pony))),
        ["summoning an expired pet"] = (PASSED_ITEM_UNTIL_AT, test => test.With(Hired, pet => pet.until_at = 1, Call(Hired))),
        ["riding into the inn"] = (CANNOT_USE_HERE, test => test.After($"//go {Inn}", Call(Pony))),
        ["a shape that cools down"] =
            (SKILL_IS_COOLING, test => test.With(Fox, pet => pet.cooling_until_at = long.MaxValue, Call(Fox))),
        ["a dash on foot"] = (ALREADY_PET_DESPAWNED, _ => new StartRideDash { pet_id = Pony }),
        ["a second dash"] = (ALREADY_DONE, test => test.Twice(new StartRideDash { pet_id = test.Out(Pony) })),
        ["registering another's pet"] = (NOT_FOUND_ITEM, _ => new RegisterPet { pet_id = Unowned }),
        ["emptying slot -1"] = (BAD_REQUEST, _ => new CancelRegisterPet { pet_type = -1 }),
        ["feeding a full pet"] = (ALREADY_FULL_CHARGED, _ => Feed(Biscuit)),
        ["feeding what is not held"] = (NOT_ENOUGH_ITEM, test => test.After("//tire 10", Feed(Bowl))),
        ["feeding a treat for energy"] = (BAD_REQUEST, test => test.After("//tire 10", Feed(Carrot))),
        ["a biscuit for friendship"] = (BAD_REQUEST, _ => Treat(Biscuit)),
        ["too few treats for the step"] = (NOT_ENOUGH_ITEM, test => test.With(Duckling, pet => pet.friendly = 60, Treat(Carrot))),
        ["a treat for a best friend"] =
            (ALREADY_FULL_PET_FRIENDLY, test => test.With(Duckling, pet => pet.friendly = 90, Treat(Carrot))),
        ["a present too early"] = (NOT_ENOUGH_REWARD_CONDITION, _ => Present(1)),
        ["a present twice"] = (ALREADY_GOT_REWARD, test => test.Twice(test.With(Duckling, pet => pet.friendly = 60, Present(2)))),
        ["the present of step 0"] = (BAD_REQUEST, _ => Present(0)),
        ["retraining without a ticket"] = (NOT_ENOUGH_ITEM, _ => new ChangePetOption { pet_id = Duckling }),
        ["deleting a pet that lasts"] = (BAD_REQUEST, _ => new DeleteOutdatedPetItem { pet_id = Duckling }),
    };

    public PetTests()
    {
        // Bowl and Unowned are left out, and the cases about food that is not held and another's
        // pet depend on that.
        foreach (int id in (int[])[Duckling, Kitten, Pony, Boar, Hired, Fox, Biscuit, Carrot])
            Server.Command("Ada", $"//item {id} 1");
    }

    public static TheoryData<string> Refusals => [.. refusals.Keys];

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        // The argument is evaluated first, so whatever the case alters is already in place when
        // the refusal is checked.
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void OthersSeeOneCompanionAndOneMountOrShape()
    {
        var ben = Enter("Ben");
        Out(Duckling);
        Out(Kitten);
        Out(Pony);
        // The Kitten has taken the Duckling's place as companion, while the Pony fills the second
        // place and the clothes.
        Assert.Equal((Kitten, Pony, Pony), (Seen().pet1!.pet_data_id, Seen().pet2!.pet_data_id, Seen().clothes!.pet!.data_id));
        // The Pony is missing here: a companion joins the field as a unit of its own, a mount
        // shows only on its rider.
        Assert.Equal([Duckling, Kitten], ben.Inbox.OfType<UnitJoined>().Where(joined => joined.unit!.type == UnitType.PET)
            .Select(joined => (int)joined.unit!.dataID));
        Assert.Single(ben.Inbox.OfType<UnitLeft>());

        Out(Fox);
        Assert.Equal((Fox, true), ((int)Seen().skin_id, Seen().clothes!.pet == null));
        // The Fox drives out the Pony but not the Kitten, so Ada is told of two departures in all,
        // the Duckling's being the earlier.
        Assert.Equal([Duckling, Pony], ada.Inbox.OfType<SpawnPetByServer>().Select(gone => (int)gone.item_id));

        TUnit Seen()
        {
            // Ben sees a change only in a later update, so time must pass and his inbox be read
            // before the last one is taken.
            Pass(0.2);
            ben.Update();
            return ben.Inbox.OfType<UnitUpdated>().Last(update => update.unit!.name == "Ada").unit!;
        }
    }

    [Fact]
    public void AShapeTiresEndsByItselfAndTheEnergyComesBackAtRest()
    {
        Out(Fox);
        Pass(51, step: 0.25);
        var (isOut, left) = Server.With("Ada", player => (player.MountOrShape != null, Energy(player)));
        Assert.False(isOut);
        Assert.InRange(left, 42, 45);
        Assert.Equal(SKILL_IS_COOLING, StatusOf(Call(Fox)));

        Server.Command("Ada", "//clock 3m");
        // Three minutes at rest bring back 6 points, two a minute, and also outlast the cooldown
        // that refused the call just above.
        Assert.Equal(left + 6, Server.With("Ada", Energy));
        Assert.Equal(SUCCESS, StatusOf(Call(Fox)));

        static int Energy(Player player) => player.EnergyOf(player.Character.PetOf(Fox)!);
    }

    [Fact]
    public void OnePetTiresOfLessonsAndAnotherOfBeingCalled()
    {
        const int Owl = 911003, Whelp = 911004;
        Server.Command("Ada", $"//item {Owl}");
        Server.Command("Ada", $"//item {Whelp}");
        Out(Owl);
        Pass(120);
        // Experience is handed out as an item while only the Owl has been called, so the Whelp has
        // no part in these 450 points.
        Server.Command("Ada", $"//item {ItemIDs.EXP} 450");
        Assert.Equal(98, Energy(Owl));
        Out(Whelp);
        Pass(120);
        Assert.Equal(90, Energy(Whelp));

        int Energy(int pet) => Server.With("Ada", player => player.EnergyOf(player.Character.PetOf(pet)!));
    }

    [Fact]
    public void InAShapeASprintIsReadyAgainTwiceAsSoon()
    {
        const int Sprint = 5004, Wildcat = 60003;
        Server.Command("Ada", "//skills");
        Server.Command("Ada", $"//item {Wildcat}");
        Out(Wildcat);
        ada.Send(new UseSkill { skill_id = Sprint, dir_x = 1 });
        Server.Settle();
        // Single also demands that the sprint has left exactly one cooldown entry.
        Assert.Equal(10, Server.With("Ada", player => player.FindSkill(Sprint)!.cooltimes.Single().coolTime));
    }

    [Fact]
    public void StatsAndBlessingsComeAndGoWithThePet()
    {
        var plain = Stats();
        StatusOf(new RegisterPet { pet_id = Boar });
        Assert.Equal((plain.HP + 30, plain.Defense), Stats());
        StatusOf(new RegisterPet { pet_id = Pony });
        // The gain is 10 and not 30 + 10, because registering the Pony replaces the Boar in the
        // slot for mounts.
        Assert.Equal((plain.HP + 10, plain.Defense), Stats());
        StatusOf(new CancelRegisterPet { pet_type = (int)ItemPetType.RIDE });

        Out(Boar);
        Assert.True(Stats().Defense >= plain.Defense + 4 + 6);
        Server.Command("Ada", "//hurt 100000");
        // Equality with the first reading covers both values: the Boar's blessing is gone, and the
        // cancelled registration adds no health either.
        Assert.Equal(plain, Stats());

        (long HP, float Defense) Stats() => Server.With("Ada", player => (player.MaxHP, player.StatOf(Stat.DEFENSE)));
    }

    [Fact]
    public void ALoanThatRunsOutEndsTheRideAndCanBeDeleted()
    {
        Out(Hired);
        // 73 hours is one hour more than the three days of a loan.
        Server.Command("Ada", "//clock 73h");
        Pass(1);
        Assert.Equal(0, Server.With("Ada", player => player.RideSpeed));
        Assert.Equal(SUCCESS, StatusOf(new DeleteOutdatedPetItem { pet_id = Hired }));
        Assert.Equal(NOT_FOUND_ITEM, StatusOf(Call(Hired)));
    }

    [Fact]
    public void APonyHiredFromTheShopkeeperIsAPetForThreeDays()
    {
        const int Shopkeeper = 203, Store = 1205;
        var ben = Enter("Ben", Store);
        Assert.Equal(SUCCESS, StatusOf(ben, new BuyNPCShopItem { itemID = Hired, count = 1, npcDataID = Shopkeeper }));
        // The difference is in seconds; rounding to whole days absorbs the little time that passes
        // after the purchase.
        double left = Server.With("Ben", player => player.Character.PetOf(Hired)!.until_at - player.Server.Now);
        Assert.Equal(3, Math.Round(TimeSpan.FromSeconds(left).TotalDays));
    }

    static SpawnPet Call(int id) => new() { item_id = id, spawn = true };

    static UseItemPetEnergy Feed(int food) => new() { pet_id = Duckling, use_data_id = food };

    static UseItemPetFriendly Treat(int food) => new() { pet_id = Duckling, use_data_id = food };

    static GetPetFriendlyReward Present(int step) => new() { pet_id = Duckling, reward_step = step };

    /// <summary>
    /// Returns the id so that a request can be built around it, as in the second dash, where the
    /// Pony must be out before the first is sent.
    /// </summary>
    int Out(int id)
    {
        Assert.Equal(SUCCESS, StatusOf(Call(id)));
        return id;
    }

    IExtensible After(string command, IExtensible request)
    {
        Server.Command("Ada", command);
        return request;
    }

    /// <summary>
    /// The pet must be one that Ada holds, since the edit is applied to whatever PetOf finds. It
    /// runs inside Server.With, on the server's own record.
    /// </summary>
    IExtensible With(int id, Action<TPet> edit, IExtensible request) => Server.With("Ada", player =>
    {
        edit(player.Character.PetOf(id)!);
        return request;
    });

    /// <summary>
    /// The first sending must succeed; the same object is then returned for the sending that should
    /// be refused.
    /// </summary>
    IExtensible Twice(IExtensible request)
    {
        Assert.Equal(SUCCESS, StatusOf(request));
        return request;
    }
}
