/*
 * Composes a real film plan, has the speech worker read it, and inspects the returned WAV as
 * 16-bit samples for its length and for silence and speech around each text's start.
 */
import { expect, test } from 'vitest'
import { composePages } from '../composePages'
import type { TextBlock } from '../PageLayout'
import { planFromMessage } from '../plan/planFromMessage'
import { voiceOver } from './voiceOver'

const rate = 22_050

test('a voice reads each text of a film while it is there, and is as long as the film', async () => {
  const page = composePages(planFromMessage('A 12-second video for the harbour run: 14 June, bring a friend'))[0]!
  const wave = Buffer.from(await voiceOver(page, 12))
  // The 44 header bytes come off, and each sample takes two bytes.
  expect((wave.length - 44) / 2 / rate).toBeCloseTo(12)
  const loudest = (from: number, to: number) => {
    let most = 0
    for (let at = Math.round(from * rate); at < to * rate; at++)
      most = Math.max(most, Math.abs(wave.readInt16LE(44 + at * 2)))
    return most
  }
  const starts = page.blocks.flatMap((block) => (block.kind === 'text' ? [(block as TextBlock).time!.from] : []))
  expect(new Set(starts).size).toBeGreaterThan(1)
  // Speech is placed 0.3 s after its text appears, so exact zeros are expected until 0.28 s.
  for (const start of starts)
    expect([loudest(start, start + 0.28), loudest(start + 0.3, start + 1) > 2000]).toEqual([0, true])
})
