/*
 * Tests drawing pets with whistles, combining copies into one pet, and changing or keeping an
 * offered pet. Own, Offer and Penniless prepare Ada's belongings, Blow and Combine build requests,
 * and Owned and CountOf read the outcome. High grades from a draw wait as nominees until DecidePet
 * takes them, so the tests look at pets and nominees separately. Refusals come from a table whose
 * functions prepare the scene first and then return the request to be refused.
 */
using static Orvane.ItemIDs;
using static Orvane.Wire.StatusCode;

namespace Orvane.Tests;

public sealed class PetDrawTests : ItemHolderTest
{
    const int Reed = 911101, Golden = 911103, Horn = 40203, Potion = 30001;
    const int Duckling = 911001, Pony = 911011, Duskcap = 911021, Kitten = 911002, Stag = 911013, Whelp = 911004;

    /// <summary>
    /// The cases mark the limits: 12 draws at once, one horn for each golden whistle, and 3 to 6
    /// materials, of which one copy must stay behind. Three Ducklings therefore cannot be combined
    /// by three, while four can.
    /// </summary>
    static readonly Dictionary<string, (int, Func<PetDrawTests, IExtensible>)> refusals = new()
    {
        ["another's whistle"] = (NOT_FOUND_ITEM, _ => new UseGachaPetItem { item_id = 987654, count = 1 }),
        ["a potion as whistle"] = (BAD_REQUEST, test => test.Blow(Potion, 1)),
        ["-1 draws"] = (BAD_REQUEST, test => test.Own(Reed, 20).Blow(Reed, -1)),
        ["thirteen draws"] = (BAD_REQUEST, test => test.Own(Reed, 20).Blow(Reed, 13)),
        ["more draws than whistles"] = (NOT_ENOUGH_ITEM, test => test.Own(Reed, 2).Blow(Reed, 3)),
        ["one horn for two"] = (NOT_ENOUGH_MATERIAL, test => test.Own(Golden, 2).Own(Horn, 1).Blow(Golden, 2)),
        ["two materials"] = (NOT_ENOUGH_MATERIAL, test => test.Own(Duckling, 9).Combine(0, Duckling, 2)),
        ["seven materials"] = (BAD_REQUEST, test => test.Own(Duckling, 9).Combine(0, Duckling, 7)),
        ["the last copy"] = (NOT_ENOUGH_MATERIAL, test => test.Own(Duckling, 3).Combine(0, Duckling, 3)),
        ["pets that are not owned"] = (NOT_FOUND_ITEM, test => test.Combine(0, Pony, 3)),
        ["another grade than claimed"] = (BAD_REQUEST, test => test.Own(Duckling, 4).Combine(2, Duckling, 3)),
        ["shapes as companions"] = (BAD_REQUEST, test => test.Own(Duskcap, 4).Combine(0, Duskcap, 3)),
        ["too high a grade"] = (BAD_REQUEST, test => test.Own(Whelp, 4).Combine(4, Whelp, 3)),
        ["combining without gold"] = (NOT_ENOUGH_GAME_MONEY, test => test.Penniless(test.Own(Kitten, 4).Combine(2, Kitten, 3))),
        ["changing another's offer"] = (NOT_FOUND_ITEM, _ => new ChangePet { nomineeID = 987654 }),
        ["a fourth change"] = (BAD_REQUEST, test => new ChangePet { nomineeID = test.Offer(offer => offer.count = 0) }),
        ["a late change"] = (PASSED_ITEM_UNTIL_AT, test => new ChangePet { nomineeID = test.Offer(offer => offer.until_at = 1) }),
        ["changing without rubies"] = (NOT_ENOUGH_CASH_MONEY, test => test.Penniless(new ChangePet { nomineeID = test.Offer() })),
        ["keeping an offer twice"] = (NOT_FOUND_ITEM, test => test.Again(new DecidePet { nomineeID = test.Offer() })),
    };

    public static TheoryData<string> Refusals => [.. refusals.Keys];

    /// <summary>
    /// A clone, so a value read earlier does not follow later changes on the server.
    /// </summary>
    TPlayerPets Owned => Server.With("Ada", player => WireCodec.Clone(player.Character.Record.pets!));

    [Theory, MemberData(nameof(Refusals))]
    public void ARefusalChangesNothing(string name)
    {
        var (status, prepare) = refusals[name];
        AssertRefused(status, prepare(this));
    }

