using System.Text;

namespace Orvane.Engine;

/// <summary>Helpers for texts that hold the tags <c>color</c>, <c>size</c>, <c>b</c> and <c>i</c>.</summary>
public static class RichText
{
    /// <summary>Takes no room and allows no line break; after a bracket it keeps what follows from being a tag.</summary>
    const string WordJoiner = "\u2060";

    /// <summary>The text without its tags. Brackets that are no tag stay.</summary>
    public static string Strip(string text)
    {
        if (!text.Contains('<'))
            return text;

        var plain = new StringBuilder(text.Length);
        int at = 0;
        while (at < text.Length)
        {
            if (RichTag.TryRead(text.AsSpan(at), out var tag))
                at += tag.Length;
            else
                plain.Append(text[at++]);
        }

        return plain.ToString();
    }

    /// <summary>Makes a text show letter for letter, tags included, when it is put into a rich text.</summary>
    public static string Escape(string text) => text.Replace("<", "<" + WordJoiner, StringComparison.Ordinal);
}
