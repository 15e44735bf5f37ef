/*
 * Runs a complete studio against a host that is a table of answers, and checks what the person
 * would see and which requests go out in which order. studioWith stubs the bridge, creates the
 * studio and gives it a first state. On top of that, editByHand puts a fake editor with an unsaved
 * edit on the active tab, and connected lets a test push states as the host does. Many tests hold
 * an answer back, reject it or change the state inside it, so that an event falls in the middle of
 * a request.
 */
import {
  type Design,
  type GivenSnapshot,
  hostMissingMessage,
  newerVersionMessage,
  type PayloadOf,
  readSnapshot,
  type Snapshot,
} from 'renderer/bridge'
import type { EditorSurfaceHandle } from 'renderer/editor'
import { describe, expect, onTestFinished, test, vi } from 'vitest'
import { connectToHost } from './connectToHost'
import { createStudio } from './createStudio'
import { pickModel } from './modelChoice'

/**
 * The fields are merged one level deep. A test that replaces the tabs must therefore also move
 * workingTabId and selectedTabId, or they go on naming tab 'a'.
 */
const design = (fields: Partial<Design> = {}): Design =>
  ({
    id: 'd',
    title: 'Poster',
    workingTabId: 'a',
    selectedTabId: 'a',
    revision: 1,
    scene: 'first',
    config: { setup: 'vertical-stack' },
    tabs: [{ id: 'a', kind: 'design' }],
    ...fields,
  }) as Design

/**
 * Without fields it has neither an active design nor documents, so a bare snapshot() after one
 * with a design means that this design was deleted. Its single model is why messages go out with
 * 'claude:sonnet'.
 */
const snapshot = (fields: Partial<Snapshot> = {}): Snapshot =>
  readSnapshot({
    account: { signedIn: true, checked: true },
    analyticsConsentChecked: true,
    preferences: { theme: 'light', onboarded: true, analyticsConsent: null },
    providers: { models: [{ key: 'claude:sonnet', provider: 'claude', label: 'Sonnet' }] },
    busy: false,
    ...fields,
  })

/**
 * With never as the payload, answers whose parameters have quite different types all fit into one
 * table.
 */
type Answer = (payload: never) => unknown

/** A window over a host that answers from a table and notes what it was asked, in order. */
function studioWith(answers: Record<string, Answer>, state: Partial<Snapshot> = {}) {
  const asked: [string, unknown][] = []
  const invoke = async (channel: string, payload?: unknown) => {
    // Noted before the answer is made, so requests that are refused or never answered are in the
    // list as well.
    asked.push([channel, payload])
    // A channel that is not in the table answers undefined. An answer that throws becomes a
    // rejection, because this function is async.
    return answers[channel]?.(payload as never)
  }
  vi.stubGlobal('window', { brisel: { invoke } })
  const studio = createStudio()
  // Goes straight to the workspace, so a test needs connectToHost only when it is about pushes.
  studio.workspace.takeSnapshot(snapshot(state))
  return { studio, asked, channels: () => asked.map(([channel]) => channel) }
}

/** Mounts an editor with unsaved edits for the active design. */
function editByHand(studio: ReturnType<typeof createStudio>, scene = 'mine') {
  // Needs an active design in the state, since there is no session without one.
  const session = studio.workspace.session!
  const handle = {
    caughtUp: async () => {},
    save: async () => ({ format: 'brisel-playground', version: 1, config: session.latest.config, scene }),
    thumbnail: async () => 'data:image/png,',
  } as unknown as EditorSurfaceHandle
  // The order is that of a real editor: mounted, ready, then changed. A session that is not ready
  // refuses to save, and the last call is what makes it dirty.
  studio.workspace.sessions.mounted(session, handle)
  studio.workspace.sessions.editorReady(session)
  studio.workspace.sessions.changed(session)
  return session
}

/** Connects a window to its host, whose pushes it gives. */
function connected(studio: ReturnType<typeof createStudio>): (pushed: GivenSnapshot) => void {
  // connectToHost keeps what subscribing gives in order to end it later, so the fake listener
  // gives back a function too.
  const listen = vi.fn((_: (pushed: GivenSnapshot) => void) => () => {})
  Object.assign(window.brisel!, { subscribe: listen, onSaveBeforeClose: vi.fn(), onOpenDesign: vi.fn() })
  // Never runs its callback, so the probe of the graphics hardware stays out of the test.
  vi.stubGlobal('requestIdleCallback', () => 0)
  // Connecting sends requests of its own, such as 'snapshot' and 'takeOpenedDesigns'. Tests that
  // use this helper can't compare the whole list of requests.
  connectToHost(studio)
  return listen.mock.calls[0]![0]
}

/**
 * Answers a save as a host that accepts it: the scene is kept and the revision goes up by one, so
 * edits made on revision 1 come back as 2. The answer is design 'd' with its single tab.
 */
const stores: Answer = ({ scene, revision }: { scene: string; revision: number }) =>
  design({ scene, revision: revision + 1 })

