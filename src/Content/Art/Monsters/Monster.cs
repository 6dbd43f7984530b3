using System.Numerics;
using static Orvane.Content.Art.Palette;

namespace Orvane.Content.Art;

/// <summary>Paints one frame of a monster. Each kind has a gait of its own.</summary>
abstract class Monster(Canvas canvas, Pose pose)
{
    /// <summary>By the id of the unit.</summary>
    public static readonly Dictionary<int, Type> Kinds =
        Catalog.ClassesMarked<PaintsUnitAttribute>().ToDictionary(marked => marked.Mark.ID, marked => marked.Class);

    const int Cell = 128, RoomBelow = 16;

    protected readonly Canvas c = canvas;
    protected readonly Pose pose = pose;

    /// <summary>How far a strike has carried the body forward.</summary>
    protected float Lunge => pose.Strikes ? pose.Pick(-3, 7, 3) : 0;

    /// <summary>The lunge as it shows on the screen's y, seen from the front or from behind.</summary>
    protected float LungeDown => pose.Side ? 0 : pose.Front ? Lunge * 0.5f : Lunge * -0.5f;

    public static Canvas Paint(int id, Pose pose) => Paint(Kinds[id], pose, zoom: 1);

    public static Canvas Paint(Type painter, Pose pose, float zoom)
    {
        var canvas = NewCanvas(pose, zoom);
        Create(painter, canvas, pose).Paint();
        return pose.Facing == Facing.Left ? canvas.Mirrored() : canvas;
    }

    public static Canvas NewCanvas(Pose pose, float zoom = 1) =>
        new(Cell, Cell, Cell / 2, Cell - RoomBelow) { LightSide = pose.LightSide, Zoom = zoom };

    public static Monster Create(Type painter, Canvas canvas, Pose pose) =>
        (Monster)Activator.CreateInstance(painter, canvas, pose)!;

    protected abstract void Paint();

    /// <summary>Where one of two feet (-1 or 1) is in its step, against its place at rest.</summary>
    protected Vector2 Footfall(int side, float stride) => !pose.Walks ? default
        : new(pose.Side ? -side * stride * MathF.Cos(pose.Phase) : 0, -3 * MathF.Max(0, side * MathF.Sin(pose.Phase)));

    /// <summary>The eyes of a face around x: none from behind, and as a rule one from the side.</summary>
    protected void Eyes(float x, float y, float apart, uint colour, bool showsBoth = false)
    {
        if (pose.Back)
            return;
        Eye(x + apart - 1, y, colour);
        if (pose.Front || showsBoth)
            Eye(x - apart - 1, y, colour);
    }

    protected void Eye(float x, float y, uint colour)
    {
        if (pose.Dead)
            c.Grid(x - 1, y - 1, Earth, "0.0", ".0.", "0.0");
        else
            c.Grid(x, y, new(Line, White, colour), "12", "00");
    }
}
