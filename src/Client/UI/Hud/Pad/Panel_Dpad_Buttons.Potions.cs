/*
 * Passes the game's calls about health and mana potions on to two PotionButton instances, and
 * keeps their lists from being unfolded together: a toggle closes the other list first. When the
 * potion slots change or a unit is touched, both lists close and a redraw is requested, which the
 * panel carries out in its next frame. At login both buttons are refreshed at once instead.
 */
using static Orvane.GameEventType;

namespace Orvane;

// The two potion buttons, as the rest of the game speaks of them.
public sealed partial class Panel_Dpad_Buttons
{
    public readonly PotionButton potionHP = null!, potionMP = null!;

    /// <summary>
    /// False without a room. A room whose ResMap is null counts as dangerous, because the
    /// comparison is with true and null differs from it.
    /// </summary>
    public static bool IsInDanger => Room.Get() is { } room && room.ResMap?.ContainsTag(ResourceTag.SAFETY_AREA) != true;

    public void RefreshHPPotion(bool showPotionInfo) => potionHP.Refresh(showPotionInfo);

    public void RefreshMPPotion(bool showPotionInfo) => potionMP.Refresh(showPotionInfo);

    public void ShowPotionCriteriaHP(ResourceItem? resHP) => potionHP.ShowCriteria(resHP);

    public void ShowPotionCriteriaMP(ResourceItem? resMP) => potionMP.ShowCriteria(resMP);

    public void TogglePotionList_HP() => ToggleList(potionHP, potionMP);

    public void TogglePotionList_MP() => ToggleList(potionMP, potionHP);

    public SceneObject? GetHPPageCellByItemID(long itemID) => potionHP.GetCellByItemID(itemID);

    public SceneObject? GetMPPageCellByItemID(long itemID) => potionMP.GetCellByItemID(itemID);

    /// <summary>Whether the bag holds no potion that the player may drink.</summary>
    public bool IsEmptyAutoPotions() =>
        MyPlayer.Get() is not { } player || (player.GetPotionItems_HP() is [] && player.GetPotionItems_MP() is []);

    [OnEvent(MY_POTIONSLOTS_UPDATED, MY_UNIT_TOUCHED_UNIT)]
    public void HideAllPotionList()
    {
        potionHP.ShowList(false);
        potionMP.ShowList(false);
        Refresh();
    }

    // Both lists unfold in the same place.
    static void ToggleList(PotionButton button, PotionButton other)
    {
        other.ShowList(false);
        // IsListOpen is read before the change, so a second click on the same button closes its
        // list.
        button.ShowList(!button.IsListOpen);
    }

    [OnEvent(MY_PLAYER_LOGGED_IN)]
    void RefreshPotionsAtLogin() => RefreshPotions(IsInDanger);

    void RefreshPotions(bool showPotionInfo)
    {
        RefreshHPPotion(showPotionInfo);
        RefreshMPPotion(showPotionInfo);
    }
}
