namespace Orvane;

// The pets' share of the HUD.
public sealed partial class Scene_Game
{
    public readonly Panel_RegisteredPets panel_RegisteredPets = null!;
}
