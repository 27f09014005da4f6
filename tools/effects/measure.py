"""Measures sounds the way an ear would weigh them."""
import array
import cmath
import math
import multiprocessing
import os
import subprocess

from kit import RATE, high

HOME = os.path.normpath(os.path.join(os.path.dirname(os.path.abspath(__file__)), "..", "..", "content", "effects"))
COLUMNS = ("file", "seconds", "peak dB", "loudness LUFS", "on small speakers dB", "centre Hz", "first", "last",
           "lead ms", "tail ms", "seam")


def read(file):
    raw = subprocess.run(["ffmpeg", "-v", "error", "-i", file, "-f", "f32le", "-ac", "1", "-ar", str(RATE), "-"],
                         check=True, capture_output=True).stdout
    return list(array.array("f", raw))


def _biquad(signal, b0, b1, b2, a1, a2):
    x1 = x2 = y1 = y2 = 0.0
    out = []
    for x in signal:
        y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2
        x2, x1, y2, y1 = x1, x, y1, y
        out.append(y)
    return out


def _ear(signal):
    """The weighting of ITU-R BS.1770: the head lifts high tones, deep ones are hardly heard."""
    k, q = math.tan(math.pi * 1681.9744509555 / RATE), 0.7071752369554
    vh = 10 ** (3.9998438539733 / 20)
    vb, a0 = vh ** 0.4996667741545, 1 + k / q + k * k
    signal = _biquad(signal, (vh + vb * k / q + k * k) / a0, 2 * (k * k - vh) / a0, (vh - vb * k / q + k * k) / a0,
                     2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0)
    k, q = math.tan(math.pi * 38.1354708760 / RATE), 0.5003270373238
    a0 = 1 + k / q + k * k
    return _biquad(signal, 1, -2, 1, 2 * (k * k - 1) / a0, (1 - k / q + k * k) / a0)


def loudness(signal, window=0.4):
    """The loudest 0.4 seconds, in LUFS; a shorter sound is weighed with the silence after it."""
    squares = [v * v for v in _ear(signal + [0.0] * 2000)]
    size, hop = round(window * RATE), 2205
    sums = [sum(squares[i:i + hop]) for i in range(0, len(squares), hop)]
    best = max(sum(sums[i:i + size // hop]) for i in range(len(sums)))
    return -0.691 + 10 * math.log10(best / size + 1e-12)


def _spectrum(block):
    if len(block) == 1:
        return block
    even, odd = _spectrum(block[0::2]), _spectrum(block[1::2])
    half = len(block) // 2
    turned = [cmath.exp(-2j * math.pi * i / len(block)) * odd[i] for i in range(half)]
    return [a + b for a, b in zip(even, turned)] + [a - b for a, b in zip(even, turned)]


def centre(signal):
    """The balance point of the spectrum, in Hz."""
    power = [0.0] * 1024
    hop = max(1024, len(signal) // 24)
    for start in range(0, max(len(signal) - 1024, 1), hop):
        block = signal[start:start + 2048]
        block += [0.0] * (2048 - len(block))
        wave = _spectrum([v * (0.5 - 0.5 * math.cos(2 * math.pi * i / 2048)) for i, v in enumerate(block)])
        for i in range(1024):
            power[i] += abs(wave[i]) ** 2
    total = sum(math.sqrt(p) for p in power) or 1
    return sum(i * RATE / 2048 * math.sqrt(p) for i, p in enumerate(power)) / total


def join(signal):
    """How rough a loop's seam is: its step against the usual steps of the sound (below 4 is unheard)."""
    steps = [abs(b - a) for a, b in zip(signal, signal[1:])]
    usual = math.sqrt(sum(s * s for s in steps) / len(steps)) or 1e-9
    return abs(signal[0] - signal[-1]) / usual


def row(file):
    signal = read(os.path.join(HOME, file))
    peak = max(map(abs, signal), default=0) or 1e-9
    quiet = 10 ** (-50 / 20) * peak
    lead = next((i for i, v in enumerate(signal) if abs(v) > quiet), 0)
    tail = next((i for i, v in enumerate(reversed(signal)) if abs(v) > quiet), 0)
    whole, small = loudness(signal), loudness(high(high(signal, 250), 250))
    return (file, f"{len(signal) / RATE:.2f}", f"{20 * math.log10(peak):.1f}", f"{whole:.1f}", f"{small - whole:.1f}",
            f"{centre(signal):.0f}", f"{abs(signal[0]):.4f}", f"{abs(signal[-1]):.4f}",
            f"{1000 * lead / RATE:.0f}", f"{1000 * tail / RATE:.0f}", f"{join(signal):.1f}")


def table():
    files = sorted(os.path.relpath(os.path.join(folder, name), HOME)
                   for folder, _, names in os.walk(HOME) for name in names if name.endswith(".ogg"))
    print(*COLUMNS, sep="\t")
    with multiprocessing.Pool() as pool:
        for line in pool.imap(row, files):
            print(*line, sep="\t", flush=True)


if __name__ == "__main__":
    table()
