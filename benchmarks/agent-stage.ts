import { fileURLToPath } from 'node:url'
import type { CDPSession } from 'playwright'
import type { Figure } from '../tools/bench'
import { withPage } from './browser/runInPage'

const rounds = 8

/** The stage moves for minutes while the agent works, on machines that have better things to do. */
export default function measure(): Promise<Figure[]> {
  return withPage(fileURLToPath(new URL('browser/agentStage.tsx', import.meta.url)), async (page) => {
    const browser = await page.context().browser()!.newBrowserCDPSession()
    const shareOf = async (scene: string) => {
      await page.evaluate(`benchmark('${scene}')`)
      return leastShare(browser)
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
}

/** The share of its time that one processor spends on the whole browser, in the calmest of some seconds. */
async function leastShare(browser: CDPSession): Promise<number> {
  const shares: number[] = []
  // The first second still belongs to what happened before.
  for (let round = 0; round <= rounds; round++) {
    const [time, spent] = [performance.now(), await processorSeconds(browser)]
    await new Promise((resolve) => setTimeout(resolve, 1000))
    shares.push(((await processorSeconds(browser)) - spent) / ((performance.now() - time) / 1000))
  }
  return Math.min(...shares.slice(1))
}

async function processorSeconds(browser: CDPSession): Promise<number> {
  const { processInfo } = await browser.send('SystemInfo.getProcessInfo')
  return processInfo.reduce((sum, { cpuTime }) => sum + cpuTime, 0)
}
