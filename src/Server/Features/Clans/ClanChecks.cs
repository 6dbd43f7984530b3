/*
 * Judges what players propose for a clan and returns the status of the first rule broken, or
 * SUCCESS. ClanMark turns the parts of a requested mark into table rows, and its Check must
 * succeed before PutOn, which relies on all four being present.
 */
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>What a clan's name, texts and mark must be like. Each gives a status.</summary>
static class ClanChecks
{
    public static bool IsJoinType(int type) => type is ClanJoinType.IMMEDIATE or ClanJoinType.REQUEST or ClanJoinType.IMPOSSIBLE;

    /// <summary>
    /// Nothing is trimmed here, so the caller passes the name as it will be stored. The search for
    /// a namesake ignores case: "dawn2" is refused while "Dawn2" exists.
    /// </summary>
    public static int CheckName(PracticeServer server, string name, int longest) =>
        name.Length < Constants.MIN_CLAN_NAME_LENGTH || name.Length > longest ? ClanStatus.NameLength
        : !name.All(CharacterMaker.IsNameLetter) ? NAME_CONTAINS_WRONG_CHARACTER
        : BadWordFilter.ContainsBadWordInName(name) ? NAME_CONTAINS_BAD_CHARACTER
        : server.Clans.Find(name) != null ? ALREADY_EXIST_NAME
        : SUCCESS;

    /// <summary>
    /// Line breaks are control characters, so a text has to be a single line. An empty one passes
    /// the first test.
    /// </summary>
    public static int CheckText(string text, int longest) =>
        text.Length > longest || text.Any(char.IsControl) ? BAD_REQUEST
        : BadWordFilter.ContainsBadWordInChat(text) ? ClanStatus.BadWords
        : SUCCESS;
}

/// <summary>The four parts of a clan's mark; null where a request named none of the table.</summary>
sealed record ClanMark(
    ResourceClanEmblem? Emblem, ResourceClanEmblemColor? EmblemColor, ResourceClanFlag? Flag, ResourceClanFlagColor? FlagColor)
{
    static ResourceManager Tables => ResourceManager.Get();

    /// <summary>
    /// Unlike in Of, an ID of 0 does not stand for the first row; an ID without a row leaves null
    /// for Check to report.
    /// </summary>
    public static ClanMark ByIDs(int emblem, int emblemColor, int flag, int flagColor) => new(
        Tables.GetClanEmblems().Find(part => part.id == emblem),
        Tables.GetClanEmblemColors().Find(part => part.id == emblemColor),
        Tables.GetClanFlags().Find(part => part.id == flag),
        Tables.GetClanFlagColors().Find(part => part.id == flagColor));

    /// <summary>A founder sends the colours themselves. What is left out is the first of its table.</summary>
    public static ClanMark Of(CreateClan request) => new(
        Tables.GetClanEmblems().Find(part => request.emblem_id == 0 || part.id == request.emblem_id),
        Tables.GetClanEmblemColors().Find(part => request.emblem_color == 0 || part.Argb == request.emblem_color),
        Tables.GetClanFlags().Find(part => request.flag_id == 0 || part.id == request.flag_id),
        Tables.GetClanFlagColors().Find(part => request.flag_color == 0 || part.Argb == request.flag_color));

    public int Check(int clanLevel)
    {
        ResourceClanHeraldry?[] parts = [Emblem, EmblemColor, Flag, FlagColor];
        // Null is tested first because the level test reads every part. One part is enough to lock
        // the mark: a flag for level 5 refuses a clan of level 4.
        return parts.Contains(null) ? NOT_FOUND_GAME_DATA
            : parts.Any(part => part!.minClanLevel > clanLevel) ? ClanStatus.MarkIsLocked
            : SUCCESS;
    }

    /// <summary>
    /// Emblem and flag are stored by ID, colours by their ARGB value. The same record is returned,
    /// so a founding can fill it in one expression.
    /// </summary>
    public TClan PutOn(TClan clan)
    {
        clan.emblem_id = (int)Emblem!.id;
        clan.emblem_color = EmblemColor!.Argb;
        clan.flag_id = (int)Flag!.id;
        clan.flag_color = FlagColor!.Argb;
        return clan;
    }
}
