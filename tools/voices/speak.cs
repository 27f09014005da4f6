#:package Microsoft.ML.OnnxRuntime@1.31.1
#:property ManagePackageVersionsCentrally=false
// Speaks with the voice model in the folder VOICES. tools/voices/make tells it what, one line a clip, on standard input:
//   FILE.wav  LANGUAGE  VOICE  SIZE  PACE  WORDS      with tabs between them
// VOICE is a name (af_heart), a mix (zm_yunxia:0.6+af_heart:0.4), or the timbre of one with the manner of another
// (af_heart/jf_tebukuro). SIZE is that of the body: the file sounds right when it is played so many times as fast.
// Of "Well, what is this? [A ball]!" only "A ball!" is kept: a word said alone sounds clipped.
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Microsoft.ML.OnnxRuntime;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
var folder = Environment.GetEnvironmentVariable("VOICES") ?? throw new InvalidOperationException("VOICES names no folder with the voice model.");
var lines = new List<string[]>();
while (Console.ReadLine() is { } line) lines.Add(line.Split('\t'));

using var mouth = new Mouth(folder, threads: lines.Count > 2 ? 1 : 4);
Parallel.ForEach(lines, new ParallelOptions { MaxDegreeOfParallelism = Math.Max(1, Environment.ProcessorCount / 2) }, line =>
{
    var (file, language, voice, size, pace, words) = (line[0], line[1], line[2], float.Parse(line[3]), float.Parse(line[4]), line[5]);
    Wave.Write(file, mouth.SaySlowlyEnough(words, language, voice, size, pace));
});

/// <summary>The model, with the tokens that it knows and the voices that it speaks with.</summary>
internal sealed class Mouth(string folder, int threads) : IDisposable
{
    /// <summary>Samples that the model makes for each step of a token's length, and the steps that the sound runs ahead of them.</summary>
    private const int Step = 600, Lead = 3;

    /// <summary>A toddler needs half a second to take in a word.</summary>
    private const float ShortestSeconds = 0.5f;

    private readonly InferenceSession model = new($"{folder}/kokoro.onnx", new SessionOptions { IntraOpNumThreads = threads });
    private readonly Dictionary<char, long> letters = Sounds.Table("letters").Skip(1).ToDictionary(row => row[0][0], row => long.Parse(row[1]));
    private readonly ConcurrentDictionary<string, Voice> voices = [];

    public void Dispose() => model.Dispose();

    public float[] SaySlowlyEnough(string words, string language, string voice, float size, float pace)
    {
        var said = Wave.Trim(Say(words, language, voice, pace / size));
        var seconds = said.Length / Wave.Rate / size;
        return seconds >= ShortestSeconds ? said : Wave.Trim(Say(words, language, voice, pace / size * Math.Max(seconds / ShortestSeconds, 0.67f)));
    }

    private float[] Say(string words, string language, string voice, float speed)
    {
        var (before, kept, after) = Brackets(words);
        // What ends the sentence behind the brackets belongs to the melody of what is kept.
        var mark = Regex.Match(after, "^[.,!?]*").Value;
        var first = Tokens(before, language, "", " ");
        var middle = Tokens(kept + mark, language, "", "");
        var last = Tokens(after[mark.Length..], language, " ", "");
        long[] row = [0, .. first, .. middle, .. last, 0];

        using var tokens = OrtValue.CreateTensorValueFromMemory(row, [1, row.Length]);
        using var style = OrtValue.CreateTensorValueFromMemory(voices.GetOrAdd(voice, name => Voice.Named(name, folder)).For(row.Length - 2), [1, Voice.Width]);
        using var pace = OrtValue.CreateTensorValueFromMemory(new[] { speed }, [1]);
        using var options = new RunOptions();
        using var answer = model.Run(options, ["tokens", "style", "speed"], [tokens, style, pace], model.OutputNames);
        var sound = answer[0].GetTensorDataAsSpan<float>().ToArray();
        var lengths = answer[1].GetTensorDataAsSpan<float>().ToArray();

        int End(int count) => ((int)lengths.Take(count).Sum() - Lead) * Step;
        var from = first.Length > 0 ? Wave.SoftestNear(sound, End(1 + first.Length)) : 0;
        var to = last.Length > 0 ? Wave.SoftestNear(sound, End(1 + first.Length + middle.Length)) : sound.Length;
        return sound[from..to];
    }

