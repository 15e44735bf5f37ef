import { setTimeout as pause } from 'node:timers/promises'
import type { CDPSession } from 'playwright'
import type { Figure } from 'tools/bench'
import { leastOfSteps } from './measuring/least'
import { withPage } from './measuring/withPage'

const rounds = 3

/** The stage moves for minutes while the agent works, on machines that have better things to do. */
export default (): Promise<readonly Figure[]> =>
  withPage<typeof import('./pages/agentStage')>('agentStage', async ({ page, call }) => {
    const browser = await page.context().browser()!.newBrowserCDPSession()
    const shareOf = async (scene: 'dot' | 'stage' | 'closed') => {
      await call('show', scene)
      // The first second still belongs to what happened before.
      await pause(1000)
      const [least] = await leastOfSteps(1, rounds, () => shareOfSecond(browser))
      return least!
    }
    const dot = await shareOf('dot')
    const moving = await shareOf('stage')
    const closed = await shareOf('closed')
    await page.emulateMedia({ reducedMotion: 'reduce' })
    const still = await shareOf('stage')
    return [
      {
        name: 'What the agent’s stage adds to a page with one moving dot, to a frame’s time',
        ratio: moving - dot,
        limit: 0.25,
      },
      { name: 'The whole page with the stage at rest, to a frame’s time', ratio: still, limit: 0.02 },
      { name: 'The whole page with the stage closed, to a frame’s time', ratio: closed, limit: 0.02 },
    ]
  })

/** The share of a second that one processor spends on the whole browser. */
async function shareOfSecond(browser: CDPSession): Promise<number> {
  const [time, spent] = [performance.now(), await processorSeconds(browser)]
  await pause(1000)
  return ((await processorSeconds(browser)) - spent) / ((performance.now() - time) / 1000)
}

async function processorSeconds(browser: CDPSession): Promise<number> {
  const { processInfo } = await browser.send('SystemInfo.getProcessInfo')
  return processInfo.reduce((sum, { cpuTime }) => sum + cpuTime, 0)
}
