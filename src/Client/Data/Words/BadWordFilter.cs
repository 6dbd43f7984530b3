/*
 * Tests names and chat against two lists of banned words, and masks chat. Init fills the lists and
 * replaces them only when both files load, so a missing file leaves the earlier state in place.
 * While a list is null, its test answers false and the mask returns the text unchanged.
 */
namespace Orvane;

/// <summary>The words that names and chat may not hold. Until both lists are loaded, everything passes.</summary>
public static class BadWordFilter
{
    static WordList? names, chat;

    public enum Type
    {
        WORD,
        CHAT,
        ALL,
    }

    public static void Init()
    {
        if (Assets.Load<string>("BannedKeywords.txt") is { } forNames
            && Assets.Load<string>("BannedKeywordsChat.txt") is { } forChat)
        {
            names = new WordList(forNames);
            chat = new WordList(forChat);
        }
        else
            Log.Warning("BannedKeywords.txt or BannedKeywordsChat.txt is missing.");
    }

    /// <summary>
    /// WORD asks only the list for names, CHAT only the one for chat. ALL asks both, and a hit in
    /// the first ends the test.
    /// </summary>
    public static bool ContainsBadWord(Type type, string text) =>
        (type != Type.CHAT && ContainsBadWordInName(text)) || (type != Type.WORD && ContainsBadWordInChat(text));

    public static bool ContainsBadWordInName(string text) => names?.Hits(text) ?? false;

    public static bool ContainsBadWordInChat(string text) => chat?.Hits(text) ?? false;

    public static string FilterChatString(string text) => chat?.Mask(text) ?? text;
}
