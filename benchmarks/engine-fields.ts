/*
 * Measures in a browser page how much time an interface part adds to engine writes. Each
 * comparison shows the part and performs a deed, then shows nothing and performs the writes alone,
 * and divides the medians. All of it shares one page, so the measurements are awaited one by one
 * and each has to show what it needs first.
 */
import type { Figure } from 'tools/bench'
import { median } from './measuring/least'
import { countThreadWork } from './measuring/threadWork'
import { withPage } from './measuring/withPage'

const steps = 20
const rounds = 3
/** Milliseconds between the steps of a held stepper. */
const heldInterval = 60

/** What fields and sliders add to the engine's own work, while they show its values and change them. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/engineFields')>('engineFields', async ({ page, call }) => {
    type Shown = Parameters<typeof call<'show'>>[1]
    type Deed = Parameters<typeof call<'act'>>[1]
    // Two counters on the same page: one with the default metric for work, one for script alone. A
    // pace picks between them by key.
    const counts = { work: await countThreadWork(page), script: await countThreadWork(page, 'ScriptDuration') }
    interface Pace {
      readonly pause?: number
      readonly counted?: keyof typeof counts
    }
    /** Seconds for a write and the frames that show it, at the median. */
    const timeOf = async (shown: Shown, deed: Deed, { pause = 0, counted = 'work' }: Pace) => {
      await call('show', shown)
      const times: number[] = []
      // A deed is awaited before the next begins, so each entry covers one step. The step number
      // goes along to the page.
      for (let step = 0; step < steps; step++) times.push(await counts[counted](() => call('act', deed, step, pause)))
      return median(times)
    }
    // Both sides run in every round with the same pace, so a pause or a choice of counter applies
    // to both alike.
    const compare = async (shown: Shown, deed: Deed, alone: Deed, pace: Pace = {}) => {
      const ratios: number[] = []
      for (let round = 0; round < rounds; round++)
        ratios.push((await timeOf(shown, deed, pace)) / (await timeOf('nothing', alone, pace)))
      // The least of the three ratios counts: of 1.4, 1.2 and 1.25 it is 1.2, so a disturbance in
      // one round doesn't decide the figure.
      return Math.min(...ratios)
    }
    const update = await compare('values', 'move', 'move', { counted: 'script' })
    // The comparison above ends with nothing shown, so the values have to come back before their
    // renders are counted. That count uses step 20, one past the steps 0 to 19 already done.
    await call('show', 'values')
    return [
      {
        name: 'Parts that render again when one engine value of 500 shown ones changes',
        ratio: await call('act', 'move', steps),
        limit: 1,
      },
      { name: 'The script of that update, to the engine’s own', ratio: update, limit: 1.5 },
      {
        name: 'Dragging a slider that writes to the engine, to the same writes alone',
        ratio: await compare('slider', 'drag', 'resize'),
        limit: 1.3,
      },
      {
        name: 'Holding a stepper that writes to the engine, to the same writes alone',
        ratio: await compare('stepper', 'step', 'resize', { pause: heldInterval }),
        limit: 1.3,
      },
      {
        name: 'Dragging in the colour area, to the same writes alone',
        ratio: await compare('shades', 'pick', 'paint'),
        limit: 1.3,
      },
    ]
  })
