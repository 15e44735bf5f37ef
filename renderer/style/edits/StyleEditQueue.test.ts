/*
 * Checks in which order the edit queue calls its host, which edits it merges, and what it keeps or
 * drops when a call fails. Each test adds edits to a queue whose host stays silent, then answers
 * the open calls one at a time, oldest first. The log of writes and reloads shows what was sent,
 * and the last reported state shows what is still pending. Edits added between two answers stand
 * for what someone does while a call is on its way.
 */
import { hostMissingMessage, type StyleEdit } from 'renderer/bridge'
import { expect, test, vi } from 'vitest'
import { sampleStyle } from '../testing/sampleStyle'
import { StyleEditQueue, type StyleEditState } from './StyleEditQueue'
import { styleEditMergeKey } from './styleEditMergeKey'

const ratio = (value: number): StyleEdit => ({ op: 'textStyle', role: 'body', ratio: value })
const name = (text: string): StyleEdit => ({ op: 'colourName', ramp: 'sun', step: '', name: text })
const uses = (text: string): StyleEdit => ({ op: 'graphic', index: 0, uses: [text] })
const accent = (ramp: string): StyleEdit => ({ op: 'role', scheme: 'light', role: 'accent', ramp, step: '' })
const shape: StyleEdit = { op: 'cta', variant: 'primary', shape: 'pill' }
const radius: StyleEdit = { op: 'cta', variant: 'primary', radius: 0.5 }
const added: StyleEdit = { op: 'colorAdd', name: 'New color', hex: '#c8b8a8' }
const leadRatio = (value: number): StyleEdit => ({ op: 'textStyle', role: 'lead', ratio: value })
const leadAnew: readonly StyleEdit[] = [
  { op: 'textStyleRemove', role: 'lead' },
  { op: 'textStyleAdd', role: 'lead' },
]

/** A host that answers when the test says so. */
function slowHost() {
  // Writes and reloads share one log and one list of open answers, so a test sees their order and
  // answers both in the same way.
  const log: unknown[] = []
  const answers: { readonly resolve: () => void; readonly reject: (error: Error) => void }[] = []
  const states: StyleEditState[] = []
  const answerLater = (what: unknown) => {
    log.push(what)
    return new Promise<void>((resolve, reject) => answers.push({ resolve, reject }))
  }
  const onError = vi.fn()
  const queue = new StyleEditQueue(
    {
      canvas: sampleStyle,
      write: answerLater,
      reload: () => answerLater('reload'),
      onStart: () => {},
      onError,
    },
    (state) => states.push(state),
  )
  // Answers the oldest open call, as a failure when a message is given.
  const settle = async (refusal?: string) => {
    const answer = answers.shift()
    if (refusal) answer?.reject(new Error(refusal))
    else answer?.resolve()
    // The queue passes through several awaits between an answer and its next call; these turns let
    // it get there before the test looks.
    for (let turn = 0; turn < 8; turn++) await Promise.resolve()
  }
  const finish = async () => {
    // Answering a write opens the next call, so this goes on until the queue asks for nothing
    // more.
    while (answers.length) await settle()
  }
  return { queue, log, onError, settle, finish, state: () => states.at(-1) }
}

// Each row gives the edits and what reaches the host; an empty second list means all of them, in
// order. The first edit leaves as soon as it is added, so only later ones can merge: of ratios 1,
// 2 and 3, 1 is already sent and 3 replaces the waiting 2.
test.each<[string, readonly StyleEdit[], readonly StyleEdit[]]>([
  ['the latest of a kind is sent', [ratio(1), ratio(2), ratio(3)], [ratio(1), ratio(3)]],
  ['each typed name is sent', [name('Dawn'), name('Dusk'), name('Noon')], []],
  ['each typed list of uses is sent', [uses('Covers'), uses('Covers, slides')], []],
  ['a colour chosen back is the last word', [accent('sun'), accent('sun'), accent('ink'), accent('sun')], []],
  ['a shape after a radius stays after it', [added, shape, radius, shape], []],
  ['what is set on a text made anew stays after it', [added, leadRatio(2), ...leadAnew, leadRatio(3)], []],
])('%s', async (_, edits, sent) => {
  const { queue, log, finish, state } = slowHost()
  for (const edit of edits) queue.add(edit)
  await finish()
  expect(log).toEqual([...(sent.length ? sent : edits), 'reload'])
  expect(state()).toEqual({ pending: [], busy: false, held: false })
})

test('what is done while the style loads is shown on, and stored next', async () => {
  const { queue, log, settle, finish, state } = slowHost()
  queue.add(added)
  await settle()
  // The reload is still open here, so this edit waits; the reload then clears only what was stored
  // before it began.
  queue.add(ratio(2))
  expect(state()).toEqual({ pending: [ratio(2)], busy: true, held: false })
  await settle()
  expect(state()?.pending).toEqual([ratio(2)])
  await finish()
  expect(log).toEqual([added, 'reload', ratio(2), 'reload'])
})

