"""What the games add to library.py. Goes into moves-games.xml.

Many are phases of one action: the first ends in the pose that the loop begins and ends in, the last leaves it.
"""
import math, re
import xml.etree.ElementTree as ET
import library, rigging
from rigging import Move, Func, mirror, hip, smooth
from library import HIP, SIT, beat
M, INNER = [], set()  # inner moves only serve to make others


class Phase(Move):
    """Need not begin or end at rest. Every part says its pose at 0 and at the end, or rests there.
    same=True: begins and ends alike but is played once."""

    def __init__(s, name, length, same=False, **k): super().__init__(name, length, loop=same, **k); s.same = same

    def build(s):
        s.loop = False; super().build(); s.loop = s.same  # what dangles hangs still at both ends
        return s

    def xml(s):
        rest = dict(rigging.LOOK)
        rigging.LOOK.update({p: k[-1][1] for p, k in s.looks.items() if k[0][0] == 0})
        text = super().xml(); rigging.LOOK.update(rest)
        return text.replace(' loop="true"', '') if s.same else text


def move(*a, **k): m = Move(*a, **k); M.append(m); return m
def phase(*a, **k): m = Phase(*a, **k); M.append(m); return m
def once(*a, **k): return phase(*a, same=True, **k)


def right(m, name):
    o = mirror(m, name); o.__class__ = m.__class__; o.same = getattr(m, 'same', False); M.append(o); return o


def blinked(m, name, *times):
    """The same move with the eyes shut at other times."""
    o = m.__class__.__new__(m.__class__); o.__dict__ = dict(m.__dict__, name=name, blinks=list(times), note='')
    o.c, o.looks, o.step, o.dangle = dict(m.c), dict(m.looks), dict(m.step), dict(m.dangle); M.append(o); return o


def clamp(x): return max(0., min(1., x))


def mixed(m, f, w):
    """Lets another move f run under m's own keys while w(t) is 1; m keeps its looks."""
    for k in {k for k in f.c if k[1] != 'head' or k in m.c} | {k for k in m.c if k in f.c}:
        own = m.c.get(k); own = (lambda t, r=rigging.REST[k[0]]: r) if own is None else own.at if isinstance(own, rigging.Curve) else own
        m.c[k] = lambda t, own=own, k=k: tuple(a + (b - a) * w(t) for a, b in zip(own(t), f.val(*k, t)))
    for side, g in f.step.items():
        own = m.step.get(side); own = own.at if own else lambda t: (0., 0., 0.)
        m.step[side] = Func(lambda t, own=own, g=g: tuple(a + (b - a) * w(t) for a, b in zip(own(t), g.at(t % f.length))))
    return m


def way_in(f, name, length, dip=12):
    """From rest into the first pose of the loop f; way_out goes back."""
    return ends(f, name, length, lambda t: smooth(clamp(t / length)), lambda t: t - length, dip, lambda a, b: [(0., a), (round(length * .35, 2), b)])
def way_out(f, name, length, dip=12):
    return ends(f, name, length, lambda t: 1 - smooth(clamp(t / length)), lambda t: t, dip, lambda a, b: [(0., b), (round(length * .6, 2), a)])


def ends(f, name, length, w, at, dip, look):
    m = phase(name, length)
    for k, c in f.c.items():
        c = c.at if isinstance(c, rigging.Curve) else c; r = rigging.REST[k[0]]
        m.c[k] = lambda t, c=c, r=r: tuple(a + (b - a) * w(t) for a, b in zip(r, c(at(t) % f.length)))
    y, h = m.c.get(('shift', 'body'), lambda t: (0., 0.)), m.c.get(('grow', 'body'), lambda t: (1., 1.)); bump = lambda t: math.sin(2 * math.pi * clamp(t / length)) * dip
    m.c['shift', 'body'] = lambda t: (y(t)[0], y(t)[1] + bump(t)); m.c['grow', 'body'] = lambda t: (h(t)[0] + .0016 * bump(t), h(t)[1] - .002 * bump(t))
    for side, g in f.step.items(): m.step[side] = Func(lambda t, g=g: tuple(a * w(t) for a in g.at(at(t) % f.length)))
    for part, k in f.looks.items():
        if k[0][1] != rigging.LOOK[part]: m.looks[part] = look(rigging.LOOK[part], k[0][1])
    return m


def loan(f): library.M.remove(f); return f  # a move that library.py makes for us


def speak(m, a, b, last='smile'):
    """The mouth talks from a to b."""
    s, keys, t = ('open', 'o', 'open', 'smile', 'open', 'open', 'o', 'smile'), [(0., 'smile')], a
    for i in range(99):
        keys.append((round(t, 2), s[i % 8])); t += (.1, .12, .13, .07, .14, .09, .12, .08)[i % 8]
        if t > b - .05: break
    m.looks['mouth'] = keys + [(b, last)]; return m


# ================================================================ dances of the companion
GP, GA = '0,16,0,.955', '@240,470'  # the dancer's stance on the beat

m = phase('groove-in', .33)
m.stance(f'.13:0,-9,0,1.04 .33:{GP}').arms(both=f'.13:20/6 .33:{GA}').mouth('0:smile .1:laugh').brows('0:calm .1:up')

m = move('groove', 2, loop=True, note='Begins and ends in the stance that groove-in reaches and groove-out leaves.')
m.stance(f'0:{GP} .25:-16,-6,-4,1.035 .5:-26,16,-7,.955 .75:-8,-6,-1,1.03 1:{GP} 1.25:16,-6,4,1.035 1.5:26,16,7,.955 1.75:8,-6,1,1.03 2:{GP}')
m.arms(L=f'0:{GA} .25:50/-40 .5:84/48 .75:40/-60 1:{GA} 1.25:16/-80 1.5:6/-92 1.75:16/-80 2:{GA}', R='0:@360,470 .25:16/-80 .5:6/-92 .75:16/-80 1:@360,470 1.25:50/-40 1.5:84/48 1.75:40/-60 2:@360,470')
m.turn('head', '0:0 .5:9 1:0 1.5:-9 2:0').face('0:0,4 .25:-6,-5 .5:-10,3 .75:-4,-5 1:0,4 1.25:6,-5 1.5:10,3 1.75:4,-5 2:0,4')
m.feet(L='0:0,0,0 .3:0,0,0 .5:0,0,0 1.25:0,-2,10 1.5:0,-3,16 1.75:0,0,0 2:0,0,0', R='0:0,0,0 .25:0,-2,10 .5:0,-3,16 .75:0,0,0 2:0,0,0')
m.mouth('0:laugh').brows('0:up')
blinked(m, 'groove-blink', .46, 1.46)

m = phase('groove-out', .4)
m.stance(f'0:{GP} .15:0,-7,0,1.03 .29:0,6,0,.985 .4:0,0,0,1').arms(both=f'0:{GA} .2:12/-20 .32:-4/-4').mouth('0:laugh .26:smile').brows('0:up .28:calm')

m = phase('jump-ready', .5)
CR, CA = '0,44,0,.89', '-20/-30'
m.stance(f'.14:0,-7,0,1.035 .36:0,50,0,.875 .5:{CR}').arms(both=f'.14:14/14 .38:-24/-34 .5:{CA}').face('.16:0,-5 .4:0,10 .5:0,9')
m.mouth('0:smile .14:grin').brows('0:calm .16:think').eyes('0:open')

m = once('jump-straight', 1, note='From the crouch of jump-ready into the same crouch.')
m.stance(f'0:{CR} .12:0,-8,0,1.13:i .4:0,-165,0,1.01:o .68:0,0,0,1.08:i .79:0,54,0,.84:o 1:{CR}').air('0:0 .12:0 .14:1 .67:1 .68:0 1:0')
m.legs(both='0:0,0,0 .13:0,8,0 .3:0,10,-3 .42:8,-16,20 .6:0,6,0 .68:0,0,0 1:0,0,0')
m.arms(both=f'0:{CA} .16:80/8 .26:110/6 .42:114/10 .62:118/24 .74:60/20 .86:-8/-10 1:{CA}').face('0:0,9 .16:0,-9 .42:0,-11 .66:0,6 .8:0,12 1:0,9')
m.hands('0:paw .14:open .78:paw').mouth('0:grin .12:laugh .84:grin').brows('0:think .12:up .86:think').eyes('0:open .16:happy .66:closed .84:open').event(.12)

m = move('finger-dance', 2, loop=True, note='One paw points up, the other rests on the hip; they change on the third beat. Begins and ends low.')
FP = '0,28,0,.93'
m.stance(f'0:{FP} .25:-26,-4,-7,1.03 .5:-22,14,-5,.97 .75:-28,-5,-7,1.035 1:{FP} 1.25:26,-4,7,1.03 1.5:22,14,5,.97 1.75:28,-5,7,1.035 2:{FP}')
up, dn = '112/14*1.14~-8,-22', '98/22*1.04~-6,-14'
m.arms(L=f'0:@240,500 .25:{up} .5:{dn} .75:{up} 1:@240,500 1.2:{HIP} 1.8:{HIP} 2:@240,500', R=f'0:@360,500 .2:@388,548 .8:@388,548 1:@360,500 1.25:{up} 1.5:{dn} 1.75:{up} 2:@360,500')
m.turn('head', '0:0 .25:10 .5:4 .75:10 1:0 1.25:-10 1.5:-4 1.75:-10 2:0').face('0:0,7 .25:-8,-10 .5:-7,-4 .75:-8,-10 1:0,7 1.25:8,-10 1.5:7,-4 1.75:8,-10 2:0,7')
m.look('hand-left', '0:paw .12:point .9:paw').look('hand-right', '0:paw 1.12:point 1.9:paw').mouth('0:laugh').brows('0:up').eyes('0:open')
blinked(m, 'finger-dance-blink', .44, 1.44)

m = move('fist-pump', 1.3, note='A fist high up, pulled down to the hip.')
m.stance('.16:4,10,2,.97 .34:-6,-12,-4,1.065 .5:10,34,6,.905:o .62:8,20,4,.95 .74:9,27,5,.93 .98:3,-4,1,1.015')
m.arms(R='.16:10/-30 .34:114/10*1.1~-6,-16 .5:30/-112 .62:38/-98 .74:30/-112 .98:4/-20', L='.34:24/-50 .5:36/-110 .62:44/-96 .74:36/-110 .98:4/-20')
m.face('.16:0,5 .34:4,-14 .5:0,12 .74:0,10 1:0,-3').turn('head', '.34:-7 .5:6 .74:4 1:-1')
m.eyes('0:open .42:happy .94:open').mouth('0:smile .2:open .42:laugh 1:smile').brows('0:calm .2:up .44:think .9:calm').event(.2)

m = move('wag-no', 1.8)
wag = ' '.join(f'{.46 + i * .13:.2f}:{("62/96*1.12", "66/52*1.12")[i % 2]}' for i in range(7))
m.stance('.18:4,8,1,.975 .4:-6,3,-2,1.01 .6:-6,6,-2,.99 1.3:-6,4,-2,1 1.56:2,6,0,.985')
m.arms(L=f'.2:10/-40 .4:60/70*1.12 {wag} 1.5:10/-10', R='.4:@388,548 1.3:@388,548 1.56:-3/-4')
m.face('.16:8,0 .38:-18,4 .6:18,4 .82:-16,3 1.04:14,3 1.26:-8,2 1.5:0,0').turn('head', '.38:-5 .6:6 .82:-5 1.04:5 1.26:-3 1.5:0')
m.look('hand-left', '0:paw .3:point 1.32:paw').mouth('0:smile .2:o 1.3:smile').eyes('0:open .26:closed .7:open').brows('0:calm .2:up 1.42:calm').blink(1.1)

m = move('no-arms', 1.8, note='Crosses the paws before the chest, shakes the head, sweeps them open.')
x = '@340,452'
m.arms(both=f'.14:18/-30 .36:{x} .56:@336,458 .76:{x} .9:@334,462 1.12:80/10 1.26:68/2 1.54:-4/-6')
m.stance('.14:0,-6,0,1.03 .36:0,16,0,.955 .6:-3,10,-2,.975 .8:3,10,2,.975 .94:0,18,0,.95 1.12:0,-8,0,1.045 1.28:0,3,0,.99 1.54:0,6,0,.985')
m.face('.14:0,-4 .36:-18,5 .54:20,5 .72:-20,4 .9:14,5 1.1:0,-6 1.4:0,0').turn('head', '.14:2 .36:-7 .54:7 .72:-7 .9:5 1.12:-3 1.4:0')
m.eyes('0:open .16:closed .98:open').mouth('0:smile .16:o .98:smile').brows('0:calm .14:up 1.4:calm').hands('0:paw .96:open 1.46:paw')


# ================================================================ shows between levels
def dash(name, length, to, start, stop, note='', free=False):
    """Runs on the spot from start to stop, then skids: leaning back, heels first."""
    run = loan(library.walk('run', .36, to, 50, 58, 15, 13, 70, .08)); m = phase(name, length, note=note) if free else move(name, length, note=note)
    s, k = stop, to
    if s < length:
        m.stance((f'{start - .04:.2f}:{-14 * k},22,{-6 * k},.945 ' if start > .1 else '') + f'{s:.2f}:{10 * k},4,{6 * k},1 {s + .12:.2f}:{16 * k},26,{-19 * k},.95 {s + .34:.2f}:{10 * k},22,{-17 * k},.96 {s + .54:.2f}:{-4 * k},-8,{7 * k},1.045 {s + .68:.2f}:0,8,0,.975')
        slide = lambda t: smooth(clamp((t - s) / .12)) * (1 - smooth(clamp((t - s - .36) / .16)))
        for side, x in (('left', 34), ('right', 62)): m.step[side] = Func(lambda t, x=x if (side == 'right') == (to > 0) else 96 - x: (to * x * slide(t), 0., -to * 15 * slide(t)))
        m.arms(**{'L' if to > 0 else 'R': f'{s:.2f}:20/-40 {s + .14:.2f}:104/10 {s + .3:.2f}:70/50 {s + .42:.2f}:100/0 {s + .6:.2f}:10/-10', 'R' if to > 0 else 'L': f'{s:.2f}:20/-40 {s + .14:.2f}:70/40 {s + .3:.2f}:104/0 {s + .42:.2f}:70/40 {s + .6:.2f}:10/-10'})
    elif start > .1: m.stance(f'{start - .04:.2f}:{-16 * k},24,{-8 * k},.94 {start + .1:.2f}:0,0,0,1')
    w = lambda t: smooth(clamp((t - start) / .12 if start else 1)) * (1 - smooth(clamp((t - stop) / .1)))
    return mixed(m, run, w)


