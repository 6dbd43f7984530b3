namespace Orvane.Practice;

/// <summary>What one platform account owns here.</summary>
sealed class Account
{
    public const int OpenSlots = 3;

    /// <summary>Listed after the open ones. They are for sale, not for use.</summary>
    public const int LockedSlots = 1;

    /// <summary>Begins the ids of the bots' accounts, which no client may use.</summary>
    public const string BotPrefix = "bot:";

    const int LongestID = 64;

    public required string ID { get; init; }

    public TLoginOptions Options { get; init; } = new()
    {
        friend_invite = true,
        chat_room_invite = true,
        whisper = true,
        noti_friendship_point = true,
        noti_invite_friend = true,
        noti_invite_party = true,
        noti_kivo_inquiry = true,
    };

    public Sections Sections { get; } = [];

    public IEnumerable<Character> Characters => Slots.OfType<Character>();

    /// <summary>The characters are saved one by one, not as a part of the account.</summary>
    internal Character?[] Slots { get; } = new Character?[OpenSlots];

    internal PracticeServer Server { get; set; } = null!;

    public static bool IsBots(string id) => id.StartsWith(BotPrefix, StringComparison.Ordinal);

    public static bool IsWellFormed(string id) => id.Length is > 0 and <= LongestID;

    /// <summary>Null for an empty slot, and for a number that is no slot.</summary>
    public Character? At(int slot) => Slots.ElementAtOrDefault(slot);

    public T State<T>() where T : AccountState, new() => Sections.Get<T>(Server);
}
