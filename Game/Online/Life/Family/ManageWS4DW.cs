using System.Globalization;

namespace Varnok;

/// <summary>
/// Guests in the hall (队伍 DuiWu): whoever befriends one, and gives him what he likes, may ask him to stay.
/// </summary>
public static class ManageWS4DW
{
    public const int FriendshipOfGift = 10;

    const string HasGot = "你已经赠送过了。";

    static ChatWindow Log => ChatWindow.GI();
    static HashSet<string> Paid => ManageCharacterAction.GI().PaidGuests;

    /// <summary>Who is in the hall; they stand there from now on, and can be spoken to.</summary>
    public static void WS_FreeGetDWList() => GuestMessages.List.Ask(told =>
    {
        var guests = ManageCharacterAction.GI().DW_Data;
        guests.Clear();
        guests.AddRange(told.n.Select(guest => guest.name));
        Paid.Clear();
        Paid.UnionWith(told.n.Where(guest => guest.isPaid).Select(guest => guest.name));
        guests.ForEach(CharacterManage.GI().AddDWName);
        ManageWS.FlushNowMap();
    });

    /// <summary>Somebody has come, or left.</summary>
    public static void WS_FreeGetDW_Flush()
    {
        if (Manage.GI().m_uZY != 0) WS_FreeGetDWList();
    }

    public static void WS_FreeGetDW_JieJiao(string name) =>
        GuestMessages.Befriend.Ask(new() { name = name }, told => ShiLiMa.YouLiPD(told.n, () => // he knows how long he has for it
        {
            ShiLiMa.JieJiaoPD(told.n, told.f, told.t);
            ShiLiMa.YaoQingHuaFei(told.n); // who waits an hour can look for the money meanwhile
        }));

    /// <summary>A guest who is spoken to says what he would like. Whoever has got it thanks for it again.</summary>
    public static void Speak(string name)
    {
        if (HasPaid(name)) Thank(name);
        else ShiLiMa.YaoQingHuaFei(name);
    }

    internal static bool HasPaid(string guest) => Paid.Contains(guest);

    static void Thank(string name) => SayOwn(name, TownWords.GI().收礼);

    /// <summary>Each has words of his own, and repeats himself rather than somebody who spoke before him.</summary>
    static void SayOwn(string name, List<string> words)
    {
        var speakers = ManageCharacterAction.GI().GuestWords;
        string own = G_Fun.OwnOf(words, name);
        string said = words.Skip(words.IndexOf(own)).Concat(words).FirstOrDefault(one => speakers.GetValueOrDefault(one, name) == name, own);
        speakers[said] = name;
        Log.Say(name, said);
    }

    /// <summary>Why a guest can't be given anything now; null when he can.</summary>
    internal static string? WhyNothing(string guest) =>
        HasPaid(guest) ? "给过了" : ShiLiMa.PriceOf(guest) is { } price && Copper < price ? $"要{price}铜钱" : null;

    static double Copper => ManagePerson.GI().m_oPlayerPD.getTongQian();

    public static void WS_FreeGetDW_ZengSong(string name)
    {
        if (HasPaid(name)) Log.Report(HasGot);
        else if (ShiLiMa.PriceOf(name) is not { } price) Give(name);
        else if (Copper < price) IsTooDear(name);
        else UIManage.GI().ShowConfirmWin($"{name}要{price}铜钱，你有{G_Fun.Told(Copper)}。给他么？", () => Give(name));
    }

    static void IsTooDear(string name)
    {
        UIManage.GI().Refuse("所需铜钱不足。");
        ShiLiMa.YouLiPD(name, () => ShiLiMa.YaoQingHuaFei(name)); // he may have to save for days
    }

    static void Give(string name) => GuestMessages.Give.Ask(new() { name = name }, told =>
    {
        if (told.sub < 0) IsTooDear(told.name);
        else if (told.sub == 0) Log.Report(HasGot);
        else CharacterManage.GI().Listen(told.name, () =>
        {
            Paid.Add(told.name);
            double closer = ManageSave.GI().AddFriend(told.name, FriendshipOfGift);
            ManagePerson.GI().m_oPlayerPD.setTongQian(told.now);
            Log.Lose(string.Create(CultureInfo.InvariantCulture, $"你失去了{told.sub}铜钱。"));
            Log.addText(Log.getAddFriendS((int)closer, told.name));
            Thank(told.name);
            if (told.t > 0) ShiLiMa.TooEarlyPD(told.name, told.t);
        });
    });

    public static void WS_FreeGetDW_YaoQing(string name) => GuestMessages.Invite.Ask(new() { name = name }, told =>
    {
        if (told.b) CharacterManage.GI().Listen(told.name, () =>
        {
            ShiLiMa.LaLongPD(told.name);
            SayOwn(told.name, TownWords.GI().入伙);
        });
        else if (told.t > 0) CharacterManage.GI().Listen(told.name, () => ShiLiMa.TooEarlyPD(told.name, told.t));
        else UIManage.GI().Refuse("邀请失败，还需要赠送他礼物。");
    });
}

public static class GuestMessages
{
    public static readonly Request<WS_FreeGetDWListRC> List = new(WS_Enum.WS_FreeGetDWList);
    public static readonly Request<WS_FreeGetDW_C, WS_FreeGetDW_JieJiaoRC> Befriend = new(WS_Enum.WS_FreeGetDW_JieJiao);
    public static readonly Request<WS_FreeGetDW_C, WS_FreeGetDW_ZengSongRC> Give = new(WS_Enum.WS_FreeGetDW_ZengSong);
    public static readonly Request<WS_FreeGetDW_C, WS_FreeGetDW_YaoQingRC> Invite = new(WS_Enum.WS_FreeGetDW_YaoQing);

    /// <summary>Other guests are in the hall.</summary>
    public static readonly Sign Changed = new(WS_Enum.WS_FreeGetDW_Flush, ManageWS4DW.WS_FreeGetDW_Flush);
}

public sealed class WS_FreeGetDWListRC
{
    public List<DW_Friend_C> n = [];
}

public sealed class DW_Friend_C
{
    public string name = "";
    /// <summary>He has got his present.</summary>
    public bool isPaid;
}

public sealed class WS_FreeGetDW_C
{
    public string name = "";
}

public sealed class WS_FreeGetDW_JieJiaoRC : WS_NormalRC
{
    public string n = "";
    /// <summary>How much he likes the player now, and server time until he may be invited.</summary>
    public int f, t;
}

public sealed class WS_FreeGetDW_ZengSongRC
{
    public string name = "";
    /// <summary>Coins spent; 0 for one who has got his present, -1 where they don't suffice.</summary>
    public double sub;
    /// <summary>The player's coins afterwards.</summary>
    public double now;
    /// <summary>He likes the player more by so much.</summary>
    public int f;
    /// <summary>Server time until he may be invited.</summary>
    public int t;
}

public sealed class WS_FreeGetDW_YaoQingRC
{
    public string name = "";
    public bool b;
    /// <summary>Server time until he may be invited, when nothing else is missing.</summary>
    public int t;
}
