using Varnok.Tools;

namespace Varnok.Tests;

/// <summary>
/// The editor on a folder of its own, as a hand uses it: by tapping tools, writing in tables and saving them.
/// </summary>
public abstract class EditorFixture : IDisposable
{
    static readonly MapJudge judge = new(Path.Combine(AppContext.BaseDirectory, "Data"));

    protected readonly string folder = Directory.CreateTempSubdirectory("varnok").FullName;

    protected EditorFixture() => Begin();

    protected Session Session { get; private set; } = null!;
    protected static EM_UIMa Desk => EM_UIMa.GI()!;
    protected static EM_Control Tools => Desk.m_oControl;
    protected static ExploreManage Map => Desk.Map;
    protected static EM_ChangeData Table => EM_ChangeData.GI()!;
    protected static EM_PersonAction Person => EM_PersonAction.GI()!;
    protected static string Told => UIManage.GI().LastCenterText;

    /// <summary>Opens the editor, again if need be, with what is on the disk.</summary>
    /// <param name="before">What happens to the disk while the editor is closed.</param>
    protected void Begin(Action? before = null)
    {
        Session?.Dispose();
        before?.Invoke();
        Session = Session.Open(new Computer { DataFolder = folder, Judge = judge }, World.Editor);
        Session.StartGame();
        Worlds.Enter(Session);
        Session.Stage.Settle();
    }

    protected void Tap(BtnC button)
    {
        Assert.True(button.IsInReach, $"{button.Text} is out of reach");
        button.Click();
        Session.Stage.Settle();
    }

    /// <summary>Makes a place on a free cell beside the present one.</summary>
    protected void MakePlace(int x, int y)
    {
        if (!Tools.m_oNewPlace.IsChosen) Tap(Tools.m_oNewPlace);
        Tap(Desk.listNewPlace.Single(mark => mark.m_oPos == (x, y)));
    }

    protected void GoTo(int x, int y) => Tap(Map.getKuang()[ExploreManage.getPosS(x, y)]);

    /// <summary>Gives the present place a name.</summary>
    protected void Name(string name, string told = "")
    {
        GoTo(Map.getNowPos().x, Map.getNowPos().y);
        var window = Assert.IsType<EM_MapOne>(Desk.Right);
        (window.m_oTitle.Text, window.m_oExplain.Text) = (name, told);
        Tap(window.m_oSave);
    }

    /// <summary>Writes the whole open table anew, row by row, and saves it.</summary>
    protected void Write(params string[][] rows)
    {
        while (Table.List_EMC.Count > 0) Tap(Table.List_EMC[0].Buttons.Single(button => button.Text == "删"));
        foreach (var row in rows)
        {
            Tap(Table.m_oAdd);
            foreach (var (cell, text) in Table.List_EMC[^1].listD.Zip(row)) cell.Write(text);
        }
        Tap(Table.m_oSave);
    }

    /// <summary>Puts these persons, each with an event, on the present place.</summary>
    protected void Invite(params string[][] persons)
    {
        Tap(Tools.m_oAddPerson);
        Write(persons);
    }

    /// <summary>Opens what somebody here says, and the node behind one of his answers.</summary>
    protected void Edit(string name, string? answer = null)
    {
        if (!Tools.m_oOpenAction.IsChosen) Tap(Tools.m_oOpenAction);
        Tap(Map.m_ListNPCBtn.Single(person => person.Name == name));
        if (answer == null) Tap(Person.A_listP[0].m_oC_Detail);
        else Tap(Person.A_listP.SelectMany(node => node.Answers).Single(one => one.Text == answer));
    }

    /// <summary>Every table of this folder, judged together with the game's own.</summary>
    protected IReadOnlyList<TableProblem> Problems() =>
        CheckData.Problems(TableSet.Read(Session.Computer.TableFolder, Session.Computer.OwnTables));

    public void Dispose()
    {
        Session.Dispose();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }
}
