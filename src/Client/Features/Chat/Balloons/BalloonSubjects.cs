/*
 * Offers one subject that has several units speak at once, in different ways. Show logs in, enters
 * the sample scene, places five units around the player and lets the stage play for a second
 * before they speak. The local functions Say and Add keep the shared arguments of speaking and
 * placing in one spot.
 */
using static Orvane.UnitChatBalloon;

namespace Orvane;

/// <summary>Every way in which a unit speaks, in the town.</summary>
sealed class BalloonSubjects : ILookSource
{
    const string File = "src/Client/Features/Chat/Balloons/UnitChatBalloon.xml";

    public IEnumerable<LookSubject> Subjects() => [new("Units_Speech", File, Show) { Seconds = 0.8f }];

    static void Show()
    {
        // Login and scene come first, since the player's unit is taken right after without a null
        // check.
        SampleChat.LogIn();
        SampleScene.Enter();
        var me = MyPlayerUnit.Get()!;
        var sampleUnits = new SampleUnits();
        var units = new[] { Add("Marisolde", -90, -120), Add("Wren", 90, 0), Add("Quill", 150, -60), Add("하늘바람", 40, -110) };
        var typist = Add("Odo", 10, 170);
        Stage.Current.Play(1);

        Say(me, me.gs_tunit!.name, "Anyone for the <b>barrow</b>?", Color.White, BalloonType.COMMON);
        // Four times 21 characters make a text of 84, much longer than the others.
        Say(units[0], "Marisolde", string.Concat(Enumerable.Repeat("A line that goes on. ", 4)), Color.White, BalloonType.COMMON);
        units[1].SayEmoticon("1", loops: 2, useSound: false, isCut: false);
        units[2].ShowSkillBalloon("Whirlwind");
        Say(units[3], "", "불꽃이여, 모여라!", 0xF0A070.ToColor(), BalloonType.CASTING);
        typist.SayTyping("Odo", "Stand back, the gate is about to open.", Color.White, 5);

        static void Say(MovableUnit unit, string name, string text, Color color, BalloonType type) =>
            unit.SetBalloonText(name, text, color, enableLongText: false, delay: 5, type);

        MovableUnit Add(string name, float x, float y)
        {
            var record = sampleUnits.Player(name, name.Length % 4, me.gs_position + new Vector2(x, y));
            // Shifted by the player's own id to keep the units apart from the player. Balloons are
            // kept by unit id, so two units with the same id would share one.
            record.id += me.gs_id;
            return sampleUnits.Add(record);
        }
    }
}
