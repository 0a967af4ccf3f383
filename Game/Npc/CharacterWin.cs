namespace Varnok;

/// <summary>
/// The card: a title, a portrait, a text, value bars and a few answers. Persons, places, dungeons, the tavern and every
/// event of the year are shown on one.
/// </summary>
public sealed partial class CharacterWin : Window
{
    public CharacterWin()
    {
        Own(m_oInput, m_oLabel, m_oLiChangL);
        m_oLabel.LinkTapped = link => ChatClickContent.Follow(link, m_oLabel);
        m_oInput.Submitted = text =>
        {
            if (UI_Fun.StripMarkup(m_oInput.Validation.Clean(text)) is { Length: > 0 } plain) m_sInput = plain;
        };
    }

    /// <summary>The title; rules read the person's name back from it.</summary>
    public Label m_oNameLabel { get; } = new();
    /// <summary>The text, with markup and links.</summary>
    public Label m_oLabel { get; } = new();
    /// <summary>Friendship, how many stand there, what they own, and their stance.</summary>
    public Label m_oFriendL { get; } = new();
    public Label m_oRoleNumL { get; } = new();
    public Label m_oMoneyL { get; } = new();
    public Label m_oLiChangL { get; } = new();
    /// <summary>How much somebody likes the player.</summary>
    public Bar Friendship { get; } = new() { IsShown = false };
    /// <summary>The portrait with its frame.</summary>
    public Sprite m_oSP { get; } = new();
    public CharacterWinInput m_oInput { get; } = new();

    /// <summary>The answers, in order.</summary>
    public List<ActionBtnClick> Buttons { get; } = [];
    public List<Bar> Bars { get; } = [];

    /// <summary>How the view arranges them.</summary>
    public C_WinSetting? Setting { get; private set; }

    /// <summary>What the card shows.</summary>
    public CharacterOne_D m_oC_D { get; private set; } = new();
    /// <summary>What its opener wants back with the answer.</summary>
    public object? m_oPostData { get; private set; }

    ExplorePosC_One_D? m_oCOD;
    CW_TypeEnum m_oE_Type;
    /// <summary>The menu it shows now.</summary>
    MC_ActionOne_D? m_MCA_One_D;
    /// <summary>What the player wrote on the card.</summary>
    string m_sInput = "";

    public override Layer Layer => Layer.Card;
    /// <summary>The first answer that can be paid; before a battle the last one, which begins it.</summary>
    public override BtnC? MainButton => Buttons.Count == 0 ? null : m_oPCBD != null ? Buttons[^1]
        : Buttons.Find(answer => answer.m_uIdx == m_oC_D.mainAnswer) ?? Buttons[0];

    public string getCharacterName() => m_oNameLabel.Text;
    public object? getPostD() => m_oPostData;
    public CharacterOne_D getCOD() => m_oC_D;
    public MC_ActionOne_D? getMCA_OneD() => m_MCA_One_D;
    public ExplorePosC_One_D? getPosD() => m_oCOD;
    public CW_TypeEnum getE() => m_oE_Type;
    public void setInputS(string s) => m_sInput = s;
    public string getInputS() => m_sInput;
    public void SetMoneyL(string s) => m_oMoneyL.Text = s;
}
