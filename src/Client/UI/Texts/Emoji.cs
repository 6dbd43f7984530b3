/*
 * Builds one regular expression from constants, which are joined at compile time because an
 * attribute takes nothing else. The character sets feed Character, which feeds Element, and
 * Pattern accepts a keycap, a flag or a chain of elements. .NET matches 16-bit units, so
 * characters beyond U+FFFF are spelled as surrogate pairs.
 */
using System.Text.RegularExpressions;

namespace Orvane;

/// <summary>Recognises the emoji of Unicode 12.1, each with its skin tone, variation selector, tags and joined parts.</summary>
static partial class Emoji
{
    // The characters with the Emoji property, in 16-bit units: those of one unit, then by their high surrogate.
    const string Basic =
        @"\u00A9\u00AE\u203C\u2049\u2122\u2139\u2194-\u2199\u21A9-\u21AA\u231A-\u231B\u2328\u23CF\u23E9-\u23F3" +
        @"\u23F8-\u23FA\u24C2\u25AA-\u25AB\u25B6\u25C0\u25FB-\u25FE\u2600-\u2604\u260E\u2611\u2614-\u2615\u2618\u261D" +
        @"\u2620\u2622-\u2623\u2626\u262A\u262E-\u262F\u2638-\u263A\u2640\u2642\u2648-\u2653\u265F-\u2660\u2663" +
        @"\u2665-\u2666\u2668\u267B\u267E-\u267F\u2692-\u2697\u2699\u269B-\u269C\u26A0-\u26A1\u26AA-\u26AB\u26B0-\u26B1" +
        @"\u26BD-\u26BE\u26C4-\u26C5\u26C8\u26CE-\u26CF\u26D1\u26D3-\u26D4\u26E9-\u26EA\u26F0-\u26F5\u26F7-\u26FA\u26FD" +
        @"\u2702\u2705\u2708-\u270D\u270F\u2712\u2714\u2716\u271D\u2721\u2728\u2733-\u2734\u2744\u2747\u274C\u274E" +
        @"\u2753-\u2755\u2757\u2763-\u2764\u2795-\u2797\u27A1\u27B0\u27BF\u2934-\u2935\u2B05-\u2B07\u2B1B-\u2B1C\u2B50" +
        @"\u2B55\u3030\u303D\u3297\u3299";

    /// <summary>
    /// The last range takes in the skin tones, so a tone on its own matches too. DDE6 to DDFF are
    /// absent and match only in twos, through Flag.
    /// </summary>
    const string AfterD83C =
        @"\uDC04\uDCCF\uDD70-\uDD71\uDD7E-\uDD7F\uDD8E\uDD91-\uDD9A\uDE01-\uDE02\uDE1A\uDE2F\uDE32-\uDE3A\uDE50-\uDE51" +
        @"\uDF00-\uDF21\uDF24-\uDF93\uDF96-\uDF97\uDF99-\uDF9B\uDF9E-\uDFF0\uDFF3-\uDFF5\uDFF7-\uDFFF";

    const string AfterD83D =
        @"\uDC00-\uDCFD\uDCFF-\uDD3D\uDD49-\uDD4E\uDD50-\uDD67\uDD6F-\uDD70\uDD73-\uDD7A\uDD87\uDD8A-\uDD8D\uDD90" +
        @"\uDD95-\uDD96\uDDA4-\uDDA5\uDDA8\uDDB1-\uDDB2\uDDBC\uDDC2-\uDDC4\uDDD1-\uDDD3\uDDDC-\uDDDE\uDDE1\uDDE3\uDDE8" +
        @"\uDDEF\uDDF3\uDDFA-\uDE4F\uDE80-\uDEC5\uDECB-\uDED2\uDED5\uDEE0-\uDEE5\uDEE9\uDEEB-\uDEEC\uDEF0\uDEF3-\uDEFA" +
        @"\uDFE0-\uDFEB";

    const string AfterD83E =
        @"\uDD0D-\uDD3A\uDD3C-\uDD45\uDD47-\uDD71\uDD73-\uDD76\uDD7A-\uDDA2\uDDA5-\uDDAA\uDDAE-\uDDCA\uDDCD-\uDDFF" +
        @"\uDE70-\uDE73\uDE78-\uDE7A\uDE80-\uDE82\uDE90-\uDE95";

    /// <summary>
    /// A class matches a single unit, hence one alternative for each high surrogate: U+1F600 is
    /// D83D DE00 and is found through AfterD83D.
    /// </summary>
    const string Character = $@"(?:[{Basic}]|\uD83C[{AfterD83C}]|\uD83D[{AfterD83D}]|\uD83E[{AfterD83E}])";
    const string SkinTone = @"\uD83C[\uDFFB-\uDFFF]";
    /// <summary>
    /// Tags without the closing DC7F stay outside the match.
    /// </summary>
    const string Tags = @"(?:\uDB40[\uDC20-\uDC7E])+\uDB40\uDC7F";
    const string Element = $@"{Character}(?:{SkinTone}|{Tags})?\uFE0F?";
    /// <summary>
    /// U+20E3 is required, so plain digits do not match.
    /// </summary>
    const string Keycap = @"[0-9#*]\uFE0F?\u20E3";
    const string Flag = @"(?:\uD83C[\uDDE6-\uDDFF]){2}";

    /// <summary>
    /// A joiner counts only with an element after it, so a trailing U+200D is left out.
    /// </summary>
    [GeneratedRegex($@"{Keycap}|{Flag}|{Element}(?:\u200D{Element})*")]
    public static partial Regex Pattern();
}
