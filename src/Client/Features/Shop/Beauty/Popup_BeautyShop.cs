/*
 * Shows a figure of the player beside a list of hair styles, faces or colours, depending on the
 * open tab. Opening runs RefreshProto, which takes the selection from the player's record; Choose
 * then replaces it, and Refresh redraws both the figure and the list. Drawing goes through Dress,
 * which puts the tried look on a fresh set of clothes and takes the rest from the record. The
 * choice lives in selectedID and selectColor alone and is not sent anywhere.
 */
namespace Orvane;

/// <summary>Tries every hair style, face and a few hair colours on the player's figure. It changes nothing.</summary>
[Unused]
public sealed class Popup_BeautyShop : UIPopup
{
    public enum Mode { HAIR, HEAD, COLOR }

    const uint Opaque = 0xFF000000;

    static readonly ColorSet[] colors =
    [
        new(0x000000, "Black"), new(0xFFFFFF, "White"), new(0x777777, "Grey"), new(0xFF0000, "Red"), new(0x00FF00, "Green"),
        new(0x0000FF, "Blue"), new(0xFFFF00, "Yellow"), new(0x00FFFF, "Cyan"), new(0xFF00FF, "Purple"),
    ];

    readonly UITabManager tabs = null!;
    readonly UITableView listView = null!;
    readonly CharacterFigure playerPreview = null!;
    int selectedID;

    /// <summary>As RRGGBB; null while the hair has no colour of its own.</summary>
    uint? selectColor;

    Mode mode => (Mode)tabs.CurrentIndex;

    static TUnitClothes Own => MyPlayer.State?.Record.clothes ?? new();

    public void RefreshProto()
    {
        // Drops the alpha so that the value can equal a list entry: 0xFFFF0000 becomes 0xFF0000,
        // which is Red. A missing colour or 0 gives null.
        selectColor = Own.hair?.color is > 0 and var color ? color & ~Opaque : null;
        // On the colour tab this holds the face's ID, which does no harm because Dress ignores it
        // there.
        selectedID = (mode == Mode.HAIR ? Own.hair : Own.head)?.data_id ?? 0;
        listView.Position = default;
        Refresh();
    }

    public override void Refresh()
    {
        RefreshMainPreview();
        RefreshListPreview();
    }

    public void RefreshMainPreview() => Dress(playerPreview, selectedID, mode == Mode.COLOR ? selectColor : null);

    public void RefreshListPreview()
    {
        if (mode == Mode.COLOR)
        {
            listView.Show(colors, (set, row) => FillRow(row, $"Popup_BeautyShop_{set.name}".L(), 0, set.color), Choose);
            // Without a match, as for null or a colour outside the list, the index is -1.
            listView.Chosen = Array.FindIndex(colors, set => set.color == selectColor);
            return;
        }
        List<ResourceItem> looks =
            [.. ResourceManager.Get().GetItemsByType(mode == Mode.HAIR ? ResourceItemType.HAIR : ResourceItemType.HEAD)];
        listView.Show(looks, (look, row) => FillRow(row, look.name, look.id, null), Choose);
        listView.Chosen = looks.FindIndex(look => look.id == selectedID);
    }

    protected override void OnOpening() => RefreshProto();

    void Choose(ColorSet set)
    {
        selectColor = set.color;
        Refresh();
    }

    void Choose(ResourceItem look)
    {
        selectedID = look.id;
        Refresh();
    }

    void FillRow(SceneObject row, string name, int lookID, uint? color)
    {
        row.Get<Label>("Name")!.Text = name;
        Dress(row.Get<CharacterFigure>("Preview")!, lookID, color);
    }

    void Dress(CharacterFigure figure, int lookID, uint? color)
    {
        // On the colour tab both looks come from the record, so the 0 that its rows pass as lookID
        // has no effect.
        var clothes = new TUnitClothes
        {
            hair = new() { data_id = mode == Mode.HAIR ? lookID : Own.hair?.data_id ?? 0 },
            head = new() { data_id = mode == Mode.HEAD ? lookID : Own.head?.data_id ?? 0 },
            equip_slot = new(),
            avatar_slot = new(),
        };
        // Null stays null through the OR, so "no colour" remains distinct from black, which
        // becomes 0xFF000000.
        figure.HairColor = (color | Opaque)?.ToColor();
        figure.Show(new TPlayer { @public = MyPlayer.State?.Record.@public, clothes = clothes }, moving: false);
    }

    /// <param name="color">As RRGGBB.</param>
    sealed record ColorSet(uint color, string name);
}
