/*
 * Reports the platform constant and keeps doubles in Preferences as text, so both conversions must
 * stay a matching pair.
 */
namespace Orvane;

// What the device is and remembers.
public static partial class Utility
{
    public static string GetOS() => Constants.DEVICE_OS;

    public static void SetDouble(string key, double value) => Preferences.Current.Set(key, DoubleToString(value));

    /// <summary>
    /// The default covers a missing key only; text that is present gets parsed.
    /// </summary>
    public static double GetDouble(string key, double defaultValue = 0) =>
        Preferences.Current.Has(key) ? StringToDouble(Preferences.Current.GetText(key)) : defaultValue;
}
