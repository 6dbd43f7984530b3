namespace Orvane;

/// <summary>What the action button does in place of the attack.</summary>
public class IDpadButton
{
    public virtual string? GetLabel() => "";

    public virtual void OnClick() { }

    public virtual Sprite? GetIcon() => null;

    public virtual bool IsValid() => true;
}
