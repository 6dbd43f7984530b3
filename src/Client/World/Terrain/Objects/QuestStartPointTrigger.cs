namespace Orvane;

/// <summary>The spot on the map at which a quest starts.</summary>
public sealed partial class QuestStartPointTrigger : Component
{
    // Not built yet: quests.
    public void Initialize(long questID, QuestStartPointObject data, Vector2 position) { }

    public void HandlePlayerEnter() { }

    public void HandlePlayerExit() { }
}
