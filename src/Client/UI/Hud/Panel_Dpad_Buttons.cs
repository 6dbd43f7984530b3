/*
 * Offers the button panel's calls without any effect: Get returns null, so callers must cope with
 * having no panel, the methods do nothing, and IsEmptyAutoPotions answers false. OverrideDpadR
 * does keep its value, but setting it redraws nothing.
 */
namespace Orvane;

/// <summary>The action and potion buttons of the HUD.</summary>
public sealed partial class Panel_Dpad_Buttons : EventBehaviour
{
    // Not built yet: the buttons.
    public static Panel_Dpad_Buttons? Get() => null;

    public void RefreshHPPotion(bool force) { }

    public void RefreshMPPotion(bool force) { }

    public void ShowPotionCriteriaHP(ResourceItem potion) { }

    public void ShowPotionCriteriaMP(ResourceItem potion) { }

    public void TogglePotionList_HP() { }

    public void TogglePotionList_MP() { }

    public IDpadButton? OverrideDpadR { get; set; }

    public void RefreshAutoButton(bool forced) { }

    public void RefreshFollowButton(bool forced) { }

    public void OnDpadR() { }

    public void RefreshGetDropButton(DropItem? touched) { }

    public bool IsEmptyAutoPotions() => false;
}
