/*
 * Runs the timeline in a real browser against a shared editor, with clips dragged by pointer,
 * touched, and reached by keyboard. Each test starts from three managed background clips, adds its
 * own, and calls finish so that building counts as one undo step and the rows have settled.
 * Gestures then go through pullClip or raw events, and the results are read from the engine, the
 * focused element or the layout. Much is polled, since engine updates and drawing follow an action
 * later.
 */
import type { BlockId } from 'editor-kit/module'
import { getDeepActiveElement } from 'editor-kit/ui/design-system'
import { type EditorAtWork, sharedEditor } from 'editor-kit/ui/editor/testing/sharedEditor'
import { documentFocusId } from 'editor-kit/ui/stores'
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest'
import { cdp, userEvent } from 'vitest/browser'
import { clipIn, frame, pullClip, second } from './testing/pullClip'

let at: EditorAtWork
let scenes: readonly BlockId[]

/** Three clips of three seconds in the background. */
beforeEach(async () => {
  at = await sharedEditor()
  const { block, editor } = at.engine
  await at.trelvo.actions.run('timeline.zoom.reset')
  const track = addTrack('track', true)
  // The clips lie end to end at 0, 3 and 6 seconds, which makes a page of nine seconds, as its
  // duration comes from this track.
  scenes = [0, 1, 2].map((index) => addClip(track, index * 3, 3))
  block.setPageDurationSource(at.page, track)
  await finish()
  editor.setEditMode('Transform')
  await expect.poll(() => clip(scenes[2]!)).toBeTruthy()
})

function addTrack(type: 'track' | 'captionTrack', isManaged = false): BlockId {
  const { block } = at.engine
  const track = block.create(type)
  block.appendChild(at.page, track)
  // Only the plain track is given this setting. When it is on, the engine places the clips one
  // after another and closes gaps by itself.
  if (type === 'track') block.setBool(track, 'track/automaticallyManageBlockOffsets', isManaged)
  return track
}

/**
 * The default creates a new rectangle on each call, while passing an id lets a test place a
 * caption or a prepared block.
 */
function addClip(parent: BlockId, start: number, duration: number, id = at.addRectangle()): BlockId {
  const { block } = at.engine
  block.appendChild(parent, id)
  block.setTimeOffset(id, start)
  block.setDuration(id, duration)
  return id
}

/** Makes what was built one step, and waits until it is seen: rows that change end a gesture. */
async function finish(): Promise<void> {
  at.engine.editor.addUndoStep()
  for (let update = 0; update < 3; update++) await at.engine.reactor.nextReaction
  await frame()
  // The list is emptied in place, so that a test counts only the steps that it makes itself.
  at.steps.length = 0
}

const clip = (id: BlockId) => clipIn(at.view, id)
/**
 * A clip from 2 to 5 seconds reads '2+3', start and duration. Rounding to two decimals hides float
 * noise, and the unary plus drops trailing zeros.
 */
const times = (...ids: readonly BlockId[]) =>
  ids.map((id) => `${+at.engine.block.getTimeOffset(id).toFixed(2)}+${+at.engine.block.getDuration(id).toFixed(2)}`)

const pull = (id: BlockId, ...rest: Rest<Parameters<typeof pullClip>>) => pullClip(at.view, id, ...rest)
/**
 * Drops the view and the id from the parameters of pullClip, so that pull keeps the types of all
 * that follow.
 */
type Rest<Parameters> = Parameters extends [unknown, unknown, ...infer Others] ? Others : never

test('a clip goes as far as the hand, also when the press closes a panel beside the timeline', async () => {
  const text = addClip(addTrack('track'), 1, 3)
  await finish()
  const host = document.querySelector('main')!
  host.style.marginLeft = '200px'
  onTestFinished(() => void host.style.removeProperty('margin-left'))
  await expect.poll(() => clip(text)).toBeTruthy()
  // The press moves the whole view 200 pixels to the left, which is five seconds at this zoom. The
  // clip must still move by the one second that the pointer travels.
  window.addEventListener('pointerdown', () => host.style.removeProperty('margin-left'), { once: true })
  await pull(text, [second, 0])
  expect(times(text)).toEqual(['2+3'])
})

