using ProtoBuf;

namespace Orvane;

/// <summary>Keeps a wire record as one preference: its wire form, compressed, in Base64.</summary>
static class StoredRecord
{
    const int MaxBytes = 1 << 20;

    /// <summary>Null when nothing is stored under the key, or nothing that can be read.</summary>
    public static T? Load<T>(string key) where T : class, IExtensible
    {
        if (Preferences.Current.GetText(key) is not { Length: > 0 } stored)
            return null;
        try
        {
            return WireCodec.Decode<T>(Utility.Decompress(Convert.FromBase64String(stored), MaxBytes));
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or IOException or ProtoException
            or InvalidOperationException or OverflowException)
        {
            Log.Warning($"The stored {typeof(T).Name} is unreadable.");
            return null;
        }
    }

    public static void Save(string key, IExtensible record)
    {
        Preferences.Current.Set(key, Convert.ToBase64String(Utility.Compress(WireCodec.Encode(record))));
        Preferences.Current.Save();
    }
}
