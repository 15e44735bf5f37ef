/** The number that lies so far on the way from one to another, of which the whole is 1. */
export const lerp = (from: number, to: number, share: number): number => from + (to - from) * share
