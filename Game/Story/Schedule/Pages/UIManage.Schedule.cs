namespace Varnok;

public sealed partial class UIManage
{
    /// <param name="from">The page that led there.</param>
    /// <param name="ended">Runs when it is closed.</param>
    public void ShowSchedule(Window? from = null, Action? ended = null) =>
        Stage.Add(new UI_SelRoleTask { m_oFromGo = from, Ended = ended });

    public void ShowHero(Window? from, string page = BottomMenu.Self) =>
        Stage.Add(new HeroWin(page: page) { m_oFromGo = from });
}
