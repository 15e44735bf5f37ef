/*
 * Runs the setup chooser and the pack install sheet in a browser against a recorded bridge. `host`
 * answers requests with the handlers a test gives, keeps the callbacks the components register,
 * and lets the test push snapshots or offer a choice as the host would. Each test calls `host`
 * before `show`, so that the bridge is in place when the component first asks for it. What a
 * person would see is checked by role and text, what was sent by the recorded `requests`.
 */
import type { Bridge, PackSheet, SetupChoice, Snapshot } from 'renderer/bridge'
import { recordBridge, show } from 'renderer/interface/testing'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { PackInstallSheet } from './PackInstallSheet'
import { SetupChooser } from './SetupChooser'

const dialog = page.getByRole('dialog')
/**
 * A shallow merge: a field in `more` replaces the default as a whole. The account is signed in by
 * default because the install sheet stays away otherwise.
 */
const state = (more: Partial<Snapshot> = {}) =>
  ({ account: { signedIn: true, checked: true }, preferences: { theme: 'light' }, ...more }) as Snapshot

/** The host's side of the two dialogs. */
function host(answers: Parameters<typeof recordBridge>[0] = {}) {
  const pushes = new Set<(snapshot: Snapshot) => void>()
  // Does nothing until a component registers, so a choice offered before `show` is lost.
  let offer: Parameters<Bridge['onChooseSetup']>[0] = () => {}
  const requests = recordBridge(answers, {
    subscribe: (callback) => {
      pushes.add(callback)
      return () => pushes.delete(callback)
    },
    onChooseSetup: (callback) => {
      offer = callback
      return () => {}
    },
  })
  return {
    requests,
    // The wrapper looks up `offer` at the time of the call. Returning the variable itself would
    // hand out the empty function it starts with.
    offer: (choice: SetupChoice) => offer(choice),
    push: (more: Partial<Snapshot>) => {
      // Every snapshot is built from the defaults again, so nothing carries over from an earlier
      // push. Leaving `account` out after a signed-out push signs the person in.
      for (const push of pushes) push(state(more))
    },
  }
}

/**
 * The suggestion is the middle setup, so the test can tell it from merely taking the first. The
 * one with a `problem` is expected to be disabled.
 */
const choice = (id: string): SetupChoice => ({
  id,
  title: `Menu ${id}`,
  suggested: 'slide-deck',
  setups: [
    { id: 'filmstrip', label: 'Carousel', useWhen: 'Posts that people swipe through' },
    { id: 'slide-deck', label: 'Slides', useWhen: 'Slides for a talk' },
    { id: 'video-timeline', label: 'Video', useWhen: 'One video', problem: 'This design has no timeline.' },
  ],
})

test('design files without an editor are asked about one after the other, and a refusal leaves the choice', async () => {
  // Read anew at each `chooseSetup`: the first attempt is rejected, and once this is cleared the
  // second goes through.
  let refusal: Error | undefined = new Error('The file is gone.')
  const { requests, offer } = host({
    takeSetupChoices: () => [choice('1')],
    chooseSetup: () => refusal && Promise.reject(refusal),
  })
  show(<SetupChooser />)
  await expect.element(dialog).toHaveAccessibleName('Open “Menu 1” as…')
  // Choice 1 is already on screen through `takeSetupChoices`. Offering it again must not queue it
  // twice, which shows below when choice 2 follows directly on the answer to 1.
  offer(choice('1'))
  offer(choice('2'))
  await expect.element(page.getByRole('radio', { name: 'Slides' })).toHaveFocus()
  await expect.element(page.getByRole('radio', { name: 'Video' })).toBeDisabled()
  // Focus is on Slides, the suggestion. One step up selects Carousel, and Enter submits it.
  await userEvent.keyboard('{ArrowUp}{Enter}')
  await expect.element(page.getByRole('alert')).toHaveTextContent('The file is gone.')
  refusal = undefined
  await page.getByRole('button', { name: 'Open' }).click()
  // Nothing was selected again after the refusal, so `filmstrip` here proves that the choice
  // survived it.
  expect(requests.at(-1)).toEqual(['chooseSetup', { id: '1', setup: 'filmstrip' }])
  await expect.element(dialog).toHaveAccessibleName('Open “Menu 2” as…')
  await userEvent.keyboard('{Escape}')
  await expect.element(dialog).not.toBeInTheDocument()
  expect(requests.at(-1)).toEqual(['cancelSetup', { id: '2' }])
})

