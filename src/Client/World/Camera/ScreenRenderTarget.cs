namespace Orvane;

/// <summary>Has the camera on its object draw into a texture of the window's form, and shows that in an image.</summary>
public sealed class ScreenRenderTarget : Component
{
    public RawImage? rawImage;

    /// <summary>The texture's pixels along one of the window's.</summary>
    public float resolution = 1;

    RenderTexture? _rt;

    Vector2 WantedSize => Vector2.Max(Vector2.Truncate(Object.Stage.Window.Size * resolution), Vector2.One);

    /// <summary>Switches camera and image on.</summary>
    public void RefreshTargetTexture()
    {
        if (Get<Camera>() is not { } camera)
        {
            Remove();
            return;
        }

        if (_rt?.Size != WantedSize)
        {
            _rt?.Destroy();
            _rt = new RenderTexture((int)WantedSize.X, (int)WantedSize.Y);
        }
        Show(camera, _rt);
    }

    /// <summary>Switches camera and image off.</summary>
    public void ReleaseRenderTexture()
    {
        _rt?.Destroy();
        _rt = null;
        Show(Get<Camera>(), null);
    }

    /// <summary>Follows the window's size, while it has a texture.</summary>
    public void UpdateSize()
    {
        if (_rt != null && _rt.Size != WantedSize)
            RefreshTargetTexture();
    }

    protected override void OnFrame() => UpdateSize();

    protected override void OnDestroyed() => _rt?.Destroy();

    void Show(Camera? camera, RenderTexture? texture)
    {
        camera?.Target = texture;
        camera?.Enabled = texture != null;
        rawImage?.Texture = texture;
        rawImage.SetActiveReturn(texture != null);
    }
}
