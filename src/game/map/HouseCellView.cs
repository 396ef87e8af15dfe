/*
 * Fills a house cell of the map and answers taps on it. SetupProgression keeps the config and
 * passes it to ConfigureHouseProgress, which writes name, faces, picture and episode number into
 * the parts this cell has. HouseCellViewActive extends that step with the progress of the
 * decoration and a lit picture. A tap scrolls the cell into place, and where there is a lock
 * message it also explains the lock. Going in is left to HouseAccessButton.
 */
using Lunvik.House;
using Lunvik.House.Outdoors;
using Lunvik.HUD;

namespace Lunvik.Map;

/// <summary>A house on the map, with its piece of land. What a state doesn't show isn't there.</summary>
public class HouseCellView : Component
{
    const float SnapSeconds = .5f;

    /// <summary>
    /// Holds only the wish for an arrow. Whether it shows depends on Config too, and
    /// SetupProgression doesn't refresh it, so Config has to be there before OnStarted or the next
    /// SetOnboardingArrowEnabled.
    /// </summary>
    bool onboardingArrowEnabled;

    public HouseConfig? Config { get; private set; }
    public LocalisedText? houseNameLocalize { get; init; }
    public Text? episodeText { get; init; }
    public SceneObject? episodeHeader { get; init; }
    public Image? clientAvatar { get; init; }
    public Image? clientFace { get; init; }
    public required Portrait houseImage { get; init; }
    public SceneObject? onboardingArrowRight { get; init; }
    public HouseAccessButton? houseAccessButton { get; init; }

    /// <summary>Says why a locked house can't be entered.</summary>
    public StretchText? lockMessage { get; init; }

    public ScrollCell scrollCell => Get<ScrollCell>()!;
    Button cellButton => Get<Button>()!;

    protected override void OnStarted()
    {
        cellButton.Clicked += () => scrollCell.SnapPosition(smooth: true, SnapSeconds);
        // Comes on top of the snapping, so one tap on a locked house does both.
        if (lockMessage is not null) cellButton.Clicked += ExplainLock;
        UpdateOnboardingArrow();
        episodeHeader?.Active = GameServices.GetService<IFeatureToggleDispatcher>()!.Get("enableSeasonMap");
        scrollCell.OnCellEnterFlatArea += PlaySwipeSound;
    }

    protected override void OnDestroyed() => scrollCell.OnCellEnterFlatArea -= PlaySwipeSound;

    void ExplainLock()
    {
        var unfinished = GameServices.GetService<IHouseCatalog>()!.GetHouse(GameStatus.Instance.ProgressionSystem.houseSystem.GetLastUnlockedHouse())!;
        ZKApp.Audio.PlaySound("sfx_interface_generic_locked");
        // The next house would lie over the note.
        lockMessage!.Object.SetParent(Object.Parent, keepWorldPose: true);
        // The title is a term, so it is translated before it goes into the message.
        lockMessage.textLocalize["0"] = Localisation.Text(unfinished.HouseTitle);
        lockMessage.ShowMessage("map_locked");
    }

    static void PlaySwipeSound() => ZKApp.Audio.PlaySound("sfx_customization_catalogue_swipe");

    /// <summary>
    /// Without a config nothing is written, not even the episode number, which SetEpisodeNumber can
    /// set on its own.
    /// </summary>
    public void SetupProgression(HouseConfig? config, int episodeNumber)
    {
        Config = config;
        if (config is not null) ConfigureHouseProgress(config, episodeNumber);
    }

    public virtual void ConfigureHouseProgress(HouseConfig config, int episodeNumber)
    {
        houseNameLocalize?.Term = config.HouseTitle;
        // The button asserts in its OnStarted that it has a house id, so this has to come before
        // it starts.
        houseAccessButton?.Init(config.Id);
        clientAvatar?.Sprite = config.CustomerIcon;
        clientFace?.Sprite = config.CustomerFace;
        houseImage.Of = Land(config);
        SetEpisodeNumber(episodeNumber);
    }

    protected virtual Template? Land(HouseConfig config) => Valley.Around(config.IsLocked() ? config.LockedImage : config.HouseImage);

    public void SetEpisodeNumber(int number) => episodeText?.Value = number.ToString();

    public void SetOnboardingArrowEnabled(bool enable)
    {
        onboardingArrowEnabled = enable;
        UpdateOnboardingArrow();
    }

    /// <summary>
    /// A missing Config compares as null == false, which is false, so the arrow stays hidden.
    /// </summary>
    void UpdateOnboardingArrow() => onboardingArrowRight?.Active = onboardingArrowEnabled && Config?.IsLocked() == false;

    public void SetAccessEnabled(bool value) => houseAccessButton?.SetEnabled(value);
    /// <summary>
    /// Stops only the tap on the cell, with its snapping and lock note. The button that leads
    /// inside is switched by SetAccessEnabled.
    /// </summary>
    public void LockTouch() => cellButton.Interactable = false;
    public void UnlockTouch() => cellButton.Interactable = true;
}

/// <summary>The house that is being decorated.</summary>
public sealed class HouseCellViewActive : HouseCellView
{
    public required ProgressBarView progressBarView { get; init; }
    public required Text houseProgressText { get; init; }

    public override void ConfigureHouseProgress(HouseConfig config, int episodeNumber)
    {
        // The percentage comes as a fraction: .456 fills the bar to .456 and reads "46%". The
        // house must already have a progression, as the result is used without a check.
        float part = GameStatus.Instance.ProgressionSystem.GameProgression.GetHouseProgression(config.Id)!.GetHousePercentage();
        progressBarView.SetValue(part, false);
        houseProgressText.Value = $"{part * 100:F0}%";
        base.ConfigureHouseProgress(config, episodeNumber);
    }

    protected override Template? Land(HouseConfig config) => Valley.Around(config.HouseImage, isLit: true);
}
