/*
 * Plays whole conversations with the agent against a started test host. A test sends a brief with
 * `begin`, waits with `window.until` for a snapshot that meets a condition, and then checks that
 * snapshot, the pushes on the way to it or the texts in the decoded scene. `control` gives the
 * host orders that no message could, such as a scenario for the next turns, which has to be set
 * before the message that it is meant for. Two tests need no host: they call `goOn` and `end` on
 * designs made by hand.
 */
import { readFileSync } from 'node:fs'
import { writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { Snapshot } from 'renderer/bridge'
import { expect, test, vi } from 'vitest'
import type { RunningHost } from '..'
import { pictureOf } from '../design/scene/fills'
import { contentsOf, openScene, pagesIn } from '../design/scene/OpenScene'
import { plain } from '../design/scene/texts'
import { pictureSize } from '../server/files/pictureSize'
import type { StoredDesign } from '../store/records'
import { begin, connectAgent, modelKey, windowWithAgent } from '../testing/agentWindow'
import { TestWindow } from '../testing/TestWindow'
import { openTestWindow, startTestHost, testFolder } from '../testing/testHost'
import type { Turn } from './Turn'
import { end, goOn } from './turns'

/** What changes from push to push, without repetitions. */
const course = (pushes: readonly Snapshot[], read: (snapshot: Snapshot) => unknown) =>
  pushes.map((push) => JSON.stringify(read(push))).filter((value, index, all) => value !== all[index - 1])

// Checks the order of events and not just the result: the pushes are boiled down to the values
// that changed, so a phase that is skipped, repeated or out of place fails the comparison.
test('a brief becomes a design: pictures one by one, pages, check, scene, hand-over', async () => {
  const window = await windowWithAgent()
  const { id } = await begin(window, 'Carousel about our “Clay Days” on Friday, 3 pages, in blue')
  // A scene and `!busy` are reached before the agent's last words may be through, so this waits
  // for an editable design and not expressly for the end of the turn.
  const { active } = await window.until(({ active, busy }) => active?.id === id && active.scene && !busy)

  // Pushes from before the design was open would add values of their own to the courses below.
  const pushes = window.pushes.filter((push) => push.active?.id === id)
  const staged = pushes.filter(({ pageStage }) => pageStage?.[id])
  const ready = ({ generation }: Snapshot) => generation?.items.filter(({ url }) => url).length
  // The strings are JSON, so 'null' stands for a push without a generation. The number counts the
  // items that have a url: it climbs from 0 to 3 one at a time, and the later phases begin with
  // the three there.
  expect(
    course(pushes, ({ generation, ...push }) => generation && [generation.phase, ready({ generation, ...push })]),
  ).toEqual([
    'null',
    '["generating",0]',
    '["generating",1]',
    '["generating",2]',
    '["generating",3]',
    '["inspecting",3]',
    '["used",3]',
    'null',
  ])
  // The first page is staged alone; once it is rendered, the list grows to three, and the other
  // two go from false to true in order.
  expect(course(staged, ({ pageStage }) => pageStage?.[id]?.pages.map(({ render }) => !!render))).toEqual([
    '[true]',
    '[true,false,false]',
    '[true,true,false]',
    '[true,true,true]',
  ])
  // The empty phase belongs to the pushes before the turn has begun to work.
  expect(course(pushes, ({ active }) => active?.workflowPhase)).toEqual(['""', '"working"', '"ready"'])
  // The stage closes with the scene, so the check is over by then; the person may edit before the agent has finished.
  const checks = pushes.filter(({ agentActivity }) => agentActivity?.[id]?.[0]?.kind === 'check')
  expect(checks[0]!.active?.scene).toBeNull()
  // The design is handed over while its job still counts as running: one push has to show both.
  expect(pushes.some(({ handedOver, runningJobs }) => handedOver?.includes(id) && runningJobs?.length === 1)).toBe(true)

  // The finished design is revision 1, and the thumbnail carries the same number, so it shows the
  // scene as it is now.
  expect(active).toMatchObject({
    title: 'Clay Days',
    revision: 1,
    config: { setup: 'filmstrip' },
    thumbnailRevision: 1,
  })
  const { timeline, progress } = active!.messages!.at(-1)!
  expect(progress).toMatchObject({ label: 'Finished', finishedAt: expect.any(Number), effort: 'medium' })
  expect(timeline!.map(({ type }) => type)).toContain('scorecard')
  // The suggestions for going on have to be the last entry, after the scorecard and whatever else
  // was told.
  expect(timeline!.at(-1)!.type).toBe('nextSteps')
  // One entry means that the three pages and the hand-over raise no events of their own.
  expect(window.events).toEqual(['jobFinished'])
})

// Follows the manual mode through its stops: questionnaire, review of the pictures, review of the
// first page. At these the agent waits, and the next `invoke` is what sets it going again.
test('in manual mode the person answers, sees the pictures, has one changed and approves twice', async () => {
  const window = await windowWithAgent()
  const { id, tabId } = await begin(window, 'Presentation for our garden club, 3 slides', 'manual')
  const asking = await window.until(({ active }) => active?.questionnaire)
  // Waiting for the person doesn't count as being busy, or the window would seem to work while
  // nothing happens.
  expect(asking.busy).toBe(false)
  const { id: questionnaireId, questions } = asking.active!.questionnaire!
  // The answers are keyed by question id. The first question alone gets one, which is enough to go
  // on.
  await window.invoke('answerQuestionnaire', { id, questionnaireId, answers: { [questions[0]!.id]: 'Plants' } })

  const first = await window.until(({ active }) => active?.review)
  const before = first.active!.review!.items![1]!
  // Nothing is built yet, so the message refers to revision 0. It is sent during the review and
  // changes a picture without approving the others.
  await window.invoke('send', { id, tabId, revision: 0, text: 'Another second picture', modelKey })
  const changed = await window.until(({ active, busy }) => !busy && active?.review?.items?.[1]?.replacement)
  // The item keeps its former `uri` and carries the new picture beside it as `replacement`, so the
  // two can be compared.
  expect(changed.active!.review!.items![1]).toMatchObject({ uri: before.uri })
  expect(changed.active!.review!.items![1]!.replacement!.uri).not.toBe(before.uri)

  await window.invoke('approveCheckpoint', { id, tabId })
  const page = await window.until(({ active }) => active?.review?.kind === 'first_page')
  // Approving the pictures leads to a scene with one page, which already counts as revision 1,
  // while `multiPage` tells that more are to come.
  expect(page.active).toMatchObject({
    revision: 1,
    multiPage: true,
    approvals: { images: true },
    workflowPhase: 'working',
  })
  expect(page.pageStage![id]!.pages).toHaveLength(1)

  // The note makes this approval a request as well: the headline is to change and the remaining
  // pages are to follow.
  await window.invoke('approveCheckpoint', { id, tabId, note: 'A smaller headline' })
  const done = await window.until(({ active, busy }) => !busy && active?.workflowPhase === 'ready')
  // From 1 to 3: the scene is changed twice between the first page and the finished design.
  expect(done.active).toMatchObject({ revision: 3, approvals: { images: true, first_page: true } })
  expect(done.pageStage![id]!.pages).toHaveLength(3)
  // An approval without a word continues the same turn; one with a note begins another.
  expect(done.active!.messages!.filter(({ relay }) => relay)).toHaveLength(1)
  // Internal messages are part of the stored talk. The answers to a questionnaire become one, as
  // the test of the brief of few words shows when it reads the choices from it.
  expect(done.active!.messages!.filter(({ internal }) => internal)).toHaveLength(2)
})

// Three ways to answer the same question: choose the sentence, refuse it, or skip. Skipping an
// answer keeps the sentence, so that no words of the person are lost silently.
test.each([
  [['The gander is called Otto'], true],
  [['None of it'], false],
  [[], true],
])(
  'what may be meant in two ways is asked about before anything is built, and the answer %j is kept to',
  async (chosen, isThere) => {
    const window = await windowWithAgent()
    const { id } = await begin(window, 'Sign for our gate. Beware of the geese. The gander is called Otto.')
    const { active } = await window.until(({ active }) => active?.questionnaire)
    const { id: questionnaireId, questions } = active!.questionnaire!
    // The question has to come before anything is built, so there is no scene at this point.
    expect(active!.scene).toBeNull()
    // Of the three sentences in the brief just the last is in doubt; "Beware of the geese" isn't
    // offered.
    expect(questions.map(({ title, options }) => [title, options])).toEqual([
      ['What of this should be on it?', ['The gander is called Otto', 'None of it']],
    ])
    // The empty row of the table stands for skipping: it sends no answers at all, not an empty
    // list under `words`.
    const skipped = chosen.length === 0
    await window.invoke('answerQuestionnaire', {
      id,
      questionnaireId,
      answers: skipped ? {} : { words: chosen },
      skipped,
    })
    const done = await window.until((snapshot) => !snapshot.busy && isOver(snapshot))
    const open = openScene(done.active!.scene!)
    // Collects the plain text of the text blocks on the pages. The check below looks for a block
    // that equals the sentence, so a longer text that merely contains it wouldn't do.
    const texts = pagesIn(open).flatMap((page) =>
      contentsOf(open, page).flatMap(({ type, values }) => (type.name === 'text' ? [plain(values['text/text'])] : [])),
    )
    expect(texts.includes('The gander is called Otto')).toBe(isThere)
  },
)

// Words do here what `approveCheckpoint` does elsewhere: a message that agrees moves the review
// on, and after a stop a message that says to go on brings the missing pages.
test('“looks good” approves, and the pages that a stop left out come once the person says to go on', async () => {
  const window = await windowWithAgent()
  const { id, tabId } = await begin(window, 'Presentation for our garden club, 3 slides', 'manual')
  const { active } = await window.until(({ active }) => active?.questionnaire)
  const { id: questionnaireId } = active!.questionnaire!
  await window.invoke('answerQuestionnaire', { id, questionnaireId, answers: {}, skipped: true })
  await window.until(({ active }) => active?.review?.kind === 'images')
  // The revision is read at the moment of sending, because it changes between the two messages.
  const say = (text: string) =>
    window.invoke('send', { id, tabId, revision: window.snapshot.active!.revision, text, modelKey })
  await say('Looks good, continue')
  await window.until(({ active }) => active?.review?.kind === 'first_page')
  // Stops at the review of the first page, when the other two haven't been built.
  await window.invoke('stop', { id })
  // German for "go on": the word is understood although the brief was in English.
  await say('weiter')
  const done = await window.until((snapshot) => !snapshot.busy && isOver(snapshot))
  // One page from before the stop and two from after it.
  expect(pagesIn(openScene(done.active!.scene!))).toHaveLength(3)
})

// Works on a bare design, cast to its type, so the arithmetic of `goOn` can be checked with round
// numbers and without a host.
test('the clock of a turn stands while the person decides', () => {
  const message = {
    progress: { label: 'Waiting for your review', startedAt: 1000, finishedAt: 5000 },
    timeline: [{ type: 'activity', label: 'Generating images', at: 2000 }],
  }
  // The message ended at 5000 and now is 90000, so 85000 have passed while the person decided.
  // Only the first reading of the clock is replaced; later ones give the real time.
  vi.spyOn(Date, 'now').mockReturnValueOnce(90_000)
  const { messages } = goOn({ messages: [message] } as unknown as StoredDesign, { script: [] } as unknown as Turn)
  // Everything moves by the same 85000: the start from 1000 to 86000, the activity from 2000 to
  // 87000. The turn still shows 4 seconds of work, not 89.
  expect(messages[0]).toMatchObject({ progress: { startedAt: 86_000, finishedAt: 90_000 }, timeline: [{ at: 87_000 }] })
  expect(messages.at(-1)!.progress!.startedAt).toBe(86_000)
})

// Two ways to end without a scene: a turn that fails, with an error for the person, and a question
// that is answered, without one.
test.each([
  ['fail', { label: 'Failed' }, 'The connection was lost.'],
  ['What can you do?', { label: 'Finished' }, undefined],
])('“%s” ends without a design', async (text, progress, error) => {
  const window = await windowWithAgent()
  const { id } = await begin(window, text)
  // A scene won't come in either case, so the wait is for the end of the last message.
  const { active } = await window.until(
    (snapshot) => snapshot.active?.id === id && snapshot.active.messages?.at(-1)?.progress?.finishedAt,
  )
  expect(active).toMatchObject({ scene: null, workflowPhase: '' })
  expect(active!.messages!.at(-1)!.progress).toMatchObject(progress)
  // Turns null into undefined, as `toBe` tells the two apart and either means that there is no
  // error.
  expect(active!.error ?? undefined).toBe(error)
})

/** A window whose next turns play a scenario that no words ask for. */
async function windowPlaying(scenario: string) {
  // The order matters: the agent is connected first, and the scenario is set before the caller
  // sends its brief, so that the very first turn plays it.
  const host = await startTestHost()
  const window = await connectAgent(await TestWindow.open(host))
  await control(host, { do: 'scenario', names: [scenario] })
  return window
}

/**
 * The token is part of the path, so an order needs both values that `startTestHost` returns.
 */
const control = ({ address, token }: RunningHost, order: object) =>
  fetch(`${address}${token}/control`, { method: 'POST', body: JSON.stringify(order) })

/**
 * Gives the end time of the last message, which serves as true, or undefined while it is still
 * running or there is no message.
 */
const isOver = ({ active }: Snapshot) => active?.messages?.at(-1)?.progress?.finishedAt

// One failure is made good by the second attempt and the other isn't, so the design has to come
// with a picture missing.
test('pictures that fail are tried again, and one that fails for good is named', async () => {
  const window = await windowPlaying('picturesFail')
  await begin(window, 'Poster for the harbour run')
  await window.until(({ active, busy }) => !busy && active?.scene)
  const phases = window.pushes.map(({ generation }) => generation?.phase)
  // Pushes without a generation and repeated phases are left out. The second 'generating' is the
  // new attempt after 'failed'.
  expect(phases.filter((phase, index) => phase && phase !== phases[index - 1])).toEqual([
    'generating',
    'failed',
    'generating',
    'inspecting',
    'used',
  ])
  // The generation is taken from the pushes, as the snapshot at the end may have dropped it, as it
  // does in the first test.
  const last = window.pushes.findLast(({ generation }) => generation)!.generation!
  // The third picture is the one that stays failed; the first two have no failure left.
  expect(last.items.map(({ failed }) => !!failed)).toEqual([false, false, true])
})

// The notice in the progress and the error of the design have to be the same text, so that the
// person isn't told of the timeout in two versions.
test('a turn that takes too long tells it once, in its own notice', async () => {
  const window = await windowPlaying('timeout')
  await begin(window, 'Poster for the harbour run')
  const { active } = await window.until(isOver)
  const { label, notice } = active!.messages!.at(-1)!.progress!
  expect([label, notice]).toEqual(['Timed out', active!.error])
})

// Both ways lead to a design; giving up the sign-in costs the pictures and not the poster.
test.each([
  ['login', true],
  ['cancel', false],
] as const)('the agent waits for a sign-in; after "%s" it goes on', async (action, hasPictures) => {
  const window = await windowPlaying('signIn')
  const { id } = await begin(window, 'Poster for the harbour run')
  const waiting = await window.until(({ signingIn }) => signingIn?.includes(id))
  // As with other waits for the person, the turn isn't busy, while the account shows the sign-in
  // as pending.
  expect([waiting.busy, waiting.account.pending]).toEqual([false, true])
  await window.invoke('account', { action })
  const { active } = await window.until(({ active, busy }) => !busy && active?.scene)
  // The first four characters of a scene are a head before the base64 and have to be cut off for
  // `atob` to read the rest.
  expect(atob(active!.scene!.slice(4)).includes('imageFileURI')).toBe(hasPictures)
  // After 'cancel' the making of pictures isn't even begun, so not a single push has a generation.
  expect(window.pushes.some(({ generation }) => generation)).toBe(hasPictures)
})

// The brief names neither subject nor words, so three questions come first, and this follows their
// answers into the scene, the name and the talk.
test('questions are asked before a brief of few words, and what the person chose shapes the design', async () => {
  const window = await windowWithAgent()
  const { id } = await begin(window, 'A poster')
  const { active } = await window.until(({ active }) => active?.questionnaire)
  const { id: questionnaireId, questions } = active!.questionnaire!
  // The three kinds of question: one choice, several choices, and a choice among images.
  expect(questions.map(({ multiSelect, images }) => [!!multiSelect, !!images])).toEqual([
    [false, false],
    [true, false],
    [false, true],
  ])
  // The keys are the ids of the questions. 'Vessels' is the label of the second image, as the
  // check of `choices` below shows.
  const answers = { subject: 'our pottery sale', mentions: ['A price', 'doors 7 pm'], picture: 'Vessels' }
  await window.invoke('answerQuestionnaire', { id, questionnaireId, answers, skipped: false })
  const done = await window.until(({ active, busy }) => !busy && active?.scene)
  const said = done.active!.messages!.find(({ internal }) => internal)!
  // The message keeps the chosen image with label and url, so the talk can show what was picked
  // and not just its name.
  expect(said.choices).toEqual([{ label: 'Vessels', url: questions[2]!.images![1]!.url }])
  // The `s` flag lets the dots run across line breaks; the pattern also fixes the order of title,
  // price and doors.
  expect(atob(done.active!.scene!.slice(4))).toMatch(/Pottery sale.*Price.*Doors/s)
  // Of "our pottery sale" the "our" is dropped and the first letter is made a capital for the
  // name.
  expect(done.active!.documentName).toBe('Pottery sale')
  // A second wait is needed, since the scene can be there before the closing words are.
  const told = JSON.stringify((await window.until(isOver)).active!.messages!.at(-1)!.timeline)
  expect(told).toMatch(/build \*\*Pottery sale\*\*.*\*\*Pottery sale\*\* is ready/)
})

// Replaces a picture by message and then recolours the design, to show that the person's own file
// is put in and afterwards left alone.
test('a picture that comes with a later message takes the place of the one in the design', async () => {
  const filesFolder = await testFolder()
  const window = await windowWithAgent({ filesFolder })
  const { id, tabId } = await begin(window, 'A poster for the harbour run')
  // Without a match the result is null, so `until` goes on waiting until the scene has a picture.
  const pictures = ({ active }: Snapshot) => atob(active?.scene?.slice(4) ?? '').match(/workspace:[^"]*\.(?:png|svg)/g)
  const { active } = await window.until((snapshot) => !snapshot.busy && pictures(snapshot))
  const [before] = pictures(window.snapshot)!

  const file = join(filesFolder, 'pier.svg')
  await writeFile(
    file,
    '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="6"><rect width="9" height="6"/></svg>',
  )
  // Adding a file and sending it are two steps: the rows give the ids, and the message names those
  // that belong to it.
  const rows = await window.invoke('attachments', { id, operation: 'add', paths: [file] })
  const attachments = rows.map(({ id }) => ({ id, intent: 'reference' as const }))
  const text = 'Use this one instead'
  await window.invoke('send', { id, tabId, revision: active!.revision, text, modelKey, attachments })
  await window.until((snapshot) => !snapshot.busy && pictures(snapshot)?.[0].endsWith('.svg'))
  // The former picture has to be gone from the whole scene, not merely moved behind the new one.
  expect(pictures(window.snapshot)).not.toContain(before)

  // It is the person's own, so it stays in whatever colours.
  const { revision } = window.snapshot.active!
  await window.invoke('send', { id, tabId, revision, text: 'Warm brown colours', modelKey })
  // `!busy` alone could be met by the state before the change, so the wait also asks for a higher
  // revision.
  await window.until((snapshot) => !snapshot.busy && snapshot.active!.revision > revision)
  expect(pictures(window.snapshot)![0]).toMatch(/svg$/)
})

// More words leave the picture a flatter place. The drawing has to be made anew for it; the old
// one would be cropped or distorted there.
test('a drawing is whole again once words have taken some of its room', async () => {
  // The folder is chosen here so that the test can open the picture files which the host stores in
  // it.
  const dataFolder = await testFolder()
  const window = await windowWithAgent({ dataFolder })
  const { id, tabId } = await begin(window, 'Post for our cat café: Open daily, 10 am to 6 pm')
  const { active } = await window.until(({ active, busy }) => active?.scene && !busy)
  const { revision } = active!
  await window.invoke('send', { id, tabId, revision, text: 'add: Dogs stay outside', modelKey })
  const changed = await window.until(({ active, busy }) => !busy && active!.revision > revision)

  // Takes the sides of the picture's place from the scene and those of the drawing from its file,
  // once before and once after the change, and compares them as width by height.
  const shapes = [active!, changed.active!].map(({ scene }) => {
    const open = openScene(scene!)
    const picture = contentsOf(open, pagesIn(open)[0]!).find(({ values }) => values.name === 'Picture')!
    const file = join(dataFolder, 'designs', id, 'assets', pictureOf(open, picture)!)
    const drawn = pictureSize(readFileSync(file))!
    return { place: picture.values.width / picture.values.height, drawn: drawn.width / drawn.height }
  })
  const [before, after] = shapes
  // The place has to become at least 5 percent wider in proportion; without a real change the next
  // check would prove nothing.
  expect(after!.place).toBeGreaterThan(before!.place * 1.05)
  // One digit means a difference below 0.05: for a place of 1.25 a drawing of 1.29 passes and one
  // of 1.31 doesn't.
  for (const { place, drawn } of shapes) expect(drawn).toBeCloseTo(place, 1)
})

// The review lists three drawn pictures, and the word "second" in the message decides which of
// them the sent file replaces.
test('a picture that is sent at the review of the drawn ones takes the place that the message names', async () => {
  const filesFolder = await testFolder()
  const window = await windowWithAgent({ filesFolder })
  const { id, tabId } = await begin(window, 'Presentation for our garden club, 3 slides', 'manual')
  const { active } = await window.until(({ active }) => active?.questionnaire)
  const { id: questionnaireId } = active!.questionnaire!
  // The questionnaire is skipped, as its answers have no part in what is tested.
  await window.invoke('answerQuestionnaire', { id, questionnaireId, answers: {}, skipped: true })
  await window.until(({ active }) => active?.review)
  const file = join(filesFolder, 'pier.svg')
  await writeFile(file, '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="6"/>')
  const [row] = await window.invoke('attachments', { id, operation: 'add', paths: [file] })
  const attachments = [{ id: row!.id, intent: 'reference' as const }]
  const text = 'Use this as the second picture'
  // Revision 0, as the pictures are reviewed before there is a scene.
  await window.invoke('send', { id, tabId, revision: 0, text, modelKey, attachments })
  const changed = await window.until(({ active, busy }) => !busy && active?.review?.items?.[1]?.replacement)
  // An item without a replacement gives undefined and counts as false, so the list also proves
  // that the first and the third were left alone.
  expect(changed.active!.review!.items!.map(({ replacement }) => replacement?.uri.endsWith('.svg') ?? false)).toEqual([
    false,
    true,
    false,
  ])
})

// The same wish as at the review, but made once the design is finished, when the pictures have to
// be found in the scene.
test('a picture that comes with a later message can take the place of any that is shown', async () => {
  const filesFolder = await testFolder()
  const window = await windowWithAgent({ filesFolder })
  const { id, tabId } = await begin(window, 'Carousel about our “Clay Days” on Friday, 3 pages')
  // Takes just the file names that stand before a closing quote; the empty list in place of null
  // lets `length` be read at once.
  const pictures = ({ active }: Snapshot) => atob(active?.scene?.slice(4) ?? '').match(/\w+\.(?:png|svg)(?=")/g) ?? []
  await window.until((snapshot) => !snapshot.busy && pictures(snapshot).length > 1)
  const [first] = pictures(window.snapshot)
  const file = join(filesFolder, 'pier.svg')
  await writeFile(file, '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="6"/>')
  const [row] = await window.invoke('attachments', { id, operation: 'add', paths: [file] })
  const attachments = [{ id: row!.id, intent: 'reference' as const }]
  await window.invoke('send', { id, tabId, revision: 1, text: 'Use this as the second picture', modelKey, attachments })
  // The design goes from 1 to exactly 2: putting in the picture is a single change.
  const changed = await window.until((snapshot) => !snapshot.busy && snapshot.active!.revision === 2)
  // The first picture is still the same and the second is the file that was sent.
  expect(pictures(changed).slice(0, 2)).toEqual([first, expect.stringMatching(/svg$/)])
})

// Two files with the same intent are treated by what they are: the text of the notes becomes the
// words, and the drawing becomes a block of its own named 'Logo'.
test('notes that come with a brief are what the design says, and a logo stands on it as such', async () => {
  const filesFolder = await testFolder()
  const window = await windowWithAgent({ filesFolder })
  const [notes, logo] = [join(filesFolder, 'notes.md'), join(filesFolder, 'logo.svg')]
  await writeFile(notes, '# Clay days\n\n14 June, 10 am to 4 pm\n')
  await writeFile(logo, '<svg xmlns="http://www.w3.org/2000/svg" width="9" height="6"><path d="M0 0h9v6z"/></svg>')
  // The design is created empty, because files are added to a design and need its id before there
  // is a brief.
  const { id, workingTabId: tabId } = await window.invoke('create', { title: 'Clay' })
  for (const path of [notes, logo]) await window.invoke('attachments', { id, operation: 'add', paths: [path] })
  // Called without an operation, this returns the rows that the design has, here the notes and the
  // logo.
  const attachments = (await window.invoke('attachments', { id })).map((row) => ({
    id: row.id,
    intent: 'reference' as const,
  }))
  await window.invoke('send', {
    id,
    tabId: tabId!,
    revision: 0,
    text: 'A poster from these notes',
    modelKey,
    attachments,
  })
  const { active } = await window.until((snapshot) => !snapshot.busy && snapshot.active?.scene)
  const open = openScene(active!.scene!)
  const contents = contentsOf(open, pagesIn(open)[0]!)
  // Line breaks inside a text are turned into spaces, so the pattern below doesn't depend on how
  // the words were wrapped.
  const said = contents.map(({ values }) => values['text/text'].replace(/\s+/g, ' ')).join(' | ')
  // The heading, the day and the hours have to appear in this order, as they do in the notes.
  expect(said).toMatch(/Clay days.*14 June.*10 am to 4 pm/)
  expect(contents.map(({ values }) => values.name)).toContain('Logo')
})

// The person's order is made by saving a scene in which two clips have changed places; then the
// host is told to bring a new revision, which must not restore the former order.
test('a newer version of the agent leaves the pictures of a film in the order that the person gave them', async () => {
  const host = await startTestHost()
  const window = await connectAgent(await TestWindow.open(host))
  const { id, tabId } = await begin(window, 'A short video for our harbour run')
  const text = ({ active }: Snapshot) => atob(active?.scene?.slice(4) ?? '')
  const pictures = (snapshot: Snapshot) => text(snapshot).match(/[^"/]*\.mp4/g) ?? []
  await window.until((snapshot) => !snapshot.busy && pictures(snapshot).length > 1)
  const [first, second, third] = pictures(window.snapshot)
  const { revision, config, scene } = window.snapshot.active!
  // Both names are exchanged in one pass. Two replacements in a row would first make them equal
  // and then turn both into the same name.
  const swapped = text(window.snapshot).replace(/[^"/]*\.mp4/g, (name) =>
    name === first ? second! : name === second ? first! : name,
  )
  const envelope = { format: 'brisel-playground', version: 1, config: config! } as const
  // The head of four characters is put back in front of the newly encoded text, so the scene has
  // the form that it was read in.
  await window.invoke('save', { id, tabId, revision, ...envelope, scene: scene!.slice(0, 4) + btoa(swapped) })
  await control(host, { do: 'revision', id, tabId })
  // Two more than before: one for the save by hand and one for the revision that `control` orders.
  await window.until(({ active }) => active!.revision === revision + 2)
  expect(pictures(window.snapshot)).toEqual([second, first, third])
})

// A photo sent with a wish about its look is kept and gets effects, and it carries them along when
// it is used for a poster.
test('a photo that is only to look different is edited itself, now and later', async () => {
  const filesFolder = await testFolder()
  const window = await windowWithAgent({ filesFolder })
  const file = join(filesFolder, 'pier.png')
  const pixel = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=='
  await writeFile(file, Buffer.from(pixel, 'base64'))
  const { id, workingTabId: tabId } = await window.invoke('create', { title: 'Pier' })
  const [row] = await window.invoke('attachments', { id, operation: 'add', paths: [file] })
  // Sends a message and returns the decoded scene with its revision. The photo goes along unless
  // another list is given.
  const ask = async (text: string, revision: number, attachments = [{ id: row!.id, intent: 'reference' as const }]) => {
    await window.invoke('send', { id, tabId: tabId!, revision, text, modelKey, attachments })
    const { active } = await window.until((snapshot) => !snapshot.busy && snapshot.active!.revision > revision)
    return { revision: active!.revision, scene: atob(active!.scene!.slice(4)) }
  }
  const { scene, revision } = await ask('Make it warmer', 0)
  expect(scene).toMatch(/effect\/adjustments\/temperature/)
  // The empty list sends no photo this time, so the wish has to be applied to the one that is
  // already in the design.
  expect((await ask('and black and white', revision, [])).scene).toMatch(/effect\/adjustments\/saturation/)
  // The second `ask` has raised the revision by one, which isn't kept in a variable and is
  // therefore added here. No file is sent with this message either.
  await window.invoke('send', { id, tabId: tabId!, revision: revision + 1, text: 'Make a poster with it', modelKey })
  // The poster comes in a tab of its own, so the wait is for another tab to be selected and to
  // have a scene.
  const { active } = await window.until(
    (snapshot) => !snapshot.busy && snapshot.active!.selectedTabId !== tabId && snapshot.active!.scene,
  )
  // The poster has the effect that was asked for on the first tab, so it uses the photo as edited.
  expect(atob(active!.scene!.slice(4))).toMatch(/effect\/adjustments\/saturation/)
})

// The agent can't show the preview itself: it leaves a request under the id of the design, here
// for the first page, with the view taken from the kind of design.
test('a preview is asked of the editor, in the place that the page is made for', async () => {
  const window = await windowWithAgent()
  const { id, tabId } = await begin(window, 'A story for the market')
  await window.until(({ active, busy }) => !busy && active?.scene)
  await window.invoke('send', { id, tabId, revision: 1, text: 'Show me a preview.', modelKey })
  const { previewRequests } = await window.until((push) => push.previewRequests?.[id])
  expect(previewRequests![id]).toMatchObject({ tabId, view: 'story', page: 0 })
})

// The items of the generation tell what was made: clips and sounds have a `media`, and other items
// are left out of the comparison.
test('a video has a clip for each of its pictures and the sounds that its brief names, as long as it is', async () => {
  const window = await windowWithAgent()
  await begin(window, 'A video for the ceramics studio with music')
  await window.until(({ active, busy }) => !busy && active?.scene)
  // Read from the last push that had a generation, for the finished snapshot may have none.
  const { items } = window.pushes.findLast(({ generation }) => generation)!.generation!
  // Three clips of 4 seconds each, then music of 10 seconds, not the 12 that the clips add up to.
  // The order counts: the music comes after the clips.
  expect(
    items.flatMap(({ media, seconds, startedAt, url }) => (media ? [[media, seconds, !!startedAt, url]] : [])),
  ).toEqual([
    ...Array(3).fill(['video', 4, true, expect.stringMatching(/^\/.+mp4$/)]),
    ['music', 10, true, expect.stringMatching(/^\/.+wav$/)],
  ])
})

// Two stops: one after the first picture, which is kept, and one right after the brief, when there
// is nothing to keep.
test('stopping keeps the pictures made so far, and a design being worked on can’t be deleted', async () => {
  // Slow enough that the turn still runs when the requests come, on a busy machine too.
  const window = await windowWithAgent({ speed: 0.2 })
  const { id } = await begin(window, 'Poster for the harbour run')
  await window.until(({ generation }) => generation?.items[0]?.url)
  // Deleting is refused while the turn runs, so this has to come before the stop.
  await expect(window.invoke('deleteDesign', { id })).rejects.toThrow('The agent is still working on this design.')
  await window.invoke('stop', { id })
  // There is no waiting here: once `stop` has been answered, the snapshot has to show it.
  const { active, busy, generation } = window.snapshot
  expect(busy).toBe(false)
  expect(active!.messages!.at(-1)!.progress!.label).toBe('Stopped')
  // Items without a picture are gone from the list; the first one was waited for above, so the
  // list isn't empty.
  expect(generation!.items.every(({ url }) => url)).toBe(true)
  // A turn that is stopped doesn't raise 'jobFinished', as one that comes to its end does.
  expect(window.events).toEqual([])

  await begin(window, 'Poster for the jazz night')
  await window.invoke('stop', { id: window.snapshot.active!.id })
  const { notice } = window.snapshot.active!.messages!.at(-1)!.progress!
  expect(notice).toBe('Stopped before anything was changed.')
})

// The second message names no colours, so the result shows whether the broken-off request was
// remembered.
test('a change that was broken off is made once the person says to go on', async () => {
  const host = await startTestHost()
  const window = await connectAgent(await TestWindow.open(host))
  const { id, tabId } = await begin(window, 'Poster for the harbour run, red')
  await window.until(({ active, busy }) => !busy && active?.scene)
  // Returns the last message once its turn is over, for both its notice and its timeline are of
  // interest here.
  const ask = async (text: string) => {
    await window.invoke('send', { id, tabId, revision: window.snapshot.active!.revision, text, modelKey })
    const { active } = await window.until((snapshot) => !snapshot.busy && isOver(snapshot))
    return active!.messages!.at(-1)!
  }
  // Set only after the poster is finished, so that the timeout hits the change and not the first
  // design.
  await control(host, { do: 'scenario', names: ['timeout'] })
  expect((await ask('Change the colours to navy and gold')).progress!.notice).toMatch('Send a message to try again.')
  const { timeline } = await ask('Ok, try again please')
  // "Navy" from the message that timed out is told as dark blue, so that request was carried out
  // and not just the words "try again".
  expect(timeline).toContainEqual(
    expect.objectContaining({ type: 'text', text: expect.stringMatching(/Now dark blue: the background/) }),
  )
})

// One message holds two wishes, another format and a smaller headline; both have to be met in the
// new tab.
test('a design goes on in a tab of its own, with the same words and whatever else is wished for, and shows the way', async () => {
  const window = await windowWithAgent()
  const { id, tabId } = await begin(window, 'Poster for the “Harbour Run”')
  await window.until(({ active, busy }) => !busy && active?.scene)
  const text = 'Make it as a story too. Make the headline smaller.'
  await window.invoke('send', { id, tabId, revision: 1, text, modelKey })
  const { active } = await window.until(({ active, busy }) => !busy && active?.tabs?.length === 2 && active.scene)
  // The new tab has the setup of a story, while the name taken from the words of the poster stays
  // the same.
  expect(active).toMatchObject({ config: { setup: 'horizontal-stack' }, documentName: 'Harbour Run' })
  // The new tab remembers where it came from, so that the person can find the way back to the
  // poster.
  expect(active!.tabs![1]).toMatchObject({ openedBy: 'agent', handover: true, from: { tabId, name: 'Harbour Run' } })
  // The window shows the tab that the agent works on, not the one that the message was sent from.
  expect(active!.selectedTabId).toBe(active!.workingTabId)
  expect(active!.messages!.at(-1)!.timeline).toContainEqual(
    expect.objectContaining({ type: 'tab', tabId: active!.workingTabId, from: { name: 'Harbour Run' } }),
  )
  expect(active!.messages!.at(-1)!.timeline).toContainEqual({ type: 'text', text: 'Now smaller: “Harbour Run”.' })
})

// Choosing a style that the design already wears does nothing, unless the style itself has been
// edited in the meantime.
test('a style can be chosen again once it has changed, and then the design follows', async () => {
  const window = await openTestWindow({ profile: 'ready' })
  const { id: brandId } = window.snapshot.brands!.find(({ name }) => name === 'Tidewater')!
  const { id, tabId } = await begin(window, 'Poster for “Night swim” on Friday')
  // Makes the change, if one is given, and returns the revision once the design has settled.
  // Comparing two of these numbers tells whether the design was made anew.
  const revisionAfter = async (change?: () => Promise<unknown>) => {
    await change?.()
    return (await window.until(({ active, busy }) => !busy && active?.id === id && active.scene)).active!.revision!
  }
  const choose = () => window.invoke('setDesignBrand', { id, tabId, brandId })
  await revisionAfter()
  const styled = await revisionAfter(choose)
  // The same style a second time: an equal revision means that nothing was built.
  expect(await revisionAfter(choose)).toBe(styled)

  const { canvas } = await window.invoke('brandOpen', { id: brandId })
  // The swatch is found by its colour, but the edit names it by `ramp` and `step`.
  const main = canvas!.swatches.find(({ hex }) => hex === '#f6f1e7')!
  const edit = { op: 'colour', ramp: main.ramp, step: main.step, hex: '#b3123f' } as const
  await window.invoke('brandEdit', { id: brandId, edit })
  // The id is the same as before and just the colour has changed, yet the design has to follow.
  expect(await revisionAfter(choose)).toBeGreaterThan(styled)
})

// The second choice comes while the first is still being carried out, and must neither be lost nor
// be overtaken.
test('of two styles in a row the design has the last one, though the agent is still making it', async () => {
  const window = await openTestWindow({ profile: 'ready' })
  const { id, tabId } = await begin(window, 'Poster for “Night swim” on Friday')
  const settled = async () =>
    (await window.until(({ active, busy }) => !busy && active?.id === id && active.scene)).active!
  const [first, last] = ['Tidewater', 'Orchard Press'].map(
    (wanted) => window.snapshot.brands!.find(({ name }) => name === wanted)!.id,
  )
  const choose = (brandId: string | undefined) => window.invoke('setDesignBrand', { id, tabId, brandId: brandId! })
  // Both are sent without waiting for the first, which is what brings them so close together.
  await Promise.all([choose(first), choose(last)])
  const { designBrandId, revision } = await settled()
  expect(designBrandId).toBe(last)
  // It looks like that already.
  await choose(last)
  // Choosing the last style once more changes nothing, so its looks have really arrived and not
  // just its id.
  expect((await settled()).revision).toBe(revision)
})

// The chosen style is kept beside the scene, so an undo has to restore both or the window would
// name a style that the design no longer wears.
test('whoever has the change to another style taken back has the former one chosen again', async () => {
  const window = await openTestWindow({ profile: 'ready' })
  const { id, tabId } = await begin(window, 'Poster for “Night swim” on Friday')
  const settled = async () =>
    (await window.until(({ active, busy }) => !busy && active?.id === id && active.scene)).active!
  // Puts on a style by its name and returns the id that the design reports afterwards.
  const wear = async (wanted: string) => {
    const brandId = window.snapshot.brands!.find(({ name }) => name === wanted)!.id
    await window.invoke('setDesignBrand', { id, tabId, brandId })
    return (await settled()).designBrandId
  }
  // The poster has to be finished before a style is chosen, or there would be no former state to
  // return to.
  await settled()
  const { key } = window.snapshot.providers.models[0]!
  const first = await wear('Tidewater')
  // The two have to differ, or the check after the undo would pass without one.
  expect(await wear('Orchard Press')).not.toBe(first)
  const { revision } = await settled()
  await window.invoke('send', { id, tabId, revision, text: 'Undo that', modelKey: key })
  expect((await settled()).designBrandId).toBe(first)
})

// Follows the variations from the message to their kept pages, and then replaces the pages of one
// as the editor would.
test('variations are built beside the original, and each can be put in place', async () => {
  const { address, token } = await startTestHost()
  const window = await connectAgent(await TestWindow.open({ address, token }))
  const { id, tabId } = await begin(window, 'Poster for the “Harbour Run”')
  await window.until(({ active, busy }) => !busy && active?.scene)
  await window.invoke('send', { id, tabId, revision: 1, text: 'Show me variations', modelKey })
  // Index 3 is the last of the original and its three variations. `kept` comes with the final step
  // of a variation, so by then the others are finished too.
  const { variants } = await window.until(({ busy, variants }) => !busy && variants?.[id]?.[3]?.kept)
  const [original, ...others] = variants![id]!
  expect(original).toMatchObject({ original: true, status: 'ready' })
  // One page each and four different pictures: no variation looks like the original or like
  // another one.
  expect(new Set(variants![id]!.flatMap(({ thumbs }) => thumbs!)).size).toBe(4)

  // The kept address has a scheme of the app's own; it is exchanged for the address of the test
  // host, so that plain `fetch` can read the file.
  const readKept = async (kept: string) => (await fetch(kept.replace('brisel://', `${address}${token}/brisel/`))).json()
  // The pattern is a list with one entry, so a variation has to have exactly one page, in the size
  // and for the purpose of a poster.
  for (const { kept } of others)
    expect(await readKept(kept!)).toMatchObject([{ purpose: 'category:print', width: 2480 }])
  const pages = [{ scene: 'by hand', purpose: null, width: 10, height: 10 }]
  await window.invoke('keepVariantEdits', { id, variant: others[0]!.id, pages, thumbs: [] })
  // The address is read from the snapshot again, as keeping edits may give another one. Index 1 is
  // the first variation, which was edited.
  expect(await readKept(window.snapshot.variants![id]![1]!.kept!)).toEqual(pages)
})

// Checks `end` on a design made by hand, with two batches: the newer has nothing finished but its
// original, and the older has one variation finished and one still running.
test('nobody waits for variations that were stopped', () => {
  const variant = (batch: string, status: string, original?: true) => ({
    id: `${batch} ${status}`,
    batch,
    status,
    original,
  })
  const made = [variant('1', 'ready', true), variant('1', 'ready'), variant('1', 'running')]
  const variants = [variant('2', 'ready', true), variant('2', 'queued'), ...made]
  const turn = { tabId: 'tab', script: [] }
  const design = { tabs: [{ id: 'tab', variants }], turn, messages: [] } as unknown as StoredDesign
  // Of the older batch the original and the finished variation stay. The newer one goes
  // altogether, since an original with nothing beside it is of no use.
  expect(end(design, { label: 'Stopped' }).tabs[0]!.variants).toEqual(made.slice(0, 2))
})

// Edits are kept for three situations: on the poster, on the story made from it, and for the story
// while another tab is open. The poster's must survive the other two.
test('the variations of each tab are its own, and so is what the person made of them', async () => {
  const window = await windowWithAgent()
  const { id, tabId: poster } = await begin(window, 'Poster for the “Harbour Run”')
  // Selecting the tab returns its revision, which the message needs, because the tabs count their
  // revisions separately.
  const ask = async (tabId: string, text: string) => {
    const { revision } = await window.invoke('tabSelect', { id, tabId })
    await window.invoke('send', { id, tabId, revision, text, modelKey })
    return window.until(({ active, busy }) => !busy && active?.scene)
  }
  const pages = [{ scene: 'by hand', purpose: null, width: 10, height: 10 }]
  await window.until(({ active, busy }) => !busy && active?.scene)
  await ask(poster, 'Show me variations')
  // With null in place of an id the edits belong to no variation but to the first entry, which is
  // read right below.
  await window.invoke('keepVariantEdits', { id, variant: null, pages, thumbs: [] })
  const [byHand] = window.snapshot.variants![id]!

  const { active } = await ask(poster, 'Make it as a story too.')
  const story = active!.workingTabId!
  // The new tab starts without variations; those of the poster aren't shown for it.
  expect(window.snapshot.variants![id]).toBeUndefined()
  await ask(story, 'Show me variations')
  // Empty pages here, so that the two tabs would differ visibly if one took the edits of the
  // other.
  await window.invoke('keepVariantEdits', { id, variant: null, pages: [], thumbs: [] })
  await window.invoke('tabSelect', { id, tabId: poster })
  // Back on the poster, its first entry is what it was before the story existed.
  expect(window.snapshot.variants![id]![0]).toEqual(byHand)

  // A design that was being left when the tab changed is kept with its own tab.
  await window.invoke('tabDuplicate', { id, tabId: poster })
  // The tab is named expressly, as the story isn't the open one at this point; without `tabId` the
  // edits would count for the open tab.
  await window.invoke('keepVariantEdits', { id, tabId: story, variant: null, pages, thumbs: [] })
  expect(window.snapshot.variants![id]![0]).toEqual(byHand)
})
