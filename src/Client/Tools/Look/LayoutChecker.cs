using System.Reflection;

namespace Orvane;

/// <summary>Looks over a stage for what a player would take for a mistake. It must exist while the stage is set up.</summary>
sealed class LayoutChecker : IDisposable
{
    /// <summary>In points: less than this is rounding.</summary>
    const float Tolerance = 1.5f;

    const int LongestQuote = 40;

    readonly HashSet<string> missedKeys = [];
    readonly NullabilityInfoContext nullability = new();

    public LayoutChecker() => LocalizerUtility.KeyMissed += Note;

    public void Dispose() => LocalizerUtility.KeyMissed -= Note;

    public List<Fault> Inspect(Stage stage, Texture picture)
    {
        List<Fault> faults =
        [
            .. Shown<Label>(stage).SelectMany(label => FaultsOf(label).Select(what => new Fault(label.Object, what))),
            .. Shown<Box>(stage).Where(Overflows).Select(box => new Fault(box.Object, $"{box.Object.Name} does not fit in.")),
            .. Overlaps(stage),
            .. stage.FindAll<Component>().SelectMany(EmptyFields),
            .. Requests.Blocking().Select(request => new Fault(null, $"No sample answers {request.GetType().Name}.")),
        ];
        if (IsOneColour(picture, ScreenSubjects.AreaOfPart(stage) ?? new Rect(Vector2.Zero, picture.Size)))
            faults.Add(new Fault(null, "The picture is empty."));
        return faults;
    }

    /// <param name="area">In window pixels, which count from below.</param>
    static bool IsOneColour(Texture picture, Rect area)
    {
        area = area.Intersect(new Rect(Vector2.Zero, picture.Size));
        uint? first = null;
        for (int y = (int)area.Min.Y; y < (int)area.Max.Y; y++)
        {
            var row = picture.Pixels.AsSpan((picture.Height - 1 - y) * picture.Width + (int)area.Min.X, (int)area.Size.X);
            if (row.IsEmpty)
                continue;
            first ??= row[0];
            if (row.ContainsAnyExcept(first.Value))
                return false;
        }
        return true;
    }

    static IEnumerable<T> Shown<T>(Stage stage) where T : Component => stage.FindAll<T>().Where(component => component.IsActive);

    /// <summary>
    /// Out of the row or column that places it, or, for a control, out of the window with no way to scroll to it.
    /// </summary>
    static bool Overflows(Box box)
    {
        var target = box.Object;
        if (box.At == Spot.Flow && target.Parent?.Get<Box>() is { Flow: not Flow.Stack } outer
            && Clipper.On(outer.Object) == null)
        {
            var own = box.Rect.Local.Move(target.LocalPosition.XY);
            if (Exceeds((box.Margin * -1).Inside(own), outer.Rect.Local, Tolerance))
                return true;
        }

        var window = target.Stage.Window.Size;
        return target.Get<Control>() != null && target.GetInParents<Canvas>() != null
            && target.GetInParents<Clipper>() == null
            && Exceeds(box.Rect.World, new Rect(Vector2.Zero, window), Tolerance * Canvas.ScaleFor(window));
    }

    static bool Exceeds(Rect inner, Rect outer, float tolerance) =>
        !Vector2.LessThanOrEqualAll(outer.Union(inner).Size, outer.Size + new Vector2(tolerance));

    /// <summary>One control may lie in another, and a screen may lie over others.</summary>
    static IEnumerable<Fault> Overlaps(Stage stage)
    {
        float tolerance = Tolerance * Canvas.ScaleFor(stage.Window.Size);
        var controls = Shown<Control>(stage).Where(control => control is not Scrollbar)
            .Select(control => (control.Object, Area: VisibleArea(control.Object), Layer: LayerOf(control.Object))).ToList();
        return from pair in controls.Index()
               let one = pair.Item
               from other in controls.Take(pair.Index)
               where one.Layer == other.Layer && !one.Object.IsWithin(other.Object)
               where Vector2.GreaterThanAll(one.Area.Intersect(other.Area).Size, new Vector2(tolerance))
               select new Fault(one.Object, $"{one.Object.Name} overlaps {other.Object.Name} of {other.Object.Source()}.");
    }

    static SceneObject? LayerOf(SceneObject? target) =>
        target == null || target.Components.ToArray().Any(part => part is Backdrop or FocusScope or Canvas)
            ? target
            : LayerOf(target.Parent);

    static Rect VisibleArea(SceneObject target)
    {
        var area = target.Rect.World;
        for (var above = target.Parent; above != null; above = above.Parent)
        {
            if (Clipper.On(above) != null)
                area = area.Intersect(above.Rect.World);
        }

        return area;
    }

    IEnumerable<string> FaultsOf(Label label)
    {
        string quote = $"\"{label.Text.Head(LongestQuote).ReplaceLineEndings(" ")}\"";
        if (label is { MayCut: false, IsCut: true } && label.Rect.Size != default)
            yield return $"The text {quote} is cut.";
        if (label.Block.Problem is { } problem)
            yield return $"The text {quote} has a broken tag: {problem}";
        if (missedKeys.Contains(label.Text))
            yield return $"There is no text {quote}.";
    }

    /// <summary>
    /// A field of a part that is declared as never null has lost its element, most likely to a slip of the pen.
    /// </summary>
    IEnumerable<Fault> EmptyFields(Component component)
    {
        const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
        for (var type = component.GetType(); type.Assembly != typeof(Component).Assembly; type = type.BaseType!)
        {
            var fields = Array.FindAll(type.GetFields(Own), static field => field.IsInitOnly && IsPart(field.FieldType));
            foreach (var field in fields)
            {
                if (field.GetValue(component) == null && nullability.Create(field).ReadState == NullabilityState.NotNull
                    && !IsStillToCome(field.Name))
                    yield return new Fault(component.Object, $"{type.Name} needs a {field.FieldType.Name} \"{field.Name}\".");
            }

            // It belongs to a page that has a field of its own and has not been built yet.
            bool IsStillToCome(string part) => fields.Select(field => field.GetValue(component)).OfType<Template>().Any(
                page => page.Holds(part) && Array.Exists(fields, field => field.Name == page.Name && field.GetValue(component) == null));
        }
    }

    static bool IsPart(Type type) => type.IsAssignableTo(typeof(Component)) || type == typeof(SceneObject)
        || type == typeof(UIRect) || type == typeof(Template);

    /// <summary>Names in the tables are looked up too, and may well be plain words: only what looks like a key counts.</summary>
    void Note(string key)
    {
        if (!key.Contains('_'))
            return;
        lock (missedKeys)
            missedKeys.Add(key);
    }

    public sealed record Fault(SceneObject? Where, string What);
}
