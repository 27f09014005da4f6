"""What the sea, the shop, the rooms and the garden add to library.py. Goes into moves-world.xml."""
import copy, math
import library
from library import HIP, SIT, TUMMY, beat, hops
from rigging import LOOK, ORDER, REST, Curve, Func, Move, hip, mirror, smooth

HEAD = '''<?xml version="1.0" encoding="utf-8"?>
<!--
  The motions of the boat, the shop, the rooms and the garden, in the format of moves.xml. animations-world.tsv says
  which name plays which move. Moves begin and end at rest, except:

  Phases   -start, -in and -up lead from rest into the pose in which the loop begins and ends, -end, -stop and -down
           back. Where a note says that a move begins as another does, it follows that one. Blend them for some 0.15 s.
  fish-    rest with a rod in the viewer's right paw.       seat-, swing-   are seated.
  Toys     Parts that no friend has belong to the toy he plays with and move in step with him. Lay the toy's drawing
           round him as its data-seat says. Juggling balls hang with their middle on 0 0 of the friend's drawing. thing is a whole drawing, which turns and
           grows about the point on which it stands or hangs.
  Puppets  cat-, egg-, dolphin-, crab-, puffer-, whale- and octopus- are for those alone. While nothing is asked of a
           sea animal it plays its -swim, the crab crab-walk, the electric one octopus-zap on the hook.

  In the table, a move that lasts as long as a clip goes round until the clip ends if it is a loop, and is stretched if
  not. The table lists every event that the game waits for; the moves have none.

  tools/moves/make writes this file from tools/moves/world.py: a lasting change belongs there.
-->
<moves>
'''
M = []


class Act(Move):
    """A move that may end in another pose than it began in."""
    later = ()  # what is added to the finished move

    def build(s):
        super().build()
        for more in s.later: more(s)
        return s

    def xml(s):
        ORDER.extend(dict.fromkeys(part for _, part in s.c if part not in ORDER))  # parts of toys
        for part, k in s.looks.items():
            if k[0][0] > 0: s.looks[part] = [(0., LOOK.get(part, k[0][1]))] + k
        kept = dict(LOOK); LOOK.update((part, k[-1][1]) for part, k in s.looks.items())
        try: return super().xml()
        finally: LOOK.update(kept)

    def seen(s, part, t):
        t = t % s.length if s.loop else min(max(t, 0), s.length)
        if part == 'eyes' and any(b <= t < b + .12 for b in s.blinks): return 'closed'
        return ([LOOK[part]] + [v for a, v in s.looks.get(part, ()) if a <= t + 1e-6])[-1]


class Made(Act):
    """Made of finished moves: way(time) tells which of them shows, at which time of its own, and how much of it; the rest is the home pose."""

    def __init__(s, name, length, bases, way, loop=False, note='', home=None):
        super().__init__(name, length, loop, note); s.bases, s.way, s.home = bases, way, home

    def build(s):
        done = [copy.deepcopy(b).build() for b in s.bases]; home = copy.deepcopy(s.home).build() if s.home else Act('', 1)

        def blend(kind, part):
            rest = home.val(kind, part, 0)

            def f(t):
                i, u, w = s.way(t)
                return tuple(r + (v - r) * w for v, r in zip(done[i].val(kind, part, u), rest))
            return f
        for key in dict.fromkeys(k for b in done for k in b.c): s.c[key] = blend(*key)
        for part in LOOK:
            keys = []
            for n in range(round(s.length / .02) + 1):
                i, u, w = s.way(n * .02); v = Act.seen(done[i], part, u) if w > .5 else LOOK[part]
                if not keys or keys[-1][1] != v: keys.append((round(n * .02, 2), v))
            if len(keys) > 1 or keys[0][1] != LOOK[part]: s.looks.setdefault(part, keys)
        for more in s.later: more(s)
        return s


def move(*a, **k): m = Act(*a, **k); M.append(m); return m
def by(name): return next(m for m in M + library.M if m.name == name)
def right(m, name, note=''): o = mirror(m, name, note); o.__class__ = Act; M.append(o); return o


def again(name, new, note=''):
    """A known move, to be changed."""
    m = copy.deepcopy(by(name)); m.__class__ = Act; m.name, m.note, m.events = new, note, []; M.append(m); return m


def made(*a, **k): m = Made(*a, **k); M.append(m); return m
def inner(m): M.remove(m); return m  # only serves to make others


def back(u): return smooth(u) - .09 * math.sin(2 * math.pi * u)  # draws back a little first and runs ahead a little at the end


def into(name, new, length=.5, home=None): return made(new, length, [by(name)], lambda t: (0, t - length, back(t / length)), home=home and by(home))
def outof(name, new, length=.5, home=None): return made(new, length, [by(name)], lambda t: (0, t, back(1 - t / length)), home=home and by(home))


def medley(new, *names, note=''):
    """One move after the other."""
    bases = [by(n) for n in names]; starts = [sum(b.length for b in bases[:i]) for i in range(len(bases))]

    def way(t):
        i = max(i for i, a in enumerate(starts) if a <= t + 1e-6)
        return i, t - starts[i], 1
    return made(new, sum(b.length for b in bases), bases, way, note=note)


def piece(name, new, a, b, loop=False, note=''): return made(new, round(b - a, 2), [by(name)], lambda t: (0, a + t, 1), loop, note)


# ================================================================ in the boat: a rod in the viewer's right paw, the boat hides the legs
def rod(m, *keys):
    """The right paw holds the rod: [(time, how far its tip sinks, how far the elbow rises)] in degrees."""
    tip, up = Curve([(t, (d,), 's') for t, d, _ in keys]), Curve([(t, (u,), 's') for t, _, u in keys])
    for k in ('grow', 'shift'): m.c.pop((k, 'arm-right'), None)
    m.looks.pop('hand-right', None)
    m.c['turn', 'arm-right'] = lambda t: (-79 - up.at(t)[0],)
    m.c['turn', 'hand-right'] = lambda t: (141 + tip.at(t)[0] + up.at(t)[0],)
    return m


m = move('fish-idle', 2.4, loop=True, note='Glances at the float; begins and ends at rest but for the right paw, like all these.')
m.stance('0:0,0,0,1 .6:3,5,1.5,.99 1.2:0,0,0,1.01 1.8:-3,5,-1.5,.99 2.4:0,0,0,1').arms(L='0:rest 1.2:5/-6 2.4:rest')
m.turn('head', '0:0 .5:5 1.3:4 1.9:-2 2.4:0').face('0:0,0 .4:12,5 1.35:12,4 1.7:0,0 2.4:0,0').eyes('0:open .25:right 1.45:open')
rod(m, (0., 0, 0), (.7, 3, -2), (1.2, -7, 3), (1.8, 3, -1), (2.4, 0, 0))
m = rod(again('fish-idle', 'fish-blink'), (0., 0, 0), (1.2, -3, 2), (2.4, 0, 0)).blink(.6, .9).turn('ear-right', '0:0 1.4:0 1.47:14 1.55:-6 1.63:6 1.72:0 2.4:0')
m.eyes('0:open').face('0:0,0 .6:-4,4 1.2:-6,1 2.4:0,0')
for old, new in (('wave', 'fish-hi'), ('nod-yes', 'fish-yes'), ('laugh', 'fish-laugh'), ('shake-no', 'fish-no'), ('look-left', 'fish-look-left'), ('look-right', 'fish-look-right'), ('point-left', 'fish-point')):
    m = again(old, new); L = m.length; rod(m, (0., 0, 0), (L * .25, -6, 4), (L * .5, 4, -2), (L * .75, -5, 3), (L, 0, 0))

m = move('fish-wow', 3, note='Looks one way, then the other, and cannot believe it.')
m.stance('.2:4,6,1,.985 .5:-9,0,-3,1.01 1.1:-8,2,-2.5,1 1.3:0,7,0,.985 1.55:9,0,3,1.01 1.95:8,2,2.5,1 2.1:0,16,0,.95 2.3:0,-8,0,1.05 2.5:0,0,0,1 2.75:0,4,0,.985')
m.face('.16:6,1 .5:-24,-3 1.1:-22,-2 1.3:0,6 1.55:22,-3 1.95:20,-2 2.12:0,6 2.3:0,-10 2.65:0,-4').turn('head', '.5:-6 1.1:-4 1.6:7 1.95:5 2.3:-4 2.6:2')
m.arms(L='.2:-4/-8 .5:@196,300*1.08~-4,-10 1.1:@196,302*1.08~-4,-10 1.5:24/-20 2:10/-20 2.3:92/40 2.5:84/32 2.62:90/38 2.8:10/-6')
m.eyes('0:open .2:left 1.2:right 2.1:wide 2.62:happy 2.86:open').mouth('0:smile .5:o 1.3:smile 1.6:o 2.2:laugh 2.88:smile').brows('0:calm .3:up 2.8:calm').look('hand-left', '0:paw .3:open 1.3:paw 2.16:open 2.74:paw').blink(1.2)
rod(m, (0., 0, 0), (1.5, 4, -4), (2.1, 9, -8), (2.3, -14, 14), (2.7, 0, 0))

m = move('fish-look-down', 2.6, note='Bends over the edge to see what swims there.')
m.stance('.2:-5,-4,-1,1.02 .55:16,26,8,.97 1.2:18,30,9,.96 1.9:16,26,8,.97 2.25:-2,-2,-1,1.015')
m.face('.18:0,-6 .55:12,20 1.1:4,22 1.7:14,20 2.2:0,-3').shift('head', '.2:0,-3 .55:4,14 1.9:4,14 2.25:0,-2').turn('head', '.55:5 1.1:-2 1.7:8 2.25:-1')
m.arms(L='.2:6/-10 .55:@222,560 1.9:@224,558 2.3:-3/-3').grow('eyes', '.4:1,1 .55:1.02,.86 1.85:1.02,.86 2.05:1,1').mouth('0:smile .6:o 1.2:smile').brows('0:calm .3:up 2:calm').blink(.26, 1.4)
rod(m, (0., 0, 0), (.5, -12, 10), (1.9, -12, 10), (2.3, 3, -2), (2.6, 0, 0))

m = move('fish-cheer', 1.8, note='Got it! The free fist pumps.')
m.stance('.18:0,22,2,.94 .38:-4,-12,-3,1.07 .56:-3,10,-2,.98 .74:-4,-8,-3,1.04 .92:-3,10,-2,.98 1.1:-3,-4,-2,1.02 1.35:0,8,0,.98')
m.arms(L='.18:@232,500 .38:112/30*1.1~-6,-20 .56:@200,372 .74:112/30*1.08~-6,-18 .92:@200,372 1.1:104/36 1.36:10/-10')
m.turn('head', '.18:5 .4:-8 .74:6 1.1:-4 1.45:0').eyes('0:open .24:happy 1.4:open').mouth('0:smile .2:laugh 1.44:smile').brows('0:calm .2:up 1.44:calm')
rod(m, (0., 0, 0), (.18, 10, -8), (.38, -14, 14), (.56, 2, 0), (.74, -11, 10), (.92, 2, 0), (1.1, -6, 5), (1.5, 0, 0))

# one catch: the line goes out, the fish is reeled in, the fish swings into the bowl
def wind(t): a = 4 * math.pi * t; return 314 - 18 * math.sin(a), 502 - 18 * math.cos(a)
m = move('fish-cast', .63, note='Ends as fish-reel begins.')
m.stance('.2:-16,6,-6,1.02 .44:18,16,8,.96 .63:6,18,3,.97').arms(L='.2:30/10 .44:18/-30 .63:@314,484').face('.2:-4,-8 .44:14,6 .63:12,8').turn('head', '.2:-4 .44:6 .63:3')
m.eyes('0:open .1:right').mouth('0:smile .2:open .5:grin').brows('0:calm .1:up .5:think')
rod(m, (0., 0, 0), (.2, -30, 16), (.42, 26, -12), (.63, 12, -4))

m = move('fish-reel', 1, loop=True, note='The free paw winds the reel twice.')
m.stance('0:6,18,3,.97 .25:-10,20,-5,.955 .5:6,18,3,.97 .75:-10,20,-5,.955 1:6,18,3,.97').trace('left', wind)
m.face('0:12,8 .25:8,2 .5:12,8 .75:8,2 1:12,8').turn('head', '0:3 .3:-4 .55:3 .8:-4 1:3').eyes('0:right .2:closed .34:right .7:closed .84:right').mouth('0:grin').brows('0:think')
rod(m, (0., 12, -4), (.25, -6, 8), (.5, 12, -4), (.75, -6, 8), (1., 12, -4))

m = move('fish-land', 1.8, note='Begins as fish-reel does. Up it comes, hangs for a second, and drops at 1.3.')
m.stance('0:6,18,3,.97 .14:10,30,5,.93 .32:-12,-10,-6,1.07 .5:-8,6,-3,.985 .8:-6,0,-3,1.01 1.05:-4,4,-2,1 1.3:8,10,4,.98 1.5:0,0,0,1.01')
m.arms(L='0:@314,484 .14:@316,496 .32:60/30 .5:84/28 .8:76/24 1.05:82/26 1.3:30/-20 1.56:-3/-3').face('0:12,8 .14:12,12 .34:10,-14 1.05:12,-12 1.3:12,8 1.55:0,0').turn('head', '0:3 .34:-8 .8:-4 1.05:-8 1.35:4 1.6:0')
m.eyes('0:right .1:closed .28:wide .6:happy 1.1:right 1.4:happy 1.7:open').mouth('0:grin .28:o .44:laugh 1.12:o 1.36:laugh 1.72:smile').brows('0:think .24:up 1.66:calm').look('hand-left', '0:paw .3:open 1.2:paw')
rod(m, (0., 12, -4), (.14, 22, -12), (.32, -28, 24), (.5, -14, 16), (.8, -20, 18), (1.05, -14, 14), (1.3, 16, -6), (1.55, -4, 2), (1.8, 0, 0))

# special catches
m = move('fish-shock', 3.6, lag=0, note='Pins and needles, and his hair on end.')
zap = lambda t: min(1, t / .3, (3.6 - t) / .3) if t > .3 else 0
w = ' '.join(f'{.34 + i * .05:.2f}:{(-7, 7)[i % 2]},{(-4, 2)[i % 2]},{(2, -2)[i % 2]},{(1, .98)[i % 2]}' for i in range(58))
m.stance(f'.15:6,8,3,.98 {w} 3.4:0,12,0,.96')
m.arms(L='.2:10/-10 .4:78/62 ' + ' '.join(f'{.5 + i * .1:.2f}:{(88, 76)[i % 2]}/{(54, 70)[i % 2]}' for i in range(27)) + ' 3.35:8/-10')
m.turn('head', ' '.join(f'{.4 + i * .1:.2f}:{(5, -5)[i % 2]}' for i in range(28)) + ' 3.36:0').grow('tuft', '.3:1,1 .42:1.25,1.35 3.1:1.25,1.35 3.4:1,1').grow('mane', '.3:1,1 .42:1.12,1.02 3.1:1.12,1.02 3.4:1,1')
m.turn('ear-left', '.36:0 .46:-24 3.1:-24 3.35:0').turn('ear-right', '.36:0 .46:24 3.1:24 3.35:0').turn('tail', ' '.join(f'{.4 + i * .15:.2f}:{(-24, -8)[i % 2]}' for i in range(18)) + ' 3.4:0').grow('tail-tip', '.3:1,1 .45:1.35,1.35 3.1:1.35,1.35 3.4:1,1')
m.eyes('0:open .3:wide 1.3:closed 1.5:wide 2.4:closed 2.6:wide 3.2:closed 3.4:open').mouth('0:smile .3:grin 3.3:o 3.5:smile').brows('0:calm .3:up 3.4:calm').look('hand-left', '0:paw .36:open 3.2:paw')
rod(m, (0., 0, 0), (.2, 6, -4), *[(.4 + i * .1, (-12, -3)[i % 2], (12, 5)[i % 2]) for i in range(28)], (3.4, 0, 0))

m = move('fish-whale', 3.8, note='Something huge pulls: he holds on with both paws.')
m.stance('.16:-6,4,-2,1 .34:30,22,12,.95 .7:-18,26,-12,.94 1:34,20,13,.96 1.3:-20,28,-13,.935 1.6:36,20,14,.96 1.95:-20,28,-13,.935 2.3:34,20,13,.96 2.7:-20,28,-13,.935 3.1:30,18,10,.97 3.35:-14,0,-6,1.03 3.6:0,8,0,.98')
m.arms(L='.16:4/-10 .34:@332,494 .7:@336,478 1:@334,496 1.3:@334,476 1.6:@334,496 1.95:@334,476 2.3:@334,496 2.7:@334,476 3.1:@332,494 3.35:46/-10 3.62:0/-4')
m.face('.3:14,4 3.1:13,4 3.4:0,-6').turn('head', '.34:-8 .7:8 1:-9 1.3:9 1.6:-9 1.95:9 2.3:-9 2.7:9 3.1:-6 3.5:2')
m.eyes('0:open .2:wide .6:closed .95:wide 1.25:closed 1.55:wide 1.9:closed 2.25:wide 2.6:closed 3.1:wide 3.5:open').mouth('0:smile .24:o .6:grin .95:o 1.25:grin 1.55:o 1.9:grin 2.25:o 2.6:grin 3.2:o 3.6:smile').brows('0:calm .2:up .6:think 3.2:up 3.6:calm')
rod(m, (0., 0, 0), (.16, -4, 2), (.34, 18, -12), (.7, 2, 4), (1., 20, -14), (1.3, 2, 4), (1.6, 20, -14), (1.95, 2, 4), (2.3, 20, -14), (2.7, 2, 4), (3.1, 14, -8), (3.35, -20, 16), (3.6, 0, 0))

m = move('fish-crab', 1.8, note='Lifts something heavy; at 1.2 the line is cut and he sits down hard.')
m.stance('.14:4,8,2,.98 .34:12,24,6,.95 .6:-14,22,-9,.95 .8:-6,26,-5,.94 1.02:-18,22,-11,.95 1.2:-20,24,-12,.95 1.32:-34,70,-15,.86 1.5:-20,20,-6,1.03 1.65:-6,10,-1,.985')
m.arms(L='.16:4/-8 .34:@336,508 .6:@332,484 .8:@336,492 1.02:@332,480 1.2:@330,478 1.34:86/40 1.5:60/20 1.7:4/-6').face('.34:13,6 1.2:12,4 1.34:0,-14 1.6:0,0').turn('head', '.34:4 .6:-6 1.02:-8 1.34:10 1.6:-2')
m.eyes('0:open .2:right .5:closed .76:right .95:closed 1.22:wide 1.56:happy 1.74:open').mouth('0:smile .3:grin 1.22:o 1.56:laugh 1.76:smile').brows('0:calm .3:think 1.22:up 1.7:calm')
rod(m, (0., 0, 0), (.34, 18, -12), (.6, 2, 6), (.8, 9, 0), (1.02, 1, 6), (1.2, 0, 8), (1.34, -18, 24), (1.56, -4, 4), (1.8, 0, 0))

m = move('fish-splash', 2.4, note='Water in his face at .5; he shakes it off.')
shake = ' '.join(f'{1.5 + i * .08:.2f}:{(16, -16)[i % 2]}' for i in range(7))
m.stance('.3:8,4,3,1 .5:4,6,2,.99 .58:-26,16,-9,.95 1.2:-22,18,-8,.955 1.42:0,12,0,.965 2.1:0,0,0,1.01')
m.arms(L='.3:6/-10 .56:@228,238*1.3~6,-34 1.2:@232,242*1.3~6,-34 1.46:14/-10 2.1:-3/-3').face('.3:14,2 .5:14,4 .6:-12,8 1.2:-8,10 1.45:0,6 2.1:0,0').turn('head', f'.5:-3 .6:-10 1.2:-8 {shake} 2.14:0')
m.turn('ear-left', '.6:-24 1.3:-28 ' + ' '.join(f'{1.52 + i * .08:.2f}:{(24, -30)[i % 2]}' for i in range(7)) + ' 2.2:0').turn('ear-right', '.6:24 1.3:28 ' + ' '.join(f'{1.52 + i * .08:.2f}:{(30, -24)[i % 2]}' for i in range(7)) + ' 2.2:0')
m.turn('tuft', '.6:-10 .7:-34 1.3:-34 ' + ' '.join(f'{1.54 + i * .08:.2f}:{(24, -24)[i % 2]}' for i in range(7)) + ' 2.2:0').eyes('0:open .2:right .5:closed 2.06:open').mouth('0:smile .2:o .52:grin 1.42:o 2.1:laugh 2.3:smile').brows('0:calm .2:up .54:sad 2.06:calm')
m.look('hand-left', '0:paw .4:cover 1.4:paw')
rod(m, (0., 0, 0), (.5, 0, 0), (.6, 12, -8), (1.2, 10, -6), (1.5, 0, 0))

m = move('fish-dance', 2, loop=True, note='Sways with the dolphin.')
m.stance('0:-26,8,-8,.98 .25:0,-4,0,1.03 .5:26,8,8,.98 .75:0,-4,0,1.03 1:-26,8,-8,.98 1.25:0,-4,0,1.03 1.5:26,8,8,.98 1.75:0,-4,0,1.03 2:-26,8,-8,.98')
m.arms(L='0:104/30 .25:92/10 .5:78/4 .75:92/20 1:104/30 1.25:92/10 1.5:78/4 1.75:92/20 2:104/30').turn('head', '0:10 .5:-10 1:10 1.5:-10 2:10').face('0:0,-8 2:0,-8').eyes('0:happy').mouth('0:laugh').brows('0:up').look('hand-left', '0:open')
rod(m, (0., 8, -4), (.5, -8, 8), (1., 8, -4), (1.5, -8, 8), (2., 8, -4))
into('fish-dance', 'fish-dance-start', .6, 'fish-idle'); outof('fish-dance', 'fish-dance-end', .6, 'fish-idle')
m = again('jump', 'fish-jump', 'Hurray for the dolphin! Not too high: the boat lies at the top of the picture.')
m.stance('.26:0,44,0,.9 .38:0,-4,0,1.06:i .62:0,-44,0,1:o .86:0,0,0,1.04:i .96:0,34,0,.86:o 1.18:0,-3,0,1.02 1.34:0,0,0,1'); rod(m, (0., 0, 0), (.26, 12, -8), (.5, -14, 14), (.86, -4, 8), (1., 12, -8), (1.3, 0, 0))

# ================================================================ standing about and talking
m = move('breathe', 2, loop=True); m.stance('0:0,0,0,1 1:0,0,0,1.03 2:0,0,0,1').arms(both='0:0/0 1.08:8/-9 2:0/0').turn('head', '0:0 .6:3.5 1.55:-3.5 2:0').face('0:0,0 1:0,-6 2:0,0').turn('tail', '0:0 .5:13 1.5:-11 2:0').turn('tail-tip', '0:-6 .75:14 1.75:-12 2:-6')
again('breathe', 'breathe-awake', 'For those who stand about for long: blinks each time.').blink(1.3)
m = again('breathe', 'breathe-blink').blink(.7).turn('ear-left', '0:0 1.2:0 1.27:-12 1.35:5 1.43:-5 1.52:0 2:0')

SOUNDS = 'open', 'o', 'open', 'smile', 'open', 'grin', 'open', 'o', 'laugh', 'open', 'smile'
PACE = .13, .1, .15, .09, .14, .08, .12, .12, .14, .1, .11


def speak(m, start=.06, end=None):
    """The mouth talks; pairs of words with a breath between."""
    t, i, keys = start, 0, ['0:smile']
    while t < (end or m.length) - .14: keys.append(f'{t:.2f}:{SOUNDS[i % 11]}'); t += PACE[i % 11]; i += 1
    return m.mouth(' '.join(keys) + f' {t:.2f}:smile')


m = speak(move('tell-left', 3.2, loop=True, note='Shows with an open paw who stands on the viewer\'s left; begins and ends at rest, like all tell-moves.'))
m.stance('0:0,0,0,1 .22:8,6,2,.985 .55:-14,0,-4,1.015 .95:-12,5,-3,.985 1.4:-15,0,-4,1.01 1.75:-10,5,-3,.985 2.05:2,6,1,.985 2.4:4,0,1.5,1.01 2.8:0,5,0,.985 3.2:0,0,0,1')
m.arms(L='0:rest .22:@236,480 .55:76/26*1.08 .78:68/34*1.05 1.1:74/22*1.06 1.4:78/28*1.08 1.72:70/30*1.04 2.02:12/-30 2.3:@262,476 2.7:@258,480 3:4/-6 3.2:rest', R='0:rest .5:10/-16 1.7:10/-16 2.1:22/50 2.35:16/36 2.6:20/48 2.9:2/-6 3.2:rest')
m.face('0:0,0 .2:6,3 .55:-20,-3 1:-18,2 1.2:-4,3 1.45:-20,-4 1.8:-14,2 2.05:2,0 2.5:3,-4 2.8:0,4 3.2:0,0').turn('head', '0:0 .55:-6 1.2:3 1.5:-6 2.1:5 2.6:2 3.2:0')
m.eyes('0:open .3:left 1.04:open 1.3:left 1.86:open').brows('0:calm .3:up 1:calm 1.3:up 2.7:calm').look('hand-left', '0:paw .34:open 1.94:paw').look('hand-right', '0:paw 2.02:open 2.74:paw').blink(1.86)
speak(right(m, 'tell-right'))

m = speak(move('tell-me', 2.8, loop=True, note='A paw on his own chest: that is me!'))
m.stance('0:0,0,0,1 .2:0,12,0,.965 .45:0,-5,0,1.035 .75:0,4,0,.985 1:2,-2,1.5,1.015 1.3:2,5,1.5,.98 1.55:-2,-2,-1.5,1.015 1.9:0,6,0,.98 2.15:0,-4,0,1.03 2.5:0,5,0,.985 2.8:0,0,0,1')
m.arms(L='0:rest .2:10/-30 .45:@292,462 .62:@288,472 .78:@292,462 1.5:@290,464 1.7:@292,474 1.86:@292,462 2.3:@288,470 2.58:4/-8 2.8:rest', R='0:rest .45:14/-20 .95:24/56 1.2:16/40 1.4:24/54 1.75:8/-20 2.1:46/96*1.1 2.35:40/98*1.08 2.6:4/-6 2.8:rest')
m.face('0:0,0 .2:0,6 .45:0,-8 .8:4,0 1.1:6,-4 1.5:-4,2 1.9:0,4 2.15:0,-8 2.5:0,2 2.8:0,0').turn('head', '0:0 .45:-6 1:5 1.5:-4 2.1:7 2.5:1 2.8:0')
m.eyes('0:open .5:happy .95:open 2.1:happy 2.6:open').brows('0:calm .24:up 2.6:calm').look('hand-right', '0:paw .9:open 1.6:paw 1.98:point 2.5:paw').blink(1.46)

