namespace Orvane;

/// <summary>The player's way through the tutorials.</summary>
public sealed partial class PlayerTutorialManager(MyPlayer myPlayer) : PlayerManager(myPlayer)
{
    /// <summary>Whatever comes of it, the tutorial is over: its screens must not hold the player.</summary>
    public void SendSkipTutorialQuest(long questID, Action<int>? onResult) => Ask(
        new SkipTutorialQuest { quest_id = questID },
        reply =>
        {
            onResult?.Invoke(reply.status);
            End(questID);
        },
        AskOptions.Background | AskOptions.AnyStatus, onFailed: () => End(questID));

    static void End(long questID) => Shell.DispatchEvent(GameEventType.TUTORIAL_END, questID);
}
