namespace Orvane;

/// <summary>A strip of four fixed skills that shows how they cool down.</summary>
[Unused]
public sealed class Panel_Skills : Component
{
    static readonly long[] SkillIDs = [5001, 5002, 5003, 5004];

    readonly List<Button> buttons = [];

    /// <summary>Starts the sweep of each skill that has begun to cool down.</summary>
    public void Refresh()
    {
        foreach (var (button, id) in buttons.Zip(SkillIDs))
        {
            var sweep = button.Object.Get<Image>("Casting")!;
            if (sweep.Object.ActiveSelf || MyPlayerUnit.Get()?.GetSkillCoolTime(id) is not { IsCooling: true } cool)
                continue;
            sweep.SetActive(true);
            Tween.To(1, 0, cool.CurrentSec, share => sweep.FillAmount = share).OnComplete(() => sweep.SetActive(false)).On(this);
        }
    }

    protected override void OnCreated()
    {
        foreach (var (button, id) in buttons.Zip(SkillIDs))
            button.Object.Get<Thumb>("Icon")!.RefreshSkill(ResourceSkill.Get(id), Zodiac.Type.NONE);
    }
}