test('clips are moved, pushed and trimmed, and get rows of their own, each as one step', async () => {
  const { block } = at.engine
  const row = addTrack('track')
  const [a, b] = [addClip(row, 0, 2), addClip(row, 4, 2)]
  await finish()
  // Escape comes before the release, so the drag is dropped: both times stay and no step is
  // recorded, but the clip remains selected.
  await pull(a, [second, 0], undefined, () => userEvent.keyboard('{Escape}'))
  expect([...times(a, b), block.isSelected(a)]).toEqual(['0+2', '4+2', true])
  await pull(a, [second, 0])
  expect(times(a, b)).toEqual(['1+2', '4+2'])
  // The left edge goes from 4 to 2 seconds while the end stays at 6. The first clip reached from 1
  // to 3, so it is pushed back to 0.
  await pull(b, [-2 * second, 0], 'Left')
  expect(times(a, b)).toEqual(['0+2', '2+4'])
  // A short way up leaves the row without reaching another one, and the clip becomes a child of
  // the page itself.
  await pull(b, [0, -14])
  expect([block.getParent(a), block.getParent(b)]).toEqual([row, at.page])
  await pull(scenes[0]!, [4 * second, 0])
  // The first scene is dropped behind the second and the managed track closes the gap. It does so
  // with a later engine update, hence the poll.
  await expect.poll(() => times(...scenes)).toEqual(['3+3', '0+3', '6+3'])
  // Four gestures were completed, and the cancelled one adds nothing. As many undos lead back to
  // the start.
  await expect.poll(() => at.steps).toEqual(Array(4).fill('action.property.update'))
  for (let step = 0; step < 4; step++) await at.trelvo.actions.run('history.undo')
  await expect.poll(() => times(a, b, ...scenes)).toEqual(['0+2', '4+2', '0+3', '3+3', '6+3'])
})

test('clips that a transition joins meet in its middle and keep their times', async () => {
  const { block } = at.engine
  const transition = block.createTransition('cross-fade')
  block.setDuration(transition, 1)
  block.setTransition(scenes[0]!, transition)
  await finish()
  const widths = () => scenes.map((id) => clip(id).getBoundingClientRect().width / second)
  // The transition makes the first two clips overlap from 2 to 3 seconds. They are drawn up to
  // 2.5, so each is 2.5 seconds wide although it lasts 3.
  await expect.poll(widths).toEqual([2.5, 2.5, 3])
  await pull(scenes[2]!, [-second, 0], 'Right')
  // The engine holds the real, overlapping times. Only the trimmed clip has changed, from three
  // seconds to two.
  expect(times(...scenes)).toEqual(['0+3', '2+3', '5+2'])
})

test('captions stay in their order, and a group goes with its members', async () => {
  const { block } = at.engine
  const captions = addTrack('captionTrack')
  const [first, second_] = [0, 4].map((start) => addClip(captions, start, 2, block.create('caption'))) as [
    BlockId,
    BlockId,
  ]
  const [a, b] = [addClip(at.page, 0, 1), addClip(at.page, 1, 2)]
  const group = block.group([a, b])
  block.setTimeOffset(group, 2)
  await finish()
  // Nine seconds would carry the caption past its neighbour. It stops where its end at 4 meets the
  // next start.
  await pull(first, [9 * second, 0])
  expect(times(first, second_)).toEqual(['2+2', '4+2'])

  // Selecting a member opens its group, which gives the member a row of its own to be pulled in.
  block.select(b)
  await finish()
  await pull(b, [2 * second, 0])
  // Members count their time from the start of the group. The second goes from 1 to 3 and ends at
  // 5, so the group grows from three seconds to five and stays at 2.
  expect(times(group, a, b)).toEqual(['2+5', '0+1', '3+2'])
})

