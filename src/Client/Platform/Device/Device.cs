using System.Globalization;

namespace Orvane;

/// <summary>What the platform is told about this machine.</summary>
public static class Device
{
    const string IdentifierKey = "DEVICE_ID";
    const string HomeCountry = "KR";

    /// <summary>Two letters, from the user's regional settings.</summary>
    public static string Country =>
        CultureInfo.CurrentCulture.Name.Split('-') is [_, .., { Length: 2 } region] ? region.ToUpperInvariant() : HomeCountry;

    /// <summary>Drawn by lot at first use, so that it tells nothing about the hardware.</summary>
    public static string UniqueIdentifier
    {
        get
        {
            if (!Preferences.Current.Has(IdentifierKey))
                Preferences.Current.Set(IdentifierKey, Guid.NewGuid().ToString("N"));
            return Preferences.Current.GetText(IdentifierKey);
        }
    }
}
