namespace Orvane;

/// <summary>What the rules often ask of a character.</summary>
public static class PlayerStateExtensions
{
    extension(IPlayerState player)
    {
        public int Level => player.Record.@public?.level ?? 0;

        public int JobID => player.Record.@public?.job ?? Job.NOVICE;

        public int JobLevel => player.Record.@public?.jobLevel ?? 0;

        public Zodiac.Type Sign => Zodiac.FromInteger(player.Record.@public?.zodiacSignID ?? 0);

        /// <summary>Null while the skill is not learned.</summary>
        public TSkill? FindSkill(long dataID) => player.Record.skills?.skills.FindBy(dataID, static skill => skill.data_id);

        /// <summary>The units of an item in a bag, worn ones included and expired ones left out.</summary>
        public int CountItems(int bagID, long dataID)
        {
            var items = player.GetBagItems(bagID);
            long count = 0;
            for (int i = 0; i < items.Count; i++)
            {
                if (items[i].data_id == dataID && !ItemRule.IsExpired(items[i], player.Now))
                    count += items[i].count;
            }
            return (int)Math.Min(count, int.MaxValue);
        }
    }
}
