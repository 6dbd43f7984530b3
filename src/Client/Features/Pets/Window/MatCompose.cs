namespace Orvane;

/// <summary>A place for one material in the compose tab. A click takes the material out again.</summary>
public sealed class MatCompose : Component
{
    public readonly Button btnCancel = null!;

    readonly Thumb thumb = null!;

    public long petID { get; private set; }

    public void Show(ResourceItem? pet, float alpha)
    {
        petID = pet?.id ?? 0;
        (pet == null ? thumb.RefreshEmpty() : thumb.RefreshItem(pet)).SetAlpha(alpha);
        btnCancel.SetActive(pet != null);
    }
}
