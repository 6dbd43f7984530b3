namespace Orvane;

/// <summary>How the clan screens write what several of them show.</summary>
public static class ClanTexts
{
    public static string Role(int role) => $"Clan_Role_{ValueGrammar.Print(role)}".L();

    public static string RoleOf(TPlayer member) => Role(member.clan?.role ?? ClanRole.NORMAL);

    public static string Rank(int rank) => "Clan_Rank_F".L(rank >= 1 ? rank : "-");

    public static string Count(int members, int limit) => $"{members.ToMoneyNum()}/{limit}";

    public static string Castle(TClan clan) =>
        (clan.own_castle ? ResourceMap.Get(clan.castle_id)?.name : null) ?? "Clan_Castle_None".L();

    /// <summary>Shows a player's words, or quietly the text of that key while there are none.</summary>
    public static void ShowOrHint(this Label label, string words, string hintKey)
    {
        label.Text = words == "" ? hintKey.L() : words;
        label.Ink = words == "" ? "quiet" : "text";
    }
}
