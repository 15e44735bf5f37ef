import { fileURLToPath } from 'node:url'
import type { Figure } from '../tools/bench'
import { runInPage } from './browser/runInPage'

interface Answer {
  readonly pushes: readonly [small: number, large: number]
  readonly frames: number
}

/** A person with a thousand designs works as lightly as one with fifty. */
export default async function measure(): Promise<Figure[]> {
  const { pushes, frames } = await runInPage<Answer>(fileURLToPath(new URL('browser/chatsScreen.tsx', import.meta.url)))
  return [
    { name: 'A push that renames one of 1,000 chats, to the same with 50', ratio: pushes[1] / pushes[0], limit: 3 },
    { name: 'Frames until "Your chats" shows its first rows of 1,000', ratio: frames, limit: 2 },
  ]
}
