namespace Orvane;

/// <summary>A banner's picture, and under it the name and the description of what it stands for.</summary>
public sealed class BannerFace : Component
{
    public Action? click;

    readonly Button btnBanner = null!;
    readonly Image imgBanner = null!;
    readonly Label txtName = null!, txtDesc = null!;

    /// <param name="reacts">A click on the picture leads somewhere.</param>
    public void Show(Sprite? picture, ResourceShopProduct? product, bool reacts)
    {
        imgBanner.Sprite = picture;
        btnBanner.SetActive(reacts);
        txtName.Text = product?.name ?? "";
        txtDesc.Text = product?.desc ?? "";
    }

    void OnPicture() => click?.Invoke();
}
