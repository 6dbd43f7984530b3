using System.Collections;
using static Orvane.UIEffectManager.EffectAlignment;

namespace Orvane;

/// <summary>An animation that works on an item in the dark, lifts it into the light and then says what came of it.</summary>
public abstract class Result_ItemReveal : Result_Base
{
    const float AsideSeconds = 0.35f;

    /// <summary>Where the effects go to make room for the panel.</summary>
    static readonly Vector3 AsideInLandscape = new(-232, 0, 0), AsideInPortrait = new(0, 136, 0);

    protected readonly SceneObject panel_Info = null!;
    protected readonly AdvanceOutcome outcome = null!;

    readonly List<UIEffect> effects = [];

    protected void Begin()
    {
        effects.Clear();
        panel_Info.SetActive(false);
        RaiseVeil();
    }

    protected UIEffect? PlayEffect(string name)
    {
        var effect = Effects.PlayEffect(name, category: "Summon", alignment: TOP);
        if (effect != null)
            effects.Add(effect);
        return effect;
    }

    /// <summary>Plays an effect that holds an item's cell, with this item in it.</summary>
    protected void PlaySlot(string name, TItem item)
    {
        var slot = PlayEffect(name);
        var shared = GlobalData.Get();
        slot?.Get<Panel>("Slot_bg")?.Skin = shared.GetThumbBack((int)Thumb.BackType.SLOT_BG);
        slot?.Get<Image>("Thumb")?.Sprite = shared.ValidateSprite(item.GetData()?.sprite.Get());
        slot?.Get<Panel>("Slot")?.Skin = shared.GetSpriteGrade(ItemRule.GetGrade(item));
    }

    /// <summary>Skips to the end of the effects, moves them aside for the panel, and waits for a tap.</summary>
    protected IEnumerator ShowPanel()
    {
        foreach (var effect in effects)
        {
            effect.Hurry();
            Tween.Over(AsideSeconds, share =>
            {
                effect.Pos_Landscape = AsideInLandscape * share;
                effect.Pos_Portrait = AsideInPortrait * share;
            }).Eased(Ease.OutCubic).On(this);
        }

        panel_Info.SetActive(true);
        Result.Set_RaycasterEnable(true);
        return WaitTouch();
    }

    protected void End()
    {
        ClearStage();
        panel_Info.OrNull()?.SetActive(false);
    }
}
