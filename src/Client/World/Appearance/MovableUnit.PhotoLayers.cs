namespace Orvane;

// Keeping the unit out of the player's photographs, by moving what it draws to a layer that the world's camera does not see.
public partial class MovableUnit
{
    /// <summary>Where the unit's objects belong; empty while it is shown.</summary>
    readonly Dictionary<SceneObject, Layer> dicDefaultLayer = [];

    /// <summary>Whether the photo screen leaves this kind of unit in the picture.</summary>
    internal bool IsInPhoto => PhotoKind is not { } kind || Popup_PhotoOption.GetModeValue(kind);

    internal Popup_PhotoOption.MODE? PhotoKind => gs_tunit?.type switch
    {
        UnitType.PET => Popup_PhotoOption.MODE.PET,
        UnitType.NPC or UnitType.QUEST_NPC => Popup_PhotoOption.MODE.NPC,
        UnitType.PLAYER => isLocalPlayer ? Popup_PhotoOption.MODE.MY_CHARACTER : Popup_PhotoOption.MODE.OTHER_CHARACTER,
        _ => null,
    };

    public bool GetIsShowLayerForPhotoOption() => dicDefaultLayer.Count == 0;

    /// <param name="isForced">Also while the photo screen is closed.</param>
    public void SetChangeLayerForPhotoOption(bool isShow, bool isForced)
    {
        if (!isForced && Shell.GetPopup<Popup_PhotoOption>() == null)
            return;
        SetStatUIActive(isShow);
        if (isShow)
        {
            RestoreLayers(dicDefaultLayer);
            RefreshAllNames();
            return;
        }
        HideFromCamera();
        ClearEmoticon();
        ClearBalloonText(UnitChatBalloon.BalloonType.ALL);
    }

    /// <summary>Hides what a hidden unit has put on since.</summary>
    public void RefreshLayerForPhotoOption()
    {
        if (!GetIsShowLayerForPhotoOption())
            HideFromCamera();
    }

    /// <summary>
    /// After a refresh: hides an invisible enemy's name, and applies what the photo screen says of this kind of unit.
    /// </summary>
    public void UpdateShowLayer(bool isTransparent)
    {
        if (isTransparent && !isLocalPlayer && !MyPlayerUnitManager.IsFriendlyWith(this, includeNPC: false) && IsAllPVP())
        {
            SetStatUIActive(false);
            return;
        }

        SetStatUIActive(IsInPhoto);
        if (PhotoKind != null)
            SetChangeLayerForPhotoOption(IsInPhoto, isForced: false);
        RefreshAllNames();
    }

    static void NoteLayers(SceneObject top, Dictionary<SceneObject, Layer> layers)
    {
        layers[top] = top.Layer;
        foreach (var child in top.Children)
            NoteLayers(child, layers);
    }

    static void RestoreLayers(Dictionary<SceneObject, Layer> layers)
    {
        foreach (var (part, layer) in layers)
            part.Layer = layer;
        layers.Clear();
    }

    // Colliders stay where they are: a unit that is not seen is still in the way.
    void HideFromCamera()
    {
        RestoreLayers(dicDefaultLayer);
        NoteLayers(Object, dicDefaultLayer);
        foreach (var part in dicDefaultLayer.Keys.Where(part => part != Object && part.Get<BoxCollider>() == null))
            part.Layer = CameraManager.UnseenLayer;
    }
}
