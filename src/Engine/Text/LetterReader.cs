/*
 * Walks a text once from left to right, at each step either skipping a tag or adding one letter,
 * and keeps the look in force in two counters and two stacks. Each thread reuses one reader, so
 * ReadAll must reset all of its state first. The kinds are tracked apart, so tags of different
 * kinds may close in any order.
 */
using System.Text;

namespace Orvane.Engine;

/// <summary>Turns a text into letters, following its tags. A broken tag spoils nothing but itself.</summary>
sealed class LetterReader
{
    /// <summary>
    /// It has no initializer, which would run for one thread only; Read fills it on each thread.
    /// </summary>
    [ThreadStatic] static LetterReader? ofThread;

    readonly Stack<Color?> colors = [];
    readonly Stack<float> sizes = [];
    int bold;
    int italic;
    string? problem;

    /// <returns>What is wrong with the first broken tag, if there is one.</returns>
    public static string? Read(TextBlock block, List<Letter> letters) =>
        (ofThread ??= new LetterReader()).ReadAll(block, letters);

    string? ReadAll(TextBlock block, List<Letter> letters)
    {
        letters.Clear();
        colors.Clear();
        sizes.Clear();
        bold = 0;
        italic = 0;
        problem = null;

        var text = block.Chars;
        letters.EnsureCapacity(TextBlock.RoomFor(text.Length));
        for (int at = 0, length; at < text.Length; at += length)
        {
            if (block.Rich && RichTag.TryRead(text[at..], out var tag))
            {
                length = tag.Length;
                // A broken tag is skipped all the same, and only the first problem is kept.
                if (!(tag.Closes ? Close(tag.Kind) : Open(tag, block.Size)))
                    problem ??= $"{text.Slice(at, length)} {(tag.Closes ? "closes nothing" : "has a value that cannot be read")}";
                continue;
            }

            // A surrogate pair gives a length of 2. A lone surrogate becomes the replacement
            // character with a length of 1, so the loop still moves on.
            Rune.DecodeFromUtf16(text[at..], out var character, out length);
            var face = Fonts.Face(bold > 0 ? FontWeight.Bold : block.Weight, italic > 0 || block.Italic);
            letters.Add(new Letter(character, at, face, face.Find(character), SizeOr(block.Size), CurrentColor));
        }

        return problem ?? (bold + italic + colors.Count + sizes.Count > 0 ? "a tag is never closed" : null);
    }

    Color? CurrentColor => colors.TryPeek(out var color) ? color : null;

    float SizeOr(float plainSize) => sizes.TryPeek(out float size) ? size : plainSize;

    bool Open(RichTag tag, float plainSize)
    {
        bool understood = true;
        switch (tag.Kind)
        {
            case RichTagKind.Bold:
                bold++;
                break;
            case RichTagKind.Italic:
                italic++;
                break;
            case RichTagKind.Color:
                understood = tag.TryGetColor(out var color);
                // An unreadable colour repeats the current one, so that its closing tag pops this
                // entry and not that of an outer tag.
                colors.Push(understood ? color : CurrentColor);
                break;
            case RichTagKind.Size:
                understood = tag.TryGetSize(out float size);
                sizes.Push(understood ? size : SizeOr(plainSize));
                break;
        }

        return understood;
    }

    static bool TryLeave(ref int depth)
    {
        if (depth == 0)
            return false;
        depth--;
        return true;
    }

    bool Close(RichTagKind kind) => kind switch
    {
        RichTagKind.Bold => TryLeave(ref bold),
        RichTagKind.Italic => TryLeave(ref italic),
        RichTagKind.Color => colors.TryPop(out _),
        _ => sizes.TryPop(out _),
    };
}
