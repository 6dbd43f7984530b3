namespace Orvane;

/// <summary>Opens the gallery in a real window.</summary>
sealed class GalleryCommand : ICommand
{
    public string Name => "gallery";

    public string Usage => ": shows every widget in every state, to try with mouse and keys";

    public int Run(CommandLine line)
    {
        using var window = new DesktopWindow("Orvane gallery", new Vector2(1280, 720));
        using var stage = new Stage(window, TimeProvider.System) { Renderer = window.Renderer };
        GameContent.Load();
        Template.Of<Gallery>().Create(Canvas.Create().Object);
        window.Run(stage);
        return 0;
    }
}
