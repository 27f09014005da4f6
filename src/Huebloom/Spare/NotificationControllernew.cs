namespace Huebloom;

/// <summary>Keeps messages to families out of the night.</summary>
public static class NotificationControllernew
{
    private const int Morning = 9, Evening = 20;

    /// <summary>Minutes from now until the message may come.</summary>
    /// <param name="isChangeTime">From nine to eleven at night it would rather have come in the evening than the next morning.</param>
    public static int setTime(int timeToRun, bool isChangeTime)
    {
        int hour = ConstantData.GetCurrentDateTime().AddMinutes(timeToRun).Hour;
        int later = hour switch
        {
            < Morning => Morning - hour,
            <= Evening => 0,
            < 23 when isChangeTime => Evening - hour,
            _ => 24 + Morning - hour,
        };
        return timeToRun + later * 60;
    }
}
