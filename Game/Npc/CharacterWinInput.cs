namespace Varnok;

/// <summary>The line a player may write on a card.</summary>
public sealed class CharacterWinInput : Input
{
    public void SetValidation(InputValidation v) => Validation = v;

    public void SetDefaultS(string s) => Hint = s;

    public void SetValue(string s) => Text = s;

    public void SetLen(int l) => MaxLength = l;
}
