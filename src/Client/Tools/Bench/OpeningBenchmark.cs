/*
 * Times how long a crowded shop window takes from the call that shows it to the end of the next
 * stage step. Measure first brings the game to the state after a short login, with a scene, a
 * picture and a menu, and lets it run for four seconds. Then the local function Open is called 23
 * times: once cold, once for the pool and 21 times for a median. ShopScreen is the window's class,
 * and its Refresh fills the two long lists.
 */
namespace Orvane;

/// <summary>
/// A heavy screen from the call that opens it to the end of its first frame. The game has only just started and shown a
/// picture and a question; the screen's class, its picture and its markup are new to it.
/// </summary>
public sealed class OpeningBenchmark : IBenchmark
{
    /// <summary>
    /// An odd number of openings gives the median a true middle, the 11th of 21 sorted times.
    /// </summary>
    const int Wares = 200, Openings = 21;

    /// <summary>About as long as the quickest player needs to get past the login.</summary>
    static readonly TimeSpan Start = TimeSpan.FromSeconds(4), FrameTime = TimeSpan.FromSeconds(1 / 60.0);

    /// <summary>
    /// The root tag names the nested class below, and the six gauge rows are joined in when the
    /// field is set. The text must stay out of the warm-up, or the first opening would no longer
    /// meet new markup.
    /// </summary>
    static readonly string Screen = $"""
        <ShopScreen look="dialog" width="1100" height="640">
          <Row look="head"><Label look="title" text="Tilda's counter" width="fill" /><Button look="icon" icon="close" /></Row>
          <Panel look="hem" />
          <UITabManager>
            <Button look="tab" text="Buy" /><Button look="tab" text="Sell" /><Button look="tab" text="Mend" />
          </UITabManager>
          <Row gap="16" height="fill" cross="stretch">
            <UITableView name="table" rowHeight="60" gap="4" width="fill">
              <Button look="row">
                <Image look="cell" icon="shield" size="44" padding="10" />
                <Column width="fill"><Label look="label" /><Label look="note" text="Quick work by a journeyman" /></Column>
                <Label look="number" text="1,250" />
              </Button>
            </UITableView>
            <UIScrollList name="grid" gap="8" width="340">
              <Button look="cell"><Image sprite="item_10001.png" /><Label look="over" at="bottom-right" /></Button>
            </UIScrollList>
            <Column look="card" width="300">
              <InputField look="search" hint="Find a thing" />
              {string.Concat(Enumerable.Repeat("<Row gap='8'><Label text='Might' /><Gauge value='.6' width='fill' /></Row>", 6))}
              <Slider value="0.4" /><Toggle look="switch" text="Only what I can wear" /><UISelectBox />
            </Column>
          </Row>
          <Row look="foot"><Button text="Leave" /><Button look="main" text="Buy" /></Row>
        </ShopScreen>
        """;

    public string Name => "opening";

    public IEnumerable<Figure> Measure()
    {
        using var rig = new ScreenRig();
        GameContent.Load();
        // Popups need a scene to open in, so this comes before the first of them.
        rig.Root.Add(new EmptyScene());
        ScreenWarmUp.Begin();
        Template.Of("""<Image sprite="login_backdrop.png" />""").Create(rig.Root);
        Shell.ShowPopup<Popup_Menu>().Initialize("Welcome", [new("Enter the world", null)]);
        Play(Start);
        Shell.HideAllPopups(forced: true);

        // Has to be the first use of the screen. It is kept in a variable because the widgets are
        // counted before the figures are listed.
        double first = Open();
        // Open leaves its screen showing, so the popup can still be found here. Inactive boxes are
        // not counted.
        int widgets = Shell.GetPopup<ShopScreen>()!.Object.GetAllInChildren<Box>().Count(box => box.IsActive);
        // The elements are evaluated from top to bottom, which makes the next call the second
        // opening and the rest the later ones.
        return
        [
            new Figure($"first opening of a screen of {widgets} widgets", first, "ms", 16),
            new Figure("second opening, from its pool", Open(), "ms", 4),
            new Figure(
                $"median of {Openings} later openings",
                FrameTimes.Median([.. Enumerable.Range(0, Openings).Select(_ => Open())]), "ms", 4),
        ];

        double Open()
        {
            // Closes the screen of the call before. This and the 15 frames after it, a quarter of
            // a second, lie outside the measured time.
            Shell.HideAllPopups(forced: true);
            Play(FrameTime * 15);
            return FrameTimes.Milliseconds(() =>
            {
                // The template is looked up inside the measured work, so that the first opening
                // also pays for reading the markup.
                Shell.ShowPopupWithTemplate(Template.Of(Screen), poolable: true);
                rig.Stage.Step();
            });
        }

        // In real time, since the runtime improves its code in the background.
        void Play(TimeSpan time)
        {
            // The quotient of two time spans is a plain number: four seconds make about 240
            // frames.
            for (int frame = 0; frame < time / FrameTime; frame++)
            {
                rig.Stage.Step();
                Thread.Sleep(FrameTime);
            }
        }
    }

    sealed class ShopScreen : UIPopup
    {
        /// <summary>
        /// Nothing in this class assigns the two fields. They bear the names that the lists have in
        /// the markup.
        /// </summary>
        readonly UITableView table = null!;
        readonly UIScrollList grid = null!;

        public override void Refresh()
        {
            table.Initialize(Wares, (index, cell) => cell.GetInChildren<Label>()!.Text = $"Oak shield +{index}");
            grid.Show(Enumerable.Range(0, Wares), (index, cell) => cell.GetInChildren<Label>()!.Text = $"{index}");
        }
    }
}
