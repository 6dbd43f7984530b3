namespace Orvane;

// Walks to where a quest goes on.
public sealed partial class NavigationManager
{
    // Not built yet: all of it, so no quest is ever the target.
    public TQuest? GetTargetQuest() => null;

    public void SetTargetQuest(TQuest? quest) { }

    public QuestObjective? GetTargetQuestObjecitve() => null;

    public (long MapID, long NpcID) GetTargetMapAndNPC(TQuest? quest) => (-1, -1);

    public SceneObject? GetTargetQuestSceneObject() => null;

    public bool StartNavigationToQuest(TQuest? quest, bool forceAutoMove) => false;

    public void DoNextQuestObjective(TQuest quest) { }

    public void EndQuestNavigation(bool checkAct, bool verbose, bool forcedKeepAuto) { }

    public bool CheckShowTargetQuestPopup() => false;
}
