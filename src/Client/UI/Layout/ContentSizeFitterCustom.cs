namespace Orvane;

/// <summary>Tells when its box, which fits its content by itself, has taken another size.</summary>
[Unused]
public sealed class ContentSizeFitterCustom : Component
{
    Action? callBack;

    public void SetCallbackDimensionsChange(Action? action) => callBack = action;

    protected override void OnSizeChanged() => callBack?.Invoke();
}
