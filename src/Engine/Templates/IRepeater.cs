namespace Orvane.Engine;

/// <summary>
/// A list that makes its own rows. In markup, its children without a name are handed to it instead of being built.
/// </summary>
public interface IRepeater
{
    void Repeat(Template cell);
}