m = dash('run-and-skid', 2.4, 1, .16, 1.56, 'Runs on the spot to the viewer\'s right; the skid begins at 1.58.')
m.face('.1:-8,0 .3:16,0 1.5:17,0 1.7:18,6 1.95:14,4 2.15:-6,-3').turn('head', '.3:-4 1.5:-4 1.68:12 1.95:10 2.12:-5 2.3:0').turn('tail', '.3:10 .9:4 1.5:12 1.7:-16 2:10 2.2:0')
m.eyes('0:open .1:right 1.58:wide 2:happy 2.28:open').mouth('0:smile .12:grin .5:laugh 1.54:o 1.98:laugh 2.3:smile').brows('0:calm .1:up 2.25:calm').event(.16).event(1.58)

m = dash('step-in', 1, 1, 0, .42, 'Runs in from the viewer\'s left and stops short; the game moves him.', free=True)
m.face('0:16,0 .42:17,0 .56:16,6 .8:-4,-3 1:0,0').turn('head', '0:-4 .42:-4 .56:10 .76:7 .92:-3 1:0').eyes('0:right .42:wide .74:happy .92:open').mouth('0:laugh .44:o .74:laugh .94:smile').brows('0:up .9:calm').event(.44)

m = dash('step-out', .8, -1, .2, 9, 'Runs off to the viewer\'s left; ends running, out of sight.', free=True)
m.face('0:0,0 .14:8,4 .3:-17,0 .8:-17,0').turn('head', '0:0 .14:5 .3:-4 .8:4').eyes('0:open .08:left').mouth('0:smile .16:laugh').brows('0:calm .14:up').event(.2)

FL = '0,-150,0,1.02'
m = phase('fan-up', 1.1, note='A propeller sits on the head; it turns from .3 on and lifts him from .6 on. Ends hanging in the air.')
m.stance(f'.2:0,-4,0,1.02 .36:0,12,0,.975 .5:0,34,0,.91 .62:0,-6,0,1.09:i .86:0,-110,6,1.05 1.1:{FL}').air('0:0 .62:0 .66:1 1.1:1').legs(both='0:0,0,0 .62:0,4,0 .86:2,12,-8 1.1:0,6,6')
m.arms(both='.2:10/-16 .5:-14/-24 .7:40/-30 .9:86/20 1.1:62/-16').face('0:0,0 .16:0,-15 .36:0,-16 .5:0,4 .7:0,-10 1.1:0,-5').turn('head', '0:0 .2:-5 .34:5 .5:0 .9:-6 1.1:0')
m.shift('head', '0:0,0 .5:0,8 .7:0,-7 1.1:0,-5').eyes('0:open .2:wide .9:open').mouth('0:smile .2:o .7:laugh').brows('0:calm .14:up').hands('0:paw .58:open').event(.3)

m = once('fan-fly', 1.6, note='Hangs from the propeller on his head, paddling.')
m.stance(f'0:{FL} .4:34,-172,7,1.01 .8:0,-146,0,1.025 1.2:-34,-172,-7,1.01 1.6:{FL}').air('0:1 1.6:1').shift('head', '0:0,-5 1.6:0,-5')
m.legs(L='0:0,6,6 .2:4,-4,26 .4:0,8,-6 .6:4,-2,24 .8:0,6,6 1:4,-4,26 1.2:0,8,-6 1.4:4,-2,24 1.6:0,6,6', R='0:0,6,6 .2:0,8,-8 .4:4,-4,26 .6:0,8,-6 .8:4,-2,24 1:0,8,-8 1.2:4,-4,26 1.4:0,8,-6 1.6:0,6,6')
m.arms(both='0:62/-16 .2:92/24 .4:62/-16 .6:92/24 .8:62/-16 1:92/24 1.2:62/-16 1.4:92/24 1.6:62/-16').turn('head', '0:0 .4:-7 .8:0 1.2:7 1.6:0').face('0:0,-5 .4:14,-2 .8:0,4 1.2:-14,-2 1.6:0,-5')
m.eyes('0:open .3:happy .72:open 1.1:happy 1.5:open').mouth('0:laugh').brows('0:up').hands('0:open')

m = phase('fan-down', 1.3, note='The propeller lets him down; it has stopped by .7.')
m.stance(f'0:{FL} .2:-12,-126,-6,1.01 .36:10,-84,6,1.01 .5:0,-20,0,1.03 .56:0,0,0,1.04:i .67:0,40,0,.87:o .88:0,-5,0,1.04 1.06:0,4,0,.99 1.3:0,0,0,1').air('0:1 .55:1 .56:0 1.3:0').legs(both='0:0,6,6 .2:6,0,20 .4:0,8,-4 .56:0,0,0 1.3:0,0,0').shift('head', '0:0,-5 .6:0,0 1.3:0,0')
m.arms(both='0:62/-16 .18:100/20 .36:78/-6 .54:108/14 .66:44/30 .88:14/-16 1.1:-4/-4 1.3:0/0').turn('head', '0:0 .2:8 .38:-8 .6:0 .8:6 1:-6 1.3:0').face('0:0,-5 .4:0,8 .66:0,10 .9:0,-10 1.06:0,-8 1.3:0,0')
m.eyes('0:open .14:wide .62:closed .78:open .9:happy 1.2:open').mouth('0:laugh .14:o .66:grin .86:laugh 1.2:smile').brows('0:up 1.16:calm').hands('0:open .9:paw').event(.56)

BS, BF = '-6,-56,-4,.965', '16,-70,0'  # riding a board: its top is 70 above the ground
m = phase('skate-on', .95, note='Jumps onto a skateboard that rolls in under him and is there from .5 on; its top is 70 above the ground.')
m.stance(f'.18:-10,36,-3,.9 .3:0,-8,5,1.09:i .46:8,-158,8,1.01:o .6:2,-70,3,1.05:i .7:-4,-30,-3,.885:o .83:-8,-66,-7,1.01 .95:{BS}').air('0:0 .3:0 .32:1 .59:1 .6:0 .95:0')
m.feet(both=f'0:0,0,0 .3:0,0,0 .5:{BF} .95:{BF}').legs(both='0:0,0,0 .3:0,6,0 .46:14,-18,24 .6:10,0,0 .95:0,0,0')
m.arms(L='.18:-16/-24 .4:92/10 .58:110/20 .7:60/20 .84:92/10 .95:76/8', R='.18:-16/-24 .4:92/10 .58:110/20 .7:60/20 .84:50/-10 .95:62/-12').face('0:0,0 .18:4,9 .4:10,-8 .6:8,8 .95:13,0').turn('head', '0:0 .3:-4 .6:-5 .75:6 .95:4')
m.eyes('0:open .1:right .62:closed .74:right').mouth('0:smile .2:grin .34:laugh').brows('0:calm .2:up').hands('0:paw .32:open').event(.3).event(.6)

m = once('skate-ride', 1.4, note='Rides to the viewer\'s right; the board is 70 high.')
m.stance(f'0:{BS} .35:6,-46,4,.945 .7:10,-62,7,.985 1.05:-4,-48,0,.95 1.4:{BS}').feet(both=f'0:{BF} 1.4:{BF}')
m.arms(L='0:76/8 .35:88/-12 .7:58/-24 1.05:70/20 1.4:76/8', R='0:62/-12 .35:74/16 .7:92/10 1.05:80/-14 1.4:62/-12').face('0:13,0 .35:15,4 .7:14,-4 1.05:12,3 1.4:13,0').turn('head', '0:4 .35:-3 .7:-7 1.05:0 1.4:4')
m.eyes('0:right .5:happy .95:right').mouth('0:laugh').brows('0:up').hands('0:open')

m = phase('skate-off', .95, note='Jumps off; the board rolls back by itself from .3 on.')
m.stance(f'0:{BS} .14:-8,-32,-4,.89 .26:0,-80,5,1.08:i .42:6,-142,7,1.01:o .6:0,0,0,1.06:i .7:0,38,0,.87:o .84:0,-5,0,1.035 .95:0,0,0,1').air('0:0 .26:0 .28:1 .59:1 .6:0 .95:0').feet(both=f'0:{BF} .27:{BF} .5:0,0,0 .95:0,0,0')
m.legs(both='0:0,0,0 .28:0,6,0 .42:16,-18,28 .6:0,4,0 .95:0,0,0').arms(L='0:76/8 .14:-10/-24 .34:98/10 .58:112/20 .7:40/20 .86:-5/-8 .95:0/0', R='0:62/-12 .14:-10/-24 .34:98/10 .58:112/20 .7:40/20 .86:-5/-8 .95:0/0')
m.face('0:13,0 .14:10,8 .36:4,-10 .66:0,9 .86:0,-5 .95:0,0').turn('head', '0:4 .4:-5 .7:0 .95:0').eyes('0:right .2:open .34:happy .62:closed .76:open').mouth('0:laugh .8:smile').brows('0:up .82:calm').hands('0:open .7:paw').event(.6)

m = way_in(next(x for x in library.M if x.name == 'happy-walk-right'), 'fun-walk-in', .42)
m = way_out(next(x for x in library.M if x.name == 'happy-walk-right'), 'fun-walk-out', .42)

m = move('wheels-round', 1.25, loop=True, note='The wheels on the bus: the paws roll round each other.')
def wheel(side):
    s = 0 if side == 'left' else math.pi
    return lambda t: (300 + 27 * math.sin(6 * math.pi * t / 1.25 + s) + (15 if s else -15), 466 - 36 * math.cos(6 * math.pi * t / 1.25 + s))
m.trace('left', wheel('left')).trace('right', wheel('right'))
m.stance('0:-16,16,-4,.955 .16:-14,-2,-3,1.02 .32:-18,14,-5,.96 .47:-4,-5,0,1.03 .63:16,16,4,.955 .78:14,-2,3,1.02 .94:18,14,5,.96 1.1:4,-5,0,1.03 1.25:-16,16,-4,.955')
m.turn('head', '0:8 .32:9 .63:-8 .94:-9 1.25:8').face('0:-9,2 .32:-9,2 .47:0,-7 .63:9,2 .94:9,2 1.1:0,-7 1.25:-9,2').mouth('0:laugh').eyes('0:open .2:happy .54:open .82:happy 1.16:open').brows('0:up')
way_in(m, 'wheels-in', .4); way_out(m, 'wheels-out', .4)

# ================================================================ leaning in from the edge (the game tilts him by 60 degrees)
m = move('lean-thumb', 4, note='Up over the edge, a thumb for the child, and another.')
tu, td = '74/62*1.42', '62/68*1.3'
m.stance('.14:0,30,0,.93 .38:0,-26,0,1.07 .56:0,-4,0,.99 .74:0,-10,0,1.01 1.36:0,8,-2,.98 1.54:0,-18,-3,1.04 1.75:0,-6,-2,1 2.5:0,8,2,.98 2.68:0,-18,3,1.04 2.9:0,-6,2,1 3.55:0,0,0,1.01')
m.arms(R=f'.3:-4/-20 .56:{tu} .72:68/65*1.35 1.36:{td} 1.54:{tu} 1.74:68/65*1.35 2.5:{td} 2.68:{tu} 2.9:68/65*1.35 3.5:{td} 3.8:2/-6', L='.4:20/-30 .6:@212,548 3.4:@212,548 3.8:0/-4')
m.turn('head', '.2:0 .45:-8 1.36:-3 1.54:-9 2.5:5 2.68:9 3.4:6 3.8:0').face('.2:0,8 .42:0,-10 .8:-5,-4 2.2:-5,-3 2.6:7,-5 3.4:6,-3 3.8:0,0')
m.look('hand-right', '0:paw .46:thumb 3.62:paw').mouth('0:smile .34:laugh 1.1:grin 2.5:laugh 3.5:smile').eyes('0:open .56:happy 1.2:open 1.5:happy 2.3:open 2.66:happy 3.5:open').brows('0:calm .3:up 3.6:calm').blink(.2).event(.4)

m = move('lean-smile', 3, note='Up over the edge with a big smile, head to both sides; never mind, says the face.')
m.stance('.14:0,30,0,.93 .38:0,-22,0,1.06 .58:0,-4,0,.99 .78:0,-9,0,1.01 1.25:0,4,-4,.985 1.6:0,-6,-5,1.01 2:0,4,4,.985 2.35:0,-6,5,1.01 2.7:0,0,0,1')
m.arms(both='.3:-4/-20 .56:46/-14 .8:30/-40 1.2:26/-46 1.6:34/-36 2:26/-46 2.4:34/-36 2.75:0/-4')
m.turn('head', '.2:0 .42:-3 .8:2 1.3:11 1.65:12 2.05:-11 2.4:-12 2.75:0').face('.2:0,8 .42:0,-10 .8:0,-5 1.3:-7,-4 2.05:7,-4 2.75:0,0').grow('cheeks', '.5:1,1 .8:1.04,1.3 2.4:1.04,1.3 2.7:1,1')
m.mouth('0:smile .36:grin 1.25:laugh 2:grin 2.6:smile').eyes('0:open .7:happy 1.18:open 1.5:happy 2:open 2.3:happy 2.6:open').brows('0:calm .3:up 2.6:calm').blink(.2).event(.36)

