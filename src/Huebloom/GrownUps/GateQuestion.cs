using System.Globalization;
using Huebloom.Engine;

namespace Huebloom;

/// <summary>Which question the gate asks on this computer.</summary>
public enum GateQuestionKind { Words = 1, Plus, Minus, Times }

/// <summary>A question that small children can't answer, and the digits that answer it.</summary>
/// <param name="Text">The sum; none for number words.</param>
public sealed record GateQuestion(string Answer, string? Text = null)
{
    private const string Key = "GrownUpNumtype";
    private const int Digits = 4;

    private static readonly string[] numberTxt = ["Zero", "One", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine"];

    public static GateQuestionKind Kind
    {
        get => (GateQuestionKind)World.Current.Keys.GetInt(Key) is var kind && Enum.IsDefined(kind) ? kind : GateQuestionKind.Words;
        set => World.Current.Keys.Set(Key, (int)value);
    }

    public static GateQuestion Ask(GateQuestionKind kind) => kind switch
    {
        GateQuestionKind.Plus => Sum(Between(5, 9), "+", Between(1, 4)),
        GateQuestionKind.Minus => Sum(Between(5, 9), "-", Between(1, 4)),
        GateQuestionKind.Times => Product(),
        _ => new GateQuestion(string.Concat(Enumerable.Range(0, Digits).Select(_ => Between(0, 9)))),
    };

    /// <summary>The digits of the answer as words of a language.</summary>
    public string WordsIn(Locale language) =>
        string.Join(language.Comma, Answer.Select(digit => LocaleManager.Instance.GetTextFromIDByLocaleCode(numberTxt[digit - '0'], language.languageLocale)));

    public static GateQuestion Sum(int a, string sign, int b)
    {
        int answer = sign switch { "+" => a + b, "-" => a - b, _ => a * b };
        return new GateQuestion(answer.ToString(CultureInfo.InvariantCulture), $"{a} {sign} {b} = ");
    }

    // Two different factors: squares are known by heart.
    private static GateQuestion Product()
    {
        List<int> factors = [2, 3, 4, 5];
        int a = factors[Between(0, 3)];
        factors.Remove(a);
        return Sum(a, "x", factors[Between(0, 2)]);
    }

    private static int Between(int least, int most) => World.Current.Random.Next(least, most + 1);
}
