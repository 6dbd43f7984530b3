/*
 * Turns the XML table of coefficients into the lookups from which FormulaData fills itself. The
 * constructor passes each child element to Read, which files it by element name in one of four
 * dictionaries; the Get methods then answer from these or with a default. An entry for a job or
 * stat replaces only its own group of factors in the record gathered so far, so different kinds
 * may come in any order. Of adds the file access and throws when the file is missing.
 */
using static Orvane.FormulaData;

namespace Orvane;

/// <summary>Gathers the entries of the coefficient file, several kinds of which describe the same job or stat.</summary>
public sealed class FormulaDataLoader
{
    const string FileName = "FormulaData.xml";

    /// <summary>Far above any real level; it keeps a damaged file from filling the memory.</summary>
    const int HighestLevel = 100_000;

    readonly Dictionary<string, double> scalars = [];
    readonly Dictionary<string, List<double>> byLevel = [];
    readonly Dictionary<int, FactorsByJob> byJob = [];
    readonly Dictionary<Stat, FactorsByStat> byStat = [];

    /// <param name="root">The element "FormulaData"; without one, everything has its default.</param>
    public FormulaDataLoader(TXMLElement? root)
    {
        foreach (var entry in root?.children ?? [])
            Read(entry);
    }

    public static FormulaDataLoader Of()
    {
        byte[] content = DataFiles.ReadBytes(FileName) ?? throw new DataException($"{FileName} is missing");
        return new(XmlTable.ReadElement(content, FileName, "FormulaData"));
    }

    public double GetDouble(string key, double fallback) => scalars.GetValueOrDefault(key, fallback);

    public IReadOnlyList<double> GetDoubleByLevel(string key) => byLevel.GetValueOrDefault(key) ?? [];

    /// <summary>
    /// The record of zeros is not stored here; Read uses it as the start for a job's first entry.
    /// </summary>
    public FactorsByJob GetFactorsByJob(int job) => byJob.GetValueOrDefault(job) ?? new(job);

    public FactorsByStat GetFactorsByStat(Stat stat) => byStat.GetValueOrDefault(stat) ?? new(stat);

    static string KeyOf(TXMLElement entry) => entry.RequireAttribute("Key");

    void Read(TXMLElement entry)
    {
        // Both lookups run before the kind of entry is known, so they must also cope with an
        // element that has neither attribute.
        var job = GetFactorsByJob(Job.FromString(entry.GetAttributeText("Job")));
        var stat = GetFactorsByStat(entry.GetAttributeEnum("Stat", Stat.UNKNOWN));
        // An element with another name is ignored, as there is no default case.
        switch (entry.name)
        {
            case "Double":
                // A repeated key stops the load here, whereas a repeated entry for a job or stat
                // replaces the earlier numbers.
                if (!scalars.TryAdd(KeyOf(entry), entry.As<double>()))
                    throw entry.Error(KeyOf(entry), "it is given twice");
                break;
            case "DoubleByLevel":
                FillLevels(entry);
                break;
            case "DamageCorrection":
                byJob[job.job] = job with { DAMAGE_CORRECTION = Number("DamageCorrection") };
                break;
            case "DestroyPower":
                byJob[job.job] = job with { STR = Number("Str"), DEX = Number("Dex"), INT = Number("Int") };
                break;
            case "PvpCorrection":
                byJob[job.job] = job with { DAMAGE = Number("Damage"), HEAL = Number("Heal") };
                break;
            case "NormalAttackCorrection":
                byJob[job.job] = job with { NORMAL_RATIO = Number("NormalRatio") };
                break;
            case "FactorsByStat":
                byStat[stat.stat] = stat with { TARGET = Number("Target"), VAR_A = Number("VarA"), VAR_B = Number("VarB") };
                break;
            case "CombatPowerByStat":
                byStat[stat.stat] = stat with { ATTACK = Number("Atk"), DEFENCE = Number("Def") };
                break;
            case "HpMpPerStat":
                byStat[stat.stat] = stat with { HP = Number("Hp"), MP = Number("Mp") };
                break;
        }

        double Number(string key) => entry.Parse<double>(key, entry.GetAttributeText(key));
    }

    /// <summary>The list never has a gap: an entry that starts beyond its end fills up from there.</summary>
    void FillLevels(TXMLElement entry)
    {
        string key = KeyOf(entry);
        double value = entry.As<double>();
        // TryAdd keeps an existing list, so that several entries with one key build on each other.
        byLevel.TryAdd(key, []);
        var levels = byLevel[key];
        int lowest = entry.GetAttributeInt("MinLv");
        // The first entry of a key starts at level 0 whatever its MinLv. With levels 0 to 9
        // filled, an entry for 15 to 20 writes 10 to 20, and one for 5 to 12 overwrites 5 to 9 and
        // appends the rest.
        int first = levels.Count == 0 ? 0 : Math.Min(levels.Count, lowest);
        int last = entry.GetAttributeInt("MaxLv");
        // Tested before the loop, so a refused entry changes no level. A MaxLv below the start
        // passes and writes nothing.
        if (first < 0 || last > HighestLevel)
            throw entry.Error(key, $"the levels {lowest} to {last} are out of range");
        for (int level = first; level <= last; level++)
        {
            if (level < levels.Count)
                levels[level] = value;
            else
                levels.Add(value);
        }
    }
}
