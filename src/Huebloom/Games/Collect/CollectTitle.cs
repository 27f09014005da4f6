namespace Huebloom;

/// <summary>What stands above a board, such as "TOUCH RED THINGS". Each language has its own order of the words.</summary>
internal static class CollectTitle
{
    public static string Of(string colour, bool isTouch)
    {
        string task = isTouch ? "TOUCH" : "COLLECT", things = isTouch ? "COLOR" : "ITEMS";
        return Join(Code switch
        {
            "EN" or "DE" or "RU" or "PL" or "NL" or "BG" => [Text(task), Name(colour), Text(things)],
            "HI" => [Name(colour), Text(things), Text(task + "_1")],
            "GU" => [Name(colour), Text(isTouch ? "TouchColor_1" : "CollectItems_1")],
            "MR" or "NE" => [Name(colour), Text(things), Text(task)],
            "FIL" when colour is "Brown" or "Purple" or "Pink" => [Text(task), Name(colour)],
            _ => [Text(task), Text(things), Name(colour)],
        });
    }

    /// <summary>The colour alone, in capitals.</summary>
    public static string Name(string colour) => Capitals.Of(Text(colour), Code);

    private static string Code => LocaleManager.Instance.currentLocale.languageLocale;

    private static string Text(string id) => LocaleManager.Instance.GetTextFromID(id);

    private static string Join(string[] words) => string.Join(' ', words.Where(word => word is not ("" or "@")));
}
