namespace Orvane;

/// <summary>Puts subjects on a fresh stage each, takes their pictures and gathers what is wrong.</summary>
sealed class LookRenderer : IDisposable
{
    static readonly Vector2 Landscape = new(1280, 720), Portrait = new(720, 1280);

    readonly string? language;
    readonly List<string> faults = [];

    public LookRenderer(string? language = null)
    {
        this.language = language;
        using var log = new LogCapture();
        using var stage = NewStage(Landscape);
        LoadContent();
        var found = TypeScanner.CreateAll<ILookSource>().SelectMany(source => source.Subjects());
        Subjects = [.. found.OrderBy(subject => subject.Name, StringComparer.Ordinal)];

        // Finding the screens has read every template, unless somebody did before.
        faults.AddRange(log.Errors);
        faults.AddRange(TemplateLibrary.Shared.Problems.Where(ScreenSubjects.IsClientFile));
    }

    public OffscreenRenderer Renderer { get; } = new() { SkipsFrames = true };

    public IReadOnlyList<LookSubject> Subjects { get; }

    public IReadOnlyList<string> Faults => [.. faults.Distinct()];

    /// <summary>One window size in the place of the two forms.</summary>
    public Vector2? Size { get; init; }

    /// <summary>Smaller pictures of the same layout are quicker, where only the faults count.</summary>
    public float Zoom { get; init; } = 1;

    /// <summary>Says every text twice, as a stand-in for a long-winded language.</summary>
    public bool DoublesTexts { get; init; }

    public List<(string Form, Texture Picture)> Capture(LookSubject subject)
    {
        (string Name, Vector2 Size)[] forms = Size is { } size ? [($"{size.X}x{size.Y}", size)]
            : subject.HasTwoForms ? [("landscape", Landscape), ("portrait", Portrait)]
            : [("landscape", Landscape)];
        return [.. forms.Select(form => (form.Name, Capture(subject, form.Name, form.Size * Zoom)))];
    }

    public void Dispose() => Renderer.Dispose();

    Texture Capture(LookSubject subject, string form, Vector2 size)
    {
        using var log = new LogCapture();
        using var checker = new LayoutChecker();
        using var stage = NewStage(size);
        try
        {
            subject.Show();
        }
        catch (Exception error)
        {
            Log.Error($"{subject.File}: {subject.Name} could not be shown", error);
        }

        stage.Play(subject.Seconds);
        if (DoublesTexts)
            Double(stage);
        var picture = Renderer.Capture(stage);
        faults.AddRange(log.Errors);
        faults.AddRange(checker.Inspect(stage, picture)
            .Select(fault => $"{fault.Where?.Source()?.ToString() ?? subject.File}: {fault.What} ({subject.Name}, {form})"));
        return picture;
    }

    /// <summary>
    /// A broken table is a fault, but keeps nobody from looking at a screen that does not need it.
    /// </summary>
    static void LoadContent()
    {
        try
        {
            GameContent.Load();
        }
        catch (DataException error)
        {
            Log.Error(error.Message);
        }
    }

    /// <summary>Numbers are as long in every language.</summary>
    static void Double(Stage stage)
    {
        foreach (var label in stage.FindAll<Label>().Where(label => RichText.Strip(label.Text).Count(char.IsLetter) > 1))
            label.Text = $"{label.Text} {label.Text}";
        stage.Step(2);
    }

    Stage NewStage(Vector2 size)
    {
        var stage = new Stage(new HeadlessWindow { Size = size }) { Renderer = Renderer };
        if (language != null)
            stage.Preferences.Set(Localizer.LanguagePreference, language);
        return stage;
    }
}
