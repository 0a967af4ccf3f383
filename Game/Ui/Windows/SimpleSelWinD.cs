namespace Varnok;

/// <summary>Describes a <see cref="SimpleSelWin"/>: what it lists and who hears the player's choice.</summary>
public class SimpleSelWinD
{
    public string title = "";
    /// <summary>Heads of the two columns; with only one, none is shown.</summary>
    public List<string> colName = [];
    /// <summary>The rows: a name and, if there is more to say, a second cell.</summary>
    public List<List<string>> sel_listD = [];
    /// <summary>Portraits beside the rows, by position.</summary>
    public List<string> list_sp_name = [];
    /// <summary>How likely each row succeeds, in percent, by position.</summary>
    public List<float> chances = [];
    /// <summary>What the button of each row does, in a word.</summary>
    public string ClickText = "";
    /// <summary>A text in the upper right corner that can be tapped.</summary>
    public string? rightTopText;
    /// <summary>The filter chosen at first.</summary>
    public string? popText;
    /// <summary>A row's name was tapped.</summary>
    public Action<string, Label>? ColCB;
    /// <summary>A row's button was tapped.</summary>
    public Action<string>? ClickCB;
    /// <summary>Asks whoever wants to leave without a choice, and lets him go if he means it.</summary>
    public Action<Action>? AskToLeave;
    /// <summary>Another filter was chosen.</summary>
    public Action<string>? popCB;
    /// <summary>The corner text was tapped.</summary>
    public Action<Label>? rightTopTextCB;
    /// <summary>The filters to choose from.</summary>
    public List<string> m_oPopList = [];
}
