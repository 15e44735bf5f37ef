/*
 * Reads and writes a setting without the caller knowing its type: the key is stripped of its
 * prefix, the engine is asked for the type, and the typed engine method that fits is called.
 * Colours are converted on the way in and out.
 */
import type { NativeEngine, NativeResult } from 'editor-kit/module'
import { unwrapResult } from '../frame/answers'
import { type Color, fromColor, toColor } from '../values/color'

export type SettingValue = boolean | number | string | Color

/** Keys are also taken as addresses. */
export const normalizeSettingKey = (keypath: string): string => keypath.replace(/^ozm:\/\//, '')

export function readSetting(engine: NativeEngine, keypath: string): SettingValue {
  const key = normalizeSettingKey(keypath)
  switch (unwrapResult(engine.getSettingType(key))) {
    case 'Bool':
      return unwrapResult(engine.getSettingBool(key))
    case 'Int':
      return unwrapResult(engine.getSettingInt(key))
    case 'Float':
      return unwrapResult(engine.getSettingFloat(key))
    case 'String':
      return unwrapResult(engine.getSettingString(key))
    case 'Enum':
      return unwrapResult(engine.getSettingEnum(key))
    case 'Color':
      return toColor(unwrapResult(engine.getSettingColor(key)))
    default:
      // Errors name the key as the caller wrote it, prefix included.
      throw unknownType(keypath)
  }
}

/** But for whole numbers, the engine judges whether the value is of the setting's type. */
export function writeSetting(engine: NativeEngine, keypath: string, value: SettingValue): void {
  const key = normalizeSettingKey(keypath)
  // Wrapped in a function so that the result of whichever setter runs is unwrapped in one place
  // below.
  const write = (): NativeResult => {
    switch (unwrapResult(engine.getSettingType(key))) {
      case 'Bool':
        return engine.setSettingBool(key, value as boolean)
      case 'Int':
        // Refuses 2.5 and also the string '3', since `Number.isInteger` is false for anything but
        // a number.
        if (!Number.isInteger(value)) throw new Error(`Setting '${keypath}' requires an integer value`)
        return engine.setSettingInt(key, value as number)
      case 'Float':
        return engine.setSettingFloat(key, value as number)
      case 'String':
        return engine.setSettingString(key, value as string)
      case 'Enum':
        return engine.setSettingEnum(key, value as string)
      case 'Color':
        return engine.setSettingColor(key, fromColor(value as Color))
      default:
        throw unknownType(keypath)
    }
  }
  unwrapResult(write())
}

const unknownType = (keypath: string) => new Error(`Unknown setting type for key '${keypath}'`)
