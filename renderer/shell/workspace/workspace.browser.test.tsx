/*
 * Drives the whole main window in a browser against a recorded bridge. Each test opens a design,
 * then plays the host by handing further snapshots to the workspace, and checks what a person
 * would see or where the keyboard is. The studio that is returned gives the tests direct access to
 * views, sessions and errors.
 */
import { type Design, readSnapshot, type Snapshot } from 'renderer/bridge'
import { editorCode } from 'renderer/editor'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { createStudio } from '../studio/createStudio'
import { StudioContext } from '../studio/StudioContext'
import { MainWindow } from '../window/MainWindow'

const tabs = [
  { id: 'front', kind: 'design' as const, name: 'Front' },
  { id: 'back', kind: 'design' as const, name: 'Back' },
]

/**
 * Without other fields this is a design with one tab and no scene, and the agent works in the tab
 * that is selected.
 */
const design = (fields: Partial<Design> = {}): Design => ({
  id: 'd',
  title: 'Poster',
  revision: 1,
  scene: null,
  workingTabId: 'front',
  selectedTabId: 'front',
  tabs: [tabs[0]!],
  ...fields,
})

/**
 * Sign-in, onboarding, consent and the welcome are all settled here, so that the tests begin in
 * the workspace itself.
 */
const snapshot = (active: Design | null): Snapshot =>
  readSnapshot({
    account: { signedIn: true, checked: true },
    analyticsConsentChecked: true,
    preferences: { theme: 'light', onboarded: true, analyticsConsent: 'denied' },
    providers: { models: [{ key: 'claude:sonnet', provider: 'claude', label: 'Sonnet' }] },
    documents: active ? [active] : [],
    active,
    busy: false,
    welcomeIntro: 'off',
  })

/** The window with this design in the workspace. */
function openWorkspace(active: Design, answers: Parameters<typeof recordBridge>[0] = {}) {
  // The snapshot is taken and the workspace chosen before anything is drawn, so the first render
  // already has its design.
  recordBridge(answers)
  const studio = createStudio()
  studio.workspace.takeSnapshot(snapshot(active))
  studio.opening.showWorkspace(active)
  show(
    <StudioContext value={studio}>
      <MainWindow />
    </StudioContext>,
  )
  return studio
}

const composer = page.getByRole('textbox', { name: 'Message' })

test('a design comes back although its selected tab cannot be opened', async () => {
  // The agent works in Front while Back is selected, which is what makes the workspace ask the
  // host for a view of Back.
  const active = design({ selectedTabId: 'back', tabs })
  // Only the first request is answered; each later one is refused.
  const tabOpen = vi
    .fn()
    .mockResolvedValueOnce({ ...active, workingTabId: 'back' })
    .mockRejectedValue(new Error('Busy'))
  const { opening, workspace } = openWorkspace(active, { tabOpen })
  await expect.element(composer).toHaveAttribute('placeholder', 'Message about Back…')
  opening.showView('Styles')
  await expect.element(composer).not.toBeInTheDocument()
  // The design goes away entirely and returns, so Back has to be asked for again. That request
  // fails, and the tab that the agent works in shows instead of an empty workspace.
  workspace.takeSnapshot(snapshot(null))
  workspace.takeSnapshot(snapshot(active))
  opening.showWorkspace(active)
  await expect.element(composer).toHaveAttribute('placeholder', 'Message about Front…')
})

test.each([
  ['without a canvas one can write to the agent at once', null, true],
  ['beside a canvas the keys are those of the canvas', 'first', false],
])('%s', async (_, scene, isComposers) => {
  openWorkspace(design({ scene }))
  await expect.element(composer).toBeVisible()
  await expect.poll(() => document.activeElement === composer.element()).toBe(isComposers)
})

test('the first tab that the agent adds is marked as new', async () => {
  const { workspace } = openWorkspace(design())
  await expect.element(composer).toBeVisible()
  // The tab is new only by comparison with the earlier snapshot, which had just Front. This covers
  // the step from one tab to two.
  workspace.takeSnapshot(snapshot(design({ tabs: [tabs[0]!, { ...tabs[1]!, openedBy: 'agent' }] })))
  await expect.element(page.getByRole('tab', { name: 'Back' }).getByRole('img', { name: 'New' })).toBeVisible()
})

test('questions that were put aside stay aside when the person comes back', async () => {
  const questions = [{ id: 'q', title: 'Which size?', options: ['A4', 'A3'] }]
  const active = design({ questionnaire: { id: 'one', questions } })
  const { opening } = openWorkspace(active)
  await page.getByRole('button', { name: 'Stop questions and reply directly' }).click()
  opening.showView('Styles')
  // Waits until the workspace is really gone. What was put aside must be remembered outside of it,
  // by the id of the questionnaire.
  await expect.element(composer).not.toBeInTheDocument()
  opening.showWorkspace(active)
  await expect.element(composer).toBeVisible()
  await expect.element(page.getByText('Which size?')).not.toBeInTheDocument()
})

