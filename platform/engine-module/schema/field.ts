import type { BlockId, NativeColor, PropertyType } from 'editor-kit/module'
import { is, type Struct } from 'superstruct'

/** The id that no block ever has: read where nothing is attached. */
export const noBlock: BlockId = 4294967295

/**
 * One kept value of a block. Every field of every block lies in the same store, so that reading, writing, undoing, saving and
 * announcing need one rule each.
 */
export interface Field<Value = unknown> {
  /** `Record` values are plain immutable data, replaced as a whole. */
  readonly type: PropertyType | 'Block' | 'Blocks' | 'Record'
  readonly initial: Value
  /** The names that an `Enum` takes, in the order in which callers list them. */
  readonly options?: readonly string[]
  /** Holds lengths in the scene's design unit: they follow a change of the unit, and content that is scaled as a whole. */
  scaled?(value: Value, factor: number): Value
  /** Holds addresses of resources: gives the value with each of them changed. */
  addresses?(value: Value, change: (uri: string) => string): Value
  /** Whether a value from outside is one that everything can rely on. */
  accepts?(value: unknown): boolean
  /** `passing` values belong to the moment: no undo step holds them and no scene text. */
  readonly passing?: true
}

type ValueOf<F> = F extends Field<infer Value> ? Value : never
export type ValuesOf<Fields> = { readonly [Name in keyof Fields]: ValueOf<Fields[Name]> }

export const bool = (initial: boolean): Field<boolean> => ({ type: 'Bool', initial })
export const int = (initial: number): Field<number> => ({ type: 'Int', initial })
export const float = (initial: number): Field<number> => ({ type: 'Float', initial: Math.fround(initial) })
/** For what lengths are divided by. */
export const aboveZero = (initial: number): Field<number> => ({
  ...float(initial),
  accepts: (value) => (value as number) > 0,
})
export const length = (initial: number): Field<number> => ({
  ...float(initial),
  scaled: (value, factor) => Math.fround(value * factor),
})
export const seconds = (initial: number): Field<number> => ({ type: 'Double', initial })
export const text = (initial = ''): Field<string> => ({ type: 'String', initial })
export const address = (): Field<string> => ({ ...text(), addresses: (uri, change) => uri && change(uri) })
export const color = (initial: NativeColor): Field<NativeColor> => ({ type: 'Color', initial })
export const choice = <const Name extends string>(options: readonly Name[], initial: NoInfer<Name>): Field<Name> => ({
  type: 'Enum',
  options,
  initial,
})
export const block = (): Field<BlockId> => ({ type: 'Block', initial: noBlock })
export const blocks = (): Field<readonly BlockId[]> => ({ type: 'Blocks', initial: [] })
/** Without a form for what only the engine itself writes. */
export const record = <Value>(
  initial: Value,
  form?: Form,
  rules: Pick<Field<Value>, 'scaled' | 'addresses'> = {},
): Field<Value> => ({ type: 'Record', initial, ...(form && { accepts: (value) => is(value, form) }), ...rules })
// biome-ignore lint/suspicious/noExplicitAny: how a form is built is of no interest here.
type Form = Struct<any, any>
export const passing = <Value>(field: Field<Value>): Field<Value> => ({ ...field, passing: true })

/** Gives the fields of several kinds of a block their full paths: `{ pixelize: { size } }` under `effect` is `effect/pixelize/size`. */
export function under<Root extends string, Kinds extends Record<string, Record<string, Field>>>(
  root: Root,
  kinds: Kinds,
): Nested<Root, Kinds> {
  const entries = Object.entries(kinds).flatMap(([kind, fields]) =>
    Object.entries(fields).map(([name, field]) => [`${root}/${kind}/${name}`, field]),
  )
  return Object.fromEntries(entries) as Nested<Root, Kinds>
}

type Nested<Root extends string, Kinds> = {
  [Path in {
    [Kind in keyof Kinds & string]: `${Root}/${Kind}/${keyof Kinds[Kind] & string}`
  }[keyof Kinds & string]]: Path extends `${Root}/${infer Kind}/${infer Name}`
    ? Kind extends keyof Kinds
      ? Name extends keyof Kinds[Kind]
        ? Kinds[Kind][Name]
        : never
      : never
    : never
}
