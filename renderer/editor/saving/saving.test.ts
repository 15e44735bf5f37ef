/*
 * Checks the steps around a save: submissions, exports, thumbnails and the closing of the window.
 * The first tests give plain functions a hand-made session and stubs for saving and for the host,
 * so that each outcome can be forced. The last two run `SessionSaving` on real `EditorSessions`
 * with a stubbed `window.brisel`, since there the order of steps across both classes matters.
 */
import type { Design } from 'renderer/bridge'
import { holdForPerson } from 'renderer/interface'
import { expect, onTestFinished, test, vi } from 'vitest'
import type { EditorSession } from '../sessions/EditorSession'
import { EditorSessions } from '../sessions/EditorSessions'
import { exportNoticeText, exportWithNotice } from './exportWithNotice'
import { runAfterSave } from './runAfterSave'
import { SessionSaving } from './SessionSaving'
import { thumbnailAfterSave } from './saveSteps'

/**
 * Works as the real marks must for `runAfterSave`: a mark set by one call is seen by a second call
 * that starts before the first has ended.
 */
const submissions = () => {
  const ids = new Set<string>()
  return {
    has: (id: string) => ids.has(id),
    mark: (id: string, on: boolean) => void (on ? ids.add(id) : ids.delete(id)),
  }
}
/**
 * The defaults meet every condition under which `runAfterSave` saves first: a handle, ready,
 * dirty, and neither saving nor warming. A test overrides just the field that it is about.
 */
const session = (more: Partial<EditorSession> = {}) =>
  ({
    latest: { id: 'd', workingTabId: 't' },
    handle: { pageIndex: () => 2, exportFacts: () => undefined },
    ready: true,
    dirty: true,
    saving: false,
    warming: false,
    ...more,
  }) as EditorSession

test('edits are stored before a submission, which is alone meanwhile and leaves no mark when it fails', async () => {
  const marks = submissions()
  const steps: string[] = []
  const save = async () => void steps.push('save')
  const act = async () => {
    steps.push('act')
    // The outer call still holds its mark for `d` here, so the inner one answers false before it
    // saves or acts. That is why `steps` has one `save` and one `act`.
    expect(await runAfterSave('d', session(), marks, save, act)).toBe(false)
    throw new Error('Refused.')
  }
  await expect(runAfterSave('d', session(), marks, save, act)).rejects.toThrow('Refused.')
  expect(steps).toEqual(['save', 'act'])
  expect(marks.has('d')).toBe(false)
  // The mark is gone by now, so it is `saving` alone that refuses this call.
  expect(await runAfterSave('d', session({ saving: true }), marks, save, act)).toBe(false)
})

test('an export tells its file, or why there is none', async () => {
  const invoke = vi.fn(async () => '/home/ana/Export/flyer.png')
  const told: string[] = []
  const sinks = {
    showError: (text: string) => void told.push(text),
    showNotice: (text: string) => void told.push(text),
  }
  // Stands in for `runAfterSave` but stores nothing, so a dirty session is still dirty when the
  // action runs.
  const after = (saved: boolean) => async (_: string, action: () => Promise<unknown>) => {
    if (saved) await action()
    return saved
  }
  // A session without edits is exported straight away and `after` isn't called. This is the one
  // export that reaches the host.
  await exportWithNotice(session({ dirty: false }), 'png', after(true), invoke, sinks)
  await exportWithNotice(session(), 'png', after(false), invoke, sinks)
  // The action finds the session still dirty and throws before it sends anything, which gives the
  // third text.
  await exportWithNotice(session(), 'png', after(true), invoke, sinks)
  expect(told).toEqual([
    'Exported flyer.png to Export',
    'Your edits can be saved once the current save or reply has finished — export again then.',
    'The design could not be saved, so it was not exported.',
  ])
  expect(invoke).toHaveBeenCalledExactlyOnceWith('export', { id: 'd', tabId: 't', format: 'png', page: 2 })
})

test('an export tells of what AI suggested as it began, also to who has applied it meanwhile', async () => {
  const exported = session({ dirty: false, work: 'undecided' })
  const invoke = async () => {
    // The work is settled while the file is being made. The notice still has to mention AI,
    // because `exportWithNotice` reads `work` before it calls the host.
    Object.assign(exported, { work: 'none' })
    return 'flyer.png'
  }
  const sinks = { showError: vi.fn(), showNotice: vi.fn() }
  await exportWithNotice(exported, 'png', async () => true, invoke, sinks)
  expect(sinks.showNotice).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/without what AI suggests/))
})

