namespace Varnok;

public sealed partial class MainBaseWin
{
    /// <summary>Write the saves that the year asks for.</summary>
    public bool isSave { get; set; } = true;

    public bool MaySave => isSave && ManageSave.GI().Playing is { isGameEnd: false };

    /// <summary>Asks for a save; with isCheck only when saving is switched on here.</summary>
    public void Save(bool isCheck)
    {
        if ((isSave || !isCheck) && getSD() is { isGameEnd: false } sd) ManageSave.GI().Save(true, sd);
    }
}
