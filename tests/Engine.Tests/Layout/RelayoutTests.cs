/*
 * Applies random changes to a living tree of labels and to its markup alike, then builds a second
 * tree from that markup and compares the two. Each round makes one to three changes, steps one
 * frame so that both trees are laid out, and destroys the second tree. The first tree lives
 * through all 600 rounds, so a mistake in updating it can also show later.
 */
using System.Xml.Linq;

namespace Orvane.Tests;

/// <summary>Laying out only what has changed must come to the same as building everything anew.</summary>
public sealed class RelayoutTests : ScreenTest
{
    /// <summary>
    /// A value goes into the markup as text and through the setter into the living object, so both
    /// must understand it alike. Repeated values raise the odds: "true" comes up twice in three,
    /// which keeps enough of the tree visible.
    /// </summary>
    static readonly (string Word, string[] Values, Action<SceneObject, string> Set)[] Changes =
    [
        ("width", ["auto", "fit", "fill", "90", "50%"], (target, value) => target.Box.Width = Length.Parse(value)),
        ("height", ["auto", "fit", "fill", "40"], (target, value) => target.Box.Height = Length.Parse(value)),
        ("maxWidth", ["auto", "150", "100%"], (target, value) => target.Box.MaxWidth = Length.Parse(value)),
        ("flow", ["Stack", "Row", "Column", "Wrap"], (target, value) => target.Box.Flow = Enum.Parse<Flow>(value)),
        ("at", ["Flow", "Flow", "TopRight", "Fill"], (target, value) => target.Box.At = Enum.Parse<Spot>(value)),
        ("padding", ["0", "6"], (target, value) => target.Box.Padding = Edges.Parse(value)),
        ("margin", ["0", "2 5"], (target, value) => target.Box.Margin = Edges.Parse(value)),
        ("active", ["true", "true", "false"], (target, value) => target.SetActive(bool.Parse(value))),
        ("text", ["", "Hi", "Some more words than fit in one line"], (target, value) => target.Get<Label>()!.Text = value),
    ];

    [Fact]
    public void AnyRunOfChangesEndsAsAFreshBuildDoes()
    {
        // The fixed seed repeats the same run, so a failing round can be found again.
        var random = new Random(1);
        var library = new TemplateLibrary();
        var markup = new XElement("Box", Tree(depth: 2));
        var changed = library.Add("Tree.xml", markup.ToString()).Create(Canvas.Object);
        // Pairs each element with its label by position, so both sides must list the tree in the
        // same order. The outer box is on neither side. The elements stay part of the markup, so
        // changing one changes what is written out next.
        var parts = markup.Descendants().Zip(changed.GetAllInChildren<Label>()).ToList();
        for (int round = 0; round < 600; round++)
        {
            for (int count = random.Next(1, 4); count > 0; count--)
            {
                var ((element, label), change) = (parts[random.Next(parts.Count)], Changes[random.Next(Changes.Length)]);
                string value = change.Values[random.Next(change.Values.Length)];
                element.SetAttributeValue(change.Word, value);
                change.Set(label.Object, value);
            }

            var fresh = library.Add("Tree.xml", markup.ToString()).Create(Canvas.Object);
            Stage.Step();
            foreach (var (one, other) in Shown(changed).Zip(Shown(fresh)))
            {
                float apart = Vector2.Distance(one.Min, other.Min) + Vector2.Distance(one.Max, other.Max);
                // The message is made only on failure, since writing out the markup in each
                // comparison would be slow.
                Assert.True(apart < 0.1f, apart < 0.1f ? "" : $"Round {round}: {one} should be {other} in\n{markup}");
            }

            fresh.DestroyNow();
        }
    }

    /// <summary>
    /// A depth of 2 gives 1 + 3 + 9 = 13 labels.
    /// </summary>
    static XElement Tree(int depth) => new("Label", Enumerable.Range(0, depth > 0 ? 3 : 0).Select(_ => Tree(depth - 1)));

    static IEnumerable<Rect> Shown(SceneObject root) =>
        root.GetAllInChildren<Label>().Where(label => label.IsActive).Select(label => label.Rect.World);
}