m = move('lean-point', 4, note='Up over the edge, pointing ahead (on the screen to the right) and looking back at the child.')
pu, pd = '114/16*1.16~-8,-24', '104/20*1.08~-8,-16'
m.stance('.14:0,30,0,.93 .38:0,-24,-3,1.07 .56:0,-2,-3,.99 .8:0,-9,-3,1.01 1.3:0,8,-2,.975 1.48:0,-16,-4,1.04 1.7:0,-5,-3,1 2.4:0,8,-2,.975 2.58:0,-16,-4,1.04 2.8:0,-5,-3,1 3.55:0,2,0,1')
m.arms(R=f'.26:0/-30 .5:{pu} .7:{pd} 1.3:{pd} 1.48:{pu} 1.7:{pd} 2.4:{pd} 2.58:{pu} 2.8:{pd} 3.4:{pd} 3.75:0/-6', L='.5:16/-44 3.4:14/-40 3.75:0/-4')
m.turn('head', '.2:0 .45:-9 1.6:-6 1.9:4 2.3:4 2.6:-9 3.4:-4 3.75:0').face('.2:0,8 .42:6,-17 1.6:6,-15 1.85:-4,4 2.3:-4,4 2.56:6,-17 3.2:5,-12 3.6:0,0')
m.look('hand-right', '0:paw .4:point 3.6:paw').mouth('0:smile .34:open .8:smile 1.34:open 1.8:laugh 2.5:open 3:smile').eyes('0:open').brows('0:calm .3:up 3.5:calm').blink(.2, 1.74, 2.44).event(.4)

# ================================================================ asking and showing
m = move('ask-search', 1.7, note='Where is it? Looks to both sides with open paws.')
m.arms(L='.14:8/-40 .34:58/62 .48:50/50 .66:58/62 .82:46/46 1:62/66 1.14:54/52 1.3:58/60 1.52:2/-8', R='.14:8/-40 .34:58/62 .48:50/50 .66:58/62 .82:46/46 1:62/66 1.14:54/52 1.3:58/60 1.52:2/-8')
m.stance('.14:0,12,0,.965 .34:-14,-6,-5,1.04 .5:-11,4,-3,.99 .68:-10,0,-3,1 .82:0,14,0,.96 1:14,-6,5,1.04 1.16:11,4,3,.99 1.32:10,0,3,1 1.5:0,8,0,.98')
m.face('.14:0,5 .36:-21,-3 .66:-19,-2 .82:0,6 1:20,-4 1.3:18,-2 1.52:0,0').turn('head', '.36:-8 .66:-5 .84:0 1.02:8 1.3:5 1.54:0')
speak(m, .12, 1.25).eyes('0:open .22:left .78:right 1.38:open').brows('0:calm .16:up 1.5:calm').hands('0:paw .22:open 1.44:paw').blink(.74)

m = move('ask-paint', 2.4, note='Paints three strokes into the air on the viewer\'s right, as with a brush.')
m.arms(R='.16:10/-40 .4:104/14*1.12~-6,-16 .6:62/4*1.12 .8:100/16*1.12~-6,-14 1:58/4*1.12 1.2:94/16*1.12~-6,-12 1.42:50/0*1.1 1.62:60/10*1.05 2:0/-6', L='.4:16/-50 1.4:14/-46 1.7:30/-90 2:20/-70 2.24:0/-4')
m.stance('.16:-8,8,-2,.98 .4:8,-9,2,1.05 .6:16,16,6,.955 .8:10,-7,3,1.04 1:18,16,7,.955 1.2:12,-6,4,1.035 1.42:20,18,8,.95 1.7:0,-4,0,1.02 2:0,6,0,.985')
m.face('.16:0,4 .4:15,-14 .6:17,3 .8:15,-12 1:17,5 1.2:15,-10 1.42:17,7 1.72:0,-5 2.1:0,0').turn('head', '.4:-6 .6:5 .8:-5 1:6 1.2:-4 1.42:7 1.74:-4 2.1:0')
speak(m, .2, 2).eyes('0:open .26:right 1.56:happy 2:open').brows('0:calm .2:up 2:calm').look('hand-right', '0:paw .3:point 1.62:paw')

m = move('show-row', 2.8, note='Shows a row of things on the viewer\'s right, one after another, with an open paw.')
m.arms(R='.18:10/-40 .44:54/26*1.1 .56:50/22*1.08 .86:50/22*1.08 1.02:78/14*1.14 1.14:74/14*1.1 1.44:74/14*1.1 1.6:102/8*1.16~-4,-10 1.74:98/10*1.12~-4,-8 2.1:98/10*1.12~-4,-8 2.45:4/-10', L='.44:@212,548 2.1:@212,548 2.45:0/-4')
m.stance('.18:-10,10,-3,.97 .44:8,10,3,.985 .56:6,14,3,.97 .86:6,10,2,.98 1.02:13,-2,5,1.02 1.14:11,3,4,1 1.44:11,2,4,1 1.6:17,-11,7,1.055 1.74:15,-4,6,1.03 2.1:15,-5,6,1.03 2.45:0,8,0,.98')
m.face('.18:-8,2 .44:15,7 .86:14,6 1.02:18,-1 1.44:17,-1 1.6:18,-11 2.1:16,-10 2.45:0,2').turn('head', '.2:3 .44:-3 .7:4 1.02:-4 1.3:4 1.6:-6 2:2 2.45:0')
m.look('hand-right', '0:paw .32:open 2.36:paw').eyes('0:open .22:right 2.06:happy 2.5:open').mouth('0:smile .36:open .62:smile .96:open 1.2:smile 1.54:laugh 2.5:smile').brows('0:calm .3:up 2.4:calm').blink(1)

# ================================================================ the acts between levels
m = move('bubble-pop', 6, note='Wow! Watches the bubbles, picks one, pops it at 4.85 with the viewer\'s right paw, laughs.')
m.stance('.16:0,18,0,.95 .34:0,-14,0,1.07 .5:0,0,0,1 .7:0,-5,0,1.02 1.2:-8,0,-2,1.01 1.5:-9,6,-3,.985 1.8:-10,-4,-4,1.02 2.2:0,8,0,.98 2.5:10,-4,3,1.02 2.9:12,6,4,.985 3.2:10,-4,3,1.02 3.7:-6,24,-4,.93 4.45:-8,32,-5,.915 4.7:-9,36,-6,.905 4.85:10,-16,4,1.1:o 5.02:6,14,2,.965 5.2:0,8,0,.97 5.34:0,0,0,1.01 5.48:0,9,0,.975 5.62:0,0,0,1.01')
m.arms(L='.16:-8/-20 .36:60/66 .56:52/58 .72:58/64 1:50/56 1.5:@276,474 2.9:@274,470 3.3:20/-50 4.7:26/-60 4.88:50/-10 5.1:22/-90 5.24:30/-70 5.38:22/-90 5.54:16/-60 5.8:0/-4',
       R='.16:-8/-20 .36:60/66 .56:52/58 .72:58/64 1:50/56 1.5:@324,474 2.9:@326,470 3.5:30/30 3.8:44/62 4.2:40/66 4.7:26/76 4.85:118/14*1.22~-8,-30 5:112/16*1.14~-8,-24 5.14:60/30 5.28:22/-90 5.42:30/-70 5.56:16/-60 5.8:0/-4')
m.face('.16:0,7 .36:0,-14 .9:0,-15 1.2:-17,-14 2:-18,-14 2.5:17,-14 3.2:17,-15 3.7:12,-12 4.7:13,-13 4.85:10,-20 5.04:0,4 5.4:0,-8 5.75:0,0').turn('head', '.36:-3 1.2:8 1.9:6 2.5:-9 3.3:-6 3.9:4 4.7:6 4.88:-7 5.1:4 5.5:-4 5.8:0')
m.eyes('0:open .2:wide 1.16:left 2.3:right 4.88:closed 5.04:happy 5.68:open').mouth('0:smile .16:o .4:laugh .62:open .74:o .84:open .96:smile 1.06:open 1.18:o 1.3:laugh 1.5:o 1.66:open 1.8:smile 2.4:o 2.7:laugh 3.3:smile 3.7:grin 4.8:o 5.04:laugh 5.7:smile').brows('0:calm .2:up 3.6:think 4.8:up 5.7:calm')
m.look('hand-left', '0:paw .24:open 1.3:paw').look('hand-right', '0:paw .24:open 1.3:paw 3.6:point 5.1:paw').blink(.84, 2.16, 3.5).event(.2).event(4.85)

m = move('watch-bubbles', 2.4, note='Looks up after them, paws together with delight.')
m.stance('.16:0,14,0,.96 .36:-4,-8,-2,1.045 .6:-8,0,-3,1 .9:-8,-6,-3,1.02 1.2:0,8,0,.98 1.45:8,-6,3,1.03 1.75:8,0,3,1 2.1:0,6,0,.985')
m.arms(both='.16:6/-30 .4:@276,476 .7:@272,462 1:@276,476 1.3:@272,462 1.6:@276,476 1.85:@272,466 2.15:2/-6').face('.16:0,6 .4:-15,-16 1:-16,-16 1.4:15,-17 1.9:14,-15 2.2:0,0').turn('head', '.4:8 1:5 1.42:-8 1.9:-6 2.2:0')
m.eyes('0:open .3:left 1.1:right 1.9:open').mouth('0:smile .24:o .6:laugh 1.1:open 1.6:laugh 2:smile').brows('0:calm .2:up 2.1:calm').blink(1.04)

m = move('come-along', 2, note='Beckons with one paw and can hardly stand still.')
m.stance('.16:0,20,0,.945 .34:0,-10,2,1.06 .5:4,12,3,.965 .68:4,-6,3,1.03 .86:4,13,3,.96 1.04:4,-6,3,1.03 1.22:4,13,3,.96 1.42:0,-12,0,1.06 1.62:0,12,0,.97 1.8:0,0,0,1.005')
m.arms(R='.18:10/-40 .36:70/40 .5:46/88 .68:64/34 .86:46/88 1.04:64/34 1.22:46/88 1.42:96/10 1.62:20/-20 1.8:-4/-6', L='.18:10/-40 .4:22/-80 1.22:22/-84 1.42:96/10 1.62:20/-20 1.8:-4/-6')
m.face('.16:0,6 .36:8,-8 .5:9,2 .68:9,-6 .86:9,2 1.04:9,-6 1.22:6,3 1.42:0,-12 1.64:0,4').turn('head', '.36:7 .68:3 .86:7 1.04:3 1.24:7 1.44:-3 1.7:0')
speak(m, .2, 1.3, 'laugh').looks['mouth'] += [(1.7, 'smile')]
m.eyes('0:open 1.36:happy 1.68:open').brows('0:calm .2:up 1.7:calm').look('hand-right', '0:paw .28:open 1.66:paw').blink(.5)


def kangaroo(name, length, hops, same=False, **k):
    """Hops (from, to, height, lean) out of a crouch with the paws before the chest."""
    m = phase(name, length, same=same, **k); c = '0,38,0,.88'; st, air, leg, arm, face = f'0:{c}', '0:0', '0:0,0,0', '0:@244,516', '0:0,9'
    for a, b, h, lean in hops:
        st += f' {a:.2f}:0,-6,{lean / 2},1.09:i {(a + b) / 2:.2f}:0,{-h},{lean},1:o {b:.2f}:0,0,{lean / 2},1.05:i'; air += f' {a:.2f}:0 {a + .02:.2f}:1 {b - .01:.2f}:1 {b:.2f}:0'
        leg += f' {a + .01:.2f}:0,6,0 {(a + b) / 2:.2f}:-10,-16,-4 {b - .02:.2f}:0,4,0 {b + .02:.2f}:0,0,0'; arm += f' {(a + b) / 2:.2f}:@236,474 {b + .08:.2f}:@244,516'; face += f' {a + .05:.2f}:0,-9 {b:.2f}:0,3 {b + .1:.2f}:0,9'
        if b + .12 < length - .01: st += f' {b + .11:.2f}:{c}'
        m.event(a)
    return m, st, air, leg, arm, face


m = phase('kangaroo-in', .45, note='Into the crouch: paws before the chest like a kangaroo.')
m.stance('0:0,0,0,1 .14:0,-9,0,1.04 .34:0,46,0,.86 .45:0,38,0,.88').arms(both='0:0/0 .14:10/10 .34:@246,520 .45:@244,516').face('0:0,0 .14:0,-7 .36:0,11 .45:0,9').mouth('0:smile .16:open').brows('0:calm .14:up')

m, st, air, leg, arm, face = kangaroo('kangaroo-three', 1.77, [(.11, .46, 92, 3), (.7, 1.05, 92, -3), (1.29, 1.64, 92, 3)], True, note='Three hops of .59 each, from crouch to crouch; the game moves him sideways.')
m.stance(st + ' 1.77:0,38,0,.88').air(air + ' 1.77:0').legs(both=leg + ' 1.77:0,0,0').arms(both=arm + ' 1.77:@244,516').face(face + ' 1.77:0,9')
m.mouth('0:open .14:laugh .5:open .72:laugh 1.08:open 1.3:laugh 1.68:open').eyes('0:open .2:happy .48:open .78:happy 1.08:open 1.36:happy 1.66:open').brows('0:up')

