namespace Orvane;

/// <summary>The features that open at a level, by their keys in "UnlockContents_Level" and "LockedContents_Job".</summary>
public static class ContentIDs
{
    public const string Skill = "Skill";
    public const string Craft = "Craft";
    public const string Clan = "Clan";
    public const string ItemExchange = "ItemExchange";
    public const string Pet = "Pet";
    public const string Advance = "Advance";
    public const string RankedArena = "Pvp_Arena";
    public const string FriendlyArena = "Pvp_Friendly";
    public const string ExtraSkill = "ExtraSkill";
}
