/*
 * Adds one pet for each pet type found among the item kinds to the sample login, with every option
 * at its maximum.
 */
namespace Orvane;

/// <summary>Gives the sample player a pet of every kind, a little tired.</summary>
sealed class CurioSampleShare : SamplePlayerShare
{
    public override void AddToLogin(LoginResult login)
    {
        // Several items can share a pet type; the first one found stands for it.
        foreach (var kind in ResourceManager.Get().allItems.Where(ItemRule.IsPet).DistinctBy(kind => kind.petType))
        {
            // Energy is two thirds of the full amount, so 90 gives 60, and is stamped with the
            // present time.
            var pet = new TPet
            {
                pet_data_id = kind.id,
                count = 1,
                summon_energy = kind.petSummonEnergy * 2 / 3,
                summon_energy_updated_at = (long)GameTime.Get().NowSeconds,
            };
            pet.options.AddRange(kind.AddOptions.Select(option => new TItemOption { data_id = option.id, value = option.max }));
            login.player!.pets!.pets.Add(pet);
        }
    }
}
