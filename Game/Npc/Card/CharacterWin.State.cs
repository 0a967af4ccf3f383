using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

public sealed partial class CharacterWin
{
    /// <summary>The person's numbers, while they stand in place of the text.</summary>
    [ObservableProperty]
    public partial CharacterState? m_oStateGoClone { get; private set; }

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
