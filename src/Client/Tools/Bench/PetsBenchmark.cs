/*
 * Measures opening the pet book, keeping it open, and changing one pet while it shows. The player
 * has to be logged in and in the scene before the rig warms up, since the warm-up draws the
 * player's figure.
 */
namespace Orvane;

/// <summary>The pet book over the town.</summary>
public sealed class PetsBenchmark : IBenchmark
{
    const int Changes = 300;

    public string Name => "pets";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        ScreenWarmUp.Begin();
        SamplePlayer.LogIn();
        SampleScene.Enter();
        rig.WarmUp();

        var opening = rig.MeasureOpening("the pet book", () => Popup_Pet.Show(), () => Shell.HideAllPopups());
        // MeasureOpening closes the book after each round, so it is opened again for the steady
        // frames.
        Popup_Pet.Show();
        var steady = FrameTimes.Measure(rig.Stage);
        var pet = MyPlayer.Get()!.GetMyPet(PetSampleShare.Stag)!;
        var changing = FrameTimes.Measure(Changes, Changes, () =>
        {
            // Flipping the lowest bit makes each round a real change without drifting: 10, 11, 10.
            pet.TPet.summon_energy ^= 1;
            MyPlayer.Get()!.UpdateMyPet(pet.TPet);
            rig.Stage.Step();
        });
        return
        [
            .. opening,
            new("median frame with it open", steady.Median, "ms", 2),
            new($"garbage of {FrameTimes.Measured} such frames", steady.Garbage, "bytes", 0),
            new("a change of one pet, beyond that frame", changing.Median - steady.Median, "ms", 1),
        ];
    }
}
