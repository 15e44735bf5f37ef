/*
 * Checks how a renderer's name picks the class: a discrete name outweighs an integrated one, an
 * unknown name counts as discrete, and without WebGL 2 the name doesn't matter.
 */
import { expect, test } from 'vitest'
import { hardwareInfo } from './graphicsHardware'

test.each([
  [true, 'ANGLE (Apple, Apple M3)', 'integrated'],
  [true, 'Intel(R) UHD with NVIDIA RTX 4070', 'discrete'],
  [true, 'Something new', 'discrete'],
  [false, 'Apple', 'none'],
])('with WebGL 2 %s, "%s" is %s', (webgl2, renderer, gpu) => {
  expect(hardwareInfo({ webgl2, renderer }, true)).toEqual({ gpu_class: gpu, webgpu: 'yes' })
})