test('only a whole click beside the dialog cancels it', async () => {
  const { requests } = host({ takeSetupChoices: () => [choice('1')] })
  show(<SetupChooser />)
  await expect.element(dialog).toBeVisible()
  // Rendering may already have sent requests, so the count is taken here and compared after the
  // first press.
  const sent = requests.length
  const press = (type: string, target: Element) => target.dispatchEvent(new PointerEvent(type, { bubbles: true }))
  // A press that begins on the heading and ends outside, as when text is selected by dragging,
  // must not cancel. An event aimed at the dialog element itself stands for one beside its
  // content.
  press('pointerdown', dialog.getByRole('heading').element())
  press('click', dialog.element())
  expect(requests).toHaveLength(sent)
  press('pointerdown', dialog.element())
  press('click', dialog.element())
  expect(requests.at(-1)).toEqual(['cancelSetup', { id: '1' }])
})

/**
 * `templates` has a destination of its own in the summary, while `sounds` has none and shows the
 * fallback wording.
 */
const plan = {
  id: 'quiet',
  title: 'Quiet Forms',
  version: '2.0',
  outcome: 'installed',
  sources: [
    { kind: 'templates', items: 1 },
    { kind: 'sounds', items: 2 },
  ],
  styles: [{ title: 'Quiet' }],
  assets: { added: 12, present: 0 },
}
/**
 * One line per source, then the style, then the files. The counts 1 and 2 cover singular and
 * plural.
 */
const contents = [
  '1 template → the start page',
  '2 items → the editor’s libraries',
  'Style “Quiet” → Styles, read-only',
  '12 files added to the workspace, 0 there already',
]

// Each row gives the sheet's fields, the dialog's name, its list items and its buttons in document
// order.
test.each<[Partial<PackSheet>, string, readonly string[], readonly string[]]>([
  [{ phase: 'checking' }, 'Checking “quiet.brslpack”…', [], ['Close']],
  [{ phase: 'refused', error: 'It is damaged.' }, '“quiet.brslpack” can’t be installed', [], ['Close']],
  [{ phase: 'ready', plan }, 'Install “Quiet Forms”?', contents, ['Cancel', 'Install']],
  [
    { phase: 'ready', plan: { ...plan, outcome: 'upgraded', previous: '1.0' } },
    'Install “Quiet Forms”?',
    contents,
    ['Cancel', 'Upgrade'],
  ],
  [{ phase: 'ready', plan: { ...plan, outcome: 'unchanged' } }, 'Install “Quiet Forms”?', [], ['Close']],
  [{ phase: 'installing', plan }, 'Install “Quiet Forms”?', contents, ['Close', 'Installing…']],
  [{ phase: 'done', plan }, '“Quiet Forms” is installed', [], ['Close']],
])('a pack that is %j', async (sheet, heading, parts, buttons) => {
  const { push } = host()
  show(<PackInstallSheet />)
  // The row is spread last, so its phase replaces `ready`, which is there to satisfy the type.
  const packSheets = [{ id: 'p', name: 'quiet.brslpack', phase: 'ready' as const, ...sheet }]
  // The same sheet is pushed twice, first signed out and then signed in, so only the account can
  // account for the dialog appearing.
  push({ packSheets, account: { signedIn: false, checked: true } })
  await expect.element(dialog).not.toBeInTheDocument()
  push({ packSheets })
  await expect.element(dialog).toHaveAccessibleName(heading)
  // `elements()` reads what is there now without waiting, so the heading has to be awaited before
  // this is used.
  const texts = (role: 'listitem' | 'button') =>
    dialog
      .getByRole(role)
      .elements()
      .map(({ textContent }) => textContent)
  expect([texts('listitem'), texts('button')]).toEqual([parts, buttons])
})

