import type { NativeEngine } from 'editor-kit/module'
import { is } from 'superstruct'
import { checkArgument, type Schema } from '../checkArgument'

/** Stands for the type that the engine's operation gives to the argument. */
export interface AsInEngine {
  readonly asInEngine: never
}

/** Who gives the argument: always the caller, the caller or a fallback, or the API by itself. */
type Giver = 'caller' | 'either' | 'api'

type Convert = (value: never, engine: NativeEngine) => unknown

interface Traits {
  readonly name: string
  /** Absent for an argument that goes to the engine unchecked. */
  readonly schema?: Schema
  /** A plain test, since most arguments are right: the schema explains what is wrong with the others. */
  readonly passes?: (value: unknown) => boolean
  readonly fallback?: unknown
  readonly convert?: Convert
  readonly implied?: boolean
}

/** One argument of a method: its name in messages, what it may be, and the form in which the engine gets it. */
export class Parameter<Given = unknown, By extends Giver = Giver> {
  declare readonly given: Given
  declare readonly by: By
  readonly passes: (value: unknown) => boolean
  readonly fallback: unknown
  readonly convert: Convert | undefined
  readonly implied: boolean

  constructor(private readonly traits: Traits) {
    const { schema, passes, fallback, convert, implied = false } = traits
    this.passes = passes ?? (schema ? (value) => is(value, schema) : () => true)
    this.fallback = fallback
    this.convert = convert
    this.implied = implied
  }

  /** May be left out; the engine then gets the fallback. */
  or(fallback?: unknown): Parameter<Given, 'either'> {
    return new Parameter({ ...this.traits, fallback })
  }

  sentAs(convert: Convert): Parameter<Given, By> {
    return new Parameter({ ...this.traits, convert })
  }

  /** Throws what is wrong with a value that doesn't pass. */
  refuse(value: unknown): void {
    const { name, schema } = this.traits
    if (schema) checkArgument(name, value, schema)
  }
}