m = speak(move('tell-wonder', 3, loop=True, note='Where can he be? Shrugs and looks about.'))
m.stance('0:0,0,0,1 .2:0,8,0,.98 .5:-6,-8,-2,1.04 .85:-6,0,-3,1.005 1.3:0,7,0,.98 1.6:8,-6,3,1.035 2:8,0,3,1.005 2.5:0,8,0,.98 2.8:0,0,0,1.005 3:0,0,0,1')
m.arms(both='0:rest .22:4/-30 .52:44/62 .7:36/66 .9:42/60 1.25:10/-10 1.62:46/62 1.8:38/66 2.05:44/60 2.45:8/-14 3:rest')
m.face('0:0,0 .5:-18,-4 .95:-16,0 1.25:0,4 1.6:18,-4 2.1:16,0 2.45:0,4 3:0,0').turn('head', '0:0 .5:-9 .95:-6 1.3:0 1.6:9 2.1:6 2.5:0 3:0')
m.eyes('0:open .34:left 1.1:open 1.44:right 2.26:open').brows('0:calm .2:up 1.14:think 1.44:up 2.5:calm').hands('0:paw .34:open 1.14:paw 1.46:open 2.34:paw').blink(1.2, 2.3)

m = speak(move('tell-joy', 2.4, loop=True, note='So happy that he cannot stand still.'))
m.stance('0:0,0,0,1 .18:0,20,0,.94 .36:-6,-16,-4,1.07 .54:-8,14,-3,.96 .72:-8,-8,-4,1.04 .9:0,16,0,.95 1.08:6,-14,4,1.06 1.26:8,14,3,.96 1.44:8,-6,4,1.035 1.66:0,20,0,.94 1.86:0,-18,0,1.08 2.06:0,12,0,.965 2.4:0,0,0,1')
m.arms(L='0:rest .18:4/-40 .36:84/34 .56:64/50 .74:80/32 .92:16/-60 1.1:10/-78 1.3:14/-60 1.64:-10/-40 1.86:106/16 2.04:92/26 2.2:40/0 2.4:rest', R='0:rest .18:4/-40 .38:10/-78 .56:14/-60 .92:16/-60 1.1:84/34 1.28:64/50 1.46:80/32 1.64:-10/-40 1.86:106/16 2.04:92/26 2.2:40/0 2.4:rest')
m.turn('head', '0:0 .36:-8 .72:-5 1.1:8 1.46:5 1.86:-5 2.4:0').face('0:0,0 .18:0,6 .36:-6,-8 1.1:6,-8 1.66:0,7 1.86:0,-10 2.4:0,0').eyes('0:open .3:happy .86:open 1.04:happy 1.5:open 1.8:happy 2.26:open').brows('0:up').hands('0:paw .26:open 1.54:paw 1.76:open 2.24:paw')

m = speak(move('tell-tender', 3.2, loop=True, note='Paws on the heart.'))
m.stance('0:0,0,0,1 .3:0,6,0,.98 .8:-10,0,-4,1.01 1.6:10,4,4,.99 2.4:-8,0,-3,1.01 2.85:0,5,0,.985 3.2:0,0,0,1')
m.arms(L='0:rest .4:@290,470 1.2:@286,478 2:@290,468 2.7:@288,474 3:4/-6 3.2:rest', R='0:rest .46:@312,488 1.2:@316,496 2:@312,486 2.7:@314,492 3:4/-6 3.2:rest')
m.turn('head', '0:0 .8:-10 1.6:9 2.4:-9 2.9:0 3.2:0').face('0:0,0 .5:0,5 1:-8,-3 1.8:8,-3 2.5:-6,-3 3.2:0,0').eyes('0:open .6:closed 1.3:open 1.9:happy 2.7:open').brows('0:up').grow('cheeks', '0:1,1 .6:1.03,1.3 2.7:1.03,1.3 3:1,1 3.2:1,1')

m = speak(move('tell-big', 3, loop=True, note='So big, and so strong!'))
m.stance('0:0,0,0,1 .22:0,24,0,.93 .5:0,-18,0,1.08 .8:0,-10,0,1.05 1.1:0,14,0,.965 1.36:0,4,0,.985 1.56:0,12,0,.965 1.76:0,2,0,.99 1.96:0,12,0,.965 2.3:0,0,0,1.01 2.6:0,7,0,.98 3:0,0,0,1')
m.arms(both='0:rest .2:-12/-30 .5:108/14*1.1~-4,-16 .8:92/10*1.08 1.08:70/56 1.34:82/50*1.2 1.56:68/70*1.12 1.76:86/46*1.24 1.96:68/70*1.12 2.2:50/60 2.5:8/-10 3:rest')
m.face('0:0,0 .24:0,6 .5:0,-14 .9:0,-10 1.2:-12,0 1.5:-13,0 1.76:12,0 2.1:12,0 2.4:0,2 3:0,0').turn('head', '0:0 .5:-4 1.3:-6 1.76:6 2.3:0 3:0').eyes('0:open .46:happy 1.1:left 1.66:right 2.1:happy 2.6:open').brows('0:calm .3:up 2.6:calm').hands('0:paw .3:open 1.08:paw')

m = speak(move('tell-small', 3.2, loop=True, note='Rocks something little in his arms.'))
m.stance('0:0,0,0,1 .4:-10,8,-5,.98 .9:10,8,5,.98 1.4:-10,8,-5,.98 1.9:10,8,5,.98 2.4:-8,8,-4,.98 2.8:0,5,0,.985 3.2:0,0,0,1')
m.arms(L='0:rest .4:@300,518 .9:@312,506 1.4:@300,518 1.9:@312,506 2.4:@300,518 2.75:10/-30 3.2:rest', R='0:rest .4:@288,500 .9:@300,514 1.4:@288,500 1.9:@300,514 2.4:@290,502 2.75:10/-30 3.2:rest')
m.face('0:0,0 .4:-4,14 .9:4,16 1.4:-4,14 1.65:0,0 1.9:4,14 2.4:-3,12 2.8:0,0 3.2:0,0').turn('head', '0:0 .4:-6 .9:6 1.4:-6 1.9:6 2.4:-4 3.2:0').eyes('0:open .5:closed 1:open 1.5:happy 2.1:closed 2.5:open').brows('0:up')

m = speak(move('hello-im', 2.6, note='Waves, then a paw on the chest.'), .12, 2.3)
m.stance('.15:4,14,-2,.965 .4:8,-4,4,1.03 .58:7,0,3,1 1.1:7,0,3,1 1.32:0,14,0,.96 1.56:0,-6,0,1.035 1.9:0,5,0,.985 2.3:0,0,0,1.005')
m.arms(L='.14:-10/-14 .38:100/48 .58:94/2 .76:98/46 .94:94/2 1.12:92/30 1.36:20/-30 1.56:@290,462 1.74:@288,473 1.92:@290,463 2.16:@289,468 2.42:4/-6', R='.2:8/-6 .45:16/-14 1.2:10/-12 1.6:20/50 1.85:14/36 2.1:18/46 2.4:2/-4')
m.turn('head', '.16:-4 .48:9 1.1:7 1.56:-7 2:-3 2.4:1').look('hand-left', '0:paw .22:open 1.3:paw').look('hand-right', '0:paw 1.5:open 2.2:paw').eyes('0:open 1.6:happy 2.1:open').brows('0:calm .2:up 2.2:calm').blink(1.3)

# ================================================================ in the shop: the trolley is on the viewer's right
m = again('walk-right', 'trolley-walk', 'Pushes; the bar of the trolley runs through both paws, at 345 505 and 412 500.')
m.osc('shift', 'body', ((0, 7), 2, .3), base=(12, 10)).osc('turn', 'body', (1.5, 1, 0), base=(9,))
for side, x, y in (('left', 345, 505), ('right', 412, 500)): m.trace(side, lambda t, x=x, y=y: (x, y), size=1.12, world=True)
m.mouth('0:smile .3:open .7:smile')
into('trolley-walk', 'trolley-start', .37); outof('trolley-walk', 'trolley-stop', .6)

m = speak(move('strong', 2.6, note='Shows his muscles, one arm, then both.'), .1, 2.3)
m.stance('.2:0,18,0,.95 .45:-10,-4,-4,1.03 .7:-8,8,-3,.98 .95:-9,-2,-4,1.02 1.2:0,22,0,.94 1.45:0,-8,0,1.05 1.7:0,8,0,.975 1.95:0,-4,0,1.03 2.25:0,7,0,.98')
m.arms(L='.2:4/-40 .45:82/50*1.2 .7:68/72*1.12 .95:86/46*1.24 1.2:30/40 1.45:84/48*1.2 1.7:68/72*1.12 1.95:88/44*1.24 2.25:10/0', R='.45:@388,548 .95:@388,548 1.2:20/30 1.45:84/48*1.2 1.7:68/72*1.12 1.95:88/44*1.24 2.25:10/0')
m.face('.2:0,6 .45:-16,0 .95:-14,0 1.2:0,6 1.5:0,-8 2:0,-6 2.3:0,0').turn('head', '.45:-6 .95:-4 1.45:5 1.95:-5 2.3:0').eyes('0:open .4:left 1.1:open 1.5:happy 2.3:open').brows('0:calm .3:up 2.3:calm')

m = speak(move('full-of-energy', 2.4, note='Runs on the spot, faster than he can think.'), .1, 2.2)
st = [.3 + i * .14 for i in range(12)]
m.feet(L=' '.join(f'{t:.2f}:0,0,0 {t + .07:.2f}:0,-{40 if i % 2 else 0},{14 if i % 2 else 0}' for i, t in enumerate(st)) + ' 2.05:0,0,0', R=' '.join(f'{t:.2f}:0,0,0 {t + .07:.2f}:0,-{0 if i % 2 else 40},{0 if i % 2 else 14}' for i, t in enumerate(st)) + ' 2.05:0,0,0')
m.stance('.2:0,24,0,.93 ' + ' '.join(f'{t:.2f}:{(-5, 5)[i % 2]},8,{(-3, 3)[i % 2]},.98 {t + .07:.2f}:{(-6, 6)[i % 2]},-4,{(-3, 3)[i % 2]},1.02' for i, t in enumerate(st)) + ' 2.1:0,12,0,.965')
m.arms(L=' '.join(f'{t + .04:.2f}:{(24, 34)[i % 2]}/{(-60, -110)[i % 2]}' for i, t in enumerate(st)) + ' 2.15:6/-10', R=' '.join(f'{t + .04:.2f}:{(34, 24)[i % 2]}/{(-110, -60)[i % 2]}' for i, t in enumerate(st)) + ' 2.15:6/-10')
m.turn('head', '.4:4 .7:-4 1:4 1.3:-4 1.6:4 1.9:-2').eyes('0:open .4:happy 1.2:wide 1.6:happy 2.1:open').brows('0:calm .2:up 2.1:calm')

m = speak(move('yummy', 2.8, note='Rubs his tummy, then: you too!'), .1, 2.5)
m.trace('left', lambda t: ((288 - 22 * math.sin(2 * math.pi * (t - .35) / .5), 532 - 16 * math.cos(2 * math.pi * (t - .35) / .5)), smooth(max(0, min(1, t / .3, (1.75 - t) / .25)))))
m.arms(R='.4:14/-20 1.5:10/-16 1.78:40/-70 1.98:58/-20*1.2 2.16:50/-22*1.12 2.34:56/-18*1.18 2.58:6/-8')
m.stance('.3:0,8,0,.98 .6:-8,4,-3,1 .85:0,9,0,.98 1.1:8,4,3,1 1.35:0,9,0,.98 1.7:-4,12,-2,.965 1.98:6,-4,2,1.03 2.3:5,3,2,.99 2.55:0,6,0,.985').turn('head', '.5:-7 1:7 1.45:-5 1.98:6 2.5:0').face('.5:0,5 1.4:0,6 1.98:6,-5 2.5:0,0')
m.eyes('0:open .3:happy 1.6:open').brows('0:calm .3:up 2.5:calm').look('hand-right', '0:paw 1.84:point 2.5:paw')

m = speak(move('hug', 2.8, note='Hugs himself and sways.'), .1, 2.4)
m.arms(L='.2:70/10 .5:@318,470 2.2:@318,470 2.5:10/-10', R='.2:70/10 .54:@282,492 2.2:@282,492 2.5:10/-10').stance('.2:0,-6,0,1.04 .5:0,12,0,.955 .85:-14,8,-7,.97 1.25:14,8,7,.97 1.65:-14,8,-7,.97 2.05:8,8,4,.97 2.4:0,0,0,1.01')
m.turn('head', '.2:-3 .6:8 1:-11 1.4:11 1.8:-11 2.2:6 2.5:0').face('.2:0,-8 .6:0,6 2.1:0,6 2.45:0,-2').shift('head', '.5:0,8 2.1:0,8 2.45:0,0').eyes('0:open .4:closed 1.4:happy 2.3:open').brows('0:calm .2:up 2.3:calm').grow('cheeks', '.5:1.04,1.35 2.1:1.04,1.35 2.4:1,1')


def once(name, new, length, note='', ease=.3):
    """A loop, from rest and back to rest."""
    return made(new, length, [by(name)], lambda t: (0, t, back(min(1, t / ease, (length - t) / ease))), note=note)


once('drive', 'vroom', 2.4, 'Steers a car that is not there; the wheel is round 300 545.')
m = move('beep', 1.8, note='One paw on the wheel, the other hits the horn at .4 and at .8.')
m.arms(L='.2:@236,536 1.3:@236,536 1.55:4/-6', R='.22:@352,470 .4:@308,540 .56:@346,476 .8:@308,540 1:@340,484 1.3:@364,540 1.58:4/-6').stance('.2:0,-4,-2,1.02 .4:4,16,2,.955 .58:0,0,-1,1.015 .8:4,17,2,.95 1.02:0,0,0,1.01 1.3:0,5,0,.985')
m.face('.2:0,-6 .4:0,10 .58:0,-4 .8:0,10 1.05:0,-5 1.4:0,0').turn('head', '.4:5 .6:-3 .8:6 1.1:-4 1.45:0').eyes('0:open .36:happy .52:open .76:happy 1.4:open').mouth('0:smile .34:o .54:grin .74:o 1:laugh 1.5:smile').brows('0:calm .16:up 1.45:calm')

m = move('quack', 2.2, note='Waddles with little wings.')
q = [.3, .58, .86, 1.14, 1.42]
m.arms(both='.18:10/40 ' + ' '.join(f'{t:.2f}:52/64 {t + .14:.2f}:24/50' for t in q) + ' 1.85:0/0').stance('.2:0,22,0,.94 ' + ' '.join(f'{t:.2f}:{(-16, 16)[i % 2]},18,{(-9, 9)[i % 2]},.96 {t + .14:.2f}:0,10,0,.985' for i, t in enumerate(q)) + ' 1.9:0,0,0,1.01')
m.feet(L='.3:0,0,0 .44:0,-18,16 .58:0,0,0 .86:0,0,0 1:0,-18,16 1.14:0,0,0 1.42:0,0,0 1.54:0,-14,12 1.66:0,0,0', R='.58:0,0,0 .72:0,-18,16 .86:0,0,0 1.14:0,0,0 1.28:0,-18,16 1.42:0,0,0').hands('0:paw .2:open 1.7:paw')
m.turn('head', ' '.join(f'{t:.2f}:{(9, -9)[i % 2]}' for i, t in enumerate(q)) + ' 1.9:0').face(' '.join(f'{t:.2f}:0,-8 {t + .14:.2f}:0,5' for t in q) + ' 1.9:0,0').mouth('0:smile .26:laugh .42:grin .54:laugh .7:grin .82:laugh .98:grin 1.1:laugh 1.26:grin 1.38:laugh 1.7:smile').eyes('0:open .9:happy 1.8:open').brows('0:up 1.8:calm')
m.grow('mouth', ' '.join(f'{t:.2f}:1.2,1.2 {t + .14:.2f}:1.3,.7' for t in q) + ' 1.7:1,1')

m = move('whoosh', 2.4, note='Flies: the arms are wings.')
m.arms(L='.2:10/-30 .5:66/22*1.12 .9:52/18*1.12 1.35:84/20*1.12 1.8:66/22*1.1 2.1:6/-6', R='.2:10/-30 .5:66/22*1.12 .9:84/20*1.12 1.35:52/18*1.12 1.8:66/22*1.1 2.1:6/-6').hands('0:paw .3:open 2.04:paw')
m.stance('.2:0,26,0,.93 .5:0,-10,0,1.05 .9:-30,6,-13,.99 1.35:30,6,13,.99 1.8:0,-8,0,1.04 2.05:0,10,0,.97').turn('head', '.5:0 .9:-6 1.35:6 1.8:0').face('.2:0,7 .5:0,-10 .9:-12,-6 1.35:12,-6 1.8:0,-6 2.1:0,0').turn('tuft', '.4:0 .6:-14 1.7:-14 2:0')
m.mouth('0:smile .3:o 1.8:laugh 2.2:smile').eyes('0:open .5:happy 2:open').brows('0:calm .2:up 2.1:calm')

m = move('choo-choo', 2.6, note='The forearms turn like the rods of an engine; he lets off steam at 1.9.')
def crank(x, p): return lambda t: ((x + 20 * math.sin(2 * math.pi * t / .48 + p), 500 - 20 * math.cos(2 * math.pi * t / .48 + p)), smooth(max(0, min(1, t / .25, (1.8 - t) / .2))))
m.trace('left', crank(192, 0)).trace('right', crank(408, 0))
m.stance('.2:0,12,0,.965 ' + ' '.join(f'{.3 + i * .24:.2f}:{(-8, 8)[i % 2]},{(4, 14)[i % 2]},{(-3, 3)[i % 2]},{(1.01, .965)[i % 2]}' for i in range(6)) + ' 1.75:0,24,0,.93 1.95:0,-10,0,1.06 2.3:0,4,0,.99').turn('head', '.4:4 .64:-4 .88:4 1.12:-4 1.36:4 1.7:0 1.95:-5 2.3:0').face('.3:0,4 1.7:0,6 1.95:0,-13 2.35:0,0')
m.mouth('0:smile .24:o .4:open .52:o .66:open .78:o .92:open 1.04:o 1.18:open 1.3:o 1.5:grin 1.88:o 2.3:smile').eyes('0:open .6:happy 1.6:open 1.88:closed 2.3:open').brows('0:calm .2:up 2.3:calm').grow('cheeks', '1.6:1,1 1.8:1.08,1.8 1.95:1.02,1.2 2.3:1,1')

m = move('splash-splash', 2.2, note='Slaps the water with both paws.')
q = [.34, .66, .98, 1.3]
m.arms(L='.16:30/-60 ' + ' '.join(f'{t:.2f}:{(24, 66)[i % 2]}/{(-20, 10)[i % 2]}' for i, t in enumerate(q)) + ' 1.6:96/20 1.84:4/-6', R='.16:60/10 ' + ' '.join(f'{t:.2f}:{(66, 24)[i % 2]}/{(10, -20)[i % 2]}' for i, t in enumerate(q)) + ' 1.6:96/20 1.84:4/-6').hands('0:paw .16:open 1.84:paw')
m.stance('.16:0,-4,0,1.02 ' + ' '.join(f'{t:.2f}:{(-10, 10)[i % 2]},18,{(-5, 5)[i % 2]},.95 {t + .16:.2f}:0,-2,0,1.02' for i, t in enumerate(q)) + ' 1.62:0,-14,0,1.07 1.86:0,10,0,.97')
m.turn('head', ' '.join(f'{t:.2f}:{(8, -8)[i % 2]}' for i, t in enumerate(q)) + ' 1.7:0').face('.34:0,8 1.3:0,8 1.62:0,-12 1.9:0,0').eyes('0:open .3:closed .44:happy .64:closed .78:happy .96:closed 1.1:happy 1.28:closed 1.5:happy 1.9:open').mouth('0:smile .2:laugh 1.94:smile').brows('0:calm .2:up 1.9:calm')

m = move('point-there', 1.8, note='There, there! Twice with both paws to the viewer\'s right.')
m.arms(R='.18:@360,470 .38:70/12*1.16 .62:30/-40 .86:74/14*1.18 1.3:66/12*1.1 1.55:4/-8', L='.18:@250,480 .38:@352,448*1.2 .62:@290,480 .86:@354,444*1.2 1.3:@346,450*1.15 1.55:4/-8').hands('0:paw .3:point 1.4:paw')
m.stance('.18:-12,14,-3,.955 .38:18,-8,6,1.045 .62:-2,14,0,.96 .86:22,-10,7,1.055 1.3:16,2,5,1 1.55:0,7,0,.985').face('.18:-6,3 .38:20,-4 .62:0,0 .86:22,-5 1.3:18,-3 1.6:0,0').turn('head', '.38:6 .62:-3 .86:7 1.3:4 1.6:0').eyes('0:open .2:right .58:open .7:right 1.4:open').mouth('0:smile .2:laugh 1.5:smile').brows('0:calm .2:up 1.5:calm').blink(.56)

m = move('no-finger', 1.8, note='Wags a finger.')
m.arms(L='.18:10/-30 .4:60/84*1.16 ' + ' '.join(f'{.54 + i * .15:.2f}:60/{(106, 62)[i % 2]}*1.16' for i in range(6)) + ' 1.6:4/-6', R='.4:@388,548 1.3:@388,548 1.58:2/-4').look('hand-left', '0:paw .3:point 1.44:paw')
m.stance('.18:2,10,1,.97 .4:-4,-2,-3,1.02 .9:-4,5,-2,.985 1.3:-4,0,-3,1.01 1.55:0,6,0,.985').face('.2:0,4 .45:-8,0 .68:12,2 .9:-10,2 1.12:10,2 1.35:0,0').turn('head', '.45:-4 .68:5 .9:-5 1.12:4 1.4:0').eyes('0:open .3:closed 1.36:open').mouth('0:smile .24:o 1.4:smile').brows('0:calm .2:up 1.4:calm')

m = move('no-thanks', 2, note='Crosses his arms and turns away, with one eye on you.')
m.arms(L='.18:30/-10 .42:@330,480 1.4:@330,480 1.7:6/-8', R='.18:30/-10 .46:@266,500 1.4:@266,500 1.7:6/-8').stance('.18:0,-3,0,1.02 .42:8,10,5,.97 .8:10,6,6,.985 1.2:10,9,6,.98 1.5:0,4,0,.99')
m.face('.18:-4,0 .44:24,-8 .9:22,-9 1.1:14,-4 1.3:20,-6 1.6:0,0').turn('head', '.44:7 .9:5 1.1:1 1.3:5 1.6:0').eyes('0:open .28:closed 1.02:left 1.24:closed 1.6:open').mouth('0:smile .3:sad 1.5:smile').brows('0:calm .24:up 1.5:calm')

m = move('yeah', 1.6, note='Both fists, once and again.')
m.arms(both='.16:-6/-60 .34:100/30*1.08 .5:@214,380 .7:104/26*1.1 .86:@214,384 1.08:70/20 1.3:-4/-6').stance('.16:0,30,0,.91 .34:0,-14,0,1.09 .5:0,16,0,.95 .7:0,-14,0,1.08 .88:0,14,0,.955 1.12:0,-3,0,1.02 1.32:0,4,0,.99')
m.face('.16:0,8 .34:0,-12 .52:0,6 .7:0,-12 .9:0,4 1.2:0,0').turn('head', '.34:-6 .7:6 1.1:0').eyes('0:open .28:happy 1.2:open').mouth('0:smile .2:laugh 1.24:smile').brows('0:calm .2:up 1.24:calm')

