/*
 * Builds the manager on the first Get, and its constructor does the start-up: push receiver,
 * Korean locale, then entering the platform. That already uses Kivo.Instance, so another service
 * has to be set with Kivo.Use before the first Get.
 */
namespace Orvane;

/// <summary>The game's one way to the publisher's platform. It enters the platform when it is first asked for.</summary>
public sealed partial class PlatformManager
{
    string? _locale;

    PlatformManager()
    {
        Init();
        Service.PushInit(OnRecvNotification, KIVO_PUSH_SENDER_ID);
        Service.SetLocale(VPLocale.KO_KR);
        EnterKivo();
        Offerwall.Instance.SetUserConsent("0");
    }

    static Kivo Service => Kivo.Instance;

    public static PlatformManager Get() => Stage.Local(static () => new PlatformManager());

    public static void Init() => LowMemoryHandler.Init();

    public static bool IsApplicationQuit() => !Stage.IsRunning;

    public string GetCountry() => IsLoginKivo() ? Service.GetCountryLetterCode() : Device.Country;

    public string GetLocale() => _locale ??= Service.GetLocale().ToString();

    public void SetLocale(string name)
    {
        // Kept even when it does not parse: GetLocale then returns this name, while the service is
        // given ETC.
        _locale = name;
        Service.SetLocale(Enum.TryParse(name, out VPLocale locale) ? locale : VPLocale.ETC);
    }

    public string GetMarketURL() => Config.MarketURL;

    public static string GetMarketAcronym(string marketName) => marketName switch
    {
        "apple" => "aas",
        "one_store" => "one",
        "google" => "gps",
        _ => "",
    };
}
