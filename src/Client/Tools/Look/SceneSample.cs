namespace Orvane;

/// <summary>A sample of a screen or panel that reads the map, the room or the player's unit.</summary>
public abstract class SceneSample<TScreen> : Sample<TScreen> where TScreen : Component
{
    public override void Prepare() => SampleScene.Enter().Object.Find("panelGameUI")!.SetActive(false);
}
