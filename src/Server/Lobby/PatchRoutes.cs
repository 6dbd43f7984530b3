/*
 * Serves pack files from the working copy under two folder paths, both through Offer, and can
 * replace the minimum build in the players' list.
 */
using System.Text;

namespace Orvane.Practice;

/// <summary>The update server: it offers the packs of the working copy that the program was built in.</summary>
static class PatchRoutes
{
    public static readonly PatchFolder? Folder = ContentFolders.WorkingCopy is { } copy ? new(copy.Patches) : null;

    [Serves(PatchFolder.PlayersPath)]
    static WebReply ForPlayers(WebRequest request, PracticeServer server)
    {
        var reply = Offer(request);
        // Only the list is rewritten, and only in memory; for packs, an unset MinimumBuild or a
        // list that does not parse, the reply passes unchanged.
        return server.Switches.MinimumBuild is { } build && request.Path == PatchFolder.PlayersPath + PatchFolder.ListName
            && PatchList.Parse(Encoding.UTF8.GetString(reply.Body)) is { } list
                ? WebReply.Of(Encoding.UTF8.GetBytes((list with { MinimumBuild = build }).ToJson()))
                : reply;
    }

    [Serves(PatchFolder.DevelopersPath)]
    static WebReply ForDevelopers(WebRequest request, PracticeServer server) => Offer(request);

    /// <summary>
    /// The slash is put back because WebRequest.Path lacks it. Without a working copy Folder is
    /// null, and the answer is 404.
    /// </summary>
    static WebReply Offer(WebRequest request) =>
        Folder?.Find("/" + request.Path) is { } file ? WebReply.Of(File.ReadAllBytes(file)) : WebReply.NotFound;
}
