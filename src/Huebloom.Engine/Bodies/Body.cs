using System.Numerics;

namespace Huebloom.Engine;

/// <summary>
/// Lets an object feel what its shape meets. It goes where the code puts it, until it is given a velocity or gravity:
/// then it flies, falls and lands on solid shapes.
/// </summary>
public sealed class Body : Component, IAnimated
{
    /// <summary>World units a second, each second.</summary>
    private const float Earth = 9.81f;

    /// <summary>The longest way in canvas units before it looks again, so that it can't pass through a floor.</summary>
    private const float Stride = 8;

    // What it touches now.
    private readonly List<Contact> contacts = [];
    private readonly List<Contact> found = [];

    /// <summary>World units a second; a world unit is 64 canvas units.</summary>
    public Vector2 Velocity { get; set; }

    /// <summary>Its share of gravity: 0 floats, 1 falls as things fall.</summary>
    public float Gravity { get; set; }

    private bool IsMoving => Velocity != default || Gravity != 0;

    public void Animate(double seconds)
    {
        Velocity -= new Vector2(0, Earth * Gravity * (float)seconds);
        var way = Velocity * Canvas.WorldUnit * (float)seconds;
        int strides = 1 + (int)(way.Length() / Stride);
        for (int i = 0; i < strides && IsOn; i++)
        {
            if (way != default) Node.ScreenPosition += way / strides;
            Find();
            TellAll();
            if (!IsMoving) return;
        }
    }

    protected internal override void OnDisable()
    {
        found.Clear();
        TellEnds();
    }

    private void Find()
    {
        found.Clear();
        for (int i = 0; i < Node.Components.Count; i++)
            if (Node.Components[i] is Shape { IsOn: true } own)
                Find(own);
    }

    private void Find(Shape own)
    {
        foreach (var other in World.Scene.Shapes)
        {
            if (other.Node == Node || !own.Outline.Meets(other.Outline, out var wayOut)) continue;
            found.Add(new Contact(own, other));
            if (own.Solid && other.Solid && IsMoving) Land(wayOut);
        }
    }

    private void Land(Vector2 wayOut)
    {
        Node.ScreenPosition += wayOut;
        var up = Vector2.Normalize(wayOut);
        Velocity -= up * Math.Min(0, Vector2.Dot(Velocity, up));
    }

    private void TellAll()
    {
        TellEnds();
        for (int i = 0; i < found.Count; i++)
        {
            var contact = found[i];
            if (contacts.Contains(contact)) Tell<IContact>(contact, static (to, c) => to.Contact(c));
            else
            {
                contacts.Add(contact);
                Tell<IContactStart>(contact, static (to, c) => to.ContactStart(c));
            }
        }
    }

    private void TellEnds()
    {
        for (int i = contacts.Count - 1; i >= 0; i--)
        {
            var contact = contacts[i];
            if (found.Contains(contact)) continue;
            contacts.RemoveAt(i);
            Tell<IContactEnd>(contact, static (to, c) => to.ContactEnd(c), always: true);
        }
    }

    // An object with a body of its own hears of it from that one.
    private static void Tell<T>(Contact contact, Action<T, Contact> say, bool always = false) where T : class
    {
        Tell(contact.Own.Node, contact, say, always);
        if (contact.Other.Node.Get<Body>() is not { IsOn: true }) Tell(contact.Other.Node, new Contact(contact.Other, contact.Own), say, always);
    }

    private static void Tell<T>(Node node, Contact contact, Action<T, Contact> say, bool always) where T : class
    {
        for (int i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not T listener || !(always || node.Components[i].IsOn)) continue;
            try { say(listener, contact); }
            catch (Exception problem) { Log.Problem(problem, $"{typeof(T).Name} of {node.Components[i]}"); }
        }
    }
}
