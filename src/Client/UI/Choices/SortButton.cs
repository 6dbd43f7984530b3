namespace Orvane;

/// <summary>
/// The button above a list that shows how it is sorted and unfolds the other ways. The sorting is its options' to do.
/// </summary>
public sealed class SortButton : Button
{
    public enum SortDirection { UP, DOWN }

    const float UnfoldSeconds = 0.1f;

    readonly Label txtCurrent = null!;
    readonly SceneObject arrow = null!;
    List<SortOption> _lstOptions = [];
    Ease _ease;
    SortDirection _dir = SortDirection.DOWN;
    float _speed;
    Popup_DropDown? list;

    public bool IsUnfolded => list != null;

    /// <param name="speed">The seconds that unfolding takes.</param>
    /// <param name="initFirst">Shows the first option's name, without running it.</param>
    public void Initialize(
        IEnumerable<SortOption>? options, Ease ease = Ease.OutCubic, SortDirection dir = SortDirection.DOWN, float speed = 0.12f,
        bool initFirst = true)
    {
        CloseSort();
        _lstOptions = [.. options ?? []];
        _ease = ease;
        _dir = dir;
        _speed = speed;
        if (initFirst)
            txtCurrent.Text = _lstOptions.FirstOrDefault()?.Name ?? "-";
        TurnArrow();
    }

    /// <summary>Offers the texts of these keys, and shows the first.</summary>
    /// <param name="pick">Gets the index of what the player picks.</param>
    public void Offer(IEnumerable<string> keys, Action<int> pick, SortDirection direction = SortDirection.DOWN) => Initialize(
        keys.Select((key, index) => new SortOption(key.L(), () => pick(index))), Ease.OutSine, direction, UnfoldSeconds);

    public void OnToggle()
    {
        if (list != null)
            CloseSort();
        else if (_lstOptions.Count > 0)
            Unfold();
    }

    public void CloseSort() => list?.Hide();

    /// <summary>An index outside the options does nothing.</summary>
    public void SetSelected(int index, bool doCallback = false)
    {
        if (_lstOptions.GetSafe(index) is not { } option)
            return;
        txtCurrent.Text = option.Name;
        if (doCallback)
            option.Action?.Invoke();
    }

    public void SetOnClick(Action action) => Click += action;

    protected override void OnPressed()
    {
        OnToggle();
        base.OnPressed();
    }

    void Unfold()
    {
        int chosen = _lstOptions.FindIndex(option => option.Name == txtCurrent.Text);
        list = Popup_DropDown.Show(this, _lstOptions.Select(option => option.Name), chosen, Pick, _dir == SortDirection.UP);
        list.Unfold(_ease, _speed);
        list.SetOnClose(() =>
        {
            list = null;
            TurnArrow();
        });
        TurnArrow();
    }

    void Pick(int index)
    {
        var option = _lstOptions[index];
        Guarded.Run(option.Action, "A way of sorting failed");
        CloseSort();
        txtCurrent.Text = option.Name;
    }

    // The arrow points to where the list will go.
    void TurnArrow() => arrow.LocalRotation = IsUnfolded == (_dir == SortDirection.DOWN) ? 180 : 0;
}
