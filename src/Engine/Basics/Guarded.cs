namespace Orvane.Engine;

/// <summary>Runs somebody else's code where its failure must not stop what comes after it.</summary>
public static class Guarded
{
    public static void Run(Action? action, string complaint)
    {
        try
        {
            action?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error(complaint, error);
        }
    }
}
