using System.Globalization;

namespace Varnok;

/// <summary>
/// The way into the shared world: an account and its ticket, a half of the world, a name among the others, and at last the
/// ancestor who lives there. What has to be asked on the way is asked at the gate.
/// </summary>
public sealed class Login4UserName
{
    const string LastAccount = "user_";
    const int Shortest = 6;

    /// <summary>Most characters of a name; its server asks for the same.</summary>
    public const int LongestNick = 5;

    public static Login4UserName GI() => Session.Current.Login;

    /// <summary>The account's ticket.</summary>
    public WS_Login4VerifyC? m_oVC { get; private set; }

    /// <summary>What somebody without a life has said of himself; null when nobody has asked.</summary>
    internal bool? IsFeMale { get; set; }

    /// <summary>The ticket for the other realm, while one goes there.</summary>
    public WS_Login4VerifyC? m_oChangeVC { get; set; }

    /// <summary>
    /// Logs in with what was typed. An unknown account is made, which the player is told to remember.
    /// </summary>
    public void login(string user, string password)
    {
        if (user.Length < Shortest || password.Length < Shortest)
        {
            UIManage.GI().ShowCenterText("账号或密码需大于6个字符。");
            LoginWin.GI()?.Tell(Missing(user, password));
            return;
        }
        var ask = asked = new() { uid = KV.GI().LoginID, UserName = user, Pwd = password };
        LoginMessages.Login.Ask(ask, reply =>
        {
            if (reply.isCreate) made = user;
            if (asked != ask) return;
            if (made != user) Remember(reply);
            else UIManage.GI().ShowConfirmWin(string.Format(CultureInfo.InvariantCulture, TownWords.GI().石板["开门"], user), () => Remember(reply), OnlyOk: true);
            made = null;
        });
    }

    /// <summary>
    /// What the friends' gate was asked last. On a slow line an older answer may come when he has knocked again, or gone elsewhere:
    /// it lets nobody in any more.
    /// </summary>
    WS_Login4UserNameC? asked;

    /// <summary>An account that was made for him and that he hasn't heard of yet.</summary>
    string? made;

    /// <summary>Which of the two is too short, and by how much.</summary>
    static string Missing(string user, string password) =>
        string.Join("，", new[] { ("账号", user.Length), ("密码", password.Length) }
            .Where(typed => typed.Item2 < Shortest)
            .Select(typed => $"{typed.Item1}还差{Shortest - typed.Item2}个字符")) + "。";

    /// <summary>The account that logged in here last, and what opens it.</summary>
    public static (string User, string Password) Last()
    {
        var kv = KV.GI();
        string user = ManageSetting.GI().GetString(LastAccount + kv.LoginID);
        return kv is { isAutoLogin: true, UserName.Length: > 0 } ? (kv.UserName, kv.Pwd) : (user, KeyRing.Of(user));
    }

    /// <summary>Nothing on this computer opens the account any longer, or names it.</summary>
    public static void Forget(string user)
    {
        var settings = ManageSetting.GI();
        settings.DelUser(user);
        KeyRing.Forget(user);
        if (settings.GetString(LastAccount + KV.GI().LoginID) == user) settings.DeleteKey(LastAccount + KV.GI().LoginID);
    }

    /// <summary>
    /// Goes up. Without a friend's server that is the player's own world, and nobody has to be asked who has a life below. Whoever has
    /// lost his line comes back as who he was.
    /// </summary>
    public void Begin()
    {
        if (KV.GI() is { Server.IsWhole: true, isOutdated: true }) LoginWin.Open().Fail(Loading.Outdated);
        else if (KV.GI() is { Server.IsWhole: true } kv)
        {
            LoginWin.Open().Turn(LoginStep.Account); // stays if nobody answers, so that he can try again
            if (kv is { isAutoLogin: true, UserName.Length: > 0 }) login(kv.UserName, kv.Pwd);
        }
        else if (Session.Current.Computer.OwnWorld is { } own)
        {
            KV.GI().isAutoLogin = false; // the next time he may choose anew
            void Enter() => EnterOwnWorld(own, LifeHero.Read().Name);
            if (KV.GI().Server.Fault is { } fault) // otherwise he would take it for his friends' world
            {
                KV.GI().Server = new();
                UIManage.GI().ShowConfirmWin(fault, Enter, OnlyOk: true);
            }
            else Enter();
        }
        else LoginWin.Open().Fail(LoginWin.Shut);
    }

    internal static bool CanGoHome => KV.GI().Server.IsWhole && Session.Current.Computer.OwnWorld != null;

    /// <summary>Leaves the friends' gate for the world that he has for himself, until he comes to it again.</summary>
    public void GoHome()
    {
        if (!CanGoHome) return;
        TurnBack();
        open = []; // his friends live where they like
        KV.GI().Server = new();
        LoginWin.Open().Turn(LoginStep.Waiting);
        Begin();
    }

