/*
 * Sets a logo on a rounded rectangle, white or nearly black, and returns the resulting drawing
 * with its new proportions.
 */
import { contrast } from 'basics/colors'
import type { LogoFile } from '../design/plan/DesignPlan'
import { dataAddressOf } from '../server/files/dataAddress'

/** A logo as a picture that brings its ground along, for pages on which it would be lost. */
export function onPlainGround(file: string, content: Buffer, { ratio, letters, colors = [] }: LogoFile) {
  // The weakest contrast decides, since one colour that sinks into the ground is enough to lose
  // part of the logo.
  const palest = (ground: string) => Math.min(...[letters ?? ground, ...colors].map((each) => contrast(each, ground)))
  const ground = !letters || contrast(letters, '#ffffff') > 3 || palest('#ffffff') > palest(dark) ? '#ffffff' : dark
  const [height, air] = [100, 22]
  const width = height * ratio
  // The air changes the proportions: a ratio of 2 gives 244 by 144, so about 1.69.
  const [outerWidth, outerHeight] = [width + 2 * air, height + 2 * air]
  return {
    ratio: outerWidth / outerHeight,
    drawing: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${outerWidth} ${outerHeight}" width="${outerWidth}" height="${outerHeight}"><rect width="${outerWidth}" height="${outerHeight}" rx="${air * 0.7}" fill="${ground}"/><image href="${dataAddressOf(file, content)}" x="${air}" y="${air}" width="${width}" height="${height}"/></svg>`,
  }
}

const dark = '#16151a'
