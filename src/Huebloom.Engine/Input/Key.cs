/*
 * Names the keys that Input tracks as held, struck or just gone down.
 */
namespace Huebloom.Engine;

public enum Key
{
    /// <summary>
    /// None is 0, so an unset Key equals it.
    /// </summary>
    None, Escape, Left, Right, Up, Down, Tab, Enter, KeypadEnter, Space, Backspace, Delete, Home, End,
    LeftShift, RightShift, LeftControl, RightControl, F5,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
}
