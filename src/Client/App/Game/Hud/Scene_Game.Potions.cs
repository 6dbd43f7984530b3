/*
 * Passes clicks on the potion buttons to panelDpadButtons, and toggles a list by its arrow or by a
 * swipe. A swipe needs OnBeginDragPotion first, as both end handlers measure from the position
 * that it stored.
 */
namespace Orvane;

// The potion buttons: a click drinks, and the arrow or a swipe up opens or closes the list.
public sealed partial class Scene_Game
{
    const float MinPotionSwipe = 5;

    Vector2 _lastPotionMousePos;

    public void OnClickPotionHP() => panelDpadButtons.potionHP.OnClickPotion();

    public void OnClickPotionMP() => panelDpadButtons.potionMP.OnClickPotion();

    public void OnClickToggleHP()
    {
        Shell.PlayClick();
        panelDpadButtons.TogglePotionList_HP();
    }

    public void OnClickToggleMP()
    {
        Shell.PlayClick();
        panelDpadButtons.TogglePotionList_MP();
    }

    public void OnBeginDragPotion(PointerEvent evt) => _lastPotionMousePos = evt.Position;

    public void OnEndDragPotionHP(PointerEvent evt)
    {
        if (IsSwipeUp(evt))
            panelDpadButtons.TogglePotionList_HP();
    }

    public void OnEndDragPotionMP(PointerEvent evt)
    {
        if (IsSwipeUp(evt))
            panelDpadButtons.TogglePotionList_MP();
    }

    /// <summary>
    /// Only the rise counts: sideways movement is ignored, and a downward drag gives a negative
    /// difference.
    /// </summary>
    bool IsSwipeUp(PointerEvent evt) => evt.Position.Y - _lastPotionMousePos.Y > MinPotionSwipe;
}
