namespace Orvane;

/// <summary>A few choices as pictures, all in sight at once, with the name of the chosen one and what it means.</summary>
public sealed class ChoiceRow : Component
{
    public readonly record struct Choice(Sprite? Picture, string Name, string Description = "");

    readonly Label txtTitle = null!;
    readonly Label txtChosen = null!;
    readonly Label txtDesc = null!;
    readonly ToggleGroup group = null!;
    readonly Template cell = null!;
    Choice[] choices = [];

    public string Title { get; set; } = "";

    public Action? Changed { get; set; }

    /// <summary>Negative while there is nothing to choose.</summary>
    public int Index
    {
        get => group.Index;
        set
        {
            group.SetSilently(value);
            Describe();
        }
    }

    public void Initialize(IEnumerable<Choice> offered)
    {
        choices = [.. offered];
        txtTitle.Text = Title;
        txtDesc.SetActive(Array.Exists(choices, static choice => choice.Description.Length > 0));
        foreach (var choice in choices)
            cell.Create(group.Object).Get<Image>("Picture")!.Sprite = choice.Picture;
    }

    public void ChooseAny() => Index = Object.Stage.Random.Next(choices.Length);

    void OnChosen(int _)
    {
        Shell.PlayClick();
        Describe();
        Changed?.Invoke();
    }

    void Describe() => (txtChosen.Text, txtDesc.Text) = Index < 0 ? ("", "") : (choices[Index].Name, choices[Index].Description);
}
