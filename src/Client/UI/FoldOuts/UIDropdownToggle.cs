namespace Orvane;

/// <summary>A header that folds out the children written in it. The column around it makes room by itself.</summary>
[Unused]
public sealed class UIDropdownToggle : Widget
{
    const float OpeningSecondsPerPoint = 0.0001f, ClosingSecondsPerPoint = 0.0005f, HalfTurn = 180;

    readonly Toggle header = null!;
    readonly Label txtToggle = null!;
    readonly SceneObject objDropdown = null!, arrow = null!;

    Action<float>? onChangeSizeY;
    bool hasSelected;

    public string Text
    {
        get;
        set
        {
            field = value;
            txtToggle?.Text = value;
        }
    } = "";

    public bool IsOn => header.On;

    /// <param name="onChangeSizeY">Told the whole height at each step of a folding.</param>
    public void Init(bool isOn, Action<float>? onChangeSizeY = null)
    {
        this.onChangeSizeY = onChangeSizeY;
        Set(isOn, hasSelected: false, play: false);
    }

    /// <param name="hasSelected">The header stays marked while it is closed, since the chosen entry lies under it.</param>
    public void Set(bool isOn, bool hasSelected, bool play)
    {
        header.SetSilently(isOn);
        this.hasSelected = hasSelected;
        Refresh(isOn, hasSelected, play);
    }

    public void Refresh(bool isOn, bool hasSelected, bool play)
    {
        Tween.StopAll(this);
        header.Pose = hasSelected ? SkinState.On : SkinState.Normal;
        arrow.LocalRotation = isOn ? HalfTurn : 0;
        float from = objDropdown.ActiveSelf ? objDropdown.Rect.Height : 0;
        Rest(isOn);
        float to = isOn ? objDropdown.Box.MeasureHeight(Rect.Width).Wanted : 0;
        if (!play || from == to)
            return;

        objDropdown.SetActive(true);
        objDropdown.Box.Height = from;
        float seconds = Math.Abs(to - from) * (isOn ? OpeningSecondsPerPoint : ClosingSecondsPerPoint);
        Tween.To(from, to, seconds, Unfold).Eased(Ease.OutCirc).On(this).OnComplete(() => Rest(isOn));
    }

    public void SetEnable(bool isOn) => header.Interactable = isOn;

    public void OnToggle(bool isOn) => Refresh(isOn, hasSelected, play: true);

    protected override void OnCreated() => txtToggle.Text = Text;

    void Rest(bool isOpen)
    {
        objDropdown.Box.Height = Length.Auto;
        objDropdown.SetActive(isOpen);
    }

    void Unfold(float height)
    {
        objDropdown.Box.Height = height;
        onChangeSizeY?.Invoke(header.Rect.Height + height);
    }
}