test('a tool that was allowed makes room for the next one at once, unless the answer doesn’t arrive', async () => {
  // Keeps only the reject functions, so no answer ever succeeds and the test decides when one
  // fails.
  const answers: ((error: Error) => void)[] = []
  const answerPermission = () => new Promise((_, refuse) => answers.push(refuse))
  const { workspace } = openWorkspace(design(), { answerPermission })
  // Requests are listed by design id, and both wait from the start; the second shows only once the
  // first is out of the way.
  const permissions = { d: ['read', 'erase'].map((tool) => ({ id: tool, server: 'notes', tool, fields: [], raw: '' })) }
  workspace.takeSnapshot({ ...snapshot(design()), permissions })
  const card = (tool: string) => page.getByRole('region', { name: `Allow notes to run ${tool}?` })
  await card('read').getByRole('button', { name: 'Allow once' }).click()
  await expect.element(card('erase')).toBeVisible()
  // The next card was already visible while the first answer was still under way. Its failure has
  // to bring the first card back, or the permission would be lost unnoticed.
  answers[0]!(new Error('Offline'))
  await expect.element(card('read')).toBeVisible()
})

test('a note for the agent stays with its design', async () => {
  const review = { kind: 'images' as const, items: [{ uri: 'a', url: 'data:,' }] }
  const first = design({ review, workflowPhase: 'working' })
  // The two designs differ in nothing but their id, so only the id can keep the note of one out of
  // the field of the other.
  const second = { ...first, id: 'e' }
  const { workspace } = openWorkspace(first)
  const note = page.getByRole('textbox', { name: 'Note for the agent' })
  await note.fill('Warmer')
  workspace.takeSnapshot(snapshot(second))
  await expect.element(note).toHaveValue('')
  workspace.takeSnapshot(snapshot(first))
  await expect.element(note).toHaveValue('Warmer')
})

test('once the person has chosen between two versions, nothing speaks of them any more', async () => {
  const { workspace, requests } = openWorkspace(design({ scene: 'first' }))
  // The session counts as changed before a newer revision arrives, so that the person's version
  // and the agent's stand against each other.
  workspace.sessions.changed(workspace.session!)
  workspace.takeSnapshot(snapshot(design({ scene: 'second', revision: 2 })))
  // This message also contains the word "version", so the last check covers the error as well as
  // the choice itself.
  requests.error.set('The design has a newer version.')
  await page.getByRole('button', { name: "Show the agent's version" }).click()
  // The pressed button disappears with the choice, and the keyboard must not be left without a
  // place.
  await expect.element(composer).toHaveFocus()
  await expect.element(page.getByText(/version/)).not.toBeInTheDocument()
})

test('however much an editor has to tell, the composer keeps its place', async () => {
  const { workspace } = openWorkspace(design())
  await expect.element(composer).toBeVisible()
  const column = composer.element().closest<HTMLElement>('.chat') ?? expect.fail('No chat')
  column.style.height = '600px'
  // The notice alone is as tall as the column. If it were not confined, the content would grow
  // beyond 600 and push the composer out of sight.
  const notice = document.createElement('div')
  notice.style.height = '600px'
  workspace.noticesPlace.current?.append(notice)
  expect(column.scrollHeight).toBe(600)
})

test('whoever leaves a design for a list goes on by keyboard at its name', async () => {
  const { opening } = openWorkspace(design())
  await expect.element(composer).toHaveFocus()
  opening.showView('Designs')
  await expect.element(page.getByRole('button', { name: 'Designs', exact: true })).toHaveFocus()
})

test('an editor with unsaved edits outlives another look at the welcome', async () => {
  // Loads the editor's code beforehand, so that the wait below is for the editor to appear and not
  // for its code.
  await editorCode.fetch()
  const config = { setup: 'vertical-stack', page: { width: 100, height: 100 } } as Design['config']
  const { workspace, replaysWelcome } = openWorkspace(design({ config, workflowPhase: 'working' }))
  const editor = await vi.waitFor(
    () => document.querySelector('.document-panel .brisel-editor-surface') ?? expect.fail('No editor yet'),
  )
  // Sets the flag directly in place of a real edit.
  Object.assign(workspace.session!, { dirty: true })
  const leavePage = vi.fn()
  // An element inside the editor that reports when it is taken out of the page. A check of the
  // editor at the end would miss a removal that was followed by a return.
  class Witness extends HTMLElement {
    disconnectedCallback() {
      leavePage()
    }
    /**
     * With this callback present, the browser calls it for a move that keeps the element's state,
     * instead of the disconnect callback. Such a move is therefore allowed, and only a true
     * removal is reported.
     */
    connectedMoveCallback() {}
  }
  customElements.define('editor-witness', Witness)
  editor.append(new Witness())
  replaysWelcome.set(true)
  await expect.element(page.getByRole('button', { name: 'Get started' })).toBeVisible()
  expect(editor.isConnected).toBe(true)
  // Not for a moment, or it would read its styles anew.
  expect(leavePage).not.toHaveBeenCalled()
})

test('after an answer to a suggestion the keyboard is at the composer', async () => {
  const question = { id: 'dark', title: 'Posters in the dark scheme?', yes: 'Yes', no: 'No' }
  // The same card with or without its answers, so that the host's reply can be played as a second
  // snapshot.
  const style = (answers?: Record<string, 'yes'>) =>
    design({
      brandKitId: 's',
      messages: [
        {
          role: 'assistant',
          content: '',
          timeline: [{ type: 'styleQuestions', id: 'card', questions: [question], answers }],
        },
      ],
    })
  const { workspace } = openWorkspace(style(), {
    // The answered state arrives while the request is still being handled, so the pressed radio
    // button may be gone before the answer is complete.
    answerStyleQuestions: () => workspace.takeSnapshot(snapshot(style({ dark: 'yes' }))),
  })
  await page.getByRole('radio', { name: 'Yes' }).click()
  await expect.element(page.getByText('Answered')).toBeVisible()
  await expect.element(composer).toHaveFocus()
})
