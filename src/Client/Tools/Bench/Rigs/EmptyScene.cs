namespace Orvane;

/// <summary>A scene that only gives windows a place to open in.</summary>
sealed class EmptyScene : Scene_Base
{
    protected override bool NeedsConnection => false;
}
