namespace Orvane.Engine;

/// <summary>Lets one of the toggles below it be on at a time: radio buttons, tabs, chips.</summary>
public sealed class ToggleGroup : Widget
{
    /// <summary>Told the new <see cref="Index"/>.</summary>
    public Action<int>? Changed { get; set; }

    /// <summary>A click on the one that is on switches it off.</summary>
    public bool AllowsNone { get; set; }

    /// <summary>In their order, hidden ones included.</summary>
    public List<Toggle> Toggles => Object.GetAllInChildren<Toggle>().FindAll(toggle => toggle.Group == this);

    /// <summary>The place of the one that is on, or -1. Setting it tells the listeners.</summary>
    public int Index { get => Toggles.FindIndex(toggle => toggle.On); set => Choose(value, tell: true); }

    public void SetSilently(int index) => Choose(index, tell: false);

    internal void SwitchOthersOff(Toggle chosen, bool tell)
    {
        foreach (var toggle in Toggles.Where(toggle => toggle != chosen))
            toggle.Set(false, tell);
    }

    void Choose(int index, bool tell)
    {
        if (Toggles.ElementAtOrDefault(index) is { } chosen)
            chosen.Set(true, tell);
        else
            Toggles.Find(toggle => toggle.On)?.Set(false, tell);
    }
}
