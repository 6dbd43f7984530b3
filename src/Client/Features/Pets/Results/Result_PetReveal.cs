using System.Collections;
using static Orvane.UIEffectManager.EffectAlignment;

namespace Orvane;

/// <summary>An animation in which pets come out of eggs, through a slot machine each.</summary>
public abstract class Result_PetReveal : Result_Base
{
    /// <summary>The pause before a stopped machine shakes or changes its picture.</summary>
    protected const float TeaseDelay = 0.3f;

    public readonly Result_PetSlotUI textObject = null!;

    protected readonly SceneObject objButtons = null!;
    protected readonly Button? btnOpenAll = null;
    protected readonly Button btnDirectResult = null!;
    protected readonly List<FxSummonSlot> _fxSlots = [];
    protected bool _isDirectResult;

    readonly Label txtHint = null!;
    readonly List<(UIEffect Effect, Result_PetSlotUI Cell)> effectsAtCells = [];
    UIEffect? background;

    public Ease? curve { get; set; }

    protected static GameDataPet Rules => GameData.PET!;

    public virtual void OnClickDirectResult()
    {
        Shell.PlayClick();
        _isDirectResult = true;
        doSkip = true;
    }

    public override void OnSkip()
    {
        base.OnSkip();
        _fxSlots.ForEach(static machine => machine.StopPlaying());
    }

    // A turned window gives the cells another size.
    protected override void OnFrame()
    {
        foreach (var (effect, cell) in effectsAtCells)
            effect.LocalScale = cell.GetSlotScale();
    }

    /// <summary>Resets the state of the last animation, and hides everything that one reveals step by step.</summary>
    protected void ResetParts()
    {
        _fxSlots.Clear();
        effectsAtCells.Clear();
        _isDirectResult = false;
        if (!this.Exists())
            return;
        textObject.SetTextEnable(false);
        textObject.SetOpenCallBack(null);
        ShowButtons(false);
        ShowHint(null);
    }

    protected void ShowButtons(bool isShown, bool withOpenAll = false)
    {
        objButtons.SetActive(isShown);
        btnOpenAll?.SetActive(isShown && withOpenAll);
        btnDirectResult.SetActive(isShown);
    }

    protected void ShowHint(string? key)
    {
        if (txtHint.SetActiveReturn(key != null))
            txtHint.Text = key!.L();
    }

    protected UIEffect? PlayEffect(string name, Result_PetSlotUI? cell = null, int frames = UIEffectManager.Endless)
    {
        var effect = Effects.PlayEffect(
            name, cell?.GetSlotTransform(), localScale: cell?.GetSlotScale() ?? Vector2.One, framesTotal: frames,
            category: "Summon", alignment: TOP);
        if (effect != null && cell != null)
            effectsAtCells.Add((effect, cell));
        return effect;
    }

    protected void PlayBackground(string name)
    {
        background = PlayEffect(name);
        background?.EffectObject?.MoveToFirst();
    }

    /// <summary>The light of the pet's grade, behind all machines.</summary>
    protected void PlayLastEffect(ResourceItem pet, Result_PetSlotUI cell)
    {
        int grade = Math.Clamp(pet.minGrade, ItemGrade.NORMAL, ItemGrade.LAST);
        PlayEffect($"Summon_Last_{grade}", cell)?.EffectObject?.MoveToFirst();
        background?.EffectObject?.MoveToFirst();
    }

    /// <summary>Shows the one large egg until it is tapped.</summary>
    protected IEnumerator WaitForHatching(string idleEffect)
    {
        var idle = PlayEffect(idleEffect, textObject);
        ShowButtons(true);
        ShowHint("Result_TapToHatch");
        textObject.SetOpenCallBack(base.OnSkip);
        yield return WaitTouch();

        Effects.DestroyEffect(idle);
        ShowButtons(false);
        ShowHint(null);
        PlayEffect("Summon_Open_Good", textObject);
    }

    /// <summary>Puts a machine at the cell, which a tap on the cell stops. A direct result has no teaser.</summary>
    private protected FxSummonSlot PlayMachine(PetReel reel, Result_PetSlotUI cell)
    {
        var machine = PlayEffect("Summon_Slot_G", cell)!.EffectObject!.Get<FxSummonSlot>()!;
        var played = _isDirectResult ? reel.WithoutTeaser : reel;
        machine.Initialize(played.Items, played.Shown, played.Change, cell, curve);
        _fxSlots.Add(machine);
        cell.SetOpenCallBack(machine.StopPlaying);
        return machine;
    }

    protected IEnumerator WaitForClosing()
    {
        // An opened cell keeps no tap from the trigger, and no Enter if it was opened by keyboard.
        Result.Set_RaycasterEnable(false);
        Focus.Current.Give(null);
        ShowHint("Result_TapToClose");
        return WaitTouch();
    }
}
