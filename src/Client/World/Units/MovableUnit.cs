namespace Orvane;

/// <summary>A unit on the map: a player, a monster, a pet or a person to talk to.</summary>
public partial class MovableUnit : Component;
