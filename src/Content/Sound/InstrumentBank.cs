using System.Text;

namespace Orvane.Content;

/// <summary>Writes the SoundFont 2 file that performances are played from: for each program, a sample in every octave.</summary>
static class InstrumentBank
{
    const int LowestRoot = 36, HighestRoot = 96, Octave = 12, HighestKey = 127;
    const int NameLength = 20, ModulatorLength = 10, MonoSample = 1;

    /// <summary>The samples do not loop, so a note must have all but died away by then.</summary>
    const float Seconds = 1.5f;

    /// <summary>The format asks for this much silence after each sample.</summary>
    const int Padding = 46;

    enum Generator : ushort { Release = 38, Instrument = 41, KeyRange = 43, Sample = 53 }

    /// <param name="programs">By General MIDI program number. One that is missing plays as the lowest.</param>
    public static byte[] Write(IReadOnlyDictionary<int, Instrument> programs)
    {
        Table samples = new(), sampleHeaders = new();
        Table presets = new(), presetZones = new(), presetGenerators = new();
        Table instruments = new(), zones = new(), generators = new();
        foreach (var (program, instrument) in programs.OrderBy(pair => pair.Key))
        {
            string name = $"program {program}";
            AddPreset(name, program);
            AddZone(presetZones, presetGenerators, (Generator.Instrument, instruments.Count));
            instruments.Add(name, (ushort)zones.Count);
            for (int root = LowestRoot; root <= HighestRoot; root += Octave)
            {
                AddZone(zones, generators, (Generator.KeyRange, KeysAround(root)),
                    (Generator.Release, TimeCents(instrument.Release)), (Generator.Sample, sampleHeaders.Count));
                AddSample($"{name} key {root}", root, Tone.Make(instrument, root, Seconds));
            }
        }

        // Each list ends with a record that only says where the last real one stops.
        AddPreset("EOP", 0);
        instruments.Add("EOI", (ushort)zones.Count);
        AddZone(presetZones, presetGenerators, (0, 0));
        AddZone(zones, generators, (0, 0));
        AddSample("EOS", 0, []);

        byte[] noModulators = new byte[ModulatorLength];
        return Group("RIFF", "sfbk",
            Group("LIST", "INFO", Chunk("ifil", [2, 0, 1, 0]), Chunk("INAM", Text("Orvane", 8))),
            Group("LIST", "sdta", Chunk("smpl", samples.Bytes)),
            Group("LIST", "pdta",
                Chunk("phdr", presets.Bytes), Chunk("pbag", presetZones.Bytes), Chunk("pmod", noModulators),
                Chunk("pgen", presetGenerators.Bytes), Chunk("inst", instruments.Bytes), Chunk("ibag", zones.Bytes),
                Chunk("imod", noModulators), Chunk("igen", generators.Bytes), Chunk("shdr", sampleHeaders.Bytes)));

        // After the program come its bank and first zone, and three fields that nobody uses.
        void AddPreset(string name, int program) =>
            presets.Add(name, (ushort)program, (ushort)0, (ushort)presetZones.Count, 0, 0, 0);

        void AddSample(string name, int root, float[] tone)
        {
            int start = samples.Bytes.Length / sizeof(short), end = start + tone.Length;
            float peak = tone.Select(Math.Abs).DefaultIfEmpty().Max();
            samples.Add([.. tone.Select(value => (short)(value / peak * short.MaxValue)), .. new short[Padding]]);
            // Start and end, of the sample and of its unused loop; rate; key and fine tuning; link and kind.
            sampleHeaders.Add(name, start, end, start, end, Tone.Rate, (ushort)root, (ushort)0, (ushort)MonoSample);
        }
    }

    static void AddZone(Table zones, Table generators, params (Generator Kind, int Amount)[] settings)
    {
        zones.Add((ushort)generators.Count, (ushort)0);
        foreach (var (kind, amount) in settings)
            generators.Add((ushort)kind, (ushort)amount);
    }

    /// <summary>The lowest key in the low byte, the highest in the high one.</summary>
    static int KeysAround(int root)
    {
        int low = root == LowestRoot ? 0 : root - Octave / 2;
        int high = root == HighestRoot ? HighestKey : root + Octave / 2 - 1;
        return low | high << 8;
    }

    static int TimeCents(float seconds) => (int)Math.Round(1200 * Math.Log2(Math.Max(seconds, 0.001)));

    static byte[] Text(string text, int length) => Encoding.ASCII.GetBytes(text.PadRight(length, '\0')[..length]);

    static byte[] Chunk(string id, byte[] body) => [.. Text(id, 4), .. BitConverter.GetBytes(body.Length), .. body];

    static byte[] Group(string id, string kind, params byte[][] chunks) =>
        Chunk(id, [.. Text(kind, 4), .. chunks.SelectMany(chunk => chunk)]);

    /// <summary>A list of records, whose fields are as wide as their types.</summary>
    sealed class Table
    {
        readonly List<byte> bytes = [];

        public int Count { get; private set; }

        public byte[] Bytes => [.. bytes];

        public void Add(params object[] fields)
        {
            Count++;
            foreach (object value in fields)
            {
                bytes.AddRange(value switch
                {
                    string name => Text(name, NameLength),
                    short number => BitConverter.GetBytes(number),
                    ushort number => BitConverter.GetBytes(number),
                    _ => BitConverter.GetBytes((int)value),
                });
            }
        }
    }
}
