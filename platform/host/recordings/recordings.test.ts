/*
 * Drives whole designs through a test host and a window, then checks what can be read from the
 * recorded steps: replay, overview and viewer page. `beginDesign` connects, creates a design and
 * returns actions bound to it. The tests take turns between acting and waiting with `when`, since
 * an answer or approval needs the matching question or review to be there.
 */
import { expect, test } from 'vitest'
import { TestWindow } from '../testing/TestWindow'
import { startTestHost } from '../testing/testHost'

/** A design about which the agent is asked, and what follows until the person is needed again. */
async function beginDesign(designMode?: 'manual') {
  const host = await startTestHost()
  const window = await TestWindow.open(host)
  await window.invoke('connect', { provider: 'claude', action: 'reopen' })
  await window.until(({ providers }) => providers.models.length > 0)
  const { id, workingTabId: tabId } = await window.invoke('create', { title: 'New', ...(designMode && { designMode }) })
  return {
    host,
    window,
    id,
    say: (text: string) => window.invoke('send', { id, tabId, revision: 0, text, modelKey: 'claude:sonnet' }),
    approve: () => window.invoke('approveCheckpoint', { id, tabId }),
    // Waits for the condition and for the host to be idle, so the design that comes back is not in
    // the middle of a step.
    when: async (holds: (design: NonNullable<typeof window.snapshot.active>) => unknown) =>
      (await window.until(({ active, busy }) => !busy && active && holds(active))).active!,
  }
}

test('a deck that was asked about, reviewed and changed can be replayed as it was made', async () => {
  const { window, id, say, approve, when } = await beginDesign('manual')
  await say('Presentation about bees, 3 slides')
  const { questionnaire } = await when((design) => design.questionnaire)
  // A design that has only put its questions is not listed and is refused by name.
  expect(await window.invoke('flowReplays')).toEqual([])
  await expect(window.invoke('flowReplay', { id })).rejects.toThrow('no agent steps to replay')
  const answers = Object.fromEntries(questionnaire!.questions.map((question) => [question.id, question.options[0]!]))
  await window.invoke('answerQuestionnaire', { id, questionnaireId: questionnaire!.id, answers })
  await when(({ review }) => review?.kind === 'images')
  await say('The second one is too busy')
  // The review was of images before the message, too, so its kind alone would be met at once; the
  // replacement shows that the change has arrived.
  await when(({ review }) => review?.kind === 'images' && review.items.some(({ replacement }) => replacement))
  await approve()
  await when(({ review }) => review?.kind === 'first_page')
  await approve()
  await when(({ approvals, workflowPhase }) => approvals?.first_page && workflowPhase === 'ready')

  expect(await window.invoke('flowReplays')).toEqual([{ id, setup: 'slide-deck' }])
  const replay = await window.invoke('flowReplay', { id })
  expect(replay).toMatchObject({ setup: 'slide-deck', source: 'steps', images: { length: 3 } })
  expect(replay.pages.map(({ label, url }) => url && label)).toEqual(['Slide 1', 'Slide 2', 'Slide 3'])
  // An event becomes one string, its kind followed by the review or by page numbers from 0, so
  // order and content are compared together.
  expect(replay.events!.map(({ kind, review, pages = [] }) => [kind, review ?? pages].flat().join(' '))).toEqual([
    'guidance',
    'questions',
    'generate',
    'collect',
    'checkpoint images',
    'generate',
    'change',
    'checkpoint images',
    'edit 0',
    'preview 0',
    'checkpoint first_page',
    'edit 1',
    'edit 2',
    'preview 0 1 2',
    'scorecard',
  ])
  expect(await window.invoke('agentOverview')).toMatchObject({
    jobs: 1,
    models: [{ key: 'claude:sonnet', jobs: 1, timed: 1, scored: 1 }],
    checks: { passed: 1, total: 1 },
    generations: { total: 4 },
    jobsDone: [{ id: 'presentation', count: 1 }],
  })
})

test('the viewer’s page shows what was made, and nothing that was written becomes its markup', async () => {
  const { host, window, id, say, when } = await beginDesign()
  await say('Post about </script><img src=x onerror=alert(1)> tea')
  await when(({ scene }) => scene)
  const { html } = await window.invoke('agentViewer', { id })
  expect(html.startsWith('<html lang="en">')).toBe(true)
  expect(html).not.toContain('<img src=x')
  // Two closing tags belong to the page: its data and its script. A third would mean that the
  // message had ended the data early.
  expect(html.match(/<\/script>/g)).toHaveLength(2)

  const pictures = [...html.matchAll(/<img src="\/([^"]+)"/g)].map(([, path]) => path)
  const answers = await Promise.all(pictures.map((path) => fetch(`${host.address}${path}`)))
  // Comparing sets asks for both types to occur and for no other.
  expect(new Set(answers.map(({ headers }) => headers.get('Content-Type')))).toEqual(
    new Set(['image/png', 'image/svg+xml']),
  )
})
