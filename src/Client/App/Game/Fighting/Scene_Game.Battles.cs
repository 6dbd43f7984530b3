namespace Orvane;

// Duels, and the statues of the arena's best.
public sealed partial class Scene_Game
{
    // Not built yet: duels and statues.
    void SetFieldArenas(List<TFieldArena> duels) { }

    void InitializeArenaStatues() { }

    void RemoveAllStatues() { }

    void TouchStatue(Vector2 point) { }
}
