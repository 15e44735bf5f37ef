/*
 * Drives two one-second clips, at 0 and 2 seconds, by real key presses and compares their offsets,
 * durations and recorded undo steps. The first clip is selected by a click, the second by focus
 * and Enter, and the later expectations build on the earlier moves.
 */
import type { BlockId } from 'editor-kit/module'
import { sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { expect, test } from 'vitest'
import { userEvent } from 'vitest/browser'

test('the arrow keys move the selected clips, whether one was pressed or reached by the keyboard', async () => {
  const at = await sharedEditor()
  const { block, editor } = at.engine
  const track = block.create('track')
  block.appendChild(at.page, track)
  block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
  const clips = [0, 2].map((start) => {
    const clip = at.addRectangle()
    block.appendChild(track, clip)
    block.setTimeOffset(clip, start)
    block.setDuration(clip, 1)
    return clip
  }) as [BlockId, BlockId]
  editor.addUndoStep()
  // Drops the steps of the setup, so that the list compared below holds what the keys did.
  at.steps.length = 0
  const times = () => clips.map((clip) => [block.getTimeOffset(clip), +block.getDuration(clip).toFixed(1)])
  const find = (selector: string) => at.view.querySelector<HTMLElement>(selector)

  await expect.poll(() => find(`#clip-${clips[1]}`)).toBeTruthy()
  await userEvent.click(find(`#clip-${clips[0]}`)!)
  await userEvent.keyboard('{ArrowRight}{ArrowLeft}{ArrowLeft}')
  expect(times()).toEqual([
    [0, 1],
    [2, 1],
  ])
  // Focus without a press, so it is Enter that selects this clip. Shift then takes it from 2 to 1,
  // and Control lengthens it to 1.1.
  find(`#clip-${clips[1]} [data-clip-focus-target]`)!.focus()
  await userEvent.keyboard('{Enter}{Shift>}{ArrowLeft}{/Shift}{Control>}{ArrowRight}{/Control}')
  expect(times()).toEqual([
    [0, 1],
    [1, 1.1],
  ])
  await expect.poll(() => at.steps).toEqual([...Array(3).fill('action.block.move'), 'action.property.update'])
  await at.trelvo.actions.run('history.undo')
  expect(times()[1]).toEqual([1, 1])

  // The clip is still selected here, but the focus is outside the places where clip keys count.
  find('[role="slider"]')!.focus()
  await userEvent.keyboard('{ArrowRight}')
  expect(times()[1], 'the play head has keys of its own').toEqual([1, 1])
})
