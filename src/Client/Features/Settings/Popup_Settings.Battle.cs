/*
 * Shows the battle options from Stored and writes the player's changes back. FillBattle loads the
 * controls, and afterwards each handler stores its own new value: toggles and groups through
 * Change, sliders through ShowThreshold, since they count in steps while Stored holds percentages.
 * An option needs the same key in FillBattle and in its handler, because the record pairs the
 * value found with the value left by that key.
 */
using static Orvane.Popup_Settings.OptionKey;

namespace Orvane;

// The page for fighting, by hand and automatically.
public sealed partial class Popup_Settings
{
    /// <summary>
    /// One slider step is five percent: a stored 35 puts the slider at 7, and step 7 is stored as
    /// 35 again.
    /// </summary>
    const int PercentPerStep = 5;

    readonly Slider hpAutoPotion = null!, mpAutoPotion = null!, hpAutoSkill = null!, mpAutoSkill = null!;
    readonly Label txtHP = null!, txtMP = null!, txtHPSkill = null!, txtMPSkill = null!;
    readonly ToggleGroup tabAutoPlayRange = null!, tabAutoCounterAttack = null!, tabMannerMode = null!;
    readonly ToggleGroup tabAutoAttackMonsterGrade = null!, tabTabSetting = null!;
    readonly Toggle tabAutoPlayWithManualMove = null!, tabCameraShake = null!, tabWarningEffect = null!;
    readonly Toggle tabEnemySelector = null!, tabAllySelector = null!;

    void FillBattle()
    {
        FillThreshold(HP_POTION_CONDITION, hpAutoPotion, txtHP, Stored.hpAutoPotion);
        FillThreshold(MP_POTION_CONDITION, mpAutoPotion, txtMP, Stored.mpAutoPotion);
        FillThreshold(HP_SKILL_CONDITION, hpAutoSkill, txtHPSkill, Stored.hpAutoSkill);
        FillThreshold(MP_SKILL_CONDITION, mpAutoSkill, txtMPSkill, Stored.mpAutoSkill);
        Fill(MENUAL_MOVE_AT_AUTO, tabAutoPlayWithManualMove, Stored.useAutoWithManualMove);
        Fill(AUTO_RANGE, tabAutoPlayRange, Stored.autoPlayRangeIndex);
        Fill(AUTO_MANNER_MODE, tabMannerMode, Stored.useMannerMode);
        // The setting is a bool, but the group has two choices: on is index 0, recorded as all
        // monsters, and off is index 1, all except bosses. OnAutoAttackMonsterGrade turns the
        // index back with index == 0.
        Fill(AUTO_TARGET, tabAutoAttackMonsterGrade, IndexOf(Stored.useAutoWithBossMonster));
        Fill(AUTO_COUNTER, tabAutoCounterAttack, Stored.autoCounterAttackV2);
        Fill(TAB_RANGE, tabTabSetting, Stored.targetRangeIndex);
        Fill(SHAKE_CAMERA, tabCameraShake, Stored.useCameraShake);
        Fill(HP_WARNING, tabWarningEffect, Stored.useWarningEffect);
        Fill(ALLY_SELECTOR, tabAllySelector, Stored.useAllySelector);
        Fill(ENEMY_SELECTOR, tabEnemySelector, Stored.useEnemySelector);
    }

    void FillThreshold(string key, Slider slider, Label label, float percent)
    {
        // Set silently, as showing a stored value is not a change by the player.
        slider.SetSilently(percent / PercentPerStep);
        ShowPercent(key, label, percent);
    }

    /// <returns>The percentage.</returns>
    float ShowThreshold(string key, Label label, float steps)
    {
        ShowPercent(key, label, steps * PercentPerStep);
        return steps * PercentPerStep;
    }

    /// <summary>
    /// ShowThreshold updates the label and returns the percentage, so what is stored is what the
    /// label was given, not the slider's steps.
    /// </summary>
    void OnHPPotionSliderUpdated(float steps) => Stored.hpAutoPotion = ShowThreshold(HP_POTION_CONDITION, txtHP, steps);

    void OnMPPotionSliderUpdated(float steps) => Stored.mpAutoPotion = ShowThreshold(MP_POTION_CONDITION, txtMP, steps);

    void OnHPSkillSliderUpdated(float steps) => Stored.hpAutoSkill = ShowThreshold(HP_SKILL_CONDITION, txtHPSkill, steps);

    void OnMPSkillSliderUpdated(float steps) => Stored.mpAutoSkill = ShowThreshold(MP_SKILL_CONDITION, txtMPSkill, steps);

    void OnAutoPlayWithManualMove(bool isOn) => Change(MENUAL_MOVE_AT_AUTO, isOn, static on => Stored.useAutoWithManualMove = on);

    /// <summary>
    /// Stores the index of the choice, not a distance; the distance is the entry at that index in
    /// AUTO_PLAY_RANGE.
    /// </summary>
    void OnAutoPlayRange(int index) => Change(AUTO_RANGE, index, static range => Stored.autoPlayRangeIndex = range);

    void OnMannerMode(int index) => Change(AUTO_MANNER_MODE, index, static mode => Stored.useMannerMode = mode);

    void OnAutoAttackMonsterGrade(int index) => Change(AUTO_TARGET, index == 0, static on => Stored.useAutoWithBossMonster = on);

    /// <summary>
    /// Here delay is an index into AUTO_COUNT_TIME and not a time: a negative entry there is off,
    /// and 0 is instant.
    /// </summary>
    void OnAutoCounterAttack(int index) => Change(AUTO_COUNTER, index, static delay => Stored.autoCounterAttackV2 = delay);

    void OnTabSetting(int index) => Change(TAB_RANGE, index, static range => Stored.targetRangeIndex = range);

    void OnCameraShake(bool isOn) => Change(SHAKE_CAMERA, isOn, static on => Stored.useCameraShake = on);

    void OnWarningEffectChanged(bool isOn) => Change(HP_WARNING, isOn, static on => Stored.useWarningEffect = on);

    void OnAllySelectorChanged(bool isOn) => Change(ALLY_SELECTOR, isOn, static on => Stored.useAllySelector = on);

    void OnEnemySelectorChanged(bool isOn) => Change(ENEMY_SELECTOR, isOn, static on => Stored.useEnemySelector = on);
}
