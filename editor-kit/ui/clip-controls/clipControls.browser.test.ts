/*
 * Works the controls of a video clip in a real browser: trim, speed, volume, transitions and the
 * span of an animation's preview. Before each test two clips are laid end to end on one track, and
 * the module's variables point to them and to the fill of the first. The tests type or click in
 * the panels and then read the engine. They also look at the recorded steps, since one action of
 * the user should be one step to undo.
 */
import type { BlockId } from 'editor-kit/module'
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { previewSpan } from './animation/usePresetPreviewPlayer'

let at: EditorAtWork
let clip: BlockId
let next: BlockId
/**
 * The fill of the first clip. Trim, speed and volume are read from it, while duration and place
 * belong to the clip's block.
 */
let video: BlockId

const film = new URL('samples/clips/wide.mp4', document.baseURI).href

/** Two clips of four seconds on a track, of which the first is selected. */
beforeEach(async () => {
  at = await sharedEditor()
  const { block, editor } = at.engine
  block.setDuration(at.page, 8)
  const track = block.create('track')
  block.appendChild(at.page, track)
  ;[clip, next] = [0, 4].map((start) => {
    const id = at.addRectangle()
    const fill = block.createFill('video')
    block.setString(fill, 'fill/video/fileURI', film)
    block.setFill(id, fill)
    block.appendChild(track, id)
    block.setDuration(id, 4)
    block.setTimeOffset(id, start)
    return id
  }) as [BlockId, BlockId]
  video = block.getFill(clip)
  await Promise.all([clip, next].map((id) => block.forceLoadAVResource(block.getFill(id))))
  // As long as the clip itself, so the tests start from a trim of 0 and 4 with a duration of 4.
  block.setTrimLength(video, 4)
  // Closes the set-up as a step of its own, so that an undo in a test doesn't take the clips away
  // as well. Emptying the list of steps then leaves just those of the test to be counted.
  editor.addUndoStep()
  at.steps.length = 0
  at.select(clip)
})

/**
 * Trim offset, trim length and the clip's duration, in this order.
 */
const trimOf = () => {
  const { block } = at.engine
  return [block.getTrimOffset(video), block.getTrimLength(video), block.getDuration(clip)].map((n) => +n.toFixed(2))
}

test('a clip is trimmed by its beginning and its end, each a step, and set back; another element ends it', async () => {
  at.trelvo.ui.openPanel('//zv.zelvan.panel/inspector/trim')
  await expect.poll(() => at.engine.editor.getEditMode()).toBe('Trim')
  await userEvent.fill(page.getByLabelText('Time Start').last(), '1')
  await userEvent.keyboard('{Enter}')
  // The end stays at 4, so a start at 1 leaves 4 - 1 = 3 for both the trim and the clip.
  expect(trimOf()).toEqual([1, 3, 3])
  await userEvent.fill(page.getByLabelText('Time End').last(), '2.5')
  await userEvent.keyboard('{Enter}')
  // The end is typed as a time in the film, not as a length: 2.5 - 1 = 1.5.
  expect(trimOf()).toEqual([1, 1.5, 1.5])
  await userEvent.click(page.getByRole('button', { name: 'Reset video duration' }))
  expect(trimOf()).toEqual([0, 4, 4])
  await expect.poll(() => at.steps).toEqual(Array(3).fill('action.property.update'))
  // Takes back the reset alone, which shows that the three changes are separate steps.
  await at.trelvo.actions.run('history.undo')
  expect(trimOf()).toEqual([1, 1.5, 1.5])
  at.trelvo.ui.closePanel('*')
  const mode = () => at.engine.editor.getEditMode()
  await expect.poll(mode).toBe('Transform')
  at.trelvo.ui.setComponentOrder({ in: 'zv.zelvan.inspector.bar', when: { editMode: 'Trim' } }, [
    'zv.zelvan.trimControls.inspectorBar',
  ])
  // Set directly, without the panel, to see that the inspector bar's controls take the focus in
  // this mode.
  at.engine.editor.setEditMode('Trim')
  await expect.poll(() => getDeepActiveElement()?.getAttribute('name')).toBe('trimPlay')
  // The first one may be for the button's tooltip.
  const pressEscape = () => userEvent.keyboard('{Escape}').then(mode)
  await expect.poll(pressEscape).toBe('Transform')
  at.engine.editor.setEditMode('Trim')
  // Selecting something else has to end the trimming without any key.
  at.select(at.addRectangle())
  await expect.poll(mode).toBe('Transform')
})