test('the keyboard stays on a clip that changes its row, and goes on to the next when it is deleted', async () => {
  // The two clips don't overlap in time, so they fit into one row once the first is moved up.
  const [a, b] = [addClip(at.page, 0, 1), addClip(at.page, 2, 1)]
  await finish()
  await expect.poll(() => clip(b)).toBeTruthy()
  const focused = () => getDeepActiveElement()?.closest('[id^="clip-"]')?.id
  clip(a).querySelector<HTMLElement>('[data-clip-focus-target]')!.focus()
  // Enter selects the focused clip, which the actions below work on.
  await userEvent.keyboard('{Enter}')
  await at.trelvo.actions.run('timeline.clip.moveToTrackAbove')
  const rowOf = (id: BlockId) => clip(id).closest('[data-track-id]')
  await expect.poll(() => rowOf(a) === rowOf(b)).toBe(true)
  // The clip is drawn in another row after the move, and the focus has to be on it there.
  await expect.poll(focused).toBe(`clip-${a}`)
  await at.trelvo.actions.run('selection.delete')
  await expect.poll(focused).toBe(`clip-${b}`)
  // Where nothing is selected any more, the document is asked for in the place of a clip.
  at.trelvo.facade!.requestFocus(documentFocusId)
  await expect.poll(focused).toBeUndefined()
})

test('a film that changes while its clips are pictured or dragged keeps its timeline', async () => {
  const { block, editor } = at.engine
  const dragged = clip(scenes[0]!)
  dragged.dispatchEvent(new PointerEvent('pointerdown', { bubbles: true, composed: true }))
  window.dispatchEvent(new PointerEvent('pointermove', { clientX: 90, clientY: 10 }))
  // The clip in the hand is among those destroyed, so the gesture loses its subject before the
  // pointer is released.
  for (const scene of scenes.slice(0, 2)) block.destroy(scene)
  editor.addUndoStep()
  await expect.poll(() => clip(scenes[0]!)).toBeNull()
  window.dispatchEvent(new PointerEvent('pointerup'))
  // The last scene moves to the start, since the managed track closes the gap that the other two
  // leave. The release must add nothing to that.
  expect(times(scenes[2]!)).toEqual(['0+3'])
  expect(clip(scenes[2]!)).toBeTruthy()
})

test('a hairline is pictured as the line that it is, and the clips after it get their pictures', async () => {
  const { block } = at.engine
  const [line, other] = [at.addRectangle(), at.addRectangle()]
  block.setWidth(line, 1000)
  // The line is 20,000 times as wide as it is high, so a picture in true proportion would have
  // next to no height.
  block.setHeight(line, 0.05)
  for (const id of [other, line]) addClip(at.page, 0, 9, id)
  await finish()
  // Pictures are set as inline backgrounds, so the selector matches only once one has arrived.
  // Until then the size is undefined and the poll goes on.
  const pictureOf = (id: BlockId) => clip(id).querySelector<HTMLElement>('[style*="background-image"]')?.style
  await expect
    .poll(() => [line, other].map((id) => pictureOf(id)?.backgroundSize), { timeout: 10_000 })
    .toEqual(['100% 1px', ''])
})

test('a clip stays in the hand while its film loads', async () => {
  const { block } = at.engine
  const id = addClip(addTrack('track'), 0, 2)
  const film = block.createFill('video')
  block.setString(film, 'fill/video/fileURI', new URL('samples/clips/wide.mp4', document.baseURI).href)
  await finish()
  await pull(id, [second, 0], undefined, async () => {
    // The fill is exchanged while the pointer is still down. The updates and the frame after it
    // give the rows time to be drawn anew before the release.
    block.setFill(id, film)
    await block.forceLoadAVResource(film)
    for (let update = 0; update < 3; update++) await at.engine.reactor.nextReaction
    await frame()
  })
  // The clip has moved by the one second of the pull and kept its length, so the loaded film has
  // neither ended the gesture nor changed the duration.
  expect(times(id)).toEqual(['1+2'])
})

