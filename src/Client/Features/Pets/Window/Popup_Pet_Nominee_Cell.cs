/*
 * Shows one offer in the list and passes its buttons on to the page. Refresh stores the page and
 * the nominee, which OnChange and OnDecide use later, so a reused cell acts on what it was last
 * given. Without a usable nominee it goes blank and both buttons are disabled.
 */
namespace Orvane;

/// <summary>One offered pet, and what can still be done about it.</summary>
public sealed class Popup_Pet_Nominee_Cell : Component
{
    readonly Thumb icon = null!;
    readonly Label petName = null!, petState = null!;
    readonly Button btnChange = null!, btnDecide = null!;
    Popup_Pet_Nominee? _parent;
    TPetNominee? _tnominee;

    public void Refresh(Popup_Pet_Nominee? parent, TPetNominee? tnominee)
    {
        _parent = parent;
        _tnominee = tnominee;
        if (parent == null || tnominee == null || ResourceItem.Get(tnominee.pet_data_id) is not { } pet)
        {
            RefreshEmpty();
            return;
        }

        // Milliseconds left: until_at 90000 at second 60 gives 30000. The cap, about 9.2e11, keeps
        // a far-off until_at within what TimeSpan.FromMilliseconds accepts.
        double left = Math.Min(tnominee.until_at - GameTime.Get().NowSeconds * 1000, TimeSpan.MaxValue.TotalSeconds);
        bool canChange = tnominee.count > 0 && left >= 1;
        icon.RefreshItem(pet).SetOnClick(_ => parent.ShowTooltip(pet));
        petName.Text = PetTexts.NameOf(pet);
        petState.Text = canChange
            ? "Popup_Pet_Nominee_CanChange_F".L(TimeSpan.FromMilliseconds(left).ToString5(), tnominee.count)
            : "Popup_Pet_Nominee_CanNotChange".L();
        btnChange.Interactable = canChange;
        // Accepting stays possible when the changes or the time for them have run out.
        btnDecide.Interactable = true;
    }

    public void RefreshEmpty()
    {
        // The click handler is removed, or a reused cell would still open the former pet's
        // tooltip.
        icon.RefreshEmpty().SetOnClick(null);
        petName.Text = "";
        petState.Text = "";
        btnChange.Interactable = false;
        btnDecide.Interactable = false;
    }

    public void OnChange()
    {
        Shell.PlayClick();
        _parent?.ShowChange(_tnominee);
    }

    public void OnDecide()
    {
        Shell.PlayClick();
        _parent?.ShowDecide(_tnominee);
    }
}
