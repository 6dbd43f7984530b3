namespace Orvane;

/// <summary>The head of a workshop tab: the item that is worked on and what hinders the work, or how to choose one.</summary>
public sealed class AdvanceTarget : Component
{
    public readonly Thumb thumb = null!;
    public readonly Button btClear = null!;

    // What a template sets: the key of the text for no item, and what the button that puts the item back does.
    readonly string hint = "";
    readonly Action? clear = null;

    readonly SceneObject chosen = null!, empty = null!;
    readonly Label txtName = null!, txtRefusal = null!, txtEmpty = null!;

    /// <param name="hintKey">In place of the template's.</param>
    public void Show(TItem? item, string? hintKey = null)
    {
        chosen.SetActive(item != null);
        empty.SetActive(item == null);
        thumb.ShowSubject(item);
        txtName.Text = item?.GetTitle(withGrade: true) ?? "";
        txtEmpty.Text = (hintKey ?? hint).L();
    }

    /// <summary>Says why the work cannot begin, unless the status is a success.</summary>
    public void Explain(int status) => txtRefusal.Text = txtRefusal.SetActiveReturn(status < 0) ? StatusCode.L(status) : "";

    void OnClear()
    {
        Shell.PlayClick();
        clear?.Invoke();
    }
}
