/*
 * Checks what the agent offers next once a design is delivered, by looking at the last of the
 * steps from deliver.
 */
import { expect, test } from 'vitest'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { deliver } from './build'

test.each([
  ['A poster for the jazz night', 'Make it a story too'],
  ['An Instagram story about our bread', 'Make it a poster too'],
  ['A story video about our bread, 12 seconds', 'Make it a poster too'],
  ['A campaign for our opening', 'Make it a poster too'],
])('after “%s” the agent offers: %s', (brief, label) => {
  const end = deliver(planFromMessage(brief)).at(-1)
  // Other offers may stand beside the expected one, in any order.
  expect(end).toMatchObject({ do: 'finish', nextSteps: expect.arrayContaining([expect.objectContaining({ label })]) })
})

test('a photo that got its tones is offered others', () => {
  const plan = { ...planFromMessage('A photo of bread'), setup: 'photo-editor' } as const
  // Only the flag differs between the two runs, so a changed first offer comes from the toning
  // alone.
  const offered = [false, true].map((isToned) => {
    const end = deliver(plan, '', isToned).at(-1)!
    return end.do === 'finish' && end.nextSteps?.[0]?.label
  })
  expect(offered).toEqual(['Make it black and white', 'Make it brighter'])
})
