import { fileURLToPath } from 'node:url'
import type { CDPSession } from 'playwright'
import type { Figure } from '../tools/bench'
import { withPage } from './browser/runInPage'

const rounds = 8

/** The stage moves for minutes while the agent works, on machines that have better things to do. */
export default function measure(): Promise<Figure[]> {
  return withPage(fileURLToPath(new URL('browser/agentStage.tsx', import.meta.url)), async (page) => {
    const browser = await page.context().browser()!.newBrowserCDPSession()
    await page.evaluate('benchmark()')
    const moving = await leastShare(browser)
    await page.emulateMedia({ reducedMotion: 'reduce' })
    const still = await leastShare(browser)
    await page.emulateMedia({ reducedMotion: 'no-preference' })
    await page.evaluate('closeStage()')
    const closed = await leastShare(browser)
    const of = 'of each frame’s time, drawn without a graphics card'
    return [
      { name: `The agent’s stage at 1600 × 1000, share ${of}`, ratio: moving, limit: 0.25 },
      { name: `The same with reduced motion, share ${of}`, ratio: still, limit: 0.02 },
      { name: `The same closed, share ${of}`, ratio: closed, limit: 0.02 },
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