// The pushes below have no documents and no providers, yet connectToHost reads the length of
// documents. The missing lists must be filled in before a push gets there.
test('every view hears of a state without lists and maps, also after one that fails over it', () => {
  const { studio } = studioWith({ snapshot: () => snapshot() })
  const push = connected(studio)
  const told = vi.spyOn(console, 'error').mockImplementation(() => {})
  const statuses: unknown[] = []
  // Follows before the view that works, so its error would keep the state from the next follower
  // if it were not caught for each one.
  studio.snapshot.follow(() => {
    throw new Error('Broken view')
  })
  studio.snapshot.follow(() => statuses.push(studio.snapshot.current?.status))
  const { account, preferences } = snapshot()
  const plain = { account, analyticsConsentChecked: true, preferences, active: design() }
  push({ ...plain, busy: true, status: 'Thinking' })
  push({ ...plain, busy: false, status: '' })
  // Two pushes give two statuses and two reported errors: the broken view is told again the second
  // time and doesn't stop the other one.
  expect([statuses, told.mock.calls]).toEqual([['Thinking', ''], Array(2).fill([new Error('Broken view')])])
})

describe('opening', () => {
  test('shows only what the person asked for last, with the text that they left there', async () => {
    const answers = new Map<string, (answer: Design) => void>()
    // Keeps the resolver of each request under its design, so the test can answer them in another
    // order than they were asked.
    const { studio } = studioWith({
      open: ({ id }: { id: string }) => new Promise((resolve) => answers.set(id, resolve)),
    })
    studio.texts.write('A brief not sent yet')
    studio.texts.keep('late', 'Make it blue')
    const slow = studio.opening.openDesign({ id: 'slow' })
    const late = studio.opening.openDesign({ id: 'late' })
    answers.get('late')!(design({ id: 'late' }))
    await late
    // The first request is answered last. If its answer still counted, the composer would leave
    // the text that was kept for 'late'.
    answers.get('slow')!(design({ id: 'slow' }))
    await slow
    expect(studio.navigation.view.current).toBe('Editor')
    expect(studio.texts.composer.current).toBe('Make it blue')

    // The brief was written before any design was open. It belongs to the start page and must come
    // back with that page.
    studio.opening.showView('Create')
    expect(studio.texts.composer.current).toBe('A brief not sent yet')
  })

  test('leaves a design that is deleted in another window, whose edits don’t keep the window open', async () => {
    const { studio, asked } = studioWith({}, { active: design(), documents: [design()] })
    studio.navigation.openEditorView()
    editByHand(studio)
    // The documents held 'd' before and are empty now, which is how the window learns of the
    // deletion. The message takes the title from the state before.
    studio.workspace.takeSnapshot(snapshot())
    expect(studio.navigation.view.current).toBe('Create')
    expect(studio.requests.error.current).toBe('“Poster” was deleted.')
    await studio.saving.saveBeforeClosing()
    // Without a payload the window may close. A closing that is called off sends the same channel
    // with an error, as the tests about closing show.
    expect(asked.at(-1)).toEqual(['closeAfterSave', undefined])
  })

  test('of a design whose tab is deleted in another window, its edits don’t keep the window open either', async () => {
    const { studio, asked } = studioWith({}, { active: design() })
    studio.navigation.openEditorView()
    editByHand(studio)
    // The edited tab 'a' is gone and 'b' has taken its place, while the design itself still
    // exists. That is why the view stays in the editor.
    const left = { tabs: [{ id: 'b', kind: 'design' as const }], workingTabId: 'b', selectedTabId: 'b' }
    studio.workspace.takeSnapshot(snapshot({ active: design(left) }))
    expect(studio.navigation.view.current).toBe('Editor')
    await studio.saving.saveBeforeClosing()
    expect(asked.at(-1)).toEqual(['closeAfterSave', undefined])
  })

  test('tells what an editor had to say while the person was elsewhere, unless that is over', async () => {
    const { studio } = studioWith({ open: ({ id }: { id: string }) => design({ id }) })
    studio.notices.tell('first', 'You are out of credits.')
    studio.notices.tell('second', 'You are out of credits.')
    // An empty text takes back what was told for that design before.
    studio.notices.tell('second', '')
    // Neither design is open, so nothing may show yet.
    expect(studio.requests.error.current).toBe('')
    const told: string[] = []
    for (const id of ['second', 'first', 'second', 'first']) {
      await studio.opening.openDesign({ id } as Design)
      told.push(studio.requests.error.current)
    }
    // In the order of opening: 'second' has nothing left to tell, 'first' shows its message, going
    // on to 'second' clears it, and coming back to 'first' doesn't repeat it.
    expect(told).toEqual(['', 'You are out of credits.', '', ''])
  })

  test('leaves the window where it is when the host refuses', async () => {
    const { studio } = studioWith({ open: () => Promise.reject(new Error('This design no longer exists.')) })
    // The refusal is shown in the window and also reaches the caller, who can then stop what was
    // to follow.
    await expect(studio.opening.openDesign({ id: 'gone' })).rejects.toThrow()
    expect(studio.navigation.view.current).toBe('Create')
    expect(studio.requests.error.current).toBe('This design no longer exists.')
  })
})

