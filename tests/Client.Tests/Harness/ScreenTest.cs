namespace Orvane.Tests;

/// <summary>The starter world's content and an empty scene, to open screens in and to play them with pointer and keys.</summary>
public abstract class ScreenTest : PlayedTest
{
    protected ScreenTest()
    {
        GameContent.Load();
        Canvas.Create("Scene").Object.Add(new BareScene());
        // Past the scene's first announcement of the window's orientation.
        Stage.Step(3);
    }

    /// <summary>Answers what the screens ask. Until a test first names it, the client is not connected.</summary>
    protected static FakeServer FakeServer => FakeServer.Get();

    public override void Dispose()
    {
        Assets.Close();
        base.Dispose();
    }

    /// <summary>Puts a template of the test's own into the scene.</summary>
    protected static SceneObject Build(string markup) => Template.Of(markup).Create(Shell.scene!.Object);

    protected static T Build<T>(string markup) where T : class => Template.Of(markup).Create<T>(Shell.scene!.Object);

    /// <summary>Hands the client a record as if the world server had sent it.</summary>
    protected void Receive(ProtoBuf.IExtensible record, int requestId = 0)
    {
        WorldClient.Get().AddDeserializeHandlePacket(Wire.Packet.Of(record, requestId));
        Frames(2);
    }

    /// <summary>Answers the oldest request that waits for this kind of reply.</summary>
    protected void Reply<TReply>(TReply reply) where TReply : class, ProtoBuf.IExtensible
    {
        FakeServer.Reply(reply);
        Frames(2);
    }

    sealed class BareScene : Scene_Base
    {
        protected override bool NeedsConnection => false;
    }
}
