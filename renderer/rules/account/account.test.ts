/*
 * Pins down who may open the playground and when the gate covers the window, as tables of accounts
 * and expected answers.
 */
import { expect, test } from 'vitest'
import { canOpenPlayground, showsWorkspaceGate } from './account'

test.each([
  [' Ana@Brisel.TEST ', true],
  ['ana@notbrisel.test', false],
  ['ana@mail.brisel.test', false],
  ['brisel.test', false],
  [undefined, false],
])('%s opens the playground: %s', (email, opens) => {
  expect(canOpenPlayground({ signedIn: true, checked: true, email })).toBe(opens)
  // The same address must fail once signed out.
  expect(canOpenPlayground({ signedIn: false, checked: true, email })).toBe(false)
})

// Signed out, the gate waits for a finished check or an error; signed in, only seeding raises it.
test.each([
  [{ signedIn: false, checked: false }, undefined, false],
  [{ signedIn: false, checked: true }, undefined, true],
  [{ signedIn: false, checked: false, error: 'offline' }, undefined, true],
  [{ signedIn: true, checked: true }, undefined, false],
  [{ signedIn: true, checked: true }, { generation: 1, seeding: true }, true],
])('%j with the seed %j covers the window: %s', (account, seed, covers) => {
  expect(showsWorkspaceGate({ account, seed })).toBe(covers)
})
