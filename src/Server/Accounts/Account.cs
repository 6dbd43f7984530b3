using System.Text.Json.Serialization;

namespace Orvane.Practice;

/// <summary>What one platform account owns here.</summary>
sealed class Account
{
    public const int OpenSlots = 3;

    /// <summary>Listed after the open ones. They are for sale, not for use.</summary>
    public const int LockedSlots = 1;

    const int LongestID = 64;

    public required string ID { get; init; }

    public Character?[] Slots { get; init; } = new Character?[OpenSlots];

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

    [JsonIgnore]
    public IEnumerable<Character> Characters => Slots.OfType<Character>();

    public static bool IsWellFormed(string id) => id.Length is > 0 and <= LongestID;

    /// <summary>Null for an empty slot, and for a number that is no slot.</summary>
    public Character? At(int slot) => Slots.ElementAtOrDefault(slot);
}
