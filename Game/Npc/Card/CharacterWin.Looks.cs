namespace Varnok;

// Who stands on the card, and where it takes the player.
public sealed partial class CharacterWin
{
    /// <summary>Whom it is about; null for places and plain questions.</summary>
    public PersonSketch? Person => Session.Current.Screen.Sketch(getCharacterName(), m_oPostData);

    /// <summary>The place of its name, or the one that somebody brings with him.</summary>
    public override PlaceLook? Place => Looks.GI().Place(getCharacterName()) ?? Looks.GI().Place(Person?.Name);

    /// <summary>What stands there, by name: on a plot it is what grows.</summary>
    public string Thing => (m_oPostData as WS_ZZ_TuRangRC)?.Sight() ?? getCharacterName();

    /// <summary>
    /// The portrait on it: the person's, the keeper's of the place, or of whoever the text tells; empty without any.
    /// </summary>
    public string Face
    {
        get
        {
            if (m_oSP.IsShown) return m_oSP.Picture;
            if (Person is { Portrait.Length: > 0 } person) return person.Portrait;
            if (Looks.GI().Place(getCharacterName()) is { face.Length: > 0 } place) return place.face;
            var life = ManageSave.GI().getSaveData();
            int age = life.m_oPlayer?.m_uAge ?? 30;
            if (Looks.GI().FaceOf(getCharacterName(), age, YearsSince) is { Length: > 0 } known) return VK_TouXiang.GI().OthersThanMine(known);
            return Session.Current.Computer.Pictures("人").Contains(getCharacterName())
                ? getCharacterName()
                : VK_TouXiang.GI().OthersThanMine(Looks.GI().FaceIn(m_oLabel.Text, age, YearsSince));

            int? YearsSince(string met) => life.m_dicEvent.GetValueOrDefault(met) is { } recorded ? life.m_uYear - recorded.year : null;
        }
    }
}
