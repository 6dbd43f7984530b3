namespace Orvane;

// What items on the ground ask of the followed quest.
public sealed partial class NavigationManager
{
    // Not built yet: following a quest, so no search for its objects is ever under way.
    public bool HasTargetQuestAndObjective(QuestObjectiveType type) => false;

    public bool CheckTargetQuestObjectiveDataID(long dataID) => false;

    public void PauseFindQuestObject(SceneObject found) { }

    public bool IsPausedOn(SceneObject found) => false;

    public void ClearTargetQuestObject() { }
}
