/*
 * Stages weather over a town, and lineups of figures with one buff or one skill effect each. Buffs
 * are written into a figure's record before it joins the lineup, while skill effects are created
 * separately, placed on the figure and started after a delay. That delay is reckoned from the same
 * Seconds that the subject plays before its picture.
 */
namespace Orvane;

/// <summary>Each weather over the town, and the effect of each skill and buff round a figure.</summary>
sealed class EffectSubjects : ILookSource
{
    const string File = $"{nameof(EffectSubjects)}.cs";
    const float Noon = 12, Seconds = 1;

    static readonly string[] Weathers = ["Weather_Rain", "Weather_Snow", "Weather_Fog"];

    public IEnumerable<LookSubject> Subjects() =>
    [
        .. Weathers.Select(name => new LookSubject(name, File, () => ShowWeather(name)) { HasTwoForms = false }),
        new("Effects_Skills", File, ShowSkills) { HasTwoForms = false, Seconds = Seconds },
        new("Effects_Buffs", File, ShowBuffs) { HasTwoForms = false, Seconds = Seconds },
    ];

    static void ShowWeather(string template)
    {
        MapSubjects.Show(ResourceManager.Get().allMaps.First(map => map.ContainsTag(ResourceTag.TOWN)), Noon);
        // Needs the CameraManager that MapSubjects.Show has just put on the stage, so it cannot
        // come first.
        CameraManager.Get()!.SetEnableWeatherCamera(true);
        Template.Named(template).Create();
    }

    static void ShowBuffs()
    {
        const int Columns = 7;
        var buffs = ResourceManager.Get().allBuffs.Where(buff => buff.prefab).DistinctBy(buff => buff.prefab.Get()).ToList();
        // Rounds the rows up: 15 buffs in 7 columns give (15 + 6) / 7 = 3.
        var lineup = new UnitLineup(Columns, (buffs.Count + Columns - 1) / Columns, new Vector2(80, 96));
        foreach (var (i, buff) in buffs.Index())
        {
            var record = UnitLineup.RecordOf(Outfit.Mixed(i));
            record.buff.Add(new TBuff { id = buff.id, level = 1 });
            lineup.Add(record, i % Columns, i / Columns, -Vector2.UnitY);
        }
    }

    // Each begins so that the picture catches it at its height.
    static void ShowSkills()
    {
        const int Columns = 9;
        const float Height = 0.45f;
        var effects = ResourceManager.Get().allSkills.Select(skill =>
            skill.skillEffect.Get()).OfType<Template>().Distinct().ToList();
        var lineup = new UnitLineup(Columns, (effects.Count + Columns - 1) / Columns, new Vector2(136, 136), zoom: 1);
        foreach (var (i, template) in effects.Index())
        {
            var unit = lineup.Add(UnitLineup.RecordOf(Outfit.Mixed(i)), i % Columns, i / Columns, -Vector2.UnitY);
            // Created inactive, so that its animation does not run before the delay below is over.
            var effect = template.Create(active: false);
            effect.Position2D = unit.MidHeightPoint;
            // An effect of 2 seconds starts at 1 - 2 * 0.45 = 0.1 and is 0.9 seconds in, or 45
            // percent, when the picture is taken.
            unit.After(Seconds - EffectLength.OfAnimation(effect) * Height, () => effect.SetActive(true));
        }
    }
}
