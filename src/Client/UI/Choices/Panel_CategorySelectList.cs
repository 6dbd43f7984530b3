namespace Orvane;

/// <summary>A button that names a category, shows which of its kinds is chosen, and unfolds them all.</summary>
public sealed class Panel_CategorySelectList : Component
{
    /// <summary>The category's name.</summary>
    public string label = "";

    readonly Label txtLabel = null!;
    readonly Label txtCurrent = null!;
    readonly Button btToggle = null!;
    IReadOnlyList<string> _options = [];
    Popup_DropDown? list;

    public event Action? onSelectChanged;

    public int SelectedIndex { get; private set; }

    public bool IsOpened => list != null;

    /// <param name="options">Texts, or the keys of texts. An empty list changes nothing.</param>
    public void Initialize(IReadOnlyList<string>? options)
    {
        if (options is not { Count: > 0 })
            return;
        Close();
        _options = options;
    }

    public void SetLabel(string text) => txtLabel.Text = text;

    /// <summary>Folds the list, and shows that none of its kinds is chosen.</summary>
    public void ClearChoice()
    {
        Close();
        SetNormalColor();
        txtCurrent.SetActive(false);
    }

    public void ClearOptions() => _options = [];

    /// <summary>What a press does in place of <see cref="OnToggle"/>.</summary>
    public void SetToggle(Action? action) => btToggle.Click = action;

    public void OnToggle()
    {
        if (IsOpened)
            Close();
        else
            Open();
    }

    public void Open()
    {
        if (IsOpened || _options.Count == 0)
            return;
        list = Popup_DropDown.Show(this, _options.Select(option => option.L()), SelectedIndex, Pick);
        list.SetOnClose(() => list = null);
    }

    public void Close() => list?.Hide();

    public void OnSelectChanged(int index)
    {
        SelectedIndex = index;
        txtCurrent.Text = _options.ElementAtOrDefault(index)?.L() ?? "";
        txtCurrent.SetActive(true);
        Close();
        onSelectChanged?.Invoke();
    }

    public void SetSelectedColor() => btToggle.Chosen = true;

    public void SetNormalColor() => btToggle.Chosen = false;

    protected override void OnCreated() => txtLabel.Text = label;

    void Pick(int index)
    {
        Shell.PlayClick();
        OnSelectChanged(index);
    }
}
