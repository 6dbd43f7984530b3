namespace Orvane;

/// <summary>
/// All pictures of a run side by side in small, with their names, to see at a glance whether they look like one game.
/// </summary>
sealed class ContactSheet
{
    const int ThumbHeight = 240, Gap = 12, CaptionHeight = 26, MinWidth = 1800;

    readonly List<(string Name, Texture Thumb)> entries = [];

    public void Add(string name, Texture picture) => entries.Add((name, Shrink(picture)));

    public Texture Compose(IRenderer renderer)
    {
        // A sheet of hundreds grows in both directions, to stay within what a graphics card can hold.
        int width = Math.Max(
            MinWidth, (int)Math.Sqrt(entries.Sum(entry => entry.Thumb.Width + Gap) * (ThumbHeight + CaptionHeight + Gap)));
        var window = new HeadlessWindow();
        using var stage = new Stage(window);
        var canvas = Canvas.Create();
        var sheet = Template.Of("""<Box skin="dark" flow="wrap" at="top-left" />""").Create<Box>(canvas.Object);
        sheet.Width = width;
        sheet.Gap = Gap;
        sheet.Padding = Gap;
        foreach (var subject in entries.GroupBy(entry => entry.Name))
        {
            var card = Template.Of("""<Column gap="4"><Row gap="4" /><Label look="small" wrap="false" /></Column>""")
                .Create(sheet.Object);
            card.GetInChildren<Label>()!.Text = subject.Key;
            foreach (var (_, thumb) in subject)
                new SceneObject(parent: card.Children[0]).Add(new RawImage { Texture = thumb }).Rect.Size = thumb.Size;
        }

        stage.Step();
        window.Size = sheet.Rect.Size;
        stage.Step();
        sheet.Object.LocalScale = new Vector2(1 / canvas.PixelsPerPoint);
        return renderer.Capture(stage);
    }

    /// <summary>Each pixel is the mean of those that it stands for, so that thin lines and words stay visible.</summary>
    static Texture Shrink(Texture picture)
    {
        var thumb = new Texture(Math.Max(picture.Width * ThumbHeight / picture.Height, 1), ThumbHeight);
        var sums = new (Vector4 Color, int Count)[thumb.Pixels.Length];
        for (int y = 0; y < picture.Height; y++)
        {
            for (int x = 0; x < picture.Width; x++)
            {
                ref var sum = ref sums[y * thumb.Height / picture.Height * thumb.Width + x * thumb.Width / picture.Width];
                sum = (sum.Color + picture[x, y].ToVector(), sum.Count + 1);
            }
        }

        for (int i = 0; i < sums.Length; i++)
            thumb.Pixels[i] = Color.FromVector(sums[i].Color / Math.Max(sums[i].Count, 1)).Packed;
        return thumb;
    }
}
