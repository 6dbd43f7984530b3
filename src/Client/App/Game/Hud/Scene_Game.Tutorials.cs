namespace Orvane;

// What tutorials ask of the scene.
public sealed partial class Scene_Game
{
    // Not built yet: tutorials. One that runs takes the back key: it is skipped, or says "Cannot_Skip_Tutorial".
    bool SkipTutorialOnBack() => false;
}
