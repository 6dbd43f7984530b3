namespace Orvane.Wire;

/// <summary>The format of a voice stream.</summary>
[ProtoContract]
public sealed class TVoiceInfoData : Extensible
{
    [ProtoMember(1)] public int voiceID { get; set; }
    [ProtoMember(2)] public int samplingRate { get; set; }
    [ProtoMember(3)] public int channels { get; set; }
    [ProtoMember(4)] public int frameDurationUs { get; set; }
    [ProtoMember(5)] public int bitrate { get; set; }
    [ProtoMember(6)] public int userData { get; set; }
    [ProtoMember(7)] public int eventNumber { get; set; }
}

/// <summary>The voice streams on offer.</summary>
[ProtoContract]
public sealed class TVoiceInfo : Extensible
{
    [ProtoMember(1)] public List<TVoiceInfoData> data { get; } = [];
}

/// <summary>The voice streams that ended.</summary>
[ProtoContract]
public sealed class TVoiceRemove : Extensible
{
    [ProtoMember(1)] public List<int> voiceIDs { get; } = [];
}

/// <summary>A slice of a voice stream.</summary>
[ProtoContract]
public sealed class TVoiceFrame : Extensible
{
    [ProtoMember(1)] public int voiceID { get; set; }
    [ProtoMember(2)] public int evNumber { get; set; }
    [ProtoMember(3)] public byte[]? receivedBytes { get; set; }
}

/// <summary>Ends the echo of the player's own voice streams.</summary>
[ProtoContract]
public sealed class TVoiceDebugEchoRemoveMyVoices : Extensible;
