import type { Design } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { openTestWindow } from '../testing/testHost'

test('who takes a style with a typeface that nobody has a file of is told what stands in', async () => {
  const window = await openTestWindow()
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  await window.until(({ providers }) => providers.models.length > 0)
  // Sends a text and waits for its finished answer, so that the next step finds the brand or the
  // poster ready.
  const send = async ({ id, workingTabId }: Pick<Design, 'id' | 'workingTabId'>, text: string) => {
    const tabId = workingTabId!
    await window.invoke('send', { id, tabId, revision: 0, text, modelKey: 'claude:sonnet' })
    return (await window.until(({ active, busy }) => !busy && active?.messages?.at(-1)?.progress?.finishedAt)).active!
  }
  const style = await window.invoke('create', { title: 'Aldersea', kind: 'brand' })
  const { brandKitId } = await send(style, 'Navy #12305c. Headlines in Tiempos, text in DM Sans')
  const design = await window.invoke('create', { title: 'Harbour run' })
  await send(design, 'A poster for the harbour run')
  await window.invoke('setDesignBrand', { id: design.id, tabId: design.workingTabId!, brandId: brandKitId! })
  // Setting the brand brings two more messages after the first two, so 4 tells its answer from the
  // poster's.
  const { active } = await window.until(
    ({ active, busy }) => !busy && active?.messages?.length === 4 && active.messages.at(-1)?.progress?.finishedAt,
  )
  // Tiempos isn't in the catalogue, so its closest match, Fraunces, is used.
  expect(JSON.stringify(active!.messages!.at(-1))).toContain(
    'The style has no font file of Tiempos, so Fraunces stands in.',
  )
})
