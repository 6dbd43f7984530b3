namespace Orvane;

/// <summary>The pet book over the town.</summary>
public sealed class PetsBenchmark : IBenchmark
{
    public string Name => "pets";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        ScreenWarmUp.Begin();
        SamplePlayer.LogIn();
        SampleScene.Enter();
        rig.WarmUp();

        var opening = rig.MeasureOpening("the pet book", () => Popup_Pet.Show(), () => MyGameManager.Get().HideAllPopups());
        Popup_Pet.Show();
        var steady = FrameTimes.Measure(rig.Stage);
        return
        [
            .. opening,
            new("median frame with it open", steady.Median, "ms", 2),
            new($"garbage of {FrameTimes.Measured} such frames", steady.Garbage, "bytes", 0),
        ];
    }
}
