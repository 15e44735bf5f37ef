import type { Figure } from 'tools/bench'
import { withPage } from './measuring/withPage'

/** The chat is read while the agent works: a long turn must take a new step as lightly as a short one. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/chatTurn')>('chatTurn', async ({ call }) => {
    const [short, long] = await call('timePushes')
    return [
      { name: 'A push that adds an item to a turn of 500, to the same in a turn of 50', ratio: long / short, limit: 2 },
    ]
  })
