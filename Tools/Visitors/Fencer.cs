namespace Varnok.Tools;

/// <summary>Somebody who takes part in every fight that comes to him, and strikes whenever he is asked.</summary>
public sealed class Fencer
{
    readonly Visitor player;

    public Fencer(Visitor player, bool isSilent = false)
    {
        this.player = player;
        IsSilent = isSilent;
        player.Told += Hear;
    }

    /// <summary>He looks on, and chooses nothing.</summary>
    public bool IsSilent { get; }

    public MB_RecData? Fight { get; private set; }

    /// <summary>What was done, as it was told.</summary>
    public List<string> Steps { get; } = [];

    /// <summary>How often he was asked.</summary>
    public int Choices { get; private set; }

    public static string Text(BR_BaseAction done) =>
        $"{done.m_sRoleD_Name} {done.m_sName} {string.Join(' ', done.m_aryTargetD_Name)}, {done.m_fDebugRoleDHP} HP";

    bool IsLeft => Fight!.L_ID == player.Ticket!.id;

    /// <summary>He sees it, and it may begin.</summary>
    public Task Join(MB_RecData fight)
    {
        Fight = fight;
        return player.Ask(FightMessages.Seen, new() { m_sRecName = fight.sRecBattleName! });
    }

    void Hear(WS_Msg msg)
    {
        switch (msg.eTag)
        {
            case WS_Enum.WS_FreeHD_StartPK:
                _ = Join(G_Fun.getObFromJosn<MB_RecData>(G_Fun.getObFromJosn<WS_FreeHD_StartPK_RC>(msg.data!)!.rec_data)!);
                break;
            case WS_Enum.WS_BattleAction:
                Steps.Add(Text(G_Fun.getObFromJosn<BR_BaseAction>(G_Fun.getObFromJosn<WS_BattleActionC>(msg.data!)!.SeqA)!));
                break;
            case WS_Enum.WS_GetBattleState when G_Fun.getObFromJosn<WS_GetBattleStateRC>(msg.data!)!.roleName is var due && due.Contains(IsLeft ? "_l_" : "_r_"):
                Choices++;
                if (!IsSilent) Strike(due);
                break;
        }
    }

    void Strike(string due)
    {
        var target = Fight!.m_aryInitRoleD.Find(fighter => fighter.m_bIsLeft != IsLeft)!;
        _ = player.Ask(StreamMessages.Choose, new()
        {
            m_sRecName = Fight.sRecBattleName!,
            roleName = due,
            ActionName = "普攻",
            targetName = target.getD_Name(),
            isLeft = !IsLeft,
            isBR_BaoJi = true,
        });
    }
}
