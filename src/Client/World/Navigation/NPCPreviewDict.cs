namespace Orvane;

/// <summary>Pictures of people, by their data id.</summary>
[Unused]
public sealed class NPCPreviewDict : Dictionary<int, Sprite>;
