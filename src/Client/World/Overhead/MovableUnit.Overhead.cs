/*
 * Forms the unit's side of its overhead display: gauges, names, speech and marks. InitUnitUI
 * fetches a display from Panel_UnitUI, gives it to gs_s and then sends it the unit's present
 * state; later calls mostly pass straight through gs_s, while balloons go to Panel_ChatBalloons.
 * The unit itself keeps what must outlast a display or be asked from elsewhere: the speech flags,
 * the capture colours and the name tag's item. UnitUI sets the flags through SetDoingSay and reads
 * them back through GetDoingSay to decide whether names may show.
 */
namespace Orvane;

// What is shown over and under the unit. Most of it is handed on to the starter.
public partial class MovableUnit
{
    /// <summary>
    /// RelayoutHP uses the first as a lower limit for the gauge's width and picks one of the two
    /// heights by the BOSS tag.
    /// </summary>
    const float NarrowestGauge = 30, GaugeHeight = 5, BossGaugeHeight = 16;

    /// <summary>Names the tweens of the unit's speech, so that they can be stopped together.</summary>
    public readonly object LockSay = new();

    /// <summary>
    /// One flag for each kind of speech, so that ending one kind does not bring the names back
    /// while another still shows.
    /// </summary>
    bool doingEmoticon, doingSayTyping, doingSayBalloon;

    /// <summary>A display that comes during a capture has to be coloured too.</summary>
    (Color Ground, Color Gauge)? captureColors;

    /// <summary>The item that frames the name.</summary>
    public ResourceItem? ResNameTag { get; set; }

    /// <summary>Takes an overhead display from the scene's pool and fills it.</summary>
    public virtual void InitUnitUI()
    {
        // This has to come first, since the calls below reach the new display through gs_s.
        // Without a panel in the scene gs_s is given null.
        gs_s.InitUnitUI(Panel_UnitUI.Get()?.SetUnitUI(this));
        SetStatUIPosition(new(0, Height));
        // A display from the pool may have served another unit, so both the fill and the size of
        // the health gauge are set anew.
        RefreshHP();
        RelayoutHP();
        if (UnitRule.IsNPC(this))
            RefreshNPCUnitIcon();
        RefreshAura();
        // The pattern matches only when colours were stored, so a unit that never had
        // SetCaptureColor called leaves the display's colours alone.
        if (captureColors is var (ground, gauge))
            gs_s.SetCaptureColor(ground, gauge);
        checkedOutOfScreen = true;
    }

    /// <summary>Who has turned into a pet shows its grade.</summary>
    public void RefreshAura()
    {
        // Outside a transformation, or when the pet's data is missing, the shape is null and the
        // aura is switched off with grade 0.
        var shape = IsTransforming ? _tunit?.pet2.GetData() : null;
        SetAura(shape?.minGrade ?? 0, shape != null);
    }

    /// <summary>
    /// ALL writes the three flags at once; any other value writes its own and leaves the rest.
    /// Setting SAY_BALLOON to false while an emoticon plays thus leaves doingEmoticon true.
    /// </summary>
    public void SetDoingSay(bool isDoingSay, ExpressionType expressionType)
    {
        if (expressionType is ExpressionType.EMOTICON or ExpressionType.ALL)
            doingEmoticon = isDoingSay;
        if (expressionType is ExpressionType.SAY_TYPING or ExpressionType.ALL)
            doingSayTyping = isDoingSay;
        if (expressionType is ExpressionType.SAY_BALLOON or ExpressionType.ALL)
            doingSayBalloon = isDoingSay;
    }

    /// <summary>
    /// ALL asks whether at least one kind is under way, not whether all are: with only
    /// doingSayTyping set it gives true.
    /// </summary>
    public bool GetDoingSay(ExpressionType expressionType) => expressionType switch
    {
        ExpressionType.EMOTICON => doingEmoticon,
        ExpressionType.SAY_TYPING => doingSayTyping,
        ExpressionType.SAY_BALLOON => doingSayBalloon,
        _ => doingEmoticon || doingSayTyping || doingSayBalloon,
    };

