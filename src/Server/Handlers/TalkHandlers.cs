/*
 * Leads a player through a person's lines. Greet starts with the first, GoOn answers each reply
 * with the next, and Say sends them. Player.Talk remembers the person and the line last spoken,
 * and is null when no talk is under way.
 */
namespace Orvane.Practice;

/// <summary>People greet whoever touches them, with the lines that the tables give them, one after another.</summary>
static class TalkHandlers
{
    [Handles]
    static void Greet(Player player, UnitTouched touch)
    {
        if (player.Field.ResidentOf(touch.targetID) is { Kind.sayKeys.Count: > 0 } person)
            Say(player, person, line: 0);
    }

    [Handles]
    static void GoOn(Player player, NPCCommandReply reply)
    {
        // Talk is cleared first, so any reply other than CHAT ends the conversation, and a reply
        // without an open talk does nothing.
        var talk = player.Talk;
        player.Talk = null;
        if (talk is var (person, line) && reply.type == NPCCommandType.CHAT)
            Say(player, person, line + 1);
    }

    static void Say(Player player, Resident person, int line)
    {
        var command = new TNPCCommand { type = NPCCommandType.NONE };
        if (person.Kind.sayKeys.ElementAtOrDefault(line) is { } key)
        {
            player.Talk = (person, line);
            command = new TNPCCommand
            {
                type = NPCCommandType.CHAT,
                npcDataID = person.Kind.id,
                name = person.Kind.NameIn(player.Language),
                text = player.Translate(key),
            };
        }
        else if (StorageKeeper.IsKeeper(person))
        {
            command = StorageKeeper.Open(player);
        }
        player.Send(new GotNPCCommand { commands = { command } });
        // Talk is null only once the lines have run out, so a trainer's offer follows the last
        // one.
        if (player.Talk is null && Trainers.IsTrainer(person))
            Trainers.Offer(player, person);
    }
}
