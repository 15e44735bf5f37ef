import { createRequire } from 'node:module'
import { extname } from 'node:path'
import { createContext, runInContext } from 'node:vm'
import type opentype from 'opentype.js'
import type { Font, NameKey } from 'opentype.js'
import { woff2Decode, woffDecode } from 'woff-lib/decode'
import { Refusal } from '../../Refusal'
import { fontsOfCollection, isCollection } from './collections'
import { familyOf, type NamedFont, weightOf } from './fontNames'

export interface FontFacts {
  readonly family: string
  readonly weight: number
  readonly style: 'normal' | 'italic'
  /** Lowest and highest weight of a variable font. */
  readonly range?: readonly [number, number]
}

/** A font with the file that it can be kept as. */
export interface ReadFont extends FontFacts {
  readonly name: string
  readonly content: Uint8Array
}

const load = createRequire(import.meta.url)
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

/** The fonts in a file, with what each says about itself. */
export async function readFonts(name: string, content: Buffer): Promise<readonly ReadFont[]> {
  try {
    const font = await unpackedFont(content)
    if (!isCollection(font)) return [{ name, content, ...factsOf(font) }]
    const stem = name.slice(0, name.length - extname(name).length)
    return fontsOfCollection(font).map((each, index) => ({
      name: `${stem} ${index + 1}.${each[0] === 0x4f ? 'otf' : 'ttf'}`,
      content: each,
      ...factsOf(each),
    }))
  } catch {
    throw new Refusal(`${name} is no font that can be used.`)
  }
}

function factsOf(font: Uint8Array): FontFacts {
  // Read with the first font that comes: the host starts without it.
  const { parse } = load('opentype.js') as typeof opentype
  const { names, tables } = inTime(() => parse(new Uint8Array(font).buffer as ArrayBuffer))
  const named = { ...namesIn(names), weightClass: tables.os2.usWeightClass }
  const axis = tables.fvar?.axes.find(({ tag }) => tag === 'wght')
  const isItalic = (tables.os2.fsSelection & 1) === 1 || /italic|oblique/i.test(named.subfamily)
  return {
    family: familyOf(named),
    weight: weightOf(named),
    style: isItalic ? 'italic' : 'normal',
    ...(axis && { range: [axis.minValue, axis.maxValue] as const }),
  }
}

/** Each platform may have names of its own, in several languages. */
function namesIn(names: Font['names']): Omit<NamedFont, 'weightClass'> {
  const known = [names.windows, names.unicode, names.macintosh].find((each) => each?.fontFamily)
  const read = (...keys: readonly NameKey[]) =>
    keys.map((key) => known?.[key]).flatMap((by) => by?.en ?? Object.values(by ?? {})[0] ?? [])[0]
  const fontFamily = read('fontFamily')
  if (!fontFamily) throw new Error('A font without a name.')
  return {
    fontFamily,
    preferredFamily: read('preferredFamily'),
    subfamily: read('preferredSubfamily', 'fontSubfamily') ?? '',
  }
}
