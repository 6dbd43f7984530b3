namespace Orvane;

/// <summary>The three publishers that live for the whole run: the shell, the world connection and the chat connection.</summary>
public static class Publishers
{
    public static void Join(EventListener listener)
    {
        Shell.AddListener(listener);
        WorldClient.Get().AddListener(listener);
        ChatClient.Get().AddListener(listener);
    }

    public static void Leave(EventListener listener)
    {
        Shell.RemoveListener(listener);
        WorldClient.Get().RemoveListener(listener);
        ChatClient.Get().RemoveListener(listener);
    }
}
