import type { NativeEngine, NativeFailure, NativeVideoThumbnail } from 'editor-kit/module'
import { startEngine } from 'platform/engine-module/testing/startEngine'
import { expect, test, vi } from 'vitest'
import { EditorAPI } from '../../editor/EditorAPI'
import { SceneAPI } from '../../scene/SceneAPI'
import { BlockAPI } from '../BlockAPI'

/**
 * All three objects share one native engine, so what one changes the others see.
 */
async function start() {
  const { native } = await startEngine()
  return { block: new BlockAPI(native), scene: new SceneAPI(native), editor: new EditorAPI(native) }
}

test('a picture is placed in one call, centred where nothing else is said', async () => {
  const { block, scene } = await start()
  // No scene exists yet, hence no page. The given size keeps addImage from fetching the picture
  // first.
  await expect(block.addImage('a.png', { size: 100 })).rejects.toThrow('No current page')
  scene.create('Free', { page: { size: { width: 400, height: 300 } } })
  const id = await block.addImage('a.png', {
    size: { width: 200, height: 100 },
    y: 10,
    cornerRadius: 8,
    timeline: { timeOffset: 2 },
    animation: { in: { type: 'fade', duration: 0.5, easing: 'EaseInQuart' } },
  })
  // No x was given, so the block is centred: (400 - 200) / 2 = 100. The y of 10 is kept as given.
  expect([block.getPositionX(id), block.getPositionY(id), block.getWidth(id), block.getHeight(id)]).toEqual([
    100, 10, 200, 100,
  ])
  expect(block.getString(block.getFill(id), 'fill/image/imageFileURI')).toBe('a.png')
  expect(block.getFloat(block.getShape(id), 'shape/rect/cornerRadiusTL')).toBe(8)
  const animation = block.getInAnimation(id)
  expect([block.getTimeOffset(id), block.getDuration(animation), block.getEnum(animation, 'animationEasing')]).toEqual([
    2,
    0.5,
    'EaseInQuart',
  ])
})

test('a clip goes to the background track of its own page', async () => {
  const { block, scene, editor } = await start()
  scene.createVideo({ page: { size: 100 } })
  const first = scene.getPages()[0]
  // Two clips go to the first page; the third waits for the second page.
  const clips = [1, 2, 3].map(() => block.create('graphic'))
  block.moveToBackgroundTrack(clips[0]!)
  block.moveToBackgroundTrack(clips[1]!)
  const track = block.getBackgroundTrack() as number
  expect([block.getParent(track), block.getChildren(track), block.isAlwaysOnBottom(track)]).toEqual([
    first,
    clips.slice(0, 2),
    true,
  ])

  const second = block.create('page')
  block.appendChild(scene.get() as number, second)
  editor.setSetting('features/singlePageModeEnabled', true)
  scene.setCurrentPages([second])
  // The first page still has its track, yet null comes back, because the search keeps to the
  // current page.
  expect(block.getBackgroundTrack()).toBeNull()
  block.moveToBackgroundTrack(clips[2]!)
  expect(block.getParent(block.getBackgroundTrack() as number)).toBe(second)
})

test('thumbnails come with pixels of their own, and may be cancelled when the engine is gone', () => {
  let report = (_: NativeVideoThumbnail | NativeFailure) => {}
  const cancel = vi.fn()
  let isDeleted = false
  const engine = {
    isDeleted: () => isDeleted,
    generateVideoThumbnailSequence: (...given: unknown[]) => {
      // The reporter has index 5, after the id, the height, both times and the number of frames.
      report = given[5] as typeof report
      return 7
    },
    cancelVideoThumbnailSequenceGeneration: cancel,
  }
  const frames = vi.fn()
  const stop = new BlockAPI(engine as unknown as NativeEngine).generateVideoThumbnailSequence(1, 1, 0, 1, 1, frames)
  const data = new Uint8Array([1, 2, 3, 4])
  report({ frameIndex: 3, width: 1, height: 1, data })
  // Clears the reported buffer. The frame still reads 1, 2, 3, 4 below only because its pixels
  // were copied.
  data.fill(0)
  expect(frames).toHaveBeenCalledWith(3, expect.objectContaining({ width: 1, height: 1 }))
  expect([...frames.mock.calls[0]![1].data]).toEqual([1, 2, 3, 4])
  stop()
  expect(cancel).toHaveBeenCalledWith(7)
  // Once the engine is deleted, stopping must not call it again, so the count stays at 1.
  isDeleted = true
  stop()
  expect(cancel).toHaveBeenCalledTimes(1)
})
