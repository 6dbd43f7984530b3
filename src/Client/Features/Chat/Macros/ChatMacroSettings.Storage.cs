/*
 * Stores the macros in the preferences and reads them back. Save writes the slots in binary form;
 * Load, which Get calls on first use, goes through Read and ReadSlot, which must take the fields
 * in the order Save writes them. If nothing usable is stored, the new object's default slots stay.
 */
namespace Orvane;

// The macros among the preferences: a count, then each slot's type, value and text, compressed and in Base64.
public sealed partial class ChatMacroSettings
{
    const int MaxStoredBytes = 64 * 1024;

    /// <summary>
    /// Fixed when the object is made, so another character needs a new object, which Clear brings
    /// about.
    /// </summary>
    readonly string key = FormattableString.Invariant($"ChatMacroSettings_{MyPlayer.Get()?.gs_id ?? 0}");

    public void Save()
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        // The count is a single byte, which allows 255 slots at most.
        writer.Write((byte)arrMacroSettings.Length);
        foreach (var slot in arrMacroSettings)
        {
            writer.Write((int)slot.type);
            writer.Write(slot.value);
            writer.Write(slot.strMsg ?? "");
        }

        Preferences.Current.Set(key, Convert.ToBase64String(Utility.Compress(bytes.ToArray())));
        Preferences.Current.Save();
    }

    static ChatMacroSettings Load()
    {
        var settings = new ChatMacroSettings();
        if (Read(Preferences.Current.GetText(settings.key)) is { Length: > 0 } slots)
            settings.arrMacroSettings = slots;
        return settings;
    }

    /// <returns>Null for what is missing or damaged.</returns>
    static MacroSettings[]? Read(string stored)
    {
        if (stored == "")
            return null;
        try
        {
            // Text that is not Base64, or data that ends too early, makes the whole result null;
            // no slots are kept from a half-read list.
            byte[] bytes = Utility.Decompress(Convert.FromBase64String(stored), MaxStoredBytes);
            using var reader = new BinaryReader(new MemoryStream(bytes));
            return [.. Enumerable.Range(0, reader.ReadByte()).Select(_ => ReadSlot(reader))];
        }
        catch (Exception error) when (error is FormatException or InvalidDataException or IOException)
        {
            return null;
        }
    }

    static MacroSettings ReadSlot(BinaryReader reader)
    {
        // An unknown type becomes NONE. The value is read even when it is then dropped, or the
        // text after it would be read from the wrong place.
        var type = (TYPE)reader.ReadInt32();
        int value = reader.ReadInt32();
        return new()
        {
            type = Enum.IsDefined(type) ? type : TYPE.NONE,
            value = HasThreshold(type) ? value : 0,
            strMsg = reader.ReadString(),
        };
    }
}
