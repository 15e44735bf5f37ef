import { join } from 'node:path'
import { seededRandom } from 'basics/numbers'
import { expect, test, vi } from 'vitest'
import type { HostSettings } from '../..'
import { startHostProgram } from '../../testing/startHostProgram'
import { startTestHost, testFolder } from '../../testing/testHost'
import { RandomLife } from './RandomLife'

/** `MINUTES=60 npx vitest run platform/host/life/testing` lives other lives for an hour. `SEED` begins with that one, `STEPS` tells how long each is. */
const minutes = Number(process.env.MINUTES ?? 0)
const first = Number(process.env.SEED ?? (minutes > 0 ? Date.now() % 1e9 : 1))
const steps = Number(process.env.STEPS ?? 40)

async function startToBeKilled({ dataFolder = '' }: Partial<HostSettings>) {
  const settings = { BRISEL_HOST_DATA: dataFolder, BRISEL_HOST_FILES: dataFolder, BRISEL_HOST_SPEED: '0' }
  const { host, kill } = await startHostProgram(join(dataFolder, '..', 'program'), settings)
  return { ...host, kill }
}

const ways = [
  ['', startTestHost, steps],
  [', also when the host is killed in the midst of it', startToBeKilled, steps / 2],
] as const

// When a host is killed is chance, so that only those see it who look for faults.
test.each(minutes > 0 ? ways : ways.slice(0, 1))(
  'whatever wasn’t deleted stays whole, and whatever was can be brought back%s',
  {
    timeout: (minutes + 10) * 60_000,
  },
  async (_, start, steps) => {
    vi.spyOn(console, 'error').mockReturnValue()
    const sampleFolder = await testFolder()
    const end = Date.now() + minutes * 60_000
    for (let seed = first; seed === first || Date.now() < end; seed++)
      await RandomLife.play(seededRandom(seed), steps, start, join(await testFolder(), 'data'), sampleFolder).catch(
        (cause) => expect.fail(`life ${seed}: ${cause.message}`),
      )
  },
)
