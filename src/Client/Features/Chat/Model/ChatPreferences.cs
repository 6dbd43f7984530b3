namespace Orvane;

/// <summary>The chat settings that are kept on the device.</summary>
public static class ChatPreferences
{
    /// <summary>Sets of channel bits: what the view of all channels shows, and what is to be notified.</summary>
    public const string ViewFilter = Constants.Key.CHAT_FILTER, AlarmFilter = Constants.Key.CHAT_ALRAM_FILTER;

    public const int AllChannels = 0xFFFF;

    /// <summary>The bits of the seven channels that there are.</summary>
    public const int AllFlagOn = 127;

    const string SizeKey = Constants.Key.CHAT_SIMPLE_SIZE;
    const int UsualSize = 1, LargestSize = 4;
    const int AdvertiseBit = 64;

    /// <summary>The strip's height, as a step from 0 to 4.</summary>
    public static int StripSize
    {
        get => Math.Clamp(Preferences.Current.GetInt(SizeKey, UsualSize), 0, LargestSize);
        set => Store(SizeKey, value);
    }

    public static int Channels(string filter) => Preferences.Current.GetInt(filter, AllChannels);

    /// <summary>Whether a set lets lines of a type through. One that has no switch always passes.</summary>
    public static bool Includes(int channels, int lineType) => lineType switch
    {
        >= ChatMessageType.MEGAPHONE and <= ChatMessageType.SYSTEM => (channels & 1 << lineType) != 0,
        ChatMessageType.PARTY_ADVERTISE => (channels & AdvertiseBit) != 0,
        _ => true,
    };

    public static void Switch(string filter, int flag, bool isOn)
    {
        int channels = (isOn ? Channels(filter) | flag : Channels(filter) & ~flag) & AllFlagOn;
        Store(filter, channels == AllFlagOn ? AllChannels : channels);
    }

    static void Store(string key, int value)
    {
        Preferences.Current.Set(key, value);
        Preferences.Current.Save();
    }
}