test('a clip that is held at the side of the view takes the view along', async () => {
  await at.trelvo.actions.run('timeline.zoom.toLevel', 10)
  const id = addClip(addTrack('track'), 0, 1)
  await finish()
  const scroller = at.view.querySelector('#timeline-scroll-container')!
  // pullClip presses 20 pixels inside the clip, so this distance brings the pointer exactly to the
  // right edge of the view.
  const way = scroller.getBoundingClientRect().right - clip(id).getBoundingClientRect().left - 20
  await pull(id, [way, 0], undefined, () => expect.poll(() => scroller.scrollLeft).toBeGreaterThan(200))
  // At this zoom a second is 400 pixels. The clip must have gone by the way of the pointer and by
  // more than 200 scrolled pixels besides.
  expect(at.engine.block.getTimeOffset(id)).toBeGreaterThan((way + 200) / (10 * second))
})

test('a finger scrolls over the clips, and moves the one that it has tapped', async () => {
  const { block } = at.engine
  await at.trelvo.actions.run('timeline.zoom.toLevel', 10)
  const row = addTrack('track')
  // Six seconds are 2,400 pixels at this zoom, which leaves room to scroll and still have the clip
  // under the finger.
  const id = addClip(row, 0, 6)
  await finish()
  const scroller = at.view.querySelector('#timeline-scroll-container')!
  clip(id).scrollIntoView()
  // Measured once, before any scrolling. Later touches use the same place on the screen, which
  // then lies further along the clip.
  const { left, top } = clip(id).getBoundingClientRect()
  const frame = window.frameElement!.getBoundingClientRect()
  // The test runs in an iframe that may be shown smaller than it is. At half size, a point 300
  // pixels inside lies 150 pixels from the frame's edge for the session.
  const scale = frame.width / innerWidth
  // The session speaks the browser's own protocol, whose messages the library doesn't list.
  const session = cdp() as unknown as { send(method: string, options: object): Promise<void> }
  const swipe = async (by: number) => {
    const point = (part: number) => ({
      x: frame.left + (left + 300 + by * part) * scale,
      y: frame.top + (top + 10) * scale,
    })
    const touch = (type: string, ...touchPoints: object[]) =>
      session.send('Input.dispatchTouchEvent', { type, touchPoints })
    await touch('touchStart', point(0))
    // A swipe by 0 sends no movement at all, which makes it a tap.
    if (by !== 0) for (const part of [0.3, 0.6, 1]) await touch('touchMove', point(part))
    await touch('touchEnd')
  }
  // A tap on a view that still rolls only stops it.
  const rest = new Promise((resolve) => scroller.addEventListener('scrollend', resolve, { once: true }))
  // The finger goes left, so the content follows and scrollLeft grows.
  await swipe(-200)
  // The listener was added before the swipe, or a scroll that ended early would be missed.
  await rest
  expect(scroller.scrollLeft).toBeGreaterThan(100)
  // The swipe was taken as scrolling alone: it neither selected nor moved the clip.
  expect([block.isSelected(id), ...times(id)]).toEqual([false, '0+6'])

  // While the page is slow a tap lasts too long to be one.
  const tap = async () => {
    await swipe(0)
    return block.isSelected(id)
  }
  await expect.poll(tap, { interval: 500 }).toBe(true)
  // Until it looks selected a finger scrolls.
  await expect.poll(() => at.view.querySelector('[class*="TimelineClip-module__selected"]')).toBeTruthy()
  // The same movement as before, but now on a selected clip, so it drags instead of scrolling.
  await swipe(200)
  // By how much depends on how long a slow page lets the finger rest where the view scrolls along.
  await expect.poll(() => block.getTimeOffset(id)).toBeGreaterThan(0)
  // The clip was moved as a whole and not trimmed.
  expect(block.getDuration(id)).toBe(6)
})

