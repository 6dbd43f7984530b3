namespace Orvane;

/// <summary>A button that shows and hides a column of further buttons.</summary>
public sealed class ToggleListButton : Button
{
    /// <summary>The column whose children are the buttons.</summary>
    public SceneObject? buttonList;

    public int buttonSpacing = 8;

    /// <summary>What is shown while it is closed, and while it is open.</summary>
    public readonly List<SceneObject> stateOffObjectList = [], stateOnObjectList = [];

    ToggleListButtonCallBack? turnOnOffCallBack;

    public delegate void ToggleListButtonCallBack(ToggleListButton button);

    public bool IsOn { get; set; }

    public void SetTurnOn(bool isOn, bool isForce = false)
    {
        if (isOn == IsOn && !isForce)
            return;
        Chosen = IsOn = isOn;
        foreach (var shown in stateOnObjectList.Concat(buttonList?.Children.ToArray() ?? []))
            shown.SetActive(isOn);
        stateOffObjectList.ForEach(shown => shown.SetActive(!isOn));
        turnOnOffCallBack?.Invoke(this);
    }

    public void OnClickToggleButton() => SetTurnOn(!IsOn);

    public void SetTurnOnOffCallBack(ToggleListButtonCallBack? callback) => turnOnOffCallBack = callback;

    /// <param name="index">Its place in the column; below 0 for the end.</param>
    public SceneObject AddButton(SceneObject button, int index = -1)
    {
        button.SetActive(IsOn);
        button.SetParent(buttonList);
        button.SiblingIndex = index < 0 ? int.MaxValue : index;
        return button;
    }

    public SceneObject RemoveButton(SceneObject button, SceneObject? newParent)
    {
        if (button.Parent != buttonList)
            return button;
        button.SetActive(false);
        button.SetParent(newParent);
        return button;
    }

    /// <summary>Takes note of a new <see cref="buttonSpacing"/>; the column follows its buttons by itself.</summary>
    public void Relayout()
    {
        if (buttonList?.Box is { } column)
        {
            column.Flow = Flow.Column;
            column.Gap = buttonSpacing;
            column.Padding = new Edges(0, 0, buttonSpacing, 0);
        }
    }

    protected override void OnFirstActivate()
    {
        Relayout();
        SetTurnOn(IsOn, isForce: true);
    }

    protected override void OnPressed()
    {
        if (buttonList?.Children.Length > 0)
            OnClickToggleButton();
    }
}
