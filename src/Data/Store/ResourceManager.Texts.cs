namespace Orvane;

// Party names and tips to draw from, and the names of items in chat.
public sealed partial class ResourceManager
{
    string[] partyNamePrefixes = [], partyNameSuffixes = [], usefulTips = [];

    public string GetRandomPartyNamePrefix(Random random) => Localized(Draw(partyNamePrefixes, random));

    public string GetRandomPartyNameSuffix(Random random) => Localized(Draw(partyNameSuffixes, random));

    public string GetRandomPartyName(Random random) =>
        $"{GetRandomPartyNamePrefix(random)} {GetRandomPartyNameSuffix(random)}"
            .Head(Constants.MAX_PARTY_NAME_LENGTH).RemoveTag().Trim();

    public string GetRandomUsefulTip(Random random) => Draw(usefulTips, random);

    /// <summary>
    /// The text in lower case without the names of items, so that a banned word inside one does not mark a message.
    /// </summary>
    public string PreemptItemName(string str)
    {
        string text = str.ToLowerInvariant().Trim();
        for (int i = 0; text.Length > 0 && i < allItems.Count; i++)
        {
            string name = allItems[i].name;
            if (name.Length == 0 || !text.Contains(name, StringComparison.OrdinalIgnoreCase))
                continue;

            text = text.Replace(name + " ", "", StringComparison.OrdinalIgnoreCase);
            if (text.EndsWith(name, StringComparison.OrdinalIgnoreCase))
                text = text[..^name.Length];
        }
        return text;
    }

    static string Draw(string[] texts, Random random) => texts.Length == 0 ? "" : texts[random.Next(texts.Length)];

    /// <summary>What the string table has under that key, or the text itself.</summary>
    static string Localized(string text) => IDataTexts.Current.Find(text) is { Length: > 0 } own ? own : text;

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