    /// <summary>
    /// Needs the unit's resource for its width and does nothing before there is one. A body 22 wide
    /// gets a gauge of 30 by 5, and a boss 120 wide one of 120 by 16.
    /// </summary>
    public void RelayoutHP()
    {
        if (gs_resUnit is not { } body)
            return;
        float height = body.ContainsTag(ResourceTag.BOSS) ? BossGaugeHeight : GaugeHeight;
        gs_s.RelayoutHP(Math.Max(body.width, NarrowestGauge), height);
    }

    /// <summary>
    /// Like RelayoutHP it takes its sizes from the resource, and leaves the mask as it was when
    /// there is none.
    /// </summary>
    public void UpdateStencilMask()
    {
        if (gs_resUnit is { } body)
            gs_s.UpdateStencilMask(body.width, body.height, body.stencilScale);
    }

    /// <summary>
    /// Balloons belong to their own panel and not to the unit's display, so gs_s is passed by. Note
    /// that delay and type change places with enableLongText and the colour kept in order before
    /// them.
    /// </summary>
    public void SetBalloonText(
        string sayName, string text, Color bubbleColor, bool enableLongText, float delay, UnitChatBalloon.BalloonType type) =>
        Panel_ChatBalloons.Get()?.SetBalloonText(this, sayName, text, bubbleColor, enableLongText, delay, type);

    /// <summary>
    /// The panel finds the balloon by the unit's id, so gs_id must still be the one under which the
    /// balloon was shown.
    /// </summary>
    public void ClearBalloonText(UnitChatBalloon.BalloonType type) => Panel_ChatBalloons.Get()?.ReturnBalloon(gs_id, type);

    /// <summary>
    /// UnitUI calls this before it shows new speech. An expression that ends drops its own flag and
    /// redraws the names, which stay hidden until the last flag has fallen.
    /// </summary>
    public void ClearAllExpression()
    {
        ClearSayTyping();
        ClearBalloonText(UnitChatBalloon.BalloonType.ALL);
        ClearEmoticon();
    }

    public Camera? GetWorldCamera() => gs_s.GetWorldCamera();

    public void SetStatUIPosition(Vector2 position) => gs_s.SetStatUIPosition(position);

    public void SetStatUIActive(bool active) => gs_s.SetStatUIActive(active);

    public bool GetStatUIActive() => gs_s.GetStatUIActive();

    public void RefreshAllNames() => gs_s.RefreshAllNames();

    public void HideAllName() => gs_s.HideAllName();

    public void SetSpritePvpTeam(Sprite? mark) => gs_s.SetSpritePvpTeam(mark);

    public void SetSpritePvpTeamActive(bool active) => gs_s.SetSpritePvpTeamActive(active);

    public void SetImgNameTagInset(Vector4 inset) => gs_s.SetImgNameTagInset(inset);

    public void SetImgNameTagSprite(Sprite? frame) => gs_s.SetImgNameTagSprite(frame);

    public bool GetImgNameTagActive() => gs_s.GetImgNameTagActive();

    public void SetImgNameTagActive(bool active) => gs_s.SetImgNameTagActive(active);

    public void SetImgNameTagCenterSprite(Sprite? ornament) => gs_s.SetImgNameTagCenterSprite(ornament);

    public bool GetImgNameTagCenterActive() => gs_s.GetImgNameTagCenterActive();

    public void SetImgNameTagCenterActive(bool active) => gs_s.SetImgNameTagCenterActive(active);

    public void RefreshHP() => gs_s.RefreshHP();

    public void ShowCooltimeGauge(float fillAmount) => gs_s.ShowCooltimeGauge(fillAmount);

    public void HideCooltimeGauge() => gs_s.HideCooltimeGauge();

    public void ShowFrameGauge(float fillAmount) => gs_s.ShowFrameGauge(fillAmount);

