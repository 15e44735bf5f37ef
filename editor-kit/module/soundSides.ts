/** Left, right, middle, the deep one, left and right behind: what is said in a film comes from the middle. */
const surround = [
  [1, 0, Math.SQRT1_2, 0, Math.SQRT1_2, 0],
  [0, 1, Math.SQRT1_2, 0, 0, Math.SQRT1_2],
] as const

/** How much of each channel of a sound is heard on the left (0) and on the right (1), which is all that the engine has. */
export function sharesOnSide(channels: number, side: 0 | 1): readonly number[] {
  if (channels === surround[side].length) return surround[side]
  return channels > 1 && side === 1 ? [0, 1] : [1]
}
