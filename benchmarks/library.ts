/*
 * Sets the time of a push among many chats against one among few, and the opening of the full
 * screen against a frame and against its bare rows, all timed within one page.
 */
import type { Figure } from 'tools/bench'
import { frameTime } from './measuring/frameTime'
import { withPage } from './measuring/withPage'

/** A person with a thousand designs works as lightly as one with fifty. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/chatsScreen')>('chatsScreen', async ({ call }) => {
    const [small, large] = await call('timePushes')
    // Awaited after the pushes, so neither timing disturbs the other. The screen's time is in
    // milliseconds and is divided by 1000 to match frameTime.
    const { screen, bare } = await call('timeOpening')
    return [
      { name: 'A push that renames one of 1,000 chats, to the same with 50', ratio: large / small, limit: 3 },
      { name: 'Frames until "Your chats" shows its first rows of 1,000', ratio: screen / 1000 / frameTime, limit: 2 },
      { name: 'The same, to drawing nothing but these rows', ratio: screen / bare, limit: 2 },
    ]
  })
