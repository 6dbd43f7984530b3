namespace Orvane.Practice;

/// <summary>
/// Teaches bots to react: the method takes the <see cref="Bot"/> and the kind of message that it waits for, and runs when a bot
/// is sent one. People take a moment to answer, so wrap the answer in <see cref="Bot.Soon"/>.
/// </summary>
sealed class BotReceivesAttribute() : HookAttribute(typeof(Bot), typeof(IExtensible));

/// <summary>Once in each bot's life, with all bots online: gives it its past, such as gear, a clan or goods on sale.</summary>
sealed class BotSetupAttribute() : HookAttribute(typeof(Bot));

/// <summary>For each bot in every run, after the setup: takes up what is not saved, such as a party.</summary>
sealed class OnBotStartAttribute() : HookAttribute(typeof(Bot));
