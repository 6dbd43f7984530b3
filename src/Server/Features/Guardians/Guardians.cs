namespace Orvane.Practice;

/// <summary>The guardians that a character has woken, in that order.</summary>
sealed class Guardians() : CharacterState("guardians")
{
    public List<TZodiac> Awake { get; init; } = [];

    static GameDataZodiac Rules => GameData.ZODIAC!;

    public TZodiac? Find(Zodiac.Type type) => Awake.Find(guardian => guardian.zodiac_id == (int)type);

    /// <summary>Wakes the guardian at level 0.</summary>
    public static TZodiac Wake(Player player, Zodiac.Type type)
    {
        var awake = player.State<Guardians>().Awake;
        var guardian = new TZodiac { id = player.Server.NextID(), zodiac_id = (int)type, opened_index = awake.Count };
        awake.Add(guardian);
        return guardian;
    }

    /// <summary>Raises one of a guardian's two stats so many times, whatever that costs.</summary>
    public static void Raise(Player player, TZodiac guardian, Stat stat, int times = 1)
    {
        int tokens = times * Rules.GetZodiacTokenMultiples(guardian.opened_index);
        if (stat == Stat.ADD_HP)
        {
            guardian.hp_upgraded_count += times;
            guardian.hp_used_exp_token_count += tokens;
        }
        else
        {
            guardian.mp_upgraded_count += times;
            guardian.mp_used_exp_token_count += tokens;
        }

        guardian.level = Rules.GetLevel(guardian.hp_upgraded_count, guardian.mp_upgraded_count);
        player.Character.Public.total_zodiac_level = player.State<Guardians>().Awake.Sum(one => one.level);
        player.RefreshStats();
        Teach(player, guardian);
    }

    /// <summary>How much HP and MP all of them give, which is a part of the pure HP and MP.</summary>
    public (long HP, long MP) SumOfGifts(int job) => (
        Awake.Sum(one => Rules.GetZodiacAddStatValue(Stat.ADD_HP, job, one.hp_upgraded_count)),
        Awake.Sum(one => Rules.GetZodiacAddStatValue(Stat.ADD_MP, job, one.mp_upgraded_count)));

    /// <summary>A guardian's skills come with its levels.</summary>
    static void Teach(Player player, TZodiac guardian)
    {
        foreach (var (skill, level, needed) in GuardianRule.StepsOf(Zodiac.FromInteger(guardian.zodiac_id)))
        {
            if (needed <= guardian.level && level > (player.FindSkill(skill.id)?.level ?? 0))
                SkillLearning.Teach(player, skill, level);
        }
    }

    [AddsStats]
    static void AddGifts(Character character, StatSources sources) => sources.Zodiacs = character.State<Guardians>().Awake;

    [OnLogin]
    static void Show(Player player, LoginResult login) => login.zodiacs.AddRange(player.State<Guardians>().Awake);
}