m, st, air, leg, arm, face = kangaroo('kangaroo-out', 1.5, [(.11, .61, 150, 0)], note='One last high hop out of the crouch, ends at rest.')
m.stance(st + ' .92:0,-5,0,1.04 1.1:0,4,0,.99 1.3:0,0,0,1 1.5:0,0,0,1').air(air + ' 1.5:0').legs(both=leg + ' 1.5:0,0,0')
m.arms(both='0:@244,516 .2:92/10 .36:100/8 .54:112/20 .72:30/20 .94:60/10 1.16:-4/-6 1.5:0/0').face('0:0,9 .2:0,-12 .6:0,6 .74:0,9 .94:0,-9 1.2:0,0 1.5:0,0').hands('0:paw .16:open 1.04:paw').mouth('0:open .14:laugh 1.16:smile').eyes('0:open .24:happy 1.1:open').brows('0:up 1.2:calm')

m = move('my-teeth', 3.2, note='Hey friend, look at my teeth: waves, points at them, brushes the air.')
st = [1.98 + i * .12 for i in range(7)]
m.arms(L='.16:-8/-14 .38:98/46 .54:92/4 .7:98/46 .86:90/4 1.1:8/-40 1.34:@226,362 1.52:@232,366 1.7:@226,362 1.86:@232,366 ' + ' '.join(f'{t:.2f}:@{(262, 226)[i % 2]},{(354, 362)[i % 2]}' for i, t in enumerate(st)) + ' 2.98:0/-6', R='1.2:0/-4 1.4:@388,548 2.7:@388,548 3:0/-4')
m.stance('.16:2,12,-1,.97 .38:6,-4,4,1.03 .56:6,2,3,1 .9:5,4,2,.99 1.14:0,10,0,.97 1.36:0,-4,-2,1.02 1.7:0,4,-2,.99 2:4,5,2,.985 2.4:-4,3,-2,1 2.75:2,6,1,.985 3:0,-2,0,1.005')
m.face('.2:0,4 .4:5,-5 1:2,0 1.36:-5,-4 1.9:-4,-3 2.4:5,-5 2.8:0,0').turn('head', '.4:7 .9:4 1.16:-2 1.4:-6 1.86:-5 2.1:5 2.4:-4 2.7:4 3:0').grow('mouth', '1.2:1,1 1.36:1.16,1.2 1.84:1.16,1.2 1.96:1,1')
speak(m, .2, 1.16, 'grin').looks['mouth'] += [(2.9, 'laugh'), (3.1, 'smile')]
m.eyes('0:open 1.5:happy 1.9:open 2.2:closed 2.74:open').brows('0:calm .2:up 2.9:calm').look('hand-left', '0:paw .24:open 1.12:point 1.92:paw').blink(1.08)

def let_go(t, dt=0.):
    """Keys round the moment t at which a balloon leaves the viewer's right paw, till he laughs after it."""
    k = lambda *keys: ' '.join(f'{t + a:.2f}:{v}' for a, v in keys)
    return {'body': k((-.3, '-6,42,-2,.9'), (-.18, '-6,44,-2,.895'), (-.02, '-4,-18,-2,1.09'), (.2, '-4,4,-2,.99'), (.55, '-6,-12,-4,1.05'), (.85, '-6,-8,-4,1.04')),
            'R': k((-.3, '34/16'), (-.18, '32/14'), (0, '114/26*1.16~-6,-26'), (.2, '104/18*1.06~-4,-14'), (.4, '100/46'), (.57, '98/6'), (.74, '100/44'), (.94, '90/6')),
            'L': k((-.3, '10/-50'), (0, '62/30'), (.4, '24/-40'), (.94, '12/-20')), 'face': k((-.2, '8,8'), (.02, '12,-17'), (.8, '13,-20')), 'head': k((-.3, '4'), (.02, '-8'), (.8, '-11'))}


def laughs(t, n=6): return beat(t, .13, *['0,12,0,.965', '0,1,0,1.01'] * n)
def shakes(t, n=4): return beat(t, .15, *['22/-92', '30/-70'] * n)


m = move('balloon-tell', 8, note='A balloon on a string in the viewer\'s right paw. Let\'s have some fun (.2)! Let\'s release it on the count of three (1.9); one, two, three (4.9, 5.4, 5.9), and it goes at 6.4.')
g, hi, lo = let_go(6.4), '84/54', '76/50'
m.stance('.2:0,10,-1,.975 .5:0,-6,2,1.03 .75:2,2,2,1 1.05:0,10,1,.975 1.3:3,-6,2,1.025 1.6:0,6,0,.985 2.1:-3,-5,-2,1.02 2.5:-4,3,-2,1 2.85:-2,10,0,.975 3.1:2,-6,2,1.025 3.5:0,9,0,.98 3.8:3,-3,2,1.015 4.2:0,4,0,.99 4.72:0,2,0,1 4.9:0,20,0,.945 5.1:0,-7,2,1.04 5.4:0,21,0,.94 5.6:0,-8,2,1.045 5.9:0,24,0,.935 6:0,4,0,1 ' + g['body'] + ' ' + laughs(7.4, 2) + ' 7.9:0,0,0,1')
m.arms(R=f'.2:8/-30 .5:{hi} .75:{lo} 1.05:{lo} 1.3:{hi} 1.7:{lo} 2.1:{hi} 2.85:{lo} 3.1:88/54 3.5:{lo} 4.2:{hi} 4.72:{lo} 4.9:74/50 5.1:86/56 5.4:74/50 5.6:88/56 5.9:74/50 6:84/54 ' + g['R'] + ' 7.5:22/-80 7.9:0/-4',
       L='.3:4/-10 .7:20/48 .9:14/34 1.1:19/46 1.5:5/-10 2.1:@322,462 2.5:@318,470 2.85:8/-30 3.15:96/20 3.4:88/14 3.7:20/-40 4.2:12/-30 4.72:30/40 4.9:44/80*1.1 5.1:62/100*1.14 5.4:44/80*1.1 5.6:66/100*1.16 5.9:44/80*1.1 6:60/96*1.12 ' + g['L'] + ' 7.5:22/-80 7.9:0/-4')
m.face('.2:0,5 .5:12,-8 .9:4,0 1.6:0,2 2.1:13,-10 2.6:8,-6 2.85:0,4 3.15:-4,-15 3.5:0,0 4.2:8,-6 4.72:0,0 4.9:0,7 5.1:0,-7 5.4:0,7 5.6:0,-8 5.9:0,8 6.02:4,0 ' + g['face'] + ' 7.5:0,-10 7.9:0,0').turn('head', '.5:-6 1:4 1.6:-3 2.1:-7 2.7:4 3.15:5 3.7:-3 4.3:4 4.9:5 5.1:-4 5.4:5 5.6:-5 5.9:5 ' + g['head'] + ' 7.5:-4 7.9:0')
speak(m, .22, 1.7); a = m.looks['mouth']; speak(m, 1.92, 4.6); b = m.looks['mouth'][1:]; m.looks['mouth'] = a + b + [(4.88, 'o'), (5.04, 'smile'), (5.38, 'o'), (5.54, 'smile'), (5.88, 'open'), (6.1, 'grin'), (6.36, 'laugh'), (6.7, 'o'), (7.3, 'laugh'), (7.86, 'smile')]
m.eyes('0:open .4:right .8:open 1.3:happy 1.7:open 2.06:right 2.7:open 4.1:right 4.6:open 6.02:right 6.3:wide 6.9:open 7.4:happy 7.84:open').brows('0:calm .3:up 6.02:think 6.3:up 7.9:calm')
m.look('hand-left', '0:paw .4:open 1.5:paw 3:open 3.6:paw 4.76:point 6.04:paw').look('hand-right', '0:paw 6.38:open 7.4:paw').blink(1.9, 3.7, 4.66, 7.3).event(6.4, 'Release')

def later(text, dt): return re.sub(r'(^| )([\d.]+):', lambda m: f'{m[1]}{float(m[2]) + dt:.2f}:', text)


m = move('balloon-count', 5.85, note='Laughs; one, two, three (1.6, 2.3, 2.8), and the balloon leaves the viewer\'s right paw at 3.35.')
g = let_go(3.35)
m.stance(laughs(.12, 5) + later(' .72:0,0,2,1 .9:0,19,1,.945 1.1:0,-7,2,1.04 1.5:0,21,1,.94 1.7:0,-8,2,1.045 2.1:0,24,1,.935 ', .7) + g['body'] + ' ' + laughs(4.35, 4) + ' 5.55:0,0,0,1')
m.arms(R='.2:30/10 .45:80/54 .8:74/48 ' + later('.72:76/50 .9:74/48 1.1:86/56 1.3:80/52 1.5:74/48 1.7:88/56 1.9:80/52 2.1:74/48 ', .7) + g['R'] + ' ' + shakes(4.47, 3) + ' 5.55:0/-4',
       L=shakes(.14, 4) + later(' .74:30/50 .9:44/80*1.1 1.1:62/100*1.14 1.3:56/96*1.1 1.5:44/80*1.1 1.7:66/100*1.16 1.9:58/96*1.1 2.1:44/80*1.1 ', .7) + g['L'] + ' ' + shakes(4.47, 3) + ' 5.55:0/-4')
m.face('.2:0,-12 1.2:0,-10 ' + later('.9:0,7 1.1:0,-7 1.5:0,7 1.7:0,-8 2.1:0,8 ', .7) + g['face'] + ' 4.45:0,-12 5.25:0,-10 5.55:0,0').turn('head', '.2:-5 .5:5 .8:-5 1.1:4 ' + later('.72:0 .9:5 1.1:-4 1.5:5 1.7:-5 2.1:5 ', .7) + g['head'] + ' 4.45:-4 4.75:5 5.05:-4 5.55:0')
m.mouth('0:smile .1:laugh 1.4:smile 1.58:o 1.76:smile 2.28:o 2.46:smile 2.78:open 3.1:grin 3.31:laugh 3.65:o 4.31:laugh 5.45:smile').eyes('0:open .14:happy 1.42:open 3.25:wide 3.85:open 4.35:happy 5.41:open').brows('0:calm .1:up 3.05:think 3.25:up 5.45:calm')
m.look('hand-left', '0:paw 1.48:point 3.05:paw').look('hand-right', '0:paw 3.33:open 4.41:paw').blink(2, 4.25).event(3.35, 'Release')

m = move('ta-da', 3, note='Out of a box like a jack-in-the-box, rocking on, arms wide.')
def rock(t0, a, n, dt): return ' '.join(f'{t0 + i * dt:.2f}:{round(a * (-.68) ** i * 1.2, 1)},{round(4 - a * (-.68) ** i * .5 * (-1) ** i, 1)},{round(a * (-.68) ** i * .5, 1)},{round(1 + .0016 * a * (-.6) ** i, 3)}' for i in range(n))
m.stance('.1:0,50,0,.86 .26:0,-34,0,1.16 .4:0,16,0,.94 ' + rock(.56, 24, 7, .2) + ' 2.1:0,14,0,.96 2.28:0,-10,0,1.05 2.46:0,8,0,.98 2.7:0,0,0,1')
m.arms(both='.1:-16/-30 .28:108/8*1.1~-4,-14 .44:84/20 .6:92/8 .8:86/14 1.1:90/10 1.5:86/14 1.9:84/12 2.1:40/0 2.28:100/14 2.46:70/6 2.72:-4/-6')
m.face('.1:0,10 .28:0,-15 .5:0,-4 1.9:0,-6 2.1:0,6 2.3:0,-10 2.7:0,0').turn('head', '.28:0 .56:-9 .76:8 .96:-6 1.16:5 1.36:-4 1.56:3 1.8:0').hands('0:paw .14:open 2.64:paw')
m.eyes('0:open .04:closed .2:wide .56:happy 1.3:open 2.2:happy 2.66:open').mouth('0:smile .14:o .34:laugh 2.7:smile').brows('0:calm .12:up 2.66:calm').blink(1.9).event(.2)

m = move('tickle', 1.9, note='Ticklish tummy: both paws guard it, legs and all wriggle.')
wr = ' '.join(f'{.3 + i * .11:.2f}:{(-11, 11)[i % 2]},{(15, 8)[i % 2]},{(-4, 4)[i % 2]},{(.955, .98)[i % 2]}' for i in range(11))
m.stance(f'.14:0,-8,0,1.045 {wr} 1.66:0,0,0,1.01').arms(both='.14:30/-20 .3:@262,548 .46:@256,540 .62:@264,550 .78:@256,540 .94:@264,550 1.1:@256,540 1.26:@264,550 1.42:@258,542 1.66:2/-6')
m.feet(L='.3:0,0,0 .44:-4,-5,22 .62:0,0,0 .92:-4,-5,22 1.1:0,0,0', R='.6:0,0,0 .74:-4,-5,22 .92:0,0,0 1.2:-4,-5,22 1.4:0,0,0')
m.face('.14:0,-8 .34:0,9 .7:-8,-6 1.05:8,-6 1.4:0,5 1.66:0,0').turn('head', '.3:6 .52:-6 .74:7 .96:-7 1.18:6 1.4:-4 1.64:0').eyes('0:open .2:happy 1.56:open').mouth('0:smile .14:laugh 1.58:smile').brows('0:calm .14:up 1.58:calm').event(.16)

