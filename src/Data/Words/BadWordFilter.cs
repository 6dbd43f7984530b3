/*
 * Checks texts against two separate word lists, one for names and one for chat, which Init puts
 * into the current DataSet and every check reads from there.
 */
namespace Orvane;

/// <summary>The words that names and chat may not hold. Until both lists are loaded, everything passes.</summary>
public static class BadWordFilter
{
    public enum Type
    {
        WORD,
        CHAT,
        ALL,
    }

    public static void Init()
    {
        // Both texts are read before either list is set, so one missing file leaves both lists as
        // they were.
        if (DataFiles.ReadText("BannedKeywords.txt") is not { } forNames
            || DataFiles.ReadText("BannedKeywordsChat.txt") is not { } forChat)
        {
            Log.Warning("BannedKeywords.txt or BannedKeywordsChat.txt is missing.");
            return;
        }

        DataSet.Current.BannedInNames = new WordList(forNames);
        DataSet.Current.BannedInChat = new WordList(forChat);
    }

    /// <summary>
    /// WORD asks only the name list, CHAT only the chat list; ALL asks both and stops at the first
    /// hit.
    /// </summary>
    public static bool ContainsBadWord(Type type, string text) =>
        (type != Type.CHAT && ContainsBadWordInName(text)) || (type != Type.WORD && ContainsBadWordInChat(text));

    public static bool ContainsBadWordInName(string text) => DataSet.Current.BannedInNames?.Hits(text) ?? false;

    public static bool ContainsBadWordInChat(string text) => DataSet.Current.BannedInChat?.Hits(text) ?? false;

    public static string FilterChatString(string text) => DataSet.Current.BannedInChat?.Mask(text) ?? text;
}
