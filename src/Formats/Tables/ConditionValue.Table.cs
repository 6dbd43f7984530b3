/*
 * Puts off parsing one value's children until they are needed. Find collects them, the first read
 * of Entries parses them under the shared lock into a list sorted by key, and later reads return
 * that list. Singles go in before lists, so a list's entry replaces a single's under the same key.
 * Parsing also settles Increment and both bounds, so Entries has to be read before them, as Get
 * does.
 */
namespace Orvane.Formats;

public sealed partial class ConditionValue<T>
{
    /// <summary>The written children until somebody asks, and from then on their entries and bounds.</summary>
    sealed class Table
    {
        const int HighestGradeBound = 5;
        const int Unset = -1;

        /// <summary>Far above any real grade; it keeps a damaged file from filling the memory.</summary>
        const int HighestRepeatGrade = 2146;

        IReadOnlyList<TXMLElement> singles = [], lists = [];
        int repeatMaxGrade;
        int minLevel = Unset, minGrade = Unset;
        volatile SortedList<long, T>? parsed;

        public SortedList<long, T> Entries => parsed ?? Parse();

        public double Increment { get; private set; }

        /// <summary>A bound holds only if every child names one.</summary>
        public int MinLevel => minLevel < 0 ? int.MinValue : minLevel;

        /// <inheritdoc cref="MinLevel"/>
        public int MinGrade => minGrade < 0 ? int.MinValue : minGrade;

        /// <summary>
        /// A Repeat child alone gives null, since it has no value to copy. Both bounds start high
        /// because LowerBounds can only lower them.
        /// </summary>
        public static Table? Find(XmlValues node, string name)
        {
            var singles = node.GetChildren(name);
            var lists = node.GetChildren(name, "List");
            return singles.Count + lists.Count == 0 ? null : new Table
            {
                singles = singles,
                lists = lists,
                repeatMaxGrade =
                    node.GetChildren(name, "Repeat") is [var repeat, ..] ? repeat.GetAttributeInt("MaxGrade", Unset) : Unset,
                minLevel = int.MaxValue,
                minGrade = HighestGradeBound,
            };
        }

        SortedList<long, T> Parse()
        {
            lock (DataLock.Build)
            {
                // Another thread may have parsed during the wait for the lock. A second pass would
                // find the children gone and replace the table with an empty one.
                if (parsed != null)
                    return parsed;

                SortedList<long, T> entries = [];
                try
                {
                    foreach (var child in singles)
                        ReadSingle(child, entries);
                    foreach (var child in lists)
                        ReadList(child, entries);
                    return entries;
                }
                catch (DataException error)
                {
                    // From now on the half-filled table answers as if it were whole, so the log has to keep the reason.
                    DataException.Report(error.Message);
                    throw;
                }
                finally
                {
                    singles = [];
                    lists = [];
                    // Written last, so that a thread that sees it without the lock also sees
                    // Increment and the bounds.
                    parsed = entries;
                }
            }
        }

        void ReadSingle(TXMLElement child, SortedList<long, T> entries)
        {
            var value = child.Parse<T>(child.name, child.text.Trim());
            Increment = child.GetAttributeDouble("Increment");
            // Must precede the defaults below: a lone child with MinLevel 10 and no Level lands on
            // level 10, not int.MaxValue.
            LowerBounds(child);
            int level = child.GetAttributeInt("Level", Math.Max(0, minLevel));
            if (repeatMaxGrade < 0)
                entries[GetKey(level, child.GetAttributeInt("Grade", Math.Max(0, minGrade)))] = value;
            // MaxGrade 3 fills grades 0 to 3, whatever Grade the child names; a negative one skips
            // the loop.
            for (int grade = 0; grade <= Math.Min(repeatMaxGrade, HighestRepeatGrade); grade++)
                entries[GetKey(level, grade)] = value;
        }

        void ReadList(TXMLElement child, SortedList<long, T> entries)
        {
            int level = child.GetAttributeInt("Level");
            int grade = child.GetAttributeInt("Grade");
            LowerBounds(child);
            // "5,6,7" from Level 10 fills levels 10, 11 and 12 of one grade.
            foreach (string part in child.text.Split(','))
                entries[GetKey(level++, grade)] = child.Parse<T>(child.name, part);
        }

        void LowerBounds(TXMLElement child)
        {
            // MinLevels of 10, none and 20 end at -1, which the getter turns into no bound.
            minLevel = Math.Min(minLevel, child.GetAttributeInt("MinLevel", Unset));
            // Starting from 5, a lone MinGrade of 7 gives 5.
            minGrade = Math.Min(minGrade, child.GetAttributeInt("MinGrade", Unset));
        }
    }
}
