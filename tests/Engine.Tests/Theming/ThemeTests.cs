/*
 * Checks themes by the contrast of their colours, by the errors they log and by the pixels they
 * draw. The tests of broken themes feed Theme from a function that maps a file name to its text,
 * then read the errors with TakeErrors. The picture tests build markup on a canvas and let the
 * stage run before they capture the window, since layout and drawing happen in its frames.
 */
namespace Orvane.Tests;

public sealed class ThemeTests : PictureTest
{
    [Theory]
    [InlineData("linen", "surface, raised", "text, quiet, good, warn, bad, link, fine, rare, grand, heirloom")]
    [InlineData("linen", "inset, accent-soft", "text, quiet")]
    [InlineData("linen", "accent", "on-accent")]
    [InlineData("linen", "danger, health, mana", "on-danger")]
    [InlineData("night", "surface", "text, quiet, good, warn, bad, link, speaker, fine, rare, grand, heirloom")]
    public void WordsCanBeRead(string tone, string grounds, string words)
    {
        // Pairs every ground with every word: "danger, health, mana" with "on-danger" makes three
        // pairs.
        foreach (var (ground, word) in TemplateValues.Split(grounds)
            .SelectMany(ground => TemplateValues.Split(words).Select(word => (ground, word))))
        {
            // Glass is at its worst over the brightest thing in the world.
            var glass = Theme.Color(ground, tone);
            // A ground with an alpha of 0.8 becomes 80 percent itself and 20 percent light.
            // Brightness ignores alpha, so the blend must come first.
            float one = Brightness(Color.Lerp(Theme.Color("light"), glass, glass.A)), other = Brightness(Theme.Color(word, tone));
            // The brighter one is divided by the darker, so dark words on light and light words on
            // dark pass by the same rule. 4.5 is the usual WCAG minimum for normal text.
            Assert.True(Math.Max(one, other) / Math.Min(one, other) >= 4.5f, $"{word} on {ground}");
        }
    }

    [Fact]
    public void EveryLookCanBeWorn()
    {
        var canvas = Canvas.Create();
        // Any and Pressable each cover several kinds of widget, so a Box and a Toggle wear their
        // looks.
        foreach (var (kind, look) in new Theme(ThemeFiles.BuiltIn).Looks)
            Template.Of($"<{kind.Replace("Any", "Box").Replace("Pressable", "Toggle")} look='{look}' />").Create(canvas.Object);
        Window.Size = new Vector2(360, 640);
        Stage.Play(0.5);
        Capture();

        Assert.Empty(TakeErrors());
    }

    [Fact]
    public void ABrokenTagIsShownAnywayAndNamedOnceWithItsLabel()
    {
        using var log = new LogCapture();
        var page = new TemplateLibrary().Add("Note.xml", "<Column>\n<Label /></Column>").Create(Canvas.Create().Object);
        // The text is set from code after the page is built, yet the warning must still point to
        // the label's line in the markup.
        page.GetInChildren<Label>()!.Text = "<size=huge>Secret</size>";
        Stage.Renderer = Renderer;

        // Three frames show the same broken text, and only one warning may come of it.
        Stage.Step(3);

        Assert.Equal(["Note.xml:2: a text has a broken tag: <size=huge> has a value that cannot be read"], log.Warnings);
    }

    [Fact]
    public void AMistakeInTheThemeIsNamedWithItsLine()
    {
        // Every file the theme asks for is answered here, and those without a case get an empty
        // theme, so errors can come only from the texts below.
        var theme = new Theme(new ThemeFiles([], file => Path.GetFileName(file) switch
        {
            "palette.txt" => "ink 000000",
            "colors.xml" => "<Theme><Tone name='plain' text='ink.0' /></Theme>",
            "skins.xml" => "<Theme>\n<Skin name='bad'><Layer hover.color='pink' /></Skin><Skin name='good' /></Theme>",
            "looks.xml" => "<Theme>\n\n<Cut",
            _ => "<Theme />",
        }));

        // A dot does not match a line break, so the pattern allows exactly two errors, the skin's
        // before the cut-off file's.
        Assert.Matches("^[^\n]*skins.xml:2: .*pink.*\n.*looks.xml:3: .*$", string.Join('\n', TakeErrors()));
        // The skin with the mistake is dropped whole, while its neighbour on the same line stays.
        Assert.Equal(["good"], theme.Skins.Keys);
    }