m = move('lift-leg-left', 1.4, note='Oh, my foot! Lifts it and wiggles it.')
k = hip(42, 0, -10); k2 = hip(52, 0, -12)
m.feet(L=f'.16:0,0,0 .36:{k} .52:{k2} .66:{k} .8:{k2} .94:{k} 1.14:0,0,0').stance('.16:-6,10,-1,.97 .36:22,-2,7,1.02 .6:20,3,6,1 .94:20,2,6,1 1.16:0,14,0,.96 1.3:0,0,0,1')
m.arms(L='.18:10/-20 .38:80/20 .6:70/8 .94:76/14 1.18:4/-8', R='.18:10/-20 .38:62/-30 .94:60/-26 1.18:4/-8').face('.16:0,5 .4:-13,15 .9:-12,14 1.16:0,0').turn('head', '.4:-8 .66:-3 .94:-8 1.18:0')
m.eyes('0:open .2:wide .56:happy 1.16:open').mouth('0:smile .2:o .5:laugh 1.2:smile').brows('0:calm .2:up 1.2:calm').hands('0:paw .3:open 1.12:paw').event(.22)
right(m, 'lift-leg-right')

m = move('nose-touch', 1.5, note='A tap on the nose: squints, wrinkles, shakes it off.')
m.face('.1:0,8 .26:0,12 .5:0,10 .66:-14,0 .8:14,0 .94:-11,0 1.08:7,0 1.24:0,0').shift('head', '.12:0,8 .3:0,10 .54:0,8 .7:0,0').turn('head', '.66:-6 .8:6 .94:-4 1.1:2 1.24:0')
m.grow('muzzle', '.1:1,1 .2:1.1,.82 .5:1.06,.9 .64:1,1').stance('.12:0,8,0,.975 .3:0,10,0,.97 .52:0,8,0,.98 .7:0,-3,0,1.02 1:0,2,0,1').arms(both='.3:12/-30 .6:8/-20 1:0/-4')
m.eyes('0:open .06:closed .56:wide .74:closed 1.06:happy 1.32:open').mouth('0:smile .08:o .6:laugh 1.36:smile').brows('0:calm .06:think .56:up 1.34:calm').event(.08)

m = move('dance-penguin', 2, note='Waddles: flippers down, one foot and then the other out to the side.')
w1, w2 = hip(34, 0, -8), hip(24, 0, -4)
m.feet(L=f'.14:0,0,0 .32:{w1} .5:0,0,0 1.14:0,0,0 1.32:{w1} 1.5:0,0,0', R=f'.64:0,0,0 .82:{w1} 1:0,0,0 1.64:0,0,0 1.8:{w2} 1.94:0,0,0')
m.stance('.14:-6,10,-2,.965 .32:22,-4,11,1.02 .5:6,10,2,.965 .82:-22,-4,-11,1.02 1:-6,10,-2,.965 1.32:22,-4,11,1.02 1.5:6,10,2,.965 1.8:-16,-3,-8,1.015')
m.arms(both='.16:10/40 .32:20/84 .5:10/66 .82:20/84 1:10/66 1.32:20/84 1.5:10/66 1.76:16/70 1.92:2/0').turn('head', '.32:-12 .82:12 1.32:-12 1.8:8').face('.32:6,-4 .5:0,4 .82:-6,-4 1:0,4 1.32:6,-4 1.5:0,4 1.8:-4,-3')
m.eyes('0:open .2:happy .62:open 1.1:happy 1.7:open').mouth('0:smile .14:o .56:laugh 1.84:smile').brows('0:calm .14:up 1.84:calm').hands('0:paw .2:open 1.84:paw')

# ================================================================ while a game loads
m = move('hopper', .9, loop=True, note='Rides a bouncing ball of radius 133 that rests on the ground round 300,637 at .0 and leaves it by as much as he does; it is squashed at 0. Begins and ends on the ground.')
hop = lambda t: 150 * 4 * (u := clamp((t - .14) / .62)) * (1 - u)  # how high the ball is
m.c['shift', 'body'] = lambda t: (0., -118 - hop(t) + 34 * (1 - smooth(clamp(min(t, .9 - t) / .14))))
m.c['grow', 'body'] = lambda t: (1 + .07 * (q := 1 - smooth(clamp(min(t, .9 - t) / .14))) - .02 * (1 - q), .92 + .1 * (1 - q))
m.osc('turn', 'body', (3, 1, 0)).air('0:1 .9:1')
m.legs(both='0:46,-30,62 .2:40,-16,44 .45:48,-40,70 .72:42,-20,50 .9:46,-30,62').arms(both='0:20/10 .16:50/10 .34:96/10 .5:104/16 .72:70/40 .9:20/10')
m.face('0:0,9 .2:0,-7 .45:0,-9 .74:0,5 .9:0,9').turn('head', '0:4 .45:-5 .9:4').hands('0:open').mouth('0:grin .12:laugh .82:grin').eyes('0:closed .1:open .3:happy .7:open .84:closed').brows('0:up').event(.02)

m = move('juggle-feet', 1.2, loop=True, note='Keeps a ball in the air: the viewer\'s right foot kicks it up at .1 (from 425,640), the left at .7 (from 175,640); between them it flies over his chest to the other side, 300,430 at its highest.')
k, r0 = hip(52, 0, -6), '0,0,0'
m.feet(R=f'0:{hip(30)} .1:{k} .26:{hip(34)} .42:{r0} 1.02:{r0} 1.2:{hip(30)}', L=f'0:{r0} .44:{r0} .6:{hip(30)} .7:{k} .86:{hip(34)} 1.02:{r0} 1.2:{r0}')
m.stance('0:-18,6,-6,.985 .1:-24,-6,-9,1.035 .26:-16,2,-5,1.01 .42:0,14,0,.96 .6:18,6,6,.985 .7:24,-6,9,1.035 .86:16,2,5,1.01 1.02:0,14,0,.96 1.2:-18,6,-6,.985')
m.arms(L='0:60/10 .1:78/20 .42:50/-20 .7:30/-70 1.02:50/-20 1.2:60/10', R='0:36/-60 .1:30/-70 .42:50/-20 .6:60/10 .7:78/20 1.02:50/-20 1.2:36/-60')
m.face('0:15,12 .1:16,10 .26:10,-4 .42:0,-8 .6:-15,12 .7:-16,10 .86:-10,-4 1.02:0,-8 1.2:15,12').turn('head', '0:6 .1:9 .42:0 .6:-6 .7:-9 1.02:0 1.2:6')
m.eyes('0:right .3:open .54:left .9:open 1.14:right').mouth('0:grin .14:laugh .6:grin .74:laugh 1.16:grin').brows('0:up').event(.1).event(.7)

m = move('puddle-jump', 1, loop=True, note='Stamps into a puddle with both feet; the mud flies at 0.')
m.stance('0:0,40,0,.865:o .14:0,14,0,.955 .26:0,46,0,.88 .38:0,-6,0,1.1:i .64:0,-130,4,1:o .92:0,0,0,1.07:i 1:0,40,0,.865:o').air('0:0 .38:0 .4:1 .91:1 .92:0 1:0')
m.legs(both='0:0,0,0 .39:0,6,0 .6:20,-26,40 .8:12,-8,16 .91:0,6,0 1:0,0,0').feet(both='0:16,0,0 .3:16,0,0 .5:16,0,0 1:16,0,0')
m.arms(both='0:70/40 .14:60/56 .28:-14/-24 .44:70/20 .64:104/14 .84:116/20 1:70/40').face('0:0,14 .14:0,-6 .28:0,8 .42:0,-8 .64:0,5 .9:0,12 1:0,14').turn('head', '0:0 .14:5 .4:0 .64:-5 1:0')
m.hands('0:open').mouth('0:grin .08:laugh .26:grin .38:laugh .92:grin').eyes('0:closed .1:happy .26:open .5:wide .88:closed').brows('0:up').event(.02)

m = move('pogo', .8, loop=True, note='On a pogo stick: it stands at 300, handle at y 470 between the paws, steps at y 690; all rise by as much as he does. Lands at 0.')
ph = lambda t: 105 * 4 * (u := clamp((t - .12) / .56)) * (1 - u)
m.c['shift', 'body'] = lambda t: (0., -80 - ph(t) + 40 * (1 - smooth(clamp(min(t, .8 - t) / .12))))
m.c['grow', 'body'] = lambda t: (1 + .05 * (q := 1 - smooth(clamp(min(t, .8 - t) / .12))), .93 + .09 * (1 - q))
m.osc('turn', 'body', (3.5, 1, 0)).air('0:1 .8:1').legs(both='0:-14,-26,4 .16:-16,2,-3 .4:-14,-12,4 .64:-16,2,-2 .8:-14,-26,4')
m.arms(both='0:@262,452 .14:@262,480 .4:@262,468 .66:@262,480 .8:@262,452').face('0:0,10 .16:0,-8 .4:0,-4 .66:0,5 .8:0,10').turn('head', '0:-3 .4:4 .8:-3')
m.mouth('0:grin .14:laugh .7:grin').eyes('0:closed .1:open .24:happy .6:open .72:closed').brows('0:up').event(.02)

# ================================================================ waving and presenting in three phases
m = move('wave-on', .7, loop=True, note='Between wave-up and wave-down.')
m.arms(L='0:88/48 .17:96/-4 .35:88/48 .52:96/-4 .7:88/48', R='0:12/-24 .35:10/-20 .7:12/-24').stance('0:8,-3,3,1.015 .17:8,5,2,.985 .35:8,-3,3,1.015 .52:8,5,2,.985 .7:8,-3,3,1.015')
m.turn('head', '0:9 .17:5 .35:9 .52:5 .7:9').face('0:0,-4 .7:0,-4').look('hand-left', '0:open').mouth('0:laugh').brows('0:up').eyes('0:open')
way_in(m, 'wave-up', .33); way_out(m, 'wave-down', .33)
o = right(m, 'wave-right-on'); way_in(o, 'wave-right-up', .33); way_out(o, 'wave-right-down', .33)
right(next(x for x in library.M if x.name == 'wave'), 'wave-right')

m = move('present', 1.6, loop=True, note='An open paw shows what stands on the viewer\'s right, up there. Between present-in and present-out.')
m.arms(R='0:96/14*1.1~-4,-10 .4:86/22*1.06~-4,-8 .8:96/14*1.1~-4,-10 1.2:86/22*1.06~-4,-8 1.6:96/14*1.1~-4,-10', L=f'0:{HIP} 1.6:{HIP}')
m.stance('0:10,-9,5,1.035 .4:8,7,4,.975 .8:10,-9,5,1.035 1.2:8,7,4,.975 1.6:10,-9,5,1.035').turn('head', '0:-5 .4:1 .8:-5 1.2:1 1.6:-5').face('0:15,-12 .5:14,-8 .8:2,-2 1.2:2,1 1.6:15,-12')
m.look('hand-right', '0:open').mouth('0:laugh .7:open 1.4:laugh').eyes('0:right .62:open 1.4:right').brows('0:up').blink(1)
a = way_in(m, 'present-in', .5, 18); b = way_out(m, 'present-out', .45)
right(m, 'present-left'); right(a, 'present-left-in'); right(b, 'present-left-out')

m = once('cheer', .9, note='Crouches and throws the paws up, from crouch to crouch; cheer-out rises from it.')
m.stance('0:0,34,0,.915 .1:0,40,0,.9 .28:0,-16,0,1.09:o .42:0,-4,0,1.02 .56:0,-13,0,1.05 .74:0,14,0,.97 .9:0,34,0,.915').feet(both='0:0,0,0 .2:0,0,0 .3:0,-2,12 .6:0,-2,12 .74:0,0,0 .9:0,0,0')
m.arms(both='0:@240,490 .1:@242,496 .28:110/8*1.08~-4,-14 .42:96/22 .56:106/10*1.04~-2,-8 .74:40/-50 .9:@240,490').face('0:0,8 .28:0,-13 .56:0,-10 .9:0,8').turn('head', '0:0 .3:-5 .56:5 .9:0')
m.mouth('0:grin .16:laugh .78:grin').eyes('0:open .26:happy .74:open').brows('0:up').event(.14)
m = phase('cheer-out', .6, note='Out of the crouch of cheer, with a happy nod.')
m.stance('0:0,34,0,.915 .16:0,-8,0,1.04 .3:0,8,0,.98 .44:0,-2,0,1.01 .6:0,0,0,1').arms(both='0:@240,490 .2:14/-40 .4:-4/-4 .6:0/0').face('0:0,8 .14:0,-8 .3:0,12 .46:0,-3 .6:0,0').mouth('0:grin .12:laugh .46:smile').eyes('0:open .16:happy .46:open').brows('0:up .46:calm')

# ================================================================ Dabbet
m = move('twist', 2, loop=True, note='Knees and paws swing against each other. Between twist-in and twist-out.')
m.stance('0:0,26,0,.935 .25:-14,14,-4,.965 .5:0,28,0,.93 .75:14,14,4,.965 1:0,26,0,.935 1.25:-14,4,-4,.99 1.5:0,10,0,.975 1.75:14,4,4,.99 2:0,26,0,.935')
m.feet(both='0:10,0,0 .25:4,0,-8 .5:10,0,0 .75:4,0,-8 1:10,0,0 1.25:4,0,-8 1.5:10,0,0 1.75:4,0,-8 2:10,0,0')
m.arms(L='0:50/-70 .25:72/-30 .5:46/-80 .75:24/-96 1:50/-70 1.25:96/10 1.5:88/26 1.75:96/0 2:50/-70', R='0:50/-70 .25:24/-96 .5:46/-80 .75:72/-30 1:50/-70 1.25:96/0 1.5:88/26 1.75:96/10 2:50/-70')
m.turn('head', '0:0 .25:9 .5:0 .75:-9 1:0 1.25:9 1.5:0 1.75:-9 2:0').face('0:0,5 .25:-7,0 .75:7,0 1:0,5 1.25:-7,-8 1.75:7,-8 2:0,5').mouth('0:laugh').eyes('0:open 1.16:happy 1.9:open').brows('0:up').hands('0:paw 1.12:open 1.9:paw')
blinked(m, 'twist-blink', .2, .7); way_in(m, 'twist-in', .55, 16); way_out(m, 'twist-out', .4)

