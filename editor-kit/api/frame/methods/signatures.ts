import type { Completion, NativeEngine, NativeResult } from 'editor-kit/module'
import type { Received } from '../answers'
import type { AbortOptions } from '../operations'
import type { Description } from './Description'
import type { AsInEngine, Parameter } from './Parameter'

/** The methods that a table describes, as callers see them: names and types of arguments are those of the engine. */
export type MethodsOf<Table> = { [Name in keyof Table]: MethodOf<Name, Table[Name]> }

type MethodOf<Name, Row> =
  Row extends Description<infer Described, infer Renamed, infer Convert, infer Waits>
    ? OperationOf<Name, Renamed> extends (...native: infer Native) => infer Answer
      ? Waits extends 'no'
        ? (...given: Given<Native, Described>) => Converted<Received<Answer>, Convert>
        : Native extends [...infer Before, Completion<infer Value>]
          ? (
              ...given: [...Given<Before, Described>, ...(Waits extends 'abortable' ? [options?: AbortOptions] : [])]
            ) => Promise<Converted<Received<NativeResult<Value>>, Convert>>
          : never
      : never
    : Row

type OperationOf<Name, Renamed> = NativeEngine[(Renamed extends keyof NativeEngine ? Renamed : Name) &
  keyof NativeEngine]

type Converted<Value, Convert> = Convert extends (value: infer Taken) => infer Made
  ? Value extends Taken
    ? Made
    : never
  : Value

/** Without the argument that the API finds itself. */
type Given<Native extends readonly unknown[], Described extends readonly Parameter[]> = Described extends readonly [
  Parameter<unknown, 'api'>,
  ...infer Others extends readonly Parameter[],
]
  ? Native extends readonly [unknown, ...infer Rest]
    ? Given<Rest, Others>
    : never
  : Relaxed<Typed<Native, Described>, Described>

/** Arguments at the end that have a fallback may be left out. */
type Relaxed<All extends readonly unknown[], Described extends readonly Parameter[]> = Described extends readonly [
  ...infer Before extends readonly Parameter[],
  Parameter<unknown, 'either'>,
]
  ? All extends readonly [...infer First, unknown]
    ? [...Relaxed<First, Before>, ...Partial<Last<All, First>>]
    : never
  : All

/** A list of one: taken out by itself, the argument would lose its name. */
type Last<All extends readonly unknown[], First extends readonly unknown[]> = All extends readonly [
  ...First,
  ...infer Rest,
]
  ? Rest
  : never

type Typed<Native extends readonly unknown[], Described extends readonly Parameter[]> = {
  [Index in keyof Native]: Index extends keyof Described
    ? Described[Index] extends Parameter<infer Own>
      ? Own extends AsInEngine
        ? Native[Index]
        : Own
      : never
    : never
}

/** Says in the table itself which row has no operation behind it, or not as many arguments as the operation. */
export type Sound<Table> = {
  [Name in keyof Table]: Table[Name] extends Description<infer Described, infer Renamed, infer _, infer Waits>
    ? OperationOf<Name, Renamed> extends never
      ? 'The engine has no operation of this name.'
      : Parameters<OperationOf<Name, Renamed>>['length'] extends (Waits extends 'no'
            ? Described
            : [...Described, unknown])['length']
        ? Table[Name]
        : 'The operation takes another number of arguments.'
    : never
}
