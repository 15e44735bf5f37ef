/*
 * These tests close a host in the middle of a turn, start another on the same data folder, and
 * check what a plain "Go on" then brings. Each test builds its design first, calls `hold` right
 * before the turn that is to break, and leaves the rest to `closedOnce`. What that returns is the
 * second host's snapshot. `window` and `say` still belong to the closed host by then, so the
 * checks after it read only the returned snapshot.
 */
import type { Snapshot } from 'renderer/bridge'
import { expect, test } from 'vitest'
import { openScene, pagesIn } from '../design/scene/OpenScene'
import { TestWindow } from '../testing/TestWindow'
import { startTestHost, testFolder } from '../testing/testHost'

const modelKey = 'claude:sonnet'
type Holds = (snapshot: Snapshot) => unknown

const lastAnswer = ({ active }: Snapshot) => active?.messages?.at(-1)
const wordsOf = (snapshot: Snapshot) =>
  lastAnswer(snapshot)?.timeline?.flatMap((item) => (item.type === 'text' ? [item.text] : [])) ?? []

/** An agent that takes its steps one by one, once it is held, until the host is closed in the middle of a turn. */
async function hostWithAgent() {
  const dataFolder = await testFolder()
  const start = async () => {
    const host = await startTestHost({ dataFolder, profile: 'ready' })
    const window = await TestWindow.open(host)
    await window.invoke('snapshot')
    return { host, window }
  }
  const first = await start()
  // Tab and revision are read from the window's snapshot at the moment of sending, so that a
  // message after an earlier turn carries the revision that turn left. A design has to be active.
  const say = (window: TestWindow, text: string) => {
    const { id, workingTabId, revision } = window.snapshot.active!
    return window.invoke('send', { id, tabId: workingTabId!, revision: revision!, text, modelKey })
  }
  // Also handed out as `hold`: the first call makes the agent wait, and the calls in `closedOnce`
  // each let it go on.
  const step = () =>
    fetch(`${first.host.address}${first.host.token}/control`, { method: 'POST', body: JSON.stringify({ do: 'step' }) })
  return {
    window: first.window,
    say: (text: string) => say(first.window, text),
    hold: step,
    async closedOnce(holds: Holds) {
      // The condition is checked before each step, so the host closes at the first snapshot that
      // fulfils it and the agent isn't pushed any further.
      while (!holds(first.window.snapshot)) await step()
      await first.host.close()
      const { window } = await start()
      // Checked before anything is sent: the label shows that the close hit a running turn, since
      // `interruptTurns` leaves finished ones as they are.
      expect(lastAnswer(window.snapshot)!.progress!.label).toBe('Interrupted')
      await say(window, 'Go on')
      return window.until((snapshot) => !snapshot.busy && lastAnswer(snapshot)?.progress?.finishedAt)
    },
  }
}

test('a style that was being read is read to its end', async () => {
  const { window, say, hold, closedOnce } = await hostWithAgent()
  const { id } = await window.invoke('create', { title: 'Harbour', kind: 'brand' })
  await hold()
  await say('Our colors are #0E2B3A and #F4A261, and we write in Fraunces')
  const reads: Holds = ({ styleProgress }) =>
    Object.values(styleProgress?.[id] ?? {}).some(({ parts }) => parts?.typography === 'reading')
  const done = await closedOnce(reads)
  expect(wordsOf(done).join()).not.toMatch('scripted agent')
  expect(Object.values(done.styleProgress![id]!)[0]).toMatchObject({ finished: true, parts: { colors: 'found' } })
  expect(done.brands!.at(-1)!.swatches).toContain('#0e2b3a')
})

test('pages that were to follow an approved one come', async () => {
  const { window, say, hold, closedOnce } = await hostWithAgent()
  const { id } = await window.invoke('create', { title: 'Slides', designMode: 'manual' })
  await say('Presentation for our garden club, 3 slides')
  const { active } = await window.until(({ active }) => active?.questionnaire)
  await window.invoke('answerQuestionnaire', {
    id,
    questionnaireId: active!.questionnaire!.id,
    answers: {},
    skipped: true,
  })
  // Only the pictures are approved here. The first page is left waiting, so that the agent can be
  // held before the approval that sets off the other pages.
  for (const kind of ['images', 'first_page']) {
    const { active } = await window.until(({ active }) => active?.review?.kind === kind)
    if (kind === 'images') await window.invoke('approveCheckpoint', { id, tabId: active!.workingTabId! })
  }
  await hold()
  await window.invoke('approveCheckpoint', { id, tabId: window.snapshot.active!.workingTabId! })
  const done = await closedOnce(({ busy }) => busy)
  expect(pagesIn(openScene(done.active!.scene!))).toHaveLength(3)
})

test('a wish of which only the last word was missing isn’t carried out again', async () => {
  const { window, say, hold, closedOnce } = await hostWithAgent()
  await window.invoke('create', { title: 'Poster' })
  await say('Poster for the harbour run')
  await window.until(({ active, busy }) => !busy && active?.scene)
  await hold()
  await say('Make the headline smaller')
  const done = await closedOnce((snapshot) => wordsOf(snapshot).some((text) => text.startsWith('Now smaller')))
  // The build makes revision 1 and the smaller headline revision 2; carrying out the wish again
  // would make it 3. The words are those of the answer to "Go on" alone.
  expect([done.active!.revision, wordsOf(done)]).toEqual([2, ['That was all, it’s done.']])
})
