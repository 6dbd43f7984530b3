namespace Orvane;

// Not built yet.
public sealed partial class Terrain2D;
