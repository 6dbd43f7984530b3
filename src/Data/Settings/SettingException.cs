namespace Orvane;

/// <summary>A setting that cannot be read; the message names its key.</summary>
public sealed class SettingException(string key, string problem) : FormatException($"Setting \"{key}\": {problem}.");
