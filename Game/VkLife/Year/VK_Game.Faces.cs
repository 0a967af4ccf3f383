namespace Varnok;

// There are more people than faces. Those whom the player knows share one only when no other is free, and never his.
public sealed partial class VK_Game
{
    /// <summary>
    /// A stranger whose face the player or an acquaintance wears already has another one when the player first meets
    /// him.
    /// </summary>
    internal static void KeepFacesApart(M_PData stranger, SaveData sd)
    {
        var known = sd.m_oPlayer!.m_oRelation_D;
        if (known.isHave(stranger.getName()) || !sd.m_dicPD.ContainsKey(stranger.getName())) return;
        Dictionary<string, int> worn = [];
        if (sd.m_oPlayer.isFeMale == stranger.isFeMale) worn[FaceOf(sd.m_oPlayer.m_sTouXiang)] = sd.m_dicPD.Count;
        foreach (var name in known.dic.Keys)
            if (sd.m_dicPD.GetValueOrDefault(name) is { } person && person.isFeMale == stranger.isFeMale)
                G_Fun.addToDicInt(worn, FaceOf(person.m_sTouXiang), 1);
        var own = worn.GetValueOrDefault(FaceOf(stranger.m_sTouXiang));
        if (own == 0) return;
        var rarest = VK_TouXiang.GI().WithHair(stranger.isFeMale).MinBy(face => worn.GetValueOrDefault(FaceOf(face.name)));
        if (rarest != null && worn.GetValueOrDefault(FaceOf(rarest.name)) < own)
            stranger.m_sTouXiang = VK_TouXiang.At(stranger.isFeMale, stranger.m_uAge, rarest.name);
    }

    /// <summary>What a portrait keeps at every age.</summary>
    static string FaceOf(string portrait) => portrait[Math.Max(0, portrait.Length - 2)..];
}
