namespace Orvane;

/// <summary>Shows what a skill looks like. The game has no films, so the clip is one of its effects, repeated.</summary>
public sealed class Popup_Skills_Preview : UIPopup
{
    const float Magnification = 2, RepeatSeconds = 1.2f;

    readonly SceneObject stage = null!;

    SceneObject? clip;
    float played;

    /// <param name="file">The name of an effect.</param>
    public void Initialize(string file)
    {
        clip?.Destroy();
        clip = GameUtility.GetEffectPrefab(file)?.Create(stage);
        stage.LocalScale = new Vector2(Magnification);
        played = 0;
    }

    // An effect starts over whenever it is shown.
    protected override void OnFrame()
    {
        played += Time.Delta;
        if (played < RepeatSeconds)
            return;
        played = 0;
        clip?.SetActive(false);
        clip?.SetActive(true);
    }
}
