namespace Orvane;

// Party names and tips to draw from, and the names of items in chat.
public sealed partial class ResourceManager
{
    const int LongestPartyName = 14;

    string[] partyNamePrefixes = [], partyNameSuffixes = [], usefulTips = [];

    public string GetRandomPartyNamePrefix() => Draw(partyNamePrefixes);

    public string GetRandomPartyNameSuffix() => Draw(partyNameSuffixes);

    public string GetRandomPartyName() =>
        $"{GetRandomPartyNamePrefix()} {GetRandomPartyNameSuffix()}".Head(LongestPartyName).RemoveTag().Trim();

    public string GetRandomUsefulTip() => Draw(usefulTips);

    /// <summary>
    /// The text in lower case without the names of items, so that a banned word inside one does not mark a message.
    /// </summary>
    public string PreemptItemName(string str)
    {
        string text = str.ToLowerInvariant().Trim();
        for (int i = 0; text.Length > 0 && i < allItems.Count; i++)
        {
            string name = allItems[i].name;
            if (name.Length == 0 || !text.Contains(name, StringComparison.Ordinal))
                continue;

            text = text.Replace(name + " ", "", StringComparison.Ordinal);
            if (text.EndsWith(name, StringComparison.Ordinal))
                text = text[..^name.Length];
        }
        return text;
    }

    static string Draw(string[] texts) => texts.Length == 0 ? "" : texts[Stage.Current.Random.Next(texts.Length)];

    static string[] Texts(IEnumerable<TXMLElement?> groups, string key) =>
        [.. groups.SelectMany(group => group?.GetChildren(key) ?? []).Select(child => child.text.Trim()).Distinct()];

    void LoadPartyNames()
    {
        var groups = Document("PartyNames.xml")?.children ?? [];
        partyNamePrefixes = Texts(groups, "Prefix");
        partyNameSuffixes = Texts(groups, "Suffix");
    }

    void LoadUsefulTips() => usefulTips = Texts([Document("UsefulTips.xml")], "Tip");
}
