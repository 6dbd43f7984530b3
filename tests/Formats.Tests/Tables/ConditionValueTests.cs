/*
 * Checks how a value kept by level and grade is looked up, when bad text comes to light, and that
 * saved values read back equal. Read wraps the X and XList children in a record with ID 7 and lets
 * GetLeveled build the table from it, so lookups run on parsed XML. The save test writes elements
 * and feeds them through the same path.
 */
using System.Xml.Linq;

namespace Orvane.Tests;

public sealed class ConditionValueTests
{
    const string Steps = "<X Level='1'>10</X><X Level='5'>50</X>";
    /// <summary>
    /// The increment counts both ways from its own level: 50 - 2 * 2 = 46 at level 3 and 50 + 2 * 2
    /// = 54 at level 7, while level 1 keeps its exact 10.
    /// </summary>
    const string Slope = "<X Level='1'>10</X><X Level='5' Increment='2'>50</X>";
    const string List = "<XList Level='1' Grade='2'>5, 6,7</XList>";
    /// <summary>
    /// No row holds -1 as a value, so this result can only be the fallback.
    /// </summary>
    const int Fallback = -1;

    /// <summary>
    /// Halves round to the even number: 5 + 3 * 0.5 = 6.5 gives 6, and 5 + 5 * 0.5 = 7.5 gives 8.
    /// </summary>
    [Theory]
    [InlineData("", 1, 0, Fallback)]
    [InlineData(Steps, 0, 0, 10)]
    [InlineData(Steps, 3, 0, 10)]
    [InlineData(Steps, 7, 0, 50)]
    [InlineData(Slope, 1, 0, 10)]
    [InlineData(Slope, 3, 0, 46)]
    [InlineData(Slope, 7, 0, 54)]
    [InlineData("<X Level='1' Increment='0.5'>5</X>", 4, 0, 6)]
    [InlineData("<X Level='1' Increment='0.5'>5</X>", 6, 0, 8)]
    [InlineData("<X MinLevel='10'>3</X>", 9, 0, Fallback)]
    [InlineData("<X MinLevel='10'>3</X>", 12, 0, 3)]
    [InlineData("<X MinLevel='10'>3</X><X Level='20'>4</X>", 9, 0, 3)]
    [InlineData("<X MinGrade='7'>3</X>", 1, 4, Fallback)]
    [InlineData("<X MinGrade='7'>3</X>", 1, 5, 3)]
    [InlineData("<X Level='1'>3</X><X Level='2'>4</X><XRepeat MaxGrade='4' />", 1, 4, 3)]
    [InlineData("<X Level='1'>3</X><X Level='2'>4</X><XRepeat MaxGrade='4' />", 1, 5, 4)]
    [InlineData(List, 2, 2, 6)]
    [InlineData(List, 2, 0, 5)]
    [InlineData(List, 9, 2, 7)]
    [InlineData("<XList Level='1'>2</XList><X Level='1'>1</X>", 1, 0, 2)]
    [InlineData("<X Level='2000'>1</X><X Grade='2'>2</X><X Level='3000000'>3</X>", 2000, 0, 1)]
    [InlineData("<X Level='2000'>1</X><X Grade='2'>2</X><X Level='3000000'>3</X>", 3000001, 0, 3)]
    public void LooksUp(string children, int level, int grade, int expected) =>
        Assert.Equal(expected, Read(children, Fallback).Get(level, grade));

    [Fact]
    public void AFaultShowsAtFirstUseAndWhatCameBeforeItStays()
    {
        var stats = Read("<X Level='1'>STR</X><X Level='2'>dex</X>", Stat.UNKNOWN);

        // Get(1) throws although the bad text belongs to level 2. The next Get does not throw
        // again, and level 2 falls back to STR, the entry read before the fault.
        Assert.Contains("ID 7, X: \"dex\"", Assert.Throws<DataException>(() => stats.Get(1)).Message);
        Assert.Equal(Stat.STR, stats.Get(2));
    }

    [Fact]
    public void WhatIsSetAndSavedReadsBack()
    {
        var values = new ConditionValue<float>(0);
        var saved = new XElement("R");
        // Zero equals the fallback given above, so saving it must add no element.
        values.Set(0, level: 1);
        values.SaveXml(saved, "X");
        Assert.Empty(saved.Elements());

        values.Set(2.5f, level: 3, grade: 1);
        values.SaveXml(saved, "X");
        var read = Read(string.Concat(saved.Elements()), 0f);

        Assert.Equal((2.5f, 2.5f), (values.Get(3, 1), read.total));
        Assert.Equal(values.entries, read.entries);
    }

    static ConditionValue<T> Read<T>(string children, T fallback) =>
        SmartXmlNode.Parse($"<R ID='7'>{children}</R>").GetLeveled("X", fallback);
}
