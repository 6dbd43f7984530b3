/*
 * Loads the server groups, lists them as cloned cells and passes the chosen one on to the queue or
 * straight to a connection. On first activation it either re-enters a stored group or starts
 * _UpdateWebURL, which may apply a review document and then calls RequestUpdate. Show can also be
 * given a list directly, and then no fetch is started. Cells report back through Choose, and
 * EnterGroup does the actual entering.
 */
using System.Collections;

namespace Orvane;

/// <summary>The server groups that the lobby offers. Choosing one leads into its queue.</summary>
public sealed class Popup_Servers : UIPopup
{
    const string HelpAddress = "Help_Url_Connect";

    /// <summary>How many seconds the list waits for the review document, which it can do without.</summary>
    const double ReviewPatience = 3;

    readonly Popup_Servers_Cell cell = null!;
    readonly SceneObject waiting = null!;
    readonly Label txtEmpty = null!;
    readonly UIHeaderComponent header = null!;
    /// <summary>
    /// The clones now on screen; the template cell is not among them, so Show can destroy them all
    /// and clone anew.
    /// </summary>
    readonly List<Popup_Servers_Cell> cells = [];

    public void RequestUpdate() => AssetBundleManager.Get().FetchServerGroups((success, _) =>
    {
        // The answer may arrive after the popup was closed, and must then neither fill it nor
        // restart the game.
        if (!IsOpen)
            return;
        waiting.SetActive(false);
        if (success)
            Show(AssetBundleManager.Get().serverGroups);
        else
            Shell.ShowLastWord("Popup_Servers_Error".L(), Restart);
    });

    public override void OnCancel()
    {
        base.OnCancel();
        Scene_Login.Get()?.StartOver();
    }

    public void OnSettings() => Popup_Settings.Show();

    public void OnHelp() => PlatformManager.Get().ShowWeb("", HelpAddress.L());

    internal void Show(IReadOnlyList<ServerGroupInfo> groups)
    {
        // Stops an _UpdateWebURL that still waits for its document, which would otherwise fetch
        // the list a second time.
        StopAllRoutines();
        waiting.SetActive(false);
        contents!.SetActive(true);
        cells.ForEach(static old => old.Object.DestroyNow());
        cells.Clear();
        foreach (var group in groups)
        {
            cells.Add(cell.Clone());
            cells[^1].Initialize(group, this);
        }
        cells.FirstOrDefault()?.Get<Button>()!.Default = true;
        txtEmpty.SetActive(groups.Count == 0);
        // The help button gets its action only if the address key has a text.
        if (HelpAddress.LRaw() is { Length: > 0 })
            header.SetButtonCallback(UIHeaderComponent.TargetButton.BtHelp, OnHelp);
    }

    internal void Choose(ServerGroupInfo group)
    {
        PlayClick();
        // A closed group refuses only players without a character there. With a counter of 0 the
        // notice appears; with 1 the player still gets in.
        if (group is { IsCreationClosed: true, accountCounter: < 1 })
            ServerRule.ShowCreationClosed(group.name);
        else
            EnterGroup(group);
    }

    protected override void OnOpening() => contents!.SetActive(false);

    protected override void OnFirstActivate()
    {
        base.OnFirstActivate();
        // When the login state is back at character selection with a known group, the list is
        // skipped and that group entered at once.
        if (LoginState.NowState == LoginState.State.SELECT_CHARACTER && LoginState.ServerGroup is { } stored)
        {
            EnterGroup(stored);
        }
        else if (!contents!.ActiveSelf)
        {
            StartRoutine(_UpdateWebURL());
            PlatformManager.Get().SendFunnel("FTUE_08_Server_Create");
        }
    }

    IEnumerator _UpdateWebURL()
    {
        if (Config.reviewURL.Length > 0)
        {
            var request = HttpExchange.Get(Config.reviewURL, ReviewPatience);
            yield return request.Wait();
            // A missing or unreadable document changes nothing, and the list is requested all the
            // same. When there is one, it is applied first, so that the request already sees the
            // new settings.
            if (LobbyReply.Of(request) is { } review)
                Config.ApplyReview(review.Text("version"), review.Text("webURL"));
        }
        RequestUpdate();
    }

    void EnterGroup(ServerGroupInfo group)
    {
        // Also when the group is only entered again: a refusal in the queue must lead to the list, not back into the queue.
        LoginState.OnSelectServerAtStart(group);
        Hide();
        // Groups with an id of 1 or more go through the queue, whose Initialize stores the group
        // settings. The others connect directly, so the same settings have to be stored here.
        if (group.id >= 1)
        {
            Shell.ShowPopup<Popup_LoginWaiting>().Initialize(group.id, group.name);
        }
        else
        {
            GameSettings.SetServerGroupID(group.id);
            GameSettings.SetServerGroupName(group.name);
            Shell.ConnectNow(group.host);
        }
        PlatformManager.Get().SendFunnel("FTUE_09_Server_Complete");
    }

    void Restart()
    {
        LoginState.OnLogout();
        ShowLoading();
        // The splash scene has to wait until the resource index is built; the loading sign covers
        // that time.
        CoroutineManager.DoIf(() => ResourceManager.Get().IndexBuild.IsCompleted, () =>
        {
            HideLoading();
            GoScene(Scene_Base.SplashScene, forced: true);
        }, duration: 1);
    }
}
