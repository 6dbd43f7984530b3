namespace Orvane.Engine;

/// <summary>Lets the player carry something to a <see cref="DropTarget"/>. A copy of its picture follows the pointer.</summary>
public sealed class DragSource : Widget, IDragHandler
{
    const float LeftBehindAlpha = 0.4f;

    Image? picture;
    SceneObject? ghost;

    /// <summary>What is carried. Without any, the drag goes to the list around it.</summary>
    public object? Payload { get; set; }

    public void OnBeginDrag(PointerEvent pointer)
    {
        if (Payload == null || Get<Control>() is { IsUsable: false })
        {
            pointer.HandDragUp(Object);
            return;
        }

        picture = Object.GetAllInChildren<Image>()
            .Find(image => image.IsActive && (image.Sprite != null || image.Icon != null));
        if (picture == null || Object.GetInParents<Canvas>() is not { } canvas)
            return;
        ghost = new SceneObject("Carried", canvas.Object);
        ghost.Rect.Size = picture.Rect.Size;
        ghost.Add(new Image { Sprite = picture.Sprite, Icon = picture.Icon, Mode = picture.Mode, Color = picture.Color });
        picture.Alpha = LeftBehindAlpha;
    }

    public void OnDrag(PointerEvent pointer) => ghost.OrNull()?.Position2D = pointer.Position;

    public void OnEndDrag(PointerEvent pointer) => PutBack();

    protected override void OnDeactivate() => PutBack();

    void PutBack()
    {
        ghost.OrNull()?.DestroyNow();
        picture?.Alpha = 1;
        ghost = null;
        picture = null;
    }
}
