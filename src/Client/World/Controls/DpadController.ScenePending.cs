namespace Orvane;

// Not built yet: the pad, so it is never touched.
public sealed partial class DpadController
{
    public bool ignorePopups;

    public bool touched => false;

    public bool oldTouched => false;

    public Vector2 GetDirection() => Vector2.Zero;

    public void SetIsController(bool isController) { }

    public void DOUpdate() { }

    public void Cancel() { }
}
