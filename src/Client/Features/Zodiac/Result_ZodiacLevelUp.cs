/*
 * Fills the labels and the zodiac's image from the data, raises a veil, starts a sound and an
 * effect, and waits. CoPlayResult unpacks the data and hands over to CoPlayZodiacLevelUp, which
 * does the work as a coroutine. A finally block clears the stage once the wait is over.
 */
using System.Collections;
using static Orvane.UIEffectManager.EffectAlignment;

namespace Orvane;

/// <summary>Celebrates a guardian's new level for a fixed time, in which nothing can be pressed.</summary>
public sealed class Result_ZodiacLevelUp : Result_Base
{
    const int EffectFrames = 500;
    const float UsualSeconds = 2;

    readonly SceneObject rtTarget = null!;
    readonly Image imgZodiac = null!;
    readonly Label txtName = null!, txtLevel = null!, txtPureHP = null!, txtPureMP = null!;
    readonly Sprite[] sprZodiac = [];

    public sealed class Data : IResultData
    {
        public int zodiac;
        public int totalLevel;
        public float pureHP;
        public float pureMP;
        public Action? onComplete;
    }

    protected override IEnumerator CoPlayResult(IResultData? playData)
    {
        // Null, or data of another type, ends the coroutine at once with nothing shown.
        if (playData is Data data)
            yield return CoPlayZodiacLevelUp(data.zodiac, data.totalLevel, data.pureHP, data.pureMP);
    }

    IEnumerator CoPlayZodiacLevelUp(int zodiac, int totalLevel, float pureHP, float pureMP)
    {
        txtName.Text = Zodiac.ToString(Zodiac.FromInteger(zodiac)).L();
        txtLevel.Text = "Popup_ZodiacLevelUp_Level".L(totalLevel);
        txtPureHP.Text = ValueGrammar.Print(pureHP);
        txtPureMP.Text = ValueGrammar.Print(pureMP);
        // Zodiacs count from 1 and sprites from 0, so zodiac 1 asks for the first sprite.
        imgZodiac.Sprite = sprZodiac.GetClamp(zodiac - 1);
        try
        {
            Shell.PlaySE("sfx_ui_zodiac_levelup_2");
            RaiseVeil(isDark: false);
            Effects.PlayEffect("Guardian_Upgrade", rtTarget, framesTotal: EffectFrames, alignment: TOP);
            // While GameData.ZODIAC is null, the wait is UsualSeconds.
            yield return Wait.Seconds(GameData.ZODIAC?.RESULT_ZODIACLEVELUP_TIME ?? UsualSeconds);
        }
        finally
        {
            ClearStage();
        }
    }
}
