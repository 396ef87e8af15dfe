namespace Engine;

/// <summary>The colours that letters, panels and shades have everywhere in the game.</summary>
public static class Paint
{
    public static readonly Colour
        /// <summary>Sentences on paper.</summary>
        Ink = "#4a2fa8",
        /// <summary>Headings and labels on paper.</summary>
        Heading = "#6a45c8",
        /// <summary>Behind white letters, by what they stand on.</summary>
        Violet = "#34207c", Leaf = "#12552a", Wine = "#6e0a2a", Navy = "#0c3a80", Gold = "#7a3206", Plum = "#34085f",
        /// <summary>What is missing or warns.</summary>
        Red = "#e0284e",
        /// <summary>Over the scene behind a popup.</summary>
        Dark = "#1e16408c",
        /// <summary>Over the scene behind a reward.</summary>
        Feast = "#3a2288dc";
}

/// <summary>What a button is for: green goes on, blue leads elsewhere, red leaves or gives up.</summary>
public enum Look { Green, Blue, Red }
