using static Orvane.QuestState;
using static Orvane.Wire.StatusCode;

namespace Orvane.Practice;

/// <summary>The steps of a quest from being taken to being rewarded. The client is told of each.</summary>
static class QuestSteps
{
    extension(Player player)
    {
        public TQuest? QuestOf(long id) => player.State<QuestLog>().Find(id);

        /// <summary>A copy of the list, with the record of each.</summary>
        public List<(TQuest Held, ResourceQuest Data)> QuestsWhere(Func<TQuest, bool> matches) =>
        [
            .. from held in player.State<QuestLog>().Quests
               where matches(held)
               let data = QuestRule.GetData(held)
               where data != null
               select (held, data),
        ];

        /// <summary>One that has failed may be tried again. What only the client can know counts as given.</summary>
        /// <param name="byItem">A scroll is being read, which some quests ask for.</param>
        public bool MayStart(ResourceQuest quest, bool byItem = false)
        {
            var held = player.QuestOf(quest.id);
            var now = new QuestCircumstances(player.Field.Land.Record, player.IsDead, player.Character.Public.clanID >= 1,
                player.PartyID != 0, part => byItem || part.type != QuestConditionType.USE_ITEM);
            return (held?.state == QuestState.FAILED || QuestRule.IsOnOffer(held, quest))
                && QuestRule.FindMetCondition(player, quest, now) != null;
        }

        /// <summary>Starts it over, without asking whether the player may.</summary>
        public TQuest StartQuest(ResourceQuest quest)
        {
            var held = player.ReplaceQuest(quest, DOING);
            QuestClock.Start(player, held, quest);
            QuestProgress.Measure(player, held, quest);
            player.SendQuest(held);
            QuestItems.HandOut(player, held, quest);
            QuestItems.Equip(player, quest);
            foreach (var buff in quest.addBuffs)
                player.AddBuff(buff.id, buff.level);
            return held;
        }

        /// <summary>Takes what was to be collected and gives the rewards; what finds no room is mailed.</summary>
        public int RewardQuest(TQuest held, ResourceQuest quest)
        {
            var exchange = new Exchange(player).For(PointCause.Of(quest)).MailOverflow();
            foreach (var goal in QuestRule.ObjectivesOf(quest).Where(goal => goal.type == QuestObjectiveType.COLLECT_ITEM))
                exchange.Pay(goal.id, goal.param2);
            foreach (var reward in QuestRule.GetFilteredRewards(player, quest.rewards.Get() ?? []))
                exchange.Give(reward.itemID, reward.count);
            if (exchange.Check() is var status and not SUCCESS)
                return status;

            // First, or paying the collected items would count against the quest.
            held.state = GOT_REWARD;
            held.until_at = 0;
            exchange.Commit();
            QuestItems.TakeBack(player, quest);
            player.SendQuest(held);
            player.Report(new QuestFinished(quest));
            return SUCCESS;
        }

        /// <summary>Puts a record without progress in the place of the old one. The caller sends it.</summary>
        public TQuest ReplaceQuest(ResourceQuest quest, int state)
        {
            var quests = player.State<QuestLog>().Quests;
            quests.RemoveAll(held => held.data_id == quest.id);
            quests.Add(QuestRule.GetFakeTQuest(quest, state));
            return quests[^1];
        }

        public void ForgetQuest(TQuest held)
        {
            player.State<QuestLog>().Quests.Remove(held);
            player.SendAfterReply(new QuestDeleted { questID = held.data_id });
        }

        public void SendQuest(TQuest held) => player.Send(new QuestUpdated { quest = WireCodec.Clone(held) });
    }
}
