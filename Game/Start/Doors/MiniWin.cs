/*
 * Shows the story's saves as rows and goes on from the one that is tapped. Rows and saves are
 * filled in the same order and matched by index in ClickOne, so neither may be sorted or thinned
 * out alone.
 */
namespace Varnok;

/// <summary>A small list: which save of the story to go on from.</summary>
public sealed class MiniWin : TopWinTitleWin<MiniWinOne>
{
    public const string StorySaves = "剧情存档";

    List<SD_TitleC> saves = [];

    public override Layer Layer => Layer.Dialog;

    public static MiniWin? GI() => Session.Current.Stage.Find<MiniWin>();

    public void init(string type)
    {
        if (type != StorySaves) return;
        m_oTitleL.Text = "请选择存档";
        saves = SaveData.getTitleList();
        // Without a known date only the wide space would follow the title, and TrimEnd takes it
        // off.
        var names = saves.ConvertAll(save => $"{save.title}\u3000{SaveData.DateOf(save.path)?.toTurnS()}".TrimEnd());
        // Names that occur twice or more also show when they were written.
        for (int i = 0; i < saves.Count; i++)
            listP.Add(new(this, names.FindAll(name => name == names[i]).Count < 2 ? names[i] : $"{names[i]}\n{SaveData.WrittenAt(saves[i].path):M月d日H点m分}放下", i));
    }

    /// <summary>A row was chosen.</summary>
    public void ClickOne(MiniWinOne row)
    {
        var chosen = saves[listP.IndexOf(row)];
        G_Fun.Log(chosen.title);
        // The list closes only when the player agrees, or when there is nothing to ask.
        UIManage.GI().AskForOlder(chosen.path, () =>
        {
            Remove();
            StartMenu.GI()?.m_oJuQingClick.SetSDName(chosen.path);
        });
    }

    public override void TapGround() => Remove();
}
