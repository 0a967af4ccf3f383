/*
 * Shows the rows that a SimpleSelWinD describes and hands the player's choice to its callbacks.
 * init4D stores the description, fills labels and filter, and leaves the rows to FlushList, which
 * can also be called alone to swap them. Change, PopChange and Back look up their callback in the
 * stored description when they run, so init4D has to come before a tap can reach the right
 * listener.
 */
using System.Collections.ObjectModel;

namespace Varnok;

/// <summary>A titled list to choose from: recipes, activities, persons, lots of an auction.</summary>
public sealed class SimpleSelWin : TopWinBase
{
    public SimpleSelWin()
    {
        Own(m_oTitle, m_oCol1, m_oCol2, m_oClickL, m_oRightTopL, m_oBack, m_oPop);
        // Goes through Back instead of Remove, so that AskToLeave has its say here too.
        m_oBack.cb = Back;
        m_oPop.Changed = PopChange;
    }

    public Label m_oTitle { get; } = new();
    public Label m_oCol1 { get; } = new();
    public Label m_oCol2 { get; } = new();
    public Label m_oClickL { get; } = new();
    public Label m_oRightTopL { get; } = new();
    public BtnC m_oBack { get; } = new() { Text = "返回" };
    public DropDown m_oPop { get; } = new();

    /// <summary>The rows in order. Filling it anew tells the view only once.</summary>
    public ObservableCollection<TF_ChangeOne> listGo { get; private set; } = [];

    public SimpleSelWinD m_oWinD { get; private set; } = new();

    public override PlaceLook? Place => Looks.GI().Place(m_oWinD.title);

    public static SimpleSelWin? GI() => getTop();

    /// <summary>The list that was opened last and is still open.</summary>
    public static SimpleSelWin? getTop() => Session.Current.Stage.Find<SimpleSelWin>();

    public void init4D(SimpleSelWinD d)
    {
        // Stored first: Place and PopChange read it, and the filter is filled further down.
        m_oWinD = d;
        m_oTitle.Text = d.title;
        bool hasTwoColumns = d.colName.Count >= 2;
        m_oCol1.Text = hasTwoColumns ? d.colName[0].TrimStart('!') : ""; // "!" only tells that names can be tapped
        m_oCol2.Text = hasTwoColumns ? d.colName[1] : "";
        m_oClickL.Text = d.ClickText;
        FillFilter(d);
        m_oRightTopL.IsShown = !string.IsNullOrEmpty(d.rightTopText);
        m_oRightTopL.Text = d.rightTopText ?? "";
        // Null also clears the handler that an earlier description left behind.
        m_oRightTopL.Tapped = m_oRightTopL.IsShown && d.rightTopTextCB is { } explain ? () => explain(m_oRightTopL) : null;
        FlushList(d.sel_listD, d.ColCB, d.list_sp_name, d.chances);
    }

    /// <summary>Lists other rows.</summary>
    public void FlushList(List<List<string>> sel_listD, Action<string, Label>? cb, List<string>? list_sp_name, List<float>? chances = null)
    {
        var rows = new List<TF_ChangeOne>(sel_listD.Count);
        for (int i = 0; i < sel_listD.Count; i++)
        {
            var cells = sel_listD[i];
            // A missing or shorter list is fine, since a comparison with null is false: with 3
            // rows and 2 portraits the third row gets null.
            string? portrait = i < list_sp_name?.Count ? list_sp_name[i] : null;
            var row = new TF_ChangeOne { Window = this };
            // Each row needs at least one cell, its name; an empty one throws here.
            row.init(cells[0], i + 1, cells.Count >= 2 ? cells[1] : "", cb, this, portrait);
            if (i < chances?.Count) row.Chance = chances[i];
            rows.Add(row);
        }
        listGo = new(rows);
        // listGo is a plain property, so the view learns of the new collection only through this
        // call.
        OnPropertyChanged(nameof(listGo));
    }

    public List<TF_ChangeOne> getList() => [.. listGo];

    /// <summary>
    /// Gives the first row of that name, or null.
    /// </summary>
    public TF_ChangeOne? RowOf(string name)
    {
        for (var i = 0; i < listGo.Count; i++)
            if (listGo[i].getN() == name) return listGo[i];
        return null;
    }

    /// <summary>Takes a row out; those below move up, and so do their numbers.</summary>
    public void RemoveOne(TF_ChangeOne go)
    {
        listGo.Remove(go);
        for (int i = 0; i < listGo.Count; i++) listGo[i].ShowPlace(i + 1);
    }

    public SimpleSelWinD getD() => m_oWinD;

    /// <summary>The button of a row was tapped.</summary>
    public void Change(string tf_name) => m_oWinD.ClickCB?.Invoke(tf_name);

    public override void Back()
    {
        // Remove is passed on as the way out: the window stays open until the callback calls it.
        if (m_oWinD.AskToLeave is { } ask) ask(Remove); else Remove();
    }

    void FillFilter(SimpleSelWinD d)
    {
        m_oPop.IsShown = d.m_oPopList.Count > 0;
        m_oPop.Offer(d.m_oPopList, d.popText);
    }

    void PopChange()
    {
        if (m_oPop.Value is { } word) m_oWinD.popCB?.Invoke(word);
    }
}
