import { seededRandom } from 'basics/numbers'
import { expect, test, vi } from 'vitest'
import { startTestHost, testFolder } from '../../testing/testHost'
import { RandomLife } from './RandomLife'

/** `MINUTES=60 npx vitest run platform/host/life/testing` lives other lives for an hour. `SEED` begins with that one, `STEPS` tells how long each is. */
const minutes = Number(process.env.MINUTES ?? 0)
const first = Number(process.env.SEED ?? (minutes > 0 ? Date.now() % 1e9 : 1))
const steps = Number(process.env.STEPS ?? 40)

test('whatever wasn’t deleted stays whole, and whatever was can be brought back', {
  timeout: (minutes + 10) * 60_000,
}, async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  const sampleFolder = await testFolder()
  const end = Date.now() + minutes * 60_000
  for (let seed = first; seed === first || Date.now() < end; seed++)
    await RandomLife.play(seededRandom(seed), steps, startTestHost, await testFolder(), sampleFolder).catch((cause) =>
      expect.fail(`life ${seed}: ${cause.message}`),
    )
})
