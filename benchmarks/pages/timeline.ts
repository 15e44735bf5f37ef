/*
 * Builds a film of 300 clips in an editor and gives a driver what it needs to drag one of them.
 * `open` has to run first, as it sets the editor, the page and the clip that the others work with.
 * `show` then puts the clip back and brings up the canvas or the timeline, `grip` tells where to
 * press in the window, and `state` returns a string to compare before and after a gesture.
 */
import type { Point } from 'basics/geometry'
import type { BlockId } from 'editor-kit/module'
import type { TrelvoEditorSDK } from 'editor-kit/ui/editor'
import { frames } from './common/frames'
import { openEditor, partsOfEditor } from './common/openEditor'

const rows = 20
const clipsOfRow = 15
const clipSeconds = 2

let trelvo: TrelvoEditorSDK
let clip: BlockId
let page: BlockId

/** A film of 300 clips on 20 rows, of which one can be dragged on the canvas and on the timeline. */
export async function open(): Promise<void> {
  trelvo = await openEditor()
  const { block, scene } = trelvo.engine
  page = block.create('page')
  block.appendChild(scene.create(), page)
  block.setWidth(page, 1280)
  block.setHeight(page, 720)
  for (let row = 0; row < rows; row++) {
    const track = block.create('track')
    // The clips get their times from `addClip`; a track that manages offsets itself would set its
    // own.
    block.setBool(track, 'track/automaticallyManageBlockOffsets', false)
    block.appendChild(page, track)
    // Each clip replaces the one before in `clip`, so the last of the last row remains as the one
    // to drag.
    for (let at = 0; at < clipsOfRow; at++) clip = addClip(track, row, at * clipSeconds)
  }
  block.setDuration(page, clipsOfRow * clipSeconds)
  await frames(10)
  await scene.zoomToBlock(page, { padding: 40 })
}

function addClip(track: BlockId, row: number, start: number): BlockId {
  const { block } = trelvo.engine
  const id = block.create('graphic')
  const fill = block.createFill('color')
  block.setColor(fill, 'fill/color/value', { r: row / rows, g: 0.5, b: 0.7, a: 1 })
  block.setShape(id, block.createShape('rect'))
  block.setFill(id, fill)
  block.setWidth(id, 100)
  block.setHeight(id, 100)
  block.appendChild(track, id)
  // Ten rows stand side by side and the next ten below them: row 13 lies at x 400, y 300. Clips of
  // the same row share their place and differ in time.
  block.setPositionX(id, 40 + (row % 10) * 120)
  block.setPositionY(id, 100 + Math.floor(row / 10) * 200)
  // Shifts each row by a hundredth of a second, so that clips of different rows do not start at
  // the same moment: row 13 starts its third clip at 4.13.
  block.setTimeOffset(id, start + row * 0.01)
  block.setDuration(id, clipSeconds)
  return id
}

export type Place = 'canvas' | 'timeline'
/** Lets the film be worked on at one of the two. */
export async function show(place: Place): Promise<void> {
  const { actions, engine } = trelvo
  const { block } = engine
  // Back to where earlier rounds have taken it from.
  const start = (clipsOfRow - 1) * clipSeconds
  block.setTimeOffset(clip, start)
  block.setPositionX(clip, 1100)
  // Half a second into the clip, at 28.5, so that the canvas shows it.
  block.setPlaybackTime(page, start + 0.5)
  await actions.run(place === 'canvas' ? 'timeline.collapse' : 'timeline.expand')
  await frames(30)
  if (place === 'timeline') await actions.run('timeline.zoom.fit')
  block.select(clip)
  await frames(30)
}

/** Where the clip can be taken hold of, in the window. */
export function grip(place: Place): Point {
  const { block, element } = trelvo.engine
  if (place === 'timeline') {
    // Beside its button.
    const { left, top, width, height } = partsOfEditor().querySelector(`#clip-${clip}`)!.getBoundingClientRect()
    return { x: left + width / 3, y: top + height / 2 }
  }
  const [x, y, width, height] = block.getScreenSpaceBoundingBoxXYWH([clip]) as [number, number, number, number]
  // The engine gives the box relative to its own element, so the element's place in the window is
  // added.
  const { left, top } = element!.getBoundingClientRect()
  return { x: left + x + width / 2, y: top + y + height / 2 }
}

export const play = (isPlaying: boolean) => {
  const { block } = trelvo.engine
  block.setPlaybackTime(page, 0)
  block.setPlaying(page, isPlaying)
}

/** Tells whether anything has come of a gesture. */
export const state = () => {
  const { block, scene } = trelvo.engine
  return [
    block.getPositionX(clip),
    block.getTimeOffset(clip),
    scene.getZoomLevel(),
    partsOfEditor().querySelector(`#clip-${clip}`)?.clientWidth,
  ].join()
}
