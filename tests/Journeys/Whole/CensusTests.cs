/*
 * Checks that Census.Growing reports a handler added anew each round, but not an object that is
 * there in every other round and destroyed after the count.
 */
namespace Orvane.Tests;

public sealed class CensusTests : StageTest
{
    [Fact]
    public void WhatPilesUpIsNamedAndWhatComesAndGoesIsNot()
    {
        List<Dictionary<string, long>> counts = [];
        // Eight counts make seven steps and six must rise: the handlers rise in all seven, the
        // passing object in four.
        for (int round = 0; round < 8; round++)
        {
            Stage.Scenes.Loaded += _ => { };
            var passing = round % 2 == 1 ? new SceneObject("passing") : null;
            counts.Add(Census.Take(Stage));
            passing?.DestroyNow();
        }

        Assert.Equal("SceneLoader.Loaded", Assert.Single(Census.Growing(counts)).Split(':')[0]);
    }
}
