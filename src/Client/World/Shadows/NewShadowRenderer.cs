namespace Orvane;

/// <summary>A template may name it and give it these parts, but it draws nothing: <see cref="ShadowRenderer"/> does.</summary>
[Unused]
public sealed class NewShadowRenderer : Component
{
    public UnitSkin? targetUnitSkin;
    public SpriteRenderer? playerSpriteRenderer;
    public Material? material;
}
