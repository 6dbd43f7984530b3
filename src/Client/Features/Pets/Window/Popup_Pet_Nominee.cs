namespace Orvane;

/// <summary>The pets that are on offer, to change or to accept.</summary>
// Not built yet: all of it.
public sealed class Popup_Pet_Nominee : PetPage
{
    public override void Refresh() { }
}
