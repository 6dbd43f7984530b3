using System.Globalization;

namespace Orvane;

/// <summary>Gives <see cref="StatusCode"/> its texts, which only the client has.</summary>
public static class StatusTexts
{
    extension(StatusCode)
    {
        /// <summary>The localised text kept under the code's number, or the number when there is none.</summary>
        public static string L(int x) => x.ToString(CultureInfo.InvariantCulture).L();
    }
}
