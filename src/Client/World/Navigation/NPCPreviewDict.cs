namespace Orvane;

/// <summary>Pictures of people, by their data id.</summary>
public sealed class NPCPreviewDict : Dictionary<int, Sprite>;
