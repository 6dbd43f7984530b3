/*
 * Holds a draft of the filter in the tab and the sliders alone; Shell keeps the one in force until
 * OnOK stores the draft. A slider's handler stops it at the other end of its range, and typed
 * levels come back through OnSetLevelInput. Both ways end in ShowRanges, which writes the labels
 * from the sliders. On OK the window searches anew if the filter has changed, and otherwise only
 * refreshes its first step.
 */
namespace Orvane;

/// <summary>Edits the filter of the exchange's search: a job, a range of grades and a range of upgrade levels.</summary>
public sealed class Popup_ItemExchange_Search_Setting : UIPopup
{
    readonly UITabManager tabJob = null!;
    readonly Slider sliderGradeMin = null!, sliderGradeMax = null!, sliderLevelMin = null!, sliderLevelMax = null!;
    readonly Label txtGrades = null!, txtLevels = null!;
    Popup_ItemExchange? _parent;

    public void Initialize(Popup_ItemExchange? parent)
    {
        _parent = parent;
        OnResetAll();
        Shell.DispatchEvent(GameEventType.SHOW_ITEM_EXCHANGE_SEARCH_POPUP);
    }

    /// <summary>Back to the filter that is in force.</summary>
    public void OnResetAll()
    {
        var filter = Shell.GetItemExchangeSearchInfo();
        // No callback, since this loads a stored choice and is not a press by the player.
        tabJob.SetCurrentIndex(filter.job, callBack: false);
        sliderGradeMin.SetSilently(filter.gradeMin);
        sliderGradeMax.SetSilently(filter.gradeMax);
        // Comes last because it also redraws both labels, which read the grade sliders set above.
        OnSetLevelInput(filter.levelMin, filter.levelMax);
    }

    /// <summary>
    /// Passes the levels of the draft, not those of the filter in force.
    /// </summary>
    public void OnClickLevelInput() =>
        Shell.ShowPopup<Popup_ItemExchange_Search_Input>().Initialize(this, (int)sliderLevelMin.Value, (int)sliderLevelMax.Value);

    public void OnSetLevelInput(int levelMin, int levelMax)
    {
        // A reversed or out-of-range pair is dropped whole: 5 to 3 leaves both sliders where they
        // were.
        if (levelMin >= 0 && levelMin <= levelMax && levelMax <= Constants.MAX_ITEM_UPGRADE_LEVEL)
        {
            sliderLevelMin.SetSilently(levelMin);
            sliderLevelMax.SetSilently(levelMax);
        }
        ShowRanges();
    }

    public override void OnOK()
    {
        // One call both stores the filter and tells whether it differs from the old one.
        bool hasChanged = Shell.SetItemExchangeSearchInfo(
            tabJob.CurrentIndex, (int)sliderGradeMin.Value, (int)sliderGradeMax.Value, (int)sliderLevelMin.Value,
            (int)sliderLevelMax.Value);
        if (hasChanged)
            _parent.OrNull()?.OnSearchProductStep1();
        else
            _parent.OrNull()?.RefreshSearchStep1();
        base.OnOK();
    }

    /// <summary>
    /// With the maximum at 4, dragging the minimum to 6 puts it back to 4, so the two can meet but
    /// not cross.
    /// </summary>
    void OnGradeMinSliderUpdated(float value) => MoveSlider(sliderGradeMin, Math.Min(value, sliderGradeMax.Value));

    void OnGradeMaxSliderUpdated(float value) => MoveSlider(sliderGradeMax, Math.Max(value, sliderGradeMin.Value));

    void OnLevelMinSliderUpdated(float value) => MoveSlider(sliderLevelMin, Math.Min(value, sliderLevelMax.Value));

    void OnLevelMaxSliderUpdated(float value) => MoveSlider(sliderLevelMax, Math.Max(value, sliderLevelMin.Value));

    void MoveSlider(Slider slider, float value)
    {
        // Set silently, so that the correction does not call the slider's handler again.
        slider.SetSilently(value);
        ShowRanges();
    }

    void ShowRanges()
    {
        txtGrades.Text =
            $"{ItemGrade.GetGradeText((int)sliderGradeMin.Value)} – {ItemGrade.GetGradeText((int)sliderGradeMax.Value)}";
        txtLevels.Text = $"+{sliderLevelMin.Value} – +{sliderLevelMax.Value}";
    }
}
