/*
 * Joins a button to its own name field, read only at the tap; Register itself turns back an empty
 * name.
 */
namespace Varnok;

/// <summary>Takes the name that stands beside it.</summary>
public sealed class LoginClick : BtnC
{
    public LoginClick()
    {
        Text = "就叫这个";
        cb = () => Login4UserName.GI().Register(m_oInput.Text);
    }

    public Input m_oInput { get; } = new() { Hint = $"一到{Numerals.Of(Login4UserName.LongestNick)}个字", MaxLength = Login4UserName.LongestNick };
}
