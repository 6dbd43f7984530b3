namespace Orvane.Tests;

/// <summary>A test of players who are logged in on the chat port too.</summary>
public abstract class ChatServerTest : ServerTest
{
    private protected Talker Join(string name, int mapID)
    {
        var world = Enter(name, mapID);
        var chat = new ScriptedClient(Server, world.Account, Server.Ports.Chat);
        chat.Request<LoginChat.Result>(new LoginChat { snsID = world.Account });
        return new Talker(name, world.Me!.playerID, world, chat);
    }

    private protected sealed record Talker(string Name, long ID, ScriptedClient World, ScriptedClient Chat);
}
