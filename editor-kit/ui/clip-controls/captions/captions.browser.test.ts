/*
 * Works the caption panel in a real browser, by mouse, keyboard and file upload, and compares what
 * the engine then holds with expected texts and times. Each test starts from the shared editor
 * with the panel open. Changes reach the engine and the page with a delay, so most results are
 * polled rather than read once. The steps within a test build on each other, above all where undo
 * walks back through them.
 */
import { isMacPlatform } from 'editor-kit/api'
import { contentFolder } from 'editor-kit/module'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { CaptionStylesAssetSource } from 'editor-kit/ui/library'
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { addCaption, findCaptionTrack } from './captionEdits'

let at: EditorAtWork

beforeEach(async () => {
  at = await sharedEditor()
  // Longer than any captions made below, which end after 6 seconds at the latest.
  at.engine.block.setDuration(at.page, 20)
  at.trelvo.ui.openPanel('//zv.zelvan.panel/inspector/caption')
})

/**
 * Gives text, start and duration of each caption in the order of the track, or an empty list
 * without a track. Rounding to two places and turning the text back into a number keeps sums such
 * as 0.1 + 0.2 comparable.
 */
function captions() {
  const { block } = at.engine
  const track = findCaptionTrack(at.engine)
  return (track === undefined ? [] : block.getChildren(track)).map((id) => [
    block.getString(id, 'text/text'),
    +block.getTimeOffset(id).toFixed(2),
    +block.getDuration(id).toFixed(2),
  ])
}

test('captions are written one after the other, cut in two and joined again by the keyboard', async () => {
  // The editor lives in a shadow root, for which document.activeElement would give just the host
  // element.
  const focused = () => (at.view.getRootNode() as ShadowRoot).activeElement as HTMLTextAreaElement | null
  await userEvent.click(page.getByRole('button', { name: 'Create manually' }))
  await expect.poll(() => focused()?.name).toBe('captionContent')
  expect(captions()).toEqual([['', 0, 3]])
  const { block, scene } = at.engine
  const [caption] = block.findAllSelected()
  const sizes = block.getTextFontSizes(caption!, { unit: scene.getDesignUnit() })
  // The size is 0.05 of the page's shorter side, as furnishCaptions sets it.
  expect(sizes[0]! / Math.min(block.getWidth(at.page), block.getHeight(at.page))).toBeCloseTo(0.05)
  await userEvent.keyboard('Hello{Enter}')
  await expect.poll(captions).toEqual([
    ['Hello', 0, 3],
    ['', 3, 3],
  ])
  await expect.poll(() => focused()?.value).toBe('')
  await userEvent.keyboard('ab def')
  // Four steps back from the end of the six characters put the cursor after "ab". The 3 seconds
  // are divided like the text: 2 of 6 characters get 1 second, the other 4 get 2.
  await userEvent.keyboard('{ArrowLeft}{ArrowLeft}{ArrowLeft}{ArrowLeft}{Enter}')
  const cut = [
    ['Hello', 0, 3],
    ['ab', 3, 1],
    [' def', 4, 2],
  ]
  await expect.poll(captions).toEqual(cut)
  const fields = () => [...at.view.querySelectorAll<HTMLTextAreaElement>('textarea')].map(({ value }) => value)
  await expect.poll(fields).toEqual(['Hello', 'ab', ' def'])
  await expect.poll(() => focused()?.value).toBe(' def')
  // The cursor stands at the beginning of " def". Joining puts one space after "ab" and drops the
  // leading one of the second text, so no double space arises, and the duration is again 6 - 3 =
  // 3.
  await userEvent.keyboard('{Backspace}')
  await expect.poll(captions).toEqual([
    ['Hello', 0, 3],
    ['ab def', 3, 3],
  ])
  await expect.poll(() => [focused()?.value, focused()?.selectionStart]).toEqual(['ab def', 'ab '.length])
  // The Z of a German keyboard stands where others have their Y.
  const undo = { key: 'z', code: 'KeyY', [isMacPlatform() ? 'metaKey' : 'ctrlKey']: true, bubbles: true }
  // Undo has to go by the letter and not by the place of the key; here one step takes back the
  // joining.
  focused()?.dispatchEvent(new KeyboardEvent('keydown', undo))
  await expect.poll(captions).toEqual(cut)
  // The first z takes back the cut, the second the typing of "ab def", which is a single step
  // although it was six keys.
  await userEvent.keyboard('{ControlOrMeta>}zz{/ControlOrMeta}')
  await expect.poll(captions).toEqual([
    ['Hello', 0, 3],
    ['', 3, 3],
  ])
  await userEvent.keyboard('{ControlOrMeta>}z{/ControlOrMeta}')
  await expect.poll(captions).toEqual([['Hello', 0, 3]])
  // The field that had the focus is gone with its caption, so the one before takes over.
  await expect.poll(() => focused()?.value).toBe('Hello')
  at.trelvo.ui.closePanel('*')
})

