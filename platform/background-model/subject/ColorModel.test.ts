/*
 * Checks on a made-up picture that a thing's colour model shares a tone with its ground only when
 * some of that ground was taken into the thing.
 */
import { expect, test } from 'vitest'
import { regionOf } from '../Plane'
import { ColorModel } from './ColorModel'
import { groundOf } from './ground'

test('a leaf that was taken for a part of a fruit belongs to the leaves around it', () => {
  const size = { width: 80, height: 80 }
  const isFruit = (index: number) => Math.hypot((index % 80) - 40, Math.floor(index / 80) - 40) < 20
  const isLeaf = (index: number) => index % 80 > 55 && Math.abs(Math.floor(index / 80) - 40) < 12 && index % 80 < 70
  const values = Float32Array.from({ length: 80 * 80 * 3 }, (_, place) => {
    const index = Math.floor(place / 3)
    // The leaf gets no colour of its own: beside the fruit it is as green as the ground.
    const color = isFruit(index) ? [230, 120, 30] : [60, 130 + (index % 17), 50]
    // Adds 0 to 8 by a fixed rule, so colours scatter alike in every run.
    return color[place % 3]! + ((place * 7919) % 9)
  })
  const hasGround = (isThing: (index: number) => boolean) => {
    const thing = regionOf({ ...size, values }, isThing)
    const [own, ground] = [thing, groundOf(thing)].map((part) => ColorModel.of({ ...size, values }, part)!)
    return own!.hasToneOf(ground!)
  }
  expect(hasGround(isFruit)).toBe(false)
  expect(hasGround((index) => isFruit(index) || isLeaf(index))).toBe(true)
})
