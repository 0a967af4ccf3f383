namespace Varnok;

/// <summary>
/// The card: a title, a portrait, a text, value bars and a few answers. Persons, places, dungeons, the tavern and every
/// event of the year are shown on one.
/// </summary>
public sealed partial class CharacterWin : Window, IShowsPerson
{
    public CharacterWin()
    {
        Own(m_oInput, m_oLabel, m_oLiChangL);
        m_oLabel.LinkTapped = link => ChatClickContent.Follow(link, m_oLabel);
        m_oInput.Submitted = text =>
        {
            string plain = UI_Fun.StripMarkup(m_oInput.Validation.Clean(text));
            if (plain.Length > 0 || text.Length == 0) m_sInput = plain; // whoever wipes the line has thought better of what stood there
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

    /// <summary>It tells what the player has caused: a tap anywhere says that he has read it.</summary>
    public bool IsReply => Setting is { isReply: true };

    /// <summary>What follows is kept together with what it follows.</summary>
    public override bool HoldsSaves => IsReply && CharacterManage.GI().HoldsSaves;

    /// <summary>What the card shows.</summary>
    public CharacterOne_D m_oC_D { get; private set; } = new();
    /// <summary>What its opener wants back with the answer.</summary>
    public object? m_oPostData { get; private set; }

    /// <summary>The painting above a great scene, which has the whole page; empty for everything that is shown on a card.</summary>
    public string Scene => m_oE_Type == CW_TypeEnum.子窗口 ? m_MCA_One_D?.Painting ?? "" : "";

    ExplorePosC_One_D? m_oCOD;
    CW_TypeEnum m_oE_Type;
    /// <summary>The menu it shows now.</summary>
    MC_ActionOne_D? m_MCA_One_D;
    /// <summary>What the player wrote on the card.</summary>
    string m_sInput = "";

    public override Layer Layer => Scene.Length > 0 ? Layer.Top : Layer.Card;
    /// <summary>
    /// The first answer that can be paid; before a battle the last one, which begins it. Whoever stands on the story's map gets the red
    /// one, or a word.
    /// </summary>
    public override BtnC? MainButton => Buttons.Count == 0 ? null : m_oPCBD != null ? Buttons.FindLast(answer => answer.m_uIdx != ActionBtnClick.WayBack)
        : (Seats != null && Manage.IsStoryOrEditor
            ? News is { IsOfUse: true } news ? news : Buttons.Find(answer => answer is { IsOfUse: true, Text: Talk })
            : Buttons.Find(answer => answer.IsOfUse && answer.m_uIdx == m_oC_D.mainAnswer))
        ?? Buttons.Find(answer => answer.IsOfUse && answer.Text != Farewell) ?? Buttons.Find(answer => answer.IsEnabled) ?? Buttons[0];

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

/// <summary>What a card built in code shows beside its text.</summary>
public sealed class C_WinSetting
{
    /// <summary>A long text opens where its first coloured words stand.</summary>
    public bool opensAtMark;
    /// <summary>It tells what the player has caused, and nothing else.</summary>
    public bool isReply;
    /// <summary>What has been told below the same painting.</summary>
    public string before = "";
    public List<C_WinSliderD> slider_list = [];
}

/// <summary>One value bar of a card: caption and fill in percent.</summary>
/// <param name="told">The number itself, where the bar only compares.</param>
public sealed class C_WinSliderD(string n, int rate, string told = "")
{
    public string n = n;
    public int rate = rate;
    public string told = told;
}

/// <summary>Kinds of cards. The year uses <see cref="Default"/>; the others belong to the story and to the shared world.</summary>
public enum CW_TypeEnum
{
    Default, 仅返回, 队友, 仅遣散, 驻守, 攻陷, 改名, 隐居, 副本, 拿灵石, 挑战, 战斗信息, 探寻灵石, free_队友, free_me_队友,
    free_赠送物品, 种植, 宗门创建, 宗门加入, 捐献, 比武, 子窗口, 奇遇, 举报, 宗门战力要求, 挂机, 挂机奖励, 副本失败, 副本通过,
    人物副本, 人物副本_提升, 虚空之巅,
}

/// <summary>The line a player may write on a card.</summary>
public sealed class CharacterWinInput : Input
{
    public void SetValidation(InputValidation v) => Validation = v;

    public void SetDefaultS(string s) => Hint = s;

    public void SetValue(string s) => Text = s;

    public void SetLen(int l) => MaxLength = l;
}
