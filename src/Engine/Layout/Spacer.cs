namespace Orvane.Engine;

/// <summary>Takes the room that is left in a row or column, and so pushes what follows to the far end.</summary>
public sealed class Spacer : Box
{
    public Spacer()
    {
        Width = Length.Fill;
        Height = Length.Fill;
    }
}
