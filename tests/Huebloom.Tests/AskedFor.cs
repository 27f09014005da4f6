using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Huebloom.Engine;

namespace Huebloom.Tests;

/// <summary>What code, templates and tables ask the content for, each by its name.</summary>
internal static class AskedFor
{
    /// <summary>The shapes in the order of their ids, with how many things of each shape there are.</summary>
    private static readonly (string Name, int Things)[] Shapes =
    [
        ("Square", 9), ("Circle", 15), ("Triangle", 10), ("Rectangle", 9), ("Oval", 9), ("Pentagon", 3), ("Semicircle", 4),
        ("Crescent", 6), ("Rhombus", 3), ("Heart", 6), ("Hexagon", 3), ("Star", 3), ("Arrow", 2),
    ];

    private static readonly string[] Colours = ["black", "blue", "brown", "gray", "green", "orange", "pink", "purple", "red", "white", "yellow"];

    private static readonly Lazy<string> Code = new(() => string.Join('\n',
        Directory.EnumerateFiles(Path.Combine(Options.FindContent(), "../src/Huebloom"), "*.cs", SearchOption.AllDirectories)
            .SelectMany(File.ReadLines).Where(line => !line.TrimStart().StartsWith("//"))));

    private static ContentFiles Content => World.Current.Content;

    public static IEnumerable<string> Templates =>
        Literals(@"SpawnUIScreen(?:Nested)?\(").Select(name => $"Prefabs/UIscreens/{name}").Concat(Literals(@"(?:Template\.Create|MakeBoard<\w+>|SpawnPrefabFromResources)\("));

    public static IEnumerable<string> Texts => Literals(@"(?:GetTextFromID|GetTextFromIDByLocaleCode|setTextWithID|CommonPopup\.Say)\(").Concat(Attributes("txtID"));

