/*
 * Shows what a unit says in place of its names, and the balloons of its skills. SayTyping and
 * SayEmoticon follow one pattern: end other speech, set the unit's flag, hide the names, show the
 * part and plan its fade. EndExpression undoes this, whether the fade has run out or something
 * else interrupts. The tweens carry the unit's LockSay, which lets them be stopped together.
 */
namespace Orvane;

// The typing line, the emoticon and the balloons of skills. Few units ever need them, so each is built on first use.
public partial class UnitUI
{
    const int SkillBalloonFrames = 500;

    /// <summary>Lifts all speech over all names.</summary>
    const int SpeechOrder = 20_000;

    readonly SceneObject trSkill = null!;

    UnitTypingBox? panelSayTyping;
    UnitEmoticon? imgBalloon;
    UIEffect? skillBalloon;
    /// <summary>
    /// Zero stands for no height set, and SayEmoticon then takes the unit's.
    /// </summary>
    float emoticonHeight;

    bool IsUnitVisible => unit is { transparency: > 0 } && unit.GetIsShowLayerForPhotoOption();

    /// <summary>
    /// A unit without a resource may not emote either, since the comparison with false fails on
    /// null.
    /// </summary>
    bool MayEmote => IsUnitVisible && unit!.gs_resUnit?.ContainsTag(ResourceTag.NO_EMOTICON) == false;

    /// <summary>In a crowd, what is said overlaps as the speakers do.</summary>
    public static int SpeechOrderAt(float y) => SpeechOrder + Terrain2D.SortingOrderAt(y);

    /// <param name="delay">The seconds for which the complete text stays.</param>
    public void SayTyping(string name, string text, Color color, float delay)
    {
        const float FadeSeconds = 1;
        if (!IsUnitVisible)
            return;
        // Also stops the tweens of the speech before, whose end would otherwise close the new line
        // too early.
        unit!.ClearAllExpression();
        if (text == "")
        {
            // Clearing redraws names only if something was showing, so it is done here for the
            // other case.
            RefreshAllNames();
            return;
        }

        panelSayTyping ??= Build<UnitTypingBox>();
        panelSayTyping.SetActive(true);
        // The flag goes up before the names are hidden, so that a refresh in the meantime does not
        // bring them back.
        unit.SetDoingSay(true, ExpressionType.SAY_TYPING);
        HideAllName();
        float seconds = panelSayTyping.Type(unit.gs_resUnit?.sprite.Get(), name, text, color);
        // If typing takes 3 seconds and delay is 2, the fade starts after 5 and ClearSayTyping
        // runs after 6.
        panelSayTyping.FadeOut(FadeSeconds).Delay(seconds + delay).Named(unit.LockSay).OnComplete(ClearSayTyping);
        RelayoutSayTyping();
    }

    public void RelayoutSayTyping()
    {
        if (panelSayTyping is { IsActive: true } && unit.Exists())
            panelSayTyping.Place(Object.Position2D, unit.Height);
    }

    public void ClearSayTyping() => EndExpression(panelSayTyping, ExpressionType.SAY_TYPING);

    public void SetEmoticonActive(bool active) => imgBalloon?.SetActive(active);

    public void SetEmoticonPosition(float height)
    {
        emoticonHeight = height;
        // The balloon may not be built yet; the stored height is then used when it is.
        imgBalloon?.Object.LocalPosition = new Vector3(0, height, 0);
    }

    /// <param name="loops">Below 1 it stays until it is cleared.</param>
    /// <param name="isCut">It goes quickly, after half of its loops.</param>
    public void SayEmoticon(string emotionID, int loops, bool useSound, bool isCut)
    {
        // An unknown emoticon is refused before anything is cleared, so speech under way goes on.
        if (!MayEmote || UnitEmoticon.Sheet?.GetAction(emotionID) == null)
            return;
        if (useSound && GameData.Get().GetDict("EmoticonIDs").GetValueOrDefault(emotionID) is { } sound)
            Shell.PlaySE(sound);
        unit!.ClearAllExpression();
        unit.SetDoingSay(true, ExpressionType.EMOTICON);
        HideAllName();

        imgBalloon ??= Build<UnitEmoticon>();
        imgBalloon.SetActive(true);
        SetEmoticonPosition(emoticonHeight > 0 ? emoticonHeight : unit.Height);
        imgBalloon.Play(emotionID);
        if (loops < 1)
            return;

        // With a length of 0.8 and 3 loops this is 2.4 seconds: the fade begins after 2.9 and
        // takes 1, or when cut after 1.2 and takes 0.2.
        float seconds = imgBalloon.Length * loops;
        imgBalloon.FadeOut(isCut ? 0.2f : 1).Delay(isCut ? seconds / 2 : seconds + 0.5f).Named(unit.LockSay)
            .OnComplete(ClearEmoticon);
    }

    public void ClearEmoticon() => EndExpression(imgBalloon, ExpressionType.EMOTICON);

    public void SayEmotionAction(string actionID, bool useSound)
    {
        if (!MayEmote || unit!.IsRiding)
            return;
        unit.SetIdleStateBreak();
        unit.PlayActionAnimation(actionID, useSound);
    }

    public void ShowSkillBalloon(string skillName) =>
        PlaySkillBalloon("Skilleffect_Ballon")?.Get<Label>("Text")?.Text = skillName;

    public void ShowSkillBalloonIcon() => PlaySkillBalloon("Skilleffect_Ballon_icon");

    /// <summary>Before the display goes to another unit.</summary>
    void ClearSpeech()
    {
        // Must run while unit is still set; without it EndExpression hides the part but leaves
        // flags and tweens behind.
        ClearSayTyping();
        ClearEmoticon();
        UIEffectManager.Existing?.DestroyEffect(skillBalloon);
        skillBalloon = null;
        emoticonHeight = 0;
    }

    void EndExpression(Component? shown, ExpressionType kind)
    {
        // A part that is not showing is left alone, so clearing it does not stop the tweens of
        // another kind.
        if (shown is not { Object.ActiveSelf: true })
            return;
        shown.SetActive(false);
        if (unit == null)
            return;
        Tween.StopAll(unit.LockSay);
        // Before the refresh, which would otherwise still find the unit speaking and keep its
        // names hidden.
        unit.SetDoingSay(false, kind);
        RefreshAllNames();
    }

    UIEffect? PlaySkillBalloon(string effect)
    {
        var effects = UIEffectManager.Get();
        // The former balloon goes first, so a display has one skill balloon at most.
        effects.DestroyEffect(skillBalloon);
        return skillBalloon = effects.PlayEffectOnUI(effect, trSkill, startActive: true, SkillBalloonFrames);
    }

    T Build<T>() where T : Component
    {
        var built = Template.Of<T>().Create<T>(Object);
        // Children are included, so that the whole part is drawn on the overhead layer.
        built.Object.SetLayerDeep(OverheadLayer);
        return built;
    }
}
