using System.Collections.Frozen;
using System.Reflection;

namespace Orvane.Practice;

/// <summary>Finds the methods marked <see cref="HandlesAttribute"/>, and gives each request to the one for its record.</summary>
static class Dispatcher
{
    static readonly FrozenDictionary<Type, (Type Sender, MethodInvoker Method)> handlers = MethodsWith<HandlesAttribute>()
        .ToDictionary(
            method => method.GetParameters()[1].ParameterType,
            method => (method.GetParameters()[0].ParameterType, MethodInvoker.Create(method)))
        .ToFrozenDictionary();

    public static IEnumerable<MethodInfo> MethodsWith<TMark>() where TMark : Attribute => FeatureAssemblies.All
        .SelectMany(assembly => assembly.GetTypes())
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(method => method.IsDefined(typeof(TMark)));

    /// <summary>Carries out the request and gives its reply, if it has one.</summary>
    public static IExtensible? Answer(Session session, Packet packet, IExtensible request)
    {
        if (!session.IsBot && session.Server.Switches.Refusals.TryGetValue(packet.type, out int? refusal))
            return refusal is { } status ? Refusal(request, status) : null;

        // Failing at once spares the client its long wait for a feature that the server does not have.
        if (!handlers.TryGetValue(request.GetType(), out var handler))
        {
            session.Server.ReportFault($"There is no handler for {packet.type}.");
            return Refusal(request, StatusCode.FAILED);
        }

        object? sender = handler.Sender == typeof(Player) ? session.SenderOf(packet.type) : session;
        if (!handler.Sender.IsInstanceOfType(sender))
            return Refusal(request, StatusCode.BAD_REQUEST);
        try
        {
            return (IExtensible?)handler.Method.Invoke(null, sender, request);
        }
        catch (Exception error)
        {
            session.Server.ReportFault($"The handler of {packet.type}", error);
            return Refusal(request, StatusCode.FAILED);
        }
    }

    /// <summary>Null when the request has no reply that could say no.</summary>
    static IHasStatus? Refusal(IExtensible request, int status)
    {
        if (MessageCatalogue.ReplyOf(request.GetType()) is not { } record
            || Activator.CreateInstance(record) is not IHasStatus reply)
            return null;

        reply.status = status;
        return reply;
    }
}
