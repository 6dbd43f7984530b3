/*
 * Lets a tester change a fight by hand, each command acting on the player who typed it or on the
 * field around them. Blows given here are built directly, so they skip the stats and luck that
 * Damage would bring in, and go straight to Hurt. Input that cannot be carried out raises a
 * CommandException with a message; otherwise the command returns its answer as text.
 */
namespace Orvane.Practice;

/// <summary>The tester's ways to set up and end a fight.</summary>
static class CombatCommands
{
    /// <summary>
    /// Bounds one command, not the field: spawning twice can put 100 monsters there.
    /// </summary>
    const int MaxSpawned = 50;

    /// <summary>
    /// The record is sent last, so that it is built after the cool-downs have been reset.
    /// </summary>
    [TesterCommand("heal", "Brings you back to life and to full HP and MP, and ends your cool-downs.")]
    static string Heal(Player player)
    {
        player.Revive();
        player.Heal(player.MaxHP, player.MaxMP);
        player.Spells.ResetCoolDowns();
        player.SendRecord(RecordParts.Skills);
        return "";
    }

    [TesterCommand("hurt", "Takes so many HP from you; all of them, if you name no number.")]
    static string Hurt(Player player, int points = int.MaxValue)
    {
        // With 500 HP, the default or 9999 becomes 500, and -3 becomes 0.
        player.Hurt(null, new Blow((int)Math.Clamp(points, 0, player.HP)), 0);
        return "";
    }

    [TesterCommand("kill", "Slays the monster that you have selected, else the nearest, as if you had fought it.")]
    static string Kill(Player player)
    {
        // False sorts before true, so the selected monster comes first. If none here is selected,
        // all tie and distance decides.
        var monster = player.Field.Monsters.Where(one => !one.IsDead).OrderBy(one => one.UnitID != player.SelectedUnitID)
            .ThenBy(one => Vector2.Distance(one.Position, player.Position))
            .FirstOrDefault() ?? throw new CommandException("There is no monster here.");
        // Saturating keeps HP beyond the range of int from wrapping into a small or negative blow.
        monster.Hurt(player, new Blow(int.CreateSaturating(monster.HP)), 0);
        return "";
    }

    [TesterCommand("spawn", "Puts monsters of that id in front of you: 21281, 62011 or 63011 for a boss, 63031 for a nurse.")]
    static string Spawn(Player player, long id, int count = 1)
    {
        // An unknown id yields null and fails the pattern, just like a kind that is invincible or
        // has no HP.
        if (ResourceUnit.Get(id) is not { hp: > 0, invincible: false } kind || count is < 1 or > MaxSpawned)
            throw new CommandException($"Name the id of a monster, and at most {MaxSpawned} of them.");

        // One tile ahead; if the way there is blocked, the monsters appear where the player
        // stands.
        var ahead = player.Position + player.Direction * Land.Tile;
        for (int made = 0; made < count; made++)
            player.Field.Spawn(kind, player.Field.Land.CanWalk(player.Position, ahead) ? ahead : player.Position);
        return "";
    }

    [TesterCommand("buff", "Puts a buff or debuff on you: 103 stuns, 10 hides, 904002 is a boss's fury.")]
    static string AddBuff(Player player, long id, int level = 1) =>
        player.AddBuff(id, level) ? "" : throw new CommandException("There is no such buff, or it does not take.");

    [TesterCommand("drop", "Lays an item on the ground beside you.")]
    static string Drop(Player player, long id, int count = 1)
    {
        if (ResourceItem.Get(id) == null || count < 1)
            throw new CommandException("There is no such item, or that is no count of it.");

        // Without owners the drop is unlocked from the start, and as a loose item it is moved to a
        // free place.
        player.Field.Drops.Add(ItemMaker.Make(player.Server, id, count), player.Position);
        return "";
    }

    [TesterCommand("skills", "Teaches you every skill that your job and level allow.")]
    static string TeachSkills(Player player)
    {
        SkillLearning.TeachAll(player);
        return "";
    }

    /// <summary>
    /// A toggle: the same command given twice brings the bot here and then sends it home.
    /// </summary>
    [TesterCommand("hunt", "Brings a bot here to hunt, or sends one that is hunting home.")]
    static string Hunt(Player player, Character name)
    {
        // A character with no Player at present is refused in the same way as one that is no bot.
        var bot = name.Player?.Bot ?? throw new CommandException("That is no bot. //bots lists them.");
        var fighter = bot.Player.Transient<BotFighter>();
        fighter.IsHunting = !fighter.IsHunting;
        if (fighter.IsHunting)
            bot.Player.Teleport(player.Field, player.Position);
        else
            bot.GoHome();
        return fighter.IsHunting ? $"{bot.Name} hunts here." : $"{bot.Name} goes home.";
    }
}
