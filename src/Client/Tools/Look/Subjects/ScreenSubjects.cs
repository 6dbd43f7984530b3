namespace Orvane;

/// <summary>Every template of the client that is made of widgets, once for each of its samples.</summary>
sealed class ScreenSubjects : ILookSource
{
    const string Frame = """<Column skin="window" at="center" padding="16" minWidth="320" maxWidth="100%" maxHeight="100%" />""";

    const string PageGround = """<Box skin="window" at="fill"><Box at="fill" margin="24" portrait.margin="16" /></Box>""";

    public IEnumerable<LookSubject> Subjects()
    {
        var samples = TypeScanner.CreateAll<ISample>().ToLookup(sample => sample.Screen.Name);
        foreach (var template in TemplateLibrary.Shared.All.Where(IsScreen).ToList())
        {
            if (!samples.Contains(template.Name))
                yield return new LookSubject(template.Name, template.File, () => Show(template));
            foreach (var sample in samples[template.Name])
                yield return new(NameOf(sample), template.File, () => Show(template, sample)) { Seconds = sample.Seconds };
        }
    }

    /// <summary>
    /// Shows a screen over a plain ground that stands for the world. A mere part of one gets a window around it, and a tab's page
    /// the window's ground.
    /// </summary>
    public static SceneObject Show(Template template, ISample? sample = null)
    {
        FakeServer.Get();
        sample?.Prepare();
        var canvas = Canvas.Create("Look");
        canvas.Order--;
        Template.Of("""<Image color="progress > quiet 45%" />""").Create(canvas.Object);
        var screen = template.Create(template.RootType == typeof(Canvas) ? null : canvas.Object);
        if (screen.Get<Box>() is { At: Spot.Flow } && screen.Get<Canvas>() == null)
        {
            var frame = Template.Of(Frame).Create(canvas.Object).Add(new PartFrame()).Object;
            // What brings no ground of its own is written for that of its tone.
            if (screen.Get<Panel>() is { Skin: null, Tone: { } tone })
                frame.Get<Panel>()!.Tone = tone;
            screen.SetParent(frame);
        }
        else if (template.Name.Contains("_Tab_", StringComparison.Ordinal))
        {
            screen.SetParent(Template.Of(PageGround).Create(canvas.Object).Children[0]);
        }
        screen.Get<UIPopup>()?.SetOrder(UIPopup.ORDER.UI_NORMAL);
        sample?.Fill(screen);
        return screen;
    }

    /// <summary>What lies inside the window that a part was given, in window pixels; null when a whole screen is shown.</summary>
    public static Rect? AreaOfPart(Stage stage) =>
        stage.FindAll<PartFrame>().FirstOrDefault()?.Object.Children[0].Get<Box>()!.Rect.World;

    public static bool IsClientFile(string path) => path.StartsWith(GameTemplates.Folder, StringComparison.Ordinal);

    /// <summary>The pages of the gallery and of the events window do not stand alone; they are looked at inside those.</summary>
    static bool IsScreen(Template template) => IsClientFile(template.File) && template.IsUI
        && template.Name is not (nameof(GalleryLists) or nameof(GalleryChoices))
        && template.RootType?.IsSubclassOf(typeof(Popup_Events_Page)) != true;

    static string NameOf(ISample sample) => sample.GetType().Name.Replace("Sample", "");

    sealed class PartFrame : Component;
}
