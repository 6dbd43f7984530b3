namespace Orvane.Tests;

/// <summary>After a lost connection the server sends the login once more, and no open screen may show anything else for it.</summary>
public sealed class ReturnTests : PlayedTest
{
    /// <summary>The screens are tried in batches, which the test script shares out among its processes.</summary>
    const int Batches = 8;

    const float SecondsAfter = 0.5f;

    public static TheoryData<int> Parts => [.. Enumerable.Range(0, Batches)];

    /// <summary>
    /// A tooltip goes with any overlay, so also with that of the first requests; and the bag shows the cool-down of a potion that
    /// was drunk automatically when it is drawn again. Of a party that was asked nobody knows any more.
    /// </summary>
    static readonly string[] MayDiffer = ["Panel_ToolTip", "Panel_Items_Bag_2Supplies", "Popup_JoinParty"];

    static MyPlayer Me => MyPlayer.Get()!;

    [Theory]
    [MemberData(nameof(Parts))]
    public void EveryScreenShowsTheSameAsBefore(int batch)
    {
        GameContent.Load();
        List<string> differences = [];
        foreach (var subject in new ScreenSubjects().Subjects().Where((_, index) => index % Batches == batch).ToList())
        {
            // Clocks and animations go on by themselves, so it is the same moment without a return that counts.
            Open(subject);
            var before = Texts;
            if (MyPlayer.Get()?.gs_tplayer == null)
                continue;
            LogInAgain();
            var after = Texts;
            if (after.SequenceEqual(before) || Array.Exists(MayDiffer, subject.Name.StartsWith))
                continue;
            Open(subject);
            Stage.Play(SecondsAfter);
            if (!after.SequenceEqual(Texts))
                differences.Add($"{subject.Name}: gone {List(Texts.Except(after))}, new {List(after.Except(Texts))}, {Texts.Count} -> {after.Count}");
        }
        Assert.True(differences.Count == 0, string.Join('\n', differences));

        static string List(IEnumerable<string> texts) => $"[{string.Join(" | ", texts)}]";
    }

    static void LogInAgain()
    {
        var login = WireCodec.Clone(Me.gs_loginResult);
        login.player = WireCodec.Clone(Me.gs_tplayer!);
        login.player.pets?.nominees.Refill(Me.GetAllTPetNominees());
        Shell.HandleLoginResult(login);
        Stage.Current.Play(SecondsAfter);
    }

    /// <summary>On a stage of its own, whose server tells after a login what the player has been given.</summary>
    void Open(LookSubject subject)
    {
        ReplaceStage();
        GameContent.Load();
        FakeServer.Get().Answer((GetRegisteredPets _) =>
        {
            var reply = new GetRegisteredPets.Result();
            reply.pet_ids.AddRange(Me.gs_registeredPets.OfType<MyPet>().Select(pet => pet.PetID));
            return reply;
        });
        FakeServer.Get().Answer((GetAvatarOptionIDs _) =>
        {
            var reply = new GetAvatarOptionIDs.Result();
            reply.option_ids.AddRange(Me.gs_avatarOptionIDs.Select(id => (int)id));
            return reply;
        });
        FakeServer.Get().Answer((ReqCraftLoad _) =>
        {
            var reply = new ReqCraftLoad.Result();
            reply.craftSlots.AddRange(Me.gs_craftSlots);
            return reply;
        });
        subject.Show();
        Stage.Play(subject.Seconds);
    }
}
