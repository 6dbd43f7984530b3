namespace Orvane;

/// <summary>Says in a word and a colour how many play on a server or in a channel.</summary>
public sealed class LoadMark : Component
{
    readonly SceneObject[] statebars = [];

    public void Show(Popup_Servers_Cell.ServerState state)
    {
        foreach (var (index, bar) in statebars.Index())
            bar.SetActive(index == (int)state);
    }
}
