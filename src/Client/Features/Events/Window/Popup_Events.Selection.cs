/*
 * Turns one selection, a type and an id, into a marked tab, a banner and a page. The Select
 * methods check the entry against the lists and store it, and RefreshPage then draws all three
 * from it. Refresh refills the lists and comes through FillTabs and RefreshPage too, so the
 * selection has to survive the entry objects being replaced. Pages are kept by kind in one
 * dictionary, so events of the same kind share a page that is filled anew.
 */
namespace Orvane;

// The tabs, and the page of the chosen one. A page is built when it is first needed.
public sealed partial class Popup_Events
{
    readonly EventPageDictionary pages = new();
    readonly ScrollView tabScroller = null!;
    readonly Popup_Events_Tab_Event tab_Event = null!;
    readonly Popup_Events_Tab_Package tab_Package = null!;
    readonly EventBanner banner = null!;
    readonly SceneObject pageHolder = null!;
    readonly Button btOpenLink = null!;

    /// <summary>By id, so that it stays with its entry when the lists change.</summary>
    (SelectType Type, long ID)? selection;

    /// <summary>The selection that the page was last drawn for.</summary>
    (SelectType Type, long ID)? shown;

    Popup_Events_Page? _selectedPage;
    bool _isShowEventTab, _isShowPackageTab;

    /// <summary>
    /// Looked up on each read, because Refresh replaces the list's contents. It is null when the
    /// entry has gone or a package is selected.
    /// </summary>
    TEvent? SelectedEvent => _eventList.Find(e => selection == (SelectType.EVENT, e.id));

    TPackage? SelectedPackage => _packageList.Find(package => selection == (SelectType.PACKAGE, package.id));

    public void SelectEvent(TEvent tEvent, bool needRefresh)
    {
        _isShowEventTab = true;
        SelectEventByID(tEvent.id, needRefresh);
    }

    public void SelectEventByID(long id, bool needRefresh)
    {
        // Comes first, so that the check below sees the refilled list.
        if (needRefresh)
            Refresh();
        // Before the first list arrives an id cannot be checked, so it is accepted; Refresh later
        // falls back to the first entry if nothing matches. Afterwards an unknown id leaves the
        // selection as it was.
        if (!hasList || _eventList.Exists(e => e.id == id))
            Select(SelectType.EVENT, id);
    }

    public void SelectPackage(TPackage tPackage)
    {
        _isShowPackageTab = true;
        if (!hasList || _packageList.Exists(package => package.id == tPackage.id))
            Select(SelectType.PACKAGE, tPackage.id);
    }

    public void OnToggleShowEventTab()
    {
        _isShowEventTab = !_isShowEventTab;
        RefreshTab();
    }

    public void OnToggleShowPackageTab()
    {
        _isShowPackageTab = !_isShowPackageTab;
        RefreshTab();
    }

    public void OnOpenLink() => ConnectedWeb(SelectedEvent);

    public void RefreshPage()
    {
        RefreshTab();
        var tEvent = SelectedEvent;
        var package = SelectedPackage;
        var kind = tEvent != null ? EventPages.KindOf(tEvent) : package != null ? EventType.PACKAGE : EventType.UNKNOWN;
        var page = PageFor(kind);
        // A page of the same kind stays active and is just refilled.
        if (page != _selectedPage)
            _selectedPage?.SetActive(false);
        _selectedPage = page;
        page?.SetPageType(kind);
        if (tEvent != null)
            page?.SetTEvent(tEvent);
        else if (package != null)
            page?.SetTPackage(package);
        // Needs _selectedPage to be set already, since the page decides whether the banner shows
        // the period.
        RefreshBanner();
        btOpenLink.SetActive(tEvent?.type == (int)PlayEventType.LINK_WEB);
        if (page == null)
            return;

        page.SetActive(true);
        // A redraw of the same entry, such as after a claim, keeps its scroll position.
        if (selection != shown)
            page.StartOver();
        shown = selection;
        if (!page.RefreshPage())
            page.SetActive(false);
        else if (tEvent != null)
            page.RefreshCustom();
    }

    public void RefreshOrientation()
    {
        RefreshTab();
        RefreshBanner();
        RevealSelectedTab();
    }

    protected override void OnOrientationChanged()
    {
        RefreshOrientation();
        _selectedPage?.RefreshOrientation();
    }

    void Select(SelectType type, long id)
    {
        selection = (type, id);
        // Until the list is there the choice is merely remembered, and ShowContents draws it
        // through Refresh.
        if (!hasList || !IsOpen)
            return;
        RefreshPage();
        RevealSelectedTab();
    }

    void FillTabs()
    {
        tab_Event.Initialize(this, _eventList);
        tab_Package.Initialize(this, _packageList);
        // The rebuilt cells carry no mark yet, so the selection is set on them again.
        RefreshTab();
    }

    void RefreshTab()
    {
        tab_Event.ShowList(_isShowEventTab);
        tab_Event.SetSelected(SelectedEvent?.id);
        tab_Package.ShowList(_isShowPackageTab);
        tab_Package.SetSelected(SelectedPackage?.id);
    }

    void RevealSelectedTab()
    {
        if ((tab_Event.Selected ?? tab_Package.Selected) is { } tab)
            tabScroller.Reveal(tab.Rect);
    }

    void RefreshBanner()
    {
        if (SelectedEvent is { } tEvent && ResourceEvent.Get(tEvent.param_1) is { } data)
        {
            // An advert borrows the background of the first item that yields package data; without
            // one it keeps its own.
            var advertised = data.type == PlayEventType.ADVERTISE_ITEM
                ? data.itemIDs.Select(GetFakePackageData).FirstOrDefault(static package => package != null)
                : null;
            // Without a page the comparison is null == false, which is false, so the period is
            // shown.
            banner.Show(tEvent.name, tEvent.desc, _selectedPage?.ShowsPeriod == false ? "" : EventTexts.Period(tEvent),
                advertised == null ? data.backGroundSprite : ResourcePackage.Get(advertised.packageID)?.backGroundSprite);
        }
        else if (SelectedPackage is { } package)
        {
            var bought = ResourcePackage.Get(package.packageID);
            banner.Show(bought?.name ?? "", bought?.desc ?? "", "", bought?.backGroundSprite);
        }
    }

    Popup_Events_Page? PageFor(EventType kind)
    {
        // A kind without a template gives null, and RefreshPage then stops after the tabs, banner
        // and link button.
        if (pages.TryGetValue(kind, out var page) || EventPages.TemplateOf(kind) is not { } template)
            return page;
        page = template.Create<Popup_Events_Page>(pageHolder, active: false);
        // The page sends its requests through this window, so it is set before the page is handed
        // out.
        page.parentPopup = this;
        return pages[kind] = page;
    }
}
