using Framework.Tests.Services;
using ZKQuorl;

namespace Framework.Tests;

/// <summary>A program that writes without a pause and says what is saved, until it is killed.</summary>
static class Victim
{
    public sealed class Shelf : ZKDatabase
    {
        public override string? DBPath { get; set; }
        public override string DatabaseName { get; set; } = "Shelf";
        public override void CreateDB() => CreateTable<Jar>();
        public override void CreateDB(string databaseName, string path) => throw new NotImplementedException();
    }

    public sealed class Jar
    {
        [PrimaryKey] public int Place { get; set; }
        public int Turn { get; set; }
    }

    public const int Files = 3;

    static void Main(string[] arguments)
    {
        _ = new World { Data = arguments[1] };
        Engine.Log.Written += _ => { };
        Action<int> work = arguments[0] switch { "save" => Saving(), "buy" => Buying(arguments[1]), _ => Restore };
        for (int turn = 1; ; turn++)
        {
            work(turn);
            Console.WriteLine(turn);
        }
    }

    static Action<int> Saving()
    {
        var shelf = new SceneObject("shelf").Live().Add<Shelf>();
        return turn =>
        {
            ZKPlayerPrefs.Set("turn", turn);
            shelf.InsertData(Enumerable.Range(0, 50).Select(place => new Jar { Place = place, Turn = turn }).ToList());
            Slots().Save();
        };
    }

    /// <summary>Each turn, gems are paid for at the store, and all of them go into hammers.</summary>
    static Action<int> Buying(string folder)
    {
        var player = new Shoppers(folder);
        return turn =>
        {
            player.Store.Pay(new($"payment {turn}", "gems.1", IsRestored: false));
            while (player["HC"] >= 40) player.Buy("hammers");
        };
    }

    static void Restore(int turn) => Archive([.. Enumerable.Range(0, Files).Select(PathOf)]).RestoreSave(new()
    {
        FilesInSave = Enumerable.Range(0, Files).ToDictionary(file => PathOf(file), _ => Enumerable.Repeat((byte)turn, 50_000).ToArray()),
    });

    public static string PathOf(int file) => Path.Combine(World.Current.Data, $"file {file}");

    public static ZKLocalSave Slots() => new(Archive(Path.Combine(World.Current.Data, "Shelf.db")), new SaveFileEncoder(), ZKApp.LOCAL_SAVE_FILE_PATH);

    static ZKSaveArchive Archive(params string[] files)
    {
        var game = new Game(files);
        return ZKSaveArchiveFactory.Create(game, game, [LibraryDatabase.FilePath]);
    }
}