    /// <summary>He has other doors before him: whoever opens now comes too late.</summary>
    public void TurnBack()
    {
        asked = null;
        Session.Current.Server?.Dispose();
    }

    /// <summary>
    /// Opens the player's own world and goes in. He is called there as in his life, if the name is free; without one he is asked.
    /// </summary>
    public Task EnterOwnWorld(IOwnWorld own, string? name)
    {
        var session = Session.Current;
        return Task.Run(async () =>
        {
            OwnWorldDoor? door = null;
            string why = LoginWin.Shut;
            try { door = await own.Open().ConfigureAwait(false); }
            catch (ClosedWorldException problem) { session.Log.Error(why = problem.Message); }
            catch (Exception problem) when (problem is not OutOfMemoryException) { session.Log.Error("The own world did not open. " + problem); }
            session.Loom.Queue(() =>
            {
                if (StartMenu.GI() != null) return; // he has turned back
                if (door == null)
                {
                    LoginWin.Open().Fail(why);
                    return;
                }
                (m_oVC, ownName) = (door.Ticket, name);
                var home = Homes.MinBy(half => half.port)!; // at home there is one place, and it stays the same
                (Manage.GI().m_oDaQuID, KV.GI().m_sPort) = (home.id, home.port.ToString(CultureInfo.InvariantCulture));
                session.Server?.Dispose();
                session.Server = new WS_Run(session, door.Server);
                session.Server.Start();
            });
        });
    }

    string? ownName;

    /// <summary>The halves where the server lets people live; empty for all.</summary>
    List<int> open = [];

    /// <summary>The halves of the world, in the order in which they are offered.</summary>
    public static List<SeverInfoOneD> Homes =>
        SeverInfo.getSortDic(SeverInfo.GI().getD().Values.Where(half => GI().open is [] || GI().open.Contains(half.port)), ManageSetting.GI().GetString("lastDQ"));

    /// <summary>Goes to a half of the world.</summary>
    public static void Choose(SeverInfoOneD half)
    {
        Manage.GI().m_oDaQuID = half.id;
        ManageSetting.GI().SetString("lastDQ", half.id);
        Manage.ConnectIP(half.port);
    }

    /// <summary>The line is open: the first word is the ticket.</summary>
    internal void WS_Login4Verify()
    {
        bool isElsewhere = SeverInfo.GI().isYJ();
        var ticket = (isElsewhere ? m_oChangeVC : null) ?? m_oVC ?? new();
        string? wish = ticket.wish = ownName ?? LifeHero.Read().Name;
        LoginMessages.Verify.Ask(ticket, reply =>
        {
            (Manage.GI().m_sNickName, Manage.GI().m_sID, Manage.GI().m_oF_BaseC) = (reply.nick ?? "", reply.id.ToString(CultureInfo.InvariantCulture), reply.baseC);
            if (reply.nick != null || isElsewhere) Manage.GI().loginEnd();
            else if (ownName != null && ownName == (reply.offer ?? ownName)) Register(ownName);
            else LoginWin.Open().AskName(wish, reply.offer ?? "");
        });
    }

    /// <summary>Takes a name among the others.</summary>
    public void Register(string name)
    {
        if (name.Length is 0 or > LongestNick)
        {
            LoginWin.Open().Turn(LoginStep.Name);
            UIManage.GI().ShowCenterText($"姓名不能为空或者大于{LongestNick}个字~");
            return;
        }
        LoginMessages.Register.Ask(new() { nickName = name, m_oVC = m_oVC }, reply =>
        {
            if (Manage.GI().m_sNickName.Length > 0) return; // he tapped twice, and is in
            if (!reply.isSuc)
            {
                ownName = null;
                LoginWin.Open().Turn(LoginStep.Name);
                UIManage.GI().ShowCenterText("已经存在该名称。");
                return;
            }
            Manage.GI().m_sNickName = reply.showS ?? name;
            Manage.GI().loginEnd();
        }, _ =>
        {
            if (LoginWin.GI() is not { Page: LoginStep.Waiting, m_oWhy.Text: var why } gate) return;
            gate.AskName(name, name); // his world may keep it when he tries again
            gate.m_oWhy.Text = why;
        });
    }

    /// <summary>From now on the account opens here without its password.</summary>
    void Remember(WS_Login4UserNameRC reply)
    {
        string user = reply.user_name ?? "", key = reply.pwd ?? "";
        var (settings, kv) = (ManageSetting.GI(), KV.GI());
        settings.SetString(ManageSetting.History + user, key);
        settings.SetString(LastAccount + kv.LoginID, user);
        KeyRing.Keep(user, key);
        (kv.UserName, kv.Pwd) = (user, key);
        (m_oVC, m_oChangeVC, open) = (reply.m_oVC, null, reply.homes);
        if (kv.isAutoLogin || Homes.Count == 1)
        {
            LoginWin.Open().Turn(LoginStep.Waiting);
            Choose(Homes[0]);
        }
        else LoginWin.Open().ShowHis(isChooseSever: true);
        kv.isAutoLogin = false;
    }
}
