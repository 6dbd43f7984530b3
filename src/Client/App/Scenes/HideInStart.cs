namespace Orvane;

/// <summary>Hides its object whenever a scene has been loaded.</summary>
[Unused]
public sealed class HideInStart : Component
{
    protected override void OnActivate() => Object.Stage.Scenes.Loaded += Hide;

    protected override void OnDeactivate() => Object.Stage.Scenes.Loaded -= Hide;

    void Hide(string scene) => SetActive(false);
}
