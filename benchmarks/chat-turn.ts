import { fileURLToPath } from 'node:url'
import type { Figure } from '../tools/bench'
import { runInPage } from './browser/runInPage'

/** The chat is read while the agent works: a long turn must take a new step as lightly as a short one. */
export default async function measure(): Promise<Figure[]> {
  const [short, long] = await runInPage<number[]>(fileURLToPath(new URL('browser/chatTurn.tsx', import.meta.url)))
  return [
    { name: 'A push that adds an item to a turn of 500, to the same in a turn of 50', ratio: long / short, limit: 2 },
  ]
}
