namespace Orvane;

/// <summary>Finds what the tutorials point at among the live screens, by the keys that their scripts use.</summary>
static partial class TutorialTargets
{
    const string UnitKey = "Unit";

    /// <summary>In the order in which they are asked: of two whose prefixes begin alike, the longer comes first.</summary>
    internal static readonly TutorialPlaces[] Groups = [.. OfPlay, .. OfWindows];

    public static bool IsUnit(string key) => key == UnitKey;

    /// <summary>Finding such a place scrolls a list to it. That happens once, so that the player can scroll on.</summary>
    public static bool IsScrolledTo(string key) =>
        key.Contains("DungeonList_", StringComparison.Ordinal) || key.StartsWith("Popup_PartyDungeon_Bt", StringComparison.Ordinal);

    public static SceneObject? Find(TutorialAim aim)
    {
        foreach (var group in Groups)
        {
            if (group.Covers(aim.Key) && group.Find(aim) is { } place)
                return place;
        }
        return null;
    }

    static SceneObject? TabOf(Component owner, string strip, int index) =>
        owner.Object.Find(strip)?.Get<UITabManager>()?.buttons.GetSafe(index)?.Object;

    static SceneObject? ChildOf(SceneObject? parent, string name) => parent?.Find(name);
}
