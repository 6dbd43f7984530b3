using System.Xml;

namespace Orvane.Engine;

/// <summary>The place in a template that something was written at.</summary>
public readonly record struct SourceLine(string File, int Line)
{
    internal SourceLine(string file, IXmlLineInfo node) : this(file, node.LineNumber) { }

    public void Report(string problem) => Log.Once(LogLevel.Error, $"{this}: {problem}");

    public override string ToString() => $"{File}:{Line}";
}
