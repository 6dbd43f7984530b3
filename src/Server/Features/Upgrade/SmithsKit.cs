namespace Orvane.Practice;

/// <summary>Enough of every scroll and dust to try the whole workshop, for testers and for pictures.</summary>
public static class SmithsKit
{
    const int Stack = 40;

    public static IEnumerable<(ResourceItem Kind, int Count)> Contents =>
        new[] { ResourceTag.MATERIAL_UPGRADE, ResourceTag.MATERIAL_ENCHANT, ResourceTag.MATERIAL_PROMOTE }
            .SelectMany(tag => ResourceManager.Get().GetItemsByTag(tag))
            .Select(kind => (kind, Stack));

    [TesterCommand("scrolls", "Gives you scrolls and dusts for the workshop.")]
    static string Give(Player player)
    {
        var exchange = new Exchange(player).MailOverflow();
        foreach (var (kind, count) in Contents)
            exchange.Give(kind.id, count);
        exchange.Commit();
        return "They are in your bag.";
    }
}
