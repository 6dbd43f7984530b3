namespace Orvane.Tests;

/// <summary>One widget in a window that takes the keyboard.</summary>
public abstract class WidgetTest : ScreenTest
{
    /// <summary>What the widget's listeners were told, in order.</summary>
    protected List<object> Calls { get; } = [];

    protected T Open<T>(string markup) where T : Component
    {
        var window = Template.Of($"<Column skin='window' at='center' veil='veil'>{markup}</Column>")
            .Create(Canvas.Create().Object);
        Frames(1);
        return window.GetInChildren<T>()!;
    }

    protected static void Number(int index, SceneObject cell) => cell.GetInChildren<Label>()!.Text = $"#{index}.";

    protected static IEnumerable<string> Numbers(int first, int last) =>
        Enumerable.Range(first, last - first + 1).Select(i => $"#{i}.");

    protected static IEnumerable<string> Bound(RecyclingView list) =>
        list.GetCells().Select(cell => cell.GetInChildren<Label>()!.Text);

    /// <summary>From the list's upper left corner to the cell's, to the right and down.</summary>
    protected static Vector2 CornerOf(RecyclingView list, int index)
    {
        var cell = list.GetObject(index)!.Rect.World;
        var corner = list.Object.ToLocal(new Vector2(cell.X, cell.Top));
        return Vector2.Round(new Vector2(corner.X - list.Rect.Local.X, list.Rect.Local.Top - corner.Y) * 10) / 10;
    }

    /// <summary>Drags from the middle of a widget, and holds still before letting go, so that nothing is flung.</summary>
    protected void Pull(Component widget, Vector2 way)
    {
        var from = widget.Rect.World.Center;
        var to = widget.Object.ToWorld(widget.Rect.Local.Center + way);
        Stage.Input.Post(InputEvent.Down(from));
        Stage.Input.Post(InputEvent.Move(from + Vector2.Normalize(way) * 8));
        Stage.Input.Post(InputEvent.Move(to + Vector2.Normalize(way) * 8));
        Pass(0.5);
        Stage.Input.Post(InputEvent.Up(to));
        Pass(1.5);
    }
}
