/*
 * Checks how `EditorSessions` keeps a cached editor in step with the stored design. Tests bring a
 * session to life with `receive`, `mounted` and `editorReady`, then push revisions, report edits
 * or save, and read the session's fields. `source` tells what the editor stands at, `latest` what
 * was received last, and `generation` whether the editor had to be built anew. The groups cover
 * pushed revisions, which editors may be dropped, and saves that cross with other changes.
 */
import type { Design } from 'renderer/bridge'
import { describe, expect, test, vi } from 'vitest'
import type { EditorSaveEnvelope, EditorSurfaceHandle } from '../surface/EditorSurfaceHandle'
import { conflictNotice, type EditorSession, hasConflict, sceneShown } from './EditorSession'
import { EditorSessions } from './EditorSessions'

/**
 * Revision 1 with the scene `first` is where the tests start from; later revisions are told apart
 * by their scene text.
 */
const design = (fields: Partial<Design> = {}, setup = 'vertical-stack') =>
  ({
    id: 'd',
    title: 'Poster',
    workingTabId: 'a',
    revision: 1,
    scene: 'first',
    config: { setup },
    ...fields,
  }) as Design

const envelope = (scene: string) => ({ format: 'brisel-playground', version: 1, scene }) as EditorSaveEnvelope

/** An editor that is mounted and has shown its first revision. */
function mounted(sessions: EditorSessions, of: Design): EditorSession {
  // The order is that of a real editor: the session exists first, then gets its handle, then
  // reports that it is ready.
  const session = sessions.receive(of)
  sessions.mounted(session, {} as EditorSurfaceHandle)
  sessions.editorReady(session)
  // `Object.assign` writes past the readonly fields. No page is needed, as the container is a stub
  // that just has `remove`.
  return Object.assign(session, { container: { remove: vi.fn() } as unknown as HTMLElement })
}

describe('a pushed revision', () => {
  // Each row ends with the scene and the generation expected. A generation of 0 means that the
  // same editor took the scene in place, 1 that it was built anew.
  test.each<
    [string, { busy?: boolean; known?: Partial<Design>; pushed: Partial<Design>; setup?: string }, string, number]
  >([
    ['is taken in place while the agent works', { busy: true, pushed: {} }, 'second', 0],
    [
      'is taken in place when the file is the same',
      { known: { designUri: 'u' }, pushed: { designUri: 'u' } },
      'second',
      0,
    ],
    ['builds the editor anew otherwise', { pushed: {} }, 'second', 1],
    ['builds the editor anew for another setup', { busy: true, pushed: {}, setup: 'slide-deck' }, 'second', 1],
    ['is ignored when it is older', { busy: true, pushed: { revision: 0 } }, 'first', 0],
  ])('%s', (_, { busy, known, pushed, setup }, scene, generation) => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design(known))
    // The fields of the row come last, so its revision 0 replaces the 2 here and is older than the
    // known 1.
    sessions.receive(design({ revision: 2, scene: 'second', ...pushed }, setup), busy)
    expect([session.source.scene, session.generation]).toEqual([scene, generation])
  })

  // In the first round nothing is made, so `second` is taken once the generating ends. In the
  // second round there is a result, which counts as an unsaved edit, so `third` has to wait and
  // the editor stays at `second`.
  test('waits while something is being made, and gives way to it', () => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design())
    for (const [scene, hasResult] of [
      ['second', false],
      ['third', true],
    ] as const) {
      const before = session.source.scene
      sessions.worksOn(session, 'generating')
      sessions.receive(design({ revision: 2, scene }), true)
      // Work under way holds the editor even with none on screen, and so does a result that the
      // person hasn't decided about.
      expect(sessions.evict(null)).toBe(false)
      if (hasResult) sessions.changed(session)
      sessions.worksOn(session, 'undecided')
      expect(session.source.scene).toBe(hasResult ? before : scene)
      expect(sessions.evict(null)).toBe(false)
    }
  })

  test('never replaces unsaved edits, until the person takes it', () => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design())
    sessions.changed(session)
    sessions.receive(design({ revision: 2, scene: 'second' }), true)
    expect(session.source.scene).toBe('first')
    expect(conflictNotice(session)).toContain('The editor still shows your version')

    expect(sessions.takeLatest(session)).toBe(true)
    // Taking the version moves `source` at once, but the session stays dirty until the editor
    // reports with `revisionShown` that it shows it.
    expect([session.source.scene, session.dirty]).toEqual(['second', true])
    sessions.revisionShown(session)
    expect([session.dirty, hasConflict(session)]).toEqual([false, false])
  })

  test.each([
    [
      'The agent changed',
      [
        { role: 'user', content: 'Warmer' },
        { role: 'assistant', content: 'Here it is.' },
      ],
    ],
    ['Another window changed', [{ role: 'user', content: 'Warmer' }]],
  ] as const)('stands against unsaved edits: %s this design', (notice, messages) => {
    const sessions = new EditorSessions()
    // The session knows the first message alone. A push with a second one has a new word in the
    // chat and counts as the agent's; a push with the same single message is silent and counts as
    // another window's.
    const session = mounted(sessions, design({ messages: messages.slice(0, 1) }))
    sessions.changed(session)
    sessions.receive(design({ revision: 2, scene: 'second', messages }))
    expect(conflictNotice(session)).toContain(notice)
  })

  test('is in sight when its editor could not be built, to say why', () => {
    const sessions = new EditorSessions()
    // A design without a scene starts as `warming`, which keeps its editor hidden. The failed
    // build must not leave it so when a scene arrives.
    const session = sessions.receive(design({ scene: null }))
    sessions.buildFailed(session)
    sessions.receive(design({ revision: 2 }), true)
    expect(sceneShown(session)).toBe(true)
  })

  test('that could not be shown is not tried again', () => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design())
    sessions.receive(design({ revision: 2, scene: 'broken' }), true)
    sessions.rejectRevision(session, { scene: 'first' })
    // A higher revision doesn't help, since the refusal goes by the scene text. The next push has
    // another text and is taken.
    sessions.receive(design({ revision: 3, scene: 'broken' }), true)
    expect(session.source.scene).toBe('first')
    sessions.receive(design({ revision: 4, scene: 'mended' }), true)
    expect(session.source.scene).toBe('mended')
  })
})

