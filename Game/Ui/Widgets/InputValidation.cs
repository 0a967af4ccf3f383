namespace Varnok;

/// <summary>What may be written into an <see cref="Input"/>. Tables store the numbers.</summary>
public enum InputValidation { None, Integer, Float, Alphanumeric, Username, Name, Filename }

public static class InputRules
{
    const string NotInFileNames = "\\/:*?\"<>|";

    /// <summary>What is left of a text when everything that may not stand there is taken out.</summary>
    public static string Clean(this InputValidation allowed, string text) =>
        string.Concat(text.Where((letter, i) => allowed switch
        {
            InputValidation.Integer => char.IsAsciiDigit(letter) || letter == '-' && i == 0,
            InputValidation.Float => char.IsAsciiDigit(letter) || letter == '-' && i == 0 || letter == '.' && text.IndexOf('.') == i,
            InputValidation.Alphanumeric => char.IsLetterOrDigit(letter),
            InputValidation.Username => char.IsAsciiLetterLower(letter) || char.IsAsciiDigit(letter),
            InputValidation.Name => char.IsLetter(letter) || letter is ' ' or '\'',
            InputValidation.Filename => !char.IsControl(letter) && !NotInFileNames.Contains(letter),
            _ => true,
        }));
}
