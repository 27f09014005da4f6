using Huebloom.Engine;

namespace Huebloom.Tests.Engine;

/// <summary>Objects that show, hide, move and destroy each other from within their own handlers.</summary>
public class WildLifeTests
{
    private sealed class Zoo(int seed)
    {
        public readonly Random Random = new(seed);
        public readonly List<Wild> All = [];
        public int Depth;

        public Wild Any => All[Random.Next(All.Count)];

        public void Grow(Node? parent)
        {
            var node = new Node($"{All.Count}") { Active = Random.Next(3) > 0 };
            for (int i = 0; i < 2; i++) All.Add((Wild)node.Add(new Wild(this)));
            node.SetParent(parent);
        }
    }

    private sealed class Wild(Zoo zoo) : Component, IEachFrame, IAnimated
    {
        public string Life = "";

        protected override void OnCreate() => Live('c');
        protected override void OnEnable() => Live('e');
        protected override void OnStart() => Live('s');
        protected override void OnDisable() => Live('d');
        protected override void OnDestroy() => Live('x');
        public void EachFrame() => Live('f');
        public void Animate(double seconds) => Live('f');

        private void Live(char moment)
        {
            Life += moment;
            if (zoo.Depth > 3 || zoo.Random.Next(3) > 0) return;
            zoo.Depth++;
            Act(zoo.Any.Node);
            zoo.Depth--;
        }

        private void Act(Node other)
        {
            switch (zoo.Random.Next(24))
            {
                case < 8: other.Active = false; break;
                case < 16: other.Active = true; break;
                case < 17: other.Destroy(); break;
                case < 20 when zoo.Any.Node is var parent && !parent.IsIn(other): other.SetParent(parent, keepScreenPlace: zoo.Random.Next(2) == 0); break;
                case < 22: zoo.Any.Enabled = zoo.Random.Next(3) > 0; break;
                default: if (zoo.All.Count < 60) zoo.Grow(other); break;
            }
        }

        /// <summary>Created once, enabled and disabled in turn, started once before the first frame, destroyed last.</summary>
        public bool LivedInOrder()
        {
            bool created = false, on = false, started = false, dead = false;
            foreach (char moment in Life)
            {
                bool right = !dead && moment switch { 'c' => !created, 'e' => created && !on, 's' => on && !started, 'f' => on && started, 'd' => on, _ => created && !on };
                if (!right) return false;
                (created, started, dead) = (true, started || moment == 's', moment == 'x');
                on = moment == 'e' || (on && moment != 'd');
            }
            return true;
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Every_component_lives_in_order_whatever_the_others_do(int seed)
    {
        for (int life = 0; life < 50; life++)
        {
            using var play = new Playground();
            var zoo = new Zoo(seed * 1000 + life);
            for (int i = 0; i < 12; i++) zoo.Grow(i < 3 ? null : zoo.Any.Node);
            play.Play(0.5);
            zoo.Depth = 10;
            play.Play(0.1);
            foreach (var wild in zoo.All)
            {
                Assert.True(wild.LivedInOrder(), $"{seed} {life} {wild}: {wild.Life}");
                if (!wild.Gone) Assert.True(wild.IsOn == (wild.Enabled && wild.Node.Shown), $"{seed} {life} {wild}: {wild.Life}");
                if (wild is { Gone: false, IsOn: true }) Assert.True(wild.Life.Contains('f'), $"{seed} {life} {wild}: {wild.Life}");
            }
            Assert.Empty(play.World.Journal.Troubles);
        }
    }
}
