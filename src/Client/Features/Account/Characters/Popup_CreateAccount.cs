/*
 * Keeps the choices in the toggle group and the picker rows, and has Describe build a fresh
 * TPlayer from them whenever one is needed. The figure and the sign-up both use Describe, so what
 * is seen is what is sent. OnFirstActivate fills the rows and then picks a random character. Since
 * Signup and the closed-group message read _slot and _serverGroupName, callers set these through
 * SetSlot and SetServerGroupName beforehand.
 */
namespace Orvane;

/// <summary>Makes a character for an empty slot: body, face, hair, home town, sign and name.</summary>
public sealed partial class Popup_CreateAccount : UIPopup
{
    /// <summary>
    /// Male is the index in tabGender, and Genders the exclusive upper bound for the random pick,
    /// which yields 0 or 1.
    /// </summary>
    const int Male = 0, Genders = 2;

    readonly CharacterFigure figure = null!;
    readonly ToggleGroup tabGender = null!;
    readonly ChoiceRow tabHead = null!;
    readonly ChoiceRow tabHair = null!;
    readonly ChoiceRow tabHometown = null!;
    readonly ChoiceRow tabZodiac = null!;

    /// <summary>In portrait there is room for one of the <see cref="pages"/> at a time.</summary>
    readonly ToggleGroup tabPage = null!;

    /// <summary>
    /// In the order of tabPage's toggles, because Refresh matches the two by index.
    /// </summary>
    readonly SceneObject[] pages = [];
    /// <summary>
    /// Each list has the same order as its row of choices, so that Describe can turn a picked index
    /// back into an item.
    /// </summary>
    List<ResourceItem> _itemHeads = [], _itemHairs = [];
    int _slot;
    string _serverGroupName = "";

    ChoiceRow[] Pickers => [tabHead, tabHair, tabHometown, tabZodiac];

    public Popup_CreateAccount SetServerGroupName(string name)
    {
        _serverGroupName = name;
        return this;
    }

    public Popup_CreateAccount SetSlot(int slot)
    {
        _slot = slot;
        return this;
    }

    public override void Refresh()
    {
        // Landscape shows all pages at once; portrait shows only the one whose index is chosen.
        foreach (var (index, page) in pages.Index())
            page.SetActive(Object.Stage.IsLandscape || index == tabPage.Index);
        RefreshName();
    }

    public void RefreshAvatar() => figure.Show(Describe());

    public void OnClickRandom()
    {
        PlayClick();
        SetRandomCharacter();
    }

    public void OnClickReset()
    {
        PlayClick();
        SetResetCharacter();
    }

    protected override void OnFirstActivate()
    {
        // The lists and rows must be filled before SetRandomCharacter, which picks from the rows
        // and draws the figure from the lists.
        _itemHeads = Offered(ResourceItemType.HEAD);
        _itemHairs = Offered(ResourceItemType.HAIR);
        tabHead.Initialize(_itemHeads.Select(ChoiceOf));
        tabHair.Initialize(_itemHairs.Select(ChoiceOf));
        tabHometown.Initialize(Numbered("Hometown", GlobalData.Get().spriteNationIcons));
        tabZodiac.Initialize(Numbered("Zodiac", GlobalData.Get().spriteZodiacStatIcons));
        SetRandomCharacter();
        base.OnFirstActivate();
        inputName.TakeFocus();
    }

    /// <summary>
    /// Only visible items with the DEFAULT tag are offered, sorted by their order value.
    /// </summary>
    static List<ResourceItem> Offered(ResourceItemType type) =>
    [
        .. ResourceManager.Get().GetItemsByType(type)
            .Where(static item => item.visible && item.ContainsTag(ResourceTag.DEFAULT))
            .OrderBy(static item => item.order),
    ];

    static ChoiceRow.Choice ChoiceOf(ResourceItem item) => new(item.sprite.Get(), item.name);

    /// <summary>
    /// Keys count from 1 while rows count from 0: the first icon gets Hometown_1 and
    /// Hometown_1_Desc. Describe adds the same 1 to the picked index, so text and id agree.
    /// </summary>
    static IEnumerable<ChoiceRow.Choice> Numbered(string key, Sprite?[] icons) =>
        icons.Select((icon, index) => new ChoiceRow.Choice(icon, $"{key}_{index + 1}".L(), $"{key}_{index + 1}_Desc".L()));

    /// <summary>
    /// No item gives no clothing rather than one with id 0; SignUp turns the null into 0 later.
    /// </summary>
    static TItem? Worn(ResourceItem? item) => item == null ? null : new TItem { data_id = item.id };

    /// <summary>
    /// Leaves the typed name alone, unlike the reset. The figure is redrawn last, when gender and
    /// all rows have their new values.
    /// </summary>
    void SetRandomCharacter()
    {
        tabGender.SetSilently(Object.Stage.Random.Next(Genders));
        Array.ForEach(Pickers, static picker => picker.ChooseAny());
        RefreshAvatar();
    }

    void SetResetCharacter()
    {
        inputName.Text = "";
        tabGender.SetSilently(Male);
        // Index 0 is the first choice in each row, which for heads and hair is the item with the
        // lowest order.
        Array.ForEach(Pickers, static picker => picker.Index = 0);
        RefreshAvatar();
    }

    /// <summary>The character as it would be made now.</summary>
    TPlayer Describe() => new()
    {
        @public = new TPlayerPublic
        {
            name = inputName.Text,
            level = 1,
            gender = tabGender.Index == Male,
            avatarUnitID = tabGender.Index == Male ? NewCharacter.MaleBody : NewCharacter.FemaleBody,
            hometownID = tabHometown.Index + 1,
            zodiacSignID = tabZodiac.Index + 1,
        },
        clothes = new TUnitClothes
        {
            equip_slot = new TEquipSlots(),
            avatar_slot = new TAvatarSlots(),
            head = Worn(_itemHeads.GetSafe(tabHead.Index)),
            hair = Worn(_itemHairs.GetSafe(tabHair.Index)),
        },
    };

    void OnPage(int _) => Refresh();

    void OnGender(int _)
    {
        PlayClick();
        RefreshAvatar();
    }

    void OnTurnLeft() => figure.TurnLeft();

    void OnTurnRight() => figure.TurnRight();
}
