namespace Orvane.Practice;

/// <summary>The player gives up the rest of the main tutorial.</summary>
static class TutorialSkip
{
    // Not built yet: the tutorial's quests, which a skip has to end.
    [Handles]
    static void Skip(Player player, SkipMainTutorial _)
    {
        player.Character.Record.@private!.main_tutorial_completed = true;
        player.SendRecord(RecordParts.Private);
    }
}
