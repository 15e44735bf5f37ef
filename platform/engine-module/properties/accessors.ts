/*
 * Builds getters and setters by the table, from a subject's name and the field behind it. Each
 * call finds its block by id, checks what the block's type supports, and then goes through the
 * engine's properties, so computed paths and the refusal of bound properties hold here as well.
 * The finished methods pass through answers.results before they are handed out.
 */
import type { NativeColor, NativeEngine, RGBA } from 'editor-kit/module'
import type { Block } from '../document'
import type { Engine } from '../Engine'
import { Failure } from '../native/Failure'
import { type BlockValues, type Capability, type FieldName, freshColor, rgba } from '../schema'
import { shownColor } from './shownColor'

type Table = Readonly<Record<string, FieldName>>
/**
 * Extract keeps only names that NativeEngine declares: a prefix and subject that form no method of
 * it vanish from the type, although the function is still built.
 */
type Names<Prefix extends string, Subject extends Table, Suffix extends string = ''> = Extract<
  `${Prefix}${keyof Subject & string}${Suffix}`,
  keyof NativeEngine
>
/**
 * With never as the type of the further values, setters of differing parameters all fit this one
 * record.
 */
type Operations = Readonly<Record<string, (id: number, ...values: never[]) => unknown>>

/**
 * The dedicated methods of fields: `{ StrokeWidth: 'stroke/width' }` gives `getStrokeWidth` and `setStrokeWidth`. `needs` is
 * what the block's type must support.
 */
export function accessors<const Subjects extends Table>(
  engine: Engine,
  needs: Capability | undefined,
  subjects: Subjects,
  read: 'get' | 'is' = 'get',
): Pick<NativeEngine, Names<'get' | 'is' | 'set', Subjects>> {
  const { answers, properties } = engine
  const operations: Operations = Object.fromEntries(
    Object.entries(subjects).flatMap(([subject, field]) => [
      [`${read}${subject}`, (id: number) => outside(properties.read(supporting(engine, id, needs), field))],
      [
        `set${subject}`,
        (id: number, value: BlockValues[typeof field]) => properties.write(supporting(engine, id, needs), field, value),
      ],
    ]),
  )
  // Object.fromEntries forgets the single names, so the result is cast: the compiler does not
  // compare these functions with NativeEngine's signatures.
  return answers.results(operations as never) as never
}

/** The four-number forms of colours: `getStrokeColorRGBA` and `setStrokeColorRGBA`. */
export function rgbaAccessors<const Subjects extends Table>(
  engine: Engine,
  needs: Capability | undefined,
  subjects: Subjects,
  suffix: 'RGBA' | '' = 'RGBA',
): Pick<NativeEngine, Names<'get' | 'set', Subjects, 'RGBA' | ''>> {
  // The two directions are not mirror images. Reading converts whatever colour is stored, a spot
  // colour too, while writing stores plain red, green, blue and opacity; setting what was just
  // read therefore loses the ink.
  const { answers, blocks, properties } = engine
  const operations: Operations = Object.fromEntries(
    Object.entries(subjects).flatMap(([subject, field]) => [
      [
        `get${subject}${suffix}`,
        (id: number): RGBA => shownColor(blocks, properties.read(supporting(engine, id, needs), field) as NativeColor),
      ],
      [
        `set${subject}${suffix}`,
        (id: number, r: number, g: number, b: number, a: number) =>
          properties.write(supporting(engine, id, needs), field, rgba(r, g, b, a)),
      ],
    ]),
  )
  return answers.results(operations as never) as never
}

/**
 * Without needs any existing block will do.
 */
export function supporting({ blocks }: Engine, id: number, needs: Capability | undefined): Block {
  const block = blocks.need(id)
  if (needs && !block.type.supports.has(needs))
    throw new Failure(`A block of type ${block.type.name} does not support this (${needs}).`)
  return block
}

/** Colours are the only records among these values; callers get one of their own. */
const outside = (value: unknown): unknown =>
  typeof value === 'object' && value !== null && 'components' in value ? freshColor(value as NativeColor) : value
