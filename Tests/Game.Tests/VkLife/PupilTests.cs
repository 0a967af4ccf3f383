/*
 * Plays the taking, teaching, dismissing and courting of a pupil in the world that LifeFixture
 * provides. He comes either through event rows run by RunVK_R_D or straight from TakePupil. The
 * tests then find him through Player.m_oRelation_D, where the n of his entry is also his key in
 * World.m_dicPD. Entries are recognised by their relation, VK_Game.Teaching, or by the word that
 * NickOf makes of it.
 */
namespace Varnok.Tests;

public sealed class PupilTests : LifeFixture
{
    [Fact]
    public void A_pupil_has_a_name_and_can_be_taught_once_a_year()
    {
        Player.m_uAge = 54;
        VK_Game.GI().RunVK_R_D("蹲了三天的孩子·考他一句", Player, Player, World, null);
        VK_Game.GI().RunVK_R_D("冒名的丹·去摊子上看看", Player, Player, World, null); // one is enough
        // Assert.Single fails on two matches as well as on none, so a second pupil brought by the
        // second row would show here.
        var known = Assert.Single(Player.m_oRelation_D.dic.Values, one => VK_Relation.GI().NickOf(one) == "徒弟");
        var pupil = World.m_dicPD[known.n];
        Settle();
        Assert.Contains(World.m_oListAddText, line => line.Contains(known.n));
        Assert.Equal("师父", VK_Relation.GI().NickOf(pupil.m_oRelation_D.dic[Player.getName()]));

        // The numbers are copied out because pupil and Player are changed in place by the lesson.
        var before = (pupil.XiuZhenExp, Mine: Player.XiuZhenExp);
        Screen.GuanXi();
        Screen.GuanXi_C(known.n);
        Tap("指点");
        ConfirmWin.GI()?.OK();
        Assert.True(pupil.XiuZhenExp > before.XiuZhenExp);
        Assert.Equal(before.Mine, Player.XiuZhenExp);
        Settle();
        // The button has to stay on the card, as Single throws without it, but the lesson of this
        // year is used up.
        Assert.True(Card!.Buttons.Single(button => button.Text == "指点").IsOutOfReach);
    }

    [Fact]
    public void Of_a_pupil_who_was_sent_away_nothing_more_is_told_and_another_may_come()
    {
        World.m_dicEvent["[壮年]"] = new("[壮年]", "默认", false);
        VK_Game.GI().RunVK_R_D("蹲了三天的孩子·考他一句", Player, Player, World, null);
        Assert.NotNull(Storyteller());
        Assert.DoesNotContain("敲门", MeetTheForger());

        var pupil = Pupil();
        VK_Game.GI().RunVK_R_D("断交", Player, World.m_dicPD[pupil], World, null);
        Assert.Null(Storyteller());
        Assert.Contains("敲门", MeetTheForger());
        // pupil still holds the name read before the dismissal, and Single inside Pupil() fails if
        // the old entry went on counting beside the new one.
        Assert.NotEqual(pupil, Pupil());

        // Null means that nobody can start this row now; the question is put afresh at each call,
        // before and after the dismissal.
        M_PData? Storyteller() => VK_Game.GI().InitiatorOf(VK_Relation_Action.GI().Find("先抢出来的茶杯")!, Player, World);
        string MeetTheForger() => VK_Game.GI().RunVK_R_D("冒名的丹·去摊子上看看", Player, Player, World, null)!.tag;
        string Pupil() => Player.m_oRelation_D.dic.Values.Single(one => one.relation == VK_Game.Teaching).n;
    }

    [Fact]
    public void A_pupil_has_the_face_that_nobody_wears_at_any_age()
    {
        var faces = VK_TouXiang.GI().WithHair(isFeMale: false).ToList();
        World.m_dicPD.Clear();
        // All faces but the last are worn at 20, while the pupil is expected with the last one at
        // 9, so faces have to be compared by name and not by the picture of one age.
        foreach (var face in faces.SkipLast(1))
            World.m_dicPD[face.name] = new() { Name = face.name, m_sTouXiang = VK_TouXiang.At(isFeMale: false, 20, face.name) };
        VK_Game.GI().TakePupil(Player, World);
        Assert.Equal(VK_TouXiang.At(isFeMale: false, 9, faces[^1].name), World.m_dicPD.Values.Last().m_sTouXiang);
    }

    [Fact]
    public void Whoever_has_only_a_surname_finds_a_pupil_too()
    {
        (Player.SurName, Player.Name) = (Player.getName(), ""); // as somebody may have written it into his save
        // Both right-hand values were computed before either was assigned, so SurName now holds
        // the whole former name and Name is empty.
        VK_Game.GI().TakePupil(Player, World);
        Assert.Contains(Player.m_oRelation_D.dic.Values, one => one.relation == VK_Game.Teaching);
    }

    [Theory, InlineData(14, "叫得还生"), InlineData(60, "自己也有人叫了")]
    public void A_life_that_ends_soon_after_he_came_leaves_a_pupil_without_pupils(int age, string told)
    {
        VK_Game.GI().TakePupil(Player, World);
        World.m_dicPD.Values.Last().m_uAge = age;
        Assert.Contains(LifeSum.Of(World), line => line.Contains(told, StringComparison.Ordinal));
    }

    [Fact]
    public void Nobody_courts_his_pupil_however_old_he_gets()
    {
        VK_Game.GI().TakePupil(Player, World);
        var pupil = World.m_dicPD[Player.m_oRelation_D.dic.Values.Single(one => one.relation == VK_Game.Teaching).n];
        (Player.m_uAge, pupil.m_uAge) = (50, 48);
        // At 50 and 48 neither youth nor a wide gap in age explains the refusal, and it has to
        // hold whoever asks.
        Assert.False(Romance.MayCourt(Player, pupil));
        Assert.False(Romance.MayCourt(pupil, Player));
    }

    [Fact]
    public void Nobody_courts_the_master_who_has_known_him_since_he_was_a_child()
    {
        var master = World.m_dicPD[Player.m_oRelation_D.dic.Values.Single(one => one.relation == "师徒").n];
        (Player.m_uAge, master.m_uAge) = (40, 42);
        Assert.False(Romance.MayCourt(Player, master));
        Assert.False(Romance.MayCourt(master, Player));
    }
}
