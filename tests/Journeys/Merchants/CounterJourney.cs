namespace Orvane.Tests;

/// <summary>A journey to the people who keep a shop or a workbench.</summary>
public abstract class CounterJourney() : FieldJourney(isSaved: true)
{
    protected const int Smith = 202;

    protected static int Held(int dataID) => Me.CountHeld(dataID);
}