test('a clip that gets too slow for its place moves to a track of its own; a duration that no speed gives is limited', async () => {
  const { block } = at.engine
  const track = block.getParent(clip)!
  block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
  at.trelvo.ui.openPanel('//zv.zelvan.panel/inspector/fill')
  const speed = page.getByLabelText('Select speed')
  await userEvent.fill(speed, '0.5')
  await userEvent.keyboard('{Enter}')
  // At half speed the 4 seconds take 8. The clip would then reach past 4, where the next one
  // begins, so it has to leave the track.
  expect([block.getPlaybackSpeed(video), block.getDuration(clip)]).toEqual([0.5, 8])
  expect(block.getParent(clip)).not.toBe(track)
  expect(block.getChildren(track)).toEqual([next])

  await userEvent.click(page.getByRole('button', { name: 'Toggle duration' }))
  await userEvent.fill(page.getByRole('spinbutton', { name: 'Duration' }), '0.1')
  await userEvent.keyboard('{Enter}')
  // Playing 4 seconds in 0.1 would need a speed of 40. The speed stops at 10, so the duration
  // becomes 4 / 10 = 0.4, and a notice says so.
  expect(block.getPlaybackSpeed(video)).toBe(10)
  expect(block.getDuration(clip)).toBeCloseTo(0.4)
  await expect.element(page.getByText('Speed limited.', { exact: false })).toBeVisible()
  await expect.poll(() => at.steps).toHaveLength(2)
  at.trelvo.ui.closePanel('*')
})

test('sound is lowered by the keyboard alone, which then goes on at the bar', async () => {
  at.trelvo.ui.setComponentOrder({ in: 'zv.zelvan.inspector.bar' }, ['zv.zelvan.volume.inspectorBar'])
  const button = page.getByRole('button', { name: /^Volume: / })
  await expect.element(button).toBeVisible()
  // The focus is set by code just this once; from here on the keys alone must reach the slider and
  // come back.
  button.element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => getDeepActiveElement()?.getAttribute('name')).toBe('volume')
  await userEvent.keyboard('{ArrowLeft}{Escape}')
  // One press of the arrow lowers the volume by 0.01 from 1. After Escape the focus must be on the
  // button again, or a keyboard user would lose the place in the bar.
  expect(at.engine.block.getVolume(video)).toBeCloseTo(0.99)
  await expect.poll(getDeepActiveElement).toBe(button.element())
})

test('a transition takes the place of the animations between two clips, as one step, and is played while its panel is open', async () => {
  const { block } = at.engine
  block.setOutAnimation(clip, block.createAnimation('fade'))
  block.setInAnimation(next, block.createAnimation('slide'))
  // Makes the two animations a step of their own, so that the undo at the end goes back to them
  // and not past them.
  at.engine.editor.addUndoStep()
  at.steps.length = 0
  const has = (id: BlockId) => block.isValid(id)
  // On a busy machine a second of a film may pass between two looks.
  const played = vi.spyOn(block, 'setPlaying')
  // Restores the method even if an expectation fails, so that the spy doesn't stay on the engine.
  // Until then the spy still calls the real method.
  onTestFinished(() => played.mockRestore())
  at.trelvo.ui.openPanel('//zv.zelvan.panel/inspector/transition')
  await userEvent.click(page.getByRole('button', { name: 'Push' }))
  await expect.poll(() => has(block.getTransition(clip))).toBe(true)
  await expect.poll(() => at.steps).toEqual(['action.property.update'])
  expect([block.getOutAnimation(clip), block.getInAnimation(next)].some(has)).toBe(false)
  // Looks for a past call instead of asking whether the page is playing, as the preview may be
  // over by then.
  await expect.poll(() => played.mock.calls).toContainEqual([at.page, true])
  at.trelvo.ui.closePanel('*')
  await expect.poll(() => block.isPlaying(at.page)).toBe(false)
  await at.trelvo.actions.run('history.undo')
  // One undo removes the transition and brings back both animations, so the exchange was a single
  // step.
  expect([has(block.getTransition(clip)), has(block.getOutAnimation(clip)), has(block.getInAnimation(next))]).toEqual([
    false,
    true,
    true,
  ])
})

// The clip runs from 2 to 6. What belongs to its end is counted back from 6, so 1 second begins at
// 5. An animation of 9 seconds is limited to the clip's 4 and begins with it at 2.
test.each([
  ['inAnimation', 1, 2, 1],
  ['outAnimation', 1, 5, 1],
  ['outAnimation', 9, 2, 4],
  ['transition', 0.5, 5.5, 0.5],
] as const)('an %s of %d s is shown from %d on', (type, duration, start, seconds) => {
  expect(previewSpan({ start: 2, end: 6 }, { type, duration })).toEqual({ start, seconds })
})
