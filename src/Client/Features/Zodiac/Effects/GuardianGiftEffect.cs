namespace Orvane;

/// <summary>Lights a panel up, with motes that rise from all of it.</summary>
public sealed class GuardianGiftEffect : Component
{
    readonly ParticleSystem motes = null!;

    public void Cover(Vector2 size)
    {
        Object.Box.Width = size.X;
        Object.Box.Height = size.Y;
        motes.Area = size;
    }
}
