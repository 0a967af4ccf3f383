namespace Varnok;

/// <summary>Opens and closes the player's state menu.</summary>
public sealed class CStateManage
{
    StateMenuManage? m_oStateGoC;

    public static CStateManage GI() => Session.Current.StateMenu;

    /// <summary>Opens the menu over <paramref name="from"/>; a second call closes it.</summary>
    public void Show(Window? from)
    {
        if (Actor.Alive(m_oStateGoC) != null) { Remove(); return; }
        m_oStateGoC = Session.Current.Stage.Add(new StateMenuManage { m_oFromGo = from });
        m_oStateGoC.Init();
    }

    public void Remove() => Actor.Alive(m_oStateGoC)?.Remove();

    /// <summary>The open menu, if there is one.</summary>
    internal StateMenuManage? Open => Actor.Alive(m_oStateGoC);
}
