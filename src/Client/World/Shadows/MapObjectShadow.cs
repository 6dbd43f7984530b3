/*
 * Gathers the child shadows and the first sprite once, at first activation, and then updates the
 * shadows in each late frame. The view test runs at most about once a second and its answer is
 * kept in between; while the object is out of view, the whole update is skipped.
 */
namespace Orvane;

/// <summary>Drives the shadows below a map object while it is near the view, just under its first sprite.</summary>
[Unused]
public sealed class MapObjectShadow : Component
{
    const double SecondsBetweenLooks = 1;

    /// <summary>More than the view travels between two looks.</summary>
    static readonly Vector2 Nearby = new(320);

    readonly List<ShadowRenderer> childShadows = [];
    SpriteRenderer? _mainSprite;
    bool _isOutOfScreen;
    /// <summary>
    /// Minus infinity makes the first late frame test the view at once.
    /// </summary>
    double _outOfScreenCheckTime_at = double.NegativeInfinity;

    protected override void OnFirstActivate()
    {
        childShadows.Clear();
        Object.GetAllInChildren(childShadows);
        _mainSprite = Object.GetInChildren<SpriteRenderer>();
    }

    protected override void OnLateFrame()
    {
        if (Time.Unscaled - _outOfScreenCheckTime_at > SecondsBetweenLooks)
        {
            _outOfScreenCheckTime_at = Time.Unscaled;
            // Without a scene or camera the result is null, not false, so the object counts as in
            // view.
            _isOutOfScreen = Scene_Game.Get()?.WorldCamera?.ViewRect.Grow(Nearby).Contains(Object.Position2D) == false;
        }
        if (_isOutOfScreen)
            return;

        childShadows.RemoveAll(static shadow => !shadow.Exists());
        foreach (var shadow in childShadows)
        {
            if (_mainSprite.Exists())
                shadow.SetSortingOrder(_mainSprite.SortingOrder - 1);
            shadow.UpdateVisible(GameSettingsWithPlayer.Get().unitShadow);
            shadow.DoUpdate(forced: false);
        }
    }
}
