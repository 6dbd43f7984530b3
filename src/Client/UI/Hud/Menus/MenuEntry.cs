namespace Orvane;

/// <summary>One entry of the main menu: a picture and a name, with a lock while it is closed and a dot for news.</summary>
public sealed class MenuEntry : Button
{
    readonly Image imgPicture = null!;
    readonly Label txtName = null!;
    readonly SceneObject imgLock = null!;
    readonly Label TxtLocked = null!;
    readonly SceneObject imgNew = null!;

    public Sprite? Picture { get; set; }

    public string Title { get; set; } = "";

    /// <summary>One of <see cref="ContentIDs"/>; null for a feature that is open from the start.</summary>
    public string? Content { get; set; }

    /// <summary>The level that opens it, for a feature that the settings give none.</summary>
    public int MinLevel { get; set; }

    /// <summary>The server's switch that takes the entry out of the menu.</summary>
    public RestrictionType? Restriction { get; set; }

    /// <summary>As of the last <see cref="RefreshLock"/>.</summary>
    public bool IsOpen { get; private set; }

    public bool HasNews
    {
        get => imgNew.ActiveSelf;
        set => imgNew.SetActive(value);
    }

    /// <summary>A restricted entry stays hidden for the rest of the scene.</summary>
    public void RefreshLock()
    {
        if (Restriction is { } restriction && Shell.IsRestriction(restriction))
            SetActive(false);
        IsOpen = Content == null ? MyPlayer.Get()?.GetPlayerLevel() >= MinLevel : Panel_MainMenu.IsOpenedContents(Content);
        imgLock.SetActive(!IsOpen);
        imgPicture.Grey = !IsOpen;
        txtName.Ink = IsOpen ? "text" : "quiet";
        if (!IsOpen)
        {
            TxtLocked.Text = Content != null && Panel_MainMenu.CheckOpenContents(Content)
                ? "UI_Lock".L()
                : "Panel_MainMenu_Lock_Level_F".L(Content == null ? MinLevel : Panel_MainMenu.GetLevelUnlockContents(Content));
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        imgPicture.Sprite = Picture;
        txtName.Text = Title;
    }
}
