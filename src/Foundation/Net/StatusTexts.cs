using System.Globalization;

namespace Orvane;

/// <summary>Gives <see cref="StatusCode"/> its texts, which only the client has.</summary>
public static class StatusTexts
{
    static string KeyOf(int code) => code.ToString(CultureInfo.InvariantCulture);

    extension(StatusCode)
    {
        /// <summary>
        /// The localised text kept under the code's number, or the number when there is none. Where that text has a blank to
        /// fill, its twin without one is given.
        /// </summary>
        public static string L(int x) => $"{KeyOf(x)}_Plain".LRaw() ?? KeyOf(x).L();

        /// <summary>The text with its blank filled, as with the level that a map asks for.</summary>
        public static string L(int x, object detail) => KeyOf(x).L(detail);
    }
}