describe('a new brief', () => {
  const files = [
    { kind: 'file' as const, path: '/in/logo.svg' },
    { kind: 'folder' as const, path: '/in/photos' },
  ]

  test('creates, attaches each pick, then sends', async () => {
    let rows: { id: string; intent: string }[] = []
    const attach: Answer = () => {
      // Makes a new array for each pick, so an answer that was given earlier doesn't grow
      // afterwards.
      rows = [...rows, { id: String(rows.length), intent: 'reference' }]
      return rows
    }
    const { studio, asked } = studioWith({ create: () => design({ scene: null }), attachments: attach })
    studio.texts.write('A poster for a jazz night')
    studio.start.addPicks(files)
    await studio.start.createAndSend()
    // The whole list is compared, which fixes the order: attachments need the id that 'create'
    // gives, and 'send' needs the rows that the last attachment gave. Files go as a list of paths,
    // a folder goes alone.
    expect(asked).toEqual([
      ['create', { title: 'A poster for a jazz night' }],
      ['attachments', { id: 'd', operation: 'add', paths: ['/in/logo.svg'] }],
      ['attachments', { id: 'd', operation: 'addFolder', path: '/in/photos' }],
      [
        'send',
        expect.objectContaining({ text: 'A poster for a jazz night', modelKey: 'claude:sonnet', attachments: rows }),
      ],
    ])
    expect([studio.texts.composer.current, studio.start.picks.current]).toEqual(['', []])
  })

  test('waits for files that are still being read', async () => {
    // Does nothing until the host is asked to 'choose', which puts the resolver here. chooseFiles
    // has to ask at once, or the call of read further down would answer nobody.
    let read = (_: unknown) => {}
    const { studio, asked } = studioWith({
      create: () => design({ scene: null }),
      attachments: ({ operation }: { operation: string }) =>
        operation === 'choose' ? new Promise((resolve) => (read = resolve)) : [{ id: 'logo', intent: 'reference' }],
    })
    studio.texts.write('A poster')
    studio.start.chooseFiles()
    // Begun while the choice of files is still open. The message must then go out with the file
    // that arrives afterwards.
    const sent = studio.start.createAndSend()
    read(files.slice(0, 1))
    await sent
    expect(asked.at(-1)).toEqual([
      'send',
      expect.objectContaining({ attachments: [{ id: 'logo', intent: 'reference' }] }),
    ])
  })

  test('is not sent when a pick is refused, and stays in the composer', async () => {
    // The file is accepted and the folder is refused, so the failure comes after the design was
    // created and a part was attached.
    const attach: Answer = ({ operation }: { operation: string }) =>
      operation === 'addFolder' ? Promise.reject(new Error('No rights')) : []
    const { studio, channels } = studioWith({ create: () => design({ scene: null }), attachments: attach })
    studio.texts.write('A poster')
    studio.start.addPicks(files)
    await expect(studio.start.createAndSend()).rejects.toThrow(
      'Could not attach photos (No rights). Anything else you picked is attached here; add it again with + if needed, then send.',
    )
    expect(channels()).not.toContain('send')
    // The design exists by now, so the person stays in its conversation, and the brief has moved
    // there with them to be sent again.
    expect([studio.navigation.view.current, studio.texts.composer.current]).toEqual(['Editor', 'A poster'])
  })

  test('waits for the one before only until that is in its conversation', async () => {
    let create = (_: Design) => {}
    const { studio, channels } = studioWith({
      create: () => new Promise((resolve) => (create = resolve)),
      // Never answers, so whatever the test sees afterwards can't depend on the message having
      // been taken.
      send: () => new Promise(() => {}),
    })
    const { start, texts, navigation } = studio
    texts.write('A poster')
    start.createAndSend()
    // Has no effect while the first one is creating. Otherwise the count at the end would be three
    // instead of two.
    start.createAndSend()
    expect(start.creating.current).toBe(true)
    create(design({ scene: null }))
    await vi.waitFor(() => expect(navigation.view.current).toBe('Editor'))
    // Creating is over as soon as the design is open, although its message is still on the way, so
    // another brief can be started.
    expect(start.creating.current).toBe(false)
    studio.opening.showView('Create')
    texts.write('A flyer')
    start.createAndSend()
    expect(channels().filter((channel) => channel === 'create')).toHaveLength(2)
  })

  test('is followed into its conversation by what the person went on writing', async () => {
    const { studio } = studioWith({
      create: () => {
        // Writes on while the design is being created: the brief that was sent is 'A poster', and
        // the composer already holds more than that.
        studio.texts.write('A poster, in blue')
        return design({ scene: null })
      },
    })
    studio.texts.write('A poster')
    await studio.start.createAndSend()
    // What was sent is cut from the front of 'A poster, in blue'. The rest, ', in blue', leaves
    // the start page and belongs to design 'd'.
    expect([studio.texts.of(''), studio.texts.of('d'), studio.texts.composer.current]).toEqual([
      '',
      ', in blue',
      ', in blue',
    ])
  })

  test('returns to the composer when it could not be sent', async () => {
    const { studio } = studioWith({
      create: () => design({ scene: null }),
      send: () => Promise.reject(new Error('Offline')),
    })
    studio.texts.write('A poster')
    await expect(studio.start.createAndSend()).rejects.toThrow('Offline')
    expect(studio.texts.composer.current).toBe('A poster')
  })
})

