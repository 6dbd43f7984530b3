namespace Orvane;

/// <summary>The start that the window and the journeys share.</summary>
public static class Game
{
    /// <summary>
    /// Makes what lives for the whole run on the current stage, and asks for the first scene. The packs are opened by the login
    /// scene, after it has looked for updates.
    /// </summary>
    public static void Start()
    {
        Task.Run(Fonts.WarmUp);

        // Other threads use these two, and must find them made.
        _ = Loom.Current;
        GameTime.Get();

        LowMemoryHandler.Init();
        Localizer.Get().Initialize();
        MyGameManager.Get();
        Stage.Current.Scenes.Load(Scene_Base.SplashScene);
    }
}
