namespace Orvane;

/// <summary>The scene in which the game is played.</summary>
public sealed partial class Scene_Game : Scene_Base
{
    // Not built yet: automatic play.
    public static int AutoEnabled => 0;

    // Not built yet: the world and its camera.
    public Camera? WorldCamera => null;

    public static Scene_Game? Get() => MyGameManager.Get().scene as Scene_Game;

    // Not built yet: automatic play.
    public static void SetAuto(int mode, bool verbose, bool oneself) { }

    // Not built yet: switching the cameras off under a screen that hides the world.
    public void RefreshCameraVisible() { }
}
