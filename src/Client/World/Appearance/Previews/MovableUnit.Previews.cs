namespace Orvane;

// Another player who stands idle is photographed once, and the picture stands in for the layers until something happens.
public partial class MovableUnit
{
    const float IdleSecondsToPicture = 10;

    /// <summary>A pixel for each unit of the world, so that the picture is as crisp as the figure.</summary>
    const int PicturePixels = 128;

    internal static readonly Vector2 PictureCentre = new(0, 32);

    /// <summary>Where the unit looks on its picture; null while there is none.</summary>
    Vector2? pictureFacing;

    /// <summary>Counts the time that the unit stands idle, and changes between skin and picture.</summary>
    public void SetPreview()
    {
        if (!GameSettingsWithPlayer.Get().unitOptimize)
            return;
        bool isBusy = gs_state != 0 || gs_tunit is not { dead: false } || _velocity != Vector2.Zero;
        _idleTimer = isBusy ? 0 : Math.Min(_idleTimer + Time.Delta, IdleSecondsToPicture);
        bool isWanted = _idleTimer >= IdleSecondsToPicture;
        if (isWanted == isPreview)
            return;

        if (isWanted)
            CreateTexturePreview();
        isPreview = isWanted && !IsUnitPreviewTextureCleared();
        SetActiveUnitSkin(!isPreview);
        if (!isWanted)
            SetWeaponType();
    }

    public void CreateTexturePreview()
    {
        if (gs_tunit?.type != UnitType.PLAYER || _unitSkin == null || !IsUnitPreviewTextureCleared()
            || Object.Stage.Renderer == null || CameraManager.Get()?.UnitPreviewCamera is not { } camera)
            return;

        Dictionary<SceneObject, Layer> layers = [];
        NoteLayers(_prefab!, layers);
        _prefab!.SetLayerDeep(CameraManager.PreviewLayer);
        camera.OrthographicSize = PicturePixels / 2f;
        camera.Object.Position = Object.Position + new Vector3(PictureCentre, 0);
        SetUnitPreviewTexture(camera.Capture(PicturePixels, PicturePixels));
        pictureFacing = gs_direction;
        RestoreLayers(layers);
    }

    public void ClearTexturePreview()
    {
        _idleTimer = 0;
        pictureFacing = null;
        SetUnitPreviewTexture(null);
        if (!isPreview)
            return;
        SetActiveUnitSkin(true);
        SetWeaponType();
    }

    /// <summary>Shows the layers, or else the picture.</summary>
    public void SetActiveUnitSkin(bool isActive)
    {
        SetUnitPreviewSetActive(!isActive);
        if (_unitSkin == null)
            return;
        _unitSkin.SetActive(isActive);
        foreach (var slot in _unitSkin.slots)
            slot?.go?.SetActive(isActive);

        if (!isActive)
            SetUnitPreviewSortingOrder(_unitSkinSortingGroup!.SortingOrder);
        else if (isPreview)
        {
            isPreview = false;
            _oldSortingOrder = null;
        }
    }

    public bool IsUnitPreviewTextureCleared() => gs_s.IsUnitPreviewTextureCleared();

    public void SetUnitPreviewTexture(Texture? texture) => gs_s.SetUnitPreviewTexture(texture);

    public void SetUnitPreviewSetActive(bool isActive) => gs_s.SetUnitPreviewSetActive(isActive);

    public void SetUnitPreviewSortingOrder(int order) => gs_s.SetUnitPreviewSortingOrder(order);
}
