import { randomNumbers } from 'platform/engine-module/testing'
import { expect, test, vi } from 'vitest'
import { RandomSession } from './RandomSession'

// Films are looked at by a browser.
vi.mock('ai-plugins/core/media/createVideoThumbnail', () => ({ createVideoThumbnail: async () => '' }))

/** `MINUTES=60 npx vitest run renderer/editor/ai/testing` plays other sessions for an hour. `SEED` begins with that one. */
const minutes = Number(process.env.MINUTES ?? 0)
const first = Number(process.env.SEED ?? (minutes > 0 ? Date.now() % 1e9 : 1))

test('AI beside which somebody edits, undoes and reloads takes nothing away', {
  timeout: (minutes + 5) * 60_000,
}, async () => {
  for (const way of ['log', 'error'] as const) vi.spyOn(console, way).mockReturnValue()
  const end = Date.now() + minutes * 60_000
  for (let seed = first; seed < first + 3 || Date.now() < end; seed++)
    await RandomSession.play(randomNumbers(seed), 200).catch((cause) => expect.fail(`session ${seed}: ${cause}`))
})