test('whoever zooms by wheel and goes on elsewhere finds what lies there', async () => {
  const scroller = at.view.querySelector('#timeline-scroll-container')!
  const { left, top } = scroller.getBoundingClientRect()
  // The point lies 60 pixels above the scroller, so in the ordinary state it hits something else.
  const target = () => (scroller.getRootNode() as ShadowRoot).elementFromPoint(left + 50, top - 60)
  const before = target()
  const options = { ctrlKey: true, deltaY: -8, clientX: left + 50, clientY: top + 50, cancelable: true }
  // A slow page would take the wheel for one that rests.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  onTestFinished(() => void vi.useRealTimers())
  scroller.dispatchEvent(new WheelEvent('wheel', options))
  await frame()
  // While the wheel is zooming, the scroller also covers the point above itself, so that the
  // gesture keeps its target.
  expect(target()).toBe(scroller)
  // The faked timers are not advanced, so it is this movement and no timeout that gives the place
  // back.
  scroller.dispatchEvent(new PointerEvent('pointermove', { clientX: left + 50, clientY: top + 40 }))
  expect(target()).toBe(before)
})

test('whoever cuts a clip by keyboard goes on at its second half, after undo at the whole, and after redo at the half', async () => {
  const { block } = at.engine
  const row = addTrack('track')
  const whole = addClip(row, 0, 4)
  // A neighbour follows directly, so the focus could land on the wrong clip after the cut.
  addClip(row, 4, 1)
  await finish()
  const focused = () => getDeepActiveElement()?.closest('[id^=clip-]')?.id
  await expect.poll(() => clip(whole)?.querySelector('[tabindex]')).toBeTruthy()
  clip(whole).querySelector<HTMLElement>('[tabindex]')!.focus()
  block.select(whole)
  // The playhead stands in the middle of the four seconds, which is where the clip is cut.
  block.setPlaybackTime(at.page, 2)
  // On a busy machine the engine has some updates before the new clip is drawn.
  const drawing = vi.spyOn(at.engine.reactor, 'updateDirtyReactions').mockImplementation(() => {})
  await at.trelvo.actions.run('selection.split')
  // With drawing held back, ten frames pass in which the new clip is selected but has no element
  // to focus. The wish for focus has to outlast them.
  for (let update = 0; update < 10; update++) await frame()
  drawing.mockRestore()
  // After the cut the second half is what is selected.
  const [half] = block.findAllSelected()
  expect(half).not.toBe(whole)
  await expect.poll(focused).toBe(`clip-${half}`)
  await at.trelvo.actions.run('history.undo')
  await expect.poll(focused).toBe(`clip-${whole}`)
  await at.trelvo.actions.run('history.redo')
  // The selection is read again after redo instead of relying on the id that the half had before.
  await expect.poll(focused).toBe(`clip-${block.findAllSelected()[0]}`)
  expect(block.isSelected(whole)).toBe(false)
})