test('a seeded style begins the next design, until the person chooses in the same round', () => {
  const brands = ['sea', 'land'].map((id) => ({ id, name: id }))
  // The brands are 'sea' and 'land', so a seed named 'unknown' matches none of them.
  const seed = (style: string, round: number) => snapshot({ brands, seed: { style, round, generation: 1 } })
  const { studio, asked } = studioWith({}, seed('sea', 1))
  const { start, workspace } = studio
  expect(start.style.current).toBe('sea')
  start.chooseStyle('land')
  workspace.takeSnapshot(seed('unknown', 1))
  workspace.takeSnapshot(seed('sea', 1))
  // The person chose 'land' in round 1, and neither later seed of that round replaces it.
  expect(start.style.current).toBe('land')
  // A new round ends the person's choice. As its style is not among the brands, no style is left,
  // rather than 'land' or 'sea'.
  workspace.takeSnapshot(seed('unknown', 2))
  expect(start.style.current).toBeNull()
  workspace.takeSnapshot(seed('sea', 2))
  expect(start.style.current).toBe('sea')
  // Three of the states above carry the seed 'sea', and three reports go to the host. The unknown
  // style is not reported as taken.
  expect(asked).toEqual(Array(3).fill(['seedStyleTaken', { style: 'sea' }]))
})

describe('a message', () => {
  const active = { active: design() }

  test('goes out after the edits by hand, with the revision that they made', async () => {
    const { studio, asked } = studioWith({ save: stores }, active)
    studio.navigation.openEditorView()
    editByHand(studio)
    await studio.conversation.sendMessage('Make it blue')
    expect(asked.map(([channel]) => channel)).toEqual(['save', 'send'])
    // The edits were made on revision 1 and storing them gave 2. A message that carried 1 would
    // speak of a state before the edits.
    expect(asked[1]![1]!).toMatchObject({ revision: 2, text: 'Make it blue' })
  })

  test('is never lost', async () => {
    const { studio } = studioWith({ send: () => Promise.reject(new Error('Offline')) }, active)
    // A state with an active design doesn't move the composer by itself, so the test goes to the
    // text of 'd' first.
    studio.texts.goTo('d')
    studio.texts.write('Make it blue')
    // Resolves although the host refuses. The failure is told by the shown error and by the text
    // that is back.
    await studio.conversation.sendMessage('Make it blue')
    expect([studio.texts.composer.current, studio.requests.error.current]).toEqual(['Make it blue', 'Offline'])
  })

  // The person has gone on to 'Make it blue Thanks'. If the message is taken, its words are cut
  // off and ' Thanks' stays. If it is refused, they come back in front, on a line of their own.
  test.each([
    [true, ' Thanks'],
    [false, 'Make it blue\n Thanks'],
  ])('leaves what the person went on writing (taken: %s)', async (isSent, left) => {
    const send = () => (isSent ? undefined : Promise.reject(new Error('Offline')))
    const { studio } = studioWith({ send }, active)
    studio.texts.goTo('d')
    studio.texts.write('Make it blue')
    const sending = studio.conversation.sendMessage('Make it blue')
    studio.texts.write('Make it blue Thanks')
    await sending
    expect(studio.texts.composer.current).toBe(left)
  })
})

/** What a browser remembers for all its windows. */
function rememberInBrowser(): void {
  // Takes away all stubbed globals, the window of studioWith included, so the storage doesn't
  // reach into the next test.
  onTestFinished(() => void vi.unstubAllGlobals())
  const stored: Record<string, string> = {}
  vi.stubGlobal('localStorage', {
    // Gives null for an unknown key, as the browser's own storage does.
    getItem: (key: string) => stored[key] ?? null,
    setItem: (key: string, value: string) => void (stored[key] = value),
  })
}

test('a message that was begun in one window goes on in another', async () => {
  rememberInBrowser()
  // Both windows exist before anything is written, so the second one can't have read the text when
  // it was created.
  const [{ studio }, { studio: other }] = [studioWith({}), studioWith({ open: () => design() })]
  studio.texts.keep('d', 'Make it blue')
  await other.opening.openDesign({ id: 'd' })
  expect(other.texts.composer.current).toBe('Make it blue')
  studio.texts.keep('d', '')
  // Emptying the text counts in the other window too. Otherwise a message that was finished in one
  // would come up again in the other.
  expect(other.texts.of('d')).toBe('')
})

// Whether the message has arrived is told by the messages of the design: in the first case they
// lack 'Make it blue', in the second they contain it.
test.each<[string, readonly string[], string]>([
  ['comes back in the next one', ['Hello'], 'Make it blue'],
  ['that has arrived does not', ['Hello', 'Make it blue'], ''],
])('a message whose window went away while it was sent %s', async (_, said, composed) => {
  rememberInBrowser()
  // The answer never comes, as for a window that is closed during the request, so nothing in this
  // studio can put the text back.
  const { studio } = studioWith({ send: () => new Promise(() => {}) }, { active: design() })
  studio.texts.goTo('d')
  studio.texts.write('Make it blue')
  studio.conversation.sendMessage('Make it blue')
  // From here on the composer is empty, and what the next window finds can come only from the
  // storage.
  await vi.waitFor(() => expect(studio.texts.composer.current).toBe(''))

  const messages = said.map((content) => ({ role: 'user' as const, content }))
  const { studio: next } = studioWith({ open: () => design({ messages }) })
  await next.opening.openDesign({ id: 'd' })
  expect(next.texts.composer.current).toBe(composed)
})

