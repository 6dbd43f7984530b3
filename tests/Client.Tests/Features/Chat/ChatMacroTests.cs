/*
 * Checks when a macro slot speaks, by feeding one slot a run of looks at a unit, and what a stored
 * record that cannot be read turns into.
 */
using static Orvane.ChatMacroSettings;

namespace Orvane.Tests;

public sealed class ChatMacroTests : ScreenTest
{
    /// <summary>A look every three seconds, at a unit of 1000 HP that is dead at 0. An x stands for a look that speaks.</summary>
    [Theory]
    [InlineData(TYPE.HP, new[] { 501, 500, 400, 400, 501, 450 }, ".x...x")]
    [InlineData(TYPE.HP, new[] { 500, 900, 450 }, "x..")]
    [InlineData(TYPE.HP, new[] { 900, 0, 100 }, "..x")]
    [InlineData(TYPE.DEAD, new[] { 0, 0, 0, 10, 0 }, "x...x")]
    [InlineData(TYPE.NONE, new[] { 1, 0 }, "..")]
    public void AMacroSpeaksOnceEachTimeItsConditionBegins(TYPE type, int[] health, string expected)
    {
        var slot = new MacroSettings { type = type, value = 50 };
        // The looks fall at seconds 10, 13, 16 and so on. In the second row 450 HP at second 16
        // stays silent, only six seconds after the last line, while twelve seconds are enough in
        // the first row. The slot remembers earlier looks, so this lazy query may be run through
        // only once.
        var spoken = health.Select((hp, look) => slot.Fires(new TUnit { hp = hp, maxHP = 1000, dead = hp == 0 }, 10 + look * 3));
        Assert.Equal(expected, string.Concat(spoken.Select(fires => fires ? 'x' : '.')));
    }

    [Theory]
    [InlineData("not Base64!")]
    [InlineData("AAECAwQFBgc=")]
    [InlineData("eJzjAgAACwAL")]
    public void ADamagedRecordGivesTenNewSlots(string stored)
    {
        Preferences.Current.Set($"ChatMacroSettings_{MyPlayer.Get()?.gs_id ?? 0}", stored);
        Clear();
        Assert.Equal(Enumerable.Repeat(TYPE.NONE, 10), Get().arrMacroSettings.Select(slot => slot.type));
    }
}