test('after two quick steps back the keyboard is at the selected clip, and whoever deletes on the canvas stays there', async () => {
  const { block, editor } = at.engine
  const [first, second_] = scenes as [BlockId, BlockId]
  const focusTarget = (id: BlockId) => clip(id).querySelector<HTMLElement>('[data-clip-focus-target]')!
  const isFocused = (id: BlockId) => getDeepActiveElement() === focusTarget(id)
  block.select(second_)
  // The change of opacity gives the first of two undo steps, made while the second clip is
  // selected. Deleting the first clip gives the other.
  block.setOpacity(second_, 0.5)
  editor.addUndoStep()
  focusTarget(first).focus()
  block.select(first)
  await at.trelvo.actions.run('selection.delete')
  await expect.poll(() => isFocused(second_)).toBe(true)
  // Nothing is awaited between the two beyond the actions themselves, so the focus asked for by
  // the first undo may still be pending when the second changes the selection.
  await at.trelvo.actions.run('history.undo')
  await at.trelvo.actions.run('history.undo')
  expect(block.findAllSelected()).toEqual([second_])
  await expect.poll(() => clip(first)).toBeTruthy()
  // One more frame lets a late focus on the restored clip show itself before the check.
  await frame()
  expect(isFocused(second_)).toBe(true)

  const onCanvas = (id: BlockId) => at.view.querySelector<HTMLElement>(`[data-ozm-canvas-layer-id="${id}"]`)
  // The focus is now outside the timeline. After the deletion it goes to the canvas layer of the
  // document, not to a neighbouring clip.
  onCanvas(second_)!.focus()
  await at.trelvo.actions.run('selection.delete')
  await expect.poll(() => getDeepActiveElement()).toBe(onCanvas(documentFocusId))
})

test('a quick tap on a clip holds nothing, so that Escape is left to others', async () => {
  const [scene] = scenes as [BlockId]
  const onKey = vi.fn()
  // Listening in the capture phase at the document notices the key before any element below could
  // stop it.
  document.addEventListener('keydown', onKey, true)
  onTestFinished(() => document.removeEventListener('keydown', onKey, true))
  // Press and release follow each other without a frame between, so the release comes before
  // anything that waits for the next frame.
  for (const type of ['pointerdown', 'pointerup'])
    clip(scene).dispatchEvent(new PointerEvent(type, { bubbles: true, composed: true }))
  await frame()
  await userEvent.keyboard('{Escape}')
  expect(onKey).toHaveBeenCalledOnce()
})

test('a clip that the keyboard has just reached out of sight is selected at once', async () => {
  // The third clip starts at six seconds, which at this zoom lies thousands of pixels to the
  // right.
  await at.trelvo.actions.run('timeline.zoom.toLevel', 30)
  await finish()
  const target = clip(scenes[2]!).querySelector<HTMLElement>('[data-clip-focus-target]')!
  target.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true }))
  // Checked without a poll: dispatchEvent runs its listeners before it returns, so the selection
  // has to be made within the key event.
  expect(at.engine.block.findAllSelected()).toEqual([scenes[2]])
})

test('the keyboard comes from a clip over the seam to the next one, also when a clip beside the seam is deleted', async () => {
  // Gives the nearest seam or clip around the focused element, so that focus on an inner part
  // counts for the whole.
  const steps = () => getDeepActiveElement()?.closest<HTMLElement>('[data-cy^=transition], [id^=clip-]')
  await expect.poll(() => at.view.querySelector(`[data-cy="transition-boundary-${scenes[0]}"]`)).toBeTruthy()
  clip(scenes[0]!).querySelector<HTMLElement>('[data-clip-focus-target]')!.focus()
  await userEvent.tab()
  expect(steps()?.dataset.cy).toBe(`transition-boundary-${scenes[0]}`)
  // One press of Tab leads from the clip to the seam, a second to the next clip.
  await userEvent.tab()
  expect(steps()).toBe(clip(scenes[1]!))

  for (const [deleted, next] of [
    [0, 1],
    [2, 1],
  ] as const) {
    // A seam carries the id of the clip before it, hence the smaller index. The rounds use the
    // seam after scene 0 and then the one after scene 1, which is still there.
    const seam = `[data-cy="transition-boundary-${scenes[Math.min(deleted, next)]}"]`
    at.view.querySelector<HTMLElement>(seam)!.focus()
    // The keyboard stays on the seam while another clip is selected, so the deletion takes away
    // the focused seam along with the clip.
    at.select(scenes[deleted]!)
    await at.trelvo.actions.run('selection.delete')
    await expect.poll(() => clip(scenes[deleted]!)).toBeNull()
    await expect.poll(steps).toBe(clip(scenes[next]!))
  }
})