test('a style is put on the document on the screen, also where the agent worked in another one', async () => {
  // The working tab is still 'a' by default while 'b' is selected, so a style that followed the
  // agent's tab would land on 'a'.
  const active = design({ selectedTabId: 'b' })
  const { studio, asked } = studioWith({}, { active })
  studio.workspace.openedTab.set({ ...active, workingTabId: 'b' })
  await studio.conversation.setStyle('sea')
  expect(asked).toEqual([['setDesignBrand', { id: 'd', tabId: 'b', brandId: 'sea' }]])
})

test('of two styles in a row the last one stays, though edits by hand are stored before the first', async () => {
  const { studio, asked } = studioWith({ save: stores }, { active: design() })
  studio.navigation.openEditorView()
  editByHand(studio)
  // Both are called before the save is answered, and must still go out in this order. map calls
  // setStyle without its object and adds the index, so the method has to be bound and must not
  // give a second argument a meaning.
  await Promise.all(['sea', 'land'].map(studio.conversation.setStyle))
  const chosen = asked.flatMap(([channel, payload]) => (channel === 'setDesignBrand' ? [payload] : []))
  expect(chosen).toMatchObject([{ brandId: 'sea' }, { brandId: 'land' }])
})

test('“Keep mine” goes over the version that the person was told of, and over no later one', async () => {
  // The host is already at revision 3, while the window learns of 2 first and of 3 later.
  let stored = 3
  const save = ({ revision, keepMine, scene }: PayloadOf<'save'>) => {
    // Refuses a save that is based on an older revision than the stored one, and also one that
    // doesn't ask to replace it.
    if (revision < stored || !keepMine) throw new Error(newerVersionMessage)
    return design({ revision: ++stored, scene })
  }
  const { studio } = studioWith({ save }, { active: design() })
  const { workspace, saving } = studio
  const session = editByHand(studio)
  const push = (revision: number) =>
    workspace.takeSnapshot(snapshot({ active: design({ revision, scene: `theirs ${revision}` }) }))
  push(2)
  // The window knows of revision 2 and the host has 3, so 2 < 3 refuses even "Keep mine": the
  // person hasn't been told of that version yet.
  await expect(saving.saveEditorSession(session, true)).rejects.toThrow(newerVersionMessage)
  push(3)
  await saving.saveEditorSession(session, true)
  // With revision 3 known the save passes, the host counts up to 4, and the scene is that of the
  // person, not 'theirs 3'.
  expect(session).toMatchObject({ dirty: false, latest: { revision: 4, scene: 'mine' } })
})

test('of two tabs moved in a row both have their new places', async () => {
  const tabs = ['a', 'b', 'c'].map((id) => ({ id, kind: 'design' as const }))
  const { studio, asked } = studioWith({ tabReorder: () => design() }, { active: design({ tabs }) })
  // Moving 'a' to the place of 'c' gives b, c, a, and moving 'b' there then gives c, b, a. The
  // second move must start from the result of the first; from the stored order it would give a, c,
  // b.
  await Promise.all([studio.tabs.move('a', 'c'), studio.tabs.move('b', 'c')])
  expect(asked.at(-1)).toEqual(['tabReorder', { id: 'd', order: ['c', 'b', 'a'] }])
})

test.each([
  ['answered here', 'sent', ''],
  ['answered in another window', 'unsent', 'Like our shop'],
  ['answered in another window while this one sends its answers', 'refused', 'Like our shop'],
  ['answered here before the host went away', 'unheard', ''],
])('of questions that are %s, the composer gets what nobody will read', async (_, fate, composed) => {
  // In the last case the answer is already among the messages of the design. It was read although
  // the request failed, so the composer must not offer it again.
  const messages = fate === 'unheard' ? [{ role: 'user' as const, content: 'Which look? Like our shop' }] : []
  // The new state has the same design without its questionnaire, which is what a window sees once
  // the questions are closed.
  const withdraw = () => studio.workspace.takeSnapshot(snapshot({ active: design({ messages }) }))
  const answerQuestionnaire = async () => {
    // The state arrives before the answer to the request, so the questions vanish while their
    // answers are still being sent.
    withdraw()
    if (fate !== 'sent') throw new Error('These questions are no longer open.')
  }
  const active = design({ questionnaire: { id: 'q', questions: [] } })
  const { studio } = studioWith({ answerQuestionnaire }, { active })
  const { conversation, texts } = studio
  texts.goTo('d')
  const other = { look: { on: true, text: 'Like our shop' } }
  conversation.questionnaireDrafts.set('q', { index: 0, answers: {}, other })
  // With 'unsent' the questions disappear without this window having sent anything, and the words
  // in the draft would be lost with them.
  if (fate === 'unsent') withdraw()
  else await conversation.answerQuestionnaire('q', {}, false).catch(() => {})
  expect(texts.composer.current).toBe(composed)
})

test('a refused approval shows the pictures again', async () => {
  const review = { kind: 'images' as const, items: [] }
  const generation = { phase: 'inspecting', items: [{ key: 'one:1' }] }
  const { studio } = studioWith(
    { approveCheckpoint: () => Promise.reject(new Error('No review waits')) },
    { active: design({ review }), generation },
  )
  const approval = studio.conversation.approveReview()
  // Checked before the host has answered: the pictures count as approved at once, listed by their
  // keys under the id of the design.
  expect(studio.conversation.approvedItems.current).toEqual({ d: ['one:1'] })
  // A refusal gives false instead of a rejection, and the approval is taken back so that the
  // pictures show again.
  expect(await approval).toBe(false)
  expect(studio.conversation.approvedItems.current).toEqual({})
})

