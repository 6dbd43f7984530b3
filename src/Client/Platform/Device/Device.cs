using System.Globalization;
using System.Net.NetworkInformation;

namespace Orvane;

/// <summary>What the platform is told about this machine.</summary>
public static class Device
{
    const string IdentifierKey = "DEVICE_ID";
    const string HomeCountry = "KR";

    /// <summary>Two letters, from the user's regional settings.</summary>
    public static string Country =>
        CultureInfo.CurrentCulture.Name.Split('-') is [_, .., { Length: 2 } region] ? region.ToUpperInvariant() : HomeCountry;

    /// <summary>By cable or Wi-Fi, as against mobile data or no network.</summary>
    public static bool IsOnLocalNetwork => NetworkInterface.GetAllNetworkInterfaces().Any(static adapter => adapter is
    {
        OperationalStatus: OperationalStatus.Up,
        NetworkInterfaceType: NetworkInterfaceType.Ethernet or NetworkInterfaceType.Wireless80211,
    });

    /// <summary>Random, chosen at first use, so that it tells nothing about the hardware.</summary>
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
