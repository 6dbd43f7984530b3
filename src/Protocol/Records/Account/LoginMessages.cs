/*
 * Carries the entry into the game: Login goes out with an account, a character slot and facts
 * about the device, and LoginResult comes back with the player, lists and settings that the client
 * starts from. That answer is a single message, so FrameReader hands it over only once its last
 * byte has arrived, and by default neither end of the framing accepts a body above 33,554,432
 * bytes. The records check nothing; whoever reads them must expect absent fields as nulls, zeros,
 * false or empty lists.
 */
namespace Orvane.Wire;

/// <summary>Enters the game with one character of an account.</summary>
[ProtoContract]
public sealed class Login : Extensible, IRequest<LoginResult>
{
    [ProtoMember(1), DefaultValue("")] public string sns_id { get; set; } = "";
    [ProtoMember(2), DefaultValue("")] public string sns_name { get; set; } = "";
    [ProtoMember(3)] public int client_version { get; set; }
    [ProtoMember(5), DefaultValue("")] public string device_os { get; set; } = "";
    [ProtoMember(6), DefaultValue("")] public string device_os_detail { get; set; } = "";
    [ProtoMember(7), DefaultValue("")] public string device_model { get; set; } = "";
    [ProtoMember(8), DefaultValue("")] public string market { get; set; } = "";
    [ProtoMember(9), DefaultValue("")] public string language { get; set; } = "";
    [ProtoMember(10), DefaultValue("")] public string country { get; set; } = "";
    /// <summary>
    /// Together with sns_id this selects the character. An absent slot reads as 0.
    /// </summary>
    [ProtoMember(12)] public int slot { get; set; }
    [ProtoMember(13), DefaultValue("")] public string vp_token { get; set; } = ""; // never log
    [ProtoMember(14), DefaultValue("")] public string vpa_code { get; set; } = ""; // never log
    [ProtoMember(15), DefaultValue("")] public string adid { get; set; } = "";
    [ProtoMember(16)] public int preferred_room_channel_id { get; set; }
    [ProtoMember(17), DefaultValue("")] public string ticket_id { get; set; } = "";
    [ProtoMember(18)] public long varkel_sn { get; set; }
    [ProtoMember(19), DefaultValue("")] public string varkel_user_master_key { get; set; } = "";
    [ProtoMember(20), DefaultValue("")] public string locale { get; set; } = "";
}

/// <summary>Answers a login with everything that the client starts from.</summary>
[ProtoContract]
public sealed class LoginResult : Extensible, IHasStatus
{
    [ProtoMember(1)] public int status { get; set; }
    [ProtoMember(3)] public TPlayer? player { get; set; }
    [ProtoMember(5)] public bool didSignup { get; set; }
    [ProtoMember(6), DefaultValue("")] public string snsID { get; set; } = "";
    [ProtoMember(7)] public List<string> macroTexts { get; } = [];
    [ProtoMember(10), DefaultValue("")] public string noticeText { get; set; } = "";
    [ProtoMember(11), DefaultValue("")] public string noticeButtonURL { get; set; } = "";
    [ProtoMember(12), DefaultValue("")] public string noticeButtonText { get; set; } = "";
    /// <summary>
    /// The lists are decoded together with the rest of the reply, so one malformed entry makes
    /// Packet.Get return null for the whole LoginResult.
    /// </summary>
    [ProtoMember(13)] public List<TEvent> events { get; } = [];
    [ProtoMember(14), DefaultValue("")] public string noticeImageURL { get; set; } = "";
    [ProtoMember(15)] public bool enableCoupon { get; set; }
    [ProtoMember(16)] public List<TQuest> quests { get; } = [];
    [ProtoMember(17)] public List<TAchievement> achievements { get; } = [];
    [ProtoMember(20)] public List<TCollection> collections { get; } = [];
    [ProtoMember(21)] public List<TCollectionReward> collectionRewards { get; } = [];
    [ProtoMember(23)] public List<TSwitch> switches { get; } = [];
    [ProtoMember(24)] public TServer? server { get; set; }
    [ProtoMember(25)] public int mailCount { get; set; }
    /// <summary>
    /// Null when the field is absent, which is not the same as options that are present with every
    /// switch off.
    /// </summary>
    [ProtoMember(26)] public TLoginOptions? options { get; set; }
    [ProtoMember(28)] public bool badgeFriends { get; set; }
    [ProtoMember(29), DefaultValue("")] public string chatServerHost { get; set; } = ""; // host:port
    [ProtoMember(30)] public List<THotTime> hottimes { get; } = [];
    [ProtoMember(31)] public List<TOnTime> ontimes { get; } = [];
    [ProtoMember(32)] public List<TPackage> packages { get; } = [];
    [ProtoMember(33)] public List<TZodiac> zodiacs { get; } = [];
    [ProtoMember(34)] public bool badge_clan_join_request { get; set; }
    /// <summary>
    /// Needs a long, because an int of milliseconds runs out less than 25 days after the start of
    /// 1970. An absent field reads as 0, the start of 1970, and so as a moment long past.
    /// </summary>
    [ProtoMember(35)] public long safe_position_next_move_time { get; set; } // Unix milliseconds
    /// <summary>
    /// A plain int, so a number that the constants do not list still decodes. The envelope's type
    /// is stricter: Packet.WireType throws for an undeclared one.
    /// </summary>
    [ProtoMember(37)] public int alert_type { get; set; } // Constants.Alert
    [ProtoMember(38), DefaultValue("")] public string alert_text { get; set; } = "";
}

