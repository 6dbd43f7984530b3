namespace Orvane.Practice;

/// <summary>
/// What the client asks about after every login. Nobody can come by any of these things here yet, so each list is empty;
/// a feature that arrives takes its handler along into its own file.
/// </summary>
static class PlaceholderHandlers
{
    [Handles]
    static RequestRestrictionList.Result Restrictions(Player player, RequestRestrictionList _) => new();
}
