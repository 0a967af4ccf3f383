using System.Collections.ObjectModel;
using CommunityToolkit.Mvvm.ComponentModel;

namespace Varnok;

/// <summary>What the gate of the shared world shows.</summary>
public enum LoginStep
{
    /// <summary>The gate opens by itself.</summary>
    Waiting,
    /// <summary>Who is it?</summary>
    Account,
    /// <summary>Who has been here before?</summary>
    History,
    /// <summary>Which half of the world?</summary>
    Halves,
    /// <summary>Under which name?</summary>
    Name,
}

/// <summary>
/// The gate of the shared world: it covers the page until the player stands there, and asks what it has to know. In a world of
/// his own that is nothing.
/// </summary>
public sealed partial class LoginWin : Window
{
    public LoginWin()
    {
        Own(m_oUserL, m_oPwdL, m_oLogin, m_oHistory, m_oRegister, m_oRegister.m_oInput, m_oTitle, m_oWhy, BackButton, m_oAgain, m_oHome, IsGirl);
        (m_oLogin.cb, m_oHistory.cb, BackButton.cb) = (Login, () => ShowHis(isChooseSever: false), Back);
        m_oAgain.cb = Again;
        (m_oHome.cb, IsGirl.Changed, m_oUserL.Changed) = (Login4UserName.GI().GoHome, TakeSex, ShowKey);
        Turn(LoginStep.Waiting);
    }

    /// <summary>The account and its password.</summary>
    public Input m_oUserL { get; } = new() { Hint = "账号", MaxLength = 32 };
    public Input m_oPwdL { get; } = new() { Hint = "密码", MaxLength = 64 };
    public BtnC m_oLogin { get; } = new() { Text = "登录" };
    public BtnC m_oHistory { get; } = new() { Text = "登录记录" };

    /// <summary>What is asked, or what happens.</summary>
    public Label m_oTitle { get; } = new();
    /// <summary>What the fields ask for; after a refusal, why.</summary>
    public Label m_oWhy { get; } = new();
    public BtnC BackButton { get; } = new() { Text = "返回" };
    /// <summary>The gate stayed shut.</summary>
    public BtnC m_oAgain { get; } = new() { Text = "重连", IsShown = false };

    /// <summary>To the world that he has for himself: it goes on while his friends have another.</summary>
    public BtnC m_oHome { get; } = new() { Text = "去自己那一界", IsShown = false };

    /// <summary>Takes a name among the others.</summary>
    public LoginClick m_oRegister { get; } = new();

    /// <summary>Whoever has no life below says here who he is.</summary>
    public Check IsGirl { get; } = new("是个姑娘") { IsShown = false };

    /// <summary>Accounts, or halves of the world.</summary>
    public ObservableCollection<LoginHisOne> listGO { get; } = [];

    [ObservableProperty]
    public partial LoginStep Page { get; private set; }

    public override BtnC? MainButton =>
        Page switch { LoginStep.Account => m_oLogin, LoginStep.Name => m_oRegister, _ => null };

    public static LoginWin? GI() => Session.Current.Stage.Find<LoginWin>();

    /// <summary>The gate; one is put up where there is none.</summary>
    public static LoginWin Open() => GI() ?? Session.Current.Stage.Add(new LoginWin());

    public void Turn(LoginStep step)
    {
        m_oAgain.IsShown = false;
        m_oHome.IsShown = step == LoginStep.Account && Login4UserName.CanGoHome;
        m_oTitle.Text = step switch
        {
            LoginStep.Waiting => "云梯正在放下来……",
            LoginStep.Account => "守门的老头：“新名字？我添上。”",
            LoginStep.History => "来过的人",
            LoginStep.Halves => "请选择大区",
            _ => "“上面的人怎么叫你？”",
        };
        if (step == LoginStep.Account && m_oUserL.Text.Length == 0)
            Remember(Login4UserName.Last());
        if (step == LoginStep.Account && KeyRing.Of(m_oUserL.Text).Length > 0) // he may have the same name at another friend's gate
            m_oTitle.Text = "守门的老头：“回来啦。碗还在老地方。”";
        m_oWhy.Text = step switch
        {
            LoginStep.Account => "账号和密码，各至少六个字符。",
            LoginStep.Name => "汉字、字母、数字都行，最多五个。",
            _ => "",
        };
        Page = step;
    }

    /// <summary>Says beside the fields, in red, why it went no further.</summary>
    public void Tell(string why) => m_oWhy.Text = UI_Fun.getUILabelString(Rgba.Red, why);