describe('mounted editors', () => {
  const tab = (workingTabId: string, setup?: string) => design({ workingTabId }, setup)

  test.each<[string, (sessions: EditorSessions) => EditorSession | undefined, string[]]>([
    ['the latest viewed tabs stay while they fit', (sessions) => mounted(sessions, tab('e')), ['d/c', 'd/e']],
    ['another design leaves room for none of them', (sessions) => mounted(sessions, design({ id: 'x' })), ['x/a']],
    ['no editor on screen keeps none', () => undefined, []],
  ])('%s', (_, show, kept) => {
    const sessions = new EditorSessions()
    // The order of viewing matters: `a` is the oldest, and has to go before `c` when `e` comes.
    for (const one of [tab('a'), tab('b', 'video-timeline'), tab('c')]) sessions.viewed(mounted(sessions, one))
    const shown = show(sessions)
    if (shown) sessions.viewed(shown)
    sessions.evict(shown)
    expect([...sessions.entries.keys()]).toEqual(kept)
  })

  test('of other designs stay while they fit if the person has edited there', async () => {
    const sessions = new EditorSessions()
    for (const id of ['old', 'edited', 'read', 'film', 'last']) {
      const one = design({ id }, id === 'film' ? 'video-timeline' : undefined)
      const session = mounted(sessions, one)
      sessions.viewed(session)
      // `read` is viewed later than `old` and `edited` but never changed, so it has no claim to
      // stay.
      if (id === 'read') continue
      sessions.changed(session)
      // The save makes the session clean again. Unsaved edits would keep it from being dropped,
      // and the test would show nothing about room.
      await sessions.saveWithConflictCheck(session, {
        serialize: async () => envelope('mine'),
        commit: async () => ({ ...one, revision: 2, scene: 'mine' }),
      })
    }
    const keys = () => [...sessions.entries.keys()]
    sessions.evict(undefined)
    expect(keys()).toEqual(['film/a', 'last/a'])
    // The editor now on screen needs room as well, so `film`, viewed before `last`, has to give
    // way.
    sessions.evict(mounted(sessions, design()))
    expect(keys()).toEqual(['last/a', 'd/a'])
  })

  test('with unsaved edits are never dropped', () => {
    const sessions = new EditorSessions()
    sessions.changed(mounted(sessions, design()))
    expect(sessions.evict(undefined)).toBe(false)
    expect(sessions.entries.size).toBe(1)
  })
})