    private static (string Before, string Kept, string After) Brackets(string words)
    {
        var parts = words.Split('[', ']');
        return parts.Length == 3 ? (parts[0].Trim(), parts[1].Trim(), parts[2].Trim()) : ("", words, "");
    }

    private long[] Tokens(string words, string language, string before, string behind) =>
        words == "" ? [] : [.. from letter in before + Sounds.Of(words, language) + behind where letters.ContainsKey(letter) select letters[letter]];
}

/// <summary>A voice: for each number of tokens that are spoken in one breath a row of numbers, half of them timbre, half of them manner.</summary>
internal sealed record Voice(float[] Rows)
{
    public const int Width = 256;

    public static Voice Named(string name, string folder)
    {
        if (name.Split('/') is [var timbre, var manner])
        {
            var (own, other) = (Named(timbre, folder).Rows, Named(manner, folder).Rows);
            return new([.. own.Select((number, at) => at % Width < Width / 2 ? number : other[at])]);
        }
        var parts = (from part in name.Split('+')
                     let pair = part.Split(':')
                     select (Rows: Read($"{folder}/voices/{pair[0]}.bin"), Share: pair.Length > 1 ? float.Parse(pair[1]) : 1)).ToArray();
        return new([.. parts[0].Rows.Select((_, at) => parts.Sum(part => part.Rows[at] * part.Share) / parts.Sum(part => part.Share))]);
    }

    public float[] For(int tokens) => Rows.AsSpan(tokens * Width, Width).ToArray();

    private static float[] Read(string path) => MemoryMarshal.Cast<byte, float>(File.ReadAllBytes(path)).ToArray();
}

/// <summary>How words are said, in the model's letters: as the language's list of sounds has it, otherwise as espeak-ng says it.</summary>
internal static class Sounds
{
    private const string Marks = ".,!?;:…—¿¡";

    private static readonly (string, string)[] Letters =
    [
        ("a^ɪ", "I"), ("a^ʊ", "W"), ("d^z", "ʣ"), ("d^ʒ", "ʤ"), ("e^ɪ", "A"), ("o^ʊ", "O"), ("ə^ʊ", "Q"), ("t^s", "ʦ"), ("t^ʃ", "ʧ"), ("ɔ^ɪ", "Y"),
        ("^", ""), ("-", ""),
    ];

    private static readonly (string, string)[] EnglishLetters =
        [("ə^l", "ᵊl"), ("ɜːɹ", "ɜɹ"), ("ɜː", "ɜɹ"), ("ɪə", "iə"), ("ɚ", "əɹ"), ("ɐ", "ə"), ("ʔ", "t"), ("ː", "")];

    private static readonly ConcurrentDictionary<string, Dictionary<string, string>> lists = [];
    private static readonly ConcurrentDictionary<(string, string), string> asked = [];

    /// <summary>What stands between slashes is in the model's letters already.</summary>
    public static string Of(string words, string language) =>
        string.Concat(words.Split('/').Select((part, at) => at % 2 == 1 ? part : Read(part, language)));

    private static string Read(string words, string language)
    {
        words = words.Replace('।', '.');
        var list = lists.GetOrAdd(language, name => Table(name + ".sounds").ToDictionary(row => row[0], row => row[1]));
        if (list.Count == 0)
            return Regex.Replace(words, $@"[^{Marks}\s][^{Marks}]*", part => Ask(part.Value.Trim(), language) + (part.Value.EndsWith(' ') ? " " : ""));
        var said = Regex.Replace(words, @"[\w'’-]*\w", word => list.GetValueOrDefault(word.Value.ToLowerInvariant()) ?? Ask(word.Value, language));
        return language == "en" ? Regex.Replace(said, "ðə (?=[ˈˌ]?[aæɑɛɪiɔəIAOWYuʊʌ])", "ði ") : said;
    }

