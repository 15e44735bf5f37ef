import { expect, test } from 'vitest'
import { planFromMessage } from '../../design/plan/planFromMessage'
import { readRequest, rowsOf } from '../requests/readRequest'
import { closingOf, nextSteps } from './tellSteps'

test.each([
  ['A poster for the jazz night', 'Make it a story too'],
  ['An Instagram story about our bread', 'Make it a poster too'],
  ['A story video about our bread, 12 seconds', 'Make it a poster too'],
  ['A campaign for our opening', 'Make it a poster too'],
])('after “%s” the agent offers: %s', (brief, label) => {
  expect(nextSteps(planFromMessage(brief))).toContainEqual(expect.objectContaining({ label }))
})

test.each([
  ['A poster for the jazz night', 'no early birds, please'],
  ['Ein Plakat für die Jazznacht', 'bitte an der Seite klingeln'],
])('after “%s” a press adds what may be missing: “%s”', (brief, missing) => {
  const plan = planFromMessage(brief)
  const [step] = nextSteps(plan, missing)
  const { edits } = readRequest(step?.prompt ?? '', { plan, rows: rowsOf(plan) })
  const next = edits.reduce((before, edit) => edit.plan?.(before) ?? before, plan)
  expect(rowsOf(next).map(({ text }) => text.toLowerCase())).toContain(missing.toLowerCase())
})

test('slides that have only their names are named', () => {
  const said = closingOf(planFromMessage('Presentation for the rowing club. Slides: Accounts, New boat, Elections'))
  expect(said).toContain('“Accounts”, “New boat” and “Elections”')
})
