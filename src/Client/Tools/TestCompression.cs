namespace Orvane;

/// <summary>A component without behaviour, which a trial scene may name.</summary>
public sealed class TestCompression : Component;