describe('closing the window', () => {
  test('stores every edit first', async () => {
    const { studio, channels } = studioWith({ save: stores }, { active: design() })
    editByHand(studio)
    await studio.saving.saveBeforeClosing()
    // The picture goes after the save, and the window may close only when both are done.
    expect(channels()).toEqual(['save', 'updateThumbnail', 'closeAfterSave'])
  })

  test('waits for an edit that the editor has not told of yet', async () => {
    const { studio, channels } = studioWith({ save: stores }, { active: design() })
    studio.navigation.openEditorView()
    const session = editByHand(studio)
    // Makes the session look clean. The edit comes to light only through caughtUp, so closing has
    // to wait for that before it decides whether there is anything to save.
    studio.workspace.sessions.unchanged(session)
    session.handle!.caughtUp = async () => void studio.workspace.sessions.changed(session)
    await studio.saving.saveBeforeClosing()
    expect(channels()).toContain('save')
  })

  test.each<[string, Answer, boolean, string]>([
    ['the host refuses', () => Promise.reject(new Error('The disk is full.')), true, 'The disk is full.'],
    ['an editor is not ready', stores, false, 'The editor is not ready to save yet.'],
  ])('is called off when %s', async (_, save, ready, error) => {
    const { studio, asked } = studioWith({ save }, { active: design() })
    // Sets ready on the session after the edit. With false, the answer to 'save' is never used,
    // because the editor itself can't be saved yet.
    Object.assign(editByHand(studio), { ready })
    await studio.saving.saveBeforeClosing()
    // The host is still told, with the reason, so it knows that the window stays open.
    expect(asked.at(-1)).toEqual(['closeAfterSave', { error }])
  })

  test('gives up on an editor that never answers', async () => {
    // Comes before the closing begins, so that its time limit runs on the fake clock.
    vi.useFakeTimers()
    const { studio, asked } = studioWith({ save: stores }, { active: design() })
    editByHand(studio).handle!.save = () => new Promise(() => {})
    const closing = studio.saving.saveBeforeClosing()
    // The limit has run out after 15 seconds at the latest. The async form also lets pending
    // promises go on between the timers.
    await vi.advanceTimersByTimeAsync(15_000)
    await closing
    vi.useRealTimers()
    expect(asked.at(-1)?.[1]).toEqual({ error: expect.stringMatching(/^The editor could not save in time/) })
  })
})

test('a push drops the editors of deleted designs, but never unsaved edits', () => {
  const { studio } = studioWith({}, { active: design() })
  editByHand(studio)
  // Opens a second design with an editor session that has no edits, next to the edited one of 'd'.
  studio.workspace.takeSnapshot(snapshot({ active: design({ id: 'other' }) }))
  studio.workspace.takeSnapshot(snapshot())
  // Sessions are listed as design and tab, here 'd/a'. The next state has no designs at all: the
  // session without edits goes, and the dirty one stays.
  expect([...studio.workspace.sessions.entries.keys()]).toEqual(['d/a'])
})

test('the saved designs are loaded again once one of them has another picture', () => {
  const { studio } = studioWith({}, { documents: [design({ thumbnailRevision: 1 })] })
  const loads = [1, 2].map((thumbnailRevision) => {
    studio.workspace.takeSnapshot(snapshot({ documents: [design({ thumbnailRevision })], busy: true }))
    return studio.library.load.current
  })
  studio.workspace.takeSnapshot(snapshot({ documents: [design({ thumbnailRevision: 2 })] }))
  // Compared by identity. The state changed in another way, busy being over, but the picture is
  // still revision 2, so the same load is kept.
  expect(studio.library.load.current).toBe(loads[1])
  expect(loads[0]).not.toBe(loads[1])
})

test('tabs are saved before they are left, and a closed one can come back', async () => {
  const tabs = [
    { id: 'a', kind: 'design' as const, name: 'Front' },
    { id: 'b', kind: 'design' as const },
  ]
  const { studio, channels } = studioWith(
    { save: stores, tabSelect: () => design({ tabs }), tabClose: () => design({ tabs }) },
    {
      active: design({ tabs }),
    },
  )
  studio.navigation.openEditorView()
  editByHand(studio)
  await studio.tabs.select('b')
  await studio.tabs.close('a')
  // There is one save, before the tab is left. Closing 'a' needs no second one, because nothing
  // has changed since.
  expect(channels()).toEqual(['save', 'tabSelect', 'tabClose'])
  // The name is kept from before the closing, so the offer to reopen can still show it.
  expect(studio.tabs.justClosed.current).toMatchObject({ tabId: 'a', name: 'Front' })
})

test.each([
  ['tabDelete', (studio) => studio.tabs.delete('a')],
  ['deleteDesign', (studio) => studio.library.act(design(), 'deleteDesign', { id: 'd' })],
] as readonly [string, (studio: ReturnType<typeof createStudio>) => Promise<unknown>][])(
  '%s throws away what the person sees, also what was not stored yet',
  async (channel, act) => {
    const { studio, channels } = studioWith({ save: stores, tabDelete: () => design() }, { active: design() })
    editByHand(studio)
    await act(studio)
    // The edits are stored first, so what is thrown away is what was on the screen. Pictures are
    // left out because this test isn't about them.
    expect(channels().filter((each) => each !== 'updateThumbnail')).toEqual(['save', channel])
  },
)

