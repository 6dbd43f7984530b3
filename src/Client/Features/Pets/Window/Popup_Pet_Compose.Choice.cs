namespace Orvane;

// Which copies are the materials. A chosen copy is held in its pet, so that the list and the bag count it as used.
public sealed partial class Popup_Pet_Compose
{
    /// <summary>In the order of the choice, once for each copy.</summary>
    readonly List<ResourceItem> _materialPets = [];

    /// <summary>The pets that had copies to spare at the last count, and how many.</summary>
    readonly List<(MyPet Pet, int Copies)> spares = [];

    /// <summary>That of the chosen materials; -1 while there are none.</summary>
    public int ComposeGrade => _materialPets.Count > 0 ? _materialPets[0].minGrade : -1;

    public int ComposeType { get; private set; } = PetComposeType.NORMAL;

    bool IsFull => _materialPets.Count >= Rules.COMPOSE_CONSUME_COUNT_MAX;

    /// <summary>The grade of the chosen materials, or else the lowest grade with enough copies; -1 for none.</summary>
    int GradeToFill => ComposeGrade >= 0
        ? ComposeGrade
        : Enumerable.Range(0, ItemGrade.LAST + 1).FirstOrDefault(HasEnoughGradeCount, -1);

    public bool CheckMatchingPet(ItemPetType petType) => PetComposeRule.Takes(ComposeType, petType);

    /// <summary>
    /// Counts the spare copies again, the chosen ones too. The choice is kept for as long as there are so many: this also runs on a
    /// rotation.
    /// </summary>
    public void CacheData(List<ResourceItem>? allPets)
    {
        spares.Clear();
        foreach (var pet in (allPets ?? []).Select(static kind => kind.GetMyPet()).OfType<MyPet>())
        {
            if (pet.TPet.count > 1)
                spares.Add((pet, pet.TPet.count - 1));
        }
        if (_materialPets.Exists(kind => _materialPets.Count(kind.Equals) > spares.Find(spare => spare.Pet.ResPet == kind).Copies))
            UnselectComposePetAll();
    }

    /// <returns>Whether a copy was taken as material.</returns>
    public bool SelectComposePet(long petID) => SelectComposePet(MyPlayer.Get()?.GetMyPet(petID));

    public bool SelectComposePet(MyPet? pet)
    {
        if (pet is not { ResPet: var kind } || IsFull || IsComposingPet || pet.GetComposeRemainCount() == 0
            || (ComposeGrade >= 0 && kind.minGrade != ComposeGrade) || !CheckMatchingPet(kind.petType)
            || kind.minGrade > Rules.COMPOSE_GRADE_MAX_MATERIAL)
            return false;
        _materialPets.Add(kind);
        pet.AddComposeUseCount(1);
        return true;
    }

    public void UnselectComposePet(long petID)
    {
        if (!IsComposingPet && MyPlayer.Get()?.GetMyPet(petID) is { } pet && _materialPets.Remove(pet.ResPet))
            pet.AddComposeUseCount(-1);
    }

    /// <summary>The window also calls it when the tab or the window is left.</summary>
    public void UnselectComposePetAll()
    {
        _materialPets.ForEach(static kind => kind.GetMyPet()?.ClearComposeUseCount());
        _materialPets.Clear();
    }

    public bool HasEnoughGradeCount() => HasEnoughGradeCount(GradeToFill);

    /// <summary>The chosen copies count too.</summary>
    public bool HasEnoughGradeCount(int grade) =>
        SparesOf(grade).Sum(static spare => spare.Copies) >= Rules.COMPOSE_CONSUME_COUNT_MIN;

    /// <summary>Fills the choice up, or empties a full one.</summary>
    public void SelectAutoComposePet()
    {
        if (IsFull && !IsComposingPet)
        {
            UnselectComposePetAll();
            return;
        }
        foreach (var (pet, _) in SparesOf(GradeToFill))
        {
            for (int left = pet.GetComposeRemainCount(); left > 0; left--)
            {
                if (!SelectComposePet(pet))
                    return;
            }
        }
    }

    IEnumerable<(MyPet Pet, int Copies)> SparesOf(int grade) =>
        spares.Where(spare => spare.Pet.ResPet.minGrade == grade && CheckMatchingPet(spare.Pet.ResPet.petType));

    protected override void OnDestroyed() => UnselectComposePetAll();
}
