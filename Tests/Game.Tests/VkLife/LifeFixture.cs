using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>
/// A life that has just begun, on the shipped tables: the protagonist is 8 and the main screen is free.
/// </summary>
public abstract class LifeFixture : IDisposable
{
    protected LifeFixture()
    {
        Life = new(seed: 3, "lazy");
        Life.Begin();
    }

    protected Life Life { get; }
    protected MainBaseWin Screen => Life.Hands.Screen;
    protected SaveData World => Life.Hands.Save;
    protected M_PData Player => Life.Hands.Player;
    protected static string Told => UIManage.GI().LastCenterText;
    protected static CharacterWin? Card => CharacterManage.GI().getTopWin();

    public void Dispose()
    {
        Life.Dispose();
        GC.SuppressFinalize(this);
    }

    protected void Stones(double count) => Player.m_dicGoodsNum["灵石"] = new() { baseN = "灵石", lv = 1, num = count };

    /// <summary>Far stronger than anybody else of the sect.</summary>
    protected void MakeStrong() => Player.BodyExp = Player.XiuZhenExp = 5_000_000;

    protected static void Settle() => Session.Current.Stage.Settle();

    protected static void Tap(string answer)
    {
        Settle();
        Card!.Buttons.Single(button => button.Text.StartsWith(answer, StringComparison.Ordinal)).Click();
        Settle();
    }
}
