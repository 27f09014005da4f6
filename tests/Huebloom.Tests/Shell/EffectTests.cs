/*
 * Spawns effects from ParticleSpawner's pool into a running game and follows them from being seen
 * to going back, being hidden and being used again. Spawn takes an effect from the pool and hangs
 * it on a stage, a bare node at the top of the world. An effect goes through two steps, first back
 * under PartiplePoolRoot while still shown, then hidden and free for the next Spawn, and the Play
 * times are chosen around these steps.
 */
using Huebloom.Engine;

namespace Huebloom.Tests.Shell;

public sealed class EffectTests : IDisposable
{
    private readonly TestGame games = new();

    public EffectTests() => games.Player.Play(0.1);

    public void Dispose() => games.Dispose();

    private static Node Spawn(string name, Node parent)
    {
        var effect = ParticleSpawner.ParticlePool.Spawn(name);
        effect.SetParent(parent);
        return effect;
    }

    private static Node Stage()
    {
        var stage = new Node("stage");
        // A null parent does not take the node out of the world: what hangs on it is shown and its
        // time runs.
        stage.SetParent(null);
        return stage;
    }

    [Fact]
    public void Every_effect_that_games_ask_for_can_be_seen()
    {
        var stage = Stage();
        var unseen = new List<string>();
        foreach (string name in AskedFor.Effects)
        {
            var effect = Spawn(name, stage);
            Assert.Equal(name, effect.Name);
            // A visible Image is enough, but an emitter must have particles out. The balloon gets
            // 6 seconds because it shows itself only after more than 3.
            bool seen = games.Player.PlayUntil(() => effect.AllBelow<Graphic>(hiddenToo: false).Any(graphic => graphic is Image or ParticleEmitter { Count: > 0 }), name == "balloon" ? 6 : 1);
            // Names are gathered so that a failure lists all the unseen effects at once.
            if (!seen) unseen.Add(name);
            effect.Destroy();
        }
        Assert.Empty(unseen);
        Assert.DoesNotContain(games.Player.World.Journal.Troubles, trouble => trouble.Text.Contains("particles/") || trouble.Text.Contains("Effects"));
    }

    [Fact]
    public void Effects_go_back_to_the_pool_and_are_used_again()
    {
        var stage = Stage();
        var first = Spawn("sticker_effect", stage);
        games.Player.Play(0.5);
        var second = Spawn("sticker_effect", stage);
        Assert.NotSame(first, second);
        games.Player.Play(0.6);
        // The first is 1.1 seconds old and has gone back; the second, at 0.6, is still on the
        // stage.
        Assert.Equal((ParticleSpawner.PartiplePoolRoot, stage), (first.Parent, second.Parent));
        Assert.True(first.Shown);
        games.Player.Play(1);
        // Now they are 2.1 and 1.6 seconds old, and only the older is hidden.
        Assert.Equal((false, true), (first.Shown, second.Shown));
        Assert.Same(first, ParticleSpawner.ParticlePool.Spawn("sticker_effect"));
        second.Destroy();
        games.Player.Play(3);
        // The destroyed second must not be handed out, though it came from the same pool.
        Assert.Same(first, ParticleSpawner.ParticlePool.Spawn("sticker_effect"));
        // The first is in use again and the second is gone, so the pool has to make a new one.
        Assert.True(ParticleSpawner.ParticlePool.Spawn("sticker_effect").Alive());
        Assert.False(ParticleSpawner.ParticlePool.Spawn("no such effect").Alive());
    }

    [Fact]
    public void Shown_again_an_effect_begins_its_time_anew()
    {
        var effect = Spawn("sticker_effect", Stage());
        games.Player.Play(1.5);
        effect.Active = false;
        effect.Active = true;
        games.Player.Play(1.4);
        // 2.9 seconds after the spawn it would be long hidden, but only 1.4 have passed since it
        // was shown again.
        Assert.True(effect.Shown);
        games.Player.Play(0.7);
        Assert.False(effect.Shown);
    }

    [Fact]
    public void An_effect_that_does_not_go_back_is_destroyed()
    {
        var node = new Node("once");
        node.Add(new DestroyObject { Delay = 0.5f, despawn = false });
        node.SetParent(null);
        var hidden = new Node("hidden");
        hidden.Add(new DeactivateParticle());
        hidden.SetParent(null);
        games.Player.Play(0.9);
        // The Delay is 0.5, yet the node has to live on past 0.9 and be gone by 1.1.
        Assert.True(node.Alive() && hidden.Shown);
        games.Player.Play(0.2);
        Assert.False(node.Alive() || hidden.Shown);
        Assert.True(hidden.Alive());
    }

    [Fact]
    public void The_balloon_show_of_a_present_can_be_played_again()
    {
        for (int show = 0; show < 2; show++)
        {
            var stage = Stage();
            var few = Spawn("balloon", stage);
            var many = Spawn("balloon-test", stage);
            var emitters = many.AllBelow<ParticleEmitter>().ToArray();
            games.Player.Play(2.9);
            Assert.All(emitters, emitter => Assert.True(emitter is { Emitting: true, Count: > 0 }));
            games.Player.Play(0.2);
            Assert.All(emitters, emitter => Assert.False(emitter.Emitting));
            Assert.False(few.Child("balloon")!.Shown);
            games.Player.Play(1);
            Assert.True(few.Child("balloon")!.Shown);
            games.Player.Play(5);
            Assert.Equal((false, ParticleSpawner.PartiplePoolRoot), (many.Shown, many.Parent));
            // By now the many balloons have left the stage for the pool, so destroying it does not
            // take them along and the second show can use them again.
            stage.Destroy();
        }
    }
}