    /// <summary>What was told in this step: a refusal may have several lines, and the last alone says little.</summary>
    string heard = "";

    public override void Hear(string text)
    {
        if (heard.Length == 0) Delay(0, () => heard = "");
        if (!heard.Split('\n').Contains(text)) heard += heard.Length == 0 ? text : "\n" + text; // an impatient finger is refused twice at once
        Tell(heard);
        if (Page == LoginStep.Waiting) ShowShut(heard); // it may still open; whoever won't wait can knock again
    }

    void ShowShut(string why) => (m_oTitle.Text, m_oAgain.IsShown, m_oHome.IsShown) = (why, true, Login4UserName.CanGoHome);

    /// <summary>Asks a newcomer for his name, and proposes one that nobody has.</summary>
    public void AskName(string? wish, string offer)
    {
        Turn(LoginStep.Name);
        m_oRegister.m_oInput.Text = offer;
        if (offer.Length > 0 && offer != wish) m_oWhy.Text = $"上面已经有一位{wish}了。这个名字还空着。";
        IsGirl.IsShown = LifeHero.Read().IsFeMale == null;
        IsGirl.IsOn = Login4UserName.GI().IsFeMale ?? true;
        if (IsGirl.IsShown) TakeSex();
    }

    void TakeSex() => Login4UserName.GI().IsFeMale = IsGirl.IsOn;

    /// <summary>Nobody opened, and nobody knows why.</summary>
    public const string Shut = "云梯没有放下来。";

    /// <summary>Nobody opened.</summary>
    public void Fail(string why)
    {
        Turn(LoginStep.Waiting);
        ShowShut(why);
    }

    /// <summary>Knocks once more. A server that was too new is asked for its version again: the friend may have gone back to the older one.</summary>
    void Again()
    {
        if (KV.GI().isOutdated) Manage.Enter(World.Above);
        else
        {
            Turn(LoginStep.Waiting);
            Login4UserName.GI().Begin();
        }
    }

    const char Dot = '•';

    /// <summary>What stands in the field for a key that was kept: it is longer than the field.</summary>
    static readonly string kept = new(Dot, 8);

    (string User, string Key) known = ("", "");

    /// <summary>Whoever was here before needs no password.</summary>
    void Remember((string User, string Key) account)
    {
        (known, m_oUserL.Text) = (account, account.User);
        m_oPwdL.Text = account.Key.Length > 0 ? kept : "";
    }

    /// <summary>A key opens its own account only: whoever writes another name writes his password, too.</summary>
    void ShowKey()
    {
        if (m_oPwdL.Text.Trim(Dot).Length == 0) m_oPwdL.Text = m_oUserL.Text == known.User && known.Key.Length > 0 ? kept : "";
    }

    /// <summary>Whoever has written his password behind the dots means what he has written.</summary>
    void Login() => Login4UserName.GI().login(m_oUserL.Text, m_oPwdL.Text == kept ? known.Key : m_oPwdL.Text.Replace($"{Dot}", ""));

    /// <summary>This account was struck from the list.</summary>
    internal void Forget(string user)
    {
        Login4UserName.Forget(user);
        if (known.User == user) Remember(("", ""));
        ShowHis(isChooseSever: false);
    }

    /// <summary>Lists the halves of the world, or the accounts that logged in here.</summary>
    public void ShowHis(bool isChooseSever)
    {
        var rows = isChooseSever
            ? Login4UserName.Homes.Select(half => LoginHisOne.Of(half, this))
            : ManageSetting.GI().getUserHis().Select((user, i) => LoginHisOne.Of(user, i, this));
        listGO.Clear();
        foreach (var row in rows)
        {
            row.Window = this;
            listGO.Add(row);
        }
        if (listGO.Count > 0) Turn(isChooseSever ? LoginStep.Halves : LoginStep.History);
        else
        {
            Turn(LoginStep.Account);
            UIManage.GI().ShowCenterText("并没有登录记录");
        }
    }

    /// <summary>This account it is: only the button is left to tap.</summary>
    internal void Fill(UserC user)
    {
        if (user.name.Length > 0) Remember((user.name, KeyRing.Of(user.name)));
        Turn(LoginStep.Account);
    }

    /// <summary>The player stands in the world.</summary>
    public void Arrive() => Leave(0.4f);

    /// <summary>One step back; from the first one to the doors of the other worlds.</summary>
    public override void Back()
    {
        if (Page is LoginStep.History or LoginStep.Halves) Turn(LoginStep.Account);
        else
        {
            Login4UserName.GI().TurnBack();
            Manage.GI().ShowStartWin();
        }
    }
}
