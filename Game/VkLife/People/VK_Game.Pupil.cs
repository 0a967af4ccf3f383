namespace Varnok;

// Somebody who has learned enough is asked to teach.
public sealed partial class VK_Game
{
    /// <summary>What a master and his pupil are to each other, seen from the master.</summary>
    public const string Teaching = "收徒";

    const int AgeOfPupil = 9, LikesHisMaster = 50;

    /// <summary>What could happen with anybody leaves him out as well: he is a child when his master is old.</summary>
    static bool IsPupil(M_PData person, M_PData master) =>
        master.m_oRelation_D.dic.GetValueOrDefault(person.getName())?.relation == Teaching;

    /// <summary>A child comes to the sect to learn from somebody. One pupil is enough for a life.</summary>
    internal void TakePupil(M_PData master, SaveData sd)
    {
        if (master.m_oRelation_D.dic.Values.Any(known => known.relation == Teaching)) return;
        var pupil = new M_PData { m_oJob = Disciple };
        GiveLooks(pupil, "男", master.m_oZM_Name, sd);
        pupil.m_uAge = AgeOfPupil;
        pupil.initWG(true);
        pupil.m_sTouXiang = VK_TouXiang.At(pupil.isFeMale, pupil.m_uAge, pupil.m_sTouXiang);
        sd.m_dicPD.Add(pupil.getName(), pupil);
        VK_RelationGen.GI().AddF(master, pupil, LikesHisMaster, sd);
        VK_RelationGen.GI().SetRelation(master, pupil, Teaching, sd);
        var news = $"徒弟说他叫{pupil.getName()}，{AgeOfPupil}岁。鞋大了两号，后跟塞着炭灰。（“关系”里有他，每年能指点他一回。）";
        Loom.QueueOnMainThread(() => Session.Current.Screen.Tell(news)); // after the tale of how he came
    }

    /// <summary>Of a pupil who was sent away no more stories are told, and another may come.</summary>
    internal static void ForgetPupil(M_PData person, SaveData sd)
    {
        if (IsPupil(person, sd.m_oPlayer!)) sd.m_dicEvent.Remove($"[{Teaching}]");
    }
}
