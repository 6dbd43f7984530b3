/*
 * Shows one map with a figure to walk it and a list to choose another. OnCreated ties the camera
 * to the figure, Load replaces the map and puts the figure in its middle, and OnFrame handles the
 * keys. Choosing a row calls Load, which also closes the list.
 */
namespace Orvane;

/// <summary>A map by itself, with a figure to walk it.</summary>
public sealed class Scene_MapEditor : Component
{
    /// <summary>
    /// Each map loaded here gets this ID, whatever its file.
    /// </summary>
    const int StandAloneID = 1;

    readonly Terrain2D terrain = null!;
    readonly CameraManager cameras = null!;
    readonly EditorUnit myPlayerUnit = null!;
    readonly Label txtStatus = null!;
    readonly SceneObject chooser = null!;
    readonly UITableView files = null!;

    /// <summary>A file that is missing or damaged is named, and the present map stays.</summary>
    /// <param name="name">Only the name of the file counts: it is looked up among the game's maps.</param>
    public void Load(string name)
    {
        string file = Path.GetFileName(name);
        chooser.SetActive(false);
        try
        {
            // Tested before the cache is cleared and the terrain touched; the exception is caught
            // below and becomes the status text.
            if (Assets.Load<byte[]>($"Maps/{Path.GetFileNameWithoutExtension(file)}.bytes") == null)
                throw new DataException("MapEditor_Missing".L());
            ResourceSprite.ClearCache();
            terrain.Load(new ResourceMap(StandAloneID, file));
            myPlayerUnit.Object.Position2D = new Vector2(terrain.width * 0.5f, terrain.height / 2) * MapFile.TileSize;
            txtStatus.Text = $"{file}: {terrain.width} × {terrain.height}";
        }
        catch (DataException fault)
        {
            txtStatus.Text = $"{file}: {fault.Message}";
        }
    }

    protected override void OnCreated()
    {
        terrain.followCamera = cameras.followCamera;
        cameras.followCamera.target = myPlayerUnit.Object;
    }

    protected override void OnFrame()
    {
        // Space is taken only while the list is closed, so that an open list does not lose the
        // press.
        if (Input.Current.TakePress(Key.Escape))
            chooser.SetActive(false);
        else if (!chooser.ActiveSelf && Input.Current.TakePress(Key.Space))
            ChooseMap();
        // Set after the keys are handled, so it already reflects a list opened or closed in this
        // frame.
        myPlayerUnit.IsResting = chooser.ActiveSelf;
    }

    void ChooseMap()
    {
        chooser.SetActive(true);
        // Maps that share a file get one row. The order is by character, so 1010 comes before 201.
        files.Show(
            ResourceManager.Get().allMaps.Where(map => map.fileName != null).DistinctBy(map => map.fileName)
                .OrderBy(map => map.fileName, StringComparer.Ordinal).ToList(),
            (map, cell) => cell.Get<Label>("txtName")!.Text = $"{map.fileName}  {map.name}",
            map => Load(map.fileName!));
    }
}
