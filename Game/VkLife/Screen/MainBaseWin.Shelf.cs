namespace Varnok;

// The books of the lives that have ended.
public sealed partial class MainBaseWin
{
    /// <summary>Only a whole life is worth a book.</summary>
    public void GiveWay()
    {
        if (isSave && getSD() is { isGameEnd: true } life) PastLife.Keep(life);
    }

    public bool IsPast => getSD() is var life && (life.isGameEnd || PastLife.Written(life) != null);

    public Action? EarlierGames => Books() is { Count: > 0 } lives ? () => Choose(lives) : null;

    /// <summary>A life that is over stands there at once, not only when another has begun.</summary>
    List<PastLife> Books() => getSD() is { isGameEnd: true } life ? PastLife.With(life) : PastLife.All();

    /// <summary>Whoever closed the game after his last night finds what became of it, and may spend it once more.</summary>
    void ShowItsBook(PastLife book) => UIManage.GI().ShowConfirmWin("这一生过完了，书写好了，在架上。\n末一夜也可以再过一回，来敲门的也许不一样。",
        () => Stage.Add(new LifeBook(book, isOver: true) { m_oFromGo = this }), okS: "翻开书", CancelS: "再过一夜");

    void Choose(List<PastLife> lives)
    {
        List<string> titles = [.. lives.Select(life => $"第{life.number}生 {life.name} {life.realm}".TrimEnd())];
        UIManage.GI().ShowSimpleWin(new()
        {
            title = "前几生",
            ClickText = "翻开",
            sel_listD = titles.ConvertAll(title => new List<string> { title }),
            list_sp_name = lives.ConvertAll(life => life.face),
            ClickCB = title => Stage.Add(new LifeBook(lives[titles.IndexOf(title)], isOver: false) { m_oFromGo = SimpleSelWin.getTop() }),
        }, this);
    }
}
