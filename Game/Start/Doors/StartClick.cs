namespace Varnok;

/// <summary>The door of the story. Whoever has several saves of it is asked which one to go on from.</summary>
public sealed class StartClick : BtnC
{
    readonly StartMenu menu;
    /// <summary>The save to go on from; none is the automatic one.</summary>
    string? m_oSD_Name;

    /// <summary>A tap that was still meant for the page before must not open it.</summary>
    internal bool canClick;

    public StartClick(StartMenu menu)
    {
        this.menu = menu;
        Text = "剧情";
        cb = Open;
    }

    void Open()
    {
        if (!canClick) return;
        if (SaveData.getTitleList().Count < 2) ClickStart();
        else UIManage.GI().ShowMiniWin(MiniWin.StorySaves);
    }

    /// <summary>Goes on from the save of this slot.</summary>
    public void SetSDName(string s)
    {
        m_oSD_Name = s;
        ClickStart();
    }

    void ClickStart() => menu.Leave(World.Story, m_oSD_Name);
}
