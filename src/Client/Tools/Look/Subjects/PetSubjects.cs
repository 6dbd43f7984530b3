/*
 * Draws a lineup for each of three pet types, with a column for each pet and a row for each
 * facing. Show makes a fresh record for every cell, so nothing set for one figure carries over to
 * the next.
 */
namespace Orvane;

/// <summary>Every pet as the world shows it, facing every way: the mounts under riders of every job.</summary>
sealed class PetSubjects : ILookSource
{
    const string File = $"{nameof(PetSubjects)}.cs";

    public IEnumerable<LookSubject> Subjects() =>
    [
        new("Figures_Companions", File, () => Show(ItemPetType.PET)) { HasTwoForms = false },
        new("Figures_Riders", File, () => Show(ItemPetType.RIDE)) { HasTwoForms = false },
        new("Figures_Shapes", File, () => Show(ItemPetType.TRANSFORM)) { HasTwoForms = false },
    ];

    static void Show(ItemPetType type)
    {
        List<ResourceItem> pets = [.. ResourceManager.Get().allItems.Where(item => item.petType == type)];
        var lineup = new UnitLineup(pets.Count, UnitLineup.Facings.Length, new Vector2(96, 84));
        foreach (var (column, pet) in pets.Index())
        {
            foreach (var (row, facing) in UnitLineup.Facings.Index())
            {
                // Depends on the column alone, so a pet keeps its rider's outfit in all rows; the
                // outfits start over when there are more pets than jobs.
                var record = UnitLineup.RecordOf(Outfit.OfJobs[column % Outfit.OfJobs.Length]);
                record.pet2 = pet.GetFakeTPet();
                // A mount is worn as part of the clothes, while the other types go in as the
                // figure's skin.
                if (type == ItemPetType.RIDE)
                    record.clothes!.pet = new TItem { data_id = pet.id };
                else
                    record.skin_id = pet.id;
                lineup.Add(record, column, row, facing);
            }
        }
    }
}
