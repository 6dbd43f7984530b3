/*
 * Supplies the pets of the sample player and previews of the pet screens that use them.
 * PetSampleShare writes the pets into the login data, and Register puts three of them into the
 * player's registered slots, so a sample has to log in before it registers. PetWindowSample does
 * both in Prepare and opens the window in Fill; the samples derived from it pick a tab and a pet.
 */
namespace Orvane;

/// <summary>Gives the sample player some pets of every kind, a little tired.</summary>
sealed class PetSampleShare : SamplePlayerShare
{
    public const int Moth = 60001, Bristler = 60002, Coil = 60003, Duckling = 911001, Kitten = 911002, Stag = 911013;

    const int HiredPony = 911015;

    /// <summary>
    /// Duckling and Kitten come five times, the others once, and only HiredPony gets an end, two
    /// days from now in seconds. Energy is two thirds of the kind's value and friendliness three
    /// quarters, so 90 gives 60 and 80 gives 60.
    /// </summary>
    public override void AddToLogin(LoginResult login)
    {
        long now = (long)GameTime.Get().NowSeconds;
        foreach (int id in (int[])[Moth, Bristler, Coil, Duckling, Kitten, Stag, HiredPony])
        {
            var kind = ResourceItem.Get(id)!;
            var pet = new TPet
            {
                pet_data_id = id,
                count = id is Duckling or Kitten ? 5 : 1,
                until_at = id == HiredPony ? now + 2 * TimeSpan.SecondsPerDay : 0,
                summon_energy = kind.petSummonEnergy * 2 / 3,
                summon_energy_updated_at = now,
                friendly = kind.petFriendlyValue * 3 / 4,
                reward1 = true,
            };
            // If a kind lists an option id more than once, the first entry is kept, at its
            // maximum.
            pet.options.AddRange(kind.AddOptions.DistinctBy(option => option.id)
                .Select(option => new TItemOption { data_id = option.id, value = option.max }));
            login.player!.pets!.pets.Add(pet);
        }
    }

    /// <summary>Registers a pet of each kind.</summary>
    public static void Register(MyPlayer player)
    {
        // Index pairs each id with its position: Kitten takes slot 0, Stag 1 and Coil 2.
        foreach (var (slot, id) in ((int[])[Kitten, Stag, Coil]).Index())
            player.gs_registeredPets[slot] = player.GetMyPet(id);
    }
}

/// <summary>The pet window on one of its tabs.</summary>
abstract class PetWindowSample(Popup_Pet.MainTab tab, int petID = PetSampleShare.Stag) : Sample<Popup_Pet>
{
    public override void Prepare()
    {
        SamplePlayer.LogIn();
        PetSampleShare.Register(MyPlayer.Get()!);
    }

    protected override void Fill(Popup_Pet screen)
    {
        screen.ShowPetInfo(petID);
        screen.SetInitialTab((int)tab);
        screen.Refresh();
    }
}

sealed class Popup_PetSample() : PetWindowSample(Popup_Pet.MainTab.INFO);

/// <summary>
/// 911004 is missing from the ids in AddToLogin, which makes this the view of a pet the player
/// lacks.
/// </summary>
sealed class Popup_PetUnownedSample() : PetWindowSample(Popup_Pet.MainTab.INFO, petID: 911004);

sealed class Popup_PetFriendlySample() : PetWindowSample(Popup_Pet.MainTab.FRIENDLY, PetSampleShare.Kitten);

sealed class Popup_PetSummonSample() : PetWindowSample(Popup_Pet.MainTab.SUMMON);

sealed class Panel_RegisteredPetsSample : Sample<Panel_RegisteredPets>, IHudSample
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Panel_RegisteredPets panel)
    {
        PetSampleShare.Register(MyPlayer.Get()!);
        panel.Refresh();
    }
}

sealed class PetListCellSample : Sample<PetListCell>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(PetListCell cell) => cell.Refresh(ResourceItem.Get(PetSampleShare.Duckling));
}

sealed class Popup_Pet_Stat_CellSample : Sample<Popup_Pet_Stat_Cell>
{
    protected override void Fill(Popup_Pet_Stat_Cell cell) => cell.Show("Strength", 4, grade: 2);
}
