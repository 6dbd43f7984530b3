namespace Orvane;

/// <summary>Something on the map that a quest has the player touch, capture or step on.</summary>
public sealed partial class QuestObjectTrigger : Component
{
    /// <summary>The ways in which a mark is attempted.</summary>
    public static class HandleMarkType
    {
        public const int CLICKED = 1, CAPTURE = 2, TOUCHED = 3, USEITEM = 4;
    }

    // Not built yet: quests.
    public void Initialize(QuestObject obj, int questID, Vector2 position, bool isMarked) { }

    public bool Mark => false;

    public bool CheckCanMark(long param1) => false;

    public void HandleMark(int type, long param) { }

    public void HandlePlayerEnter(Collider c) { }

    public void HandlePlayerExit(Collider c) { }
}
