namespace Orvane;

// Whom the player aims at and has hit, and what skills show.
public sealed partial class Scene_Game
{
    /// <summary>What a skill that is being aimed asks for.</summary>
    public enum SkillTargeting { NONE, AREA, ALLY, ENEMY }

    public SkillTargeting TargetingType { get; set; }

    // Not built yet: fighting.
    public void AddAttackedTarget(MovableUnit? unit) { }

    public void RemoveAttackedTarget(MovableUnit? unit) { }

    public void SetSkillTargeting(SkillTargeting type, long skillID) { }

    public void OnNextTarget() => NotYet.Say(NotYet.Feature.Targets);

    void ClearAttackedTargets() { }

    void PreloadSkillResources(long mapID) { }

    void UnloadSkillResources() { }
}