/// <summary>The account's switches for notices and display.</summary>
[ProtoContract]
public sealed class TLoginOptions : Extensible
{
    /// <summary>
    /// For each of these switches, false and absent look alike to the reader.
    /// </summary>
    [ProtoMember(1)] public bool clan_push { get; set; }
    [ProtoMember(2)] public bool push { get; set; }
    [ProtoMember(3)] public bool notice { get; set; }
    [ProtoMember(4)] public bool friend_invite { get; set; }
    [ProtoMember(5)] public bool chat_room_invite { get; set; }
    [ProtoMember(6)] public bool whisper { get; set; }
    [ProtoMember(8)] public bool noti_friendship_point { get; set; }
    [ProtoMember(9)] public bool noti_invite_friend { get; set; }
    [ProtoMember(10)] public bool noti_invite_party { get; set; }
    [ProtoMember(11)] public bool hide_transform_pet { get; set; }
    [ProtoMember(12)] public bool cut_scene_skip { get; set; }
    [ProtoMember(13)] public bool noti_kivo_inquiry { get; set; }
}

/// <summary>A game server.</summary>
[ProtoContract]
public sealed class TServer : Extensible
{
    /// <summary>
    /// TServer also travels in GetAccounts.Result and LoginWaitingUpdated, so a changed number here
    /// breaks those messages along with LoginResult.
    /// </summary>
    [ProtoMember(1)] public int id { get; set; }
    [ProtoMember(2), DefaultValue("")] public string country { get; set; } = "";
    [ProtoMember(3), DefaultValue("")] public string name { get; set; } = "";
    [ProtoMember(4), DefaultValue("")] public string host { get; set; } = "";
    [ProtoMember(5)] public bool visible { get; set; }
    [ProtoMember(6)] public int channelID { get; set; }
    [ProtoMember(7), DefaultValue("")] public string groupName { get; set; } = "";
    [ProtoMember(8)] public int limit_creation_players { get; set; }
    [ProtoMember(9)] public int created_players { get; set; }
}

/// <summary>One numbered switch of the world and its state.</summary>
[ProtoContract]
public sealed class TSwitch : Extensible
{
    /// <summary>
    /// LoginResult holds these pairs in a list, not a dictionary, so nothing here prevents two
    /// entries with the same key. They differ from the pair in ToggleOption, which has a string key
    /// and a bool value.
    /// </summary>
    [ProtoMember(1)] public int key { get; set; }
    [ProtoMember(2)] public int value { get; set; }
}
