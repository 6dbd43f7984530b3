using System.Xml.Linq;

namespace Orvane.Content;

/// <summary>
/// Writes the higher grades of equipment. A grade belongs to a record, so each promotion needs a record of its own: the same
/// thing, a fifth stronger, under the id that has the grade in front (10001, 100010001, 200010001 …).
/// </summary>
static class PromotedItems
{
    const int IDsPerGrade = 100_000_000, HighestGrade = 4;
    const double Gain = 1.2, GainInWorth = 1.5;

    /// <summary>Appends them to the item table, and links each record to the next.</summary>
    public static void AddTo(XElement items)
    {
        foreach (var origin in items.Elements().Where(HasGrades).ToList())
        {
            var lower = origin;
            int top = CanBePromoted(origin) ? (int?)origin.Element("MaxGrade") ?? HighestGrade : 0;
            // Those that nothing leads up to any more are written too: characters may have them.
            for (int grade = ((int?)origin.Element("MinGrade") ?? 0) + 1; grade <= HighestGrade; grade++)
            {
                var higher = Raise(lower, (int)origin.Attribute("ID")!, grade);
                if (grade <= top)
                    lower.SetElementValue("PromotedID", higher.Attribute("ID")!.Value);
                items.Add(higher);
                lower = higher;
            }
        }
    }

    static bool HasGrades(XElement item) => item.Element("UpgradeMaxLevel") != null && item.Element("PromotedID") == null;

    static bool CanBePromoted(XElement item) => item.Elements("Tag").All(tag => tag.Value != "NO_PROMOTE");

    static XElement Raise(XElement lower, int originID, int grade)
    {
        var item = new XElement(lower);
        item.SetAttributeValue("ID", grade * IDsPerGrade + originID);
        item.SetElementValue("OriginID", originID);
        item.SetElementValue("MinGrade", grade);
        item.SetElementValue("Sprite", (string?)lower.Element("Sprite") ?? $"Items/item_{originID}.png");
        item.Elements("Tag").Where(tag => tag.Value == "SHOW_ITEM_IN_WIKI").Remove();
        foreach (var figure in item.Elements())
        {
            string name = figure.Name.LocalName;
            if (name is "MinAttack" or "MaxAttack" or "ItemPower" || (name.StartsWith("Option") && name.EndsWith("Stat")))
                figure.SetValue(Math.Ceiling((double)figure * Gain));
            else if (name is "SellPrice" or "GameMoneyPrice")
                figure.SetValue(Math.Ceiling((double)figure * GainInWorth));
        }
        return item;
    }
}
