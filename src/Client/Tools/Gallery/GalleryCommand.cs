namespace Orvane;

/// <summary>Opens the gallery in a real window.</summary>
sealed class GalleryCommand : WindowCommand
{
    public override string Name => "gallery";

    public override string Usage => ": shows every widget in every state, to try with mouse and keys";

    public override void Show(CommandLine line) => Template.Of<Gallery>().Create(Canvas.Create().Object);
}