    [Fact]
    public void TheHighGradesOfADrawAreOnlyOffered()
    {
        // Four draws of 12 use up the 48 whistles and as many horns, which leaves 2 of the 50.
        Own(Golden, 48).Own(Horn, 50);

        var drawn = Enumerable.Range(0, 4)
            .SelectMany(_ => ada.Request<UseGachaPetItem.Result>(Blow(Golden, 12)).pet_data_ids).ToList()
            .ToLookup(id => Server.With("Ada", _ => ResourceItem.Get(id)!.minGrade >= ItemGrade.UNIQUE));

        // A count of 2 means that both high and low grades were drawn, so neither comparison below
        // is between empty lists.
        Assert.Equal((2, 0, 2), (drawn.Count, CountOf(Golden), CountOf(Horn)));
        Assert.Equal(drawn[true], Owned.nominees.Select(offer => (long)offer.pet_data_id));
        Assert.Equal(
            drawn[false].Order(), Owned.pets.SelectMany(pet => Enumerable.Repeat((long)pet.pet_data_id, pet.count)).Order());
    }

    [Theory]
    [InlineData(3, false, 0.30)]
    [InlineData(6, false, 0.45)]
    [InlineData(3, true, 0.40)]
    public void MoreMaterialsAndAHotTimeRaiseTheGradeMoreOften(int materials, bool isHotTime, double chance)
    {
        const int Tries = 600;
        Replace(Options with { HasEvents = isHotTime });
        var ada = Enter("Ada");
        // The extra copy is there because the last one cannot be used up.
        Own(Duckling, Tries * materials + 1).Own(GOLD, Tries * 100);
        long gold = CountOf(GOLD);

        int raised = Enumerable.Range(0, Tries).Select(_ => ada.Request<ComposePet.Result>(Combine(0, Duckling, materials)))
            .Count(reply => Server.With("Ada", _ => ResourceItem.Get(reply.pet_data_id)!.minGrade) == 1);

        // Draws are random, so the share may stray: for 0.30 anything from 136 to 224 successes in
        // 600 passes. The expected 0.40 of a hot time lies outside that band.
        Assert.Equal(chance, raised / (double)Tries, tolerance: 0.074);
        // Each try turns its materials into one pet, so 600 results and the spare copy make 601,
        // whatever the number of materials.
        Assert.Equal((Tries + 1, Tries * 100), (Owned.pets.Sum(pet => pet.count), gold - CountOf(GOLD)));
    }

    [Fact]
    public void EachChangeCostsMoreAndBringsAnotherPet()
    {
        // The three changes cost 10, 20 and 40, in all 70 of the 100 rubies.
        long id = Own(RUBY, 100).Offer();
        int former = Stag;
        foreach (int price in (int[])[10, 20, 40])
        {
            long rubies = CountOf(RUBY);
            var changed = ada.Request<ChangePet.Result>(new ChangePet { nomineeID = id }).nominee!;

            Assert.Equal((id, price), (changed.id, rubies - CountOf(RUBY)));
            Assert.NotEqual(former, changed.pet_data_id);
            former = changed.pet_data_id;
        }

        Assert.Equal(SUCCESS, StatusOf(new DecidePet { nomineeID = id }));
        Assert.Equal((former, 0), (Assert.Single(Owned.pets).pet_data_id, Owned.nominees.Count));
    }

    /// <summary>
    /// Asserts its own success, so a failed preparation cannot pass for a refusal, and returns the
    /// test for chaining.
    /// </summary>
    PetDrawTests Own(int dataID, int count)
    {
        Assert.Equal(SUCCESS, Server.With("Ada", player => new Exchange(player).Give(dataID, count).Commit()));
        return this;
    }

    UseGachaPetItem Blow(int dataID, int count) => new() { item_id = IdOf(dataID), count = count };

    ComposePet Combine(int grade, long petID, int copies)
    {
        var request = new ComposePet { compose_type = PetComposeType.NORMAL, compose_grade = grade };
        request.pet_ids.AddRange(Enumerable.Repeat(petID, copies));
        return request;
    }

    /// <summary>
    /// Puts up a Stag and takes the last nominee as the new one. edit works on the live record,
    /// which lets a case use up the changes with count = 0 or put the deadline in the past with
    /// until_at = 1.
    /// </summary>
    long Offer(Action<TPetNominee>? edit = null) => Server.With("Ada", player =>
    {
        Nominees.Offer(player, ResourceItem.Get(Stag)!);
        var offer = player.Character.Record.pets!.nominees[^1];
        edit?.Invoke(offer);
        return offer.id;
    });

    /// <summary>
    /// Sends the request once with success and hands it back, so that the caller can send the same
    /// one again.
    /// </summary>
    IExtensible Again(IExtensible request)
    {
        Assert.Equal(SUCCESS, StatusOf(request));
        return request;
    }
}
