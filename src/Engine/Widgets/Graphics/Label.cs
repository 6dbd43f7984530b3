namespace Orvane.Engine;

/// <summary>Words. It is as large as its text unless it is given a size, and wraps when its room is short.</summary>
public class Label : Graphic, IContent
{
    /// <summary>How narrow a crowded row may make a text.</summary>
    internal const float MinWidth = 32;

    string? reportedProblem;

    public Label()
    {
        Block = new TextBlock { Rich = true, Wrap = true, Anchor = TextAnchor.MiddleLeft, Overflow = TextOverflow.Ellipsis };
        Style = TextStyle.Body;
        Block.MinSize = TextStyle.Parse("small").Size;
    }

    /// <summary>
    /// For what is not offered here: shadows, typing out, counting lines. Set nothing there that changes the size.
    /// </summary>
    public TextBlock Block { get; }

    public string Text
    {
        get => Block.Text;
        set
        {
            if (value?.Length > Limit)
            {
                SetText(value);
                return;
            }
            if (!Block.Chars.SequenceEqual(value))
                Remeasure();
            Block.Text = value ?? "";
        }
    }

    /// <summary>
    /// The most characters that it takes, tags included; a longer text ends in an ellipsis. Set it low where texts come from
    /// outside and many labels show at once.
    /// </summary>
    public int Limit { get; set; } = 10_000;

    public TextStyle Style { get; set => Restyled(field = value).Apply(Block); }

    public float FontSize { get => Block.Size; set => Block.Size = Restyled(value); }

    public bool Bold
    {
        get => Block.Weight >= FontWeight.SemiBold;
        set => Block.Weight = Restyled(value) ? FontWeight.Bold : Style.Weight;
    }

    /// <summary>Whether tags are followed. Switch it off for what players wrote.</summary>
    public bool Rich { get => Block.Rich; set => Block.Rich = Restyled(value); }

    public bool Wrap { get => Block.Wrap; set => Block.Wrap = Restyled(value); }

    /// <summary>The most lines to show; 0 for any number.</summary>
    public int Lines { get => Block.MaxLines; set => Block.MaxLines = Restyled(value); }

    /// <summary>Where the text stands when the label is larger.</summary>
    public Spot Align { get => Block.Anchor.Spot; set => Block.Anchor = value.Anchor; }

    public TextOverflow Overflow { get => Block.Overflow; set => Block.Overflow = value; }

    /// <summary>Says that a text that does not fit is no fault here, as with a player's name in a narrow row.</summary>
    public bool MayCut { get; set; }

    /// <summary>The size of the text when nothing hems it in.</summary>
    public Vector2 PreferredSize => Block.Measure();

    public bool IsCut
    {
        get
        {
            Block.Box = Inner.Size;
            return !Block.Chars.IsEmpty && Block.IsCut;
        }
    }

    /// <summary>Changes the text without making a string.</summary>
    public void SetText(ReadOnlySpan<char> text)
    {
        if (text.Length > Limit)
            text = string.Concat(text[..(Limit > 0 && char.IsHighSurrogate(text[Limit - 1]) ? Limit - 1 : Limit)], "…");
        if (!Block.Chars.SequenceEqual(text))
            Restyled(Block).SetText(text);
    }

    public Extent MeasureWidth()
    {
        float width = MathF.Ceiling(Block.Measure().X);
        return new Extent(Math.Min(width, MinWidth), width);
    }

    public Extent MeasureHeight(float width) => MathF.Ceiling(Block.Measure(width).Y);

    protected internal override void Draw(Painter painter, in Ambience ambience)
    {
        // A label that nobody gave a size is a point that its text stands around.
        var inner = Inner;
        if (Rect.Size == default)
            inner = new Rect(-PreferredSize * Align.Point, PreferredSize);
        Block.Draw(painter, inner, ColorIn(ambience));
        ReportBrokenTag();
    }

    // The text itself stays out of the log: it may be somebody's message.
    void ReportBrokenTag()
    {
        if (Block.Problem is not { } problem || problem == reportedProblem)
            return;
        Log.Once(LogLevel.Warning, $"{Object.SourceLocation()}: a text has a broken tag: {problem}");
        reportedProblem = problem;
    }

    T Restyled<T>(T value)
    {
        Remeasure();
        return value;
    }
}
