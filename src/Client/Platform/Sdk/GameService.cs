namespace Orvane;

/// <summary>The device's own game service. A desktop has none, so its overlay shows nothing.</summary>
public class GameService
{
    public static GameService Instance => Stage.Local<GameService>();

    public virtual void ShowAchievements() { }
}
