/*
 * Reads the markup of early screens out of the client assembly and compares its text keys with the
 * built-in DefaultStrings.
 */
using System.Text.RegularExpressions;

namespace Orvane.Tests;

/// <summary>Texts outlive a test, so no journey notices one that is missing before the packs are open.</summary>
public class EarlyScreenTests
{
    [Theory]
    [InlineData(nameof(Scene_Splash))]
    [InlineData(nameof(Scene_Login))]
    [InlineData(nameof(Popup_Alert))]
    [InlineData(nameof(UIHeaderComponent))]
    [InlineData(nameof(Popup_Loading))]
    public void WhatThePatchStepCanShowNeedsNothingFromThePacks(string screen)
    {
        var client = typeof(Game).Assembly;
        string file = client.GetManifestResourceNames().Single(name => name.EndsWith($"/{screen}.xml"));
        using var reader = new StreamReader(client.GetManifestResourceStream(file)!);
        string markup = reader.ReadToEnd();
        string builtIn = BuiltIn.Load<string>("DefaultStrings")!;

        Assert.All(Regex.Matches(markup, "\"@(\\w+)\""), key => Assert.Contains($"\n{key.Groups[1]} |", builtIn));
        Assert.DoesNotContain(".png", markup);
    }
}