test('a refusal takes back what waits and says so; what is done meanwhile is still stored', async () => {
  const { queue, log, onError, settle, finish, state } = slowHost()
  for (const edit of [ratio(2), shape, accent('sun')]) queue.add(edit)
  // The refused ratio takes the waiting shape and accent with it, as none of the three is typed
  // text.
  await settle('Refused.')
  expect(state()?.pending).toEqual([])
  queue.add(radius)
  // This refuses the reload, not a write. Its message isn't reported on its own, and the radius
  // survives because it was added after the refusal.
  await settle('Refused.')
  expect(onError).toHaveBeenCalledExactlyOnceWith('Refused.')
  expect(state()?.pending).toEqual([radius])
  await finish()
  expect(log).toEqual([ratio(2), 'reload', radius, 'reload'])
  expect(state()).toEqual({ pending: [], busy: false, held: false })
})

// The first edit of each row is the refused one. When it is typed text, everything behind it
// stays; when it is a choice, only typed texts do, so the shape in the second row is lost.
test.each<[string, readonly StyleEdit[], readonly StyleEdit[]]>([
  ['a refused name takes nothing with it', [name('Too long'), ratio(2), name('Dusk')], [ratio(2), name('Dusk')]],
  ['a name stays when a choice before it is refused', [ratio(99), shape, name('Dusk')], [name('Dusk')]],
])('%s', async (_, [refused, ...others], stored) => {
  const { queue, log, onError, settle, finish, state } = slowHost()
  for (const edit of [refused!, ...others]) queue.add(edit)
  await settle('Refused.')
  expect(state()).toEqual({ pending: stored, busy: false, held: false })
  await finish()
  expect(log).toEqual([refused, 'reload', ...stored, 'reload'])
  expect(onError).toHaveBeenCalledExactlyOnceWith('Refused.')
})

test('names for a style that was deleted are refused once', async () => {
  const { queue, log, onError, settle, finish, state } = slowHost()
  for (const text of ['Dawn', 'Dusk', 'Noon']) queue.add(name(text))
  await settle('This style no longer exists.')
  // The first refusal would keep the two other names, but a reload that fails for a reason other
  // than an outage drops them too, so neither is ever sent.
  await settle('This style no longer exists.')
  await finish()
  expect(log).toEqual([name('Dawn'), 'reload'])
  expect(onError).toHaveBeenCalledOnce()
  expect(state()).toEqual({ pending: [], busy: false, held: false })
})

test('edits merge when they change the same of the same thing', () => {
  const key = (edit: StyleEdit) => styleEditMergeKey(edit)
  const link = (fields: object): StyleEdit => ({ op: 'textDetail', role: 'body', link: fields })
  expect(key(ratio(1))).toBe(key(ratio(2)))
  expect(key(ratio(1))).not.toBe(key({ op: 'textStyle', role: 'body', lineHeight: 1 }))
  expect(key(accent('sun'))).not.toBe(key(accent('ink')))
  expect(key(link({ offset: 1 }))).not.toBe(key(link({ weight: 400 })))
  // An edit without a key never replaces a waiting one, and no later edit merges across it.
  expect(key({ op: 'textDetail', role: 'body', run: { name: 'a', color: null } })).toBeUndefined()
})

test('a name that meets an outage stays, and is stored once that is possible; a choice is taken back', async () => {
  // The queue waits 3000 ms between attempts during an outage; fake timers let the test step over
  // that.
  vi.useFakeTimers()
  const { queue, log, onError, settle, finish, state } = slowHost()
  const dawn = name('Dawn')
  queue.add(added)
  queue.add(dawn)
  expect(state()?.busy).toBe(true)
  await settle(hostMissingMessage)
  // The reload fails with the outage as well, which leaves the name waiting. The added colour is
  // already given up, and that is the one error reported.
  await settle(hostMissingMessage)
  expect(state()).toEqual({ pending: [dawn], busy: false, held: true })
  await vi.advanceTimersByTimeAsync(3000)
  // The second attempt loses nothing and the name stays held, so this failure is not reported
  // again.
  await settle(hostMissingMessage)
  await settle(hostMissingMessage)
  await vi.advanceTimersByTimeAsync(3000)
  await finish()
  vi.useRealTimers()
  expect(log).toEqual([added, 'reload', dawn, 'reload', dawn, 'reload'])
  expect(onError).toHaveBeenCalledTimes(1)
  expect(state()).toEqual({ pending: [], busy: false, held: false })
})
