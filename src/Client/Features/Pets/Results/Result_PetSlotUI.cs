/*
 * Holds the place of one pet in a show: the button that effects are attached to, and the texts for
 * its grade and name. The shows play effects at GetSlotTransform with GetSlotScale, and
 * FxSummonSlot calls SetText when it shows a pet. A tap runs OnClick, which calls whatever
 * callback is set at that time, so the same cell can first open the egg and later stop the
 * machine.
 */
namespace Orvane;

/// <summary>A pet's place in the animation: a button over its effects, and its grade and name below.</summary>
public sealed class Result_PetSlotUI : Component
{
    /// <summary>The side of a slot machine at its own size.</summary>
    const float MachineSize = 100;

    public readonly Button btnSlot = null!;
    public readonly Label txtGrade = null!, txtName = null!;

    readonly SceneObject textObject = null!;
    bool _isOpenReady;
    int _index;
    Action? _openCallBack;

    /// <summary>How large its effects are played.</summary>
    public float Zoom { get; set => Restyle(ref field, value); } = 1;

    public TextStyle? GradeStyle { get; set => Restyle(ref field, value); }

    public TextStyle? NameStyle { get; set => Restyle(ref field, value); }

    CanvasGroup cgTxt => textObject.GetOrAdd<CanvasGroup>();

    public void SetText(ResourceItem? resPet)
    {
        // Null hides the texts but leaves the old words in the labels.
        SetTextEnable(resPet != null);
        if (resPet == null)
            return;
        string grade = ItemGrade.GetGradeText(resPet.minGrade);
        txtGrade.Text = resPet.type == ResourceItemType.PET ? $"{grade} {$"Pet_Type_{(int)resPet.petType}".L()}" : grade;
        txtGrade.Ink = ItemLooks.InkOfGrade(resPet.minGrade);
        txtName.Text = resPet.name;
        SetTextAlpha(1);
    }

    public void SetTextAlpha(float value) => cgTxt.Opacity = value;

    public void SetTextEnable(bool enable) => textObject.SetActive(enable);

    public void SetSlotEnable(bool enable) => SetActive(enable);

    public void SetOpenReady(bool isReady) => _isOpenReady = isReady;

    public bool GetOpenReady() => _isOpenReady;

    public void SetOpenCallBack(Action? callBack) => _openCallBack = callBack;

    public void SetSlotIndex(int index) => _index = index;

    public int GetSlotIndex() => _index;

    public SceneObject GetSlotTransform() => btnSlot.Object;

    public Vector2 GetSlotScale() => new(Zoom);

    public void OnClick()
    {
        Shell.PlayClick();
        // Set before the callback runs, so that the callback already finds the cell marked.
        _isOpenReady = true;
        _openCallBack?.Invoke();
    }

    protected override void OnCreated()
    {
        btnSlot.Click = OnClick;
        // Takes up the zoom and styles that were set before the button was bound.
        ApplyStyle();
    }

    void Restyle<T>(ref T member, T value)
    {
        member = value;
        // A template sets the members before it binds the parts.
        if (btnSlot != null)
            ApplyStyle();
    }

    void ApplyStyle()
    {
        // A zoom of 1.5 gives a side of 150, matching the factor that scales the effects.
        btnSlot.Object.Box.Width = MachineSize * Zoom;
        btnSlot.Object.Box.Height = MachineSize * Zoom;
        // A null style keeps what the label has now, so going back to null does not restore an
        // earlier style.
        txtGrade.Style = GradeStyle ?? txtGrade.Style;
        txtName.Style = NameStyle ?? txtName.Style;
    }
}
