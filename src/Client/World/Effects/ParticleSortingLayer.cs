namespace Orvane;

/// <summary>Draws its object's particles at a fixed sorting order.</summary>
[Unused]
public sealed class ParticleSortingLayer : Component
{
    const int Order = 200;

    protected override void OnFirstActivate() => Get<ParticleSystem>()?.SortingOrder = Order;
}
