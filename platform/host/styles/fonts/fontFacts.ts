import { createRequire } from 'node:module'
import { createContext, runInContext } from 'node:vm'
import type opentype from 'opentype.js'
import { woff2Decode, woffDecode } from 'woff-lib/decode'
import { Refusal } from '../../Refusal'

export interface FontFacts {
  readonly family: string
  readonly weight: number
  readonly style: 'normal' | 'italic'
  /** Lowest and highest weight of a variable font. */
  readonly range?: readonly [number, number]
}

const load = createRequire(import.meta.url)
const regular = 400
const unpackers: Readonly<Record<string, typeof woffDecode | undefined>> = { wOFF: woffDecode, wOF2: woff2Decode }

/** Milliseconds. The largest fonts take a tenth of it. */
const patience = 3000

const bench: { work?: () => unknown } = createContext({})

/** A damaged font can keep its reader busy for good, and the host with it. */
export function inTime<Result>(work: () => Result): Result {
  bench.work = work
  return runInContext('work()', bench, { timeout: patience })
}

/** The plain font inside a compressed one. Readers of fonts unpack some by themselves, and would never end with a damaged one. */
export async function unpackedFont(content: Buffer): Promise<Uint8Array> {
  const unpack = unpackers[content.toString('latin1', 0, 4)]
  return unpack ? unpack(content) : content
}

/** What a font file says about itself. */
export async function readFontFacts(name: string, content: Buffer): Promise<FontFacts> {
  try {
    const bytes = await unpackedFont(content)
    // Read with the first font that comes: the host starts without it.
    const { parse } = load('opentype.js') as typeof opentype
    const { names, tables } = inTime(() => parse(new Uint8Array(bytes).buffer as ArrayBuffer))
    const known = Object.values(names).find((each) => each?.fontFamily)
    const family = Object.values(known?.preferredFamily ?? known?.fontFamily ?? {})[0]
    if (!family) throw new Error('A font without a name.')
    const axis = tables.fvar?.axes.find(({ tag }) => tag === 'wght')
    return {
      family,
      weight: tables.os2.usWeightClass || regular,
      style: tables.os2.fsSelection & 1 ? 'italic' : 'normal',
      ...(axis && { range: [axis.minValue, axis.maxValue] as const }),
    }
  } catch {
    throw new Refusal(`${name} is no font that can be used.`)
  }
}
