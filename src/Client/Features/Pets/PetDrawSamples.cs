/*
 * Fills previews of the pet window's compose and nominee tabs, of single cells, and of the pet
 * shows with their machines at rest. The window samples let PetWindowSample log in and open a tab
 * on a pet, and add their own step after the base call. The show samples share Reveal, which puts
 * a machine at a cell and takes it to its pet without a spin.
 */
using static Orvane.PetSampleShare;

namespace Orvane;

sealed class Popup_PetComposeSample() : PetWindowSample(Popup_Pet.MainTab.COMPOSE, Duckling)
{
    protected override void Fill(Popup_Pet screen)
    {
        base.Fill(screen);
        CoroutineManager.WaitForSeconds(screen.petCompose.OnAutoSelect, 0.1f);
    }
}

sealed class Popup_PetComposeShapesSample() : PetWindowSample(Popup_Pet.MainTab.COMPOSE, Duckling)
{
    protected override void Fill(Popup_Pet screen)
    {
        base.Fill(screen);
        screen.petCompose.Object.GetInChildren<UITabManager>()!.SetCurrentIndex(1);
    }
}

sealed class Popup_PetNomineeSample() : PetWindowSample(Popup_Pet.MainTab.NOMINEE)
{
    /// <summary>
    /// The time left grows with the changes, in milliseconds: 3 give 3 * 7 + 1 = 22 hours, 0 gives
    /// 1 hour.
    /// </summary>
    public static TPetNominee Offer(int petID, int changes) => new()
    {
        id = petID,
        pet_data_id = petID,
        count = changes,
        until_at = (long)(GameTime.Get().NowSeconds * 1000) + (changes * 7 + 1) * TimeSpan.MillisecondsPerHour,
    };

    public override void Prepare()
    {
        // Logging in comes first, because the loop needs a player. 911004 is not among the pets
        // that PetSampleShare gives.
        base.Prepare();
        foreach (var offer in (TPetNominee[])[Offer(Stag, 3), Offer(911004, 1), Offer(Coil, 0)])
            MyPlayer.Get()!.UpdateTPetNominee(offer);
    }
}

sealed class Popup_Pet_Nominee_CellSample : Sample<Popup_Pet_Nominee_Cell>
{
    protected override void Fill(Popup_Pet_Nominee_Cell cell) => cell.Refresh(new(), Popup_PetNomineeSample.Offer(Stag, 3));
}

sealed class MatComposeSample : Sample<MatCompose>
{
    protected override void Fill(MatCompose slot) => slot.Show(ResourceItem.Get(Kitten), 1);
}

sealed class PetReelCellSample : Sample<PetReelCell>
{
    protected override void Fill(PetReelCell cell) => cell.RefreshAll(ResourceItem.Get(Kitten));
}

/// <summary>The last moment of an animation, in which its machines have stopped.</summary>
abstract class PetRevealSample<T> : SceneSample<T> where T : Component
{
    protected static void Reveal(Result_PetSlotUI cell, ResourceItem? pet)
    {
        var machine = UIEffectManager.Get().PlayEffect(
            "Summon_Slot_G", cell.GetSlotTransform(), localScale: cell.GetSlotScale(), category: "Summon",
            alignment: UIEffectManager.EffectAlignment.TOP)!.EffectObject!.Get<FxSummonSlot>()!;
        // Without candidates the strip holds just this pet. A null pet leaves it empty, and the
        // next line then shows nothing.
        machine.Initialize([], pet, null, cell, null);
        // One step is enough, as CoDirectResult has no pause before its end.
        machine.CoDirectResult().MoveNext();
    }
}

sealed class Result_PetSlotUISample : PetRevealSample<Result_PetSlotUI>
{
    protected override void Fill(Result_PetSlotUI cell) => Reveal(cell, ResourceItem.Get(Kitten));
}

sealed class Result_PetComposeSample : PetRevealSample<Result_PetCompose>
{
    protected override void Fill(Result_PetCompose show) => Reveal(show.textObject, ResourceItem.Get(Stag));
}

sealed class Result_PetSummonSample : PetRevealSample<Result_PetSummon>
{
    protected override void Fill(Result_PetSummon show)
    {
        show.textObject.SetSlotEnable(false);
        // Zip ends with the shorter list, so surplus cells stay without a machine.
        foreach (var (cell, pet) in show.textObjects.Zip(ResourceManager.Get().GetItemsByType(ResourceItemType.PET)))
            Reveal(cell, pet);
    }
}
