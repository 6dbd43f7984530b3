/*
 * Checks how quest records turn into events and into the state shown for the people of the world.
 * The constructor loads three quests that begin with `Giver` and end with `Taker`: two collect
 * item 50, and the third only needs a talk with `Taker`. Quests reach the model by login, by
 * `SetQuestDic`, by packet or by `UpdateQuest`, and what a person shows is worked out from the
 * quest table and the held quests together.
 */
using static Orvane.QuestState;

namespace Orvane.Tests;

public class PlayerQuestTests : PlayerTest
{
    const int Giver = 201, Taker = 202;

    public PlayerQuestTests() => LoadTables(
        Table("Units", $"<Unit ID='{Giver}' /><Unit ID='{Taker}' />"),
        Table("Quests", Quest(1, "ETC", "Type='GET_FIELD_DROP_ITEM' ID='50' Count='2'")
            + Quest(2, "MAIN", "Type='GET_FIELD_DROP_ITEM' ID='50' Count='2'")
            + Quest(3, "ETC", $"Type='TALK_NPC' ID='{Taker}'")));

    [Theory]
    [InlineData(null, GOT_REWARD, "MY_QUEST_GOT_REWARD")]
    [InlineData(COMPLETED, GOT_REWARD, "MY_QUEST_GOT_REWARD")]
    [InlineData(DOING, COMPLETED, "MY_QUEST_COMPLETED")]
    [InlineData(COMPLETED, COMPLETED, "MY_QUESTS_UPDATED")]
    [InlineData(FAILED, DOING, "MY_QUEST_STARTED")]
    [InlineData(COMPLETED, DOING, "MY_QUESTS_UPDATED")]
    [InlineData(DOING, NOT_STARTED, "MY_QUEST_CANCELED")]
    [InlineData(DOING, FAILED, "MY_QUEST_CANCELED")]
    [InlineData(null, NOT_STARTED, "MY_QUEST_NEW_NOT_STARTED")]
    [InlineData(FAILED, NOT_STARTED, "MY_QUEST_NEW_NOT_STARTED")]
    [InlineData(NOT_STARTED, NOT_STARTED, "MY_QUESTS_UPDATED")]
    [InlineData(null, FAILED, "MY_QUESTS_UPDATED")]
    public void TheEventFollowsTheMove(int? from, int to, string announced)
    {
        // A null state means that the quest is not held at all, which is not the same as holding
        // it as `NOT_STARTED`.
        LogIn().SetQuestDic(from is { } state ? [new() { data_id = 1, state = state }] : []);

        Receive(new QuestUpdated { quest = new() { data_id = 1, state = to } });

        // The old state counts as much as the new one: `DOING` after `FAILED` is a start, but
        // after `COMPLETED` it is a plain update.
        Expect(announced);
        Assert.Equal(to, Me.GetTQuestByDataID(1)!.state);
    }

    [Fact]
    public void AnObjectiveIsAnnouncedOnceWhenItIsReached()
    {
        LogIn(login: new() { quests = { new() { data_id = 1, state = DOING } } });

        // The objective needs 2. Progress 1 is a plain update, the first 2 reaches the goal and is
        // announced before its update, and the repeated 2 must not announce it again.
        foreach (int progress in new[] { 1, 2, 2 })
            Me.UpdateQuest(new() { data_id = 1, state = DOING, param1 = progress });

        Expect("MY_QUESTS_UPDATED", "MY_QUEST_OBJECTIVE_COMPLETED", "MY_QUESTS_UPDATED", "MY_QUESTS_UPDATED");
    }

    [Fact]
    public void PeopleShowTheQuestsThatBeginAndEndWithThem()
    {
        // Quest 99 is in no table and must do no harm.
        LogIn().SetQuestDic([.. new[] { 1, 2, 99 }.Select(id => new TQuest { data_id = id, state = DOING })]);
        // Quest 3 is not held and can still be begun, and that outranks the two quests already
        // under way.
        Assert.Equal(NOT_STARTED, Me.GetUnitQuestsState(Giver));

        // Dealt by the server, and not taken yet.
        Me.UpdateQuest(new() { data_id = 3, state = NOT_STARTED });
        Assert.Equal(NOT_STARTED, Me.GetUnitQuestsState(Giver));

        Me.UpdateQuest(new() { data_id = 3, state = GOT_REWARD });
        Assert.Equal(
            (DOING, NOT_AVAILABLE, NOT_AVAILABLE),
            (Me.GetUnitQuestsState(Giver), Me.GetUnitQuestsState(Taker), Me.GetUnitQuestsState(9)));
        // Quest 2 goes before quest 1 because it is a `MAIN` quest, although its id is higher.
        Assert.Equal((2, null), (Me.GetUnitQuestFirst(Giver)!.data_id, Me.GetUnitQuestFirst(Taker)));
        // Both quests look for item 50, but it is listed once.
        Assert.Equal([50], Me.GetQuestDropItemID());

        Me.UpdateQuest(new() { data_id = 3, state = DOING });
        // A talk quest is finished by meeting `Taker`, so it is shown there as `COMPLETED`. That
        // state belongs to the quest handed out, while the stored one must stay at `DOING`.
        Assert.Equivalent(new TQuest { data_id = 3, state = COMPLETED }, Me.GetUnitQuestFirst(Taker));
        Assert.Equal(DOING, Me.GetTQuestByDataID(3)!.state);

        Me.UpdateQuest(new() { data_id = 1, state = COMPLETED });
        // Two quests can now end here, and quest 1, completed in the record itself, is handed out
        // before the talk quest.
        Assert.Equal((COMPLETED, 1), (Me.GetUnitQuestsState(Taker), Me.GetUnitQuestFirst(Taker)!.data_id));

        Receive(new QuestDeleted { questID = 1 });
        Assert.False(Me.IsUnitQuestsStateNew(Taker));
    }

    static string Quest(int id, string type, string objective) =>
        $"<Quest ID='{id}'><Type>{type}</Type><NPC>{Giver}</NPC><CompleteNPC>{Taker}</CompleteNPC>"
        + $"<Objective {objective} /></Quest>";
}
