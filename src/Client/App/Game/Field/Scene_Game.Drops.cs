namespace Orvane;

// Items on the ground.
public sealed partial class Scene_Game
{
    // Not built yet: drops.
    public void OnGetDropItem() { }

    public void PlayFXBoom(Vector2? screenPosition, Vector2? worldPosition, int sortingOrder) { }

    /// <summary>Sets those of the old field aside, and keeps the new field's until its units are made.</summary>
    void ExpectDropItems(List<TDropItem> drops) { }

    void DestroyOldDropItems() { }

    void CreateJoinedDropItems() { }

    bool TouchQuestDrop(Vector2 point) => false;
}