test('of several tabs pressed while the one before is saved, the last one shows', async () => {
  let store = () => {}
  // Holds the save open until store is called. The answer then has the next revision, as in the
  // other tests.
  const save: Answer = (payload) => new Promise((resolve) => (store = () => resolve(stores(payload))))
  const { studio, asked } = studioWith({ save, tabSelect: () => design() }, { active: design() })
  editByHand(studio)
  const selecting = ['b', 'c'].map(studio.tabs.select)
  // The tab that was pressed last shows as selected at once, before the host knows of it.
  expect(studio.tabs.selected).toBe('c')
  // Until the save is asked for, store is still the empty function, and calling it would release
  // nothing.
  await vi.waitFor(() => expect(asked.map(([channel]) => channel)).toContain('save'))
  store()
  await Promise.all(selecting)
  // 'b' was overtaken while the save ran, so the host is never asked to select it.
  expect(asked.filter(([channel]) => channel === 'tabSelect')).toEqual([['tabSelect', { id: 'd', tabId: 'c' }]])
})

test('a tab whose edits wait for a choice between two versions can be left, and keeps them', async () => {
  const { studio, channels } = studioWith({ tabSelect: () => design({ selectedTabId: 'b' }) }, { active: design() })
  const session = editByHand(studio)
  // Revision 2 of the agent meets unsaved edits that were made on revision 1, so the person has to
  // choose between the two.
  studio.workspace.takeSnapshot(snapshot({ active: design({ revision: 2, scene: 'agent' }) }))
  await studio.tabs.select('b')
  // No save is tried, as it could not go through before that choice. Leaving the tab must not
  // depend on it, and the edits stay in the session.
  expect(channels()).toEqual(['tabSelect'])
  expect(session).toMatchObject({ dirty: true, saveError: '' })
})

// Selecting stores the edits before the host changes tabs. Reopening asks the host first, so the
// tab that was left is stored after 'b' has taken its place.
test.each([
  ['select', ['save', 'tabSelect', 'updateThumbnail']],
  ['reopen', ['tabReopen', 'save', 'updateThumbnail']],
] as const)(
  'a tab that was edited is stored with its new picture when another one takes its place by "%s"',
  async (way, order) => {
    const showOther = () => {
      const active = design({ workingTabId: 'b', selectedTabId: 'b' })
      // The new state arrives before the request is answered, so the tab on the screen has already
      // changed when the studio goes on.
      studio.workspace.takeSnapshot(snapshot({ active, documents: [active] }))
      return active
    }
    const { studio, asked, channels } = studioWith(
      { save: stores, tabSelect: showOther, tabReopen: showOther },
      { active: design() },
    )
    studio.navigation.openEditorView()
    editByHand(studio)
    await studio.tabs[way]('b')
    await vi.waitFor(() => expect(channels()).toEqual(order))
    // The picture must be that of 'a' at the revision which its save made, although 'b' is on the
    // screen by now.
    expect(asked.at(-1)).toEqual(['updateThumbnail', expect.objectContaining({ tabId: 'a', revision: 2 })])
  },
)

test.each([true, false])(
  'a tab that the person is led away from is stored and pictured, saved before: %s',
  async (isSaved) => {
    // Lets work that waits for the next frame go on by a timer, without anything being drawn.
    vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw))
    // connectToHost asks for a snapshot when it starts. As this one never comes, it can't replace
    // the state that the test has set.
    const later = () => new Promise(() => {})
    const { studio, asked } = studioWith({ save: stores, snapshot: later }, { active: design() })
    const push = connected(studio)
    studio.navigation.openEditorView()
    const session = editByHand(studio)
    // The save has already made revision 2 here, so what remains is the picture. In the other case
    // the edits are stored on leaving, which makes the same revision.
    if (isSaved) await studio.saving.saveEditorSession(session)
    const active = design({ workingTabId: 'b', selectedTabId: 'b' })
    push(snapshot({ active, documents: [active] }))
    await vi.waitFor(() =>
      expect(asked.at(-1)).toEqual(['updateThumbnail', expect.objectContaining({ tabId: 'a', revision: 2 })]),
    )
  },
)

test('a tab is changed in its own design, although another one was opened during the save', async () => {
  const { studio, asked } = studioWith(
    {
      save: (payload) => {
        // Another design becomes the active one while the save runs. The id must be taken before
        // the save, or 'other' would get a copy of a tab instead of 'd'.
        studio.workspace.takeSnapshot(snapshot({ active: design({ id: 'other' }) }))
        return stores(payload)
      },
      tabDuplicate: () => design(),
    },
    { active: design() },
  )
  editByHand(studio)
  await studio.tabs.duplicate('a')
  expect(asked.at(-1)).toEqual(['tabDuplicate', { id: 'd', tabId: 'a' }])
})

