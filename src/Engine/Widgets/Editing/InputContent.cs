using System.Text;

namespace Orvane.Engine;

/// <summary>Says whether a letter may go into a text at a place.</summary>
public delegate bool InputFilter(string text, int index, Rune letter);

/// <summary>What an input field takes.</summary>
public enum InputContent
{
    Text,

    /// <summary>Digits alone, without a sign.</summary>
    Digits,
    Integer,
    Decimal,

    /// <summary>Latin letters and digits.</summary>
    Alphanumeric,

    /// <summary>Words of letters, each with a capital, and at most one apostrophe.</summary>
    Name,
    Email,

    /// <summary>Any text, shown as dots and never copied.</summary>
    Password,
}

static class InputContents
{
    public static bool Accepts(this InputContent content, string text, int index, Rune letter)
    {
        char ascii = letter.IsAscii ? (char)letter.Value : '\0';
        bool isBeforeSign = index == 0 && text.StartsWith('-');
        bool fitsInteger = !isBeforeSign && (char.IsAsciiDigit(ascii) || (ascii == '-' && index == 0));
        return content switch
        {
            InputContent.Digits => char.IsAsciiDigit(ascii),
            InputContent.Integer => fitsInteger,
            InputContent.Decimal => fitsInteger || (ascii == '.' && !isBeforeSign && !text.Contains('.')),
            InputContent.Alphanumeric => char.IsAsciiLetterOrDigit(ascii),
            InputContent.Name => Rune.IsLetter(letter)
                || (PartsNames(text, ascii) && !IsGap(text, index - 1) && !IsGap(text, index)),
            InputContent.Email =>
                char.IsAsciiLetterOrDigit(ascii) || "._-+".Contains(ascii) || (ascii == '@' && !text.Contains('@')),
            _ => true,
        };
    }

    /// <summary>The letter in the case that it takes at that place.</summary>
    public static Rune Adapt(this InputContent content, string text, int index, Rune letter) =>
        content != InputContent.Name ? letter
        : index == 0 || text[index - 1] == ' ' ? Rune.ToUpperInvariant(letter)
        : text[index - 1] == '\'' ? letter
        : Rune.ToLowerInvariant(letter);

    /// <summary>Any number of spaces, and one apostrophe.</summary>
    static bool PartsNames(string text, char ascii) => ascii == ' ' || (ascii == '\'' && !text.Contains('\''));

    static bool IsGap(string text, int index) => index < 0 || (index < text.Length && text[index] is ' ' or '\'');
}
