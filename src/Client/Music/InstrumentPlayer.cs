namespace Orvane;

/// <summary>Performs a score on the unit whose object it is on.</summary>
// Not built yet: instruments.
public sealed partial class InstrumentPlayer : Component;