describe('saving', () => {
  test('is refused over a newer version of the agent, unless the person keeps theirs', async () => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design())
    sessions.changed(session)
    sessions.receive(design({ revision: 2, scene: 'second' }))
    const commit = vi.fn(async () => design({ revision: 3, scene: 'mine' }))
    const steps = { serialize: async () => envelope('mine'), commit }

    // The refusal comes before `commit`, so nothing reaches the host and the edits stay. With
    // `keepMine` the same steps go through.
    await expect(sessions.saveWithConflictCheck(session, steps)).rejects.toThrow(/^The design has a newer version than/)
    expect(commit).not.toHaveBeenCalled()
    await sessions.saveWithConflictCheck(session, { ...steps, keepMine: true })
    expect([session.dirty, session.latest.revision]).toEqual([false, 3])
  })

  test('leaves edits unsaved that came during the save', async () => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design())
    sessions.changed(session)
    await sessions.saveWithConflictCheck(session, {
      serialize: async () => envelope('mine'),
      async commit() {
        // This edit comes after the scene was serialized, so what is stored doesn't contain it,
        // and the finished save must not clear `dirty`.
        sessions.changed(session)
        return design({ revision: 2, scene: 'mine' })
      },
    })
    expect(session.dirty).toBe(true)
  })

  test('keeps a revision that the agent stored meanwhile', async () => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design())
    sessions.changed(session)
    await sessions.saveWithConflictCheck(session, {
      serialize: async () => envelope('mine'),
      async commit() {
        // The push overtakes the answer to the save: 3 is known before 2 is returned. The older
        // answer must not replace it in `latest`.
        sessions.receive(design({ revision: 3, scene: 'agent' }))
        return design({ revision: 2, scene: 'mine' })
      },
    })
    expect(session.latest.scene).toBe('agent')
    // The same revision is received again, now without unsaved edits in the way, and the editor
    // takes it.
    sessions.receive(design({ revision: 3, scene: 'agent' }), true)
    expect(session.source.scene).toBe('agent')
  })

  test.each([
    ['takes its own change back', 'mine'],
    ['restores what was there before the edits by hand', 'first'],
  ])('leaves the editor at what it stored, so that it follows when the agent %s', async (_, restored) => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design())
    sessions.changed(session)
    const commit = async () => design({ revision: 2, scene: 'mine' })
    await sessions.saveWithConflictCheck(session, { serialize: async () => envelope('mine'), commit })
    // The save moves `source` to `mine` without a rebuild. Were it still at `first`, a later push
    // of `first` would look like no change, and the editor would go on showing `mine`.
    expect([session.source.scene, session.generation]).toEqual(['mine', 0])
    if (restored === 'mine') sessions.receive(design({ revision: 3, scene: 'agent' }), true)
    sessions.receive(design({ revision: 4, scene: restored }), true)
    expect(session.source.scene).toBe(restored)
  })

  test('is known to have worked when only its answer was lost, also when it was tried again', async () => {
    const sessions = new EditorSessions()
    const session = mounted(sessions, design())
    sessions.changed(session)
    // From here the session can't tell whether the host stored the scene, so it has to remember
    // both texts that it sent.
    const commit = () => Promise.reject(new Error('The line broke.'))
    for (const scene of ['mine', 'mine, too'])
      await expect(
        sessions.saveWithConflictCheck(session, { serialize: async () => envelope(scene), commit }),
      ).rejects.toThrow()
    expect(hasConflict(session)).toBe(false)
    // The index starts at 0, so the pushes are revision 2 with `mine` and revision 3 with `mine,
    // too`. Either is recognized as the editor's own, so there is no conflict, yet `dirty` stays
    // because no save was confirmed.
    for (const [revision, scene] of ['mine', 'mine, too'].entries()) {
      sessions.receive(design({ revision: revision + 2, scene }))
      expect([hasConflict(session), session.dirty]).toEqual([false, true])
    }
  })
})
