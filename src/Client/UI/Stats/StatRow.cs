namespace Orvane;

/// <summary>A name at the left and its value at the right, and by how much that is better or worse than another.</summary>
public sealed class StatRow : Component
{
    readonly Label txtName = null!, txtValue = null!;
    readonly Button btnSkillStat = null!;
    readonly ChangeMark iconChanged = null!;
    Action? explain;

    /// <summary>Shows the row, without a comparison or an explanation.</summary>
    public StatRow Show(string name, string value = "", Ink valueInk = default)
    {
        SetActive(true);
        txtName.Text = name;
        txtName.Style = TextStyle.Parse("body");
        txtName.Ink = "quiet";
        txtValue.Text = value;
        txtValue.Ink = valueInk.IsSet ? valueInk : "text";
        txtValue.SetActive(value != "");
        iconChanged.SetActive(false);
        return Explain(null);
    }

    public StatRow ShowHeading(string text)
    {
        Show(text);
        txtName.Style = TextStyle.Parse("small");
        return Tint("speaker");
    }

    /// <summary>Colours the name.</summary>
    public StatRow Tint(Ink ink)
    {
        txtName.Ink = ink;
        return this;
    }

    /// <summary>An equal value keeps the mark's room, so that the values of a list stay in line.</summary>
    public StatRow Compare(float difference)
    {
        iconChanged.Show(difference);
        if (difference > 0)
            txtValue.Ink = "warn";
        return this;
    }

    /// <summary>Gives the row a button that tells more.</summary>
    public StatRow Explain(Action? action)
    {
        explain = action;
        btnSkillStat.SetActive(action != null);
        return this;
    }

    void OnExplain() => explain?.Invoke();
}
