/*
 * Shows the character popups and their building blocks with made-up data. Popup_AccountsSample
 * answers the list request, so that popup goes through its own loading path; the others are filled
 * directly in Fill. Character is the shared source of characters.
 */
namespace Orvane;

sealed class Popup_AccountsSample : Sample<Popup_Accounts>
{
    /// <summary>
    /// Job and sign follow from the level: 42 gives job 42 / 40 = 1 and sign 1 + 42 % 5 = 3. The
    /// level is also the ID, so characters in one list need different levels.
    /// </summary>
    public static TPlayer Character(string name, int level, bool isMale, long deleteAt = 0) => new()
    {
        id = level,
        account = new() { deleteAt = deleteAt },
        @public = new()
        {
            name = name,
            level = level,
            job = level / 40,
            total_zodiac_level = 1204,
            gender = isMale,
            avatarUnitID = isMale ? 100 : 101,
            hometownID = isMale ? 1 : 2,
            zodiacSignID = 1 + level % 5,
        },
        clothes = new()
        {
            head = new() { data_id = 601 },
            hair = new() { data_id = isMale ? 501 : 504 },
            equip_slot = new() { weapon = new() { data_id = 10000 }, shirt = new() { data_id = 21000 } },
        },
    };

    /// <summary>
    /// Popup_Accounts asks for its list when it is first activated, so the reply is set up
    /// beforehand. It holds a joinable character, one awaiting deletion, a free slot and a locked
    /// slot.
    /// </summary>
    public override void Prepare() => Answer((GetAccounts _) => new GetAccounts.Result
    {
        server = new() { groupName = "Ardenvale" },
        players =
        {
            Character("Maren", 99, isMale: false),
            Character("Tobin", 42, isMale: true, deleteAt: (long)GameTime.Get().NowSeconds + 200_000),
            new TPlayer(),
            new TPlayer { account = new() { locked = true } },
        },
    });
}

sealed class Popup_CharacterAlertSample : Sample<Popup_CharacterAlert>
{
    protected override void Fill(Popup_CharacterAlert screen) => screen.AsDanger().Initialize(
        "Popup_DeleteAccount".L(), "Popup_DeleteAccount_Desc".L("Tobin"), "Popup_Accounts_Delete",
        Popup_AccountsSample.Character("Tobin", 42, isMale: true), null);
}

sealed class Popup_ChangeNameSample : Sample<Popup_ChangeName>
{
    public override void Prepare() => SamplePlayer.LogIn();

    protected override void Fill(Popup_ChangeName screen) => screen.Initialize(null);
}

sealed class CharacterCellSample : Sample<CharacterCell>
{
    protected override void Fill(CharacterCell cell) => cell.Show(Popup_AccountsSample.Character("Maren", 99, isMale: false));
}

sealed class CharacterFactsSample : Sample<CharacterFacts>
{
    protected override void Fill(CharacterFacts facts) =>
        facts.Show(Popup_AccountsSample.Character("Maren", 99, isMale: false).@public!);
}

sealed class CharacterFigureSample : Sample<CharacterFigure>
{
    protected override void Fill(CharacterFigure figure)
    {
        // The figure scales in whole steps with its stage: at one pixel per point and a width of
        // 192 or more, 240 / 62 rounds down to 3.
        figure.Object.Box.Height = 240;
        figure.Show(Popup_AccountsSample.Character("Tobin", 42, isMale: true));
    }
}

sealed class ChoiceRowSample : Sample<ChoiceRow>
{
    protected override void Fill(ChoiceRow row)
    {
        // Set before Initialize, which copies the title into its label.
        row.Title = "Home";
        var shared = GlobalData.Get();
        // One description is enough to keep the description label in sight; Brackmoor's is blank.
        row.Initialize([new(shared.GetNationIcon(0), "Ardenvale", "A market town."), new(shared.GetNationIcon(1), "Brackmoor")]);
        // Set last, since describing the chosen entry reads the choices that Initialize stored.
        row.Index = 0;
    }
}

sealed class Popup_CreateAccountSample : Sample<Popup_CreateAccount>
{
    protected override void Fill(Popup_CreateAccount screen) => screen.SetServerGroupName("Hearthside").SetSlot(0);
}
