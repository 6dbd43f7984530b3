namespace Orvane;

/// <summary>A mark that an effect's template may carry. It does nothing.</summary>
public sealed class ShotSkillNode : Component;
