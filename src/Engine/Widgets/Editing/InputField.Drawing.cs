/*
 * Lays out and draws the field's text. Show puts the text and the syllable being composed into
 * block; Sheet then places block's box against View and limits scroll, and the caret, pointer
 * indexes and drawing all start from it. While the field has focus, OnLateFrame moves scroll after
 * the caret and reports the caret's place to the window. Indexes in block and Text agree up to the
 * caret; beyond it they differ by the syllable's length.
 */
namespace Orvane.Engine;

// What the field shows: the text under a window that follows the caret, the selection, the syllable being composed.
public partial class InputField : IContent
{
    const char Dot = '•';
    const float CaretWidth = 2, BlinkSeconds = 0.55f, IconSide = 18, IconRoom = 26, UsualWidth = 180;

    static readonly Ink CaretInk = "focus", SelectionInk = "focus 30%", ComposingInk = "accent-soft";

    readonly TextBlock block = new() { Anchor = TextAnchor.MiddleLeft, Size = TextStyle.Body.Size };
    readonly TextBlock hint =
        new() { Anchor = TextAnchor.MiddleLeft, Size = TextStyle.Body.Size, Overflow = TextOverflow.Ellipsis };
    readonly List<Rect> marked = [];
    Vector2 scroll;
    double editedAt;
    Rect? toldCaret;

    /// <summary>Stands before the text.</summary>
    public Symbol? Icon { get; set; }

    /// <summary>Unless it is set, the text takes the ink of its surroundings.</summary>
    public Ink TextInk { get; set; }

    public Ink HintInk { get; set; } = "quiet";

    public Spot Align { get => block.Anchor.Spot; set => block.Anchor = hint.Anchor = value.Anchor; }

    /// <summary>What the player sees: dots for a password, and the syllable being composed.</summary>
    public string Shown => block.Text;

    /// <summary>Where the player writes, in pixels of the window.</summary>
    public Rect CaretInWindow => CaretRect.Transform(Object.LocalToWorld);

    /// <summary>Where the text may show.</summary>
    Rect View => new Edges(0, 0, 0, Icon == null ? 0 : IconRoom).Inside(Inner);

    /// <summary>The text's box: the view, or more where the text is longer, moved by the scroll.</summary>
    Rect Sheet
    {
        // Reading this also sets block's box and clamps scroll, so it comes before block is asked
        // for places. With several lines the text wraps at the view's width and only the height
        // grows; with one, only the width. At scroll 0 the tops meet; a text 100 high in a view of
        // 60 can scroll by 40, until the bottoms meet.
        get
        {
            var view = View;
            var size = Lines > 1
                ? new Vector2(view.Width, Math.Max(view.Height, block.Measure(view.Width).Y))
                : new Vector2(Math.Max(view.Width, block.Measure().X), view.Height);
            block.Box = size;
            scroll = Vector2.Clamp(scroll, Vector2.Zero, size - view.Size);
            return new Rect(view.X - scroll.X, view.Top + scroll.Y - size.Y, size.X, size.Y);
        }
    }

    Rect CaretRect
    {
        get
        {
            var origin = Sheet.Min;
            return block.CaretAt(Caret + composing.Length).Move(origin);
        }
    }

    public Extent MeasureWidth() => new(Label.MinWidth, UsualWidth);

    public Extent MeasureHeight(float width) => MathF.Ceiling(Lines * block.Size * block.LineHeight);

    protected override void OnCreated() => Object.Add(new Face(this));

    protected override void OnLateFrame()
    {
        if (!HasFocus)
            return;
        var view = View;
        var caret = CaretRect;
        // Scrolls just as far as the caret sticks out: in a view from 0 to 100, a caret at 130
        // adds 30 and one at -10 takes 10 away. The next read of Sheet clamps the sum.
        scroll += new Vector2(
            Math.Max(caret.X - view.Right, 0) - Math.Max(view.X - caret.X, 0),
            Math.Max(view.Y - caret.Y, 0) - Math.Max(caret.Top - view.Top, 0));

        var inWindow = CaretInWindow;
        if (inWindow != toldCaret)
            Object.Stage.Window.StartTextInput(inWindow);
        toldCaret = inWindow;
    }

    protected void Show()
    {
        string text = Text.Insert(Caret, composing);
        // One dot for each char keeps the indexes in block equal to those in the text.
        block.Text = Content == InputContent.Password ? new string(Dot, text.Length) : text;
    }

    int IndexAt(Vector2 point)
    {
        var origin = Sheet.Min;
        int index = Math.Min(block.IndexAt(point - origin), Text.Length);
        // A place between the two halves of a surrogate pair moves back to before the pair, so
        // that the caret does not split it.
        return index < Text.Length && char.IsLowSurrogate(Text[index]) ? index - 1 : index;
    }

    void Draw(Painter painter, in Ambience ambience)
    {
        var sheet = Sheet;
        var tone = ambience.Tone;
        if (Icon != null)
            painter.Draw(Icon.Shape,
                Engine.Rect.Around(new Vector2(Inner.X + IconSide / 2, Inner.Center.Y), new Vector2(IconSide)), HintInk.In(tone));

        painter.PushClip(View.Grow(new Vector2(CaretWidth)));
        if (block.Chars.IsEmpty)
            hint.Draw(painter, View, HintInk.In(tone));
        if (HasFocus)
            DrawMarks(painter, sheet.Min, ambience);
        block.Draw(painter, sheet, TextInk.In(tone, ambience.Ink));
        // Counted from editedAt, the caret shows for 0.55 seconds, then hides for as long: at 0.6
        // seconds the quotient is 1, which is odd.
        if (HasFocus && editor.Start == editor.End && (int)((Time.Unscaled - editedAt) / BlinkSeconds) % 2 == 0)
            painter.Fill(CaretRect.Grow(new Vector2(CaretWidth / 2, -1)), CaretInk.In(tone));
        painter.PopClip();
    }

    void DrawMarks(Painter painter, Vector2 origin, in Ambience ambience)
    {
        bool isComposing = composing != "";
        // With nothing selected this range is just the syllable, which stands in block from the
        // caret on.
        block.SelectionRects(editor.Start, editor.End + composing.Length, marked);
        foreach (var part in marked)
        {
            painter.Fill(part.Move(origin), (isComposing ? ComposingInk : SelectionInk).In(ambience.Tone));
            if (isComposing)
                painter.Fill(part.Move(origin) with { Height = CaretWidth }, ambience.Ink);
        }
    }

    sealed class Face(InputField owner) : Graphic
    {
        protected internal override void Draw(Painter painter, in Ambience ambience) => owner.Draw(painter, ambience);
    }
}
