namespace Orvane;

/// <summary>The same battle under a flood of chat.</summary>
public sealed class ChatBenchmark : BattleBenchmark
{
    public override string Name => "chat";

    protected override int ChatLinesPerSecond => 50;
}
