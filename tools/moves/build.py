import sys, time, os
from multiprocessing import Pool
import library


def one(i): return library.M[i].build().xml()


if __name__ == '__main__':
    t = time.time()
    names = [m.name for m in library.M]; assert len(set(names)) == len(names)
    with Pool(8) as p: parts = p.map(one, range(len(names)), 1)
    head = open(os.path.dirname(os.path.abspath(__file__)) + '/head.txt').read()
    out = os.path.dirname(os.path.abspath(__file__)) + '/../../content/moves/moves.xml'
    open(out, 'w').write(head + '\n'.join(parts) + '\n</moves>\n')
    print(len(names), 'moves', os.path.getsize(out), 'bytes', round(time.time() - t, 1), 's')
