/*
 * Passes calls for names, health, gauges, picks, damage and speech on to the UnitUI that is bound
 * at the moment. UnitStarter.Init drops the binding and InitUnitUI sets it, so a display has to be
 * handed over after Init, not before. Nothing is stored here on the way: a call that comes while
 * no display is bound is lost, not made up for later.
 */
namespace Orvane;

// The way to the unit's overhead display. A unit that is out of the screen has none, and then nothing here does anything.
public sealed partial class UnitStarter
{
    /// <summary>
    /// Init sets this to null without a call to the display, so clearing or hiding the old one is
    /// up to whoever holds it.
    /// </summary>
    public UnitUI? unitUI { get; private set; }

    /// <summary>
    /// Null unbinds the display. For a new one the names are filled in after its own Init; whatever
    /// else callers had set through this class they must set again.
    /// </summary>
    public void InitUnitUI(UnitUI? unitUI)
    {
        this.unitUI = unitUI;
        unitUI?.Init();
        unitUI?.RefreshAllNames();
    }

    public void ShowUnitUI(bool active) => unitUI?.SetActive(active);

    public void SetStatUIPosition(Vector2 position) => unitUI?.SetStatUIPosition(position);

    public void SetStatUIActive(bool active) => unitUI?.SetStatUIActive(active);

    /// <summary>
    /// False means hidden or no display at all; a caller that has to tell the two apart must look
    /// at unitUI. The name tag getters answer in the same way.
    /// </summary>
    public bool GetStatUIActive() => unitUI?.GetStatUIActive() ?? false;

    public void RefreshAllNames() => unitUI?.RefreshAllNames();

    public void HideAllName() => unitUI?.HideAllName();

    /// <summary>
    /// Only a missing display stops the call: a null mark is still passed on, as are a null frame,
    /// ornament or quest template below.
    /// </summary>
    public void SetSpritePvpTeam(Sprite? mark) => unitUI?.SetSpritePvpTeam(mark);

    public void SetSpritePvpTeamActive(bool active) => unitUI?.SetSpritePvpTeamActive(active);

    public void SetImgNameTagInset(Vector4 inset) => unitUI?.SetImgNameTagInset(inset);

    public void SetImgNameTagSprite(Sprite? frame) => unitUI?.SetImgNameTagSprite(frame);

    public bool GetImgNameTagActive() => unitUI?.GetImgNameTagActive() ?? false;

    public void SetImgNameTagActive(bool active) => unitUI?.SetImgNameTagActive(active);

    public void SetImgNameTagCenterSprite(Sprite? ornament) => unitUI?.SetImgNameTagCenterSprite(ornament);

    public bool GetImgNameTagCenterActive() => unitUI?.GetImgNameTagCenterActive() ?? false;

    public void SetImgNameTagCenterActive(bool active) => unitUI?.SetImgNameTagCenterActive(active);

    /// <summary>
    /// Carries no value, so it has to be called after the unit's health has changed, not before.
    /// </summary>
    public void RefreshHP() => unitUI?.RefreshHP();

    public void RelayoutHP(float width, float height) => unitUI?.RelayoutHP(width, height);

    public void ShowCooltimeGauge(float fillAmount) => unitUI?.ShowCooltimeGauge(fillAmount);

    public void HideCooltimeGauge() => unitUI?.HideCooltimeGauge();

    public void ShowFrameGauge(float fillAmount) => unitUI?.ShowFrameGauge(fillAmount);

    public void HideFrameGauge() => unitUI?.HideFrameGauge();

    public void ShowCaptureGauge(float fillAmount) => unitUI?.ShowCaptureGauge(fillAmount);

    public void HideCaptureGauge() => unitUI?.HideCaptureGauge();

    public void SetCaptureColor(Color bgColor, Color gaugeColor) => unitUI?.SetCaptureColor(bgColor, gaugeColor);

    public void RefreshAutoAttackIcon(bool isOn) => unitUI?.RefreshAutoAttackIcon(isOn);

    public void RefreshAutoMovingIcon(bool isOn) => unitUI?.RefreshAutoMovingIcon(isOn);

    public void ShowIconQuestTarget(Template? template) => unitUI?.ShowIconQuestTarget(template);

    public void ClearIconQuestTarget() => unitUI?.ClearIconQuestTarget();

    public void ShowPick(int skillID, int number, bool canPick, Color color) =>
        unitUI?.ShowPick(skillID, number, canPick, color);

    public void HidePick(int skillID) => unitUI?.HidePick(skillID);

    public void RemovePickFlag(int skillID) => unitUI?.RemovePickFlag(skillID);

    public void ClearPick() => unitUI?.ClearPick();

    public void SetAura(int grade, bool active) => unitUI?.SetAura(grade, active);

    /// <summary>
    /// Damage is not queued for a unit without a display: a hit taken then shows no number once a
    /// display is bound.
    /// </summary>
    public void ShowDamage(int damage, int damageType, long attackerID) => unitUI?.ShowDamage(damage, damageType, attackerID);

    public void ClearDamage() => unitUI?.ClearDamage();

    public void SayTyping(string name, string text, Color color, float delay) => unitUI?.SayTyping(name, text, color, delay);

    public void RelayoutSayTyping() => unitUI?.RelayoutSayTyping();

    public void ClearSayTyping() => unitUI?.ClearSayTyping();

    public void SetEmoticonPosition(float height) => unitUI?.SetEmoticonPosition(height);

    public void SayEmoticon(string emotionID, int loops, bool useSound, bool isCut) =>
        unitUI?.SayEmoticon(emotionID, loops, useSound, isCut);

    public void ClearEmoticon() => unitUI?.ClearEmoticon();

    public void SayEmotionAction(string emotionID, bool useSound) => unitUI?.SayEmotionAction(emotionID, useSound);

    public void ShowSkillBalloon(string skillName) => unitUI?.ShowSkillBalloon(skillName);

    public void ShowSkillBalloonIcon() => unitUI?.ShowSkillBalloonIcon();
}
