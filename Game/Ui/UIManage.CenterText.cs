namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>Seconds from one short message to the next.</summary>
    const float BetweenTexts = 0.5f;

    /// <summary>The message shown last, and those that still wait.</summary>
    readonly List<string> listCenterS = [];

    /// <summary>What the player was told last.</summary>
    public string LastCenterText { get; private set; } = "";

    /// <summary>A short message that drifts over the page; several start one after another.</summary>
    public void ShowCenterText(string s, bool isBattleShow = false)
    {
        LastCenterText = s;
        if (Stage.IsMotionOff) return; // nobody is there to read it
        if (listCenterS.Count > 1 && listCenterS[^1] == s) return; // an impatient finger hears it once more, not ten times
        listCenterS.Add(s);
        if (listCenterS.Count == 1) StartOneCenter(isBattleShow);
    }

    void StartOneCenter(bool isBattleShow)
    {
        Stage.Add(new CenterText(listCenterS[0], isBattleShow));
        Delay(BetweenTexts, () =>
        {
            listCenterS.RemoveAt(0);
            if (listCenterS.Count > 0) StartOneCenter(isBattleShow);
        });
    }
}
