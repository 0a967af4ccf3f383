namespace Varnok;

public sealed partial class UIManage
{
    /// <summary>The whole map of this part.</summary>
    public void ShowMap() => Stage.Add(new MapMa());

    /// <summary>Leads the player somewhere; he only watches.</summary>
    public void ShowPlayerMove(List<PlayerMoveC> moves) => Stage.Add(new PlayerMoveMa()).ShowList(moves);

    /// <summary>The mine.</summary>
    public void ShowWK_Win() => Stage.Add(new KuangMa());
}
