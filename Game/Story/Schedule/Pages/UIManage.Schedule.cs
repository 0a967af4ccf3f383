namespace Varnok;

public sealed partial class UIManage
{
    public void ShowSchedule() => Stage.Add(new UI_SelRoleTask());

    public void ShowHero(Window from) => Stage.Add(new HeroWin { m_oFromGo = from });
}
