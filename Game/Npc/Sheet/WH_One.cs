namespace Varnok;

/// <summary>One element (五行 WuHang) on the character sheet.</summary>
/// <param name="Name">Its name.</param>
/// <param name="Colour">RRGGBB.</param>
/// <param name="Grade">How far it has come.</param>
/// <param name="Bonus">What it gives to arts of this element.</param>
/// <param name="Needed">Experience up to the next level.</param>
/// <param name="Aptitude">The person's gift for it.</param>
public sealed record WH_One(string Name, string Colour, string Grade, string Bonus, int Needed, string Aptitude);
