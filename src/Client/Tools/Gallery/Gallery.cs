/*
 * Fills the gallery's pages from the theme and answers its controls. OnCreated needs the fields
 * and lists to hold the template's elements already: it multiplies the posed controls, makes the
 * slots swappable, adds an entry for each ink role and symbol, and shows the first page. After
 * that, Open and the On... methods switch pages, toggle the two overlays and echo input.
 */
namespace Orvane;

/// <summary>Every widget of the toolkit in every state. Its template doubles as a book of examples.</summary>
sealed class Gallery : Component
{
    const int ListRows = 40;

    /// <summary>
    /// Normal must stay first: ShowPoses skips it, because the original control stands for it.
    /// </summary>
    static readonly SkinState[] Poses =
        [SkinState.Normal, SkinState.Hover, SkinState.Pressed, SkinState.On, SkinState.Focused, SkinState.Disabled];

    readonly ToggleGroup tabs = null!;
    readonly ScrollView view = null!;
    readonly List<SceneObject> pages = [];
    readonly List<Control> posed = [];
    readonly List<DragSource> slots = [];
    readonly List<Gauge> gauges = [];
    readonly SceneObject window = null!, question = null!;
    readonly Template swatch = null!, symbol = null!, row = null!, chip = null!;
    readonly SceneObject linen = null!, night = null!, symbols = null!, rows = null!, chips = null!, wares = null!;
    readonly Label txtLevel = null!, txtEcho = null!;

    /// <summary>Shows a page, or one of the two screens that lie over them.</summary>
    public void Open(string name)
    {
        // "Lists" finds "listsPage" and selects its tab. "Window" has no page of that name, so the
        // object "window" itself is switched on.
        var target = Object.Find(name.ToLowerInvariant() + "Page");
        if (target == null)
            Object.Find(name.ToLowerInvariant())!.SetActive(true);
        else
            tabs.Index = pages.IndexOf(target);
    }

    protected override void OnCreated()
    {
        posed.ForEach(ShowPoses);
        slots.ForEach(MakeSwappable);
        foreach (string role in Theme.Current.PlainTone.Roles.Keys)
        {
            AddNamed(swatch, linen, role).Ink = role;
            AddNamed(swatch, night, role).Ink = role;
        }

        foreach (var (index, (name, mark)) in Theme.Current.Symbols.Index())
        {
            AddNamed(symbol, symbols, name).Icon = mark;
            // The symbols page gets the whole set, while the rows, wares and chips stop after the
            // first 40.
            if (index >= ListRows)
                continue;
            AddNamed(row, rows, name).Icon = mark;
            AddNamed(row, wares, name).Icon = mark;
            chip.Create<Toggle>(chips).Text = name;
        }

        OnTab(0);
    }

    static Image AddNamed(Template template, SceneObject parent, string name)
    {
        var made = template.Create(parent);
        made.GetInChildren<Label>()!.Text = name;
        return made.GetInChildren<Image>()!;
    }

    static void ShowPoses(Control original)
    {
        foreach (var (index, pose) in Poses.Index().Skip(1))
        {
            var copy = original.Clone();
            // Lines the copies up behind the original in the order of Poses: with the original at
            // 3, Hover goes to 4 and Disabled to 8.
            copy.Object.SiblingIndex = original.Object.SiblingIndex + index;
            copy.Pose = pose;
            copy.Interactable = pose != SkinState.Disabled;
            copy.Focusable = false;
        }
    }

    /// <summary>
    /// Makes a slot both source and target of a drag. The payload is the slot's Image, not its
    /// sprite, so that a drop can write to both ends; the cast below relies on each source carrying
    /// an Image.
    /// </summary>
    static void MakeSwappable(DragSource slot)
    {
        var picture = slot.Object.GetInChildren<Image>()!;
        slot.Payload = picture;
        slot.Object.Add<DropTarget>().Dropped = source =>
        {
            var other = (Image)source.Payload!;
            (picture.Sprite, other.Sprite) = (other.Sprite, picture.Sprite);
        };
    }

    void OnTab(int chosen)
    {
        foreach (var (index, page) in pages.Index())
            page.SetActive(index == chosen);
        view.ScrollToTop();
    }

    void OnLevel(float level)
    {
        txtLevel.Text = $"{level}";
        // Gauges take a fraction: a level of 50 sets them to 0.5.
        gauges.ForEach(gauge => gauge.Value = level / 100);
    }

    void OnTyped(string text) => txtEcho.Text = $"{text.Length}: {text}";

    void OnWindow() => window.SetActive(!window.ActiveSelf);

    void OnQuestion() => question.SetActive(!question.ActiveSelf);
}
