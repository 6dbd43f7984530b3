namespace Orvane;

/// <summary>Something on the map that a quest has the player touch, capture or step on.</summary>
public sealed partial class QuestObjectTrigger : Component
{
    // Not built yet: quests.
    public void Initialize(QuestObject obj, int questID, Vector2 position, bool isMarked) { }

    public bool Mark => false;

    public void HandlePlayerEnter(Collider c) { }

    public void HandlePlayerExit(Collider c) { }
}
