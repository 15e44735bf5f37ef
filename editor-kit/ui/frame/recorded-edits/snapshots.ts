import { isRecord } from 'basics/records'
import type { TrelvoEngine } from 'editor-kit/engine'
import type { BlockId } from 'editor-kit/module'

/** The values that a control edits, by names that say what they belong to, such as `12:playback/volume`. */
export type Snapshot = Readonly<Record<string, unknown>>

export const hasSameKeys = (a: Snapshot, b: Snapshot): boolean =>
  Object.keys(a).length === Object.keys(b).length && Object.keys(a).every((key) => Object.hasOwn(b, key))

export const snapshotsEqual = (a: Snapshot, b: Snapshot): boolean =>
  hasSameKeys(a, b) && Object.entries(a).every(([key, value]) => isSame(value, b[key]))

function isSame(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true
  // The engine keeps numbers in 32 bits.
  if (typeof a === 'number' && typeof b === 'number') return Math.fround(a) === Math.fround(b)
  if (Array.isArray(a) && Array.isArray(b))
    return a.length === b.length && a.every((item, index) => isSame(item, b[index]))
  return isRecord(a) && isRecord(b) && snapshotsEqual(a, b)
}

/** A copy of a value that somebody may go on changing. */
export function toPlainData(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(toPlainData)
  if (isRecord(value)) return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, toPlainData(item)]))
  return value === null || value === undefined || ['number', 'string', 'boolean'].includes(typeof value)
    ? value
    : String(value)
}

/** Reads values of blocks unless one of them is gone. */
export function captureIfValid<Result>(
  engine: TrelvoEngine,
  blocks: readonly BlockId[],
  capture: () => Result,
): Result | null {
  return blocks.every((id) => engine.block.isValid(id)) ? capture() : null
}
