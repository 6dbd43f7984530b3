namespace Orvane;

/// <summary>How far a <see cref="Link"/> is in its one life.</summary>
enum LinkState { Connecting, Failed, Open, Ended }
