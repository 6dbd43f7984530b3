namespace Orvane;

/// <summary>The three publishers that live for the whole run: the shell, the world connection and the chat connection.</summary>
public static class Publishers
{
    public static void Join(EventListener listener)
    {
        MyGameManager.Get().AddListener(listener);
        WorldClient.Get().AddListener(listener);
        ChatClient.Get().AddListener(listener);
    }

    public static void Leave(EventListener listener)
    {
        MyGameManager.Get().RemoveListener(listener);
        WorldClient.Get().RemoveListener(listener);
        ChatClient.Get().RemoveListener(listener);
    }
}
