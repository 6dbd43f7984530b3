namespace Orvane;

/// <summary>One stat of a pet. One that was rolled also tells how good the roll is.</summary>
public sealed class Popup_Pet_Stat_Cell : Component
{
    readonly Label statName = null!, statValue = null!, statGrade = null!;

    public void Show(string name, float value, int? grade = null)
    {
        statName.Text = name;
        statName.Ink = grade == null ? "quiet" : "good";
        statValue.Text = value.ToMoneyNum();
        statGrade.SetActive(grade != null);
        statGrade.Text = ItemGrade.GetGradeText(grade ?? 0);
        statGrade.Ink = ItemLooks.InkOfGrade(grade ?? 0);
    }
}
