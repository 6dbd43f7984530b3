/*
 * Keeps the character's zodiac signs by type, at most one record each. UpdateZodiac stores a
 * changed sign, plays the level-up result if it rose and then publishes the change.
 */
namespace Orvane;

// The zodiac signs that the character has grown.
public sealed partial class MyPlayer
{
    readonly Dictionary<Zodiac.Type, TZodiac> _zodiacs = [];

    public List<TZodiac> gs_zodiacs => [.. _zodiacs.Values];

    public TZodiac? GetZodiac(Zodiac.Type zodiacType) => _zodiacs.GetValueOrDefault(zodiacType);

    public bool HasZodiac(Zodiac.Type zodiacType) => _zodiacs.ContainsKey(zodiacType);

    public int GetZodiacLevel(Zodiac.Type zodiacType) => GetZodiac(zodiacType)?.level ?? 0;

    public int GetTotalZodicLevel() => gs_tplayer?.@public?.total_zodiac_level ?? 0;

    public void SetZodiacDic(List<TZodiac> zodiacs) =>
        _zodiacs.Refill(zodiacs, static sign => Zodiac.FromInteger(sign.zodiac_id));

    public void UpdateZodiac(TZodiac zodiac)
    {
        var type = Zodiac.FromInteger(zodiac.zodiac_id);
        // Compared before the old record is overwritten. A rise from 3 to 4 is shown; a sign not
        // held before compares with null, which gives false, so it appears without the show.
        bool hasRisen = zodiac.level > GetZodiac(type)?.level;
        _zodiacs[type] = zodiac;
        if (hasRisen)
            ShowZodiacLevelUp(zodiac);
        Publish(GameEventType.MY_ZODIAC_UPDATED);
    }

    void ShowZodiacLevelUp(TZodiac zodiac) => Result.Get_ZodiacLevelUp()?.Play(new Result_ZodiacLevelUp.Data
    {
        zodiac = zodiac.zodiac_id,
        totalLevel = GetPlayerLevel(),
        pureHP = GetPureHP(),
        pureMP = GetPureMP(),
    });
}
