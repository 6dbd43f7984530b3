namespace Orvane;

/// <summary>The addresses of this installation, and the switches of development mode.</summary>
public static class Config
{
    /// <summary>
    /// Lies beside the program and may name a "WebURL", "UpdateURL", "ReviewURL", "RankingURL", "EventHost" and "WireKey".
    /// </summary>
    public const string AddressFile = "Addresses.xml";

    public const string ServerGroupsPath = "api/server_groups";
    public const string ServerGroupPath = "api/server_group";
    public const string IssueLoginTicketPath = "api/issue_login_ticket";
    public const string WaitLoginTicketPath = "api/wait_login_ticket";
    public const string UploadClanImagePath = "upload_clan_image.php";
    public const string EventScoresPath = "api/vexel/events";

    /// <summary>
    /// The base address of the lobby, ending in "/". Empty when none is given, and the practice server stands in.
    /// </summary>
    public static string webURL = "";

    /// <summary>Where newer packs are offered, ending in "/"; empty for nowhere.</summary>
    public static string updateURL = "";

    /// <summary>The document that says which version is under review; empty for none.</summary>
    public static string reviewURL = "";

    /// <summary>The site of the rankings, ending in "/"; empty for none.</summary>
    public static string rankingURL = "";

    /// <summary>Where the publisher scores what a player does in its other games; empty for nowhere.</summary>
    public static string eventScoresURL = "";

    public static string? fixHost = "", fixChatHost = "", startMap, snsID;
    public static string defaultLanguage = SystemLanguage.Current;
    public static bool autoConnect, reviewServer, ignoreMapLimitDay;

    /// <summary>Loose files are read instead of packs, and nothing is patched.</summary>
    public static bool ignoreAssetBundle;

    static bool isInitialized;

    /// <summary>The program was started with <c>--dev</c>. The start sets it before <see cref="Init"/>.</summary>
    public static bool IsDevelopment { get; set; }

    /// <summary>The account that was logged in last, or the one that development mode is set to.</summary>
    public static string AccountID =>
        IsDevelopment && snsID is { Length: > 0 } configured ? configured : Preferences.Current.GetText(Constants.Key.SNS_ID);

    /// <summary>The page that has newer builds; empty for none.</summary>
    public static string MarketURL => "AppURL".LRaw() ?? "";

    /// <summary>Reads the settings, the first time only.</summary>
    public static void Init()
    {
        if (isInitialized)
            return;

        isInitialized = true;
        string addresses = Path.Combine(AppContext.BaseDirectory, AddressFile);
        Initialize(File.Exists(addresses) ? File.ReadAllText(addresses) : null, BuiltIn.Load<string>("Debug"));
    }

    /// <summary>Reading a document stops at its first fault, which is logged; what was read until then stays.</summary>
    public static void Initialize(string? addresses, string? debug)
    {
        ignoreAssetBundle = IsDevelopment;
        Read(addresses, AddressFile, root =>
        {
            webURL = BaseAddress(root, "WebURL") ?? webURL;
            updateURL = BaseAddress(root, "UpdateURL") ?? updateURL;
            reviewURL = Address(root, "ReviewURL") ?? reviewURL;
            rankingURL = Address(root, "RankingURL") ?? rankingURL;
            if (root.GetChildText("EventHost")?.Trim() is { Length: > 0 } host)
                eventScoresURL = EventScoresAddress(root, host);
            Client.KEY = (byte)root.GetChildInt("WireKey", Client.KEY);
        });
        Read(IsDevelopment ? debug : null, "Debug", root =>
        {
            fixHost = root.GetChildText("FixHost");
            fixChatHost = root.GetChildText("FixChatHost");
            startMap = root.GetChildText("StartMap");
            snsID = root.GetChildText("SNSID");
            defaultLanguage = root.GetChildText("Language", defaultLanguage);
            autoConnect = root.GetChildBoolean("AutoConnect");
            ignoreAssetBundle = root.GetChildBoolean("IgnoreAssetBundle", ignoreAssetBundle);
        });
    }

    /// <summary>Takes a lobby that the player names in the place of the configured one.</summary>
    public static bool TryUseLobby(string? address)
    {
        if (IsWebAddress(address))
            webURL = WithSlash(address!);
        return IsWebAddress(address);
    }

    /// <summary>Turns to the review lobby if the review document names this very version and an address no less safe.</summary>
    public static void ApplyReview(string? version, string? lobby)
    {
        if (version == CurrentBundleVersion.version && IsWebAddress(lobby) && (IsConfidential(lobby) || !IsConfidential(webURL)))
        {
            webURL = WithSlash(lobby!);
            reviewServer = true;
        }
    }

    /// <summary>What is sent there cannot be read on the way: it is encrypted, or never leaves this machine.</summary>
    public static bool IsConfidential(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && (uri.Scheme == "https" || uri is { Scheme: "http", IsLoopback: true });

    public static string DebugLogPath(string snsId, long playerId, string message) => FormattableString.Invariant(
        $"api/debug/sns_id/{Uri.EscapeDataString(snsId)}/playerId/{playerId}/message/{Uri.EscapeDataString(message)}");

    static string EventScoresAddress(TXMLElement root, string host) => Uri.CheckHostName(host) != UriHostNameType.Unknown
        ? $"https://{host}:9090/{EventScoresPath}"
        : throw root.Error("EventHost", $"\"{host}\" is not the name of a host");

    static void Read(string? document, string file, Action<TXMLElement> take)
    {
        try
        {
            if (document != null && XmlTable.ReadDocument(document, file) is { } root)
                take(root);
        }
        catch (DataException error)
        {
            Log.Error(error.Message);
        }
    }

    static string? BaseAddress(TXMLElement root, string key) => Address(root, key) is { } address ? WithSlash(address) : null;

    /// <summary>An address written without a scheme is https.</summary>
    static string? Address(TXMLElement root, string key)
    {
        if (root.GetChildText(key)?.Trim() is not { Length: > 0 } written)
            return null;

        string address = written.Contains("://") ? written : "https://" + written;
        return IsWebAddress(address) ? address : throw root.Error(key, $"\"{written}\" is not a web address");
    }

    public static bool IsWebAddress(string? text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && address.Scheme is "http" or "https";

    static string WithSlash(string address) => address.EndsWith('/') ? address : address + "/";
}
