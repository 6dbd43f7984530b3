/*
 * Draws units in rows and columns: the moves of each job, a mixed crowd, gestures, people and
 * monsters. Each Show method makes a UnitLineup and adds records to it by column, row and facing.
 * Moves are not begun at once but scheduled with After, counted back from the shared Seconds, so
 * that they are under way when the picture is taken.
 */
namespace Orvane;

/// <summary>Characters, people and monsters as the map shows them.</summary>
sealed class UnitSubjects : ILookSource
{
    const string File = $"{nameof(UnitSubjects)}.cs";
    /// <summary>
    /// Both the wait of each subject and the point from which leads are subtracted. It has to stay
    /// above the longest lead, the 0.8 of ShowGestures, or that delay would turn negative.
    /// </summary>
    const float Seconds = 1;
    const int PeopleInRow = 14, PageHeight = 360, Gap = 20;

    /// <summary>How long before the picture a move begins, so that the picture catches each of its frames.</summary>
    static readonly float[] StrikeLeads = [0.06f, 0.17f, 0.28f], CastLeads = [0.1f, 0.33f];

    static IEnumerable<ResourceUnit> SheetBodies =>
        ResourceManager.Get().allUnits.Where(body => !body.ContainsTag(ResourceTag.USE_PREFAB)).OrderBy(body => body.id);

    /// <summary>
    /// Hit points in the unit table tell people (0) from monsters (above 0). Monsters that share a
    /// sprite name appear once, by the one with the lowest id, because SheetBodies is sorted before
    /// DistinctBy keeps the first.
    /// </summary>
    public IEnumerable<LookSubject> Subjects() =>
    [
        .. Outfit.OfJobs.Select(outfit => Subject(outfit.Name, () => ShowMoves(outfit))),
        Subject("Crowd", ShowCrowd),
        Subject("Gestures", ShowGestures),
        .. Pages("People", SheetBodies.Where(body => body.hp == 0).Chunk(PeopleInRow), ShowPeople),
        .. Pages("Monsters", OfOneHeight(SheetBodies.Where(body => body.hp > 0).DistinctBy(body => body.sprite.GetName())),
            ShowMonsters),
    ];

    static LookSubject Subject(string name, Action show) =>
        new("Figures_" + name, File, show) { HasTwoForms = false, Seconds = Seconds };

    /// <summary>
    /// OnPages is given no duration, so each subject is copied with Seconds set; without it the
    /// pages would not share the timing of the other subjects.
    /// </summary>
    static IEnumerable<LookSubject> Pages(string name, IEnumerable<ResourceUnit[]> groups, Action<ResourceUnit[]> show) =>
        LookSubject.OnPages(groups, "Figures_" + name, File, show).Select(subject => subject with { Seconds = Seconds });

    /// <summary>As many monsters below each other as a picture holds.</summary>
    static IEnumerable<ResourceUnit[]> OfOneHeight(IEnumerable<ResourceUnit> monsters)
    {
        List<ResourceUnit> page = [];
        foreach (var monster in monsters)
        {
            // Each monster counts with its height plus Gap. Three of height 100 make 3 × 120 =
            // 360, which still fits; a fourth would make 480 and begins a new page.
            if (page.Append(monster).Sum(one => one.height + Gap) > PageHeight)
            {
                // The page is handed out as a copy, since the list itself is cleared and filled
                // again.
                yield return [.. page];
                page.Clear();
            }
            page.Add(monster);
        }
        // A page is closed in the loop only when a further monster does not fit, so the last one
        // is still open here.
        yield return [.. page];
    }