    /// <summary>Every path in code, whoever it is for; * stands for what is put in while the game runs.</summary>
    public static IEnumerable<string> Paths =>
        from match in Regex.Matches(Code.Value, @"""([^""\n]*/[^""\n]*)""(\s*\+)?")
        where !match.Groups[1].Value.Contains(": ")
        let path = Open(match.Groups[1].Value)
        select path.EndsWith('/') || match.Groups[2].Success ? path + "*" : path;

    /// <summary>What the narrator is told to say: clips, and sentences that are put together.</summary>
    public static IEnumerable<string> Phrases =>
        Literals(@"Narrator\.(?:Say|Name|Praise|Remind)\(").Concat(Literals(@"LoadAudioFromAssetBundle\(")).Concat(Questions);

    private static IEnumerable<string> Questions =>
        Regex.Matches(Code.Value, @"string\[\] Question => .*").SelectMany(line => Regex.Matches(line.Value, @"""([^""]+)""")).Select(word => word.Groups[1].Value);

    /// <summary>What is said, in every language that has a voice: the paths of the clips.</summary>
    public static IEnumerable<string> Words =>
        from spoken in XElement.Load(Content.Find("resources/DataFiles/LanguagesBundleNames", ".xml")!).Elements()
        let language = spoken.Attribute("LangCode")!.Value.ToLowerInvariant()
        where Content.Find($"voices/{language}", ".tsv") != null
        let pack = spoken.Attribute("LangBundleName")!.Value
        let ending = language is "en" or "es" or "mr" or "de" or "pt" or "ru" or "fr" or "hi" ? "" : $"_{language}"
        from row in Table($"voices/{language}")
        where row[1] != "sound" && row[2] != ""
        select row[0].StartsWith("Sounds/") ? $"resources/{row[0]}" : $"packs/{(row[0].StartsWith("Speech_") ? "speechfounder" : pack)}/{row[0]}{ending}";

    /// <summary>The names of animations and motions in code, whoever is to play them.</summary>
    public static IEnumerable<string> Motions => Literals(@"(?<!keys)\.(?:Play|Set|Queue|Trigger)\(");

    /// <summary>The drawings of all who play an animation.</summary>
    public static IEnumerable<string> Players =>
        from role in PuppetCast.Current.Animations.Roles
        from animation in PuppetCast.Current.Animations.Of(role)
        from who in Casting.For(role, animation.Name)
        select who.Contains('/') ? who : $"characters/{who}";

    /// <summary>Sounds by who plays them and under which name: those in the table, and those that fields of our classes wait for.</summary>
    public static IEnumerable<(string Owner, string Name)> Sounds => Table("effects/effects").Select(row => (row[1], row[0])).Concat(SoundFields);

    private static IEnumerable<(string Owner, string Name)> SoundFields =>
        from type in typeof(Game).Assembly.GetTypes()
        where type is { IsAbstract: false } && type.IsSubclassOf(typeof(Component))
        from member in Members(type)
        where TypeOf(member) == typeof(Clip) || TypeOf(member) == typeof(Clip[])
        let part = member.GetCustomAttribute<PartAttribute>()
        where part is { Optional: false }
        select (type.Name, part.Name ?? member.Name);

    public static IEnumerable<string> Sentences => Table("resources/DataFiles/Sentences").Select(row => row[0]);

    public static IEnumerable<string> Effects =>
    [
        "confetti", "Blast_Balloon_1", "Hand_ClikObject", "HelpClick", "ShowPopUp", "Sticker_trail", "TracingSpineDisable", "balloon",
        "balloon blast confitte", "balloon-test", "balloon_select_effect", "blast_color_fireworks", "board_particles", "conffitee_Blast",
        "gift_back_rays", "sticker_effect", "sticker_shine", "toy_back_effect", "toy_back_effect_New", "toy_back_rays", "toy_select",
        "toy_trail", "whip particle", "white_board_effect", "sket_smoke", "paint_complete", "colour_drop_splash_blue", "colour_drop_splash_pink",
        "drops_blue", "drops_pink", "tail_splash_drops", "colour_green_drops", "balloon_blast_parpal", "balloon_blast_red", "balloon_clr_splash_white",
        .. Colours.Select(colour => $"paint_{colour}_drops"), .. Colours.Select(colour => $"collect_{colour}"), .. Literals(@"(?:ParticlePool|ParticleSpawner)\.Spawn\("),
    ];

    public static IEnumerable<string> Pictures => Numbered().Concat(HomeGame.All.Select(game => $"ui/cards/{game.Name}")).Concat(Literals(@"Pictures\.Get\(")).Concat(Attributes([.. PictureFields()]));

    private static IEnumerable<string> Numbered()
    {
        for (int id = 1; id <= Shapes.Length; id++)
        {
            var (name, things) = Shapes[id - 1];
            yield return $"Textures/MatchObj/DummyImage/{name}";
            yield return $"Textures/MatchObj/OrignalImage/{name}";
            yield return $"Textures/Shapes/Shape/shape-{id}";
            yield return $"Textures/Shapes/ShapeCaps/shape-{id}";
            yield return $"Textures/Shapes/Bed/shape-{id}";
            for (int pattern = 1; pattern <= 4; pattern++) yield return $"Textures/Shapes/Pattern/{pattern}/shape-{id}";
            for (int thing = 1; thing <= things; thing++) yield return $"Textures/Mode2/{name}/{thing}";
        }
        for (int toy = 1; toy <= 45; toy++) yield return $"Textures/Toys/{toy}";
        for (int sticker = 1; sticker <= 91; sticker++) yield return $"Textures/Stickers/{sticker}";
        for (int stamp = 1; stamp <= 37; stamp++)
        {
            yield return $"Textures/StampPicture/{stamp}";
            yield return $"Textures/StampTopPicture/{stamp}";
        }
    }

    private static IEnumerable<string> PictureFields() =>
        from assembly in new[] { typeof(World).Assembly, typeof(Game).Assembly }
        from type in assembly.GetTypes()
        where type.IsSubclassOf(typeof(Component))
        from member in Members(type)
        where TypeOf(member) == typeof(Picture) || TypeOf(member) == typeof(Picture[]) || TypeOf(member) == typeof(List<Picture>)
        select member.Name;

    private static IEnumerable<MemberInfo> Members(Type type)
    {
        for (var level = type; level != typeof(Component) && level != null; level = level.BaseType)
            foreach (var member in level.GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                if (member is FieldInfo or PropertyInfo)
                    yield return member;
    }

    private static Type? TypeOf(MemberInfo member) => (member as FieldInfo)?.FieldType ?? (member as PropertyInfo)?.PropertyType;

    /// <summary>What templates say for these attributes; lists name several things.</summary>
    private static IEnumerable<string> Attributes(params string[] names)
    {
        var wanted = names.ToHashSet(StringComparer.OrdinalIgnoreCase);
        return from path in Content.Below("resources", ".xml")
               from attribute in XElement.Load(Content.Find(path, ".xml")!).DescendantsAndSelf().Attributes()
               where wanted.Contains(attribute.Name.LocalName)
               from name in attribute.Value.Split(';', StringSplitOptions.TrimEntries)
               select Open(name);
    }

    private static IEnumerable<string[]> Table(string path) => File.ReadLines(Content.Find(path, ".tsv")!).Skip(1).Select(line => line.Split('\t'));

    /// <summary>
    /// The names that calls hand over: "in quotes", by nameof, or by the name of a constant; in $"a{more}" more becomes *. Of "a/" + more see <see cref="Paths"/>.
    /// </summary>
    private static IEnumerable<string> Literals(string call) =>
        from match in Regex.Matches(Code.Value, $@"(?i:{call})(?<arguments>(?:[^()""]|""[^""]*""|\([^()]*\))*)\)")
        let arguments = match.Groups["arguments"].Value
        from name in Regex.Matches(arguments, @"\$""((?:[^""{]|\{[^}]*\})+)""|(?<part>(?<=\+ )""[^""]*""|""[^""]*""(?=\s*\+|\.))|""([^""]+)""|nameof\((\w+)\)")
            .Where(match => !match.Groups["part"].Success).Select(Named).Concat(Constants(arguments))
        select name;

    private static IEnumerable<string> Constants(string arguments) =>
        Regex.Match(arguments, @"^\w+(?!\w|\.)") is { Success: true } constant ? Regex.Matches(Code.Value, $@"const string [^;]*\b{constant} = ""([^""]+)""").Select(Named) : [];

    private static string Named(Match match) => Open(match.Groups.Values.Last(group => group.Success).Value);

    private static string Open(string text) => Regex.Replace(text, @"\{[^}]*\}", "*");
}
