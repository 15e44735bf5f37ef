import { execFileSync } from 'node:child_process'
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { TestWindow } from 'platform/host/testing/TestWindow'
import type { Figure } from 'tools/bench'
import { endHost, startHost } from 'tools/testing/startHost'

const designs = Number(process.env.DESIGNS ?? 40)
const [warmUp, atOnce] = [20, 4]
const briefs = [
  'A poster for the summer party at the lake on 12 July, 6 pm',
  'A short video about surfing in Portugal',
  'Slides about bees in the city, five pages',
  'A business card for Mia Berg, baker',
  'An invitation to my 40th birthday on Friday',
  'A t-shirt for the hiking club',
  'A menu for a small Italian restaurant: Pizza 9, Pasta 11, Tiramisu 5',
]

/** Designs by the agent, several at once: the host's memory has to stay level, and whoever asks it something else is answered. */
export default async (): Promise<readonly Figure[]> => {
  const data = await mkdtemp(join(tmpdir(), 'brisel-bench-'))
  const start = () => startHost(['--data', data, '--speed', '0'])
  // The first start may have to build the studio, whose tools stay in memory.
  await endHost((await start()).process, 'SIGTERM')
  const { process: host, address } = await start()
  try {
    const [, token = ''] = /content="([\da-f]+)"/.exec(await (await fetch(address)).text()) ?? []
    const window = await TestWindow.open({ address, token })
    const { preferences } = await window.invoke('snapshot')
    const memory = () => Number(execFileSync('ps', ['-o', 'rss=', '-p', String(host.pid)]))
    const waits = watchWaits(address)
    let [begun, done, warm] = [0, 0, 0]
    const designAll = async () => {
      while (begun < designs) {
        const text = briefs[begun++ % briefs.length]!
        const { id, workingTabId: tabId } = await window.invoke('create', { title: text })
        await window.invoke('send', { id, tabId, revision: 0, text, modelKey: preferences.modelKey ?? '' })
        await window.until(({ runningJobs }) => !runningJobs?.some((job) => job.id === id))
        window.pushes.splice(0, window.pushes.length - 1)
        if (++done !== warmUp) continue
        warm = memory()
        // The first message of a run takes longer, as code is made ready that others find.
        waits.restart()
      }
    }
    await Promise.all(Array.from({ length: atOnce }, designAll))
    return [
      {
        name: `The host's memory after ${designs} designs, to that after ${warmUp}`,
        ratio: memory() / warm,
        limit: 1.2,
      },
      { name: 'The longest wait of another request meanwhile, to 50 ms', ratio: waits.longest() / 50, limit: 1 },
    ]
  } finally {
    await endHost(host, 'SIGTERM')
    await rm(data, { recursive: true, force: true })
  }
}

/** Asks for the page all the time, as another window would. */
function watchWaits(address: string) {
  let longest = 0
  const ask = async () => {
    const start = performance.now()
    await (await fetch(address)).text()
    longest = Math.max(longest, performance.now() - start)
  }
  const asking = setInterval(() => ask().catch(() => {}), 20)
  return {
    restart() {
      longest = 0
    },
    longest() {
      clearInterval(asking)
      return longest
    },
  }
}
