namespace Orvane.Engine;

/// <summary>Goes through a clip for one playing.</summary>
interface IClipReader
{
    /// <summary>Left and right at a position between two frames. Positions come in order, and after the end the start again.</summary>
    Vector2 At(double frame);
}
