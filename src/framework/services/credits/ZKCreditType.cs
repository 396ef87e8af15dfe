namespace ZKQuorl.Services;

/// <summary>The credits of the game. Each is stored by its name here.</summary>
public enum ZKCreditType
{
    HC, SC, in_remove_equal, in_remove_single, in_remove_cross,
    pre_row_column, pre_double_area_2, pre_area_2_remove_equal, Lives, infinity_lives, inspiration,
}
