using System.Data;
using System.Globalization;
using Huebloom.Drive;
using Huebloom.Engine;

namespace Huebloom.Tests.GrownUps;

/// <summary>A grown-up at the gate, who reads the question and types the answer.</summary>
internal static class Gate
{
    private static readonly string[] Words = ["Zero", "One", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine"];

    public static void Pass(Player player)
    {
        foreach (char digit in AnswerOn(player)) player.Key(Key.D0 + (digit - '0'));
    }

    public static string AnswerOn(Player player)
    {
        if (player.Find("Equation") is not { } sum) return Read(player.Find("RandomPassword")!.Get<Label>()!.Text, LocaleManager.Instance.currentLocale.languageLocale);
        string text = sum.Get<Label>()!.Text.Replace("=", "").Replace('x', '*');
        return Convert.ToString(new DataTable().Compute(text, ""), CultureInfo.InvariantCulture)!;
    }

    public static string Read(string words, string language) =>
        string.Concat(words.Trim('(', ')', ' ', RightToLeftMark, LeftToRightMark).Split([',', '،', '、'], StringSplitOptions.TrimEntries).Select(word => Array.FindIndex(Words, id => LocaleManager.Instance.GetTextFromIDByLocaleCode(id, language) == word)));

    private const char RightToLeftMark = '\u200F', LeftToRightMark = '\u200E';
}
