"""Renders the recipes, brings each sound to its loudness and writes it as Ogg Vorbis.
"""
import array
import multiprocessing
import os
import subprocess
import sys

import recipes
from kit import RATE, fade, high
from measure import HOME, loudness

#       how loud the loudest moment is (LUFS)
LOUD = {"tick": -28, "click": -24, "prop": -22, "move": -23, "right": -20, "wrong": -23, "voice": -18,
        "reward": -17, "loop": -28, "many": -34}                  # many: several sound in the same moment
CEILING = 10 ** (-3.2 / 20)


def trim(signal):
    floor = 0.003 * max(map(abs, signal))
    first = next(i for i, v in enumerate(signal) if abs(v) > floor)
    last = len(signal) - next(i for i, v in enumerate(reversed(signal)) if abs(v) > floor)
    return signal[max(first - 60, 0):last + 600]


def hold(signal):
    """Turns the level down for the moments that would be too high; no distortion, no pumping."""
    block = 64
    need = [min(1, CEILING / (max(map(abs, signal[i:i + block])) or 1)) for i in range(0, len(signal), block)]
    if min(need) == 1:
        return signal
    need = [min(need[max(i - 4, 0):i + 5]) for i in range(len(need))]
    need = [sum(need[max(i - 3, 0):i + 4]) / len(need[max(i - 3, 0):i + 4]) for i in range(len(need))] + [need[-1]]
    return [v * (need[i // block] + (need[i // block + 1] - need[i // block]) * (i % block) / block)
            for i, v in enumerate(signal)]


def write(name):
    kind, recipe = recipes.ALL[name]
    signal = recipe()
    if kind != "loop":
        signal = [0.0] * 90 + fade(trim(high(signal, 45)), 0.0015, 0.02) + [0.0] * 200
    for _ in range(3):                                       # holding the peaks lowers the loudness a little
        gain = 10 ** ((LOUD[kind] - loudness(signal)) / 20)
        top = max(map(abs, signal)) * gain
        signal = hold([v * min(gain, gain * CEILING * 2 / top) for v in signal])
    file = os.path.join(HOME, name + ".ogg")
    os.makedirs(os.path.dirname(file), exist_ok=True)
    raw = array.array("h", [round(max(-1, min(1, v)) * 32767) for v in signal])
    subprocess.run(["oggenc", "-Q", "-r", "-R", str(RATE), "-C", "1", "-B", "16", "-q", "4", "--serial", "1",
                    "-o", file, "-"], input=raw.tobytes(), check=True)
    return f"{name}  {len(signal) / RATE:.2f} s"


if __name__ == "__main__":
    asked = {a: [n for n in recipes.ALL if n == a or n.startswith(a + "/")] for a in sys.argv[1:]}
    for name, found in asked.items():
        if not found:
            sys.exit(f"There is no recipe for a sound or a folder of sounds called {name}.")
    wanted = [n for n in recipes.ALL if not asked or any(n in found for found in asked.values())]
    with multiprocessing.Pool() as pool:
        for line in pool.imap_unordered(write, wanted):
            print(line, flush=True)
    print(len(wanted), "sounds")
    for folder, _, files in os.walk(HOME):                   # what has no recipe any more goes
        for file in files:
            name = os.path.relpath(os.path.join(folder, file), HOME)
            if name.endswith(".ogg") and name[:-4] not in recipes.ALL:
                os.remove(os.path.join(HOME, name))
