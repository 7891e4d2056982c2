namespace Rules;

/// <summary>Turns the whole numbers of tables into the units of the game.</summary>
public static class UnitConvert
{
    public static float Percent2Scale(int percent) => percent / 100f;

    public static float TP2Scale(int tenThousandPercent) => tenThousandPercent / 10000f;

    public static float MMeterToMeter(int milliMeter) => milliMeter / 1000f;

    public static float MSecToSec(int milliSecond) => milliSecond / 1000f;

    public static float SecToMSec(float sec) => sec * 1000f;
}
