namespace Varnok;

/// <summary>What may be written into an <see cref="Input"/>. Tables store the numbers.</summary>
public enum InputValidation { None, Integer, Float, Alphanumeric, Username, Name, Filename }