    public static IEnumerable<string[]> Table(string name)
    {
        var path = $"{Path.GetDirectoryName((string)AppContext.GetData("EntryPointFilePath")!)}/../../content/voices/{name}.tsv";
        return File.Exists(path) ? File.ReadLines(path).Select(line => line.Split('\t')) : [];
    }

    private static string Ask(string words, string language) => asked.GetOrAdd((words, language), _ =>
    {
        var voice = language switch { "en" => "en-us", "fr" => "fr-fr", "pt" => "pt-br", _ => language };
        var start = new ProcessStartInfo("espeak-ng", ["-q", "--ipa", "--tie=^", "-v", voice, "--", words]) { RedirectStandardOutput = true, StandardOutputEncoding = System.Text.Encoding.UTF8 };
        using var espeak = Process.Start(start)!;
        var said = string.Join(' ', espeak.StandardOutput.ReadToEnd().Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries));
        espeak.WaitForExit();
        said = Regex.Replace(said, @"\([a-z-]+\)", ""); // where it changes to another language
        foreach (var (old, letter) in language == "en" ? [.. EnglishLetters, .. Letters] : Letters) said = said.Replace(old, letter, StringComparison.Ordinal);
        return language == "de" ? German(said) : said;
    });

    /// <summary>The model never learned German: the letters of its other languages that come nearest.</summary>
    private static string German(string said)
    {
        said = said.Replace("ɔø", "Y", StringComparison.Ordinal).Replace('ʏ', 'y').Replace('ɜ', 'ɐ').Replace('ʁ', 'r').Replace('ɾ', 'r');
        said = Regex.Replace(said, "r(?![ˈˌ]?[aeiouyøœɛɔəɐɪʊIWY])", "ɐ");
        return Regex.Replace(said, "ə(?![nlɐ])", "ɛ");
    }
}

/// <summary>Samples, as the model makes them, and the files that hold them.</summary>
internal static class Wave
{
    public const float Rate = 24000;
    private const int Frame = 240;

    /// <summary>From the first to the last moment that is louder than a breath.</summary>
    public static float[] Trim(float[] sound)
    {
        var power = sound.Chunk(Frame).Select(frame => MathF.Sqrt(frame.Sum(sample => sample * sample) / Frame)).ToList();
        var breath = 0.008f * power.Max();
        var (first, last) = (power.FindIndex(loud => loud > breath), power.FindLastIndex(loud => loud > breath));
        return sound[Math.Max(0, (first - 2) * Frame)..Math.Min(sound.Length, (last + 5) * Frame)];
    }

    /// <summary>Where near a given sample a cut is least heard.</summary>
    public static int SoftestNear(float[] sound, int near)
    {
        const int reach = 1500;
        var (from, to) = (Math.Max(Frame, near - reach), Math.Min(sound.Length - Frame, near + reach));
        return Enumerable.Range(0, (to - from) / (Frame / 2)).Select(at => from + at * Frame / 2)
            .MinBy(at => sound.AsSpan(at - Frame, 2 * Frame).ToArray().Sum(sample => sample * sample));
    }

    /// <summary>One channel of 16 bits, at half of the height, which leaves room for what is done to it later.</summary>
    public static void Write(string path, float[] sound)
    {
        using var file = new BinaryWriter(File.Create(path));
        var bytes = sound.Length * 2;
        file.Write("RIFF"u8);
        file.Write(36 + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)1);
        file.Write((int)Rate);
        file.Write((int)Rate * 2);
        file.Write((short)2);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(bytes);
        foreach (var sample in sound) file.Write((short)(Math.Clamp(sample / 2, -1, 1) * short.MaxValue));
    }
}
