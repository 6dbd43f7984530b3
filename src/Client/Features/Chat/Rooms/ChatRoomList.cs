namespace Orvane;

/// <summary>A list of rooms under its caption, which gives way to a search field.</summary>
public sealed class ChatRoomList : Widget
{
    readonly SceneObject heading = null!, search = null!;
    readonly Label txtChatListName = null!, txtEmpty = null!;
    readonly InputField inputField = null!;
    readonly UITableView table = null!;

    public Action<string>? Searched { get; set; }

    public Action? SearchEnded { get; set; }

    public string Caption { set => txtChatListName.Text = value; }

    public bool IsSearching => search.ActiveSelf;

    /// <param name="emptyKey">What an empty list says; null while it is not known to be empty.</param>
    /// <param name="onEnd">Runs when the end comes into view, and when the player scrolls on there.</param>
    public void Show(List<ChatRoom> rooms, string? emptyKey, Action? onEnd = null)
    {
        txtEmpty.Text = emptyKey?.L() ?? "";
        table.Show(rooms, static (room, cell) => cell.Get<UIComponentChatRoomCell>()!.Init(room), onEnd: onEnd);
    }

    public void SetSearching(bool isOn)
    {
        heading.SetActive(!isOn);
        search.SetActive(isOn);
        inputField.Text = "";
        if (isOn)
            inputField.TakeFocus();
    }

    /// <summary>Leaving the list ends the search, whose results would be out of date.</summary>
    protected override void OnDeactivate()
    {
        SetSearching(false);
        base.OnDeactivate();
    }

    void OnSearch() => SetSearching(true);

    void OnBack()
    {
        SetSearching(false);
        SearchEnded?.Invoke();
    }

    void OnSubmit(string typed)
    {
        if (GameUtility.GetStringRemoveDeviceEmoji(typed) is { Length: > 0 } text)
            Searched?.Invoke(text);
    }
}
