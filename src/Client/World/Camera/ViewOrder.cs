namespace Orvane;

/// <summary>The order in which the world's cameras and veils are painted. The screens follow, at 100.</summary>
public static class ViewOrder
{
    /// <summary>What draws into a texture comes before whatever shows that texture.</summary>
    public const int Textures = -10;

    public const int World = 0;
    public const int Weather = 20;
    public const int Overhead = 30;
    public const int Transition = 90;
    public const int EffectsUnderScreens = 95;
    public const int EffectsOverScreens = 110;
}
