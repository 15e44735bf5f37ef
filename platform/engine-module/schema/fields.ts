import { Failure } from '../native/Failure'
import type { Field, ValuesOf } from './field'
import {
  backgroundColorProperties,
  blockProperties,
  dropShadowProperties,
  fillProperties,
  lookFields,
  strokeProperties,
} from './lookFields'
import {
  blurProperties,
  cutoutProperties,
  effectProperties,
  exclusionAreaProperties,
  fillKinds,
  partFields,
  shapeKinds,
} from './partFields'
import { placeFields } from './placeFields'
import {
  cameraProperties,
  documentFields,
  pageProperties,
  sceneFields,
  sceneProperties,
  stackProperties,
} from './sceneFields'
import { structureFields } from './structureFields'
import { textFields, textProperties } from './textFields'
import {
  animationProperties,
  audioProperties,
  durationProperties,
  easingProperties,
  groupProperties,
  timeFields,
  trackProperties,
  transitionProperties,
} from './timeFields'

/** What callers reach by path. Paths and the dedicated methods are the same state. */
export const properties = {
  ...sceneProperties,
  ...stackProperties,
  ...cameraProperties,
  ...pageProperties,
  ...blockProperties,
  ...fillProperties,
  ...strokeProperties,
  ...dropShadowProperties,
  ...durationProperties,
  ...groupProperties,
  ...trackProperties,
  ...audioProperties,
  ...textProperties,
  ...backgroundColorProperties,
  ...fillKinds.color,
  ...fillKinds['gradient/linear'],
  ...fillKinds['gradient/radial'],
  ...fillKinds['gradient/conical'],
  ...fillKinds.image,
  ...fillKinds.video,
  ...shapeKinds.rect,
  ...shapeKinds.star,
  ...shapeKinds.polygon,
  ...shapeKinds.vector_path,
  ...cutoutProperties,
  ...exclusionAreaProperties,
  ...effectProperties,
  ...blurProperties,
  ...easingProperties,
  ...animationProperties,
  ...transitionProperties,
}

/** What has methods only. None of these names is a path. */
const otherFields = {
  ...structureFields,
  ...placeFields,
  ...lookFields,
  ...partFields,
  ...textFields,
  ...timeFields,
  ...sceneFields,
  ...documentFields,
}

export const fields = { ...otherFields, ...properties }

export type PropertyPath = keyof typeof properties
export type FieldName = keyof typeof fields

/** Every field reads as a value on every block; a block's type says which of them mean something there. */
export type BlockValues = ValuesOf<typeof fields>

export const fieldNames = Object.keys(fields) as readonly FieldName[]

/** What is kept must be whole: with anything else in it a design could be saved, but never opened again. */
export function checkWhole(name: FieldName, value: unknown): void {
  if (typeof value === 'number' && !Number.isFinite(value)) throw refusal(name, 'a finite number')
  const { accepts, type }: Field = fields[name]
  if (accepts?.(value) === false)
    throw refusal(name, type === 'Record' ? 'whole, with every part of the right kind' : 'above 0')
}

export const refusal = (name: string, expected: string): Failure =>
  new Failure(`The value of "${name}" must be ${expected}.`)

/** The property under a path from outside: a caption's texts answer to both prefixes, a colour fill to the general path. */
export function propertyPath(path: string): PropertyPath | undefined {
  const kept = path.startsWith('caption/') ? path.replace('caption/', 'text/') : path
  return Object.hasOwn(properties, kept) ? (kept as PropertyPath) : undefined
}
