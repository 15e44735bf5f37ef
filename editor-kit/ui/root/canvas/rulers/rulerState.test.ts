/*
 * Gives readRulerCamera an engine object with fixed answers and compares the whole result.
 */
import type { TrelvoEngine } from 'editor-kit/engine'
import { expect, test } from 'vitest'
import { readRulerCamera } from './rulerState'

// The insets add 300 / 2 / 2 = 75 to 400 and take 25 from 300. A step of 20 spans 40 pixels, too
// few, so 50 is chosen.
test('rulers count from the middle of what bars and panels leave free', () => {
  const engine = {
    block: { findByType: () => [7], getPositionX: () => 400, getPositionY: () => 300, getFloat: () => 72 },
    scene: { get: () => 1, getDesignUnit: () => 'Pixel' },
    editor: { getSafeAreaInsets: () => ({ left: 300, right: 0, top: 0, bottom: 100 }) },
    _camera: { zoomLevel: { value: () => 2 } },
  } as unknown as TrelvoEngine
  expect(readRulerCamera(engine)).toEqual({ x: 475, y: 275, zoomLevel: 2, tickInterval: 50 })
})
