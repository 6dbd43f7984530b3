namespace Orvane;

/// <summary>A banner's picture above the name and description of what it stands for. Children lie on the picture.</summary>
public sealed class BannerFace : Component
{
    /// <summary>The row with name and description, which has room for a price.</summary>
    public readonly SceneObject foot = null!;

    public Action? click;

    readonly Button btnBanner = null!;
    readonly Image imgBanner = null!;
    readonly Label txtName = null!, txtDesc = null!;

    /// <param name="reacts">Whether the picture can be clicked.</param>
    public void Show(Sprite? picture, ResourceShopProduct? product, bool reacts)
    {
        imgBanner.Sprite = picture;
        btnBanner.Focusable = reacts;
        txtName.Text = product?.name ?? "";
        txtDesc.Text = product?.desc ?? "";
    }

    void OnPicture()
    {
        if (btnBanner.Focusable)
            click?.Invoke();
    }
}