test('a PDF is exported with the print marks that the editor shows, and nothing else is', async () => {
  // An answer of null is no path, so these exports end without a notice.
  const invoke = vi.fn(async () => null)
  const marks = { exportPdfWithCropMarks: true }
  const handle = { pageIndex: () => 0, printMarks: () => marks } as unknown as EditorSession['handle']
  const sinks = { showError: vi.fn(), showNotice: vi.fn() }
  // Marks go by how the format begins, so `pdfx4` gets them like `pdf`, and `png` doesn't although
  // the handle offers them.
  for (const format of ['pdf', 'pdfx4', 'png'] as const)
    await exportWithNotice(session({ dirty: false, handle }), format, async () => true, invoke, sinks)
  const payload = { id: 'd', tabId: 't', page: 0 }
  expect(invoke.mock.calls).toEqual([
    ['export', { ...payload, format: 'pdf', marks }],
    ['export', { ...payload, format: 'pdfx4', marks }],
    ['export', { ...payload, format: 'png' }],
  ])
})

test('an exported file is named as either system writes it', () => {
  // Without a `/` in it the path is split at backslashes, into `C:`, `Ana`, `Export` and
  // `flyer.png`. The last two make the sentence.
  expect(exportNoticeText('C:\\Ana\\Export\\flyer.png')).toBe('Exported flyer.png to Export')
  expect(exportNoticeText('flyer.png')).toBe('Exported flyer.png')
  expect(exportNoticeText('flyer.png', true)).toMatch(/^Exported flyer.png, without what AI suggests/)
})

test('a save waits for a thumbnail only so long, and never fails with it', async () => {
  const store = vi.fn()
  // This picture never comes, so the race is ended by the limit of 5 milliseconds.
  await thumbnailAfterSave({ shown: false, take: () => new Promise(() => {}), store, wait: 5 })
  // The failure is swallowed and ends the race at once, well before the default limit of 4000
  // milliseconds.
  await thumbnailAfterSave({ shown: false, take: () => Promise.reject(new Error('No page')), store })
  expect(store).not.toHaveBeenCalled()
})

test('the window knows of stored edits before the picture of the design is there, which may take long', async () => {
  const design = { id: 'd', title: 'Poster', revision: 1, scene: 'first' } as Design
  vi.stubGlobal('window', { brisel: { invoke: async () => ({ ...design, revision: 2, scene: 'mine' }) } })
  onTestFinished(() => void vi.unstubAllGlobals())
  const sessions = new EditorSessions()
  const left = sessions.receive(design)
  // Both start as true, so the test also fails if no thumbnail is taken or if `touch` isn't called
  // before it.
  let [isKnownDirty, wasWhenPictured] = [true, true]
  const handle = {
    caughtUp: async () => {},
    save: async () => ({ scene: 'mine' }),
    async thumbnail() {
      wasWhenPictured = isKnownDirty
      return ''
    },
  }
  sessions.mounted(left, handle as never)
  sessions.editorReady(left)
  sessions.changed(left)
  const touch = () => void (isKnownDirty = left.dirty)
  // Off screen, the editor has to bring its thumbnail with the save; for one on screen
  // `thumbnailAfterSave` returns without taking any.
  const window = { sessions, isOnScreen: () => false, takeStored() {}, touch }
  await new SessionSaving(window as never, submissions(), () => {}).saveEditorSession(left)
  expect(wasWhenPictured).toBe(false)
})

test('what is still being generated is lost only to a person who closes the window again', async () => {
  const invoke = vi.fn(async () => undefined)
  vi.stubGlobal('window', { brisel: { invoke } })
  onTestFinished(() => void vi.unstubAllGlobals())
  const sessions = new EditorSessions()
  const saving = new SessionSaving(
    { sessions, isOnScreen: () => false, isDeleted: () => false } as never,
    submissions(),
    () => {},
  )
  onTestFinished(holdForPerson(saving))
  const design = sessions.receive({ id: 'd', title: 'Poster', revision: 1, scene: 'first' } as Design)
  sessions.worksOn(design, 'generating')
  await saving.saveBeforeClosing()
  const error = 'Something is still being generated and would be lost. Wait for it, or close again to give it up.'
  expect(invoke).toHaveBeenLastCalledWith('closeAfterSave', { error })
  // Nothing has changed since the first try. Asking a second time is itself the decision to give
  // the work up, so no error is sent.
  await saving.saveBeforeClosing()
  expect(invoke).toHaveBeenLastCalledWith('closeAfterSave', undefined)
})