    // A row for each direction: standing, walking, striking, casting, sitting, dead.
    static void ShowMoves(Outfit outfit)
    {
        // First throws when no skill matches, so the tables must hold at least one such skill.
        var spell = ResourceManager.Get().allSkills.First(skill => skill is { spellMotion: "", setAction: > 0 });
        // Nine columns: standing, walking, three strikes, two casts, sitting and dead. The count
        // has to follow the leads and the calls of Add below.
        var lineup = new UnitLineup(columns: 9, UnitLineup.Facings.Length, new Vector2(68, 80));
        foreach (var (row, facing) in UnitLineup.Facings.Index())
        {
            int column = 0;
            Add();
            Add().SetVelocity(facing);
            foreach (float lead in StrikeLeads)
                Begin(lead, unit => unit.SetAnimationTrigger(nameof(UnitKeys.Attack)));
            foreach (float lead in CastLeads)
                Begin(lead, unit => unit.PlaySkillAnimation(spell));
            Add(UnitState.SIT);
            Add(isDead: true);

            // Each call takes the next column, so the order of the calls is the order in the row.
            MovableUnit Add(int state = 0, bool isDead = false)
            {
                var record = UnitLineup.RecordOf(outfit);
                record.state = state;
                record.dead = isDead;
                return lineup.Add(record, column++, row, facing);
            }

            void Begin(float lead, Action<MovableUnit> move)
            {
                var unit = Add();
                // The unit stands still until its lead before the picture: a lead of 0.06 begins
                // the move at 0.94 seconds.
                unit.After(Seconds - lead, () => move(unit));
            }
        }
    }

    // Each at its height, made by two people who faced other ways.
    static void ShowGestures()
    {
        const int Columns = 8;
        const float Height = 0.8f;
        var gestures = GameData.PLAYER.GetEmojis().Values.ToList();
        var lineup = new UnitLineup(Columns, gestures.Count * 2 / Columns, new Vector2(78, 88));
        for (int i = 0; i < gestures.Count * 2; i++)
        {
            // Halving i gives neighbours the same gesture: 0 and 1 show the first, 2 and 3 the
            // second. The facing moves on with every i, so the two of a pair differ.
            var (gesture, facing) = (gestures[i / 2], UnitLineup.Facings[i % UnitLineup.Facings.Length]);
            var unit = lineup.Add(UnitLineup.RecordOf(Outfit.Mixed(i)), i % Columns, i / Columns, facing);
            // Begins at 1 - 0.8 = 0.2 seconds.
            unit.After(Seconds - Height, () => unit.PlayActionAnimation(gesture!, useSound: false));
        }
    }

    static void ShowCrowd()
    {
        // 72 units, seeded by their index, so the same crowd comes back as long as the item tables
        // stay the same. The row picks the facing, and the remainder starts the facings over when
        // rows outnumber them.
        const int Columns = 12, Rows = 6;
        var lineup = new UnitLineup(Columns, Rows, new Vector2(52, 57));
        for (int i = 0; i < Columns * Rows; i++)
            lineup.Add(
                UnitLineup.RecordOf(Outfit.Mixed(i)), i % Columns, i / Columns,
                UnitLineup.Facings[i / Columns % UnitLineup.Facings.Length]);
    }

    static void ShowPeople(ResourceUnit[] people)
    {
        var lineup = new UnitLineup(people.Length, UnitLineup.Facings.Length, new Vector2(44, 72));
        foreach (var (column, person) in people.Index())
        {
            foreach (var (row, facing) in UnitLineup.Facings.Index())
                lineup.Add(new TUnit { type = UnitType.NPC, skin_id = person.id }, column, row, facing);
        }
    }

    // A row for each, as high as it is: walking every way, and dead.
    static void ShowMonsters(ResourceUnit[] monsters)
    {
        // With a row height of 1, the row passed to Add is a distance and not a count, which lets
        // each monster take up its own height. The extra column is for the dead.
        var lineup = new UnitLineup(
            UnitLineup.Facings.Length + 1, monsters.Sum(monster => monster.height + Gap), new Vector2(110, 1));
        // Starts at -30. Monsters of heights 40 and 60 then stand at 30 and 110, within a total of
        // 140.
        int line = -Gap * 3 / 2;
        foreach (var monster in monsters)
        {
            line += monster.height + Gap;
            foreach (var (column, facing) in UnitLineup.Facings.Index())
                lineup.Add(RecordOf(monster, isDead: false), column, line, facing).SetVelocity(facing);
            lineup.Add(RecordOf(monster, isDead: true), UnitLineup.Facings.Length, line, -Vector2.UnitY);
        }

        static TUnit RecordOf(ResourceUnit monster, bool isDead) =>
            new() { type = UnitType.ENEMY, skin_id = monster.id, dead = isDead };
    }
}