m = move('hop-left', 1.18, note='One long hop to the viewer\'s left: crouches till .31, lands at 1.04; the game moves her.')
m.stance('.1:8,-4,2,1.02 .24:12,48,5,.87 .31:0,-8,-5,1.1:i .66:-4,-150,-9,1.02:o .98:0,0,3,1.06:i 1.07:0,36,2,.88:o 1.18:0,0,0,1').air('.31:0 .33:1 .97:1 .98:0')
m.legs(L='.32:0,6,0 .6:16,-14,40 .9:14,0,14 .98:0,0,0', R='.32:0,6,0 .6:10,-6,26 .9:-6,2,-8 .98:0,0,0').arms(both='.22:-18/-30 .4:70/16 .66:92/10 .92:104/20 1.07:20/6')
m.face('.2:-6,9 .4:-16,-6 .9:-15,6 1.06:-8,8 1.18:0,0').turn('head', '.3:4 .66:-5 1:5 1.18:0').turn('ear-left', '.24:10 .45:-14 .8:6 1.02:18 1.18:0').turn('ear-right', '.24:10 .45:-14 .8:6 1.02:18 1.18:0')
m.eyes('0:open .1:left .5:happy .9:left 1.1:open').mouth('0:smile .26:laugh 1.08:smile').brows('0:calm .24:up 1.1:calm').hands('0:paw .34:open 1.02:paw').event(.31)

m = phase('duck-away', .6, note='Goes down behind the lower edge and stays there.')
m.stance('0:0,0,0,1 .16:0,-26,0,1.07 .6:0,640,0,1').air('0:0 .16:0 .24:1 .6:1').legs(both='0:0,0,0 .6:0,10,0').arms(both='0:0/0 .16:20/10 .36:110/14 .6:116/10').face('0:0,0 .16:0,-8 .4:0,8 .6:0,8').mouth('0:smile .1:laugh').eyes('0:open .12:happy').brows('0:calm .1:up').event(.12)

m = move('pop-up', 1.3, note='Ducks and comes up again: here I am!')
m.stance('.2:0,86,0,.8 .34:0,92,0,.785 .5:0,-28,0,1.13:o .64:0,12,0,.95 .8:0,-8,0,1.04 .96:0,5,0,.985 1.12:0,0,0,1').arms(both='.2:@262,380 .36:@262,376 .52:106/10*1.06 .66:86/28 .8:98/12 .94:90/20 1.14:-4/-6')
m.face('.2:0,14 .36:0,14 .52:0,-13 .9:0,-8 1.14:0,0').turn('head', '.5:0 .66:-6 .84:6 1.1:0').turn('ear-left', '.2:16 .4:20 .54:-14 .7:10 .9:0').turn('ear-right', '.2:-16 .4:-20 .54:14 .7:-10 .9:0')
m.eyes('0:open .14:closed .42:wide .7:happy 1.1:open').mouth('0:smile .16:grin .44:laugh 1.14:smile').brows('0:calm .4:up 1.12:calm').hands('0:paw .1:cover .42:open 1.06:paw').event(.44)

m = move('introduce', 3, note='Hi! Waves, lays a paw on the heart, opens both: that\'s me.')
m.arms(R='.14:-6/-14 .32:88/46 .47:96/-2 .62:88/46 .78:96/0 .94:20/-20 1.2:10/-40 1.55:8/-36 1.8:66/40 1.95:60/34 2.35:64/38 2.7:-4/-6', L='.35:14/-20 .9:12/-18 1.14:@292,478 1.28:@296,486 1.42:@292,478 1.56:@294,482 1.8:66/40 1.95:60/34 2.35:64/38 2.7:-4/-6')
m.stance('.14:-2,16,1,.96 .32:-9,-7,-4,1.045 .48:-8,4,-3,.99 .64:-8,-3,-3,1.015 .82:-6,3,-3,1 1:0,12,0,.965 1.18:5,-5,3,1.025 1.5:4,4,2,.99 1.66:0,13,0,.96 1.82:0,-12,0,1.055 2:0,4,0,.985 2.35:0,-3,0,1.01 2.7:0,7,0,.985')
m.turn('head', '.14:3 .32:-9 .64:-5 .82:-9 1.18:8 1.5:6 1.82:-3 2.2:5 2.6:0').face('.16:0,5 .34:0,-5 .9:0,-2 1.2:-6,6 1.5:-5,4 1.82:0,-9 2.3:0,-5 2.7:0,0')
speak(m, .18, 1.85, 'laugh').looks['mouth'] += [(2.66, 'smile')]
m.eyes('0:open 1.16:happy 1.58:open 1.9:happy 2.5:open').brows('0:calm .18:up 2.6:calm').look('hand-right', '0:paw .2:open .98:paw 1.7:open 2.6:paw').look('hand-left', '0:paw 1.7:open 2.6:paw').blink(.9)

m = move('board-peep', 2.4, note='Peeps at the board on the viewer\'s left, delighted, claps, laughs.')
ap, cl = '36/-212', '@272,468'
m.arms(both=f'.2:10/-30 .4:46/50 .6:40/44 .84:{ap} 1:{cl} 1.16:{ap} 1.32:{cl} 1.48:{ap} 1.64:{cl} 1.8:{cl} 2.1:2/-6')
m.stance('.16:6,14,2,.96 .38:-18,-8,-6,1.045 .6:-16,0,-5,1 .84:-6,-4,-2,1.02 1:-6,10,-2,.965 1.16:-4,-4,-1,1.02 1.32:-4,10,-1,.965 1.48:0,-4,0,1.02 1.64:0,11,0,.96 1.82:0,1,0,1.01 1.95:0,9,0,.975 2.1:0,0,0,1.005')
m.face('.16:6,4 .38:-21,-6 .74:-18,-4 1:-8,-6 1.6:0,-8 2.1:0,0').turn('head', '.38:-8 .6:-3 1:5 1.32:-5 1.64:5 2.05:0').hands('0:paw .3:open .72:paw')
m.eyes('0:open .1:left .56:wide .84:happy 2:open').mouth('0:smile .26:o .62:laugh 2.04:smile').brows('0:calm .24:up 2:calm').event(1).event(1.32).event(1.64)

ride = next(x for x in M if x.name == 'skate-ride')
right(ride, 'skate-ride-left')
m = once('skate-kick', 1.1, note='Gives the board a push with the hind foot; the board is 70 high.')
kick = f'0:{BF} .16:40,-40,6 .28:30,0,14 .5:78,0,32 .66:74,-46,30 .9:{BF} 1.1:{BF}'
m.stance(f'0:{BS} .26:2,-22,6,.91 .5:10,-20,10,.96 .68:12,-52,10,1 .9:-8,-52,-5,.955 1.1:{BS}').feet(L=kick, R=f'0:{BF} 1.1:{BF}')
m.arms(L='0:76/8 .26:30/-40 .5:84/20 .7:96/10 .9:70/-6 1.1:76/8', R='0:62/-12 .26:80/20 .5:24/-80 .7:40/-60 .9:74/6 1.1:62/-12').face('0:13,0 .3:15,6 .6:17,-3 .9:13,2 1.1:13,0').turn('head', '0:4 .28:-3 .6:-8 .9:6 1.1:4')
m.eyes('0:right .6:happy .9:right').mouth('0:laugh .2:grin .5:laugh').brows('0:up').hands('0:open').event(.28)
right(m, 'skate-kick-left'); INNER.add(m.name)
m = once('skate-throw', 1.8, note='Throws confetti up with both paws at .32, riding on; the board is 70 high.')
m.stance(f'0:{BS} .19:0,-22,0,.885 .32:0,-84,0,1.09:o .48:0,-66,0,.985 .72:6,-74,4,1.02 1.05:-6,-60,-4,.975 1.4:4,-70,3,1 1.8:{BS}').feet(both=f'0:{BF} 1.8:{BF}')
m.arms(L='0:76/8 .18:@270,500 .32:100/10*1.1~-4,-14 .48:88/34 .72:98/14 1.05:86/28 1.4:94/14 1.8:76/8', R='0:62/-12 .18:@330,500 .32:100/10*1.1~-4,-14 .48:88/34 .72:98/14 1.05:86/28 1.4:94/14 1.8:62/-12')
m.face('0:13,0 .19:0,12 .34:0,-16 1.15:0,-13 1.5:8,-4 1.8:13,0').turn('head', '0:4 .19:0 .42:-6 .85:6 1.3:-5 1.8:4').eyes('0:right .1:open .32:wide .6:happy 1.5:right').mouth('0:laugh .12:grin .3:laugh').brows('0:up').hands('0:open .12:paw .3:open').event(.32, 'Confetti_Start')
right(m, 'skate-throw-left'); INNER.add(m.name)

# ================================================================ at the pool
m = move('eager', 2, loop=True, note='Waits for the turn: bounces on the toes and peeps down to the viewer\'s right.')
m.stance('0:0,0,0,1 .2:0,12,0,.965 .4:4,-5,2,1.03 .6:8,11,3,.965 .8:11,-5,5,1.03 1:12,9,5,.975 1.3:12,4,5,.99 1.5:6,12,2,.965 1.7:0,-4,0,1.025 2:0,0,0,1')
m.feet(both='0:0,0,0 .3:0,0,0 .42:0,-2,10 .56:0,0,0 .7:0,0,0 .82:0,-2,10 .96:0,0,0 1.6:0,0,0 1.72:0,-2,8 1.86:0,0,0 2:0,0,0')
m.arms(both='0:0/0 .2:@262,500 .4:@266,484 .6:@262,498 .8:@266,482 1:@262,494 1.4:@262,494 1.7:8/-40 2:0/0').face('0:0,0 .4:8,0 .8:18,9 1.3:18,9 1.6:4,0 2:0,0').turn('head', '0:0 .4:-3 .8:6 1.3:5 1.7:-3 2:0')
m.eyes('0:open .5:right 1.44:open').mouth('0:smile .3:laugh .8:grin 1.3:laugh 1.8:smile').brows('0:calm .3:up 1.9:calm')
blinked(m, 'eager-blink', .3, 1.42)

m = move('call-down', 2.3, note='Hey friends, look at me! Leans out and waves down to the viewer\'s right.')
m.arms(R='.16:8/-30 .36:104/10*1.08 .52:82/44 .68:104/10*1.08 .84:82/44 1:104/10*1.08 1.16:82/44 1.4:30/-40 2:0/-6', L='.3:20/-70 1.1:22/-76 1.42:@292,478 1.8:@296,484 2.1:0/-6')
m.stance('.16:-10,12,-3,.965 .36:14,-10,7,1.05 .52:16,6,8,.985 .68:15,-6,7,1.03 .84:16,6,8,.985 1:15,-6,7,1.03 1.16:14,6,6,.985 1.4:0,14,0,.96 1.56:-3,-5,-2,1.03 1.85:-2,3,-1,.99 2.1:0,6,0,.985')
m.face('.16:-6,3 .36:16,3 1.1:17,5 1.4:0,4 1.6:-3,-5 1.9:-2,-3 2.1:0,0').turn('head', '.36:-6 .68:2 1:-4 1.3:4 1.6:-7 1.9:-4 2.1:0')
speak(m, .2, 1.8).eyes('0:open .26:right 1.26:open 1.5:happy 1.96:open').brows('0:calm .2:up 2:calm').look('hand-right', '0:paw .26:open 1.36:paw').blink(1.22)

m = move('jump-glad', 1, note='A glad hop before the ride.')
m.stance('.16:0,44,0,.885 .26:0,-6,0,1.11:i .48:0,-118,4,1:o .7:0,0,0,1.06:i .8:0,32,0,.88:o .92:0,-3,0,1.02').air('.26:0 .28:1 .69:1 .7:0').legs(both='.27:0,6,0 .46:14,-20,36 .66:0,4,2 .7:0,0,0')
m.arms(both='.15:-16/-26 .32:92/8 .48:102/14 .66:112/22 .8:30/10').face('.16:0,8 .32:0,-10 .6:0,-6 .78:0,8').eyes('0:open .1:closed .22:open .3:happy .72:closed .84:open').mouth('0:smile .2:laugh .9:smile').brows('0:calm .2:up .9:calm').hands('0:paw .26:open .86:paw').event(.26)

FW = '0,0,0,1'
m = phase('slide-and-splash', 1.9, note='Sits down on the slide, rides with the paws up, flies off its end at 1.16 and dives in; ends treading water. The game moves him.')
sit2 = '100,0,46'
m.stance('0:0,0,0,1 .14:0,104,-4,.9 .26:0,90,-9,1.04 ' + beat(.38, .11, *['3,97,-11,.985', '-2,91,-9,1.015'] * 3) + ' 1.04:0,106,-6,.9 1.18:0,30,8,1.1 1.4:0,-40,16,1.03 1.6:0,0,8,1 1.7:0,64,0,.9 1.9:' + FW).air('0:0 .1:0 1.08:0 1.16:1 1.9:1')
m.feet(both=f'0:0,0,0 .12:{sit2} .24:{SIT} 1.08:{SIT} 1.2:0,0,0 1.9:0,0,0').legs(both='0:0,0,0 1.1:0,0,0 1.3:18,-14,40 1.6:4,0,4 1.9:0,-6,6')
m.arms(both='0:0/0 .12:20/-30 .28:112/8 .5:100/26 .72:114/8 .94:102/24 1.06:70/30 1.2:116/4 1.45:104/18 1.64:112/20 1.74:70/30 1.9:46/-20').face('0:0,0 .14:0,8 .3:6,-12 1:6,-10 1.2:8,-8 1.5:8,12 1.7:0,10 1.9:0,-5')
m.turn('head', '0:0 .3:6 1:4 1.2:-6 1.6:4 1.9:0').turn('tuft', '0:0 .3:-14 1:-18 1.3:-10 1.6:-20 1.78:10 1.9:0').turn('ear-left', '0:0 .3:-14 1:-16 1.7:-10 1.9:0').turn('ear-right', '0:0 .3:14 1:16 1.7:10 1.9:0')
m.eyes('0:open .16:wide .5:happy .98:wide 1.34:happy 1.58:closed 1.82:open').mouth('0:smile .1:o .26:laugh 1.04:o 1.26:laugh 1.6:grin 1.84:smile').brows('0:calm .12:up 1.86:calm').hands('0:paw .14:open').event(.14).event(1.66)