    public void HideFrameGauge() => gs_s.HideFrameGauge();

    public void ShowCaptureGauge(float fillAmount) => gs_s.ShowCaptureGauge(fillAmount);

    public void HideCaptureGauge() => gs_s.HideCaptureGauge();

    /// <summary>
    /// The colours are stored as well as passed on, because the unit may get another display during
    /// the capture; InitUnitUI then applies them again.
    /// </summary>
    public void SetCaptureColor(Color bgColor, Color gaugeColor)
    {
        captureColors = (bgColor, gaugeColor);
        gs_s.SetCaptureColor(bgColor, gaugeColor);
    }

    public void RefreshAutoAttackIcon(bool isOn) => gs_s.RefreshAutoAttackIcon(isOn);

    public void RefreshAutoMovingIcon(bool isOn) => gs_s.RefreshAutoMovingIcon(isOn);

    public void ShowIconQuestTarget(Template? template) => gs_s.ShowIconQuestTarget(template);

    public void ClearIconQuestTarget() => gs_s.ClearIconQuestTarget();

    public void ShowPick(int skillID, int number, bool canPick, Color color) => gs_s.ShowPick(skillID, number, canPick, color);

    public void HidePick(int skillID) => gs_s.HidePick(skillID);

    public void RemovePickFlag(int skillID) => gs_s.RemovePickFlag(skillID);

    public void ClearPick() => gs_s.ClearPick();

    /// <summary>
    /// RefreshAura works out both arguments from the unit's transformation; a direct call holds
    /// only until that runs again.
    /// </summary>
    public void SetAura(int grade, bool active) => gs_s.SetAura(grade, active);

    public void ClearDamage() => gs_s.ClearDamage();

    /// <summary>
    /// UnitUI.SayTyping clears the unit's other expressions itself, so a caller need not do so
    /// first. An empty text only clears.
    /// </summary>
    public void SayTyping(string name, string text, Color color, float delay) => gs_s.SayTyping(name, text, color, delay);

    public void ClearSayTyping() => gs_s.ClearSayTyping();

    /// <summary>
    /// In UnitUI a height above 0 is kept for later emoticons, while 0 makes the next one stand at
    /// the unit's Height.
    /// </summary>
    public void SetEmoticonPosition(float height) => gs_s.SetEmoticonPosition(height);

    /// <summary>
    /// With loops below 1 the emoticon has no end of its own and stays until ClearEmoticon or other
    /// speech removes it.
    /// </summary>
    public void SayEmoticon(string emotionID, int loops, bool useSound, bool isCut) =>
        gs_s.SayEmoticon(emotionID, loops, useSound, isCut);

    public void ClearEmoticon() => gs_s.ClearEmoticon();

    /// <summary>
    /// Plays an animation on the unit itself, so it sets no speech flag and the names stay.
    /// </summary>
    public void SayEmotionAction(string emotionID, bool useSound) => gs_s.SayEmotionAction(emotionID, useSound);

    public void ShowSkillBalloon(string skillName) => gs_s.ShowSkillBalloon(skillName);

    public void ShowSkillBalloonIcon() => gs_s.ShowSkillBalloonIcon();

    public void ShowCanvas(bool isShow) => gs_s.ShowCanvas(isShow);

    public void SetWorldCamera(Camera? camera) => gs_s.SetWorldCamera(camera);

    public void ShowDeadIcon(bool isShow) => gs_s.ShowDeadIcon(isShow);

    public void ShowSprite(bool isShow) => gs_s.ShowSprite(isShow);

    public void SetActiveTouchTrigger(bool active) => gs_s.SetActiveTouchTrigger(active);

    public bool GetTileMarkActive() => gs_s.GetTileMarkActive();

    public void SetTileMarkActive(bool active) => gs_s.SetTileMarkActive(active);

    public void SetTileMarkColor(bool isGroupTarget) => gs_s.SetTileMarkColor(isGroupTarget);
}