test('captions that are added where no time is left lie over no other one', async () => {
  const { engine } = at
  await addCaption(engine, undefined, 'en')
  const [first] = engine.block.findAllSelected()
  await addCaption(engine, first, 'en')
  // Leaves the first caption at 0 to 0.1 and the second, which is still selected, at 0.1 to 3.1,
  // so that they touch and the first can't be made any shorter.
  engine.block.setDuration(first!, 0.1)
  engine.block.setTimeOffset(engine.block.findAllSelected()[0]!, 0.1)
  // Half of 0.1 is below the shortest duration, so the new caption gets 0.1 to 0.2 and the long
  // one begins at 0.2 instead. The next addition pushes both along, and the long one ends at 3.1
  // as before: 0.3 + 2.8.
  await addCaption(engine, first, 'en')
  await addCaption(engine, first, 'en')
  expect(captions()).toEqual([
    ['', 0, 0.1],
    ['', 0.1, 0.1],
    ['', 0.2, 0.1],
    ['', 0.3, 2.8],
  ])
})

test('captions come from a file; one without any leaves those that there are', async () => {
  const bringIn = async (text: string) => {
    const find = () => at.view.querySelector<HTMLInputElement>('input[name="caption-import-file"]')
    await expect.poll(find).toBeTruthy()
    await userEvent.upload(find()!, new File([text], 'film.srt', { type: 'application/x-subrip' }))
  }
  // The import fails, and the dialog it opens has to be closed by its button before the next file.
  await bringIn('no times')
  await userEvent.click(page.getByRole('button', { name: 'Back', exact: true }))
  expect(captions()).toEqual([])
  // From 1 to 2.5 seconds, which makes a duration of 1.5.
  await bringIn('1\n00:00:01,000 --> 00:00:02,500\nHello\n')
  await expect.poll(captions).toEqual([['Hello', 1, 1.5]])
  at.trelvo.ui.closePanel('*')
})

test('the focus may come to a field whose caption has just gone', async () => {
  // An exception in a focus listener doesn't come out of focus() but arrives at the window as an
  // error event, hence the listener there.
  const failed = vi.fn((event: Event) => event.preventDefault())
  window.addEventListener('error', failed)
  await userEvent.click(page.getByRole('button', { name: 'Create manually' }))
  const find = () => at.view.querySelector<HTMLTextAreaElement>('textarea[name="captionContent"]')
  await expect.poll(find).toBeTruthy()
  const field = find()!
  field.blur()
  // Nothing is awaited between this and the focus, so the field is still on the page while its
  // block is already gone.
  at.engine.block.destroy(at.engine.block.findAllSelected()[0]!)
  field.focus()
  window.removeEventListener('error', failed)
  expect(failed).not.toHaveBeenCalled()
  at.trelvo.ui.closePanel('*')
})

test('a first caption has the usual look, and another style is chosen and taken back for all of them', async () => {
  const { trelvo, engine } = at
  const baseURL = new URL(contentFolder, document.baseURI).href
  const styles = new CaptionStylesAssetSource({ baseURL })
  // Has to come before the first caption: without this source the default look is skipped.
  await trelvo.addPlugin(styles)
  trelvo.ui.openPanel('//zv.zelvan.panel/inspector/caption')
  const { block } = engine
  // The two styles are told apart by stroke and background: the outline has just the first, the
  // box just the second.
  const looks = () =>
    block.findByType('caption').map((id) => [block.isStrokeEnabled(id), block.isBackgroundColorEnabled(id)])
  const [outlined, boxed] = [
    [true, false],
    [false, true],
  ]
  await userEvent.click(page.getByRole('button', { name: 'Create manually' }))
  await expect.poll(looks).toEqual([outlined])
  await userEvent.click(page.getByRole('button', { name: 'Add caption' }))
  await expect.poll(looks).toEqual([outlined, outlined])
  await userEvent.click(page.getByRole('tab', { name: 'Style' }))
  await userEvent.click(page.getByRole('button', { name: 'Box' }))
  await expect.poll(looks).toEqual([boxed, boxed])
  const chosen = () => at.view.querySelector('label[data-active]')?.textContent
  await expect.poll(chosen).toBe('Box')
  await expect.element(page.getByRole('button', { name: 'Box' })).toHaveAttribute('aria-pressed', 'true')
  await expect.element(page.getByRole('button', { name: 'Outline' })).toHaveAttribute('aria-pressed', 'false')
  // Three steps back: the box style, the second caption, then the first one. The look of the first
  // has no step of its own, or a caption without an outline would show up in between.
  for (const expected of [[outlined, outlined], [outlined], []]) {
    engine.editor.undo()
    expect(looks()).toEqual(expected)
    if (expected.length > 0) await expect.poll(chosen).toBe('Outline')
  }
  trelvo.ui.closePanel('*')
  styles.cleanup({ engine, trelvo })
})
