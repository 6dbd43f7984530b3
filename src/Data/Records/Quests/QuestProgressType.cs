namespace Orvane;

/// <summary>How an objective's progress is shown. The tables spell the members this way.</summary>
public enum QuestProgressType
{
    PRECENT,
    COUNT,
    TURE_OR_FALSE,
    UNKNOWN,
}