def afloat(name, length, **k):
    """Treading water: the water hides all below y 560 or so."""
    m = move(name, length, **k) if k.get('loop') else once(name, length, **k); laps = max(1, round(length / 1.2)); n = laps * 2
    m.air(f'0:1 {length}:1')
    for side, a in (('L', 0), ('R', 1)): m.legs(**{side: ' '.join(f'{i * length / n:.2f}:{("0,0,18", "0,-14,-6")[(i + a) % 2]}' for i in range(n)) + f' {length}:{("0,0,18", "0,-14,-6")[a]}'})
    return m


FA = '46/-20'
m = afloat('float', 1.2, loop=True, note='Treading water; the water hides all below y 560 or so.')
m.stance('0:0,0,0,1 .3:3,12,1,.985 .6:0,0,0,1 .9:-3,-9,-1,1.015 1.2:0,0,0,1').arms(both=f'0:{FA} .6:80/6 1.2:{FA}').hands('0:open').turn('head', '0:0 .35:3 .95:-3 1.2:0').face('0:0,-5 .6:0,-8 1.2:0,-5').mouth('0:smile').eyes('0:open')
blinked(m, 'float-blink', .3, .8)

m = afloat('pool-laugh', 1.4, note='Laughs and slaps the water with both paws.')
sl = ' '.join(f'{.22 + i * .24:.2f}:{("92/16", "52/-16")[i % 2]}' for i in range(5))
m.stance('0:0,0,0,1 .2:0,-16,0,1.04 .46:0,14,0,.97 .7:0,-12,0,1.03 .94:0,14,0,.97 1.18:0,-8,0,1.02 1.4:0,0,0,1').arms(both=f'0:{FA} {sl} 1.4:{FA}').hands('0:open')
m.face('0:0,-5 .24:0,-13 1.1:0,-12 1.4:0,-5').turn('head', '0:0 .3:-7 .54:6 .78:-7 1.02:6 1.26:-3 1.4:0').mouth('0:smile .1:laugh 1.32:smile').eyes('0:open .14:happy 1.26:open').brows('0:calm .1:up 1.32:calm')
m.event(.46, 'Play_Audio_Left').event(.47, 'Play_Audio_Right').event(.94, 'Play_Audio_Left').event(.95, 'Play_Audio_Right')

m = afloat('pool-laugh-left', 1.4, note='Laughs over to the viewer\'s left and splashes there.')
m.stance('0:0,0,0,1 .2:6,-14,2,1.035 .44:-14,14,-6,.97 .66:-8,-8,-4,1.025 .9:-14,14,-6,.97 1.14:-8,-5,-3,1.015 1.4:0,0,0,1')
m.arms(L=f'0:{FA} .22:100/14 .44:50/-10 .66:98/14 .9:50/-10 1.14:76/0 1.4:{FA}', R=f'0:{FA} .3:24/-90 1.1:26/-84 1.4:{FA}').hands('0:open')
m.face('0:0,-5 .24:-16,-9 1.12:-16,-8 1.4:0,-5').turn('head', '0:0 .26:6 .46:-7 .68:4 .92:-7 1.2:2 1.4:0').mouth('0:smile .1:laugh 1.32:smile').eyes('0:open .08:left .34:happy 1.26:open').brows('0:calm .1:up 1.32:calm')
m.event(.44, 'Play_Audio_Right').event(.9, 'Play_Audio_Right')
o = right(m, 'pool-laugh-right'); o.events = [(t, 'Play_Audio_Left') for t, _ in o.events]

m = afloat('pool-hello', 1.8, note='Waves up to the viewer\'s left, where the slide begins.')
m.arms(L=f'0:{FA} .14:30/-30 .36:106/42 .52:98/0 .68:106/42 .84:98/0 1:106/42 1.16:98/0 1.4:70/0 1.8:{FA}', R=f'0:{FA} .4:70/4 .8:50/-16 1.2:74/4 1.8:{FA}').hands('0:open')
m.stance('0:0,0,0,1 .16:4,16,2,.97 .36:-8,-16,-4,1.045 .6:-8,2,-4,1 .9:-7,-8,-3,1.015 1.2:-6,4,-3,.99 1.8:0,0,0,1').face('0:0,-5 .2:-6,4 .38:-15,-13 1.2:-14,-12 1.8:0,-5').turn('head', '0:0 .38:8 .7:3 1:8 1.8:0')
m.mouth('0:smile .2:open .5:laugh 1.5:smile').eyes('0:open .24:left 1.3:open').brows('0:calm .2:up 1.5:calm').blink(1.26)

m = afloat('pool-wave', 1, loop=True, note='Both paws wave high; the water sprays. Between pool-wave-up and pool-wave-down.')
m.arms(both='0:88/46 .25:102/-10 .5:88/46 .75:102/-10 1:88/46').hands('0:open').stance('0:0,-20,0,1.03 .25:-6,0,-3,.99 .5:0,-20,0,1.03 .75:6,0,3,.99 1:0,-20,0,1.03')
m.turn('head', '0:0 .25:7 .5:0 .75:-7 1:0').face('0:0,-11 .5:0,-11 1:0,-11').mouth('0:laugh').eyes('0:open').brows('0:up')
blinked(m, 'pool-wave-blink', .2, .7)
for name, a, b in (('pool-wave-up', 0, 1), ('pool-wave-down', 1, 0)):
    pose = [('0,0,0,1', FA, '0,-5', 'smile', 'calm'), ('0,-20,0,1.03', '88/46', '0,-11', 'laugh', 'up')]; p, q = pose[a], pose[b]
    m = phase(name, .45); m.air('0:1 .45:1').stance(f'0:{p[0]} .16:0,{26 if b else -28},0,{.95 if b else 1.05} .45:{q[0]}').arms(both=f'0:{p[1]} .14:{"30/-40" if b else "110/20"} .45:{q[1]}').face(f'0:{p[2]} .16:0,{6 if b else -13} .45:{q[2]}')
    m.legs(L='0:0,0,18 .45:0,0,18', R='0:0,-14,-6 .45:0,-14,-6').mouth(f'0:{p[3]} .16:{q[3]}').brows(f'0:{p[4]} .16:{q[4]}').hands('0:open')

# ================================================================ in the car (begin and end with both paws on the wheel)
DS, WL, WR = '-3,12,-1,1', '@232,523', '@368,523'


def car(name, length, stance, L=None, R=None, loop=False, note=''):
    m = move(name, length, loop=True, note=note) if loop else once(name, length, note=note)
    m.stance(f'0:{DS} {stance} {length}:{DS}'); return m.arms(L=f'0:{WL} {L + " " if L else ""}{length}:{WL}', R=f'0:{WR} {R + " " if R else ""}{length}:{WR}')


m = car('car-brake', 1.1, '.14:22,22,13,.95 .24:20,24,14,.94 .42:-16,6,-10,1.03 .6:4,16,3,.98 .8:-4,11,-2,1.005', note='Is thrown forward, then back; ends as car-wait begins.')
m.face('0:0,0 .14:12,12 .42:-4,-10 .62:0,6 .84:0,0 1.1:0,0').turn('head', '0:0 .14:-8 .26:10 .44:-12 .62:6 .84:-2 1.1:0').turn('tuft', '0:0 .18:26 .44:-22 .62:12 .84:0 1.1:0')
m.eyes('0:open .08:wide .42:closed .6:open').mouth('0:smile .08:o .64:laugh .9:smile').brows('0:calm .08:up .86:calm').event(.08)

m = car('car-wait', 3.2, '.4:-4,9,-2,1.01 .8:-2,13,0,.995 1.2:2,10,2,1.005 1.6:3,13,2,.995 2:0,9,0,1.01 2.6:-2,13,-1,.995', '.5:@234,514 1:@232,523', '1.7:@366,514 2.2:@368,523', True, 'The car stands, the engine hums.')
m.face('0:0,0 .5:-16,-3 1:-15,-2 1.4:15,-4 2:15,-3 2.4:0,-3 3.2:0,0').turn('head', '0:0 .5:-5 1:-3 1.4:6 2:4 2.6:-2 3.2:0').eyes('0:open .3:left 1.16:right 2.2:open').mouth('0:smile').brows('0:calm 1.3:up 2.3:calm').blink(1.12, 2.7)

m = car('car-point', 1.9, '.2:-2,24,0,.94 .42:-10,-2,-4,1.06 .6:-8,8,-3,1 .9:-8,13,-3,.985 1.06:-9,2,-4,1.03 1.4:-8,9,-3,1 1.64:0,17,0,.98', None, '.2:30/-40 .42:114/14*1.18~-6,-24 .6:106/18*1.12~-6,-18 .9:102/18*1.1~-6,-14 1.06:112/14*1.16~-6,-24 1.4:106/18*1.12~-6,-18 1.66:30/-40', note='Points up at the thought bubble, above on the viewer\'s right.')
m.face('0:0,0 .2:0,8 .42:9,-17 .8:8,-15 1:-3,0 1.2:8,-15 1.45:7,-13 1.9:0,0').turn('head', '0:0 .42:-9 .9:3 1.06:-8 1.5:-4 1.9:0').look('hand-right', '0:paw .32:point 1.6:paw').eyes('0:open').mouth('0:smile .24:open .5:o .7:open 1.3:laugh 1.66:smile').brows('0:calm .2:up 1.66:calm').blink(.94)

m = car('car-victory', 2.2, '.2:0,34,0,.9 .38:0,-46,0,1.1:o .54:-12,-16,-5,.98 .72:-14,-42,-7,1.05 .9:0,-10,0,.975 1.08:14,-42,7,1.05 1.26:0,-10,0,.975 1.44:-10,-42,-5,1.05 1.62:0,-6,0,.975 1.8:0,-14,0,1.03 2:0,20,0,.97',
        *['.2:20/-60 .38:100/10*1.1 .54:84/46 .72:100/0*1.06 .9:84/46 1.08:100/0*1.06 1.26:84/46 1.44:100/0*1.06 1.62:84/46 1.82:70/-20'] * 2, note='Hurray! Jumps up in the seat, both paws in the air.')
m.face('0:0,0 .2:0,8 .4:0,-13 1.7:0,-11 2.2:0,0').turn('head', '0:0 .4:0 .72:-7 1.08:7 1.44:-6 1.8:2 2.2:0').hands('0:paw .26:open 1.9:paw').eyes('0:open .4:happy 1.9:open').mouth('0:smile .2:laugh 2:smile').brows('0:calm .2:up 2:calm').event(.3)

m = car('car-wave', 1.6, '.2:6,-12,3,1.03 .4:10,2,4,.985 .6:8,-12,4,1.03 .8:4,2,2,.985 1:0,-12,0,1.03 1.2:-6,2,-2,.985 1.4:-5,-6,-2,1.02', loop=True, note='Drives on with one paw and waves with the other.')
m.arms(L=f'0:{WL} .4:@236,512 .8:@228,532 1.2:@236,512 1.6:{WL}', R='0:86/50*1.1~-2,-12 .2:98/-6*1.1~-2,-12 .4:86/50*1.1~-2,-12 .6:98/-6*1.1~-2,-12 .8:86/50*1.1~-2,-12 1:98/-6*1.1~-2,-12 1.2:86/50*1.1~-2,-12 1.4:98/-6*1.1~-2,-12 1.6:86/50*1.1~-2,-12')
m.face('0:8,-8 .8:12,-4 1.6:8,-8').turn('head', '0:-5 .4:4 .8:-6 1.2:4 1.6:-5').look('hand-right', '0:open').mouth('0:laugh').brows('0:up').eyes('0:open .3:happy 1:right')

m = car('car-wonder', 1.9, '.2:0,22,0,.95 .4:-6,-22,-4,1.055 .8:-7,-10,-5,1 1.1:8,-20,4,1.03 1.5:7,-8,4,1 1.7:0,15,0,.985', None, '.3:40/-20 .5:84/44 .72:78/34 .9:84/46 1.1:78/34 1.3:84/46 1.6:40/-30', note='Ooh, a bubble! Follows it and reaches for it.')
m.face('0:0,0 .2:0,6 .42:-10,-15 .9:-6,-17 1.15:15,-16 1.5:14,-13 1.9:0,0').turn('head', '0:0 .42:8 .9:5 1.15:-8 1.5:-6 1.9:0').look('hand-right', '0:paw .34:open 1.6:paw').eyes('0:open .2:wide .9:right 1.6:open').mouth('0:laugh .16:o .9:open 1.3:laugh').brows('0:up').blink(.86)

m = car('car-collect-1', 1.1, '.16:0,28,0,.92 .32:6,-34,5,1.09:o .5:8,10,7,.95 .66:6,-6,5,1.01 .84:0,14,0,.985', None, '.16:30/-50 .32:112/8*1.12~-4,-14 .5:34/-104 .64:42/-92 .78:34/-100', note='Got it! A fist up and down.')
m.face('0:0,0 .16:0,7 .32:5,-13 .52:0,9 .8:0,2 1.1:0,0').turn('head', '0:0 .32:-6 .52:6 .8:0 1.1:0').eyes('0:open .3:happy .84:open').mouth('0:laugh .16:grin .34:laugh').brows('0:up').event(.32)

