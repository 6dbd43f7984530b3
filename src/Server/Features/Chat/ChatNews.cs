namespace Orvane.Practice;

/// <summary>The news of remarkable items that cross everybody's chat strip.</summary>
static class ChatNews
{
    /// <summary>
    /// For a pet that the player has won, or an item that the player has upgraded far. Clients show it some seconds later, when
    /// the player has seen the outcome.
    /// </summary>
    public static void Announce(Player player, long itemDataID, int grade, int level)
    {
        var news = new MessageItemNewsChat
        {
            player_id = player.Character.ID,
            nickname = player.Character.Name,
            item_data_id = itemDataID,
            grade = grade,
            level = level,
        };
        foreach (var listener in player.Server.World.Players)
            listener.SendChat(news);
    }

    [TesterCommand("news", "Announces that you have upgraded an item, or won a pet.")]
    static string Test(Player player, int item, int level = 10)
    {
        var record = ResourceItem.Get(item) ?? throw new CommandException("There is no such item.");
        Announce(player, item, record.minGrade, level);
        return "The news will be out in a moment.";
    }
}
