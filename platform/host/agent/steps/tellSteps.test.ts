import { expect, test } from 'vitest'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { nextSteps } from './tellSteps'

test.each([
  ['A poster for the jazz night', 'Make it a story too'],
  ['An Instagram story about our bread', 'Make it a poster too'],
  ['A story video about our bread, 12 seconds', 'Make it a poster too'],
  ['A campaign for our opening', 'Make it a poster too'],
])('after “%s” the agent offers: %s', (brief, label) => {
  expect(nextSteps(planFromMessage(brief), false)).toContainEqual(expect.objectContaining({ label }))
})

test('a photo that got its tones is offered others', () => {
  const plan = { ...planFromMessage('A photo of bread'), setup: 'photo-editor' } as const
  expect([false, true].map((isToned) => nextSteps(plan, isToned)[0]?.label)).toEqual([
    'Make it black and white',
    'Make it brighter',
  ])
})
