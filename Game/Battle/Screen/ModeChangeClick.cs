namespace Varnok;

/// <summary>
/// Switches what a tap on a fighter does. In the shared world it chooses between striking by hand and letting everybody
/// fight for himself.
/// </summary>
public sealed class ModeChangeClick : BtnC
{
    static readonly string[] Names = ["攻击模式", "观察模式", "自动模式"];

    static readonly string[] Explained = ["切换到攻击模式，点击对手将攻击对手。", "切换到观察模式，点击角色将显示信息。", "切换到自动模式，人物将自动行动。"];

    /// <summary>0 attack, 1 observe, 2 automatic.</summary>
    public int isMode { get; private set; }

    public void setIsAutoMode(bool isAutomatic) => Set(isAutomatic ? 2 : 0);

    internal void Set(int mode)
    {
        isMode = mode;
        Text = Names[mode];
    }

    /// <summary>The next mode, and says what it means.</summary>
    internal void Next()
    {
        int step = Manage.IsOnline ? 2 : 1;
        Set(isMode + step > step ? 0 : isMode + step);
        UIManage.GI().ShowCenterText(Explained[isMode], isBattleShow: true);
    }
}
