namespace Orvane;

/// <summary>What all of the client's code can name without a class in front.</summary>
static class Shorthand
{
    public static MyGameManager Shell => MyGameManager.Get();
}
