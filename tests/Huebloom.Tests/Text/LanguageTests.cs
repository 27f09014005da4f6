using System.Xml.Linq;
using Huebloom.Engine;
using SkiaSharp;

namespace Huebloom.Tests.Text;

/// <summary>Every script of the game in the sizes it is seen in.</summary>
public class LanguageTests
{
    private static readonly (string Text, string? Font)[] Samples =
    [
        ("The internet is slow. Your language needs a little longer.", null),
        ("Das Internet ist langsam. Deine Sprache braucht noch etwas Zeit.", null),
        ("Internet jest wolny. Twój język potrzebuje jeszcze chwilki.", null),
        ("İnternet yavaş. Dilinizin gelmesi biraz daha sürecek.", null),
        ("Mạng hơi chậm. Cần thêm chút thời gian để tải tiếng Việt.", null),
        ("Το ίντερνετ είναι αργό. Η γλώσσα σας θέλει λίγη ώρα ακόμα.", null),
        ("Интернет медленный. Вашему языку нужно ещё немного времени.", null),
        ("Інтернет повільний. Вашій мові потрібно ще трохи часу.", null),
        ("Интернет је спор. Вашем језику треба још мало времена.", null),
        ("الإنترنت بطيء. تحتاج لغتكم إلى وقت أطول قليلًا.", null),
        ("اینترنت کند است. زبان شما کمی بیشتر وقت می‌خواهد.", null),
        ("האינטרנט איטי. השפה שלך צריכה עוד רגע.", null),
        ("इंटरनेट धीमा है। आपकी भाषा आने में थोड़ा समय और लगेगा।", null),
        ("ইন্টারনেট ধীর। আপনার ভাষা আসতে আরেকটু সময় লাগবে।", null),
        ("ઇન્ટરનેટ ધીમું છે. તમારી ભાષાને હજી થોડી વાર લાગશે.", null),
        ("ਇੰਟਰਨੈੱਟ ਹੌਲੀ ਹੈ। ਤੁਹਾਡੀ ਭਾਸ਼ਾ ਨੂੰ ਥੋੜ੍ਹਾ ਹੋਰ ਸਮਾਂ ਲੱਗੇਗਾ।", null),
        ("ఇంటర్నెట్ నెమ్మదిగా ఉంది. మీ భాష రావడానికి ఇంకాస్త సమయం పడుతుంది.", null),
        ("ಇಂಟರ್ನೆಟ್ ನಿಧಾನವಾಗಿದೆ. ನಿಮ್ಮ ಭಾಷೆ ಬರಲು ಇನ್ನೂ ಸ್ವಲ್ಪ ಸಮಯ ಬೇಕು.", null),
        ("இணையம் மெதுவாக உள்ளது. உங்கள் மொழி வர இன்னும் சற்று நேரமாகும்.", null),
        ("ഇന്റർനെറ്റ് പതുക്കെയാണ്. നിങ്ങളുടെ ഭാഷ വരാൻ കുറച്ചുകൂടി സമയം വേണം.", null),
        ("อินเทอร์เน็ตช้า ภาษาของคุณต้องใช้เวลาอีกสักหน่อย", null),
        ("인터넷이 느려요. 고른 언어를 준비하는 데 조금 더 걸려요.", null),
        ("通信がゆっくりです。選んだ言語の準備には、もう少し時間がかかります。", null),
        ("网络有点慢，你的语言还需要一点时间。", "ZCOOL KuaiLe"),
        ("網路有點慢，你的語言還需要一點時間。", "Noto Sans TC"),
    ];

    [Fact]
    public void Every_script_has_its_letters_and_keeps_inside_its_box()
    {
        const int width = 300, height = 120, margin = 20;
        using var sheet = new Sheet(3 * (width + margin) + margin, Samples.Length * (height + margin) + margin);
        var said = new List<string>();
        for (int row = 0; row < Samples.Length; row++)
        {
            var (text, font) = Samples[row];
            if (Sheet.Fonts.Missing(text) is { Length: > 0 } letters) said.Add($"No letters {letters}");
            int top = margin + row * (height + margin);
            var big = new TextStyle { Font = font, BestFit = true, MaxSize = 36, Bold = true };
            var small = new TextStyle { Font = font, Size = 18, Align = TextAlign.UpperLeft };
            sheet.Write(text, big, SKRect.Create(margin, top, width, height), SKColors.White, outline: 4);
            sheet.Write(text, big, SKRect.Create(2 * margin + width, top, width, height), SKColors.MidnightBlue);
            sheet.Write(text, small, SKRect.Create(3 * margin + 2 * width, top, width, height), SKColors.MidnightBlue);
            for (int column = 1; column <= 3; column++)
            {
                int left = column * (width + margin) - width;
                if (sheet.Ink(new SKRectI(left, top, left + width, top + height)) < 0.02f) said.Add($"Column {column} is too empty: {text}");
                if (column == 1) continue;
                float around = sheet.Ink(new SKRectI(left - 12, top - 8, left + width + 4, top)) + sheet.Ink(new SKRectI(left - 12, top + height, left + width + 4, top + height + 8))
                    + sheet.Ink(new SKRectI(left - 12, top, left - 2, top + height)) + sheet.Ink(new SKRectI(left + width + 2, top, left + width + 4, top + height));
                if (around > 0) said.Add($"Column {column} leaves its box: {text}");
            }
        }
        sheet.Keep("languages");
        Assert.Empty(said);
    }

    [Fact]
    public void Every_text_of_the_game_has_its_letters()
    {
        string[] tables = Directory.GetFiles(Path.Combine(Options.FindContent(), "resources/Locales"), "strings-*.xml");
        Assert.NotEmpty(tables);
        Assert.All(tables, table => Assert.Equal("", Sheet.Fonts.Missing(string.Concat(XDocument.Load(table).Descendants("string").Select(text => text.Value)))));
    }

    // The parts that are expected from left to right, each written alone, must give the same picture.
    [Theory]
    [InlineData("العمر 18 سنة", "سنة", " ", "18", " ", "العمر")]
    [InlineData("الساعة 12:30.", ".", "12:30", " ", "الساعة")]
    [InlineData("مرحبا Ann!", "!", "Ann", " ", "مرحبا")]
    [InlineData("שלום (Ann Lee)", "(", "Ann Lee", ")", " ", "שלום")]
    [InlineData("Ann (שלום) 18", "Ann", " ", "(", "שלום", ")", " ", "18")]
    [InlineData("\u200FAnn שלום", "שלום", " ", "Ann")]
    [InlineData("Ann שלום", "Ann", " ", "שלום")]
    [InlineData("\u202Dםולש", "שלום")]
    public void Mixed_texts_read_in_the_right_order(string text, params string[] parts)
    {
        var style = new TextStyle { Size = 40, Align = TextAlign.MiddleLeft, Wrap = false };
        using var whole = new Sheet(420, 80);
        using var pieces = new Sheet(420, 80);
        whole.Write(text, style, new SKRect(10, 0, 420, 80), SKColors.Black);
        float left = 10;
        foreach (string part in parts)
        {
            pieces.Write(part, style, new SKRect(left, 0, 420, 80), SKColors.Black);
            left += Width(part + "0") - Width("0");
        }
        Assert.InRange(whole.Difference(pieces), 0, 0.1f);

        float Width(string letters) => new TextLayout(Sheet.Fonts, letters, style, new SKSize(420, 80)).Lines[0].Place.Width;
    }
}
