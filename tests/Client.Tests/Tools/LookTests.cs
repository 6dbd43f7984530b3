/*
 * Renders screens with LookRenderer and reads the faults it collects. One test captures all the
 * program's own screens and expects none; the others feed small pieces of markup through FaultsOf,
 * each made to cause a particular fault, and check the message. The two nested components exist to
 * be named in the with attribute of that markup.
 */
namespace Orvane.Tests;

public sealed class LookTests
{
    /// <summary>The screens are checked in batches, which the test script shares out among its processes.</summary>
    const int Batches = 8;

    /// <summary>
    /// Two text forms times 8 batches make 16 cases.
    /// </summary>
    public static MatrixTheoryData<bool, int> Runs => new([false, true], Enumerable.Range(0, Batches));

    [Theory]
    [MemberData(nameof(Runs))]
    public void EveryScreenIsWithoutFaultInBothForms(bool withLongTexts, int batch)
    {
        using var lookRenderer = new LookRenderer { Zoom = 0.5f, DoublesTexts = withLongTexts };
        // Every eighth screen goes to a batch: batch 3 takes indexes 3, 11, 19 and so on. Together
        // the batches cover each screen once, whatever their number.
        foreach (var subject in lookRenderer.Subjects.Where((_, index) => index % Batches == batch))
            lookRenderer.Capture(subject);

        // This guards against an empty or incomplete list of subjects, with which the check for
        // faults would pass without having looked at anything.
        Assert.Contains(lookRenderer.Subjects, subject => subject.Name == nameof(Gallery));
        Assert.True(lookRenderer.Faults.Count == 0, string.Join('\n', lookRenderer.Faults));
    }

    [Theory]
    [InlineData("<Lantern />", "no class or template \"Lantern\"")]
    [InlineData("<Label colour='bad' />", "no \"colour\"")]
    [InlineData("<Label color='#FF0000' />", "no colour role")]
    [InlineData("<Image sprite='nowhere.png' />", "no picture \"nowhere.png\"")]
    [InlineData("<Label text='@No_Such_Key' />", "no text \"No_Such_Key\"")]
    [InlineData("<Label text='A rather long text' wrap='false' width='40' />", "is cut")]
    [InlineData("<Label text='&lt;color=nothing>x' />", "broken tag")]
    [InlineData("<Button text='Over' at='center' />", "overlaps")]
    [InlineData("<Box width='900' height='10' />", "does not fit")]
    [InlineData("<Box with='Forgetful' />", "needs a Label \"txtLost\"")]
    [InlineData("<Box with='Forgetful'><Label name='txtLost' /></Box>", "no text \"Lost_Key\"")]
    [InlineData("<Button at='top' offset='0 900' />", "does not fit")]
    [InlineData("<Label text='A rather long text' wrap='false' width='40' mayCut='true' />", null)]
    public void AFaultIsNamedWithFileAndLine(string element, string? fault)
    {
        var faults = FaultsOf($"<Column look='question'><Button text='Fine' />\n{element}</Column>");

        if (fault == null)
            Assert.Empty(faults);
        else
            Assert.Contains(faults, found => found.StartsWith("Tried.xml:2: ") && found.Contains(fault));
    }

    [Theory]
    [InlineData("<Box at='fill' veil='veil' />")]
    [InlineData("<Column height='40'><Label /></Column>")]
    public void AScreenOrPartThatShowsNothingIsAFault(string markup) =>
        Assert.Contains("Tried.xml: The picture is empty.", Assert.Single(FaultsOf(markup)));

    [Fact]
    public void ARequestThatNoSampleAnswersIsAFault() => Assert.Contains(
        "No sample answers GetMailbox.", Assert.Single(FaultsOf("<Column with='Asking'><Button text='Fine' /></Column>")));

    static IReadOnlyList<string> FaultsOf(string markup)
    {
        using var lookRenderer = new LookRenderer { Size = new(640, 360) };
        // A library of its own keeps the tried template out of the shared one. It needs this
        // assembly to find Asking and Forgetful, and borrows texts and pictures from the shared
        // library so that real keys and files resolve.
        var library = new TemplateLibrary();
        library.Add(typeof(LookTests).Assembly);
        library.Values.Translate = TemplateLibrary.Shared.Values.Translate;
        library.Values.Kind(path => (Sprite)TemplateLibrary.Shared.Values.Read(typeof(Sprite), path)!);
        var template = library.Add("Tried.xml", markup);
        lookRenderer.Capture(new LookSubject("Tried", template.File, () => ScreenSubjects.Show(template)));
        return lookRenderer.Faults;
    }

    sealed class Asking : UIPanel
    {
        public override void Refresh() => Ask(new GetMailbox());
    }

    sealed class Forgetful : Component
    {
        readonly Label txtLost = null!;

        /// <summary>
        /// The field is filled from the label of the same name in the markup. Without that label
        /// the null-conditional assignment skips its right side too, so "Lost_Key" is looked up
        /// only when the label exists, and each case shows its own fault.
        /// </summary>
        protected override void OnCreated() => txtLost?.Text = "Lost_Key".L();
    }
}
