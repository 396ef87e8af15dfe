using Lunvik.House;
using Lunvik.Levels;
using Lunvik.Persistence;
using Tools.Editor;

namespace Lunvik.QA;

/// <summary>What testers do in a house: begin anew, open it again, listen to a dialogue, change the language.</summary>
public sealed class HouseSceneQATools : Component
{
    public required Button EraseDataButton { get; init; }
    public required Button StageEditorButton { get; init; }
    public required DropDown LanguageDropDown { get; init; }

    protected override void OnStarted()
    {
        EraseDataButton.Clicked += EraseDataButtonClick;
        StageEditorButton.Clicked += OpenStageEditor;
        ConfigureLanguageDropDown();
    }

    public static void EraseDataButtonClick() => NewBeginning.WithoutFiles();

    /// <summary>Opens the editor on a new stage. Levels that are played from there go by the rules of the player's next one.</summary>
    public static void OpenStageEditor()
    {
        var level = new NextLevel(GameStatus.Instance).Prepare();
        Preferences.Set(StageSerializerManager.CurrentStage, StageSerializerManager.NEW_STAGE_PRISTINE_NAME);
        ZKMachina.Instance.ForceStageDebugOnly(ZKMachinaStates.STAGE_EDITOR, new StageEditorParams { Context = level.Match3Context, Stage = level.StageConfig });
    }

    /// <summary>The camera stays where it was.</summary>
    public static void ReloadScene()
    {
        PivotCamera.SavePivotCameraState();
        SceneAnew.Open(ZKMachinaStates.HOUSE, new HouseSceneParams());
    }

    public static void LoadDialog()
    {
        // It would lie under the panel.
        Scenes.Find<QAPanelsTool>()?.HideQAToolsContainer();
        ZKMachina.Instance.ScheduleTrigger(ZKMachinaStates.HOUSE, ZKMachinaTriggers.Dialog, new FlowvineDialogParams { AssetBundleName = "dialogues", DialogSceneName = "Placeholder" });
    }

    void ConfigureLanguageDropDown()
    {
        string[] languages = [.. Localisation.Languages.Select(static l => l.Name)];
        LanguageDropDown.Options = languages;
        LanguageDropDown.Value = Array.IndexOf(languages, Localisation.Language.Name);
        LanguageDropDown.Changed += ChangeLanguage;
    }

    void ChangeLanguage(int index) => GameStatus.Instance.SettingsPreferencesSystem.SetLanguagePreferences(LanguageDropDown.Options[index]);

    [Template("QATools/House/House")]
    static SceneObject Build()
    {
        var (edit, reload, talk, erase, language) = (QALook.Key("Stage editor", 300), QALook.Key("Open again", 300), QALook.Key("Listen", 300), QALook.Key("Erase", 300, Plain.Red), Plain.DropDown(420, 72));
        reload.Get<Button>()!.Clicked += ReloadScene;
        talk.Get<Button>()!.Clicked += LoadDialog;
        return QALook.Tool(
            QALook.Line("Levels", edit),
            QALook.Line("Language", language),
            QALook.Line("This house", reload),
            QALook.Line("A short dialogue", talk),
            QALook.Line("All progress and money", erase)).With(_ => new HouseSceneQATools { EraseDataButton = erase.Get<Button>()!, StageEditorButton = edit.Get<Button>()!, LanguageDropDown = language.Get<DropDown>()! });
    }
}
