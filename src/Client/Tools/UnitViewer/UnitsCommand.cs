namespace Orvane;

/// <summary>Opens the unit viewer.</summary>
public sealed class UnitsCommand : WindowCommand
{
    public override string Name => "units";

    public override string Usage => ": tries faces, hair, equipment and costumes on a figure, and plays its animations";

    public override void Show(CommandLine line)
    {
        // Tooltips describe an item to somebody.
        FakeServer.Get();
        SamplePlayer.LogIn();
        Template.Of<Editor_UnitViewer>().Create(Canvas.Create().Object);
    }
}
