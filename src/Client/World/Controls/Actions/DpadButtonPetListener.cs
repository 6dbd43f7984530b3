namespace Orvane;

/// <summary>The action that a kind of pet brings. There is one of each, and it acts for the pet that it was last given.</summary>
public abstract class DpadButtonPetListener(ItemPetType kind) : IDpadButton
{
    protected MyPet? Pet { get; private set; }

    public void Set(MyPet? pet) => Pet = pet;

    public override string? GetLabel() => null;

    public override bool IsValid() => Pet?.ResPet is { type: ResourceItemType.PET } data && data.petType == kind;

    public sealed override void OnClick()
    {
        if (!IsValid() || MyPlayerUnit.Get() is not { } unit)
            return;
        unit.ResetSleep();
        Act(unit);
    }

    protected static T Shared<T>(MyPet? pet) where T : DpadButtonPetListener, new()
    {
        var action = Stage.Local<T>();
        action.Set(pet);
        return action;
    }

    protected abstract void Act(MyPlayerUnit unit);
}