test('design and pack files open wherever they are dropped, unless something else takes them', async () => {
  const { requests, push } = host({ openDroppedFiles: () => Promise.reject(new Error('“a.BRSL” is damaged.')) })
  show(<PackInstallSheet />)
  // `dispatchEvent` returns false once a handler has called `preventDefault` on a cancelable
  // event, so the negation means that somebody took it.
  const isTaken = (type: 'dragover' | 'drop', target: EventTarget, dataTransfer: DataTransfer) =>
    !target.dispatchEvent(new DragEvent(type, { dataTransfer, bubbles: true, cancelable: true }))
  const drop = (target: EventTarget, ...names: string[]) => {
    const dataTransfer = new DataTransfer()
    // The files are empty because only their names matter here.
    for (const name of names) dataTransfer.items.add(new File([], name))
    return isTaken('drop', target, dataTransfer)
  }
  // Stands for a part of the page that handles drops itself.
  const composer = document.body.appendChild(document.createElement('div'))
  composer.ondrop = (event) => event.preventDefault()
  // The browser would open a picture that nobody takes, and can't move a text that somebody else may take.
  expect(drop(document.body, 'photo.png')).toBe(true)
  const text = new DataTransfer()
  text.setData('text/plain', 'a word')
  expect(isTaken('dragover', document.body, text)).toBe(false)
  const link = new DataTransfer()
  link.setData('text/uri-list', 'https://elsewhere.test/')
  const field = document.body.appendChild(document.createElement('input'))
  // On the bare page the link is taken, or the browser would follow it. The input keeps its own
  // handling of dropped text.
  expect([document.body, field].map((target) => isTaken('drop', target, link))).toEqual([true, false])
  field.remove()
  // The div has already prevented the event by the time it bubbles up, so this design file must
  // not be opened as well. The empty `requests` below confirms it.
  drop(composer, 'a.brsl')
  composer.remove()
  expect(requests).toEqual([])
  // The picture is left out of the request and the other two are kept. `a.BRSL` shows that
  // capitals in the ending make no difference.
  expect(drop(document.body, 'photo.png', 'a.BRSL', 'b.zelvanpack')).toBe(true)
  await vi.waitFor(() => expect(requests).toEqual([['openDroppedFiles', { paths: ['a.BRSL', 'b.zelvanpack'] }]]))
  await expect.element(page.getByRole('alert')).toHaveTextContent('“a.BRSL” is damaged.')
  // A sheet that arrives takes the place of the earlier error.
  push({ packSheets: [{ id: 'p', name: 'quiet.brslpack', phase: 'ready', plan }] })
  await expect.element(dialog).toBeVisible()
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
})

test('the keyboard stays in the dialog while a pack is installed', async () => {
  const { push } = host()
  show(<PackInstallSheet />)
  // The id stays the same through the phases, so this is one sheet changing and not three sheets.
  const become = (phase: PackSheet['phase']) => push({ packSheets: [{ id: 'p', name: 'quiet.brslpack', phase, plan }] })
  become('ready')
  await expect.element(page.getByRole('button', { name: 'Install' })).toHaveFocus()
  become('installing')
  // The button that had the focus is now disabled and can't hold it. Focus must still end on Close
  // when the pack is done.
  await expect.element(page.getByRole('button', { name: 'Installing…' })).toBeDisabled()
  become('done')
  await expect.element(page.getByRole('button', { name: 'Close' })).toHaveFocus()
})
