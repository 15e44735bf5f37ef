import type { Space } from './spaces'

/** Which colours a press mixes anew: those of the screen too, or only those that our engine has marked. */
export type Mixed = 'all' | 'marked'

type Rgb = (parts: readonly number[]) => readonly number[]

/** How the colours of a space are read as red, green and blue; nothing for those that the press takes as they are. */
export function screenReader({ isIndexed, isMarked, kind }: Space, mixed: Mixed): Rgb | undefined {
  if (isMarked) return ([c = 0, m = 0, y = 0, k = 0]) => [c, m, y].map((ink) => (1 - ink) * (1 - k))
  return kind === 'rgb' && !isIndexed && mixed === 'all' ? (parts) => parts : undefined
}
