/*
 * Builds small pieces of markup into components and checks what is bound, what overrides what and
 * how mistakes are named. Build stores the markup as Hall.xml and creates a TestRoom from it; name
 * and into choose the room's fields that receive each part, and switched ties a lamp's event to
 * the room's OnSwitched. The private components at the end record what happens to them, for the
 * tests to compare.
 */
using System.Xml.Linq;

namespace Orvane.Tests;

public sealed class TemplateTests : StageTest
{
    readonly TemplateLibrary library = new();

    public TemplateTests()
    {
        library.Add(typeof(TemplateTests).Assembly);
        library.Values.Translate = key => key.ToUpperInvariant();
        // An unknown role gives null, which the case with look='dim' relies on to get its error.
        library.Roles = (_, role) => role == "bright" ? [new XAttribute("watts", 100), new XAttribute("caption", "role")] : null;
    }

    [Fact]
    public void FieldsAreBoundBeforeAnythingIsCreated()
    {
        var room = Build("""
            <TestRoom spare="shelf">
              <Object name="shelf" active="false">
                <TestLamp name="main" look="bright" caption="@hall" switched="OnSwitched" into="all" />
              </Object>
              <TestLamp into="all, byNumber" key="7" />
              <Template name="extra"><TestLamp watts="5" /></Template>
            </TestRoom>
            """);
        room.main!.Switch();

        Assert.Equal((100, "HALL", 1, true), (room.main.Watts, room.main.Caption, room.Switches, room.SawCreatedLamp));
        // The lamps stand in the order of the markup. The one inside the template is missing,
        // since it is not built until Create is called.
        Assert.Equal([room.main, room.byNumber[7]], room.all);
        Assert.Equal(("shelf", false), (room.spare!.Name, room.main.IsActive));
        Assert.Equal(5, room.extra!.Create<TestLamp>().Watts);
    }

    [Fact]
    public void APartThatIsBuiltLaterFillsTheFieldsThatWaitForIt()
    {
        var room = Build("""
            <TestRoom>
              <Template name="extra"><Object name="spare"><TestLamp name="main" switched="OnSwitched" /></Object></Template>
            </TestRoom>
            """);
        Assert.Null(room.main);

        // The room is passed as the one whose fields and handlers the new part is bound to.
        var built = room.extra!.CreateFor(room, room.Object);
        room.main!.Switch();

        Assert.Equal((built, 1), (room.spare, room.Switches));
    }

    [Fact]
    public void AnElementBringsItsOwnTemplateAndOverridesIt()
    {
        // The element TestLamp picks up the template of the same name. Its name main stays inside
        // that template, so room.main is null, and the element's child lands in the slot, at
        // main/spare.
        library.Add("TestLamp.xml", """<TestLamp watts="40" caption="plain"><Object name="main" slot="true" /></TestLamp>""");
        var room = Build("""<TestRoom><TestLamp into="all" watts="60"><Object name="spare" /></TestLamp></TestRoom>""");
        var lamp = room.all[0];

        Assert.Equal((60, "plain", null), (lamp.Watts, lamp.Caption, room.main));
        Assert.Same(lamp.Object.Child("main/spare"), room.spare);
        // The copy keeps the overridden 60, neither the template's 40 nor the property's own 25.
        Assert.Equal(60, lamp.Clone().Watts);
    }

    [Fact]
    public void ACopyStillCallsTheScreenAroundIt()
    {
        var room = Build("""<TestRoom><TestLamp name="main" switched="OnSwitched" /></TestRoom>""");
        // Only the copy is switched, so the single count must have come through its own tie to the
        // room.
        room.main!.Clone().Switch();

        Assert.Equal(1, room.Switches);
    }

    [Fact]
    public void ThePortraitFormComesAndGoesAlsoWhileHidden()
    {
        var lamp = Build("""
            <TestRoom><TestLamp name="main" active="false" portrait.watts="9" scale="1" portrait.scale="2" /></TestRoom>
            """).main!;

        // A square window already counts as portrait. Back in landscape, scale returns to the 1 in
        // the markup, and watts, which has no plain value there, to the property's 25.
        foreach (var (size, watts, scale) in new[] { (new Vector2(500, 500), 9, 2), (new Vector2(800, 500), 25, 1) })
        {
            Window.Size = size;
            Stage.Step();
            Assert.Equal((watts, scale), (lamp.Watts, lamp.Object.LocalScale.X));
        }
    }

    [Theory]
    [InlineData("<Candle />", "Candle")]
    [InlineData("<TestLamp volts='1' />", "volts")]
    [InlineData("<TestLamp watts='many' />", "many")]
    [InlineData("<TestLamp look='dim' />", "dim")]
    [InlineData("<TestLamp switched='OnNothing' />", "OnNothing")]
    [InlineData("<TestLamp into='nowhere' />", "nowhere")]
    [InlineData("<TestFuse />", "TestFuse cannot be made: blown")]
    [InlineData("<TestLamp twin='main' />", "twin: taken")]
    [InlineData("<Hall />", "includes itself")]
    public void WhatIsBrokenIsNamedWithFileAndLineAndTheRestStands(string broken, string named)
    {
        var room = Build($"<TestRoom>\n{broken}\n<TestLamp name='main' /></TestRoom>");

        Assert.True(room.main.Exists());
        Assert.Matches($"^Hall.xml:2: .*{named}", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void MarkupThatIsNoXmlGivesAnEmptyObject()
    {
        Assert.True(library.Add("Cut.xml", "<Object>\n<Obj").Create().Exists());
        Assert.StartsWith("Cut.xml:2:", Assert.Single(TakeErrors()));
    }

    TestRoom Build(string markup) => library.Add("Hall.xml", markup).Create<TestRoom>();

    sealed class TestRoom : Component
    {
        /// <summary>
        /// The markup fills these fields by name, although they are private to this class's code as
        /// readonly, so renaming one breaks the markup above. An array cannot grow, so the empty
        /// one is replaced by a longer one.
        /// </summary>
        public readonly TestLamp? main = null;
        public readonly SceneObject? spare = null;
        public readonly Template? extra = null;
        public readonly TestLamp[] all = [];
        public readonly Dictionary<int, TestLamp> byNumber = [];

        public int Switches { get; private set; }

        public bool SawCreatedLamp { get; private set; }

        /// <summary>
        /// A room without a main lamp records false.
        /// </summary>
        protected override void OnCreated() => SawCreatedLamp = main?.WasCreated == true;

        void OnSwitched() => Switches++;
    }

    sealed class TestFuse : Component
    {
        /// <summary>
        /// The message must turn up in the error for &lt;TestFuse /&gt;, after "cannot be made".
        /// </summary>
        TestFuse() => throw new InvalidOperationException("blown");
    }

    sealed class TestLamp : Component
    {
        public event Action? Switched;

        public int Watts { get; set; } = 25;

        public string Caption { get; set; } = "";

        public bool WasCreated { get; private set; }

        /// <summary>
        /// The setter throws so that a failing property can be tested; its message is looked for in
        /// the error.
        /// </summary>
        public TestLamp? Twin { get => null; set => throw new InvalidOperationException("taken"); }

        public void Switch() => Switched?.Invoke();

        protected override void OnCreated() => WasCreated = true;
    }
}
