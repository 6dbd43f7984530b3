/*
 * Stores where a drag begins and, when it ends, toggles the HP or MP list if it rose far enough.
 */
namespace Orvane;

// A swipe up on a potion button opens or closes its list.
public sealed partial class Scene_Game
{
    const float LeastPotionSwipe = 5;

    Vector2 _lastPotionMousePos;

    public void OnBeginDragPotion(PointerEvent evt) => _lastPotionMousePos = evt.Position;

    public void OnEndDragPotionHP(PointerEvent evt)
    {
        if (IsSwipeUp(evt))
            Panel_Dpad_Buttons.Get()?.TogglePotionList_HP();
    }

    public void OnEndDragPotionMP(PointerEvent evt)
    {
        if (IsSwipeUp(evt))
            Panel_Dpad_Buttons.Get()?.TogglePotionList_MP();
    }

    /// <summary>
    /// Exactly 5 is too little: from 100, a drag must end above 105.
    /// </summary>
    bool IsSwipeUp(PointerEvent evt) => evt.Position.Y - _lastPotionMousePos.Y > LeastPotionSwipe;
}
