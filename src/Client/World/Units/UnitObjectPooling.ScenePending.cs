namespace Orvane;

// Not built yet.
public sealed partial class UnitObjectPooling;
