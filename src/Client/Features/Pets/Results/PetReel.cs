using static Orvane.ItemPetType;

namespace Orvane;

/// <summary>What a slot machine rolls through and stops on. It is for show: the server has long decided the pet.</summary>
/// <param name="Shown">Where the spin stops.</param>
/// <param name="Change">The real pet, if the spin stops on a lesser one first.</param>
sealed record PetReel(List<ResourceItem> Items, ResourceItem Shown, ResourceItem? Change)
{
    const int ChanceValues = 99;

    public PetReel WithoutTeaser => new(Items, Change ?? Shown, null);

    public static bool Passes(int percent, Random random) => random.Next(ChanceValues) < percent;

    /// <param name="candidates">All that the draw may give, shuffled.</param>
    public static PetReel ForSummon(IEnumerable<ResourceItem> candidates, ResourceItem result, GameDataPet rules, Random random)
    {
        var items = Arrange(candidates, result, result.minGrade, rules, random);
        var (percent, grade) = result.petType == TRANSFORM
            ? (rules.RESULT_TRANSFORM_PERCENT, result.minGrade)
            : (rules.RESULT_GRADE_UP_PERCENT, result.minGrade - 1);
        return WithDecoy(items, result, Passes(percent, random) ? FindPlain(items, grade) : null);
    }

    /// <param name="grade">That of the materials.</param>
    public static PetReel ForCompose(
        IEnumerable<ResourceItem> candidates, ResourceItem result, int composeType, int grade, GameDataPet rules, Random random)
    {
        var items = Arrange(candidates, result, grade, rules, random);
        bool isSurpriseShape = composeType == PetComposeType.NORMAL && result.petType == TRANSFORM;
        var decoy = isSurpriseShape && Passes(rules.RESULT_TRANSFORM_PERCENT, random) ? FindPlain(items, result.minGrade)
            : result.minGrade > grade && Passes(rules.RESULT_GRADE_UP_PERCENT, random) ? FindPlain(items, result.minGrade - 1)
            : null;
        return WithDecoy(items, result, decoy);
    }

    /// <summary>The reel shows the first pets of the list. By chance a better one than the result is among them.</summary>
    static List<ResourceItem> Arrange(
        IEnumerable<ResourceItem> candidates, ResourceItem result, int grade, GameDataPet rules, Random random)
    {
        // Two boxes may list the same pet. With duplicates, the reel could end up too short.
        var all = candidates.Distinct().ToList();
        var shapes = all.FindAll(pet => pet.petType == TRANSFORM);
        var higher = all.FindAll(pet => pet.petType != TRANSFORM && pet.minGrade > grade);
        List<ResourceItem> leaders = [];
        if (result.petType != TRANSFORM && Passes(rules.RESULT_ROULETTE_TRANSFORM_PERCENT, random))
            leaders.AddRange(shapes.Take(1));
        if (result.minGrade <= grade && Passes(rules.RESULT_ROULETTE_GRADE_UP_PERCENT, random))
            leaders.AddRange(higher.Take(1));
        return [.. leaders.Union(all.Except(higher).Except(shapes)).Union(higher).Union(shapes)];
    }

    static ResourceItem? FindPlain(List<ResourceItem> items, int grade) =>
        items.Find(pet => pet.minGrade == grade && pet.petType != TRANSFORM);

    static PetReel WithDecoy(List<ResourceItem> items, ResourceItem result, ResourceItem? decoy) =>
        decoy == null ? new(items, result, null) : new(items, decoy, result);
}