    [Fact]
    public void AFeatureBuildsOnTheCommonLooksButCannotReplaceOne()
    {
        const string Mail = "<Theme><Any look='letter' like='card' gap='2' />\n<Any look='card' /></Theme>";
        // Only a.xml is new; other names are read from the built-in files, which supply the card
        // look.
        var theme = new Theme(new ThemeFiles(["a.xml"], file => file == "a.xml" ? Mail : ThemeFiles.BuiltIn.Read(file)));

        Assert.Contains("a.xml:2: There is a look \"card\"", Assert.Single(TakeErrors()));
        // The letter look sets no skin itself, so the skin must have come from card through like.
        Assert.Contains(theme.LookOf(null, "letter")!, attribute => attribute.Name == "skin");
        // The second look in a.xml has no attributes. Had it replaced card, this would be empty.
        Assert.NotEmpty(theme.LookOf(null, "card")!);
    }

    [Fact]
    public void TheThemeLooksAsApproved()
    {
        // Taller than wide, so that portrait.at in the markup takes effect.
        Window.Size = new Vector2(360, 640);
        Template.Of("""
            <Column look="question" portrait.at="center">
              <Label look="title" text="A question" />
              <Panel look="hem" />
              <InputField text="Moth" wrong="true" />
              <Toggle look="switch" text="A switch" on="true" />
              <Toggle text="A check" on="true" pose="Focused" />
              <Slider value="0.3" />
              <Column look="float">
                <Label look="quiet" text="On night" /><Gauge look="health" value="0.6" text="6 / 10" />
              </Column>
              <ScrollView height="70" opacity="0.5">
                <Column><Button look="row" text="Chosen" chosen="true" /><Button text="Cut off" /></Column>
              </ScrollView>
              <Row look="foot"><Button icon="close" interactable="false" /><Button look="main" text="Take it" /></Row>
            </Column>
            """).Create(Canvas.Create().Object);
        Stage.Play(0.5);

        AssertApproved(Capture(), "theme");
    }

    /// <summary>
    /// The picture is one red and one green pixel, in a place 6 wide and 3 high. In the first case
    /// the margins leave 5 by 2, and keeping its shape the picture becomes 4 by 2, centred. Cover
    /// leaves 2 by 3: the picture grows to 6 by 3 and only its middle two columns show.
    /// </summary>
    [Theory]
    [InlineData("margin='0 0.5 1 0.5'", ".RRGG.", ".RRGG.", "......")]
    [InlineData("mode='stretch'", "RRRGGG", "RRRGGG", "RRRGGG")]
    [InlineData("mode='stretch' fillAmount='0.5' reverse='true'", "...GGG", "...GGG", "...GGG")]
    [InlineData("mode='tiled'", "RGRGRG", "RGRGRG", "RGRGRG")]
    [InlineData("mode='cover' margin='0 2'", "..RG..", "..RG..", "..RG..")]
    public void APictureFillsItsPlaceAsItsModeSays(string words, params string[] rows)
    {
        var canvas = Canvas.Create().Object;
        var place = Template.Of($"<Box at='top-left' size='6 3'><Image {words} /></Box>");
        place.Create(canvas).GetInChildren<Image>()!.Sprite = new Sprite(Pixels("RG"));
        Stage.Step();

        // Only the corner that holds the box is compared.
        Assert.Equal(rows, Letters(Capture())[..3].Select(row => row[..6].Replace('K', '.')));
    }

    [Fact]
    public void WidgetsInTheWorldMoveAndSortWithIt()
    {
        // With an OrthographicSize of 1 and the camera at 500, the window shows x from 498 to 502.
        // The plate is 2 wide around 501 and so covers the right half. The green sprite fills the
        // view, and the plate lies over it by its sortingOrder.
        Window.Size = new Vector2(4, 2);
        new SceneObject().Add(new Camera { OrthographicSize = 1 }).Object.Position2D = new Vector2(500, 0);
        var plate = Template.Of("<WorldCanvas sortingOrder='1'><Image at='center' size='2' /></WorldCanvas>").Create();
        plate.GetInChildren<Image>()!.Color = Color.Red;
        plate.Position2D = new Vector2(501, 0);
        new SceneObject().Add(new SpriteRenderer { Sprite = new Sprite(Pixels("GGGG", "GGGG")) }).Object.Position2D =
            new Vector2(500, 0);
        Stage.Step();

        Assert.Equal(["GGRR", "GGRR"], Letters(Capture()));
    }

    /// <summary>Relative luminance, with the flare that contrast ratios allow for.</summary>
    static float Brightness(Color color) =>
        0.05f + 0.2126f * Linear(color.R) + 0.7152f * Linear(color.G) + 0.0722f * Linear(color.B);

    /// <summary>
    /// Turns an sRGB channel from 0 to 1 into linear light, with a straight piece near black. Black
    /// ends at a brightness of 0.05 and white at 1.05, a ratio of 21.
    /// </summary>
    static float Linear(float channel) => channel <= 0.03928f ? channel / 12.92f : MathF.Pow((channel + 0.055f) / 1.055f, 2.4f);
}
