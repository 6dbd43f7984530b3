namespace Orvane;

/// <summary>Walks the player to a goal, across maps.</summary>
public sealed partial class NavigationManager
{
    public enum StartType { NPC, MAP, QUEST }

    public static NavigationManager Get() => Stage.Local<NavigationManager>();

    // Not built yet: navigation.
    public void StopAll(bool verbose, bool forceKeepAuto = false, bool forceKeepFollow = false, bool clearPathOption = false) { }

    public bool IsNavigating() => false;

    public TQuest? GetTargetQuest() => null;

    public void DoNextQuestObjective(TQuest quest) { }

    public void EndQuestNavigation(bool checkAct, bool verbose, bool forcedKeepAuto) { }

    public bool StartNavigationToMap(
        long mapID, StartType type, string? destObjectName, Action<bool>? onMoveEnded, bool forceAutoMove)
    {
        NotYet.Say();
        return false;
    }

    public void CalculateAutoMovingDistance(long mapID, long npcID) { }
}
