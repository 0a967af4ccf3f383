using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>
/// The editor's desk (EM = editor of maps): tools at the left, the map that is being made in the middle, and at the right
/// what is written about it. All of them are windows of one desk.
/// </summary>
public sealed partial class EM_UIMa : Window
{
    public EM_UIMa()
    {
        (Desk, Session.Current.EditorDesk) = (this, this);
        m_oControl = new(this);
    }

    /// <summary>The tools.</summary>
    public EM_Control m_oControl { get; }

    /// <summary>How near one looks at the map.</summary>
    public EM_Cam Cam { get; } = new();

    /// <summary>The map itself, as it is played.</summary>
    [ObservableProperty]
    public partial ExploreManage Map { get; private set; } = null!;

    /// <summary>Free cells around the present place that can become places.</summary>
    public ObservableCollection<EM_NewOnePlace> listNewPlace { get; } = [];

    /// <summary>What is open at the right; without anything one sees the present place there.</summary>
    [ObservableProperty]
    public partial Window? Right { get; private set; }

    public override Layer Layer => Layer.Main;

    public static EM_UIMa? GI() => Alive(Session.Current.EditorDesk);

    /// <summary>Lays the map on the desk and begins.</summary>
    public void Begin()
    {
        Session.Current.Computer.Judge?.Prepare();
        Map = Stage.Add(new ExploreManage { Desk = this, Editor = m_oControl });
        Manage.GI().BeginInEditor();
        m_oControl.SelMap(isArriving: true);
        m_oControl.LoadEnd();
    }

    /// <summary>
    /// Opens a table at the right. Who opens it from there comes back when it closes; anything else makes room for
    /// good.
    /// </summary>
    public void ShowChangeData(string title, Window? from, OrderedDictionary<string, EM_CD_ShowLineOne> dic,
        Func<Dictionary<string, List<string>>, bool>? a = null, EM_CD_Setting? set = null)
    {
        if (from == null) RemoveGo();
        ShowGo(new EM_ChangeData { Desk = this, m_oFromGo = from }).SetD(title, dic, a, set);
    }

    /// <summary>
    /// Before a table is saved from which something is missing that its maker has written much about. False: it stays open until he is sure.
    /// </summary>
    internal static bool AskToLose(string what, Func<bool> save)
    {
        var table = EM_ChangeData.GI()!;
        var next = table.TurnedTo;
        UIManage.GI().AskBeforeLoss($"{what}都写好了，真要删掉么？找不回来的。", () =>
        {
            if (!save()) return;
            table.Remove();
            next?.Invoke();
        });
        return false;
    }

    /// <summary>Whoever turns from a sheet to something else is asked about what he has written there.</summary>
    public void TurnTo(Action next)
    {
        if (EM_ChangeData.GI() is { m_oFromGo: EM_ChangeData } list) list.Remove(); // nobody picks from it any more
        if (Changed is { } written) written.AskToSave(() => TurnTo(next));
        else next();
    }

    /// <summary>
    /// Whoever leaves the desk is asked about what he hasn't saved. False: not yet; once he has answered he leaves by himself.
    /// </summary>
    public bool MayLeave(Action leave)
    {
        if (Changed is not { } written) return true;
        written.AskToSave(leave);
        return false;
    }

    /// <summary>Opens the window of a place.</summary>
    public void ShowMapOne(int x, int y)
    {
        RemoveGo();
        ShowGo(new EM_MapOne { Desk = this }).Flush(x, y);
    }

    /// <summary>The maker has gone on: what lies open is about the place where he stands.</summary>
    public void Follow((int x, int y) pos)
    {
        if (Papers.OfType<EM_MapOne>().Any(page => !page.IsPutDown && page.Cell != pos)) ShowMapOne(pos.x, pos.y);
    }

    /// <summary>Opens what a person says at an event.</summary>
    public void ShowPersonAction(CharacterOne_D d, MC_ActionOne_D mca)
    {
        RemoveGo();
        ShowGo(new EM_PersonAction { Desk = this }).Flush(d, mca);
    }

    T ShowGo<T>(T go) where T : Window => Stage.Add(go);

    /// <summary>Clears the right side.</summary>
    public void RemoveGo()
    {
        foreach (var window in Papers.ToArray())
        {
            (window as EM_MapOne)?.PutDown();
            window.Destroy();
        }
    }

    /// <summary>Shows which of the nine cells around the present place are free.</summary>
    public void ShowNewPlace()
    {
        ClearNewPlaces();
        var (x, y) = Map.getNowPos();
        for (int dx = -1; dx <= 1; dx++)
            for (int dy = -1; dy <= 1; dy++)
                if (!Map.getKuang().ContainsKey(ExploreManage.getPosS(x + dx, y + dy)))
                    listNewPlace.Add(new(this, (x + dx, y + dy)));
    }

    public void ClearNewPlaces() => listNewPlace.Clear();

    /// <summary>A sheet on which something stands that isn't saved, the uppermost first.</summary>
    EM_Paper? Changed => Papers.OfType<EM_Paper>().LastOrDefault(paper => paper.IsChanged);

    /// <summary>What lies at the right, the newest last.</summary>
    IEnumerable<Window> Papers =>
        Stage.Windows.Where(window => window.Desk == this && window != this && window != Map && !window.IsDestroyed);

    protected override void OnLate() => Right = Papers.LastOrDefault(window => window.IsActive);

    /// <summary>Whoever leaves finds the map as he left it.</summary>
    protected override void OnRemoved()
    {
        m_oControl.KeepSetting();
        Cam.Keep();
    }
}