m = car('car-collect-2', 1.2, '.16:0,28,0,.92 .32:0,-40,0,1.09:o .5:0,-24,0,1 .62:0,-14,0,.975 .76:0,-26,0,1.02 .9:0,-10,0,.975 1.04:0,6,0,1.01', '.16:20/-60 .34:94/20*1.08 .5:36/-212 .62:@272,450 .78:36/-212 .9:@272,450', '.16:20/-60 .34:94/20*1.08 .5:36/-212 .62:@328,450 .78:36/-212 .9:@328,450', note='Yes! Paws up, then two claps.')
m.face('0:0,0 .16:0,7 .34:0,-13 .64:0,-6 .92:0,-4 1.2:0,0').turn('head', '0:0 .34:-4 .62:6 .9:-5 1.2:0').hands('0:paw .24:open .46:paw').eyes('0:open .3:happy 1:open').mouth('0:laugh').brows('0:up').event(.62).event(.9)

m = car('car-gaze', 1.9, '.2:0,22,0,.95 .42:0,-26,-2,1.06 .7:-6,-14,-4,1 1:-2,-22,-1,1.03 1.3:5,-12,3,1 1.6:0,14,0,.985', '.3:50/-20 .5:70/76 .74:62/66 1:72/78 1.3:62/68 1.56:30/-40', '.3:50/-20 .5:70/76 .74:62/66 1:72/78 1.3:62/68 1.56:30/-40', note='Looks up with open paws: something flutters or drops down.')
m.face('0:0,0 .2:0,6 .44:-8,-18 .8:-10,-19 1.1:8,-19 1.4:7,-16 1.9:0,0').turn('head', '0:0 .44:6 .8:9 1.15:-7 1.5:-4 1.9:0').hands('0:paw .36:open 1.56:paw').eyes('0:open .2:wide .74:happy 1.1:open').mouth('0:laugh .18:o .5:laugh').brows('0:up').event(.3)

m = car('car-fast', 1.9, '.16:12,16,6,.975 .34:-20,14,-14,1.02:o .5:-17,12,-12,1 ' + beat(.6, .08, *['-18,13,-13,1', '-16,10,-12,1.01'] * 5) + ' 1.5:8,16,5,.985 1.68:-6,11,-3,1', note='Pressed into the seat, mane and ears in the wind.')
m.face('0:0,0 .16:6,4 .36:-4,-10 1.3:-4,-8 1.52:4,5 1.9:0,0').turn('head', '0:0 .16:4 .36:-9 1.3:-8 1.52:6 1.9:0')
m.turn('tuft', '0:0 .36:-24 .5:-18 .6:-26 .7:-18 .8:-26 .9:-18 1:-26 1.1:-18 1.2:-26 1.3:-20 1.5:14 1.7:-4 1.9:0').turn('ear-left', '0:0 .36:-22 1.3:-20 1.5:6 1.9:0').turn('ear-right', '0:0 .36:-14 1.3:-12 1.5:6 1.9:0').turn('mane', '0:0 .36:-6 1.3:-6 1.5:2 1.9:0')
m.eyes('0:open .2:wide .7:happy 1.36:open').mouth('0:laugh .2:grin .6:laugh').brows('0:up').event(.2)

m = car('car-bump', 1.2, '.12:8,22,6,.94 .26:0,-46,-7,1.09:o .42:-4,26,-3,.92:i .54:6,16,5,.96 .68:2,-30,6,1.06:o .82:0,24,0,.93:i .98:0,6,0,1.02', '.26:@226,548 .42:@234,515 .68:@228,540 .82:@234,516', '.26:@374,548 .42:@366,515 .68:@372,540 .82:@366,516', note='Front wheels, hind wheels: thrown up twice, the paws keep the wheel.')
m.face('0:0,0 .12:0,6 .28:0,10 .42:0,-4 .7:0,10 .84:0,-4 1.2:0,0').turn('head', '0:0 .26:6 .44:-7 .7:-6 .84:6 1.2:0').eyes('0:open .1:wide .38:closed .56:wide .8:closed .96:open').mouth('0:laugh .1:o .4:grin .56:o .84:grin 1:laugh').brows('0:up').event(.14).event(.58)

m = car('car-rainbow', 2.1, '.2:0,24,0,.94 .44:-16,-30,-8,1.06 .7:-14,-14,-6,.99 1:14,-30,8,1.06 1.26:12,-14,6,.99 1.5:-8,-22,-4,1.035 1.8:0,14,0,.985',
        '.2:10/-40 .44:90/4*1.06 .7:84/16 1:112/10*1.06 1.26:100/16 1.5:94/8 1.8:30/-40', '.2:10/-40 .44:112/10*1.06 .7:100/16 1:90/4*1.06 1.26:84/16 1.5:104/8 1.8:30/-40', note='Woohoo! Draws the arch with both paws, swaying.')
m.face('0:0,0 .2:0,6 .46:-8,-15 1:8,-15 1.5:-4,-12 2.1:0,0').turn('head', '0:0 .46:9 1:-9 1.5:6 2.1:0').hands('0:paw .3:open 1.76:paw').eyes('0:open .5:happy 1.1:open 1.3:happy 1.76:open').mouth('0:laugh .16:o .4:laugh').brows('0:up').event(.3)

m = car('car-candy', 2, '.2:0,-6,-2,1.05 .4:0,-2,-3,1.04 .52:0,22,0,.94 .7:0,8,0,1 .84:0,15,0,.98 .98:0,8,0,1 1.12:0,15,0,.98 1.3:-6,4,-4,1.02 1.6:4,11,3,1', None, '1.16:@372,440 1.32:@352,344*1.12~-8,-14 1.62:@354,340*1.12~-8,-14 1.8:30/-50', note='Snaps a sweet out of the air, chews, yummy: a paw on the cheek.')
m.face('0:0,0 .2:0,-18 .42:0,-20 .54:0,9 1.1:0,4 1.34:6,-3 1.66:-2,-3 2:0,0').turn('head', '0:0 .2:4 .54:0 .7:-4 .84:4 .98:-4 1.12:4 1.34:10 1.64:7 2:0')
m.grow('mouth', '0:1,1 .2:1.3,1.4 .44:1.3,1.4 .52:1,.8 .66:.8,.7 .8:1.1,.9 .94:.8,.7 1.08:1.1,.9 1.24:1,1 2:1,1').grow('cheeks', '0:1,1 .5:1,1 .62:1.06,1.5 1.1:1.06,1.5 1.3:1,1.1 2:1,1')
m.mouth('0:laugh .14:o .52:smile 1.24:laugh').eyes('0:open .2:wide .5:closed .66:happy 1.1:open 1.3:happy 1.74:open').brows('0:up').event(.52)


# ================================================================ several moves in a row
rigging.ORDER += [p for p in ('leg-1', 'leg-2', 'leg-3', 'leg-4', 'neck-low', 'neck-high', 'brush', 'horns') if p not in rigging.ORDER]
CHAINS = []
def chain(name, *steps, note=''):
    """Moves of all libraries one after another; a number waits in the first pose of the next one; 'name*neck-low:1.2' turns a part further."""
    CHAINS.append((name, steps, note))


m = move('fall-in', 1.8); f = next(x for x in library.M if x.name == 'enter-drop'); INNER.add('fall-in')
m.__dict__.update({k: v for k, v in f.__dict__.items() if k not in ('name', 'note', 'c')}); m.c = dict(f.c)
m.c['shift', 'body'] = rigging.Curve([(0., (0., -2600.), 's')] + f.c['shift', 'body'].keys[1:])  # so high that small friends don't hang in sight
# The friends come in one after another, greet, dance the same steps at the same time (3.7 to 5.7) and end together.
chain('intro-1-pipkin', 'fall-in', 'wave', 'dance-arms-up', 'jump-for-joy', .5)
chain('intro-1-dabbet', .7, 'fall-in', 'idle-blink', 'dance-arms-up', 'jump-for-joy', .5)
chain('intro-1-fennett', 1.3, 'fall-in', .6, 'dance-arms-up', 'wave-both', .5)
chain('intro-1-wenlo', 1.7, 'fall-in', .2, 'dance-arms-up', 'clap', .5)
# The second time the cat leads; Pipkin comes last and shows the pictures, then all kick (5.8 to 7.8).
chain('intro-2-fennett', 'fall-in', 'wave', 'clap', .1, 'dance-kick', .4)
chain('intro-2-wenlo', .4, 'fall-in', 'giggle', 'nod-yes', .3, 'dance-kick', .4)
chain('intro-2-dabbet', .8, 'fall-in', 'thumbs-up', 'idle-blink', .2, 'dance-kick', .4)
chain('intro-2-pipkin', 1.2, 'fall-in', 'show-row', 'dance-kick', .4)

# The giraffe dips the brush into a bowl and flicks the paint at the board, up on the viewer's right.
FAR = 'giraffe-paint*neck-low:1.23*neck-high:.6*head:.81*brush:.82'
chain('giraffe-near-bowl', 'giraffe-paint', 'giraffe-splash', 'giraffe-splash', note='The brush is in the bowl, round 480,846, from .75 to 2.2; the paint flies at 3.74 and 5.74.')
chain('giraffe-far-bowl', FAR, 'giraffe-splash', 'giraffe-splash', note='The same with the bowl round 585,846.')
chain('giraffe-tail-paint', 'giraffe-paint', 'giraffe-splash', 'giraffe-wave-tail', note='The near bowl, one flick at 3.74, then the tail paints from 5.5 to 6.3.')


def join(name, steps, note, moves):
    """The XML of a chain."""
    tracks, looks, events, t = {}, {}, [], 0.
    def stretch(m, t, length, turns={}):
        seen = set()
        for e in m:
            at = [float(x) for x in e.get('at').split()]; key = e.tag, e.get('part'); seen.add(key)
            if length < 1e-6: at = at[:1]
            if e.tag == 'event': events.append((t + at[0], e.get('name')))
            elif e.tag == 'look': looks.setdefault(key[1], [(0., rigging.LOOK[key[1]])]).extend(zip((t + a for a in at), e.get('as').split()))
            else:
                by = [tuple(float(x) * (turns.get(key[1], 1) if key[0] == 'turn' else 1) for x in v.split(',')) for v in e.get('by').split()]
                k = tracks.setdefault(key, [(0., rigging.REST[key[0]], 's')]); ease = 'l' if e.get('ease') else 's'
                k += [(t, k[-1][1], 's')] + [(t + a, v, 's' if i == 0 else ease) for i, (a, v) in enumerate(zip(at, by))]
        for part in looks.keys() - {p for k, p in seen if k == 'look'}: looks[part].append((t, rigging.LOOK[part]))
        for key in tracks.keys() - seen: tracks[key] += [(t, rigging.REST[key[0]], 's')]
    for i, s in enumerate(steps):
        if isinstance(s, (int, float)):
            if i + 1 < len(steps): stretch(moves[steps[i + 1]], t, 0)
            t += s; continue
        s, *turns = s.split('*'); length = float(moves[s].get('length'))
        stretch(moves[s], t, length, {a: float(b) for a, b in (x.split(':') for x in turns)}); t += length
    o = Move(name, round(t, 2), note=note); o.events = [(round(t, 2), n) for t, n in events]
    for key, keys in tracks.items():
        keys.append((t, rigging.REST[key[0]], 's')); out = []
        for k in keys:
            if out and k[0] - out[-1][0] < .004: out[-1] = (out[-1][0], k[1], out[-1][2])
            else: out.append(k)
        if any(e == 'l' for *_, e in out):  # a track is smooth or straight all along
            full = [out[0]]
            for (a, p, _), (b, q, e) in zip(out, out[1:]):
                n = 5 if e == 's' and p != q else 1
                full += [(a + (b - a) * j / n, tuple(x + (y - x) * smooth(j / n) for x, y in zip(p, q)), 'l') for j in range(1, n + 1)]
            out = full
        o.c[key] = rigging.Curve(out)
    for part, keys in looks.items():
        out = []
        for a, v in sorted(keys, key=lambda k: round(k[0], 2)):
            if out and a - out[-1][0] < .004: out[-1] = (out[-1][0], v)
            else: out.append((a, v))
        o.looks[part] = [k for i, k in enumerate(out) if i == 0 or k[1] != out[i - 1][1]]
    return o.xml()


def finish(parts, folder):
    """Adds the chains, which are made of finished moves, and leaves out what only served to make them."""
    known = {m.get('name'): m for file in ('moves.xml', 'moves-small.xml') for m in ET.parse(folder / file).getroot().iter('move')}
    known |= {m.get('name'): m for m in ET.fromstring('<moves>' + '\n'.join(parts) + '</moves>')}
    return [p for p, m in zip(parts, M) if m.name not in INNER] + [join(*c, known) for c in CHAINS]


HEAD = '''<?xml version="1.0" encoding="utf-8"?>
<!--
  The motions of the games, in the format of moves.xml. animations-games.tsv says which name plays which move.

  Many belong together: the first (-in, -up, -ready, -on) leaves the rest pose, the loop begins and ends in the pose that
  it reaches, the last (-out, -down, -off) goes back. Blend them for some 0.15 s. Those in the pool and in the car keep
  to their place and begin and end alike; the others begin and end at rest unless their note says otherwise.

  In the table, times of events are the move's own and stretch with it where a length is given; it lists every event
  that the game waits for, so the moves' own Play_Audio can be left out there.

  tools/moves/make writes this file from tools/moves/games.py: a lasting change belongs there.
-->
<moves>
'''
