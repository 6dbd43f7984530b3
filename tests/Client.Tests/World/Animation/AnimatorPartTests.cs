/*
 * Checks two helpers that work beside an Animator: one lets a clip's event end the effect it
 * belongs to, the other carries parameters over a time in which the object is hidden.
 */
namespace Orvane.Tests;

public class AnimatorPartTests : StageTest
{
    [Fact]
    public void AClipCanEndItsOwnEffect()
    {
        var effect = TemplatePool.Shared.Take(Template.Of("<AniTrigger with='Animator' />"));
        effect.Get<AniTrigger>()!.root = effect;
        // The event calls the method by its name half a second in, so the effect is still there at
        // 0.4 s and gone at 0.6 s.
        var clip = new AnimationClip("burst", 1).Event(0.5f, nameof(AniTrigger.Destroy));
        effect.Get<Animator>()!.Controller = new AnimatorController().With(new AnimatorState("burst", clip));

        Stage.Play(0.4);
        Assert.True(effect.ActiveInTree);
        Stage.Play(0.2);

        // Inactive but not destroyed: the object came from a pool and has to stay usable.
        Assert.Equal((false, false), (effect.ActiveInTree, effect.IsDestroyed));
    }

    [Fact]
    public void KeptParametersComeBackWhenTheObjectIsShownAgain()
    {
        var animator = new SceneObject().Add<Animator>();
        animator.Controller = new AnimatorController().With(AnimatorParameterKind.Int, "Grade", "Step");
        animator.Set("Grade", 3);
        var keeper = animator.Object.Add<PreserveAnimatorOnDisable>();
        keeper.SetInteger("Step", 1);
        keeper.SetInteger("Step", 2);

        animator.SetActive(false);
        // Rebinding while hidden makes sure that the values outlast it. Of the two Step values,
        // the later counts.
        animator.Rebind();
        animator.SetActive(true);

        Assert.Equal((3, 2), (animator.GetInt("Grade"), animator.GetInt("Step")));
    }
}
