/*
 * Declares the methods for properties, keyframes and mattes as a table for `describeMethods`.
 * Values are addressed by block and property path, with a reader and a writer for each value type.
 * Colours have one shape for the caller and another for the engine, so `fromColor` converts them
 * on the way in and `toColor` on the way out, also inside gradient stops. Keyframes may hold
 * colours or other values, and the two functions at the end convert just the colours.
 */
import type { NativeGradientColorStop, Keyframe as NativeKeyframe } from 'editor-kit/module'
import { array, number as numberSchema, object, string } from 'superstruct'
import { checkArgument } from '../frame/checkArgument'
import { read, write } from '../frame/methods/Description'
import { describeMethods } from '../frame/methods/EngineAPI'
import {
  block,
  blockOrNull,
  color,
  flag,
  integer,
  matching,
  number,
  rgba,
  text,
  unchecked,
} from '../frame/methods/parameters'
import { type Color, fromColor, toColor } from '../values/color'
import { matteMode } from '../values/enumerations'
import { type Keyframe, keyframes } from '../values/keyframes'
import { color as colorSchema, vec2 } from '../values/schemas'

/**
 * The caller's form of a stop. Writing sends `color` and `stop` alone and drops other fields;
 * reading keeps whatever else the engine's stop carries.
 */
export interface GradientColorStop {
  readonly color: Color
  /** 0 to 1. */
  readonly stop: number
}

const id = block('id')
/**
 * `isPropertyReadable`, `isPropertyWritable` and `getPropertyType` take this path without a block;
 * the other entries that use it put `id` before it.
 */
const property = text('property')
/**
 * An entry needs exactly these three fields, as `object` refuses missing and extra keys. An empty
 * list passes, and so do sizes of 0.
 */
const sourceSet = array(object({ uri: string(), width: numberSchema(), height: numberSchema() }))

/** Properties by path, keyframes and the matte. */
export const propertyMethods = describeMethods({
  findAllProperties: read(id),
  isPropertyReadable: read(property),
  isPropertyWritable: read(property),
  getPropertyType: read(property),
  getEnumValues: read(text('enumProperty')),

  setBool: write(id, property, flag('value')),
  getBool: read(id, property),
  setInt: write(id, property, integer('value')),
  getInt: read(id, property),
  setFloat: write(id, property, number('value')),
  getFloat: read(id, property),
  setDouble: write(id, property, number('value')),
  getDouble: read(id, property),
  setVec2: write(id, property, matching('value', vec2)),
  getVec2: read(id, property),
  setString: write(id, property, text('value')),
  getString: read(id, property),
  setEnum: write(id, property, text('value')),
  getEnum: read(id, property),

  setColor: write(id, property, color('value')),
  getColor: read(id, property).as(toColor),
  setColorRGBA: write(id, property, ...rgba),
  getColorRGBA: read(id, property),
  setColorSpot: write(id, property, text('name'), number('tint').or(1)),
  getColorSpotName: read(id, property),
  getColorSpotTint: read(id, property),
  setGradientColorStops: write(
    id,
    property,
    unchecked<readonly GradientColorStop[]>('stops').sentAs((stops: readonly GradientColorStop[]) =>
      stops.map(({ color, stop }) => ({ color: fromColor(color), stop })),
    ),
  ),
  getGradientColorStops: read(id, property).as((stops: readonly NativeGradientColorStop[]): GradientColorStop[] =>
    stops.map((stop) => ({ ...stop, color: toColor(stop.color) })),
  ),

  getSourceSet: read(id, property),
  setSourceSet: write(id, property, matching('sourceSet', sourceSet)),
  addImageFileURIToSourceSet: write(id, property, text('uri')).abortable,
  addVideoFileURIToSourceSet: write(id, property, text('uri')).abortable,

  setKeyframes: write(
    id,
    property,
    matching<readonly Keyframe[]>('keyframes', keyframes).sentAs(toNativeKeyframes),
    text('mode').or('Absolute'),
  ),
  getKeyframes: read(id, property).as(fromNativeKeyframes),
  getKeyframeMode: read(id, property),
  removeKeyframes: write(id, property),
  getAnimatedProperties: read(id),
  isPropertyAnimatable: read(id, property),

  getMatte: read(id),
  setMatte: write(id, blockOrNull('source'), matching('mode', matteMode).or('Alpha')),
})

/**
 * The table above refers to this function while the module loads, which works because function
 * declarations are hoisted; a `const` in this place would throw.
 */
function toNativeKeyframes(keyframes: readonly Keyframe[]): NativeKeyframe[] {
  return keyframes.map((keyframe) => {
    const { value } = keyframe
    if (value.type !== 'Color') return { ...keyframe, value }
    // Runs for colour keyframes before `fromColor` reads them. One bad colour throws out of the
    // whole conversion, so no partial list is answered.
    checkArgument('value', value.value, colorSchema)
    return { ...keyframe, value: { type: 'Color', value: fromColor(value.value) } }
  })
}

function fromNativeKeyframes(keyframes: readonly NativeKeyframe[]): Keyframe[] {
  return keyframes.map((keyframe) => {
    const { value } = keyframe
    // The spread makes a new keyframe and leaves the engine's object as it was; values of other
    // types are passed on by reference.
    return { ...keyframe, value: value.type === 'Color' ? { type: 'Color', value: toColor(value.value) } : value }
  })
}
