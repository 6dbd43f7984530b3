namespace Orvane;

/// <summary>An effect that is one sheet. It plays once when it is made, and whoever placed it takes it away.</summary>
public sealed class SheetEffect : AnimatedSprite
{
    protected override void OnCreated()
    {
        base.OnCreated();
        Play("Action", 1);
    }
}
