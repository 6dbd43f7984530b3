namespace Orvane;

// What steps put on the screen: the words of the guide, pictures, and objects made from templates.
public sealed partial class Panel_Tutorials
{
    const string ActionPad = "Dpad", ActionButton = "Attack";

    /// <summary>By the step's own number.</summary>
    readonly Dictionary<int, SceneObject> _images = [], _prefabs = [];

    readonly Box objLabel = null!;
    readonly Label txtLabel = null!;
    readonly Button btLabel = null!;
    readonly SceneObject trObjects = null!;
    readonly Template cellImage = null!;

    /// <summary>How far above a window's middle the step wants its words.</summary>
    float wordsRise;

    /// <summary>Keeps the player from touching anything but the guide.</summary>
    readonly SceneObject forcedBlocker = null!;

    /// <summary>What the words on the screen ask for, if that can be done without closing them first.</summary>
    QuestPattern? asked;

    static void Remove(Dictionary<int, SceneObject> shown, int id)
    {
        if (shown.Remove(id, out var gone) && gone.Exists())
            gone.Destroy();
    }

    static void RemoveAll(Dictionary<int, SceneObject> shown) => shown.Keys.ToList().ForEach(id => Remove(shown, id));

    void ClearShown()
    {
        ClearEmphasis();
        ClearDelay();
        StopScrolling();
        RemoveAll(_images);
        RemoveAll(_prefabs);
        ClearLabel();
    }

    void ShowLabel(QuestPattern step)
    {
        txtLabel.Text = step.text?.Replace(@"\n", "\n") ?? "";
        wordsRise = step.posY;
        PlaceWords();
        objLabel.SetActive(true);
        asked = HasScope ? null : NextWait();
        if (asked == null)
            return;
        objLabel.Get<Backdrop>()!.Opening = default(Rect);
        if (asked.type == QuestPatternType.WAIT_MOVE_UNIT)
            BeginWait(asked);
    }

    void HideLabel()
    {
        asked = null;
        objLabel.SetActive(false);
        objLabel.Get<Backdrop>()!.Opening = null;
    }

    void ClearLabel()
    {
        HideLabel();
        txtLabel.Text = "";
    }

    void OnLabel()
    {
        Shell.PlayClick();
        HideLabel();
        DoPattern();
    }

    void ShowImage(QuestPattern step)
    {
        if (step.sprite?.Get() is not { } sprite || _images.ContainsKey(step.id))
            return;
        var image = cellImage.Create<Image>(trObjects);
        _images[step.id] = image.Object;
        image.Sprite = sprite;
        image.Rect.Size = new Vector2(
            step.width == 0 ? sprite.Size.X : step.width, step.height == 0 ? sprite.Size.Y : step.height);
        image.Object.LocalPosition = new Vector2(step.posX, step.posY).WithZ();
        if (ActionPad.Equals(step.parent, StringComparison.OrdinalIgnoreCase) && Panel_Dpad_Buttons.Get() is { } pad)
        {
            image.Object.LocalPosition += trObjects.ToLocal(pad.Object.Position2D).WithZ();
            image.Object.LocalScale = pad.Object.LocalScale;
        }
    }

    /// <summary>An object over a unit, or on one of the pads.</summary>
    void ShowPrefab(QuestPattern step)
    {
        if (step.prefab?.Get() is not { } template)
            return;
        Remove(_prefabs, step.id);
        bool isForUnit = step.resourceID > 0 || step.unitTag != ResourceTag.UNKNOWN;
        var place = isForUnit ? FindUnit(step.resourceID, step.unitTag)?.Object : PadOf(step.parent);
        if (place == null)
            return;
        var shown = _prefabs[step.id] = template.Create(place);
        shown.LocalPosition = new Vector2(step.posX, step.posY).WithZ();
    }

    static SceneObject? PadOf(string? name) =>
        ActionPad.Equals(name, StringComparison.OrdinalIgnoreCase) ? Scene_Game.Get()?.dpadController.Object
        : ActionButton.Equals(name, StringComparison.OrdinalIgnoreCase) ? Panel_Dpad_Buttons.Get()?.rtDpadR.Object
        : null;

    /// <summary>By the id of its record, or else by a tag.</summary>
    static MovableUnit? FindUnit(long id, ResourceTag tag) => Scene_Game.Get()?.unitList.Find(unit =>
        unit.Exists() && unit.gs_resUnit is { } kind
        && (id > 0 ? kind.id == id : tag != ResourceTag.UNKNOWN && kind.ContainsTag(tag)));
}