# ================================================================ in the room: music
m = move('flute-song', 6.8, note='The flute lies from the mouth to the viewer\'s right, under both paws.')
f = [(286, 366), (290, 361)]; h = [(378, 362), (374, 356)]
m.follow('left', [(.5 + i * .2, *f[i % 2 if i % 7 else 0]) for i in range(29)]).follow('right', [(.5 + i * .2, *h[(i // 2) % 2]) for i in range(29)])
m.stance('.2:0,-4,0,1.015 ' + beat(.5, .7, '-4,8,-2,.985', '-20,2,-7,1.02', '0,13,0,.97', '20,2,7,1.02', '0,13,0,.97', '-20,2,-7,1.02', '0,16,0,.955', '6,-14,4,1.06', '0,8,0,.985') + ' 6.5:0,0,0,1.005')
m.feet(R='.6:0,0,0 ' + ' '.join(f'{.8 + i * .4:.2f}:0,-3,10 {1 + i * .4:.2f}:0,0,0' for i in range(13)) + ' 6.2:0,0,0')
m.turn('head', '.5:5 1.2:-4 2.6:9 4:-4 5.4:8 6.2:4 6.5:0').face('.5:4,5 1.2:4,-4 1.9:4,6 2.6:4,-4 3.3:4,6 4:4,-4 4.7:4,7 5.4:4,-10 6.1:3,3 6.5:0,0').grow('mouth', '.44:1,1 .52:.55,.5 6.1:.55,.5 6.24:1,1')
m.mouth('0:smile .44:o 6.22:laugh 6.6:smile').eyes('0:open .6:happy 1.9:closed 3.1:happy 4.4:closed 5.2:wide 5.9:happy 6.4:open').brows('0:calm .5:up 6.4:calm')

m = move('play-bugle', 2.9, note='The bugle points from the mouth to the viewer, in the left paw; two blasts, at .6 and at 1.5.')
m.arms(L='.24:-4/-30 .48:@284,366 2.3:@284,366 2.6:0/-6', R='.4:@388,548 1.2:@388,548 1.5:106/14*1.1~-4,-14 2.2:100/20*1.08~-4,-10 2.55:4/-6').look('hand-right', '0:paw 1.38:open 2.4:paw')
bl = ' '.join(f'{1.56 + i * .07:.2f}:{(1, -1)[i % 2]},12,-2,.97' for i in range(10))
m.stance(f'.3:0,-12,2,1.06 .52:0,-10,2,1.05 .64:0,18,-3,.95 .9:0,12,-2,.97 1.1:0,12,-2,.97 1.36:0,-14,2,1.07 1.5:0,18,-3,.95 {bl} 2.3:0,0,0,1.01').face('.4:0,-10 .64:0,8 1.1:0,6 1.36:0,-12 1.52:0,9 2.2:0,7 2.5:0,0').turn('head', '.64:-4 1.1:-2 1.5:5 2.2:4 2.5:0')
m.grow('cheeks', '.36:1.02,1.3 .6:1.08,1.85 1.1:1.04,1.4 1.2:1,1 1.36:1.04,1.4 1.5:1.1,1.95 2.2:1.04,1.4 2.35:1,1').grow('mouth', '.4:1,1 .5:.55,.5 2.26:.55,.5 2.38:1,1').mouth('0:smile .4:o 2.36:laugh 2.7:smile').eyes('0:open .58:closed 1.16:open 1.48:closed 2.3:happy 2.66:open').brows('0:calm .3:up 2.6:calm')

piece('play-trumpet', 'trumpet-up', 0, .5); piece('play-trumpet', 'trumpet-play', .5, 2.62, note='The trumpet points from the mouth up to the viewer\'s right.'); piece('play-trumpet', 'trumpet-down', 2.62, 3.2)

m = move('play-sax', 4, note='The saxophone hangs from the mouth down to the viewer\'s right; upper keys under the left paw, lower ones under the right.')
n = [.6 + i * .2 for i in range(15)]
m.follow('left', [(t, 316 + (3, -2)[i % 2], 438 + (4, -3)[i % 2]) for i, t in enumerate(n)]).follow('right', [(t, 348 + (-3, 3)[i // 2 % 2], 512 + (5, -3)[i // 2 % 2]) for i, t in enumerate(n)])
m.stance('.25:0,14,3,.96 .6:-6,0,-6,1.02 1:12,16,7,.955 1.4:-4,-8,-8,1.04 1.8:12,16,7,.955 2.2:-4,-8,-8,1.04 2.6:0,18,0,.95 2.9:-12,-14,-12,1.07 3.4:-10,-10,-10,1.05 3.7:0,9,0,.98')
m.turn('head', '.6:-4 1:7 1.4:-6 1.8:7 2.2:-6 2.6:4 2.9:-8 3.4:-6 3.75:0').face('.6:5,2 1:5,9 1.4:5,-2 1.8:5,9 2.2:5,-2 2.6:5,10 2.9:5,-8 3.4:4,-6 3.75:0,0')
m.grow('mouth', '.5:1,1 .6:.6,.55 3.44:.6,.55 3.56:1,1').grow('cheeks', '.5:1,1 .8:1.05,1.5 1.2:1.02,1.2 1.6:1.05,1.5 2:1.02,1.2 2.4:1.05,1.5 2.9:1.08,1.8 3.4:1.04,1.4 3.6:1,1')
m.mouth('0:smile .5:o 3.54:laugh 3.86:smile').eyes('0:open .8:closed 2.5:open 2.86:closed 3.5:happy 3.84:open').brows('0:calm .5:up 3.8:calm')
piece('play-sax', 'sax-up', 0, .6); piece('play-sax', 'sax-play', .6, 3.4, note=m.note); piece('play-sax', 'sax-down', 3.4, 4); inner(by('play-sax'))

m = move('juggle', 3.5, note='Three balls go round. They are parts ball-1 to ball-3 of this move: hang them with their middle on 0 0 of the friend\'s drawing.')
THROW = [.5 + i * .28 for i in range(9)]  # left, right, left ...; half a second in the air and a bit more
def paw(side, t):
    a = 2 * math.pi * (t - .5 - (.28 if side else 0)) / .56
    x, y = 214 + 30 * math.cos(a), 478 + 20 * math.sin(a) * (1 if math.sin(a) < 0 else .2) * -1
    return 600 - x if side else x, y
def busy(t): return smooth(max(0, min(1, t / .4, (3.5 - t) / .3)))
def at(side, t): w = busy(t); x, y = paw(side, t); rx = 437 if side else 163; return rx + (x - rx) * w, 562 + (y - 562) * w
def ball(n):
    def f(t):
        k = [i for i in range(n, len(THROW), 3) if THROW[i] <= t]
        if not k: x, y = at(n % 2, t); return x + (8 if n == 2 else 0), y - (44 if n == 2 else 22)
        i = k[-1]; u = (t - THROW[i]) / .56; a, b = at(i % 2, THROW[i]), at(1 - i % 2, THROW[i] + .56)
        if u < 1: return a[0] + (b[0] - a[0]) * u, a[1] + (b[1] - a[1]) * u - 1800 * u * (1 - u) - 24
        x, y = at(1 - i % 2, t); return x, y - 24 - (24 if n == 2 and t > 2.9 else 0)
    return f
for side in (0, 1): m.trace(('left', 'right')[side], lambda t, side=side: (paw(side, t), busy(t)))
for n in range(3): m.c['shift', f'ball-{n + 1}'] = ball(n)
m.stance('.2:0,12,0,.97 ' + ' '.join(f'{.5 + i * .28:.2f}:{(-6, 6)[i % 2]},6,{(-2, 2)[i % 2]},.985 {.64 + i * .28:.2f}:0,0,0,1.01' for i in range(9)) + ' 3.2:0,14,0,.96').hands('0:open 3.4:paw')
m.face('.3:0,-8 .5:-10,-16 .9:10,-18 1.35:-10,-18 1.8:10,-18 2.25:-10,-18 2.7:8,-16 3.1:0,4 3.35:0,0').turn('head', '.5:-4 .9:4 1.35:-5 1.8:5 2.25:-5 2.7:4 3.2:0').eyes('0:open .6:wide 1.5:open 2.9:happy 3.4:open').mouth('0:smile .5:o 1.4:grin 2.2:open 2.96:laugh 3.4:smile').brows('0:calm .4:up 3.3:calm')

# ================================================================ dancing together: loops of four beats with a way in and a way out
m = move('hips', 2, loop=True, note='Hands on the hips.')
m.stance('0:-58,12,8,.985 .25:0,2,0,1.02 .5:58,12,-8,.985 .75:0,2,0,1.02 1:-58,12,8,.985 1.25:-30,18,4,.965 1.5:58,12,-8,.985 1.75:30,18,-4,.965 2:-58,12,8,.985').arms(both=f'0:{HIP} 2:{HIP}')
m.turn('head', '0:-13 .5:13 1:-13 1.5:13 2:-13').eyes('0:happy .8:open 1.4:happy').mouth('0:laugh 1:grin 1.5:laugh').brows('0:up')

m = move('penguin', 2, loop=True, note='Stiff little wings, a leg up to each side.')
k = hip(46, 0, -6)
m.feet(L=f'0:0,0,0 .25:{k} .5:0,0,0 1:0,0,0 1.25:{k} 1.5:0,0,0 2:0,0,0', R=f'0:0,0,0 .5:0,0,0 .75:{k} 1:0,0,0 1.5:0,0,0 1.75:{k} 2:0,0,0')
m.stance('0:0,10,0,.975 .25:26,0,13,1.01 .5:0,10,0,.975 .75:-26,0,-13,1.01 1:0,10,0,.975 1.25:26,0,13,1.01 1.5:0,10,0,.975 1.75:-26,0,-13,1.01 2:0,10,0,.975')
m.arms(L='0:8/54 .25:0/74 .5:8/54 .75:22/44 1:8/54 1.25:0/74 1.5:8/54 1.75:22/44 2:8/54', R='0:8/54 .25:22/44 .5:8/54 .75:0/74 1:8/54 1.25:22/44 1.5:8/54 1.75:0/74 2:8/54').hands('0:open')
m.turn('head', '0:0 .25:-9 .75:9 1.25:-9 1.75:9 2:0').eyes('0:open .6:happy 1.5:open').mouth('0:o .5:smile 1:o 1.5:laugh').brows('0:up')

m = move('jumping', 2, loop=True, note='Jumps: arms and legs out, arms and legs in.')
m.stance('0:0,32,0,.9 .12:0,-6,0,1.07 .3:0,-70,0,1 .46:0,0,0,1.04 .5:0,28,0,.91 .62:0,-6,0,1.07 .8:0,-70,0,1 .96:0,0,0,1.04 1:0,32,0,.9 1.12:0,-6,0,1.07 1.3:0,-70,0,1 1.46:0,0,0,1.04 1.5:0,28,0,.91 1.62:0,-6,0,1.07 1.8:0,-70,0,1 1.96:0,0,0,1.04 2:0,32,0,.9')
m.air('0:0 .12:0 .14:1 .45:1 .46:0 .62:0 .64:1 .95:1 .96:0 1.12:0 1.14:1 1.45:1 1.46:0 1.62:0 1.64:1 1.95:1 1.96:0 2:0').feet(both='0:0,0,0 .13:0,0,0 .45:22,0,10 .63:22,0,10 .95:0,0,0 1.13:0,0,0 1.45:22,0,10 1.63:22,0,10 1.95:0,0,0 2:0,0,0').legs(both='0:0,0,0 .14:0,6,4 .3:14,-8,24 .46:12,2,10 .64:12,6,10 .8:4,-8,6 .96:0,0,0 1.14:0,6,4 1.3:14,-8,24 1.46:12,2,10 1.64:12,6,10 1.8:4,-8,6 2:0,0,0')
m.arms(both='0:-6/-40 .3:96/12 .5:104/16 .8:20/-20 1:-6/-40 1.3:96/12 1.5:104/16 1.8:20/-20 2:-6/-40').hands('0:paw .2:open .7:paw 1.2:open 1.7:paw').eyes('0:happy').mouth('0:laugh').brows('0:up')
for d in ('hips', 'penguin', 'jumping'): into(d, d + '-start'); outof(d, d + '-end')
for step, then in ('hips', 'jumping'), ('penguin', 'hips'), ('jumping', 'penguin'): medley(f'party-{step}', *(n + part for n in (step, then) for part in ('-start', '', '-end')))
medley('party-kick', 'dance-kick', 'dance-arms-up', 'dance-kick'); medley('party-roll', 'dance-roll-hands', 'dance-spin-feel', 'dance-roll-hands')

# ================================================================ laughing at the monkey
m = move('point-laugh', 2.8, note='Points at it and laughs.')
m.stance('.2:-12,10,-3,.96 .42:16,4,4,1.02 ' + beat(.56, .13, *['16,13,4,.955', '14,2,3,1.015'] * 6) + ' 2.3:0,12,0,.97 2.5:0,0,0,1.01')
m.arms(R='.2:@368,470 .42:66/13*1.16 .6:60/10*1.08 .82:66/14*1.12 1.1:58/10*1.06 1.4:66/13*1.12 1.8:60/10*1.08 2.1:64/12*1.1 2.4:8/-10', L=f'.42:{TUMMY} 1:@262,550 1.5:{TUMMY} 2.1:@262,550 2.4:4/-6')
m.face('.2:-6,0 .42:18,-4 .9:14,-12 1.4:18,-4 1.9:14,-12 2.2:10,0 2.5:0,0').turn('head', '.42:6 .8:-4 1.3:7 1.8:-3 2.3:0').eyes('0:open .14:right .5:happy 2.3:open').mouth('0:smile .3:laugh 2.36:smile').brows('0:calm .2:up 2.3:calm').look('hand-right', '0:paw .32:point 2.24:paw')

m = move('knee-slap', 2.8, note='Bends with laughter and slaps his knee at .6, at 1 and at 1.4.')
up, hit = '96/30', '@226,568'
m.arms(L=f'.4:{up} .6:{hit} .8:{up} 1:{hit} 1.2:{up} 1.4:{hit} 1.7:40/-30 2.1:@258,540 2.3:@262,548 2.55:4/-6', R='.5:@342,540 1.5:@342,536 2.1:@342,540 2.55:4/-6')
m.stance('.2:0,-8,2,1.04 .4:6,-4,3,1.03 .6:-18,34,-8,.9 .8:4,4,2,1 1:-18,34,-8,.9 1.2:4,4,2,1 1.4:-18,36,-8,.89 1.7:8,-4,5,1.03 1.86:8,6,5,.98 2.02:8,-4,5,1.02 2.18:6,8,3,.98 2.4:0,0,0,1.01')
m.feet(L=f'.42:0,0,0 .58:{hip(24, 0, -30)} .8:0,0,0 .98:{hip(24, 0, -30)} 1.2:0,0,0 1.38:{hip(24, 0, -30)} 1.6:0,0,0').face('.4:0,-10 .6:-4,14 .8:0,-6 1:-4,14 1.2:0,-6 1.4:-4,14 1.7:2,-14 2.2:2,-12 2.5:0,0').turn('head', '.6:6 .8:-4 1:6 1.2:-4 1.4:6 1.75:-6 2.2:4 2.5:0')
m.eyes('0:open .3:happy 2.45:open').mouth('0:smile .2:laugh 2.5:smile').brows('0:calm .2:up 2.4:calm')

m = move('roll-laugh', 4, headlag=0, note='Falls on his back and rolls about with laughter, towards the viewer\'s left.')
def lie(t, x, d):  # rolls about his middle
    a = math.radians(d - 86); return f'{t:.2f}:{44 + x - 290 * math.sin(a):.0f},{290 * math.cos(a) - 170:.0f},{d - 86},1'
rock = [lie(1.1 + i * .3, (-26, 26)[i % 2], (-7, 8)[i % 2]) for i in range(7)]
m.stance(f'.25:8,18,5,.95 .5:40,10,-14,1 .74:200,-60,-56,1.02 .88:326,-136,-86,.97 {" ".join(rock)} 3.2:326,-134,-80,1 3.46:170,-40,-40,.97 3.66:0,34,6,.92 3.84:0,-4,0,1.03')
m.air('.55:0 .7:1 3.42:1 3.56:0'); kick = lambda p: '.6:0,0,0 .9:0,-6,24 ' + ' '.join(f'{1.1 + i * .15:.2f}:{(4, -6)[(i + p) % 2]},{(-12, 4)[(i + p) % 2]},{(44, -8)[(i + p) % 2]}' for i in range(14)) + ' 3.3:0,0,0'
m.legs(L=kick(0), R=kick(1)).arms(both=f'.25:20/-40 .5:70/20 .74:100/20 1:{TUMMY} 1.6:@262,550 2.2:{TUMMY} 2.8:@262,550 3.2:60/10 3.6:10/-20')
m.face('.3:0,-12 .9:0,-8 1.3:-10,-6 1.7:10,-6 2.1:-10,-6 2.5:10,-6 3:0,-4 3.6:0,4 3.9:0,0').turn('head', '.74:14 1.1:8 1.3:-5 1.6:9 1.9:-5 2.2:9 2.5:-5 2.9:6 3.4:0').eyes('0:open .16:happy 3.7:open').mouth('0:smile .12:laugh 3.74:smile').brows('0:calm .14:up 3.7:calm').turn('tail', '.7:0 .95:-60 3.1:-60 3.5:0')

m = move('wipe-tear', 1.6, note='After all that laughing.')
m.arms(L='.2:10/-40 .46:@246,262*1.28~8,-40 .66:@236,268*1.28~8,-40 .84:@246,262*1.28~8,-40 1.1:20/-20 1.36:-3/-3').look('hand-left', '0:paw .3:cover 1.04:paw').stance('.2:0,-6,0,1.03 .46:4,10,2,.97 .84:4,8,2,.98 1.1:0,14,0,.955 1.36:0,-3,0,1.015')
m.face('.46:5,4 .84:5,4 1.12:0,7 1.4:0,0').turn('head', '.46:7 .84:5 1.12:-3 1.4:0').eyes('0:happy .98:open 1.1:closed 1.22:open').mouth('0:grin .9:o 1.24:smile').brows('0:up 1.3:calm')

# ================================================================ touched by the child
m = move('tickled', 1.6, note='Wriggles: not there!')
m.stance('.12:0,-8,0,1.05 .26:-12,18,-5,.95 .42:14,14,6,.965 .58:-12,16,-6,.955 .74:12,14,5,.965 .9:-6,12,-3,.97 1.2:0,0,0,1.01').arms(both=f'.12:40/30 .3:{TUMMY} .6:@262,550 .9:{TUMMY} 1.2:6/-10')
m.turn('head', '.26:8 .42:-9 .58:8 .74:-8 .95:4 1.25:0').face('.12:0,-8 .3:0,8 .9:0,6 1.2:0,-2').eyes('0:open .08:wide .24:happy 1.2:open').mouth('0:smile .08:o .24:laugh 1.24:smile').brows('0:calm .08:up 1.2:calm')

m = move('squirm', 2.2, note='More tickling: folds up, kicks, escapes sideways.')
m.stance('.12:0,-10,0,1.06 .3:-16,36,-10,.88 .5:10,30,6,.9 .7:-14,36,-9,.88 .9:12,30,7,.9 1.15:30,-6,12,1.04 1.4:34,8,10,.98 1.7:10,4,3,.99 1.95:0,0,0,1.01').feet(L=f'.3:0,0,0 .44:{hip(30, 0, -14)} .6:0,0,0 .74:{hip(30, 0, -14)} .9:0,0,0 1.04:{hip(20, 0, -8)} 1.2:0,0,0')
m.arms(both=f'.12:50/40 .3:{TUMMY} .9:@262,550 1.15:66/60 1.45:58/66 1.8:4/-8').turn('head', '.3:9 .5:-9 .7:9 .9:-8 1.2:-10 1.5:-6 1.9:0').face('.12:0,-10 .3:0,12 .9:0,12 1.2:-10,-4 1.6:-12,0 1.9:0,0').eyes('0:open .08:wide .22:happy 1.1:left 1.75:open').mouth('0:smile .08:o .22:laugh 1.8:smile').brows('0:calm .08:up 1.8:calm').hands('0:paw 1:open 1.7:paw')

m = move('leg-right', 1.5, note='Lifts the leg on the viewer\'s right and shakes it.')
k, q = hip(40, 0, -10), hip(52, 0, -20)
m.feet(R=f'.12:0,0,0 .32:{k} .46:{q} .6:{k} .74:{q} .88:{k} 1.1:0,0,0').stance('.14:6,10,0,.975 .34:-26,-2,-7,1.02 .6:-28,2,-8,1 .88:-26,0,-7,1.01 1.12:0,14,0,.96 1.3:0,-2,0,1.01').arms(L='.34:60/20 .6:50/26 .88:58/20 1.15:4/-6', R='.34:40/-50 .88:36/-50 1.15:4/-6')
m.face('.14:0,0 .34:14,12 .88:14,12 1.15:0,0').turn('head', '.34:6 .6:-2 .88:5 1.15:0').eyes('0:open .2:right .5:happy 1.16:open').mouth('0:smile .16:o .4:laugh 1.2:smile').brows('0:calm .14:up 1.2:calm'); right(m, 'leg-left')

m = move('leg-jump-right', 2, note='Hops on one leg, three times, and lands on both.')
hold = hip(34, 6, -34)
m.stance('.16:-10,26,-2,.93 .28:-16,-4,-4,1.05 .42:-18,-64,-5,1 .56:-18,0,-4,1.03 .64:-18,22,-4,.94 .74:-18,-4,-4,1.04 .88:-18,-64,-6,1 1.02:-18,0,-4,1.03 1.1:-16,22,-4,.94 1.2:-12,-4,-2,1.05 1.38:-4,-90,2,1 1.56:0,0,0,1.05 1.66:0,30,0,.9 1.84:0,-2,0,1.02')
m.air('.28:0 .3:1 .55:1 .56:0 .74:0 .76:1 1.01:1 1.02:0 1.2:0 1.22:1 1.55:1 1.56:0').feet(R=f'.1:0,0,0 .26:{hold} 1.2:{hold} 1.5:0,0,0').legs(L='.29:0,6,0 .42:2,-8,6 .55:0,0,0 .75:0,6,0 .88:2,-8,6 1.02:0,0,0 1.21:0,6,0 1.38:10,-10,24 1.56:0,0,0', R=f'.29:{hold} 1.02:{hold} 1.21:{hold} 1.38:10,-10,24 1.56:0,0,0')
m.arms(L='.16:10/-20 .42:76/20 .64:60/26 .88:80/18 1.1:60/26 1.38:100/14 1.62:30/10 1.82:-4/-6', R='.2:30/-60 1.1:34/-60 1.38:100/14 1.62:30/10 1.82:-4/-6').turn('head', '.42:6 .88:-4 1.38:0').eyes('0:open .14:right .5:open 1.2:happy 1.64:closed 1.76:open').mouth('0:smile .14:o .4:laugh 1.8:smile').brows('0:calm .14:up 1.8:calm').hands('0:paw .26:open 1.66:paw'); right(m, 'leg-jump-left')

m = move('leg-stamp-right', 2.6, note='Stamps three times: now leave that foot alone! And laughs.')
st = [.34, .74, 1.14]
m.feet(R='.14:0,0,0 ' + ' '.join(f'{t:.2f}:8,-62,10 {t + .14:.2f}:0,0,0 {t + .24:.2f}:0,0,0' for t in st)).stance('.14:-8,8,-2,.98 ' + ' '.join(f'{t:.2f}:-18,-6,-6,1.04 {t + .15:.2f}:-4,16,2,.945 {t + .26:.2f}:-8,4,-1,1' for t in st) + ' 1.7:0,0,0,1.01 1.84:-4,12,-3,.96 1.98:4,2,3,1.01 2.12:4,12,3,.96 2.3:0,0,0,1.01')
m.arms(both=f'.3:{HIP} 1.4:{HIP} 1.66:20/-60 2.1:22/-80 2.36:-3/-5').face('.3:0,-4 ' + ' '.join(f'{t + .15:.2f}:0,10 {t + .3:.2f}:0,0' for t in st) + ' 1.8:0,-12 2.2:0,-10 2.45:0,0').turn('head', '.34:-5 .6:5 .9:-4 1.3:5 1.7:-5 2.1:5 2.4:0')
m.eyes('0:open .14:wide .44:closed .64:open .84:closed 1.04:open 1.24:closed 1.6:happy 2.4:open').mouth('0:smile .14:o .4:grin 1.56:laugh 2.44:smile').brows('0:calm .3:think 1.56:up 2.4:calm'); right(m, 'leg-stamp-left')

m = move('paw-right', 1.5, note='High five with the paw on the viewer\'s right.')
m.arms(R='.16:-8/-40 .36:84/42*1.1 .5:92/34*1.18 .6:78/46*1.06 .9:84/40*1.1 1.2:6/-10', L='.36:10/-30 .9:8/-26 1.2:-3/-3').look('hand-right', '0:paw .22:open 1.1:paw').stance('.16:-6,16,-2,.955 .36:6,-4,3,1.03 .5:12,-8,4,1.045 .62:2,6,1,.985 .9:4,0,2,1.01 1.2:0,6,0,.985')
m.face('.16:0,5 .5:14,-5 .9:12,-3 1.2:0,0').turn('head', '.36:5 .62:-4 .9:4 1.25:0').eyes('0:open .2:right .56:happy 1.14:open').mouth('0:smile .2:open .5:laugh 1.2:smile').brows('0:calm .2:up 1.2:calm'); right(m, 'paw-left')

m = move('cheek-right', 1.5, note='Leans into a stroke on the cheek at the viewer\'s right.')
m.stance('.16:-4,4,-1,.99 .4:12,8,4,.98 .7:16,6,5,.985 1:12,8,4,.98 1.25:0,0,0,1.01').face('.16:-8,0 .4:14,6 .7:16,2 1:13,6 1.28:0,0').turn('head', '.16:-4 .4:10 .6:14 .8:10 1:13 1.28:0').arms(both='.4:10/-30 1:10/-30 1.28:0/0')
m.eyes('0:open .2:closed .5:happy 1.14:open').mouth('0:smile .44:grin 1.2:smile').brows('0:calm .16:up 1.2:calm').grow('cheeks', '.3:1,1 .5:1.05,1.4 1.05:1.05,1.4 1.25:1,1'); right(m, 'cheek-left')

m = move('nose-boop', 1.4, note='Poked on the nose: pulls back, twitches it, giggles.')
m.shift('muzzle', '.1:0,0 .16:0,8 .3:0,-2 .44:9,0 .54:-9,0 .64:9,0 .74:-9,0 .86:0,0').stance('.1:0,0,0,1 .24:0,-14,0,1.06 .5:0,4,0,.985 .9:0,10,0,.97 1.15:0,0,0,1.01').shift('head', '.1:0,0 .24:0,-6 .5:0,2 .9:0,8 1.15:0,0')
m.turn('head', '.24:-3 .5:5 .9:-5 1.15:0').arms(both='.24:50/60 .5:40/64 .9:14/-40 1.2:0/0').hands('0:paw .16:open .8:paw').eyes('0:open .1:closed .2:wide .8:happy 1.14:open').mouth('0:smile .12:o .7:grin 1.16:smile').brows('0:calm .1:up 1.14:calm')

m = move('funny-face', 2.7, note='Pulls his cheeks wide, then blows them up until they pop.')
m.arms(both='.2:8/-30 .46:@184,352 .66:@172,356 .86:@186,352 1.06:@172,356 1.26:@190,352 1.46:20/-50 1.66:@196,360 2:@192,356 2.14:70/40 2.4:4/-8').grow('mouth', '.36:1,1 .46:1.2,1.1 .66:1.7,.9 .86:1.3,1.1 1.06:1.75,.9 1.3:1,1 1.6:.6,.5 2.04:.6,.5 2.12:1.3,1.4 2.4:1,1')
m.grow('cheeks', '1.4:1,1 1.66:1.1,1.8 2.04:1.16,2.3 2.12:1,1').grow('head', '1.4:1,1 2.04:1.07,1.04 2.12:.97,1 2.3:1,1').face('.46:0,2 .66:0,-4 1.06:0,-4 1.4:0,4 2.04:0,-6 2.14:0,6 2.4:0,0').turn('head', '.66:8 .86:0 1.06:-8 1.3:0 1.7:4 2.04:-4 2.2:3 2.4:0')
m.stance('.2:0,-4,0,1.02 .46:0,10,0,.975 1.3:0,8,0,.98 1.6:0,4,0,.99 2.04:0,-10,0,1.05 2.14:0,18,0,.94 2.4:0,0,0,1.01').eyes('0:open .5:wide 1.3:open 1.7:wide 2.08:closed 2.2:happy 2.54:open').mouth('0:smile .3:grin 1.4:o 2.14:laugh 2.56:smile').brows('0:calm .4:up 2.5:calm').hands('0:paw .36:point 1.36:paw 2.06:open 2.4:paw')

# ================================================================ friends and family
m = move('curtsy', 2, note='A little bow with a skirt, or without.')
m.arms(both='.2:30/-20 .5:@192,572 1.1:@192,568 1.4:40/10 1.7:-3/-5').feet(R='.2:0,0,0 .4:-30,-8,-14 1.2:-30,-8,-14 1.5:0,0,0').stance('.2:0,-8,0,1.03 .55:-6,34,-3,.91 .9:-6,30,-3,.92 1.3:4,-10,2,1.04 1.6:0,6,0,.98')
m.face('.2:0,-5 .55:0,16 .95:0,13 1.3:0,-6 1.65:0,0').shift('head', '.55:0,12 .95:0,10 1.3:0,0').turn('head', '.55:-6 .95:-4 1.3:7 1.7:0').eyes('0:open .4:closed 1.1:happy 1.6:open').mouth('0:smile 1.16:laugh 1.66:smile').brows('0:calm .3:up 1.6:calm')

m = move('show-off', 3, note='Straightens a bow at the neck, then turns to be admired.')
m.arms(both='.2:10/-40 .45:@274,428 .65:@266,422 .85:@276,430 1.05:@266,422 1.3:20/-40 1.6:58/50 1.9:50/56 2.2:58/50 2.6:4/-6').hands('0:paw 1.46:open 2.4:paw').stance('.2:0,-4,0,1.02 .45:0,8,0,.98 1.05:0,8,0,.98 1.35:-10,14,-3,.96 1.6:10,-8,5,1.04 1.9:10,2,4,1 2.2:-8,-4,-4,1.02 2.6:0,7,0,.98')
m.face('.45:0,12 1.05:0,12 1.3:0,0 1.6:14,-8 1.9:12,-6 2.2:-12,-6 2.6:0,0').turn('head', '.45:-5 .75:5 1.05:-5 1.6:8 2.2:-8 2.6:0').eyes('0:open 1.5:happy 2.1:open 2.3:happy 2.7:open').brows('0:calm .3:up 2.7:calm')

speak(again('show-off', 'dress-up', 'The same while talking.'), .1, 2.7)

m = move('slide-in', 1, note='Comes sliding in from the viewer\'s right, on his heels, and stops.')
m.stance('0:0,16,22,.97 .16:0,18,20,.96 .34:-10,20,-12,.95 .52:4,0,5,1.03 .72:-2,6,-2,.985').feet(both='0:-10,-6,-18 .2:-10,-6,-18 .38:0,0,0').arms(L='0:70/30 .18:80/24 .36:96/10 .56:40/30 .8:0/-4', R='0:80/20 .18:66/30 .36:30/-40 .56:40/30 .8:0/-4')
m.face('0:-14,0 .3:-14,4 .6:0,-6 .85:0,0').turn('head', '0:-10 .36:10 .56:-5 .8:0').eyes('0:wide .4:closed .52:happy .86:open').mouth('0:o .42:laugh .9:smile').brows('0:up .86:calm').hands('0:open .6:paw')

piece('slide-in', 'skid', 0, .3)
made('here-i-am', 2.9, [by('slide-in'), by('laugh')], lambda t: (0, t + .3, 1) if t < .7 else (1, t - .7, 1), note='Goes on where skid ends: stops, and laughs.'); inner(by('slide-in'))

m = move('there-he-is', 3, note='Looks for somebody; at 1.3 there he comes, on the viewer\'s right.')
m.arms(R='.25:&326,392 .5:&328,384 .75:&326,392 1.1:&328,386 1.36:70/40 1.6:60/48 1.85:@318,440 2:@300,452 2.2:@318,440 2.35:@300,452 2.6:6/-8', L='.25:@318,474 1.1:@318,474 1.36:60/50 1.6:50/56 1.85:@282,440 2:@300,452 2.2:@282,440 2.35:@300,452 2.6:6/-8')
m.stance('.2:-4,6,1,.985 .4:-10,0,-4,1.01 .75:10,2,4,1 1.1:-6,2,-2,1 1.28:0,20,0,.945 1.42:14,-16,4,1.08 1.6:12,4,3,.985 1.85:10,-6,3,1.03 2:10,10,3,.965 2.2:10,-6,3,1.03 2.35:10,10,3,.965 2.7:0,0,0,1.01').face('.4:-22,-2 .6:-4,4 .8:22,-2 1.1:-12,-8 1.4:22,-4 2.4:18,-6 2.7:0,0').turn('head', '.4:-8 .8:8 1.1:-6 1.42:8 1.85:-3 2.1:6 2.35:-2 2.7:0')
m.eyes('0:open .28:left .6:right 1:open 1.26:wide 1.8:happy 2.7:open').mouth('0:smile .3:o 1.66:laugh 2.74:smile').brows('0:calm .25:think 1.26:up 2.7:calm').look('hand-right', '0:paw .24:point 1.16:open 2.5:paw').look('hand-left', '0:paw 1.3:open 2.5:paw').blink(.56)
speak(again('laugh', 'tell-laughing', 'Talks between the laughs.'), .1, 1.9)
m = move('hi-on', .8, loop=True, note='Waves on.')
m.stance('0:7,0,3,1 .4:7,4,3,.99 .8:7,0,3,1').arms(L='0:94/2 .2:99/48 .4:94/2 .6:99/46 .8:94/2', R='0:13/-13 .4:16/-16 .8:13/-13').turn('head', '0:6 .2:9 .4:6 .6:9 .8:6').look('hand-left', '0:open').mouth('0:open .5:laugh').brows('0:up')
into('hi-on', 'hi-up', .45); outof('hi-on', 'hi-down', .45)

def shade(m, *keys):
    """The paw on the viewer's left shades the eyes, as if he looked far away: [(time, how far it has come)]. The head leans to it by 10 and sinks by 30."""
    w = Curve([(t, (far,), 's') for t, far in keys])
    for kind, part, there in ('turn', 'arm-left', (134,)), ('turn', 'hand-left', (92,)), ('shift', 'arm-left', (-26, -30)), ('grow', 'arm-left', (1.1, 2.83)), ('grow', 'hand-left', (.39, 1.94)):
        last = 4 if kind == 'grow' else 1  # it grows so long only when it has all but arrived
        m.c[kind, part] = lambda t, rest=REST[kind], there=there, last=last: tuple(a + (b - a) * w.at(t)[0] ** last for a, b in zip(rest, there))
    return m


m = speak(move('explore', 3, note='A paw over the eyes: what is there? And there!'), .1, 2.7)
m.arms(R='.2:4/-20 .45:@388,548 1.5:@388,548 1.66:40/-30 1.86:70/14*1.16 2.06:64/10*1.08 2.24:70/14*1.14 2.6:4/-6').look('hand-right', '0:paw 1.72:point 2.46:paw').look('hand-left', '0:paw .3:cover 2.5:paw')
shade(m, (0, 0), (.14, -.06), (.42, 1.03), (.56, 1), (1.2, .97), (1.5, 1), (2.36, .98), (2.7, 0), (3, 0))
m.stance('.16:0,-6,0,1.03 .44:0,10,0,.97 .7:-18,4,-6,.99 1.1:-16,2,-5,1 1.26:0,12,0,.97 1.5:16,2,4,1 1.86:18,-8,5,1.04 2.06:14,4,4,.99 2.24:17,-4,5,1.02 2.6:0,7,0,.98')
m.turn('head', '.16:3 .44:-11 .7:-13 1.1:-12 1.5:-7 2.3:-7 2.7:0').shift('head', '.16:0,-4 .44:-8,32 2.3:-8,30 2.7:0,0').face('.44:0,4 .7:-20,0 1.1:-20,-3 1.5:18,0 2.3:20,-3 2.7:0,0').eyes('0:open .4:left 1.2:open 1.34:right 2.44:open').brows('0:calm .3:up 2.6:calm').blink(1.2)

m = speak(move('stir-bowl', 3, note='Holds a bowl in the left arm, stirs with the right paw, tastes.'), .1, 1.7)
m.arms(L='.3:@262,556 2:@262,556 2.5:4/-6').trace('right', lambda t: ((322 + 24 * math.sin(2 * math.pi * t / .42), 500 - 12 * math.cos(2 * math.pi * t / .42)) if t < 1.75 else (322 + 36 * smooth(min(1, (t - 1.75) / .25)), 490 - 84 * smooth(min(1, (t - 1.75) / .25))), smooth(max(0, min(1, t / .3, (2.8 - t) / .3)))))
m.stance('.3:0,8,0,.98 .55:-6,8,-2,.985 .8:6,8,2,.98 1.05:-6,8,-2,.985 1.3:6,8,2,.98 1.6:0,6,0,.985 2:0,-4,0,1.02 2.3:0,8,0,.975 2.6:0,-2,0,1.01').face('.3:0,12 1.6:0,12 2:0,-4 2.3:0,-6 2.7:0,0').turn('head', '.55:-4 1.05:4 1.5:-4 2.05:6 2.4:-6 2.7:0').eyes('0:open 2:closed 2.2:happy 2.8:open').brows('0:calm .3:up 2.8:calm')

m = again('peekaboo', 'peekaboo-baby', 'As peekaboo, with short arms that stretch to reach the eyes.')
hide, peep = '@221,262*1.85~8,-36', '@213,272*1.85~8,-36'
m.arms(both=f'.16:10/-20 .46:{hide} .9:{peep} 1.3:{hide} 1.66:{hide} 1.86:98/22*1.1 2.02:88/6 2.2:92/14 2.44:88/8 2.74:-4/-6')

m = move('raspberry', 3, note='Giggles, and blows raspberries at .5, 1.2 and 2.')
br = [(.5, .34), (1.2, .34), (2, .56)]
m.grow('cheeks', ' '.join(f'{t - .14:.2f}:1,1 {t:.2f}:1.1,1.7 {t + d:.2f}:1.04,1.3 {t + d + .1:.2f}:1,1' for t, d in br)).grow('mouth', ' '.join(f'{t - .12:.2f}:1,1 ' + ' '.join(f'{t + i * .06:.2f}:{(1, .75)[i % 2]},{(.5, .8)[i % 2]}' for i in range(int(d / .06))) + f' {t + d + .06:.2f}:1,1' for t, d in br))
m.stance('.2:0,-6,0,1.04 ' + ' '.join(f'{t:.2f}:{(-6, 6, 0)[i]},16,{(-3, 3, 0)[i]},.95 {t + d:.2f}:{(-6, 6, 0)[i]},12,{(-3, 3, 0)[i]},.965 {t + d + .16:.2f}:0,-6,0,1.035' for i, (t, d) in enumerate(br)) + ' 2.85:0,4,0,.99')
m.arms(both='.2:40/30 .5:10/-50 .84:10/-50 1:60/40 1.2:10/-50 1.54:10/-50 1.72:70/40 2:6/-50 2.56:6/-50 2.72:40/30').hands('0:paw .1:open .4:paw .9:open 1.14:paw 1.6:open 1.94:paw').turn('head', '.5:-7 1:5 1.2:8 1.7:-5 2:0 2.3:-5 2.56:5 2.8:0').face('.5:0,7 1:0,-7 1.2:0,7 1.7:0,-7 2:0,9 2.56:0,6 2.8:0,0')
m.eyes('0:open .16:happy .46:closed .86:happy 1.16:closed 1.56:happy 1.96:closed 2.6:happy 2.9:open').mouth('0:smile .14:laugh .4:o .92:laugh 1.1:o 1.62:laugh 1.9:o 2.66:laugh 2.94:smile').brows('0:up 2.9:calm')

# ================================================================ in the garden: coming, going, held by the child
m = move('run-in', 3.2, note='Runs to the viewer\'s right, braces his heels from 2.6 on, and stands.')
def gallop(ph):
    def f(t):
        w = max(0, min(1, t / .2, (2.66 - t) / .12)); p = (t / .4 + ph) % 1; out = -70 * math.cos(2 * math.pi * p); up = max(0, math.sin(2 * math.pi * p)) * 60
        b = smooth(max(0, min(1, (t - 2.6) / .1, (3.02 - t) / .16)))
        return out * w + b * (42 + 10 * ph), -up * w, (-.5 * out * math.cos(math.pi * p)) * .4 * w - 22 * b
    return Func(f)
m.step = {'left': gallop(0), 'right': gallop(.5)}
m.stance('.12:-16,18,-4,.96 .24:10,0,14,1.02 ' + ' '.join(f'{.4 + i * .2:.2f}:{(14, 10)[i % 2]},{(-14, 6)[i % 2]},{(15, 12)[i % 2]},{(1.04, .985)[i % 2]}' for i in range(11)) + ' 2.62:-20,20,-16,.97 2.8:-26,24,-19,.96 3:8,4,6,1.02')
for side, sg in (('left', 1), ('right', -1)):
    m.c['turn', 'arm-' + side] = lambda t, sg=sg: (sg * (26 * max(0, min(1, t / .2, (2.6 - t) / .1)) + 70 * smooth(max(0, min(1, (t - 2.56) / .12, (3.1 - t) / .2)))) - 30 * math.cos(2 * math.pi * t / .4) * max(0, min(1, t / .2, (2.6 - t) / .1)),)
    m.c['turn', 'hand-' + side] = lambda t, sg=sg: (sg * (-84 * max(0, min(1, t / .2, (2.6 - t) / .1)) + 30 * smooth(max(0, min(1, (t - 2.56) / .12, (3.1 - t) / .2)))),)
m.face('.2:16,-2 2.5:16,-4 2.66:14,6 2.9:8,6 3.1:0,0').turn('head', ' '.join(f'{.3 + i * .2:.2f}:{(5, -3)[i % 2]}' for i in range(12)) + ' 2.7:14 3:-4').eyes('0:open .1:right .9:happy 1.5:right 2.5:wide 2.66:closed 2.94:happy 3.12:open').mouth('0:smile .1:laugh 2.5:o 2.66:grin 2.94:laugh 3.12:smile').brows('0:calm .1:up 3.1:calm').hands('0:paw 2.56:open 3:paw')

for side in ('left', 'right'):
    for w in ('walk-', 'happy-walk-'): into(w + side, w + side + '-start', .4); outof(w + side, w + side + '-stop', .6)

FLOAT = '0:1 {0}:1'


def about(x, y, turn, size=lambda t: (1, 1)):
    """A turn about any point of the friend's drawing, as shift and turn of the body, which may be stretched meanwhile."""
    def f(t):
        a = math.radians(turn(t)); vx, vy = x - 300, y - 770; ux, uy = (v * k for v, k in zip((vx, vy), size(t)))
        return vx - ux * math.cos(a) + uy * math.sin(a), vy - ux * math.sin(a) - uy * math.cos(a), turn(t)
    return f


def ride(m, way, **things):
    """The friend and his toy move as one; things are the toy's parts with their joints, as they lie in the friend's drawing."""
    own, lean = (m.c.get((k, 'body')) or (lambda t, k=k: REST[k]) for k in ('shift', 'turn'))
    own, lean = (c.at if isinstance(c, Curve) else c for c in (own, lean))

    def shift(t):
        x, y, a = way(t); a = math.radians(a); u, v = own(t)
        return x + u * math.cos(a) - v * math.sin(a), y + u * math.sin(a) + v * math.cos(a)
    m.c['shift', 'body'] = shift; m.c['turn', 'body'] = lambda t: (way(t)[2] + lean(t)[0],)
    for part, (jx, jy) in things.items():
        def place(t, jx=jx - 300, jy=jy - 770):
            x, y, a = way(t); a = math.radians(a); return x + jx * math.cos(a) - jy * math.sin(a) - jx, y + jx * math.sin(a) + jy * math.cos(a) - jy
        m.c['shift', part] = place; m.c['turn', part] = lambda t: way(t)[2:]
    return m if m.airk else m.air(FLOAT.format(m.length))


def in_paw(m, t, joint):
    """Where a thing of the toy's is when its joint, as it lies in the friend's drawing, is in his right paw, and how the paw is turned."""
    x, y = m.point('hand-right', 437, 562, t); a = m.world('hand-right', t); return x - joint[0], y - joint[1], math.degrees(math.atan2(a[2], a[0]))


KICK = '10,-14,44', '2,16,-8'  # a leg that paddles: up to the side and down
m = move('held-tummy', 2.4, loop=True, note='Hangs from the finger by the tummy, rocks to and fro and swims in the air with all fours.')
m.osc('shift', 'body', ((0, 6), 4, 0), base=(0, -8)); ride(m, about(300, 560, lambda t: 10 * math.sin(2 * math.pi * t / 2.4)))
m.legs(L=beat(0, .3, *KICK * 4, KICK[0]), R=beat(0, .3, *KICK[::-1] * 4, KICK[1]))
m.arms(L=beat(0, .3, *['66/10', '104/34'] * 4, '66/10'), R=beat(0, .3, *['104/34', '66/10'] * 4, '104/34')).hands('0:open')
m.turn('head', '0:0 .6:-9 1.2:0 1.8:9 2.4:0').face('0:0,-6 .6:9,-4 1.2:0,-9 1.8:-9,-4 2.4:0,-6').eyes('0:wide .5:happy 1.7:open').mouth('0:laugh 1.75:o 2.05:laugh').brows('0:up').blink(2.1)

m = move('picked-up', .45, note='Whoops! Pulled long, then everything flies up; ends as held-tummy begins.')
m.air('0:1 .45:1').stance('0:0,0,0,1 .09:0,6,0,1.1 .22:0,-16,0,.95 .34:0,-6,0,1.03 .45:0,-8,0,1').legs(L=f'0:0,0,0 .1:0,20,-4 .24:14,-18,50 .45:{KICK[0]}', R=f'0:0,0,0 .1:0,20,-4 .24:14,-18,50 .45:{KICK[1]}')
m.arms(L='0:rest .09:-8/-10 .22:112/30 .34:60/4 .45:66/10', R='0:rest .09:-8/-10 .22:112/30 .34:96/24 .45:104/34').hands('0:paw .12:open').face('0:0,0 .09:0,9 .24:0,-12 .45:0,-6').eyes('0:wide').mouth('0:smile .05:o .3:laugh').brows('0:up')

m = move('held-face', 2.4, loop=True, note='Held by the face: hangs on to the finger with both paws, and the rest of him swings below.')
A, LONG = lambda t: 15 * math.sin(2 * math.pi * t / 1.2), lambda t: (.97, 1.05)
ride(m, about(300, 250, A, LONG)); m.c['grow', 'body'] = LONG; m.c['turn', 'head'] = lambda t: (-.8 * A(t),)
m.legs(L='0:0,12,-10 .3:2,10,26 .6:0,12,10 .9:0,14,-14 1.2:0,12,-10 1.5:2,10,26 1.8:0,12,10 2.1:0,14,-14 2.4:0,12,-10', R='0:0,12,10 .3:0,14,-14 .6:0,12,-10 .9:2,10,26 1.2:0,12,10 1.5:0,14,-14 1.8:0,12,-10 2.1:2,10,26 2.4:0,12,10')
m.arms(both=beat(0, .6, *['@262,360', '@256,352'] * 2, '@262,360')).grow('cheeks', '0:1.08,1.5 1.2:1.1,1.7 2.4:1.08,1.5').eyes('0:wide .45:happy 1.65:wide 2.1:happy').mouth('0:o .4:laugh 1.6:o 2:laugh').brows('0:up')

m = move('put-down', 1, note='Begins in the air, where the child let go; lands at .16.')
m.stance('0:0,-8,0,1 .04:0,-14,0,1.02 .16:0,0,0,1.06:i .27:0,42,0,.86:o .5:0,-5,0,1.04 .7:0,6,0,.985 .86:0,-1,0,1').air('0:1 .15:1 .16:0').legs(both='0:8,0,24 .16:0,4,0')
m.arms(both='0:66/14 .08:100/16 .27:34/20 .48:60/40 .76:-4/-6').face('0:0,-4 .16:0,-8 .28:0,10 .5:0,-4 .75:0,0').turn('head', '0:-4 .27:4 .55:-3 .8:0').eyes('0:open .1:wide .2:closed .42:happy .84:open').mouth('0:laugh .1:o .22:grin .42:laugh .86:smile').brows('0:up .84:calm').hands('0:open .6:paw')

m = move('happy-hop', 1.2, note='One jump to the side: in the air from .28 to .6, while the scene moves him.')
m.stance('.16:0,38,0,.9 .28:0,-8,0,1.1:i .44:0,-110,0,1:o .6:0,0,0,1.06:i .7:0,34,0,.87:o .88:0,-5,0,1.04 1.04:0,3,0,.99').air('.28:0 .3:1 .59:1 .6:0').legs(both='.29:0,6,0 .44:12,-16,34 .59:0,0,0')
m.arms(both='.16:-14/-30 .34:92/12 .46:102/16 .58:112/22 .72:24/10 .92:-4/-8').face('.16:0,7 .34:0,-10 .7:0,8 .92:0,0').eyes('0:open .12:closed .24:open .34:happy .68:closed .8:open').mouth('0:smile .24:laugh .98:smile').brows('0:calm .24:up 1:calm').hands('0:paw .28:open .76:paw')

m = move('hop-off', 1, note='Springs up from his seat and is over its side from .12 on, while the scene moves him; lands at .44.')
m.stance('0:0,-40,0,1.04 .14:0,-150,0,1:o .44:0,0,0,1.07:i .54:0,40,0,.86:o .73:0,-5,0,1.04 .88:0,3,0,.99').air('0:1 .43:1 .44:0').legs(both='0:0,6,10 .14:14,-30,46 .3:10,-14,30 .43:0,0,0')
m.arms(both='0:40/-10 .14:104/14 .42:114/22 .55:24/12 .77:-4/-8').face('0:0,-4 .14:0,-10 .54:0,9 .75:0,0').eyes('0:happy .49:closed .63:open').mouth('0:laugh .83:smile').brows('0:up .85:calm').hands('0:open .59:paw')

m = move('jump-off', 1.4, note='A big leap off a toy: in the air from .28 to .8.')
m.stance('.16:0,44,0,.89 .28:0,-8,0,1.11:i .52:0,-190,8,1:o .8:0,0,0,1.07:i .91:0,44,0,.84:o 1.12:0,-6,0,1.05 1.28:0,4,0,.99').air('.28:0 .3:1 .79:1 .8:0').legs(both='.29:0,6,0 .42:16,-12,46 .62:10,-24,20 .79:0,0,0')
m.arms(both='.16:-16/-30 .36:96/6 .5:84/4 .64:94/10 .8:116/20 .94:30/14 1.14:-4/-8').face('.16:0,8 .36:0,-12 .92:0,10 1.14:0,0').turn('head', '.4:-5 .6:5 .9:0').eyes('0:open .12:closed .24:wide .44:happy .88:closed 1.02:open').mouth('0:smile .22:laugh 1.2:smile').brows('0:calm .2:up 1.2:calm').hands('0:paw .28:open .98:paw')

m = speak(move('brave', 3.4, note='Fills his cheeks and hums, wipes his nose at 1.9, and sticks out his chest.'), 3.3, 3.3)
m.arms(L=f'.3:{HIP} 1.6:{HIP} 1.8:@262,322*1.1~8,-16 2:@326,318*1.14~14,-16 2.2:30/40 2.46:{HIP} 3.05:{HIP} 3.28:2/-4', R='.3:@388,548 3.05:@388,548 3.28:2/-4')
m.stance('.15:0,10,0,.975 .4:0,-10,0,1.05 .8:-8,-6,-3,1.04 1.2:8,-6,3,1.04 1.55:0,-4,0,1.03 1.8:-4,8,-2,.98 2:8,4,3,.99 2.3:0,16,0,.95 2.55:0,-16,0,1.08 3:0,-14,0,1.07 3.25:0,2,0,1').face('.4:0,-6 .8:-8,-8 1.2:8,-8 1.6:0,-4 1.8:-6,4 2.02:10,2 2.3:0,6 2.55:0,-12 3:0,-12 3.25:0,0').turn('head', '.8:-6 1.2:6 1.6:0 2.02:7 2.3:0')
m.grow('cheeks', '.3:1,1 .5:1.08,1.8 .8:1.1,1.95 1.2:1.08,1.8 1.5:1.08,1.8 1.7:1,1').grow('mouth', '.3:1,1 .45:.55,.4 1.6:.55,.4 1.76:1,1').mouth('0:smile .4:o 1.72:grin 2.5:laugh 3.2:smile').eyes('0:open .6:left 1:right 1.4:open 1.76:closed 2.1:open 2.5:happy 3.14:open').brows('0:calm .3:up 1.6:think 2.4:up 3.2:calm').blink(.36).look('hand-left', '0:paw 1.7:cover 2.16:paw')

m = speak(again('wave', 'call-right', 'Hello, over there! To a friend on the viewer\'s right.'), .1, 1.7); m.length = 3.2
m.stance('.15:4,14,-2,.965 .4:16,-4,5,1.03 .58:15,0,4,1 1.4:15,0,4,1 1.7:4,14,0,.955 1.95:10,-12,3,1.06 2.2:8,8,2,.98 2.45:8,-6,3,1.03 2.75:0,8,0,.98 3:0,0,0,1.005').face('.14:0,3 .4:20,-3 1.4:18,-2 1.7:8,5 1.95:18,-8 2.5:14,-5 2.8:0,0').turn('head', '.4:6 .8:2 1.2:7 1.7:-3 1.95:6 2.5:-3 2.8:0')
m.arms(R='.14:-10/-14 .4:100/48 .6:94/2 .78:98/48 .96:94/2 1.14:98/46 1.34:80/10 1.66:-6/-40 1.95:92/20 2.15:70/40 2.35:90/24 2.7:6/-8', L='.4:16/-14 1.4:12/-12 1.66:-6/-40 1.95:92/20 2.15:70/40 2.35:90/24 2.7:6/-8').looks.pop('hand-left')
speak(m, .1, 2.9).hands('0:paw .22:open 1.5:paw 1.8:open 2.6:paw').eyes('0:open .3:right 1.5:open 1.9:happy 2.8:open').brows('0:calm .2:up 2.8:calm')
m = speak(right(m, 'call-left'), .1, 2.9)

m = move('listen-left', 3.2, note='Somebody calls from the viewer\'s left; she turns, sees him and is glad.')
m.stance('.3:0,6,0,.985 .5:-10,-10,-4,1.05 .8:-8,4,-3,.99 1.6:-10,2,-3.5,1 1.9:-4,22,-1,.94 2.1:-8,-14,-4,1.07 2.3:-8,12,-3,.965 2.5:-8,-8,-3,1.045 2.8:0,7,0,.98').face('.25:4,0 .5:-24,-4 1.7:-22,-2 2.1:-18,-8 2.6:-14,-4 2.9:0,0').turn('head', '.25:4 .5:-8 1:-4 1.5:-9 2.1:5 2.5:-5 2.9:0')
m.arms(both='.5:24/20 .8:16/10 1.7:12/-20 1.9:@256,470 2.1:@260,440 2.3:@256,466 2.5:@260,446 2.85:2/-6').eyes('0:open .36:left 2:happy 2.8:open').mouth('0:smile .44:o .9:smile 1.9:laugh 2.86:smile').brows('0:calm .3:up 2.8:calm').turn('ear-left', '.3:0 .5:-14 1.7:-10 2.2:0').blink(.3, 1.3)

m = move('peer-left', 2, loop=True, note='Looks who is coming from the viewer\'s left.')
m.stance('0:-12,4,-5,.99 .5:-16,8,-6.5,.98 1:-12,0,-5,1.01 1.5:-8,6,-4,.985 2:-12,4,-5,.99').face('0:-20,-3 .5:-24,0 1:-20,-6 1.5:-16,0 2:-20,-3').turn('head', '0:-5 .6:-7 1.4:-3 2:-5').shift('head', '0:4,26 .5:2,28 1:5,24 1.5:6,28 2:4,26')
shade(m.arms(R='0:14/-12 1:20/-16 2:14/-12'), (0, 1), (1, .97), (2, 1)).eyes('0:left').brows('0:up').mouth('0:smile .9:open 1.5:smile').blink(.6).look('hand-left', '0:cover')
into('peer-left', 'peer-left-start'); outof('peer-left', 'peer-left-end')

m = speak(right(by('listen-left'), 'listen-right'), 2, 2.2); m.mouth('0:smile .44:o .9:smile 1.9:laugh 2.86:smile')

# ================================================================ in the garden: thrown, landing, dizzy, asleep
STAR = beat(0, .175, *['14,-14,44', '8,-4,30'] * 2, '14,-14,44')
m = move('fly-right', .7, loop=True, note='Thrown to the viewer\'s right: wheels through the air with all fours spread.')
ride(m, about(300, 500, lambda t: 360 * t / .7)).legs(both=STAR).arms(both=beat(0, .175, *['96/22', '84/8'] * 2, '96/22')).hands('0:open')
m.face('0:0,-8 .35:0,-11 .7:0,-8').eyes('0:happy').mouth('0:laugh').brows('0:up').turn('ear-left', '0:-16 .2:-30 .45:-12 .7:-16').turn('ear-right', '0:16 .25:30 .5:12 .7:16')
right(m, 'fly-left')

m = move('fall', .4, loop=True, note='Falls, and flaps his arms like a bird.')
m.osc('shift', 'body', ((0, 9), 1, 0), base=(0, -12)).air('0:1 .4:1').legs(L='0:10,-4,30 .2:2,8,4 .4:10,-4,30', R='0:2,8,4 .2:10,-4,30 .4:2,8,4').arms(both='0:128/34 .2:58/-14 .4:128/34').hands('0:open')
m.face('0:0,8 .2:0,5 .4:0,8').turn('head', '0:-4 .2:4 .4:-4').eyes('0:wide').mouth('0:o').brows('0:up').turn('ear-left', '0:-20 .2:-34 .4:-20').turn('ear-right', '0:20 .2:34 .4:20')

m = move('land-ta-da', 1.8, note='Comes down on both feet, as if he had meant to. Begins as he touches the ground, like all land-moves.')
m.stance('0:0,-6,0,1.07 .11:0,56,0,.82 .2:0,58,0,.82 .42:0,-12,0,1.07 .58:0,4,0,.985 .74:0,-4,0,1.03 1.25:0,-3,0,1.025 1.5:0,9,0,.98 1.66:0,-1,0,1').arms(both='0:118/20 .12:30/30 .2:24/26 .42:122/30 .56:108/18 .74:114/26 1.25:110/22 1.5:6/-12 1.66:-4/-4')
m.face('0:0,6 .12:0,12 .42:0,-14 1.25:0,-12 1.52:0,2').turn('head', '.44:-5 .8:4 1.2:-4 1.5:0').hands('0:open 1.44:paw').eyes('0:wide .08:closed .34:happy 1.56:open').mouth('0:o .08:grin .36:laugh 1.58:smile').brows('0:up 1.56:calm')

m = move('land-teeter', 2.8, note='Comes down on one foot, rows with both arms until he stands, and wipes his forehead.')
m.feet(R=f'0:{hip(30)} .14:{hip(22)} .38:{hip(58, 0, -6)} .62:{hip(24)} .88:{hip(52, 0, -6)} 1.12:{hip(20)} 1.34:0,0,0')
m.stance('0:0,-4,4,1.06 .12:6,44,8,.86 .38:-26,2,-15,1.03 .62:22,8,13,.98 .88:-20,2,-12,1.02 1.12:14,8,8,.98 1.36:0,22,0,.95 1.56:0,-4,0,1.03 1.8:-2,4,-1,.985 2.3:-2,0,-1,1.01 2.5:0,10,0,.975 2.66:0,-1,0,1')
m.arms(L='0:110/20 .14:40/10 .26:120/30 .38:70/60 .5:10/0 .62:112/30 .76:60/50 .88:6/-4 1:112/30 1.14:60/50 1.34:30/10 1.54:4/-10 1.7:@236,262*1.34~6,-28 1.84:@264,250*1.36~6,-28 2:@300,246*1.42~8,-30 2.2:60/40 2.42:6/-10 2.6:-3/-3', R='0:110/20 .14:120/30 .26:60/50 .38:8/0 .5:112/30 .62:60/50 .76:8/0 .88:112/30 1:60/50 1.14:8/-4 1.34:50/30 1.54:4/-10 2.2:6/-10 2.6:-3/-3')
m.face('0:0,8 .14:0,12 .38:10,2 .62:-10,4 .88:9,2 1.12:-7,4 1.36:0,7 1.6:0,-3 1.76:-5,4 2.02:6,3 2.3:0,-3 2.5:0,3').turn('head', '.14:0 .38:12 .62:-12 .88:10 1.12:-7 1.4:0 1.76:-6 2.02:5 2.4:0').hands('0:open 1.5:paw').look('hand-left', '0:open 1.5:paw 1.62:cover 2.16:paw')
m.eyes('0:wide .1:closed .24:wide 1.4:closed 1.56:open 1.74:closed 2.1:happy 2.6:open').mouth('0:o 1.2:grin 1.5:o 2.06:laugh 2.6:smile').brows('0:up 1.5:calm 1.7:sad 2.1:up 2.6:calm')

m = move('land-bump', 1, note='Plumps down on his bottom and cannot believe it; ends as sit-idle begins.')
m.stance('0:0,30,0,1.05 .1:0,112,0,.83 .26:0,62,0,1.05 .42:0,104,0,.92 .58:0,92,0,1.02 .74:0,96,0,.99 1:0,95,0,1').feet(both=f'0:{SIT} 1:{SIT}').arms(both='0:112/20 .1:40/24 .26:96/26 .42:34/10 .6:14/-10 1:-4/-16').hands('0:open .6:paw')
m.face('0:0,6 .12:0,12 .28:0,-8 .44:0,8 .62:0,0').turn('head', '.12:0 .3:-5 .5:5 .8:0').eyes('0:wide .08:closed .24:wide .6:closed .72:wide .9:open').mouth('0:o .08:grin .24:o .92:smile').brows('0:up .94:calm')
m = move('sit-giggle', 1.2, loop=True, note='Seated; laughs at himself. Begins and ends as sit-idle does.')
m.stance('0:0,95,0,1 ' + beat(.15, .15, *['0,97,-2,.97', '0,88,-3,1.03', '0,97,2,.97', '0,88,3,1.03'], '0,97,-2,.97', '0,88,-1,1.03', '0,97,0,.97') + ' 1.2:0,95,0,1').feet(both=f'0:{SIT} 1.2:{SIT}')
m.arms(L=f'0:-4/-16 .2:{TUMMY} .5:@262,552 .8:{TUMMY} 1:@262,552 1.2:-4/-16', R='0:-4/-16 .2:10/-26 .6:16/-34 1:10/-26 1.2:-4/-16').face('0:0,0 .2:0,-10 1:0,-10 1.2:0,0').turn('head', '0:0 .3:-6 .7:6 1:-3 1.2:0').eyes('0:happy').mouth('0:laugh').brows('0:up')
outof('sit-idle', 'get-up', .7)

m = move('land-reel', .7, note='Comes down hard, and the garden goes round; ends as reel begins.')
m.stance('0:0,-6,0,1.08 .11:0,74,0,.78 .24:0,70,0,.8 .46:-6,-6,-3,1.05 .7:26,8,9,.98').arms(both='0:118/20 .12:46/30 .26:30/10 .5:30/10 .7:24/-10').hands('0:open .4:paw').face('0:0,6 .12:0,14 .46:0,-6 .7:8,5').turn('head', '.12:0 .46:8 .7:-10').eyes('0:wide .08:closed .42:wide').mouth('0:o .08:grin .44:o').brows('0:up .4:sad')
m.later = [lambda m: m.c.__setitem__(('shift', 'eyes'), lambda t: (8 * max(0, t - .45) / .25, 3))]
m = move('reel', 1.4, loop=True, note='Dizzy: sways in a circle on soft knees while the eyes go round.')
m.osc('shift', 'body', ((26, 0), 1, .25), ((0, 7), 2, 0), base=(0, 9)).osc('turn', 'body', (9, 1, .25)).osc('turn', 'head', (-12, 1, .2)).osc('grow', 'body', ((-.012, .02), 2, .1), base=(1.01, .98))
m.arms(L='0:24/-10 .35:44/20 .7:14/-10 1.05:30/10 1.4:24/-10', R='0:24/-10 .35:14/-10 .7:44/20 1.05:30/10 1.4:24/-10').face('0:8,5 .35:0,8 .7:-8,5 1.05:0,2 1.4:8,5').eyes('0:wide .5:closed .62:wide').mouth('0:o').brows('0:sad')
m.later = [lambda m: m.c.__setitem__(('shift', 'eyes'), lambda t: tuple(a + b for a, b in zip((8 * math.cos(4 * math.pi * t / 1.4), 3 + 7 * math.sin(4 * math.pi * t / 1.4)), (0, 0))))]
m = move('reel-end', 1.4, note='Begins as reel does: shakes it off and stands straight.')
m.stance('0:26,8,9,.98 .2:0,20,0,.955 .84:0,18,0,.96 1.04:0,-10,0,1.05 1.2:0,2,0,.99').turn('head', '0:-10 .2:0 ' + beat(.28, .08, *[15, -15] * 3, 10) + ' .86:0 1.06:-4 1.25:0').face('0:8,5 .2:0,9 .84:0,9 1.04:0,-8 1.25:0,0')
m.arms(both='0:24/-10 .2:10/-16 .84:12/-14 1.04:26/10 1.24:-4/-5').turn('ear-left', '0:0 .28:-10 ' + beat(.34, .08, *[26, -28] * 3) + ' .94:0').turn('ear-right', '0:0 .28:-10 ' + beat(.34, .08, *[28, -26] * 3) + ' .94:0').turn('tuft', beat(.32, .08, *[20, -20] * 3, 0) + ' 1:0')
m.eyes('0:wide .16:closed .9:wide 1.06:happy 1.3:open').mouth('0:o .18:grin .9:o 1.04:laugh 1.3:smile').brows('0:sad .9:up 1.3:calm')

m = made('nod-off', 2, [by('sleep')], lambda t: (0, t - 2, 0 if t < .9 else back((t - .9) / 1.1)), note='Sways, starts up once more, sits down and is asleep; ends as sleep begins.')
NOD = Curve([(t, v, 's') for t, v in ((0, (0, 0, 0)), (.55, (9, 18, -4)), (.7, (-3, -6, 1)), (1, (0, 0, 0)), (2, (0, 0, 0)))])


def nodding(m):
    for kind, part, f in (('turn', 'head', lambda v: v[:1]), ('shift', 'head', lambda v: (0, v[1])), ('turn', 'body', lambda v: v[2:])):
        old = m.c[kind, part]; m.c[kind, part] = lambda t, old=old, f=f: tuple(a + b for a, b in zip(old(t), f(NOD.at(t))))
m.later = [nodding]; m.eyes('0:open .1:sad .36:closed .66:wide .86:sad 1.15:closed').mouth('0:smile .64:o .84:smile')
m = outof('sleep', 'wake-up', 1); m.note = 'Starts up out of his sleep.'; m.eyes('0:closed .12:wide .5:closed .62:open').mouth('0:smile .14:o .66:smile').brows('0:calm .12:up .8:calm')

# ================================================================ in the garden: balloons, bench, tub, balls
m = move('balloon-look', 1.8, note='So many balloons, up there on the viewer\'s right!')
m.stance('.18:0,16,0,.955 .4:8,-10,3,1.06 .6:7,0,2,1.01 1.2:7,-4,3,1.03 1.5:0,8,0,.98').face('.18:0,5 .4:16,-17 .8:6,-18 1.2:16,-17 1.5:0,0').turn('head', '.4:8 .8:-2 1.2:7 1.55:0').arms(both='.4:24/20 .8:18/10 1.2:26/22 1.5:-3/-4').hands('0:paw .3:open 1.4:paw').eyes('0:open .26:wide 1.3:open').mouth('0:smile .3:o .9:laugh 1.55:smile').brows('0:calm .2:up 1.5:calm').blink(.2)

m = move('balloon-pin', 3.6, note='A pin is in the viewer\'s right paw from .5 on; it pricks the balloon up there at 1.2.')
m.arms(R='.2:4/-40 .46:60/98*1.08 .6:54/88*1.04 .76:58/96*1.06 .96:34/30 1.2:112/14*1.2~-8,-28 1.3:96/20*1.1 1.5:50/70 1.8:@348,520 2.3:@344,528 2.8:@348,520 3.2:4/-8', L=f'.5:14/-20 1.2:16/-30 1.34:60/60 1.55:50/66 1.8:{TUMMY} 2.3:@262,550 2.8:{TUMMY} 3.2:4/-6').look('hand-right', '0:paw 1.36:open 1.7:paw').look('hand-left', '0:paw 1.26:open 1.7:paw')
m.stance('.2:0,8,0,.98 .5:4,4,1,.99 .95:-8,26,-3,.94 1.2:14,-18,6,1.09 1.32:-14,16,-6,.95 1.55:-8,0,-3,1.02 ' + beat(1.8, .14, '0,14,-2,.96', '0,2,0,1.01', '0,15,2,.955', '0,2,0,1.015', '0,14,-2,.96', '0,2,0,1.01', '0,14,2,.96', '0,0,0,1') + ' 3.2:0,5,0,.985')
m.face('.5:16,-4 .8:16,-2 .95:12,-6 1.2:16,-16 1.32:-6,-2 1.6:4,-8 1.9:0,-12 2.7:0,-10 3.2:0,0').turn('head', '.5:5 1.2:7 1.34:-9 1.7:4 2:-5 2.4:5 2.8:-3 3.2:0').eyes('0:open .3:right 1.14:closed 1.28:wide 1.7:happy 3:open').mouth('0:smile .5:grin 1.2:o 1.66:laugh 3.1:smile').brows('0:calm .4:think 1.2:up 3.1:calm')

def pin(m):
    m.c['shift', 'pin'] = lambda t: in_paw(m, t, (437, 562))[:2]; m.c['turn', 'pin'] = lambda t: (158 + in_paw(m, t, (437, 562))[2],)
m.later = [pin]; m.grow('pin', '0:.01,.01 .44:.01,.01 .56:1.2,1.2 .64:1,1 1.22:1,1 1.32:.01,.01 3.6:.01,.01').look('pin', '0:away .44:there 1.32:away')

m = move('balloon-pointing', 2, loop=True)
m.stance('0:6,0,2,1 .25:8,10,3,.97 .5:8,-6,4,1.035 .75:8,8,3,.975 1:8,-6,4,1.035 1.5:-4,4,-1,.99 2:6,0,2,1').arms(R='0:98/16*1.1~-6,-14 .25:92/20*1.06~-6,-12 .5:108/12*1.14~-8,-20 .75:94/18*1.06~-6,-12 1:108/12*1.14~-8,-20 1.5:96/18*1.08~-6,-14 2:98/16*1.1~-6,-14', L='0:10/-14 1.25:8/-14 1.5:40/50 1.75:30/40 2:10/-14')
m.face('0:14,-14 1:16,-16 1.3:0,2 1.7:0,0 2:14,-14').turn('head', '0:6 .5:8 1:6 1.4:-5 2:6').eyes('0:open 1.5:happy 1.8:open').mouth('0:open .5:laugh 1.2:open 1.5:laugh').brows('0:up').look('hand-right', '0:point').look('hand-left', '0:paw 1.3:open 1.9:paw').blink(1.24)
made('balloon-point', 2, [m], lambda t: (0, t, back(min(1, t / .35))), note='Pop them, go on! Points up to the viewer\'s right; balloon-point-end follows.')
outof('balloon-pointing', 'balloon-point-end'); inner(m)

SAT = copy.deepcopy(by('sit-idle')).build()
LAP = '{:.0f},{:.0f},{:.0f}'.format(-SAT.val('shift', 'leg-left', 0)[0], SAT.val('shift', 'leg-left', 0)[1], SAT.val('turn', 'leg-left', 0)[0])  # a leg of a seated friend, for legs()


def seated(m, deep=95):
    """Does it sitting down."""
    c = m.c.get(('shift', 'body')); c = c.at if isinstance(c, Curve) else c or (lambda t: (0, 0))
    m.c['shift', 'body'] = lambda t: (c(t)[0], c(t)[1] + deep)
    m.air(FLOAT.format(m.length)).legs(both=f'0:{LAP} {m.length}:{LAP}').step = {}
    return m


seated(again('idle-blink', 'seat-blink', 'Seated; so are the other seat-moves.'))
m = seated(move('seat-doze', 4, note='Stretches and yawns, nods, starts up once more, and sleeps from 2.5 on, as sleep does.'), 0)
m.stance('0:0,95,0,1 .3:0,95,0,.98 .8:0,95,-3,1.05 1.2:0,95,-2,1.05 1.5:0,96,0,.97 2:0,96,-3,.975 2.14:0,94,1,1.03 2.4:0,95,0,1 2.9:0,96,-3,.975 3.5:0,95,-3,1.015 4:0,96,-2,.985').legs(both=f'0:{LAP} 4:{LAP}')
m.arms(both='0:rest .25:-8/-20 .7:104/34 .95:98/50 1.2:106/30 1.5:-6/-24 2:-9/-22 2.14:8/-10 2.5:-9/-22 4:-9/-22').hands('0:paw .45:open 1.34:paw')
m.turn('head', '0:0 .3:5 .8:-9 1.2:-7 1.5:4 2.02:15 2.14:-3 2.4:0 2.95:15 3.4:11 4:8').shift('head', '0:0,0 .8:0,-6 1.5:0,4 2.02:3,18 2.14:0,-4 2.4:0,0 2.95:3,17 4:2,9').face('0:0,0 .3:0,6 .8:0,-12 1.2:0,-12 1.5:0,6 2.02:5,15 2.14:0,-6 2.4:0,0 2.95:5,15 4:4,9')
m.eyes('0:open .5:closed 1.34:open 1.6:closed 2.1:wide 2.3:open 2.56:closed').mouth('0:smile .4:o 1.3:smile 2.1:o 2.3:smile').brows('0:calm .4:up 2.5:calm').grow('mouth', '0:1,1 .4:.8,.7 .7:1.5,1.9 1.14:1.5,1.8 1.34:.9,.8 2:.6,.6 2.14:1,1 2.5:.6,.6 4:.6,.6').turn('ear-left', '0:0 .8:-14 1.5:0 2.1:6 2.6:0 4:-10').turn('ear-right', '0:0 .8:14 1.5:0 2.1:-6 2.6:0 4:10')
m = seated(again('sleep', 'seat-feather', 'Asleep; a feather floats down on his nose. It is the part feather of the bench, whose joint is 0 0 of the friend.'), 0); m.loop = False; m.length = 3
m.c = {k: v for k, v in m.c.items() if k[1] in ('body', 'arm-left', 'arm-right', 'hand-left', 'hand-right')}
m.stance('0:0,96,-2,.985 1.5:0,95,-3,1.02 2.2:0,97,-2,.99 2.6:0,90,-3,1.03 3:0,88,-3,1.04').arms(both='0:-9/-22 1.5:-6/-20 3:-8/-20').legs(both=f'0:{LAP} 3:{LAP}')
m.turn('head', '0:8 1.4:13 1.9:12 2.1:9 2.25:14 2.4:8 2.6:12 3:4').shift('head', '0:2,9 1.4:3,16 2.2:3,15 3:1,2').face('0:4,9 1.4:5,14 2.1:4,12 2.3:-4,10 2.5:8,10 2.7:0,4 3:2,-4')
m.shift('muzzle', '0:4,9 1.9:5,13 2:5,5 2.1:5,13 2.2:-5,9 2.35:12,9 2.5:-4,9 2.7:0,3 3:2,-6').c['shift', 'feather'] = lambda t: (330 + 90 * math.sin(2.6 * min(t, 1.85) + .6) * (1 - min(t, 1.85) / 1.85) - 10 * min(1, t / 1.85), -160 + 526 * smooth(min(t, 1.85) / 1.85) + 6 * math.sin(14 * max(0, t - 1.85)))
m.c['turn', 'feather'] = lambda t: (34 * math.sin(5.2 * t) * (1 - .7 * min(1, t / 1.85)),); m.look('feather', '0:there')
m.eyes('0:closed').mouth('0:smile 2.4:o').grow('mouth', '0:.6,.6 2.4:.6,.55 3:1,1.1').turn('ear-left', '0:-10 3:-4').turn('ear-right', '0:10 3:4')
m = seated(again('sneeze', 'seat-sneeze', 'Ah, ah, tchoo, at 1.12: away flies the feather.')); m.eyes('0:closed .3:open .55:closed 1.2:wide 2.2:open')
m.shift('feather', '0:320,366 1.1:320,352 1.3:470,180:o 1.7:760,60 2.4:1500,-160').turn('feather', '0:-8 1.1:-4 1.3:120 1.7:300 2.4:620').look('feather', '0:there 2.34:away')
seated(again('wondering', 'seat-wonder', 'Who was that?'))

m = move('tub-splash', 1.6, loop=True, note='Up to the tummy in balls; scoops them up and throws them at .6.')
m.air(FLOAT.format(1.6)).legs(both='0:0,-60,0 1.6:0,-60,0').stance('0:0,60,0,1 .28:0,84,0,.92 .6:0,36,0,1.07 .85:0,60,0,.98 1.2:0,66,-3,.98 1.6:0,60,0,1').arms(both='0:36/-40 .28:18/-70 .58:108/22 .85:92/10 1.2:60/20 1.6:36/-40').hands('0:open')
m.face('0:0,0 .28:0,12 .6:0,-14 1:0,-10 1.6:0,0').turn('head', '0:0 .3:-4 .62:6 1.1:-6 1.6:0').eyes('0:happy .2:open .55:happy').mouth('0:laugh').brows('0:up')
def tossed(x, up, late):
    """A ball that is thrown out of the tub at .6 and falls back into it."""
    def f(t): u = max(0, min(1, (t - .56 - late) / .9)); return x * u, -4 * up * u * (1 - u)
    return f
for n, (x, up, late) in enumerate(((-90, 620, 0), (-70, 470, .06), (90, 560, .03), (70, 680, .08)), 1): m.c['shift', f'ball-{n}'] = tossed(x, up, late); m.turn(f'ball-{n}', f'0:0 .6:0 1.5:{x * 4} 1.6:{x * 4}')
m.shift('balls-1', '0:0,0 .28:-8,6 .6:6,-16 .85:-5,0 1.1:4,-6 1.6:0,0').shift('balls-2', '0:0,0 .28:9,8 .62:-8,-20 .88:6,0 1.15:-4,-7 1.6:0,0').shift('balls-3', '0:0,0 .28:-9,5 .58:8,-14 .82:-6,0 1.1:4,-5 1.6:0,0')
into('tub-splash', 'tub-in', .9)

m = speak(move('throw-plane', 3, note='The paper plane on the carpet hops into the viewer\'s right paw; he aims, and lets it go at 1.5. It is the part paper-plane.'), 2, 2.7)
m.arms(R='.2:6/-30 .5:76/30*1.1 .75:70/36*1.08 1:78/28*1.1 1.26:98/46*1.12~0,-14 1.5:70/6*1.22:o 1.75:60/10*1.1 2:100/40 2.2:90/20 2.4:100/40 2.66:4/-8', L='.5:20/30 1:26/34 1.26:70/14*1.14 1.5:20/-50 2:100/40 2.2:90/20 2.4:100/40 2.66:4/-8').look('hand-right', '0:paw 1.52:open 2.6:paw').look('hand-left', '0:paw 1.9:open 2.6:paw')
m.stance('.2:0,10,0,.975 .5:-8,2,-3,1.01 .75:-10,6,-4,.99 1:-8,2,-3,1.01 1.26:-26,22,-11,.96 1.5:24,-2,11,1.05:o 1.72:16,10,5,.98 2:4,-12,1,1.06 2.2:4,10,0,.97 2.4:4,-8,1,1.04 2.66:0,6,0,.985').feet(L='1.26:0,0,0 1.48:-10,-14,20 1.72:-6,-6,12 1.95:0,0,0')
m.face('.5:14,-4 1:14,-5 1.26:10,-4 1.5:20,-6 2:18,-14 2.4:18,-14 2.7:0,0').turn('head', '.5:8 1:6 1.26:-4 1.5:6 2:-4 2.4:5 2.7:0').eyes('0:open .4:right .62:closed 1:right 1.6:wide 2:happy 2.7:open').brows('0:calm .4:think 1.5:up 2.7:calm')

GRIP = (650, 726)  # the joint of the paper plane on the carpet, as it lies in the friend's drawing


def flown(far):
    """So far from where it was thrown: straight on, once round a loop, and away. Place and heading."""
    way, r, up = 420, 150, math.radians(-12); c, n = math.cos(up), math.sin(up); lap = 2 * math.pi * r
    a = max(0, min(1, (far - way) / lap)) * 2 * math.pi; x = min(far, way) + r * math.sin(a) + max(0, far - way - lap); y = -r * (1 - math.cos(a))
    return x * c - y * n, x * n + y * c, -12 - math.degrees(a)


def paper_plane(m):
    """Hops from the carpet into his paw, aims with it, and flies a loop."""
    aim = Curve([(t, (a,), 's') for t, a in ((0, 0), (.16, 0), (.48, -6), (.75, -14), (1, -4), (1.26, -34), (1.5, 9), (3, 9))])

    def place(t):
        if t <= 1.5: x, y, _ = in_paw(m, t, GRIP); u = smooth(max(0, min(1, (t - .14) / .34))); return x * u, y * u - 500 * u * (1 - u), aim.at(t)[0]
        x, y, _ = in_paw(m, 1.5, GRIP); dx, dy, a = flown(2000 * (t - 1.5)); return x + dx, y + dy, a + 21
    m.c['shift', 'paper-plane'] = lambda t: place(t)[:2]; m.c['turn', 'paper-plane'] = lambda t: place(t)[2:]
    m.c['grow', 'paper-plane'] = Curve([(0., (1, 1), 's'), (1.5, (1, 1), 's'), (3., (.6, .6), 's')])
m.later = [paper_plane]

BALL = 205
m = move('ball-ride', .8, loop=True, note='Bounces along on the big ball, whose parts ball, shine and shadow move with him; both stand on the same ground. Begins and ends as the ball leaves the ground.')
def hop(t): u = min(1, t / .52); return 4 * 88 * u * (1 - u)
def squash(t): return 1 - .15 * math.sin(math.pi * (t - .52) / .28) if t > .52 else 1 + .03 * math.sin(math.pi * t / .52)
for part in ('ball', 'shine'):
    m.c['shift', part] = lambda t: (0, BALL * (1 - squash(t)) - hop(t)); m.c['grow', part] = lambda t: (2 - squash(t), squash(t))
m.c['grow', 'shadow'] = lambda t: (1 - hop(t) / 300, 1)
m.c['shift', 'body'] = lambda t: (0, 95 - 2 * BALL * squash(t) + 52 - hop(t) - 16 * math.sin(math.pi * hop(t) / 88)); m.c['grow', 'body'] = lambda t: (1 + .5 * (1 - squash(t)), 1 - .55 * (1 - squash(t)))
m.air(FLOAT.format(.8)).legs(both=f'0:{LAP} .8:{LAP}').arms(both='0:52/0 .29:100/16 .52:84/10 .64:34/-30 .8:52/0').turn('head', '0:-2 .24:-4 .64:0 .8:-2').face('0:0,0 .14:0,-8 .44:0,-4 .64:0,8 .8:0,0')
m.eyes('0:happy .44:open .62:closed .78:happy').mouth('0:laugh .62:grin .76:laugh').brows('0:up').hands('0:open')

FOOT = [.46, 1.04, 1.62]
m = move('football', 3.6, note='Keeps the ball up with his foot three times, then shoots at 2.3. The parts ball, shine and shadow of this move are those of the ball, which lies 128 to the viewer\'s right of him.')
def flight(t):
    if t < FOOT[0]: return 0, -34 * smooth(max(0, (t - .3) / .16))
    for a, b in ((FOOT[0], FOOT[1]), (FOOT[1], FOOT[2]), (FOOT[2], 2.3)):
        if t < b: u = (t - a) / (b - a); return 26 * math.sin(math.pi * u), -34 - 4 * (190 if b < 2 else 230) * u * (1 - u) + (30 * u if b > 2 else 0)
    u = t - 2.3; return 2100 * u, -4 - 900 * u + 500 * u * u
m.c['grow', 'shadow'] = lambda t: (1 + min(0, flight(t)[1] + 34) / 700,) * 2 if t < 2.3 else (max(.01, 1 - (t - 2.3) * 5),) * 2
for part in ('ball', 'shine'): m.c['shift', part] = flight; m.c['turn', part] = lambda t: (-90 * t if t < 2.3 else -207 + 700 * (t - 2.3),)
k0, k1 = hip(16, 30, -6), hip(34, 16, -40)
m.feet(R=' '.join(f'{t - .2:.2f}:0,0,0 {t - .06:.2f}:{k0} {t + .06:.2f}:{k1} {t + .24:.2f}:0,0,0' for t in FOOT) + f' 1.98:0,0,0 2.14:{hip(-30, 0, -14)} 2.3:{hip(48, -8)} 2.42:{hip(66, -18, -10)} 2.62:{hip(36, -4, -8)} 2.86:0,0,0')
m.stance('.14:0,8,0,.98 ' + ' '.join(f'{t - .08:.2f}:-14,10,-3,.97 {t + .08:.2f}:-16,-4,-5,1.025 {t + .28:.2f}:-4,6,0,.985' for t in FOOT) + ' 2.14:-18,16,7,.955 2.3:-20,2,-8,1.03 2.44:-22,-8,-11,1.055 2.62:-14,4,-4,1 2.9:0,-12,0,1.06 3.1:0,12,0,.965 3.3:0,-4,0,1.03')
m.arms(L=' '.join(f'{t:.2f}:{(60, 70)[i % 2]}/20 {t + .26:.2f}:40/10' for i, t in enumerate(FOOT)) + ' 2.14:70/30 2.32:30/-70 2.6:40/-40 2.9:104/30 3.1:84/36 3.36:4/-6', R=' '.join(f'{t:.2f}:{(56, 46)[i % 2]}/16 {t + .26:.2f}:34/10' for i, t in enumerate(FOOT)) + ' 2.14:6/-60 2.32:60/0 2.6:60/10 2.9:104/30 3.1:84/36 3.36:4/-6').hands('0:paw 2.8:open 3.3:paw')
m.face(' '.join(f'{t:.2f}:12,14 {t + .29:.2f}:12,-12' for t in FOOT) + ' 2.14:10,8 2.34:16,2 2.6:18,-6 2.9:0,-8 3.3:0,0').turn('head', ' '.join(f'{t:.2f}:4 {t + .29:.2f}:-4' for t in FOOT) + ' 2.3:8 2.9:-5 3.3:0').eyes('0:open .2:right 1.8:open 2:right 2.4:wide 2.74:happy 3.4:open').mouth('0:smile .3:o .7:grin 1:o 1.3:grin 1.6:o 1.9:grin 2.3:open 2.7:laugh 3.44:smile').brows('0:calm .2:up 2:think 2.3:up 3.4:calm')

# ================================================================ in the garden: riding; the toy's own parts move along
HORSE = dict(back=(356, 850), front=(356, 850))  # where the toy's joints lie in the rider's drawing
PLANE = dict(back=(310, 914), front=(310, 914))


def rocking(name, length, laps, turn, note='', **k):
    m = move(name, length, loop=True, note=note, **k); w = 2 * math.pi * laps / length
    m.osc('shift', 'body', ((0, -7), 2 * laps, .3)).osc('turn', 'body', (4, laps, .35)).osc('turn', 'head', (5, laps, -.1))
    ride(m, about(356, 850, lambda t: turn * math.sin(w * t)), **HORSE)
    return m.legs(both=f'0:22,-30,26 {length}:22,-30,26')


m = rocking('horse-rock', 2.4, 2, 6, 'Holds the reins, which end at 502 490.')
m.arms(L='0:10/-44 1.2:16/-50 2.4:10/-44', R='0:@496,492 2.4:@496,492').face('0:12,-2 1.2:10,-4 2.4:12,-2').mouth('0:smile 1.2:laugh 2:smile').brows('0:up').blink(.6, 1.7)
m = rocking('horse-gallop', 2.4, 3, 10, 'Hurray! One arm up.')
m.arms(L='0:10/-44 .3:112/16 .6:96/34 .9:114/14 1.2:96/34 1.5:114/14 1.8:98/32 2.06:108/20 2.4:10/-44', R='0:@496,492 2.4:@496,492').face('0:10,-4 .3:10,-10 2.1:10,-10 2.4:10,-4').eyes('0:happy').mouth('0:laugh').brows('0:up').look('hand-left', '0:paw .16:open 2.2:paw')
m = rocking('horse-laugh', 2.4, 2, 7, 'Laughs and waves from the saddle.')
m.arms(L='0:10/-44 .3:94/48 .56:88/4 .82:96/48 1.08:88/4 1.34:96/48 1.6:88/4 1.86:96/46 2.06:90/14 2.4:10/-44', R='0:@496,492 2.4:@496,492').face('0:4,-6 1.2:0,-12 2.4:4,-6').eyes('0:happy 1:open 1.5:happy').mouth('0:laugh').brows('0:up').look('hand-left', '0:paw .16:open 2.2:paw')

m = move('swing-front', 2, loop=True, note='Sits and holds the ropes; the part seat swings with him.')
m.osc('turn', 'body', (-3, 1, -.1)).osc('turn', 'head', (-6, 1, -.15)); seated(m)
ride(m, about(300, 36, lambda t: 15 * math.sin(math.pi * t))).legs(both=f'0:{LAP} 2:{LAP}')
m.c['turn', 'seat'] = lambda t: (15 * math.sin(math.pi * t),)
m.arms(L='0:^158,372 2:^158,372', R='0:^442,372 2:^442,372').face('0:0,-4 .5:8,-8 1:0,-4 1.5:-8,-8 2:0,-4').mouth('0:smile .3:laugh 1:smile 1.3:laugh').eyes('0:open .4:happy 1:open 1.4:happy').brows('0:up')
m = copy.deepcopy(m); m.name, m.note = 'swing-cheer', 'Higher! One arm lets go.'; M.append(m)
ride_high = about(300, 36, lambda t: 18 * math.sin(math.pi * t)); m.c['shift', 'body'] = lambda t: tuple(a + b for a, b in zip(ride_high(t), (0, 95))); m.c['turn', 'body'] = lambda t: ride_high(t)[2:]; m.c['turn', 'seat'] = m.c['turn', 'body']
m.arms(L='0:^158,372 .3:60/10 .6:112/20 .8:96/30 1:112/20 1.2:96/30 1.4:108/20 1.7:60/10 2:^158,372').look('hand-left', '0:paw .4:open 1.6:paw').mouth('0:laugh').eyes('0:happy')

def flying(name, length, laps, turn, note):
    m = move(name, length, note=note); w = 2 * math.pi * laps / length; e = lambda t: smooth(max(0, min(1, t / .5, (length - t) / .5)))
    m.osc('turn', 'head', (-5, laps, -.1)); ride(m, about(310, 914, lambda t: turn * math.sin(w * t) * e(t)), **PLANE)
    m.c['turn', 'spring'] = lambda t: (.6 * turn * math.sin(w * t) * e(t),); m.c['grow', 'propeller'] = lambda t: (1, 1 - .85 * abs(math.sin(math.pi * round(2.5 * length) * t / length)))
    return m.legs(both=f'0:0,0,0 {length}:0,0,0')
m = flying('plane-fast', 4.2, 5, 8, 'Arms out: faster! back and front of the plane rock with him, its propeller turns.')
m.arms(L='.3:20/-30 .6:96/10*1.1 1:84/20 1.4:100/8*1.1 1.8:84/20 2.2:100/8*1.1 2.6:84/20 3:96/14 3.5:20/-40 3.9:0/-4', R='.3:20/-30 .6:84/20 1:96/10*1.1 1.4:84/20 1.8:100/8*1.1 2.2:84/20 2.6:100/8*1.1 3:96/14 3.5:20/-40 3.9:0/-4').hands('0:paw .4:open 3.3:paw').face('.5:10,-10 3.2:10,-8 3.8:0,0').eyes('0:open .3:wide .9:happy 1.9:wide 2.5:happy 3.8:open').mouth('0:smile .3:o .8:laugh 1.9:o 2.4:laugh 3.9:smile').brows('0:calm .2:up 3.8:calm')
m = flying('plane-slow', 5.2, 3, 5, 'A calm flight: looks down on both sides and waves. back and front of the plane rock with him, its propeller turns.')
m.arms(L='.5:16/-30 1.2:12/-26 2.6:14/-30 2.9:92/44 3.1:86/4 3.3:94/46 3.5:86/4 3.7:94/46 3.9:86/4 4.2:94/40 4.6:6/-8', R='.5:16/-30 4.4:12/-26 4.8:0/-4').look('hand-left', '0:paw 2.7:open 4.4:paw').face('.5:14,8 1.1:16,12 1.5:0,0 1.9:-16,10 2.4:-16,12 2.9:0,-4 4.2:0,-6 4.8:0,0').eyes('0:open .4:right 1.3:open 1.7:left 2.6:open 3:happy 4.4:open').mouth('0:smile .6:o 1.4:smile 2.9:laugh 4.5:smile').brows('0:calm .4:up 4.6:calm').blink(1.3, 2.6)

def motoring(m):
    """The toy car: its steering wheel is round 300 576, its tyres turn, and it hums along."""
    steer = lambda t: 24 * math.sin(2 * math.pi * t / 2.4) + 7 * math.sin(4 * math.pi * t / 2.4)
    for side, at in (('left', -64), ('right', 64)): m.trace(side, lambda t, at=at: (300 + 66 * math.sin(math.radians(at + steer(t))), 574 - 50 * math.cos(math.radians(at + steer(t)))))
    for part in ('Tire', 'Tire1'): m.turn(part, '0:0:l 2.4:720:l')
    m.grow('tail', '0:.01,.01 2.4:.01,.01')  # there is no room for it
    for part in ('back', 'front'): m.c['shift', part] = lambda t: (0, -4 * math.sin(2 * math.pi * t / .3) ** 2)
    return m
m = motoring(again('drive', 'toy-drive', 'At the wheel of the toy car, which is round 300 576; the car shakes and its tyres turn along.'))
m = motoring(again('drive', 'drive-cheer', 'Drives on and cheers with one paw.'))
wheel = m.c['turn', 'arm-left'](0)[0], m.c['turn', 'hand-left'](0)[0]; wheel = f'{wheel[0]:.0f}/{wheel[1]:.0f}'
m.arms(L=f'0:{wheel} .24:{wheel} .56:106/26 .76:88/36 .98:108/20 1.2:88/36 1.42:108/20 1.64:90/34 1.84:104/24 2.16:{wheel} 2.4:{wheel}').look('hand-left', '0:paw .4:open 2:paw').mouth('0:smile .3:laugh 2.2:smile').eyes('0:open .44:happy 1.16:open 1.4:happy 2.1:open')

BAR = (444, 476), (484, 476)
def scooting(name, length, note, loop=True):
    m = move(name, length, loop=loop, note=note)
    for side, p in zip(('left', 'right'), BAR): m.trace(side, lambda t, p=p: p, size=1.22 if side == 'left' else 1, world=True)
    for part in ('Tire', 'Tire1'): m.turn(part, f'0:0:l {length}:720:l')
    return m.face(f'0:16,-2 {length}:16,-2').brows('0:up').turn('tuft', f'0:-14 {length / 2}:-18 {length}:-14').turn('ear-left', f'0:-10 {length}:-10').turn('ear-right', f'0:12 {length}:12')
m = scooting('scooter-ride', 1.6, 'Rolls along; both paws on the bar, at 444 476 and 484 476.')
m.stance('0:24,4,11,.99 .4:26,9,12,.975 .8:24,4,11,.99 1.2:22,9,10,.975 1.6:24,4,11,.99').mouth('0:smile .5:laugh 1.3:smile').turn('head', '0:-6 .8:-3 1.6:-6').blink(.9)
m = scooting('scooter-push', 1.6, 'Pushes off twice with one foot; the ground is 70 below the board. Begins and ends as scooter-ride does.')
m.stance(' '.join(f'{t:.2f}:24,4,11,.99 {t + .28:.2f}:26,32,13,.95 {t + .5:.2f}:18,6,9,1.01' for t in (0, .8)) + ' 1.6:24,4,11,.99').feet(L=' '.join(f'{t:.2f}:0,0,0 {t + .16:.2f}:-4,36,6 {t + .3:.2f}:36,64,26 {t + .44:.2f}:76,36,40 {t + .6:.2f}:54,-16,26' for t in (0, .8)) + ' 1.6:0,0,0')
m.mouth('0:smile .2:grin .5:laugh 1:grin 1.3:laugh').turn('head', '0:-6 .2:-2 .45:-9 .8:-6 1:-2 1.25:-9 1.6:-6').eyes('0:open .2:right .6:happy 1:right 1.4:happy')

# ================================================================ in the garden: slide, ramp, trampoline, piano, roly-poly toy
CHUTE = [(0, 0), (150, -4), (214, 12), (300, 62), (430, 162), (570, 262), (690, 288), (800, 292)]  # from the platform to the end of the chute
LEGS = [math.dist(a, b) for a, b in zip(CHUTE, CHUTE[1:])]


def chute(u):
    """Place at a part of the way down the slide."""
    far = max(0, min(1, u)) * sum(LEGS)
    for a, b, leg in zip(CHUTE, CHUTE[1:], LEGS):
        if far <= leg + 1e-6: return a[0] + (b[0] - a[0]) * far / leg, a[1] + (b[1] - a[1]) * far / leg
        far -= leg


def down(u):
    (x0, y0), (x1, y1) = chute(u - .06), chute(u + .06); return *chute(u), .5 * math.degrees(math.atan2(y1 - y0, x1 - x0))


def sliding(name, a, b, way, note):
    """A piece of slide-down that carries him along the slide of the garden."""
    piece('slide-down', name, a, b, note=note).later = [lambda m: ride(m, way)]
EDGE = sum(LEGS[:1]) / sum(LEGS)
sliding('slide-sit', 0, .64, lambda t: down(EDGE * smooth(max(0, min(1, (t - .34) / .3)))), 'Sits down at the top of the slide and moves to the edge.')
sliding('slide-go', .68, 1.58, lambda t: down(EDGE + (1 - EDGE) * (.25 * t / .9 + .75 * (t / .9) ** 2)), 'Slides down; the move itself carries him.')
def out(t): u = min(1, t / .3); return 800 + 100 * u, 292 + 48 * u * u - 110 * u * (1 - u), 0
sliding('slide-up', 1.64, 2.4, out, 'Gets up again in front of the slide, 900 to the right of where he stood and 340 lower.')


def bend(t): return tuple((1 - t) ** 3 * a + 3 * (1 - t) ** 2 * t * b + 3 * (1 - t) * t * t * c + t ** 3 * d for a, b, c, d in ((245, 409, 505, 511), (0, 0, -109, -270)))
RAIL = [(0, 0)] + [bend(i / 60) for i in range(61)]  # the right half of the ramp, from its middle
FAR = [0.]
for a, b in zip(RAIL, RAIL[1:]): FAR.append(FAR[-1] + math.dist(a, b))


def rail(far):
    """The point so far from the middle of the ramp, along its surface."""
    i = next((i for i, f in enumerate(FAR) if f >= abs(far) > FAR[i - 1]), 1); k = (abs(far) - FAR[i - 1]) / (FAR[i] - FAR[i - 1])
    return math.copysign(1, far) * (RAIL[i - 1][0] + (RAIL[i][0] - RAIL[i - 1][0]) * k), RAIL[i - 1][1] + (RAIL[i][1] - RAIL[i - 1][1]) * k


def ramp(u):
    """How the rider stands at u, from -1 at the viewer's left top to 1 at the right top; both axles are on the ramp, he is 70 above it."""
    far = u * (FAR[-1] - 150); (x0, y0), (x1, y1) = rail(far - 110), rail(far + 110); a = math.atan2(y1 - y0, x1 - x0)
    return (x0 + x1) / 2 + 70 * math.sin(a), (y0 + y1) / 2 + 70 * (1 - math.cos(a)), math.degrees(a)


BOARD = {'board-shadow': (300, 840), 'Tire': (190, 808), 'Tire1': (410, 808), 'board': (300, 840)}  # he stands 70 above the ground that the skateboard stands on
def skating(name, length, way, note, loop=False):
    m = move(name, length, loop=loop, note=note); m.c['turn', 'body'] = lambda t: (-.25 * way(t)[2],)
    return ride(m, way, **BOARD).legs(L=f'0:0,0,10 {length}:0,0,10', R=f'0:0,0,10 {length}:0,0,10')
m = skating('skate-start', 1.8, lambda t: ramp(-smooth(max(0, (t - .5) / 1.3))), 'Steps on the board and rolls up to the viewer\'s left. The parts board, Tire and Tire1 go with him.')
m.arms(both='.2:10/-30 .5:70/20 .9:60/10 1.3:84/16 1.8:70/20').face('.3:0,10 .6:-10,0 1.4:-16,-4 1.8:-12,0').turn('head', '.5:-4 1.2:6 1.8:10').eyes('0:open .5:left 1.5:happy').mouth('0:smile .4:o 1.1:laugh').brows('0:up').hands('0:open')
m = skating('skate-run', 2.8, lambda t: ramp(-math.cos(2 * math.pi * t / 2.8)), 'From the viewer\'s left top to the right top and back, begins and ends up there.', True)
m.arms(L='0:70/20 .4:56/10 .9:80/20 1.4:104/18 1.8:80/10 2.4:56/14 2.8:70/20', R='0:70/20 .4:80/16 .9:56/10 1.4:70/20 1.8:56/10 2.4:84/20 2.8:70/20').face('0:-12,0 .5:12,4 1.2:14,-6 1.5:0,-6 2:-12,4 2.8:-12,0').turn('head', '0:10 .7:0 1.4:-10 2.1:0 2.8:10').eyes('0:happy .4:right 1.2:happy 1.8:left 2.5:happy').mouth('0:laugh .6:o 1.1:laugh 2:o 2.5:laugh').brows('0:up').hands('0:open')
m = skating('skate-end', 1.2, lambda t: ramp(-1 + smooth(min(1, t / .9))), 'Rolls down from the left top to the middle and stops.')
m.arms(both='0:70/20 .4:56/10 .8:84/24 1.05:4/-6').face('0:-12,0 .5:10,4 1:0,0').turn('head', '0:10 .6:-4 1:0').eyes('0:happy .3:right .8:happy 1.1:open').mouth('0:laugh 1.1:smile').brows('0:up 1.1:calm').hands('0:open .9:paw')

MAT = [(.3, .8), (1, 1.6), (1.8, 2.5)]
SINK = '.18:0,18 .3:0,-8 .42:0,0 .8:0,0 .9:0,20 1:0,-10 1.12:0,0 1.6:0,0 1.7:0,24 1.8:0,-12 1.94:0,0 2.5:0,0 2.6:0,26 2.76:0,-8 2.9:0,2'  # how the mat gives
m = hops(move('trampoline', 3, note='Three jumps, each higher; in the air from .3, 1 and 1.8. The trampoline has a move of its own.'), MAT, (150, 220, 300))
m.feet(both=' '.join(f'{t}:{v},0' for t, v in (k.split(':') for k in ('0:0,0 ' + SINK).split())))
m.c['shift', 'body'] = lambda t, own=m.c['shift', 'body'], foot=m.step['left'], air=m.airk: (own.at(t)[0], own.at(t)[1] + foot.at(t)[1] * (1 - air.at(t)[0]))
m.legs(both='.31:0,6,0 .55:8,-14,22 .8:0,4,0 1.01:0,6,0 1.3:-6,-44,-6 1.6:0,4,0 1.81:0,6,0 2.1:18,-14,56 2.25:18,-14,54 2.46:2,4,6 2.5:0,0,0').arms(both='.2:-14/-30 .44:86/14 .66:100/16 .84:20/-20 .98:-8/-30 1.16:60/-40 1.36:@250,520 1.58:70/10 1.66:10/-30 1.78:-10/-30 1.98:100/8 2.2:88/0 2.44:114/20 2.62:20/8 2.84:-4/-8')
m.eyes('0:open .14:closed .28:open .5:happy .82:open 1.2:happy 1.64:closed 1.78:wide 2:happy 2.52:closed 2.68:open').mouth('0:smile .28:laugh .8:open 1:laugh 1.62:grin 1.8:laugh 2.84:smile').brows('0:calm .28:up 2.84:calm').hands('0:paw .34:open 2.66:paw').turn('head', '.5:-5 .8:3 1.3:6 1.6:0 2.1:-6 2.4:4 2.7:0')

KEY = [(i % 9, .3 + i * .5) for i in range(10)]
m = move('piano-hops', 5.6)
m.stance('.08:0,22,0,.93 .14:0,-6,0,1.06 ' + ' '.join(f'{t:.2f}:0,0,0,1.04:i {t + .07:.2f}:{(8, -8)[i % 2]},26,{(4, -4)[i % 2]},.91:o {t + .16:.2f}:0,-6,0,1.06 {t + .33:.2f}:{(-6, 6)[i % 2]},-{(76, 76, 76, 110)[i % 4]},{(-5, 5)[i % 2]},1:o' for i, t in KEY) + ' 5.3:0,0,0,1.04:i 5.38:0,24,0,.93:o 5.5:0,0,0,1')
m.air('.14:0 .16:1 .29:1 .3:0 ' + ' '.join(f'{t + .16:.2f}:0 {t + .18:.2f}:1 {t + .49:.2f}:1 {t + .5:.2f}:0' for i, t in KEY))
m.legs(L='.15:0,4,0 .29:0,0,0 ' + ' '.join(f'{t + .17:.2f}:0,4,0 {t + .33:.2f}:{("0,-6,6", "10,-10,34", "-4,-46,0", "16,-12,46")[i % 4]} {t + .49:.2f}:0,0,0' for i, t in KEY), R='.15:0,4,0 .29:0,0,0 ' + ' '.join(f'{t + .17:.2f}:0,4,0 {t + .33:.2f}:{("10,-10,34", "0,-6,6", "-4,-46,0", "16,-12,46")[i % 4]} {t + .49:.2f}:0,0,0' for i, t in KEY))
m.arms(L='.1:-8/-30 ' + ' '.join(f'{t + .04:.2f}:{(14, 30)[i % 2]}/-30 {t + .3:.2f}:{("60/-40", "92/20", "40/-80", "104/14")[i % 4]}' for i, t in KEY) + ' 5.38:6/-10', R='.1:-8/-30 ' + ' '.join(f'{t + .04:.2f}:{(30, 14)[i % 2]}/-30 {t + .3:.2f}:{("92/20", "60/-40", "40/-80", "104/14")[i % 4]}' for i, t in KEY) + ' 5.38:6/-10')
m.face(' '.join(f'{t:.2f}:{(9, -9)[i // 4 % 2]},12 {t + .3:.2f}:{(9, -9)[i // 4 % 2]},-3' for i, t in KEY) + ' 5.3:0,8').eyes('0:happy 1:open 1.5:happy 2:open 2.9:happy 3.4:open 4.3:happy').mouth('0:laugh').brows('0:up').hands('0:open')
piece('piano-hops', 'piano-hop', .5, 5, True, 'Nine hops from key to key, one every half second; lands at .3, .8 ... 4.3. Begins and ends as he takes off.'); inner(m)

m = move('kick-toy', 1.6, note='Kicks the roly-poly toy on the viewer\'s right; hits it at .8.')
m.feet(R=f'.2:0,0,0 .56:{hip(-34, 0, -22)} .8:{hip(62, -14, -22)}:o .94:{hip(70, -20, -26)} 1.1:{hip(40, -6, -10)} 1.34:0,0,0').stance('.2:-6,10,0,.98 .56:-14,20,9,.95 .8:-30,4,-12,1.02:o .94:-32,0,-14,1.035 1.12:-18,6,-5,1 1.36:0,12,0,.965')
m.arms(L='.2:30/30 .56:@262,430 .8:74/10 .94:70/16 1.2:14/-20 1.42:-3/-4', R='.2:40/50 .56:60/80 .8:24/-70 .94:30/-60 1.2:14/-20 1.42:-3/-4').face('.2:10,2 .56:14,6 .8:18,0 1.1:16,0 1.4:0,0').turn('head', '.56:-5 .82:9 1.1:4 1.4:0').eyes('0:open .1:right .74:closed .86:right 1.4:open').mouth('0:smile .4:grin .72:laugh 1.42:smile').brows('0:calm .2:think .76:up 1.42:calm')

right(inner(again('punch-left', 'punch-toy')), 'punch-toy', 'Hits the roly-poly toy on the viewer\'s right at .5.')

m = move('toy-laugh', 4.6, note='Laughs at the toy on the viewer\'s right; at 2.1 it swings back and bumps him; he sees stars from 2.3 to 3.3, shakes his head and laughs again.')
m.stance('.2:4,-4,1,1.02 ' + beat(.36, .13, *['6,13,3,.955', '6,1,3,1.015'] * 6) + ' 2:8,8,4,.98 2.1:8,8,4,.98 2.18:-40,18,-16,.95:o 2.36:-26,10,-8,.98 2.6:-34,12,6,.975 2.85:-16,12,-7,.975 3.1:-30,12,6,.975 3.3:-14,10,0,.97 3.5:0,-4,0,1.02 3.7:0,12,0,.96 3.85:0,0,0,1.01 4:0,12,0,.96 4.15:0,0,0,1.01 4.3:0,8,0,.98')
m.arms(R='.2:10/-30 .36:66/13*1.12 .62:60/10*1.06 .9:66/13*1.12 1.2:60/10*1.06 1.5:66/13*1.12 1.9:40/-10 2.16:90/30 2.4:20/10 2.8:30/20 3.2:20/10 3.5:8/-20 4.1:14/-50 4.4:0/-4', L=f'.36:{TUMMY} 1:@262,550 1.7:{TUMMY} 2.16:80/40 2.4:30/20 2.8:20/10 3.2:30/20 3.56:{TUMMY} 4.1:@262,550 4.4:0/-4')
m.face('.36:16,-4 .8:10,-12 1.3:16,-4 2:10,-8 2.16:-18,2 2.4:0,6 2.7:8,2 3:-8,2 3.3:0,6 3.6:0,-10 4.1:0,-10 4.4:0,0').turn('head', '.36:5 .8:-4 1.3:5 2:0 2.16:-16 2.45:12 2.75:-12 3.05:12 3.3:-8 3.42:10 3.54:-8 3.7:4 4:-4 4.4:0')
m.eyes('0:open .1:right .4:happy 2.1:closed 2.3:wide 2.6:closed 2.74:wide 3:closed 3.36:closed 3.6:happy 4.4:open').mouth('0:smile .2:laugh 2.1:o 2.4:grin 3.3:o 3.56:laugh 4.42:smile').brows('0:calm .2:up 2.4:sad 3.4:up 4.4:calm').look('hand-right', '0:paw .3:point 1.7:open 3.4:paw')

# ================================================================ singing with the egg, dancing by the radio
def sung(name, seconds, *lines, note=''):
    """Lines of a song, one after the other; each of these moves is done so many times: (move, times)."""
    rounds = [(i, m.length) for i, (m, times) in enumerate(lines) for _ in range(times)]; pace = sum(l for _, l in rounds) / seconds

    def way(t):
        t *= pace
        for i, l in rounds:
            if t < l - 1e-6: return i, t, 1
            t -= l
        return i, l, 1
    return made(name, round(seconds, 2), [inner(m) for m, _ in lines], way, note=note)


# The happy song has eight beats of 5/12 s a line, each line two rounds of four; the waving song four lines of 3.75 s.
for old, new in (('dance-arms-up', 'song-1'), ('clap', 'song-2'), ('dance-step', 'song-3'), ('dance-roll-hands', 'song-4')): sung(new, 10 / 3, (speak(again(old, 'once-' + new), .08, 1.9), 2))
sung('song-5', 20 / 3, *[(speak(again(n, 'once-' + n)), 2) for n in ('jump-for-joy', 'dance-hips')], note='Two lines: jumps, then sways.')
m = speak(move('once-wave', 4), .1, 3.8)
m.stance('.25:-16,10,-5,.98 .5:-20,0,-6,1.02 .75:-16,8,-5,.985 1:-20,0,-6,1.02 1.25:16,10,5,.98 1.5:20,0,6,1.02 1.75:16,8,5,.985 2:20,0,6,1.02 2.3:0,20,0,.945 2.5:0,-14,0,1.07 2.75:0,8,0,.98 3:0,-8,0,1.04 3.25:0,8,0,.98 3.5:0,-4,0,1.02 3.75:0,5,0,.985')
m.arms(L='.25:100/48 .5:94/2 .75:98/46 1:94/2 1.25:30/-50 2:26/-54 2.3:-10/-30 2.5:104/40 2.75:96/-4 3:102/38 3.25:96/-4 3.5:90/20 3.8:0/-4', R='.25:30/-50 1:26/-54 1.25:100/48 1.5:94/2 1.75:98/46 2:94/2 2.3:-10/-30 2.5:104/40 2.75:96/-4 3:102/38 3.25:96/-4 3.5:90/20 3.8:0/-4')
m.turn('head', '.5:-8 1:-6 1.5:8 2:6 2.5:-5 3:5 3.6:0').hands('0:paw .12:open 3.6:paw').eyes('0:open .6:happy 1.2:open 1.8:happy 2.2:open 2.6:happy 3.7:open').brows('0:calm .1:up 3.8:calm')
sung('song-wave', 15, (m, 4), note='Wave, wave, and say hello, four times.')
medley('radio-dance', 'dance-arms-up', 'dance-roll-hands', 'dance-hips', 'dance-roll-hands', 'dance-spin-feel', 'dance-arms-up')

# ================================================================ other puppets: plain screen angles, no springs


class Small(Act):
    def build(s): return s


def small(*a, **k): m = Small(*a, **k); M.append(m); return m
def wave(a, b, t0, dt, n): return ' '.join(f'{t0 + i * dt:.2f}:{(a, b)[i % 2]}' for i in range(n))


# ---------------------------------------------------------------- the house cat, who looks to the viewer's right
def cat(name, length, body, **k): return small('cat-' + name, length, **k).stance(body)
STILL = '0:0,0,0,1 1:0,0,0,1.02 2:0,0,0,1'
cat('idle', 2, STILL, loop=True).turn('tail', '0:0 .5:15 1.4:-13 2:0').turn('tail-tip', '0:-9 .7:20 1.6:-20 2:-9').turn('head', '0:0 .6:-5 1.5:4 2:0')
cat('blink', 2, STILL, loop=True).turn('tail', '0:0 .5:10 1.4:-8 2:0').turn('tail-tip', '0:-6 .7:14 1.6:-14 2:-6').turn('head', '0:0 .6:4 1.5:-2 2:0').blink(.5, .8)
cat('ear', 2, STILL, loop=True).turn('ear-right', '0:0 .3:0 .36:24 .44:-10 .52:22 .6:-8 .7:0 2:0').turn('ear-left', '0:0 1:0 1.06:-24 1.14:10 1.22:0 2:0').turn('head', '0:0 .5:7 .9:6 1.3:-4 2:0').turn('tail', '0:0 .6:-10 1.3:12 2:0').turn('tail-tip', '0:-6 .3:30 .6:-20 .9:24 1.3:-10 2:-6').eyes('0:open .3:right .9:open')
cat('laugh', 2, '.16:0,-4,0,1.04 ' + beat(.3, .13, *['0,0,-2,.94', '0,-4,2,1.04'] * 5) + ' 1.7:0,0,0,1').turn('head', '.2:-4 .5:-12 .8:-4 1.1:-12 1.4:-4 1.7:0').turn('tail', '.3:-16 .6:16 .9:-16 1.2:16 1.6:0').turn('tail-tip', '.35:-20 .65:20 .95:-20 1.25:20 1.7:0').turn('ear-left', '.3:-14 1.5:-12 1.8:0').turn('ear-right', '.3:12 1.5:10 1.8:0').eyes('0:open .2:happy 1.74:open').mouth('0:smile .18:laugh 1.78:smile')
cat('meow', 1.7, '.18:0,0,-1,.95 .42:4,0,-4,1.06 1:4,0,-4,1.05 1.3:0,0,1,.97').turn('head', '.18:8 .42:-16 .7:-12 1:-15 1.3:4').grow('mouth', '.3:1,1 .5:1.25,1.5 .9:1.2,1.4 1.1:1,1').turn('tail', '.2:8 .5:-24 1:-18 1.4:4').turn('tail-tip', '.3:10 .6:-26 1.1:20 1.5:0').turn('ear-left', '.42:-12 1.1:-10 1.35:0').turn('ear-right', '.42:12 1.1:10 1.35:0').eyes('0:open .32:closed 1.1:happy 1.5:open').mouth('0:smile .3:laugh 1.08:smile')
cat('meow-small', 1.2, '.14:0,0,0,.97 .34:0,0,-2,1.03 .7:0,0,0,1').turn('head', '.14:5 .36:-9 .7:-4 .95:0').turn('tail-tip', '.3:24 .6:-20 .9:0').mouth('0:smile .24:o .66:smile').grow('mouth', '.22:.8,.7 .4:1.2,1.2 .6:.9,.8 .7:1,1').blink(.3)
m = cat('jump', 1.9, '.16:0,0,3,.84 .28:-6,-20,0,1.1 .48:-14,-130,-4,1.08 .74:-10,0,0,1.06 .84:-8,0,0,.82 1:-6,-4,0,1.05 1.5:-4,0,0,1 1.7:0,0,0,1', note='Frightened: straight up into the air, hair on end.')
m.turn('leg-1', '.2:0 .36:34 .6:26 .74:0').turn('leg-3', '.2:0 .36:42 .6:30 .74:0').turn('leg-2', '.2:0 .36:-34 .6:-26 .74:0').turn('leg-4', '.2:0 .36:-42 .6:-30 .74:0').turn('tail', '.2:10 .36:-34 .8:-20 1.3:-14 1.7:0').grow('tail', '.2:1,1 .34:1.5,1.2 1.2:1.4,1.12 1.6:1,1').turn('tail-tip', '.36:20 1.2:10 1.6:0').turn('ear-left', '.3:-30 1.2:-26 1.6:0').turn('ear-right', '.3:30 1.2:26 1.6:0').turn('head', '.16:6 .34:-12 .84:8 1.1:-6 1.5:0')
m.eyes('0:open .12:wide 1.36:closed 1.48:open').mouth('0:smile .12:o 1.4:smile')
m = cat('meow-laugh', 2.4, '.18:0,0,-1,.95 .4:4,0,-4,1.06 .8:4,0,-3,1.04 1:0,0,0,.95 ' + beat(1.14, .13, *['0,0,-2,.94', '0,-4,2,1.04'] * 4) + ' 2.4:0,0,-2,.97', note='A long meow that turns into laughter; cat-laugh-end follows.')
m.turn('head', '.18:8 .4:-16 .8:-12 1:2 1.3:-12 1.6:-4 1.9:-12 2.4:-8').grow('mouth', '.3:1,1 .46:1.25,1.5 .8:1.2,1.4 .95:1,1 2.4:1,1').turn('tail', '.4:-22 .9:-10 1.2:16 1.5:-14 1.8:16 2.4:0').turn('tail-tip', '.5:-20 1.25:20 1.55:-20 1.85:20 2.4:0').eyes('0:open .3:closed .9:happy').mouth('0:smile .28:laugh')
cat('laugh-end', 1.3, '0:0,0,-2,.97 .15:0,-3,2,1.03 .3:0,0,-2,.95 .5:0,0,0,1.03 .8:0,0,0,.98 1.05:0,0,0,1').turn('head', '0:-8 .3:-3 .5:-9 .85:6 1.1:0').turn('tail', '.3:12 .7:-8 1.1:0').eyes('0:happy .9:closed 1.06:open').mouth('0:laugh .72:smile')

# ---------------------------------------------------------------- sea animals, who look to the viewer's left
def sea(name, length, body, loop=True, **k): return small(name, length, loop=loop, **k).stance(body)
def tails(t, a): return f'0:{a} {t / 2}:{-a} {t}:{a}'
sea('dolphin-swim', 1.4, '0:0,0,-3,1 .35:0,-9,0,1 .7:0,0,3,1 1.05:0,9,0,1 1.4:0,0,-3,1').turn('tail', tails(1.4, 8)).turn('fluke', '0:0 .35:-16 1.05:16 1.4:0').turn('fin-front', tails(1.4, -10)).blink(.8)
m = sea('dolphin-leap', 1.8, '.14:0,14,-14,.98 .3:0,-50,34,1.02 .52:0,-190,6,1 .74:0,-90,-38,1 .9:0,20,-46,1 1.1:0,54,-12,.98 1.4:0,30,8,1', loop=False, note='Out of the water from .2, back into it at .9.')
m.turn('tail', '.14:-18 .32:20 .56:-10 .8:14 1.1:-10 1.4:6').turn('fluke', '.16:-24 .36:26 .6:-16 .9:20 1.2:-14 1.5:0').turn('fin-front', '.3:-40 .6:-54 .9:0').eyes('0:open .24:happy 1.3:open').mouth('0:smile .2:laugh 1.3:smile')
m = sea('dolphin-rise', .8, '.14:0,16,-12,.96 .45:0,-66,62,1.05 .62:0,-44,52,.99 .8:0,-52,56,1', loop=False, note='Rises on its tail; ends as dolphin-dance begins.')
m.turn('tail', '.14:-16 .45:24 .8:16').turn('fluke', '.45:30 .8:20').turn('fin-front', '.45:-50 .8:-30').eyes('0:open .3:happy').mouth('0:smile .3:laugh')
# Sways from fluke to fluke; then hops on its tail and claps.
SWAY, HOP = '0:0,-52,56,1 .25:-44,-62,82,1.03 .5:0,-48,56,.98 .75:44,-62,32,1.03 1:0,-52,56,1', '0:0,-52,56,1 .12:0,-30,58,.93 .3:0,-110,66,1.06 .5:0,-34,56,.94 .62:0,-30,54,.93 .8:0,-110,48,1.06 1:0,-52,56,1'
for n, body, fins in (('dolphin-dance', SWAY, '0:-30 .25:-64 .5:-20 .75:-64 1:-30'), ('dolphin-clap', HOP, '0:-30 .12:-84 .25:-20 .37:-84 .5:-20 .62:-84 .75:-20 .87:-84 1:-30')):
    m = sea(n, 1, body).turn('tail', '0:16 .25:-4 .5:18 .75:36 1:16').turn('fluke', '0:20 .25:-20 .5:24 .75:-20 1:20').turn('fin-front', fins).eyes('0:happy' if n == 'dolphin-dance' else '0:closed .3:happy .7:closed').mouth('0:laugh')
m = sea('dolphin-fall', .8, '0:0,-52,56,1 .16:0,-72,72,1.03 .45:0,16,-20,.97 .62:0,-6,6,1', loop=False, note='Falls back into the water at .4.')
m.turn('tail', '0:16 .2:26 .45:-16 .65:6').turn('fluke', '0:20 .45:-20 .65:8').turn('fin-front', '0:-30 .3:-70 .55:0').eyes('0:happy .7:open').mouth('0:laugh .7:smile')
m = sea('dolphin-roll', 1.2, '.12:0,10,-12,.95 .3:0,-44,26,1.05 .48:0,34,-26,.96 .66:0,-44,26,1.05 .84:0,30,-22,.97 1.02:0,-10,8,1', loop=False, note='Shoots along in quick waves.')
m.turn('tail', wave(20, -20, .1, .18, 6)).turn('fluke', wave(28, -28, .14, .18, 6)).turn('fin-front', '.2:-60 .9:-50 1.1:0').mouth('0:smile .1:laugh 1.1:smile').eyes('0:open .1:happy 1.1:open')
m = sea('dolphin-somersault', 1.4, '.16:0,18,-14,.98 .4:0,-90,60,1 .62:0,-150,180,1 .86:0,-90,300,1 1.04:0,24,366,.97 1.2:0,0,357,1 1.4:0,0,360,1', loop=False, note='Once head over heels above the water.')
m.turn('tail', '.16:-16 .4:30 .9:30 1.06:-10 1.25:4').turn('fluke', '.4:24 .9:24 1.1:-14 1.3:0').turn('fin-front', '.4:-50 .9:-50 1.1:0').eyes('0:open .16:happy 1.2:open').mouth('0:smile .2:laugh 1.24:smile')

sea('crab-walk', .8, '0:-6,0,-3,1 .2:0,-8,0,1.02 .4:6,0,3,1 .6:0,-8,0,1.02 .8:-6,0,-3,1').turn('legs', '0:5 .4:-5 .8:5').turn('claw-left', '0:-6 .2:4 .4:-6 .6:4 .8:-6').turn('claw-right', '0:6 .2:-4 .4:6 .6:-4 .8:6').turn('pincer-left', '0:0 .4:10 .8:0').turn('pincer-right', '0:0 .4:-10 .8:0')
m = sea('crab-cut', 1, '.12:0,6,0,.94 .25:0,-8,0,1.07 .38:0,6,0,.95 .6:0,-2,0,1.02', loop=False, note='Both claws together: snip, at .25.')
m.turn('claw-left', '.12:-20 .25:30 .4:22 .7:-6').turn('claw-right', '.12:20 .25:-30 .4:-22 .7:6').turn('pincer-left', '.12:-26 .25:24 .34:-10 .42:20 .7:0').turn('pincer-right', '.12:26 .25:-24 .34:10 .42:-20 .7:0').eyes('0:open .1:wide .24:closed .4:happy .9:open').mouth('0:smile .1:open .26:laugh .9:smile')

sea('puffer-swim', 1.6, '0:0,0,-2,1 .4:0,-7,0,1 .8:0,0,2,1 1.2:0,7,0,1 1.6:0,0,-2,1').turn('fins', '0:10 .2:-10 .4:10 .6:-10 .8:10 1:-10 1.2:10 1.4:-10 1.6:10').turn('fin-front', '0:14 .2:-14 .4:14 .6:-14 .8:14 1:-14 1.2:14 1.4:-14 1.6:14').blink(.9)
m = small('puffer-puff', .8, note='Blows himself up and stays round.').grow('body', '.1:.92,.92 .3:1.34,1.34 .45:1.18,1.18 .6:1.27,1.27 .8:1.24,1.24').grow('spikes', '.12:.95,.95 .3:1.12,1.12 .8:1.08,1.08').turn('body', wave(6, -6, .3, .08, 5) + ' .8:0')
m.eyes('0:open .1:closed .24:wide').mouth('0:smile .1:open .26:sad')
m = small('puffer-spit', 1.5, note='Begins round; spits a jet from .3 to 1, and is slim again.').grow('body', '0:1.24,1.24 .22:1.36,1.36 .32:1.26,1.2 1:.94,.94 1.15:1.05,1.05 1.3:1,1').grow('spikes', '0:1.08,1.08 1:1,1')
m.shift('body', '.2:-10,0 .32:22,0 1:8,0 1.2:0,0').turn('body', '.22:8 .32:-6 ' + wave(-8, -5, .4, .08, 7) + ' 1.1:0').turn('fins', wave(16, -16, .3, .08, 9) + ' 1.2:0').eyes('0:wide .2:closed 1:open 1.1:happy 1.44:open').mouth('0:sad .26:open 1.02:laugh 1.44:smile').grow('mouth', '.26:1,1 .34:.8,.9 .9:.7,.8 1.05:1,1')
sea('whale-swim', 2.6, '0:0,0,-2,1 .65:0,-8,0,1 1.3:0,0,2,1 1.95:0,8,0,1 2.6:0,0,-2,1').turn('tail', tails(2.6, 7)).turn('fluke', '0:0 .65:-12 1.95:12 2.6:0').turn('fin', tails(2.6, -9)).grow('spout', '0:.1,.1 .9:.1,.1 1.1:1.05,1.2 1.7:1,1 2:.1,.1 2.6:.1,.1').eyes('0:open 1.1:happy 1.8:open')
arms = {n: (1 if n < 5 else -1) for n in range(1, 9)}
m = sea('octopus-swim', 1.8, '0:0,10,0,.95 .5:0,-16,0,1.06 1.1:0,-6,0,1 1.8:0,10,0,.95')
for n, sg in arms.items(): m.turn(f'arm-{n}', f'0:{10 * sg} .5:{-12 * sg} 1.2:{4 * sg} 1.8:{10 * sg}')
m.blink(1)
m = sea('octopus-zap', .4, '0:-3,0,-2,1.02 .1:3,-3,2,1 .2:-3,0,-2,1.03 .3:3,-3,2,1 .4:-3,0,-2,1.02', note='Crackles; for the electric one, as long as he is on the hook.')
for n, sg in arms.items(): m.turn(f'arm-{n}', f'0:{16 * sg} .1:{2 * sg} .2:{16 * sg} .3:{2 * sg} .4:{16 * sg}')
m.eyes('0:wide').mouth('0:laugh')

# ---------------------------------------------------------------- the egg; its songs keep time with the friends' song-moves, and both with the music
def egg(name, length, body, feet=None, **k):
    m = small('egg-' + name, length, **k).stance(body)
    return m.shift('feet', feet) if feet else m
def wings(m, left, right=None): return m.turn('arm-left', left).turn('arm-right', right or ' '.join(f'{a}:{-float(b):g}' for a, b in (t.split(':') for t in left.split())))
wings(egg('idle', 2, '0:0,0,0,1 .5:0,0,-1.5,1.01 1:0,0,0,.985 1.5:0,0,1.5,1.01 2:0,0,0,1', loop=True), '0:0 .6:10 1.1:-2 1.6:10 2:0')
wings(egg('blink', 2, '0:0,0,0,1 .5:0,0,3,1.01 1:0,0,0,.985 1.5:0,0,-3,1.01 2:0,0,0,1', loop=True), '0:0 .6:14 1.1:-2 1.6:14 2:0').blink(.5, .8, 1.5)
sway = '.25:-14,0,-8,.97 .5:0,0,0,1.03 .75:14,0,8,.97 1:0,0,0,1.03 1.25:-14,0,-8,.97 1.5:0,0,0,1.03 1.75:8,0,5,.98'
wings(speak(egg('once-1', 2, sway), .08, 1.9), '.3:110 .5:90 .75:120 1:90 1.25:120 1.5:90 1.8:20').eyes('0:open .4:happy 1.7:open')
wings(speak(egg('once-2', 2, '.18:0,0,0,1.03 .34:0,0,0,.95 .52:0,0,0,1.03 .68:0,0,0,.95 .86:0,0,0,1.03 1.02:0,0,0,.95 1.2:0,0,0,1.03 1.36:0,0,0,.94 1.6:0,0,0,1.01'), .08, 1.9), '.18:50 .34:-50 .52:40 .68:-50 .86:40 1.02:-50 1.2:40 1.36:-50 1.7:6').eyes('0:open .3:happy 1.6:open')
wings(speak(egg('once-3', 2, '.25:-40,0,-9,.97 .5:-46,0,-3,1.03 .75:-30,0,0,.96 1:-10,0,3,1.03 1.25:34,0,9,.97 1.5:40,0,3,1.03 1.78:10,0,0,.97', '.25:-30,-14 .45:-46,0 .8:-40,0 1.1:10,-14 1.3:40,0 1.6:40,0 1.8:10,-10 1.95:0,0'), .08, 1.9), '.3:70 .8:10 1.3:70 1.8:10', '.3:-10 .8:-70 1.3:-10 1.8:0').eyes('0:open .9:happy 1.5:open')
wings(speak(egg('once-4', 2, '.25:0,0,-5,.97 .5:0,0,0,1.02 .75:0,0,5,.97 1:0,0,0,1.02 1.25:0,0,-5,.97 1.5:0,0,0,1.02 1.75:0,0,3,.98'), .08, 1.9), wave(70, -40, .2, .2, 8) + ' 1.86:0', wave(40, -70, .2, .2, 8) + ' 1.86:0').eyes('0:open .4:happy 1.6:open')
hopping = '.28:0,10,0,.84 .4:0,-6,0,1.1 .66:0,-130,6,1.02 .92:0,0,0,1.06 1.02:0,8,0,.83 1.22:0,-4,0,1.05 1.4:0,4,0,.97 1.7:0,0,0,1'
m = speak(egg('once-5', 2, hopping, '.4:0,0 .66:0,-136 .92:0,0'), .08, 1.9); m.grow('shadow', '.4:1,1 .66:.7,.7 .92:1,1')
wings(m, '.28:-20 .46:120 .9:130 1.05:20 1.3:80 1.6:10').eyes('0:open .44:happy 1.7:open')
wings(speak(egg('once-6', 2, '.4:-30,0,-8,.97 .66:0,0,0,1.02 .9:30,0,8,.97 1.16:0,0,0,1.02 1.4:-30,0,-8,.97 1.64:16,0,4,.98 1.86:0,0,0,1.01'), .08, 1.9), '.3:-30 .8:60 1.3:-30 1.6:40 1.85:0').eyes('0:open .2:happy 1.8:open')
m = speak(egg('once-wave', 4, '.25:-10,0,-6,.98 .5:-12,0,-7,1.02 1:-12,0,-7,1.02 1.25:10,0,6,.98 1.5:12,0,7,1.02 2:12,0,7,1.02 2.3:0,4,0,.92 2.5:0,-4,0,1.08 2.75:0,0,0,.97 3:0,0,0,1.05 3.25:0,0,0,.97 3.5:0,0,0,1.02'), .08, 3.8)
wings(m, '.25:130 .5:96 .75:130 1:96 1.25:10 2.2:-10 2.5:130 2.75:96 3:130 3.25:96 3.6:10', '.9:-6 1.2:-130 1.5:-96 1.75:-130 2:-96 2.25:10 2.5:-130 2.75:-96 3:-130 3.25:-96 3.6:-10').eyes('0:open .6:happy 1.2:open 2.5:happy 3.7:open')
for n in '1234': sung('egg-song-' + n, 10 / 3, (by('egg-once-' + n), 2))
sung('egg-song-5', 20 / 3, (by('egg-once-5'), 2), (by('egg-once-6'), 2)); sung('egg-wave', 15, (by('egg-once-wave'), 4))
UP = '0:0,0,-9,.97 .15:0,-8,0,1.04 .3:0,0,9,.97 .45:0,-8,0,1.04 .6:0,0,-9,.97 .75:0,-8,0,1.04 .9:0,0,9,.97 1.05:0,-8,0,1.04 1.2:0,0,-9,.97'
wings(egg('dance-start', .6, '.2:0,6,0,.92 .42:0,-6,5,1.05 .6:0,0,-9,.97'), '.2:-20 .45:120 .6:110', '.2:20 .45:-110 .6:-60').eyes('0:open .3:happy').mouth('0:smile .26:laugh')
wings(egg('dance', 1.2, UP, loop=True), '0:110 .3:60 .6:110 .9:60 1.2:110', '0:-60 .3:-110 .6:-60 .9:-110 1.2:-60').eyes('0:happy').mouth('0:laugh')
wings(egg('dance-end', .7, '0:0,0,-9,.97 .2:0,-4,4,1.03 .4:0,4,0,.95 .55:0,0,0,1.01'), '0:110 .16:60 .3:40 .5:-6', '0:-60 .16:-100 .3:-40 .5:6').eyes('0:happy .5:open').mouth('0:laugh .5:smile')
m = wings(egg('dizzy-start', .8, '.16:0,0,-6,.97 .4:0,0,16,1.02 .8:14,0,12,1', note='Knocked silly: starts to reel.'), '.3:60 .8:40', '.3:-30 .8:-60').eyes('0:open .1:wide').mouth('0:smile .12:o'); m.shift('eyes', '.5:0,0 .8:8,0')
m = egg('dizzy', 1.2, '0:14,0,12,1', loop=True, note='Reels in a circle, the eyes go round.')
m.c['shift', 'body'] = lambda t: (14 * math.cos(2 * math.pi * t / 1.2), 0); m.c['turn', 'body'] = lambda t: (12 * math.cos(2 * math.pi * t / 1.2),); m.c['grow', 'body'] = lambda t: (1, 1 + .03 * math.sin(4 * math.pi * t / 1.2))
m.c['shift', 'eyes'] = lambda t: (8 * math.cos(4 * math.pi * t / 1.2), 7 * math.sin(4 * math.pi * t / 1.2)); wings(m, '0:40 .6:70 1.2:40', '0:-60 .6:-30 1.2:-60').eyes('0:wide').mouth('0:o')
m = wings(egg('dizzy-end', 1.1, '0:14,0,12,1 ' + ' '.join(f'{.2 + i * .08:.2f}:{(-8, 8)[i % 2]},0,{(-5, 5)[i % 2]},.98' for i in range(6)) + ' .75:0,-4,0,1.05 .95:0,2,0,.98', note='Shakes it off.'), '0:40 .2:10 .7:30 .95:0', '0:-60 .2:-10 .7:-30 .95:0').eyes('0:wide .2:closed .72:open').mouth('0:o .74:smile'); m.shift('eyes', '0:8,0 .2:0,0')
m = wings(egg('funny', 1.8, '.2:0,4,0,.95 .45:0,-4,-6,1.03 .8:0,0,6,.99 1.15:0,0,-6,1.01 1.5:0,0,6,.99 1.8:0,0,0,1', note='Hands at the cheeks, pulls a face; egg-funny-end follows.'), '.2:-10 .45:128 .6:118 .8:130 1:118 1.2:130 1.5:118 1.8:124').grow('mouth', '.3:1,1 .5:1.6,.8 .8:1.3,1.5 1.15:1.7,.8 1.5:1.2,1.5 1.8:1.5,1').grow('eyes', '.3:1,1 .5:1.1,.7 .8:.9,1.25 1.15:1.1,.7 1.5:.9,1.25 1.8:1,1').eyes('0:open .4:wide').mouth('0:smile .3:laugh')
wings(egg('funny-end', 1, '0:0,0,0,1 .16:0,4,0,.94 .3:0,-2,0,1.03 .44:0,3,0,.95 .58:0,-1,0,1.02 .8:0,0,0,1'), '0:124 .3:60 .6:70 .85:0').grow('mouth', '0:1.5,1 .2:1,1').eyes('0:wide .14:happy .86:open').mouth('0:laugh .88:smile')
m = egg('jump', 1.8, hopping, '.4:0,0 .66:0,-136 .92:0,0').grow('shadow', '.4:1,1 .66:.7,.7 .92:1,1'); wings(m, '.28:-20 .46:120 .64:90 .9:130 1.05:20 1.3:60 1.6:0').eyes('0:open .24:closed .42:happy 1.6:open').mouth('0:smile .36:laugh 1.64:smile').look('crack', '0:small .92:big 1.3:small')

# ---------------------------------------------------------------- toys in the garden
m = small('trampoline-jumps', 3, note='Gives under the jumper and throws him up, in step with trampoline.')
m.shift('mat', SINK)
m.grow('mat', '.18:.97,1.12 .3:1.02,.9 .42:1,1 .8:1,1 .9:.97,1.14 1:1.02,.9 1.12:1,1 1.6:1,1 1.7:.96,1.16 1.8:1.02,.88 1.94:1,1 2.5:1,1 2.6:.96,1.18 2.76:1.02,.92 2.9:1,1')
small('trampoline-still', 1).shift('mat', '0:0,6 .15:0,-5 .35:0,3 .6:0,-1').grow('mat', '0:.99,1.04 .15:1.01,.97 .35:1,1.02 .6:1,1')

def knocked(name, hit, bump, deg, note):
    m = small(name, bump + 1.7, note=note)
    m.turn('toy', f'{hit - .04:.2f}:0 {hit + .16:.2f}:{deg} {hit + .42:.2f}:{deg * .7:.0f} {hit + .68:.2f}:{deg * .95:.0f} {hit + .94:.2f}:{deg * .76:.0f} {hit + 1.2:.2f}:{deg * .92:.0f} {bump - .6:.2f}:{deg * .8:.0f} {bump - .34:.2f}:{deg * 1.1:.0f} {bump:.2f}:-26 {bump + .3:.2f}:15 {bump + .62:.2f}:-10 {bump + .94:.2f}:6 {bump + 1.26:.2f}:-3 {bump + 1.5:.2f}:1')
    far = deg * 2; m.shift('shadow', f'{hit:.2f}:0,0 {hit + .2:.2f}:{far},0 {hit + .42:.2f}:{far * .7:.0f},0 {hit + .68:.2f}:{far * .95:.0f},0 {bump - .34:.2f}:{far},0 {bump:.2f}:-50,0 {bump + .3:.2f}:28,0 {bump + .62:.2f}:-18,0 {bump + .94:.2f}:8,0 {bump + 1.4:.2f}:0,0')
    return m.look('toy', f'0:smile {hit:.2f}:laugh {bump + 1.4:.2f}:smile')
knocked('toy-kicked', .8, 3.7, 38, 'Kicked at .8 towards the viewer\'s right; hangs there, swings back and bumps the kicker at 3.7: 2.1 after his laughter began.')
knocked('toy-punched', .5, 3.5, 30, 'Punched at .5; swings back and bumps him at 3.5.')
small('toy-still', 3, loop=True).turn('toy', '0:0 .8:2 2.3:-2 3:0')
for i in range(1, 9): small(f'piano-key-{i}', .45, note='Somebody hops on a key.' if i == 1 else '').shift(f'key-{i}', '0:0,0 .05:0,9 .2:0,9 .34:0,-2 .45:0,0')
small('radio-play', 1, loop=True, note='The radio hops to its own beat.').grow('Radio', '0:1.08,.9 .16:.95,1.09 .34:1,1 .5:1.08,.9 .66:.95,1.09 .84:1,1 1:1.08,.9').shift('Radio', '0:0,0 .2:0,-26 .44:0,0 .5:0,0 .7:0,-26 .94:0,0 1:0,0').turn('Radio', '0:0 .25:-5 .5:0 .75:5 1:0')
def shade(name, back, far): return small(name, back + 1.4).shift('shadow', f'.16:{far},0 .42:{far * .7:.0f},0 .68:{far * .95:.0f},0 {back - .34:.2f}:{far},0 {back:.2f}:-50,0 {back + .3:.2f}:28,0 {back + .62:.2f}:-18,0 {back + .94:.2f}:8,0').grow('shadow', f'.16:1.12,1 {back - .34:.2f}:1.12,1 {back:.2f}:1.08,1 {back + .6:.2f}:1,1')
shade('shadow-kicked', 2.9, 80); shade('shadow-punched', 3.05, 64)
small('swing-empty', 2, note='The seat goes on swinging alone.').turn('seat', '0:0 .2:14 .75:-11 1.25:7 1.65:-3')
small('tub-balls', 1, note='The balls in the tub tumble.').shift('balls-1', '.15:-8,-14 .4:8,0 .65:-4,-8 .85:0,0').shift('balls-2', '.2:10,-18 .45:-8,0 .7:5,-8 .9:0,0').shift('balls-3', '.12:-10,-10 .35:10,0 .6:-5,-6 .85:0,0')
m = small('balls-thrown', 1, note='Three balls fly up and out; hang them with their middle on 0 0 of the tub\'s rim.')
for n, x in ((1, -220), (2, 40), (3, 240)): m.c['shift', f'ball-{n}'] = lambda t, x=x, n=n: (x * t, -(1500 + 160 * n) * t + 1900 * t * t); m.turn(f'ball-{n}', f'1:{x * 2}')
def strokes(times, up, down, end=0):
    """A stick that comes down at each of these times."""
    keys = {}
    for at in times: keys[at - .08], keys[at] = up, down
    return ' '.join(f'{at:.2f}:{v}' for at, v in sorted(keys.items())) + f' {max(times) + .2:.2f}:{end}'
HITS = [.2 + .15 * i for i in range(11)]; LEFT = [HITS[i] for i in (0, 2, 4, 5, 7, 10)] + [1.85]; RIGHT = [HITS[i] for i in (1, 3, 6, 8, 9)] + [1.85]
small('drum-beat', 2.2, note='In step with its sound, which begins at .2; so are the other three.').turn('stick-left', strokes(LEFT, -32, 14)).turn('stick-right', strokes(RIGHT, 32, -14)).grow('drum', ' '.join(f'{at - .04:.2f}:1,1 {at + .02:.2f}:1.03,.95' for at in HITS) + ' 1.8:1,1 1.87:1.06,.9 2:.98,1.03 2.1:1,1')
BARS = [(.3 + .12 * i, n) for i, n in enumerate((0, 2, 4, 7, 4))]
m = small('xylophone-run', 1.5, note='Five of its bars.').shift('mallet', '.22:-239,-50 ' + ' '.join(f'{at:.2f}:{-239 + n * 54},26 {at + .05:.2f}:{-225 + n * 54},-26' for at, n in BARS) + ' 1:-20,-60 1.3:0,0')
for hit, n in BARS[:4]: m.grow(f'bar-{n + 1}', f'{hit - .02:.2f}:1,1 {hit + .03:.2f}:1.08,.88 {hit + .1:.2f}:1,1' + (' .76:1,1 .81:1.08,.88 .9:1,1' if n == 4 else ''))
small('bell-ring', 1.9, note='The clapper comes a little later and hits the rim.').turn('bell', '.16:24 .46:-22 .76:18 1.06:-13 1.36:8 1.62:-3').turn('clapper', '.08:0 .25:30 .55:-28 .85:22 1.15:-16 1.45:9 1.7:-3').turn('bow', '.2:5 .5:-5 .8:3 1.1:0')
TOOTS = [.2 + at for at in (0, .26, .39, .52, .78, 1.04, 1.17, 1.3)]
small('trumpet-toot', 2.4, note='A fanfare.').turn('trumpet', '.12:7 .24:-10 .5:-7 .74:-12 1:-8 1.26:-12 1.54:-20 1.9:-18 2.15:4').grow('trumpet', '.12:.95,1.04 ' + ' '.join(f'{at + .03:.2f}:1.1,.95 {at + .1:.2f}:1.02,1' for at in TOOTS[:-1]) + ' 1.54:1.14,.95 1.66:1.1,.97 1.78:1.13,.95 1.9:1.1,.97 2.1:.97,1.02').shift('valves', ' '.join(f'{at - .02:.2f}:0,{(14, 0)[i % 2]}' for i, at in enumerate(TOOTS)) + ' 1.9:0,14 2.05:0,0')

small('tree-shake', 1.2, note='The crown shakes on its trunk.').turn('crown', '.08:5 .22:-6.5 .36:5.5 .5:-4.5 .66:3 .82:-1.6 1:.6').grow('crown', '.08:1.05,.94 .24:.97,1.045 .4:1.025,.975 .58:.99,1.01 .76:1,1').turn('trunk', '.08:-1.2 .22:1.6 .36:-1.2 .5:.8 .7:0')
small('bush-shake', 1).turn('bush', '.08:-4 .2:5 .33:-4 .46:3 .62:-1.5 .78:0').grow('bush', '.08:1.09,.86 .22:.94,1.1 .38:1.05,.95 .54:.98,1.03 .7:1,1').grow('shadow', '.08:1.08,1 .22:.96,1 .4:1,1')
small('flower-spin', 1.7, note='Nods, and its bloom goes round like a windmill.').turn('stem', '.14:-9 .4:10 .7:-7 1:5 1.3:-2').turn('bloom', '.16:-30 .9:366 1.1:357 1.3:360 1.7:360').grow('bloom', '.14:.9,.9 .5:1.22,1.22 .95:.96,.96 1.15:1,1').grow('stem', '.14:1,.94 .4:1,1.05 .7:1,1')
small('mushroom-boing', 1.1, note='Its cap hops.').shift('cap', '.1:0,14 .27:0,-46 .44:0,8 .58:0,-14 .72:0,2 .84:0,0').grow('cap', '.1:1.1,.84 .27:.94,1.1 .44:1.08,.89 .58:.98,1.03 .74:1,1').turn('cap', '.2:0 .34:-8 .5:6 .66:-2 .8:0').grow('stem', '.1:1.07,.88 .27:.95,1.08 .44:1.05,.94 .6:.99,1.02 .75:1,1')


def aloft(m, way, beats, depth=.35):
    """Wings that beat while the butterfly is where way(time) says; its shadow stays on the ground and gets smaller."""
    f = way if callable(way) else Curve([(t, v, 's') for t, v in way]).at
    for part in ('body', 'wing-left', 'wing-right'): m.c['shift', part] = f
    flap = lambda t: (1 - (1 - depth) * (.5 - .5 * math.cos(2 * math.pi * beats * t / m.length)), 1)
    for part in ('wing-left', 'wing-right'): m.c['grow', part] = flap
    m.c['shift', 'shadow'] = lambda t: (f(t)[0], 0); m.c['grow', 'shadow'] = lambda t: (1 + f(t)[1] / 260,) * 2
    return m
aloft(small('butterfly-hover', 3, loop=True, note='Hovers over the grass.'), lambda t: (16 * math.sin(2 * math.pi * t / 3), -16 - 12 * math.sin(4 * math.pi * t / 3)), 9, .5)
def looping(t):
    u = smooth(max(0, min(1, (t - .25) / 1.5))); a = 2 * math.pi * u
    return 95 * math.sin(a) + 40 * math.sin(2 * a), -16 - 95 * (1 - math.cos(a)) - (0 if t > .25 else -22 * math.sin(math.pi * t / .25))
aloft(small('butterfly-touch', 2, note='Flutters up in a loop and comes back.'), looping, 18).turn('body', '.25:0 .6:16 1:-10 1.4:-16 1.8:0')

m = small('bird-rest', 3.6, loop=True, note='Looks about, hops, and pecks at the grass.').stance('0:0,0,0,1 .5:0,0,0,1.02 1:0,0,0,1 1.16:0,0,0,.93 1.3:0,-22,-3,1.06 1.44:0,0,0,.95 1.6:0,0,0,1.01 2.1:0,0,0,1 2.3:0,6,-24,.99 2.4:0,4,-17,1 2.5:0,6,-24,.99 2.8:0,0,3,1.02 3.1:0,0,0,1 3.6:0,0,0,1')
m.turn('tail', '0:0 1.2:-12 1.36:16 1.6:0 2.3:14 2.8:-6 3.1:0 3.6:0').turn('wing', '0:0 1.16:0 1.28:-26 1.44:0 3.6:0').shift('legs', '0:0,0 1.18:0,0 1.3:0,-22 1.44:0,0 3.6:0,0').eyes('0:open .6:happy .72:open 2.24:happy 2.6:open')
CHIRPS = [(.05, .07), (.15, .07), (.27, .12), (.55, .07), (.65, .14)]
m = small('bird-sing', 1.3, note='In step with its song.').turn('wing', '.08:-34 .18:8 .28:-40 .42:6 .5:4 .6:-44 .72:8 .84:-30 1:0').stance('.08:0,-6,-7,1.05 .14:0,0,-3,.98 .19:0,-6,-7,1.05 .26:0,0,-3,.97 .33:0,-10,-10,1.07 .48:0,0,0,.95 .58:0,-8,-8,1.06 .64:0,-2,-5,1 .74:0,-14,-13,1.09 .92:0,0,2,.95 1.08:0,0,0,1.01').turn('tail', '.1:-12 .33:12 .5:-6 .74:16 1:0')
m.eyes('0:open .06:happy 1:open').look('beak', '0:closed ' + ' '.join(f'{hit:.2f}:open {hit + l:.2f}:closed' for hit, l in CHIRPS))

# ---------------------------------------------------------------- things: the part thing is a whole drawing, about the point on which it stands or hangs
small('thing-squash', .6).grow('thing', '.1:1.1,.88 .24:.94,1.08 .38:1.03,.97 .5:1,1')
small('thing-shake', 1).turn('thing', '.1:-7 .22:7 .34:-6 .46:5 .6:-3 .76:2').grow('thing', '.1:1.04,.96 .5:1,1.02 .8:1,1')
small('thing-hop', .9).shift('thing', '.14:0,0 .34:0,-26 .54:0,0').grow('thing', '.14:1.12,.84 .24:.94,1.1 .5:.97,1.05 .6:1.1,.88 .74:1,1').turn('thing', '.2:-5 .4:5 .56:0')
small('cupboard-open', 2, note='A mouse looks out.').look('doors', '0:closed .14:open 1.7:closed').shift('mouse', '.2:0,0 .36:0,-9 .5:0,0 .66:0,-7 .8:0,0').turn('mouse', '.8:0 1:-7 1.2:7 1.4:0').grow('thing', '.1:1.05,.95 .24:.97,1.04 .4:1,1 1.66:1,1 1.74:1.04,.96 1.88:1,1')
small('pumpkins-wake', 2).look('faces', '0:asleep .12:awake 1.7:asleep').shift('thing', '.12:0,0 .28:0,-20 .44:0,0 .56:0,-10 .68:0,0').grow('thing', '.12:1.1,.86 .24:.95,1.07 .44:1.08,.9 .56:.98,1.03 .7:1.04,.95 .84:1,1')
small('drawer-open', .6, note='The bunny comes up, and stays until the drawer is closed.').shift('drawer', '.22:0,24 .34:0,18 .46:0,20 .6:0,20').grow('drawer', '.22:1.1,1.1 .46:1.08,1.08 .6:1.08,1.08').shift('bunny', '.16:0,0 .36:0,-28 .5:0,-21 .6:0,-22')
small('drawer-close', .5).shift('drawer', '0:0,20 .18:0,-2 .28:0,0').grow('drawer', '0:1.08,1.08 .2:1,1').shift('bunny', '0:0,-22 .12:0,0').grow('chest', '.18:1,1 .26:1.02,.98 .38:1,1')
small('door-look', 1.8, note='The door opens for a look at what is behind it.').grow('leaf', '.3:.2,1 .42:.27,1 .54:.2,1 1.3:.2,1 1.52:1,1 1.6:.95,1 1.7:1,1')
small('thing-swing', 1.4).turn('thing', '.15:9 .4:-7 .65:5 .9:-3 1.15:1')
for n, now, then in (('photo-next', 'first', 'second'), ('photo-back', 'second', 'first')): small(n, 1.4, note='A frame with two photos.').turn('thing', '.15:9 .4:-7 .65:5 .9:-3 1.15:1').look('photo', f'0:{now} .15:{then}')
small('thing-roll', 1.5, note='There and back on its wheels, to the viewer\'s right.').shift('thing', '.14:-8,0 .6:54,0 .74:54,0 1.2:-6,0').turn('thing', '.14:2 .3:-3 .6:3 .8:0').turn('wheel-1', '.14:-20 .6:260 .74:260 1.2:-20').turn('wheel-2', '.14:-20 .6:260 .74:260 1.2:-20').grow('key', '.2:1,1 ' + ' '.join(f'{.32 + i * .12:.2f}:1,{(-1, 1)[i % 2]}' for i in range(8)))
small('teddy', 2).turn('arm-left', '.2:-10 .45:95 .7:70 .95:98 1.2:70 1.5:0').turn('arm-right', '.2:10 .45:-95 .7:-70 .95:-98 1.2:-70 1.5:0').turn('head', '.3:-8 .7:8 1.1:-8 1.5:0').grow('body', '.2:1.06,.92 .45:.97,1.05 .9:1.03,.97 1.3:1,1').turn('body', '.45:-4 .8:4 1.2:-3 1.5:0').turn('trunk', '.2:8 .45:-62 .7:-40 .95:-64 1.2:-40 1.5:0').turn('ear-left', '.2:-8 .4:12 .6:-8 .8:12 1:-8 1.2:10 1.5:0').turn('ear-right', '.2:8 .4:-12 .6:8 .8:-12 1:8 1.2:-10 1.5:0')
small('dino-laugh', 1.3, note='Its jaw snaps with each ha.').turn('jaw', '.05:-24 .12:-5 .18:-26 .25:-5 .31:-26 .38:-5 .44:-24 .56:-14 .8:-14 .95:0').turn('head', '.1:14 .3:10 .5:16 .8:6 1:-3 1.15:0').turn('body', '.1:5 .3:2 .5:6 .8:-3 1:0').grow('body', '.05:1.07,.92 .18:.96,1.05 .31:1.06,.94 .44:.96,1.05 .6:1.03,.97 .8:1,1').turn('tail', wave(16, -12, .1, .14, 6) + ' 1.1:0').turn('arm', wave(-40, 10, .1, .13, 6) + ' 1.05:0')
for n, d in (('duck-1', 1), ('duck-2', -1)): small(n, .8).turn('beak', '.1:14 .22:0 .34:14 .5:0').turn('wing', '.1:-26 .22:10 .34:-26 .5:0').turn('head', f'.14:{-9 * d} .36:{7 * d} .56:0').turn('body', f'.14:{8 * d} .36:{-7 * d} .6:0').shift('body', '.14:0,-8 .26:0,0 .38:0,-6 .5:0,0')
m = small('pens-hop', .9)
for i in range(5): m.shift(f'pen-{i + 1}', f'{.06 + i * .05:.2f}:0,0 {.22 + i * .05:.2f}:0,-{16 + 5 * (i % 3)} {.4 + i * .05:.2f}:0,0').turn(f'pen-{i + 1}', f'{.1 + i * .05:.2f}:0 {.24 + i * .05:.2f}:{(-7, 6, 8, -5, 7)[i]} {.45 + i * .05:.2f}:0')
small('lamp-on', .6).grow('Light', '0:0,0 .1:0,0 .2:1.15,1.15 .32:1,1 .6:1,1').turn('cord', '.1:10 .3:-8 .45:0'); small('lamp-off', .6).grow('Light', '0:1,1 .1:1,1 .2:0,0 .6:0,0').turn('cord', '.1:10 .3:-8 .45:0')
small('book-open', 2.4).look('book', '0:closed .2:open 2.1:closed').grow('book', '.1:1.06,.94 .24:.96,1.08 .4:1,1 2:1,1 2.1:1.05,.94 2.25:1,1')
small('pot-wobble', 1).turn('plant', '.1:-12 .28:14 .46:-10 .64:6 .8:-3').grow('pot', '.1:1.05,.95 .3:1,1'); small('pot-change', .9, note='The flower changes at .2.').grow('plant', '.1:1.1,.8 .2:0,0 .4:1.15,1.2 .56:.96,.95 .7:1,1').turn('plant', '.4:-8 .58:6 .75:0')
small('pumpkin-open', .8).shift('lid', '.1:0,6 .3:30,-46 .5:26,-30 .8:26,-32').turn('lid', '.1:0 .3:60 .8:50').shift('caterpillar', '.2:0,0 .45:0,-46 .6:0,-38 .8:0,-40').grow('pumpkin', '.1:1.05,.93 .3:1,1'); small('pumpkin-close', .7).shift('lid', '0:26,-32 .2:20,-44 .4:0,0').turn('lid', '0:50 .4:0').shift('caterpillar', '0:0,-40 .26:0,0').grow('pumpkin', '.38:1,1 .46:1.05,.94 .6:1,1')
small('caterpillar-up', .8, note='Out of the pumpkin, with its lid for a hat, until it is sent down again.').shift('caterpillar', '.1:0,4 .34:0,-54 .5:0,-42 .64:0,-46 .8:0,-46').shift('lid', '.1:0,5 .34:0,-62 .5:0,-40 .64:0,-45 .8:0,-45').turn('lid', '.1:0 .34:-14 .5:9 .64:6 .8:6').grow('lid', '.1:1,1 .34:.84,.9 .8:.84,.9').grow('pumpkin', '.1:1.05,.93 .3:1,1')
small('caterpillar-down', .6).shift('caterpillar', '0:0,-46 .12:0,-50 .32:0,0').shift('lid', '0:0,-45 .12:0,-51 .34:0,0').turn('lid', '0:6 .12:-5 .34:0').grow('lid', '0:.84,.9 .14:.84,.9 .34:1,1').grow('pumpkin', '.32:1,1 .4:1.05,.94 .52:1,1')
small('clock-ring', 1.6).turn('Clock', wave(-5, 5, .1, .09, 10) + ' 1.05:0').turn('minute', '.1:0 1.3:720 1.6:720').turn('hour', '.1:0 1.3:360 1.6:360').turn('pendulum', '.2:26 .5:-26 .8:22 1.1:-16 1.4:6')
small('sofa-sink', 1).grow('seat', '.12:1.02,.82 .28:.99,1.06 .44:1,1').shift('pillow-1', '.12:0,6 .3:0,-18 .46:0,0').shift('pillow-2', '.12:0,6 .34:0,-18 .5:0,0').turn('pillow-1', '.3:-12 .5:0').turn('pillow-2', '.34:12 .54:0')
m = small('monkey-jump', 1.4, note='Squeaks and jumps twice.').stance('.12:0,0,0,.84 .3:0,-34,4,1.08 .48:0,0,0,.86 .68:0,-48,-4,1.08 .88:0,0,0,.86 1.08:0,0,0,1.03'); m.turn('arm-left', '.2:110 .44:40 .64:120 .9:20 1.1:0').turn('arm-right', '.2:-110 .44:-40 .64:-120 .9:-20 1.1:0').turn('tail', wave(20, -20, .2, .2, 5) + ' 1.2:0').eyes('0:open .12:happy 1.2:open').mouth('0:smile .12:laugh 1.24:smile')
m = small('monkey-tumble', 1.8, note='Higher, and once head over heels.').grow('body', '.14:1.14,.8 .3:.92,1.12 .5:1,1 .9:.96,1.06 1:1.14,.8 1.2:.97,1.05 1.4:1,1')
flip = lambda t: 2 * math.pi * smooth(max(0, min(1, (t - .3) / .58))); m.c['turn', 'body'] = lambda t: (math.degrees(flip(t)),)
m.c['shift', 'body'] = lambda t: (-75 * math.sin(flip(t)), 75 * math.cos(flip(t)) - 75 - 1100 * max(0, t - .28) * max(0, .9 - t)); m.turn('arm-left', '.3:130 .9:120 1.1:30 1.4:0').turn('arm-right', '.3:-130 .9:-120 1.1:-30 1.4:0').turn('tail', wave(26, -26, .3, .18, 5) + ' 1.4:0').eyes('0:open .14:wide .5:happy 1.6:open').mouth('0:smile .14:o .5:laugh 1.64:smile')
small('bowl-jump', 1.2, note='Out of its bowl and in again.').shift('fish', '.14:3,10 .3:-4,-34 .5:-2,-90 .7:2,-30 .84:5,12 1:0,-3').turn('fish', '.14:-12 .28:64 .4:50 .62:-50 .74:-58 .9:8 1.05:0').grow('front', '.84:1,1 .92:1.02,.97 1.05:1,1').shift('bubbles', '.9:0,0 1.1:0,-14')
m = small('train-go', 2, note='Puffs and rocks; the load hops.').shift('smoke', '.2:0,0 1:-16,-40 1.6:0,0').grow('smoke', '.2:1,1 .6:1.4,1.4 1.6:1,1')
for i in range(7): m.turn(f'wheel-{i + 1}', '.1:0 1.7:720 2:720')
for i, part in enumerate(('engine', 'wagon-1', 'wagon-2')): m.turn(part, wave(1.6, -1.6, .15 + i * .08, .14, 10) + ' 1.8:0').shift(part, wave('6,-2', '0,0', .15 + i * .08, .2, 7) + ' 1.8:0,0')
for i in range(3): m.shift(f'star-{i + 1}', f'{.3 + i * .1:.2f}:0,0 {.44 + i * .1:.2f}:0,-16 {.6 + i * .1:.2f}:0,0').shift(f'shape-{i + 1}', f'{.8 + i * .1:.2f}:0,0 {.94 + i * .1:.2f}:0,-16 {1.1 + i * .1:.2f}:0,0')
# An open curtain hangs in its tie; it is let out of it, and drawn from its own side of the window.
small('curtain-shut', .7, note='Grows from its own side of the window.').look('curtain', '0:open .08:shut').grow('thing', '0:1,1 .07:.95,1 .08:.42,1 .45:1.05,1 .6:1,1')
small('curtain-open', .7).look('curtain', '0:shut .41:open').grow('thing', '0:1,1 .41:.42,1 .42:.95,1 .54:1.04,1 .64:1,1')
small('duster-hint', 1.6, note='Try me!').shift('duster', '.16:0,6 .36:0,-60 .56:0,0 .7:0,-30 .86:0,0').turn('duster', '.3:-14 .42:14 .54:0 .68:-9 .8:9 .95:0').grow('duster', '.16:1.08,.9 .36:1,1 .58:1.08,.9 .7:1,1 .88:1.05,.94 1:1,1')
small('boat-rock', 1.2, note='Shoved by the whale.').turn('thing', '.15:4 .4:-7 .7:5 .95:-2')
