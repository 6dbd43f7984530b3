namespace Orvane.Wire;

/// <summary>A message that the server answers with a <typeparamref name="TReply"/> under the same envelope id.</summary>
public interface IRequest<TReply> : IExtensible where TReply : class, IExtensible;

/// <summary>A request for the chat server. All others go to the world server.</summary>
public interface IChatRequest<TReply> : IRequest<TReply> where TReply : class, IExtensible;

/// <summary>On a request that does no more when it is sent twice, as it is when the connection was lost before its reply.</summary>
public interface IRepeatable;
