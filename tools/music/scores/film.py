"""The film for parents, a bar each two and a quarter seconds: a question, a cat, a drawing that opens its eyes, a tower that
falls and becomes a house, a garden for everyone, and the question's tune again, which is the answer now."""
from score import *

film = Piece("our-story", "F", seconds=59.6, kind="once", bars=26.5, loudness=-25, mood="warm, a wink now and then; leaves room for a voice")

# A game that says no; a look.
film.play("I | vi7 | iv6 | V7sus4", loud=-1,
    clarinet=tune("5, - 1 2 3 - . . | 2 - 1 6, - - . . | . | .", loud=-2),
    guitar=pick("b 1 2 3 2 3 2 1", low=50, high=69, ring=2, last=". | ."),
    celesta=tune(". | . | . . 1 - b6 - 5 - | 4 - - - - - . .", octave=4, loud=0),
    strings=hold(low=55, high=72, loud=-6))
# The cat.
film.play("I | VI7 | ii7 V7",
    clarinet=tune("5, . 1 . #1 . 2 . | . . #1 . 2 . 3 . | 4 . 2 . 7, . 1 .", touch=0.6),
    pizzicato=strum(". . x . . . x .", low=55, high=74, count=3, loud=3),
    tuba=walk("1 . . . 1 . . .", loud=1, touch=0.7),
    hands=beat(block="x . o . x . o .", loud=-6))
# Somebody is drawn.
film.play("IVmaj7 | I/3 | V7sus4 V7",
    celesta=tune("1 . 3 . 5 . 6 . | 5 . 1' . 3' . 2' . | 1' . 2' . 4' . 5' .", octave=4),
    harp=pick("1 2 3 4 5 4 3 2", low=48, high=66, loud=4, ring=4),
    strings=hold(low=55, high=76, count=4, loud=-3),
    hands=beat(triangle=". . . . . . . . | . | . . . . o . . .", loud=-2))
# The tower and the hat.
film.play("I | ii7 | V7 | IV V7 | I",
    xylophone=tune("1 . 3 5 . 3 1 . | 2 . 4 6 . 4 2 . | 7, . 2 . . . . . | 4 . 6 . 5 . 7 . | 1' . 5 1' 3' . 1' .", octave=5, loud=-2),
    clarinet=tune("3 - - 5 - - 3 - | 4 - - 6 - - 4 - | 5 4 3 2 1 7, 6, 5, | 6, - 1 - 7, - 2 - | 3 - 1 3 5 - 3 -", loud=-3),
    ukulele=strum("x . x u x . x u", loud=1),
    tuba=walk("1 . 5 . 1 . 5 .", touch=0.8),
    brushes=beat(kick="x . . . x . . .", snare=". . x . . . x ."))
# The garden.
film.play("IV | I/3 | ii7 V7 | vi7 II7 | V7sus4 V7",
    whistle=tune("6 - 1' - 6 - 4 - | 5 - - 3 - - . . | 4 - 6 - 5 - 4 - | 3 - 5 - #4 - 6 - | 5 - - - 5 - 4 -", loud=-5),
    ukulele=strum("x . x u x . x u", loud=1),
    marimba=pick("1 . 2 . 3 . 2 .", low=53, high=72, loud=1),
    softbass=walk("1 . . 5 1 . 5 ."),
    hands=beat(shaker="x o x o x o x o", loud=-7))
# Home again.
film.play("I | vi7 | IVmaj7 | V7sus4 V7",
    clarinet=tune("5, - 1 2 3 - - - | 2 - 1 6, - - - - | 6, - 1 2 4 - 3 - | 2 - - - 5 - 4 -", loud=-2),
    guitar=pick("b 1 2 3 2 3 2 1", low=50, high=69, ring=2),
    strings=hold(low=55, high=74, loud=-4),
    softbass=walk("1 - - - 5 - - -"))
# Everybody.
film.play("IV V7 | I | I", loud=1,
    recorder=tune("6 - 1' - 7 - 2' - | 3' - 2' 1' 5 - 1' - | 1' - - - - - - -", loud=-4),
    clarinet=tune("4 - 6 - 5 - 7 - | 1' - 7 5 3 - 5 - | 5 - - - - - - -", loud=-2),
    glockenspiel=tune(". | . | 1 3 5 1' - - - -", loud=-4),
    ukulele=strum("x . x u x . x u", last="X - - - - - - -", loud=2),
    strings=hold(low=55, high=76, count=4, loud=-2),
    tuba=walk("1 . 5 . 1 . 5 .", last="1 - - - - - - -"),
    brushes=beat(kick="x . . . x . . .", snare=". . x . . . x .", last=dict(kick="X . . . . . . .")))
