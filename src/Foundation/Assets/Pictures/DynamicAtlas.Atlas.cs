using System.Collections;

namespace Orvane;

public sealed partial class DynamicAtlas
{
    /// <summary>
    /// Square pages of equal slots, which run column by column from the lower left.
    /// An icon keeps its slot while its sprite lives.
    /// </summary>
    public sealed class Atlas
    {
        const float PixelsPerUnit = 100;

        readonly string _name;
        readonly int _size, _iconWidth, _iconHeight, _maxTaskInFrame;
        readonly List<Texture> _atlases = [];
        readonly Queue<int> _freeRectIndex = [];
        readonly Dictionary<string, (int Slot, WeakReference<Sprite> Sprite)> placed = [];
        readonly HashSet<Sprite> _strongReferences = [];
        readonly Queue<(string FileName, OnGetSprite OnGet)> _taskQueues = [];

        /// <summary>Who waits for each file that is being loaded.</summary>
        readonly Dictionary<string, List<OnGetSprite>> _onLoads = [];

        bool _referenceCleared;

        internal Atlas(string name, int size, int iconWidth, int iconHeight, int maxTaskInFrame)
        {
            _name = name;
            _size = size;
            _iconWidth = Math.Clamp(iconWidth, 1, size);
            _iconHeight = Math.Clamp(iconHeight, 1, size);
            _maxTaskInFrame = maxTaskInFrame;
        }

        int _countY => _size / _iconHeight;

        int _countAll => _size / _iconWidth * _countY;

        /// <summary>A placed icon is handed over at once. One that cannot be placed is logged, and not answered.</summary>
        public void AddTask(string? fileName, OnGetSprite? onSet)
        {
            if (string.IsNullOrEmpty(fileName) || onSet == null)
                return;
            if (SpriteOf(fileName) is { } sprite)
                onSet(sprite);
            else
                _taskQueues.Enqueue((fileName, onSet));
        }

        /// <summary>Until the next placement, sprites that nobody else holds may be collected, which frees their slots.</summary>
        public void ClearReferences()
        {
            _strongReferences.Clear();
            _referenceCleared = true;
        }

        internal void StartTasks()
        {
            for (int i = 0; i < _maxTaskInFrame && _taskQueues.TryDequeue(out var task); i++)
            {
                if (_onLoads.TryAdd(task.FileName, [task.OnGet]))
                    Stage.Current.Routines.Start(Load(task.FileName));
                else
                    _onLoads[task.FileName].Add(task.OnGet);
            }
        }

        internal void Destroy()
        {
            _atlases.ForEach(page => page.Destroy());
            _atlases.Clear();
            _taskQueues.Clear();
            _onLoads.Clear();
            placed.Clear();
            _freeRectIndex.Clear();
        }

        Sprite? SpriteOf(string fileName) =>
            placed.TryGetValue(fileName, out var entry) && entry.Sprite.TryGetTarget(out var sprite) ? sprite : null;

        IEnumerator Load(string fileName)
        {
            Texture? icon = null;
            yield return Utility.LoadResourceCoroutine<Texture>(fileName, loaded => icon = loaded);

            // Receivers may make or destroy atlases, so none is told while those are being walked.
            yield return Wait.EndOfFrame;
            if (_onLoads.Remove(fileName, out var waiting) && (SpriteOf(fileName) ?? Place(fileName, icon)) is { } sprite)
                waiting.ForEach(onGet => Guarded.Run(() => onGet(sprite), "The receiver of an icon failed"));
        }

        // The slot is chosen only now, so that an icon that fails does not use one up.
        Sprite? Place(string fileName, Texture? icon)
        {
            if (icon == null || icon.Width > _iconWidth || icon.Height > _iconHeight)
            {
                Log.Error($"DynamicAtlas : {(icon == null ? "Not Found" : "Exceeded Size")} Source Texture({fileName})");
                return null;
            }

            if (_referenceCleared)
                FreeDeadSlots();
            if (_freeRectIndex.Count == 0)
                AddPage();
            int slot = _freeRectIndex.Dequeue();
            int x = slot % _countAll / _countY * _iconWidth, y = slot % _countAll % _countY * _iconHeight;
            var page = _atlases[slot / _countAll];
            page.Paste(new Texture(_iconWidth, _iconHeight), x, y);
            page.Paste(icon, x, y);

            var sprite = new Sprite(page, new Rect(x, y, _iconWidth, _iconHeight), new Vector2(0.5f), PixelsPerUnit);
            placed[fileName] = (slot, new(sprite));
            _strongReferences.Add(sprite);
            return sprite;
        }

        /// <summary>The sprites that are still alive are held again.</summary>
        void FreeDeadSlots()
        {
            _referenceCleared = false;
            foreach (var (fileName, entry) in placed)
            {
                if (entry.Sprite.TryGetTarget(out var sprite))
                    _strongReferences.Add(sprite);
                else if (placed.Remove(fileName))
                    _freeRectIndex.Enqueue(entry.Slot);
            }
        }

        void AddPage()
        {
            for (int i = 0; i < _countAll; i++)
                _freeRectIndex.Enqueue(_atlases.Count * _countAll + i);
            _atlases.Add(new Texture(_size, _size) { Name = $"DAtlas_{_name}_{_atlases.Count}" });
        }
    }
}
