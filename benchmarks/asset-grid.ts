/*
 * Opens a page with the asset grid and measures it in two ways. A first pass scrolls through all
 * steps and notes the highest ratio of cards to cards in sight. Then scrolling and loading are
 * timed one after the other on the same page, frame by frame, and the longest script is set
 * against the time of a frame.
 */
import type { Figure } from 'tools/bench'
import { frameTime } from './measuring/frameTime'
import { leastOfSteps } from './measuring/least'
import { countThreadWork } from './measuring/threadWork'
import { withPage } from './measuring/withPage'

const steps = 20
const rounds = 3

/** A source of 100,000 assets is browsed as smoothly as one of ten. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/assetGrid')>('assetGrid', async ({ page, call }) => {
    const scriptOf = await countThreadWork(page, 'ScriptDuration')
    await call('open')
    let mostCards = 0
    for (let step = 0; step < steps; step++) {
      await call('act', 'scrolling', step)
      mostCards = Math.max(mostCards, await call('cardsPerCardInSight'))
    }
    /** The longest script of any frame until everything has come that a step asks for, in seconds. */
    const longestScript = async (deed: 'scrolling' | 'loading') => {
      const least = await leastOfSteps(steps, rounds, async (step) => {
        // This stays outside `scriptOf`, so its script isn't counted towards the step.
        await call('rest')
        let isDone = false
        let longest = await scriptOf(async () => {
          // `scriptOf` answers with the time, so whether the step is finished has to leave the
          // callback through `isDone`.
          isDone = await call('act', deed, step)
        })
        while (!isDone) {
          const script = await scriptOf(async () => {
            isDone = await call('nextFrame')
          })
          // Frames are compared, not added up: scripts of 0.004, 0.009 and 0.006 seconds make
          // 0.009.
          longest = Math.max(longest, script)
        }
        return longest
      })
      // The slowest step stands for all, so it can't be hidden by an average over the quick ones.
      return Math.max(...least)
    }
    return [
      {
        name: 'The longest script of a frame while scrolling through 100,000 assets, to a frame’s time',
        ratio: (await longestScript('scrolling')) / frameTime,
        limit: 1,
      },
      {
        name: 'The longest script of a frame in which 30 more come to 100,000 assets, to a frame’s time',
        ratio: (await longestScript('loading')) / frameTime,
        limit: 1,
      },
      { name: 'The most cards in the document, to those in sight', ratio: mostCards, limit: 2 },
    ]
  })
