namespace Varnok;

/// <summary>By hand, by themselves, or at once.</summary>
public sealed partial class PlayerControl
{
    const string AutoKey = "IsAutoAtk";

    void ChangeMode()
    {
        m_oClickMode.Next();
        Session.Current.FightMode = m_oClickMode.isMode;
        if (Manage.IsOnline) ChangeAutoMode(m_oClickMode.isMode == 2);
    }

    /// <summary>Everybody fights for himself from now on, or waits for the player again.</summary>
    public void ChangeAutoMode(bool b)
    {
        ManageSetting.GI().SetInt(AutoKey, b ? 1 : -1);
        ShowAutoMode(b);
    }

    void ShowAutoMode(bool isAutomatic)
    {
        Session.Current.IsFightAutomatic = fight.IsAutomatic = isAutomatic;
        m_oAuto.Text = isAutomatic ? "手动" : "自动";
    }

    void Hurry()
    {
        if (fight.IsOver) return;
        fight.Finish();
        if (fight.IsLed) m_oClickMode.setIsAutoMode(true); // the player can still take over
    }
}
