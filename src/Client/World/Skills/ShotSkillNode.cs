namespace Orvane;

/// <summary>A mark that an effect's template may carry. It does nothing.</summary>
[Unused]
public sealed class ShotSkillNode : Component;
