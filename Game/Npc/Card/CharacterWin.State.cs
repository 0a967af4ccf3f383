using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>The person's numbers, while they stand in place of the text.</summary>
    [ObservableProperty]
    public partial CharacterState? m_oStateGoClone { get; private set; }

    /// <summary>The answer that turned to the page one sees; it stays red.</summary>
    int? turnedBy;

    /// <summary>Turns to one of the person's pages, as an answer of the card asks.</summary>
    public void TurnTo(bool isShow, string type, int answer)
    {
        turnedBy = answer;
        ShowState(isShow, type);
        MarkRed();
    }

    /// <summary>Shows the numbers on one of their pages, or the text again.</summary>
    public void ShowState(bool isShow, string type)
    {
        if (isShow)
        {
            var state = m_oStateGoClone ?? new CharacterState { Window = this };
            state.setD(getCharacterName());
            state.setType(type);
            m_oStateGoClone = state;
        }
        else m_oStateGoClone = null;
        m_oLabel.IsShown = !isShow;
    }

    /// <summary>The person has changed.</summary>
    public void updateStateGo() => m_oStateGoClone?.setD(getCharacterName());
}
