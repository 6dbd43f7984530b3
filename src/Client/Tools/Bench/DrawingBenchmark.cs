/*
 * Measures the bare cost of drawing, without the game's content or a server. Populate fills the
 * stage with a camera, a grid of sprites and scattered texts. Its CircleWalker and Counting
 * components then keep part of that changing in every frame, so that sorting and text layout have
 * work to do. The figure's text spells out 8,000 and 300, so it has to change with the constants.
 */
namespace Orvane;

/// <summary>Whole frames of a crowded world: 8,000 sprites and 300 texts, all in view of a moving camera.</summary>
public sealed class DrawingBenchmark : IBenchmark
{
    const int Sprites = 8000, MovingSprites = 800, SpritesInRow = 120;
    const int Texts = 300, ChangingTexts = 100;
    const int Cell = 32, CellsInRow = 8;

    /// <summary>
    /// The division is between whole numbers: 8000 / 120 is 66, so the field is 3840 by 2112. The
    /// 80 sprites left over form one more row at its edge.
    /// </summary>
    static readonly Vector2 Field = new Vector2(SpritesInRow, Sprites / SpritesInRow) * Cell;

    public string Name => "drawing";

    public IEnumerable<Figure> Measure()
    {
        using var renderer = new OffscreenRenderer();
        using var stage = new Stage { Renderer = renderer };
        Populate(stage.Random);
        var (median, garbage) = FrameTimes.Measure(stage);
        return
        [
            new Figure($"median frame of 8,000 sprites and 300 texts, in {renderer.DrawCalls} calls", median, "ms", 3),
            new Figure($"garbage of {FrameTimes.Measured} such frames", garbage, "bytes", 0),
        ];
    }

    static void Populate(Random random)
    {
        var eye = new SceneObject { Position2D = Field / 2 };
        // Half the height plus three cells is 1056 + 96 = 1152. The margin leaves room for that
        // extra row and for the camera's own walk.
        eye.Add(new Camera { OrthographicSize = Field.Y / 2 + Cell * 3 });
        eye.Add(new CircleWalker());

        Sprite[] ground = Sheet(), figures = Sheet(), monsters = Sheet();
        for (int i = 0; i < Sprites; i++)
        {
            var holder = new SceneObject { Position2D = new Vector2(i % SpritesInRow, i / SpritesInRow) * Cell };
            // Every tenth sprite moves, which makes 800 of 8,000. The movers draw from two sheets
            // at random, so different textures alternate within their sorted layer.
            bool moves = i % (Sprites / MovingSprites) == 0;
            var sheet = !moves ? ground : random.Next(2) == 0 ? figures : monsters;
            holder.Add(new SpriteRenderer
            {
                Sprite = sheet[random.Next(sheet.Length)],
                SortingLayer = moves ? SortingLayer.Default : SortingLayer.Background,
                FlipX = random.Next(2) == 0,
                Color = new Color(1, random.NextSingle(), 1),
            });
            if (moves)
                holder.Add(new CircleWalker());
        }

        for (int i = 0; i < Texts; i++)
        {
            var holder = new SceneObject { Position2D = Field * new Vector2(random.NextSingle(), random.NextSingle()) };
            holder.Add(new TextRenderer { Text = $"Rover 나그네 {i}", Size = 40, OutlineWidth = 3, SortingLayer = SortingLayer.UI });
            if (i < ChangingTexts)
                holder.Add(new Counting());
        }
    }

    static Sprite[] Sheet()
    {
        // Each call makes a texture of its own, so the three sheets stay distinct to the renderer
        // although their pixels are alike.
        var texture = new Texture(Cell * CellsInRow, Cell);
        Array.Fill(texture.Pixels, Color.Gray.Packed);
        return [.. Enumerable.Range(0, CellsInRow).Select(i => new Sprite(texture, new Rect(i * Cell, 0, Cell, Cell), default))];
    }

    /// <summary>Walks in a circle, sorted by its height as units are.</summary>
    sealed class CircleWalker : Component
    {
        protected override void OnFrame()
        {
            var (sin, cos) = MathF.SinCos((float)Time.Now + Object.Id);
            // At one cell a second and one radian a second the circle's radius is one cell, so
            // nothing strays more than two cells from its start. The ID shifts the phase between
            // objects.
            Object.Position2D += new Vector2(cos, sin) * Cell * Time.Delta;
            // The camera walks too and has no sprite, hence the check for null.
            Get<SpriteRenderer>()?.SortingOrder = -(int)Object.Position2D.Y;
        }
    }

    sealed class Counting : Component
    {
        protected override void OnFrame()
        {
            // The text is written on the stack, since a new string in each frame would break the
            // limit of no garbage. Two numbers of ten digits would take 26 of the 32 characters.
            Span<char> text = stackalloc char[32];
            text.TryWrite($"HP {(Time.FrameCount + Object.Id) % FrameTimes.WarmUp} / {FrameTimes.WarmUp}", out int length);
            Get<TextRenderer>()!.Block.SetText(text[..length]);
        }
    }
}
