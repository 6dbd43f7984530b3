/*
 * Samples that put the action pad and its potion parts into a chosen state for display. Each Fill
 * receives the created object and changes the player, the object or both. They rely on a player
 * who already has potions, and PotionCellSample also on a pad in the scene.
 */
namespace Orvane;

/// <summary>The mana potion has just been drunk, and is not drunk automatically.</summary>
sealed class Panel_Dpad_ButtonsSample : SceneSample<Panel_Dpad_Buttons>, IHudSample
{
    protected override void Fill(Panel_Dpad_Buttons pad)
    {
        var player = MyPlayer.Get()!;
        var mana = ResourceItem.Get(player.potion_2)!;
        player.GetItemCoolTime(mana).Reset(3f);
        // Asked first, so a potion that is already off automatic use is left alone.
        if (player.IsAutoPotion(mana))
            player.SetNoUsePotionID(player.potion_2);
        // Comes last, so that the pad draws the cooldown and the changed setting.
        pad.Refresh();
    }
}

/// <summary>All that can show at once.</summary>
sealed class Panel_Dpad_ButtonsFullSample : SceneSample<Panel_Dpad_Buttons>
{
    protected override void Fill(Panel_Dpad_Buttons pad)
    {
        // The pad runs briefly and is then disabled, so that its own updates do not undo the parts
        // switched on below.
        Stage.Current.Play(0.1f);
        pad.Enabled = false;
        pad.btnAuto.Chosen = true;
        foreach (string name in (string[])
            ["btnFollow", "objAutoActive", "imgQuestDropItemEffect", "objInfoHP", "objInfoMP"])
            pad.Object.Find(name)!.SetActive(true);
    }
}

sealed class PotionButtonSample : SceneSample<PotionButton>
{
    protected override void Fill(PotionButton button)
    {
        button.Object.Box.Margin = new Edges(120, 120, 0, 120);
        button.Refresh(showPotionInfo: false);
        button.ShowList(true);
    }
}

sealed class PotionCellSample : SceneSample<PotionCell>
{
    /// <summary>
    /// Takes the first health potion, so the list must not be empty.
    /// </summary>
    protected override void Fill(PotionCell cell) =>
        cell.Show(Panel_Dpad_Buttons.Get()!.potionHP, MyPlayer.Get()!.GetPotionItems_HP()[0]);
}

sealed class Panel_PotionWarningSample : Sample<Panel_PotionWarning>
{
    protected override void Fill(Panel_PotionWarning hints)
    {
        hints.Show(ResourceItemType.HP_POTION, isShow: true);
        hints.Show(ResourceItemType.MP_POTION, isShow: true);
    }
}
