import { fileURLToPath } from 'node:url'
import type { Figure } from '../tools/bench'
import { runInPage } from './browser/runInPage'

interface Answer {
  readonly pushes: readonly [small: number, large: number]
  readonly opening: { readonly screen: number; readonly bare: number }
}

const frame = 1000 / 60

/** A person with a thousand designs works as lightly as one with fifty. */
export default async function measure(): Promise<Figure[]> {
  const { pushes, opening } = await runInPage<Answer>(
    fileURLToPath(new URL('browser/chatsScreen.tsx', import.meta.url)),
  )
  return [
    { name: 'A push that renames one of 1,000 chats, to the same with 50', ratio: pushes[1] / pushes[0], limit: 3 },
    { name: 'Frames until "Your chats" shows its first rows of 1,000', ratio: opening.screen / frame, limit: 2 },
    { name: 'The same, to drawing nothing but these rows', ratio: opening.screen / opening.bare, limit: 2 },
  ]
}