test('a version of the agent that came during a save is shown after it, wherever the person is by then', async () => {
  const { studio } = studioWith(
    {
      save: (payload) => {
        // The agent's revision 3 arrives while the save of revision 1 is open. The save is
        // answered with revision 2, which is older and must not hide it.
        studio.workspace.receive(design({ revision: 3, scene: 'agent' }))
        studio.workspace.takeSnapshot(snapshot({ active: design({ id: 'other' }) }))
        return stores(payload)
      },
    },
    { active: design() },
  )
  // Kept here because the active session is that of the other design once the save is done.
  const session = editByHand(studio)
  await studio.saving.saveEditorSession(session)
  expect(session.source.scene).toBe('agent')
})

test('what kept a design from being saved is told until it is saved', async () => {
  // Fails once and stores from then on, so the second attempt shows what a success does to the
  // message.
  const save = vi.fn(stores).mockRejectedValueOnce(new Error('The disk is full.'))
  const { studio } = studioWith({ save }, { active: design() })
  const { requests, saving } = studio
  editByHand(studio)
  requests.runShowingError(() => saving.saveEditorSession())
  await vi.waitFor(() => expect(requests.error.current).toBe('The disk is full.'))
  await saving.saveEditorSession()
  // A save that succeeds takes back the error that the failed one had shown, though the person did
  // nothing to close it.
  expect(requests.error.current).toBe('')
})

// 'claude:sonnet' stands first in the list, so getting 'codex:default' proves that the design or
// the preference went before the order. In the last case the preference names no listed model, and
// the first one is taken.
test.each<[string, Partial<Snapshot>, string]>([
  ['the first model without any choice', {}, 'claude:sonnet'],
  ["the active design's model", { active: design({ modelKey: 'codex:default' }) }, 'codex:default'],
  ['the preference', { preferences: { modelKey: 'codex:default' } as Snapshot['preferences'] }, 'codex:default'],
  [
    'the first one when nothing matches',
    { preferences: { modelKey: 'none:such' } as Snapshot['preferences'] },
    'claude:sonnet',
  ],
])('messages go to %s', (_, state, key) => {
  const models = ['claude:sonnet', 'codex:default'].map((each) => ({
    key: each,
    provider: each.split(':')[0]!,
    label: each,
  }))
  const { studio } = studioWith({}, { ...state, providers: { models, connections: {} } })
  expect(studio.model.current.key).toBe(key)
})

test('an agent that connects before anything was chosen is the one that works, and a pick stays', () => {
  const withModels = (...keys: string[]) =>
    snapshot({
      providers: { models: keys.map((key) => ({ key, provider: key.split(':')[0]!, label: key })), connections: {} },
    })
  const { studio } = studioWith({}, withModels('brisel:included'))
  // 'brisel:included' was in force only for being first in the list. Nobody had picked it, so the
  // model that now comes before it takes over.
  studio.workspace.takeSnapshot(withModels('codex:default', 'brisel:included'))
  expect(studio.model.current.key).toBe('codex:default')
  // No design is active, so designId stays null and the mark of a pick alone must hold the model
  // when 'claude:sonnet' comes to the front.
  studio.model.set(pickModel(studio.model.current, 'brisel:included', null))
  studio.workspace.takeSnapshot(withModels('claude:sonnet', 'codex:default', 'brisel:included'))
  expect(studio.model.current.key).toBe('brisel:included')
})

test('edits that an earlier window has left are stored as soon as the disk has room for them, or their design is back', () => {
  // The snapshot asked for at the start never arrives. Otherwise that start would call recover too
  // and spoil the count.
  const { studio } = studioWith({ snapshot: () => new Promise(() => {}) })
  const recover = vi.spyOn(studio.keptEdits, 'recover').mockResolvedValue()
  const push = connected(studio)
  // The first push has no fault and no new design, and the others report a full disk, so there is
  // no reason to try.
  for (const storingFault of [null, 'Nothing new can be stored.', 'Nothing new can be stored.'])
    push(snapshot({ storingFault }))
  expect(recover).not.toHaveBeenCalled()
  for (const name of ['there is room', 'and still is']) push(snapshot({ dataFolder: name }))
  // The first push without the fault follows one that had it and calls recover. The next one
  // follows a state without a fault and doesn't.
  expect(recover.mock.calls).toEqual([[expect.objectContaining({ dataFolder: 'there is room' })]])
  // The list of documents grows from none to one, which is the other reason to try: the design of
  // the edits may be back.
  push(snapshot({ documents: [design()] }))
  expect(recover).toHaveBeenCalledTimes(2)
})

test('a design that is left while the host is away is saved when it is back', async () => {
  vi.stubGlobal('requestAnimationFrame', (draw: () => void) => setTimeout(draw))
  // The first save meets a missing host and later ones are stored.
  const save = vi.fn(stores).mockRejectedValueOnce(new Error(hostMissingMessage))
  const { studio } = studioWith({ save }, { active: design() })
  studio.navigation.openEditorView()
  const session = editByHand(studio)
  studio.opening.showView('Create')
  await vi.waitFor(() => expect(session.saveError).toBe(hostMissingMessage))
  // The person is on the start page by now, so the workspace has to remember the session, or
  // nothing would lead back to its edits.
  expect(studio.workspace.leftUnsaved).toBe(session)
  // connectToHost calls this at each push, since a host that reports is there again. Here the test
  // calls it itself.
  studio.saving.saveOwed()
  await vi.waitFor(() => expect(session).toMatchObject({ dirty: false, saveError: '' }))
})
