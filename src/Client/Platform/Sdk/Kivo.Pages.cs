namespace Orvane;

// What the platform shows in front of the game.
public abstract partial class Kivo
{
    public abstract void ShowWeb(VKPWebInfo webInfo, Action? closed);

    public abstract void ShowNotice(Action? closed);

    public abstract void ShowFAQ();

    public abstract void ShowCommunity(Action<string>? click, Action? closed, Action<VKPResult>? failed);

    /// <param name="context">Who is asking, for those who will answer.</param>
    public abstract void ShowHelpCenter(IReadOnlyDictionary<string, string> context);

    /// <summary>The service centre, from which the player can also leave the publisher.</summary>
    public abstract void ShowPlate(
        int group, IReadOnlyDictionary<string, string> context, Action? closed, Action<VKPResult>? unregistered);

    /// <summary>The last thing before the game ends: the player stays (dismiss) or goes (exit).</summary>
    public abstract void ShowEndingBanner(Action<string>? click, Action<VKPResult>? failed, Action? dismiss, Action? exit);
}
