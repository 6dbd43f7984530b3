namespace Orvane.Engine;

/// <summary>
/// A text that is measured, broken into lines, placed in a box and drawn. Keep one and change it: it works only when
/// something differs, makes no garbage, and needs no graphics until it is drawn. Places count from the box's lower left.
/// </summary>
public sealed partial class TextBlock
{
    char[] chars = [];
    int length;
    string? asString = "";
    Stale stale = Stale.Letters;

    /// <summary>The first step that has to be done again; all later ones follow from it.</summary>
    enum Stale
    {
        Nothing,
        Picture,
        Lines,
        Letters,
    }

    public string Text
    {
        get => asString ??= new string(Chars);
        set
        {
            SetText(value);
            asString = value;
        }
    }

    public ReadOnlySpan<char> Chars => chars.AsSpan(0, length);

    public float Size { get; set => Change(ref field, value, Stale.Letters); } = 15;

    public FontWeight Weight { get; set => Change(ref field, value, Stale.Letters); }

    public bool Italic { get; set => Change(ref field, value, Stale.Letters); }

    /// <summary>Whether tags are followed. Otherwise they show as they are written.</summary>
    public bool Rich { get; set => Change(ref field, value, Stale.Letters); }

    public bool Wrap { get; set => Change(ref field, value, Stale.Letters); }

    /// <summary>The height of a line, as a multiple of its largest letter's size.</summary>
    public float LineHeight { get; set => Change(ref field, value, Stale.Letters); } = 1.45f;

    /// <summary>0 for any number.</summary>
    public int MaxLines { get; set => Change(ref field, value, Stale.Letters); }

    public TextOverflow Overflow { get; set => Change(ref field, value, Stale.Lines); }

    /// <summary>The size at which <see cref="TextOverflow.Shrink"/> stops.</summary>
    public float MinSize { get; set => Change(ref field, value, Stale.Lines); } = 10;

    public TextAnchor Anchor { get; set => Change(ref field, value, Stale.Lines); }

    /// <summary>The room that the text has. Where it is infinite, the box is as large as the text.</summary>
    public Vector2 Box { get; set => Change(ref field, value, Stale.Lines); } = new(float.PositiveInfinity);

    public float OutlineWidth { get; set => Change(ref field, value, Stale.Picture); }

    public Color OutlineColor { get; set; } = Color.Black;

    /// <summary>Zero for no shadow.</summary>
    public Vector2 ShadowOffset { get; set; }

    public Color ShadowColor { get; set; } = Color.Black;

    /// <summary>How many characters are drawn, for a text that is typed out. The rest keep their places.</summary>
    public int ShownCharacters { get; set; } = int.MaxValue;

    /// <summary>The number of characters, tags not counted.</summary>
    public int CharacterCount => Read().letters.Count;

    /// <summary>What is wrong with the tags, or null.</summary>
    public string? Problem => Read().problem;

    /// <summary>Whether the text, shrunk as far as it may be, is more than its box and <see cref="MaxLines"/> hold.</summary>
    public bool IsCut => Arranged().isCut;

    /// <summary>The size of what is shown.</summary>
    public Vector2 Extent => Arranged().extent;

    public int LineCount => Arranged().lines.Count;

    /// <summary>The number of characters before the first one that is left out.</summary>
    public int FittingCharacters => Arranged().fitting;

    public void SetText(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(Chars))
            return;

        if (text.Length > chars.Length)
            chars = new char[RoomFor(text.Length)];
        text.CopyTo(chars);
        length = text.Length;
        asString = null;
        stale = Stale.Letters;
    }

    /// <summary>A text that changes, as a number does, soon finds room for itself and makes no more garbage.</summary>
    internal static int RoomFor(int length) => (int)BitOperations.RoundUpToPowerOf2((uint)length);

    void Change<T>(ref T setting, T value, Stale from)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;

        setting = value;
        stale = from > stale ? from : stale;
    }
}
