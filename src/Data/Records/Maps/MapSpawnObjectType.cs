namespace Orvane;

/// <summary>What the server can put on a map. <see cref="NONE"/> is a template that it names.</summary>
public enum MapSpawnObjectType
{
    NONE,
    BALLOON_SHORTCUT_LEFT,
    BALLOON_SHORTCUT_RIGHT,
    BALLOON_ADD_REWARD_LEFT,
    BALLOON_ADD_REWARD_RIGHT,
    CAPTURE,
}
